import { table } from '#content/tables/kit/table';
import { CHAPTERS } from '#content/tables/kit/world';

const CYCLES = ['', '噩梦·', '深渊·'];
/** What a player has who comes there straight from the first chapter. */
const levelAt = (chapter: number): number => (chapter === 1 ? 1 : 3 * chapter + 2);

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
      explain2: `推荐玩家等级${levelAt(CHAPTERS.length * cycle + no)}`,
    })),
  ),
);
