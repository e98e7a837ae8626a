import type { Opaque } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

/** `js` has the characters by slot, or is 0; `time` is the end in server seconds, 0 when idle. */
interface Stronghold {
  rw_id: number;
  js: 0 | Record<string, number>;
  wenan: number;
  time: number;
  rewards_jc: [entry: number, count: number][];
  rewards_ew: [entry: number, count: number][];
  lingqu: number;
}

declare module '@/core/net/messages' {
  interface Messages extends Record<12484 | 12485 | 12486, Opaque> {
    12483: { answer: { wendu?: number; list: Record<string, Stronghold> } };
    /** `click` is 0 until the player has opened the map; `type` 1 reports that. */
    12487: { request: { type: number }; answer: { click?: number; list?: object } };
  }
}

// TODO(home): a stand-in with only the requests and records that other features need so far.
/** Dispatch missions. */
export class _PaiQianService extends serviceWith({ req12483: [12483], req12487: [12487, 'type'] }) {
  constructor() {
    super();
    this.listenSocketCmd(12483, 12484, 12485, 12486, 12487);
  }
}

const classes = provide({ _PaiQianService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
