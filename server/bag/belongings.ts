import { RUN_ROWS } from '#content/tables/kit/items';
import { STAMPS } from '#content/tables/kit/stamps';
import { GameIds } from '@/core/const/GameIds';
import { rollBuilding } from '../home/buildings';
import type { NewGood, RoleStart } from '../Player';
import { rows } from '../tables';
import {
  BAG,
  EMPTY_HOLE,
  EQUIPMENT_TYPES,
  FURNITURE,
  GEM_TYPES,
  type Goods,
  goodsRow,
  HOLES,
  HOME_BAG,
  newEquipment,
  RUN_BAG,
  socketsOf,
  WORN,
  WORN_KEY,
} from './goods';

export { newEquipment };

const MATERIAL = 101;
const PROP = 103;
const ESSENCE = 104;
const SKILL_BOOK = 105;
const GIFT = 110;
const CHOICE_GIFT = 115;
const LEGENDARY = 5;
const FORGE_TOOLS = [117, 118, 119];
const FRUIT = 501;
/** Warehouse tabs. */
const PROPS_TAB = 4;
const COMPANIONS_TAB = 5;

const DORMITORY = 290001;
const STATUE_LEVEL = 4;
/** The mid-game account has these; the others are still to be built. */
const FIRST_STATUES = 4;

/** Contracts of pets that the mid-game account has yet to summon. */
const CONTRACTS = [113110, 113119, 113127];
const PURSE: readonly number[] = [GameIds.ITEM_COIN_FN, GameIds.ITEM_STONE_YCS, 210005];
/** Stays a stack in the bag although it is listed among the currencies. */
const COUPON = 210021;

const ofType = (...types: readonly number[]): Goods[] =>
  rows('mBaseGoods').filter((row) => types.includes(Number(row.type)));

/** Stacks of uneven sizes from `least` up to about `least + spread`; rarer goods come in smaller stacks. */
const stacks = (goods: readonly Goods[], least: number, spread: number): NewGood[] =>
  goods.map((row, i) => ({
    entry: Number(row.id),
    num: least + Math.floor(((i * 37 + 11) % spread) * Math.min(1, 2 / Number(row.quality))),
  }));

const RED_THREAD = 220001;
/** Left out: it lights the red point of the anniversary's draws, which take another ticket. */
const OLD_TICKET = 210058;

/** Whether the goods are counted in `shuzi_huobi` and not in stacks. */
export function isDigital(row: Goods | undefined): boolean {
  const id = Number(row?.id);
  return row?.type === PROP && !row.cangku && !row.dixiacheng && id !== COUPON && !PURSE.includes(id);
}

/** Some of every digital currency; of the festival's stamps not quite a set, and red threads for the first goal. */
export function currencies(): Record<number, number> {
  const all = stacks(ofType(PROP).filter(isDigital), 120, 2400)
    .filter(({ entry }) => entry !== OLD_TICKET)
    .map(({ entry, num }) => [entry, num]);
  const stamps = STAMPS.map(({ id }, i) => [id, (4 * i) % 7]);
  return { ...Object.fromEntries(all), ...Object.fromEntries(stamps), [RED_THREAD]: 24 };
}

/**
 * Pieces of that quality and of the one below in all first slots, most holes filled; the second slots of the pairs are free.
 */
export function wornEquipment(best = LEGENDARY): NewGood[] {
  return EQUIPMENT_TYPES.map((type, place) => {
    const entry = Number(ofType(type).find((row) => row.quality === best - (place % 2))!.id);
    const piece: NewGood = { ...newEquipment(entry, 4 * place + (place > 5 ? 2 : 1))!, index: WORN_KEY + type };
    const gems = ofType(socketsOf(entry).gemType);
    for (const [i, hole] of HOLES.slice(0, 2).entries()) {
      if (piece[hole] === EMPTY_HOLE && place < 6) piece[hole] = Number(gems[3 - i]!.id);
    }
    return piece;
  });
}

/** Plenty to decompose, a few upgrades, and some of the best pieces under lock. */
function spareEquipment(): NewGood[] {
  return EQUIPMENT_TYPES.flatMap((type, place) => {
    const qualities = [1, 2, 2, 3, 3, 4, 5, ...(place % 2 ? [] : [6]), ...(place % 4 === 1 ? [7] : [])];
    return qualities.map((quality, i) => ({
      ...newEquipment(Number(ofType(type).findLast((row) => row.quality === quality)!.id), 7 * place + i)!,
      l: quality > 5 && place % 3 === 1 ? 1 : 0,
    }));
  });
}

/** What a character in mid-game wears and owns: enough of everything to try each feature. */
export function belongings(): RoleStart['pages'] {
  const materials = ofType(MATERIAL);
  const gems = ofType(...GEM_TYPES).filter((row) => Number(row.quality) < 6);
  const tickets = ofType(PROP).filter((row) => row.cangku === PROPS_TAB && row.use !== 0 && row.id !== 171001);
  const cards = ofType(PROP).filter((row) => row.cangku === PROPS_TAB && row.use === 0);
  const isShard = (row: Goods) => row.cangku === COMPANIONS_TAB;
  const bag = [
    ...spareEquipment(),
    ...stacks(gems, 4, 24),
    ...stacks(
      materials.filter((row) => !isShard(row)),
      40,
      420,
    ),
    ...stacks(materials.filter(isShard), 20, 110),
    ...stacks(tickets, 22, 30),
    ...stacks(cards, 1, 1),
    // No outfits, so that there are some left to win.
    ...stacks(ofType(GIFT, CHOICE_GIFT, FRUIT), 2, 5).filter(({ entry }) => !goodsRow(entry)?.pifu),
    ...stacks(ofType(...FORGE_TOOLS), 6, 20),
    ...stacks(ofType(ESSENCE).slice(0, 24), 8, 70),
    ...stacks(
      ofType(SKILL_BOOK).filter((_, i) => i % 2 === 0),
      1,
      4,
    ),
    ...CONTRACTS.map((entry) => ({ entry, num: 1 })),
  ];
  const pieces = ofType(FURNITURE).filter(({ id }) => id !== DORMITORY);
  const statues = pieces.filter(({ level }) => Number(level) === STATUE_LEVEL);
  const furniture = pieces
    .filter((piece) => !statues.slice(FIRST_STATUES).includes(piece))
    .flatMap(({ id, jzlimit }) => (Number(jzlimit) === 1 ? [id!] : [id!, id!]))
    .map((entry, i) => ({ entry, num: 1, ...rollBuilding(entry, entry + 5 * i) }));
  return { [WORN]: wornEquipment(), [BAG]: bag, [RUN_BAG]: stacks(RUN_ROWS, 2, 3), [HOME_BAG]: furniture };
}
