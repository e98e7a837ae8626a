/*
 * Runs a market that all players of a server share. Goods leave the seller's bag when they are
 * offered, and the listing stands for them from then on: a purchase awards them to the buyer,
 * while a withdrawal moves the listing to the seller's storage, from where it is collected. Every
 * offer acted on comes from `find`, which also checks whose it is, and `remove` takes it out of
 * the shared list. Coupons for buying come from the exchange at the end or from sales.
 */
import { on, perPlayer, perServer } from '#server/api';
import { award } from '#server/award';
import { BAG, isEquipment, typeOf } from '#server/bag/goods';
import { count, pay, refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';

/** Ingots, by the option chosen; each buys one market coupon. */
const EXCHANGE_OPTIONS = [100, 500, 1000];

interface Listing {
  tid: number;
  /** The category, which is the type of the goods. */
  type: number;
  entry: number;
  num: number;
  /**
   * The price of the whole listing, not of one piece: 10 pieces at a cost of 20 are sold together
   * for 20.
   */
  cost: number;
}

/** The seller is null for what the town's traders offer. */
const market = perServer((): { listing: Listing; seller: Player | null }[] =>
  [196101, 196102, 100112].map((entry, i) => ({
    listing: { tid: i + 1, type: Number(typeOf(entry)), entry, num: 10, cost: 20 * (i + 1) },
    seller: null,
  })),
);
/** The storage holds what was taken off the market until the player collects it. */
const trader = perPlayer(() => ({ storage: [] as Listing[], log: [] as Listing[] }));

const ownSales = (player: Player) => ({
  list: market(player.server).flatMap(({ listing, seller }) => (seller === player ? [listing] : [])),
});

function find(player: Player, tid: unknown, own: boolean) {
  const found = market(player.server).find(({ listing }) => listing.tid === Number(tid));
  // With `own` true only the player's own offers pass, with false only those of others. The
  // traders' offers have a null seller, so everybody can buy them and nobody can withdraw them.
  return found && (found.seller === player) === own ? found : refuse('请求无效');
}

function remove(player: Player, offer: ReturnType<typeof find>): void {
  const offers = market(player.server);
  // The offer must still be in the list. For one that is not, `indexOf` gives -1 and `splice`
  // would remove the last offer instead.
  offers.splice(offers.indexOf(offer), 1);
}

on(Cmd.reqTradeInfo, ({ player }, { type }) => ({
  type,
  list: market(player.server).flatMap(({ listing }) => (listing.type === type ? [listing] : [])),
}));

on(Cmd.reqBuyInfo, ({ player }, { tid }) => {
  const offer = find(player, tid, false);
  const { listing, seller } = offer;
  // Paid before anything moves, so if this throws, the offer stays on the market.
  pay(player, [[GameIds.DIAN_COIN, listing.cost]]);
  remove(player, offer);
  award(player, [[listing.entry, listing.num]]);
  // Nobody is credited for a trader's offer. A player receives the full cost, even if he is not
  // the one making the request.
  seller?.gain([[GameIds.DIAN_COIN, listing.cost]]);
  for (const party of [player, seller]) if (party) trader(party).log.push(listing);
  return { tid };
});

on(Cmd.reqUpload, ({ player }, { uid, cost, num }) => {
  const good = player.page(BAG)[uid] ?? refuse('请求无效');
  // A listing has no room for the attributes of a piece of equipment.
  if (isEquipment(good.entry)) refuse('请求无效');
  const terms = { num: count(num, good.num), cost: count(cost), type: Number(typeOf(good.entry)) };
  // The 1000 keeps these ids apart from the 1, 2 and 3 of the traders' offers.
  const listing = { tid: 1000 + player.server.nextId(), entry: good.entry, ...terms };
  // Taken at once, so the goods cannot be used or offered again while they are listed.
  player.take(BAG, good.id, listing.num);
  market(player.server).push({ listing, seller: player });
  return { tid: listing.tid };
});

on(Cmd.mySell, ({ player }) => ownSales(player));

on(Cmd.reqDownProd, ({ player }, { tid }) => {
  const offer = find(player, tid, true);
  remove(player, offer);
  trader(player).storage.push(offer.listing);
  player.push(Cmd.mySell, ownSales(player));
});

/** Advertising moves a listing to the top of its category. */
on(Cmd.reqBroadcast, ({ player }, { tid }) => {
  const offer = find(player, tid, true);
  remove(player, offer);
  // The list for a category keeps the order of the whole market, so the front of one is the front
  // of the other.
  market(player.server).unshift(offer);
});

on(Cmd.reqStorage, ({ player }, { tid }) => {
  const { storage } = trader(player);
  const at = storage.findIndex((listing) => listing.tid === tid);
  // The listing leaves the storage as it is handed over, so it is collected once. An unknown `tid`
  // just returns the list.
  if (at >= 0) for (const { entry, num } of storage.splice(at, 1)) player.transfer(entry, num);
  return { list: storage };
});

on(Cmd.reqTradeMsg, ({ player }) => ({ list: trader(player).log }));

on(Cmd.exchangeYB, ({ player }, request) => {
  // Options are counted from 1: case 2 reads index 1, which is 500.
  const amount = EXCHANGE_OPTIONS[count(request.case, EXCHANGE_OPTIONS.length) - 1]!;
  pay(player, [[GameIds.ITEM_STONE_YCS, amount]]);
  award(player, [[GameIds.DIAN_COIN, amount]]);
});
