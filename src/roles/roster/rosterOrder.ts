import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow } from '@/config/tables/roleRows';
import type { RoleRecord } from '../roleMessages';

type Listed = RoleRecord & { skillLevel: number };
export type RosterEntry = Listed & { row: RoleRow };

/** Each form of the hero with the other one. */
const OTHER_FORM: Readonly<Record<number, number>> = { 1: 2, 2: 1 };

/** The characters as the roster lists them; `main` is the line-up's main character. */
export function rosterOrder(records: readonly Listed[], main: number): RosterEntry[] {
  const hidden = OTHER_FORM[main];
  const entries = records.flatMap((record) => {
    const row = LocalConfig.mRole.getRoleById(record.js_id);
    if (!row) console.log('= > [JueseEntryWindow] 没有这个juese ', record.js_id);
    return row && record.js_id !== hidden ? [{ ...record, row }] : [];
  });
  return entries.sort(
    (a, b) =>
      Number(b.jihuo === 1) - Number(a.jihuo === 1) ||
      b.level - a.level ||
      b.row.star - a.row.star ||
      b.bansheng - a.bansheng ||
      b.skillLevel - a.skillLevel,
  );
}
