/*
 * Drives the panels of the city as a player would: tests put the player into a state, tap paths of
 * the display tree, advance the clock, and then read the texts, the dots and the requests that
 * went out. One game serves all the tests, so windows, levels and currencies carry over from one
 * to the next; that is why many tests compare with a value read at their start and close or
 * restore what they changed. Some tests also build on the state that the one before left, so their
 * order matters.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { noticeStates } from '#server/city/city';
import { startGame, type TestGame } from '#test/kit';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { Payment } from '@/core/pay/Payment';
import { PayUtil } from '@/core/pay/PayUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import type { UIButton, UIComponent, UIInput, UIList, UIRichText } from '@/engine/ui';
import { parseMarkup } from '@/engine/ui/markup';
import { followLink, tipRecord } from './chat/chatLinks';
import { lineMarkup } from './chat/chatMarkup';
import { idleRate } from './idleRate';
import { idleSeconds, isBadgeDue } from './idleRules';
import { questProgress } from './questRules';

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
// Without this, a stub such as the one for the browser or the payment would stay in place for the
// tests that follow.
afterEach(() => vi.restoreAllMocks());
afterAll(() => game.stop());

const set = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
const me = () => GameService.myDetail.myDetail;
/**
 * The texts are joined by line breaks, so a search for a one-line phrase cannot match across two
 * neighbouring texts.
 */
const shown = () => game.texts().join('\n');
/**
 * A component without the child `red_p` counts as having no dot, but a path that leads nowhere
 * throws, so a mistyped path does not pass as a missing dot.
 */
const hasDot = (path: string) => game.find<UIComponent>(path)!.getChild('red_p')?.visible ?? false;

/**
 * The spy lets the requests through, so the server still answers. The returned function filters
 * the calls anew each time it is used: it gives the data of all requests with that number since
 * the watch began, in the order they were sent.
 */
function watchRequests(): (cmd: number) => unknown[] {
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}

/**
 * The wait gives answers and transitions time to arrive. Tests that depend on what happens between
 * two quick taps call `game.tap` directly and advance the clock themselves.
 */
async function tap(path: string, wait = 400): Promise<void> {
  await game.tap(path);
  await game.advance(wait);
}

describe('the quest strip', () => {
  const STRIP = 'NewMainCity/n75';

  // Type 303 with a need above 50 is counted from 50 on: 55 of 60 becomes 5 of 10, and 7 of 60
  // would be -43, which is raised to 0. Other types keep their numbers, with 55 cut to the need of
  // 20. A need of 0 counts as full, which avoids a division by zero.
  test.each([
    [303, 55, 60, { count: 5, goal: 10, ratio: 0.5 }],
    [303, 7, 60, { count: 0, goal: 10, ratio: 0 }],
    [1, 55, 20, { count: 20, goal: 20, ratio: 1 }],
    [1, 0, 0, { count: 0, goal: 0, ratio: 1 }],
  ])('type %i at %i of %i', (type, value, need, expected) => {
    expect(questProgress(type, value, need)).toEqual(expected);
  });

  test('an open task leads to its window', async () => {
    expect(shown()).toContain('4/5');
    await tap(`${STRIP}/n76`);
    await game.until(() => moduleLoader().getIsCurrWin('trialtower'), 'the window of the tower opens');
    moduleLoader().closeAllWindow();
    // The following tests look for the strip in the city again, so this one closes the window and
    // announces the city view before it ends.
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
    await game.advance(400);
  });

  test('a finished task is claimed once, however often it is tapped', async () => {
    await set('city.atQuest', 103, 10);
    const [sent, stones] = [watchRequests(), me().ingot];
    expect(hasDot(STRIP)).toBe(true);
    for (let taps = 0; taps < 3; taps++) await game.tap(`${STRIP}/n76`);
    // The taps alone send nothing yet; the request goes out during the 900 ms that follow, and the
    // three taps together make a single one. The 30 stones show that the server paid once as well.
    expect(sent(1801)).toEqual([]);
    await game.advance(900);
    expect([sent(1801), me().ingot]).toEqual([[{ task_id: 103 }], stones + 30]);
    expect(shown()).toContain('日记的用处');
  });

  test('the end of the line has no dot', async () => {
    await set('city.atQuest', 999);
    expect([game.sees('主线已通关'), hasDot(STRIP)]).toEqual([true, false]);
  });
});

