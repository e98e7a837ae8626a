import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _SmallGameService: typeof _SmallGameService;
  }
}

export declare class _SmallGameService extends BaseService {}
