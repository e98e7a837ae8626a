/*
 * Runs the dialog that raises a character, showing either the feeding panel or the awakening panel
 * as isAwakeningDue decides. setData stores a copy of the record, and updateInfo draws from that
 * copy. Confirming sends a request; when the role service reports the change, get12332 compares
 * the new values with the stored ones, shows the gain and redraws. The model, cost list, awakening
 * strip and result dialog belong to this window and go when it is destroyed.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { NewAttributeType } from '@/core/attributes/NewAttributeType';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { FeedPicker } from '@/ui/growth/FeedPicker';
import { TOP_LEVEL } from '@/ui/growth/feedingRules';
import { CostList } from '@/ui/widgets/CostList';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { RoleSkin } from '../RoleSkin';
import type { RoleRecord } from '../roleMessages';
import { attributeSet, playSound } from '../window/characterViews';
import { AwakeningStrip } from './AwakeningStrip';
import { isAwakeningDue, levelCap, levelOfCap } from './growthRules';
import { JueseUpgradeTip, ResultForm } from './JueseUpgradeTip';

const VIEW = view('juese', 'new_ty');
const DUE_EFFECT = 7104;
const DUE_KEY = 'jsjx';
const LEVEL_UP_EFFECT = 254046;
const LEVEL_UP_KEY = 'juese_level_eff';
const AVATAR_SHEETS = 1;

/** Feeds a character experience items, or awakens it when that is due. */
export class JueseLevel extends PopUpWin<ShownBy<typeof VIEW>> {
  /** A copy, since gains are differences between two records. */
  private _currInfo: RoleRecord | null = null;
  private openReset: (() => void) | null = null;
  private resultTip: JueseUpgradeTip | null = null;
  private readonly model = new ModelHolder(this._viewComp.m_longgu);
  private readonly awakenings = new AwakeningStrip(this._viewComp.m_tplist, this);
  private readonly cost = new CostList(this._viewComp.m_view_juexing.m_goodlist);
  private readonly picker = new FeedPicker(this._viewComp.m_view_level, this._viewComp, {
    items: LocalConfig.mRole.getRoleExpArr(),
    effectKey: 'juese_select_eff',
    atTop: gettext('角色已达最大等级'),
    atCap: gettext('角色已达最大等级，请提升玩家等级解锁上限'),
    overshoot: 1,
  });

  constructor() {
    super(VIEW);
    const { m_mengban: mask, m_n0: backdrop, m_n28: board, m_btn_close: cancel } = this._viewComp;
    mask.url = this.loadUIPng('juese', 'mengban');
    this.closeBy(mask, backdrop, board.m_btn_close, cancel);
  }

  setResetTip(callback: () => void, owner: object): void {
    // Called with its owner, so that a plain method passed as the callback still finds its this.
    this.openReset = () => callback.call(owner);
  }

