import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _WxGiftService: typeof _WxGiftService;
  }
}

export declare class _WxGiftService extends BaseService {}
