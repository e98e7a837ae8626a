import { BaseService } from '@/core/services/BaseService';

declare module '@/core/registry' {
  interface Registry {
    _MailService: typeof _MailService;
  }
}

export declare class _MailService extends BaseService {}
