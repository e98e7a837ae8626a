import {
  type AnsweredIn,
  type AnswerOf,
  type Command,
  eachPartyTable,
  heardIn,
  type MessageTable,
  type PartySenders,
} from '../net/messages';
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

/**
 * Has all answers of a table stored by a class that is `keeping` it; `stores` has those with which it does more:
 *
 *     keepAnswers(festivalMessages, () => ChunJieBoxData.I, { 13100: (state) => ChunJieBoxData.I.parse_data_13100(state) });
 */
export function keepAnswers(
  table: MessageTable,
  data: () => { keep(cmd: never, reply: never): void },
  stores: Stores = {},
): void {
  const all = heardIn(table).map((cmd) => [cmd, (reply: never) => data().keep(cmd as never, reply)]);
  keepReplies({ ...Object.fromEntries(all), ...stores });
}

/** Called by the services whose replies are stored elsewhere. */
export function storeReply(cmd: number, reply: unknown): void {
  for (const store of keepers.get(cmd) ?? []) store(reply as never);
}

type Getters<C extends Command> = { readonly [K in C as `get${K}`]: () => AnswerOf<K> | null };
interface Keeps<C extends Command> {
  keep<K extends C>(cmd: K, reply: AnswerOf<K>): void;
  /** Like `keep`, but what this reply leaves out stays as the ones before have told it, and is filled in for whoever hears it. */
  refill<K extends C>(cmd: K, reply: AnswerOf<K>): void;
  forgetReplies(): void;
}

/**
 * A class with the last answer to each message of a table, by one method for each (`get12900()`); null before the first.
 * `keep` takes them in. `others` are ids of other tables.
 */
export function keeping<const T extends MessageTable, B extends new () => object, const C extends Command = never>(
  table: T,
  Base: B,
  ...others: readonly C[]
): new () => InstanceType<B> & Getters<AnsweredIn<T> | C> & Keeps<AnsweredIn<T> | C> {
  const Keeper = class extends (Base as new () => object) {
    private replies: Record<number, unknown> = {};

    keep(cmd: number, reply: unknown): void {
      this.replies[cmd] = reply;
    }

    refill(cmd: number, reply: unknown): void {
      this.replies[cmd] = Object.assign(this.replies[cmd] ?? {}, reply);
      if (reply) Object.assign(reply, this.replies[cmd]);
    }

    forgetReplies(): void {
      this.replies = {};
    }

    reply(cmd: number): unknown {
      return this.replies[cmd] ?? null;
    }
  };
  for (const id of [...heardIn(table), ...others]) {
    const value = function (this: InstanceType<typeof Keeper>) {
      return this.reply(id);
    };
    Object.defineProperty(Keeper.prototype, `get${id}`, { value, writable: true, configurable: true });
  }
  return Keeper as never;
}
