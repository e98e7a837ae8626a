/*
 * Plays the shops through a started game whose requests reach the server's handlers, and checks
 * unmet and goodsOf directly with small tables. The game and its player are shared by all tests
 * here, so what a test spends or unlocks stays for the next. Balances are therefore mostly
 * compared with a count taken just before. Latency, alert settings and mocked handlers are shared
 * too, and a test that changes them sets them back.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { boardOf } from '#server/activities/festival/draws';
import { gameHandlers } from '#server/api';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { watch } from '#test/kit/requests';
import { loader } from '#test/kit/scenes';
import type { FestivalGoodRow } from '@/activities/shared/backendRows';
import { DefConst } from '@/core/const/DefConst';
import { use } from '@/core/registry';
import type { UIButton, UIList } from '@/engine/ui';
import { goodsOf, unmet } from './goods';

const [ROPE, BUTTON, SNOW, LAMP, COIN, STONES] = [214002, 214001, 210046, 210047, 210049, 210002];

let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
  await game.open('yuandanhuodong', 0);
});
// Closes a leftover item tip and lets pending work finish, so that an error raised late still
// fails the test that caused it.
afterEach(async () => {
  loader().hideItemTips?.();
  await game.advance(300);
  expect(game.errors).toEqual([]);
});
afterAll(() => game.stop());

/**
 * The time after the tap lets the answer arrive and the window draw it.
 */
async function tap(path: string): Promise<void> {
  await game.tap(path);
  await game.advance(600);
}
const nameAt = (place: number) => game.find(`list/#${place}/name`)?.text;

test.each([
  [13105, () => use('ChunJieCom').I.show_chunJieBoxShop_BGA(), () => use('ChunJieCom').I.close_chunJieBoxShop_BGA()],
  [
    13032,
    () => use('BgActivityCom').I.show_huoDongBoxShop_BGA(),
    () => use('BgActivityCom').I.close_huoDongBoxShop_BGA(),
  ],
  [
    13224,
    () => use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop(),
    () => use('BgActivityCom').I.close_HuoDongBox_AnniversaryShop(),
  ],
])('the goods of %i may come in a row or by their ids', async (cmd, open, close) => {
  // Taken before the spy is set, so the mock can call the real handler and change only the form of
  // its list.
  const handler = gameHandlers[cmd] as (...args: unknown[]) => { list: { id: number }[] };
  const seen: string[][] = [];
  for (const arrange of [
    (list: { id: number }[]) => list,
    (list: { id: number }[]) => Object.fromEntries(list.map((good) => [good.id, good])),
  ]) {
    const answer = vi.spyOn(gameHandlers, cmd).mockImplementation((...args: unknown[]) => {
      const state = handler(...args);
      return { ...state, list: arrange(state.list) };
    });
    open();
    // Waits out the current latency as well as the opening.
    await game.advance(latency.ms + 800);
    seen.push([0, 1, 2].map((place) => nameAt(place)!));
    close();
    answer.mockRestore();
  }
  // Without this, two rows of missing names would be equal and the comparison below would prove
  // nothing.
  expect(seen[0]!.every(Boolean)).toBe(true);
  expect(seen[1]).toEqual(seen[0]);
});

test('the spring shop exchanges until a good is sold out, and unlocks what the player has earned', async () => {
  player.gain([[ROPE, 2000]]);
  const ropes = player.count(ROPE);
  use('ChunJieCom').I.show_chunJieBoxShop_BGA();
  await game.advance(800);
  const first = nameAt(2)!;
  await tap('list/#2');
  // The dialog starts at one piece, so four taps make five, which is all that is left.
  for (let i = 0; i < 4; i++) await tap('btn_plus');
  expect(game.find('remaining')!.text).toBe('剩余数量：5');
  await tap('btn_ok');
  expect(ropes - player.count(ROPE)).toBe(5 * 120);
  const last = game.find<UIList>('list')!.numItems - 1;
  // The sold-out good has moved to the end, so another one now holds its place.
  expect(nameAt(2)).not.toBe(first);
  // The list is virtual and has cells only for what is in view, so the end must be scrolled to
  // before it can be read.
  game.find<UIList>('list')!.scrollToView(last, false);
  await game.advance(100);
  expect([nameAt(last), game.find(`list/#${last}/soldOut`)!.text]).toEqual([first, '已售罄']);
  // Buttons count from 0, so this is the second tab.
  await tap('lanmu11/tab1');
  expect(game.find<UIButton>('lanmu11/tab1')).toMatchObject({ title: '春晖玉扣兑换', selected: true });
  const before = player.count(BUTTON);
  game.find<UIList>('list')!.scrollToView(0, false);
  await tap('list/#1');
  await tap('btn_ok');
  // One piece at 40 of the second tab's currency.
  expect(player.count(BUTTON)).toBe(before - 40);
  await tap('lanmu11/btn_close');
  expect(game.find('lanmu11')).toBeNull();
});

