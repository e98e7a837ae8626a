/*
 * Plays the stores, the workshop and the gift-pack window in one running game against its test
 * server, and checks what the player sees together with what the bag holds. Tests share that game,
 * so they set the goods they need first, and the cleanup after each test undoes mocks and leaves a
 * window that is still open. Purchases made by one test count against the limits a later one
 * meets, which makes the order matter. A few rule functions are checked directly with tables, and
 * the tests that cross midnight stand at the end.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { presets } from '#server/handlers/pets/presets';
import { NOTCH, takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { given } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { passMidnight } from '#test/kit/time';
import { piece } from '#test/states/warehouse';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { PayUtil } from '@/core/pay/PayUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { stage } from '@/engine/stage';
import type { UIComponent, UIList } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import { mostTimes } from '@/ui/dialogs/DealDialog';
import { isExchangeShown } from './exchange/exchangeRules';
import { sumByItem } from './itemCounts';
import { Quota, secondsToReset } from './packs/packRules';
import { priceOf } from './stores/offerRules';

const [COINS, INGOTS, COUPON] = [210001, 210002, 210021];
const DIALOG = 'HeChengZhuangTai';
/**
 * The paths lead to the list of the page in view; a further /#n picks its row n, counted from 0.
 */
const OFFERS = 'Shop_MWin/view_layer/#0/list';
const PACKS = 'GiftBagLaunchWindow/content/#0/list';

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
  // The pass rewards the first purchases with coins, which would blur the balances below.
  GameService.bag.exchangeShopItem(2007, 2, 20);
  await game.advance(4000);
});
afterEach(async () => {
  // Mocks go first, so that leaving the window runs the real code again even after a test that
  // replaced part of it.
  vi.restoreAllMocks();
  for (const key of ['shop', 'duihuan', 'giftbaglaunch']) if (moduleLoader().getIsCurrWin(key)) await tap('btn_back');
});
afterAll(() => game.stop());

/**
 * State changes run inside game.play, and callers await them before they look at the screen.
 */
const set = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
const holds = (goods: Record<number, number>) => set('city.holds', goods);
const held = (item: number) => Number(GameService.bag.getItemcountByid(item));
/**
 * Strips markup in square brackets, such as colour tags, so that expectations hold the bare words
 * and Number() can read a price.
 */
const text = (path: string) => game.find(path)!.text.replace(/\[.*?\]/g, '');
const isOpen = (name: string) => UIRoot.inst.windows.some((one) => one.constructor.name === name && one.isShowing);
const rowsOf = (path: string) => game.find<UIList>(path)!.numItems;

/**
 * The 600 ms let a window open or close, and an answer arrive when no latency is set. Tests that
 * must act sooner call game.tap directly.
 */
async function tap(path: string): Promise<void> {
  await game.tap(path);
  await game.advance(600);
}

/** Taps five times on the spot where something lies, each `gap` ms, while answers take `ms`. */
async function tapQuickly(path: string, gap = 100, ms = 300): Promise<void> {
  await game.advance(400);
  // The point is taken once. Later taps land on the same spot even if a dialog has meanwhile
  // covered the thing or the list has moved, as a hurried finger would.
  const { x, y } = tapPoint(path);
  latency.ms = ms;
  for (let taps = 0; taps < 5; taps++) {
    for (const phase of ['begin', 'end'] as const) {
      stage.touch(phase, 1, x, y);
      // Half the gap lies between touching and lifting, the other half before the next touch, so a
      // whole tap takes `gap` ms.
      await game.advance(gap / 2);
    }
  }
  await game.advance(3000);
  latency.ms = 0;
}

/**
 * Counts from this call on: requests sent earlier, for instance while a window opened, are not in
 * the result. The returned function gives the payloads of one command in the order they were sent.
 */
function watchRequests(): (cmd: number) => unknown[] {
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}

