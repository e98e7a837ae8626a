/*
 * Builds one recording per character from a row of the table and the character's element. Each is
 * a list of layers, sounds with a start in seconds: an opening, the tune with noises set to frames
 * of the picture, and the hit with its chord and the element's sounds. The tune's end and the blow
 * hang on the hit frame of the effects table and move with it; the noise frames written here
 * don't.
 */
import { CHARACTERS } from '../tables/kit/cast';
import { ELEMENT_SOUNDS, FRAMES_A_SECOND, SHOW, ultimateSound } from '../tables/kit/fx';
import {
  bell,
  celesta,
  choir,
  drums,
  flute,
  harp,
  horn,
  type Instrument,
  type Mono,
  marimba,
  pizzicato,
  type Recording,
  spiccato,
  strings,
  whoosh,
} from './kit';
import { build, burst, ELEMENTS, type Layer, note, ring, run } from './kit/layers';

/** The sound of each character's ultimate skill: the time stops, a tune of its own rises, and the blow lands. */

const seconds = (frame: number) => frame / FRAMES_A_SECOND;
const HIT = seconds(SHOW.ultimate.hit);
/**
 * In seconds. The tune stops 0.15 before the blow to leave a gap, so the hit must come later than
 * 0.6 or no time is left for tones.
 */
const TUNE = { start: 0.45, end: HIT - 0.15 };

/**
 * These noises are functions because `ultimate` calls them once for each frame, so every layer
 * gets a sound of its own.
 */
const knock = () => drums.taiko(0.6);
const clang = () => ring(820, 0.7, 1);
const crack = () => burst(2400, 0.14, 0.5);
const swish = () => whoosh(0.16, 1200, 3600, 0.5, 0.5);
const chime = () => ring(3100, 0.3, 0.35);
const splash = () => whoosh(0.5, 1800, 500, 0.4, 0.2);
const toll = () => note(bell, 'C4', 0.9);
/**
 * Frames may be fractions, since they are only turned into seconds: `every(31, 2.4, 10)` runs from
 * 31 to 52.6.
 */
const every = (first: number, gap: number, count: number) => Array.from({ length: count }, (_, i) => first + gap * i);

/** By character: instrument, tune, the chord of the hit, and a noise with the frames on which the picture asks for it. */
type Score = readonly [
  instrument: Instrument,
  tune: string,
  chord: string,
  noise: () => Mono,
  frames: readonly number[],
];

// biome-ignore format: a table
const SCORES: Readonly<Record<number, Score>> = {
  1: [horn, 'C4 G4 C5 E5', 'C4 G4 E5', swish, [32, 55]],
  2: [celesta, 'E5 G#5 B5 E6 B5 E6 G#6 B6', 'E5 B5 G#6', chime, every(31, 2.4, 10)],
  3: [horn, 'D3 D3 F3 A3', 'D3 A3 D4', clang, [36, 58]],
  5: [flute, 'G5 A5 B5 D6 B5 D6 E6 G6', 'G5 B5 D6', swish, every(16, 4, 8)],
  7: [spiccato, 'A3 C4 E4 A4 C5 E5 G#5', 'A3 E4 A4', crack, every(28, 3.6, 7)],
  9: [harp, 'E4 F4 A4 B4 C5 E5 F5 A5', 'E3 F4 B4', swish, every(24, 9, 4)],
  10: [marimba, 'C4 E4 G4 E4 F4 A4 G4 B4', 'C4 G4 C5', () => drums.tom(0.5), every(22, 4, 8)],
  12: [choir, 'F4 A4 C5', 'F4 A4 C5', toll, [32, 43, 58]],
  13: [choir, 'D5 C5 A4 F5', 'D4 A4 F5', splash, [30, 58, 64]],
  15: [strings, 'D3 F3 E3 C#3', 'D3 F3 A3', knock, every(20, 4, 6)],
  18: [harp, 'G3 D4 G4 B4 D5 G5 A5 B5', 'G4 D5 B5', () => burst(300, 0.4, 0.6), [22, 34, 53]],
  20: [flute, 'B4 D5 F#5 E5 A5 B5', 'B4 F#5 B5', swish, every(32, 2, 9)],
  23: [pizzicato, 'E4 G4 Bb4 B4 D5 E5 G5 Bb5', 'E4 B4 E5', crack, every(26, 4, 6)],
  25: [horn, 'F3 Bb3 C4 F4', 'Bb3 F4 Bb4', knock, [22, 28, 34, 40, 44]],
  28: [spiccato, 'E4 F4 G#4 A4 B4 C5 D5 E5', 'A3 E4 C5', swish, every(24, 3, 8)],
  30: [horn, 'A3 D4 D4 F4 A4', 'D4 A4 D5', splash, every(20, 9, 5)],
  32: [horn, 'G3 G3 G3 C4 Eb4', 'C4 G4 C5', () => drums.snare(0.7), [32, ...every(41, 2, 8)]],
  35: [celesta, 'B5 G5 F#5 D5 E5 A#4', 'B4 D5 F#5', () => burst(3400, 0.15, 0.2), every(30, 5, 4)],
  38: [bell, 'D5 E5 F#5 A5 B5 D6 E6', 'D4 A4 F#5', chime, every(20, 4, 7)],
  40: [flute, 'C5 F5 A5 F5 A5 C6', 'F5 A5 C6', () => drums.tom(0.45), every(34, 3, 8)],
};

/**
 * Returns new layers moved by `by` seconds. A layer without a time counts from 0, and a missing
 * gain or pan stays undefined.
 */
const later = (by: number, layers: readonly Layer[]): Layer[] =>
  layers.map(([sound, at = 0, gain, pan]) => [sound, at + by, gain, pan]);

function ultimate([instrument, tune, chord, noise, frames]: Score, element: number): Layer[] {
  // Tones share the time evenly, so longer tunes run faster: with a hit at 1.8 seconds, 8 tones
  // come every 0.15 and 4 every 0.3.
  const gap = (TUNE.end - TUNE.start) / tune.split(' ').length;
  return [
    [whoosh(0.4, 3200, 600, 0.7, 0.15)],
    [ring(2400, 0.6, 0.6), 0.1],
    ...later(TUNE.start, run(instrument, tune, gap, 0.6)),
    ...frames.map((frame, i): Layer => [noise(), seconds(frame), 0.7, i % 2 ? 0.3 : -0.3]),
    [whoosh(0.7, 300, 3000, 0.6, 0.92), HIT - 0.68],
    ...later(HIT, [
      [drums.taiko(1)],
      [drums.cymbal(0.6)],
      [burst(130, 0.9, 1)],
      ...run(instrument, chord, 0, 0.6, 0.6),
      ...ELEMENTS[ELEMENT_SOUNDS[element]!]!(),
    ]),
  ];
}

/**
 * Each character in the cast needs a row in `SCORES`, and its element a sound in `ELEMENTS`; the
 * `!` marks only quiet the compiler.
 */
export default Object.fromEntries(
  CHARACTERS.map(({ id, element }) => [ultimateSound(id), build(() => ultimate(SCORES[id]!, element), -16, 0.5, 0.3)]),
) as Record<string, Recording>;
