import { WebParamInfo } from '../launch/WebParamInfo';
import { tsUtils } from './tsUtils';

type Rows<T> = Record<string | number, T>;

/** Turns a design table into row objects, and looks rows up. */
export class xlsDataUtils {
  static DEBUG_LOG = true;

  static get DEBUG_LOG_DATA(): boolean {
    return WebParamInfo.APP_VERTYPE >= 2;
  }

  /** Makes a row object for every key that is a number. */
  static parse_xls<R, T extends { parse(row: R): unknown }>(
    table: Readonly<Rows<R>>,
    target: Rows<T>,
    RowClass: new () => T,
  ): void {
    for (const [key, row] of Object.entries(table)) {
      if (!tsUtils.I.isNum(key)) continue;
      target[key] = new RowClass();
      target[key].parse(row);
    }
  }

  static xls_getMsg<T>(table: Readonly<Rows<T>>, id: number | string): T | null {
    const row = table[id];
    if (row != null) return row;
    if (xlsDataUtils.DEBUG_LOG) {
      if (xlsDataUtils.DEBUG_LOG_DATA) console.error(`表格没有id为${id}的数据`);
      else console.log(`${tsUtils.I.showLayerAtStack(1)}没有id为${id}的数据`);
    }
    return null;
  }

  /** The date text under that key in milliseconds; 0 when there is none. */
  static parse_timeStamp(key: string, record: Readonly<Record<string, unknown>> | null | undefined): number {
    const text = record?.[key];
    return text ? tsUtils.I.timeStamp(String(text)) || 0 : 0;
  }
}
