import type { AnswerOf, Command } from '../net/messages';
import type { BaseService } from './BaseService';
import { defineRequests, type RequestTable, serviceWith } from './requests';

// What features bring to a service that they share.

/**
 * The requests of `GameService.party`, the service of all event modes. Each mode declares its own beside its messages:
 *
 *     const requests = requestTable({ req12900: [12900] });
 *     partyRequests(requests);
 *     declare module '@/core/services/shared' {
 *       interface PartyRequests extends Operations<typeof requests> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each mode's messages
export interface PartyRequests {}
export type { Operations } from './requests';

export const PartyBase = serviceWith({}) as new () => BaseService & PartyRequests;

export function partyRequests(table: RequestTable): void {
  defineRequests(PartyBase.prototype, table);
}

type Stores = { readonly [C in Command]?: (reply: AnswerOf<C>) => void };

const keepers = new Map<number, ((reply: never) => void)[]>();

/**
 * Has replies stored before any window hears of them, so that its callback finds the new state:
 *
 *     keepReplies({ 13200: (state) => FogIslandData.I.parse_SC_13200(state) });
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
