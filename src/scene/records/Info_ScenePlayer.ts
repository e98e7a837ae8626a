import { Info_SceneMonster } from './Info_SceneMonster';

/** The record of a player's character. Actors read it like a monster's. */
export class Info_ScenePlayer extends Info_SceneMonster {
  mp = 0;
  maxmp = 0;
  Sex = 0;
  Job = 0;
  /** Line-up position of the lead character. */
  js_pos = 0;
  /** Guild. */
  gonghui_name = '';
  gonghui_id = 0;
}
