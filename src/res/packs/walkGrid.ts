const HEADER = 8;

/**
 * Reads a map's walk grid: columns and rows in 32 bits each, the lower byte first, then a signed byte for each cell, row
 * after row. Null when the file is cut off.
 */
export function readWalkGrid(bytes: Uint8Array): number[][] | null {
  if (bytes.length < HEADER) return null;
  const view = new DataView(bytes.buffer, bytes.byteOffset, HEADER);
  const [columns, rows] = [view.getUint32(0, true), view.getUint32(4, true)];
  if (bytes.length < HEADER + columns * rows) return null;
  const cells = new Int8Array(bytes.buffer, bytes.byteOffset + HEADER, columns * rows);
  return Array.from({ length: rows }, (_, row) => Array.from(cells.subarray(row * columns, (row + 1) * columns)));
}
