/** Targets and ranks of the three-day event. */
export class OpenServerConf {}
