import { on, perPlayer } from '../api';
import { refuse, row } from '../kit';
import type { Player } from '../Player';
import { rows } from '../tables';

/** The guides. A mid-game account has seen all that start by themselves. */

// Feature unlocks and picture guides: 0 until the client reports one as seen.

const firstVisits = perPlayer(
  (player): Record<number, number> =>
    player.isMidGame ? {} : Object.fromEntries(rows('mInitGuide.parseData').map(({ id }) => [id, 0])),
);

on(1000, ({ player }, { id }) => {
  const list = firstVisits(player);
  if (Object.hasOwn(list, id)) list[Number(id)] = 1;
  return { list };
});

// The page guide.

const LINES = ['jiemian', 'jiemian2', 'jiemian3'];
const OVER = 999;
export const pageSteps = perPlayer((player) => LINES.map((): number => (player.isMidGame ? OVER : 0)));

on(1001, ({ player }, { id, type }) => {
  const steps = pageSteps(player);
  const line = Number(type) - 1;
  const step = steps[line] ?? refuse('请求无效');
  // Step 0 is reported as 1, because 0 only asks. A stale report moves nothing.
  if (Number(id) === Math.max(1, step)) steps[line] = step + 1 < rows(LINES[line]!).length ? step + 1 : OVER;
  return { id: steps[line], type: line + 1 };
});

const LINE_UP_DONE = 3;
const lineUpGuide = perPlayer((player) => ({ status: player.isMidGame ? LINE_UP_DONE : 0 }));

on(1002, ({ player }, { id }) => {
  const guide = lineUpGuide(player);
  if ([1, 2, LINE_UP_DONE].includes(id)) guide.status = Math.max(guide.status, id);
  return guide;
});

// The older step guide has no records here.
on(1421, () => ({}));
on(1422, () => ({}));

// The side-line guide.

const [OPEN, FINISHED, CLAIMED] = [0, 1, 2];
const START = 1;
const REWARDS = 'zhixianGuild.setGiftData';
const LESSON_ROWS = 'zhixianGuild.setData';

export const sideLine = perPlayer((player) => {
  const states: Record<number, number> = Object.fromEntries(rows(REWARDS).map(({ id }) => [id, OPEN]));
  if (player.isMidGame) Object.assign(states, { 1: CLAIMED, 2: FINISHED });
  return { states, running: 0 };
});

/** A stage's grand reward is due once the rewards of all its lessons are claimed. */
function openGrandReward(player: Player, stage: number): void {
  const { states } = sideLine(player);
  const ids = rows(REWARDS).flatMap(({ id, jieduan }) => (jieduan === stage ? id! : []));
  const grand = ids.pop()!;
  if (states[grand] === OPEN && ids.every((id) => states[id] === CLAIMED)) states[grand] = FINISHED;
}

on(1412, ({ player }, { id, type }: { id: number; type?: number }) => {
  const guide = sideLine(player);
  const lesson = row(LESSON_ROWS, id);
  const reward = row(REWARDS, lesson.task, 'task');
  if (type === START) {
    if (Number(player.detail.level) < reward.level) refuse('等级不足');
    guide.running = lesson.id;
    return { id: lesson.id - 1, type: START };
  }
  if (guide.running === lesson.id && guide.states[reward.id] === OPEN) guide.states[reward.id] = FINISHED;
  guide.running = 0;
  player.push(1413, { data: guide.states });
  return { id: lesson.id };
});

on(1413, ({ player }, { task }: { task: number }) => {
  const { states } = sideLine(player);
  if (Number(task)) {
    const reward = row(REWARDS, task, 'task');
    if (states[reward.id] !== FINISHED) refuse('任务未完成', { data: states });
    states[reward.id] = CLAIMED;
    player.gain(row('mGift.parseData', reward.gift).item);
    openGrandReward(player, reward.jieduan);
  }
  return { data: states };
});
