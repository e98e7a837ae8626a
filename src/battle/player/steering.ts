import { AvatarCons } from '@/core/geometry/AvatarCons';

const DIRECTIONS = 8;
const SECTOR = 360 / DIRECTIONS;
/** A stick this close to the middle of its sector leans to neither side. */
const STRAIGHT = 2;

/** The straight directions beside each diagonal, in the order in which they are tried. */
const BESIDE: Readonly<Record<number, readonly number[]>> = {
  [AvatarCons.DIR_TR]: [AvatarCons.DIR_T, AvatarCons.DIR_R],
  [AvatarCons.DIR_RB]: [AvatarCons.DIR_R, AvatarCons.DIR_B],
  [AvatarCons.DIR_BL]: [AvatarCons.DIR_B, AvatarCons.DIR_L],
  [AvatarCons.DIR_LT]: [AvatarCons.DIR_L, AvatarCons.DIR_T],
};

/** The neighbouring direction that the stick leans to, or -1. The angle is in degrees: 0 right, 90 down. */
export function wayChangeTB(dir: number, angle: number): number {
  const lean = ((((angle - (dir - AvatarCons.DIR_R) * SECTOR) % 360) + 540) % 360) - 180;
  if (!(Math.abs(lean) > STRAIGHT && Math.abs(lean) <= SECTOR / 2)) return AvatarCons.DIR_ERR;
  return (dir + Math.sign(lean) + DIRECTIONS) % DIRECTIONS;
}

/** The directions in which to look for a way round a wall that lies ahead. */
export function detours(dir: number, angle: number): readonly number[] {
  const leaning = wayChangeTB(dir, angle);
  const beside = BESIDE[dir] ?? [];
  return leaning < 0 ? beside : [leaning, ...beside];
}

/** The animation of a step by the joystick's speed code, which is also its length in cells. */
export function actionOfSpeed(code: number): string {
  if (code <= 1) return AvatarCons.ACTION_WALK;
  return code <= 3 ? AvatarCons.ACTION_RUN : AvatarCons.ACTION_WALK2;
}
