/*
 * Checks how `HostCalls` picks a way out of the game: the Android bridge, the iOS message
 * handlers, a mini-game host or the browser. Each test stubs the globals that such a host would
 * bring, then looks at what reached them. Platform and overseas flag are statics, so the hook
 * resets them along with the stubs.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { PlatFromConst } from '../launch/PlatFromConst';
import { page } from '../launch/page';
import { WebParamInfo } from '../launch/WebParamInfo';
import { HostCalls } from './HostCalls';
import { callBridge, postToShell } from './shell';

afterEach(() => {
  vi.unstubAllGlobals();
  PlatFromConst.CURRENT_PLATFORM = '';
  WebParamInfo.VER_HaiWai = false;
});

test.each([
  ['', 'Q4SDK 文本'],
  ['pelq_ios', 'ios 文本'],
  [PlatFromConst.WX, 'copy 文本, share 文本'],
  [PlatFromConst.TT, 'copy 文本, share 文本'],
])('a share on the platform "%s": %s', (platform, wanted) => {
  const calls: string[] = [];
  const note = (name: string) => (text: string) => void calls.push(`${name} ${text}`);
  vi.stubGlobal('Q4SDK', { share: note('Q4SDK') });
  vi.stubGlobal('webkit', { messageHandlers: { share: { postMessage: note('ios') } } });
  // Only `wx` is stubbed, yet the TT row passes too: the host is the first object found on the
  // page, whatever the platform id says. The list keeps the order of calls, so copying has to come
  // before sharing.
  vi.stubGlobal('wx', {
    setClipboardData: ({ data }: { data: string }) => note('copy')(data),
    shareAppMessage: ({ title }: { title: string }) => note('share')(title),
  });
  PlatFromConst.CURRENT_PLATFORM = platform;
  HostCalls.reqShare('文本');
  expect(calls.join(', ')).toBe(wanted);
});

// Passing means that no call throws: first the bridge is absent, then, on QG, the mini-game host.
// Neither `share` nor `tutorialBegin` is among the functions whose absence is logged.
test('without a host nothing happens', () => {
  HostCalls.reqShare('文本');
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.QG;
  HostCalls.reqShare('文本');
  HostCalls.tutorialBegin();
  expect(page.Q4SDK).toBeUndefined();
});

test('the log says which function an app needs that its shell lacks', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('Q4SDK', { login: () => {} });
  for (const name of ['login', 'pay', 'share']) callBridge(name);
  vi.stubGlobal('webkit', { messageHandlers: { pay: { postMessage: () => {} } } });
  // The bridge had only `login` and the handlers have only `pay`, so each side reports the other
  // name once. `share` is missing from both and stays silent, as it isn't in the needed list.
  for (const name of ['login', 'pay', 'share']) postToShell(name, '');
  expect(error.mock.calls).toEqual([['The shell of the app has no "pay"'], ['The shell of the app has no "login"']]);
  error.mockRestore();
});

test.each([
  ['https://a/', 'https://b/', false, 'https://a/'],
  ['https://a/', 'https://b/', true, 'https://b/'],
  ['https://a/', null, true, 'https://a/'],
  [null, 'market://details?id=1', false, 'market://details?id=1'],
  ['javascript:alert(1)', null, false, undefined],
  ['', '', false, undefined],
])('of the links %s and %s a store build (%s: overseas) opens %s', (link, link1, overseas, wanted) => {
  const open = vi.fn();
  vi.stubGlobal('window', { open });
  WebParamInfo.VER_HaiWai = overseas;
  HostCalls.openBrowserByNotice(link, link1);
  // For a refused scheme or two empty links `open` isn't called at all, and the optional chaining
  // turns that into undefined. A missing link falls back to the other one in either kind of build.
  expect(open.mock.calls[0]?.[0]).toBe(wanted);
});

test('logging out loads the page without the account', () => {
  const replace = vi.fn();
  vi.stubGlobal('location', { href: 'https://game/?uid=1&channel=tavu&sign=x&userId=2', replace });
  HostCalls.logout();
  expect(replace).toHaveBeenCalledWith('https://game/?channel=tavu');
});

test('payment is hidden in a review build and where a mini-game may not sell', () => {
  expect(HostCalls.isHidePay()).toBe(false);
  // This is the same object that `HostCalls` reads, so changes to it take effect at once. Equal
  // versions in an iOS release hide payment; clearing `releaseType` below ends that, leaving the
  // mini-game rule to be tested alone.
  const info = WebParamInfo.getInfo();
  Object.assign(info, { releaseType: 'ios', appVersion: '1.0', iosTiShen: '1.0' });
  expect(HostCalls.isHidePay()).toBe(true);
  info.releaseType = '';
  vi.stubGlobal('myApi', { channelUID: 'wx' });
  vi.stubGlobal('navigator', { userAgent: 'iPhone' });
  // The setting may arrive as text or as a boolean. The text "0" is truthy, so it must go through
  // `Number` before it can mean no.
  info.iosCanPay = '0';
  expect(HostCalls.isHidePay()).toBe(true);
  info.iosCanPay = true;
  expect(HostCalls.isHidePay()).toBe(false);
});
