import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _GongFangService: typeof _GongFangService;
  }
}

export declare class _GongFangService extends BaseService {}
