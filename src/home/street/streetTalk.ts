import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { tsUtils } from '@/core/util/tsUtils';
import { random } from '@/engine/random';
import { HouseConfig } from '../HouseConfig';
import type { L_jiayuanxt_role_01, L_jiayuanxt_wenan_01 } from '../houseRows';

/** Something that a resident may say. */
export type Line = L_jiayuanxt_wenan_01;

/** The street's row of a character. */
export function talkOf(id: Cell): L_jiayuanxt_role_01 | undefined {
  const role = LocalConfig.mRole.getRoleById(id);
  return role ? HouseConfig.I.get_jiayuanxt_role_01_ByJs(role.roleid) : undefined;
}

/** The ends of a range may be written in either order; what isn't a number limits nothing. */
function isWithin(value: number, range: readonly number[] | undefined): boolean {
  const ends = (range ?? []).filter((end) => !Number.isNaN(end));
  return ends.length < 2 || (value >= Math.min(...ends) && value <= Math.max(...ends));
}

/** The lines that suit the level of favour and the time of day. */
export function linesNow(ids: readonly string[], favour: number): Line[] {
  return ids
    .map((id) => HouseConfig.I.get_jiayuanxt_wenan_01_ById(id))
    .filter((line) => line !== undefined)
    .filter((line) => isWithin(favour, line.vec_jbdj) && isWithin(tsUtils.dayTime_cur(), line.dayTime));
}

export const weightOf = (lines: readonly Line[]): number => lines.reduce((sum, { sxgailv }) => sum + sxgailv, 0);

/** One of the lines, by their weights. */
export function draw(lines: readonly Line[], total: number): Line | undefined {
  let rest = Math.floor(random() * total);
  return lines.find(({ sxgailv }) => {
    rest -= sxgailv;
    return rest < 0;
  });
}
