import type { DragonEvent } from '../objects/DragonEvent';
import type { SceneObject } from '../objects/SceneObject';

export type EventArgument = number | string | object | null;

/** The record of a dungeon or campaign event that is drawn as a skeletal actor. */
export class Info_Scene_Dragon {
  id = 0;
  /** Logic cell. */
  x = 0;
  y = 0;
  clothtid = 0;
  /** 1 dungeon, 0 campaign. */
  eventType = 0;
  /** Kind of a dungeon event. */
  sj_type = 0;
  /** Type and subtype of a routine event. */
  changgui_type = 0;
  changgui_type2 = 0;
  arg1: EventArgument = null;
  arg2: EventArgument = null;
  arg3: EventArgument = null;
  arg4: EventArgument = null;
  /** Code, table row and part index of a campaign event. */
  eventId = 0;
  excelId = 0;
  eventIndex = 0;
  /** Radius of the blocked circle, in cells. */
  hazards = 0;
  /** The actors while they are placed. */
  dragon: DragonEvent | null = null;
  npc: SceneObject | null = null;
}
