/*
 * Maps scene objects to icon files and to the player flags that lift them above the fog.
 * `unitKind` reduces a unit's record to one number, which serves as the second key of `ICO_N`;
 * portals and items use their own ids there.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';

/** Fields of the player record that lift a kind of icon above the fog. */
type RevealFlag = `re_${'jyg' | 'sl' | 'bx' | 'hp' | 'mp' | 'yuyan'}_show`;
/**
 * An icon without a flag can't rise above the fog.
 */
type Icon = readonly [file: string, flag?: RevealFlag];

/**
 * `unitKind` also returns the record's `type` directly, so these numbers must agree with the
 * values in the data.
 */
const Unit = { plain: 0, elite: 1, boss: 2, chest: 3, carrier: 9, thief: 19, friend: 22 } as const;
export const Potion = { life: 200002, greatLife: 200039, energy: 200003, greatEnergy: 200040 } as const;
const PROPHECY_FRAGMENT = 200004;

/** By object type, then by unit kind, portal id or item id. */
export const ICO_N: Readonly<Record<number, Readonly<Record<number, Icon>>>> = {
  [ObjTypeCons.OBJTYPE_SERVER]: {
    [Unit.plain]: ['dt_1.png'],
    [Unit.elite]: ['dt_2.png', 're_jyg_show'],
    [Unit.boss]: ['dt_3.png', 're_sl_show'],
    [Unit.chest]: ['dt_8.png', 're_bx_show'],
    [Unit.carrier]: ['dt_14.png'],
    [Unit.thief]: ['dt_19.png'],
    [Unit.friend]: ['dt_22.png'],
  },
  [ObjTypeCons.OBJTYPE_PORTAL]: { 1: ['dt_9.png'], 5: ['ditu_buff.png'], 6: ['ditu_yuyan.png'] },
  [ObjTypeCons.OBJTYPE_DROPITEMEVENT]: {
    [Potion.life]: ['dt_23.png', 're_hp_show'],
    [Potion.greatLife]: ['dt_23.png', 're_hp_show'],
    [Potion.energy]: ['dt_24.png', 're_mp_show'],
    [Potion.greatEnergy]: ['dt_24.png', 're_mp_show'],
    [PROPHECY_FRAGMENT]: ['dt_7.png', 're_yuyan_show'],
  },
};
/**
 * The same file as the prophecy fragment's, but without a flag.
 */
export const ICO_unknow = 'dt_7.png';

/** Unit kinds by the monster row's `type2`. */
const iconList: Readonly<Record<string, number>> = {
  boss: Unit.boss,
  baoxiang: Unit.chest,
  xiaotou: Unit.thief,
  npc: Unit.friend,
  zhaohuan: Unit.friend,
  chongwu: Unit.friend,
};

/**
 * The first match wins: `yys_drop`, then the monster row's `type2`, then the record's `type`. A
 * unit of type 1 counts as elite only if one of its two `jingying` fields passes the check;
 * otherwise 1 becomes 0.
 */
export function unitKind(info: Info_SceneMonster): number {
  if (toInt(info.yys_drop) > 0) return Unit.carrier;
  const listed = iconList[LocalConfig.mBoss.getMonsterByid(info.baseid)?.type2 ?? ''];
  if (listed !== undefined) return listed;
  const kind = toInt(info.type);
  const isElite = battleRule.I.checkjingying(info.jingying_1) || battleRule.I.checkjingying(info.jingying_2);
  return kind === Unit.elite && !isElite ? Unit.plain : kind;
}
