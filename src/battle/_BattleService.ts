import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _BattleService: typeof _BattleService;
  }
}

export declare class _BattleService extends BaseService {}
