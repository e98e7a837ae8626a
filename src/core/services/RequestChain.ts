import { GameEvent } from '../events/GameEvent';
import { GameEventDispatcher } from '../events/GameEventDispatcher';
import { CSSocket } from '../net/CSSocket';
import type { Command, NoticeOf } from '../net/messages';
import type { BaseService } from './BaseService';

export interface ChainStep<C extends Command> {
  /** Returns false when it could not send, which ends the chain as "refused". */
  send(): unknown;
  /** Whether a notice is the awaited one; without it, any notice of the id is. */
  until?(...notice: NoticeOf<C>): boolean;
}

export type ChainEnd = 'done' | 'refused' | 'disconnected';

/**
 * Sends a request, waits for a service's notice, then sends the next. Steps from a generator are made only when their
 * turn comes, so they see what the earlier ones changed:
 *
 *     private readonly chain = new RequestChain(GameService.bag, 1711);
 *     this.chain.start(keys.map((key) => ({
 *       send: () => bag.downEquip(key, 1),
 *       until: (page, _state, index) => page === 0 && index === key,
 *     })), (end) => …);
 */
export class RequestChain<C extends Command> {
  private steps: Iterator<ChainStep<C>> | null = null;
  private waiting: ChainStep<C> | null = null;
  private onEnd: ((end: ChainEnd) => void) | undefined;

  constructor(
    private readonly service: BaseService,
    private readonly cmd: C,
  ) {}

  get isRunning(): boolean {
    return this.steps !== null;
  }

  /** Cancels a chain that still runs. Without steps, `onEnd` is called before this returns. */
  start(steps: Iterable<ChainStep<C>>, onEnd?: (end: ChainEnd) => void): void {
    this.cancel();
    this.steps = steps[Symbol.iterator]();
    this.onEnd = onEnd;
    this.service.registCommand(this.cmd, this.onNotice, this);
    GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, this.onDisconnect, this);
    this.next();
    this.watch();
  }

  /** Sends no more and does not call `onEnd`. */
  cancel(): void {
    if (!this.steps) return;
    this.steps = null;
    this.waiting = null;
    this.onEnd = undefined;
    this.service.removeRegistOf(this.cmd, this.onNotice, this);
    GameEventDispatcher.remove(GameEvent.SOCKET_CLOSE, this.onDisconnect, this);
  }

  private next(): void {
    const step = this.steps!.next();
    if (step.done) {
      this.end('done');
      return;
    }
    this.waiting = step.value;
    if (step.value.send() === false) this.end('refused');
  }

  /** A step for which the server has done all that it will, without the awaited notice, was refused. */
  private watch(): void {
    const { steps, waiting } = this;
    if (!steps) return;
    const judge = () => {
      if (this.steps !== steps) return;
      if (this.waiting === waiting) this.end('refused');
      else this.watch();
    };
    // The notice may come after the answer.
    if (!CSSocket.getInstance().whenDone(judge, true)) this.end('disconnected');
  }

  private onNotice(...notice: unknown[]): void {
    if (this.waiting && (this.waiting.until?.(...(notice as NoticeOf<C>)) ?? true)) this.next();
  }

  private onDisconnect(): void {
    this.end('disconnected');
  }

  private end(end: ChainEnd): void {
    const { onEnd } = this;
    this.cancel();
    onEnd?.(end);
  }
}
