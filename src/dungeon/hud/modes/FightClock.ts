import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { isBattlePaused } from '../BattlePause';
import type { HudView } from '../hudView';

const SECOND = 1000;

/** How long a fight may last: milliseconds, and whether the time runs yet. */
export interface FightTime {
  left?: number | string;
  limit?: number | string;
  runs?: number | string;
}

const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, '0');
/** Whole seconds as "02:59". */
export const minutesOf = (seconds: number): string => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** The time of a fight below the minimap, counted down between the server's messages. */
export class FightClock extends ScreenPart {
  private left = 0;
  /** The time that the bar shows. It never rises while the fight runs: if the server reports more, the bar waits. */
  private shown = 0;

  constructor(private readonly bar: HudView['m_map']['m_fightTime']) {
    super();
  }

  follow({ left, limit, runs }: FightTime): void {
    if (left === undefined) return;
    this.left = Number(left);
    if (!Number(runs) || !this.bar.visible) this.shown = this.left;
    this.bar.max = Number(limit);
    this.bar.visible = true;
    this.draw();
    if (Number(runs)) this.eL.every(SECOND, this.tick);
    else this.eL.cancel(this.tick);
  }

  private tick(): void {
    if (isBattlePaused() || GameService.battle.isDead) return;
    this.left = Math.max(0, this.left - SECOND);
    this.draw();
  }

  private draw(): void {
    this.shown = Math.min(this.shown, this.left);
    this.bar.value = this.shown;
    this.bar.m_title.text = minutesOf(Math.ceil(this.shown / SECOND));
  }
}
