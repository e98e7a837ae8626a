/*
 * Checks how the client talks to the native shell around it, and the addresses, version checks and
 * channel login built beside that. A fake Android shell offers plain functions on the page, a fake
 * iOS shell offers message handlers, and both note their calls in one list. Answers that come
 * later are played by calling page.callJS with JSON text. Shells, platform and launch values are
 * shared, so they are reset around each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { hasListener } from '@/engine/events';
import { Http } from '@/engine/Http';
import { setRandom } from '@/engine/random';
import { stage } from '@/engine/stage';
import '../page/bridge';
import { page } from '../page/values';
import { ConfigUtil } from './ConfigUtil';
import { ZipPacks } from './ZipPacks';

const info = WebParamInfo.getInfo();
let calls: unknown[][];

/** A shell that notes its calls and answers each with that value. */
function putShell(kind: 'android' | 'ios', names: readonly string[], result?: unknown): void {
  // Setting up one shell removes the other, so a test can change sides halfway through.
  info.releaseType = kind === 'ios' ? 'ios' : 'ml';
  const note =
    (name: string) =>
    (...values: unknown[]) => {
      calls.push([name, ...values]);
      return result;
    };
  page.Q4SDK = kind === 'android' ? Object.fromEntries(names.map((name) => [name, note(name)])) : undefined;
  const handlers = Object.fromEntries(names.map((name) => [name, { postMessage: note(name) }]));
  page.webkit = kind === 'ios' ? { messageHandlers: handlers } : undefined;
}

/**
 * True while ConfigUtil still waits for a message from the shell; the tests use it to see that no
 * listener is left behind.
 */
const listens = () => hasListener(stage, 'callJSEvent', ConfigUtil.callJsEvt, ConfigUtil);

beforeEach(() => {
  calls = [];
  page.stage = stage;
  info.debug = 0;
});
afterEach(() => {
  page.Q4SDK = page.webkit = undefined;
  info.releaseType = '';
  WebParamInfo.VER_HaiWai = false;
  PlatFromConst.CURRENT_PLATFORM = '';
  vi.unstubAllGlobals();
});

const NAMES = ['cdnPacket', 'unZip', 'id_version'];
// An iOS handler takes a single value. One argument goes as plain text, several go as JSON under
// their names, with each value turned into text (4 becomes "4"). In the last case the second x
// doesn't replace the first, and the value with an empty name is dropped.
test.each<[string, unknown[], string[] | null, string]>([
  ['nothing', [], null, 'paramIOS'],
  ['one value, whatever its name', [5], ['a', 'b'], '5'],
  [
    'values by name',
    ['lg/1.zip', 'assets/1', 4],
    NAMES,
    '{"cdnPacket":"lg/1.zip","unZip":"assets/1","id_version":"4"}',
  ],
  ['the first value when the names are missing', ['a', 'b', 'c'], null, 'a'],
  ['the first of two equal names', ['1', '2', '3'], ['x', 'x', ''], '{"x":"1"}'],
])('iOS gets %s', (_, args, names, wanted) => {
  putShell('ios', ['startResZip']);
  ConfigUtil.call_SDK_func('startResZip', args, names);
  expect(calls).toEqual([['startResZip', wanted]]);
});

// Seven arguments give 0 and never reach the shell, so only the first call is noted.
test('Android takes six arguments at most', () => {
  putShell('android', ['x'], 'done');
  expect(ConfigUtil.call_SDK_func_android('x', [1, 2, 3, 4, 5, 6])).toBe('done');
  expect(ConfigUtil.call_SDK_func_android('x', [1, 2, 3, 4, 5, 6, 7])).toBe(0);
  expect(calls).toHaveLength(1);
});

