/*
 * Plays the shop, the partners and the ranking of the event modes against a running test game,
 * with the same steps for each mode. One game and one player serve the whole run, so goods, points
 * and partners carry over from test to test. The expectations therefore compare with values read
 * beforehand or use a good that the other tests leave alone. A last test slows the connection to
 * catch a dialog between an exchange and its answer.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { pointsItem } from '#server/modes/eventPoints';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { startGame, type TestGame } from '#test/kit';
import { closeTrade, openTrade, runOnly, TRADE, type TradeName } from '#test/kit/eventTrade';
import { latency } from '#test/kit/latency';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import type { UIList, UIObject, UISlider } from '@/engine/ui';

let game: TestGame;
let player: Player;
const NAMES = Object.keys(TRADE) as TradeName[];
const DATA = { dice: 'FuWengData', sands: 'SandsData', lingJian: 'LingJianData', xingHong: 'XingHongData' } as const;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(() => {
  vi.restoreAllMocks();
  for (const name of NAMES) closeTrade(name);
});
afterAll(() => game.stop());

/**
 * Lets the game run on for 700 after the tap, so that its effects are there for the next step.
 */
const tap = async (path: string) => {
  await game.tap(path);
  await game.advance(700);
};
const open = async (...trade: Parameters<typeof openTrade>) => {
  await game.play(() => runOnly(trade[0]));
  await game.play(() => openTrade(...trade));
};
const shows = (path: string) => game.find<UIObject>(path)?.visible ?? false;

test.each(NAMES)('%s: a good is exchanged until it is sold out, and only there', async (name) => {
  const [, , good] = rows(`${DATA[name]}.parse_hd_shop`);
  const price = Number(good!.price);
  // Enough for ten, so that the good's own limit ends the exchange and not a lack of currency.
  player.gain([[Number(good!.huobi), 10 * price]]);
  const coins = player.count(Number(good!.huobi));
  await open(name, 'shop');
  expect(game.find<UIList>('shop_ui/list')!.numItems).toBe(rows(`${DATA[name]}.parse_hd_shop`).length);

  await tap('list/#2');
  await tap('DealDialog/btn_ok');
  await tap('list/#2');
  // One was exchanged and two are left, although the player could pay for more: the maximum
  // follows the limit.
  expect(game.find<UIObject>('DealDialog/max')!.text).toBe('2');
  await tap('DealDialog/btn_plus');
  await tap('DealDialog/btn_ok');
  // One piece in the first exchange and two in the second, after a tap on plus, make three.
  expect(coins - player.count(Number(good!.huobi))).toBe(3 * price);
  expect(game.sees(String(player.count(Number(good!.huobi))))).toBe(true);

  await tap('coin0/icon');
  expect(shows('shop_ui/tip0')).toBe(true);
  const last = game.find<UIList>('shop_ui/list')!.numItems - 1;
  game.find<UIList>('shop_ui/list')!.scrollToView(last, false);
  await game.advance(100);
  expect(shows('shop_ui/tip0'), 'the explanation of the currency, over the list that scrolls').toBe(false);
  expect(shows(`list/#${last}/mask`)).toBe(true);
  await tap(`list/#${last}`);
  expect(game.sees('已达兑换上限')).toBe(true);
});

test.each(NAMES)('%s: a player is looked up and invited, accepts, and the dots go out', async (name) => {
  await open(name, 'partners');
  const { fris } = use('ChatService');
  // The list stands under a different parent depending on the mode, so both paths are tried.
  const partners = () => game.find<UIList>('partners/list')?.numItems ?? game.find<UIList>('tqz_1/list')!.numItems;
  expect(partners()).toBe(2);
  await tap('tabs/#1');
  await game.type('tqz_2/input', '700002');
  await tap('btn_find');
  expect(game.texts().some((text) => text.includes('700002'))).toBe(true);
  await tap('"邀请"');
  // Leaves time for the invited player to accept, which lights the dot on the first tab.
  await game.advance(3500);
  expect([fris.friMissRed, shows('tabs/#0/red_p')]).toEqual([true, true]);

  const requests = game.find<UIList>('tqz_2/list')!;
  const before = requests.numItems;
  await tap('tqz_2/list/#0/btn_accept');
  await tap('"确定"');
  expect(requests.numItems).toBe(before - 1);

  await tap('tabs/#0');
  // Four are the two from the start, the invited player and the one whose request was accepted.
  // Opening the tab has put out its dot.
  expect([partners(), fris.friMissRed, shows('tabs/#0/red_p')]).toEqual([4, false, false]);
  // The button that has led here, on a board.
  expect(shows('BoardLobby/n11/badge')).toBe(false);
});

test.each(NAMES)('%s: points raise the player in the ranking of their event, and in no other', async (name) => {
  const placeIn = async (event: TradeName) => {
    await open(event, 'rank');
    // Colour tags go first, as the digits in a colour code would be taken for the place.
    const text = game.find<UIObject>('phb_ui/rank')!.text.replace(/\[.*?\]/g, '');
    closeTrade(event);
    // A text without a number counts as place 999, behind the ranked players.
    return Number(/\d+/.exec(text)?.[0] ?? 999);
  };
  // Two steps on, wrapping round: with four names, index 3 is paired with (3 + 2) % 4 = 1.
  const other = NAMES[(NAMES.indexOf(name) + 2) % NAMES.length]!;
  const before = [await placeIn(other), await placeIn(name)];
  player.gain([[pointsItem(TRADE[name].event), 900]]);
  // Read in the opposite order and then reversed, so that both arrays hold the other event first.
  const after = [await placeIn(name), await placeIn(other)].reverse();
  // A smaller number is a better place.
  expect([after[0], after[1]! < before[1]!]).toEqual([before[0], true]);
});

test('a dialog that was opened before the last exchange was answered goes on with what is left', async () => {
  const usual = latency.ms;
  const good = rows('FuWengData.parse_hd_shop').find(({ cishu }) => Number(cishu) === 20)!;
  player.gain([[Number(good.huobi), 30 * Number(good.price)]]);
  await open('dice', 'shop');
  const list = game.find<UIList>('shop_ui/list')!;
  const name = LocalConfig.getItemLInfo(good.item)!.name;
  const places = Array.from({ length: list.numItems }, (_, i) => i);
  list.scrollToView(list.numItems - 1, false);
  await game.advance(300);
  const place = places.find((i) => game.find<UIObject>(`list/#${i}/name`)?.text === `${name}x${good.sum}`);
  const look = () => [game.find<UIObject>('DealDialog/max')!.text, game.find<UISlider>('DealDialog/slider')!.value];
  // The taps from the exchange to the plus button advance 2100 in total, less than this delay, so
  // `before` is read while the answer is still on its way.
  latency.ms = 3000;
  await tap(`list/#${place}`);
  await tap('DealDialog/btn_ok');
  await tap(`list/#${place}`);
  await tap('DealDialog/btn_plus');
  const before = look();
  await game.advance(3000);
  // Put back before the expectation, so that a failure there does not leave the following tests
  // slow.
  latency.ms = usual;
  // The maximum falls from 20 to 19 once the answer is in, while the chosen amount of 2 stays.
  expect([before, look()]).toEqual([
    ['20', 2],
    ['19', 2],
  ]);
  await tap('DealDialog/btn_close');
});
