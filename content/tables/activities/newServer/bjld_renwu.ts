import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const OWN = [
  [20, '210001;20000|100112;5'],
  [50, '210002;60|196101;30'],
  [100, '180000;1|210001;40000'],
  [180, '171002;2|100113;3'],
  [300, '210002;150|196102;15'],
  [450, '171003;2|200504;1'],
] as const;
/** The last cell is the player's own bounty that unlocks this one. */
const OF_ALL = [
  [20_000, '210002;50|100103;30', 1],
  [50_000, '180000;1|210001;50000', 2],
  [100_000, '171002;2|210002;100', 3],
  [200_000, '171003;3|931000;1', 4],
] as const;

/** Bounties for defeated monsters: those of each player, numbered from 1, and those of the whole server. */
export default table('mTemporaryActivity.parseRenwu', [
  ...OWN.map(([need, items], i) => ({ id: i + 1, type: 1, open: 0, need, gift: gift(items, '坠星悬赏') })),
  ...OF_ALL.map(([need, items, open], i) => ({ id: 101 + i, type: 2, open, need, gift: gift(items, '全服悬赏') })),
]);
