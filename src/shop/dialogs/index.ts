/*
 * Registers the four dialog classes of this folder and merges their types into the Registry
 * interface, so lookups by name are typed.
 */
import { type Provided, provide } from '@/core/registry';
import { GoldExchangeTip } from './GoldExchangeTip';
import { HeChengZhuangTai } from './HeChengZhuangTai';
import { QuickBuyTip } from './QuickBuyTip';
import { ShopRefreshTip } from './ShopRefreshTip';

const classes = provide({ GoldExchangeTip, HeChengZhuangTai, QuickBuyTip, ShopRefreshTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
