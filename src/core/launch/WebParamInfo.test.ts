/*
 * Checks what a launch query may set on a `WebParamInfo` and what it must leave alone. Each query
 * is parsed into a new object, but the platform, the channel, the host's `myApi` and the newcomer
 * version live outside of it and outlast a test. The hooks reset the platform, `myApi` and the
 * overseas flag; the newcomer version stays as its test leaves it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatFromConst } from './PlatFromConst';
import { page } from './page';
import { WebParamInfo } from './WebParamInfo';

// An empty channel doesn't overwrite the platform, so one left by an earlier test would show up in
// the next.
beforeEach(() => {
  PlatFromConst.CURRENT_PLATFORM = '';
});
afterEach(() => {
  page.myApi = undefined;
  WebParamInfo.VER_HaiWai = false;
});

const launch = (search: string) => {
  const info = new WebParamInfo();
  info.parse(search);
  // Has to follow `parse`, which sets the platform that the channel is derived from.
  PlatFromConst.dealCurrentChannel();
  return info;
};

// The first of two equal names wins, and a pair with a second equals sign is dropped without
// harming the pairs after it. Values are decoded, and a malformed escape such as "100%" stays as
// it is; in the row with a filled `sign` the values stay encoded. A path in `server` or `callUrl`
// is emptied, and a `zhekou` that is negative or no number becomes "1".
test.each<[string, Partial<WebParamInfo>]>([
  ['index.html', { uid: '', debug: 1 }],
  ['?uid=1&uid=2', { uid: '1' }],
  ['?uid=a=b&sign&releaseType=ml', { uid: '', sign: '', releaseType: 'ml' }],
  ['?userId=u7&userid=x', { userid: 'u7' }],
  ['?debug=0&role=12', { debug: 0, role: '12' }],
  ['?uid=%E4%B8%AD&plat=100%', { uid: '中', plat: '100%' }],
  ['?uid=%E4%B8%AD&sign=a%2Bb', { uid: '%E4%B8%AD', sign: 'a%2Bb' }],
  ['?server=/../../x?&callUrl=..%2F..%2Fx', { server: '', callUrl: '' }],
  ['?server=code_korvanil_xin&callUrl=payback', { server: 'code_korvanil_xin', callUrl: 'payback' }],
  ['?zhekou=0.5', { zhekou: '0.5' }],
  ['?zhekou=-1', { zhekou: '1' }],
  ['?zhekou=abc', { zhekou: '1' }],
  // What the page or the login sets, and methods, aren't the query's business.
  ['?assetsUrl=x&select_serverid=5&screenTop=9', { select_serverid: 0, screenTop: 0 }],
])('%s', (search, wanted) => {
  expect(launch(search)).toMatchObject(wanted);
});

// Copying every name blindly would give the object a text of its own called `parse`, which hides
// the method.
test('the query replaces no method', () => {
  const info = launch('?parse=1&take=1&constructor=1&__proto__=1&isIOS=1');
  expect(Object.getPrototypeOf(info)).toBe(WebParamInfo.prototype);
  expect(Object.hasOwn(info, 'parse') || Object.hasOwn(info, 'constructor')).toBe(false);
  expect(info.isIOS).toBe(false);
});

// Relative paths and localhost pass; another host, also without a scheme, and a data address leave
// the field empty. `as const` keeps the names literal, so they can index the result below.
test.each([
  ['gameUrl', 'https://elsewhere.example/', ''],
  ['gameUrl', '//elsewhere.example/', ''],
  ['gameUrl', 'data:text/json,1', ''],
  ['gameUrl', 'release/4/', 'release/4/'],
  ['gameUrl', 'http://localhost/release/', 'http://localhost/release/'],
  ['branchRoot', 'https://elsewhere.example/', ''],
] as const)('resources come from known servers only: %s=%s', (name, value, wanted) => {
  expect(launch(`?${name}=${value}`)[name]).toBe(wanted);
});

test.each([
  ['', '', '', false],
  ['?channel=code_korvanil_bilibili', 'code_korvanil_bilibili', 'code_korvanil_bilibili', true],
  ['?channel=qq', 'qq', 'index_korvanil', false],
])('platform and channel of %s', (search, platform, channel, bilibili) => {
  launch(search);
  // For QQ the channel is `CURRENT_PLATFORM_SON`, not the platform id itself.
  expect([PlatFromConst.CURRENT_PLATFORM, PlatFromConst.CURRENT_USE_CHANNEL]).toEqual([platform, channel]);
  expect(WebParamInfo.isBiliBili).toBe(bilibili);
});

test('an empty channel leaves the platform that the host told', () => {
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.TT;
  launch('?channel=');
  expect(PlatFromConst.CURRENT_PLATFORM).toBe(PlatFromConst.TT);
});

test('mini-game hosts', () => {
  // Asked before and after `myApi` appears, so the answer can't be remembered from the first call.
  expect(WebParamInfo.isWx).toBe(false);
  page.myApi = { channel: 'c', server: 's', channelUID: 'wx' };
  expect([WebParamInfo.isWx, WebParamInfo.isTiktok]).toEqual([true, false]);
});

test('the newcomer version is asked for too early, then known', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Each early read of the version logs an error and gives 0, while asking `VERTYPE_XINSHOU_init`
  // logs nothing: three reads, two errors. A test that needs the unset state has to run before the
  // setter below.
  expect([WebParamInfo.VERTYPE_XINSHOU, WebParamInfo.VERTYPE_XINSHOU, WebParamInfo.VERTYPE_XINSHOU_init]).toEqual([
    0,
    0,
    false,
  ]);
  expect(error).toHaveBeenCalledTimes(2);
  WebParamInfo.set_VERTYPE_XINSHOU('1');
  expect([WebParamInfo.VERTYPE_XINSHOU, WebParamInfo.VERTYPE_XINSHOU_init]).toEqual([1, true]);
  expect(error).toHaveBeenCalledTimes(2);
  error.mockRestore();
});
