/*
 * Tests the resource manager against files held in memory. Before each test a new manager gets a
 * `fetch` that reads `files` and notes each address in `fetched`, while listeners write group
 * events into `events` as short lines. Tests start loads, wait with `idle` until nothing runs or
 * queues, and then compare these records. The clock is a manual one, so pauses between tries pass
 * only when a test advances it.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from './clock';
import { TRIES, Unreachable } from './download';
import { listen } from './events';
import { type GroupEvent, ResEv, ResourceManager } from './res';
import type { SpriteSheet } from './SpriteSheet';

const utf8 = new TextEncoder();
const picture = (width: number, height: number) => new Uint8Array(createCanvas(width, height).toBuffer('image/png'));

let res: ResourceManager;
let files: Record<string, Uint8Array | string>;
/** Addresses in the order in which they were fetched. */
let fetched: string[];
let events: string[];

beforeEach(() => {
  setClock(new ManualClock());
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  res = new ResourceManager();
  fetched = [];
  events = [];
  // `bad.json` arrives but can't be parsed, which is a different failure from a missing file. In
  // the sheet only frame 2 is trimmed: 8 by 6 pixels cut from an original of 20 by 30.
  files = {
    'r/a.json': '{"a":1}',
    'r/b.json': '{"b":2}',
    'r/bad.json': '{',
    'r/note.txt': '天',
    'r/pic.png': picture(20, 10),
    'r/icons.png': picture(64, 64),
    'r/icons.json': JSON.stringify({
      file: 'icons.png',
      frames: {
        zwei: { x: 0, y: 0, w: 10, h: 12 },
        2: { x: 10, y: 0, w: 8, h: 6, offX: 3, offY: 4, sourceW: 20, sourceH: 30 },
        1: { x: 20, y: 0, w: 5, h: 5 },
      },
    }),
  };
  res.fetch = async (address) => {
    fetched.push(address);
    const file = files[address];
    // A plain `Error` is tried again without a pause, so a missing file fails for good even while
    // the manual clock stands still. A `TypeError` would wait for the clock.
    if (file === undefined) throw new Error('missing');
    return typeof file === 'string' ? utf8.encode(file) : file;
  };
  for (const type of [ResEv.GROUP_PROGRESS, ResEv.GROUP_COMPLETE, ResEv.GROUP_ERROR, ResEv.ITEM_ERROR]) {
    listen(res, type, (event: GroupEvent) =>
      events.push(`${type.slice(4)} ${event.groupName} ${event.itemsLoaded}/${event.itemsTotal}`),
    );
  }
  // `a_json` lies in all three groups, so tests can check what happens to a shared item. The
  // subkeys make each frame of the sheet a name that can be asked for by itself.
  res.addConfig(
    {
      resources: [
        { name: 'a_json', url: 'a.json', type: 'json' },
        { name: 'b_json', url: 'b.json', type: 'json' },
        { name: 'bad_json', url: 'bad.json', type: 'json' },
        { name: 'pic_png', url: 'pic.png', type: 'image' },
        { name: 'icons', url: 'icons.json', type: 'sheet', subkeys: 'zwei,2,1' },
      ],
      groups: [
        { name: 'ab', keys: 'a_json,b_json' },
        { name: 'withA', keys: 'a_json' },
        { name: 'broken', keys: 'bad_json,a_json' },
      ],
    },
    'r/',
  );
});

/**
 * Both numbers must be zero, since loads beyond the limit wait in a queue. The polling runs on
 * real time, not on the manual clock.
 */
const idle = () =>
  vi.waitFor(() => expect(res.stats).toMatchObject({ loading: 0, waiting: 0 }), { interval: 1, timeout: 30_000 });

test('a group reports each item and its end; two loads merge, a loaded one reports again at once', async () => {
  res.loadGroup('ab');
  res.loadGroup('ab');
  await idle();
  expect(fetched).toEqual(['r/a.json', 'r/b.json']);
  expect(events).toEqual(['groupProgress ab 1/2', 'groupProgress ab 2/2', 'groupComplete ab 2/2']);
  expect(res.getRes('a_json')).toEqual({ a: 1 });
  // Nothing is awaited between this call and the check, so the event has to come during the call.
  // The slice skips the three events of the first load.
  res.loadGroup('ab');
  expect(events.slice(3)).toEqual(['groupComplete ab 2/2']);
});

test('a group with a broken item ends in an error, an unknown one too; a later load tries again', async () => {
  res.loadGroup('broken');
  await idle();
  expect(events.filter((line) => line.startsWith('itemError broken'))).toHaveLength(1);
  expect(events.at(-1)).toBe('groupError broken 1/2');
  expect(res.isGroupLoaded('broken')).toBe(false);
  // With the file mended the same group has to succeed, which shows that a failure isn't kept as a
  // result.
  files['r/bad.json'] = '[]';
  res.loadGroup('broken');
  await idle();
  expect(events.at(-1)).toBe('groupComplete broken 2/2');
  res.loadGroup('nowhere');
  expect(events.at(-1)).toBe('groupError nowhere 0/0');
});

