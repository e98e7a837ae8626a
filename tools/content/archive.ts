import { deflateRawSync } from 'node:zlib';
import type { TableSource } from '#content/tables/kit/table';

const utf8 = new TextEncoder();

/** Grows as it is written; every number little-endian. */
class Writer {
  private data = new Uint8Array(1 << 16);
  private view = new DataView(this.data.buffer);
  length = 0;

  get bytes(): Uint8Array {
    return this.data.subarray(0, this.length);
  }

  byte(value: number): void {
    this.view.setInt8(this.take(1), value);
  }

  short(value: number): void {
    if (value > 0xffff) throw new Error('A text of over 65,535 bytes has no place in a table');
    this.view.setUint16(this.take(2), value, true);
  }

  int(value: number): void {
    this.view.setInt32(this.take(4), value, true);
  }

  raw(value: Uint8Array): void {
    this.data.set(value, this.take(value.length));
  }

  text(value: string): void {
    const bytes = utf8.encode(value);
    this.short(bytes.length);
    this.raw(bytes);
  }

  private take(size: number): number {
    const at = this.length;
    this.length += size;
    if (this.length > this.data.length) {
      const grown = new Uint8Array(Math.max(this.length, this.data.length * 2));
      grown.set(this.data);
      this.data = grown;
      this.view = new DataView(grown.buffer);
    }
    return at;
  }
}

function cell(out: Writer, value: unknown): void {
  if (typeof value === 'number' && value === (value | 0)) {
    out.byte(0);
    out.int(value);
  } else if (value === undefined || value === null || typeof value === 'string') {
    out.byte(1);
    out.text(value ?? '');
  } else if (value instanceof Uint8Array) {
    out.byte(3);
    out.int(value.length);
    out.raw(value);
  } else {
    out.byte(2);
    out.text(JSON.stringify(value));
  }
}

/** Column names, then the rows; caption rows have their columns' names for cells. */
function tableData({ rows, captions }: Pick<TableSource, 'rows' | 'captions'>, key: string): Uint8Array {
  const columns = [...new Set([key, ...rows.flatMap((row) => Object.keys(row))])];
  const all = rows as readonly Record<string, unknown>[];
  const out = new Writer();
  out.int(all.length + captions);
  out.int(columns.length);
  for (const column of columns) out.text(column);
  for (const row of all) for (const column of columns) cell(out, row[column]);
  for (let i = 0; i < captions; i++) {
    for (const column of columns) cell(out, column === key ? ['序号', '说明', '类型'][i] : column);
  }
  return out.bytes;
}

/** The configuration archive of these tables, in their order. The client parses the last one first. */
export function writeArchive(
  tables: Readonly<Record<string, Pick<TableSource, 'rows' | 'captions'> | string>>,
  keyOf: (name: string) => string = () => 'id',
): Uint8Array {
  const out = new Writer();
  out.int(Object.keys(tables).length);
  for (const [name, table] of Object.entries(tables)) {
    const title = utf8.encode(name);
    const data = typeof table === 'string' ? utf8.encode(table) : tableData(table, keyOf(name));
    out.short(4 + title.length);
    out.short(title.length);
    out.raw(title);
    out.int(out.length + 8 + data.length);
    out.int(data.length);
    out.raw(data);
  }
  return deflateRawSync(out.bytes);
}
