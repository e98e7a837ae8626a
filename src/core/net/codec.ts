import { parseSafely } from './safeJson';

/**
 * The frames of both game connections: a decimal length, "^^^" and a JSON object with `cmdid` and `data`. The server counts
 * its payloads in characters; a request states a weighted length (see `requestLength`).
 */
export interface Frame {
  cmdid: number;
  data: unknown;
}

export const SEPARATOR = '^^^';
/** Longer frames count as broken: waiting for the rest of one would swallow all messages that follow. */
const MAX_LENGTH = 4_000_000;

/** The length that a request states. */
export function requestLength(json: string): number {
  let length = 0;
  for (let i = 0; i < json.length; i++) length += weight(json.charCodeAt(i));
  return length;
}

/** What a character counts in a request: 2 for a middle dot, 3 for "^" and all that lies above 127, else 1. */
export function weight(unit: number): number {
  if (unit === 0xb7) return 2;
  return unit > 127 || unit === 0x5e ? 3 : 1;
}

/** A frame from the client to the server. */
export function frameRequest(cmdid: number, data?: unknown): string {
  const json = JSON.stringify({ cmdid, data: data ?? null });
  return requestLength(json) + SEPARATOR + json;
}

/** A frame from the server to the client. */
export function frameAnswer(cmdid: number, data?: unknown): string {
  const json = JSON.stringify({ cmdid, data: data ?? null });
  return json.length + SEPARATOR + json;
}

/** The text doesn't begin with a frame and never will: what is left of the stream can't be read. */
export class BrokenStream extends Error {}

/**
 * Cuts the complete frames of the server off the front of `text`, hands each payload to `take` and returns the rest, which
 * waits for more text. Payloads come as they stand, also empty ones or such that aren't JSON.
 */
export function cutAnswers(text: string, take: (payload: string) => void): string {
  let at = 0;
  while (at < text.length) {
    let end = at;
    let length = 0;
    for (let code = text.charCodeAt(end); code >= 48 && code <= 57; code = text.charCodeAt(++end)) {
      length = length * 10 + code - 48;
    }
    if (length > MAX_LENGTH) throw new BrokenStream(`A frame is too long: ${text.slice(at, at + 40)}`);
    if (end === at || !text.startsWith(SEPARATOR, end)) {
      if (end > at && SEPARATOR.startsWith(text.slice(end))) break;
      throw new BrokenStream(`No length before the separator: ${text.slice(at, at + 40)}`);
    }
    const start = end + SEPARATOR.length;
    if (text.length - start < length) break;
    take(text.slice(start, start + length));
    at = start + length;
  }
  return text.slice(at);
}

/** The payload as a frame; null when it isn't a JSON object with a numeric `cmdid`. */
export function parseFrame(payload: string): Frame | null {
  let value: unknown;
  try {
    value = parseSafely(payload);
  } catch {
    return null;
  }
  if (typeof value !== 'object' || value === null) return null;
  const { cmdid, data } = value as Partial<Frame>;
  return typeof cmdid === 'number' ? { cmdid, data } : null;
}
