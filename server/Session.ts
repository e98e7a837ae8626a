import type { Callback } from '@/engine/events';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

/** One link of a client, from connecting to closing. */
export declare class Session {
  readonly server: GameServer;
  readonly kind: 'game' | 'chat';
  /** The player who entered over this link; throws before that. */
  readonly player: Player;
  readonly open: boolean;
  push(cmd: number, data: unknown): void;
  /** One-shots and intervals on the server's clock that end with the link. */
  after(ms: number, callback: Callback): number;
  every(ms: number, callback: Callback): number;
  cancel(timer: number): void;
  close(): void;
}
