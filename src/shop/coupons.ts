/*
 * Counts the coupons held on one bag page by base id.
 */
import { GameService } from '@/core/services/GameService';

export const COUPON = 210021;
const BAG_PAGE = 1;

export const couponsHeld = (): number => GameService.bag.getItemcountByGoodsBaseid(BAG_PAGE, COUPON);
