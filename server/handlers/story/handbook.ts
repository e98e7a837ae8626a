/*
 * Tracks a player's way through chapters of tasks and pays for single tasks and whole chapters.
 * Deeds either raise a stored count or signal that a value read from the player may have changed.
 * Both lead to comparing the number of finished tasks with the number the client last heard, and a
 * difference pushes the chapter's record. Tasks are claimed first, then their chapter, which opens
 * the next one.
 */
import { Goal } from '#content/tables/kit/handbook';
import { on, perPlayer } from '#server/api';
import { award } from '#server/award';
import { onDeed } from '#server/deeds';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { EVER } from '#server/past';
import { pets } from '#server/pets/pets';
import { ownedRoles } from '#server/roles/roles';
import { rows } from '#server/tables';
import { clearedStages } from '#server/world/modes/dungeon';
import { Cmd } from '@/core/net/messages';

/** The adventure handbook. Deeds count from the first day on, also for chapters that are still closed. */

const TASKS = 'maoxianshouce_Config.parseMaoxianshouce';
const CHAPTERS = 'maoxianshouce_Config.parseMaoxianshouceZJ';
const WEAPON_SLOT = 1001;
const MID_GAME_COUNTS = {
  [Goal.kills]: EVER.kill,
  [Goal.draws]: EVER.draw,
  [Goal.captures]: EVER.capture,
  [Goal.purchases]: EVER.purchase,
  [Goal.weapon]: EVER.weapon,
  [Goal.gems]: EVER.inlay,
  [Goal.smelted]: EVER.salvage,
  [Goal.evolutions]: EVER.evolution,
};

const tasksOf = (chapter: number) => rows(TASKS).filter(({ type }) => type === chapter);

export const handbook = perPlayer((player) => {
  const chapter = player.isMidGame ? rows(CHAPTERS).length : 1;
  // Tasks of chapters before the current one start as claimed, so a mid-game account, which stands
  // in the last chapter, can't collect them.
  const claimed = new Set(rows(TASKS).flatMap(({ id, type }) => (type! < chapter ? id! : [])));
  if (player.isMidGame) claimed.add(tasksOf(chapter)[0]!.id!);
  // Copied, because `add` writes into this object: without the spread, mid-game players would
  // share one set of counts.
  const counts: Record<number, number> = player.isMidGame ? { ...MID_GAME_COUNTS } : {};
  return { chapter, isFinished: false, claimed, counts, reportedDone: 0 };
});

const highestLevel = (all: { level: number }[]): number => Math.max(0, ...all.map(({ level }) => level));

/** Goals that are read from the player's state; the others are counted. */
const MEASURES: Readonly<Record<number, (player: Player, param: number) => number>> = {
  [Goal.arrive]: (player) => Number(player.detail.zhanyi_win_1),
  [Goal.stages]: clearedStages,
  [Goal.level]: (player) => Number(player.detail.level),
  [Goal.roleLevel]: (player) => highestLevel(ownedRoles(player)),
  [Goal.roles]: (player) => ownedRoles(player).length,
  [Goal.petLevel]: (player) => highestLevel(Object.values(pets(player))),
};

type Task = ReturnType<typeof tasksOf>[number];

/**
 * A measure wins over a count, and one that returns 0 stays 0, because `??` falls through on null
 * and undefined alone. A goal without a measure or a count reads as 0.
 */
const progress = (player: Player, { type_rw: goal = 0, clickParam }: Task): number =>
  MEASURES[goal]?.(player, Number(clickParam)) ?? handbook(player).counts[goal] ?? 0;