describe('the idle chest', () => {
  const CHEST = 'NewMainCity/n76';
  const HOUR = 3600;

  test('rules', () => {
    const due = (hours: number, hdtime = 8) => isBadgeDue(hours * HOUR, { hdtime });
    // The threshold is given in hours and includes its own value: with 8, a wait of 7.99 hours is
    // too early and 8 is enough. The badge also has an upper end, since 25 hours no longer count
    // as due. Fractions such as 0.5 work the same way.
    expect([due(7.99), due(8), due(25), due(0.49, 0.5), due(0.5, 0.5)]).toEqual([false, true, false, false, true]);
    // The flag raises a rate of 100 to 150, but a second argument of 0 gives 0 even with the flag
    // set.
    expect([idleRate(100, 60, false), idleRate(100, 60, true), idleRate(100, 0, true)]).toEqual([100, 150, 0]);
    expect(idleSeconds({ time: 500, full: false, level: 1, rewards_fnb: 0, rewards: {} }, 100_000)).toBe(0);
  });

  test('closing keeps the rewards, the backdrop claims them, and the chest is back when it has something again', async () => {
    const { gold } = me();
    expect(hasDot(CHEST)).toBe(true);
    await tap(CHEST);
    expect(shown()).toContain('9小时25分');
    // This button closes the window without claiming, so the gold is unchanged and the chest can
    // be opened a second time for the tap on the backdrop.
    await tap('OnHookGiftTc/n11');
    expect(me().gold).toBe(gold);
    await tap(CHEST);
    await game.play(() => touch({ x: 100, y: 360 }));
    expect(me().gold).toBeGreaterThan(gold);
    expect(game.find(CHEST)!.visible).toBe(false);
    // Right after the claim the chest is hidden because it holds nothing; a little over a minute
    // later it has something again and returns without a tap.
    await game.advance(62_000);
    expect(game.find(CHEST)!.visible).toBe(true);
  });

  test('the dot comes with the clock', async () => {
    // Five seconds short of eight hours. The answer to the request still finds the chest not due,
    // and the 16 seconds after it carry the time past the threshold, so the dot has to come from
    // the running clock and not from a new tap.
    await set('city.idleFor', 8 - 5 / HOUR);
    await game.ask(12414, { type: 0 });
    expect(hasDot(CHEST)).toBe(false);
    await game.advance(16_000);
    expect(hasDot(CHEST)).toBe(true);
  });
});

