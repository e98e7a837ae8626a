import { encodeQuery, Http, type HttpAnswer } from '@/engine/Http';
import { parseSafely } from './safeJson';

type Fields = Readonly<Record<string, unknown>>;

export interface OperatorRequest {
  /** Added to the address; names and values are encoded. */
  query?: Fields;
  /** Sent as a form in a POST. */
  form?: Fields;
  /** Carries a password: is sent over a secure connection only, or to this machine. */
  secret?: boolean;
  /** Milliseconds until it counts as failed. */
  timeout?: number;
}

const FORM = { 'Content-Type': 'application/x-www-form-urlencoded' };
const LOCAL = /^(localhost|127\.\d+\.\d+\.\d+|\[::1\])$/;
const REFUSED: HttpAnswer = { ok: false, status: 0, text: '', bytes: new Uint8Array(0) };

/** Whether what is sent to that address can't be read on the way. */
export function isPrivateLink(url: string): boolean {
  const { protocol, hostname } = new URL(url);
  return protocol === 'https:' || LOCAL.test(hostname);
}

/** Asks one of the operator's services; calls back once, with `ok` false when there was no answer. */
export function askOperator(
  url: string,
  { query, form, secret, timeout }: OperatorRequest,
  done: (answer: HttpAnswer) => void,
  owner: object | null = null,
): Http | null {
  if (secret && !isPrivateLink(url)) {
    console.error('A request with a password needs a secure address');
    done.call(owner, REFUSED);
    return null;
  }
  const address = query ? `${url}${url.includes('?') ? '&' : '?'}${encodeQuery(query)}` : url;
  const options = form
    ? ({ method: 'POST', headers: FORM, body: encodeQuery(form), timeout } as const)
    : ({ headers: FORM, timeout } as const);
  return Http.send(address, options, done, owner);
}

/** The members of a JSON object; null for any other text. */
export function readObject<T extends object = Record<string, unknown>>(text: string): Partial<T> | null {
  try {
    const value = parseSafely(text);
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Partial<T>) : null;
  } catch {
    return null;
  }
}