// Android returns its result at once, and it is put into the event object under the name hasRes,
// beside the arguments. On iOS the callback waits for a message of the same event name and gets
// the arguments as a third parameter.
test('a call with a result is answered the same way on both shells', () => {
  const back = vi.fn();
  const ask = () => ConfigUtil.call_SDK_withRet('hasResZip', ['lg/1.zip'], 'hasRes', back, null, 'mine');
  putShell('android', ['hasResZip'], '12');
  expect(ask()).toBe(true);
  expect(back).toHaveBeenLastCalledWith({ event: 'hasResZip', args: ['lg/1.zip'], hasRes: '12' }, 'mine');

  putShell('ios', ['hasResZip']);
  ask();
  expect(back).toHaveBeenCalledTimes(1);
  // An empty object, text that is no JSON and another event must neither reach the callback nor
  // end the waiting.
  page.callJS!('{}');
  page.callJS!('no JSON');
  page.callJS!('{"event":"other"}');
  expect([back.mock.calls.length, listens()]).toEqual([1, true]);
  page.callJS!('{"event":"hasResZip","hasRes":"true"}');
  expect(back).toHaveBeenLastCalledWith({ event: 'hasResZip', hasRes: 'true' }, 'mine', ['lg/1.zip']);
  expect(listens()).toBe(false);
});

// One callback waits for each message name: second takes the place of first, and the repeated
// answer finds nobody.
test('a later answer reaches who waits for it last, once; a shell without the function answers at once', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const load = (back: () => void) =>
    ConfigUtil.call_SDK_withBackMsg('startResZip', ['lg/1.zip'], 'zipCompleted', back, null);
  putShell('android', ['startResZip']);
  load(first);
  load(second);
  page.callJS!('{"event":"zipCompleted","zipFailed":""}');
  page.callJS!('{"event":"zipCompleted","zipFailed":""}');
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls).toEqual([[{ event: 'zipCompleted', zipFailed: '' }, undefined, ['lg/1.zip']]]);

  load(first);
  // releaseMsg drops the waiting callback without calling it.
  ConfigUtil.releaseMsg('zipCompleted');
  expect(listens()).toBe(false);
  putShell('android', []);
  // The call reports false and answers straight away, with no result field and with the arguments
  // in second place. This is the only call that first ever gets.
  expect(load(first)).toBe(false);
  expect(first.mock.calls).toEqual([[{ event: 'zipCompleted' }, ['lg/1.zip']]]);
});

const MAPS = ['downMap', 'gameMapLevel', 'deleteMap'];
const ALL = ['startResZip', 'hasResZip', 'delResZip'];
// A set counts only when all three of its functions exist, so one missing function means state 0.
// A shell with both sets is treated as one for maps.
test.each([
  ['no functions', [], 0, ''],
  ['functions for maps', MAPS, 1, 'snd map'],
  ['functions for all kinds', ALL, 2, 'snd ske eff avt map ini'],
  ['both sets', [...ALL, ...MAPS], 1, 'snd map'],
  ['one function short', ALL.slice(1), 0, ''],
])('packs of a shell with %s', (_, names, state, kinds) => {
  // A new subclass for each case: flags that the static methods set through this land on it, and
  // the next case starts from the values of ZipPacks.
  const Host = class extends ZipPacks {};
  putShell('android', names);
  Host.sdk_canzip_mdu_json(true);
  Host.checkSDK();
  const on = (['snd', 'ske', 'eff', 'avt', 'map', 'ini', 'mdu'] as const).filter((kind) => Host[`sdk_canzip_${kind}`]);
  // Asking the shell only finds out what is possible. Packs are switched on by start_sdkzip, and
  // only if the state is above 0, while sdkzip_init becomes true in any case.
  expect([Host.state_sdk, on.join(' '), Host.resExtra_start]).toEqual([state, kinds, false]);
  Host.start_sdkzip();
  expect([Host.resExtra_start, Host.sdkzip_init]).toEqual([state > 0, true]);
});

// The early start does find out state 2, but resExtra_start stays false, and a second start
// doesn't change that.
test('packs that are started before anybody asked the shell stay off', () => {
  const Host = class extends ZipPacks {};
  putShell('android', ALL);
  Host.start_sdkzip();
  Host.start_sdkzip();
  expect([Host.resExtra_start, Host.state_sdk]).toEqual([false, 2]);
});

