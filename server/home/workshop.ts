/*
 * Draws furniture or wood for stardust. A draw raises the counter, takes a guaranteed prize if one
 * is due and there is something to give, and otherwise rolls by chance; prizes that can't be given
 * fall back to wood. Guaranteed prizes that lose to a better one wait in `owed` for later draws.
 * The free daily draw hangs on the card in the home's record.
 */
import { GameIds } from '@/core/const/GameIds';
import type { AnswerOf } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';
import type { WorkshopPrize } from '@/home/homeMessages';
import { perPlayer } from '../api';
import { FURNITURE, type Goods, HOME_BAG } from '../bag/goods';
import { pay, row } from '../kit';
import type { Player } from '../Player';
import { daily } from '../shop/gifts';
import { rows } from '../tables';
import { newFurniture } from './buildings';
import { home } from './home';

const PRIZES = 'HouseConfig.parse_jiayuanxt_jzchouka_01';
const HOUSE = 101;
const DECORATION = 102;
const STATUE = 103;
const DORMITORY = 290001;

/** What each prize may be: kind and quality of the furniture; the last one is a cart of wood. */
const FURNITURE_OF: Readonly<Record<number, readonly [kind: number, level: number]>> = {
  1: [STATUE, 4],
  2: [HOUSE, 3],
  3: [DECORATION, 3],
  4: [HOUSE, 2],
  5: [DECORATION, 2],
  6: [DECORATION, 1],
};
const WOOD = 7;
/**
 * Pieces of wood in one cart.
 */
const CART = 300;
/** In ten-thousandths. */
const CHANCES: Readonly<Record<number, number>> = { 1: 60, 2: 240, 3: 400, 4: 1000, 5: 1800, 6: 2500, 7: 4000 };

/**
 * A mid-game account starts at 17 draws, so its first draw is counted as the 18th.
 */
const workshop = perPlayer((player) => ({
  count: player.isMidGame ? 17 : 0,
  freeDraw: daily(() => ({ isUsed: false })),
  /** Prizes whose turn has come and that have yet to be handed out. */
  owed: [] as number[],
}));

/** Pieces that exist only once are there until the player has them. */
function choices(player: Player, prize: number): Goods[] {
  // Wood has no entry in the table, so nothing matches it and the result is empty.
  const [kind, level] = FURNITURE_OF[prize] ?? [];
  // Compares goods entries, not piece ids, to tell which single pieces the player has.
  const owned = new Set(Object.values(player.page(HOME_BAG)).map(({ entry }) => entry));
  return rows('mBaseGoods').filter(
    (one) =>
      one.type === FURNITURE &&
      one.id !== DORMITORY &&
      Number(String(one.jzsx).split(';')[0]) === kind &&
      Number(one.level) === level &&
      !(Number(one.jzlimit) === 1 && owned.has(one.id!)),
  );
}

export function workshopRecord(player: Player): AnswerOf<12641> {
  const { count, freeDraw } = workshop(player);
  // Only the first prize tells how many different pieces are still to be had.
  const list = rows(PRIZES).map(({ id }) => ({ id: id!, num: id === 1 ? choices(player, id).length : -1, getnum: 0 }));
  return { list, free_skill: Number(home(player).hasCard), freetoday: Number(freeDraw().isUsed), count };
}

/** Prizes whose turn has come go first, the best one before the others. */
function nextPrize(player: Player): number {
  const state = workshop(player);
  // Wood can always be given; furniture may run out when its pieces are limited to one.
  const isThere = (id: number) => id === WOOD || choices(player, id).length > 0;
  // The counter already includes this draw. With `num3` 10, the prize falls due at draws 10, 20
  // and so on; without a `num3` it has no turn.
  const due = rows(PRIZES).filter(({ num3 }) => num3 && state.count % num3 === 0);
  const owed = [...state.owed, ...due.map(({ id }) => id!)].sort((a, b) => a - b);
  const next = owed.find(isThere);
  // Takes out one occurrence, so the same prize owed twice is still owed once. If none can be
  // given, all stay.
  state.owed = owed.filter((_, i) => i !== owed.indexOf(next!));
  if (next) return next;
  // The chances add up to 10,000. A roll of 250 leaves 190 after prize 1 and drops below zero at
  // prize 2.
  let rest = random() * 10_000;
  const drawn = rows(PRIZES).find(({ id }) => (rest -= CHANCES[id!]!) < 0)?.id ?? WOOD;
  return isThere(drawn) ? drawn : WOOD;
}

function draw(player: Player): WorkshopPrize {
  // Must come before `nextPrize`, which tests this number for turns.
  workshop(player).count++;
  const conid = nextPrize(player);
  if (conid === WOOD) {
    player.gain([[GameIds.COIN_WOOD, CART]]);
    return { conid, id: GameIds.COIN_WOOD, num: CART };
  }
  const found = choices(player, conid);
  // Not empty here, because `nextPrize` has checked the prize against the same choices.
  const id = found[randomInt(0, found.length - 1)]!.id!;
  return { conid, id, num: 1, entry: newFurniture(player, id).id };
}

/** `type` 1 draws once, 2 ten times. */
export function drawPrizes(player: Player, type: unknown): WorkshopPrize[] {
  const { xiaohao, type: kind } = row('HouseConfig.parse_jiayuanxt_jzchouka_02', type, 'type');
  const state = workshop(player);
  // The free draw is for single draws; ten at once are paid in full.
  const isFree = kind === 1 && home(player).hasCard && !state.freeDraw().isUsed;
  if (isFree) state.freeDraw().isUsed = true;
  else pay(player, xiaohao);
  // Runs after payment, so a refusal leaves the counter alone. Draws go one by one, so a later one
  // sees what earlier ones have added to the bag.
  return Array.from({ length: kind === 1 ? 1 : 10 }, () => draw(player));
}
