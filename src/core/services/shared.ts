import { type AnswerOf, type Command, eachPartyTable, heardIn, type PartySenders } from '../net/messages';
import type { BaseService } from './BaseService';
import { defineSenders, serviceWith } from './requests';

// What features bring to a service that they share.

/** The service of all timed events, with the messages that each of them declares (`partyMessages`). */
export const PartyBase = class extends serviceWith({}) {
  constructor() {
    super();
    eachPartyTable((table) => {
      defineSenders(this, table);
      this.listenSocketCmdArry(heardIn(table));
    });
  }
} as new () => BaseService & PartySenders;

type Stores = { readonly [C in Command]?: (reply: AnswerOf<C>) => void };

const keepers = new Map<number, ((reply: never) => void)[]>();

/**
 * Has replies stored before any window hears of them, so that its callback finds the new state:
 *
 *     keepReplies({ 13200: (state) => FogIslandData.I.parse_SC_State(state) });
 */
export function keepReplies(stores: Stores): void {
  for (const [cmd, store] of Object.entries(stores)) {
    const known = keepers.get(Number(cmd));
    if (known) known.push(store);
    else keepers.set(Number(cmd), [store]);
  }
}

/** Called by the services whose replies are stored elsewhere. */
export function storeReply(cmd: number, reply: unknown): void {
  for (const store of keepers.get(cmd) ?? []) store(reply as never);
}

type Getters<C extends Command> = { readonly [K in C as `get${K}`]: () => AnswerOf<K> | null };

/**
 * A class with the last reply of each of these ids, by one method for each (`get12900()`); null before the first. `keep`
 * takes them in.
 */
export function keeping<const C extends Command, B extends new () => object>(
  ids: readonly C[],
  Base: B,
): new () => InstanceType<B> & Getters<C> & { keep<K extends C>(cmd: K, reply: AnswerOf<K>): void } {
  const Keeper = class extends (Base as new () => object) {
    readonly replies: Record<number, unknown> = {};

    keep(cmd: number, reply: unknown): void {
      this.replies[cmd] = reply;
    }
  };
  for (const id of ids) {
    const value = function (this: InstanceType<typeof Keeper>) {
      return this.replies[id] ?? null;
    };
    Object.defineProperty(Keeper.prototype, `get${id}`, { value, writable: true, configurable: true });
  }
  return Keeper as never;
}
