/*
 * Packs of game files are asked for through `ResExtra`, the map and preload helpers and the SDK
 * wrapper, against a fake host. A wanted pack first leads to a question, which `bridge` answers
 * from `host.packs`; one that hasn't landed is then downloaded until the test calls `host.end` or
 * sends a reply itself. Time moved by hand drives the queue, the retries and the timeouts. The
 * host is renewed before each test but `ResExtra` is not, so the tests keep to pack names of their
 * own.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { serveFiles } from '../testFiles';
import { ResExtra } from './ResExtra';
import { ResExtraPreLoad } from './ResExtraPreLoad';
import { ResExtraSDK } from './ResExtraSDK';
import { ResExtraSet } from './ResExtraSet';
import { ResExtraZipMap } from './ResExtraZipMap';

/** A shell with packs: what it answers is set by pack path, and a download ends when the test says so. */
const host = {
  packs: {} as Record<string, unknown>,
  asked: [] as string[],
  loading: [] as string[],
  // Does nothing until a download starts; from then on it is the callback of the latest one.
  reply: (_message: object) => {},
  // Ends the latest download, so one must be running. An empty `zipFailed` means success.
  end(zipFailed = '', version: unknown = 3) {
    const cdnPacket = host.loading.pop()!;
    host.reply({ event: 'zipCompleted', cdnPacket, path: cdnPacket, id_version: version, zipFailed });
  },
};
/**
 * One object serves all tests, so a test that switches a `stateVer` flag has to set it back.
 */
const bridge = {
  resExtra_start: true,
  stateVer_no_SDK: false,
  stateVer_zipMap: false,
  stateVer_zipRes: true,
  str_state_sdk: '[2]',
  platform: 'android',
  ...Object.fromEntries(['map', 'ske', 'avt', 'eff', 'snd', 'ini', 'mdu'].map((kind) => [`sdk_canzip_${kind}`, true])),
  checkSDK() {},
  releaseMsg() {},
  // Answers before it returns. A path that isn't in `packs` is answered with undefined, while a
  // 'silent' one gets no callback at all.
  call_SDK_withRet(_: string, [path]: string[], member: string, callback: (...args: unknown[]) => void) {
    host.asked.push(path!);
    if (host.packs[path!] !== 'silent') callback({ [member]: host.packs[path!] }, null);
  },
  // Only notes the download and keeps the callback, bound to its owner because `host` calls it
  // later without one.
  call_SDK_withBackMsg(_: string, [path]: string[], __: string, callback: () => void, owner: object) {
    host.loading.push(path!);
    host.reply = callback.bind(owner) as never;
  },
};
/**
 * Paths for which `hasCdn` says yes. They stay from one test to the next.
 */
const newer = new Set<string>();

