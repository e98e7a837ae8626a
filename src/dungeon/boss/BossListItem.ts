/*
 * Fills one row of the boss list and counts down to the boss's return. `setInfo` may be called
 * again for the same row with another boss: it replaces the data and the timer. Each second `tick`
 * lowers the count and `draw` passes it on to the battle service as well as to the row.
 */
import type { MapBoss } from '@/battle/service/battleMessages';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { TimeTexts } from '@/core/text/TimeTexts';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';

export const BOSS_ROW = view('BOSSdaohang', 'bossRow');

/** One boss of the map: alive, or the time until it is back. */
export class BossListItem extends ScreenPart {
  private baseid = 0;
  private seconds = 0;
  /**
   * -1 while no countdown has been started.
   */
  private timer = -1;

  constructor(private readonly row: ShownBy<typeof BOSS_ROW>) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.row.m_n3, () => GameService.battle.transferBoss(this.baseid));
  }

  setInfo({ baseid, name, state }: MapBoss): void {
    this.row.m_n0.text = name;
    this.baseid = Number(baseid);
    // `state` is the wait in milliseconds and is rounded down: 61500 gives 61 seconds, while 900
    // gives 0 and shows the boss as alive straight away.
    this.seconds = Math.floor(state / 1000);
    this.initEvent();
    // Stops the previous countdown first, or two loops would lower the same `seconds`.
    App.timer.clearTimer(this.timer);
    this.timer = this.seconds > 0 ? App.timer.doLoop(1000, this.tick, this) : -1;
    this.draw();
  }

  destroy(): void {
    this.stopEvent();
    App.timer.clearTimer(this.timer);
  }

  private tick(): void {
    if (--this.seconds <= 0) App.timer.clearTimer(this.timer);
    this.draw();
  }

  private draw(): void {
    const { m_n1: aliveMark, m_n2: countdown } = this.row;
    const { baseid, seconds } = this;
    // Written back, so that a redrawn list goes on from here.
    if (baseid > 0) GameService.battle.changeBossTime(baseid, seconds * 1000);
    countdown.visible = seconds > 0;
    aliveMark.visible = !countdown.visible;
    if (seconds > 0) countdown.text = TimeTexts.SecondToTime(seconds);
  }
}
