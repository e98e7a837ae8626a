/** The main battle pass and the rotating ones. */
export class ZhanlingConfig {}
