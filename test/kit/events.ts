import type { EventTimeRow } from '@/activities/shared/huodongRule';
import { use } from '@/core/registry';

const two = (value: number): string => String(value).padStart(2, '0');

/** A moment as design tables write it. */
export function dateText(stamp: number): string {
  const date = new Date(stamp);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(two).join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`;
}

/**
 * Tells the client, without the server, how an event stands (see 12000), with other dates or another condition than the
 * table has. Returns what takes it back.
 */
export function runEvent(id: number, more: Partial<EventTimeRow> = {}, type = 1): () => void {
  const rules = use('huodongRule').I;
  const table = rules['_xls_hd_time'] ?? {};
  const before = rules['_hd_state'][id] ?? 0;
  rules.parse_hd_time({ ...table, [id]: { ...table[id], id, ...more } as EventTimeRow });
  rules.setHdState({ list: [{ id, type }] });
  return () => {
    rules.parse_hd_time(table);
    rules.setHdState({ list: [{ id, type: before }] });
  };
}
