/*
 * Answers whether the dream and bounty stores are open, by asking registered classes anew on each
 * call through one shared instance.
 */
import { use } from '@/core/registry';

const DREAM_REALM = 4;
const UNLOCKED = 1;
const BOUNTY_ACTIVITY = 8;

/** Tells which of the optional stores are open. */
export class ShopRule {
  private static instance: ShopRule | null = null;

  static get I(): ShopRule {
    return (this.instance ??= new ShopRule());
  }

  isOpenMengJingShop(): boolean {
    return use('MijingEvent').unLock(DREAM_REALM) === UNLOCKED;
  }

  isOpenYueShop(): boolean {
    const activities = use('BgActivityData').I;
    // Missing data is only logged; the check below still runs and decides.
    if (!activities.get2037()) console.log('没有2037数据！');
    return activities.check2037_2byid(BOUNTY_ACTIVITY);
  }
}
