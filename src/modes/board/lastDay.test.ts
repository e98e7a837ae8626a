import { afterAll, beforeAll, expect, test } from 'vitest';
import { eventOf } from '#server/calendar';
import { mailbox } from '#server/features/mail/mail';
import { startGame, type TestGame } from '#test/kit';
import { setOut } from '#test/kit/boards';
import { arriveHome } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { given, loader, pass, tap, until } from '#test/kit/scenes';
import { find, sees } from '#test/kit/screen';
import { forward } from '#test/kit/time';
import { arriveOn } from '#test/kit/tower';
import { clock } from '@/engine/clock';

const FIGHT = 3;
const MAP = 7006;

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, server: 'sands' });
  latency.ms = 300;
});
afterAll(() => game.stop());

test('a run whose event ends during a fight is paid, and the player gets home and is told', async () => {
  const { player } = game;
  await game.play(async () => {
    await setOut();
    await given('board.give', '210001;5000|210025;300');
    await given('board.at', FIGHT);
    loader().closeAllWindow();
    await pass(500);
    await setOut();
    await tap('BoardWindow/n14/n0');
    await tap('FightWindow/btn_fight');
    await until(() => loader().getIsCurrWin('kzzb'), 'the line-up is open');
    await pass(1500);
    await tap('PrepareForBattleWindow/n0/n3');
    await arriveOn(MAP);

    await forward(eventOf(player, 'sands').end - clock.wall() - 1000);
    await pass(3000);
    await given('dungeon.clear');
    await pass(1500);
    await tap('XhmtEndUI/n2');
    await until(() => find('FightResult'), 'the result shows', 20_000);
    await arriveHome();
    await until(() => sees('活动已经结束，棋盘上的收获已寄到邮箱'), 'the player is told');
  });
  // What was found before, and what the fight has brought.
  expect(mailbox(player)[0]!.reward).toMatch(/^210001;[56]\d{3}\|210025;3\d\d$/);
});
