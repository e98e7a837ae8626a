import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _TrialTowerService: typeof _TrialTowerService;
  }
}

export declare class _TrialTowerService extends BaseService {}
