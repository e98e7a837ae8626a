/** Combinations of six dice, the best first; the first that fits a throw counts. */
export const DICE_SCORES: readonly {
  name: string;
  /**
   * Falls from 200 to 5 down the list, so the first fit also pays best: a throw of 1 to 6 holds
   * one four, yet gives 60, not 10.
   */
  points: number;
  /** The dice of its picture. */
  faces: readonly number[];
  /**
   * Counts are indexed by face, with index 0 belonging to none. Four fours and two twos make
   * counts[4] 4 and stop at 80, before `includes(4)` could give 40.
   */
  fits(counts: readonly number[]): boolean;
}[] = [
  { name: '六红满堂', points: 200, faces: [4, 4, 4, 4, 4, 4], fits: (counts) => counts[4] === 6 },
  { name: '六子同心', points: 150, faces: [6, 6, 6, 6, 6, 6], fits: (counts) => counts.includes(6) },
  { name: '五子登科', points: 100, faces: [5, 5, 5, 5, 5], fits: (counts) => counts.includes(5) },
  { name: '四红高照', points: 80, faces: [4, 4, 4, 4], fits: (counts) => counts[4] === 4 },
  { name: '步步登高', points: 60, faces: [1, 2, 3, 4, 5, 6], fits: (counts) => counts.slice(1).every((n) => n === 1) },
  { name: '四方来贺', points: 40, faces: [2, 2, 2, 2], fits: (counts) => counts.includes(4) },
  { name: '三红迎客', points: 30, faces: [4, 4, 4], fits: (counts) => counts[4] === 3 },
  { name: '双红添喜', points: 20, faces: [4, 4], fits: (counts) => counts[4] === 2 },
  { name: '一红入门', points: 10, faces: [4], fits: (counts) => counts[4] === 1 },
  { name: '月下重来', points: 5, faces: [], fits: () => true },
];
