import { expect, test } from 'vitest';
import { FIRST_QUEST, QUESTS } from '#content/tables/kit/quests';
import { Cmd } from '@/core/net/messages';
import { addChest } from '../world/events/treasure';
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
      run.fell(run.floor.monsters.at(-1)!);
    },
  ],
])('the main line counts %s', async (_, kind, act) => {
  const game = await testRun();
  const id = FIRST_QUEST + QUESTS.findIndex(([one]) => one === kind);
  Object.assign(mainQuest(game.client.player), { id, count: 0 });
  act(game);
  expect(game.client.last(Cmd.getTaskReward)).toEqual({ task_id: id, task_value: 1 });
});
