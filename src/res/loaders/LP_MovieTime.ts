import { type Provided, provide } from '@/core/registry';
import { FioLang } from '@/core/text/FioLang';

/** Styles that breathe slowly. */
const SLOW: readonly (readonly [from: number, to: number])[] = [
  [20000, 21999],
  [18000, 18999],
  [39000, 39999],
  [25000, 25999],
  [30000, 31000],
];

/** Playing times and draw offsets of frame-animated styles, from the language table. */
export class LP_MovieTime {
  private static readonly offsets = new Map<string, number>();

  /** Milliseconds of one pass through all frames. */
  static getTime(style: number | string, action: number | string): number {
    const own = Number(FioLang.getLang(`st_${style}`));
    if (own > 0) return own;
    switch (String(action)) {
      case '7':
        return 150;
      case '1':
        return LP_MovieTime.idleTime(Number(style));
      case '2':
      case '3':
        return 450;
      default:
        return 300;
    }
  }

  static getoffx(style: number | string): number {
    return LP_MovieTime.offset(`st_x_${style}`);
  }

  static getoffy(style: number | string): number {
    return LP_MovieTime.offset(`st_y_${style}`);
  }

  private static idleTime(style: number): number {
    if (SLOW.some(([from, to]) => style >= from && style <= to)) return 900;
    // No default for this style: only the table has its time.
    if (style === 1000) return 0;
    return style > 1000 && style <= 10000 ? 800 : 560;
  }

  /** The first answer stays. */
  private static offset(key: string): number {
    let value = LP_MovieTime.offsets.get(key);
    if (value === undefined) {
      value = Number(FioLang.getLang(key)) || 0;
      LP_MovieTime.offsets.set(key, value);
    }
    return value;
  }
}

const classes = provide({ LP_MovieTime });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
