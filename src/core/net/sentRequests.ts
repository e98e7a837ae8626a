import { CSSocket } from './CSSocket';
import type { Command, RequestOf } from './messages';

export interface SentRequest {
  cmd: Command;
  data: RequestOf<Command> | null | undefined;
  /** How many connections in a row have lost it. */
  losses?: number;
}

/** Equal requests are one. */
const keyOf = ({ cmd, data }: SentRequest): string => JSON.stringify([cmd, data]);

/**
 * Runs `act` and returns the requests that it has made, also those made without a connection. A call of `requestsOf`
 * around this one returns them too, unless `isOwnAffair` is set.
 */
export function requestsOf(act: () => void, isOwnAffair = false): readonly SentRequest[] {
  const socket = CSSocket.getInstance();
  const outer = socket.onRequest;
  const sent: SentRequest[] = [];
  socket.onRequest = (cmd, data) => {
    sent.push({ cmd, data });
    if (!isOwnAffair) outer?.(cmd, data);
  };
  try {
    act();
  } finally {
    socket.onRequest = outer;
  }
  return sent;
}

const standing = new Map<string, SentRequest>();

/** The questions that `ask` sends are asked again after each lost connection, whichever screens are open. */
export function askForGood(ask: () => void): void {
  for (const request of requestsOf(ask)) standing.set(keyOf(request), request);
}

export const askForGoodAgain = (): void => sendAgain([...standing.values()]);

/** Of equal requests the last is sent, and none that was `sent` already. */
export function sendAgain(requests: readonly SentRequest[], sent: readonly SentRequest[] = []): void {
  const different = new Map<string, SentRequest>();
  for (const request of requests) {
    const key = keyOf(request);
    different.delete(key);
    different.set(key, request);
  }
  for (const request of sent) different.delete(keyOf(request));
  for (const { cmd, data } of different.values()) CSSocket.getInstance().sendData(cmd, CSSocket.DATATYPE_JSON, data);
}
