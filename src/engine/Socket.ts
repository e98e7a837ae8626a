import { clock } from './clock';
import { Dispatcher, Ev } from './events';

/** What a socket stands on; tests and mini-game hosts give another one than the browser's. */
export type SocketFactory = (url: string) => WebSocket;

const encoder = new TextEncoder();
/** `readyState` of a connection that can send. */
const OPEN = 1;

/**
 * A WebSocket client in text or binary mode. Raises `Ev.CONNECT`, `Ev.CLOSE`, `Ev.IO_ERROR` and `Ev.SOCKET_DATA`; what
 * arrived since the last read is taken with `readText` or `readBytes`. A close follows every error.
 */
export class Socket extends Dispatcher {
  static factory: SocketFactory = (url) => new WebSocket(url);
  connected = false;
  private link: WebSocket | null = null;
  private received: (string | Uint8Array)[] = [];
  /** Keeps the begin of a character whose rest comes with the next message. */
  private decoder = new TextDecoder();

  constructor(private readonly binary = false) {
    super();
  }

  connect(host: string, port: number | string, secure = false): void {
    this.connectByUrl(`${secure ? 'wss' : 'ws'}://${host}:${port}`);
  }

  /** Drops a former connection without raising `Ev.CLOSE`. */
  connectByUrl(url: string): void {
    this.detach();
    this.received = [];
    this.decoder = new TextDecoder();
    let link: WebSocket;
    try {
      link = Socket.factory(url);
    } catch (error) {
      console.warn(`No socket to ${url}: ${error}`);
      clock.once(0, this.fail, this);
      return;
    }
    this.link = link;
    link.binaryType = 'arraybuffer';
    link.onopen = () => {
      this.connected = true;
      this.emit(Ev.CONNECT, this);
    };
    link.onmessage = ({ data }: MessageEvent<string | ArrayBuffer>) => {
      this.received.push(typeof data === 'string' ? data : new Uint8Array(data));
      this.emit(Ev.SOCKET_DATA, this);
    };
    link.onerror = () => this.emit(Ev.IO_ERROR, this);
    link.onclose = () => {
      this.detach();
      this.emit(Ev.CLOSE, this);
    };
  }

  /** In binary mode only what came as text is text; the bytes beside it are dropped. */
  readText(): string {
    const parts = this.received.splice(0);
    return parts.map((part) => (typeof part === 'string' ? part : this.decode(part))).join('');
  }

  readBytes(): Uint8Array {
    const parts = this.received.splice(0).map((part) => (typeof part === 'string' ? encoder.encode(part) : part));
    if (parts.length === 1) return parts[0]!;
    const all = new Uint8Array(parts.reduce((size, part) => size + part.length, 0));
    let at = 0;
    for (const part of parts) {
      all.set(part, at);
      at += part.length;
    }
    return all;
  }

  /** In binary mode the text goes out as its UTF-8 bytes. Nothing is sent while there is no connection. */
  sendText(text: string): void {
    if (this.binary) this.sendBytes(encoder.encode(text));
    else if (this.takesData) this.link?.send(text);
  }

  sendBytes(bytes: Uint8Array): void {
    if (this.takesData) this.link?.send(bytes as Uint8Array<ArrayBuffer>);
  }

  /** Closing raises `Ev.CLOSE` once, later; a second call is harmless. */
  close(): void {
    if (!this.link) return;
    this.detach();
    // The browser's own close event may take its time when the other side is gone.
    clock.once(0, this.tellClosed, this);
  }

  /** The server may have begun to close a connection that still counts as one. */
  private get takesData(): boolean {
    return this.connected && !(Number(this.link?.readyState) > OPEN);
  }

  private decode(bytes: Uint8Array): string {
    return this.binary ? '' : this.decoder.decode(bytes, { stream: true });
  }

  private detach(): void {
    const link = this.link;
    this.link = null;
    this.connected = false;
    if (!link) return;
    link.onopen = link.onmessage = link.onclose = null;
    // Ignores the error that some browsers raise when a connection is closed before it has opened.
    link.onerror = () => {};
    link.close();
  }

  private fail(): void {
    this.emit(Ev.IO_ERROR, this);
    this.tellClosed();
  }

  private tellClosed(): void {
    // Somebody may have connected anew meanwhile.
    if (!this.link) this.emit(Ev.CLOSE, this);
  }
}
