import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _RoleService: typeof _RoleService;
  }
}

export declare class _RoleService extends BaseService {}
