import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _ActivityService: typeof _ActivityService;
  }
}

/** Progress in the adventure handbook. */
export interface HandbookInfo {
  zhangjieInfo?: {
    /** Current chapter. */
    zj_id: number;
    /** By task; `rw_lq_type` is 0 while the reward isn't claimed. */
    list?: Record<string, { rw_lq_type: number } | undefined>;
  };
}

// TODO(features): a stand-in with only the requests and records that other features need so far.
/** Battle pass, handbook and activity pages. */
export class _ActivityService extends serviceWith({ req_12860: [12860], req12367: [12367, 'zjid'] }) {
  maoxianshouceInfo: HandbookInfo | null = null;

  constructor() {
    super();
    this.listenSocketCmd(12367, 12860);
  }

  override parseData(cmd: number, type: number, data: unknown): void {
    if (cmd === 12367) this.maoxianshouceInfo = data as HandbookInfo;
    super.parseData(cmd, type, data);
  }
}

provide({ _ActivityService });
