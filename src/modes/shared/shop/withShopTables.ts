import { type Cell, toInt, toNumber } from '@/config/archive/cells';
import { list, type RowTest, type Table } from '@/config/archive/store';
import type { AnyClass } from '@/core/util/AnyClass';

/** A good of an event's shop. */
export interface ShopRow {
  id: number;
  item: Cell;
  /** Items received each time. */
  sum: Cell;
  /** The currency, and how much of it is paid each time. */
  huobi: Cell;
  price: Cell;
  /** How often it can be bought, and in which period. */
  cishu: Cell;
  type: Cell;
  /** The picture behind it. */
  ditu: string;
  /** Conditions, each "kind;argument;threshold", and a text for each; both joined by "|". */
  open: Cell;
  open_text: string;
  /** 1: hidden while it is locked. */
  display: Cell;
  /** When it is taken down; 0 or empty for never. */
  time: Cell;
}

/** What the shop advertises. */
export interface ShopPage {
  id: number;
  /** "1;skin;voice line" or "2;pet;animation of a tap". */
  longgu: string;
  /** The picture of its name, and a caption. */
  name_dj: string;
  text_dj: string;
}

const isRow: RowTest = (id) => toInt(id) !== 0 && !Number.isNaN(toNumber(id));
const isGood: RowTest = (id, key) => id !== '' && isRow(id, key);

/** Adds the tables of an event's shop to a class. Only the first table with rows counts. */
export function withShopTables<B extends AnyClass>(Base: B) {
  return class extends Base {
    /** The goods, in table order. */
    xls_hd_shop: readonly ShopRow[] = [];
    private shopPages: readonly ShopPage[] = [];

    parse_hd_shop(table: Table<ShopRow>): void {
      if (!this.xls_hd_shop.length) this.xls_hd_shop = list(table, isGood);
    }

    parse_hd_shop2(table: Table<ShopPage>): void {
      if (!this.shopPages.length) this.shopPages = list(table, isRow);
    }

    get xls_hd_shop2(): ShopPage | undefined {
      return this.shopPages[0];
    }
  };
}
