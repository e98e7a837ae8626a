/*
 * Registers four store classes and merges their types into the registry's interface, so that
 * lookups by name are typed.
 */
import { type Provided, provide } from '@/core/registry';
import { GiftShop_Sub } from './GiftShop_Sub';
import { Shop_MWin } from './Shop_MWin';
import { ShopItemTip } from './ShopItemTip';
import { ShopRule } from './ShopRule';

const classes = provide({ GiftShop_Sub, Shop_MWin, ShopItemTip, ShopRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
