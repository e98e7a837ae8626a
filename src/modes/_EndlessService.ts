import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _EndlessService: typeof _EndlessService;
  }
}

export declare class _EndlessService extends BaseService {}
