/*
 * Plays the abyss through a client and the sample server and checks what the player sees against
 * what the server keeps. One game and one player serve the whole run, so stamina, claimed gifts
 * and cleared floors pass from test to test, and the order matters: the two-map test puts the
 * stamina back and selects floor 35, which the lobby test then clears. After each test the windows
 * are closed and the error list must be empty. Two tests check the shared rules alone, without a
 * window.
 */
import { type PointData, Sprite } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { abyssProgress } from '#server/handlers/modes/abyss';
import { row } from '#server/kit';
import { rankBoard } from '#server/modes/ranks/ranks';
import type { Player } from '#server/Player';
import { runOf } from '#server/world/runs';
import { startGame, type TestGame } from '#test/kit';
import { arriveHome, goHome, settled } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { inView } from '#test/kit/screen';
import { forward, passMidnight } from '#test/kit/time';
import { arriveOn } from '#test/kit/tower';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftForSex, rewardState, tierState, tiersListed } from './abyssRules';

const MAIN = 'WuGuangShenYuan_MWin';
const ESSENCE = 210017;
const at = ({ x, y }: PointData) => [x, y] as const;

let game: TestGame;
let player: Player;
let toasts: string[];

const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
const hasBadge = (path: string) => !!game.find(`${path}/red_p`)?.visible;
async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await game.tap(path);
    // Paths of a later window exist only once it is loaded, so each tap waits for the loader and
    // then for 700 ms of game time.
    await game.until(() => moduleLoader().curLoading() === '', 'the window is loaded');
    await game.advance(700);
  }
}

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
});
beforeEach(() => {
  toasts = [];
  vi.spyOn(SystemAlert.getInstance(), 'showTip').mockImplementation((text) => void toasts.push(String(text)));
});
afterEach(async () => {
  vi.restoreAllMocks();
  moduleLoader().closeAllWindow();
  await game.advance(500);
  // splice empties the list while it is read, so an error fails the test that caused it and not
  // the next ones too.
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

test('the milestones open with the first tick after the abyss shows', async () => {
  await game.open('wuguangshenyuan', 0);
  await game.advance(1000);
  await game.tap(`${MAIN}/n46`);
  await game.until(() => moduleLoader().getIsCurrWin('zhengfuzhilu'), 'the milestones open', 3000);
});

test('a challenge that is tapped before the floors are known leads nowhere', async () => {
  // The answer is slower than the tap, so the tap meets a window without a record. The latency is
  // shared by the tests and must go back to 0 even on failure.
  latency.ms = 1500;
  try {
    await game.open('wuguangshenyuan', 0);
    await game.tap(`${MAIN}/n79`);
    await game.advance(6000);
    expect([game.sees('第35层'), moduleLoader().getIsCurrWin('wuguangshenyuan')]).toEqual([true, true]);
  } finally {
    latency.ms = 0;
  }
});

test.each([
  [0, 'known locked'],
  [7, 'known current known locked'],
  [21, 'known known known current known'],
  [30, 'known known known known current'],
])('at floor %i the tiers are: %s', (highest, faces) => {
  // At floor 7, floor(7 / 7) + 3 lists four tiers. Tier 1 lost its mark when tier 7 was reached,
  // tier 7 is current, tier 14 is exactly one page ahead and still known, and tier 21 is locked.
  const listed = [1, 7, 14, 21, 28].slice(0, tiersListed(highest, 5)).map((num) => tierState(num, highest));
  const face = ({ isCurrent, isKnown }: (typeof listed)[number]) =>
    isCurrent ? 'current' : isKnown ? 'known' : 'locked';
  expect(listed.map(face).join(' ')).toBe(faces);
});

test('milestone rewards go by record, depth and sex', () => {
  expect([1, 2, 3].map((reward) => rewardState(reward, 0, false, false))).toEqual([2, 2, 0]);
  // The status '1' counts as taken although it is a string, and a missing status is locked even
  // for the reward that is for everybody.
  expect([rewardState(1, '1', true, true), rewardState(3, undefined, true, true)]).toEqual([1, 2]);
  expect([giftForSex('5;6', 1), giftForSex('5;6', 0), giftForSex(7, 0)]).toEqual(['5', '6', '7']);
});

test('paging, multipliers and the question before a cleared boss floor', async () => {
  await game.open('wuguangshenyuan', 0);
  await tap(`${MAIN}/n26`, `${MAIN}/n81`, `${MAIN}/n25`, 'n29/n37', `${MAIN}/n73`, `${MAIN}/n73`, `${MAIN}/n79`);
  expect(toasts).toEqual(['需要通关当前深渊中的首领关卡', '通关当前无光深渊深度后开启！']);
  // Two taps on n73 go from multiplier 1 over 2 to 3, and 3 times the 10 stamina of a run gives
  // the 30.
  expect([game.sees('-30'), moduleLoader().getIsCurrWin('kzzb')]).toEqual([true, false]);
  await tap('Alert/"取消"', `${MAIN}/n27`);
  expect(game.sees('-10')).toBe(true);
});

test('an arrow shows that a gift waits on another page', async () => {
  await game.open('wuguangshenyuan', 0);
  const arrows = () => [hasBadge(`${MAIN}/n25`), hasBadge(`${MAIN}/n26`)];
  const last = arrows();
  await tap(`${MAIN}/n25`);
  // Floor 34 is on page ceil(34 / 7) = 5, the page shown first. One page to the left its gift is
  // out of sight, so the right arrow gets the badge.
  expect([last, arrows()]).toEqual([
    [false, false],
    [false, true],
  ]);
});

test('the grey runes of cleared floors are seen whole', async () => {
  await game.open('wuguangshenyuan', 0);
  const holder = game.find(`${MAIN}/n29/n31/eff`)!;
  const [rune] = [...inView(holder)].filter((object) => object instanceof Sprite);
  // The texture is trimmed, so the visible pixels begin at trim.x and trim.y. Both corners go
  // through global into the holder's coordinates, because they are compared with its filterArea,
  // outside which nothing would be drawn.
  const { x, y, width, height } = rune!.texture.trim!;
  const corners = [rune!.toGlobal({ x, y }), rune!.toGlobal({ x: x + width, y: y + height })];
  expect(corners.map((corner) => holder.filterArea?.contains(...at(holder.toLocal(corner))))).toEqual([true, true]);
});

test('a floor’s gift and the weekly box are taken once', async () => {
  const before = player.count(ESSENCE);
  await game.open('wuguangshenyuan', 0);
  expect([hasBadge('n29/n36/label'), hasBadge(`${MAIN}/n30`)]).toEqual([true, true]);
  await tap('n29/n36', `${MAIN}/n62/#0`, `${MAIN}/n73`);
  await game.advance(3000);
  await tap(`${MAIN}/n30`, 'WuGuangShenYuanBox/n3');
  await reconnect(game);
  // The records that follow leave the chosen floor and multiplier alone.
  expect([game.find(`${MAIN}/m_floor`)?.text, game.sees('-20')]).toEqual(['第34层', true]);
  // These go past the window and its checks, so the server itself has to refuse a second claim;
  // the count below grows by one gift and one box only.
  GameService.copy.req12382(34);
  GameService.copy.req12382(0);
  await game.advance(500);
  expect([hasBadge('n29/n36/label'), hasBadge(`${MAIN}/n30`)]).toEqual([false, false]);
  expect(player.count(ESSENCE) - before).toBe(5 + 70);
});

test('the milestone in the middle is the largest, also after a step', async () => {
  await game.open('zhengfuzhilu', 0);
  const sizes = () => [0, 1, 2, 3].map((place) => game.find(`WuguangRank_Win/n19/#${place}`)!.scale.x);
  const largest = () => sizes().indexOf(Math.max(...sizes()));
  expect(largest()).toBe(1);
  await tap('WuguangRank_Win/n6');
  expect(largest()).toBe(2);
});

test('an ordinary floor has two maps, and a multiplier costs more', async () => {
  const stamina = player.detail.dxc_tili;
  GameService.copy.req12381(34, 2);
  await game.play(() => arriveOn(3001));
  const elements = runOf(player)!.floor.monsters.map(({ strength }) => strength.element);
  expect([...new Set(elements)]).toEqual([Number(row('mWuGuang.parseMap', 34).shuxing)]);
  await put('dungeon.fight');
  await game.until(() => !runOf(player)?.fight, 'the fight is over', 40_000);
  // Multiplier 2 costs 2 * 10 stamina. The run is still active after the fight because the second
  // map is yet to come.
  expect([runOf(player)?.isActive, player.detail.dxc_tili]).toEqual([true, stamina - 20]);
  await put('dungeon.floor', 1);
  await game.play(() => arriveOn(3002));
  await game.play(goHome);
  player.set({ dxc_tili: stamina });
  abyssProgress(player).select = 35;
});

test('from the lobby through the next floor and back; the milestone and the rank follow', async () => {
  const stamina = player.detail.dxc_tili;
  await game.open('mijing', 0);
  await tap('MijingWin/"无光深渊"', `${MAIN}/n79`, 'PrepareForBattleWindow/n0/n3');
  await game.play(() => arriveOn(3002));
  expect(player.detail.dxc_tili).toBe(stamina - 10);
  await put('dungeon.clear');
  await game.advance(3000);
  await tap('BattleMainUI/n82');
  await game.play(settled);
  await game.advance(2500);
  await game.play(() => touch({ x: 640, y: 690 }));
  await game.play(arriveHome);
  await game.until(() => moduleLoader().getIsCurrWin('wuguangshenyuan'), 'the abyss is back');
  await game.advance(2000);
  expect([game.sees('第36层'), rankBoard(player, 'abyss').myrank?.level]).toEqual([true, 35]);

  await tap('n29/n33', `${MAIN}/n79`);
  expect(toasts.at(-1)).toBe('完成前置关卡后解锁');
  await tap(`${MAIN}/n46`, 'WuguangRank_Win/n6', 'WuguangRank_Win/n6', 'WuguangRank_Win/n6', 'n19/#4/n7/#0');
  // Reward 1 opens only for the record holder, so the claim on milestone 35 also shows that this
  // clear set the record.
  expect(abyssProgress(player).takenRewards.has('35_1')).toBe(true);
});

test('on Monday the open chest can be claimed again', async () => {
  await game.open('wuguangshenyuan', 0);
  await tap(`${MAIN}/n30`);
  // The button is gone if an earlier test has taken the box, and still there when this test runs
  // alone.
  if (game.find('WuGuangShenYuanBox/n3')?.isShown) await tap('WuGuangShenYuanBox/n3');
  expect(game.find('WuGuangShenYuanBox/n3')?.isShown).toBe(false);
  await game.play(async () => {
    await forward(3 * 86_400_000);
    await passMidnight();
  });
  expect(new Date(clock.wall()).getDay()).toBe(1);
  await tap('WuGuangShenYuanBox/n3');
  expect([game.sees('下周一可领取'), hasBadge(`${MAIN}/n30`)]).toEqual([true, false]);
});
