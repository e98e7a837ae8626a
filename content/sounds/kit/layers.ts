/*
 * Turns lists of timed layers into recordings, and supplies the notes, runs, noises and element
 * sounds that fill them. A recording keeps only the function that lists its layers; `make()` calls
 * it, places the results in a `Mix` and adds the room. Noise is seeded from its frequency, so
 * results repeat. The kit's index does not export these helpers, which import from it themselves;
 * doing so would close a circle.
 */
import {
  bell,
  celesta,
  dice,
  draw,
  drums,
  filter,
  filtered,
  frequencyOf,
  harp,
  type Instrument,
  Mix,
  type Mono,
  marimba,
  RATE,
  type Recording,
  strings,
  tone,
  whoosh,
} from '.';

/** What short sounds are put together from. */

export type Layer = readonly [sound: Mono, at?: number, gain?: number, pan?: number];

const LOUDNESS = -20;

/** Layers on a common time line, with a little room around them. */
export function build(layers: () => readonly Layer[], loudness = LOUDNESS, room = 0.25, echo = 0.2): Recording {
  // `Mix.add` cuts off what lies beyond the line, so the end of the latest layer is found first,
  // and 0.3 s plus `room` is left for the echo. A longest layer of 0.16 s in a room of 0.25 gets
  // 0.71 s. At least one layer is needed: with none the length is -Infinity and the mix throws.
  return {
    make() {
      const parts = layers();
      const end = Math.max(...parts.map(([sound, at = 0]) => at + sound.length / RATE));
      const mix = new Mix(end + 0.3 + room);
      for (const [sound, at = 0, gain = 1, pan = 0] of parts) mix.add(sound, at + 0.003, { gain, pan, echo });
      return mix.finish(room);
    },
    loudness,
  };
}

/**
 * `seconds` matters for held instruments such as horn and strings; harp, celesta, bell and marimba
 * ignore it and ring according to their pitch.
 */
export const note = (instrument: Instrument, name: string, power = 0.7, seconds = 0.3): Mono =>
  instrument(frequencyOf(tone(name)), seconds, power);

/** Tones one after the other. */
export const run = (instrument: Instrument, names: string, gap: number, power = 0.7, seconds = gap): Layer[] =>
  names.split(' ').map((name, i) => [note(instrument, name, power, seconds), i * gap, 1, ((i % 3) - 1) * 0.2]);

const noise = (seconds: number, seed: number): Mono => {
  const chance = dice(seed);
  return draw(seconds, () => chance() * 2 - 1);
};

/** A short rustle, knock or hiss, depending on where it lies. */
export const burst = (frequency: number, seconds: number, power: number, q = 1): Mono =>
  filtered(noise(seconds, Math.round(frequency)), filter('band', frequency, q)).map(
    (value, i) => 2.5 * value * power * Math.min(1, i / 40) * Math.exp((-6 * i) / (seconds * RATE)),
  );

/** Metal on metal: a coin, a buckle, a blade. */
export const ring = (frequency: number, seconds: number, power: number): Mono =>
  draw(seconds, (time) => {
    // The uneven ratios make it sound like metal. The highest is 2.88, so a `frequency` above
    // about 5500 would pass half the sample rate and fold back as a false tone.
    const tones = [1, 1.51, 2.13, 2.88].map((ratio, i) => Math.sin(2 * Math.PI * frequency * ratio * time) / (i + 1.5));
    return 0.35 * power * Math.min(1, time * 900) * Math.exp((-6.5 * time) / seconds) * tones.reduce((a, b) => a + b);
  });

/** What an element adds to a blow, and how its magic sounds. */
export const ELEMENTS: Readonly<Record<string, () => readonly Layer[]>> = {
  earth: () => [
    [drums.taiko(0.9), 0.05],
    [burst(180, 0.5, 0.9), 0.05],
    [burst(700, 0.35, 0.4), 0.1],
  ],
  // The four drops last 0.09 s and start 0.09 s apart, so each begins as the one before falls
  // silent.
  water: () => [
    [whoosh(0.6, 500, 1500, 0.6, 0.3)],
    ...[620, 840, 560, 980].map(
      (f, i): Layer => [
        draw(0.09, (t) => 0.4 * Math.sin(2 * Math.PI * f * (1 + 5 * t) * t) * Math.sin((Math.PI * t) / 0.09)),
        0.12 + 0.09 * i,
      ],
    ),
  ],
  fire: () => [
    [whoosh(0.8, 300, 900, 0.9, 0.25)],
    [whoosh(0.7, 1600, 2600, 0.35, 0.3), 0.05],
    ...Array.from({ length: 7 }, (_, i): Layer => [burst(1900 + 300 * (i % 3), 0.03, 0.5), 0.15 + 0.08 * i]),
  ],
  // Two gusts cross: one rises on the left while the other falls on the right.
  wind: () => [
    [whoosh(0.9, 500, 2400, 0.7, 0.35), 0, 1, -0.4],
    [whoosh(0.8, 2600, 700, 0.45, 0.5), 0.15, 1, 0.4],
  ],
  thunder: () => [
    [burst(2800, 0.09, 0.45)],
    [burst(1400, 0.16, 0.5), 0.05],
    [drums.taiko(1), 0.06],
    [burst(150, 1, 1), 0.08],
  ],
  grass: () => [
    ...Array.from(
      { length: 6 },
      (_, i): Layer => [burst(2400 + 250 * (i % 3), 0.09, 0.4, 0.7), 0.06 * i, 1, 0.3 * ((i % 3) - 1)],
    ),
    ...run(marimba, 'D5 A5 F#5 D6', 0.08, 0.6),
  ],
  light: () => [...run(harp, 'C5 E5 G5 B5 D6 G6', 0.045, 0.6), [note(celesta, 'G6', 0.6), 0.3]],
  // D and E flat, a semitone apart, rub against each other.
  dark: () => [[note(bell, 'D3', 0.8)], [whoosh(0.9, 1400, 180, 0.7, 0.6)], [note(strings, 'Eb3', 0.35, 0.5), 0.05]],
};
