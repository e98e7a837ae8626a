import { clock } from '@/engine/clock';
import { CSSocket } from '../net/CSSocket';

/** Milliseconds after which a request counts as refused: the server answers few refusals. */
export const ANSWER_TIMEOUT = 5000;

/**
 * Keeps one request outstanding: `latch.run(() => bag.req12295(…))` on a tap, `latch.release()` on the answer. It also
 * opens after a time limit and on a new connection, so that a lost answer can't block a button for good.
 */
export class RequestLatch {
  private deadline = Number.NEGATIVE_INFINITY;
  private connection = 0;

  constructor(private readonly timeout = ANSWER_TIMEOUT) {}

  get isBusy(): boolean {
    return clock.now < this.deadline && this.connection === CSSocket.getInstance().socketHex;
  }

  /** Calls `send` unless a request is outstanding; `send` returns false when it sent nothing. Returns whether it sent. */
  run(send: () => unknown): boolean {
    if (this.isBusy) return false;
    this.deadline = clock.now + this.timeout;
    this.connection = CSSocket.getInstance().socketHex;
    const sent = send() !== false;
    if (!sent) this.release();
    return sent;
  }

  release(): void {
    this.deadline = Number.NEGATIVE_INFINITY;
  }
}
