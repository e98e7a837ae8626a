import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

/** Treasure events, achievements and camps. */
export class _TreasureSerivce extends serviceWith({
  req3500: [3500],
  req3516: [3516, 'type'],
  reqAchieve: [3550, 'type'],
  req12201: [12201],
  req12205: [12205, 'type'],
  req12257: [12257, 'type'],
  req12258: [12258, 'type'],
}) {
  /** Dates of the opening event, in milliseconds of server time. */
  threedayTimeInfo: { start_time: number; end_time: number; seven_end: number } | null = null;
  /** TODO(activities): the current treasure-hunt task. */
  taskInfo: { task_id: number } | null = null;

  constructor() {
    super();
    this.listenSocketCmd(3500, 3516, 3550, 12201, 12205, 12257, 12258);
  }
}

const classes = provide({ _TreasureSerivce });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
