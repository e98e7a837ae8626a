import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _TreasureSerivce: typeof _TreasureSerivce;
  }
}

export declare class _TreasureSerivce extends BaseService {}
