import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { type PartyStatus, TrialTowerRole } from './TrialTowerRole';

/** `id` 0 is the overview with `level`, -2 the status with `js` and `carry` (counts by item), -3 the season's end. */
interface TowerState {
  id: number;
  level?: number;
  /** The end of the season, in seconds; it comes with the overview. */
  time?: number;
  /** By floor: 1 once its gift is taken. */
  gift_list?: Record<number, number>;
  js?: PartyStatus;
  carry?: Record<number, number>;
}

interface TrialTowerItem {
  itemId: number;
  itemNum: number;
}

declare module '@/core/net/messages' {
  interface Messages {
    12430: { request: { id: number }; answer: TowerState };
    /** Asked with -1, `ret` is -1 while a reward waits. */
    12438: { request: { id: number }; answer: { ret: number } };
    /** `type` 1 buys, 2 uses. */
    12436: { request: { type: number; entry: number; num: number } };
  }
}

declare module '@/core/registry' {
  interface Registry {
    _TrialTowerService: typeof _TrialTowerService;
  }
}

// TODO(modes): a stand-in with only the requests and records that other features need so far.
/** The trial tower. */
export class _TrialTowerService extends serviceWith({
  req12430: [12430, 'id'],
  req12436: [12436, 'type', 'entry', 'num'],
  req12438: [12438, 'id'],
  req12432: [12432],
  req12434: [12434, 'id'],
  req12435: [12435, 'sjid'],
  req12439_0: [12439, 'type'],
}) {
  private readonly buffData: unknown = null;
  private overview: TowerState | null = null;
  private bars: Record<number, TrialTowerRole> = {};
  private carried: TrialTowerItem[] = [];

  getOverviewData(): TowerState | null {
    return this.overview;
  }

  getBarData(id: number): TrialTowerRole | null {
    return this.bars[id] ?? null;
  }

  getBarArray(): Record<number, TrialTowerRole> {
    return this.bars;
  }

  getCarryData(index: number): TrialTowerItem | null {
    return this.carried[index] ?? null;
  }

  getCarryLength(): number {
    return this.carried.length;
  }

  override parseData(cmd: number, type: number, data: TowerState): void {
    if (cmd === 12430 && Number(data.id) === 0) this.overview = data;
    if (cmd === 12430 && Number(data.id) === -2) {
      this.bars = TrialTowerRole.readAll(data.js);
      this.carried = Object.entries(data.carry ?? {}).map(([id, num]) => ({
        itemId: Number(id),
        itemNum: Number(num),
      }));
    }
    super.parseData(cmd, type, data);
  }

  getBuffData(): unknown {
    return this.buffData;
  }

  constructor() {
    super();
    this.listenSocketCmd(12430, 12433, 12434, 12438, 12439);
  }
}

provide({ _TrialTowerService });
