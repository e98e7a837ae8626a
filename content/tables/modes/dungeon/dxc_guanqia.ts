import { table } from '#content/tables/kit/table';
import { CHAPTERS } from '#content/tables/kit/world';

const CYCLES = ['', '噩梦·', '深渊·'];
const TOP_LEVEL = 120;

/** The chapters of each cycle; those of the first have their own numbers as ids. */
export default table(
  'mCopy.parsedxcGqInfo',
  CYCLES.flatMap((prefix, cycle) =>
    CHAPTERS.map(({ no, name, text }) => ({
      id: CHAPTERS.length * cycle + no,
      difficulty: cycle + 1,
      name: prefix + name,
      png: no,
      citiao: ((no + 3 * cycle - 1) % 12) + 1,
      explain: text,
      explain2: `推荐玩家等级${Math.min(TOP_LEVEL, 11 * no - 10 + 60 * cycle)}`,
    })),
  ),
);
