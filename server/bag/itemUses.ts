import type { Player } from '../Player';
import type { Goods } from './goods';

export interface ItemUse {
  /** Whether it is for these goods. */
  takes(goods: Goods): boolean;
  /** Runs before the items leave the bag, so that it may `refuse`. */
  use(player: Player, goods: Goods, count: number): void;
  /** The use takes from the bag what it consumes. */
  consumesItself?: boolean;
}

export const itemUses: ItemUse[] = [];

/** Says what using some goods from the bag or the adventure bag does. */
export function onUse(
  takes: ItemUse['takes'],
  use: ItemUse['use'],
  options: Pick<ItemUse, 'consumesItself'> = {},
): void {
  itemUses.push({ takes, use, ...options });
}
