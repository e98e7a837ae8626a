import { BrokenStream, SEPARATOR, weight } from '@/core/net/codec';

const MARK = SEPARATOR.charCodeAt(0);
const ZERO = 48;

/**
 * Cuts the requests out of what a client sends (frames as in `core/net/codec`), at a cost that depends on what arrives and
 * not on what waits: a request may come letter by letter.
 */
export class RequestStream {
  /** What the length says so far, then what the payload still lacks; -1 before the first digit. */
  private length = -1;
  /** How much of the separator was read. */
  private marks = 0;
  private payload = '';

  /** Takes each payload as it stands, also an empty one or one that isn't JSON. */
  constructor(private readonly take: (payload: string) => void) {}

  /** Throws when the text can't be read, or announces a request that is longer than `longest`. */
  push(text: string, longest: number): void {
    for (let at = 0; at < text.length; ) {
      if (this.marks < SEPARATOR.length) this.readHead(text.charCodeAt(at++), longest);
      else at = this.readPayload(text, at);
      if (this.marks === SEPARATOR.length && this.length === 0) this.finish();
    }
  }

  private readHead(code: number, longest: number): void {
    const digit = code - ZERO;
    if (code === MARK && this.length >= 0) this.marks++;
    else if (this.marks > 0 || !(digit >= 0 && digit <= 9)) throw new BrokenStream('No length before the separator');
    else this.length = Math.max(this.length, 0) * 10 + digit;
    if (this.length > longest) throw new BrokenStream('A request is too long');
  }

  private readPayload(text: string, from: number): number {
    let at = from;
    while (this.length > 0 && at < text.length) this.length -= weight(text.charCodeAt(at++));
    if (this.length < 0) throw new BrokenStream('A request ends inside of a character');
    this.payload += text.slice(from, at);
    return at;
  }

  private finish(): void {
    const { payload } = this;
    this.length = -1;
    this.marks = 0;
    this.payload = '';
    this.take(payload);
  }
}
