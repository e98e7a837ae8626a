import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _PartyService: typeof _PartyService;
  }
}

export declare class _PartyService extends BaseService {}
