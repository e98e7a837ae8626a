/*
 * Drives purchases from a tap on a price to what shells, partner pages and the operator receive,
 * and checks how long a payment blocks the next. Registry, HTTP and clock are replaced by fakes:
 * calls collects tips and what hosts are given, asked collects the requests, and answers holds the
 * replies by the last part of the path. The classes under test keep static state, so beforeEach
 * and afterEach put back what tests change. Most tests start a payment, let the promises run with
 * settle, then compare calls or the lock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { Http } from '@/engine/Http';
import { setRandom } from '@/engine/random';
import { stage } from '@/engine/stage';
import '..';
import { GConst } from '../const/GConst';
import { GameEvent } from '../events/GameEvent';
import { GameEventDispatcher } from '../events/GameEventDispatcher';
import { LoadConst } from '../launch/LoadConst';
import { PlatFromConst } from '../launch/PlatFromConst';
import { page } from '../launch/page';
import { WebParamInfo } from '../launch/WebParamInfo';
import { CSSocket } from '../net/CSSocket';
import { OtherUtil } from '../OtherUtil';
import { provide } from '../registry';
import { GameService } from '../services/GameService';
import { discounted } from './amounts';
import { Payment } from './Payment';
import { PayUtil } from './PayUtil';

/**
 * The same object that the code under test reads, so a test changes launch parameters by assigning
 * to it. START is a copy from before the first test.
 */
const info = WebParamInfo.getInfo();
const START = { ...info };
/**
 * 305 is paid with money at once, 30 is a pack that coupons can pay, and 9 has a type that can't
 * be bought. Id 1, used below, has no row. The price "7" is text to take the parsing along, and
 * product3_id is empty for the Huawei test.
 */
const ROWS: Record<number, object> = {
  305: {
    type: 1,
    money: '7',
    money1: "4.99'USD",
    beizhu: '月卡',
    product1_id: 'tw',
    product2_id: 'cn',
    product3_id: '',
  },
  30: { type: 0, money: 30, money1: "4.99'USD", beizhu: '礼包' },
  9: { type: 5, money: 1, beizhu: '' },
};
/**
 * Lets fakes with just a few members stand where the registry wants whole classes.
 */
const as = (value: object) => value as never;

let clock: ManualClock;
let coupons: number;
let overseas: boolean;
let mapType: number;
let calls: unknown[][];
let asked: { path: string; text: string }[];
/**
 * Outlives the single test: beforeEach renews only getOrder, so a test sets the other answers it
 * depends on.
 */
const answers: Record<string, string> = {};
const windows: unknown[] = [];

beforeEach(() => {
  clock = setClock(new ManualClock());
  // Lifts a lock left by the previous test. Without a result it shows no tip, so it can run before
  // the fake alert is provided.
  Payment.endPayment();
  [coupons, overseas, mapType, calls, asked] = [0, false, 6, [], []];
  windows.length = 0;
  // The fakes read coupons, overseas and mapType when they are called, so a test can change these
  // variables halfway.
  provide({
    ConfigUtil: as({ isHaiwai: () => overseas }),
    LocalConfig: as({ mPay: { getPayid: (id: number) => ROWS[id] }, getMapData: () => ({ type: mapType }) }),
    SystemAlert: as({ showTip: (text: string) => calls.push(['tip', text]) }),
    _SceneService: as(
      class {
        mySceneInfo = { sceneid: 2 };
      },
    ),
    _BagService: as(
      class {
        getItemcountByGoodsBaseid = () => coupons;
      },
    ),
    Win_CouponPay: as(
      class {
        setData = (id: number) => windows.push(id);
        initEvent() {}
        show() {}
      },
    ),
  });
  // START comes first to undo changes by the previous test; the fixed values then win over it.
  Object.assign(info, START, {
    uid: 'u100',
    hefu_serverid: 12,
    select_serverid: 6,
    select_servername: '一服',
    debug: 0,
  });
  Object.assign(GameService.myDetail.myDetail, { name: 'Hero', level: 30, server: 0 });
  // Differs from uid "u100", so the expected texts show which of the two ids a host gets.
  GConst.myId = 77;
  LoadConst.IS_CONNECTING = true;
  answers.getOrder = '{"result":0,"order":"o1"}';
  Http.transport = async (url, { body }) => {
    const { pathname, search } = new URL(url);
    const path = pathname.slice(pathname.lastIndexOf('/') + 1);
    // Records the body or, where there is none, the query, decoded so that the tests can compare
    // plain text.
    asked.push({ path, text: decodeURIComponent(String(body ?? search)) });
    // A path without an entry counts as a failed request, whatever the status says; deleting an
    // entry is how a test makes a request fail.
    return { ok: path in answers, status: 200, text: answers[path] ?? '', bytes: new Uint8Array(0) };
  };
  // Replaced by a note in calls, which the app tests expect right after the order is handed over.
  vi.spyOn(CSSocket.getInstance(), 'sendData_later').mockImplementation(() => void calls.push(['heartbeat pauses']));
});
// The page, the channel and the transport are shared by all tests, so what one has set must not
// reach the next.
afterEach(() => {
  Http.transport = null;
  page.Q4SDK = page.webkit = page.payQuick = undefined;
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.CURRENT_USE_CHANNEL = '';
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * A real timer, which the manual clock doesn't hold up: promise steps that are already waiting run
 * before it fires.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values]);
