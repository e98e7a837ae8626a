/*
 * Checks how ConfigLoader turns a packed archive into tables, from good archives to damaged,
 * missing and translated ones. load answers the loader's requests from memory and records the
 * tables, progress and completions in one object. Loading is spread over time, so a test advances
 * the manual clock before it reads that record. Because the answers are read at each request, a
 * test can also swap the files between two tries.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Catalogue } from '@/core/text/Catalogue';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { ManualClock, res, setClock } from '@/engine';
import { deflateRaw, inflateRaw } from '@/engine/ByteArray';
import { Unreachable } from '@/engine/download';
import { writeArchive } from '../../../tools/content/archive';
import type { Bindings } from './bindings';
import { ConfigLoader } from './ConfigLoader';
import { LocalConfig } from './LocalConfig';
import type { Table } from './store';

type Row = Record<string, unknown>;

const table = (...rows: Row[]) => ({ rows, captions: 0 });

/**
 * Loads an archive and tells what came of it: [name, table] in the order in which the registry got them. `texts` may be a
 * list: an answer for each try.
 */
function load(archive: Uint8Array | null, bindings: Bindings | null = {}, texts: object | null = null) {
  // Kept as an object and handed out with the run: a test that changes it changes what the next
  // try receives.
  const files = { archive, bindings };
  // A single answer and a list both become a queue, from which each request for texts takes the
  // next entry.
  const answers = [texts].flat();
  const processor = {
    load: (_item: unknown, address: string, done: (value: unknown) => void) =>
      done(address.endsWith('.cfg') ? files.archive : address.includes('en-US') ? answers.shift() : files.bindings),
  };
  res.registerProcessor('cfg', processor);
  res.registerProcessor('json', processor);
  const run = {
    files,
    tables: [] as [string, Table<Row>][],
    progress: [] as [number, number][],
    completed: 0,
  };
  // Stands in for the registry, so tables are recorded in order of arrival and LocalConfig stays
  // empty.
  vi.spyOn(LocalConfig, 'parseConfig').mockImplementation((name, parsed) => {
    run.tables.push([name, parsed as Table<Row>]);
  });
  new ConfigLoader().loadConfig(
    'resource/config/config.cfg',
    () => run.completed++,
    (done, total) => run.progress.push([done, total]),
    run,
  );
  // Returned before the clock has moved, so the record fills up only as the test advances time.
  return run;
}

let clock: ManualClock;
let errors: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  // Time stands still unless a test moves it, which makes frames and retries exact.
  clock = setClock(new ManualClock());
  vi.spyOn(console, 'log').mockImplementation(() => {});
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  LocalConfig.fileMap = Object.create(null);
});
afterEach(() => {
  GetTextUtil.gt = null;
  vi.restoreAllMocks();
  // Both addresses are the same in each test, so the resources are dropped to let the next test
  // load its own.
  res.destroyRes('resource/config/config.cfg');
  res.destroyRes('resource/config/config.json');
});

const everyone = { A: ['buff'], B: ['buff'], C: ['buff'] };

