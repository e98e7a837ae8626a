/*
 * Checks that a choice made on the screen survives whatever the server sends: a reconnect, late
 * answers to earlier taps, or an old name told while a new one is typed. The tests share one game
 * with prepared progress, and compare the filtered texts of the screen before and after. Some of
 * them slow the connection down, so the delay is put back after each test.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import type { UIInput } from '@/engine/ui';
import { startGame, type TestGame } from '../kit';
import { latency } from '../kit/latency';
import { reconnect } from '../kit/reconnect';
import { given } from '../kit/scenes';

/** What the player has chosen stands, whatever the server tells meanwhile. */

let game: TestGame;
/**
 * Kept before any test changes it, so that it can be restored.
 */
const usual = latency.ms;

beforeAll(async () => {
  game = await startGame({ content: true });
  await game.play(async () => {
    for (const event of ['fogIsland', 'ruinedDomain']) {
      await given('stages.reach', 7, event);
      await given('stages.curses', 5, event);
    }
    await given('dungeonEntry.cleared', 50);
  });
});
afterEach(async () => {
  latency.ms = usual;
  await game.closeWindows();
});
afterAll(() => game.stop());

/** All that is on the screen, but for toasts and times. */
const screen = () => game.texts().filter((text) => !/#FFFFFF|\d+:\d+/.test(text));
/**
 * Waits for the way there and back after each tap, and 300 ms more. At a delay of 100 ms that
 * makes 500 ms, so the answer is in before the next tap.
 */
async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await game.tap(path);
    await game.advance(2 * latency.ms + 300);
  }
}

test.each<[string, unknown, string[]]>([
  ['miwuqundao', 0, ['difficulties/#0', 'slot3', 'side/btn_add']],
  ['RDomain', 0, ['difficulties/#0', 'slot3', 'side/btn_add']],
  ['wuguangshenyuan', 0, ['n29/n36']],
  ['wujinmoshi', 0, ['EndlessWin/n14']],
  ['tujian', undefined, ['CollectionManual/n20/#3']],
  ['maoxianshouce', undefined, ['btn_left_arrow']],
  ['zhuangbei', 1, ['list_recipe/#1', 'btn_plus']],
])('%s shows it after a lost connection', async (key, params, taps) => {
  await game.open(key, params);
  await game.advance(1000);
  // The first screen must differ from the chosen one, or the comparison after the reconnect would
  // also pass with taps that changed nothing.
  const first = screen();
  await tap(...taps);
  const chosen = screen();
  expect(chosen).not.toEqual(first);
  await reconnect(game);
  await game.advance(1000);
  expect(screen()).toEqual(chosen);
});

const LINE_UP = ['kzzb', { copYtype: 1, canshu: { id: 1, index: 1, tiao: 1 } }] as const;
const TEAMS = ['miwuqundao', 0] as const;

test.each<[string, readonly [string, unknown], string[], string[]]>([
  ['the multiplier of the dungeon', ['dungeons', 0], [], ['panel/btn_plus', 'panel/btn_plus', 'panel/btn_minus']],
  ['a team', TEAMS, ['side/btn_fight'], ['list/#0/n52', 'list/#0/n57/#1', 'list/#0/n57/#2']],
])('%s stays as it was chosen last while earlier choices are answered', async (_, window, way, taps) => {
  await game.open(...window);
  await game.advance(1000);
  await tap(...way);
  await game.advance(1500);
  // Slowed only once the window is open. The taps are 400 ms apart, so all three are done after
  // 1200 ms, before even the first answer can have come.
  latency.ms = 1500;
  for (const path of taps) {
    await game.tap(path);
    await game.advance(400);
  }
  const chosen = screen();
  // Looks every 100 ms for six seconds, which outlasts the answer to the last tap. A single look
  // at the end would miss an old value that shows up only briefly.
  for (let time = 0; time < 6000; time += 100) {
    await game.advance(100);
    expect(screen()).toEqual(chosen);
  }
});

test.each<[string, readonly [string, unknown], string, number]>([
  ['a preset', LINE_UP, 'PrepareForBattleWindow/n0/n43', 1942],
  ['a team', TEAMS, 'side/btn_fight', 13205],
])('the name of %s is typed on while the server tells the old one', async (_, window, way, cmd) => {
  await game.open(...window);
  await game.advance(1000);
  await tap(way);
  await game.advance(1500);
  // The tap puts the focus into the field, and the request below then makes the server tell the
  // name while the typed one is not yet sent.
  await game.tap('list/#0/n38');
  const field = game.find<UIInput>('list/#0/n38')!;
  field.enter('水');
  await game.ask(cmd);
  expect([field.isFocused, field.text]).toEqual([true, '水']);
});
