import { SpaceTimeMgr } from '@/battle/timestop/SpaceTimeMgr';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';

/** Types of the pause request 1423. */
export const Pause = {
  timeStopEnd: -1,
  resume: 0,
  window: 1,
  capture: 2,
  towerSkill: 4,
  portal: 5,
  endlessBag: 6,
} as const;

export const isTimeStopped = (): boolean => !!SpaceTimeMgr.ins()?.battle_isPauseing();

/** A granted pause or a time stop is in force; countdowns stand still meanwhile. */
export const isBattlePaused = (): boolean => !GConst.CC_1423_FLAG || isTimeStopped();

/** Pauses the battle while a pop-up is open. Each reason text names the sender to the server. */
export class BattlePause {
  isHeld = false;

  constructor(
    private readonly openReason: string,
    private readonly closeReason: string,
  ) {}

  hold(): void {
    this.isHeld = true;
    GameService.copy.req1423(Pause.window, this.openReason);
  }

  /** Resumes the battle, once for each `hold`. */
  release(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    GameService.copy.req1423(Pause.resume, this.closeReason);
  }
}
