import { type Cell, toParts } from '@/config/archive/cells';

/** What a treasure is; texts and pictures come twice, before and after its appraisal. */
export interface TreasureRow {
  id: number;
  name: string;
  icon: string;
  text1: string;
  /** The second one has the letters X, Y and Z for what `growth` gives. */
  text2: string;
  /** What recycling it pays, by quality from 1 to 5. */
  price: string;
  /** What its appraisal costs: "item;count". */
  jdfy: string;
  /** For each letter, in hundredths: "value at quality 1;what each further one adds". Joined by "|". */
  growth: string;
  /** Chances of the qualities. */
  quality: string;
}

export type ParsedTreasure = Record<Exclude<keyof TreasureRow, 'id'>, string[]>;

export function parseTreasure(row: Partial<TreasureRow>): ParsedTreasure {
  const { name, icon, text1, text2, price, jdfy, growth, quality } = row;
  const [names, icons, first, second] = [name, icon, text1, text2].map((cell) => toParts(cell)) as [
    string[],
    string[],
    string[],
    string[],
  ];
  return {
    name: names,
    icon: icons,
    text1: first,
    text2: second,
    price: toParts(price),
    jdfy: toParts(jdfy),
    growth: toParts(growth),
    quality: toParts(quality, '|'),
  };
}

/** The values of the letters X, Y and Z for a quality; undefined for those that the row doesn't have. */
export function effectsOf(growth: Cell | undefined, quality: number): (number | undefined)[] {
  return toParts(growth, '|')
    .slice(0, 3)
    .map((pair) => {
      const [base = 0, step = 0] = toParts(pair).map(Number);
      return pair ? (base + step * (quality - 1)) / 100 : undefined;
    });
}

/** What recycling pays. A stronger treasure of the same quality brings more. */
export function recyclingValue(price: readonly string[], quality: number, damage: number): number {
  return Math.floor((Number(price[quality - 1] ?? 0) * (100 + damage)) / 100);
}
