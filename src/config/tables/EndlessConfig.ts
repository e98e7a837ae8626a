/** Points, blessings, portals and altars of the endless mode, and the interest on its currency. */
export class EndlessConfig {}