/** Message 12367; chapter 0 is the current one. */
function chapterRecord(player: Player, zjid = 0) {
  const { chapter, isFinished, claimed } = handbook(player);
  const shown = zjid || chapter;
  const entries = tasksOf(shown).map((task) => [
    task.id,
    { rwid: task.id, rwval: progress(player, task), rw_lq_type: Number(claimed.has(task.id!)) },
  ]);
  // With chapter 3 open this gives `{1: 1, 2: 1}`; once the gift of the last chapter is claimed,
  // that chapter joins them.
  const passed = Array.from({ length: isFinished ? chapter : chapter - 1 }, (_, i) => [i + 1, 1]);
  return {
    zjid,
    zhangjieInfo: {
      zj_id: shown,
      zj_lq_type: Number(shown < chapter || isFinished),
      list: Object.fromEntries(entries),
    },
    state: Object.fromEntries(passed),
  };
}

const doneCount = (player: Player): number =>
  tasksOf(handbook(player).chapter).filter((task) => progress(player, task) >= task.type_rwnum!).length;

function report(player: Player): void {
  handbook(player).reportedDone = doneCount(player);
  player.push(Cmd.req12367, chapterRecord(player));
}

/** The client hears of progress when a task is done; it asks for the counts when the handbook opens. */
function check(player: Player): void {
  if (doneCount(player) !== handbook(player).reportedDone) report(player);
}

function add(player: Player, goal: number, count = 1): void {
  const { counts } = handbook(player);
  counts[goal] = (counts[goal] ?? 0) + count;
  check(player);
}

onDeed('equipped', (player, { slot }) => slot === WEAPON_SLOT && add(player, Goal.weapon));
onDeed('kill', (player) => add(player, Goal.kills));
onDeed('capture', (player) => add(player, Goal.captures));
onDeed('inlaid', (player) => add(player, Goal.gems));
onDeed('petEvolved', (player) => add(player, Goal.evolutions));
onDeed('draw', (player, { count }) => add(player, Goal.draws, count));
onDeed('purchase', (player) => add(player, Goal.purchases));
onDeed('decomposed', (player, { count }) => add(player, Goal.smelted, count));
// These deeds store nothing here: they can change values that `MEASURES` reads, so comparing again
// is enough.
for (const deed of ['runEnded', 'playerLevel', 'roleLevel', 'roleGained', 'petLevel'] as const) onDeed(deed, check);

on(Cmd.req12367, ({ player }, { zjid }) => {
  const asked = zjid ? row(CHAPTERS, zjid).type : 0;
  if (asked > handbook(player).chapter) refuse('当前章节未完成');
  // The answer below already carries the current chapter, so it counts as a report; otherwise the
  // next deed would push the same news again.
  if (asked === 0) handbook(player).reportedDone = doneCount(player);
  return chapterRecord(player, asked);
});

on(Cmd.req12366, ({ player }, { rwid }) => {
  const { chapter, claimed } = handbook(player);
  const task = row(TASKS, rwid);
  if (claimed.has(task.id)) refuse('奖励已领取');
  // Claims are limited to the current chapter: tasks left over in an earlier one can't be
  // collected after its gift is taken.
  if (task.type !== chapter || progress(player, task) < task.type_rwnum) refuse('任务未完成');
  claimed.add(task.id);
  award(player, row('mGift.parseData', task.gift).item);
  report(player);
});

on(Cmd.req12365, ({ player }, { zjid }) => {
  const book = handbook(player);
  const chapter = row(CHAPTERS, zjid);
  if (chapter.type < book.chapter || book.isFinished) refuse('奖励已领取');
  // Counts claimed tasks, so finished ones must be collected first.
  if (tasksOf(chapter.type).filter(({ id }) => book.claimed.has(id!)).length < chapter.num) refuse('当前章节未完成');
  // The number stops at the last chapter, so `tasksOf` still finds its tasks; `isFinished` then
  // marks it as done.
  if (book.chapter < rows(CHAPTERS).length) book.chapter++;
  else book.isFinished = true;
  award(player, row('mGift.parseData', Number(player.detail.sex) === 1 ? chapter.gift1 : chapter.gift2).item);
  // Runs after the step forward, so the client gets the new chapter and `reportedDone` is counted
  // for it.
  report(player);
});
