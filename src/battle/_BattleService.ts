import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { request, serviceWith } from '@/core/services/requests';
import { clock } from '@/engine/clock';

declare module '@/core/registry' {
  interface Registry {
    _BattleService: typeof _BattleService;
  }
}

const STATE_GAP = 500;
/** Fields of message 1643 that are fields of the player record. */
const VITALS = [
  ...(['hp', 'maxhp', 'mp', 'maxmp', 'shield'] as const),
  ...(['zhiyuan_mp_2', 'zhiyuan_maxmp_2', 'zhiyuan_mp_3', 'zhiyuan_maxmp_3'] as const),
];

/** Fights, skills and the party's life. */
export class _BattleService extends serviceWith({ req1940: [1940, 'playing'], req12321: [12321, 'type', 'num'] }) {
  /** Bosses of the current map. */
  mapBoss: Record<string, unknown> = {};
  private lastState = -STATE_GAP;

  constructor() {
    super();
    this.listenSocketCmd(1406, 1601, 1602, 1641, 1643, 1682, 1940, 2871, 2872, 2873, 2874, 2875, 12321, 12357);
  }

  /** Asks for the battle state, at most once in half a second. */
  req1602(): void {
    if (clock.now - this.lastState < STATE_GAP) return;
    this.lastState = clock.now;
    request([1602, null]);
  }

  override parseData(cmd: number, type: number, data: Record<string, unknown>): void {
    if (cmd === 1643) this.updateVitals(data);
    if (cmd === 1641) this.notify('get1641', 1641, Number(data.id), data.list, data.type);
    else super.parseData(cmd, type, data);
  }

  private updateVitals(data: Record<string, unknown>): void {
    const { myDetail } = GameService.myDetail;
    if (Number(data.id) !== GameService.scene.mySceneInfo?.id) return;
    for (const field of VITALS) if (data[field] !== undefined) myDetail[field] = Number(data[field]);
  }
}

provide({ _BattleService });