/**
 * Sets both channel values, since the code reads the one in some places and the other elsewhere.
 */
function onChannel(releaseType: string, channel: string): void {
  info.releaseType = releaseType;
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.CURRENT_USE_CHANNEL = channel;
}

// 7 × 0.5 is 3.5 and rounds up to 4. 100 × 0.55 comes out a trace above 55 in binary, which
// without the correction would round up to 56. The factor 0.01 is an amount in itself, not a
// discount.
test.each([
  [7, 0.5, 4],
  [7, 1, 7],
  [7, 0.01, 0.01],
  [100, 0.55, 55],
  [4.99, 0.8, 4],
])('a price of %d times %d is %d', (price, factor, wanted) => expect(discounted(price, factor)).toBe(wanted));

// Id 1 has no row and so costs 100. Overseas the price comes from "4.99'USD", cut at the
// apostrophe.
test('prices', () => {
  expect([PayUtil.getGoodsMoney(305), PayUtil.getGoodsMoneyNum(305), PayUtil.getCurrency()]).toEqual(['¥ 7', 7, 'CNY']);
  expect([PayUtil.getGoodsMoney(1), PayUtil.getGoodsMoneyNum(1)]).toEqual(['¥ 100', 100]);
  overseas = true;
  expect([PayUtil.getGoodsMoney(305), PayUtil.getCurrency()]).toEqual(['$ 4.99', 'USD']);
});

// The pack costs 30: with 29 coupons an order is requested, with 30 the window opens instead. Ids
// 9 and 1 lead to neither, so the count of orders stays at one.
test('coupons are offered to who holds enough of them', async () => {
  coupons = 29;
  PayUtil.callPay(30);
  await settle();
  expect([windows, asked[0]]).toEqual([[], { path: 'getOrder', text: 'uid=u100&server_id=6&pay_id=30&amount=30' }]);
  coupons = 30;
  PayUtil.callPay(30);
  PayUtil.callPay(9);
  PayUtil.callPay(1);
  await settle();
  expect([windows, asked.filter((one) => one.path === 'getOrder').length]).toEqual([[30], 1]);
});

test('overseas too, a pack costs as many coupons as it costs yuan', async () => {
  overseas = true;
  // The loop assigns the outer variable that the fake bag reads. Measured against the dollar price
  // of 4.99, 29 coupons would already open the window; the single entry shows that yuan count.
  for (coupons of [29, 30]) PayUtil.callPay(30);
  await settle();
  expect(windows).toEqual([30]);
});

/**
 * What passThrough builds for product 305: merged server, name, user id, pay id and a fixed 1.
 */
const PASSED = '12;Hero;u100;305;1';
test.each([
  [
    'an Android app',
    'ml',
    'tap',
    `{"productId":305,"productName":"月卡","productDesc":"月卡","price":7,"ratio":"122","serverId":6,"serverName":"一服",` +
      `"roleId":77,"roleName":"Hero","roleLevel":30,"vip":0,"guild":11,"orderID":"o1","extension":"${PASSED}","currency":"CNY"}`,
  ],
  [
    'a kit channel',
    'ml',
    'code_korvanil_bilibili',
    '{"uid":"u100","userRoleId":77,"userRoleName":"Hero","userServer":"一服","userLevel":1,"cpOrderNo":"o1","amount":7,' +
      '"count":1,"quantifier":"元宝","subject":"月卡","desc":"月卡",' +
      '"callbackUrl":"http://localhost/public/index.php/index/Index/back",' +
      `"extrasParams":"${PASSED}","goodsId":305,"serverId":6}`,
  ],
])('%s gets the order', async (_, release, channel, wanted) => {
  onChannel(release, channel);
  // Turns up at the end of callbackUrl in the kit channel's order.
  info.callUrl = 'back';
  page.Q4SDK = { pay: note('pay') };
  PayUtil.callPays(305);
  await settle();
  // The order is compared as JSON text, so the sequence of its fields matters as well as their
  // values.
  expect(calls).toEqual([['pay', wanted], ['heartbeat pauses']]);
});

