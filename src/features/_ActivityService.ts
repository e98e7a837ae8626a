import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _ActivityService: typeof _ActivityService;
  }
}

/** Progress in the adventure handbook. */
export interface HandbookInfo {
  zhangjieInfo?: {
    /** Current chapter. */
    zj_id: number;
    /** By task; `rw_lq_type` is 0 while the reward isn't claimed. */
    list?: Record<string, { rw_lq_type: number } | undefined>;
  };
}

export declare class _ActivityService extends BaseService {
  maoxianshouceInfo: HandbookInfo | null;
}
