/*
 * Reads curses and blessings from their separate tables and gives both the one shape that the
 * shared buff cell uses.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BuffEntry } from '../../shared/buffCell';

/** Null for an id without a row. */
export function buffEntry(id: Cell, isCurse: boolean): BuffEntry | null {
  const row = isCurse ? LocalConfig.mSLD.getBuffData(id) : LocalConfig.dixiacheng_sj_jitan2[id];
  return row ? { buff: row.buff, name: row.name, explain: row.explain1 } : null;
}