let clock: ManualClock;
let tips: string[];
beforeEach(() => {
  clock = setClock(new ManualClock());
  provide({ ConfigUtil: bridge, GameLoad: { hasCdn: (path: string) => newer.has(path) } } as never);
  CSSocket.WAIT_CONNET_ING = false;
  Object.assign(host, { packs: {}, asked: [], loading: [] });
  tips = [];
  vi.spyOn(ResExtraSet, 'showTip').mockImplementation((text) => void tips.push(text));
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

/** Asks for a pack and notes who is called with what. */
const called: string[] = [];
/**
 * The type picks the folder: 1 is ditu, 2 lg, 3 avt, 4 eff and 6 ini. `who` tells apart two
 * callers who want the same pack.
 */
const want = (name: string, type: number, who = name) =>
  ResExtra.I.able_zip_forAny(name, type, (_, __, ok) => called.push(`${who} ${ok}`), null);

describe('packs', () => {
  beforeEach(() => {
    called.length = 0;
  });

  it('are asked about, then downloaded one at a time, walk grids first', () => {
    // 'false' means not landed; 'true' and a positive number both mean landed.
    host.packs = { 'lg/11.zip': 'false', 'ini/00012.zip': 'false', 'eff/13.zip': '5', 'avt/14.zip': 'true' };
    want('11', 2);
    want('11', 2, 'second');
    want('13', 4);
    want('14', 3);
    want('00012', 6);
    clock.advance(300);
    // Two callers for pack 11 cause one question, and the ini pack goes first although it was
    // wanted last.
    expect(host.asked).toEqual(['ini/00012.zip', 'lg/11.zip', 'eff/13.zip', 'avt/14.zip']);
    expect(called).toEqual(['13 true', '14 true']);
    expect(host.loading).toEqual(['ini/00012.zip']);
    host.end();
    clock.advance(99);
    expect(host.loading).toEqual(['lg/11.zip']);
    // The part before the underscore names the pack: 11_1 belongs to 11, which is still on its way
    // here.
    expect(ResExtra.actZip_toDown_dragonBone('11_1')).toBe(true);
    host.end();
    clock.advance(99);
    // Callers of one pack are told in reverse order, the latest first.
    expect(called.slice(2)).toEqual(['00012 true', 'second true', '11 true']);
    // The pack has landed, so the host isn't asked again.
    want('11', 2);
    expect(called.at(-1)).toBe('11 true');
    expect(ResExtra.actZip_toDown_dragonBone('11_1')).toBe(false);
    expect(ResExtra.zipUrl_ske('11_1', '_tex.png')).toBe('11');
    // With a file of its own on the CDN, this one is no longer taken from the pack, though the
    // pack has landed.
    newer.add('resource/assets/kvl_dragonbone/11_1_tex.png');
    expect(ResExtra.zipUrl_ske('11_1', '_tex.png')).toBe(false);
    expect(ResExtra.zipUrl_ske('99_1', '_tex.png')).toBe(false);
    expect(host.asked).toHaveLength(4);
  });

  // The waits are the seconds before each new try, and `ok` is the final answer; null stands for a
  // pack that is still being tried, which the test then lets succeed. An lg pack that times out
  // gets four more tries, a ditu pack ten with waits that stop growing at 7 s. A 404 ends an lg
  // pack at once, while "200 OK, Forbidden" counts as landed there, and ini packs go on through
  // both 403 and 200.
  it.each([
    ['lg/21.zip', 'timeout', [2, 3, 4, 5], false],
    ['ditu/22.zip', 'timeout', [2, 3, 4, 5, 6, 7, 7, 7, 7, 7], false],
    ['lg/23.zip', 'HTTP 404 Not Found', [], false],
    ['lg/24.zip', '200 OK, Forbidden', [], true],
    ['ini/00025.zip', '403 Forbidden', [5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5], null],
    ['ini/00026.zip', '200 OK', [2, 2], null],
  ] as const)('%s that fails with "%s" is tried again after %j s', (path, failure, waits, ok) => {
    host.packs = { [path]: 'false' };
    const { fn_zip, type_zip } = ResExtraSet.strZip_parse(path);
    want(fn_zip, type_zip);
    clock.advance(99);
    for (const seconds of waits) {
      host.end(failure);
      // Brackets the wait from both sides: for 2 s, nothing may load after 1901 ms, and the
      // download must be running after 2201 ms.
      clock.advance(seconds * 1000 - 99);
      expect(host.loading).toEqual([]);
      clock.advance(300);
      expect(host.loading).toEqual([path]);
    }
    host.end(ok === null ? '' : failure);
    clock.advance(99);
    expect(called).toEqual([`${fn_zip} ${ok ?? true}`]);
  });

  it('wait with their downloads, not with their questions, while the game is being connected', () => {
    CSSocket.WAIT_CONNET_ING = true;
    host.packs = { 'lg/31.zip': 'false', 'lg/32.zip': 'false' };
    want('31', 2);
    // Both questions get through, but no download starts in the 6.5 s that the connection takes.
    clock.advance(500);
    want('32', 2);
    clock.advance(6000);
    expect([host.asked.length, host.loading.length]).toEqual([2, 0]);
    CSSocket.WAIT_CONNET_ING = false;
    // The queue notices the end of connecting by itself, within 2.1 s.
    clock.advance(2100);
    expect(host.loading).toEqual(['lg/31.zip']);
    host.end();
    clock.advance(99);
    host.end();
    clock.advance(99);
    expect(called).toEqual(['31 true', '32 true']);
  });

  it('that the host knows nothing of, or says nothing of, count as not landed, and the others go on', () => {
    host.packs = { 'lg/41.zip': undefined, 'lg/42.zip': '-9', 'lg/43.zip': 'silent', 'lg/44.zip': '1' };
    for (const name of ['41', '42', '43', '44']) want(name, 2);
    clock.advance(500);
    // Pack 44 would be answered at once, but it waits behind 43, whose question is still open.
    // Only when that one is given up, within the next 21 s, does 44 get its turn.
    expect(called).toEqual(['41 false', '42 false']);
    expect(tips).toEqual(['d:sdk资源模块异常[缺少这个ZIP]', 'd:sdk资源模块异常[-9]']);
    clock.advance(21_000);
    expect(called.slice(2)).toEqual(['43 false', '44 true']);
  });

  it('whose download ends without a word are asked about again', () => {
    host.packs = { 'lg/51.zip': 'false', 'lg/52.zip': 'false', 'lg/53.zip': 'false' };
    want('51', 2);
    want('52', 2);
    want('53', 2);
    clock.advance(300);
    // This answer is neither yes nor no: the callers of 51 go on waiting, through 50 s of repeated
    // questions.
    host.packs['lg/51.zip'] = 'downloading';
    clock.advance(50_000);
    expect(called).toEqual([]);
    // The next question finds the pack landed, so 51 succeeds without any reply from its download.
    host.packs['lg/51.zip'] = '7';
    clock.advance(21_000);
    expect(called).toEqual(['51 true']);
    // A reply that doesn't say which pack it is about.
    host.reply({ event: 'zipCompleted' });
    clock.advance(99);
    expect(called).toEqual(['51 true', '52 false']);
    // Two silences follow each other, that of the download and that of the question about it,
    // hence the longer time before 53 fails.
    host.packs['lg/53.zip'] = 'silent';
    clock.advance(42_000);
    expect(called).toEqual(['51 true', '52 false', '53 false']);
    // The download ends after it was given up.
    host.reply({ event: 'zipCompleted', cdnPacket: 'lg/53.zip', id_version: '4' });
    clock.advance(99);
    // The late reply can't change what the caller was told, but the pack counts as landed from now
    // on.
    expect(ResExtra.zipUrl_ske('53', '_tex.png')).toBe('53');
  });

  it('of a host for maps alone are those of maps and sounds', () => {
    // Maps and sounds keep their packs under `stateVer_zipMap` alone; effects need
    // `stateVer_zipRes`.
    Object.assign(bridge, { stateVer_zipMap: true, stateVer_zipRes: false });
    expect(ResExtra.actZip_toDown_map(61)).toBe(true);
    expect(ResExtra.actZip_toDown_snd('walk61')).toBe(true);
    expect(ResExtra.actZip_toDown_eff(61)).toBe(false);
    host.packs = { 'ditu/61.zip': 'false' };
    want('61', 1);
    clock.advance(99);
    WebParamInfo.getInfo().appRVersion = '8';
    host.end('', undefined);
    clock.advance(99);
    expect(called).toEqual(['61 true']);
    Object.assign(bridge, { stateVer_zipMap: false, stateVer_zipRes: true });
  });

  it('are never used for skeletons whose name begins with a letter', () => {
    expect(ResExtra.actZip_toDown_dragonBone('CHUANG_2')).toBe(false);
  });
});

describe('picture packs of maps', () => {
  it('are awaited for the last map that was asked for, whatever else is being downloaded', () => {
    // Pictures have other names there only in builds with compressed ones.
    WebParamInfo.getInfo().releaseType = 'ios';
    const told: unknown[] = [];
    GEvent.event.regist(GEvent.RES_EXREA_MAP, (map) => told.push(map));
    // Makes the folder differ from the map id, so map 1 must lead to ditu/1001.zip.
    vi.spyOn(ResExtraSet, 'getKeyFolder').mockImplementation((map) => Number(map) + 1000);
    host.packs = { 'ditu/1001.zip': 'false', 'ditu/1002.zip': 'true', 'ditu/1003.zip': 'true' };
    const { I } = ResExtraZipMap;
    expect(I.will_toDownZipMap(1)).toBe(true);
    I.startMapDownLoad(1);
    clock.advance(99);
    // Both packs have landed, yet only 3 is told, as it replaced 2 before the answer came. The
    // download for map 1 goes on meanwhile.
    for (const map of [2, 3]) I.startMapDownLoad(map);
    clock.advance(99);
    expect([host.loading, told]).toEqual([['ditu/1001.zip'], [3]]);
    I.startMapDownLoad(1);
    clock.advance(99);
    // A failed pack doesn't hold the map up: the event for 1 is sent all the same.
    host.end('404 Not Found');
    clock.advance(300);
    expect(told).toEqual([3, 1]);
    newer.add('resource/assets/scene3/1004/0_0.jpg');
    expect(I.will_toDownZipMap(4)).toBe(false);
    // A picture of this map is on the CDN, so its pack is passed over: the event comes before the
    // call returns, and the host isn't asked.
    I.startMapDownLoad(4);
    expect(told).toEqual([3, 1, 4]);
    expect(host.asked).not.toContain('ditu/1004.zip');
    WebParamInfo.getInfo().releaseType = '';
  });
});

describe('preload', () => {
  it('ends when every listed pack has landed or failed, and is done once', async () => {
    // Pack 71 is listed twice, one name is empty and one kind is unknown; none of these may keep
    // the preload from ending.
    const server = serveFiles({ 'preload_zip.json': { lg: [71, 71, '72', ''], mdu: ['bag'], nothing: ['x'] } });
    host.packs = { 'lg/71.zip': 'true', 'lg/72.zip': 'false', 'mdu/bag.zip': '2' };
    const done = vi.fn();
    // Without resource packs the callback runs at once, and this doesn't count as the preload
    // being done.
    bridge.stateVer_zipRes = false;
    ResExtraPreLoad.forInitModule(done, null);
    expect(done).toHaveBeenCalledTimes(1);
    bridge.stateVer_zipRes = true;
    // Two calls before the list arrives share one fetch of it.
    ResExtraPreLoad.forInitModule(() => {}, null);
    ResExtraPreLoad.forInitModule(done, null);
    await server.arrive();
    clock.advance(300);
    expect(done).toHaveBeenCalledTimes(1);
    // Until now 72 held the end back. This failure settles it without a new try, which is enough
    // for the preload to end.
    host.end('403 Forbidden');
    clock.advance(99);
    expect(done).toHaveBeenCalledTimes(2);
    // Once done, a further call is answered at once and fetches nothing.
    ResExtraPreLoad.forInitModule(done, null);
    expect(done).toHaveBeenCalledTimes(3);
    expect(server.asked).toHaveLength(1);
  });
});

it('a landed pack is deleted, a missing one is not', () => {
  const call_SDK_func = vi.fn();
  Object.assign(bridge, { call_SDK_func });
  host.packs = { 'lg/81.zip': 'true', 'lg/82.zip': 'false' };
  const sdk = ResExtraSDK.createrIns();
  // The host is asked first whether the pack has landed. For 81 both the zip and its unpacked
  // folder are named in the deletion; for 82 the answer 'false' stops it.
  sdk.del_zip('81', 2);
  sdk.del_zip('82', 2);
  expect(call_SDK_func.mock.calls).toEqual([
    ['delResZip', ['lg/81.zip', 'assets/kvl_dragonbone/81'], ['cdnPacket', 'unZip']],
  ]);
});