describe('rules', () => {
  // The rate is in ten-thousandths: 5500 makes 55 of 100. Half a coin is rounded up, 49.5 to 50,
  // and a rate of 0 means no discount, the same as 10,000.
  test.each([
    [100, 5500, 55],
    [99, 5000, 50],
    [99, 0, 99],
    [99, 10_000, 99],
  ])('%i at a rate of %i costs %i', (price, dis, expected) => expect(priceOf({ price, dis })).toBe(expected));

  // The smaller number wins, but a 0 on either side is not taken as a bound: with 6 affordable and
  // 0 remaining the answer is 6, with 0 and 4 it is 4. With no finite bound, or none at all, it is
  // 1.
  test.each([
    [7, 8, 7],
    [20, 8, 8],
    [0, 0, 1],
    [0, 4, 4],
    [6, 0, 6],
    [Number.POSITIVE_INFINITY, 3, 3],
    [Number.POSITIVE_INFINITY, 0, 1],
  ])('%d affordable and %i remaining allow %i', (affordable, remaining, most) => {
    expect(mostTimes({ affordable, remaining })).toBe(most);
  });

  // Weeks start on Monday: 2 March 2025 is a Sunday, so two hours remain at 22:00, while Monday 2
  // June at 00:00 has a full week ahead. The month and day rows end at the next midnight.
  test.each([
    [Quota.WEEK, '2025/03/02 22:00', 2],
    [Quota.WEEK, '2025/06/02 00:00', 7 * 24],
    [Quota.MONTH, '2025/01/31 12:00', 12],
    [Quota.DAY, '2025/12/31 23:00', 1],
  ])('limit kind %i at %s starts over in %i hours', (kind, now, hours) => {
    expect(secondsToReset(kind, new Date(now).getTime())).toBe(hours * 3600);
  });

  // Entry 9 appears twice and adds up to 2 + 3 = 5; the 7 has no count and is left out.
  test('counts add up by item, in ascending id', () => {
    expect(sumByItem(['9;2', '4;1', '9;3', '7'])).toEqual([
      { entry: 4, num: 1 },
      { entry: 9, num: 5 },
    ]);
  });

  // The last row repeats the condition of the first with an end that has passed, so the time alone
  // hides it. The other rows run without an end.
  test.each([
    ['1;0', 0, true],
    ['1;1', 0, false],
    ['2;999', 0, false],
    ['3;23', 0, true],
    ['3;24', 0, false],
    ['3;84', 0, true],
    ['3;85', 0, false],
    ['4;0', 0, false],
    ['1;0', '2001/01/01 00:00:00', false],
  ])('an exchange with the condition %s and the end %s is shown: %s', (xianshi, time2, shown) => {
    const { copy } = GameService;
    const before = copy.dungeonsInfo;
    // The progress is replaced on the shared service and put back below, because later tests read
    // it as well.
    copy.dungeonsInfo = { ...before!, dxc_highest_zhoumu: 1, dxc_highest_guanqia: 2, dxc_highest_zhangjie: 3 };
    expect(isExchangeShown({ xianshi, time1: 0, time2 })).toBe(shown);
    copy.dungeonsInfo = before;
  });
});

