/** Samples a second. */
export const RATE = 32_000;

/** Samples between -1 and 1. */
export type Mono = Float32Array;

export interface Stereo {
  left: Mono;
  right: Mono;
}

export const samples = (seconds: number): number => Math.round(seconds * RATE);

/** A sound of that length; `wave` answers the sample at a time in seconds. */
export function draw(seconds: number, wave: (time: number, index: number) => number): Mono {
  const sound = new Float32Array(samples(seconds));
  for (let i = 0; i < sound.length; i++) sound[i] = wave(i / RATE, i);
  return sound;
}

/** Chance that comes out the same in every build. */
export function dice(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
}

/** Ends in silence: the last moment fades out, so that nothing clicks. */
export function faded(sound: Mono, seconds = 0.01): Mono {
  const length = Math.min(samples(seconds), sound.length);
  for (let i = 0; i < length; i++) sound[sound.length - 1 - i]! *= i / length;
  return sound;
}

export type Filter = (input: number) => number;

/** Lets through what lies below, above or around a frequency; the higher `q`, the narrower. */
export function filter(kind: 'low' | 'high' | 'band', frequency: number, q = Math.SQRT1_2): Filter {
  const angle = (2 * Math.PI * Math.min(frequency, 0.45 * RATE)) / RATE;
  const [cos, alpha] = [Math.cos(angle), Math.sin(angle) / (2 * q)];
  const edge = kind === 'low' ? (1 - cos) / 2 : (1 + cos) / 2;
  const [b0, b1, b2] = kind === 'band' ? [alpha, 0, -alpha] : [edge, kind === 'low' ? 1 - cos : -1 - cos, edge];
  const a0 = 1 + alpha;
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  return (x) => {
    const y = (b0 * x + b1 * x1 + b2 * x2 + 2 * cos * y1 - (1 - alpha) * y2) / a0;
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
    return y;
  };
}

export const filtered = (sound: Mono, ...by: readonly Filter[]): Mono =>
  sound.map((value) => by.reduce((result, pass) => pass(result), value));

/** Rises to 1, and falls to 0 over the last `release` seconds of `length`. */
export const swell =
  (attack: number, length: number, release: number) =>
  (time: number): number =>
    Math.min(1, time / attack) * Math.min(1, Math.max(0, (length - time) / release));
