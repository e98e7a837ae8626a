import type { Counted } from './passes';

/** What the tasks of event passes count, by their type. All start over each day. */
export const PASS_DEEDS = [
  'login',
  'win',
  'stamina',
  'boss',
  'draw',
  'purchase',
  'capture',
  'decomposed',
] as const satisfies readonly (Counted | 'login')[];
export type PassDeed = (typeof PASS_DEEDS)[number];

type Task = readonly [counts: PassDeed, text: string, need: number, reward: number, module: string, param?: number];

const TASKS: readonly Task[] = [
  ['login', '登录游戏', 1, 20, ''],
  ['win', '通关地下城1次', 1, 30, 'dungeons'],
  ['stamina', '消耗60点体力', 60, 30, 'dungeons'],
  ['boss', '击败2名首领', 2, 30, 'dungeons'],
  ['draw', '祈祷1次', 1, 20, 'chouka', 5],
  ['purchase', '在商店购买2件商品', 2, 20, 'shop'],
  ['capture', '捕捉1只怪物', 1, 30, 'dungeons'],
  ['decomposed', '分解5件装备', 5, 20, 'cangku'],
];

/** The tasks of a pass; `rwid` is their number in it. */
export const passTasks = () =>
  TASKS.map(([counts, text, need, reward, clickTarget, clickParam = ''], i) => ({
    type: PASS_DEEDS.indexOf(counts) + 1,
    rwid: i + 1,
    text,
    need,
    reward,
    clickTarget,
    clickParam,
  }));
