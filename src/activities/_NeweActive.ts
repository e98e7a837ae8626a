import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _NeweActive: typeof _NeweActive;
  }
}

export declare class _NeweActive extends BaseService {}
