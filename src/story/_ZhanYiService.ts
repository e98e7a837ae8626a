import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _ZhanYiService: typeof _ZhanYiService;
  }
}

export declare class _ZhanYiService extends BaseService {}
