import type { RowFor } from '@/config/archive/bindings';
import type { AnswerOf, Command, ReceivedOf } from '@/core/net/messages';
import { gameHandlers, type Handler } from './api';
import { goodsRow } from './bag/goods';
import { amounts, type Cost, type Player } from './Player';
import { rows } from './tables';

/** Ends a handler because the request breaks a rule of the game; not a fault of the server. */
export class Refusal extends Error {
  constructor(
    text: string,
    readonly answer?: unknown,
  ) {
    super(text);
  }
}

/** Ends the handler. The player sees the text as a toast; `answer`, when given, follows under the request's id. */
export function refuse(text: string, answer?: unknown): never {
  throw new Refusal(text, answer);
}

/** The row of a design table with that id, or with that value in another column; refuses an unknown one. */
export function row<To extends string>(table: To, id: unknown, column = 'id' as keyof RowFor<To>): RowFor<To> {
  const isKey = typeof id === 'number' || typeof id === 'string';
  const found = isKey ? rows(table).find((one) => String(one[column]) === String(id)) : undefined;
  return (found as RowFor<To> | undefined) ?? refuse('请求无效');
}

/** What the ids of a request name (each once: `idList`); refuses an empty list, and an id for which `find` has nothing. */
export function chosen<T>(ids: readonly number[], find: (id: number) => T | undefined, answer?: unknown): T[] {
  if (!ids.length) refuse('请求无效', answer);
  return ids.map((id) => find(id) ?? refuse('请求无效', answer));
}

/** A count that a client sent; refuses anything but a whole number from 1 to `most`. */
export function count(value: unknown, most = 1_000_000): number {
  const number = typeof value === 'string' ? Number(value) : value;
  if (typeof number !== 'number' || !Number.isInteger(number) || number < 1 || number > most) refuse('请求无效');
  return number;
}

/** A cost or a reward `n` times over; `n` may come from the client. */
export function times(cost: Cost, n: unknown): [entry: number, count: number][] {
  const factor = count(n);
  return [...amounts(cost)].map(([entry, amount]) => [entry, amount * factor]);
}

/** Takes the whole cost from the player, or takes nothing and refuses with the name of what is missing. */
export function pay(player: Player, cost: Cost, answer?: unknown): void {
  if (player.spend(cost)) return;
  const missing = [...amounts(cost)].find(([entry, amount]) => player.count(entry) < amount);
  const name = missing && goodsRow(missing[0])?.name;
  refuse(name ? `${name}数量不足！` : '道具不足', answer);
}

/**
 * Sends the player what a request would be answered with now. Pages hardly ask again, so do it after every claim, draw,
 * exchange and payment: `renew(player, Cmd[12593], {})`.
 */
export function renew<C extends Command>(player: Player, cmd: C, request: ReceivedOf<C>): void {
  if (!player.session) return;
  const handler = gameHandlers[cmd] as Handler<ReceivedOf<C>>;
  player.push(cmd, handler(player.session, request) as AnswerOf<C>);
}
