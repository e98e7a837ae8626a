import type { EndlessState } from './endlessMessages';
import {
  bossNodeOf,
  DIFFICULTIES,
  difficultyOf,
  firstNodeOf,
  firstStageOf,
  getNextId,
  isStageCleared,
  lastStageOf,
  numberOf,
  STAGES,
  stageOf,
} from './nodes';

/** What the endless window shows and allows, by the player's overview. */

export interface Progress {
  highest: number;
  select: number;
  today: number;
  /** By boss node, in ascending order. */
  gifts: ReadonlyMap<number, boolean>;
  passed: ReadonlySet<number>;
}

const FIRST_NODE = firstNodeOf(1);
/** The one difficulty that, once fully cleared, is shown where the player stands in it. */
const RESUMED_DIFFICULTY = 2;

const flags = (record: EndlessState['state']) =>
  Object.entries(record ?? {}).map(([key, value]) => [Number(key), Number(value) === 1] as const);

export const readProgress = (overview: EndlessState | null): Progress => ({
  highest: Number(overview?.highest) || 0,
  select: Number(overview?.select) || FIRST_NODE,
  today: Number(overview?.today) || 0,
  gifts: new Map(flags(overview?.gift_list)),
  passed: new Set(flags(overview?.state).flatMap(([stage, isPassed]) => (isPassed ? stage : []))),
});

export const isGiftClaimed = ({ gifts }: Progress, stage: number): boolean => gifts.get(bossNodeOf(stage)) === true;

/** The gift of a cleared stage waits. */
export const isGiftDue = ({ gifts, highest }: Progress): boolean =>
  [...gifts].some(([node, isClaimed]) => !isClaimed && isStageCleared(stageOf(node), highest));

const unclaimedDifficulties = ({ gifts }: Progress): number[] =>
  [...gifts].flatMap(([node, isClaimed]) => (isClaimed ? [] : difficultyOf(stageOf(node))));

/** The highest unlocked difficulty; `lastNode` is the end of the ladder. */
export const getHighestND = ({ highest }: Progress, lastNode: number): number =>
  difficultyOf(stageOf(highest === lastNode ? highest : getNextId(highest)));

/** The difficulty of the first gift that is still to be had. */
export const getDefaultNandu = (progress: Progress): number =>
  progress.gifts.size ? (unclaimedDifficulties(progress)[0] ?? DIFFICULTIES) : 1;

/** The highest difficulty waits until the gifts of the one below are taken. */
export const isSwitchRefused = (progress: Progress, wanted: number, highestND: number): boolean =>
  wanted >= highestND && unclaimedDifficulties(progress).includes(highestND - 1);

/** The node that the window treats as current while it shows a difficulty. */
export function currentNode({ highest, select }: Progress, difficulty: number, isSwitch: boolean): number {
  if (isSwitch && difficultyOf(stageOf(select)) === difficulty) return select;
  const [first, last] = [firstNodeOf(firstStageOf(difficulty)), bossNodeOf(lastStageOf(difficulty))];
  if (highest >= last) return difficulty === RESUMED_DIFFICULTY && select > first && select < last ? select : first;
  return isSwitch || highest === 0 ? getNextId(highest) : select;
}

export interface StageState {
  /** The stage number. */
  type: number;
  unlock: boolean;
  clear: boolean;
  gift: boolean;
}

/** The ten stages of the difficulty that `shown` lies in. */
export function stageStates(progress: Progress, shown: number): StageState[] {
  const { highest } = progress;
  const endsDifficulty = highest > 0 && highest === bossNodeOf(lastStageOf(difficultyOf(stageOf(highest))));
  const reached = stageOf(endsDifficulty ? highest : getNextId(highest));
  const front = Math.max(reached, shown);
  return Array.from({ length: STAGES }, (_, i) => {
    const type = firstStageOf(difficultyOf(shown)) + i;
    const clear = front > type || isStageCleared(type, highest);
    return { type, unlock: front >= type, clear, gift: isGiftClaimed(progress, type) };
  });
}

export function isNodeGrey({ highest, passed }: Progress, node: number, current: number): boolean {
  const stage = stageOf(node);
  if (stage !== stageOf(current)) return passed.has(stage);
  return node < current || (node === bossNodeOf(stage) && current === highest && passed.has(stage));
}

export type NodeTap = 'start' | 'clearCurrent' | 'done' | 'askReset' | 'clearFirst' | 'resetAndStart';

export function nodeTap(progress: Progress, node: number, current: number): NodeTap {
  if (stageOf(progress.select) === stageOf(node)) {
    if (node > current) return 'clearCurrent';
    return isNodeGrey(progress, node, current) ? 'done' : 'start';
  }
  if (numberOf(progress.select) !== 1) return 'askReset';
  return numberOf(node) === 1 ? 'resetAndStart' : 'clearFirst';
}
