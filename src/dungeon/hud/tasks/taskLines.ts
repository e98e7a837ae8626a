import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { gettext } from '@/core/text/GetTextUtil';

/** What a row of the task panel shows. */
export interface TaskLine {
  title?: string;
  text?: string;
  progress?: string;
  isDone?: boolean;
  /** It belongs to a floor that the party has left. */
  isMissed?: boolean;
  onTap?: () => void;
}

/** A prophecy, or the main quest, which alone has a `value`. */
export interface TaskEntry {
  id: number;
  state: number;
  door: number;
  value?: number;
}

const DUNGEON_QUESTS = ['101', '102', '103', '104'];
const MAGIC = 1;

export const urgent = (title: string): string => `[color=#ff4141]${title}[/color]`;
const counted = (count: number | string, rest: string): string =>
  `[color=#FFFFFF]([/color][color=#3abf1c]${count}[/color][color=#FFFFFF]${rest})[/color]`;

/** Null for a quest that isn't done in dungeons. */
export function mainQuestEntry(task: { task_id: number | string; task_value?: number | string }): TaskEntry | null {
  const type = LocalConfig.mTask.getTask_zxrw(String(task.task_id))?.type;
  if (!DUNGEON_QUESTS.includes(String(type))) return null;
  return { id: Number(task.task_id), state: 0, door: 0, value: Number(task.task_value) || 0 };
}

/** The main quest first, then what can be done on this floor; what was left behind comes last. */
export function sortYuyanArr(
  entries: readonly TaskEntry[],
  floor: number,
  typeOf: (id: number) => number | undefined,
): TaskEntry[] {
  const urgency = ({ state, door }: TaskEntry) => {
    if (!floor || state !== 0 || door === 0 || door > floor) return 1;
    return door === floor ? 0 : 2;
  };
  const isProphecy = ({ value }: TaskEntry) => Number(value === undefined);
  return entries.toSorted(
    (a, b) =>
      isProphecy(a) - isProphecy(b) ||
      urgency(a) - urgency(b) ||
      a.state - b.state ||
      Number(typeOf(b.id)) - Number(typeOf(a.id)) ||
      0,
  );
}

export function prophecyLine({ id, state, door }: TaskEntry, floor: number): TaskLine {
  const row = LocalConfig.mCopy.getYuyanShijianItem(id);
  const isDone = state !== 0;
  return {
    ...(row && {
      title: Number(row.type) === MAGIC ? gettext('魔力预言') : gettext('神力预言'),
      text: row.txt2.replace('X', GConst.NUM_LAYER[door + 1] ?? String(door + 1)),
    }),
    progress: isDone ? counted(1, '/1') : '[color=#FFFFFF](0/1)[/color]',
    isDone,
    isMissed: !isDone && door < floor,
  };
}

export function mainQuestLine({ id, value = 0 }: TaskEntry): TaskLine {
  const row = LocalConfig.mTask.getTask_zxrw(String(id));
  if (!row) return {};
  const isDone = value >= Number(row.number);
  return {
    title: urgent(row.title),
    text: isDone ? row.miaoshu + gettext('【返回主城领取任务奖励】') : row.miaoshu,
    progress: isDone ? counted(gettext('已完成'), '') : counted(value, `/${row.number}`),
    isDone,
  };
}

export const countLine = (count: number, target: number): TaskLine => ({
  progress: `(${count}/${target})`,
  isDone: count >= target,
});
