import { DefConst, type RedPoint } from './DefConst';
import { PASS_POINTS } from './passPoints';

/** What lights the gate of a secret realm, by its row, and the city's way to them. */
export const REALM_POINTS: Readonly<Record<number, readonly RedPoint[]>> = {
  1: [DefConst.RP_ABYSS, DefConst.RP_ABYSS_MILESTONE],
  2: [DefConst.RP_ENDLESS],
  4: [DefConst.RP_TG_REWARD],
  13: Object.values(PASS_POINTS.FOGISLAND),
  14: Object.values(PASS_POINTS.RDOMAIN),
};
