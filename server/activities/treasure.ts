/*
 * Keeps what players score, pay, buy, sign and answer in three events, and turns it into gifts and
 * state for the client. Nearly everything goes through countsOf, which holds one EventCounts per
 * player and event and swaps it for an empty one when the event has another start time. Bosses and
 * payments raise the counts, the claim functions compare them with table rows, and purchases for
 * coins check the limit, pay, count and then give. The quiz is driven by answers and by a timer,
 * which both end in goOn.
 */
import { type Event, eventOf, needEvent } from '#server/calendar';
import type { PointsState } from '@/activities/_TreasureSerivce';
import type { QuizState, RechargeState } from '@/activities/treasureMessages';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { randomInt } from '@/engine/random';
import { perPlayer } from '../api';
import { registered } from '../days';
import { sendMail } from '../features/mail/mail';
import { pay, refuse, renew, row } from '../kit';
import type { Player } from '../Player';
import { YUAN_LATELY } from '../past';
import { Claims, giveGift } from '../shop/gifts';
import { startOf } from '../shop/Purchases';
import { rows } from '../tables';

/** The treasure events: points for bosses, the gold list with its quiz, and the carnival. */

const PREMIUM = 210002;
const SIGN_IN_DAYS = 3;
/**
 * Paid in JINBANG_COIN. A boss drops five of them while the gold list runs, so two bosses pay for
 * one quiz.
 */
const QUIZ_COST = 10;
const QUESTIONS = 5;
/** Seconds for each question, and what the network may take on top. */
const TIME = 20;
const GRACE = 2;
/** What a boss drops for each event that runs. */
const COINS = 5;
const PACKS_EACH = 3;
/** How often a recharge counts for each ladder. */
const WORTH = { goldList: 1, carnival: 2 } as const;

/** What is counted for one event; it starts anew with the event. */
class EventCounts {
  score = 0;
  /**
   * Already multiplied by WORTH: a payment of 68 yuan adds 68 for the gold list and 136 for the
   * carnival.
   */
  paid = 0;
  readonly taken = new Claims();
  /**
   * How often each id was bought. The gold list keeps packs and trades in the same map, with 100
   * added to the ids of trades: pack 3 is key 3, trade 3 is key 103. Pack ids have to stay below
   * 101 for this to hold.
   */
  readonly bought = new Map<number, number>();
  /** On how many of its days the player was there, and which was the last one. */
  logins = { days: 0, last: 0 };
  /**
   * Holds row positions from 0, not day numbers: the first day is 0.
   */
  readonly signed = new Set<number>();
  hasMail = false;
  /**
   * The last entry of asked is the question that is open now, and until is its deadline in
   * milliseconds of wall time. Null means that no quiz is going on.
   */
  quiz: { asked: number[]; correct: number; until: number } | null = null;

  constructor(readonly start: number) {}
}

const kept = perPlayer(() => new Map<Event, EventCounts>());

/**
 * Callers change the returned object in place, so it has to be the kept one and not a copy. When
 * the start differs, the old counts are dropped as a whole, with claims and purchases.
 */
function countsOf(player: Player, event: Event): EventCounts {
  const { start, day } = eventOf(player, event);
  const known = kept(player).get(event);
  if (known?.start === start) return known;
  const made = new EventCounts(start);
  // Today is left out of the days, because attendList adds it at its first call. On day 3, for
  // somebody registered 40 days ago, this gives 2, and attendList makes it 3.
  if (player.isMidGame) {
    made.score = 320;
    made.paid = YUAN_LATELY;
    made.logins.days = Math.min(day, registered(player)) - 1;
  }
  kept(player).set(event, made);
  return made;
}

/**
 * The keys are positions in the table, not ids, though claims and purchases are stored by id. With
 * the ids 1, 2, 3 and just 2 taken, the answer is { 0: 0, 1: 1, 2: 0 }. Reordering a table
 * therefore changes what the client sees.
 */
