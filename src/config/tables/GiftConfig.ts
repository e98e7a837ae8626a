/** Gifts by id, and the reward lists of older and seasonal features. */
export class GiftConfig {}
