import { CSSocket } from './CSSocket';
import { requestsOf, type SentRequest, sendAgain } from './sentRequests';

/** Requests whose answers must not go with a lost connection: those that are still open can be sent again. */
export class OpenRequests {
  private open: SentRequest[] = [];
  private lost: SentRequest[] = [];

  /** Notes what `ask` sends, also while there is no connection to send it over. */
  note(ask: () => void): void {
    for (const request of requestsOf(ask)) {
      this.open.push(request);
      CSSocket.getInstance().regist(request.cmd, this.strikeOff, this);
    }
  }

  /** Keeps the open requests, which get no answer any more, for `repeatLost`. */
  connectionLost(): void {
    this.lost.push(...this.open);
    this.open = [];
  }

  repeatLost(): void {
    const { lost } = this;
    this.lost = [];
    this.note(() => sendAgain(lost));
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