  setData(record: RoleRecord): void {
    this._currInfo = { ...record };
    // Done here and not in updateInfo, because that also runs after each feeding.
    this.picker.selectFirst();
    this.updateInfo();
    playUISound('POPUP_WIN_EFFECT');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.confirm);
    this.eL.addClick(this._viewComp.m_btn_chongzhi, this.reset);
    this.eL.addClick(this._viewComp.m_n40, () => this.model.cheer(this._currInfo?.js_id ?? 0));
    this.eL.addServicCommand(Cmd.req12332, this.get12332, GameService.role);
    this.eL.atStop(() => tipBase_blurMsg.I.viewMain());
    this.eL.atStop(() => use('EffectManager').removeLoopEffect(LEVEL_UP_KEY));
    this.picker.initEvent();
    this.showBlur(true);
  }

  override stopEvent(): void {
    // The reverse of initEvent: the picker starts last and stops first.
    this.picker.stopEvent();
    super.stopEvent();
  }

  get12332({ js_id }: RoleRecord): void {
    const former = this._currInfo;
    // Drops news about another character, or news that comes before setData.
    if (former?.js_id !== js_id) return;
    // The message serves just for its id; the values come from the service's record, laid over the
    // former one. This makes a new object, so former keeps the old values for the comparisons
    // below.
    const record = { ...former, ...GameService.role.getRoleById(js_id) };
    this._currInfo = record;
    if (record.level > former.level) this.celebrate(record, former);
    else {
      const { m_n46: gain, m_t1: floatUp } = this._viewComp;
      // Used when the level stayed the same: going from 300 to 450 shows +150.
      gain.text = `+${record.exp - former.exp}`;
      floatUp.play();
    }
    // Tested apart from the level, since either can rise without the other. Both results share one
    // dialog, so if both rise the awakening is the one that stays.
    if (record.jx_num > former.jx_num) this.showResult(ResultForm.awakening, record, former);
    // Comes after the comparisons and may switch between the feeding and awakening panels.
    this.updateInfo();
  }

  override destroy(): void {
    this.resultTip?.destroy();
    this.awakenings.destroy();
    this.model.release();
    this.cost.destroy();
    super.destroy();
  }

  private updateInfo(): void {
    const record = this._currInfo;
    if (!record) return;
    const view = this._viewComp;
    const { m_n4: levelText, m_n25: shareText, m_n52: levelBar, m_n31: title, m_n40: anchor, m_longgu } = view;
    const { js_id, level, exp } = record;
    const levels = LocalConfig.mRole.getLevelByType(js_id) ?? {};
    const share = attributeSet(levels[level]?.attribute2);
    const isDue = isAwakeningDue(record);
    levelText.text = gettext('等级:{0}', level);
    shareText.text = gettext(
      '作为随从角色上阵时，每提升一级获得主战角色1%的基础属性、进阶属性、元素属性（当前已获得{0}%）',
      (share && NewAttributeType.getTeShuAttValue(share)[0]) ?? 0,
    );
    levelBar.value = Math.min(level, TOP_LEVEL);
    // The cap also depends on the player's own level, so it is worked out anew at each redraw.
    const cap = levelCap(record, GameService.myDetail.myDetail.level);
    // Levels without a row are dropped from the curve.
    this.picker.show({ level, exp, cap, curve: Object.values(levels).flatMap((row) => row ?? []) }, !isDue);

    // The skin's style goes first, then lgid2 from the table; 0 stands for neither, and then no
    // model is drawn.
    const style = RoleSkin.getStyleID(js_id) ?? LocalConfig.mRole.getRoleById(js_id)?.lgid2 ?? 0;
    // Turns the anchor's place into one relative to the model holder. With the anchor at x = 300
    // and the holder at 100, the feet stand at 300 - 100 + 140 = 340.
    const feet = { x: anchor.x - m_longgu.x + 140, y: anchor.y - m_longgu.y + 400 };
    if (style > 0) this.model.show(style, { ...feet, scale: 1.5 });

    // Must come before drawAwakening, which starts the effect again if an awakening is due.
    // Without the removal it would go on running after the awakening.
    this.eL.removeEffect(DUE_KEY);
    this.awakenings.show(record);
    view.m_view_level.visible = !isDue;
    view.m_view_juexing.visible = isDue;
    view.m_btn_ok.subject = isDue;
    view.m_btn_ok.text = isDue ? gettext('觉醒') : gettext('升级');
    title.text = isDue ? gettext('角色觉醒') : gettext('角色升级');
    if (isDue) this.drawAwakening(record);
  }

  private drawAwakening({ js_id, level, jx_num }: RoleRecord): void {
    const { m_txt_level, m_txt_nextlevel, m_txt_nextname } = this._viewComp.m_view_juexing;
    // The next awakening is one above the present count; if the table has none, cost and name stay
    // empty.
    const next = LocalConfig.mRole.getTpByTypeNum(js_id, jx_num + 1);
    this.cost.show(next?.need ?? '');
    m_txt_level.text = levelOfCap(level, jx_num);
    m_txt_nextlevel.text = levelOfCap(level, jx_num + 1);
    m_txt_nextname.text = next?.skill_name ?? '';
    // Finds the icon among those that updateInfo has just listed, so the strip has to be filled
    // first.
    const icon = this.awakenings.iconOf(jx_num + 1);
    if (icon) this.eL.loopEffect(icon, DUE_EFFECT, -25, -25, DUE_KEY, 1200, 10_000);
  }

  private confirm(): void {
    const record = this._currInfo;
    // While a feeding is unanswered a further tap does nothing, so the same items are not sent
    // twice.
    if (!record || awaits(Cmd.req12339)) return;
    // The same test that updateInfo uses for the label, so the button does what it says.
    if (isAwakeningDue(record)) {
      GameService.role.req12340(record.js_id);
      return;
    }
    const order = this.picker.order();
    // Nothing is sent if the picker has no order.
    if (order) GameService.role.req12339(record.js_id, order.entry, order.num);
  }

  private celebrate(record: RoleRecord, former: RoleRecord): void {
    const { m_n50: holder, m_t2: levelUp } = this._viewComp;
    this.model.playOnce('win');
    levelUp.play();
    use('EffectManager').playEffect(holder, LEVEL_UP_EFFECT, 20, 140, LEVEL_UP_KEY, 1000, 20_000, AVATAR_SHEETS);
    playSound('PET_LEVEL_UP_EFFECT');
    this.showResult(ResultForm.levelUp, record, former);
  }

  private showResult(form: number, record: RoleRecord, former: RoleRecord): void {
    // Made for the first result and reused for later ones until this window is destroyed.
    this.resultTip ??= new JueseUpgradeTip();
    this.resultTip.open();
    this.resultTip.setData(form, record, former);
  }

  private reset(): void {
    // This window closes before the callback runs; without a callback it just closes.
    this.close();
    this.openReset?.();
  }
}
