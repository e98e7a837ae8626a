import { CSSocket } from './CSSocket';
import type { Command, RequestOf } from './messages';

export interface SentRequest {
  cmd: Command;
  data: RequestOf<Command> | null | undefined;
}

/** Does that, and returns what it has asked of the server, also while there was no connection for it. */
export function requestsOf(act: () => void): readonly SentRequest[] {
  const socket = CSSocket.getInstance();
  const outer = socket.onRequest;
  const sent: SentRequest[] = [];
  socket.onRequest = (cmd, data) => {
    sent.push({ cmd, data });
    outer?.(cmd, data);
  };
  try {
    act();
  } finally {
    socket.onRequest = outer;
  }
  return sent;
}

export function sendAgain(requests: readonly SentRequest[]): void {
  for (const { cmd, data } of requests) CSSocket.getInstance().sendData(cmd, CSSocket.DATATYPE_JSON, data);
}
