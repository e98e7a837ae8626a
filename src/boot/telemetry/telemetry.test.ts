/*
 * Checks what is read from a device's user agent and screen, and what the two reporters post. The
 * clock is moved by hand, so frame lengths are exact, and the HTTP transport records each request
 * in `sent` instead of using the network.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { Http } from '@/engine/Http';
import { localStore } from '@/engine/storage';
import { readDevice } from './device';
import { FPSmark } from './FPSmark';
import { SocketMark } from './SocketMark';

let sent: { path: string; record: Record<string, unknown> }[];

beforeEach(() => {
  setClock(new ManualClock());
  sent = [];
  Http.transport = async (url, { body }) => {
    sent.push({ path: new URL(url).pathname, record: JSON.parse(String(body)) });
    return { ok: true, status: 200, text: 'ok', bytes: new Uint8Array(0) };
  };
});
afterEach(() => {
  Http.transport = null;
  vi.unstubAllGlobals();
});

const ANDROID = 'Mozilla/5.0 (Linux; Android 13; V2183A Build/TP1A.220624.014; wv) vivo';
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 14_2_1 like Mac OS X)';
const IPAD = 'Mozilla/5.0 (iPad; CPU OS 14_2 like Mac OS X)';

/**
 * `size` is "width,height,ratio", the form in which iPhones are looked up. Left empty, it gives a
 * width of 0 and no height or ratio, which does for devices whose screen isn't read.
 */
function onDevice(userAgent: string, size = ''): void {
  const [width, height, ratio] = size.split(',').map(Number);
  vi.stubGlobal('navigator', { userAgent });
  vi.stubGlobal('screen', { width, height });
  vi.stubGlobal('devicePixelRatio', ratio);
}

test.each([
  [ANDROID, '', { os: 1, model: ' V2183A ', brand: 'vivo', name: 'vivo X80' }],
  ['Mozilla/5.0 (Linux; Android 13; XYZ)', '', { os: 1, model: '', brand: '其他型号手机', name: undefined }],
  [IPHONE, '375,812,3', { os: 2, model: 'iPhone 13(12) min', brand: '', name: 'iPhone 13(12) min' }],
  [IPHONE, '1,2,3', { os: 2, model: 'iPhone', brand: '', name: 'iPhone' }],
  [IPAD, '', { os: 2, model: 'iPad', brand: '' }],
  ['Mozilla/5.0 (X11; Linux)', '', { os: 0, model: '', brand: '' }],
])('the device of "%s" (%s)', (agent, size, wanted) => {
  onDevice(agent, size);
  expect(readDevice()).toEqual(wanted);
});

/** Counts frames of these lengths in milliseconds. */
async function count(gaps: readonly number[]): Promise<void> {
  onDevice(ANDROID);
  // A fresh clock for each count, set before the start, because the count hooks itself to the
  // clock that is current then.
  const clock = setClock(new ManualClock());
  FPSmark.autoStart(3);
  for (const gap of gaps) clock.tick(clock.now + gap);
  FPSmark.autoStop();
  // The request goes out asynchronously; a timer lets pending promises finish before the test
  // looks at `sent`.
  await new Promise((resolve) => setTimeout(resolve));
}

/**
 * A hair shorter than the exact length, so that cutting decimals can't turn 30 into 29.999 and
 * count it under 29.
 */
const frame = (rate: number): number => 1000 / rate - 0.001;

// Wanted are lowest, highest, mean and most frequent rate. In the mixed case 30 comes three times
// and 31 four times, so they are the bounds, while 20 with two frames and 60 with one are not; all
// 15 still enter the mean, 529 / 15 = 35.267.
test.each([
  ['steady ones', Array(20).fill(33), ['30', '30', '30.303', '30']],
  [
    'mixed ones; those that were seen twice at most are no bounds',
    [20, 20, 29, 30, 30, 30, 31, 31, 31, 31, 60, 45, 46, 47, 48].map(frame),
    ['30', '31', '35.267', '31'],
  ],
  ['and gaps that are no frames', [...Array(15).fill(33), 1500, 0.5], ['30', '30', '30.303', '30']],
])('frame rates: %s', async (_, gaps, wanted) => {
  await count(gaps);
  const { lowFrameRate, highFrameRate, middleFrameRate, commFrameRate } = sent[0]!.record;
  expect([lowFrameRate, highFrameRate, middleFrameRate, commFrameRate]).toEqual(wanted);
});

test('a report names the device and the time; a short count sends none, a long one ends by itself', async () => {
  // One frame below the least number that is reported.
  await count(Array(14).fill(33));
  expect(sent).toEqual([]);
  // The count ends at frame 600, and 600 × 33 ms is the 19800 ms below. The remaining 100 frames
  // are not counted, and `autoStop` then finds nothing running, so there is no second report.
  await count(Array(700).fill(33));
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({
    path: '/apiFrameRate/report',
    record: { phoneType: 1, reportType: 3, device: ' V2183A ', timeLength: '19800ms_FPS30', platform: '2' },
  });
  expect(localStore.get('model')).toBe('vivo X80');
});

test('outages are reported', async () => {
  SocketMark.I.send('2', '1700000000000', '12.500', '1');
  await new Promise((resolve) => setTimeout(resolve));
  expect(sent).toMatchObject([
    { path: '/apiLog/reportLog', record: { reLinkNum: '2', reLinkRange: '12.500', uid: '' } },
  ]);
});
