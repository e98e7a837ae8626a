/*
 * Shows the shop, partner and rank windows of the trade events. The factory makes one event the
 * only one running, opens its window and taps on. Its clean-up closes the trade and then makes
 * dice the running event again, so each scene leaves the same state behind, whichever event it
 * showed.
 */
import { closeTrade, openTrade, runOnly, type TradeName } from '#test/kit/eventTrade';
import { pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

/**
 * kind comes last and is 0 unless given. A scene that wants kind 1 has to pass its taps too, even
 * if the list is empty, as diceWeek does.
 */
const scene =
  (name: TradeName, window: 'shop' | 'partners' | 'rank', taps: readonly string[] = [], kind = 0) =>
  async () => {
    await runOnly(name);
    await openTrade(name, window, kind);
    for (const path of taps) await tap(path);
    return async () => {
      closeTrade(name);
      await runOnly('dice');
    };
  };

/** Somebody has been looked up. */
const found = async () => {
  // Runs a built scene at once, to get to its second tab, and keeps the clean-up for the end.
  const end = await scene('xingHong', 'partners', ['tabs/#1'])();
  // The request goes out directly, with no typing into the window; the wait of 900 gives the
  // result time to appear.
  use('ChatService').fris.req12703('700020');
  await pass(900);
  return end;
};

export default {
  diceShop: scene('dice', 'shop'),
  diceExchange: scene('dice', 'shop', ['list/#3']),
  sandsShop: scene('sands', 'shop'),
  lingJianShop: scene('lingJian', 'shop'),
  lingJianCoin: scene('lingJian', 'shop', ['coin1/icon']),
  xingHongShop: scene('xingHong', 'shop'),
  dicePartners: scene('dice', 'partners'),
  diceRequests: scene('dice', 'partners', ['tabs/#1']),
  diceCommunity: scene('dice', 'partners', ['tabs/#2']),
  sandsPartners: scene('sands', 'partners'),
  lingJianPartners: scene('lingJian', 'partners'),
  lingJianRequests: scene('lingJian', 'partners', ['tabs/#1']),
  xingHongPartners: scene('xingHong', 'partners'),
  xingHongInvitation: found,
  lingJianQuestion: scene('lingJian', 'partners', ['tabs/#1', 'tqz_2/list/#0/btn_accept']),
  diceRank: scene('dice', 'rank'),
  diceRewards: scene('dice', 'rank', ['btn_tip']),
  diceWeek: scene('dice', 'rank', [], 1),
  diceTiers: scene('dice', 'rank', ['btn_tip1'], 1),
  sandsRank: scene('sands', 'rank'),
  lingJianRewards: scene('lingJian', 'rank', ['btn_tip']),
  xingHongRewards: scene('xingHong', 'rank', ['btn_tip']),
} satisfies Record<string, Scene>;

/** Without a browser there is nothing to copy to. */
export const intended = { '*': [/tqz_3\/btn_copy does nothing/] };
