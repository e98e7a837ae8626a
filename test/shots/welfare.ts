/*
 * Scenes of shops, cards and gifts. Most set what the player has paid or owns first and open the
 * window afterwards, so that it shows that state from the start. Where a scene answers a function,
 * that one closes the window.
 */
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { given, loader, open, type Scene, tap } from '../kit/scenes';

async function workshop() {
  await tap('NewMainCity/n78');
  // The window is looked up only when the scene ends.
  return () => use('GongFangWin').destroyIns();
}

export default {
  skinShop: () => open('giftbaglaunch', 2),
  levelPact: () => open('giftbaglaunch', 4),
  realmPact: async () => {
    await given('welfare.dungeonCleared');
    await given('stores.paid', 923);
    await open('giftbaglaunch', 5);
  },
  paidTier: async () => {
    await open('xuanshangling', 0);
    await tap('btn_unlock');
  },
  firstOffer: async () => {
    await given('welfare.neverPaid');
    await open('firstCharge');
  },
  potionsWithCard: workshop,
  cardEnding: async () => {
    await given('welfare.cardDays', 2.5);
    await given('stores.paid', 942);
    await open('yueka');
    await tap('nyk/btn_get');
  },
  potions: async () => {
    await given('welfare.potions');
    return workshop();
  },
  hostGift: () => {
    loader().showWxGift(App.FUI_LAYER_TIPS);
    return () => loader().destoryWxGift();
  },
} satisfies Record<string, Scene>;
