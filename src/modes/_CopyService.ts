import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _CopyService: typeof _CopyService;
  }
}

/** How far the player got in the dungeon. */
export interface DungeonsInfo {
  /** Highest cycle, and the highest chapter and stage in it. */
  dxc_highest_zhoumu: number | string;
  dxc_highest_zhangjie: number | string;
  dxc_highest_guanqia: number | string;
}

// biome-ignore format: one block
const IDS = [
  1000, 1301, 1419, 1423, 1425, 1468, 1561, 1744, 1746, 1747, 2003, 2030, 2060, 2503, 2506, 2520, 2524, 2527, 2528,
  2529, 2530, 2531, 2536, 2540, 2541, 2542, 2893, 3000, 3001, 3002, 3003, 3006, 3021, 3022, 3023, 3300, 3301, 3306,
  3307, 3308, 3311, 3312, 3314, 3315, 3400, 3401, 3402, 3403, 3513, 3600, 3602, 3604, 3612, 3621, 11202, 11204, 11205,
  11211, 11212, 11221, 11222, 11223, 11401, 11402, 11501, 11502, 11503, 11601, 11602, 11801, 11802, 11803, 11804,
  11911, 11912, 12251, 12252, 12253, 12300, 12311, 12312, 12314, 12315, 12317, 12320, 12322, 12326, 12328, 12329,
  12330, 12370, 12380, 12381, 12382, 12437, 12458,
];

/** Dungeons, bosses and towers. */
export class _CopyService extends serviceWith({
  /** 0 asks for the guides; an id marks that one as shown. */
  req1000: [1000, 'id'],
  req1419: [1419, 'type'],
  /** Pauses the map (1) or lets it run (0); the name says who asks. */
  req1423: [1423, 'type', 'name'],
  req3000: [3000],
  autoZhengzhan: [3001, 'type'],
  req12311: [12311, 'type', 'beishu'],
  req12380: [12380, 'type', 'len', 'id'],
}) {
  /** The endless point that the player is on; -1 outside of that mode. */
  endlessIndex = -1;
  /** The trial-tower floor that the player is on; -1 until it is known. */
  trialTowerIndex = -1;
  dungeonsInfo: DungeonsInfo | null = null;
  /** Guides and unlocks by id: 0 still waits. */
  initGuide: { list: Record<number, number> } | null = null;
  /** Gained items that wait for their pop-up. */
  getItemList: unknown[] | null = null;

  constructor() {
    super();
    this.listenSocketCmd(...IDS);
  }

  override parseData(cmd: number, type: number, data: unknown): void {
    if (cmd === 1000) this.initGuide = data as { list: Record<number, number> };
    if (cmd === 12311) this.dungeonsInfo = data as DungeonsInfo;
    super.parseData(cmd, type, data);
  }
}

provide({ _CopyService });
