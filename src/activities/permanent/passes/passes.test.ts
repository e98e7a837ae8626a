/*
 * Plays generic passes through the real pages and compares what the player sees with the server's
 * record. One game and one player serve all the tests, so levels, claims and bought tracks carry
 * over and the order matters. The last test moves the clock past the end of both passes, which is
 * why nothing that needs them can follow it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { residentPass } from '#server/activities/residentPasses';
import { type Event, eventOf } from '#server/calendar';
import { announce } from '#server/deeds';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { showPass } from '#test/kit/eventPasses';
import { forward, passMidnight } from '#test/kit/time';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIButton, UIList } from '@/engine/ui';

const [HOME, STARRY] = [101, 104];
const SEAL = 210034;

let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterAll(() => game.stop());

/**
 * Lets game time pass after the tap, so that answers and newly opened windows are there for the
 * next step.
 */
async function tap(path: string): Promise<void> {
  await game.tap(path);
  await game.advance(600);
}

/**
 * Hands back the function that closes the window; each test calls it at its end, so the next one
 * opens the pass anew.
 */
async function show(pass: number): Promise<() => void> {
  const close = await game.settle(showPass(pass), 'the pass is loaded');
  await game.advance(500);
  return close;
}

test('tasks raise a pass, its levels pay on the tracks that the player has, and a bought track pays what was missed', async () => {
  const close = await show(HOME);
  const pass = residentPass(player, HOME);
  expect([game.sees('7级'), game.find('levels/#4/track0/#0/red_p')?.visible]).toEqual([true, true]);

  await tap('btn_tasks');
  expect(game.sees('[color=#FF0000]未完成(0/1)[/color]')).toBe(true);
  const seals = player.count(SEAL);
  // The two deeds together bring 50 seals, which lift the pass from level 7 to 8.
  announce(player, 'runEnded', { mode: 1, stage: 1, won: true });
  announce(player, 'draw', { pool: 1, count: 1 });
  await game.advance(300);
  expect([player.count(SEAL) - seals, pass.level, game.sees('8级')]).toEqual([50, 8, true]);
  await tap('PassTasks/btn_close');

  await tap('levels/#4/track0/#0');
  // Levels and tracks count from 1 in the record but from 0 in the paths: `#4/track0` is level 5
  // of track 1.
  const claimed = (level: number, track: number) => pass.record().reward[level]![track];
  // One tap claims all that is reached on the owned track, levels 5 and 8 alike. Level 9 is still
  // out of reach, and track 2 isn't owned yet.
  expect([claimed(5, 1), claimed(8, 1), claimed(9, 1), claimed(1, 2)]).toEqual([1, 1, 0, 0]);
  expect(game.find('levels/#4/track0/#0/mark')!.icon).toContain('new1');

  // The first track is already owned, so tapping its head opens no offer.
  await tap('tracks/#0');
  expect(game.find('PassOffer')).toBeNull();
  await tap('tracks/#1');
  expect([game.find<UIList>('atOnce')!.numItems, game.find<UIList>('totals')!.numItems]).toEqual([8, 40]);
  await tap('btn_buy');
  // The delivery comes some time after the purchase, so the test waits for the track itself.
  await game.until(() => pass.owned.has(2), 'the track is delivered');
  await game.advance(300);
  expect(game.find<UIButton>('btn_buy')).toMatchObject({ title: '已购买', grayed: true });
  await tap('PassOffer/btn_close');
  await tap('levels/#0/track1/#0');
  // The bought track pays from level 1 up to the current 8, while the third stays unpaid.
  expect([claimed(1, 2), claimed(8, 2), claimed(1, 3)]).toEqual([1, 1, 0]);
  close();
  expect(game.errors).toEqual([]);
});

test('the preview shows the next big prize, with the claims of the moment', async () => {
  const close = await show(HOME);
  const pass = residentPass(player, HOME);
  const levels = game.find<UIList>('levels')!;
  const previewAt = (index: number) => {
    levels.scrollToView(index, false, true);
    return game.find('preview/level')!.text;
  };
  // At index 8, the ninth level, the preview already names 20, and at index 25 it names 40 rather
  // than 30.
  expect([previewAt(0), previewAt(8), previewAt(25)]).toEqual(['10级可领', '20级可领', '40级可领']);
  previewAt(0);
  // The points are added on the server, so the client asks for the passes again before the reward
  // is tapped.
  pass.gain(300);
  await game.ask(13001, { hdid: 0 });
  await game.advance(200);
  await tap('preview/track0/#0');
  expect(game.find('preview/track0/#0/mark')!.icon).toContain('new1');
  close();
});

test('a pass of two tracks has its own tasks and offer; a reward out of reach explains itself', async () => {
  const close = await show(STARRY);
  expect([game.find<UIList>('tracks')!.numItems, game.find<UIButton>('btn_tasks')!.title]).toEqual([2, '活动任务']);
  await tap('tracks/#1');
  expect(game.sees('星夜战令购买')).toBe(true);
  await tap('PassOffer/btn_close');
  await tap('levels/#5/track1/#0');
  // Track 2 isn't bought, so the tap leaves level 6 unclaimed on both tracks.
  expect(residentPass(player, STARRY).record().reward[6]).toMatchObject({ 1: 0, 2: 0 });
  close();
});

test('the red point of a pass goes out with the pass, also with the last one', async () => {
  const keys = { home: DefConst.RESIDENT_ACTIVE_HOMELANDZL, starry: DefConst.RES_ACTIVE_104 };
  // The names of the lit points in the order of `keys`; an empty array drops a dark one.
  const lit = () =>
    Object.entries(keys).flatMap(([name, key]) => (GameService.myDetail.redP.redp_dic?.[key] ? name : []));
  // Goes to one hour before the pass ends and then over midnight, and tells which points are left.
  const midnightOf = async (pass: Event) => {
    const { end } = eventOf(player, pass);
    await game.play(() => forward(end - clock.wall() - 3_600_000));
    await game.play(passMidnight);
    return lit();
  };
  for (const pass of [HOME, STARRY]) residentPass(player, pass).gain(1000);
  await game.ask(13001, { hdid: 0 });
  expect(lit()).toEqual(['home', 'starry']);
  // The elements are awaited from left to right, so the starry pass ends first and leaves only the
  // home one lit.
  expect([await midnightOf('starryPass'), await midnightOf('homePass')]).toEqual([['home'], []]);
  // A letter has brought what wasn't claimed, and open pages know it.
  expect(GameService.xshd.get13001?.list?.[STARRY]?.reward?.[8]).toMatchObject({ 1: 1, 2: 0 });
});
