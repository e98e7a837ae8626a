import { table } from '#content/tables/kit/table';

const PRIZES = [
  [171003, 1],
  [180000, 2],
  [171002, 2],
  [210002, 80],
  [100113, 8],
  [931001, 1],
  [210008, 20],
  [100405, 2],
] as const;
const LAYERS = 6;

/** The layers of the card board: the same grand prizes, more of them with every layer, and as much dearer a card. */
export default table(
  'GqbbData.parse_hd_xiaochu_pool',
  Array.from({ length: LAYERS }, (_, i) => ({
    id: i + 1,
    pool: PRIZES.map(([item, count]) => `${item};${count * (i + 1)}`).join('|'),
    consume: `210023;${i + 1}`,
    lattice: i < 2 ? 20 : 25,
    limitation: 3,
  })),
);
