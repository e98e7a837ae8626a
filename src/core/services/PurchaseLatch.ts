import { sight } from '@/engine/sight';
import { RequestLatch } from './RequestLatch';

/** For what is bought once, however often a hasty finger taps its price: packs, stamina. Who pauses may buy it again. */
export class PurchaseLatch extends RequestLatch {
  /** What the last tap was for: the latch itself where there is only one thing to buy. */
  private goods: unknown;

  override run(send: () => unknown, goods: unknown = this): boolean {
    if (sight.isHasty && goods === this.goods) return false;
    this.goods = goods;
    return super.run(send, goods);
  }
}
