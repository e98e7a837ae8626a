/** The home workshop, its buffs and tip lines. */
export class GongFangConfig {}
