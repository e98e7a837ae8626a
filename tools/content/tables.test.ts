import { inflateRawSync } from 'node:zlib';
import { describe, expect, it } from 'vitest';
import { sampleTables as tables } from '#test/kit/tables';
import { writeArchive } from './archive';

const rowsFor = (to: string) => Object.values(tables).flatMap((one) => (one.to.includes(to) ? one.rows : []));

/** Reads an archive by its description alone. */
function readArchive(file: Uint8Array): Record<string, unknown[][]> {
  const body = inflateRawSync(file);
  const text = (at: number) => body.toString('utf8', at + 2, at + 2 + body.readUInt16LE(at));
  const found: Record<string, unknown[][]> = {};
  for (let at = 4, n = body.readInt32LE(0); n > 0; n--) {
    const data = at + body.readInt16LE(at);
    let cell = data + 16;
    const next = () => {
      const kind = body.readInt8(cell);
      const value = kind ? text(cell + 1) : body.readInt32LE(cell + 1);
      cell += kind ? 3 + body.readUInt16LE(cell + 1) : 5;
      return kind === 2 ? JSON.parse(value as string) : value;
    };
    const [rows, columns] = [body.readInt32LE(data + 8), body.readInt32LE(data + 12)];
    const head = Array.from({ length: columns }, () => [text(cell), (cell += 2 + body.readUInt16LE(cell))][0]);
    found[text(at + 2)] = [head, ...Array.from({ length: rows }, () => head.map(next))];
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
      expect(cells.length, name).toBe(rows.length + captions);
      rows.forEach((row, i) => {
        const expected = (head as string[]).map((column) => row[column] ?? '');
        expect(cells[i], `${name} ${row['id']}`).toEqual(expected);
      });
    }
  });

  it('have every id once', () => {
    for (const [name, { rows }] of Object.entries(tables)) {
      const keys = rows.map((row) => row['id'] ?? row['goodsid'] ?? row['level']);
      expect(new Set(keys.map(String)).size, name).toBe(rows.length);
    }
  });

  /** Columns that name rows of another table, as "id", "id;count" or "id|id". */
  const REFERENCES: readonly (readonly [target: string, column: RegExp])[] = [
    ['mGift.parseData', /^(gifts?_?s?\d*|gift_id2?|rewards?\d*)$/],
    ['mBaseGoods', /^(item|item_c|items|need_goods|goods\d*_id|itemId|huanhua|xiaohao|wupin|goods)$/],
    ['mBoss.parseMonster', /^monster$/],
    ['mBaseMaps', /^mapid$/],
    ['buff', /^buff$/],
    ['jingying', /^citiao$/],
    ['gaoliang', /^gaoliang$/],
    ['duihuatxt', /^duihuatxt$/],
  ];

  it('name only rows that exist', () => {
    const missing: string[] = [];
    const idsOf = (target: string) => new Set(rowsFor(target).map((row) => String(row['id'])));
    const goods = idsOf('mBaseGoods');
    for (const [target, pattern] of REFERENCES) {
      const ids = idsOf(target);
      expect(ids.size, target).toBeGreaterThan(0);
      for (const [name, { to, rows }] of Object.entries(tables)) {
        if (to.includes(target)) continue;
        for (const row of rows) {
          for (const column of Object.keys(row).filter((one) => pattern.test(one))) {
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
});
