import type { GameServer } from '#server/GameServer';
import type { Session } from '#server/Session';
import { clock } from '@/engine/clock';
import { latency } from './latency';
import { inOtherWords } from './wording';

/** Milliseconds that a server may need for a purchase. */
const HANDLING = 400;
const BEAT = /"cmdid":1401,"data":\{"time":\d+\}/;

/**
 * A browser's WebSocket that ends in a server of this process. Like a real one it never calls back inside of the call
 * that caused it: everything arrives with the next tick of the clock, or later (`latency`).
 */
export class MemorySocket extends EventTarget {
  readonly CONNECTING = 0;
  readonly OPEN = 1;
  readonly CLOSING = 2;
  readonly CLOSED = 3;
  readyState = 0;
  binaryType = 'arraybuffer';
  onopen: ((event: Event) => void) | null = null;
  onmessage: ((event: Event) => void) | null = null;
  onclose: ((event: Event) => void) | null = null;
  onerror: ((event: Event) => void) | null = null;
  private session: Session | null = null;

  constructor(
    readonly url: string,
    server: GameServer,
  ) {
    super();
    const port = Number(new URL(url).port);
    const kind = port === server.addresses.chatPort ? 'chat' : 'game';
    clock.once(0, () => {
      if (this.readyState !== this.CONNECTING) return;
      if (server.isDown) {
        this.raise('error');
        this.end();
        return;
      }
      this.readyState = this.OPEN;
      this.session = server.connect(
        kind,
        (text) => this.later('message', inOtherWords(text)),
        // Close later, so that what was sent before arrives first.
        () => void clock.once(latency.ms, this.close, this),
        '',
        new URL(url).pathname,
      );
      this.raise('open');
    });
  }

  send(data: string | ArrayBufferView | ArrayBuffer): void {
    if (this.readyState !== this.OPEN) return;
    const text = typeof data === 'string' ? data : new TextDecoder().decode(data);
    clock.once(0, () => this.session?.open && this.session.receive(text));
  }

  close(): void {
    if (this.readyState >= this.CLOSING) return;
    this.readyState = this.CLOSING;
    clock.once(0, this.end, this);
  }

  private end(): void {
    this.readyState = this.CLOSED;
    this.session?.close();
    this.raise('close');
  }

  /** A heartbeat's answer overtakes those that take the server some time. */
  private later(type: string, text: string): void {
    const ms = BEAT.test(text) ? Math.max(0, latency.ms - HANDLING) : latency.ms;
    clock.once(ms, () => this.readyState === this.OPEN && this.raise(type, text));
  }

  private raise(type: 'open' | 'message' | 'close' | 'error' | string, data?: unknown): void {
    const event = Object.assign(new Event(type), { data });
    this.dispatchEvent(event);
    this[`on${type}` as 'onopen']?.(event);
  }
}
