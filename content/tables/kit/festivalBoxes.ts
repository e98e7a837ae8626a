import type { BoxChargeRow, BoxPackRow, BoxTaskRow } from '@/config/tables/huodongRows';
import { gift } from './gifts';
import type { Counted } from './passes';
import { product } from './products';

/** The stalls that every festival box has: packs, rewards for recharging, and tasks. */

/** What raises the festivals' fund, and what their shops take. */
export const FUND_TOKEN = 214003;
export const SPRING_COINS = [214002, 214001] as const;
export const NEW_YEAR_COINS = [210046, 210047] as const;

const [STONES, MONEY] = [1, 2];
export const [DAILY, ONCE, UNLIMITED] = [1, 2, 3];

type Pack = readonly [
  id: number,
  name: string,
  limit: readonly [kind: number, times: number],
  price: number,
  items: string,
];

const packRow = ([id, name, [type, time], price, items]: Pack, look: number, price_type: number): BoxPackRow => {
  const gifts = gift(items, name);
  if (price_type === MONEY) product(id, name, price, gifts);
  return { id, name, type, time, price, price_type, icon: String(look + 1), icon1: String(look + 1), gifts };
};

/** Packs for stones, and packs for money, whose price is in yuan and whose id is their pay id. */
export const packs = (stones: readonly Pack[], money: readonly Pack[]): BoxPackRow[] => [
  ...stones.map((pack, i) => packRow(pack, i, STONES)),
  ...money.map((pack, i) => packRow(pack, stones.length + i, MONEY)),
];

const [ALL, BY_DAY] = [1, 2];
const [GIFT, STEP] = [1, 0];

type Step = readonly [number: number, items: string, chicktarget: string];

interface Ladders {
  name: string;
  /** The free gifts of the two ladders. */
  daily: readonly [string, string];
  /** By yuan. */
  totals: readonly Step[];
  days: readonly Step[];
}

/** Rewards for all recharges together and for recharging day by day; the first row of each is the gift of every day. */
export function charges({ name, daily, totals, days }: Ladders): BoxChargeRow[] {
  const free = (type: number, id: number): BoxChargeRow => ({
    ...{ id, type, type1: GIFT, name: '每日免费', number: 0, price: 0 },
    gifts: gift(daily[type - 1]!, '每日免费'),
    chicktarget: '',
  });
  const step = (type: number, id: number, title: string, [number, items, chicktarget]: Step): BoxChargeRow => ({
    ...{ id, type, type1: STEP, name: title, number, price: number, chicktarget },
    gifts: gift(items, name),
  });
  return [
    free(ALL, 1),
    ...totals.map((one, i) => step(ALL, 2 + i, `累计充值${one[0]}元`, one)),
    free(BY_DAY, 101),
    ...days.map((one, i) => step(BY_DAY, 102 + i, `累计充值${one[0]}天`, one)),
  ];
}

/** What the tasks count; a task names it by its place, from 1 on. */
export const BOX_DEEDS = [
  'login',
  'win',
  'kill',
  'boss',
  'stamina',
  'draw',
  'capture',
  'roleLevel',
] as const satisfies readonly (Counted | 'login')[];

type Task = readonly [
  type: number,
  counts: (typeof BOX_DEEDS)[number],
  name: string,
  target: number,
  items: string,
  chicktarget: string,
];

export const tasks = (rows: readonly Task[]): BoxTaskRow[] =>
  rows.map(([type, counts, name, target, items, chicktarget], i) => ({
    ...{ id: i + 1, type, sort: i + 1, name, chicktarget },
    value: `${BOX_DEEDS.indexOf(counts) + 1};${target}`,
    gifts: gift(items, '活动任务'),
  }));
