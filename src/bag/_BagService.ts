import { BaseService } from '@/core/services/BaseService';
import type { BagItem } from './BagItem';

declare module '@/core/registry' {
  interface Registry {
    _BagService: typeof _BagService;
  }
}

export declare class _BagService extends BaseService {
  /** The items of a container by slot; nothing while it isn't loaded. */
  getContainer(container: number): Record<number, BagItem> | null;
  /** How many of an item the player holds in the bag. */
  getItemcountByBaseid(baseid: number): number;
  getItemcountByid(id: number | string): number;
  getItemcountByGoodsBaseid(kind: number, baseid: number): number;
  isPetLevelUp(): void;
  isStrength(): void;
}