describe('the chat', () => {
  const PANEL = 'NewChatPanel';
  // Each case names just the fields it is about; the rest come from a plain line in channel 2. The
  // line goes through both the writer and the parser of the markup, so the cases judge what would
  // be drawn and not the escaped string.
  const runsOf = (line: object) => parseMarkup(lineMarkup({ channel: 2, name: 'a', vip: 0, msg: '', ...line }, 0));

  // Brackets, links, pictures and trailing backslashes in a name, a message or a server id must
  // come out as plain characters. The backslash at the end of a message matters because it stands
  // right before whatever markup the line itself adds.
  test.each([
    { name: '[size=99]x[/size]' },
    { name: 'b', msg: '[/b][img]http://x/y.png[/img]' },
    { msg: '[url=buytrade|1|1|1|171004]x[/url]\\' },
    { msg: "<a href='event:showTip|1|x]'>x</a><a href='event:other|1'>x</a>" },
    { msg: "<a href='event:buytrade|1|1|1|171004'>x</a>" },
    { server_id: '1][size=99', id: 1 },
    { server_id: 'undefined', id: 1 },
    { channel: 4, id: 7, msg: '[size=99]x[/size]' },
  ])('%j is shown as it stands', (line) => {
    const runs = runsOf(line);
    // Every run is reduced to the kinds of style it carries, with pictures named separately.
    // Colour is what the line uses for itself; anything else, such as a size or a link, would have
    // come from the player's text.
    expect(
      runs.flatMap(({ style, image }) => (image ? 'image' : Object.keys(style))).filter((key) => key !== 'color'),
    ).toEqual([]);
    const text = runs.map((run) => run.text).join('');
    // Cases without a message compare with an empty string, which every text contains, so for them
    // the checks on styles and on the closing tag do the work.
    expect(text).toContain(line.msg ?? '');
    // A closing tag that is visible as text would mean that the line's own colour had already been
    // ended by something inside it.
    expect(text).not.toContain('[/color]');
  });

  test('empty parts of an item link are left out', () => {
    // Position decides the field, so a part that is left out must not shift the ones behind it:
    // the sixth and seventh parts, '0' and 'undefined', vanish, and '9' still lands in
    // `xilian_attr2`.
    expect(tipRecord(1005, ['1', '2', '3', '4', '7', '0', 'undefined', '9'])).toEqual({
      entry: '1',
      quality: '2',
      t1: '3',
      t2: '4',
      mogai: '7',
      xilian_attr2: '9',
    });
    // Here the fifth part is kept although it is '0', because zero is a value of its own for
    // `ss_qh`, while the '0' after it is dropped.
    expect(tipRecord(10001, ['1', '2', '3', '4', '0', '0'])).toEqual({
      entry: '1',
      quality: '2',
      t1: '3',
      t2: '4',
      ss_qh: '0',
    });
  });

  test('two players talk, each channel by itself', async () => {
    moduleLoader().showChatPanel();
    await game.type(`${PANEL}/n7`, 'hello');
    await tap(`${PANEL}/n9`);
    await set('city.strangerSays', 'ann', 3, 'guild news');
    // Channel 4 belongs to notices, so a line that a player sends there must not appear at all.
    await set('city.strangerSays', 'ann', 4, 'forged notice');
    expect(shown()).toMatch(/\[世界\].*hello/);
    expect(shown()).toMatch(/\[公会\].*guild news/);
    expect(shown()).not.toContain('forged');
    await tap(`${PANEL}/n3/#3`);
    // The other tab leaves out the guild line and hides the send button, so nothing can be written
    // there.
    expect([shown().includes('guild news'), game.find(`${PANEL}/n9`)!.visible]).toEqual([false, false]);
    // The panel stays open on this tab, because the chat tests below start from it.
    await tap(`${PANEL}/n3/#1`);
  });

  test("item links open a tip; the market's own notices ask before buying, whatever else isn't asked again", async () => {
    // Both calls are stubbed, so following a link opens no tip window and buys nothing, while the
    // arguments are still recorded.
    const tips = vi.spyOn(moduleLoader(), 'showItemTips').mockImplementation(() => {});
    const buy = vi.spyOn(GameService.trade, 'reqBuyInfo').mockImplementation(() => {});
    const links =
      "[color=#ff00c6] <a href='event:showTip|171004|5|0|0'>[x]</a>[/color]<a href='event:buytrade|8|2|30|171004'>y</a>";
    // One link may span several runs of the parsed line, each with the same style, so the set
    // makes sure that it is followed once.
    const followAll = async () => {
      const field = game.find<UIRichText>(`${PANEL}/n12/n1/#0/n0`)!;
      const followed = new Set(parseMarkup(field.text).map(({ style }) => style.link));
      for (const link of followed) if (link) field.emit(Ev.LINK, link);
      await game.advance(300);
    };
    // The list is shared by the whole client, so its values are copied before all of them are set
    // to true, which stands for every prompt having been silenced. They are written back into the
    // same array after the purchase is confirmed.
    const wasSilenced = [...DefConst.ALERT_LIST];
    DefConst.ALERT_LIST.fill(true);
    await set('city.strangerSays', 'ann', 2, links);
    await followAll();
    // The same two links come from a player first. The item link opens its tip, but the purchase
    // link brings up no prompt, since it does not come from the market.
    expect(tips).toHaveBeenCalledExactlyOnceWith(1, { entry: '171004', quality: '5', t1: '0', t2: '0' }, -1);
    expect(shown()).not.toContain('是否确定花费30点券');
    await tap(`${PANEL}/n3/#3`);
    await set('city.marketSays', links);
    await followAll();
    // From the market, the prompt appears although every prompt is silenced, and nothing is bought
    // before it is confirmed. It also offers no box for silencing it.
    expect([shown().includes('是否确定花费30点券'), buy.mock.calls]).toEqual([true, []]);
    expect(shown()).not.toContain('本次登录不再提醒');
    await tap('Alert/btn1');
    Object.assign(DefConst.ALERT_LIST, wasSilenced);
    await tap(`${PANEL}/n3/#1`);
    // The link reads 8, 2, 30, 171004: the first two are handed over in swapped order, and the 30
    // is the price that the prompt named.
    expect(buy).toHaveBeenCalledExactlyOnceWith('2', '8');
  });

  // The parts may be unknown ids, names that exist on every object, empty, out of range or not
  // numbers. Just the unknown item 7 may leave an error in the log, and taking it out leaves the
  // log empty for the tests that follow.
  test('forged numbers in an item link break no tip', async () => {
    for (const item of ['7|1|0|0', '__proto__|1', '', '320501|99|0|0', '320501|6|-1|1e99|x|y'])
      followLink(`showTip|${item}`);
    followLink('showTip');
    await game.advance(500);
    // The table logs the lookup of an unknown item.
    expect(game.errors.splice(0)).toEqual([expect.stringContaining('goods表没有这个物品 7')]);
    expect(shown()).toContain('魔王的獠牙');
    await game.play(() => touch({ x: 1200, y: 400 }));
  });

  test('a line takes a few rows, however many it brings, and players send no line breaks', async () => {
    await tap(`${PANEL}/n3/#3`);
    // The text brings 198 line breaks, so a row that drew them all would be far taller than the
    // limit of 250.
    await set('city.marketSays', `tall${'\nwall'.repeat(198)}`);
    expect(game.find(`${PANEL}/n12/n1/#1`)!.height).toBeLessThan(250);
    await tap(`${PANEL}/n3/#1`);
    // The same breaks from a player are not shortened: the whole line is left out.
    await set('city.strangerSays', 'ann', 2, `forged${'\n'.repeat(50)}`);
    expect(shown()).not.toContain('forged');
  });

  test('command lines are never sent', async () => {
    const sent = watchRequests();
    const input = game.find<UIInput>(`${PANEL}/n7`)!;
    const left: string[] = [];
    for (const text of ['.debugging_switch', '.debugging_switch 1', '.zymp 1', 'so ##@@ long']) {
      input.text = text;
      await tap(`${PANEL}/n9`);
      left.push(input.text);
    }
    // What remains in the field tells how a line was taken: an emptied field means it was
    // accepted, and a text that is still there was turned down.
    expect(left).toEqual(['.debugging_switch', '', '', 'so ##@@ long']);
    expect(sent(1902)).toEqual([{ channel: 2, name: '', msg: '.zymp 1', flag: false }]);
    expect([GConst.DEBUGGING_SWITCH, game.find(PANEL)]).toEqual([true, null]);
    // The second line switched this on for the whole client, and restoring the mocks does not
    // reset a plain field.
    GConst.DEBUGGING_SWITCH = false;
  });
});