const byRow = <T>(table: readonly T[], value: (row: T, index: number) => number): Record<number, number> =>
  Object.fromEntries(table.map((one, i) => [i, value(one, i)]));

// Points

export function noteBoss(player: Player, monster: number): void {
  // The last two digits are cut off: monster 1203 belongs to chapter 12. A chapter without a row
  // gives no points, but the coins below don't depend on that.
  const chapter = Math.floor(monster / 100);
  const points = rows('mGift.paraseJiFenBossData').find(({ id }) => id === chapter)?.jf ?? 0;
  if (eventOf(player, 'pointsTreasure').isOpen && points) {
    countsOf(player, 'pointsTreasure').score += points;
    player.push(Cmd.reqBuyJiFenGift, pointsOf(player));
  }
  if (eventOf(player, 'goldList').isOpen) player.gain([[GameIds.JINBANG_COIN, COINS]]);
  if (eventOf(player, 'carnival').isOpen) player.gain([[GameIds.SHENBI_COIN, COINS]]);
}

export function pointsOf(player: Player): PointsState {
  const { score, taken } = countsOf(player, 'pointsTreasure');
  const flags = rows('mGift.paraseJiFenJiangLiData').map(({ id }) => [id!, Number(taken.has(id!))]);
  return { db_score: score, ...Object.fromEntries(flags) };
}

export function claimPoints(player: Player, id: number): void {
  needEvent(player, 'pointsTreasure');
  const { jf, gift } = row('mGift.paraseJiFenJiangLiData', id);
  const { score, taken } = countsOf(player, 'pointsTreasure');
  taken.take(player, id, score >= jf, gift);
}

// The gold list

/** Counts today's login, also for those who don't look at the list, while it runs. Answers how many days there were. */
export function attendList(player: Player): number {
  const counts = countsOf(player, 'goldList');
  const today = startOf('day');
  if (eventOf(player, 'goldList').isOpen && counts.logins.last !== today)
    counts.logins = { days: counts.logins.days + 1, last: today };
  return counts.logins.days;
}

/**
 * Asking for this state has an effect: while the event runs, attendList counts today's login.
 */
export function signInOf(player: Player) {
  const { day, isOpen } = eventOf(player, 'goldList');
  const { signed } = countsOf(player, 'goldList');
  const days = rows('mGift.parseJinBangQianDaoData');
  return {
    login_day: isOpen ? attendList(player) : 0,
    event_days: day,
    status: byRow(days, (_row, i) => Number(signed.has(i))),
    is_check: Number(signed.has(Math.max(1, Math.min(day, SIGN_IN_DAYS)) - 1)),
  };
}

export function signIn(player: Player): void {
  const { day } = needEvent(player, 'goldList');
  const { signed } = countsOf(player, 'goldList');
  // The day is held between 1 and 3 and then made a row position: day 2 gives 1, and day 5 still
  // gives 2. The is_check of signInOf uses the same formula, so both have to change together.
  const today = Math.max(1, Math.min(day, SIGN_IN_DAYS)) - 1;
  if (signed.has(today)) refuse('已领取');
  giveGift(player, rows('mGift.parseJinBangQianDaoData')[today]!.gifts);
  signed.add(today);
}

/** The fourth day comes by mail to all who signed in, also when the event is over. */
export function mailLastDay(player: Player): void {
  const { day } = eventOf(player, 'goldList');
  const counts = countsOf(player, 'goldList');
  if (day <= SIGN_IN_DAYS || counts.hasMail || !counts.signed.size) return;
  counts.hasMail = true;
  // Rows count from 0, so position 3 is the fourth day. The letter carries the content of the gift
  // row as text, which is why giveGift isn't used here.
  const { item } = row('mGift.parseData', rows('mGift.parseJinBangQianDaoData')[SIGN_IN_DAYS]!.gifts);
  sendMail(player, { title: '金榜签到', detail: '感谢你每天前来应考。', reward: String(item) });
}

