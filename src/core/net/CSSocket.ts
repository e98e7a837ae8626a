import type { Callback } from '@/engine/events';
import type { Socket } from '@/engine/Socket';

/** The one connection to the game server: framed JSON requests out, queued messages to listeners once a frame. */
export declare class CSSocket {
  static parseType: number;
  static IS_BYTE: boolean;
  static DATATYPE_BYTE: number;
  static DATATYPE_JSON: number;
  static DATATYPE_AMF: number;
  /** Clock time of the last data from the server; 0 until the first. */
  static TIME_HEARTH_SC_LAST: number;
  /** Clock time of the last request, or a time in the future while the heartbeat pauses; 0 until the first. */
  static TIME_HEARTH_CS_LAST: number;
  static WAIT_CONNET_ING: boolean;
  static getInstance(): CSSocket;

  connect(host: string, port: number | string): void;
  sendData(cmd: number, dataType?: number, data?: object | null, length?: number, bytes?: unknown): void;
  /** Tells the server that a payment is under way; the heartbeat then pauses for 60 s. */
  sendData_later(): void;
  /** Listens to a command id (called with id, type, data, 0) or to the connect event. */
  regist(key: string | number, callback: Callback, owner?: object | null): void;
  remove(key: string | number, callback: Callback, owner?: object | null): void;
  notifyEvent(key: string | number, ...args: unknown[]): void;
  getIsconnected(): boolean;
  closeConnect(): void;
  resetReConnectCout(): void;
  readonly socketHex: number;
  readonly socketLinkOrd: number;
  socketLinkOrd_add(): void;
  diposeSocket(): void;
  connectSocket(socket: Socket): void;
}
