/*
 * Draws characters and pets, grants them at once and lists the results for the client. Each draw
 * rolls a grade against the counters of its pool, then picks from the goods or the cast of that
 * grade. The counters live in the player's gacha state and carry over from one call to the next,
 * so draws must run one after the other. At the end grantBonus pays dust and event tokens for the
 * whole batch. No price is taken here.
 */
import { cardOf, contractOf } from '#content/tables/kit/cast';
import { BOSS_PETS, COMMON_PETS, FIVE_STARS, FOUR_STARS, PET_POOL_GOODS, POOL_GOODS } from '#content/tables/kit/pools';
import { random } from '@/engine/random';
import { CardPoolType, EVENT_TOKEN, FATE_DUST, NEWBIE_DRAWS, POOLS, type Pool } from '@/gacha/pools';
import { collectsThreads } from '../activities/newServer';
import type { Player } from '../Player';
import { grantRole } from '../roles/roles';
import { rows } from '../tables';
import { anyOf } from '../world/events/gifts';
import { gacha, type Pity } from './state';

/**
 * The order matters: grades are compared with >= and serve as indexes into DUST_BY_GRADE.
 */
export const Grade = { GOODS: 1, FOUR_STARS: 2, FIVE_STARS: 3, FEATURED: 4 } as const;
/** Chances of a draw, and the draw that is sure to bring the grade. */
const FIVE = { chance: 0.02, within: 90 };
const FOUR = { chance: 0.12, within: 10 };
const WANTED_CHANCE = 0.5;
const DUST_BY_GRADE = [0, 10, 20, 50, 50];
const UNCONVERTED = -1;

/**
 * Keyed by server type, so pools that share a type would share their counters. The entry is
 * created at the first draw.
 */
const pityOf = (player: Player, pool: Pool): Pity =>
  (gacha(player).pity[POOLS[pool].serverType] ??= { sinceFive: 0, sinceFour: 0, isOwed: false });

/**
 * One roll decides both grades: below 0.02 is five stars, from there to 0.14 four stars, which
 * leaves four stars its full 0.12. The counters include the present draw, so the 90th without five
 * stars brings one. Five stars win when both are due, and they reset both counters.
 */
export function rollGrade(pity: Pity, isSure = false): number {
  const roll = random();
  const isFive = isSure || ++pity.sinceFive >= FIVE.within || roll < FIVE.chance;
  const isFour = ++pity.sinceFour >= FOUR.within || roll < FIVE.chance + FOUR.chance;
  if (isFive) pity.sinceFive = 0;
  if (isFive || isFour) pity.sinceFour = 0;
  return isFive ? Grade.FIVE_STARS : isFour ? Grade.FOUR_STARS : Grade.GOODS;
}

/**
 * Without a wanted one, the choice is even and the debt stays as it was. Otherwise a miss picks
 * among the others and sets the debt, so the next five-star draw with a wanted one is certain to
 * bring it.
 */
function rollFiveStar<T>(pity: Pity, all: readonly T[], wanted: T | undefined): T {
  if (!wanted) return anyOf(all);
  const isWanted = pity.isOwed || random() < WANTED_CHANCE;
  pity.isOwed = !isWanted;
  return isWanted ? wanted : anyOf(all.filter((one) => one !== wanted));
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

function grantBonus(player: Player, myzc: number, grades: readonly number[]) {
  // Ten draws with a single five-star result make 10 + 9 = 19 threads. Featured cards count as
  // five stars too.
  const threads = sum(grades.map((grade) => (grade >= Grade.FIVE_STARS ? 10 : 1)));
  const xshd_3 = collectsThreads(player) ? threads : 0;
  player.gain([[FATE_DUST, myzc]]);
  if (xshd_3) player.gain([[EVENT_TOKEN, xshd_3]]);
  return { myzc, xshd_3 };
}

/** Draws and grants character cards; `wantedCard` is the featured or chosen one, 0 for none. */
export function drawCharacters(player: Player, pool: Pool, count: number, wantedCard: number) {
  const pity = pityOf(player, pool);
  const wanted = FIVE_STARS.find((one) => cardOf(one) === wantedCard);
  const list = Array.from({ length: count }, () => {
    // The newbie counter rises only in this pool, since && stops earlier for the others. The
    // equality makes one draw certain, and no later one.
    const grade = rollGrade(pity, pool === CardPoolType.RoleXS && ++gacha(player).newbieDraws === NEWBIE_DRAWS);
    if (grade === Grade.GOODS) {
      const [goodsid, num] = anyOf(POOL_GOODS);
      player.gain([[goodsid, num]]);
      return { goodsid, lv: grade, zhuanhuan: UNCONVERTED, zhuanhuanNum: num };
    }
    const character = grade === Grade.FOUR_STARS ? anyOf(FOUR_STARS) : rollFiveStar(pity, FIVE_STARS, wanted);
    const converted = grantRole(player, character.id);
    // Only changes the grade that is shown: featured and plain five-star cards both bring 50 dust.
    const lv = pool === CardPoolType.RoleXD_SP && character === wanted ? Grade.FEATURED : grade;
    return { goodsid: cardOf(character), lv, zhuanhuan: converted?.entry ?? 0, zhuanhuanNum: converted?.num ?? 0 };
  });
  const grades = list.map(({ lv }) => lv);
  return { list, ...grantBonus(player, sum(grades.map((grade) => DUST_BY_GRADE[grade]!)), grades) };
}

/** Draws and grants pets, as their contracts. */
export function drawPets(player: Player, count: number, assigned: number) {
  const pity = pityOf(player, CardPoolType.PetCZ);
  const wanted = BOSS_PETS.find(({ id }) => id === assigned);
  const grades = Array.from({ length: count }, () => rollGrade(pity));
  const goods = grades.map((grade) => {
    const pet =
      grade === Grade.GOODS
        ? null
        : grade === Grade.FOUR_STARS
          ? anyOf(COMMON_PETS)
          : rollFiveStar(pity, BOSS_PETS, wanted);
    const [entry, num] = pet ? [contractOf(pet), 1] : anyOf(PET_POOL_GOODS);
    player.gain([[entry, num]]);
    return { entry, num, pet: pet?.id ?? 0, zhuanhuan: UNCONVERTED, zhuanhuanNum: num };
  });
  const rewards = rows('huodongInfo.parseChoukaCW');
  // The semicolon in the prefix keeps an entry such as 21 from matching goods that begin with 210.
  // Goods without a row bring no dust.
  const dust = goods.map(({ entry }) => Number(rewards.find((row) => row.goods?.startsWith(`${entry};`))?.item ?? 0));
  return { goods, ...grantBonus(player, sum(dust), grades) };
}
