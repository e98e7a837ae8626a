import { type Provided, provide } from '@/core/registry';

/** One action that an actor of the scene is to carry out. Records are reused. */
export class Info_SceneTask {
  /** An action of `AvatarCons`, or a task of the player's own. */
  action: string | null = null;
  /** The cell where it happens. */
  x = 0;
  y = 0;
  targetid = 0;
  target: object | null = null;
  /** 1 walks, 2 runs. */
  moveType = 0;
  skillid = 0;
  /** 0 to 7. */
  dir = 0;
  superLevel = 0;
  speed = 0;
  /** When a move was received, and the server's own time. */
  time = 0;
  serverTime = 0;
  /** Map of a traced target, and whether it is attacked until it is dead. */
  sceneid = 0;
  statu = 0;
  /** Kind of a dungeon event to open. */
  changgui_type = 0;
  changgui_type2 = 0;
  dis = 0;
  /** 1: the attack is a critical hit. Stays until the next attack sets it. */
  is_crit?: number;

  get has(): boolean {
    return !!this.action;
  }

  reset(): void {
    Object.assign(this, DEFAULTS);
  }
}

const DEFAULTS = { ...new Info_SceneTask() };

const classes = provide({ Info_SceneTask });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