export const packsLeft = (player: Player) => {
  const { bought } = countsOf(player, 'goldList');
  return { list: byRow(rows('mGift.parseJinbangYB'), ({ id }) => PACKS_EACH - (bought.get(id!) ?? 0)) };
};

/**
 * Refuses at the limit before anything is written. Those who take coins test the same limit before
 * pay, so that nobody pays for a purchase that is then refused here.
 */
function count(player: Player, event: Event, id: number, most: number): void {
  const { bought } = countsOf(player, event);
  const made = bought.get(id) ?? 0;
  if (made >= most) refuse('购买次数已达上限');
  bought.set(id, made + 1);
}

export function buyPack(player: Player, id: number): void {
  needEvent(player, 'goldList');
  const { type, cost, gifts } = row('mGift.parseJinbangYB', id);
  // Packs of another type can't be bought with PREMIUM. Those bought for money are counted in
  // notePayment against the same limit of three.
  if (Number(type) !== 1 || (countsOf(player, 'goldList').bought.get(id) ?? 0) >= PACKS_EACH) refuse('请求无效');
  pay(player, [[PREMIUM, cost]]);
  count(player, 'goldList', id, PACKS_EACH);
  giveGift(player, gifts);
}

/**
 * Pay ids run on from JINBANG_GIFT1, while pack ids begin at 1: JINBANG_GIFT1 + 2 is pack 3.
 */
const packOf = (payId: number): number => payId - GameIds.JINBANG_GIFT1 + 1;
const isPack = (payId: number): boolean => payId >= GameIds.JINBANG_GIFT1 && payId <= GameIds.JINBANG_GIFT6;

export function canBuy(player: Player, payId: number): boolean {
  // Other products aren't limited here, so they pass whatever the state of the event.
  if (!isPack(payId)) return true;
  const made = countsOf(player, 'goldList').bought.get(packOf(payId)) ?? 0;
  return eventOf(player, 'goldList').isOpen && made < PACKS_EACH;
}

/** Counts money for the ladders of both events, and packs, whose contents come with the payment. */
export function notePayment(player: Player, payId: number, yuan: number): void {
  if (isPack(payId)) {
    count(player, 'goldList', packOf(payId), PACKS_EACH);
    renew(player, Cmd.reqJinbangGift, { id: 0 });
  }
  for (const [event, state] of [
    ['goldList', 2036],
    ['carnival', 2019],
  ] as const) {
    if (!eventOf(player, event).isOpen) continue;
    countsOf(player, event).paid += WORTH[event] * yuan;
    renew(player, state, { id: 0 });
  }
}

const LADDERS = { goldList: 'mGift.parseJinbangCostYB', carnival: 'mGift.parseMuqinGift' } as const;

export function rechargesOf(player: Player, event: keyof typeof LADDERS): RechargeState {
  const { paid, taken } = countsOf(player, event);
  return { pay: paid, status: byRow(rows(LADDERS[event]), ({ id }) => Number(taken.has(id!))) };
}

export function claimRecharge(player: Player, event: keyof typeof LADDERS, id: number): void {
  needEvent(player, event);
  const step = row(LADDERS[event], id);
  const { paid, taken } = countsOf(player, event);
  // The two ladders don't share a column for the amount: where cost is empty or zero, jine is
  // used.
  taken.take(player, id, paid >= Number(step.cost || step.jine), step.gifts);
}

export const tradesLeft = (player: Player) => {
  const { bought } = countsOf(player, 'goldList');
  const offers = rows('mGift.parseJinbangExchange');
  return { cishu_list: byRow(offers, ({ id, num }) => Number(num) - (bought.get(100 + id!) ?? 0)) };
};

export function trade(player: Player, id: number): void {
  needEvent(player, 'goldList');
  const { pri, num, gifts } = row('mGift.parseJinbangExchange', id);
  if ((countsOf(player, 'goldList').bought.get(100 + id) ?? 0) >= num) refuse('购买次数已达上限');
  pay(player, [[GameIds.WYBM_COIN, pri]]);
  count(player, 'goldList', 100 + id, num);
  giveGift(player, gifts);
}

