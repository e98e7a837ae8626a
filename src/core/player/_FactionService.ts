import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _FactionService: typeof _FactionService;
  }
}

export declare class _FactionService extends BaseService {}
