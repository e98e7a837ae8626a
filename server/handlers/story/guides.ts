import type { FeatureName } from '#content/art/features';
import { LESSONS, taskOf } from '#content/tables/kit/lessons';
import { on, perPlayer } from '#server/api';
import { award } from '#server/award';
import { onDeed } from '#server/deeds';
import { refuse, row } from '#server/kit';
import { needFeature } from '#server/locks';
import type { Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { rows } from '#server/tables';
import { extendRuns } from '#server/world/Mode';
import { ABYSS } from '#server/world/modes/abyss';
import { BOARD_CODES } from '#server/world/modes/board';
import { DUNGEON } from '#server/world/modes/dungeon';
import { ENDLESS } from '#server/world/modes/endless';
import { STAGE_CODES } from '#server/world/modes/stages';
import { TOWER } from '#server/world/modes/tower';
import { Cmd } from '@/core/net/messages';

/** The guides. A mid-game account has seen all that start by themselves. */

// Feature unlocks and picture guides: 0 until the client reports one as seen.

const firstVisits = perPlayer(
  (player): Record<number, number> =>
    player.isMidGame ? {} : Object.fromEntries(rows('mInitGuide.parseData').map(({ id }) => [id, 0])),
);

on(Cmd.req1000, ({ player }, { id }) => {
  const list = firstVisits(player);
  if (Object.hasOwn(list, id)) list[id] = 1;
  return { list };
});

// The page guide.

const LINES = ['jiemian', 'jiemian2', 'jiemian3'];
const CITY = 0;
const OVER = 999;
/** The row of `gaoliang` that points at the dungeon's gate. */
const GATE_HIGHLIGHT = 106;
export const pageSteps = perPlayer((player) => LINES.map((): number => (player.isMidGame ? OVER : 0)));

/** The guides lead into the first run of the dungeon. */
const firstRun = perPlayer(({ isMidGame }) => ({ hasBegun: isMidGame }));
extendRuns({
  started({ player, mode }) {
    if (mode.code === DUNGEON) firstRun(player).hasBegun = true;
  },
});

/** Takes the city's guide back to the gate after a reload has closed the line-up, until the party first sets out. */
function resumeAtGate(player: Player, steps: number[]): void {
  if (steps[CITY] !== OVER || firstRun(player).hasBegun) return;
  steps[CITY] = rows('jiemian').findIndex(({ gaoliang }) => gaoliang === GATE_HIGHLIGHT);
  const guide = lineUpGuide(player);
  guide.status = Math.min(guide.status, LINE_UP_READY);
}

on(Cmd[1001], ({ player }, { id, type }) => {
  const steps = pageSteps(player);
  const line = type - 1;
  if (line === CITY && !id) resumeAtGate(player, steps);
  const step = steps[line] ?? refuse('请求无效');
  // Step 0 is reported as 1, because 0 only asks. A stale report moves nothing.
  if (id === Math.max(1, step)) steps[line] = step + 1 < rows(LINES[line]!).length ? step + 1 : OVER;
  return { id: steps[line], type: line + 1 };
});

const [LINE_UP_READY, LINE_UP_DONE] = [2, 3];
const SKILL_SLOTS = 3;
const lineUpGuide = perPlayer((player) => ({ status: player.isMidGame ? LINE_UP_DONE : 0 }));

on(Cmd.req1002, ({ player }, { id }) => {
  const guide = lineUpGuide(player);
  // The tutorial fills every skill slot, so the guide skips the choice of skills.
  if (Object.keys(lineUp(player).skill).length >= SKILL_SLOTS) guide.status ||= LINE_UP_READY;
  if ([1, LINE_UP_READY, LINE_UP_DONE].includes(id)) guide.status = Math.max(guide.status, id);
  return guide;
});

// The older step guide has no records here.
on(Cmd.req1421, () => ({}));
on(Cmd[1422], () => ({}));

// The side-line guide.

const [OPEN, FINISHED, CLAIMED] = [0, 1, 2];
const START = 1;
const REWARDS = 'zhixianGuild.setGiftData';
const LESSON_ROWS = 'zhixianGuild.setData';

export const sideLine = perPlayer((player) => {
  const states: Record<number, number> = Object.fromEntries(rows(REWARDS).map(({ id }) => [id, OPEN]));
  if (player.isMidGame) Object.assign(states, { 1: CLAIMED, 2: FINISHED });
  return { states, begun: new Set<number>() };
});

/** A stage's grand reward is due once the rewards of all its lessons are claimed. */
function openGrandReward(player: Player, stage: number): void {
  const { states } = sideLine(player);
  const ids = rows(REWARDS).flatMap(({ id, jieduan }) => (jieduan === stage ? id! : []));
  const grand = ids.pop()!;
  if (states[grand] === OPEN && ids.every((id) => states[id] === CLAIMED)) states[grand] = FINISHED;
}

/** Lessons that are done once they have been shown; the others wait for a deed. */
const ONLY_SHOWN: readonly FeatureName[] = ['manual', 'rank'];

/** The modes behind the gates of the secret realms. */
const REALMS = [ABYSS, TOWER, ENDLESS, ...Object.values(BOARD_CODES), ...Object.values(STAGE_CODES)];

/** Counts only for a lesson that the player has begun. */
function finishLesson(player: Player, sign: FeatureName): void {
  const { states, begun } = sideLine(player);
  const task = taskOf(LESSONS.findIndex((lesson) => lesson.sign === sign));
  if (!begun.has(task) || states[task] !== OPEN) return;
  states[task] = FINISHED;
  player.push(Cmd.reqZhixianJiangli, { data: states });
  if (!ONLY_SHOWN.includes(sign)) player.session?.toast('指引完成！回进阶指引领取奖励吧');
}

onDeed('roleLevel', (player) => finishLesson(player, 'characters'));
onDeed('decomposed', (player) => finishLesson(player, 'warehouse'));
onDeed('petLevel', (player) => finishLesson(player, 'pets'));
onDeed('skillRaised', (player) => finishLesson(player, 'skills'));
onDeed('inlaid', (player) => finishLesson(player, 'forge'));
onDeed('draw', (player) => finishLesson(player, 'summon'));
onDeed('purchase', (player) => finishLesson(player, 'shop'));
onDeed('exchanged', (player) => finishLesson(player, 'exchange'));
onDeed('runEnded', (player, { mode, won }) => {
  if (mode === DUNGEON && won) finishLesson(player, 'dungeon');
  if (REALMS.includes(mode)) finishLesson(player, 'abyss');
});

on(Cmd.reqZhixianJindu, ({ player }, { id, type }) => {
  const lesson = row(LESSON_ROWS, id);
  const { level, lock, sign } = LESSONS[lesson.id - 1]!;
  if (type === START) {
    if (Number(player.detail.level) < level) refuse(`达到${level}级后开启`);
    if (lock) needFeature(player, lock);
    sideLine(player).begun.add(lesson.task);
    return { id: lesson.id - 1 };
  }
  if (ONLY_SHOWN.includes(sign)) finishLesson(player, sign);
  return { id: lesson.id };
});

on(Cmd.reqZhixianJiangli, ({ player }, { task }) => {
  const { states } = sideLine(player);
  if (task) {
    const reward = row(REWARDS, task, 'task');
    if (states[reward.id] !== FINISHED) refuse('任务未完成', { data: states });
    states[reward.id] = CLAIMED;
    award(player, row('mGift.parseData', reward.gift).item);
    openGrandReward(player, reward.jieduan);
  }
  return { data: states };
});
