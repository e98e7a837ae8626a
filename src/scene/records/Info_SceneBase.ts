import { AvatarCons } from '@/core/geometry/AvatarCons';

/** What an object of the scene is and how it looks. */
export class Info_SceneBase {
  /** Map id; set on the own player's record only. */
  sceneid = 0;
  id = 0;
  /** Row of the monster table. */
  baseid = 0;
  /** An `AVATAR_TYPE_` of GConst. */
  type = 0;
  /** "boss", "xiaoguai" (small monster), "zhaohuan" (summon), "npc" (doesn't attack) or other. */
  type2 = '';
  /** Logic cell. */
  x = 0;
  y = 0;
  dir = 0;
  Name: string | null = null;
  isPlayOne = false;
  /** A `LifeState`. */
  state = 0;
  /** Style of the body. */
  clothtid = 0;
  owner_id = 0;
  swordid = 0;
  wingid = 0;
  ShieldId = 0;
  shield = 0;
  /** Legend look. */
  csid = 0;
  horseid = 0;
  r_title = 0;
  /** Rank, shown by the frame of the unit bar. */
  monsterType = 0;
  /** Colour of the name; 0 is white. */
  color = 0;
  team = 0;
  /** Enraged when not 0. */
  petkb = 0;
  /** Camp and camp job. */
  zhenying = 0;
  wf_zhiye = 0;
  paralysis = 0;
  /** Transformation and idle variant: both choose the idle animation. */
  bxg_henshin = 0;
  type3_action = -1;
  size = 0;
  oldBuffList: string[] = [];
  lost_conn_rejoin = 0;
  /** Cells within which a tracked monster attacks. */
  attackrange = 20;

  copyBasePro(other: Info_SceneBase): void {
    this.type = other.type;
    this.id = other.id;
    this.Name = other.Name;
    this.x = other.x;
    this.y = other.y;
    this.dir = Math.min(other.dir, AvatarCons.DIR_LT);
    this.state = other.state;
    this.clothtid = other.clothtid;
    this.swordid = other.swordid;
    this.wingid = other.wingid;
    this.owner_id = other.owner_id;
    this.monsterType = other.monsterType;
  }
}
