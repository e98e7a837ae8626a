import { LocalConfig } from '@/config/archive/LocalConfig';
import { ItemCells, type ItemRow } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';

export interface CellOptions {
  /** The count, or any other text in its place. */
  text?: number | string;
  /** In place of the item's own. */
  quality?: number;
  locked?: boolean;
  /** Shows the lock on the cell's `img_lock` instead of its corner mark. */
  lockOnImage?: boolean;
  /** Id of the special attribute of a weapon or armour. */
  att2?: number | string;
  gems?: readonly number[];
  suit?: string;
  /** Ticks it off as claimed. */
  isClaimed?: boolean;
  smallIcon?: boolean;
}

/** Fills a cell of the layout `itemNew` from an item id or row; null empties it. */
export function fillCell(
  cell: UIComponent,
  item: ItemRow | number | string | null | undefined,
  { text, quality, locked, lockOnImage, att2, gems = [], suit, isClaimed, smallIcon }: CellOptions = {},
): void {
  const row = typeof item === 'number' || typeof item === 'string' ? LocalConfig.getItemLInfo(item) : item;
  const lock = locked ? 1 : -1;
  ItemCells.SetNewCommonItem(
    cell,
    row,
    text,
    quality,
    lock,
    true,
    att2,
    [...gems],
    isClaimed,
    suit,
    lockOnImage,
    !smallIcon,
  );
}
