/** Dungeons, plots, idle rewards and the world around them. */
export class CopyConfig {}
