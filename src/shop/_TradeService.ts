import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _TradeService: typeof _TradeService;
  }
}

export declare class _TradeService extends BaseService {}
