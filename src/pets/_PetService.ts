import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _PetService: typeof _PetService;
  }
}

export declare class _PetService extends BaseService {}
