import { CSSocket } from './CSSocket';
import type { Command, RequestOf } from './messages';

interface OpenRequest {
  cmd: Command;
  data: RequestOf<Command> | null | undefined;
}

/** Requests whose answers must not go with a lost connection: those that are still open can be sent again. */
export class OpenRequests {
  private open: OpenRequest[] = [];
  private lost: OpenRequest[] = [];

  /** Notes what `ask` sends, also while there is no connection to send it over. */
  note(ask: () => void): void {
    const socket = CSSocket.getInstance();
    socket.onRequest = (cmd, data) => {
      this.open.push({ cmd, data });
      socket.regist(cmd, this.strikeOff, this);
    };
    try {
      ask();
    } finally {
      socket.onRequest = null;
    }
  }

  /** What is open now gets no answer any more. */
  connectionLost(): void {
    this.lost.push(...this.open);
    this.open = [];
  }

  repeatLost(): void {
    const { lost } = this;
    this.lost = [];
    const socket = CSSocket.getInstance();
    this.note(() => {
      for (const { cmd, data } of lost) socket.sendData(cmd, CSSocket.DATATYPE_JSON, data);
    });
  }

  forget(): void {
    this.open = [];
    this.lost = [];
  }

  /** Answers come in the order of the requests. */
  private strikeOff(cmd: number): void {
    const at = this.open.findIndex((request) => request.cmd === cmd);
    if (at >= 0) this.open.splice(at, 1);
    if (!this.open.some((request) => request.cmd === cmd)) CSSocket.getInstance().remove(cmd, this.strikeOff, this);
  }
}
