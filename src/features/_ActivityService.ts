import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _ActivityService: typeof _ActivityService;
  }
}

export declare class _ActivityService extends BaseService {}
