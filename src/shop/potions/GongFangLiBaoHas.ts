/*
 * Shows how long the month card lasts and leaves the workshop when it ends. `initEvent` writes the
 * end text from the record and starts a countdown for the last day; `update` draws as switched on
 * each potion the record holds.
 */
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { GongFangBase, type Workshop } from './GongFangBase';
import type { WorkshopView } from './potionSlots';

const DAY = 86_400;

/** The workshop while a month card lasts: all potions are in effect. */
export class GongFangLiBaoHas extends GongFangBase {
  constructor(win: Workshop, comp: WorkshopView) {
    super(win, comp, { figure: 'longgu2', figureX: 170, tips: '4', hasCard: true });
  }

  override initEvent(): void {
    super.initEvent();
    const record = GameService.gongFang.getAmgfData();
    const { m_n14: endText } = this.mComp;
    if (record) {
      const seconds = Math.floor(Number(record.yueka) - Math.floor(GameService.getServerTime() / 1000));
      endText.text = gettext('[color=#ff8933]{0}[/color]后药水特权过期', StringUtil.secondToDay(seconds));
      // A countdown starts only with less than 86,400 seconds left. It is given at least 1, so a
      // card already at 0 or below still has a second to count before `updateTime` closes the
      // window.
      if (seconds < DAY) this.eL.countDown(Math.max(1, seconds), this.updateTime);
    } else endText.text = gettext('[color=#ff8933]999[/color]天后药水特权过期');
    this.updateTip();
  }

  update(): void {
    for (const slot of this.slots) if (GameService.gongFang.getBuffInfo(slot.id)) this.drawPotion(slot, 'on');
  }

  private updateTime(left: number): void {
    if (left === 0) this.mWin.leave();
  }
}