describe('the stores', () => {
  // The columns are the tab, the currency, the item of the first offer and the number of items its
  // whole limit yields.
  test.each([
    [0, COINS, 100113, 3],
    [1, COINS, 100111, 200],
    [2, 171001, 180000, 10],
    [3, 210008, 200018, 5],
    [4, 210013, 196102, 100],
  ])('tab %i sells its first offer up to the limit, at the price shown', async (tab, currency, item, total) => {
    await holds({ [currency]: 90_000 });
    await set('stores.bountyShop', 1);
    await game.open('shop', tab);
    const [price, before] = [Number(text(`${OFFERS}/#0/price`)), held(item)];
    await tap(`${OFFERS}/#0`);
    // The dialog opens at one purchase and each tap adds one. The plus button disappears at the
    // most that can be bought, so the loop ends with `times` at the limit.
    let times = 1;
    for (; game.find(`${DIALOG}/btn_plus`)?.visible; times++) await game.tap(`${DIALOG}/btn_plus`);
    expect(text(`${DIALOG}/question`)).toContain(`*${price * times}`);
    await tap(`${DIALOG}/btn_ok`);
    // Money is checked by purchases and goods by items, since one purchase may deliver several of
    // an item. The item is compared with its earlier count because the bag need not start without
    // it.
    expect([held(currency), held(item) - before]).toEqual([90_000 - price * times, total]);
    expect(game.sees(String(held(currency)))).toBe(true);
    expect(game.sees(`获得：${LocalConfig.getItemLInfo(item)!.name}×${total}`)).toBe(true);

    // It keeps its place until the store is entered again.
    await tap(`${OFFERS}/#0`);
    expect([game.sees('该物品已售罄'), isOpen(DIALOG)]).toEqual([true, false]);
    // Leaving for another tab and coming back enters the store anew. The sold-out offer has then
    // given up the first place, so the card there has no veil.
    await tap(`lanmu${tab ? 0 : 1}`);
    await tap(`lanmu${tab}`);
    expect(game.find(`${OFFERS}/#0/veil`)!.visible).toBe(false);
    await game.advance(4000);
  });

  test('a tap on the title is none beside the dialog', async () => {
    await game.open('shop', 0);
    await tap(`${OFFERS}/#0`);
    const { x, y, width } = game.find(`${DIALOG}/title`)!.getBounds();
    // Raw touches near the top edge of the title, because the point matters here: it must count as
    // inside the dialog, which would otherwise close.
    for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x + width / 2, y + 5);
    await game.advance(600);
    expect(isOpen(DIALOG)).toBe(true);
    await tap(`${DIALOG}/btn_close`);
  });

  test('discounted offers cost what their cards say', async () => {
    await holds({ [COINS]: 99_000, [INGOTS]: 9000 });
    await game.open('shop', 0);
    // Which offers are reduced depends on the stock, so the test looks for the first visible
    // discount mark among seven cards.
    const at = [0, 1, 2, 3, 4, 5, 6].find((i) => game.find(`${OFFERS}/#${i}/discount`)?.visible);
    const price = Number(text(`${OFFERS}/#${at}/price`));
    await tap(`${OFFERS}/#${at}`);
    await tap(`${DIALOG}/btn_ok`);
    // The offer may cost either currency, so both are added up: 99,000 + 9,000 = 108,000 before
    // the purchase, and the difference is the price.
    expect(108_000 - held(COINS) - held(INGOTS)).toBe(price);
  });

  test('without the money the dialog is locked, and the server refuses all the same', async () => {
    await holds({ [COINS]: 10 });
    await game.open('shop', 1);
    const sent = watchRequests();
    await tap(`${OFFERS}/#1`);
    // The button is disabled and no purchase request has left the client. The calls further down
    // go past the dialog to reach the server's own check.
    expect([text(`${DIALOG}/btn_ok`), game.find(`${DIALOG}/btn_ok`)!.enabled, sent(1754)]).toEqual([
      '货币不足',
      false,
      [],
    ]);
    await tap(`${DIALOG}/btn_close`);
    const before = held(100112);
    // Half a purchase is refused at the door, which would log it as a fault of the client.
    game.server.malformed.add(Cmd[1754]);
    // The first asks for more than 10 coins can pay; the other two are not valid amounts. Neither
    // the coins nor the item may change.
    for (const num of [1, -1, 0.5]) GameService.bag.exchangeShopItem(2003, 2, num);
    await game.advance(300);
    expect([held(COINS), held(100112)]).toEqual([10, before]);
  });

  test('position 3 reaches the bounty shop while the dream shop is closed, and an unknown one the first', async () => {
    vi.spyOn(use('ShopRule').I, 'isOpenMengJingShop').mockReturnValue(false);
    const sent = watchRequests();
    await game.open('shop', 3);
    await tap('btn_back');
    await game.open('shop', 12);
    // The types of the two requests show which shop was opened: 6 for position 3 while the dream
    // shop is closed, 1 for a position that does not exist.
    expect(sent(1755)).toEqual([{ type: 6 }, { type: 1 }]);
  });

  test('back follows the return mark, which closing clears', async () => {
    await game.open('shop', 3);
    // The mark is set after the shop has opened, and the loader is replaced so that the test sees
    // which module is asked for without opening it.
    GConst.LAST_WINDOW = 2;
    const opened = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0);
    await tap('btn_back');
    expect(opened.mock.calls[0]![0]).toBe('trialtower');
    // With the loader replaced, the shop is closed by hand to see that closing resets the mark.
    (UIRoot.inst.topWindow() as InstanceType<ReturnType<typeof use<'Shop_MWin'>>>).closeWindow();
    expect(GConst.LAST_WINDOW).toBe(0);
  });

  test('the gift tip stays open and counts its limit down', async () => {
    await holds({ [INGOTS]: 500 });
    await game.open('shop', 1);
    moduleLoader().showShopItemTip(LocalConfig.getGiftShop(7003)!, 4);
    await game.advance(300);
    // Without latency and with 300 ms between taps, purchases follow one another on the open tip.
    // They cost 500 - 380 = 120 ingots together and leave 2 for the week.
    await tapQuickly('ShopItemTip/btn_buy', 300, 0);
    expect([text('ShopItemTip/limit'), held(INGOTS)]).toEqual(['本周限购2次：', 380]);
    await tap('ShopItemTip/btn_close');
  });

  test('a ticked refresh question is not asked again', async () => {
    const confirmed = vi.fn();
    const ask = () => moduleLoader().showShopFreshTip(5, '?', '', '', confirmed, null, [7]);
    ask();
    await game.advance(300);
    await tap('ShopRefreshTip/toggle');
    await tap('ShopRefreshTip/btn1');
    // No time passes between this call and the check: with the box ticked, the callback runs at
    // once with the same argument, and no window appears.
    ask();
    expect([confirmed.mock.calls, isOpen('ShopRefreshTip')]).toEqual([[[7], [7]], false]);
  });

  test('ingots become coins in whole numbers; holding plus takes all', async () => {
    await holds({ [INGOTS]: 40, [COINS]: 0 });
    const tip = new (use('GoldExchangeTip'))();
    tip.open();
    tip.setData(2);
    await game.advance(400);
    const { x, y } = tapPoint('GoldExchangeTip/btn_plus');
    // A slow device draws one frame while the finger taps.
    stage.touch('begin', 1, x, y);
    // The clock jumps 2.5 seconds in a single frame. That must still count as one tap, from 1
    // ingot to 2 and so from 100 coins to 200, and not as holding the button.
    game.clock.tick(game.clock.now + 2500);
    stage.touch('end', 1, x, y);
    expect(text('GoldExchangeTip/gain')).toBe('200');
    stage.touch('begin', 1, x, y);
    // Here frames are drawn while the finger stays down, so the amount climbs to all 40 ingots,
    // worth 4000 coins.
    await game.advance(2100);
    stage.touch('end', 1, x, y);
    expect(text('GoldExchangeTip/gain')).toBe('4000');
    // An emptied field counts as 1 ingot, hence 100 coins.
    await game.type('GoldExchangeTip/amount', '');
    expect(text('GoldExchangeTip/gain')).toBe('100');
    await game.type('GoldExchangeTip/amount', '7');
    await tap('GoldExchangeTip/btn_ok');
    expect([held(INGOTS), held(COINS)]).toEqual([33, 700]);
    tip.destroy();
  });

  test('a market listing is bought once', async () => {
    await holds({ [GConst.DIAN_COIN]: 100, 196101: 0 });
    // The same listing is asked for twice. One purchase costs 20 and brings 10 pieces; a second
    // would leave 60 and 20.
    for (let i = 0; i < 2; i++) GameService.trade.reqBuyInfo(101, 1);
    await game.advance(300);
    expect([held(GConst.DIAN_COIN), held(196101)]).toEqual([80, 10]);
  });
});

