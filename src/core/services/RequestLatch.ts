import { clock } from '@/engine/clock';
import { CSSocket } from '../net/CSSocket';

/** Milliseconds after which a request counts as refused: the server answers few refusals. */
export const ANSWER_TIMEOUT = 5000;
/** For so many milliseconds quick taps may still belong to a request. */
const JUST = 1500;

/**
 * Keeps one request outstanding: `latch.run(() => bag.req12295(…))` on a tap, `latch.release()` on the answer. It also
 * opens after a time limit and on a new connection, so that a lost answer can't block a button for good.
 */
export class RequestLatch {
  private static lastSent = Number.NEGATIVE_INFINITY;
  private deadline = Number.NEGATIVE_INFINITY;
  private connection = 0;
  private sentAt = 0;
  /** How long the last answer took. */
  private roundTrip = 0;
  private subject: unknown;

  constructor(private readonly timeout = ANSWER_TIMEOUT) {}

  /** Any latch has sent something a moment ago. */
  static get hasJustSent(): boolean {
    return Math.abs(clock.now - RequestLatch.lastSent) < JUST;
  }

  get isBusy(): boolean {
    return clock.now < this.deadline && this.connection === CSSocket.getInstance().socketHex;
  }

  /**
   * Calls `send` unless a request is outstanding; `send` returns false when it sent nothing. Returns whether it sent. With a
   * `subject`, such as the row that is bought, a request for another one needn't wait: the first may have been refused.
   */
  run(send: () => unknown, subject?: unknown): boolean {
    if (this.isBusy && subject === this.subject) return false;
    this.subject = subject;
    this.sentAt = clock.now;
    this.deadline = clock.now + this.timeout;
    this.connection = CSSocket.getInstance().socketHex;
    const sent = send() !== false;
    if (sent) RequestLatch.lastSent = this.sentAt;
    else this.open();
    return sent;
  }

  /** The answer has come. */
  release(): void {
    if (this.isBusy) this.roundTrip = clock.now - this.sentAt;
    this.open();
  }

  /**
   * The server has sent a notice, which is all that a refusal is. One that comes sooner than any answer could belongs to
   * something else, such as the purchase before. Returns whether it has opened the latch.
   */
  hearNotice(): boolean {
    const isRefusal = this.isBusy && clock.now - this.sentAt >= this.roundTrip / 2;
    if (isRefusal) this.open();
    return isRefusal;
  }

  private open(): void {
    this.deadline = Number.NEGATIVE_INFINITY;
  }
}
