import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _YuYinService: typeof _YuYinService;
  }
}

export declare class _YuYinService extends BaseService {}
