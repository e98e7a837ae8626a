/*
 * Checks LocalConfig from the outside: how tables are handed over by name, how the indexed lookups
 * answer, how items are made and remembered, and what the sample tables yield once loaded.
 * LocalConfig keeps its state in static fields and these tests don't reset it as a whole, so what
 * one test loads is still there for the next. The registry tests therefore empty the file map
 * before they begin, and the item tests depend on running in the order they are written.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { table } from '#test/kit/rows';
import { loadSampleTables } from '#test/kit/tables';
import { provide } from '@/core/registry';
import { LocalConfig } from './LocalConfig';

let errors: ReturnType<typeof vi.spyOn>;
let logs: ReturnType<typeof vi.spyOn>;

// The registry and the item lookup report trouble on the console instead of throwing, so these
// spies are what the tests assert on. They are made anew for each test, which starts every count
// at zero.
beforeEach(() => {
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  logs = vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
});

describe('the table registry', () => {
  // The file map has to be emptied first, because init_fileMap returns at once while it has
  // entries. The bindings must be set before that call too, since the parsers are built from them.
  const start = (bindings: Record<string, string[]>) => {
    LocalConfig.fileMap = Object.create(null);
    LocalConfig.bindings = bindings;
    LocalConfig.init_fileMap();
  };
  // Two rows, because parseConfig reports a table with exactly one key.
  const buffs = table({ id: 1 }, { id: 2 });

  it('hands a table over once, and tells what it did not expect', () => {
    // One table goes to a field, one is wanted but held back until the end, and one has no takers,
    // which is what makes noCare true for it.
    start({ buff: ['buff'], late: ['mGift.parseData'], skipped: [] });
    expect([LocalConfig.noCare('skipped'), LocalConfig.noCare('buff')]).toEqual([true, false]);
    LocalConfig.parseConfig('buff', buffs);
    expect(LocalConfig.buff).toBe(buffs);
    // The parser was removed at the first hand-over, so this table counts as an unknown one and
    // the field keeps the first.
    LocalConfig.parseConfig('buff', table({ id: 3 }, { id: 4 }));
    expect(LocalConfig.buff).toBe(buffs);
    expect(logs).toHaveBeenCalledWith('= > [LocalConfig] 注意 : 策划有个程序不认识的表格', 'buff');
    // Only "late" still has a parser. The check names it and then drops all registrations, so the
    // parseConfig call below finds the registry not initialised.
    LocalConfig.check_xlsParse();
    expect(logs).toHaveBeenLastCalledWith('= > [LocalConfig] 程序多注册的表格是策划没有打包的 : ', 'late');
    LocalConfig.parseConfig('late', buffs);
    expect(errors).toHaveBeenLastCalledWith('= > [LocalConfig] 表格模块还没初始化');
  });

  it('keys tables by their id but for four, and parses a table of one row all the same', () => {
    // "level" has a fixed entry with a key column of its own, while "buff" gets the default one.
    start({ level: ['mBuff'], buff: ['buff'] });
    expect([LocalConfig.fileMap['level']!.key, LocalConfig.fileMap['buff']!.key]).toEqual(['level', 'id']);
    const single = table({ id: 9 });
    LocalConfig.parseConfig('buff', single);
    expect(LocalConfig.buff).toBe(single);
    expect(errors).toHaveBeenCalledWith('= > [LocalConfig] 检测到表格异常 ', 'buff', 1, single);
  });

  it('hands a table to a feature, also when another one that wants it fails', () => {
    class BoardData {
      static I = new BoardData();
      rows: unknown;
      parse_board(rows: unknown): void {
        this.rows = rows;
      }
    }
    provide({ BoardData } as never);
    // The first target can't be resolved. Its error is caught for that target alone, so the second
    // still gets the table.
    start({ board: ['NobodyKnows.parse', 'BoardData.parse_board'] });
    LocalConfig.parseConfig('board', buffs);
    expect(BoardData.I.rows).toBe(buffs);
  });
});

describe('lookups', () => {
  it('files dungeon events by kind and two sub-kinds', () => {
    const row = (id: number, sjId: number, type2: string) => ({ id, sjId, type2 });
    LocalConfig.parseDxcsjData(
      table(row(1, 9, '5;0'), row(2, 9, '4;0'), row(3, 9, '4;2'), row(4, 9, ''), row(0, 9, '1;1')),
    );
    // Kind 5 ignores the second sub-kind, so 9 finds the row filed under 0. Kind 4 tells only 2
    // apart, so 1 falls back to 0 as well. The empty type2 is filed under 0 and 0, and the row
    // with id 0 is left out.
    const found = (...kinds: [number, number?, number?]) => LocalConfig.getDxcsjData(...kinds)?.id;
    expect([found(9, 5, 9), found(9, 4, 2), found(9, 4, 1), found(9), found(9, 1, 1), found(8)]).toEqual([
      1,
      3,
      2,
      4,
      undefined,
      undefined,
    ]);
  });

  it('places skill effects by a kind and pixels, where kind 2 is the other way', () => {
    LocalConfig.zdjn_tx = table(
      { id: 1, type_x: '2;15', type_y: '1;40', type_mul: '1.5""x' },
      { id: 2, type_x: '', type_y: '7', type_mul: 2 },
    );
    expect(LocalConfig.createZDJN_TX_Info(1)).toEqual({ x: -15, y: 40, scale: 1.5 });
    expect(LocalConfig.createZDJN_TX_Info(2)).toEqual({ x: 0, y: 0, scale: 2 });
    expect(LocalConfig.createZDJN_TX_Info(3)).toBeUndefined();
  });
});

describe('items', () => {
  it('are not remembered as missing before the goods table is there', () => {
    expect(LocalConfig.getItemLInfo(210001)).toMatchObject({ displayid: 1, name: '' });
    LocalConfig.mBaseGoods = table({ id: 210001, name: '凡尼币' });
    expect(LocalConfig.getItemLInfo('210001')!.name).toBe('凡尼币');
  });

  it('are made once; an unknown one is a stand-in that is reported once', () => {
    const item = LocalConfig.getItemLInfo(210001);
    expect(LocalConfig.getItemLInfo(210001)).toBe(item);
    expect([LocalConfig.getItemLInfo(0), LocalConfig.getItemLInfo(-5)]).toEqual([null, null]);
    errors.mockClear();
    expect(LocalConfig.getItemLInfo(7)).toBe(LocalConfig.getItemLInfo(7));
    expect(errors).toHaveBeenCalledTimes(1);
    expect([LocalConfig.hasItem(7), LocalConfig.hasItem(210001)]).toEqual([false, true]);
  });
});

describe('the sample game', () => {
  // Runs when this block begins, after the item tests, which need the goods table to be empty at
  // first.
  beforeAll(() => {
    LocalConfig.fileMap = Object.create(null);
    loadSampleTables();
  });

  it('fills the lists that its screens begin with', () => {
    expect(
      LocalConfig.mCopy
        .getdxcGqDicByType(1)
        .map((row) => row.name)
        .slice(0, 2),
    ).toEqual(['黑雾幽谷', '锈铁矿坑']);
    expect(LocalConfig.mGift.getGift(LocalConfig.mVip[1]!.gift)!.items).toContain('180000;1');
    expect(LocalConfig.mSLD.getPortalData(1)!.anim).toMatchObject({ id: '60008', idle: 'idle', open: 'open' });
    expect(LocalConfig.GetAtt3SpecialBuffList().length).toBe(12);
    expect(LocalConfig.GetSuitDataArr().length).toBe(4);
  });
});
