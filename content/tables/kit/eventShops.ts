import type { ShopRow } from '@/modes/shared/shop/withShopTables';
import { BOARD_ITEMS } from './boardRuns';
import { contractOf, shardOf } from './cast';
import { dateAfter } from './dates';
import { SUMMON_TOKENS } from './summonTokens';
import { table } from './table';

/** The goods of the event modes' shops. */

type Good = readonly [item: number, sum: number, price: number, period: number, limit: number, look: number];

const [EVER, DAILY, WEEKLY, EVENT] = [1, 2, 3, 5];
const WITHOUT_LIMIT = 0;

/** The same for all events, below what each has for itself. */
const STAPLES: readonly Good[] = [
  [180000, 1, 60, WEEKLY, 5, 4],
  [171003, 1, 90, WEEKLY, 3, 5],
  [171002, 1, 60, WEEKLY, 5, 4],
  [200505, 1, 30, DAILY, 2, 3],
  [210002, 50, 80, EVENT, 10, 5],
  [100114, 1, 40, EVENT, 20, 4],
  [100113, 5, 50, EVENT, 20, 3],
  [100103, 10, 15, EVENT, WITHOUT_LIMIT, 2],
  [210001, 5000, 10, EVENT, WITHOUT_LIMIT, 1],
];

/** What each shop takes, by the class that reads its goods. */
const COINS = {
  FuWengData: BOARD_ITEMS.coin,
  SandsData: BOARD_ITEMS.coin,
  LingJianData: SUMMON_TOKENS.lingJian.coin,
  XingHongData: SUMMON_TOKENS.xingHong.coin,
} as const;
type Owner = keyof typeof COINS;

interface Assortment {
  /** The first good: an outfit, or the contract of a pet. */
  prize: readonly [item: number, price: number];
  /** Whose oaths are sold, the dearest first. */
  characters: readonly number[];
  /** The pet that waits for the second half of the event. */
  pet: number;
  /** What unlocks the prize, and for half of it, the pet. */
  points: number;
  pointsName: string;
  /** Boards also count by the week and by the event, and one of their goods leaves early. */
  isBoard?: boolean;
}

export function eventShop(owner: Owner, { prize, characters, pet, points, pointsName, isBoard }: Assortment) {
  const goods: readonly Good[] = [
    [prize[0], 1, prize[1], EVER, 1, 7],
    [contractOf({ id: pet }), 1, 480, EVENT, 1, 5],
    ...characters.map((id, i): Good => [shardOf({ id }), 5, i ? 100 : 150, WEEKLY, 3, i ? 4 : 5]),
    ...STAPLES,
  ];
  const special: readonly Partial<ShopRow>[] = [
    { open: `1;0;${points}`, open_text: `获得${points}${pointsName}解锁` },
    {
      open: `1;0;${points / 2}|2;${dateAfter(2)};0`,
      open_text: `获得${points / 2}${pointsName}解锁|活动后半程解锁`,
    },
    { time: isBoard ? dateAfter(3) : 0 },
  ];
  const rows = goods.map(
    ([item, sum, price, type, cishu, look], i): Partial<ShopRow> => ({
      ...{ id: i + 1, item, sum, huobi: COINS[owner], price, cishu, ditu: `g${look}` },
      type: isBoard || type === DAILY ? type : EVER,
      ...{ open: '', open_text: '', display: 0, time: 0 },
      ...special[i],
    }),
  );
  return table(`${owner}.parse_hd_shop`, rows);
}
