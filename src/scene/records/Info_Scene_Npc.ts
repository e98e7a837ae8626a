import type { SceneNpc } from '../objects/SceneNpc';
import { Info_SceneBase } from './Info_SceneBase';

/** The record of an NPC of the NPC table, or of a guide's portal. */
export class Info_Scene_Npc extends Info_SceneBase {
  sceneID = 0;
  /** Where the feet lie in the figure's frames, in pixels. */
  py_x = 0;
  py_y = 0;
  /** Lift of the name. */
  py_title = 0;
  /** Picture above the name; 0 for none. */
  titleResID = 0;
  /** The actor while it is placed. */
  npc: SceneNpc | null = null;
}
