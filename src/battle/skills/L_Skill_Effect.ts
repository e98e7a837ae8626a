/** The stages of a cast. */
export const Stage = { CAST: 1, FLIGHT: 2, IMPACT: 3, AHEAD: 4 } as const;

/** The drawn variant for each facing: only the four diagonals exist. */
const VARIANTS = [7, 1, 1, 3, 3, 5, 5, 7];

/** One visual stage of a skill. */
export class L_Skill_Effect {
  /** One of `Stage`. */
  s = 0;
  /** Id of the frame sheet; below 1 the stage shows nothing. */
  r = 0;
  /** Number of drawn directions. */
  n = 0;
  /** Delay in milliseconds. */
  d = 0;
  /** Where it is attached: 1 the caster or target, 2 and 4 the effect layer, -1 below the actors, else above them. */
  iar = 0;
  sid = 0;
  /** Cells between the aim point and stage 4. */
  dis = 0;
  /** 1 turns the projectile along its flight. */
  rotation = 0;
  /** Pixels that the flight stops short of the target. */
  len = 0;
  // Not used by the client.
  blend = 'screen';
  density = 0;
  last = 0;
  range = 0;
  tid = 0;
  maxh = 0;

  isEmpty(): boolean {
    return this.r < 1;
  }

  getResourceID(dir = 0): number {
    return this.n > 1 ? this.r + (VARIANTS[dir] ?? 0) : this.r;
  }

  /** -1 mirrors. */
  getScale(dir: number): 1 | -1 {
    return dir >= 4 ? -1 : 1;
  }
}
