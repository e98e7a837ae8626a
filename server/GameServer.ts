import type { Player } from './Player';
import type { Session } from './Session';

export interface HttpRequest {
  method: string;
  path: string;
  /** Query and form fields together, decoded. */
  fields: Readonly<Record<string, string>>;
  body: string;
}

/** A text, an object for JSON, or a status with either. */
export type HttpReply = string | object | { status: number; body: string | object };

/** The sample server without its sockets: accounts, players and links. Runs in a process of its own or inside a test. */
export declare class GameServer {
  readonly players: ReadonlyMap<number, Player>;
  /** Opens a link; `send` takes the frames to the client, `close` cuts the line. */
  connect(kind: 'game' | 'chat', send: (text: string) => void, close: () => void): Session;
  http(request: HttpRequest): Promise<{ status: number; body: string }>;
  /** Sends to every player in the game. */
  broadcast(cmd: number, data: unknown): void;
}
