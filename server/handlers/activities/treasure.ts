/*
 * Connects the quiz, sign-in, packs, trades, recharge lists and feast of the treasure module to
 * their requests, and raises the drops while luck is about. A request with an id or type acts
 * first and then answers with the state, so 0 just reads it. Boss kills, payments and new days
 * feed the module directly, and the notice of lucky drops goes out after the login and at the
 * change of day.
 */
import { rightAnswer } from '#content/tables/kit/quiz';
import * as treasure from '#server/activities/treasure';
import { on, onEnter, onNewDay, onPaid } from '#server/api';
import { eventOf } from '#server/calendar';
import { onDeed } from '#server/deeds';
import { renew } from '#server/kit';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { raiseDrops } from '#server/world/loot/spoils';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';

const START = -1;

/** While luck is about, all finds are more frequent, and one of them above all. */
const LUCKY_ITEM = GameIds.JINENG_SUIPIAN;
const LUCK = { all: 1.5, favourite: 3 } as const;
/** The notice of the board, and the page of the activity window. */
const LUCKY = ['luckyDrops', 9] as const;
const HIGHEST = 2;

raiseDrops((player, entry) => {
  // Either event is enough. The factor 1 leaves a drop as it is; with luck, LUCKY_ITEM gets 3 in
  // place of 1.5, not the two multiplied.
  if (!LUCKY.some((event) => eventOf(player, event).isOpen)) return 1;
  return entry === LUCKY_ITEM ? LUCK.favourite : LUCK.all;
});

onDeed('kill', (player, { monster, isBoss }) => {
  if (isBoss) treasure.noteBoss(player, monster);
});
onPaid(treasure.notePayment);
limitSales(treasure.canBuy);
onNewDay((player) => {
  treasure.mailLastDay(player);
  renew(player, Cmd.reqJinbangInfo, { type: 0 });
});

function tellLuck(player: Player, type = 1): void {
  // The notice hangs on its own event alone, while the drops rise for either.
  if (eventOf(player, 'luckyDrops').isOpen) player.push(Cmd[3512], { itemid: LUCKY_ITEM, type });
}
/** Milliseconds after the login at which the client has sent its start-up requests. It is told of the drops then. */
const START_UP = 4000;
onEnter((session) => {
  treasure.mailLastDay(session.player);
  treasure.attendList(session.player);
  // Whether the event is open is looked up when the timer fires, not at the login.
  clock.once(START_UP, () => tellLuck(session.player));
});
onNewDay((player) => tellLuck(player, HIGHEST));

on(Cmd.reqBuyJiFenGift, ({ player }, { id }) => {
  if (id) treasure.claimPoints(player, id);
  return treasure.pointsOf(player);
});
on(Cmd.reqJinbangAnswer, ({ player }, { type: answer }) => {
  // Here -1 starts the quiz, a positive number is an answer to the question, and 0 only asks for
  // the state.
  if (answer === START) treasure.startQuiz(player);
  else if (answer > 0) treasure.answer(player, (question) => rightAnswer(question) === answer);
  return treasure.quizOf(player);
});
on(Cmd.reqJinbangInfo, ({ player }, { type }) => {
  if (type) treasure.signIn(player);
  return treasure.signInOf(player);
});
on(Cmd.reqJinbangGift, ({ player }, { id }) => {
  if (id) treasure.buyPack(player, id);
  return treasure.packsLeft(player);
});
on(Cmd.reqJinbangExchange, ({ player }, { id }) => {
  if (id) treasure.trade(player, id);
  return treasure.tradesLeft(player);
});
on(Cmd.reqJinbangCzGift, ({ player }, { id }) => {
  // The same claim serves the carnival below; the name picks the list of recharges.
  if (id) treasure.claimRecharge(player, 'goldList', id);
  return treasure.rechargesOf(player, 'goldList');
});
on(Cmd.req2018, ({ player }, { id }) => {
  if (id) treasure.buyDish(player, id);
  return treasure.feastOf(player);
});
on(Cmd.req2019, ({ player }, { id }) => {
  if (id) treasure.claimRecharge(player, 'carnival', id);
  return treasure.rechargesOf(player, 'carnival');
});
