import { isValid, keyBy, list, NO_ROWS, type Table } from '../archive/store';

export interface CurrencyBarRow {
  id: number;
  /** Window name or shop key. */
  groupname: string;
  /** currency;parameter|… */
  icon: string;
}

/** The currencies that each window's top bar shows. */
export class HuobiConfig {
  private HuobiLandata: Table<CurrencyBarRow> = NO_ROWS;

  parseHuobiLanmuData(table: Table<CurrencyBarRow>): void {
    this.HuobiLandata = table;
  }

  getHuobiLanmuData(group: string): CurrencyBarRow | undefined {
    return keyBy(list(this.HuobiLandata, isValid), 'groupname')[group];
  }
}