// The two expected names are product1_id and product2_id of row 305; which one is sold depends on
// the channel alone.
test.each([
  ['code_korvanil_ios_cht', 'tw'],
  ['code_korvanil_ios', 'cn'],
])('the iOS channel %s sells the product %s', async (channel, product) => {
  onChannel('ios', channel);
  page.webkit = {
    messageHandlers: { pay: { postMessage: (text) => calls.push([JSON.parse(String(text)).productId]) } },
  };
  PayUtil.callPays(305);
  await settle();
  expect(calls).toEqual([[product], ['heartbeat pauses']]);
});

test('a product without its name in the Huawei store is not sold, and a payment ends for a player who has left the city', async () => {
  onChannel('ml', PlatFromConst.AUTO_OPEN_SERVER_huawei);
  page.Q4SDK = { pay: note('pay'), logInitiateCheckoutEvent: note('checkout') };
  PayUtil.callPays(305);
  await settle();
  // The checkout is reported before the missing store name is noticed. The tip then comes instead
  // of a pay call, and the lock is lifted.
  expect([calls.map(([name]) => name), Payment.isUnderWay]).toEqual([['checkout', 'tip'], false]);
  calls = [];
  // Any type but that of a city will do. Here the payment ends without a tip, and not even the
  // checkout is reported.
  mapType = 1;
  PayUtil.callPays(305);
  await settle();
  expect([calls, Payment.isUnderWay]).toEqual([[], false]);
});

test('in an app no other payment begins before the shell has told the result, or 25 s have passed', async () => {
  onChannel('ml', 'tap');
  page.Q4SDK = { pay: note('pay') };
  // Taps once and returns what came of it: the text of a tip, or else the name of the call.
  // Emptying calls first also drops the tip about a cancelled payment.
  const pay = async () => {
    calls = [];
    PayUtil.callPays(305);
    await settle();
    return calls.map(([name, text]) => (name === 'tip' ? text : name));
  };
  const SOLD = ['pay', 'heartbeat pauses'];
  expect(await pay()).toEqual(SOLD);
  clock.advance(1500);
  expect(await pay()).toEqual(['请稍候……']);
  // A cancelled payment frees the way at once; only a success adds a pause.
  stage.emit('payResultEvent', { data: 'cancel' });
  expect(await pay()).toEqual(SOLD);
  // The refused tap at 24.9 s doesn't prolong the lock. At exactly 25 s it is over, since
  // isUnderWay asks for a time before the limit.
  clock.advance(24_900);
  expect(await pay()).toEqual(['请稍候……']);
  clock.advance(100);
  expect(await pay()).toEqual(SOLD);
});

