import { dice, type Mono, type Stereo } from './audio';
import { drums, type Instrument } from './instruments';
import { Mix, type Place } from './Mix';

const STEPS: Readonly<Record<string, number>> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** The number of a tone by name, as keyboards count them: "A4" is 69. */
export function tone(name: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(-?\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`No tone: "${name}"`);
  return STEPS[letter]! + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + 12 * (Number(octave) + 1);
}

export const frequencyOf = (key: number): number => 440 * 2 ** ((key - 69) / 12);

/** Intervals of the chords by their ending. */
const CHORDS: Readonly<Record<string, readonly number[]>> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
  add9: [0, 4, 7, 14],
  m9: [0, 3, 7, 14],
  dim: [0, 3, 6],
  6: [0, 4, 7, 9],
};

export interface Chord {
  /** Beats from the start, and how many it lasts. */
  at: number;
  beats: number;
  /** The lowest tone and the tones above, as steps from C, 0 … 11. */
  bass: number;
  tones: readonly number[];
}

/** "Dm | G7 C | F/A": bars, in which chords share the beats. */
export function chords(text: string, beatsPerBar: number): Chord[] {
  const found: Chord[] = [];
  for (const [bar, names] of text.split('|').entries()) {
    const parts = names.trim().split(/\s+/);
    const beats = beatsPerBar / parts.length;
    for (const [i, name] of parts.entries()) {
      const [, root, kind, low] = /^([A-G][#b]?)([^/]*)(?:\/([A-G][#b]?))?$/.exec(name) ?? [];
      const steps = CHORDS[kind ?? '-'];
      if (!root || !steps) throw new Error(`No chord: "${name}"`);
      const ground = tone(`${root}-1`);
      const tones = steps.map((step) => (ground + step) % 12);
      found.push({ at: bar * beatsPerBar + i * beats, beats, bass: (low ? tone(`${low}-1`) : ground) % 12, tones });
    }
  }
  return found;
}

/** Something to be played, in beats. */
export interface Note {
  at: number;
  beats: number;
  key: number;
  power: number;
}

/**
 * "F#5:1.5 E5:.5 - D5 | A4:4": bars of tones with their beats; "-" is a pause. A length stays until the next one, and
 * each bar has to be full.
 */
export function melody(text: string, meter: number, power = 0.8): Note[] {
  const notes: Note[] = [];
  let beats = 1;
  for (const [bar, words] of text.split('|').entries()) {
    let at = 0;
    for (const word of words.trim().split(/\s+/)) {
      const [name, length] = word.split(':') as [string, string?];
      if (length) beats = Number(length);
      if (name !== '-') notes.push({ at: bar * meter + at, beats, key: tone(name), power });
      at += beats;
    }
    if (at !== meter) throw new Error(`${at} beats instead of ${meter}: "${words.trim()}"`);
  }
  return notes;
}

/** The tone of that step of the scale C = 0 nearest to a key. */
const near = (step: number, key: number): number => key + ((((step - key) % 12) + 18) % 12) - 6;

export type Part = (
  harmony: readonly Chord[],
  piece: Piece,
) => { notes: Note[]; play: (note: Note) => Mono; place: Place };

export interface Piece {
  tempo: number;
  /** Beats of a bar. */
  meter?: number;
  harmony: string;
  parts: readonly Part[];
  /** Steps up or down. */
  transpose?: number;
  /** Size of the room, 0 … 1. */
  room?: number;
  /** Silence that the last tones ring in, in seconds. */
  tail?: number;
}

const played =
  (instrument: Instrument, { tempo, transpose = 0 }: Piece) =>
  (note: Note): Mono =>
    instrument(frequencyOf(note.key + transpose), (note.beats * 60) / tempo, note.power);

/** A melody; `from` bars may pass before it begins. */
export const tune =
  (
    instrument: Instrument,
    text: string,
    place: Place & { octave?: number; from?: number; power?: number } = {},
  ): Part =>
  (_, piece) => {
    const { octave = 0, from = 0, power } = place;
    const { meter = 4 } = piece;
    const start = from * meter;
    const notes = melody(text, meter, power).map((note) => ({
      ...note,
      at: note.at + start,
      key: note.key + 12 * octave,
    }));
    return { notes, play: played(instrument, piece), place };
  };

/** Chord tones in a pattern: each digit is a tone of the chord, higher ones an octave up, "-" a pause. */
export const figure =
  (
    instrument: Instrument,
    pattern: string,
    step: number,
    place: Place & { around?: string; power?: number } = {},
  ): Part =>
  (harmony, piece) => {
    const { around = 'C4', power = 0.55 } = place;
    const notes: Note[] = [];
    for (const chord of harmony) {
      const keys = chord.tones.map((one) => near(one, tone(around))).sort((a, b) => a - b);
      for (let i = 0; i * step < chord.beats - 0.001; i++) {
        const digit = Number(pattern[i % pattern.length]);
        if (Number.isNaN(digit)) continue;
        const key = keys[digit % keys.length]! + 12 * Math.floor(digit / keys.length);
        // The first of a group is a little stronger.
        notes.push({ at: chord.at + i * step, beats: step, key, power: power * (i % 4 === 0 ? 1 : 0.82) });
      }
    }
    return { notes, play: played(instrument, piece), place };
  };

/** Held chords. */
export const pad =
  (instrument: Instrument, place: Place & { around?: string; power?: number } = {}): Part =>
  (harmony, piece) => {
    const { around = 'A3', power = 0.4 } = place;
    const notes = harmony.flatMap(({ at, beats, tones }) =>
      tones.map((one) => ({ at, beats, key: near(one, tone(around)), power })),
    );
    return { notes, play: played(instrument, piece), place };
  };

/** The ground of each chord, in a rhythm such as "1-5-" (root and fifth) of `step` beats. */
export const ground =
  (
    instrument: Instrument,
    rhythm: string,
    step: number,
    place: Place & { around?: string; power?: number } = {},
  ): Part =>
  (harmony, piece) => {
    const { around = 'D2', power = 0.7 } = place;
    const notes: Note[] = [];
    for (const { at, beats, bass } of harmony) {
      const root = near(bass, tone(around));
      for (let i = 0; i * step < beats - 0.001; i++) {
        const sign = rhythm[i % rhythm.length];
        if (sign === '1') notes.push({ at: at + i * step, beats: step, key: root, power });
        if (sign === '5') notes.push({ at: at + i * step, beats: step, key: root + 7, power: power * 0.85 });
        if (sign === '8') notes.push({ at: at + i * step, beats: step, key: root + 12, power: power * 0.85 });
      }
    }
    return { notes, play: played(instrument, piece), place };
  };

/** Drums over the whole piece: "x" is a beat, "o" a soft one. */
export const beat =
  (drum: keyof typeof drums, pattern: string, step: number, place: Place & { from?: number } = {}): Part =>
  (harmony, { meter = 4 }) => {
    const end = harmony.at(-1)!.at + harmony.at(-1)!.beats;
    const notes: Note[] = [];
    for (let at = (place.from ?? 0) * meter, i = 0; at < end - 0.001; at += step, i++) {
      const sign = pattern[i % pattern.length];
      if (sign === 'x' || sign === 'o') notes.push({ at, beats: step, key: 0, power: sign === 'x' ? 0.9 : 0.45 });
    }
    return { notes, play: ({ power }) => drums[drum](power), place };
  };

/** Plays a piece. Equal tones are made once. */
export function perform(piece: Piece): Stereo {
  const { tempo, meter = 4, harmony: text, parts, room = 0.5, tail = 3 } = piece;
  const harmony = chords(text, meter);
  const last = harmony.at(-1)!;
  const second = 60 / tempo;
  const mix = new Mix((last.at + last.beats) * second + tail);
  for (const [voice, part] of parts.entries()) {
    const { notes, play, place } = part(harmony, piece);
    const chance = dice(voice + 1);
    const made = new Map<string, Mono>();
    for (const note of notes) {
      const key = `${note.key} ${note.beats} ${note.power}`;
      if (!made.has(key)) made.set(key, play(note));
      // Nobody plays like a clock.
      const late = 0.02 + (chance() - 0.5) * 0.014;
      mix.add(made.get(key)!, note.at * second + late, {
        ...place,
        gain: (place.gain ?? 1) * (0.94 + 0.12 * chance()),
      });
    }
  }
  return mix.finish(room);
}
