/*
 * Shows the shop, the exchange and the pop-ups around them. Some scenes reach their state by
 * opening a window and tapping; others create a window class from the registry and hand it to
 * `popUp`, since no tap leads there. Those windows belong to the scene, which is why `popUp`
 * answers a function that destroys them.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import { given, inLanguage, loader, OPENING, open, pass, type Scene, tap } from '../kit/scenes';

const OFFER = 'Shop_MWin/view_layer/#0/list';

/** Shows a pop-up that no screen opens. */
async function popUp(window: { open(): void; destroy(): void }, fill: () => void) {
  // The window is opened before `fill` passes it data, and the wait comes last so that the filled
  // window has time to open.
  window.open();
  fill();
  await pass(OPENING);
  return () => window.destroy();
}

export default {
  bounty: async () => {
    await given('stores.bountyShop', 1);
    await open('shop', 4);
    return () => given('stores.bountyShop', 0);
  },
  buy: async () => {
    await open('shop', 1);
    await tap(`${OFFER}/#0`);
    for (let i = 0; i < 3; i++) await tap('HeChengZhuangTai/btn_plus');
  },
  soldOut: async () => {
    await open('shop', 0);
    await tap(`${OFFER}/#2`);
    await tap('HeChengZhuangTai/btn_ok');
    await pass(3000);
  },
  // The price comes after the spread, so 900 replaces the one in the table while the other fields
  // stay.
  tooDear: () => loader().showHeCheng({ ...LocalConfig.getShopExchange(3005)!, price: 900 }, 3),
  exchange: async () => {
    await open('duihuan', 1);
    await tap('ExchangeWindow/view_layer/#0/list/#2/btn_exchange');
  },
  giftShop: async () => {
    await open('shop', 1);
    const area = UIRoot.inst
      .topWindow()!
      .contentPane!.getChild<UIComponent>('bg')!
      .getChild<UIComponent>('view_layer')!;
    const page = new (use('GiftShop_Sub'))();
    // Hides the page that already fills this area, as the new one is put into the same parent.
    area.childAt(0)!.visible = false;
    // The page is placed, given its data and only then initialised; keep this order when adding
    // steps.
    page.setParent(area);
    page.setData(3);
    page.initEvent();
    await pass(OPENING);
    // The page was added by hand, so the scene destroys it itself.
    return () => page.destroy();
  },
  giftContents: async () => {
    await open('shop', 1);
    loader().showShopItemTip(LocalConfig.getGiftShop(7003)!, 4);
  },
  refresh: () =>
    loader().showShopFreshTip(5, inLanguage('是否消耗20源初石刷新商店？', 'Restock the shop for 20 stones?')),
  quickBuy: () => {
    // `use` answers the class, and the outer parentheses make `new` apply to that class instead of
    // to `use`.
    const tip = new (use('QuickBuyTip'))();
    return popUp(tip, () => tip.setData(1, ['410003;400', '410104;400'], 1));
  },
  coins: () => {
    const tip = new (use('GoldExchangeTip'))();
    return popUp(tip, () => tip.setData(2));
  },
  crystals: () => {
    const tip = new (use('GoldExchangeTip'))();
    return popUp(tip, () => tip.setData(1));
  },
  exchanged: async () => {
    await open('duihuan', 1);
    const tip = new (use('ExchangeGet_Tip'))();
    return popUp(tip, () => tip.setData(171002, 2));
  },
} satisfies Record<string, Scene>;
