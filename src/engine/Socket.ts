import { Dispatcher } from './events';

/** What a socket stands on; tests and mini-game hosts give another one than the browser's. */
export type SocketFactory = (url: string) => WebSocket;

/**
 * A WebSocket client in text or binary mode. Raises `Ev.CONNECT`, `Ev.CLOSE`, `Ev.IO_ERROR` and `Ev.SOCKET_DATA`; what
 * arrived since the last read is taken with `readText` or `readBytes`.
 */
export declare class Socket extends Dispatcher {
  constructor(binary?: boolean);
  readonly connected: boolean;
  connect(host: string, port: number | string, secure?: boolean): void;
  connectByUrl(url: string): void;
  readText(): string;
  readBytes(): Uint8Array;
  sendText(text: string): void;
  sendBytes(bytes: Uint8Array): void;
  /** Closing raises `Ev.CLOSE` once, later; a second call is harmless. */
  close(): void;
  static factory: SocketFactory;
}
