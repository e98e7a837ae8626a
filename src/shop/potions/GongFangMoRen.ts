/*
 * Lets potions be switched on and off and shows their recovery. A click only sends a request; the
 * window calls `update` when an answer arrives, and `updateBuff` redraws each slot from the record
 * and keeps `countTimes` in step. A timer works through that map every second, renewing the time
 * left and asking for a fresh record once a slot has reached 0.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { OtherUtil } from '@/core/OtherUtil';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import type { TouchInfo } from '@/engine/stage';
import { GongFangBase, type Workshop } from './GongFangBase';
import { type ButtonState, getButtonState, PotionRequest } from './potionRules';
import type { Slot, WorkshopView } from './potionSlots';

/**
 * Functions rather than strings, so `gettext` runs when a button is drawn and not when the module
 * loads.
 */
const CAPTIONS: Record<ButtonState, () => string> = {
  error: () => gettext('出错'),
  usable: () => gettext('使用'),
  inEffect: () => gettext('生效中'),
  usedUp: () => gettext('使用完毕'),
};

/** The workshop without a month card: potions are switched on one by one, and their charges recover. */
export class GongFangMoRen extends GongFangBase {
  /** Seconds until the next charge, for the slots that are recovering. */
  private readonly countTimes = new Map<Slot, number>();

  constructor(win: Workshop, comp: WorkshopView) {
    super(win, comp, { figure: 'longgu1', figureX: 180, tips: '2', hasCard: false });
    comp.m_n5.m_n2.m_btn_b1.url = win.getUIPng('btn_b1');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { gongFang } = GameService;
    const { m_n2: cardButton } = this.mComp.m_n5;
    for (const { id, icon, button } of this.slots) {
      for (const target of [icon, button]) eL.addClick(target, (touch: TouchInfo) => this.clickBuff(id, touch));
      eL.atStop(() => OtherUtil.addredPoint(button, false));
    }
    eL.addClick(cardButton, this.openMonthCards);
    eL.loopEffect(cardButton, 7241, cardButton.x - 161, cardButton.y - 175, 'GFW7241', 1200, 20_000);
    eL.every(1000, this.updateTime);
    // Only a `dianji` of 0 counts as a first visit. Without a record the value becomes NaN, so an
    // ordinary tip is played and nothing is reported.
    if (Number(gongFang.getAmgfData()?.dianji) === 0) {
      this.playTipAnim(this.amgfConfig?.text1 ?? '');
      gongFang.req12500(PotionRequest.VISITED, 0);
    } else this.updateTip();
  }

  update(): void {
    for (const slot of this.slots) this.updateBuff(slot);
  }

  private updateBuff(slot: Slot): void {
    const { gongFang } = GameService;
    const row = LocalConfig.mGongFang.getAmgfbById(slot.id);
    const potion = gongFang.getBuffInfo(slot.id);
    const state = getButtonState(potion);
    slot.count.text = potion ? `${row?.cishu ?? 0}/${potion.num}` : '';
    // Charges decide before the switch does: with `num` 0 the empty picture is shown even if `use`
    // is 1. With `num` 2, `use` 1 gives 'on' and `use` 0 gives 'available'.
    if (potion) this.drawPotion(slot, Number(potion.num) === 0 ? 'empty' : state === 'inEffect' ? 'on' : 'available');
    // A time of 0 means that no recovery runs, so the slot leaves the map and the timer passes it
    // by.
    if (potion && Number(potion.time) !== 0) this.setTime(slot, potion.time);
    else this.countTimes.delete(slot);
    slot.countdown.visible = (this.countTimes.get(slot) ?? 0) > 0;
    slot.button.subject = slot.icon.subject = state;
    slot.button.text = CAPTIONS[state]();
    slot.button.enabled = state !== 'error';
    slot.button.grayed = state === 'usedUp';
    OtherUtil.addredPoint(slot.button, state === 'usable');
  }

  /**
   * Works the seconds out anew from the start time instead of lowering a stored number, so late
   * ticks do not add up to an error.
   */
  private setTime(slot: Slot, began: number): void {
    const seconds = GameService.gongFang.getLeftTime(LocalConfig.mGongFang.getAmgfbById(slot.id), began);
    this.countTimes.set(slot, seconds);
    slot.countdown.text = gettext('{0}[color=#ffffff]后恢复[/color]1次', StringUtil.Sec2Timehhss(seconds));
  }

  private updateTime(): void {
    // The stored seconds decide: the tick that brings a slot to 0 still goes through `setTime`,
    // and the next one asks for a refresh. That repeats each second until a new record changes the
    // map, while the service limits how many requests go out. Setting a key the map already has
    // adds no entry, so the loop ends.
    for (const [slot, seconds] of this.countTimes) {
      if (seconds > 0) this.setTime(slot, GameService.gongFang.getBuffInfo(slot.id)?.time ?? 0);
      else GameService.gongFang.req12500(PotionRequest.REFRESH, 0);
    }
  }

  /**
   * The state is read from the record at the moment of the click, not from the button. In the
   * 'error' state nothing is sent or shown.
   */
  private clickBuff(id: number, touch: TouchInfo): void {
    touch.stopPropagation();
    const { gongFang } = GameService;
    const state = getButtonState(gongFang.getBuffInfo(id));
    if (state === 'usable') gongFang.req12500(PotionRequest.SWITCH_ON, id);
    else if (state === 'inEffect') gongFang.req12500(PotionRequest.SWITCH_OFF, id);
    else if (state === 'usedUp') projUtils.showTip(gettext('药水效果已消耗完毕'));
  }

  private openMonthCards(): void {
    openModule('yueka');
    this.mWin.leave();
  }
}
