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

declare module '@/core/net/messages' {
  interface Messages {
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
  req12912: [12912],
  /** The next layer of the fog island and of the ruined domain. */
  req13208: [13208],
  req13408: [13408],
  req13209: [13209],
  req13409: [13409],
}) {
  constructor() {
    super();
    this.listenSocketCmd(12570, 12574, 12770, 12774, 12855, 12911, 12912, 13209, 13409);
  }
}

provide({ _PartyService });
