/** Payment items and paid packs. */
export class PayGifgConfig {}
