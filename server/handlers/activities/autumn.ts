/*
 * Ties the festival's rules to requests, chat messages, deeds, payments and the change of day. The
 * rules and nearly all state are in feast; a handler passes the player on, then either returns the
 * fresh state or has renew send it. The change always comes first, so that what goes out already
 * includes it. Refusals raised on the way skip the steps that follow.
 */
import * as feast from '#server/activities/autumn';
import { on, onChat, onNewDay, onPaid, perPlayer } from '#server/api';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import { refuse, renew } from '#server/kit';
import { isRival } from '#server/modes/partners';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { Cmd } from '@/core/net/messages';

/** The autumn festival. Most claims have no answer of their own: the new state follows them. */

const CLAIM = 1;
const USE_PASS = 2;
/**
 * Sent along when the charges are renewed; the handler of that request below does not read it.
 */
const DAY_BY_DAY = 2;

onCounted(feast.note);
onDeed('kill', (player, { isBoss }) => feast.dropStamp(player, isBoss));
limitSales(feast.canBuy);
// The payment is noted first because both the packs and the charges are renewed after it.
onPaid((player, payId, yuan) => {
  feast.notePayment(player, payId, yuan);
  renew(player, Cmd.req_12556, {});
  renew(player, Cmd.req_12534, { type: DAY_BY_DAY });
});
// The chat may not be connected, hence the optional push. In the last renewal, id 0 only reads the
// days and claims nothing.
onNewDay((player) => {
  renew(player, Cmd.req_12850, {});
  player.chat?.push(Cmd.req_12853, feast.helpOf(player));
  renew(player, Cmd.req_12556, {});
  renew(player, Cmd.req_12534, { type: DAY_BY_DAY });
  renew(player, Cmd.req_12800, { id: 0 });
});

on(Cmd.req_12845, ({ player }) => feast.jigsawOf(player));
on(Cmd.req_12846, ({ player }, { type, id }) => {
  // Using a pass ignores the id; with any other type, the id names the piece to claim.
  if (type === USE_PASS) feast.usePass(player);
  else feast.claimPiece(player, id);
  renew(player, Cmd.req_12845, { type: 0, id: 0 });
});
on(Cmd.req_12847, ({ player }, { id }) => {
  feast.claimLine(player, id);
  renew(player, Cmd.req_12845, { type: 0, id: 0 });
});

on(Cmd.req_12830, ({ player }, { type }) => {
  // Any other type just reads the state, so one request serves for looking and for claiming.
  if (type === CLAIM) feast.claimWeapon(player);
  return feast.forgeOf(player);
});
on(Cmd.req_12801, ({ player }) => feast.staminaOf(player));
on(Cmd.req_12802, ({ player }, { id }) => {
  feast.claimStamina(player, id);
  renew(player, Cmd.req_12801, {});
});
on(Cmd.req_12840, ({ player }, { type }) => {
  if (type === CLAIM) feast.exchangeStamps(player);
  return feast.exchangesOf(player);
});

on(Cmd.req_12850, ({ player }) => feast.diceOf(player));
on(Cmd.req_12851, ({ player }) => {
  // The throw itself is the answer, while the new state of the dice travels separately through
  // renew.
  const thrown = feast.throwDice(player);
  renew(player, Cmd.req_12850, {});
  return thrown;
});
on(Cmd.req_12852, ({ player }, { id }) => {
  // An id of 0 claims nothing and only asks for the list.
  if (id) feast.claimPoints(player, id);
  return feast.pointRewards(player);
});

on(Cmd.req_12832, ({ player }) => feast.cardsOf(player));
on(Cmd.req_12833, ({ player }, { id }) => {
  feast.claimCardTask(player, id);
  // Answers only the id of the task; the cards are not renewed here.
  return { rw_id: id };
});
on(Cmd.req_12834, ({ player }, { list }) => {
  feast.hidePrizes(player, list);
  renew(player, Cmd.req_12832, {});
});
on(Cmd.req_12835, ({ player }, { id }) => feast.turnCard(player, id));

on(Cmd.req_12556, ({ player }) => feast.packsOf(player));
on(Cmd.req_12557, ({ player }, { id }) => {
  feast.buyPack(player, id);
  renew(player, Cmd.req_12556, {});
});
on(Cmd.req_12534, ({ player }) => feast.chargesOf(player));
on(Cmd.req_12535, ({ player }, { id }) => {
  feast.claimCharge(player, id);
  renew(player, Cmd.req_12534, { type: DAY_BY_DAY });
});
on(Cmd.req_12800, ({ player }, { id }) => {
  if (id) feast.claimDay(player, id);
  return feast.daysOf(player);
});

const visits = perPlayer(() => ({ wasThere: false }));
on(Cmd.req_12855, ({ player }, { type }) => {
  const visit = visits(player);
  // Once set, the flag stays: type 0 answers 0 at first, type 1 answers 1, and from then on type 0
  // answers 1 as well.
  visit.wasThere ||= type === CLAIM;
  return { type: Number(visit.wasThere) };
});

onChat(Cmd.req_12853, ({ player }) => feast.helpOf(player));
onChat(Cmd.req_12854, (session, { uid }) => {
  const { player } = session;
  // friendOf runs before help, so a refused id changes nothing and no new state is pushed.
  feast.help(player, friendOf(player, uid));
  session.push(Cmd.req_12853, feast.helpOf(player));
});

/** Null for a made-up player. */
function friendOf(player: Player, uid: number): Player | null {
  // refuse throws, so each check ends the request. An id of 0 or none is refused, then the
  // player's own. A player who is found wins over a rival with the same id, and an id that is
  // neither is refused.
  if (!uid) refuse('当前未输入玩家的id');
  const friend = player.server.find(uid);
  if (friend === player) refuse('不能为自己助力');
  if (friend) return friend;
  return isRival(uid) ? null : refuse('玩家不存在');
}