test('loads by address are fetched once for all who wait, mapped, and answered as asked for', async () => {
  // Swaps `cdn/` for `r/`, so `cdn/note.txt` is fetched as `r/note.txt`. The callbacks still get
  // the address that was asked for.
  res.urlHook = (address) => `r/${address.slice(4)}`;
  const owner = { answers: [] as unknown[] };
  function answer(this: typeof owner, value: unknown, address: string) {
    this.answers.push(value, address);
  }
  res.getResByUrl('cdn/note.txt', answer, owner, 'text');
  res.getResByUrl('cdn/note.txt', answer, owner, 'text');
  res.getResByUrl('cdn/none.txt', answer, owner, 'text');
  await idle();
  // The text is cached by now: the answer comes at once and `fetched` doesn't grow. The missing
  // file appears there once for each of its three tries.
  res.getResByUrl('cdn/note.txt', answer, owner, 'text');
  expect(fetched).toEqual(['r/note.txt', ...Array(TRIES).fill('r/none.txt')]);
  expect(owner.answers).toEqual([
    '天',
    'cdn/note.txt',
    '天',
    'cdn/note.txt',
    null,
    'cdn/none.txt',
    '天',
    'cdn/note.txt',
  ]);
});

test('who awaits a file gets it once its server can be reached again; who asks for it, or has dropped it, is told', async () => {
  const clock = setClock(new ManualClock());
  const { fetch } = res;
  const seen: unknown[] = [];
  const note = (...answer: unknown[]) => seen.push(answer);
  // Twenty seconds in steps of one. After each step pending promises get a turn, so that a failed
  // try can set its next timer before the clock moves on.
  const pass = async () => {
    for (let second = 0; second < 20; second++) {
      clock.advance(1000);
      await new Promise((done) => setImmediate(done));
    }
  };
  // `download` takes a `TypeError` for a network that is down: it pauses a second between tries
  // and ends in `Unreachable`.
  res.fetch = async () => {
    throw new TypeError('Failed to fetch');
  };
  for (const name of ['note.txt', 'none.txt', 'a.json', 'b.json']) res.awaitResByUrl(`r/${name}`, note, null, 'text');
  // The same file is wanted in two ways: this request gets null when the tries run out, while the
  // awaiting one above stays open.
  res.getResByUrl('r/note.txt', note, null, 'text');
  res.destroyRes('r/a.json');
  await pass();
  // Only the plain request and the dropped file are answered so far. The splice empties `seen`, so
  // the later check finds new answers only.
  expect(seen.splice(0)).toEqual([
    [null, 'r/note.txt'],
    [null, 'r/a.json'],
  ]);
  res.fetch = fetch;
  await pass();
  // The server answers again but has no `none.txt`. That is a plain error and not `Unreachable`,
  // so waiting ends with null. Sorting makes the check independent of the order of arrival.
  expect(seen.sort()).toEqual([
    [null, 'r/none.txt'],
    ['{"b":2}', 'r/b.json'],
    ['天', 'r/note.txt'],
  ]);
  expect(res.stats).toMatchObject({ cached: 2, loading: 0, waiting: 0 });
});

test('a broken file is asked for now and then, however many others arrive, and at once when the line is back', async () => {
  const clock = setClock(new ManualClock());
  const { fetch } = res;
  let tries = 0;
  res.fetch = async (address) => {
    if (address !== 'bad') return fetch(address);
    tries++;
    throw new Unreachable('status 503');
  };
  res.awaitResByUrl('bad', () => {}, null, 'text');
  for (let second = 0; second < 62; second++) {
    res.getResByUrl('r/note.txt', () => {}, null);
    await new Promise((done) => setImmediate(done));
    // Dropped again so that the next second's request can't be met from the cache.
    res.destroyRes('r/note.txt');
    clock.advance(1000);
  }
  expect(tries).toBeGreaterThan(TRIES);
  // Each round makes three tries without a pause, as the error isn't a `TypeError`. Thirteen
  // rounds, or 39 calls, are the most allowed in these 62 seconds.
  expect(tries).toBeLessThanOrEqual(13 * TRIES);
  expect(res.isLate('bad')).toBe(true);
  tries = 0;
  res.tryAgain();
  // One call is counted because the first try starts inside `tryAgain`; further ones need a
  // promise to settle first.
  expect([tries, res.isLate('bad')]).toEqual([1, false]);
});

test('at most six loads run at once, the wanted ones first', async () => {
  for (let i = 0; i < 20; i++) {
    files[`${i}.txt`] = `${i}`;
    res.getResByUrl(`${i}.txt`, () => {}, null);
  }
  expect(res.stats).toMatchObject({ loading: 6, waiting: 14 });
  res.loadGroup('ab', 5);
  res.loadGroup('withA', 9);
  await idle();
  // `5.txt` was the sixth load and had already started. The group items then pass the fourteen
  // that were waiting.
  expect(fetched.slice(5, 10)).toEqual(['5.txt', 'r/a.json', 'r/b.json', '6.txt', '7.txt']);
  // Twenty texts and two group files: `a.json` is fetched once although both groups want it.
  expect(fetched).toHaveLength(22);
});

