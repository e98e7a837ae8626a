/*
 * Packs named tables into one binary archive and deflates it as a whole. It begins with the number
 * of entries; each entry has a header with its name, the place where its data ends, the length and
 * the data. A table's data is its column names followed by typed cells, row by row.
 */
import type { TableSource } from '#content/tables/kit/table';
import { ByteArray, deflateRaw } from '@/engine/ByteArray';

type Rows = Pick<TableSource, 'rows' | 'captions'>;

/** The configuration archive of these tables, in their order; a text stands for itself. The client parses the last one first. */
export function writeArchive(
  tables: Readonly<Record<string, Rows | string>>,
  keyOf: (name: string) => string = () => 'id',
): Uint8Array {
  const out = littleEndian();
  out.writeInt(Object.keys(tables).length);
  for (const [name, table] of Object.entries(tables)) {
    const data = littleEndian();
    if (typeof table === 'string') data.writeUTFBytes(table);
    else writeTable(data, table, keyOf(name));
    // Counts its own two bytes, the two for the length of the name, and the name in UTF-8: `item`
    // gives 8.
    const header = 4 + new TextEncoder().encode(name).length;
    out.writeShort(header);
    out.writeUTF(name);
    // The length is read before this number is written, so 8 covers both integers and the sum is
    // the position just after the data.
    out.writeInt(out.length + 8 + data.length);
    out.writeInt(data.length);
    out.writeBytes(data.bytes);
  }
  return deflateRaw(out.bytes);
}

function littleEndian(): ByteArray {
  const out = new ByteArray();
  out.littleEndian = true;
  return out;
}

/** Column names, then the rows; caption rows have the names of their columns for cells. */
function writeTable(out: ByteArray, { rows, captions }: Rows, key: string): void {
  const all = rows as readonly Record<string, unknown>[];
  // The key comes first; the others follow in the order in which the rows first mention them.
  const columns = [...new Set([key, ...all.flatMap(Object.keys)])];
  out.writeInt(all.length + captions);
  out.writeInt(columns.length);
  for (const column of columns) out.writeUTF(column);
  // A row without a value for a column gets an empty text there, so that each row has the same
  // number of cells.
  for (const row of all) for (const column of columns) writeCell(out, row[column] ?? '');
  // Caption rows come last and were counted in the number of rows above. There are two texts, so
  // `captions` may be 2 at most.
  for (const caption of ['序号', '说明'].slice(0, captions)) {
    for (const column of columns) writeCell(out, column === key ? caption : column);
  }
}

function writeCell(out: ByteArray, value: unknown): void {
  // True only for whole numbers that fit 32 bits. Others, such as 1.5 or 3,000,000,000, go to the
  // last branch and are written as JSON text.
  if (typeof value === 'number' && value === (value | 0)) {
    out.writeByte(0);
    out.writeInt(value);
  } else if (typeof value === 'string') {
    out.writeByte(1);
    out.writeUTF(value);
  } else if (value instanceof Uint8Array) {
    out.writeByte(3);
    out.writeUnsignedInt(value.length);
    out.writeBytes(value);
  } else {
    out.writeByte(2);
    out.writeUTF(JSON.stringify(value));
  }
}
