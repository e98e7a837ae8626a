import type { Counted } from '#content/tables/kit/passes';
import { DAY_SECONDS } from './shop/gifts';
import { startOf } from './shop/Purchases';

/**
 * What an account in mid-game has done before its first login. Events, passes and offers count from here, so that none
 * contradicts another.
 */
export type Past = Readonly<Partial<Record<Counted, number>>>;

/** In all. */
export const EVER = {
  ...{ kill: 1870, draw: 96, capture: 14, purchase: 9 },
  ...{ weapon: 3, inlay: 9, salvage: 46, evolution: 26 },
} as const;

/** On the day of the first login. */
export const TODAY = { stamina: 30, kill: 12, roleLevel: 1 } as const satisfies Past;

/** Since the events began, today included. */
export const LATELY = {
  win: 3,
  stamina: 90,
  kill: 64,
  boss: 4,
  roleLevel: 6,
  draw: 3,
  capture: 2,
} as const satisfies Past;

export const deeds = <K extends Counted>(done: Readonly<Record<K, number>>) => Object.entries(done) as [K, number][];

/** Since the events began. */
export const YUAN_LATELY = 36;

/** Days with a recharge, the first ones of all: the two before the first login. */
export const rechargedDays = () => ({ days: 2, last: startOf('day') - 1000 * DAY_SECONDS });
