/*
 * Counts down the two seconds of a boss's cast. `setData` reads the cast from the player's
 * details, fills the bar and starts the updates; `tick` then lowers the time until it reaches 0
 * and has the loader hide the panel. The start event resumes from `timeLeft` without reloading the
 * cast, and the stop event ends it early.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { isBattlePaused } from '../hud/BattlePause';
import { battlePicture } from '../hud/hudView';
import { HudPanel } from './HudPanel';

const VIEW = view('dixiacheng_fuben', 'boss_skill');
const CAST_TIME = 2000;
const RELOAD_SCRIPT = 100000;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    BOSS_SKILL_STAET: [];
  }
}

/** The skill that a boss is casting, and the time until it strikes. */
export class BossSkillPanel extends HudPanel<ShownBy<typeof VIEW>> {
  private timeLeft = 0;

  constructor() {
    super(VIEW);
    this._viewComp.m_n3.max = CAST_TIME;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.BOSS_SKILL_STAET, this.startCount);
    this.eL.addNotifyEvent(GEvent.BOSS_SKILL_STOP, this.finish);
    // Takes the update out of the battle clock together with the events, so that it does not tick
    // for a stopped panel.
    this.eL.atStop(() => TimeBattle.I.removeUpdateGroup(TimeBattle.BOSS_SKILL_PAR));
  }

  setData(): void {
    const cast = GameService.myDetail.bossSkillInfo;
    // Without a cast, the picture, the name and the time stay as they are.
    if (!cast) return;
    const row = LocalConfig.monskill[cast.skill];
    const { m_b_skill: icon, m_n3: bar } = this._viewComp;
    icon.url = row ? battlePicture(`b${row.png}`) : '';
    bar.m_n2.text = row?.name ?? '';
    this.timeLeft = CAST_TIME;
    this.draw();
    this.startCount();
  }

  get2409(script: number, _data?: unknown): void {
    if (Number(script) === RELOAD_SCRIPT) this.setData();
  }

  /**
   * With no time left there is nothing to count, so a start event at that point hides the panel.
   */
  private startCount(): void {
    if (this.timeLeft > 0)
      TimeBattle.I.pushUpdate(this.tick, this, TimeBattle.BOSS_SKILL_PAR, TimeBattle.BOSS_SKILL_PAR);
    else this.finish();
  }

  private tick(dt: number): void {
    // Time that passes during a pause is not subtracted.
    if (isBattlePaused()) return;
    // Stops at exactly 0, which the check below relies on: with 10 left and a step of 16 the
    // result is 0, not -6.
    this.timeLeft = Math.max(0, this.timeLeft - dt);
    this.draw();
    if (this.timeLeft === 0) this.finish();
  }

  private draw(): void {
    const bar = this._viewComp.m_n3;
    bar.value = this.timeLeft;
    // One decimal, rounded: 1949 reads "1.9s" and 1960 reads "2.0s".
    bar.m_title.text = `${(this.timeLeft / 1000).toFixed(1)}s`;
  }

  private finish(): void {
    moduleLoader().hideBossSkillPanel();
  }
}
