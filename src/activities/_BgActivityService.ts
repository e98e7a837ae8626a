import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _BgActivityService: typeof _BgActivityService;
  }
}

export declare class _BgActivityService extends BaseService {}
