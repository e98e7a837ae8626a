import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _PaiQianService: typeof _PaiQianService;
  }
}

export declare class _PaiQianService extends BaseService {}