const { QQ, XQXQ } = PlatFromConst;
// Each row gives the case, the channel, what to arrange and the tips expected. The QQ page gets
// its callbacks by position, success, failure, cancel, so the stubs skip the ones they don't use.
// The XQ stub emits its event while it is being called, which works only if the listener is
// already there.
test.each<[string, string, () => void, string[]]>([
  [
    'the QQ page reports success',
    QQ,
    () => vi.stubGlobal('tentcentPaySuc', (paid: () => void) => paid()),
    ['支付成功!'],
  ],
  [
    'it reports a failure',
    QQ,
    () => vi.stubGlobal('tentcentPaySuc', (_: 0, failed: () => void) => failed()),
    ['支付失败!'],
  ],
  [
    'the player cancels there',
    QQ,
    () => vi.stubGlobal('tentcentPaySuc', (_: 0, _1: 0, off: () => void) => off()),
    ['交易取消'],
  ],
  ['a test build has no QQ page', QQ, () => void (LoadConst.IsDebugHttps = true), []],
  [
    'the XQ page reports success',
    XQXQ,
    () => vi.stubGlobal('xqgame_pay', () => stage.emit('xqgame_pay')),
    ['支付成功!'],
  ],
  ['a payment for the XQ page isn’t signed', XQXQ, () => void delete answers.get_sign, ['支付失败!']],
  ['the operator refuses to sign it', XQXQ, () => void (answers.get_sign = '{"result":1}'), ['支付失败!']],
  ['a test launch has no XQ page', XQXQ, () => void (info.debug = 1), []],
  ['the WeChat account gives no page', 'btwx', () => {}, ['支付失败!']],
])('a payment has ended when %s', async (_when, channel, arrange, tips) => {
  // A reported success would otherwise send a request to the game server.
  vi.spyOn(GameService.myDetail, 'reqQQpay').mockImplementation(() => {});
  onChannel('', channel);
  // Set before arrange runs, so that a row can delete or replace it.
  answers.get_sign = 's1;305;7.00;20240706093005;9';
  arrange();
  PayUtil.callPays(305);
  // The lock is there at once, before the order has been answered, so a quick second tap finds it.
  expect(Payment.isUnderWay).toBe(true);
  await settle();
  // Put back here because neither beforeEach nor afterEach touches it.
  LoadConst.IsDebugHttps = false;
  // A success is shown before the next payment may begin.
  clock.advance(2000);
  expect([calls.map(([, text]) => text), Payment.isUnderWay]).toEqual([tips, false]);
});

// Such an answer says neither paid nor failed, so no tip appears and only the time limit ends the
// payment.
test('a plain page whose payment got an answer that can’t be read begins no other for 25 s', async () => {
  answers.get30031b = 'Bad gateway';
  PayUtil.callPays(305);
  await settle();
  clock.advance(24_900);
  expect([calls, Payment.isUnderWay]).toEqual([[], true]);
  clock.advance(100);
  expect(Payment.isUnderWay).toBe(false);
});

// Each activation of the stage stands for a return from WeChat and asks once more. Result 1 and an
// unreadable answer change nothing, the first 0 brings the tip, and the second 0 brings no other.
test('a payment at WeChat is asked for at each return until the money is there, and never called failed', async () => {
  onChannel('', 'btwx');
  vi.spyOn(OtherUtil, 'openBrowserByNotice').mockReturnValue();
  answers.wxpay = '{"url":"https://pay"}';
  PayUtil.callPays(305);
  await settle();
  for (const answer of ['{"result":1}', 'Bad gateway', '{"result":0}', '{"result":0}']) {
    // Noted before the query, so each entry shows the state the previous answer left. The last is
    // still true because a success holds the lock for two more seconds and the clock stands still.
    calls.push([answer, Payment.isUnderWay]);
    answers.orderQuery = answer;
    stage.emit(Ev.ACTIVATE);
    await settle();
  }
  expect(calls).toEqual([
    ['{"result":1}', true],
    ['Bad gateway', true],
    ['{"result":0}', true],
    ['tip', '支付成功!'],
    ['{"result":0}', true],
  ]);
});

test('each QQ page reports its own payment, once, over a connection that is alive', async () => {
  const told = vi.spyOn(GameService.myDetail, 'reqQQpay').mockImplementation(() => {});
  // Payments of other tests still wait for a connection.
  GameEventDispatcher.instance = null;
  const beats: (() => void)[] = [];
  // Keeps the callbacks instead of calling them, so the test decides when a connection proves
  // alive. The comparison with 0 merely makes the result true.
  vi.spyOn(CSSocket.getInstance(), 'whenDone').mockImplementation((answered) => beats.push(answered) > 0);
  const pages: (() => void)[] = [];
  vi.stubGlobal('tentcentPaySuc', (paid: () => void) => pages.push(paid));
  onChannel('', QQ);
  PayUtil.callPays(305);
  await settle();
  // Just enough for the first payment to run out, so that a second can begin while the first page
  // is still open.
  clock.advance(25_000);
  PayUtil.callPays(30);
  await settle();
  clock.advance(3000);
  // Two successes from the first page lead to one question to the connection, and the second
  // payment stays under way.
  for (let times = 0; times < 2; times++) pages[0]!();
  // splice throws the waiting callback away, as if the connection had died before answering;
  // nothing has been told yet.
  expect([told.mock.calls, Payment.isUnderWay, beats.splice(0).length]).toEqual([[], true, 1]);
  GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
  beats.pop()!();
  // The report is out and the listener gone, so another connect asks nothing.
  GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
  expect([told.mock.calls, beats]).toEqual([[[305, 7]], []]);
  // With no connection up, the second page's success waits for the connect event before it asks.
  LoadConst.IS_CONNECTING = false;
  pages[1]!();
  expect(beats).toEqual([]);
  LoadConst.IS_CONNECTING = true;
  GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
  beats.pop()!();
  // Product and price are those of the second payment, although another page reported in between.
  expect(told.mock.calls[1]).toEqual([30, 30]);
});

