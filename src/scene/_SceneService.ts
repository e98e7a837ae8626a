import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _SceneService: typeof _SceneService;
  }
}

export declare class _SceneService extends BaseService {}