test("the new year's shop shows the currency of its tab, and explains what is locked", async () => {
  use('BgActivityCom').I.show_huoDongBoxShop_BGA();
  await game.advance(800);
  // The first cell is the total ever gained, the second what the bag holds.
  const amounts = () => [0, 1].map((i) => Number(game.find(`coins/#${i}/amount`)!.text));
  expect(amounts()).toEqual([240, player.count(SNOW)]);
  await tap('list/#0');
  // A locked good opens the item's tip and not the dialog, so there is no button to confirm.
  expect(game.find('btn_ok')).toBeNull();
  loader().hideItemTips?.();
  await tap('lanmu11/tab1');
  expect(amounts()).toEqual([240, player.count(LAMP)]);
  await tap('coins/#0/icon');
  expect(game.find('lanmu11/tip')!.visible).toBe(true);
  const list = game.find<UIList>('lanmu11/list')!;
  list.scrollToView(list.numItems - 1, false);
  await game.advance(100);
  // Scrolling hides the tip, which would otherwise stay beside a moved list.
  expect(game.find('lanmu11/tip')!.visible).toBe(false);
  await tap('lanmu11/btn_close');
});

test("the anniversary's shop sells one piece at a time by its place, and renews its goods for a price that grows", async () => {
  use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop();
  await game.advance(800);
  const coins = player.count(COIN);
  await tap('list/#1');
  await tap('btn_ok');
  // Nothing is paid at the first try; once the board's count is 100, the same good can be bought.
  expect(player.count(COIN)).toBe(coins);
  boardOf(player, 'anniversary').count = 100;
  await tap('list/#1');
  // Goods sold one at a time offer no way to raise the number.
  expect(game.find('btn_plus')).toBeNull();
  await tap('btn_ok');
  // The good is still at place 1 although it is sold out, because this shop keeps its order.
  expect([player.count(COIN), game.find('list/#1/soldOut')!.text]).toEqual([coins - 40, '已售罄']);
  const stones = player.count(STONES);
  await tap('lanmu19/btn_refresh');
  await tap('btn1');
  // The renewal took 20 stones and filled the sold-out place again; the next one costs 40.
  expect([player.count(STONES), game.find('list/#1/soldOut')!.text]).toEqual([stones - 20, '']);
  expect(game.find<UIButton>('lanmu19/btn_refresh')!.title).toBe('刷新:40');
  // Without the question, impatient taps renew once.
  latency.ms = 400;
  // With this set no question comes up, so each tap would reach the request directly.
  DefConst.ALERT_LIST[DefConst.OTHER_ALERT] = true;
  // All three taps fall within the 400 of latency. Only the first may pay, so the stones drop by
  // 40 once.
  for (const _ of [1, 2, 3]) await game.tap('lanmu19/btn_refresh');
  await game.advance(1500);
  DefConst.ALERT_LIST[DefConst.OTHER_ALERT] = false;
  latency.ms = 0;
  expect(player.count(STONES)).toBe(stones - 20 - 40);
  await tap('lanmu19/btn_close');
});