// The launch parameters in the last column choose 9G or Tumbelo, while the kits are chosen by
// channel or release type.
test.each<[string, string, string, object]>([
  ['the kit of one partner', '', PlatFromConst.BOLTRAN, {}],
  ['the channel kit', 'qd', 'x', {}],
  ['9G', '', '', { gameid: 'g1' }],
  ['Tumbelo', '', '', { sdkappid: 's1' }],
])('%s tells no result: two seconds later the player may pay again', async (_host, release, channel, launch) => {
  vi.spyOn(GameService.myDetail, 'reqSign').mockImplementation(() => {});
  onChannel(release, channel);
  Object.assign(info, launch);
  PayUtil.callPays(305);
  await settle();
  // The 9G and Tumbelo pages open only after this answer, and the two seconds count from there.
  GameService.myDetail.parseData(3610, 1, { payid: 305, sign: 's' });
  clock.advance(1900);
  expect(Payment.isUnderWay).toBe(true);
  clock.advance(100);
  expect(Payment.isUnderWay).toBe(false);
});

test('the channel kit gets one decimal from one partner and the callback address from the others', async () => {
  page.payQuick = note('kit');
  onChannel('', PlatFromConst.BOLTRAN);
  PayUtil.callPays(305);
  await settle();
  // Ends the first payment, so that the second can begin without moving the clock.
  OtherUtil.callJsEvt_payResult({});
  onChannel('qd', 'x');
  info.code = 'code';
  PayUtil.callPays(305);
  await settle();
  const common = ['kit', 'o1', 'u100', 305, '月卡'];
  // The first partner gets "7.0" as text. The other gets the number 7 and two values more, the
  // code and the callback address.
  expect(calls).toEqual([
    [...common, '7.0', 77, 'Hero', 6, PASSED, '一服'],
    [...common, 7, 77, 'Hero', 6, PASSED, '一服', 'code', 'http://localhost/public/index.php/index/Index/'],
  ]);
});

test('a web partner gets cents, once the game server has signed the payment', async () => {
  vi.stubGlobal('pay9G', note('9G'));
  const sign = vi.spyOn(GameService.myDetail, 'reqSign').mockImplementation(() => {});
  // The factor arrives as text, as launch parameters may, and makes the amount 0.01.
  Object.assign(info, { gameid: 'g1', zhekou: '0.01' });
  PayUtil.callPays(305);
  await settle();
  expect(sign).toHaveBeenCalledWith('305', '', `30510.01${PASSED}`);
  // Carries the id of another product and must open no page; the next answer has the right id,
  // though as text.
  GameService.myDetail.parseData(3610, 1, { payid: 30, sign: 'other' });
  GameService.myDetail.parseData(3610, 1, { payid: '305', sign: 's' });
  expect(calls).toEqual([['9G', 'o1', 1, '月卡', 'g1', 77, 6, 's', PASSED]]);
  // Set through OtherUtil and read by the payment code, so both have to share one value. 19.99
  // must arrive as 1999 cents.
  OtherUtil.Pay_Money = 19.99;
  OtherUtil.pay9G(305, 's');
  expect(calls[1]![2]).toBe(1999);
});

// Whole amounts get two decimals, 6.5 keeps its one, and 6.456 is rounded to the cent.
test.each([
  [6, '6.00'],
  [6.5, '6.5'],
  [6.456, '6.46'],
])('the XQ page pays %d as %s', async (price, wanted) => {
  // Makes the random part of the order id six zeros. It is put back by hand at the end, as
  // afterEach doesn't do it.
  setRandom(() => 0);
  answers.get_sign = `s1;305;${wanted};20240706093005;9`;
  vi.stubGlobal('xqgame_pay', note('XQ'));
  OtherUtil.XQGamePay(305, price);
  await settle();
  const data = new URLSearchParams(asked[0]!.text).get('data')!.split('|');
  // By position: 1 is the pass-through text, 6 the order id with 14 digits of time and 6 random
  // ones, 7 the amount and 11 the subject.
  expect([data.length, data[1], data[6]!.length, data[7], data[11]]).toEqual([13, PASSED, 20, wanted, `305_${wanted}`]);
  expect(calls[0]![1]).toMatchObject({ game_price: wanted, subject: `305_${wanted}`, pay_sign: 's1', game_area: 12 });
  setRandom(Math.random);
});