// Only the end of each address is compared, so the server's base plays no part. The cases show the
// defaults (an empty platform becomes my) and the encoding: a&b becomes a%26b, and a space becomes
// %20.
test.each([
  ['last server of 42', () => ConfigUtil.getLastServer('', 42), 'get10033?pf=my&uid=42&bs=qq3&r=0.5'],
  [
    'last server on a platform',
    () => ConfigUtil.getLastServer('a&b', 42, 7, 'x'),
    'get10033?pf=a%26b&uid=42&serverid=7&bs=x&r=0.5',
  ],
  ['new role', () => ConfigUtil.logCreate(undefined, 42, 7), 'get10040?bs=qq&uid=42&server_id=7&r=0.5'],
  [
    'login',
    () => ConfigUtil.getLoginToServer('my', 'a b', 'p&q', 1),
    'playerland?pf=my&user_id=a%20b&password=p%26q&type=1&r=0.5',
  ],
  ['sound', () => ConfigUtil.getSoundUrl('jiemian11'), 'sound_korvanil/jiemian11.mp3'],
])('address: %s', (_, build, wanted) => {
  setRandom(() => 0.5);
  expect(build().endsWith(`/${wanted}`)).toBe(true);
  setRandom(Math.random);
});

test('the version of an iOS device', () => {
  const agent = 'Mozilla/5.0 (iPhone; CPU iPhone OS 14_2_1 like Mac OS X)';
  vi.stubGlobal('navigator', { userAgent: agent });
  info.releaseType = 'ios';
  expect([ConfigUtil.getIOSVersion(), ConfigUtil.isIOS14()]).toEqual(['14.2.1', true]);
  // With debug on, the answer is false although the device is the same.
  info.debug = 1;
  expect(ConfigUtil.isIOS14()).toBe(false);
});

// The file's iosCanPay is taken over only if its CDNVersion matches the running gVer, 12. For 13,
// or for text that can't be parsed, the value set before stays.
test.each([
  ['{"iosCanPay":false,"CDNVersion":"12"}', false],
  ['{"iosCanPay":false,"CDNVersion":"13"}', true],
  ['no JSON', true],
])('a mini-game may sell: %s', async (text, wanted) => {
  info.iosCanPay = true;
  vi.stubGlobal('myApi', { channelUID: 'wx' });
  vi.stubGlobal('gVer', 12);
  Http.transport = async () => ({ ok: true, status: 200, text, bytes: new Uint8Array(0) });
  ConfigUtil.isIosCanPay();
  // A timer runs after all pending promise steps, so the answer has been handled by then.
  await new Promise((resolve) => setTimeout(resolve));
  expect(info.iosCanPay).toBe(wanted);
  Http.transport = null;
});

test('the channel kit logs in, and its answers reach the client', () => {
  const heard: unknown[] = [];
  stage.on('getQuickLogin', (event) => heard.push(event));
  const answer = { status: true, data: { uid: 'u1' } };
  const pay = vi.fn();
  page.QuickSDK = {
    login: (done: (answer: object) => void) => done(answer),
    setSwitchAccountNotification() {},
    pay,
  } as never;
  ConfigUtil.loginQuick();
  // The event carries the kit's whole answer, not just its data.
  expect(heard).toEqual([{ data: answer }]);
  page.payQuick!('o1', 'u1', 305, '礼包', '6.0', 9, '勇者', 6, 'x;y', '一服');
  // The kit gets one JSON text, compared here character by character, so the order of the fields
  // matters too. The name of the goods fills both subject and desc, while userLevel, count and
  // quantifier come from no argument.
  expect(pay.mock.calls[0]![0]).toBe(
    '{"uid":"u1","userRoleId":9,"userRoleName":"勇者","userServer":"一服","userLevel":1,"cpOrderNo":"o1","amount":"6.0",' +
      '"count":1,"quantifier":"元宝","subject":"礼包","desc":"礼包","extrasParams":"x;y","goodsId":305,"serverId":6}',
  );
  page.QuickSDK = undefined;
});