test('stamina gets dearer until it is sold out', async () => {
  await set('player.has', { ingot: 1000, tili_check_cishu: 0 });
  const stamina = me().dxc_tili;
  await tap('NewMainCity/huobi/btn_add');
  const buyButton = game.find<UIButton>('TiliPanel/n5')!;
  const titles: string[] = [];
  // The second condition ends the loop if the button should fail to lock, so the test fails on its
  // list of prices and does not hang.
  while (buyButton.enabled && titles.length < 9) {
    titles.push(buyButton.title);
    await tap('TiliPanel/n5');
  }
  expect(titles).toEqual([25, 50, 50, 100, 100].map((price) => `${price}源初石`));
  // The five purchases cost 25 + 50 + 50 + 100 + 100 = 325, which leaves 675 of the 1000 stones,
  // and each brings 20 stamina.
  expect([buyButton.title, me().dxc_tili - stamina, game.sees('675')]).toEqual(['已售罄', 100, true]);
  const onClose = vi.fn();
  moduleLoader().held.get('TiliPanel')!.setMessage(onClose);
  await game.play(() => touch({ x: 100, y: 360 }));
  expect([onClose.mock.calls.length, game.find('TiliPanel'), game.find('NewMainCity')!.visible]).toEqual([
    1,
    null,
    true,
  ]);
});

test('stamina that was bought as the line broke has its place in the count and the next price', async () => {
  await set('player.has', { tili_check_cishu: 0, dxc_tili: 10 });
  await tap('NewMainCity/huobi/btn_add');
  const { player } = game;
  // The purchase is made by the callback and not by a tap, so the open window learns of it through
  // the reconnection alone. One purchase in the count makes the next price the second one, 50.
  await reconnect(game, 'test', () => player.set({ tili_check_cishu: 1, dxc_tili: 30 }));
  expect(game.find<UIButton>('TiliPanel/n5')!.title).toBe('50源初石');
  expect(shown()).toContain('30/');
  await tap('TiliPanel/n7');
});

