import { type Cell, toNumber, toParts } from '@/config/archive/cells';
import { GameIds } from '@/core/const/GameIds';

/** What raises the idle yield: shares in 1/10000, and minutes on top of the longest idle time. */
export interface IdleBonus {
  wood: number;
  star: number;
  minutes: number;
}

interface DormitoryRow {
  level?: number;
  jc?: string;
  ssjnpz?: Cell;
}

const WHOLE = 10_000;
const SKILLS: Readonly<Record<string, keyof IdleBonus>> = { 204: 'wood', 101: 'star', 102: 'minutes' };
const CURRENCIES: Readonly<Record<string, keyof IdleBonus>> = {
  [GameIds.COIN_WOOD]: 'wood',
  [GameIds.COIN_STAR]: 'star',
};

const pairs = (cell: Cell | undefined) => toParts(cell, '|').map((pair) => toParts(pair));

/** The bonuses of the dormitory at that level, and those of the permission card when it is owned. */
export function idleBonus(rows: readonly DormitoryRow[], level: number, card: Cell = ''): IdleBonus {
  const bonus: IdleBonus = { wood: 0, star: 0, minutes: 0 };
  const add = (kind: keyof IdleBonus | undefined, value: Cell | undefined) => {
    if (kind) bonus[kind] += toNumber(value) || 0;
  };
  for (const [skill, value] of pairs(card)) add(SKILLS[skill!], value);
  for (const row of rows) {
    if (Number(row.level) === level) for (const [item, value] of pairs(row.jc)) add(CURRENCIES[item!], value);
    const [skill, value] = toParts(row.ssjnpz);
    if (Number(row.level) <= level) add(SKILLS[skill!], value);
  }
  return bonus;
}

/** The base amount of a currency in "item;amount|item;amount", raised by its share; not rounded. */
export function idleYield(base: Cell, currency: number, share: number): number {
  const [, amount] = pairs(base).find(([item]) => Number(item) === currency) ?? [];
  return ((toNumber(amount) || 0) * (WHOLE + share)) / WHOLE;
}

const FOUR_STARS = 4;

/** What a resident adds by the level of favour, in percent: to the yield, and to the longest idle time. */
export function residentBonus(factors: readonly number[], star: number, favour: number) {
  const [efficiency = 0, time = 0] = star === FOUR_STARS ? factors : factors.slice(2);
  return { efficiency: (efficiency * favour) / 100, time: Math.floor((time * favour) / 60) };
}
