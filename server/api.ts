import type { AnswerOf, Command, ReceivedOf } from '@/core/net/messages';
import type { GameServer, HttpReply, HttpRequest } from './GameServer';
import { load, messageFiles } from './modules';
import type { Player } from './Player';
import type { Session } from './Session';

// Handlers name the messages that they answer, so these are declared before any handler loads.
await Promise.all(messageFiles().map((path) => load(path)));

/**
 * What a file in `server/handlers` is written with. One file a feature; all that lie there are found.
 *
 *     on(Cmd.reqHeroCombine, ({ player }, { id, num }) => {
 *       const recipe = row('mStove.parseDuihuan', id);
 *       pay(player, times(String(recipe.need_item), num));
 *       award(player, times(String(recipe.target), num));
 *       return { baseid: recipe.id, duihuan_single: num };
 *     });
 *
 * The command id decides the types of request and answer (`Messages`), and a request has that type when it arrives
 * (`door`). What it names comes from outside all the same: `row`, `chosen`, `times` and `pay` refuse what is unknown, not the
 * player's or not affordable, and `refuse` does so for other rules.
 */

/** What it returns (or resolves to) is the answer under the same command id; without a value there is none. */
export type Handler<D> = (session: Session, data: D) => unknown;

// biome-ignore lint/suspicious/noConfusingVoidType: a handler may end without a return statement
type Reply<C extends Command> = AnswerOf<C> | void;
type CommandHandler<C extends Command> = (session: Session, data: ReceivedOf<C>) => Reply<C> | Promise<Reply<C>>;

export const gameHandlers: Record<number, Handler<never>> = {};
export const loginHandlers: Record<number, Handler<never>> = {};
export const chatHandlers: Record<number, Handler<never>> = {};
export const httpHandlers: Record<string, (request: HttpRequest, server: GameServer) => unknown> = Object.create(null);
export const enterHandlers: ((session: Session) => void)[] = [];
export const chatEnterHandlers: ((session: Session) => void)[] = [];
export const dayHandlers: ((player: Player) => void)[] = [];
export const eventHandlers: ((player: Player) => void)[] = [];
export const paidHandlers: ((player: Player, payId: number, amount: number) => void)[] = [];

function add<T>(handlers: Record<string | number, T>, key: string | number, handler: T): void {
  if (key in handlers) throw new Error(`Two handlers answer "${key}"`);
  handlers[key] = handler;
}

/** Answers a request of a player who is in the game. */
export function on<C extends Command>(cmd: C, handler: CommandHandler<NoInfer<C>>): void {
  add(gameHandlers, cmd, handler as Handler<never>);
}

/**
 * Answers a request of the game connection that may come before a role has entered; `session.player` isn't there yet.
 */
export function onLogin<C extends Command>(cmd: C, handler: CommandHandler<NoInfer<C>>): void {
  add(loginHandlers, cmd, handler as Handler<never>);
}

/** Answers a request of the chat and friends connection. */
export function onChat<C extends Command>(cmd: C, handler: CommandHandler<NoInfer<C>>): void {
  add(chatHandlers, cmd, handler as Handler<never>);
}

/** Answers an HTTP request of an operator service; objects go out as JSON, texts as they are. */
export function onHttp(
  path: string,
  handler: (request: HttpRequest, server: GameServer) => HttpReply | Promise<HttpReply>,
): void {
  add(httpHandlers, path, handler);
}

/**
 * Runs each time a role has entered the game, after the answer to 1304: the place for what the server sends unasked.
 */
export function onEnter(handler: (session: Session) => void): void {
  enterHandlers.push(handler);
}

/** Runs each time a player has entered the chat and friends server. */
export function onChatEnter(handler: (session: Session) => void): void {
  chatEnterHandlers.push(handler);
}

/** Runs at midnight for each player who is in the game: sends the states that start over each day. */
export function onNewDay(handler: (player: Player) => void): void {
  dayHandlers.push(handler);
}

/** The same before those states are sent: settles what has ended with the old day. */
export function onDayOver(handler: (player: Player) => void): void {
  dayHandlers.unshift(handler);
}

/** Runs for each player when events may have begun or ended, and when he enters the game. */
export function onEvents(handler: (player: Player) => void): void {
  eventHandlers.push(handler);
  onEnter(({ player }) => handler(player));
}

/** Runs when a payment with real money has come in, once for each order: hands out what the pay id stands for. */
export function onPaid(handler: (player: Player, payId: number, amount: number) => void): void {
  paidHandlers.push(handler);
}

/** State that a feature keeps for each player, made when it is first asked for: `const mail = perPlayer(() => …)`. */
export function perPlayer<T>(start: (player: Player) => T): (player: Player) => T {
  return keep(start);
}

/** State that a feature keeps once for all players of a server, such as a rank board. */
export function perServer<T>(start: (server: GameServer) => T): (server: GameServer) => T {
  return keep(start);
}

function keep<K extends object, T>(start: (key: K) => T): (key: K) => T {
  const kept = new WeakMap<K, { value: T }>();
  return (key) => {
    let entry = kept.get(key);
    if (!entry) kept.set(key, (entry = { value: start(key) }));
    return entry.value;
  };
}
