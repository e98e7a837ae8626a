import type { UIComponent, UIList } from '@/engine/ui';

/** An item id and a count joined by ";". */
export type RewardEntry = string | readonly (string | number)[];

/** Fills a UI list with item cells from reward entries, and opens the tip of the item that is tapped. */
export declare abstract class ItemListBase {
  constructor(list: UIList | null);
  setArray(rewards: readonly RewardEntry[]): void;
  setList(list: UIList | null): void;
  /** Before the list is disposed. */
  destroy(): void;
  protected renderItem(index: number, cell: UIComponent): void;
}
