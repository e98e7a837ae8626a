import type { GameServer } from '#server/GameServer';
import type { ManualClock } from '@/engine/clock';
import type { UIObject } from '@/engine/ui';

/**
 * The client on the manual clock against the sample server, without sockets or a renderer:
 *
 *     const game = await startGame();
 *     await game.tap('BagWindow/m_list/#0');
 *     expect(game.sees('确定')).toBe(true);
 *
 * A path begins with a window (its name, class or component) or any child's name; the rest are child names, `#n` the
 * n-th row or child, and a part in double quotes is the object that shows this text.
 */
export interface TestGame {
  readonly clock: ManualClock;
  readonly server: GameServer;
  /** What was written to the console as an error since the start; `stop` fails when something is left in it. */
  readonly errors: string[];
  /** Runs the clock, frames and all, and lets promises settle in between. */
  advance(ms: number): Promise<void>;
  /** Runs the clock until the condition holds; throws with `what` after 10 s of clock time or `ms`. */
  until(condition: () => unknown, what: string, ms?: number): Promise<void>;
  find<T extends UIObject = UIObject>(path: string): T | null;
  /** Touches the middle of the object as a finger would; throws when it isn't there, is hidden or is covered. */
  tap(path: string): Promise<void>;
  type(path: string, text: string): Promise<void>;
  /** All texts in view, front windows first. */
  texts(): string[];
  sees(text: string): boolean;
  stop(): Promise<void>;
}

export interface GameOptions {
  /** Over a real socket to a server on this machine; without it in memory. */
  socket?: boolean;
  /** Goes on until a role of this account has entered the game. On without it; false stays before the login. */
  account?: string | false;
}

export declare function startGame(options?: GameOptions): Promise<TestGame>;