test('a plain web page pays through the operator, and hears how it went', async () => {
  answers.get30031b = '{"result":0}';
  PayUtil.callPays(305);
  await settle();
  expect([asked[1]!.text, calls]).toEqual([
    `?mem_id=u100&amt=7&cp_order_id=o1&attach=${PASSED}`,
    [['tip', '支付成功!']],
  ]);
  answers.getOrder = 'no JSON';
  // Waits out the pause after the success; a tap before that would begin no payment.
  clock.advance(2000);
  PayUtil.callPays(305);
  await settle();
  expect(calls[1]).toEqual(['tip', '支付失败!']);
});

// The apps hear of both events, 2 for the new role and 3 for the entry. The XQ operator hears only
// of the new role, and without a channel nobody does.
test.each([
  ['ml', 'tap', ['submitGameData 77 小夜 2', 'submitGameData 77 Hero 3']],
  ['ios', 'ios', ['submitData 77 小夜 2', 'submitData 77 Hero 3']],
  ['', PlatFromConst.XQXQ, ['g1;u100;小夜;12']],
  ['', '', []],
])(
  'a new role and its later entry are reported to a channel of the build "%s" (%s)',
  async (release, channel, wanted) => {
    onChannel(release, channel);
    info.game_key = 'g1';
    const take = (name: string) => (report: unknown) => {
      // Android hands over JSON text with the number in event, iOS an object with it in type; both
      // are brought to one form.
      const { roleID, roleName, event, type } = typeof report === 'string' ? JSON.parse(report) : report;
      calls.push([`${name} ${roleID} ${roleName} ${event ?? type}`]);
    };
    page.Q4SDK = { submitGameData: take('submitGameData') };
    page.webkit = { messageHandlers: { submitData: { postMessage: take('submitData') } } };
    OtherUtil.reportRole(true, '小夜');
    OtherUtil.reportRole(false, 'Hero');
    await settle();
    const signed = asked.map(({ text }) => new URLSearchParams(text).get('data'));
    expect([...calls.flat(), ...signed]).toEqual(wanted);
  },
);

test('the end of the tutorial is reported once, and not at the login of who has long passed it', () => {
  page.Q4SDK = { logCompleteTutorialEvent: note('tutorial') };
  onChannel('ml', 'tap');
  const { myDetail } = GameService.myDetail;
  myDetail.zhanyi_win_1 = 0;
  // The second argument marks the details that come at login; the same step from 0 to 1 without it
  // is reported.
  myDetail.setDetailByJson({ zhanyi_win_1: 1 }, 1);
  expect(calls).toEqual([]);
  myDetail.zhanyi_win_1 = 0;
  myDetail.setDetailByJson({ zhanyi_win_1: 1 });
  // A further end of the tutorial, which must add no second call.
  OtherUtil.tutorialComplete();
  expect(calls.map(([name]) => name)).toEqual(['tutorial']);
});

test('reports about the role', () => {
  page.Q4SDK = { submitGameData: note('role'), logCompleteTutorialEvent: note('tutorial') };
  const report = () => {
    OtherUtil.updateRoleInfo(true, 5, 100, 77, 'Hero', 30, 6, 1);
    OtherUtil.logCompleteTutorialEvent();
  };
  onChannel('ml', '');
  // No channel is set, so nothing goes out. The iOS release and the debug launch below are held
  // back likewise, each for a reason of its own.
  report();
  onChannel('ios', 'tap');
  OtherUtil.updateRoleInfo(true, 5, 100, 77, 'Hero', 30, 6, 1);
  info.debug = 1;
  onChannel('ml', 'tap');
  report();
  expect(calls).toEqual([]);
  info.debug = 0;
  report();
  // The role report carries event 3 although it was called for a new role, since no event was
  // passed. The two reports also differ in roleID, 77 against "u100".
  expect(calls).toEqual([
    ['role', '{"roleID":77,"roleName":"Hero","serverName":"一服","roleLevel":30,"serverid":6,"event":3}'],
    ['tutorial', '{"roleID":"u100","roleName":"Hero","serverName":"一服","roleLevel":30,"serverid":6,"success":true}'],
  ]);
});
