/*
 * Shows one floor of the tower with its curses and reward, lets the player claim that reward, and
 * leads to the line-up for the next floor. setData compares the floor's number with the count of
 * cleared floors, and the button, the texts and the preview follow from the result. Replies to
 * 12430 reach getItem, which redraws through setData once the gift has been taken. Before the
 * line-up opens, prepare offers to revive a party that is wholly dead.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { playPopup } from '@/ui/loader/HeldWindows';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { claimState } from '../../shared/ClaimCells';
import { TrialTowerCommon } from '../TrialTowerCommon';
import { PotionAct, type TowerReply } from '../towerMessages';
import { RoomPreview } from './RoomPreview';
import { TrailTowerBuffDetailTc } from './TrailTowerBuffDetailTc';
import { TrialTowerExplainTc } from './TrialTowerExplainTc';

const VIEW = view('shilianta', 'ty');
const EXPLAIN_LOCKED = 206;
/**
 * Counted from 0, so the potion is the third carried item.
 */
const POTION_POSITION = 2;
/**
 * Indexed by the season's difficulty; a value without an entry leaves the text empty.
 */
const MULTIPLIER_TEXTS = [
  () => gettext('（普通难度奖励倍数：1倍）'),
  () => gettext('（困难难度奖励倍数：1.5倍）'),
  () => gettext('（地狱难度奖励倍数：2倍）'),
];
/**
 * The keys are the possible values of sureState, so a new state needs a title here and a branch in
 * pressButton.
 */
const BUTTON_TITLES = {
  locked: () => gettext('未解锁'),
  cleared: () => gettext('已通关'),
  next: () => gettext('进入备战'),
};

/**
 * Gives 0 before the first overview has arrived, because the missing level turns into NaN.
 */
const floorsCleared = (): number => Number(GameService.trialTower.getOverviewData().level) || 0;
const openLineUp = (): unknown => openModule('kzzb', { copYtype: BasicRule.kzzb_3_ysmj });

/** A floor of the tower: its room, curses and reward, and the way in. */
export class TrialTowerDetailTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private _data: TowerReply = { id: 0 };
  private sureState: keyof typeof BUTTON_TITLES = 'locked';
  private explanation = '';
  private readonly room: RoomPreview;

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    const { m_ty_bg, m_n18: shade, m_btn_close, m_n10: curses, m_n6: rewards, m_unknown, m_noCurses } = this._viewComp;
    m_ty_bg.url = this.getUIPng('ty_bg');
    this.closeBy(shade, m_btn_close);
    this.room = new RoomPreview({ curses, rewards, unknown: m_unknown, noCurses: m_noCurses }, this, () => {
      // Read when the claim is made, because setData may have put another floor into this window
      // since.
      const floor = Number(this._data.id);
      GameService.trialTower.req12431(floor);
    });
  }

  setData(floor: TowerReply): void {
    const { m_n1: title, m_n2: roomName, m_n21: element, m_n22: multiplier, m_btn_sure, m_art } = this._viewComp;
    const [id, level] = [Number(floor.id), floorsCleared()];
    // With 4 floors cleared, floor 4 is 'cleared', floor 5 is 'next' and floor 6 is 'locked'.
    const isReachable = id <= level + 1;
    // A locked floor skips the lookup, so its name and picture fall back to the unknown ones.
    const portal = isReachable ? LocalConfig.mSLD.getPortalData(floor.type ?? 0) : undefined;
    this._data = floor;
    this.sureState = id <= level ? 'cleared' : isReachable ? 'next' : 'locked';
    this.explanation = (isReachable ? portal?.jieshao2 : LocalConfig.mExplain[EXPLAIN_LOCKED]?.Explain) ?? '';
    playPopup();
    title.text = LocalConfig.mSLD.getSltData(id)?.name ?? '';
    roomName.text = isReachable ? (portal?.name ?? '') : '？？？？';
    m_art.url = this.loadUIPng('dixiacheng_fuben', portal ? String(portal.icon) : 'men_0');
    element.visible = isReachable;
    if (isReachable) element.url = this.loadUIPng('dixiacheng_fuben', `shuxing${floor.shuxing}`);
    multiplier.text = (isReachable && MULTIPLIER_TEXTS[GameService.trialTower.getNandu()]?.()) || '';
    m_btn_sure.title = BUTTON_TITLES[this.sureState]();
    // Graying is for the look alone: a press on a cleared floor still answers with a toast.
    m_btn_sure.grayed = this.sureState === 'cleared';
    // A gift value of 1 means that the reward has been taken, and 0 that it is still due.
    if (isReachable) this.room.show(portal, floor.debuff, claimState(id <= level, Number(floor.gift) === 1));
    else this.room.clear(true);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_btn_explain, m_btn_sure, m_n21: element, m_n12: unknownCurse } = this._viewComp;
    // The text is read at the tap, so it belongs to the floor drawn last.
    eL.addClick(m_btn_explain, () => TrialTowerExplainTc.Ins.showDialog(this.explanation));
    eL.addClick(m_btn_sure, this.pressButton);
    eL.addClick(element, () => TrialTowerCommon.I.showShuxingWin(this._data.shuxing ?? 0));
    eL.addClick(unknownCurse, () => projUtils.showTip(gettext('暂时未激活月神梦境效果！')));
    eL.addServicCommand(Cmd[12430], this.getItem, GameService.trialTower);
    // The preview isn't a window, so its reward cells have to be stopped along with this one's
    // listeners.
    eL.atStop(() => this.room.stopEvent());
    this.showBlur(true);
  }

  override destroy(): void {
    TrailTowerBuffDetailTc.destroyIns();
    super.destroy();
  }

  private getItem(reply: TowerReply): void {
    const floor = Number(this._data.id);
    // Redraws are limited to the step from due to taken, so other 12430 replies leave the window
    // alone.
    const wasDue = this.sureState === 'cleared' && Number(this._data.gift) === 0;
    // The news can come in a reply for this very floor, or in a gift_list keyed by floor number.
    const gift = Number(reply.id) === floor ? reply.gift : reply.gift_list?.[floor];
    // A copy with the new gift goes through setData, so the reward's state is worked out in one
    // place.
    if (wasDue && Number(gift) === 1) this.setData({ ...this._data, gift });
  }

  private pressButton(): void {
    if (this.sureState === 'next') this.prepare();
    else if (this.sureState === 'cleared') projUtils.showTip(gettext('当前梦境已完成！'));
    else projUtils.showTip(gettext('请通关第{0}层月神梦境后解锁!', floorsCleared() + 1));
  }

  private prepare(): void {
    const { trialTower } = GameService;
    const potion = trialTower.getCarryData(POTION_POSITION);
    // The question is for a party that is wholly dead. If someone lives, or no potion entry has
    // arrived, the line-up opens directly.
    if (!trialTower.getAllDead() || !potion) {
      openLineUp();
      return;
    }
    const mustBuy = potion.itemNum < 1;
    const text = mustBuy
      ? gettext('是否消耗源初石*{0},购买复活药复活所有角色？', LocalConfig.mSLD.getZoData()?.jiage ?? 0)
      : gettext('当前所有角色已阵亡，是否消耗1个复活药复活所有角色？');
    TrialTowerCommon.I.showTrialTowerTip(text, gettext('确定'), gettext('取消'), () => {
      // Buying must be sent before using, as the use needs the bought potion. With 0 potions both
      // requests go out, with 1 or more just the second.
      if (mustBuy) trialTower.req12436(PotionAct.buy, potion.itemId, 1);
      trialTower.req12436(PotionAct.use, potion.itemId, 1);
      openLineUp();
    });
  }
}
