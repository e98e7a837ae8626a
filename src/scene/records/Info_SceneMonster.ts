import { Info_SceneBase } from './Info_SceneBase';

/** The record of a monster, pet, follower or summon. */
export class Info_SceneMonster extends Info_SceneBase {
  maxhp = 0;
  hp = 0;
  /** A step of one cell lasts 2000 / speed milliseconds. */
  speed = 20;
  /** Packed status flags, 32 a word. */
  buff = 0;
  buff2 = 0;
  buff3?: number;
  buff4?: number;
  // Two elite affixes: name, effect id and buff id of each.
  jingying_1 = '';
  buff_1 = 0;
  buffAddId1 = 0;
  jingying_2 = '';
  buff_2 = 0;
  buffAddId2 = 0;
  // The same in the endless mode.
  wj_jingying_1 = '';
  wj_buff_1 = 0;
  wjBuffAddId1 = 0;
  wj_jingying_2 = '';
  wj_buff_2 = 0;
  wjBuffAddId2 = 0;
  /** Buff ids of further affixes; null without any. */
  xh_buff: number[] | null = null;
  dxc_buff: number[] | null = null;
  yys_citiao = '';
  yys_citiao_buff = 0;
  /** Difficulty level. */
  nandu = '';
  entnyId = 0;
  camp = 2;
  Level = 0;
  override bxg_henshin = -1;
  /** Drop mark on the minimap. */
  yys_drop = 0;
  /** Label that binds the monster to a campaign story. */
  bl = '';
  pet_entry = 0;
  pet_pos = 0;
  owner_id2 = 0;
  /** Elements of attack and defence. */
  dc_element = 0;
  def_element = 0;
  override attackrange = 0;
  /** Role id of a player's lead character. */
  js_id = 0;
  /** A mounted player ignores the first two flag words. No message sets these two. */
  isPlayer?: boolean;
  HorseId?: number;
}