// The quiz

const IDLE: QuizState = { next: 0, time: 0, index: 0, correct: 0 };

export function quizOf(player: Player): QuizState {
  const { quiz } = countsOf(player, 'goldList');
  if (!quiz) return IDLE;
  const time = Math.max(0, Math.ceil((quiz.until - clock.wall()) / 1000));
  return { next: quiz.asked.at(-1)!, time, index: quiz.asked.length, correct: quiz.correct };
}

export function startQuiz(player: Player): void {
  needEvent(player, 'goldList');
  const counts = countsOf(player, 'goldList');
  // Starting again during a quiz costs nothing and leaves the open question as it is.
  if (counts.quiz) return;
  pay(player, [[GameIds.JINBANG_COIN, QUIZ_COST]]);
  counts.quiz = { asked: [], correct: 0, until: 0 };
  ask(player);
}

function ask(player: Player): void {
  const quiz = countsOf(player, 'goldList').quiz!;
  // Leaves out what this quiz has already asked, so the table needs at least QUESTIONS rows.
  const fresh = rows('mGift.parseTopic').filter(({ id }) => !quiz.asked.includes(id!));
  quiz.asked.push(fresh[randomInt(0, fresh.length - 1)]!.id!);
  quiz.until = clock.wall() + 1000 * TIME;
  const number = quiz.asked.length;
  // A question that nobody answers counts as wrong.
  clock.once(1000 * (TIME + GRACE), () => {
    const now = countsOf(player, 'goldList').quiz;
    // The timer isn't cancelled by an answer, so it has to notice that it is late. If question 2
    // was answered in time, asked has three entries when its timer fires, and nothing happens. A
    // finished or newer quiz is another object or null.
    if (now !== quiz || quiz.asked.length !== number) return;
    goOn(player);
    player.push(Cmd.reqJinbangAnswer, quizOf(player));
  });
}

export function answer(player: Player, isRight: (question: number) => boolean): void {
  const { quiz } = countsOf(player, 'goldList');
  if (!quiz) return;
  // Has to come before goOn, which may add the next question and so change what the last entry of
  // asked is. An answer after the extra time still moves the quiz on, but counts as wrong.
  if (clock.wall() <= quiz.until + 1000 * GRACE && isRight(quiz.asked.at(-1)!)) quiz.correct++;
  goOn(player);
}

function goOn(player: Player): void {
  const counts = countsOf(player, 'goldList');
  const { asked, correct } = counts.quiz!;
  if (asked.length < QUESTIONS) {
    ask(player);
    return;
  }
  // Closed before the reward, so that a new quiz can begin. The number of right answers picks the
  // row: three right answers give row 3, and none gives a toast instead.
  counts.quiz = null;
  if (correct) giveGift(player, row('mGift.parseAnsReward', correct).gifts);
  else player.session?.toast('一题也没有答对');
}

// The carnival

export const feastOf = (player: Player) => {
  const { bought } = countsOf(player, 'carnival');
  const { isOpen, end } = eventOf(player, 'carnival');
  const time = isOpen ? Math.ceil((end - clock.wall()) / 1000) : 0;
  return { cishu_list: byRow(rows('mGift.parseExchange'), ({ id }) => FEAST - (bought.get(id!) ?? 0)), time };
};
/**
 * Stands below feastOf, which works because the value is read when feastOf is called, not when it
 * is defined.
 */
const FEAST = 10;

export function buyDish(player: Player, id: number): void {
  needEvent(player, 'carnival');
  const { pri, gifts } = row('mGift.parseExchange', id);
  if ((countsOf(player, 'carnival').bought.get(id) ?? 0) >= FEAST) refuse('购买次数已达上限');
  pay(player, [[GameIds.SHENBI_COIN, pri]]);
  count(player, 'carnival', id, FEAST);
  giveGift(player, gifts);
}
