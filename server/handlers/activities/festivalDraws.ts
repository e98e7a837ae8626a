import * as draws from '#server/activities/festival/draws';
import * as encore from '#server/activities/festival/encore';
import * as returning from '#server/activities/festival/returning';
import * as wishes from '#server/activities/festival/wishes';
import { on, onNewDay, onPaid } from '#server/api';
import { eventOf } from '#server/calendar';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import { renew } from '#server/kit';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';

/** What the festival boxes draw, what returning players do, and the event that returns. */

/** What two boards are paid with: the red points of both follow how many there are. */
function tellLots(player: Player): void {
  if (eventOf(player, 1002).isOpen) renew(player, 13101, {});
  if (eventOf(player, 3002).isOpen) renew(player, 13020, {});
}
onDeed('gained', (player, { entry }) => {
  if (entry === draws.KEY && eventOf(player, 'festivalBox').isOpen) renew(player, 12541, {});
  if (entry === draws.LOT) tellLots(player);
});

on(12541, ({ player }) => draws.drawBoard(player, 'classic'));
on(12542, ({ player }, { type }) => {
  const prizes = draws.draw(player, 'classic', type);
  renew(player, 12541, {});
  return prizes;
});
on(12543, ({ player }, { id }) => {
  draws.claimDraws(player, 'classic', id);
  renew(player, 12541, {});
});

on(13101, ({ player }) => draws.drawBoard(player, 'spring'));
on(13102, ({ player }, { type }) => {
  const prizes = draws.draw(player, 'spring', type);
  tellLots(player);
  return prizes;
});
on(13103, ({ player }, { id }) => {
  draws.claimDraws(player, 'spring', id);
  renew(player, 13101, {});
});

on(13221, ({ player }) => draws.anniversary(player));
on(13222, ({ player }, { type }) => {
  const prizes = draws.draw(player, 'anniversary', type);
  renew(player, 13221, {});
  tellLots(player);
  return prizes;
});
on(13223, ({ player }, { id }) => {
  draws.claimDraws(player, 'anniversary', id);
  renew(player, 13221, {});
});

on(13020, ({ player }) => wishes.wishState(player));
on(13021, ({ player }, { type, list }) => {
  wishes.choose(player, type, list);
  renew(player, 13020, {});
});
on(13022, ({ player }, { num }) => {
  const list = wishes.wish(player, num);
  tellLots(player);
  return { list };
});
on(13023, ({ player }, { id }) => {
  wishes.claimStage(player, id);
  renew(player, 13020, {});
});

on(12710, ({ player }) => returning.returnState(player));
on(12711, ({ player }, { id }) => {
  returning.claimReturn(player, id);
  renew(player, 12710, {});
});
on(12713, ({ player }, { code }) => returning.findFriend(player, code));
on(12715, ({ player }, { code }) => {
  returning.invite(player, code);
  renew(player, 12710, {});
  return {};
});

on(13050, ({ player }) => encore.encoreState(player));
on(13051, ({ player }, { id }) => {
  encore.claimEncore(player, id);
  renew(player, 13050, { type: 0 });
  return {};
});
limitSales(encore.canBuyPass);
onPaid((player, payId) => {
  if (encore.buyPass(player, payId)) renew(player, 13050, { type: 0 });
});

onCounted((player, kind, count) => {
  if (returning.countReturn(player, kind, count)) renew(player, 12710, {});
  if (encore.countEncore(player, kind, count)) renew(player, 13050, { type: 0 });
});
onNewDay((player) => {
  renew(player, 12541, {});
  renew(player, 13020, {});
});
