import { type Callback, Ev } from '@/engine/events';
import { Http, type HttpAnswer } from '@/engine/Http';

/** One HTTP request after the other to an operator service, with one callback: (text, true) or (error, false). */
export class CSHttpMsg {
  private req: Http | null = null;
  private isReady = false;

  private constructor(
    private readonly thatFunc: Callback,
    private readonly thatobj: object | null,
  ) {}

  static create(callback: Callback, owner: object | null = null): CSHttpMsg {
    const message = new CSHttpMsg(callback, owner);
    message.init();
    return message;
  }

  init(): void {
    this.destroy();
    this.isReady = true;
  }

  /** Sends the body as JSON text. */
  send(url: string, body: object = {}, method: 'GET' | 'POST' = 'POST'): void {
    if (!this.isReady) {
      console.error('= > [CSHttpMsg] send req is null ', url);
      return;
    }
    this.req?.abort();
    const headers = { 'Content-Type': 'text/html' };
    // A GET can't carry a body.
    const text = method === 'GET' ? undefined : JSON.stringify(body);
    this.req = Http.send(url, { method, headers, body: text }, this.onAnswer, this);
  }

  destroy(): void {
    this.req?.abort();
    this.req = null;
    this.isReady = false;
  }

  private onAnswer({ ok, text }: HttpAnswer): void {
    this.req = null;
    this.thatFunc.call(this.thatobj, ok ? text : Ev.IO_ERROR, ok);
  }
}
