import type { GiftRow } from '@/config/tables/GiftConfig';
import { idFor } from './ids';

/** All gifts that tables have asked for; the table `gift` consists of them. */
export const GIFTS: Partial<GiftRow>[] = [];

/**
 * The id of a gift that grants these items ("item;count|item;count"), for whatever column wants one. Of `choice` the
 * player takes one. The id follows from the contents, so it stays the same wherever and in whatever order it is asked.
 */
export function gift(items: string, name = '奖励', choice = ''): number {
  const text = `${name}\n${items}\n${choice}`;
  const id = idFor(text);
  const known = GIFTS.find((row) => row.id === id);
  if (!known) GIFTS.push({ id, name, item: items, item_c: choice });
  else if (`${known.name}\n${known.item}\n${known.item_c}` !== text) throw new Error(`Two gifts have the id ${id}`);
  return id;
}