describe('the workshop', () => {
  const ROWS = 'ExchangeWindow/view_layer/#0/list';

  // Each exchange takes 30 of the material, so two leave 10 of 70 and lower the remaining count to
  // 8. The 10 are too few for a third, which is refused before a dialog opens.
  test('an exchange takes its materials, tells what came and counts against its limit', async () => {
    await holds({ 196102: 70, 100405: 0 });
    await game.open('duihuan', 0);
    await tap(`${ROWS}/#3/btn_exchange`);
    await tap(`${DIALOG}/btn_plus`);
    await tap(`${DIALOG}/btn_ok`);
    expect([held(196102), held(100405), text(`${ROWS}/#3/left`)]).toEqual([10, 2, '剩余数量：8']);
    expect(game.sees(`获得：${LocalConfig.getItemLInfo(100405)!.name}×2`)).toBe(true);
    await tap(`${ROWS}/#3/btn_exchange`);
    expect([game.sees('兑换材料不足！'), isOpen(DIALOG)]).toEqual([true, false]);
  });

  // The first purchase is still unanswered when the second dialog opens, as the two taps after it
  // take 1200 ms of the 3000 ms latency. When the answer comes, the open dialog has to lower its
  // maximum by one. In the workshop row, 100 pieces at 30 each allow 3, and the 70 left allow 2.
  test.each([
    ['duihuan', 0, `${ROWS}/#3/btn_exchange`, 196102, 100],
    ['shop', 1, `${OFFERS}/#1`, COINS, 1_000_000],
  ] as const)('%s: a dialog that was opened before the last answer goes on with what is left', async (...row) => {
    const [key, page, good, paidWith, amount] = row;
    await holds({ [paidWith]: amount });
    await game.open(key, page);
    latency.ms = 3000;
    await tap(good);
    await tap(`${DIALOG}/btn_ok`);
    await tap(good);
    const before = Number(text(`${DIALOG}/max`));
    await game.advance(3000);
    latency.ms = 0;
    expect(Number(text(`${DIALOG}/max`))).toBe(before - 1);
    await tap(`${DIALOG}/btn_close`);
  });

  test('pieces of equipment pay unless they are locked, and their gems come back', async () => {
    const [SWORD, GEM] = [320201, 410001];
    const { player } = game;
    await holds({ 196102: 20, [GEM]: 0 });
    // Swords already in the bag are removed, so the counts below come from the pieces made here
    // alone.
    for (const good of Object.values(player.page(1))) if (good.entry === SWORD) player.take(1, good.id);
    // One locked, one with a gem and one plain; the id of the locked piece is kept to find it
    // again.
    const [locked] = [{ l: 1 }, { baoshi_1: GEM }, {}].map((fields) => piece(player, SWORD, fields));
    await game.open('duihuan', 2);
    const exchange = async () => {
      await tap(`${ROWS}/#0/btn_exchange`);
      await tap(`${DIALOG}/btn_ok`);
    };
    await exchange();
    // An exchange takes three swords. One of the three is locked, so nothing is taken and the
    // message names the lock.
    expect([held(SWORD), held(196102), game.sees('物品已锁定')]).toEqual([3, 20, true]);
    piece(player, SWORD);
    await game.advance(3000);
    await exchange();
    // A fourth sword makes three unlocked ones. They are spent, the locked piece stays, and the
    // gem from the spent sword is back in the bag.
    expect([held(SWORD), held(GEM), player.page(1)[locked!]?.l]).toEqual([1, 1, 1]);
    // What a preset uses goes last.
    const [used] = [{}, {}, {}, {}].map(() => piece(player, SWORD));
    presets(player)[1]!.equip = { 1001: used! };
    await holds({ 196102: 20 });
    await game.advance(3000);
    await exchange();
    // With four new swords there are five, four of them unlocked. Three go, and the one the preset
    // wears is spared, leaving it and the locked piece.
    expect([held(SWORD), used! in player.page(1)]).toEqual([2, true]);
  });

  test('what was exchanged as often as it may be is refused by the server', async () => {
    await holds({ 196102: 1000 });
    await game.open('duihuan', 0);
    await tap(`${ROWS}/#3/btn_exchange`);
    // Raises the amount until the plus button is gone, which uses up the limit in one exchange.
    // The 1000 pieces of material are plenty, so it is the limit that stops it.
    while (game.find(`${DIALOG}/btn_plus`)?.visible) await game.tap(`${DIALOG}/btn_plus`);
    await tap(`${DIALOG}/btn_ok`);
    const left = held(196102);
    // Enough material remains, so the dialog still opens and the refusal comes from the server.
    // The material must be the same afterwards.
    await tap(`${ROWS}/#3/btn_exchange`);
    await tap(`${DIALOG}/btn_ok`);
    expect([text(`${ROWS}/#3/left`), game.sees('兑换次数不足'), held(196102)]).toEqual(['剩余数量：0', true, left]);
  });

  test.each([
    [4, 0],
    [7, 1],
  ])('from stage %s-%s on, the third dungeon being cleared, the abyss page is open', async (chapter, stage) => {
    const { copy } = GameService;
    const before = copy.dungeonsInfo;
    copy.dungeonsInfo = {
      ...before!,
      dxc_highest_zhoumu: 1,
      dxc_highest_zhangjie: chapter,
      dxc_highest_guanqia: stage,
    };
    await game.open('duihuan', 4);
    expect(text(`${ROWS}/#1/left`)).toBe('剩余数量：2');
    copy.dungeonsInfo = before;
  });

  test('the keeper answers a touch, and leaving returns to the mode that opened it', async () => {
    const toMiWu = vi.spyOn(use('huodongRule'), 'toMiWu').mockReturnValue();
    // The flag is set before the window opens and must be cleared on the way out; the return
    // itself is replaced by a mock, which is called once.
    GConst.EXCHANGE_WIN_RETURN = true;
    await game.open('duihuan', 5);
    await game.tap('ExchangeWindow/host/zone2');
    expect(game.sees('眼光不错。')).toBe(true);
    await tap('btn_back');
    expect([toMiWu.mock.calls.length, GConst.EXCHANGE_WIN_RETURN]).toEqual([1, false]);
  });
});

