/*
 * Generates an archive in memory and runs the configuration loader on it until it reports
 * completion. For the length of a run, loading replaces the json processor and console.log, and
 * puts both back afterwards. The two benches differ in what moves the global clock: a loop that
 * advances it by hand, or a started clock beside timers. The loop is the measured side of the
 * first bench and the bare side of the second.
 */
import { ConfigLoader } from '@/config/archive/ConfigLoader';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Clock, ManualClock, res, setClock } from '@/engine';
import { inflateRaw } from '@/engine/ByteArray';
import type { Bench } from '../bench';
import { writeArchive } from '../content/archive';

const TABLES = 200;
const ROWS = 600;
const WORDS = '勇者 魔王 黑雾 幽谷 恸哭 回廊 传说 之剑 提高 攻击 防御 生命'.split(' ');

/** 200 tables of 600 rows, 20 MB in all: numbers, names, descriptions and costs as the game has them. */
const tables = Object.fromEntries(
  Array.from({ length: TABLES }, (_, t) => {
    // 7 shares no factor with the 12 words, so twelve neighbouring values of n give twelve
    // different words; for t = 1, n = 0, 1, 2 pick the indexes 1, 8 and 3.
    const word = (n: number) => WORDS[(n * 7 + t) % WORDS.length]!;
    const rows = Array.from({ length: ROWS }, (_, r) => ({
      id: r + 1,
      name: `${word(r)}${word(r + 1)}${r}`,
      des: Array.from({ length: 12 }, (_, i) => word(r * i + i)).join(''),
      cost: `${210000 + (r % 90)};${r}|${196100 + (r % 30)};${t}`,
      type: r % 9,
      level: r,
      quality: r % 7,
      price: 17 * r,
      icon: 101000 + r,
      open: '',
    }));
    return [`table${t}`, { rows, captions: 0 }];
  }),
);
const archive = writeArchive(tables);
const texts = Object.values(tables).map(({ rows }) =>
  JSON.stringify(Object.fromEntries(rows.map((row) => [row.id, row]))),
);
const bindings = Object.fromEntries(Object.keys(tables).map((name) => [name, ['buff']]));

/**
 * Calls back within the same call, so no disk or network time gets into the measurement.
 */
const file = (value: unknown) => ({
  load: (_item: unknown, _address: string, done: (value: unknown) => void) => done(value),
});

/** Loads the archive while `run` moves the clock on. */
async function load(run: (isComplete: () => boolean) => unknown): Promise<void> {
  const { log } = console;
  const json = res.getProcessor('json')!;
  console.log = () => {};
  res.registerProcessor('cfg', file(archive));
  res.registerProcessor('json', file(bindings));
  LocalConfig.fileMap = Object.create(null);
  let complete = false;
  new ConfigLoader().loadConfig('config.cfg', () => (complete = true), null, null);
  await run(() => complete);
  res.destroyRes('config.cfg');
  res.destroyRes('config.json');
  res.registerProcessor('json', json);
  console.log = log;
}

/** One frame after the other, as a plain loop. */
function inLoop(): Promise<void> {
  const clock = setClock(new ManualClock());
  return load((isComplete) => {
    for (let frame = 0; !isComplete(); frame++) {
      // Frames 0 to 201 may pass, 202 for 200 tables; without this end, a loader that never
      // completes would hang the loop.
      if (frame > TABLES + 1) throw new Error('The archive never completed');
      clock.advance(33);
    }
  });
}

/** As on the way into the game, beside a screen that draws. */
async function onTheWay(): Promise<void> {
  // Node has no animation frames, so a timer of about 16.7 ms takes their place.
  globalThis.requestAnimationFrame = (step) => Number(setTimeout(() => step(performance.now()), 1000 / 60));
  const clock = setClock(new Clock());
  clock.start();
  await load(async (isComplete) => {
    // Waiting on a timer gives the event loop back, so that the frame timers can run in between.
    while (!isComplete()) await new Promise((done) => setTimeout(done, 5));
  });
  clock.stop();
}

export default [
  {
    title: 'configuration archive of 200 tables and 20 MB, beside inflating it and JSON.parse',
    ours: inLoop,
    bare: () => [inflateRaw(archive), texts.map((text) => JSON.parse(text) as unknown)],
    limit: 2,
  },
  {
    title: 'the same on the way into the game, beside a plain loop',
    ours: onTheWay,
    bare: inLoop,
    limit: 2,
  },
] satisfies Bench[];
