/** The plain colours. */
export class constValue {
  /**
   * Packed as 0xRRGGBB; 0x99 is 153 in each channel.
   */
  static readonly COLOR_GRAY = 0x999999;
  static readonly COLOR_WHITE = 0xffffff;
  static readonly COLOR_BALCK = 0x000000;
  static readonly COLOR_RED = 0xff0000;
}