describe('the gift-pack window', () => {
  const paid = (condition: () => boolean) => game.until(condition, 'the goods arrive');

  /** What the payment service is paid, in yuan. */
  const watchPayments = (): (() => number[]) => {
    const http = vi.spyOn(game.server, 'http');
    // Requests to other addresses give an empty array, which flatMap drops, so what remains is one
    // amount for each payment made since the spy was set.
    return () =>
      http.mock.calls.flatMap(([{ path, fields }]) => (path.endsWith('get30031b') ? Number(fields.amt) : []));
  };

  test('a recharge is doubled the first time and has its standing bonus afterwards; quick taps pay once', async () => {
    await holds({ [INGOTS]: 0 });
    await game.open('giftbaglaunch', 3);
    await tapQuickly(`${PACKS}/#3`);
    // The recharge is worth 1280: doubled it gives 2560, and the second time it brings 1280 + 128
    // = 1408. A second payment from the quick taps would overshoot these sums.
    await paid(() => held(INGOTS) === 2560);
    expect([text(`${PACKS}/#3/bonusLabel`), text(`${PACKS}/#3/bonusAmount`)]).toEqual(['额外赠送', '128']);
    await game.advance(3000);
    await tapQuickly(`${PACKS}/#3`, 300, 0);
    await paid(() => held(INGOTS) === 2560 + 1408);
    await game.advance(3000);
  });

  test('taps within two seconds pay once, however soon the payment is through', async () => {
    await game.open('giftbaglaunch', 3);
    const payments = watchPayments();
    // Answers come at once, so waiting for a reply cannot hold back the later taps. The fifth ends
    // 1800 ms after the first, within the two seconds, and a single payment of 6 yuan is made.
    await tapQuickly(`${PACKS}/#0`, 450, 0);
    expect(payments()).toEqual([6]);
    await game.advance(3000);
  });

  test('a payment that fails grants nothing, and the pack can be bought afterwards', async () => {
    await holds({ [INGOTS]: 0, [COUPON]: 5 });
    await game.open('giftbaglaunch', 0);
    const listed = rowsOf(PACKS);
    const payments = watchPayments();
    const buy = async () => {
      // After a failed payment the pop-up may still be open, in which case the card behind it must
      // not be tapped.
      if (!isOpen('GiftbagDetailTc')) await tap(`${PACKS}/#0/btn_buy`);
      await tap('GiftbagDetailTc/btn_buy');
    };
    const launch = WebParamInfo.getInfo();
    // A discount passed in with the launch address must not lower the price; the order fails and
    // the value is set back for the steps below.
    launch.zhekou = '0.01';
    await buy();
    await game.until(() => game.sees('支付失败'), 'a price from the launch address is refused');
    launch.zhekou = '1';
    await game.advance(3000);

    // The next request gets a promise that never settles, like an order whose answer is lost. This
    // relies on watchPayments having put a spy on http already.
    vi.mocked(game.server.http).mockReturnValueOnce(new Promise(() => {}));
    await buy();
    // The second attempt meets the pending order and is told to wait; it must not start another.
    await buy();
    expect(game.sees('请稍候')).toBe(true);
    await game.until(() => game.sees('支付失败'), 'the lost order is given up', 15_000);
    expect([payments(), held(INGOTS), rowsOf(PACKS)]).toEqual([[], 0, listed]);

    await buy();
    await paid(() => held(INGOTS) === 60);
    // After both failures the pack can still be bought: one payment of 6 brings 60 ingots, the
    // pack leaves the list, and the 5 coupons are untouched.
    expect([payments(), rowsOf(PACKS), held(COUPON)]).toEqual([[6], listed - 1, 5]);
    await game.advance(3000);
  });

  test('coupons pay for a pack, which then goes last and is refused', async () => {
    await holds({ [INGOTS]: 0, [COUPON]: 200 });
    await game.open('giftbaglaunch', 0);
    await tap(`${PACKS}/#0/btn_buy`);
    await tap('GiftbagDetailTc/btn_buy');
    await tap('Win_CouponPay/btn_quan');
    // The pack costs 98 coupons, leaving 102 of 200, and brings 980 ingots.
    expect([held(INGOTS), text('GiftBagLaunchWindow/coupon/num')]).toEqual([980, '102']);
    expect(text(`${PACKS}/#${rowsOf(PACKS) - 1}/name`)).toBe('绯月的舞鞋');
    // These calls go past the window to the services. The balances after four seconds must be the
    // same as before them.
    for (const payId of [1102, 201]) GameService.trade.req1040(payId);
    PayUtil.callPays(1102);
    await game.advance(4000);
    expect([held(INGOTS), held(COUPON)]).toEqual([980, 102]);
  });

  test('on a tablet the offers go on to the bottom of the screen, also when it turns into one', async () => {
    // Measured anew on each call, in root coordinates, because both the screen and the list change
    // with the shape.
    const gap = () => UIRoot.inst.height - game.find(OFFERS)!.localToRoot(0, game.find(OFFERS)!.height).y;
    await game.open('shop', 1);
    const before = gap();
    takeShape('at 4:3');
    await game.advance(100);
    expect(gap()).toBeCloseTo(before);
    takeShape(null);
    expect(gap()).toBeCloseTo(before);
  });

  test('a special pack opens as its card shows it, also while the list is on its way', async () => {
    const card = `${PACKS}/#0/list/#1`;
    await game.open('giftbaglaunch', 1);
    latency.ms = 500;
    // Uses game.tap because the helper's 600 ms would outlast the 500 ms latency: the card has to
    // be read and tapped while the list of the reopened page is still on its way.
    await game.tap('"限定礼包"');
    await game.advance(700);
    await game.tap('"特惠礼包"');
    const shown = [text(`${card}/name`), text(`${card}/btn_buy`)];
    await game.tap(`${card}/btn_buy`);
    expect([text('GiftbagDetailTc/name'), text('GiftbagDetailTc/btn_buy')]).toEqual(shown);
    await game.advance(1000);
    latency.ms = 0;
    await tap('GiftbagDetailTc/btn_close');
  });

  test.each([
    [0, 'opened'],
    [1, 'opened'],
    [0, 'turned'],
    [1, 'turned'],
  ])(
    'beside a notch the cards of tab %i reach the side of the screen, and the last one rests clear of it (%s there)',
    async (tab, how) => {
      const turn = () => takeShape('on a long screen with a notch');
      // The shape is taken either before the window is built or while it is open, so both the
      // first layout and the later adjustment are covered.
      if (how === 'opened') turn();
      await game.open('giftbaglaunch', tab);
      if (how === 'turned') turn();
      const list = game.find<UIList>(PACKS)!;
      expect(list.localToRoot(list.width, 0).x).toBeCloseTo(UIRoot.inst.width);
      // A position far beyond the end brings the list to its last card, whose right edge must then
      // stay clear of the notch.
      list.scrollPane!.setPosX(1e6);
      await game.advance(100);
      const last = list.childAt<UIComponent>(list.numChildren - 1)!;
      expect(last.localToRoot(last.width, 0).x).toBeLessThanOrEqual(UIRoot.inst.width - NOTCH);
      takeShape(null);
    },
  );

  test('the free pack is taken once a day', async () => {
    await holds({ [COINS]: 0 });
    await game.open('giftbaglaunch', 1);
    // The first round takes the pack and the second is refused, so the coins stay at 5000 instead
    // of reaching 10,000.
    for (let i = 0; i < 2; i++) {
      await tap(`${PACKS}/#0/list/#0/btn_buy`);
      await tap('GiftbagDetailTc/btn_buy');
    }
    expect([held(COINS), game.sees('当前购买次数不足'), text('GiftbagDetailTc/limit')]).toEqual([
      5000,
      true,
      '今日限购：0/1',
    ]);
    await tap('GiftbagDetailTc/btn_close');
  });

  test('the continuous purchase shows a week of goods and delivers its first day', async () => {
    // Exactly the price in coupons, so the purchase can be paid in full without a payment.
    await holds({ [INGOTS]: 0, [COUPON]: 68 });
    await game.open('giftbaglaunch', 0);
    await tap('btn_tehui');
    expect([text('ContinuousBuyTc/count'), text('ContinuousBuyTc/listPrice')]).toEqual([
      '本周限购: (0/1)',
      '原价: ¥294',
    ]);
    const amounts = () => game.texts().filter((one) => one === '420').length;
    const before = amounts();
    // The cell is found by its text, seven days of 420 making 2940. The tip that opens must add
    // one more 420 to the texts on screen, not another weekly sum.
    await tap(`ContinuousBuyTc/goods/"${7 * 420}"`);
    // The tip counts one day.
    expect(amounts()).toBe(before + 1);
    await tap('ItemTip/btn_close');
    await tap('ContinuousBuyTc/btn_buy');
    await tap('Win_CouponPay/btn_quan');
    expect([held(INGOTS), text('ContinuousBuyTc/count'), text('ContinuousBuyTc/btn_buy')]).toEqual([
      680 + 420,
      '本周限购: (1/1)',
      '已购买',
    ]);
    await tap('ContinuousBuyTc/btn_close');
  });

  test('the sixth title needs progress, badges follow their keys, and an unknown tab opens the first', async () => {
    // With every progress check answered by true, the sixth tab is present. Tab 9 does not exist,
    // so index 0 is selected.
    vi.spyOn(projUtils, 'JudgeTas').mockReturnValue(true);
    await game.open('giftbaglaunch', 9);
    const tabs = game.find<UIList>('GiftBagLaunchWindow/tabs')!;
    expect([tabs.numItems, tabs.selectedIndex]).toEqual([6, 0]);
    // Switching on and then off shows that the badge also goes away. Before it is first needed the
    // mark may not exist, which counts as hidden.
    for (const value of [1, 0]) {
      GameService.myDetail.redP.redPChange(DefConst.RP_THLB, value);
      expect(game.find('GiftBagLaunchWindow/tabs/#1/red_p')?.visible ?? false).toBe(value === 1);
    }
  });
});