test('sheets are cut into frames that keep their untrimmed size', async () => {
  const seen: unknown[] = [];
  res.getResAsync('2', (texture: Texture) => seen.push(texture));
  await idle();
  const frame = res.getRes<Texture>('2')!;
  expect(seen).toEqual([frame]);
  // The texture reports the untrimmed size; `frame` is the place in the picture and `trim` the
  // place within the untrimmed area.
  expect([frame.width, frame.height]).toEqual([20, 30]);
  expect(frame.frame).toMatchObject({ x: 10, y: 0, width: 8, height: 6 });
  expect(frame.trim).toMatchObject({ x: 3, y: 4, width: 8, height: 6 });
  // JavaScript lists whole-number keys first and in rising order, whatever their order in the
  // file.
  expect(Object.keys(res.getRes<SpriteSheet>('icons')!.textures)).toEqual(['1', '2', 'zwei']);
});

test('a picture stays until the cache and everybody else have let it go', async () => {
  // Later counts are relative to this one, so pictures held before the test don't matter.
  const started = res.stats.textures;
  res.getResAsync('pic_png', () => {});
  await idle();
  const texture = res.getRes<Texture>('pic_png')!;
  const unloaded = vi.fn();
  texture.source.on('unload', unloaded);
  // A second hold besides the cache's, which keeps the picture loaded when the cache drops it.
  res.retain(texture);
  expect([res.destroyRes('pic_png'), res.destroyRes('pic_png')]).toEqual([true, false]);
  expect([res.getRes('pic_png'), unloaded.mock.calls.length, res.stats.textures]).toEqual([null, 0, started + 1]);
  res.release(texture);
  // One release too many must neither unload the picture again nor lower the count further.
  res.release(texture);
  expect([unloaded.mock.calls.length, res.stats.textures]).toEqual([1, started]);
  expect(texture.source.destroyed).toBe(false);
});

test('a destroyed group leaves what another loaded group needs; a load under way still answers', async () => {
  res.loadGroup('ab');
  res.loadGroup('withA');
  await idle();
  expect(res.destroyRes('ab')).toBe(true);
  expect([res.isGroupLoaded('withA'), res.getRes('b_json')]).toEqual([true, null]);
  const seen: unknown[] = [];
  res.getResAsync('b_json', (value) => seen.push(value));
  // Dropped while its load is under way: the caller still gets the value, but it isn't cached.
  expect(res.destroyRes('b_json')).toBe(true);
  await idle();
  expect([seen, res.getRes('b_json')]).toEqual([[{ b: 2 }], null]);
  res.loadGroup('ab');
  // Here a group is waiting for the file, so it stays and the group completes.
  res.destroyRes('b_json');
  await idle();
  expect([events.at(-1), res.isGroupLoaded('ab')]).toEqual(['groupComplete ab 2/2', true]);
});

test('processors of the game are used, and an error of one listener keeps nobody from hearing', async () => {
  const free = vi.fn();
  res.registerProcessor('twice', {
    // Builds on the standard text processor and doubles its result, so `天` arrives as `天天`.
    load: (item, address, done) => res.getProcessor('text')!.load(item, address, (text) => done(`${text}${text}`)),
    free,
  });
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const clock = setClock(new ManualClock());
  // Sends reported errors to the mocked `console.error`, where the one from the throwing callback
  // can be counted.
  clock.report = (error) => console.error(error);
  const seen: unknown[] = [];
  res.getResByUrl(
    'r/note.txt',
    () => {
      throw new Error('broken');
    },
    null,
    'twice',
  );
  res.getResByUrl('r/note.txt', (value) => seen.push(value), null, 'twice');
  await idle();
  expect(seen).toEqual(['天天']);
  expect(report).toHaveBeenCalledOnce();
  res.destroyRes('r/note.txt');
  expect(free).toHaveBeenCalledOnce();
});

test('a configuration is read from a file, or reported as missing', async () => {
  files['cfg.json'] = JSON.stringify({ resources: [{ name: 'n', url: 'note.txt', type: 'text' }], groups: [] });
  const seen: string[] = [];
  listen(res, ResEv.CONFIG_COMPLETE, (address) => seen.push(`ok ${address}`));
  listen(res, ResEv.CONFIG_ERROR, (address) => seen.push(`error ${address}`));
  res.loadConfig('cfg.json', 'r/');
  res.loadConfig('none.json', 'r/');
  await vi.waitFor(() => expect(seen).toEqual(['ok cfg.json', 'error none.json']), 30_000);
  // The name is known from the configuration alone; nothing has asked for the file itself.
  expect(res.hasRes('n')).toBe(true);
});
