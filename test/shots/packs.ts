/*
 * Opens the gift pack window at a tab, and taps a card or button or first marks packs as paid.
 */
import { given, open, type Scene, tap } from '../kit/scenes';

const CARD = 'GiftBagLaunchWindow/content/#0/list/#0';

export default {
  detail: async () => {
    await open('giftbaglaunch', 0);
    await tap(`${CARD}/btn_buy`);
  },
  continuous: async () => {
    await open('giftbaglaunch', 0);
    await tap('btn_tehui');
  },
  soldOut: async () => {
    // Comes before the opening, so the window is built with both packs already bought.
    await given('stores.paid', 1002, 1004);
    await open('giftbaglaunch', 1);
  },
} satisfies Record<string, Scene>;
