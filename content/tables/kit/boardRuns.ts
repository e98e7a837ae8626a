import type { BoardNodePlan } from './boards';
import { NODE_MIDDLE } from './boards';
import { gift } from './gifts';

/** What both boards' tables have in common. */

export const BOARD_ITEMS = {
  points: 210025,
  /** The currency of the event's shop. */
  coin: 210026,
  /** The currency of a run. */
  token: 210027,
  key: 210028,
  /** The die that shows what is chosen, and the ordinary one. */
  chosenDie: 210029,
  die: 210030,
} as const;

export const DIFFICULTIES = 5;

/** Kinds of unlock tasks: to clear a difficulty, or to win so many fights on the board. */
export const UnlockKind = { clear: 103, fights: 101 } as const;

export const rules = (more: { tili: number; buff_num: number }) => ({
  id: 1,
  hddj_id2: `${BOARD_ITEMS.key};1`,
  hddj_id3: BOARD_ITEMS.points,
  hddj_id5: BOARD_ITEMS.coin,
  escape_maxhp: '800;1200;1500;2000',
  buff_shuaxin: `${BOARD_ITEMS.token};30`,
  buff_reward: `${BOARD_ITEMS.token};40`,
  shop_shuaxin: `${BOARD_ITEMS.token};20`,
  fengyin: '1;1',
  ...more,
});

/** Later difficulties bring more; `rich` is what a board is generous with. */
export const difficulties = (rich: string) =>
  Array.from({ length: DIFFICULTIES }, (_, i) => {
    const id = i + 1;
    const { points, coin, token } = BOARD_ITEMS;
    return {
      id,
      open: unlockTasks(id).join(';'),
      gift1: gift(`${coin};${30 * id}|210001;${15_000 * id}|${rich};${id}`, `棋盘难度${id}`),
      gift2: gift(`210002;${60 * id}|${coin};${80 * id}|171003;1`, `棋盘难度${id}首通`),
      gift3: gift(`${points};${12 * id}|${token};25|210001;${1500 * id}`, `棋盘战斗${id}`),
      gift4: gift(`${points};${50 * id}|${token};60|${coin};${12 * id}`, `棋盘首领${id}`),
    };
  });

/** The second difficulty asks for the first; later ones also for fights. */
function unlockTasks(difficulty: number): number[] {
  if (difficulty === 1) return [];
  return difficulty === 2 ? [21] : [10 * difficulty + 1, 10 * difficulty + 2];
}

export const unlockRows = (fights: number) =>
  Array.from({ length: DIFFICULTIES - 1 }, (_, i) => i + 2).flatMap((id) => [
    { id: 10 * id + 1, type: UnlockKind.clear, renwu_num: `${id - 1};1`, text: `通关难度${id - 1}` },
    ...(id > 2
      ? [{ id: 10 * id + 2, type: UnlockKind.fights, renwu_num: `0;${fights * (id - 2)}`, text: '在棋盘上赢得战斗' }]
      : []),
  ]);

/** The nodes of a board map, from the row `first` on. */
export const nodeRows = (map: number, nodes: readonly BoardNodePlan[]) =>
  nodes.map(({ name, x, y, next, isGate }, i) => ({
    id: 1000 * map + i + 1,
    map,
    ui: JSON.stringify({ [name]: { x: x - NODE_MIDDLE, y: y - NODE_MIDDLE, next } }),
    stop: Number(isGate),
  }));

/** What a run on the board changes in its fights; rows of the buff table. */
export const BOARD_BUFFS = {
  wear: { buff: 291, name: '旅途疲惫', explain: '生命上限随着旅途降低', icon: 'fear' },
  power: { buff: 292, name: '恢复的力量', explain: '攻击随着胜利提高', icon: 'strength' },
} as const;

/** What lies on gift nodes. */
export const FOUND_GIFTS = [
  gift(`${BOARD_ITEMS.token};45`, '沙币'),
  gift(`${BOARD_ITEMS.die};2`, '黯淡六面体'),
  gift(`${BOARD_ITEMS.chosenDie};1`, '璀璨骰子'),
  gift(`${BOARD_ITEMS.points};30`, '时沙羁约'),
  gift(`${BOARD_ITEMS.coin};15`, '冒险点数'),
  gift('210001;5000', '凡尼币'),
];
