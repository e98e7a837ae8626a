/*
 * Keeps a player's progress in the festival and works out from it what the client is shown and
 * what may be claimed. `feastOf` yields the state that lasts for one festival, `today` the counts
 * that last a day; nearly everything here goes through these two. Deeds come in through `note` and
 * payments through `notePayment`, and the claims later compare those counts with the targets in
 * the tables. Functions that hand something out call `needPage` first and refuse by throwing, so
 * their checks have to stand before anything is paid or counted.
 */
import { COUNTED } from '#content/tables/kit/autumn';
import { DICE_SCORES } from '#content/tables/kit/diceScores';
import type { Counted } from '#content/tables/kit/passes';
import { STAMPS } from '#content/tables/kit/stamps';
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { eventOf, isUnlocked, needEvent } from '#server/calendar';
import { pay, refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { deeds, LATELY, rechargedDays } from '#server/past';
import { Claims, daily, giveGift } from '#server/shop/gifts';
import { Purchases, startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import type { CardBoard, OpenCard } from '@/activities/autumn/autumnMessages';
import type { Cell } from '@/config/archive/cells';
import { GameIds } from '@/core/const/GameIds';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';

/** The autumn festival: what its small games count, hand out and sell. */

const PASS = 210022;
/**
 * The most tasks that passes may complete in one festival.
 */
const PASSES = 3;
const WEAPON = 960002;
const THROWS_EACH_DAY = 5;
const DICE = 6;
/**
 * The kinds of card tasks, the first number of their `canshu`.
 */
const CARDS_TURNED = 1;
const PRIZES_FOUND = 2;
/**
 * Codes of different table columns, so equal numbers don't mean the same: STONES is a
 * `price_type`, DAY_BY_DAY a `type` and DAILY_GIFT a `type1` of the recharge rows, DAILY and
 * UNLIMITED are a `type` of packs.
 */
const STONES = 1;
const DAY_BY_DAY = 2;
const DAILY_GIFT = 1;
const DAILY = 1;
const UNLIMITED = 3;
/** How often a monster has a stamp. */
const STAMP_LUCK = 0.15;

/** What lies under the cards besides the grand prizes. */
const SMALL: readonly (readonly [item: number, count: number])[] = [
  [GameIds.ITEM_COIN_FN, 3000],
  [GameIds.STRENGTH_STONE, 5],
  [100103, 8],
  [100112, 2],
  [210023, 1],
  [GameIds.ITEM_COIN_FN, 8000],
];

/** All of it starts anew with the festival. */
class Feast {
  /**
   * Shared by the jigsaw, the forge and the stamina page: one deed moves all tasks that count it.
   */
  readonly counts = new Map<Counted, number>();
  readonly pieces = new Claims();
  /** Pieces whose task a pass has completed. */
  readonly passed = new Set<number>();
  /**
   * Rewards for full rows, columns and the whole jigsaw, by the ids that `placesOf` reads.
   */
  readonly lines = new Claims();
  hasWeapon = false;
  readonly stamina = new Claims();
  exchanges = 0;
  points = 0;
  readonly pointRewards = new Claims();
  readonly days = new Claims();
  readonly packs = new Purchases();
  readonly charges = new Claims();
  /** Days with a recharge, and the last of them. */
  charged = { days: 0, last: 0 };
  /**
   * `turned` and `found` go on over all layers; only `layer` and `isNew` change when new prizes
   * are hidden.
   */
  readonly cards = { layer: 1, isNew: false, turned: 0, found: 0, tasks: new Claims() };
  /**
   * The grand prizes chosen for the current layer; while it is empty, no card can be turned.
   */
  choice: number[] = [];
  open: Record<string, OpenCard> = {};
  /** The grand prizes by their cards. */
  hidden = new Map<number, number>();

  /**
   * `start` tells which festival this state belongs to; `feastOf` compares it with the calendar.
   */
  constructor(
    readonly start: number,
    isMidGame: boolean,
  ) {
    if (!isMidGame) return;
    // Players who begin in mid-game get counts, points and recharge days as if they had taken part
    // already; others start from zero.
    for (const [counted, count] of deeds(LATELY)) this.counts.set(counted, count);
    this.points = 130;
    this.charged = rechargedDays();
    this.pieces = new Claims(1);
    this.stamina = new Claims(1);
  }
}

/**
 * The wrapper object stays while the feast in it is replaced.
 */
const kept = perPlayer((): { feast: Feast | null } => ({ feast: null }));
/**
 * Called twice, as in `today(player)()`: the first call finds the player's own getter, the second
 * the record of the day.
 */
const today = perPlayer(() => daily(() => ({ thrown: 0, shares: 0, gains: 0, gift: false })));

/**
 * Replaces the state when the calendar names another start, and the old claims and counts go with
 * it. Fetch it anew for each request instead of keeping a reference.
 */
export function feastOf(player: Player): Feast {
  const { start } = eventOf(player, 'autumn');
  const own = kept(player);
  if (own.feast?.start !== start) own.feast = new Feast(start, player.isMidGame);
  return own.feast;
}

/** Refuses unless the page runs by itself in the activity window, or the player takes part in the festival. */
export function needPage(player: Player, page?: number): void {
  // Without a page, as for dice and packs, only the festival itself counts.
  if (page === undefined || !eventOf(player, page).isOpen) needEvent(player, 'autumn');
}
/**
 * Numbers of pages in the activity window; `eventOf` takes them as well as the festival's name.
 */
const [JIGSAW, FORGE, STAMINA, STAMPS_PAGE, CARDS] = [2, 3, 5, 7, 11];

/**
 * Only the pages that read `counts` matter here, besides the festival: the cards keep counts of
 * their own.
 */
const isRunning = (player: Player): boolean =>
  [JIGSAW, FORGE, STAMINA, 'autumn' as const].some((event) => eventOf(player, event!).isOpen);

/**
 * Deeds done while none of these events is open are not counted, and are not made up for later.
 */
export function note(player: Player, counted: Counted, count: number): void {
  const { counts } = feastOf(player);
  if (isRunning(player)) counts.set(counted, (counts.get(counted) ?? 0) + count);
}

/** "what it counts;target" */
function progress(player: Player, canshu: Cell): { count: number; target: number } {
  // The kind counts from 1: "3;50" means COUNTED[2] with a target of 50. A missing part becomes 0,
  // and a target of 0 is reached at once.
  const [kind = 0, target = 0] = String(canshu).split(';').map(Number);
  return { count: feastOf(player).counts.get(COUNTED[kind - 1]!) ?? 0, target };
}
const isReached = (player: Player, canshu: Cell): boolean => {
  const { count, target } = progress(player, canshu);
  return count >= target;
};

// The jigsaw

const missions = () => rows('GqbbData._xls_hd_xsl_renwu');

/**
 * Done is not yet claimed: the piece itself only lies in `pieces` after `claimPiece`.
 */
const isPieceDone = (player: Player, id: number): boolean =>
  feastOf(player).passed.has(id) || isReached(player, row('GqbbData._xls_hd_xsl_renwu', id).canshu);

export function jigsawOf(player: Player): AnswerOf<12845> {
  const { pieces, passed, lines } = feastOf(player);
  const tasks = missions().map(({ id, canshu }) => {
    const { count, target } = progress(player, canshu!);
    // A passed task shows its full target whatever was counted; others stop at the target, so 70
    // of 50 is shown as 50.
    const jindu = passed.has(id!) ? target : Math.min(count, target);
    return [id, { id: id!, rw_id: id!, jindu, state: Number(pieces.has(id!)) }];
  });
  const reward = rows('GqbbData._xls_hd_xsl_rewards').map(({ id }) => [id, Number(lines.has(id!))]);
  return { tasks: Object.fromEntries(tasks), reward: Object.fromEntries(reward) };
}

export function claimPiece(player: Player, id: number): void {
  needPage(player, JIGSAW);
  const { gift } = row('GqbbData._xls_hd_xsl_renwu', id);
  feastOf(player).pieces.take(player, id, isPieceDone(player, id), gift);
}

/** Completes the first task that is open. */
export function usePass(player: Player): void {
  needPage(player, JIGSAW);
  const { passed } = feastOf(player);
  // Tasks that are done by counting are skipped, so a pass is never spent on them. Payment comes
  // after both checks, and the task is marked only when the payment went through.
  const open = missions().find(({ id }) => !isPieceDone(player, id!));
  if (!open || passed.size >= PASSES) refuse('条件未达成');
  pay(player, [[PASS, 1]]);
  passed.add(open.id!);
}

/** The places of a line: thousands say row, column or whole. */
function placesOf(line: number): number[] {
  const places = missions().map(({ id }) => id!);
  // 1002 is row 2 with the places 4, 5 and 6; 2002 is column 2 with 2, 5 and 8. Any other thousand
  // means all places.
  const [kind, no] = [Math.floor(line / 1000), line % 1000];
  if (kind === 1) return places.filter((place) => Math.ceil(place / 3) === no);
  return kind === 2 ? places.filter((place) => ((place - 1) % 3) + 1 === no) : places;
}

export function claimLine(player: Player, id: number): void {
  needPage(player, JIGSAW);
  const { pieces, lines } = feastOf(player);
  const { reward } = row('GqbbData._xls_hd_xsl_rewards', id);
  // Asks for claimed pieces; tasks that are merely done don't fill a line.
  const isFull = placesOf(id).every((place) => pieces.has(place));
  lines.take(player, id, isFull, reward);
}

// Forging, stamina and stamps

const steps = () => rows('GqbbData._xls_hd_shenbingduanzao');

export function forgeOf(player: Player): AnswerOf<12830> {
  // Unlike the jigsaw, this sends the plain count, which may exceed the target.
  const list = steps().map(({ id, canshu }) => [id, progress(player, canshu!).count]);
  return { status: Number(feastOf(player).hasWeapon), list: Object.fromEntries(list) };
}

export function claimWeapon(player: Player): void {
  needPage(player, FORGE);
  const feast = feastOf(player);
  if (feast.hasWeapon) refuse('已领取');
  // All steps have to be reached together, for one weapon per festival.
  if (!steps().every(({ canshu }) => isReached(player, canshu!))) refuse('条件未达成');
  giveGift(player, WEAPON);
  feast.hasWeapon = true;
}

export function staminaOf(player: Player): AnswerOf<12801> {
  const { counts, stamina } = feastOf(player);
  const list = rows('GqbbData._xls_hd_tilixiaohao').map(({ id }) => [id, Number(stamina.has(id!))]);
  return { jindu: counts.get('stamina') ?? 0, list: Object.fromEntries(list) };
}

export function claimStamina(player: Player, id: number): void {
  needPage(player, STAMINA);
  const { canshu, gift } = row('GqbbData._xls_hd_tilixiaohao', id);
  feastOf(player).stamina.take(player, id, isReached(player, canshu), gift);
}

/** Lords always have a stamp, other monsters now and then. */
export function dropStamp(player: Player, isBoss: boolean): void {
  const isOn = eventOf(player, 'autumn').isOpen || eventOf(player, STAMPS_PAGE!).isOpen;
  // For a lord the roll is skipped. Which of the stamps it is, is drawn evenly.
  if (isOn && (isBoss || random() < STAMP_LUCK)) player.gain([[STAMPS[randomInt(0, STAMPS.length - 1)]!.id, 1]]);
}

export const exchangesOf = (player: Player): AnswerOf<12840> => ({ times: feastOf(player).exchanges });

export function exchangeStamps(player: Player): void {
  needPage(player, STAMPS_PAGE);
  const feast = feastOf(player);
  const { consume, reward1, extreme } = row('GqbbData._xls_hd_exchange', 1);
  // The limit holds for the whole festival, since `exchanges` only starts over with a new Feast.
  if (feast.exchanges >= extreme) refuse('购买次数已达上限');
  pay(player, consume);
  feast.exchanges++;
  award(player, [[reward1, 1]]);
}

// Dice

const throwsLeft = (player: Player): number => {
  const { thrown, gains } = today(player)();
  // Derived each time instead of stored: after 4 throws and 2 gifts from friends, 5 + 2 - 4 = 3
  // are left.
  return THROWS_EACH_DAY + gains - thrown;
};

export const diceOf = (player: Player): AnswerOf<12850> => ({
  times: throwsLeft(player),
  jifen: feastOf(player).points,
});

export function throwDice(player: Player): AnswerOf<12851> {
  needPage(player);
  if (throwsLeft(player) < 1) refuse('投掷次数不足');
  const faces = Array.from({ length: DICE }, () => randomInt(1, 6));
  // Indexed by face, so place 0 stays 0: the throw 4, 4, 4, 1, 2, 6 gives [0, 1, 1, 0, 3, 0, 1].
  const counts = Array.from({ length: 7 }, (_, face) => faces.filter((one) => one === face).length);
  // The first entry that fits wins, so the order of DICE_SCORES matters, and one entry has to fit
  // every throw.
  const dianshu = DICE_SCORES.find(({ fits }) => fits(counts))!.points;
  today(player)().thrown++;
  feastOf(player).points += dianshu;
  return { list: Object.fromEntries(faces.entries()), dianshu };
}

export function pointRewards(player: Player): AnswerOf<12852> {
  const { pointRewards: claims, points } = feastOf(player);
  // Points are compared and not spent, so one total can reach several rewards.
  const list = rows('GqbbData._xls_hd_bobing_reward').map(({ id, condition }) => [
    id,
    { id: id!, state: claims.status(id!, points >= condition!) },
  ]);
  return { list: Object.fromEntries(list) };
}

export function claimPoints(player: Player, id: number): void {
  needPage(player);
  const { condition, gift } = row('GqbbData._xls_hd_bobing_reward', id);
  const { pointRewards: claims, points } = feastOf(player);
  claims.take(player, id, points >= condition, gift);
}

const limits = () => row('GqbbData._xls_hd_bobing_cishu', 1);

export function helpOf(player: Player): AnswerOf<12853> {
  const { shares, gains } = today(player)();
  // The first number is what the player can still give, the second what it has received.
  return { sharetimes: limits().share - shares, gettimes: gains };
}

/** Gives another player a throw; a made-up one only says thanks. */
export function help(player: Player, friend: Player | null): void {
  needPage(player);
  const own = today(player)();
  if (own.shares >= limits().share) refuse('今日助力次数已用完');
  if (friend) {
    // Throws last until midnight.
    if (!isUnlocked(friend, 'autumn')) refuse('对方尚未解锁该活动');
    const theirs = today(friend)();
    // Both sides have a limit of their own. All refusals come before the first count changes, so a
    // failed attempt costs neither player anything.
    if (theirs.gains >= limits().help) refuse('对方今日获得的次数已满');
    theirs.gains++;
    // Sent after the count went up, so that the friend sees the new throw.
    friend.push(Cmd.req_12850, diceOf(friend));
    friend.chat?.push(Cmd.req_12853, helpOf(friend));
  }
  // Help for a made-up friend uses up the giver's daily limit too.
  own.shares++;
}

// Cards

const layerOf = (player: Player) => row('GqbbData.parse_hd_xiaochu_pool', feastOf(player).cards.layer);
/**
 * Reads "7;50|8;1" as 7 → 50 and 8 → 1: the grand prizes with their amounts.
 */
const poolOf = (pool: string) =>
  new Map(pool.split('|').map((entry) => entry.split(';').map(Number) as [number, number]));

function cardCount(player: Player, canshu: Cell): { count: number; target: number } {
  const { turned, found } = feastOf(player).cards;
  const [kind, target = 0] = String(canshu).split(';').map(Number);
  return { count: kind === CARDS_TURNED ? turned : kind === PRIZES_FOUND ? found : 0, target };
}

export function cardsOf(player: Player): CardBoard {
  const { cards, choice, open } = feastOf(player);
  // Reading the board clears the mark, so a new layer is announced to the client just once.
  const type = Number(cards.isNew);
  cards.isNew = false;
  const tasks = rows('GqbbData._xls_hd_xiaochu_renwu').map(({ id, canshu }) => [
    id,
    { jindu: cardCount(player, canshu!).count, status: Number(cards.tasks.has(id!)) },
  ]);
  return {
    type,
    layer: cards.layer,
    data: open,
    select: Object.fromEntries(choice.entries()),
    rw_list: Object.fromEntries(tasks),
  };
}

export function claimCardTask(player: Player, id: number): void {
  needPage(player, CARDS);
  const { canshu, gift } = row('GqbbData._xls_hd_xiaochu_renwu', id);
  const { count, target } = cardCount(player, canshu);
  feastOf(player).cards.tasks.take(player, id, count >= target, gift);
}

/** Hides these grand prizes under the cards of the layer, or of the next one when the way there is open. */
export function hidePrizes(player: Player, list: unknown): void {
  needPage(player, CARDS);
  const feast = feastOf(player);
  const { cards } = feast;
  const opened = Object.values(feast.open);
  // Before any card is turned, the choice may be changed on the same layer. After that, one grand
  // prize must have been found.
  if (opened.length && !opened.some(({ select }) => select === 1)) refuse('条件未达成');
  const last = rows('GqbbData.parse_hd_xiaochu_pool').length;
  // The last layer repeats: of 5 layers, 2 leads to 3, and 5 to 5 with fresh cards.
  const next = opened.length ? Math.min(last, cards.layer + 1) : cards.layer;
  const { pool, limitation, lattice } = row('GqbbData.parse_hd_xiaochu_pool', next);
  const choice = Array.isArray(list) ? list.map(Number) : [];
  // The client's choice must name prizes of this layer's pool, none of them twice and exactly as
  // many as `limitation` says.
  const isFitting = choice.every((item) => poolOf(pool).has(item)) && new Set(choice).size === choice.length;
  if (!isFitting || choice.length !== limitation) refuse('请求无效');
  cards.isNew = opened.length > 0;
  cards.layer = next;
  feast.choice = choice;
  feast.open = {};
  feast.hidden = new Map();
  for (const item of choice) {
    let place = randomInt(1, lattice);
    // A taken place moves on to the next one and wraps around: with 9 cards, 9 leads to 1. This
    // ends only if there are no more prizes than cards.
    while (feast.hidden.has(place)) place = (place % lattice) + 1;
    feast.hidden.set(place, item);
  }
}

export function turnCard(player: Player, id: number): AnswerOf<12835> {
  needPage(player, CARDS);
  const feast = feastOf(player);
  const { lattice, consume, pool } = layerOf(player);
  // Each card turns once, and only after prizes were hidden; nothing has been paid at this point.
  if (!Number.isInteger(id) || id < 1 || id > lattice || feast.open[id] || !feast.choice.length) refuse('请求无效');
  pay(player, consume);
  const prize = feast.hidden.get(id);
  const [item, count] = SMALL[randomInt(0, SMALL.length - 1)]!;
  // Small finds grow with the layer, 3000 coins becoming 9000 on layer 3, while grand prizes keep
  // the amount from the pool.
  const card = prize
    ? { goods: prize, num: poolOf(pool).get(prize)!, select: 1 }
    : { goods: item, num: count * feast.cards.layer, select: 0 };
  // `hidePrizes` looks for `select` 1 among these cards to open the way to the next layer.
  feast.open[id] = { ...card, status: 1 };
  feast.cards.turned++;
  feast.cards.found += card.select;
  player.gain([[card.goods, card.num]]);
  return { id, ...card };
}

// Packs and recharges

const periodOf = (type: Cell) => (Number(type) === DAILY ? 'day' : 'ever');

export function packsOf(player: Player): AnswerOf<12556> {
  const { packs } = feastOf(player);
  const list = rows('GqbbData._xls_hd_xiaochu_libao').map(({ id, type, time }) => {
    // Unlimited packs always show 1, which also lets them pass `isLeft`.
    const num = Number(type) === UNLIMITED ? 1 : time! - packs.made(id!, periodOf(type!));
    return [id, { id: id!, num }];
  });
  return { list: Object.fromEntries(list) };
}

const packOf = (id: number) => rows('GqbbData._xls_hd_xiaochu_libao').find((pack) => pack.id === id);
/**
 * Only for ids in the table of packs; others have no entry in the list. Callers look the pack up
 * first.
 */
const isLeft = (player: Player, id: number): boolean => packsOf(player).list[id]!.num > 0;

export function buyPack(player: Player, id: number): void {
  needPage(player);
  const { price, price_type, type, gifts } = row('GqbbData._xls_hd_xiaochu_libao', id);
  if (Number(price_type) !== STONES) refuse('请求无效');
  if (!isLeft(player, id)) refuse('购买次数已达上限');
  // A pack without a price is free, but still counts against its limit.
  if (price) pay(player, [[GameIds.ITEM_STONE_YCS, price]]);
  feastOf(player).packs.add(id, periodOf(type));
  giveGift(player, gifts);
}

/**
 * False also for payments that have nothing to do with these packs.
 */
const isPaidPack = (payId: number): boolean => {
  const pack = packOf(payId);
  return !!pack && Number(pack.price_type) !== STONES;
};

/**
 * Payments for anything else pass, so that this limit holds up no other purchase.
 */
export const canBuy = (player: Player, payId: number): boolean =>
  !isPaidPack(payId) || (eventOf(player, 'autumn').isOpen && isLeft(player, payId));

/** Counts a pack that was paid for, whose contents come with the payment, and the day. */
export function notePayment(player: Player, payId: number, yuan: number): void {
  const feast = feastOf(player);
  if (isPaidPack(payId)) feast.packs.add(payId, periodOf(packOf(payId)!.type!));
  // Several payments on one day count as one day, because `last` holds the start of the day that
  // was counted.
  const isCounted = yuan > 0 && eventOf(player, 'autumn').isOpen && feast.charged.last !== startOf('day');
  if (isCounted) feast.charged = { days: feast.charged.days + 1, last: startOf('day') };
}

const chargeRows = () => rows('GqbbData.parse_hd_xiaochu_chongzhi').filter(({ type }) => type === DAY_BY_DAY);

export function chargesOf(player: Player): AnswerOf<12534> {
  const { charged, charges } = feastOf(player);
  const { gift } = today(player)();
  const list = chargeRows().map(({ id, type1, number }) => {
    // The daily gift depends on no recharge days: 1 while it waits, 2 once it is taken. Other rows
    // compare the days so far with `number`.
    const status = type1 === DAILY_GIFT ? 1 + Number(gift) : charges.status(id!, charged.days >= number!);
    return [id, { id: id!, status }];
  });
  return { day: charged.days, list: Object.fromEntries(list) };
}

/** Ids of the rewards for recharging that don't start over each day. */
export const lastingCharges = () => chargeRows().flatMap(({ id, type1 }) => (type1 === DAILY_GIFT ? [] : [id]));

export function claimCharge(player: Player, id: number): void {
  needPage(player);
  const { type1, number, gifts } = row('GqbbData.parse_hd_xiaochu_chongzhi', id);
  const { charged, charges } = feastOf(player);
  const own = today(player)();
  // Lasting rewards are remembered in the Feast, the daily one in the record of the day.
  if (type1 !== DAILY_GIFT) charges.take(player, id, charged.days >= number, gifts);
  else if (own.gift) refuse('已领取');
  else {
    giveGift(player, gifts);
    own.gift = true;
  }
}

// The fourteen days

export function daysOf(player: Player): AnswerOf<12800> {
  const { days } = feastOf(player);
  const sheet = rows('GqbbData._xls_hd_qiandao').map(({ day }) => day!);
  const { day } = eventOf(player, 'autumn');
  // Stops at the end of the sheet: with 14 rows, day 16 is sent as 14.
  return {
    day: Math.min(day, sheet.length),
    list: Object.fromEntries(sheet.map((one) => [one, Number(days.has(one))])),
  };
}

export function claimDay(player: Player, id: number): void {
  needPage(player);
  const { day, rewards } = row('GqbbData._xls_hd_qiandao', id);
  // Days that have passed can still be claimed; only those ahead are held back.
  feastOf(player).days.take(player, id, daysOf(player).day >= day, rewards);
}
