import { CSSocket } from '../net/CSSocket';
import { BaseService } from './BaseService';

/** A command id and the names of the members in the order of the arguments; `null` in place of names sends no data. */
export type Request = readonly [cmd: number, ...names: readonly string[]] | readonly [cmd: number, none: null];

/** The requests of a service by operation. The sample server reads the same tables. */
export type RequestTable = Readonly<Record<string, Request>>;

type Value = string | number | boolean | object | null;
type Arguments<R> = R extends readonly [number, null]
  ? []
  : R extends readonly [number, ...infer Names]
    ? { [I in keyof Names]?: Value }
    : never;
type Operations<T extends RequestTable> = { [K in keyof T]: (...args: Arguments<T[K]>) => void };

/** Sends a request of the game link; an argument that is left out is sent as 0. */
export function request<const R extends Request>([cmd, ...names]: R, ...args: Arguments<R>): void {
  const values = args as readonly (Value | undefined)[];
  const data = names[0] === null ? null : Object.fromEntries(names.map((name, i) => [name, values[i] ?? 0]));
  CSSocket.getInstance().sendData(cmd, CSSocket.DATATYPE_JSON, data);
}

/**
 * A service base with one method for each request of the table. It passes messages on as they came; a service that keeps
 * records of them has a `parseData` of its own.
 */
export function serviceWith<const T extends RequestTable>(table: T): new () => BaseService & Operations<T> {
  const base = class extends BaseService {
    override parseData(cmd: number, _type: number, data: unknown): void {
      this.notify(`get${cmd}`, cmd, data);
    }
  };
  for (const [name, entry] of Object.entries(table)) {
    const value = (...args: Value[]) => request(entry, ...(args as Arguments<Request>));
    Object.defineProperty(base.prototype, name, { value, writable: true });
  }
  return base as new () => BaseService & Operations<T>;
}
