import { DefConst, type RedPoint } from './DefConst';

type Event = 'XHMT' | 'LJZC' | 'FOGISLAND' | 'RDOMAIN';

/** What lights the two tabs of an event's pass, and the button that leads there. The boards share those of "XHMT". */
export const PASS_POINTS: {
  readonly [E in Event]: Readonly<Record<'rewards' | 'tasks', RedPoint<`RP_${E}_`>>>;
} = {
  XHMT: { rewards: DefConst.RP_XHMT_ZHANGLING, tasks: DefConst.RP_XHMT_TASK },
  LJZC: { rewards: DefConst.RP_LJZC_ZHANGLING, tasks: DefConst.RP_LJZC_TASK },
  FOGISLAND: { rewards: DefConst.RP_FOGISLAND_3_ZHANLING, tasks: DefConst.RP_FOGISLAND_4_ZHANLING_RENWU },
  RDOMAIN: { rewards: DefConst.RP_RDOMAIN_3_ZHANLING, tasks: DefConst.RP_RDOMAIN_4_ZHANLING_RENWU },
};
