import type { SeasonPassInfo } from '@/core/player/playerInfo';

/** The number in the name of a level's or task's member. */
export const threeDigits = (number: number): string => String(number).padStart(3, '0');

/** By "scrw_" and the task id: the value for the task's text and the progress, "5|3". */
export type TaskProgress = Record<`scrw_${string}`, string>;

export const BoxState = { NOT_REACHED: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

declare module '@/core/net/messages' {
  interface Messages {
    2005: { answer: SeasonPassInfo };
    /** `index` 0 claims all; `type` is 0 for the free track, 1 for the golden one. */
    2006: { request: { index: number; type?: number }; answer: { pt_list?: number[]; hj_list?: number[] } };
    2007: { answer: TaskProgress };
    2008: { answer: { endTime: number } };
    /** The opening scene was seen. */
    2010: { answer: object };
    /** `id` 0 asks, 1 to 5 claims that box. */
    11821: { request: { id: number }; answer: { scexp_day: number; data: Record<number, number> } };
  }
}
