import type { PassLevelRow, PassRow, PassTaskRow } from '@/modes/shared/pass/data/PassTables';
import { datesOf } from './calendar';
import { cardOf, contractOf, PETS } from './cast';
import { gift } from './gifts';
import { isGrandLevel, levelReward, PASS_LEVELS } from './passes';
import { product } from './products';
import { SUMMON_TOKENS, type SummonEventName } from './summonTokens';

/** The passes of the event modes: what their tables consist of, and what the server counts for their tasks. */

export type PassMode = 'diceBoard' | 'sands' | 'lingJian' | 'xingHong' | 'fogIsland' | 'ruinedDomain';

/**
 * What tasks count: a fight that is won (against a summoned boss, any fight), stamina spent, however much at once, and a day's login; the die rolled and things found on a board; a
 * boss summoned and sealed; a board or a stage cleared.
 */
export type PassDeed = 'fight' | 'stamina' | 'login' | 'roll' | 'find' | 'summon' | 'seal' | 'clear';

type Task = readonly [counts: PassDeed, need: number, exp: number, text: string];

interface ModePass {
  /** What tasks bring, and what raises the pass. */
  token: number;
  payId: number;
  /** Counts on from pass to pass, so that no two have the same rewards. */
  shift: number;
  /** It is advertised, and the last golden reward. */
  character: number;
  /** An item of the mode itself, which both tracks bring halfway between grand levels. */
  own?: number;
  tasks: readonly Task[];
}

const BOARD_TASKS: readonly Task[] = [
  ['login', 1, 40, '登录游戏'],
  ['roll', 5, 60, '掷出5次骰子'],
  ['roll', 20, 80, '掷出20次骰子'],
  ['find', 3, 60, '在棋盘上找到3份礼物或祝福'],
  ['fight', 1, 60, '在棋盘上赢得1场战斗'],
  ['clear', 1, 100, '抵达棋盘的终点'],
  ['stamina', 2, 60, '消耗2次体力'],
  ['fight', 3, 120, '在棋盘上赢得3场战斗'],
];
const BOSS_TASKS: readonly Task[] = [
  ['login', 1, 40, '登录游戏'],
  ['summon', 1, 60, '召唤1次首领'],
  ['fight', 1, 80, '挑战1次首领'],
  ['seal', 1, 100, '封印1位首领'],
  ['stamina', 2, 60, '消耗2次体力'],
  ['summon', 3, 80, '召唤3次首领'],
  ['seal', 3, 140, '封印3位首领'],
];
const STAGE_TASKS: readonly Task[] = [
  ['login', 1, 40, '登录游戏'],
  ['clear', 1, 80, '通关1个关卡'],
  ['fight', 3, 80, '赢得3场战斗'],
  ['clear', 3, 100, '通关3个关卡'],
  ['stamina', 2, 60, '消耗2次体力'],
  ['clear', 6, 160, '通关6个关卡'],
];

const gold = (id: number) => product(id, '黄金战令', 68);
const boss = (event: SummonEventName) => ({ own: SUMMON_TOKENS[event].goldTicket, tasks: BOSS_TASKS });

export const MODE_PASSES: Readonly<Record<PassMode, ModePass>> = {
  diceBoard: { token: 214007, payId: gold(961), shift: 0, character: 23, tasks: BOARD_TASKS },
  sands: { token: 214007, payId: gold(962), shift: 1, character: 30, tasks: BOARD_TASKS },
  lingJian: { token: 214007, payId: gold(963), shift: 2, character: 38, ...boss('lingJian') },
  xingHong: { token: 214007, payId: gold(964), shift: 3, character: 28, ...boss('xingHong') },
  fogIsland: { token: 214008, payId: gold(965), shift: 4, character: 13, tasks: STAGE_TASKS },
  ruinedDomain: { token: 214009, payId: gold(966), shift: 5, character: 9, tasks: STAGE_TASKS },
};

const DAY = 86_400_000;
const days = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / DAY);

export function passRow(mode: PassMode): Partial<PassRow>[] {
  const { payId, character } = MODE_PASSES[mode];
  const { time1, time2, time3 } = datesOf(mode);
  const isStage = mode === 'fogIsland' || mode === 'ruinedDomain';
  return [
    {
      id: 1,
      ...(isStage ? { time: days(time1, time2) } : { time1, time2, time3 }),
      level: PASS_LEVELS,
      level_buy: '210002;2',
      payid: payId,
      gift_id: gift('171003;5|210002;300', '黄金战令'),
      desc_tq: '解锁全部黄金奖励|已达到的等级可以立即领取|黄金任务带来更多经验',
      gift_show: `1|${cardOf({ id: character })}|plate|${character}`,
      slogan: 'crest',
    },
  ];
}

/** The target of tasks that are done in the mode itself: it only closes the pass, which lies over the mode. */
const CLOSING = 'xhmt';

const isHalfway = (level: number): boolean => level % 10 === 5;

/** Contracts of the strongest pets, a different one for each grand level. */
const contract = (level: number) => `${contractOf(PETS.at(-level / 10)!)};1`;

export const passLevels = (mode: PassMode): Partial<PassLevelRow>[] =>
  Array.from({ length: PASS_LEVELS }, (_, i) => {
    const level = i + 1;
    const { shift, character, own } = MODE_PASSES[mode];
    const isGrand = isGrandLevel(level);
    const reward = (track: 0 | 1) =>
      own && isHalfway(level) ? `${own};${1 + track}` : levelReward(level, track, shift);
    const golden = reward(1) + (level % 3 ? '' : '|171001;20');
    const grand = level === PASS_LEVELS ? `${cardOf({ id: character })};1|171003;5` : `${contract(level)}|171003;3`;
    return {
      id: level,
      level,
      jingyan: 100,
      gift1: gift(isGrand ? `180000;${level / 10}` : reward(0), '战令奖励'),
      gift2: gift(isGrand ? grand : golden, '黄金战令奖励'),
      dengjidajiang: Number(isGrand),
      dj_tx: isGrand ? 7225 : 0,
    };
  });

/** The last task is for the golden track. */
export const passTasks = (mode: PassMode): Partial<PassTaskRow>[] => {
  const { tasks, token } = MODE_PASSES[mode];
  return tasks.map(([counts, need, exp, text], i) => ({
    id: i + 1,
    text,
    need,
    reward: gift(`${token};${exp}`, '战令任务'),
    gj_open: Number(i === tasks.length - 1),
    clickTarget: counts === 'login' ? '' : counts === 'stamina' ? 'dungeons' : CLOSING,
    clickParam: '',
  }));
};
