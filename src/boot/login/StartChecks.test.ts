/*
 * Drives the login screen's start checks with a faked resource loader and a faked transport, and
 * looks at the values and calls they leave behind. Both tests share one StartChecks object, and
 * the class itself remembers which version files are read, so the second test needs the first to
 * have run before it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { Http } from '@/engine/Http';
import { res } from '@/engine/res';
import { StartChecks } from './StartChecks';

const tip = vi.fn();
provide({ LoginServerLayer: { tip } } as never);
const files: Record<string, unknown> = {
  'resource/config/ver_now.json': { time: '2601011200' },
  'resource/config/ver_app.json': null,
  './jsonVersion.txt': 'korvanil\n',
};
const read: string[] = [];
// Answers within the call, so all the version files are through before startgGettime returns.
vi.spyOn(res, 'getResByUrl').mockImplementation((url, take, owner) => {
  read.push(url);
  take.call(owner, files[url] as never, url);
});

const login = {
  showLoadingMsg() {},
  offerStart: vi.fn(),
  flash_ver() {},
  servers: { _toCheckServerList: vi.fn() },
};
/**
 * One entry for each request; null or a used-up list becomes status 500 with empty text.
 */
let answers: (string | null)[];
Http.transport = async () => {
  const text = answers.shift() ?? '';
  return { ok: text !== '', status: text ? 200 : 500, text, bytes: new Uint8Array() };
};
const settle = () => new Promise((done) => setTimeout(done, 5));
beforeEach(() => vi.clearAllMocks());

const checks = new StartChecks(login as never);

test('reads the version files, then the server time at the third try', async () => {
  // The first answer fails by its status, the second is no number, and the third is the last try
  // allowed.
  answers = [null, 'what', '1700000000000'];
  expect([checks.startgGettime(), checks.startgGettime()]).toEqual([true, false]);
  await settle();
  expect([checks._serverTime, checks.packetTime, WebParamInfo.CDN_folder]).toEqual([1.7e12, '2601011200', 'korvanil']);
  expect(login.servers._toCheckServerList).toHaveBeenCalledOnce();
});

test('gives up after three failures; the next query reads no version files again', async () => {
  // A successful query still counts as running, so this ends the first one; it also makes the
  // first of the two offerStart calls.
  checks.giveUp('');
  answers = [null, null, null, '5'];
  checks.startgGettime();
  await settle();
  expect(tip.mock.lastCall![0]).toBe('网络不太好的样子,查询服务器失败');
  expect(checks.isRunning).toBe(false);
  // The start button is offered again, and begins the next query.
  expect(login.offerStart).toHaveBeenCalledTimes(2);
  expect(checks.startgGettime()).toBe(true);
  await settle();
  expect([checks._serverTime, read.length]).toEqual([5, 3]);
});
