/** The player's own levels. */
export class RelifeConfig {}
