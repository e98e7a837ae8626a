import '@/core/registry';

/** Playing times and draw offsets of frame-animated styles. */
export declare class LP_MovieTime {
  /** Milliseconds of one pass through all frames. */
  static getTime(style: number | string, action: number | string): number;
  static getoffx(style: number | string): number;
  static getoffy(style: number | string): number;
}

declare module '@/core/registry' {
  interface Registry {
    LP_MovieTime: typeof LP_MovieTime;
  }
}
