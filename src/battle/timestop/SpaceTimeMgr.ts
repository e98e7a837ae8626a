import type { SpaceTimeMgrCom } from './SpaceTimeMgrCom';

/** Holds the time-stop manager, which the rest of the client asks whether the battle is paused. */
export class SpaceTimeMgr {
  static DEBUG_SPACETIMEMGR = false;
  protected static _ins: SpaceTimeMgrCom | null = null;

  protected _is_space_time = false;

  /** Null before the game is first shown. */
  static ins(): SpaceTimeMgrCom | null {
    return SpaceTimeMgr._ins;
  }

  battle_isPauseing(): boolean {
    return this._is_space_time;
  }
}
