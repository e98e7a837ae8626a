import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _NewerGuildService: typeof _NewerGuildService;
  }
}

export declare class _NewerGuildService extends BaseService {}
