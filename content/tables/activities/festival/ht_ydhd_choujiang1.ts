/*
 * Lists the prizes of a draw as tuples of three types and numbers them by position. Pets are
 * counted from the end of `PETS`, so one appended there shifts each of these picks, and the list
 * needs at least ten.
 */
import { contractOf, PETS, spiritOf } from '#content/tables/kit/cast';
import { table } from '#content/tables/kit/table';

const [GRAND, LUXURY, COMMON] = [1, 2, 3];
/**
 * With one grand prize and seven luxuries chosen, `gailv1` adds up to 5 + 7 × 100 + 9295 = 10000.
 * Changing one common weight breaks that sum unless another makes up for it.
 */
type Prize = readonly [type: number, goods_id: number, goods_num: number, time: number, gailv1: number];

/** The wishing well: the player chooses a grand prize and seven luxuries, the rest is the same for all. */
const PRIZES: readonly Prize[] = [
  ...[1, 2, 3, 4, 5, 6].map((i): Prize => [GRAND, contractOf(PETS.at(-i)!), 1, 1, 5]),
  ...[7, 8, 9, 10].map((i): Prize => [LUXURY, contractOf(PETS.at(-i)!), 1, 2, 100]),
  ...[1, 2, 3].map((i): Prize => [LUXURY, spiritOf(PETS.at(-i)!), 10, 5, 100]),
  [LUXURY, 171004, 3, 3, 100],
  [LUXURY, 171003, 3, 5, 100],
  [LUXURY, 200504, 1, 5, 100],
  [LUXURY, 10300011, 1, 0, 100],
  [LUXURY, 931000, 1, 0, 100],
  [COMMON, 171002, 1, 0, 1200],
  [COMMON, 10300000, 1, 0, 1000],
  [COMMON, 114101, 1, 0, 900],
  [COMMON, 114104, 1, 0, 900],
  [COMMON, 100103, 20, 0, 1700],
  [COMMON, 190002, 3, 0, 1600],
  [COMMON, 210001, 8000, 0, 1995],
];

export default table(
  'BgActivityData.ht_ydhd_choujiang1',
  PRIZES.map(([type, goods_id, goods_num, time, gailv1], i) => ({
    ...{ id: i + 1, type, goods_id, goods_num, time, gailv1 },
  })),
);
