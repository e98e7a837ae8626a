/*
 * Drives `AccountPaths` with a login layer made of mocks and checks which way of getting an
 * account each launch leads to, then refusal, cancelled login and change of account. Launch
 * values, platform and storage are shared with the code under test, so the hooks put them back
 * between tests. The one `AccountPaths` object lives through all tests and keeps its private
 * state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { localStore } from '@/engine/storage';
import { ConfigUtil } from '../host/ConfigUtil';
import { AccountPaths } from './AccountPaths';

const info = WebParamInfo.getInfo();
/**
 * `afterConsent` calls on at once, as if the player had agreed and no shell had been started, so
 * the chosen way begins within `initCheckIN` itself.
 */
const login = {
  recordUid: vi.fn(),
  setUidComplete: vi.fn(),
  offerStart: vi.fn(),
  openAccountWindow: vi.fn(),
  afterConsent: vi.fn((next: (hasStartedShell: boolean) => void) => next(false)),
  agreements: { isWithheld: false },
  notices: { read: vi.fn(), openNotice: vi.fn() },
  link: { isInUse: false },
};
/**
 * Shared by all tests: the shell is started only at the first consent, and later tests in the same
 * run skip that step.
 */
const paths = new AccountPaths(login as never);
/**
 * Made once at load because the table below refers to these functions before any hook runs. The
 * spies must lead to these same functions for the comparison to work.
 */
const host = { loginSDK: vi.fn(), loginQuick: vi.fn(), initQuick: vi.fn() };

beforeEach(() => {
  vi.clearAllMocks();
  // `sign` and `phone_type` are not reset here, so a test that depends on them sets them itself or
  // checks a value just written.
  Object.assign(info, { debug: 0, releaseType: '', uid: '' });
  for (const name of ['loginSDK', 'loginQuick', 'initQuick'] as const) {
    vi.spyOn(ConfigUtil, name).mockImplementation(host[name]);
  }
});
afterEach(() => {
  page.myApi = undefined;
  PlatFromConst.CURRENT_PLATFORM = '';
  // A remembered account would make the plain page log in with it instead of opening the account
  // window.
  localStore.remove('web_uid');
});

test.each<[what: string, launch: Partial<WebParamInfo>, platform: string, asked: ReturnType<typeof vi.fn>]>([
  ['a test launch', { debug: 1, releaseType: 'qd' }, '', login.openAccountWindow],
  ['a plain page', {}, '', login.openAccountWindow],
  ['a page that names its account', { uid: 'mira' }, '', login.setUidComplete],
  ['a channel kit', { releaseType: 'qd' }, '', host.loginQuick],
  ['the Android app', { releaseType: 'ml' }, '', host.loginSDK],
  ['the Android app of a store with accounts of its own', { releaseType: 'ml' }, 'taptap', login.openAccountWindow],
  ['the iOS app', { releaseType: 'ios' }, 'code_korvanil_ios', host.loginSDK],
  ['the iOS app with accounts of its own', { releaseType: 'ios' }, 'ios', login.openAccountWindow],
])('%s gives the account its own way', (_, launch, platform, asked) => {
  Object.assign(info, launch);
  PlatFromConst.CURRENT_PLATFORM = platform;
  paths.initCheckIN();
  const ways = [login.openAccountWindow, login.setUidComplete, host.loginQuick, host.loginSDK];
  // Keeps the ways that were called and expects exactly one, so a launch that also sets off a
  // second way fails.
  expect(ways.filter((way) => way.mock.calls.length)).toEqual([asked]);
});

test('a mini-game host tells the account with the launch', () => {
  page.myApi = { channel: '', server: '', channelUID: 'wx', openid: 'o1', systemParam: { platform: 'ios' } };
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.WX;
  paths.initCheckIN();
  expect([login.recordUid.mock.calls, info.phone_type]).toEqual([[['o1']], 2]);
  // The platform is among those that ask for consent themselves, hence no call of `afterConsent`.
  expect([login.notices.openNotice, login.afterConsent].map((one) => one.mock.calls.length)).toEqual([1, 0]);
});

test('a refusal forgets what is remembered of the refused account alone', () => {
  Object.assign(info, { uid: 'mira', sign: '' });
  localStore.set('web_uid', 'robin');
  // Needed for its side effect: an empty `sign` lets the account be retyped, without which
  // `askAgain` returns at once. The uid "mira" is used directly and leaves the stored "robin"
  // alone.
  paths.initCheckIN();
  paths.askAgain('mira');
  const kept = localStore.get('web_uid');
  paths.askAgain('robin');
  expect([kept, localStore.get('web_uid')]).toEqual(['robin', '']);
});

test('a login at the channel that the player calls off can be begun again', () => {
  paths.quickLoginBack({ data: { status: false } });
  paths.loginTest({ data: '' });
  // Both forms of a cancelled login, a false status and an empty answer, offer the start button,
  // and neither records an account.
  expect([login.offerStart.mock.calls.length, login.recordUid.mock.calls.length]).toEqual([2, 0]);
  paths.quickLoginBack({ data: { status: true, data: { uid: 'q7' } } });
  expect([login.recordUid.mock.calls, login.notices.read.mock.calls.length]).toEqual([[['q7']], 1]);
});

test('the account can be changed after the consent: in the shell, or by typing where the player did so before', () => {
  const switchAccounts = vi.fn();
  page.Q4SDK = { switchAccounts };
  info.releaseType = 'ml';
  Object.assign(login.agreements, { isWithheld: true, openGameYinSi: vi.fn() });
  paths.switchAccount();
  expect(switchAccounts).not.toHaveBeenCalled();
  // Consent is given again here, also for the sake of the shared `login` object.
  login.agreements.isWithheld = false;
  paths.switchAccount();
  expect(switchAccounts).toHaveBeenCalledOnce();
  page.Q4SDK = undefined;
  info.releaseType = '';
  // With no shell function to call, the signature decides: "signed" forbids retyping, an empty one
  // allows it. Two rounds thus open the window once.
  for (const sign of ['signed', '']) {
    Object.assign(info, { uid: 'mira', sign });
    paths.initCheckIN();
    paths.switchAccount();
  }
  expect(login.openAccountWindow).toHaveBeenCalledOnce();
});
