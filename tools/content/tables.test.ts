/*
 * Holds the sample tables against each other and against the source text of client, server and
 * content. One test sends them through the archive and back; the others work on the rows in memory
 * or on code read as plain text. Rows are gathered by the parser that takes them, ids by patterns
 * over "table.column", and uses in code by regular expressions. Many tests build a list of
 * offenders and expect it to be empty, so a failure shows what is wrong. Such a list is also empty
 * when a pattern matches nothing, which is why some tests first demand a minimum of matches.
 */
import { inflateRawSync } from 'node:zlib';
import { describe, expect, it } from 'vitest';
import { AFFIXES } from '#content/tables/kit/attributes';
import { CHARACTERS, PETS, shardOf, spiritOf } from '#content/tables/kit/cast';
import { findsOf } from '#content/tables/kit/drops';
import { EQUIPMENT } from '#content/tables/kit/equipment';
import { CURRENCIES, MATERIAL_ROWS, PROP_ROWS } from '#content/tables/kit/items';
import { PET_POOL_GOODS, POOL_GOODS } from '#content/tables/kit/pools';
import { CHAPTERS } from '#content/tables/kit/world';
import { sampleTables as tables } from '#test/kit/tables';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameIds } from '@/core/const/GameIds';
import { multiplierRefusal } from '@/modes/dungeon/entry/dungeonRules';
import { writeArchive } from './archive';

/**
 * Several tables may feed one parser, and one table several parsers, so this joins the rows of all
 * that list it.
 */
const rowsFor = (to: string) => Object.values(tables).flatMap((one) => (one.to.includes(to) ? one.rows : []));

/** Reads an archive by its description alone. */
function readArchive(file: Uint8Array): Record<string, unknown[][]> {
  // After inflating, the file starts with the number of tables as an int32. Strings are a uint16
  // length in bytes, then UTF-8.
  const body = inflateRawSync(file);
  const text = (at: number) => body.toString('utf8', at + 2, at + 2 + body.readUInt16LE(at));
  const found: Record<string, unknown[][]> = {};
  for (let at = 4, n = body.readInt32LE(0); n > 0; n--) {
    // An entry starts with an int16, the distance to its data, followed by the table's name. The
    // data holds the position of the next entry, the numbers of rows and columns at 8 and 12, and
    // the cells from 16 on.
    const data = at + body.readInt16LE(at);
    let cell = data + 16;
    // Reads one cell and moves on, so cells must be taken in the order they are stored. Kind 0 is
    // an int32 and takes 5 bytes. Other kinds are strings: one of 4 bytes takes 1 + 2 + 4 = 7, and
    // kind 2 is parsed as JSON.
    const next = () => {
      const kind = body.readInt8(cell);
      const value = kind ? text(cell + 1) : body.readInt32LE(cell + 1);
      cell += kind ? 3 + body.readUInt16LE(cell + 1) : 5;
      return kind === 2 ? JSON.parse(value as string) : value;
    };
    const [rows, columns] = [body.readInt32LE(data + 8), body.readInt32LE(data + 12)];
    // Column names have no kind byte. The pair reads the name first, then moves `cell` past it,
    // and keeps only the name.
    const head = Array.from({ length: columns }, () => [text(cell), (cell += 2 + body.readUInt16LE(cell))][0]);
    found[text(at + 2)] = [head, ...Array.from({ length: rows }, () => head.map(next))];
    // This position counts from the start of the body, not from the entry.
    at = body.readInt32LE(data);
  }
  return found;
}