test('the currency bar of a window follows stamina', async () => {
  await game.open('fuli', 0);
  // Both values are set while the window is open, so the bar has to follow each change and cannot
  // rely on what it read when it opened.
  for (const stamina of [77, 78]) {
    await set('player.has', { dxc_tili: stamina });
    await game.advance(200);
    expect(shown()).toContain(`${stamina}/`);
  }
  moduleLoader().closeAllWindow();
  await game.advance(400);
});

test('a bulletin pays for a rating once', async () => {
  vi.spyOn(OtherUtil, 'openBrowserByNotice').mockImplementation(() => {});
  const [sent, stones] = [watchRequests(), me().ingot];
  moduleLoader().showHomeBulletin(16);
  const rateButton = game.find<UIButton>('HomeBulletinWin/n11')!;
  await tap('HomeBulletinWin/n11', 2000);
  // This second tap falls into the five seconds that a rating takes and does nothing, which is why
  // the title is still the same after four seconds.
  await tap('HomeBulletinWin/n11', 2000);
  expect(rateButton.title).toBe('评价一下');
  await game.advance(1000);
  await game.tap('HomeBulletinWin/n11');
  // This tap comes less than a second after the last and is dropped, so one claim is sent. The
  // wait of 1100 ms then outlasts that gap, or the tap that closes the window below would be
  // dropped too.
  await tap('HomeBulletinWin/n11', 1100);
  expect(sent(1425)).toEqual([
    { type: 3, id: 16 },
    { type: 2, id: 16 },
  ]);
  expect(me().ingot).toBe(stones + 100);
  const next = vi.spyOn(use('MainPopUpMgr').I, 'nextPopUp');
  await game.tap('HomeBulletinWin/n25');
  expect(next).toHaveBeenCalled();
  moduleLoader().showHomeBulletin(16);
  // The reopened window takes its state from the notice list of the client, which by now has the
  // reward as paid.
  expect([rateButton.title, rateButton.grayed]).toEqual(['已领取', true]);
  moduleLoader().closeHomeBulletin();
});

test('a bulletin also pays for a rating that the line broke before', async () => {
  vi.spyOn(OtherUtil, 'openBrowserByNotice').mockImplementation(() => {});
  // The test before has claimed this notice. Its record is set back on the server, and the request
  // below brings the client's list in line with it.
  Object.assign(noticeStates(game.player)[16]!, { log2: 0, reward: 0 });
  GameService.copy.req1425(0, 0);
  await game.advance(300);
  moduleLoader().showHomeBulletin(16);
  // The line is cut before the button is tapped, so the report that the player went to rate has no
  // connection to travel on. The wait of 5100 ms lets the rating finish meanwhile.
  game.player.session!.close();
  await tap('HomeBulletinWin/n11', 5100);
  await reconnect(game);
  // Read after the reconnection, so the difference is the reward of the one tap below.
  const stones = me().ingot;
  await tap('HomeBulletinWin/n11');
  expect(me().ingot).toBe(stones + 100);
  moduleLoader().closeHomeBulletin();
});

test('pushed gifts show in order, and unknown ones are passed over', async () => {
  const pay = vi.spyOn(PayUtil, 'callPay').mockReturnValue(true);
  // The id 4 has no launch row. Passing the first gift must therefore land on the third, which has
  // no time limit and so hides the countdown.
  moduleLoader().showLibaoTuisongWin([1101, 4, 1102]);
  await game.advance(500);
  expect(shown()).toContain('后礼包消失');
  await tap('LiBaoTuiSongWin/n0');
  expect([game.sees('绯月的舞鞋'), shown().includes('后礼包消失')]).toEqual([true, false]);
  // The payment of another offer is under way.
  Payment.beginPayment(1101, '', 6);
  // While a payment is open the tap neither starts another nor moves on, so the same gift is still
  // there once that payment has ended. Buying it then closes the window, as it is the last.
  await tap('LiBaoTuiSongWin/n11');
  expect([pay.mock.calls, game.sees('绯月的舞鞋')]).toEqual([[], true]);
  Payment.endPayment();
  await tap('LiBaoTuiSongWin/n11');
  expect([pay.mock.calls, game.find('LiBaoTuiSongWin')]).toEqual([[[1102]], null]);
});