// The day changes, so this comes last.
test('at midnight the mysterious merchant has new stock, also while the player looks on', async () => {
  await holds({ [COINS]: 1_000_000, [INGOTS]: 10_000 });
  await game.open('shop', 0);
  await tap(`${OFFERS}/#0`);
  await tap(`${DIALOG}/btn_ok`);
  // The veil marks the offer as sold out. After midnight the same place must be free of it without
  // the window being opened again, and the countdown starts from just under a full day.
  expect(game.find(`${OFFERS}/#0/veil`)!.visible).toBe(true);
  await game.play(passMidnight);
  expect(game.find(`${OFFERS}/#0/veil`)!.visible).toBe(false);
  expect(text('Shop_MWin/view_layer/#0/time')).toMatch(/^23:59/);
});

test('a dialog that names a price of yesterday closes at midnight', async () => {
  await game.open('shop', 0);
  // Takes the first reduced offer among the first three, since its price is tied to the day's
  // stock.
  const [reduced] = [0, 1, 2].filter((index) => game.find(`${OFFERS}/#${index}/discount`)!.visible);
  await tap(`${OFFERS}/#${reduced}`);
  expect(isOpen(DIALOG)).toBe(true);
  await game.play(passMidnight);
  expect(isOpen(DIALOG)).toBe(false);
});

test('the pop-up of a pack that is sold out sells it again from midnight on', async () => {
  await game.open('giftbaglaunch', 1);
  const row = `${PACKS}/#0/list/#0/btn_buy`;
  await tap(row);
  await tap('GiftbagDetailTc/btn_buy');
  // The pack was just taken, so this brings up the pop-up in its sold-out state. It stays open
  // over midnight and has to return to 1/1 and the free label by itself.
  await tap(row);
  expect(text('GiftbagDetailTc/limit')).toBe('今日限购：0/1');
  await game.play(passMidnight);
  expect([text('GiftbagDetailTc/limit'), text('GiftbagDetailTc/btn_buy')]).toEqual(['今日限购：1/1', '免费']);
  await tap('GiftbagDetailTc/btn_close');
});