describe('the sample tables', () => {
  it('come out of the archive as they went in', () => {
    const read = readArchive(writeArchive(tables));
    expect(Object.keys(read)).toEqual(Object.keys(tables));
    for (const [name, { rows, captions }] of Object.entries(tables)) {
      const [head, ...cells] = read[name]!;
      // Caption rows come after the data rows, so the index of a row is the same on both sides.
      expect(cells.length, name).toBe(rows.length + captions);
      rows.forEach((row, i) => {
        // A column that a row leaves out comes back as an empty string.
        const expected = (head as string[]).map((column) => row[column] ?? '');
        expect(cells[i], `${name} ${row['id']}`).toEqual(expected);
      });
    }
  });

  it('have every id once', () => {
    for (const [name, { rows }] of Object.entries(tables)) {
      // Tables without `id` are keyed by `goodsid` or `level`. Compared as strings, 1 and "1"
      // count as the same key.
      const keys = rows.map((row) => row['id'] ?? row['goodsid'] ?? row['level']);
      expect(new Set(keys.map(String)).size, name).toBe(rows.length);
    }
  });

  it('open no door before the feature behind it', () => {
    // Maps what a lock guards to its rule, "kind|needed".
    const locks = new Map(rowsFor('mInitGuide.parseData').map((row) => [row['activation'], String(row['open'])]));
    const early = rowsFor('mCopy.parseMijing').filter(({ clickTarget, condition }) => {
      const [kind, needed = ''] = locks.get(clickTarget)?.split('|') ?? [];
      const [chapter, stage] = needed.split(';').map(Number);
      // The fifth stage is the last one of its chapter.
      const lock = kind === '2' ? `1;${chapter! + Number(stage === 5)}` : `2;${needed}`;
      // Both sides must be of one kind, and the lock may not ask for more than the door. A lock
      // "2|3;4" becomes "1;3", but "2|3;5" becomes "1;4", as finishing the last stage leads to the
      // next chapter. Doors without a lock have no `kind` and pass.
      const [from, to] = [lock, String(condition)].map((one) => one.split(';').map(Number));
      return kind && (from![0] !== to![0] || from![1]! > to![1]!);
    });
    expect(early.map(({ name }) => name)).toEqual([]);
  });

  /** Columns ("table.column") that name rows of another table, as "id", "id;count" or "id|id". */
  const REFERENCES: readonly (readonly [target: string, column: RegExp])[] = [
    // Left out: gifts of stages, which are named for each star, and of passes, which pay in experience.
    [
      'mGift.parseData',
      /(?<!^pay|^chouka_sp|^renwu_zhuxian|^hd_tyzl_jyzl02|_zhandou|_zl01_03|^hd_exchange)\.(gifts?_?s?\d*|gift_id2?|rewards?\d*)$/,
    ],
    ['mBaseGoods', /(?<!chengjiu|chouka_cw|ss_shop2)\.item$/],
    ['mBaseGoods', /\.(item_c|items|need_goods|goods\d*_id|itemId|huanhua|xiaohao|xiaohao_ty|wupin|goods|goodsid)$/],
    ['mBaseGoods', /\.(need_item1?|judge|spirit|roleid|goodid)$|^(hecheng|duihuan)\.target$|^chouka_sp\.gift$/],
    ['mBaseGoods', /^role_(tupo|skill|mingyun)\.need$/],
    ['mExplain', /^(mijing\.explain|chongwu\.typesm)$/],
    ['mStove.parseAttr', /\.(attribute[12]?|tianfu|shenqi_attr|att_eff)$/],
    ['mStove.parsePetAttr', /^chongwu(_jinhua|_juexing)?\.att$/],
    ['mSkin.parseData', /^bjld_changliang\.longgu$/],
    ['mPay.parsePay', /(?<!^hd_tyzl|_zl01_01)\.payid2?$/],
    ['mBoss.parseMonster', /\.monster$/],
    ['mBaseMaps', /\.mapid$/],
    ['buff', /\.buff$/],
    ['jingying', /\.citiao$/],
    ['gaoliang', /\.gaoliang$/],
    ['duihuatxt', /\.duihuatxt$/],
  ];

  it('name only rows that exist', () => {
    const missing: string[] = [];
    // Keys are strings here, to match the pieces cut out of cells.
    const keysOf = (target: string) => new Set(rowsFor(target).map((row) => String(row['id'])));
    const goods = keysOf('mBaseGoods');
    for (const [target, pattern] of REFERENCES) {
      const ids = keysOf(target);
      expect(ids.size, target).toBeGreaterThan(0);
      for (const [name, { to, rows }] of Object.entries(tables)) {
        // A table that feeds the target defines its rows, so it isn't checked against it.
        if (to.includes(target)) continue;
        for (const row of rows) {
          for (const column of Object.keys(row).filter((one) => pattern.test(`${name}.${one}`))) {
            // A cell "12;5|0" gives the id 12, which is sought among the goods because a count
            // follows it, and 0, which stands for no reference and is skipped.
            for (const part of String(row[column] ?? '').split('|')) {
              const id = part.split(';')[0]!;
              // Where a gift may stand, "item;count" may stand too.
              if (Number(id) && !(part.includes(';') ? goods : ids).has(id))
                missing.push(`${name} ${row['id']}: ${column} ${id}`);
            }
          }
        }
      }
    }
    expect(missing).toEqual([]);
  });

  const idsOf = (to: string) => new Set(rowsFor(to).map((row) => Number(row['id'])));
  /** Code without its comments, by file. */
  const code = Object.entries(
    import.meta.glob<string>(
      ['/src/**/*.ts', '/server/**/*.ts', '/content/{tables,ui,modules,lang}/**/*.ts', '!/**/*.test.ts'],
      { eager: true, query: '?raw', import: 'default' },
    ),
  ).map(([file, text]) => [file, text.replace(/\/\*[\s\S]*?\*\/|\/\/.*/g, '')] as const);
  // The pattern needs the g flag, or `matchAll` throws. Each match keeps its file, so that
  // failures can name it.
  const named = (pattern: RegExp) =>
    code.flatMap(([file, text]) => [...text.matchAll(pattern)].map((match) => [file, match] as const));

  it('have every item and gift that code names', () => {
    const known = new Set([...idsOf('mBaseGoods'), ...idsOf('mGift.parseData')]);
    // Ids of one kind share their hundreds, so a number in such a hundred is meant to be an id.
    const kinds = new Set([...known].filter((id) => id < 1_000_000).map((id) => Math.floor(id / 100)));
    // Exactly six digits, and not a colour after "#", part of a longer word or number, or a base
    // that code adds to. 123456 counts only if some known id lies between 123400 and 123499.
    const ids = named(/(?<![\w.#\p{Script=Han}])\d{6}(?!\w)(?! \+)/gu).filter(([, [id]]) =>
      kinds.has(Math.floor(Number(id) / 100)),
    );
    // Guards against a pattern that no longer finds anything, which would let the check below
    // pass.
    expect(ids.length).toBeGreaterThan(500);
    // The first statue of a street: code adds the character's number to it.
    const bases = ['291200'];
    const missing = ids.filter(([, [id]]) => !known.has(Number(id)) && !bases.includes(id));
    expect(missing.map(([file, [id]]) => `${file}: ${id}`)).toEqual([]);
  });

  it('have every explanation that code names', () => {
    const explanations = idsOf('mExplain');
    // The names under which code keeps numbers of explanations; a new naming scheme has to be
    // added here to be checked.
    const names =
      'RULES|rules|HELP\\w*|HOW_\\w+|\\w*EXPLANATIONS?|EXPLAIN_\\w+|TYPE_EXPLAN_\\w+|explanation|explan_\\w+';
    // The group takes the rest of the line after the assignment or colon, so values on later lines
    // aren't seen.
    const values = named(new RegExp(`\\b(?:${names})(?:: [^=\\n;]+ =| =|:) (.*)$`, 'gm')).filter(([file]) =>
      file.startsWith('/src'),
    );
    // Numbers from 1 to 999, without keys of records: "{ 3: 41, 4: 52 }" gives 41 and 52.
    const ids = values.flatMap(([file, [, value]]) =>
      [...value!.matchAll(/(?<![\w.])[1-9]\d{0,2}\b(?!:)/g)].map(([id]) => [file, Number(id)] as const),
    );
    expect(ids.length).toBeGreaterThan(50);
    expect(ids.filter(([, id]) => !explanations.has(id))).toEqual([]);
  });

  // Splits at both separators, so counts come along with the ids: "12;5|7" gives 12, 5 and 7.
  // Callers have to cope with that.
  const idsIn = (columns: RegExp) =>
    Object.entries(tables).flatMap(([name, { rows }]) =>
      rows.flatMap((row) =>
        Object.keys(row)
          .filter((column) => columns.test(`${name}.${column}`))
          .flatMap((column) => String(row[column] ?? '').split(/[;|]/)),
      ),
    );

  it('ask only for what somebody who starts with nothing can get', () => {
    // What upgrades, exchanges and recipes ask for, which must also turn up in `found`.
    const asked = idsIn(
      /^(chongwu_(jinhua|juexing)|role_(tupo|mingyun|skill)|[bz]d_skill|hecheng|duihuan|chongzhu|goods)\.(xiaohao|need|need_item1?|upgrade\d+|quality_\d|huanhua)$|^chongwu_jinengshu\.goodsid$/,
    );
    // Costs that stand in the code and in no table.
    const fees = named(/(?:_COST = '|(?:HAMMER|MOULD|STONE|LOCK) = )(\d{6,})/g);
    // Only costs from the server's handlers join the list.
    for (const [file, [, id]] of fees) if (file.startsWith('/server/handlers')) asked.push(id!);
    // The ways to come by something: gifts, shops, exchanges and bosses from the tables, then
    // pools, chapter finds and conversions from the kit. A new source has to be added here, or
    // what it alone gives is reported as out of reach.
    const found = [
      ...idsIn(/^(gift\.item(_c)?|shop(_shenmi)?\.item|(duihuan|hecheng)\.target|boss_drop\.item)$/),
      ...[...POOL_GOODS, ...PET_POOL_GOODS].map(([id]) => id),
      ...CHAPTERS.flatMap((_, i) => findsOf(i + 1).map(([id]) => id)),
      // Given in place of a character or a pet that the player has already.
      ...CHARACTERS.map(shardOf),
      ...PETS.map(spiritOf),
      // Guard stones ripen in the furnace.
      ...EQUIPMENT.flatMap(({ id, type }) => (type === 1017 ? id! : [])),
    ];
    const known = new Set(found.map(String));
    // Shorter numbers are dropped, which removes small counts; a count of six digits or more would
    // be taken for an id.
    const missing = new Set(asked.filter((id) => id.length > 5 && !known.has(id)));
    const names = new Map(rowsFor('mBaseGoods').map((row) => [String(row['id']), row['name']]));
    expect([...missing].map((id) => `${id} ${names.get(id)}`)).toEqual([]);
  });

  it('sell and give only what is of use', () => {
    // Only tables of modes that nobody can enter give these, so nothing takes them.
    const idle: number[] = [GameIds.RONGYU_COIN, GameIds.LONG_COIN, GameIds.DIANFENG_CHIP, GameIds.NEIGONG_PILL];
    // What players receive, set against the columns in which something is spent or required.
    const given = new Set(idsIn(/^(gift\.item(_c)?|\w*shop\w*\.item|shop\.item|(duihuan|hecheng)\.target)$/));
    const taken = new Set(
      idsIn(
        /\.(huobi\d?|need\w*|consume|xiaohao|feiyong|hddj_id\d|quality_\d|upgrade\d+|judge|reset|huanhua)$|_exp\.goodsid$/,
      ),
    );
    const constants = Object.entries(GameIds);
    /** Whether rules name it: a constant has it as its value, or a record as its key. */
    const isUsed = (id: number) => {
      // Code may use the constant instead of the number, so each constant with this value is
      // searched for as well.
      const own = constants.filter(([, value]) => value === id).map(([name]) => `GameIds\\.${name}\\b`);
      // The bare number counts after "= " or "name: ", unless an ICON_ constant is set to it, or
      // as a key whose value opens an array or an object.
      const name = new RegExp([`(?<!ICON_\\w+ = )(?<== |\\w: )${id}\\b`, `\\b${id}: [[{]`, ...own].join('|'));
      // Files that define the constants and goods are left out: an id standing in its own
      // definition proves no use.
      return code.some(([file, text]) => !/GameIds|kit\/(items|encore)|tables\/(?!kit)/.test(file) && name.test(text));
    };
    // Reported only if given, taken by no table, without `gift` or `pifu`, not idle and not named
    // by rules.
    const useless = [...CURRENCIES, ...PROP_ROWS, ...MATERIAL_ROWS].filter(
      ({ id, gift, pifu }) =>
        given.has(String(id)) && !taken.has(String(id)) && !gift && !pifu && !idle.includes(id!) && !isUsed(id!),
    );
    expect(useless.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
  });

  it('give equipment no attribute that the sample server leaves out', () => {
    // The server's code as one text, since a field counts wherever it stands as a whole word.
    const server = code.flatMap(([file, text]) => (file.startsWith('/server/') ? text : [])).join('\n');
    const fields = new Set(AFFIXES.map(({ field }) => field));
    expect([...fields].filter((field) => !new RegExp(`\\b${field}\\b`).test(server))).toEqual([]);
  });

  it('name only figures that exist', () => {
    const files = import.meta.glob<{ name: string }[]>('/content/skeletons/*.ts', { eager: true, import: 'default' });
    const names = new Set(Object.values(files).flatMap((actors) => actors.map(({ name }) => name)));
    const figure = /\.(clothid|clothtid|cloth|lgid[23]|pfdh|pfwq|avatarid|ziyuanid)$|(?<!^bjld_changliang)\.longgu$/;
    // Only the first piece of a cell is compared, and 0 or anything that isn't a number is passed
    // over.
    const missing = Object.entries(tables).flatMap(([name, { rows }]) =>
      rows.flatMap((row) =>
        Object.entries(row)
          .filter(([column]) => figure.test(`${name}.${column}`))
          .map(([, value]) => String(value).split(/[;|]/)[0]!)
          .filter((one) => Number(one) && !names.has(one))
          .map((one) => `${name} ${row['id']}: ${one}`),
      ),
    );
    expect(missing).toEqual([]);
  });

  it('give outfits to companions that there are, and sell the blessing that tips name', () => {
    // The wearer is what stands before the "·" in an outfit's name.
    const wearers = PROP_ROWS.filter((row) => row['pifu']).map(({ name }) => String(name).split('·')[0]);
    const names = CHARACTERS.map(({ name }) => name);
    // Without any wearers the next check would hold for nothing.
    expect(wearers.length).toBeGreaterThan(0);
    expect(wearers.filter((name) => !names.includes(name!))).toEqual([]);

    // The refusal must quote the name from the pay table, so renaming the row without the tip
    // fails here. A missing row puts "undefined" into the expected text and fails too.
    const blessing = rowsFor('mPay.parsePay').find((row) => row['id'] === GameIds.PAY_CHAOJI);
    expect(multiplierRefusal(3, { chapter: 1, stage: 1 }, false)).toContain(
      `购买[color=#ffec19]${blessing?.['beizhu']}`,
    );
  });

  it('fill every table object of the registry', () => {
    const taken = new Set(Object.values(tables).flatMap(({ to }) => to));
    // Methods of a class aren't enumerable, so they are read from the prototype by name. Plain
    // objects are skipped, and inherited methods aren't seen. The pattern accepts "parse" as well
    // as the spelling "parase", and the result has the form used in `to`, such as
    // "mGift.parseData".
    const parsers = Object.entries(LocalConfig).flatMap(([field, owner]) => {
      const prototype = owner && Object.getPrototypeOf(owner);
      const methods = prototype && prototype !== Object.prototype ? Object.getOwnPropertyNames(prototype) : [];
      return methods.filter((method) => /^para?se/.test(method)).map((method) => `${field}.${method}`);
    });
    // Makes sure that the registry was really searched before an empty list counts as success.
    expect(parsers.length).toBeGreaterThan(100);
    expect(parsers.filter((parser) => !taken.has(parser))).toEqual([]);
  });
});