test('the service pop-up saves its code on a long press, and remembers the ticked box', async () => {
  const save = vi.spyOn(OtherUtil, 'saveImageWithUrl').mockImplementation(() => {});
  const sent = watchRequests();
  use('MainPopUpMgr').I.showChatPopUpWin_2(2);
  await game.advance(300);
  const { x, y } = game.find('ChatPopUpWin_2/n5')!.toGlobal({ x: 50, y: 50 });
  // The press has to last about a second: 900 ms save nothing, 1100 ms save the picture once.
  for (const held of [900, 1100]) {
    stage.touch('begin', 1, x, y);
    await game.advance(held);
    stage.touch('end', 1, x, y);
    await game.advance(300);
  }
  // A slow device draws one frame while the finger taps.
  stage.touch('begin', 1, x, y);
  // The clock jumps by 1500 ms in a single frame. That is longer than a long press, yet it must
  // count as a tap, so the picture is still saved just once.
  game.clock.tick(game.clock.now + 1500);
  stage.touch('end', 1, x, y);
  expect(save).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/pld\d\.png/));
  await tap('ChatPopUpWin_2/n6');
  await tap('ChatPopUpWin_2/n3');
  // Closing with the box ticked sends 12721 with the kind of this pop-up, 3.
  expect([sent(12723), sent(12721), game.find('ChatPopUpWin_2')]).toEqual([[{ type: 3 }], [{ type: 3 }], null]);
});

test.each([
  ['an unlock', () => moduleLoader().setUnlockWin(2), () => moduleLoader().hideUnlockWin()],
  ['a new level', () => moduleLoader().showlevel(1, 2), () => moduleLoader().hidelevel()],
])('%s is heard', async (_, open, close) => {
  const { I, POPUP_WIN_EFFECT } = use('GameSoundManager');
  const heard = vi.spyOn(I, 'playSND');
  await game.advance(100);
  open();
  // The sound is checked before the clock moves on, so it has to start together with the window.
  // Other sounds may be played as well.
  expect(heard.mock.calls.map(([id]) => id)).toContain(POPUP_WIN_EFFECT);
  close();
  await game.advance(500);
});

test('an unlock closes by a tap beside its picture and text, and is acknowledged once', async () => {
  const sent = watchRequests();
  moduleLoader().setUnlockWin(2);
  await game.advance(500);
  expect(game.sees('召唤新的同伴。')).toBe(true);
  // These two points lie on the picture and on the text. Tapping them leaves the window open and
  // acknowledges nothing; the tap at the side does both.
  for (const y of [320, 555]) await game.play(() => touch({ x: 640, y }));
  expect([!!game.find('UnlockWin'), sent(1000)]).toEqual([true, []]);
  await game.play(() => touch({ x: 100, y: 320 }));
  expect([game.find('UnlockWin'), sent(1000)]).toEqual([null, [{ id: 2 }]]);
});

test('of several new features, each is presented as soon as the one before has been seen', async () => {
  // The server's list maps a feature to 0 while it is new and to 1 once it has been seen. With
  // both at 0 feature 2 comes first, and feature 6 follows as soon as 2 is marked.
  for (const [states, text] of [
    [{ 2: 0, 6: 0 }, '召唤新的同伴。'],
    [{ 2: 1, 6: 0 }, '把材料换成想要的东西。'],
  ] as const) {
    await set('hub.tell', 1000, { list: states });
    await game.advance(500);
    expect(game.sees(text)).toBe(true);
    await game.play(() => touch({ x: 100, y: 320 }));
  }
});

test('a finger that never rests closes one new feature after the other', async () => {
  const sent = watchRequests();
  await game.advance(500);
  for (const states of [
    { 2: 0, 6: 0 },
    { 2: 1, 6: 0 },
  ]) {
    await set('hub.tell', 1000, { list: states });
    // The finger comes down 150 ms after the list arrives and lifts 60 ms later, much sooner than
    // in the test above, and each such tap must still close exactly one feature.
    await game.advance(150);
    stage.touch('begin', 1, 100, 320);
    await game.advance(60);
    stage.touch('end', 1, 100, 320);
  }
  expect(sent(1000)).toEqual([{ id: 2 }, { id: 6 }]);
});

