/** Floors, layers and gifts of the lightless abyss. */
export class WuGuangConfig {}
