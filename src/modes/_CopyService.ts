import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _CopyService: typeof _CopyService;
  }
}

export declare class _CopyService extends BaseService {}
