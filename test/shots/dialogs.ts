/*
 * Shows questions, notices, explanations and connection messages, so that the same windows can be
 * seen with short and long texts. The texts are functions, so the language is looked up when a
 * scene runs and not on import. Nearly all windows go through the loader; the buff tip is built by
 * hand and is therefore the scene that returns its own clean-up.
 */
import { loadGroup } from '#test/kit/direct';
import { inLanguage, pass, type Scene } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import { type UIButton, UIRoot } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BuffTip } from '@/ui/dialogs/BuffTip';
import { find } from '../kit/screen';

const loader = () => use('LoadModuleManager').getInstance();
/**
 * Emits the tap straight on the button, with no pointer and no wait, so the window must already be
 * there. The event is a stub with stopPropagation alone, and a handler can use nothing else of it.
 * The cast checks nothing: the path has to lead to a button.
 */
const press = (path: string) => (find(path) as UIButton).emit(Ev.TAP, { stopPropagation() {} });

/**
 * inLanguage takes the simplified Chinese, English and traditional Chinese wording in this order.
 */
const SHORT = () => inLanguage('是否确认进入', 'Enter now?', '是否確認進入');
const PLAIN = () =>
  inLanguage(
    '当前所有角色已阵亡，是否消耗1个复活药复活所有角色？',
    'All of your characters have fallen. Use 1 revival potion to bring them back?',
    '當前所有角色已陣亡，是否消耗1個復活藥復活所有角色？',
  );
/**
 * Holds a colour tag and an explicit line break, so a window that takes it has to cope with markup
 * as well as with wrapping.
 */
const LONG = () =>
  inLanguage(
    '是否确认放弃获得的[color=#c34a28]所有时沙羁约及战利品[/color]，并结束本轮地图挑战？\n注意：本轮已使用的角色在次日5点前不能再次出战，已获得的赐福将随地图一同消失，未领取的首领奖励会通过邮件发放，请在七天之内领取。',
    'Give up [color=#c34a28]all bonds and spoils[/color] of this run and end it?\nNote: the characters that fought in it rest until 5 in the morning, blessings are lost together with the map, and rewards of bosses that you have not collected yet are sent by mail, where they wait for seven days.',
    '是否確認放棄獲得的[color=#c34a28]所有時沙羈約及戰利品[/color]，並結束本輪地圖挑戰？\n注意：本輪已使用的角色在次日5點前不能再次出戰，已獲得的賜福將隨地圖一同消失，未領取的首領獎勵會透過郵件發放，請在七天之內領取。',
  );
const GO = () => inLanguage('前往激活', 'Activate it', '前往啟用');
const LATER = () => inLanguage('稍后再说', 'Maybe later', '稍後再說');

/**
 * The order is confirm, then cancel. With "as const" the result is a pair of known length, which
 * TypeScript needs to spread it into the separate button arguments of showAlert.
 */
const ANSWERS = () => [GetTextUtil.gettext('确定'), GetTextUtil.gettext('取消')] as const;

/** Every question, explanation and notice, with short and with long texts. */
export default {
  alert: () => loader().showAlert(DefConst.OTHER_ALERT, PLAIN()),
  alertShort: () => loader().showAlert(99, SHORT(), '', GO(), LATER()),
  alertLong: () => {
    loader().showAlert(DefConst.GEM_AUTO_INLAY, LONG(), '', ...ANSWERS());
    // Follows in the same turn as showAlert, so it relies on the window being built synchronously.
    press('tc_4/n17');
  },
  alertWarning: () => loader().showAlert(DefConst.DECOMPOSE_TREASURE, PLAIN(), '', ...ANSWERS()),
  prompt: () => loader().showAlertTip(0, PLAIN()),
  promptLong: () => loader().showAlertTip(0, LONG()),
  skipNewcomer: () => loader().showAlertTip1(0, inLanguage('是否跳过新手', 'Skip the prologue?', '是否跳過新手')),
  oneButton: () => loader().showAlertTip2(0, PLAIN()),
  retry: () => loader().showRetryTip(() => {}),
  portal: () => loader().showPortalTip(0, PLAIN(), inLanguage('传送门', 'Portal', '傳送門')),
  portalLocked: () => loader().showPortalTip(2, LONG(), inLanguage('结束本轮挑战', 'End this run', '結束本輪挑戰')),
  portalWarning: async () => {
    loader().showPortalTip(2, PLAIN());
    await pass(5500);
    press('tc_chuansong/n14');
  },
  // Item 196102 must be in the config, as its lookup is asserted; its displayid chooses the icon.
  portalIcon: () =>
    loader().showIconPortalTip(
      inLanguage('当前未激活曙光祝福', 'The blessing of dawn is not active', '當前未啟用曙光祝福'),
      inLanguage('是否前往激活曙光祝福?', 'Go and activate it?', '是否前往啟用曙光祝福?'),
      UrlManager.getItemIconUrl_110(LocalConfig.getItemLInfo(196102)!.displayid),
      GO(),
      LATER(),
    ),
  item: () =>
    loader().showAlertWupin(
      2,
      1,
      inLanguage('今日挑战次数已用完', 'No attempts are left today', '今日挑戰次數已用完'),
      inLanguage(
        '是否消耗[color=#c34a28]1[/color]个购买一次？',
        'Buy another one for [color=#c34a28]1[/color]?',
        '是否消耗[color=#c34a28]1[/color]個購買一次？',
      ),
    ),
  explain: () => loader().showExplaint(1),
  explainLong: () => loader().showExplaint(2),
  explainSecond: () => loader().showExplaint1(253),
  explainOnce: () => loader().showExplaint1(12),
  gained: () => {
    // Each id becomes an entry of three pieces, such as { goodsid: 100111, num: 3 }.
    const items = [100111, 200002, 410003].map((goodsid) => ({ goodsid, num: 3 }));
    loader().openGetItemPanel(2, items);
  },
  buffs: async () => {
    // BuffTip is created directly further down and not by the loader, so its group has to be
    // loaded before that.
    await loadGroup('dixiacheng_fuben');
    const tip = new BuffTip();
    // Centres the tip across the screen on a whole pixel: a root 640 wide and a tip 301 wide would
    // give 169.5, cut to 169.
    tip.setXY(Math.trunc((UIRoot.inst.width - tip.width) / 2), 90);
    tip.sortingOrder = 8;
    tip.initEvent();
    // Spreads the counts between 1 and 12: the ids in the order written get 1, 6, 11, 4, 9, 2, 7
    // and 12. Whole-number keys of an object are walked in ascending order, so 7 comes after 3
    // although it is written last.
    const list = Object.fromEntries([1, 3, 9, 10, 12, 14, 15, 7].map((id, i) => [id, { num: 1 + ((i * 5) % 12) }]));
    tip.setData(list, 1);
    tip.show();
    return () => tip.destroy();
  },
  lostToOther: () => loader().showConnetTip(said('有玩家登陆您账号，请刷新游戏\n并检查账号安全'), 1, true),
  serverClosed: () => loader().showConnetTip(said('服务器已关闭，请稍后再登陆'), 1, false),
  lostForGood: () => loader().showConnetTip(said('网络不给力，请检查网络连接后重试'), 0, true),
} satisfies Record<string, Scene>;

/**
 * For texts that the game itself translates, looked up by their Chinese wording, where inLanguage
 * is handed every version.
 */
function said(text: string): string {
  return GetTextUtil.gettext(text);
}
