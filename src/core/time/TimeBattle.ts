import { TimeStep } from './TimeStep';

/** The tick group of scene and battle, with the names of its tasks. */
export class TimeBattle extends TimeStep {
  static readonly TICK_PLAYER_MOVE = 'TICK_PLAYER_MOVE';
  static readonly ROLE_WEAPON = 'ROLE_WEAPON';
  static readonly ROLE_ACTION = 'ROLE_ACTION';
  static readonly BOSS_SKILL_PAR = 'BOSS_SKILL_PAR';
  static readonly BLACK_FOG_COUNT = 'BLACK_FOG_COUNT';
  static readonly HEARTBEAT = 'HEART_BEAT';
  /** Runs on `TimeUI`. */
  static readonly HEARTBEAT_LAZY = 'HEARTBEAT_LAZY';
  static readonly MONSTER_MOVE = 'MONSTER_MOVE';
  static readonly QUEUE_MOVE = 'QUEUE_MOVE';
  static readonly QUEUE_START = 'QUEUE_START';
  static readonly BAO_ZB = 'baozb';
  static readonly XINSHOU_OPEN_EYE = 'XINSHOU_OPEN_EYE';
  static readonly XINSHOU_TALK = 'XINSHOU_TALK';
  static readonly GUID_CONTROL = 'GUID_CONTROL';
  static readonly MAP_IMG_RECYCLE = 'MAP_IMG_RECYCLE';
  static readonly BUFF_70 = 'BUFF_70';

  private static group: TimeBattle | null = null;

  static get I(): TimeBattle {
    return (this.group ??= new TimeBattle('battle'));
  }

  static toNoBattle(): void {
    this.group?.clean();
    this.group = null;
  }
}
