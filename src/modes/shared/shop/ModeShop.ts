import type { Command } from '@/core/net/messages';
import { view } from '@/engine/ui/view';
import type { Stock } from './goods';
import type { ShopPage, ShopRow } from './withShopTables';

/** The packages with the looks of such a shop; all have the same components. */
export type ShopPackage = 'dafuweng' | 'lingjian' | 'xinghongmingtan';
export const looksOf = (name: ShopPackage) => {
  const pack = name as 'dafuweng';
  return { window: view(pack, 'shop_ui'), good: view(pack, 'shopGood') };
};
export type ShopLooks = ReturnType<typeof looksOf>;

interface Currency {
  item(): number;
  held(): number;
}

/** All that differs between the shops of the event modes. */
export interface ModeShop {
  /** Names the shop in errors. */
  name: string;
  pack: ShopPackage;
  /** The folder of its pictures. */
  folder: string;
  /** Its row in the table of currency bars. */
  bar: string;
  /** The stock comes under this id. */
  stockCommand: Command & (12590 | 12790 | 12920);
  ask(): void;
  exchange(id: number, times: number): void;
  tables(): { readonly xls_hd_shop: readonly ShopRow[]; readonly xls_hd_shop2: ShopPage | undefined };
  stock(): readonly Stock[];
  /** The points, which unlock goods, and the event's coin. */
  currencies: readonly [points: Currency, coin: Currency];
  /** Empty for the one that the package has. */
  title(): string;
  /** The featured figure has its name and a caption. */
  isCaptioned: boolean;
  /** From how many conditions on the client judges them itself; below, the server alone decides. */
  judgesFrom: 1 | 2;
  /** Goods can be taken down one by one. */
  takesDown: boolean;
  limitWord(type: number): string;
  /** Over what is sold out; empty where the picture says it. */
  soldOut(): string;
  /** Null for a shop that is as open as its window. */
  closing: { isClosed(): boolean; timeLeft(): string } | null;
  /** Tells developers of a missing item or figure. */
  isTalkative: boolean;
}
