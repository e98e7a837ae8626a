/*
 * Checks that the main line counts the right deeds and reads the right progress. Most tests put
 * the player's quest record at a chosen quest, act in the game, and compare what the server then
 * pushes or answers. Quest ids run on from `FIRST_QUEST` in the order of `QUESTS`, so an index in
 * that list gives the id. The last test looks at the tables alone.
 */
import { expect, test } from 'vitest';
import { FIRST_QUEST, QUESTS } from '#content/tables/kit/quests';
import { Cmd } from '@/core/net/messages';
import { announce } from '../deeds';
import { handbook } from '../handlers/story/handbook';
import { rows } from '../tables';
import { addChest } from '../world/events/treasure';
import { DUNGEON, dungeonProgress } from '../world/modes/dungeon';
import { type TestRun, testRun } from '../world/testRun';
import { Counted, mainQuest } from './quests';

test.each([
  ['an errand that is over', Counted.DISPATCHES, ({ client }: TestRun) => client.ask(Cmd.req12486, { jd_id: 2 })],
  [
    'a chest of the dungeon',
    Counted.CHESTS,
    (game: TestRun) => {
      game.enter();
      const { run } = game;
      addChest(run, run.party.leader, false);
      // The chest counts once it is felled like a monster; adding it to the floor is not enough.
      run.fell(run.floor.monsters.at(-1)!);
    },
  ],
])('the main line counts %s', async (_, kind, act) => {
  const game = await testRun();
  const id = FIRST_QUEST + QUESTS.findIndex(([one]) => one === kind);
  // The mid-game account has no past deeds of these two kinds, so a single one makes the value
  // exactly 1.
  Object.assign(mainQuest(game.client.player), { id, count: 0 });
  act(game);
  expect(game.client.last(Cmd.getTaskReward)).toEqual({ task_id: id, task_value: 1 });
});

test('monsters count for the main line where it sends the player', async () => {
  const { client } = await testRun();
  // Empty deeds drop the kills that the mid-game account starts with. Of the two kills below, in
  // two modes, just one may count.
  const quest = Object.assign(mainQuest(client.player), { id: FIRST_QUEST + 2, count: 0, deeds: {} });
  for (const mode of [DUNGEON, DUNGEON + 1]) announce(client.player, 'kill', { monster: 1, isBoss: false, mode });
  expect(quest.count).toBe(1);
});

test('the main line and the handbook count the stages of the chapter that they name', async () => {
  const { client } = await testRun({}, 'new1');
  const id = FIRST_QUEST + QUESTS.findIndex(([kind, , , , jump]) => kind === 1 && jump === 'dungeons;2');
  mainQuest(client.player).id = id;
  const task = rows('maoxianshouce_Config.parseMaoxianshouce').find(({ txt }) => txt === '通关锈铁矿坑')!;
  handbook(client.player).chapter = task.type!;
  // Chapter 2 begins after five stages and has five itself: 5 cleared give 0, 6 give 1, and 12
  // give 5, not 7. The numbers rise because a quest's value never falls below the count already
  // told.
  const values = [5, 6, 12].map((cleared) => {
    dungeonProgress(client.player).cleared = cleared;
    const { list } = client.ask(Cmd.req12367, { zjid: 0 })!.zhangjieInfo!;
    return [client.ask(Cmd.getTaskReward, { task_id: 0 })!.task_value, list![task.id!]!.rwval];
  });
  expect(values).toEqual([
    [0, 0],
    [1, 1],
    [5, 5],
  ]);
});

test('the account in mid-game is at the first quest that it has not fulfilled', async () => {
  const { client } = await testRun();
  const quest = mainQuest(client.player);
  // Read before the loop, which overwrites the id. There the count is set to 0, or the tower floor
  // stored in it would pass as progress of other quests.
  const now = quest.id;
  const isDone = QUESTS.map(([, , , needed], i) => {
    Object.assign(quest, { id: FIRST_QUEST + i, count: 0 });
    return client.ask(Cmd.getTaskReward, { task_id: 0 })!.task_value >= needed;
  });
  expect(now).toBe(FIRST_QUEST + isDone.indexOf(false));
});

test('what was done before a quest comes up counts for it', async () => {
  const { client } = await testRun({}, 'new1');
  // Announced before the quest is set, so the 2 can only come from the deeds kept by kind.
  announce(client.player, 'draw', { pool: 1, count: 2 });
  const id = FIRST_QUEST + QUESTS.findIndex(([kind]) => kind === Counted.DRAWS);
  mainQuest(client.player).id = id;
  expect(client.ask(Cmd.getTaskReward, { task_id: 0 })).toEqual({ task_id: id, task_value: 2 });
});

test('nothing sends a player without pets to the window of one pet', () => {
  const targets = [
    ...rows('mTask.parseTask_zxrw').map(({ tiaozhuan }) => tiaozhuan?.split(';')[0]),
    ...rows('mTask.parseDailyTask').map(({ clickTarget }) => clickTarget),
    ...rows('mTask.parseZYBtnInfo').map(({ clickTarget }) => clickTarget),
    ...rows('mDefeatUpMethod').map(({ clickTarget4 }) => clickTarget4),
  ];
  // Proves that the columns above are really read; otherwise a list of undefined values would pass
  // the next check.
  expect(targets).toContain('chongwuxt2');
  expect(targets).not.toContain('chongwuxt');
});
