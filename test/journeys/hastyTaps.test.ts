import { afterAll, afterEach, beforeAll, describe, expect, test } from 'vitest';
import { feastOf } from '#server/activities/autumn';
import { handbook } from '#server/handlers/story/handbook';
import type { Player } from '#server/Player';
import { Claims } from '#server/shop/gifts';
import { Purchases } from '#server/shop/Purchases';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { UIRoot } from '@/engine/ui';
import { startGame, type TestGame } from '../kit';
import { latency } from '../kit/latency';
import { given, loader } from '../kit/scenes';
import { tapPoint } from '../kit/screen';

const STONES = 210002;
const [PACKS, CHARGES] = [6, 7];
const PRESS = 66;
/** All chapters but the last, and its first task. */
const FORMER_TASKS = Array.from({ length: 31 }, (_, i) => i + 1);

let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(async () => {
  loader().closeAllWindow();
  await game.advance(1000);
});
afterAll(() => game.stop());

/** Taps the places where the objects are now, whatever comes to lie there meanwhile. */
async function tapPlaces(paths: readonly string[], gap: number): Promise<void> {
  for (const { x, y } of paths.map(tapPoint)) {
    stage.touch('begin', 1, x, y);
    await game.advance(PRESS);
    stage.touch('end', 1, x, y);
    await game.advance(gap - PRESS);
  }
  await game.advance(1500);
}
const tapAgain = (path: string, gap: number, times = 2) => tapPlaces(Array(times).fill(path), gap);
const windows = () => UIRoot.inst.windows.map((window) => window.constructor.name);
const open = async (key: string, params?: unknown) => {
  await game.open(key, params);
  await game.advance(1000);
};

describe.each([
  ['at once', 0, 250],
  ['300 ms late', 300, 500],
])('with answers that come %s', (_when, late, gap) => {
  beforeAll(() => {
    latency.ms = late;
    Object.assign(feastOf(player), { packs: new Purchases(), charges: new Claims() });
    Object.assign(handbook(player), { claimed: new Set(FORMER_TASKS) });
  });

  test('a second tap on a free pack buys nothing, and one on a pack that is sold out buys no other', async () => {
    await open('guoqinghuodong', PACKS);
    const stones = player.count(STONES);
    await tapAgain('packs/#0/btn_buy', gap);
    expect(player.count(STONES)).toBe(stones);
    await tapAgain('packs/#1/btn_buy', 500, 9);
    expect(stones - player.count(STONES)).toBe(5 * 60);
  });

  test('a second tap on "Claim" doesn’t go where the next step leads', async () => {
    await open('guoqinghuodong', CHARGES);
    const before = windows();
    await tapAgain('steps/#0/btn_claim', gap);
    expect([windows(), !!game.find('lanmu10')]).toEqual([before, true]);
  });

  test('the task that slides into the place of one to claim isn’t started', async () => {
    await open('maoxianshouce');
    await tapPlaces(['maoxianshouce_Win/list/#0/lb_btn', 'maoxianshouce_Win/list/#1/lb_btn'], gap);
    expect(windows()).toEqual(['NewMainCity', 'maoxianshouce_Win']);
  });

  test('a second tap answers no question that wasn’t read', async () => {
    await game.play(() => given('city.holds', { [GConst.JINBANG_COIN]: 10 }));
    await open('jinbangtiming', 2);
    await tapAgain('Jinbang_MWin/btn_start', gap);
    expect(GameService.treasure.jinbangdtInfo!.index).toBe(1);
    await tapAgain('question/answer1', gap);
    expect(GameService.treasure.jinbangdtInfo!.index).toBe(2);
    // Whoever reads first answers.
    for (const _question of [2, 3, 4, 5]) await tapAgain('question/answer1', gap, 1);
    expect(GameService.treasure.jinbangdtInfo!.next).toBe(0);
  });

  test('a second tap on a cross doesn’t reach what lies below the window', async () => {
    await open('maoxianshouce');
    await tapAgain('maoxianshouce_Win/btn_close', gap);
    expect(windows()).toEqual(['NewMainCity']);
  });
});
