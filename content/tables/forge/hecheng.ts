/*
 * Gathers three groups of recipes as short tuples, then expands them into full rows: type 1 for
 * gems, 2 for equipment, 3 for other things. The tuples hold what differs, and recipes adds the
 * defaults.
 */
import { GameIds } from '@/core/const/GameIds';
import { EQUIPMENT, GEMS_ROWS } from '../kit/equipment';
import { table } from '../kit/table';

type Recipe = readonly [target: number, materials: string, gold: number, level: number, stage: number, more?: object];

const { STRENGTH_STONE, CUILIAN_STONE, STONE_SHENGJIE, COIN_RED_EQU } = GameIds;

/** A gem of the next cut from three of one; the lowest are a new player's first craft. */
const gems = GEMS_ROWS.filter(({ jieshu }) => jieshu! > 1).map(({ id, jieshu }): Recipe => {
  const cut = jieshu!;
  // A gem costs three of the id just below, so cuts of one gem need consecutive ids. Cut 3 takes
  // 4000 gold, level 10 and no stage; cut 6 takes 32000, level 25 and stage 30.
  return [id!, `${id! - 1};3`, 500 * 2 ** cut, cut > 2 ? 5 * (cut - 1) : 1, cut > 5 ? 5 * cut : 0];
});

/** Epic equipment from what the dungeon drops, legendary pieces from red shards too. */
const pieces = EQUIPMENT.filter(({ quality }) => quality === 4 || quality === 5).map(({ id, quality }): Recipe => {
  const epic = quality === 4;
  // The base is two pieces whose id is 100 lower, so the numbering of EQUIPMENT has to keep that
  // distance.
  const materials = `${id! - 100};2|${STONE_SHENGJIE};${epic ? 10 : 30}${epic ? '' : `|${COIN_RED_EQU};5`}`;
  return [id!, materials, epic ? 20_000 : 80_000, epic ? 20 : 30, epic ? 10 : 20, { need_bl: epic ? 0 : 1 }];
});

const things: readonly Recipe[] = [
  [200505, '200002;5|931001;1', 2000, 8, 0, { pd_hc: '200505;20' }],
  [100113, '100112;6', 1000, 10, 0],
  [100114, '100113;5', 3000, 20, 10],
  [CUILIAN_STONE, `${STRENGTH_STONE};5`, 500, 12, 5],
  [100203, `${CUILIAN_STONE};20|100202;3`, 10_000, 25, 15],
  [200018, '210013;10', 1000, 15, 5],
];

/**
 * Because more is spread last, it overrides the defaults, as with need_bl for legendary pieces.
 * Ids count within a type, from 1001 for gems.
 */
const recipes = (type: number, all: readonly Recipe[]) =>
  all.map(([target, need_item1, need_gold, need_level, need_fuben, more], i) => ({
    id: 1000 * type + i + 1,
    type,
    target,
    need_item1,
    need_gold,
    pd_hc: '',
    need_level,
    need_bl: 0,
    need_fuben,
    pingbi: 0,
    ...more,
  }));

export default table('mStove.parseHecheng', [...recipes(1, gems), ...recipes(2, pieces), ...recipes(3, things)]);
