import { afterAll, expect, test } from 'vitest';
import { dungeon } from '#server/world/modes/dungeon';
import { runOf, startRun } from '#server/world/runs';
import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { until } from '../kit/scenes';
import { fight, toughen } from '../states/dungeon';
import { owned, shown } from './ledger';
import { logIn } from './login';
import { giveUp, isFighting, isOnMap, leaveSettlement, mapId, press } from './moves';

let game: TestGame;
afterAll(() => game.stop());

test('a page that is loaded anew during a fight goes on with it, on the same floor', async () => {
  game = await startGame({ account: false });
  const player = await logIn(game, isOnMap, (away) => {
    setRandom(seeded(1));
    const run = startRun(away, dungeon(away, { chapter: 7, stage: 2, multiplier: 1 }));
    run.goTo(1);
    run.show();
    // The fight goes on while the page loads, however long that takes.
    toughen(away, 10_000);
    for (const monster of run.floor.monsters) monster.strength = { ...monster.strength, maxdc: 1 };
    fight(away);
  });
  const { floor } = runOf(player)!;
  expect([mapId(), floor.index, isFighting()]).toEqual([floor.plan.map, 1, true]);

  await game.play(async () => {
    await press('BattleMainUI/btn_cetui');
    await until(() => !isFighting(), 'the retreat has ended the fight');
    await giveUp();
    await leaveSettlement();
  });
  expect([runOf(player), shown(), [...game.server.unanswered]]).toEqual([null, owned(player), []]);
}, 300_000);
