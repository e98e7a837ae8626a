import type { Counted } from './passes';

/** What the tasks of the autumn festival count; a task names it by its place, from 1 on. */
export const COUNTED = [
  'win',
  'stamina',
  'kill',
  'boss',
  'roleLevel',
  'purchase',
  'capture',
  'draw',
  'decomposed',
] as const satisfies readonly Counted[];

/** The column `canshu` of a task. */
export const goal = (counted: Counted, target: number): string => `${COUNTED.indexOf(counted) + 1};${target}`;
