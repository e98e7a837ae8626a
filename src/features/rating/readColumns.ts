type Row = Readonly<Record<string, unknown>> | undefined;

/** Readers of one table row. A column that is missing or of the wrong type is logged and reads as empty. */
export function readColumns(table: string, row: Row) {
  const read = (column: string, types: readonly string[], complaint: string): unknown => {
    const cell = row?.[column];
    if (types.includes(typeof cell)) return cell;
    console.error(cell === undefined ? `${table}表没有${column}参数` : `${table}表的${column}${complaint}`);
    return '';
  };
  const text = (column: string) => String(read(column, ['string'], '参数不是字符串'));
  const number = (column: string) => Number(read(column, ['number'], '参数不是数字'));
  const either = (column: string) => String(read(column, ['string', 'number'], '参数不是字符串或数字'));
  return {
    text,
    number,
    either,
    flag: (column: string): boolean => number(column) === 1,
    /** code;value|… */
    pairs: (column: string): Record<string, string | undefined> =>
      Object.fromEntries(
        text(column)
          .split('|')
          .map((pair) => pair.split(';')),
      ),
  };
}
