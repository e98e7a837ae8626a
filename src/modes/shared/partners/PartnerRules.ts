import { type Cell, toParts } from '@/config/archive/cells';
import { tsUtils } from '@/core/util/tsUtils';

export interface PartnerRulesRow {
  id: number;
  bili: Cell;
  tqlimit: Cell;
  yqlimit: Cell;
  sqnet: string;
  /** "minutes;look-ups". */
  sslimit: string;
}

/** The settings of an event's partners: a row of `table`. A bad cell is logged and counts as empty. */
export class PartnerRules {
  /** Unused by the client, like `yqlimit`. */
  bili = 0;
  /** The most partners. */
  tqlimit = 0;
  yqlimit = 0;
  /** The link to the community. */
  sqnet = '';
  /** In this many minutes, so many players may be looked up. */
  searchMin = 0;
  searchNum = 0;

  constructor(private readonly table = 'hd_xhmt_tqz01') {}

  parse(row: Partial<PartnerRulesRow>): void {
    for (const column of ['bili', 'tqlimit', 'yqlimit'] as const) {
      if (this.checks(row, column, tsUtils.I.checkNum, '不是数字')) this[column] = Number(row[column]);
    }
    if (this.checks(row, 'sqnet', tsUtils.I.checkStr, '不是字符串')) this.sqnet = row.sqnet!;
    if (!this.checks(row, 'sslimit', tsUtils.I.checkStr, '不是字符串')) return;
    const parts = toParts(row.sslimit).map(Number);
    if (parts.length === 2) [this.searchMin, this.searchNum] = parts as [number, number];
    else console.error(`${this.table}表sslimit参数格式不对`);
  }

  private checks(
    row: Partial<PartnerRulesRow>,
    column: keyof PartnerRulesRow,
    check: (value: unknown) => number,
    complaint: string,
  ): boolean {
    const result = check.call(tsUtils.I, row[column]);
    if (result < 0) console.error(`${this.table}表没有${column}参数`);
    if (result === 0) console.error(`${this.table}表的${column}参数${complaint}`);
    return result > 0;
  }
}
