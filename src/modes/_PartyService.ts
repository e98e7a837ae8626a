import type { AnswerOf, Opaque } from '@/core/net/messages';
import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _PartyService: typeof _PartyService;
  }
}

type Num = number | string;
/** `type` is the status of the layer's fight. */
type StageState = { type: Num; level: Num; nandu: Num };
/** Of an event mode's pass: a state of 1 can be claimed. */
type PassRewards = { list: Record<string, { state1: number; state2: number }> };
type PassTasks = { list: Record<string, { id: number; state: number }> };

declare module '@/core/net/messages' {
  interface Messages extends Record<12573 | 12773, Opaque> {
    /** Whether the festival hub was opened; 1 reports that. */
    12855: { request: { type: number }; answer: { type: number } };
    12570: { answer: { gwhd_boss_frist?: Num } };
    12770: { answer: { ljzc_boss_frist?: Num } };
    /** `type` is above 0 once the fight is over. */
    12574: { answer: { type?: Num } };
    12774: { answer: { type?: Num } };
    /** `type` 0 asks for the board's state, 1 starts its fight. Health is in ten-thousandths. */
    12911: {
      request: { type: number };
      answer: { role_list?: Record<number, Num>; hp_per: number; maxhp_per: number };
    };
    12912: { answer: { taskid: Num; taskvalue: Num; type: Num; time: Num; status: Num } };
    12593: { answer: PassRewards & { zl_active: number } };
    12595: { answer: PassTasks };
    13120: { answer: PassRewards & { mwzl_active: number } };
    13122: { answer: PassTasks };
    13208: { request: object };
    13408: { request: object };
    13209: { answer: StageState };
    13409: { answer: StageState };
  }
}

// TODO(modes): a stand-in with only the requests and records that other features need so far.
/** Teams and event modes. */
export class _PartyService extends serviceWith({
  req_12855: [12855, 'type'],
  req_12574: [12574],
  req_12774: [12774],
  req_12573: [12573],
  req_12773: [12773],
  req12911: [12911, 'type'],
  req_12593: [12593],
  req_12595: [12595],
  req_13120: [13120],
  req_13122: [13122],
  req12912: [12912],
  /** The next layer of the fog island and of the ruined domain. */
  req13208: [13208],
  req13408: [13408],
  req13209: [13209],
  req13409: [13409],
  /** Their rank boards. */
  req13210: [13210],
  req13410: [13410],
}) {
  private data12593: AnswerOf<12593> | null = null;
  data13120: AnswerOf<13120> | null = null;

  constructor() {
    super();
    this.listenSocketCmd(12570, 12574, 12770, 12774, 12855, 12911, 12912, 13209, 13409);
    this.listenSocketCmd(12593, 12595, 13120, 13122, 13210, 13410);
  }

  get_12593_data(): AnswerOf<12593> | null {
    return this.data12593;
  }

  override parseData(cmd: number, type: number, data: unknown): void {
    if (cmd === 12593) this.data12593 = data as AnswerOf<12593>;
    if (cmd === 13120) this.data13120 = data as AnswerOf<13120>;
    super.parseData(cmd, type, data);
  }
}

provide({ _PartyService });