test('while its goods are renewed the shop exchanges nothing, and asks about no other renewal', async () => {
  boardOf(player, 'anniversary').count = 100;
  const handler = gameHandlers[13224] as (...args: unknown[]) => { list: object[] };
  let isRenewed = false;
  const state = vi.spyOn(gameHandlers, 13224).mockImplementation((...args: unknown[]) => {
    const { list, ...rest } = handler(...args);
    // After the renewal the first good is missing, so the others move up by one place.
    return { ...rest, list: isRenewed ? list.slice(1) : list };
  });
  const sent = watch();
  use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop();
  await game.advance(latency.ms + 800);
  const usual = latency.ms;
  // Long enough to tap several times before the renewal is answered.
  latency.ms = 1500;
  DefConst.ALERT_LIST[DefConst.OTHER_ALERT] = true;
  isRenewed = true;
  await game.tap('lanmu19/btn_refresh');
  // The question is switched on again, so a second tap that got through would show as an Alert.
  DefConst.ALERT_LIST[DefConst.OTHER_ALERT] = false;
  await game.tap('lanmu19/btn_refresh');
  expect(game.find('Alert')).toBeNull();
  // Places name goods, and may change.
  await game.tap('list/#2');
  await game.advance(300);
  await game.tap('btn_ok');
  // The dialog was opened and confirmed while the renewal was under way, yet no exchange was sent.
  expect(sent(13225)).toEqual([]);
  await game.advance(2000);
  await game.tap('btn_ok');
  // The good was tapped at place 2 and now lies at place 1. The dialog stayed open and was renewed
  // by the row's id, so it sends the new place.
  expect(sent(13225)).toEqual([{ id: 1 }]);
  await game.advance(2000);
  latency.ms = usual;
  state.mockRestore();
  vi.restoreAllMocks();
  await tap('lanmu19/btn_close');
});

const NOON = new Date(2026, 0, 15, 12).getTime();
/**
 * The conditions below are measured against this total of 200, and their dates lie a day before or
 * after this noon.
 */
const around = { now: NOON, total: 200 };
// A single condition gives -1 even though 900 exceeds 200, as it is left to the server. In the
// last case the unknown kind 9 keeps the result of the condition before it, so the search goes on
// to the 300 at place 2.
test.each<[string[], number]>([
  [['1;0;900'], -1],
  [['1;0;100', '2;2026-01-14 00:00:00;0'], -1],
  [['1;0;100', '2;2026-01-16 00:00:00;0'], 1],
  [['1;0;300', '2;2026-01-14 00:00:00;0'], 0],
  [['1;0;100', '9;0;0', '1;0;300'], 2],
])('the first unmet of %j is %i', (conditions, place) => {
  expect(unmet(conditions, around)).toBe(place);
});

test('goods: what is sold out comes last, what is hidden while it is locked stays away, and the rest tells why', () => {
  const row = (id: number, more: Partial<FestivalGoodRow> = {}) =>
    ({ id, open: '', open_text: '', display: 0, ...more }) as FestivalGoodRow;
  // Two conditions, each with its own text; the first isn't met with a total of 200.
  const twice = { open: '1;0;900|2;2026-01-14;0', open_text: 'first|second', display: 1 };
  const rows = [
    row(1),
    row(2),
    row(3, { open: '1;0;900', open_text: 'one', display: 1 }),
    row(4, twice),
    row(5, { ...twice, open: '1;0;100|2;2026-01-16;0' }),
    row(6, { open: '1;0;900', open_text: 'locked' }),
  ];
  // Only 1 and 2 are unlocked, 1 is sold out, and 9 has no row and drops out.
  const stock = [6, 5, 4, 3, 2, 1, 9].map((id) => ({ id, left: id === 1 ? 0 : 3, open: Number(id < 3) }));
  const listed = goodsOf(rows, stock, around);
  // Row 3 is hidden by its lock and row 4 by its unmet first condition. Row 5 meets the first and
  // waits for the date, so it shows the second text. Row 6 is locked too, but its display of 0
  // keeps it listed.
  expect(listed.map(({ id, condition, isBarred }) => [id, condition, isBarred])).toEqual([
    [2, '', false],
    [5, 'second', true],
    [6, 'locked', true],
    [1, '', true],
  ]);
  // With the fixed order the sold-out good 1 returns to the front; the hidden ones stay away.
  expect(goodsOf(rows, stock, around, true).map(({ id }) => id)).toEqual([1, 2, 5, 6]);
});