describe('ConfigLoader', () => {
  it('parses one table a frame, the last one first, and then completes once', () => {
    const row = { id: 1 };
    const run = load(writeArchive({ A: table(row), B: table(row), C: table(row) }), everyone);
    // Time for a single frame: one table is done, and it is the last of the archive.
    clock.advance(33);
    expect(run.tables.map(([name]) => name)).toEqual(['C']);
    clock.advance(330);
    expect(run.tables.map(([name]) => name)).toEqual(['C', 'B', 'A']);
    // Progress begins with a report of 0 before the first table, hence four reports for three
    // tables.
    expect(run.progress.map(([done]) => done)).toEqual([0, 1, 2, 3]);
    expect(run.completed).toBe(1);
  });

  it('completes an archive without tables', () => {
    const run = load(writeArchive({}));
    clock.advance(33);
    // Even with nothing to parse, progress is told once and completion follows.
    expect([run.progress, run.completed]).toEqual([[[0, 0]], 1]);
  });

  it('keeps rows by key: numbers ascending, captions last, a later row in the place of an earlier, none of key -1', () => {
    // n is the place in this list: key 20 occurs at 0 and 4, and the later row wins.
    const ids = [20, '序号', 3, -1, 20, '7'];
    const run = load(writeArchive({ A: table(...ids.map((id, n) => ({ id, n }))) }), everyone);
    clock.advance(33);
    const rows = run.tables[0]![1];
    expect(Object.entries(rows).map(([key, row]) => [key, row!['n']])).toEqual([
      ['3', 2],
      ['7', 5],
      ['20', 4],
      ['序号', 1],
    ]);
    // Number and string keys reach the same row, as object keys are strings.
    expect(rows[7]).toBe(rows['7']);
  });

  it('hands on numbers, texts, JSON values and bytes', () => {
    // low is the smallest 32-bit integer, the edge at which a sign could get lost.
    const row = { id: 1, low: -2147483648, text: '黑雾幽谷', list: [1, { a: 'b' }], bytes: new Uint8Array([1, 0]) };
    const run = load(writeArchive({ A: table(row) }), everyone);
    clock.advance(33);
    const { bytes, ...rest } = run.tables[0]![1][1] as Row & { bytes: { readShort(): number; length: number } };
    expect(rest).toEqual({ id: 1, low: -2147483648, text: '黑雾幽谷', list: [1, { a: 'b' }] });
    // The bytes 1, 0 read as 1 and not 256, so the low byte comes first.
    expect([bytes.length, bytes.readShort()]).toEqual([2, 1]);
  });

  it('neither cuts nor counts what the registry skips, and passes over gaps', () => {
    const body = inflateRaw(writeArchive({ A: table({ id: 1 }), B: table({ id: 2 }), C: table({ id: 3 }) }));
    // Put three bytes between the tables A and B.
    const view = new DataView(body.buffer, body.byteOffset, body.length);
    // The first table starts at 4 and holds the position of the next one five bytes in, hence 9.
    const next = view.getInt32(9, true);
    const wide = new Uint8Array(body.length + 3);
    wide.set(body.subarray(0, next));
    wide.set(body.subarray(next), next + 3);
    const wideView = new DataView(wide.buffer);
    // The first table now points past the gap, to where the second one has moved.
    wideView.setInt32(9, next + 3, true);
    // The second table starts at next + 3, so its own pointer sits at next + 8, and its target
    // moves by three as well.
    wideView.setInt32(next + 8, view.getInt32(next + 5, true) + 3, true);
    // The tables are equally long, next - 4 bytes each, which gives the start of the third; its
    // pointer has to name the new end.
    wideView.setInt32(next + 3 + (next - 4) + 5, wide.length, true);
    // With an empty list of bindings, B is neither parsed nor part of the total, which is
    // therefore 2.
    const run = load(deflateRaw(wide), { ...everyone, B: [] });
    clock.advance(330);
    expect(run.tables.map(([name, rows]) => [name, Object.keys(rows)])).toEqual([
      ['C', ['3']],
      ['A', ['1']],
    ]);
    expect(run.progress.at(-1)).toEqual([2, 2]);
  });

  it('skips a table that it cannot read and loads the others', () => {
    const archive = inflateRaw(
      writeArchive({ A: table({ id: 1 }), B: table({ id: 2, x: [123] }), C: table({ id: 3 }) }),
    );
    const at = Buffer.from(archive).indexOf('[123]');
    // Breaks the JSON value without changing its length, so the positions of the other tables
    // still hold.
    archive[at] = '?'.charCodeAt(0);
    const run = load(deflateRaw(archive), everyone);
    clock.advance(330);
    expect(run.tables.map(([name]) => name)).toEqual(['C', 'A']);
    expect(run.completed).toBe(1);
    // The error names the table, and the others still arrive and complete the load.
    expect(errors).toHaveBeenCalledWith(expect.anything(), 'B', expect.any(SyntaxError));
  });

  // Holds names inside divided text and inside JSON, since both have to be translated; numbers and
  // unknown names stay as they are.
  const spoken = { id: 1, npc: '7;罗恩;你好，旅人|8;莉丝', list: [{ name: '罗恩' }, 3] };
  it.each<[string, object | null, Row]>([
    [
      'puts the texts of the chosen language into the tables',
      { 罗恩: 'Ron', '你好，旅人': 'Hello, traveller' },
      { id: 1, npc: '7;Ron;Hello, traveller|8;莉丝', list: [{ name: 'Ron' }, 3] },
    ],
    [
      'asks again for the texts of a language whose server it did not reach',
      [new Unreachable(), { 莉丝: 'Lys' }],
      { ...spoken, npc: '7;罗恩;你好，旅人|8;Lys' },
    ],
    ['does without the texts of a language that has none', null, spoken],
  ])('%s', (_, texts, expected) => {
    // Choosing a language is what makes the loader ask for texts at the en-US address.
    GetTextUtil.gt = new Catalogue('en-US', () => 0);
    const run = load(writeArchive({ A: table(spoken) }), everyone, texts);
    // Long enough for a second request after an unreachable server, and for the frame that parses
    // the table.
    clock.advance(1330);
    expect([run.tables[0]![1][1], run.completed]).toEqual([expected, 1]);
  });

  const good = writeArchive({ A: table({ id: 1 }), B: table({ id: 2 }) });
  // The shortened archive is packed again after the cut, so it inflates well and only its contents
  // end too soon.
  it.each<[string, Uint8Array | null, Bindings | null]>([
    ['is missing', null, everyone],
    ['is no DEFLATE stream', new Uint8Array([7, 7, 7, 7]), everyone],
    ['ends early', deflateRaw(inflateRaw(good).subarray(0, 60)), everyone],
    ['has no bindings', good, null],
  ])('tries again when the archive %s', (_, archive, bindings) => {
    const run = load(archive, bindings);
    clock.advance(1000);
    // A failed try neither completes nor hands on a single table.
    expect([run.completed, run.tables.length]).toEqual([0, 0]);
    // Mends the files in place; the retry reads them from the same object and loads both tables
    // once.
    Object.assign(run.files, { archive: good, bindings: everyone });
    clock.advance(5000);
    expect([run.completed, run.tables.length]).toEqual([1, 2]);
  });
});
