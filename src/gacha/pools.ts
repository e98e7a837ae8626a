import { type Cell, isPositive, toNumber, toTime } from '@/config/archive/cells';
import { CardPoolType, type Pool } from '@/core/const/CardPoolType';
import type { AnswerOf } from '@/core/net/messages';
import type { GachaCurrency } from './window/GachaCurrencies';

export { CardPoolType, type Pool };

export const ChouKaType = { Role: 0, Pet: 1 } as const;
export type ResultKind = (typeof ChouKaType)[keyof typeof ChouKaType];

export type PoolInfo = AnswerOf<2623>;
export type RoleCard = AnswerOf<2624>['list'][number];
export type PetCard = AnswerOf<2627>['goods'][number];

/** The `type` of 2623 and 2626. */
export const ASK = 1;
export const DRAW = 2;
export const TEN = 10;
export const NEWBIE_DRAWS = 30;
/** The type of the up rows of the special limited pool. */
export const SPECIAL_UP = 5;
/** What comes with every draw: the counts `myzc` and `xshd_3` of a result. */
export const FATE_DUST = 171001;
export const EVENT_TOKEN = 220001;
export const DAY = 86_400_000;

const BEGINNER_LEVEL = 3;
const PET_POOL_LEVEL = 40;

export interface Ticket {
  item: number;
  /** Ingots for one. */
  price: number;
  /** Its entry in the currency bar: kind;parameter. */
  currency: `${GachaCurrency};${number}`;
}

const COMMON: Ticket = { item: 180000, price: 20, currency: '4;2' };
const LIMITED: Ticket = { item: 171003, price: 20, currency: '8;0' };
const SPECIAL: Ticket = { item: 171004, price: 100, currency: '30;0' };
const PET: Ticket = { item: 171002, price: 40, currency: '6;0' };

export const POOLS: Readonly<Record<Pool, { serverType: number; ticket: Ticket; tenCost: number }>> = {
  [CardPoolType.RoleXS]: { serverType: 3, ticket: COMMON, tenCost: 7 },
  [CardPoolType.RoleXD_SP]: { serverType: 5, ticket: SPECIAL, tenCost: TEN },
  [CardPoolType.Role_SELFSELECT]: { serverType: 6, ticket: LIMITED, tenCost: TEN },
  [CardPoolType.RoleSQ]: { serverType: 7, ticket: SPECIAL, tenCost: TEN },
  [CardPoolType.RoleXD]: { serverType: 1, ticket: LIMITED, tenCost: TEN },
  [CardPoolType.RoleCZ]: { serverType: 2, ticket: COMMON, tenCost: TEN },
  [CardPoolType.PetCZ]: { serverType: 4, ticket: PET, tenCost: TEN },
};

export interface Progress {
  now: number;
  level: number;
  /** The main guide line is at its last step or over. */
  isGuided: boolean;
  hasPetUnlock: boolean;
}

export const newbieDrawsLeft = ({ xs }: PoolInfo): number => NEWBIE_DRAWS - (toNumber(xs) || 0);

export function openPools(info: PoolInfo, { now, level, isGuided, hasPetUnlock }: Progress): Pool[] {
  const pastBeginning = isGuided || level > BEGINNER_LEVEL;
  const runs = (start: Cell, end: Cell) => isPositive(start) && toNumber(start) < now && toNumber(end) > now;
  const isOpen: Record<Pool, boolean> = {
    [CardPoolType.RoleXS]: pastBeginning && newbieDrawsLeft(info) > 0,
    [CardPoolType.RoleXD_SP]: pastBeginning && runs(info.sp_up_start, info.sp_up_end),
    [CardPoolType.Role_SELFSELECT]: pastBeginning && isPositive(info.zx_up),
    [CardPoolType.RoleSQ]: pastBeginning && isPositive(info.sqzx_up),
    [CardPoolType.RoleXD]: pastBeginning && runs(info.xd_up_start, info.xd_up_end),
    [CardPoolType.RoleCZ]: true,
    [CardPoolType.PetCZ]: level >= PET_POOL_LEVEL || hasPetUnlock,
  };
  return Object.values(CardPoolType).filter((pool) => isOpen[pool]);
}

/** The end of a self-select period: the last millisecond of its last day, in local time. NaN without a date. */
export const endOfLocalDay = (day: Cell | undefined): number => new Date(toTime(day)).setHours(23, 59, 59, 999);

/** The end of a pet assignment period, whose last day counts in UTC. NaN without a date. */
export function endOfUtcDay(day: Cell | undefined): number {
  const local = new Date(toTime(day));
  const hasTime = String(day).includes(':');
  return (hasTime ? local.getTime() : Date.UTC(local.getFullYear(), local.getMonth(), local.getDate())) + DAY;
}

export function splitDuration(ms: number): [days: number, hours: number, minutes: number] {
  const minutes = Math.floor(Math.max(0, ms) / 60_000);
  return [Math.floor(minutes / (24 * 60)), Math.floor(minutes / 60) % 24, minutes % 60];
}
