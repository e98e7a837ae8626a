import type { AbyssLayerRow } from '@/config/tables/WuGuangConfig';
import type { AbgrundInfo } from '../copyRecords';
import { Reward } from './milestones';

/** Rules that the client and the sample server share. */

/** Floors of a page; its last one is a boss floor. */
export const PAGE = 7;
export const doubleArr = [1, 2, 3, 5] as const;
export const STAMINA_A_RUN = 10;
export const REWARDS = [1, 2, 3] as const;

export const isBossFloor = (floor: number): boolean => floor % PAGE === 0;
export const pageOf = (floor: number): number => Math.ceil(floor / PAGE);
export const firstFloorOf = (page: number): number => PAGE * (page - 1) + 1;

export const isGiftDue = ({ highest, gift_list }: AbgrundInfo, floor: number): boolean =>
  floor <= Number(highest) && Number(gift_list[floor]) === 0;

export const isBoxDue = ({ week_gift, week_highest }: AbgrundInfo): boolean =>
  Number(week_gift) === 0 && Number(week_highest) > 0;

export function floorsOf({ cengshu }: AbyssLayerRow): [first: number, last: number] {
  const [first = 0, last = 0] = String(cengshu).split(';').map(Number);
  return [first, last];
}

/** The box lists the tiers that are reached, the next one, and one locked tier behind that. */
export const tiersListed = (highest: number, tiers: number): number =>
  Math.min(tiers, highest === 0 ? 2 : Math.floor(highest / PAGE) + 3);

export function tierState(num: number, highest: number): { isCurrent: boolean; isKnown: boolean } {
  const beyond = highest - num;
  return {
    isCurrent: beyond >= 0 && beyond < PAGE && !(num === 1 && highest >= PAGE),
    isKnown: beyond + PAGE >= 0 && !(highest === 0 && num === PAGE),
  };
}

/** Of "id;id" the first is for players of sex 1. */
export function giftForSex(entry: number | string | undefined, sex: number | string): string {
  const [first = '', second = first] = String(entry ?? '').split(';');
  return Number(sex) === 1 ? first : second;
}

/** Reward 1 is the record holder's, reward 2 for all who get as deep, reward 3 for everybody. */
export function rewardState(reward: number, status: unknown, isHolder: boolean, isDeepEnough: boolean): number {
  if ((reward === 1 && !isHolder) || (reward === 2 && !isDeepEnough)) return Reward.locked;
  const state = Number(status ?? Reward.locked);
  return state === Reward.open || state === Reward.taken ? state : Reward.locked;
}
