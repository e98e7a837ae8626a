import { beforeEach, expect, test, vi } from 'vitest';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { ManualClock, setClock } from '@/engine/clock';
import { Http } from '@/engine/Http';
import { localStore, secretStore } from '@/engine/storage';
import { page } from '../page/values';
import { RealName } from './RealName';
import { ShimingUtil } from './ShimingUtil';

const clock = setClock(new ManualClock());
const at = (time: string) => {
  // Subtracts the time already run, so that start plus elapsed time gives the wanted moment.
  clock.wallStart = new Date(time).getTime() - clock.now;
};

// On Fridays, Sundays and holidays the open hours include 20:00 and exclude 22:00.
test.each([
  ['2026-01-13 20:30', true, 'a Tuesday'],
  ['2026-01-16 19:59:59', true, 'a Friday'],
  ['2026-01-16 20:00', false, 'a Friday'],
  ['2026-01-16 21:59:59', false, 'a Friday'],
  ['2026-01-16 22:00', true, 'a Friday'],
  ['2026-01-18 21:00', false, 'a Sunday'],
  ['2025-10-01 20:00', false, 'a holiday'],
  ['2025-10-08 20:00', true, 'the day after the holidays'],
  ['2026-04-30 20:00', false, 'a holiday'],
])('at %s a minor is refused: %s (%s)', (time, refused) => {
  at(time);
  expect(ShimingUtil.isJiejiari567()).toBe(refused);
});

// The birthday's midnight itself still counts as a minor, one second later doesn't. Someone born
// on 29 February turns adult on 1 March, as 2026 has no such day.
test.each([
  ['20080116', '2026-01-16 00:00:00', false],
  ['20080116', '2026-01-16 00:00:01', true],
  ['20080229', '2026-02-28 23:59', false],
  ['20080229', '2026-03-01 00:01', true],
])('born on %s, at %s adult: %s', (born, time, adult) => {
  at(time);
  expect(ShimingUtil.isAdult(`110101${born}0011`)).toBe(adult);
});

/**
 * Digits 7 to 14 hold the birth date, here 2010-01-01, which makes the player 16 in January 2026.
 */
const MINOR = '110101201001010011';
const login = {
  link: { pid: 'mira' },
  notices: { openNotice: vi.fn() },
  setUidComplete: vi.fn(),
  openShiming: vi.fn(),
};
let asked: string[];
let bodies: string[];
const serve = (answers: Record<string, object>) => {
  asked = [];
  bodies = [];
  Http.transport = async (url, { body }) => {
    const path = new URL(url).pathname.slice(1);
    asked.push(path);
    bodies.push(String(body));
    // A path without a prepared answer gets an empty object, so its code and status are undefined.
    const text = JSON.stringify(answers[path] ?? {});
    return { ok: true, status: 200, text, bytes: new Uint8Array() };
  };
};
const check = async () => {
  await new RealName(login as never).check();
  // The service's answer is handled in a callback that check doesn't await.
  await new Promise((done) => setTimeout(done, 5));
};

beforeEach(async () => {
  vi.clearAllMocks();
  Object.assign(WebParamInfo.getInfo(), { uid: 'mira' });
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.TT;
  page.tt = { setClipboardData() {}, showModal: vi.fn(), exitApp: vi.fn() };
  await secretStore.remove('shiming_idNumber');
  at('2026-01-13 20:30');
});

test('a minor who is known meets the dialog, whose button leaves; the login goes on under it', async () => {
  localStore.set('shiming_idNumber', `mira_${MINOR}`);
  serve({});
  await check();
  const [dialog] = vi.mocked(page.tt!.showModal!).mock.calls[0]!;
  dialog.success();
  expect(page.tt!.exitApp).toHaveBeenCalledOnce();
  expect([login.setUidComplete.mock.calls.length, asked]).toEqual([1, []]);
  // Identity numbers don't stay in the clear.
  expect(localStore.get('shiming_idNumber')).toBe('');
  expect(await secretStore.get('shiming_idNumber')).toBe(`mira_${MINOR}`);
});

// The two numbers are the expected calls of setUidComplete and openShiming.
test.each([
  ['an account without a record goes on', { 'renzhen/checkrenzhen': { code: 0 } }, 1, 0],
  ['an adult plays at any time', { 'renzhen/checkrenzhen': { code: 0, data: { idNum: '110101199001010011' } } }, 1, 0],
  ['who is known to the service enters a name', { 'copyQuickH5Data/iosLogin': { status: 0 } }, 0, 1],
  ['anybody else is registered first', { 'copyQuickH5Data/iosLogin': { status: 1 } }, 0, 1],
])('%s', async (_, answers, goesOn, opens) => {
  // The record belongs to tom while the login is mira, so it is passed over and the service is
  // asked.
  await secretStore.set('shiming_idNumber', `tom_${MINOR}`);
  serve(answers);
  await check();
  await vi.waitFor(() => expect(login.openShiming).toHaveBeenCalledTimes(opens), 30_000);
  expect(login.setUidComplete).toHaveBeenCalledTimes(goesOn);
  expect(asked.includes('copyQuickH5Data/iosReg')).toBe(JSON.stringify(answers).includes('"status":1'));
  expect(bodies[0]).toBe('productId=1001&uid=mira');
});
