import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

/** The 14-day login activity, as far as it says which one runs. */
interface LoginActivityInfo {
  ld14days_02_type: number | string;
}

// TODO(activities): a stand-in with only the requests and records that other features need so far.
/** Activities of new players and those that stay. */
export class _NeweActive extends serviceWith({
  req12401: [12401, 'id'],
  req12402: [12402, 'id'],
  req12403: [12403, 'id'],
  req12414: [12414, 'type'],
  req12409: [12409, 'type'],
  req12410: [12410],
  req12413: [12413, 'id'],
  req12546: [12546],
  req12548: [12548, 'type'],
  req13001: [13001, 'hdid'],
}) {
  get12403: { state: number } | null = null;
  get12409: { endTime: number; status: number } | null = null;
  get12533: LoginActivityInfo | null = null;

  constructor() {
    super();
    this.listenSocketCmd(12401, 12402, 12403, 12409, 12410, 12413, 12414, 12533, 12546, 12548, 13001);
  }

  /** Purchases left of a gift; -1 while the gift list doesn't have it. */
  getBuyIDNum(_id: number): number {
    return -1;
  }

  override parseData(cmd: number, type: number, data: object): void {
    if (cmd === 12403) this.get12403 = data as this['get12403'];
    if (cmd === 12409) this.get12409 = data as this['get12409'];
    if (cmd === 12533) this.get12533 = data as LoginActivityInfo;
    super.parseData(cmd, type, data);
  }
}

const classes = provide({ _NeweActive });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
