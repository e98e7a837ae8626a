import { CSSocket } from '../net/CSSocket';
import { type Command, idIn, type Messages, type MessageTable, membersIn, type RequestOf } from '../net/messages';
import { BaseService } from './BaseService';

/** A command id and the names of the members in the order of the arguments; `null` in place of names sends no data. */
export type Request = readonly [cmd: number, ...names: readonly string[]] | readonly [cmd: number, none: null];

/** The requests of a service by operation. The sample server reads the same tables. */
export type RequestTable = Readonly<Record<string, Request>>;

type Member<C extends Command, Name> = Name extends keyof RequestOf<C> ? RequestOf<C>[Name] : never;
type Arguments<R> = R extends readonly [number, null]
  ? []
  : R extends readonly [infer C extends Command, ...infer Names]
    ? { [I in keyof Names]?: Member<C, Names[I]> }
    : never;
/** The methods that `serviceWith` makes of a request table. */
export type Operations<T> = { [K in keyof T]: (...args: Arguments<T[K]>) => void };

/** What the compiler names where a request has an id that `Messages` doesn't have. */
interface UndeclaredMessage {
  declareItIn: Messages;
}

/** A table of declared messages, whose member names are those of their requests. */
type Checked<T> = {
  readonly [K in keyof T]: T[K] extends readonly [infer C extends number, ...unknown[]]
    ? C extends Command
      ? readonly [C, ...(keyof RequestOf<C> | null)[]]
      : readonly [UndeclaredMessage, ...unknown[]]
    : never;
};

/** Checks a request table that stands apart from its service, or is one of several: `serviceWith({ ...a, ...b })`. */
export const requestTable = <const T extends RequestTable>(table: T & Checked<T>): T => table;

/** Sends a message over the game connection. */
export function send<C extends Command>(cmd: C, data: RequestOf<C>): void {
  CSSocket.getInstance().sendData(cmd, CSSocket.DATATYPE_JSON, data);
}

/** Sends a request of a table; an argument that is left out is sent as 0. */
export function request<const R extends Request>([cmd, ...names]: R, ...args: Arguments<R>): void {
  const values = args as readonly unknown[];
  const data = names[0] === null ? null : Object.fromEntries(names.map((name, i) => [name, values[i] ?? 0]));
  send(cmd as Command, data as RequestOf<Command>);
}

/** The methods by which a service sends the messages of a table; an argument that is left out is sent as 0. */
export type Senders<T, Name extends keyof T = Extract<keyof T, string>> = {
  [K in Name]: T[K] extends { request: (...args: infer A) => unknown } ? (...args: A) => void : () => void;
};

/** Gives a service the methods that send the messages of a table. */
function defineSenders(service: object, table: MessageTable): void {
  for (const [name, declaration] of Object.entries(table)) {
    if (/^\d/.test(name)) continue;
    const { request = () => ({}) } = declaration as { request?: (...args: unknown[]) => object };
    const cmd = idIn(name, declaration) as Command;
    const places = Object.keys(membersIn(declaration) ?? {});
    const value = (...args: unknown[]) => send(cmd, request(...places.map((_, i) => args[i] ?? 0)) as never);
    Object.defineProperty(service, name, { value, writable: true, configurable: true });
  }
}

/**
 * The base of a service with these messages: it has their methods, and listens to each that has an answer. It passes them
 * on as they came; a service that keeps records of them has a `parseData` of its own.
 */
export function serviceFor<const T extends MessageTable>(table: T): new () => BaseService & Senders<T> {
  const heard = Object.entries(table).flatMap(([name, one]) => (one.answer ? [idIn(name, one)] : []));
  const base = class extends BaseService {
    constructor() {
      super();
      this.listenSocketCmdArry(heard);
    }

    override parseData(cmd: number, _type: number, data: unknown): void {
      this.notify(`get${cmd}`, cmd, data);
    }
  };
  defineSenders(base.prototype, table);
  return base as never;
}

/**
 * A service base with one method for each request of the table. It passes messages on as they came; a service that keeps
 * records of them has a `parseData` of its own.
 */
export function serviceWith<const T extends RequestTable>(
  table: T & Checked<T>,
): new () => BaseService & Operations<T> {
  const base = class extends BaseService {
    override parseData(cmd: number, _type: number, data: unknown): void {
      this.notify(`get${cmd}`, cmd, data);
    }
  };
  defineRequests(base.prototype, table);
  return base as new () => BaseService & Operations<T>;
}

/** Gives a service one method for each request of the table. */
export function defineRequests(service: object, table: RequestTable): void {
  for (const [name, entry] of Object.entries<Request>(table)) {
    const value = (...args: unknown[]) => request(entry, ...(args as Arguments<Request>));
    Object.defineProperty(service, name, { value, writable: true, configurable: true });
  }
}
