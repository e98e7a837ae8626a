/*
 * Registers a shop class for each of four events under the name it is looked up by, each one being
 * `EventShop` bound to a profile.
 */
import { type Provided, provide } from '@/core/registry';
import { EventShop } from './EventShop';
import type { ModeShop } from './ModeShop';
import { DICE_SHOP, LINGJIAN_SHOP, SANDS_SHOP, XINGHONG_SHOP } from './profiles';

const shopOf = (shop: ModeShop) =>
  class extends EventShop {
    /**
     * Takes no argument, since the profile is already bound.
     */
    constructor() {
      super(shop);
    }
  };

const classes = provide({
  FuWengShop: shopOf(DICE_SHOP),
  SandsShop: shopOf(SANDS_SHOP),
  LingJianShop: shopOf(LINGJIAN_SHOP),
  XingHongShop: shopOf(XINGHONG_SHOP),
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
