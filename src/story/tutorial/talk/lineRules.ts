const FULL_FADE_FROM = 1000;
const FADE = { in: 300, out: 700 };
const NAME_MARK = 'xxx';

/** Milliseconds in which a bubble fades in, holds and fades out. */
export function fadeTimes(ms: number): [fadeIn: number, hold: number, fadeOut: number] {
  if (ms >= FULL_FADE_FROM) return [FADE.in, ms + 1 - FADE.in - FADE.out, FADE.out];
  const tenth = Math.trunc(ms / 10);
  return [tenth, Math.trunc((ms * 8) / 10), tenth];
}

/** Puts the player's name in place of the first mark; the name is never read as a pattern. */
export const withName = (text: string, name: string): string => text.replace(NAME_MARK, () => name);
