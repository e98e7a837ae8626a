import type { Table } from '@/config/archive/store';
import type { AnswerOf } from '@/core/net/messages';
import type { FurnaceRow } from './smelting';

export interface Fruit {
  key: number;
  /** When it is ripe, in server seconds. */
  time: number;
}

const GOODS = [101];
const PROPS = [110, 117, 118, 119, 103, 104];
const GEMS = [401, 402, 403, 404, 405];
const FURNITURE = [203];
/** Item types by filter. */
const FILTERS = [[...GOODS, ...PROPS, ...GEMS, ...FURNITURE], GOODS, PROPS, GEMS, FURNITURE];

/** The furnace table, and what outlives the furnace's screens: the last info and the last filter. */
export class RongLuData {
  static readonly EQ_LIST_MAXNUM = 8;
  static readonly EQPAGE_PER_MAXTURN = 10;
  static readonly EQ_FRUIT_MAXNUM = 5;
  static readonly SEARCH_TYPE_ALL = 0;
  private static made: RongLuData | null = null;

  data13300: AnswerOf<13300> | null = null;
  /** Earliest first. */
  furitListArr: Fruit[] = [];
  nowSearchType = RongLuData.SEARCH_TYPE_ALL;
  private hd_ronglu_furance_arr: FurnaceRow[] = [];

  static get I(): RongLuData {
    return (RongLuData.made ??= new RongLuData());
  }

  /** The number of fruit slots. */
  get rongLuFuritMax(): number {
    return Number(this.hd_ronglu_furance_arr[0]?.furnacename_max ?? 10);
  }

  parse_hd_ronglu(table: Table<FurnaceRow>): void {
    this.hd_ronglu_furance_arr = Object.entries(table).flatMap(([key, row]) =>
      row && !Number.isNaN(Number(key)) ? [row] : [],
    );
  }

  getRongLuArrData(): readonly FurnaceRow[] {
    return this.hd_ronglu_furance_arr;
  }

  set_13300_data(data: AnswerOf<13300>): void {
    this.data13300 = data;
    this.furitListArr = Object.entries(data.pbrl_list ?? {})
      .map(([key, fruit]) => ({ key: Number(key), time: Number(fruit?.time) }))
      .sort((a, b) => a.time - b.time);
  }

  /** Remembers a filter and returns its item types. */
  setSearchRule(filter: number): ReadonlySet<number> {
    this.nowSearchType = filter;
    return new Set(FILTERS[filter]);
  }
}
