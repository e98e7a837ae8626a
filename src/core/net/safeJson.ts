/**
 * JSON from a server, made safe to use as keys. Services store records under ids that arrive as member names or as
 * values, and `store["__proto__"]` or `store["constructor"]` would reach what all objects share.
 */

const INHERITED = new Set([...Object.getOwnPropertyNames(Object.prototype), 'prototype']);
const NAMES = [...INHERITED].join('|');
const NAME = new RegExp(NAMES);
/** An escaped ASCII character could spell such a name too. */
const ESCAPED = /\\u00[0-7]/;
/** The name as a whole text, or as one field of a list such as "id;count|id;count". */
const AS_FIELD = new RegExp(`(^|[|;,:])(${NAMES})(?=$|[|;,:])`, 'g');
/**
 * Put behind such a name to change it. It is invisible: a chat line with just the word "constructor" reads the same.
 */
const ZERO_WIDTH_SPACE = '\u200b';

function defuse(key: string, value: unknown): unknown {
  if (INHERITED.has(key)) return undefined;
  return typeof value === 'string' ? value.replace(AS_FIELD, `$1$2${ZERO_WIDTH_SPACE}`) : value;
}

const isSuspect = (text: string): boolean => NAME.test(text) || (text.includes('\\') && ESCAPED.test(text));

/** Like `JSON.parse`. Members with an inherited name are dropped, and texts that spell one no longer do. */
export function parseSafely(text: string): unknown {
  return isSuspect(text) ? JSON.parse(text, defuse) : JSON.parse(text);
}

/** What parses any part of the text safely: one look at many messages costs less than a look at each. */
export function parserFor(text: string): (part: string) => unknown {
  return isSuspect(text) ? parseSafely : JSON.parse;
}
