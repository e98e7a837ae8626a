/*
 * Reports a day's kills, points and coins in up to four lines, with the coins shown as an item
 * below. `setData` fills the window and keeps the number of coins for the tap on the item. Closing
 * only stops the events and hides the window, so the same object can be filled again.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { looksOf, type SummonLooks } from '../looks';
import type { SummonProfile } from '../profiles';
import type { SummonDay } from '../summonMessages';

/** What the day before has brought. */
export class SummonDaily extends GameWindowE<ShownBy<SummonLooks['daily']>> {
  private coins = 0;

  constructor(private readonly profile: SummonProfile) {
    super(looksOf(profile).daily);
    this.viewComp();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n18, m_n2, m_n8, m_n7 } = this._viewComp;
    for (const closer of [m_n18, m_n2, m_n8]) this.eL.addClick(closer, this.closeWindow);
    // Item and number are read at the tap, so the handler may be registered before `setData` has
    // run.
    this.eL.addClick(m_n7, () => explain({ entry: this.coin, num: this.coins }));
  }

  setData(day: SummonDay | null): void {
    // Without a report, the earlier lines and coins stay as they are.
    if (!day) return;
    const { _viewComp: view, profile } = this;
    const { MONSTER_NAME, POINT_NAME_1, POINT_NAME_2 } = profile.texts;
    // A count that can't be read as a number becomes 0, which keeps the subtraction below from
    // giving NaN.
    const [kill, gp, shared, coins] = [day.kill, day.gp, day.gp_tq, day.jiesuan].map((count) => toInt(count) || 0);
    // Shared points are part of `gp` and are taken off the player's own: 120 with 20 shared shows
    // 100.
    const lines = [
      gettext('·个人击败{0}数量：[color=#4aff8a]{1}[/color]', [MONSTER_NAME, kill!]),
      gettext('·个人获取{0}：[color=#4aff8a]{1}[/color]', [POINT_NAME_1, gp! - shared!]),
      ...(profile.tellsShares
        ? [gettext('·获得同契者分享{0}：[color=#4aff8a]{1}[/color]', [POINT_NAME_1, shared!])]
        : []),
      gettext('·累计结算获得{0}：[color=#4aff8a]{1}[/color]', [POINT_NAME_2, coins || gettext('暂未获得')]),
    ];
    // Where shares aren't told, there are three lines: the coins move up to the third field and
    // the last one is emptied.
    for (const [i, line] of [view.m_n3, view.m_n4, view.m_n5, view.m_n6].entries()) line.text = lines[i] ?? '';
    this.coins = coins!;
    const row = LocalConfig.getItemLInfo(this.coin);
    // The item is hidden without coins, and also if its id has no row.
    view.m_n7.visible = this.coins !== 0 && !!row;
    fillCell(view.m_n7, row, { text: this.coins });
  }

  /** Stays for the next result. */
  override closeWindow(): void {
    this.profile.data().flashMsg();
    this.stopEvent();
    this.hide();
  }

  private get coin(): number {
    return Number(this.profile.data().changliang()?.hddj_id4 ?? 0);
  }
}
