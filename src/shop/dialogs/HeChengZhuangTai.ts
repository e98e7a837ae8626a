import { DealDialog } from '@/ui/dialogs/DealDialog';
import type { Offer } from '../stores/offerRules';
import { type Exchange, storeDeal, workshopDeal } from './deals';

/** Asks how many times a store offer is bought, or an exchange of the workshop is made. */
export class HeChengZhuangTai extends DealDialog {
  setData(offer: Offer | null, shopType: number, exchange: Exchange | null = null): void {
    this.setDeal(offer ? storeDeal(offer, shopType) : exchange && workshopDeal(exchange));
  }

  renewOffer(offer: Offer, shopType: number): void {
    this.renew(storeDeal(offer, shopType));
  }

  renewExchange(exchange: Exchange): void {
    this.renew(workshopDeal(exchange));
  }
}
