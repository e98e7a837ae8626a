/*
 * Binds the requests of the draw boards, the wishes, the returning players and the returning event
 * to the modules that hold their rules. A handler that changes something calls the module first
 * and renews the state request after it, so that the client sees the result. Deeds, payments,
 * counted actions and the change of day touch the same states without a request.
 */
import * as draws from '#server/activities/festival/draws';
import * as encore from '#server/activities/festival/encore';
import * as returning from '#server/activities/festival/returning';
import * as wishes from '#server/activities/festival/wishes';
import { on, onEnter, onNewDay, onPaid } from '#server/api';
import { eventOf } from '#server/calendar';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import { renew } from '#server/kit';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { Cmd } from '@/core/net/messages';

/** What the festival boxes draw, what returning players do, and the event that returns. */

/** What two boards are paid with: the red points of both follow how many there are. */
function tellLots(player: Player): void {
  if (eventOf(player, 1002).isOpen) renew(player, Cmd.req13101, {});
  if (eventOf(player, 3002).isOpen) renew(player, Cmd.req13020, {});
}
onDeed('gained', (player, { entry }) => {
  // A key matters only to the classic board, and only while its event is open; a lot goes to both
  // boards in tellLots.
  if (entry === draws.KEY && eventOf(player, 'festivalBox').isOpen) renew(player, Cmd.req12541, {});
  if (entry === draws.LOT) tellLots(player);
});

on(Cmd.req12541, ({ player }) => draws.drawBoard(player, 'classic'));
on(Cmd.req12542, ({ player }, { type }) => {
  const prizes = draws.draw(player, 'classic', type);
  renew(player, Cmd.req12541, {});
  return prizes;
});
on(Cmd.req12543, ({ player }, { id }) => {
  draws.claimDraws(player, 'classic', id);
  renew(player, Cmd.req12541, {});
});

on(Cmd.req13101, ({ player }) => draws.drawBoard(player, 'spring'));
on(Cmd.req13102, ({ player }, { type }) => {
  const prizes = draws.draw(player, 'spring', type);
  // Renews this board too, as long as its event is open, along with the wishes that are paid from
  // the same lots.
  tellLots(player);
  return prizes;
});
on(Cmd.req13103, ({ player }, { id }) => {
  draws.claimDraws(player, 'spring', id);
  renew(player, Cmd.req13101, {});
});

on(Cmd.req13221, ({ player }) => draws.anniversary(player));
on(Cmd.req13222, ({ player }, { type }) => {
  const prizes = draws.draw(player, 'anniversary', type);
  // This board isn't among those that tellLots covers, so it needs its own renewal.
  renew(player, Cmd.req13221, {});
  tellLots(player);
  return prizes;
});
on(Cmd.req13223, ({ player }, { id }) => {
  draws.claimDraws(player, 'anniversary', id);
  renew(player, Cmd.req13221, {});
});

on(Cmd.req13020, ({ player }) => wishes.wishState(player));
on(Cmd.req13021, ({ player }, { type, list }) => {
  wishes.choose(player, type, list);
  renew(player, Cmd.req13020, {});
});
on(Cmd.req13022, ({ player }, { num }) => {
  const list = wishes.wish(player, num);
  tellLots(player);
  return { list };
});
on(Cmd.req13023, ({ player }, { id }) => {
  wishes.claimStage(player, id);
  renew(player, Cmd.req13020, {});
});

on(Cmd.req12710, ({ player }) => returning.returnState(player));
on(Cmd.req12711, ({ player }, { id }) => {
  returning.claimReturn(player, id);
  renew(player, Cmd.req12710, {});
});
on(Cmd.req12713, ({ player }, { code }) => returning.findFriend(player, code));
on(Cmd.req12715, ({ player }, { code }) => {
  const other = returning.invite(player, code);
  // The invitation concerns two players, so both get their state anew; where invite returns
  // nobody, only the caller does.
  for (const one of [player, other]) if (one) renew(one, Cmd.req12710, {});
  return {};
});

on(Cmd.req13050, ({ player }) => encore.encoreState(player));
on(Cmd.req13051, ({ player }, { id }) => {
  encore.claimEncore(player, id);
  renew(player, Cmd.req13050, { type: 0 });
  return {};
});
limitSales(encore.canBuyPass);
onPaid((player, payId) => {
  // Called for every payment: buyPass tells by its result whether this pay id concerned the pass.
  if (encore.buyPass(player, payId)) renew(player, Cmd.req13050, { type: 0 });
});

onCounted((player, kind, count) => {
  // The two checks are independent, since one counted action can move both events on.
  if (returning.countReturn(player, kind, count)) renew(player, Cmd.req12710, {});
  if (encore.countEncore(player, kind, count)) renew(player, Cmd.req13050, { type: 0 });
});
// The attendance is noted without a renewal here, unlike at the change of day, where a player who
// is already online needs the new state.
onEnter(({ player }) => void encore.attend(player));
onNewDay((player) => {
  if (encore.attend(player)) renew(player, Cmd.req13050, { type: 0 });
  renew(player, Cmd.req12541, {});
  renew(player, Cmd.req13020, {});
});
