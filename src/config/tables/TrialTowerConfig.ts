/** Floors, portals, buffs and difficulties of the trial tower. */
export class TrialTowerConfig {}
