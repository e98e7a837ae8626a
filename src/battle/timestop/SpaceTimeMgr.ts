import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    SpaceTimeMgr: typeof SpaceTimeMgr;
  }
}

/** Knows whether a time-stop cinematic pauses the battle. */
export class SpaceTimeMgr {
  protected static _ins: SpaceTimeMgr | null = null;
  protected _is_space_time = false;

  /** None before the battle part has started. */
  static ins(): SpaceTimeMgr | null {
    return this._ins;
  }

  battle_isPauseing(): boolean {
    return this._is_space_time;
  }

  /** Removes the time-stop effects of a play mode; -3 those that go with the battle's overlays. */
  deleteSkillEff5?(playMode: number): void;
}

provide({ SpaceTimeMgr });
