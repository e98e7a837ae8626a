import type { Kind } from '@/core/net/kinds';
import { requestKind } from '@/core/net/messages';

/**
 * The server's door: what a client sends becomes what its message declares (`core/net/kinds`) before a handler sees it.
 * Members that aren't declared are dropped, and what can't be made to fit is refused.
 */

const NOTHING: Kind = { is: 'members', of: {} };
const KEY: Kind = { is: 'int' };
const kinds = new Map<number, Kind>();

/** An empty field is 0. */
const WHOLE = /^(-?\d{1,16})?$/;
const DECIMAL = /^-?\d{1,16}(\.\d{1,16})?$/;
/** What the client's caller leaves out arrives as 0, whatever it stands for. */
const LEFT_OUT = 0;

/** A request doesn't have the shape that its message declares. */
export class Misfit extends Error {
  constructor(kind: Kind, value: unknown) {
    super(`${JSON.stringify(value)?.slice(0, 100)} is no ${kind.is}`);
  }
}

/** The data of a request as its handler takes them; throws a `Misfit`. */
export function admit(cmd: number, data: unknown): object {
  let kind = kinds.get(cmd);
  if (!kind) kinds.set(cmd, (kind = requestKind(cmd) ?? NOTHING));
  return read(kind, data ?? {}) as object;
}

function read(kind: Kind, sent: unknown): unknown {
  const isLeftOut = sent === undefined || sent === null;
  if (kind.is === 'optional') return isLeftOut ? undefined : read(kind.of, sent);
  if (kind.is === 'nullable') return isLeftOut ? null : read(kind.of, sent);
  const value = sent === undefined ? LEFT_OUT : sent;
  switch (kind.is) {
    case 'int': {
      const number = typeof value === 'string' && WHOLE.test(value) ? Number(value) : value;
      if (!Number.isSafeInteger(number)) break;
      // No negative zero.
      return (number as number) + 0;
    }
    case 'number': {
      const number = typeof value === 'string' && DECIMAL.test(value) ? Number(value) : value;
      if (!Number.isFinite(number)) break;
      return number;
    }
    case 'text':
      if (typeof value === 'number') return value === LEFT_OUT ? '' : String(value);
      if (typeof value !== 'string') break;
      return value;
    case 'bool':
      if (![true, false, 1, 0].includes(value as boolean)) break;
      return !!value;
    case 'any':
      return value;
    case 'list': {
      if (value !== LEFT_OUT && !Array.isArray(value)) break;
      const all = (value || []).map((one: unknown) => read(kind.of, one));
      return kind.differ ? [...new Set(all)] : all;
    }
    case 'record':
      if (value === LEFT_OUT) return {};
      if (!isObject(value)) break;
      return Object.fromEntries(Object.entries(value).map(([key, one]) => [read(KEY, key), read(kind.of, one)]));
    case 'members': {
      if (!isObject(value)) break;
      const all = Object.entries(kind.of).map(([name, of]) => [name, read(of, value[name])]);
      return Object.fromEntries(all.filter(([, one]) => one !== undefined));
    }
    case 'either':
      return readFirst(kind, value);
  }
  throw new Misfit(kind, value);
}

const isObject = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null;

function readFirst(kind: Extract<Kind, { is: 'either' }>, value: unknown): unknown {
  for (const one of kind.of) {
    try {
      return read(one, value);
    } catch (error) {
      if (!(error instanceof Misfit)) throw error;
    }
  }
  throw new Misfit(kind, value);
}
