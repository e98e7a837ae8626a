import { BOARD_BLESSINGS, BOARD_SUITS } from './boardBoons';
import { BOARD_ITEMS } from './boardRuns';

/** Tables of what waits on the nodes, for both boards. */

type Board = keyof typeof BOARD_BLESSINGS;

export const blessingRows = (board: Board) =>
  BOARD_BLESSINGS[board].map(({ id, name, explain, buff, type, pinzhi }) => ({
    id,
    name,
    explain,
    buff_id: buff,
    type,
    pinzhi,
  }));

export const suitRows = (board: Board) =>
  BOARD_SUITS[board].map(({ id, prefix, tiers: [two, four, five] }) => ({
    id,
    qianzhui: prefix,
    name2: two!.name,
    des_2: two!.explain,
    att_2: two!.buff,
    name4: four!.name,
    des_4: four!.explain,
    att_4: four!.buff,
    name5: five!.name,
    des_5: five!.explain,
    att_5: five!.buff,
  }));

/** Affixes that the days bring in turn. */
export const curseRows = (affixes: readonly number[]) => affixes.map((citiao, i) => ({ id: i + 1, citiao }));

export const ratingRows = [1, 2, 3, 4].map((id) => ({ id, result: `fw_pj${id}` }));

const Node = { fight: 3, boss: 4, finalBoss: 5 } as const;

/** How many monsters a fight asks for, by the kind of its node; of bosses one. */
export const taskRows = (counts: readonly number[], boss: string, finalBoss: string) => [
  ...counts.map((renwu_num, i) => ({
    id: i + 1,
    zd_type: Node.fight,
    renwu_num,
    text: `击败${renwu_num}只怪物`,
  })),
  { id: 11, zd_type: Node.boss, renwu_num: 1, text: boss },
  { id: 12, zd_type: Node.finalBoss, renwu_num: 1, text: finalBoss },
];

const Kind = { item: 1, blessing: 2 } as const;
/** The pictures behind goods. */
const Ground = { dice: 0, blessings: 1, treasure: 2, supplies: 3 } as const;

type Good = readonly [
  kind: keyof typeof Kind,
  id: number,
  sum: number,
  price: number,
  limit: number,
  ground: keyof typeof Ground,
];

const goods = (rows: readonly Good[]) =>
  rows.map(([kind, id, sum, price, limit, ground], i) => ({
    id: i + 1,
    item: `${Kind[kind]};${id}`,
    sum,
    price,
    huobi: BOARD_ITEMS.token,
    cishu: `1;${limit}`,
    ditu: Ground[ground],
  }));

/** What the shops on the way have: dice, blessings, and the board's `specials`. */
export const goodsRows = (blessings: readonly number[], specials: readonly number[]) =>
  goods([
    ['item', BOARD_ITEMS.die, 3, 30, 3, 'dice'],
    ['item', BOARD_ITEMS.chosenDie, 1, 60, 2, 'dice'],
    ['item', BOARD_ITEMS.points, 20, 50, 3, 'treasure'],
    ['item', BOARD_ITEMS.coin, 15, 45, 3, 'treasure'],
    ...specials.map((item): Good => ['item', item, 1, 80, 2, 'supplies']),
    ...blessings.map((blessing): Good => ['blessing', blessing, 1, 90, 1, 'blessings']),
  ]);

/** Alternatives of which one is drawn by weight. */
export const weighed = (all: readonly (readonly [value: string, weight: number])[]) =>
  all.map((one) => one.join(';')).join('|');
