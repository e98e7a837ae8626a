/*
 * Plays the board against a test server to see what midnight or the end of the event does to a
 * lobby, a fight and an open run. The tests share one game and move its clock forward, so each
 * starts from what the one before left behind. Jumps are therefore reckoned from the event's end
 * and the current clock, not from fixed times.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { eventOf } from '#server/calendar';
import { mailbox } from '#server/features/mail/mail';
import { startGame, type TestGame } from '#test/kit';
import { openBoards, setOut } from '#test/kit/boards';
import { arriveHome } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { given, loader, pass, tap, until } from '#test/kit/scenes';
import { find, sees } from '#test/kit/screen';
import { forward, passMidnight } from '#test/kit/time';
import { arriveOn } from '#test/kit/tower';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import type { UIObject } from '@/engine/ui';

const FIGHT = 3;
const MAP = 7006;

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, server: 'sands' });
  latency.ms = 300;
});
afterAll(() => game.stop());

test('an open lobby has the keys and the curse of the new day from midnight on', async () => {
  const { player } = game;
  // The keys are read off the screen, the curse from the stored answer: a changed curse means that
  // a newer answer has come.
  const shown = () => [game.find<UIObject>('n5/n2/#1/n1')!.text, use('SandsData').I.get12900()!.zuzhou] as const;
  await game.play(async () => {
    const close = await openBoards();
    // Three keys fewer leave 2 on show; midnight brings them to 5.
    player.spend([[BOARD_ITEMS.key, 3]]);
    await pass(1000);
    const [keys, curse] = shown();
    await passMidnight();
    await pass(1000);
    const [newKeys, newCurse] = shown();
    expect([keys, newKeys, newCurse === curse]).toEqual(['2', '5', false]);
    close();
  });
});

test('a run whose event ends during a fight is paid, and the player gets home and is told', async () => {
  const { player } = game;
  await game.play(async () => {
    await setOut();
    // Loot of a known size: the mail at the end must hold at least 5000 and 300, and its pattern
    // leaves room for up to 1999 and 99 more from the fight.
    await given('board.give', '210001;5000|210025;300');
    await given('board.at', FIGHT);
    // The open board was set up before these changes, so it is closed and entered again.
    loader().closeAllWindow();
    await pass(500);
    await setOut();
    await tap('BoardWindow/n14/n0');
    await tap('FightWindow/btn_fight');
    await until(() => loader().getIsCurrWin('kzzb'), 'the line-up is open');
    await pass(1500);
    await tap('PrepareForBattleWindow/n0/n3');
    await arriveOn(MAP);

    // Stops one second short of the end. The three seconds that follow carry the open fight over
    // it, so the win comes when the event is already over.
    await forward(eventOf(player, 'sands').end - clock.wall() - 1000);
    await pass(3000);
    await given('dungeon.clear');
    await pass(1500);
    await tap('XhmtEndUI/n2');
    await until(() => find('FightResult'), 'the result shows', 20_000);
    await arriveHome();
    await until(() => sees('活动已经结束，棋盘上的收获已寄到邮箱'), 'the player is told');
  });
  // The loot from before the fight, and that of the fight.
  expect(mailbox(player)[0]!.reward).toMatch(/^210001;[56]\d{3}\|210025;3\d\d$/);
});

test('with the event the run on an open board ends, and its lobby offers no other', async () => {
  await game.play(async () => {
    loader().closeAllWindow();
    const { end } = eventOf(game.player, 'sands');
    // A minute is left to enter a run; the second jump then reads the clock anew and lands on the
    // end itself.
    await forward(end - clock.wall() - 60_000);
    await pass(500);
    await setOut();
    await forward(end - clock.wall());
    // This day was there before: the server tells of its events once more.
    await given('calendar.begins', 'sands');
    await pass(1500);
  });
  expect([find('BoardWindow'), find('rukou')].map(Boolean)).toEqual([false, true]);
  // The first label says locked, the second open to a challenge.
  expect(['未\n解\n锁', '可\n挑\n战'].map((text) => game.sees(text))).toEqual([true, false]);
});
