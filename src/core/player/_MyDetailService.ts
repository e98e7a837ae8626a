import { BaseService } from '../services/BaseService';
import type { S_MyDetail } from './S_MyDetail';
import type { S_Redp } from './S_Redp';

declare module '@/core/registry' {
  interface Registry {
    _MyDetailService: typeof _MyDetailService;
  }
}

/** The player's own state, red points and the small features around them. */
export declare class _MyDetailService extends BaseService {
  myDetail: S_MyDetail;
  redP: S_Redp;
}
