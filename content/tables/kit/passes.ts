import { GameIds } from '@/core/const/GameIds';

export const PASS_LEVELS = 30;
export const PASS_EXP = 210020;
export const EXP_PER_LEVEL = 100;

/** What the season's tasks count. */
export type Counted =
  'win' | 'stamina' | 'kill' | 'boss' | 'roleLevel' | 'purchase' | 'capture' | 'draw' | 'decomposed';

type Task = readonly [counts: Counted, text: string, num: number, module: string];

const DAILY: readonly Task[] = [
  ['win', '通关地下城X次', 1, 'dungeons'],
  ['stamina', '消耗X点体力', 30, 'dungeons'],
  ['kill', '击败X只怪物', 20, 'dungeons'],
  ['roleLevel', '升级同伴X次', 1, 'jueseentry'],
  ['purchase', '在商店购买X件商品', 2, 'shop'],
  ['capture', '捕捉X只怪物', 1, 'dungeons'],
];
const WEEKLY: readonly Task[] = [
  ['draw', '祈祷X次', 10, 'chouka'],
  ['win', '通关地下城X次', 10, 'dungeons'],
  ['boss', '讨伐首领X次', 15, 'dungeons'],
  ['decomposed', '分解X件装备', 30, 'cangku'],
];

export const PASS_TASKS = [DAILY, WEEKLY].flatMap((tasks, week) =>
  tasks.map(([counts, text, num, clickTarget], i) => ({
    id: 100 * week + i + 1,
    week,
    counts,
    text,
    num,
    clickTarget,
  })),
);

const USEFUL = [
  (size: number) => `${GameIds.ITEM_COIN_FN};${4000 * size}`,
  (size: number) => `100112;${3 * size}`,
  (size: number) => `${GameIds.STRENGTH_STONE};${10 * size}`,
  (size: number) => `100103;${5 * size}`,
  (size: number) => `${GameIds.ITEM_STONE_YCS};${20 * size}`,
  (size: number) => `${GameIds.JINENG_SUIPIAN};${4 * size}`,
  (size: number) => `200505;${size}`,
];

/** The reward of an ordinary level: it grows with the level and the track, and differs from its neighbours. */
export const levelReward = (level: number, track: number, shift = 0): string =>
  USEFUL[(level + 3 * track + shift) % USEFUL.length]!(Math.ceil(level / 10) + 2 * track);

export const isGrandLevel = (level: number): boolean => level % 10 === 0;

/** The periods of the rotating pass; from the seventh it has a deluxe track. */
export const PERIODS = [6, 7, 8, 9, 10, 11, 12];