test('an earned level shows, and goes by itself', async () => {
  // The amount grows with the square of the current level, because earlier tests may have raised
  // it: at level 3 it is 80 + 180 = 260.
  await set('city.earns', 80 + 20 * me().level ** 2);
  expect(game.sees('等级提升')).toBe(true);
  await game.advance(2600);
  expect(game.find('LevelupView')).toBeNull();
});

test('a second rare item restarts the toast', async () => {
  for (let items = 0; items < 2; items++) {
    moduleLoader().showRareItem({ entry: 171004, quality: 6 });
    // The second item arrives 1900 ms after the first, and the toast is still fully opaque 1900 ms
    // after that. A toast that kept its first timing would be gone by then, as it ends within 2700
    // ms of the last item.
    await game.advance(1900);
    expect(game.find('GetItemPanel')?.alpha).toBe(1);
  }
  await game.advance(800);
  expect(game.find('GetItemPanel')).toBeNull();
});

test('rare loot is announced as it is found, not as it is taken off after a reload', async () => {
  const loot = (id: number) => ({ id, entry: 320601, num: 1, quality: 6, is_dxc: 1 }) as never;
  const [worn, bag, removed, added] = [0, 9, 0, 1];
  // Taking the piece off is reported first for the worn page and then for the bag. The first
  // report makes its id known, so the second is no find; the piece with id 2 was not seen before
  // and is announced.
  GameService.bag.notify('', 1711, worn, removed, 10001001, loot(1));
  GameService.bag.notify('', 1711, bag, added, undefined, loot(1));
  await game.advance(100);
  expect(game.find('GetItemPanel')).toBeNull();
  GameService.bag.notify('', 1711, bag, added, undefined, loot(2));
  await game.advance(100);
  expect(game.find('GetItemPanel')).not.toBeNull();
  // Lets the toast run out, so it does not lie over the windows of the next tests.
  await game.advance(4000);
});

test('the floating city says why a card is locked, and follows the dispatch dot', async () => {
  const { level } = me();
  await set('player.has', { level: 12 });
  await game.open('fukongcheng', 0);
  await tap('fukongcheng/n5/#0/n0');
  expect(shown()).toContain('达到15级后开启');
  // The value is raised and then cleared, so the dot has to go as well as come. Changing the value
  // is followed by the event, which is what the window listens for.
  for (const value of [1, 0]) {
    GameService.myDetail.redP.redPChange(DefConst.RP_JIAYUAN, value);
    GEvent.event.notifyEvent(GEvent.PAIQIAN_REDPOINT);
    expect(hasDot('fukongcheng/n5/#1')).toBe(value === 1);
  }
  await tap('fukongcheng/n6');
  await set('player.has', { level });
});

test('the floating city leads to the dream shop, which sells for its own currency', async () => {
  const sent = watchRequests();
  await game.open('fukongcheng', 0);
  // The same card that was locked at level 12 in the test before; it opens because that test gave
  // the player's level back.
  await tap('fukongcheng/n5/#0/n0');
  await game.until(() => moduleLoader().getIsCurrWin('shop'), 'the stores open');
  await game.advance(500);
  const goods = game.find<UIList>('Shop_MWin/view_layer/#0/list')!;
  expect([sent(1755), goods.numItems > 0]).toEqual([[{ type: 4 }], true]);
  await tap('btn_back');
});

test('the hub comes back under an open chat', async () => {
  moduleLoader().showChatPanel();
  await game.open('fukongcheng', 0);
  await tap('fukongcheng/n6');
  expect(['NewMainCity', 'NewChatPanel'].map((name) => game.find(name)?.visible)).toEqual([true, true]);
  moduleLoader().hideChatPanel();
});

test('the contest counts down to zero, then has ended', async () => {
  await game.open('mainuiCtime');
  await set('hub.tell', 3714, { start: 50, end: 1 });
  const texts = [];
  // The wait sits in the step of the loop, so the first text is read before the clock moves and
  // each further one a second later.
  for (let second = 0; second < 3; second++, await game.advance(1000))
    texts.push(game.find<UIRichText>('MainuiCounttime/ctitle')!.text);
  expect(texts).toEqual(['00:01', '00:00', '已结束']);
  await tap('MainuiCounttime/btn_close');
});
