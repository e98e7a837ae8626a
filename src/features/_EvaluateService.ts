import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _EvaluateService: typeof _EvaluateService;
  }
}

export declare class _EvaluateService extends BaseService {}
