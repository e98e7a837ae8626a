import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _BagService: typeof _BagService;
  }
}

export declare class _BagService extends BaseService {}
