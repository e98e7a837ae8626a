import type { Callback } from './events';

export interface HttpOptions {
  method?: 'GET' | 'POST';
  headers?: Readonly<Record<string, string>>;
  body?: string | Uint8Array;
  response?: 'text' | 'bytes';
  /** Milliseconds until it counts as failed; 0 never. */
  timeout?: number;
}

export interface HttpAnswer {
  ok: boolean;
  /** 0 when no answer came. */
  status: number;
  text: string;
  bytes: Uint8Array;
}

/** One HTTP request that can be given up. */
export declare class Http {
  /** Calls back exactly once unless aborted, also on failure. */
  static send(url: string, options: HttpOptions, done: (answer: HttpAnswer) => void, owner?: object | null): Http;
  readonly finished: boolean;
  /** The callback won't come any more. */
  abort(): void;
  /** Takes the place of the network in tests. */
  static transport: ((url: string, options: HttpOptions, signal: AbortSignal) => Promise<HttpAnswer>) | null;
}

/** `a=1&b=2` with names and values encoded; callbacks of `Http` may use it for queries and form bodies. */
export declare function encodeQuery(fields: Readonly<Record<string, unknown>>): string;

export type { Callback };
