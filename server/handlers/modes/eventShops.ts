/*
 * Runs three event shops from one table and turns outfit items into skins. Every shop has a
 * message for its stock and one for an exchange, which renews the stock afterwards. The event is a
 * function of the player, so it is looked up anew for each request.
 */
import { on, onNewDay } from '#server/api';
import { award } from '#server/award';
import { onUse } from '#server/bag/itemUses';
import { renew } from '#server/kit';
import { boardInPlay } from '#server/modes/eventPoints';
import { exchange, isVisited, stockOf } from '#server/modes/eventShops';
import { grantSkin, ownsSkin } from '#server/roles/roles';
import { toParts } from '@/config/archive/cells';

const SHOPS = [
  { stock: 12920, exchange: 12921, event: boardInPlay },
  { stock: 12590, exchange: 12591, event: () => 'xingHong' as const },
  { stock: 12790, exchange: 12791, event: () => 'lingJian' as const },
] as const;

for (const shop of SHOPS) {
  on(shop.stock, ({ player }) => stockOf(player, shop.event(player)));
  on(shop.exchange, ({ player }, { id, num }) => {
    exchange(player, shop.event(player), id, num);
    renew(player, shop.stock, {});
  });
}

onNewDay((player) => {
  // Only shops that the player has visited are renewed.
  for (const { stock, event } of SHOPS) if (isVisited(player, event(player))) renew(player, stock, {});
});

// Outfits that events give.
onUse(
  ({ type, pifu }) => Number(type) === 110 && Number(pifu) > 0,
  (player, { pifu, name, zhuanhua1 }, used) => {
    const isOwned = ownsSkin(player, Number(pifu));
    if (!isOwned) {
      grantSkin(player, Number(pifu));
      player.session?.toast(`获得皮肤：${name}`);
    }
    // The first of a skin not yet owned is used for the skin itself, the rest become crystals.
    // Using 3 of a new one leaves 2 spare; using 3 of an owned one leaves 3.
    const spare = used - Number(!isOwned);
    // The cell holds the amount before the item, while an award takes the item first.
    const [crystals, crystal] = toParts(zhuanhua1).map(Number) as [number, number];
    if (spare) award(player, [[crystal, crystals * spare]]);
  },
);
