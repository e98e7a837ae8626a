import { toNumber } from '@/config/archive/cells';
import type { StageRow } from '../data/rows';
import { PAGE_SIZE, PAGED, type StageTables } from '../data/StageTables';

/** The rewards that can be chosen: so many times the plain one. */
export const MULTIPLIERS = [1, 2, 3, 5] as const;

/** The page of the last difficulty on which a stage lies; 0 for one of the others. */
export const pageOf = ({ nandu, guanqia }: StageRow): number =>
  toNumber(nandu) === PAGED ? Math.ceil(toNumber(guanqia) / PAGE_SIZE) : 0;

/**
 * The stage that a change of difficulty or page selects: the highest that was reached if it is there, else the end that is
 * nearer to it.
 */
export function nearest(tables: StageTables, highest: StageRow, nandu: number, page: number): StageRow | null {
  const ahead = toNumber(highest.nandu) - nandu;
  if (page < 1) return ahead === 0 ? highest : tables.get_stage_zhandou_BE_by_nandu(ahead < 0, nandu);
  const beyond = ahead === 0 ? toNumber(highest.guanqia) - PAGE_SIZE * page : ahead;
  return beyond === 0 ? highest : tables.get_stage_zhandou_FIFTHBE_by_curPage(beyond < 0, page);
}
