import { clock } from '@/engine/clock';
import { cutAnswers, type Frame } from './codec';
import { DISMISSAL } from './dismissal';
import { SCSocketItem } from './SCSocketItem';
import { parserFor } from './safeJson';

/**
 * The receiving side of both game connections: cuts the text stream into messages and hands them on within a time
 * budget.
 */
export class Inbox {
  /** Received text that isn't a whole frame yet. */
  private msg = '';
  private queue: SCSocketItem[] = [];
  /** Where the oldest message lies in the queue. */
  private first = 0;
  /** A dismissal has come; known at once, since messages may wait longer than a reconnect does. */
  isDismissed = false;

  /** @param budget milliseconds after which a pass leaves the rest to the next */
  constructor(private readonly budget: number) {}

  get count(): number {
    return this.queue.length - this.first;
  }

  /** Takes text in; returns false when the stream can't be read any further. */
  receive(text: string): boolean {
    const stream = this.msg + text;
    let parse: ReturnType<typeof parserFor> | undefined;
    try {
      this.msg = cutAnswers(stream, (payload) => this.take(payload, (parse ??= parserFor(stream))));
      return true;
    } catch (error) {
      console.error('= > [CSSocket]', error);
      this.msg = '';
      return false;
    }
  }

  /** Hands messages to `deliver`, at least one; returns whether that emptied the queue. */
  dispatch(deliver: (item: SCSocketItem) => void): boolean {
    const start = clock.wall();
    while (this.count > 0) {
      const item = this.queue[this.first++]!;
      deliver(item);
      item.cach();
      if (clock.wall() - start > this.budget) break;
    }
    const emptied = this.count === 0;
    if (emptied) this.clearQueue();
    else this.queue = this.queue.slice(this.first);
    this.first = 0;
    return emptied;
  }

  /** Messages that go before all that wait. */
  putFirst(messages: readonly Pick<SCSocketItem, 'id' | 'data'>[]): void {
    this.queue.splice(this.first, 0, ...messages.map(({ id, data }) => itemOf(id, data)));
  }

  /** For a new socket: a half-received frame belongs to the one that is gone. */
  clearText(): void {
    this.msg = '';
  }

  clear(): void {
    this.clearText();
    this.clearQueue();
  }

  clearQueue(): void {
    for (let i = this.first; i < this.queue.length; i++) this.queue[i]!.cach();
    this.queue.length = 0;
    this.first = 0;
  }

  private take(payload: string, parse: (json: string) => unknown): void {
    if (!payload) {
      console.log('= > [CSSocket] 有个空的协议');
      return;
    }
    try {
      const frame = parse(payload) as Frame;
      const id = Number(frame.cmdid);
      if (!Number.isInteger(id)) throw new Error('A message without a command id');
      if (id === DISMISSAL) this.isDismissed = true;
      this.queue.push(itemOf(id, frame.data));
    } catch (error) {
      console.error('= > [CSSocket] 有个协议无法转换为 json', error);
    }
  }
}

function itemOf(id: number, data: unknown): SCSocketItem {
  const item = SCSocketItem.popFront();
  item.id = id;
  item.data = data;
  return item;
}
