import { GameService } from '@/core/services/GameService';

/** The bag that is carried in a run. */
export const RUN_BAG = 9;

export const carried = (item: number): number => GameService.bag.getItemcountByGoodsBaseid(RUN_BAG, item);
