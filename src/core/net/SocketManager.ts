import type { Callback } from '@/engine/events';
import type { Socket } from '@/engine/Socket';

/** Makes the sockets of the game link and replaces a lost one, 15 times at most, 2 s after each failure. */
export declare const SocketManager: {
  createSocket(owner: object, dispose: Callback, connect: (socket: Socket) => void): Socket;
  reConnectSocket(id: number): boolean;
  resetConnectCout(id: number): void;
  delSocket(id: number): void;
};
