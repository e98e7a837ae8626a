import { clock } from './clock';
import { readBody, STALL_LIMIT } from './download';

export interface HttpOptions {
  method?: 'GET' | 'POST';
  headers?: Readonly<Record<string, string>>;
  body?: string | Uint8Array;
  response?: 'text' | 'bytes';
  /** Milliseconds without progress until it counts as failed; 0 never. */
  timeout?: number;
}

export interface HttpAnswer {
  ok: boolean;
  /** 0 when no answer came. */
  status: number;
  /** What `response` asks for; the other one is empty. */
  text: string;
  bytes: Uint8Array;
}

export type HttpTransport = (
  url: string,
  options: HttpOptions,
  signal: AbortSignal,
  progress?: () => void,
) => Promise<HttpAnswer>;

const NO_ANSWER: HttpAnswer = { ok: false, status: 0, text: '', bytes: new Uint8Array(0) };

const overNetwork: HttpTransport = async (url, options, signal, progress) => {
  const { method = 'GET', headers, body } = options;
  const answer = await fetch(url, { method, headers, body: body as BodyInit, signal });
  const { ok, status } = answer;
  const bytes = await readBody(answer, progress);
  if (options.response !== 'bytes') return { ...NO_ANSWER, ok, status, text: new TextDecoder().decode(bytes) };
  return { ...NO_ANSWER, ok, status, bytes };
};

/** One HTTP request that can be given up. */
export class Http {
  /** Takes the place of the network in tests. */
  static transport: HttpTransport | null = null;
  finished = false;
  private readonly control = new AbortController();
  private timer = 0;

  private constructor() {}

  /** Calls back exactly once unless aborted, also on failure. */
  static send(
    url: string,
    options: HttpOptions,
    done: (answer: HttpAnswer) => void,
    owner: object | null = null,
  ): Http {
    const request = new Http();
    const finish = (answer: HttpAnswer) => {
      if (request.finished) return;
      request.abort();
      done.call(owner, answer);
    };
    const { timeout = STALL_LIMIT } = options;
    const watch = () => {
      clock.clear(request.timer);
      if (timeout && !request.finished) request.timer = clock.once(timeout, finish, null, NO_ANSWER);
    };
    watch();
    const transport = Http.transport ?? overNetwork;
    // Where a request can't even be made, that too is reported later and not within this call.
    Promise.resolve()
      .then(() => transport(url, options, request.control.signal, watch))
      .catch(() => NO_ANSWER)
      .then(finish);
    return request;
  }

  /** The callback won't come any more. */
  abort(): void {
    this.finished = true;
    this.control.abort();
    clock.clear(this.timer);
  }
}

/** `a=1&b=2` with names and values encoded, for queries and form bodies; what is undefined is left out. */
export function encodeQuery(fields: Readonly<Record<string, unknown>>): string {
  return Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value ?? ''))}`)
    .join('&');
}
