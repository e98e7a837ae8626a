import { table } from '../kit/table';

/** What each element beats; light and dark beat each other. */
const BEATS: Readonly<Record<number, number>> = { 1: 6, 2: 1, 3: 2, 4: 5, 5: 3, 6: 4, 7: 8, 8: 7 };
const ELEMENTS = [1, 2, 3, 4, 5, 6, 7, 8];

const factor = (own: number, other: number) => {
  if (BEATS[own] === other) return 15_000;
  return BEATS[other] === own ? 5_000 : 10_000;
};

/** Damage of each element against every other, in ten-thousandths. */
export default table(
  'mRole.parseShuxing',
  ELEMENTS.map((own) => ({
    id: own,
    ...Object.fromEntries(ELEMENTS.map((other) => [`d${other}`, factor(own, other)])),
  })),
);
