import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _CopyService: typeof _CopyService;
  }
}

/** How far the player got in the dungeon. */
export interface DungeonsInfo {
  /** Highest cycle, and the highest chapter and stage in it. */
  dxc_highest_zhoumu: number | string;
  dxc_highest_zhangjie: number | string;
  dxc_highest_guanqia: number | string;
}

export declare class _CopyService extends BaseService {
  /** The endless point that the player is on; -1 outside of that mode. */
  endlessIndex: number;
  /** The trial-tower floor that the player is on; -1 until it is known. */
  trialTowerIndex: number;
  dungeonsInfo: DungeonsInfo | null;
}
