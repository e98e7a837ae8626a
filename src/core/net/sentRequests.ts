import { CSSocket } from './CSSocket';
import type { Command, RequestOf } from './messages';

export interface SentRequest {
  cmd: Command;
  data: RequestOf<Command> | null | undefined;
}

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

/** Equal requests are sent once, and those that were `sent` already not at all. */
export function sendAgain(requests: readonly SentRequest[], sent: readonly SentRequest[] = []): void {
  const different = new Map(requests.map((request) => [JSON.stringify(request), request]));
  for (const request of sent) different.delete(JSON.stringify(request));
  for (const { cmd, data } of different.values()) CSSocket.getInstance().sendData(cmd, CSSocket.DATATYPE_JSON, data);
}
