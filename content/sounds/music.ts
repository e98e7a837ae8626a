/*
 * Holds the music as scores and turns them into recordings under the names of the default export.
 * A score is plain data: tempo, chords as text, and parts, which are functions that already have
 * their instrument, pattern and place but haven't run. `piece` wraps a score, with changes if
 * wanted, in a recording whose `make` hands it to `perform`. There the chord text is read first
 * and sets the length; then each part gets the chords and the whole score and returns its notes
 * for the mix. Recordings share scores, so an edit to one reaches every variant made from it.
 */
import {
  bass,
  beat,
  bell,
  celesta,
  choir,
  figure,
  flute,
  ground,
  harp,
  horn,
  marimba,
  type Piece,
  pad,
  perform,
  pizzicato,
  type Recording,
  spiccato,
  strings,
  tune,
} from './kit';

/** The music. Each piece closes on its first chord, since it begins again after a moment of silence. */

/** The city in the evening, with a flute. */
const city: Piece = {
  tempo: 84,
  harmony:
    'D | Bm7 | Gmaj7 | A | D/F# | G | Em7 | A7 | Bm | F#m | G | D/F# | Em | A | G A | D | ' +
    'D | Bm7 | Gmaj7 | A | D/F# | G | Em7 A7 | D',
  room: 0.55,
  parts: [
    tune(
      flute,
      `F#5:1.5 E5:.5 D5:1 A4 | B4:1 D5 F#5:2 | G5:1 F#5:.5 E5 D5:1 B4 | C#5:1 E5 A4:2 |
       F#5:1.5 E5:.5 D5:1 F#5 | G5:1 A5:.5 G5 F#5:1 D5 | E5:1.5 F#5:.5 G5:1 E5 | C#5:1 B4:.5 C#5 E5:2 |
       B5:1.5 A5:.5 F#5:1 D5 | A5:1.5 F#5:.5 C#5:1 F#5 | G5:1 F#5:.5 G5 B5:1 D5 | A5:2 F#5:1 D5 |
       G5:1 F#5:.5 E5 B4:1 E5 | C#5:1 E5 A5:1.5 G5:.5 | B5:1 G5 E5 C#5 | D5:4`,
      { gain: 0.5, pan: 0.15, echo: 0.5 },
    ),
    tune(
      celesta,
      'F#5:1.5 E5:.5 D5:1 A4 | B4:1 D5 F#5:2 | G5:1 F#5:.5 E5 D5:1 B4 | C#5:1 E5 A4:2 | F#5:1.5 E5:.5 D5:1 F#5 | G5:1 A5:.5 G5 F#5:1 D5 | E5:1 G5 E5 C#5 | D5:4',
      {
        from: 16,
        gain: 0.55,
        pan: 0.2,
        echo: 0.6,
      },
    ),
    figure(harp, '02341432', 0.5, { gain: 0.55, pan: -0.3, around: 'E4' }),
    pad(strings, { gain: 0.3, around: 'A3', echo: 0.5 }),
    ground(bass, '1---5---', 0.5, { gain: 0.5 }),
  ],
};

/** The login. */
const login: Piece = {
  tempo: 76,
  harmony: 'Em | C | G | D | Em | C | Am7 | Bsus4 B7 | Em | C | G | D/F# | C | D | Bm7 | Em | C | D | Em | Em',
  room: 0.75,
  tail: 4,
  parts: [
    tune(
      horn,
      `E4:2 B4 | C5:1 B4 G4:2 | D5:2 B4:1 G4 | A4:3 F#4:1 | E4:1 G4 B4:2 | E5:2 D5:1 C5 | C5:1 B4 A4 G4 | E4:2 D#4`,
      { gain: 0.5, pan: -0.15, echo: 0.6 },
    ),
    tune(
      flute,
      `G5:2 F#5:1 E5 | E5:1 D5 C5 E5 | D5:2 G5 | F#5:1.5 E5:.5 D5:2 | E5:1 D5 C5 G4 | A4:1 D5 F#5:2 |
       D5:1 F#5 B4:2 | E5:4 | G5:2 E5 | F#5:2 A5 | G5:1 F#5 E5:2 | E5:4`,
      { from: 8, gain: 0.5, pan: 0.2, echo: 0.6 },
    ),
    pad(choir, { gain: 0.4, around: 'B3', echo: 0.7 }),
    pad(strings, { gain: 0.35, around: 'G3', echo: 0.5 }),
    figure(harp, '01234321', 0.5, { gain: 0.45, pan: 0.3, around: 'G4' }),
    ground(bass, '1-------', 0.5, { gain: 0.6, around: 'E2' }),
    beat('taiko', 'x-----o-', 0.5, { from: 8, gain: 0.28, echo: 0.6 }),
    beat('cymbal', 'x---------------------------------------------------------------', 0.5, { from: 8, gain: 0.3 }),
  ],
};

/** Fights: drums and brass. */
const battle: Piece = {
  tempo: 138,
  harmony:
    'Dm | Dm | Bb | C | Dm | Dm | Gm | A | Dm | F | C | Gm | Bb | C | Dm A | Dm | ' +
    'Bb | C | Am | Dm | Bb | C | A | A | Dm | Dm | Bb | C | Gm | A | Dm | Dm',
  room: 0.35,
  parts: [
    tune(
      horn,
      `D4:1.5 E4:.5 F4:1 A4 | G4:.5 F4 E4:1 D4:2 | F4:1.5 G4:.5 Bb4:1 D5 | C5:1 G4 E4:2 |
       D4:1.5 E4:.5 F4:1 A4 | D5:1.5 C5:.5 A4:2 | Bb4:1 A4:.5 G4 D4:1 G4 | A4:1 C#5 E5:2 |
       F5:1.5 E5:.5 D5:1 A4 | C5:1.5 Bb4:.5 A4:1 F4 | G4:1 C5 E5 D5:.5 C5 | D5:1.5 C5:.5 Bb4:2 |
       D5:1 F5 D5 Bb4 | E5:1 C5 G4:2 | F4:.5 G4 A4:1 C#5 E5 | D5:4 |
       F5:2 D5 | E5:2 G5 | E5:1 C5 A4:2 | F5:1 E5 D5:2 | D5:1 F5 Bb5:2 | G5:1 E5 C5:2 | A4:1 C#5 E5 A5 | A5:2 E5 |
       D4:1.5 E4:.5 F4:1 A4 | D5:1.5 C5:.5 A4:2 | Bb4:1 D5 F5:2 | E5:1 G5 E5:2 | D5:1 Bb4 G4 D5 | C#5:1 E5 A4:2 | D5:4 | -:4`,
      { gain: 0.55, pan: 0.1, echo: 0.4 },
    ),
    figure(spiccato, '01020102', 0.5, { gain: 0.5, pan: -0.35, around: 'A3', power: 0.8 }),
    figure(spiccato, '20102010', 0.5, { gain: 0.35, pan: 0.35, around: 'D4', power: 0.7 }),
    ground(bass, '11111118', 0.5, { gain: 0.55, power: 0.8 }),
    pad(strings, { gain: 0.2, around: 'D4' }),
    beat('taiko', 'x--o--x-o---x---', 0.5, { gain: 0.5, echo: 0.3 }),
    beat('snare', '--x---x-', 0.5, { gain: 0.6, pan: 0.1, from: 8 }),
    beat('shaker', 'xoxo', 0.5, { gain: 0.7, pan: 0.4 }),
    beat('cymbal', `x${'-'.repeat(63)}`, 0.5, { gain: 0.3 }),
  ],
};

/** Meadows and woods. */
const valley: Piece = {
  tempo: 100,
  harmony: 'G | F | C | G | G | F | C | D | Em | C | G | D | Em | C | Am D | G | G | F | C | G',
  room: 0.4,
  parts: [
    tune(
      flute,
      `D5:1 G5:1.5 A5:.5 B5:1 | A5:1 F5 C5:2 | E5:1 G5 E5:.5 D5 C5:1 | D5:3 -:1 | D5:1 G5:1.5 A5:.5 B5:1 | C6:1 A5 F5:2 |
       G5:1 E5 C5 E5 | F#5:2 A5 | B5:1.5 A5:.5 G5:1 E5 | G5:1.5 E5:.5 C5:2 | D5:1 G5 B5 G5 | A5:3 -:1 |
       B5:1.5 A5:.5 G5:1 E5 | G5:1 E5 C5 G5 | A5:1 E5 F#5 A5 | G5:4`,
      { gain: 0.48, pan: 0.2, echo: 0.45 },
    ),
    figure(marimba, '0212', 0.5, { gain: 0.42, pan: -0.35, around: 'D4' }),
    figure(harp, '0-2-', 0.5, { gain: 0.4, pan: 0.3, around: 'B4' }),
    ground(pizzicato, '1-5-', 1, { gain: 0.7, around: 'G2' }),
    pad(strings, { gain: 0.2, around: 'G3' }),
    beat('shaker', 'o-xo', 0.5, { gain: 0.6, pan: -0.2 }),
    beat('tom', 'x-----o-', 0.5, { gain: 0.16, echo: 0.5 }),
  ],
};

/** Caves and mines, with dripping water. */
const cave: Piece = {
  tempo: 66,
  harmony: 'Am | F | Dm | E | Am | C | Dm | E | F | G | Am | E | F | Dm | E | Am',
  room: 0.95,
  tail: 5,
  parts: [
    tune(
      celesta,
      `E5:1 -:1 A5:1 -:1 | C5:2 F5:1 -:1 | D5:1 F5 A5:2 | G#5:2 -:2 | E5:1 -:1 C6:1 B5 | G5:3 -:1 | F5:1 D5 A4:2 | B4:3 -:1 |
       A5:1.5 G5:.5 F5:2 | B5:1.5 A5:.5 G5:2 | C6:1 B5 A5 E5 | G#5:4 | A5:1 F5 C5:2 | D5:1 F5 D5:2 | B4:1 E5 G#5:2 | A5:4`,
      { gain: 0.45, pan: 0.25, echo: 0.9 },
    ),
    figure(harp, '0---2---', 0.5, { gain: 0.35, pan: -0.4, around: 'A4', echo: 0.8 }),
    pad(strings, { gain: 0.32, around: 'A3' }),
    ground(bass, '1-------', 0.5, { gain: 0.6, around: 'A1' }),
    beat('taiko', 'o---------------', 0.5, { gain: 0.22, echo: 0.9 }),
  ],
};

/** Snow and ice. */
const frost: Piece = {
  tempo: 78,
  meter: 3,
  harmony:
    'Bm | G | D | A | Bm | G | Em | F#m | G | A | D | Bm | G | Em | F#7 | Bm | Bm | G | D | A | G | Em | F#7 | Bm',
  room: 0.8,
  tail: 4,
  parts: [
    tune(
      celesta,
      `F#5:1 D5 B4 | D5:2 B4:1 | A4:1 D5 F#5 | E5:3 | F#5:1 D5 B5 | B5:2 G5:1 | G5:1 E5 B4 | C#5:3 |
       D5:1 G5 B5 | C#6:2 A5:1 | A5:1 F#5 D5 | F#5:3 | B5:1 G5 D5 | G5:1 E5 B4 | C#5:1 E5 A#5 | B5:3`,
      { gain: 0.6, pan: 0.1, echo: 0.7 },
    ),
    tune(flute, 'F#5:3 | D5:3 | D5:2 F#5:1 | E5:3 | G5:2 D5:1 | E5:2 G5:1 | F#5:2 C#5:1 | B4:3', {
      from: 16,
      gain: 0.4,
      echo: 0.7,
    }),
    figure(harp, '012', 1, { gain: 0.4, pan: -0.3, around: 'F#4' }),
    pad(strings, { gain: 0.28, around: 'B3' }),
    ground(bass, '1--', 1, { gain: 0.5, around: 'B1' }),
  ],
};

/** Deserts and ruins. */
const desert: Piece = {
  tempo: 98,
  harmony: 'E | E | F | E | Am | G | F | E | E | F | Dm | E | Am | F | Dm E | E',
  room: 0.4,
  parts: [
    tune(
      pizzicato,
      `E5:1 F5:.5 G#5 A5:1 B5 | C6:.5 B5 A5 G#5 F5:1 E5 | F5:1 A5 C6:.5 A5 F5:1 | G#5:1.5 F5:.5 E5:2 |
       A5:1 B5:.5 C6 E6:1 C6 | B5:.5 A5 G5:1 D5:2 | C6:.5 B5 A5:1 F5 A5 | G#5:3 -:1 |
       B5:1 C6:.5 B5 A5 G#5 F5:1 | A5:1 C6 A5:2 | F5:1 A5 D6:.5 C6 A5:1 | G#5:1 B5 E5:2 |
       C6:1 B5:.5 A5 E5:1 A5 | F5:1 A5 C6:2 | D6:1 A5 G#5 B5 | E5:4`,
      { gain: 0.7, pan: 0.15, echo: 0.35, power: 1 },
    ),
    pad(strings, { gain: 0.22, around: 'E3' }),
    ground(bass, '1--5-1--', 0.5, { gain: 0.5, around: 'E2' }),
    beat('tom', 'x--x--x-', 0.5, { gain: 0.3, pan: -0.2 }),
    beat('taiko', 'x-------', 0.5, { gain: 0.25 }),
    beat('shaker', 'xoxoxoxx', 0.5, { gain: 0.55, pan: 0.35 }),
  ],
};

/** Dreamlike places: slow and light. */
const dream: Piece = {
  tempo: 64,
  harmony: 'Fmaj7 | G/F | Em7 | Am | Fmaj7 | G/F | C | C | Dm7 | G | Em7 | Am | Fmaj7 | Gsus4 G | C | C',
  room: 0.95,
  tail: 5,
  parts: [
    tune(
      flute,
      `A5:2 E5 | G5:1 B5 D5:2 | B5:2 G5:1 E5 | C5:4 | C6:1 A5 E5:2 | D5:1 G5 B5:2 | G5:3 E5:1 | C5:4 |
       F5:1 A5 C6:2 | B5:2 G5 | G5:1 B5 E5:2 | A5:4 | E5:1 A5 C6:2 | C6:2 B5 | G5:2 E5 | C5:4`,
      { gain: 0.38, echo: 0.9 },
    ),
    figure(celesta, '0231', 0.5, { gain: 0.38, pan: 0.4, around: 'E5', echo: 0.8 }),
    figure(harp, '01234321', 0.5, { gain: 0.32, pan: -0.4, around: 'G3' }),
    pad(choir, { gain: 0.35, around: 'C4', echo: 0.8 }),
    pad(strings, { gain: 0.25, around: 'G3' }),
    ground(bass, '1-------', 0.5, { gain: 0.5, around: 'F2' }),
  ],
};

/** Volcanoes and burning places. */
const fire: Piece = {
  tempo: 116,
  harmony: 'Cm | Cm | Ab | Bb | Cm | Eb | Fm | G | Cm | Ab | Eb | Bb | Fm | G | Cm | Cm',
  room: 0.45,
  parts: [
    tune(
      horn,
      `C4:2 G4 | Eb4:1 F4 G4:2 | C5:1.5 Bb4:.5 Ab4:2 | Bb4:1 F4 D4:2 | Eb4:1 G4 C5:2 | Bb4:1 G4 Eb4:2 | Ab4:1 G4 F4 C5 | B4:3 -:1 |
       C5:1.5 D5:.5 Eb5:2 | C5:1 Ab4 Eb4:2 | G4:1 Bb4 Eb5:2 | D5:1.5 C5:.5 Bb4:2 | C5:1 Ab4 F4 Ab4 | G4:1 B4 D5:2 | Eb5:1 D5 C5:2 | C5:4`,
      { gain: 0.5, pan: -0.1, echo: 0.45 },
    ),
    figure(spiccato, '0-01-012', 0.5, { gain: 0.45, pan: 0.3, around: 'G3', power: 0.8 }),
    pad(strings, { gain: 0.3, around: 'C4' }),
    ground(bass, '1-11-1-1', 0.5, { gain: 0.55, around: 'C2' }),
    beat('taiko', 'x--x--x-x--x--xx', 0.5, { gain: 0.42, echo: 0.4 }),
    beat('anvil', '----x---', 0.5, { gain: 0.2, pan: 0.45, echo: 0.6 }),
  ],
};

/** Dark halls: low and slow. */
const abyss: Piece = {
  tempo: 58,
  harmony: 'Dm | Eb | Dm | Cm | Dm | Gm | Eb | Dm | Gm | Dm | Eb | Dm',
  room: 1,
  tail: 6,
  parts: [
    tune(bell, 'D5:4 | -:2 G4 | -:4 | Eb5:4 | -:4 | D5:2 Bb4 | -:4 | A4:4 | -:4 | D5:4 | Bb4:4 | D5:4', {
      gain: 0.5,
      pan: 0.3,
      echo: 0.9,
      octave: -1,
    }),
    pad(choir, { gain: 0.5, around: 'D3', echo: 0.9 }),
    pad(strings, { gain: 0.4, around: 'A3' }),
    figure(harp, '0-------', 0.5, { gain: 0.4, pan: -0.4, around: 'D4', echo: 0.9 }),
    ground(bass, '1-------', 0.5, { gain: 0.7, around: 'D2' }),
    beat('taiko', 'o---o-----------', 0.5, { gain: 0.35, echo: 0.8 }),
  ],
};

/** Shops. */
const shop: Piece = {
  tempo: 118,
  harmony: 'F | Dm7 | Gm7 | C7 | F | Dm7 | Gm7 C7 | F | Bb | C | Am7 | Dm7 | Gm7 | C7 | F | F',
  room: 0.3,
  parts: [
    tune(
      pizzicato,
      `C5:1 A4:.5 C5 F5:1 A5 | F5:1 D5 A4:2 | Bb4:.5 C5 D5 F5 G5:1 D5 | E5:1 C5 -:2 | C5:1 A4:.5 C5 F5:1 A5 | D6:1 C6:.5 A5 F5:1 D5 |
       Bb5:1 G5 E5 G5 | F5:2 -:2 | D5:.5 F5 Bb5:1 F5 D5 | E5:.5 G5 C6:1 G5 E5 | C5:1 E5:.5 G5 A5:1 E5 | F5:1 D5 A5:2 |
       G5:1 Bb5 D5 F5 | E5:1 G5 Bb5 C5 | A5:1 F5 C5:.5 D5 E5:1 | F5:2 -:2`,
      { gain: 0.8, pan: 0.2, power: 1 },
    ),
    figure(marimba, '-1-2', 0.5, { gain: 0.9, pan: -0.3, around: 'A4' }),
    ground(pizzicato, '1-5-', 1, { gain: 0.8, around: 'F2', power: 0.9 }),
    figure(celesta, '2-------', 0.5, { gain: 0.6, pan: 0.4, around: 'F5' }),
    beat('shaker', '-x-o', 0.5, { gain: 0.7, pan: 0.3 }),
  ],
};

/** Summons. */
const wish: Piece = {
  tempo: 92,
  harmony: 'E | C#m | A | B | E | C#m | F#m | B | A | B | G#m | C#m | A | B | E | E',
  room: 0.8,
  tail: 4,
  parts: [
    tune(
      celesta,
      `B5:1 E6 G#5 B5 | C#6:1.5 B5:.5 G#5:2 | A5:1 C#6 E5 A5 | F#5:2 B5 | B5:1 E6 G#5 B5 | E6:1.5 C#6:.5 G#5:2 | A5:1 F#5 C#6 A5 | B5:4 |
       C#6:1.5 B5:.5 A5:2 | D#6:1.5 C#6:.5 B5:2 | B5:1 G#5 D#5 G#5 | E5:1 G#5 C#6:2 | C#6:1 A5 E5 A5 | B5:1 D#6 F#6:2 | E6:2 B5 | E6:4`,
      { gain: 0.5, pan: 0.15, echo: 0.7 },
    ),
    figure(harp, '01234567', 0.25, { gain: 0.3, pan: -0.35, around: 'E4', echo: 0.6 }),
    pad(choir, { gain: 0.35, around: 'B3', echo: 0.8 }),
    pad(strings, { gain: 0.28, around: 'E4' }),
    ground(bass, '1---5---', 0.5, { gain: 0.5, around: 'E2' }),
  ],
};

/** Rankings and equipment. */
const march: Piece = {
  tempo: 104,
  harmony: 'C | F | C | G | Am | F | Dm G | C | F | G | Em | Am | F | G | C | C',
  room: 0.4,
  parts: [
    tune(
      horn,
      `G4:1 C5:1.5 D5:.5 E5:1 | C5:1 A4 F4:2 | G4:1 C5 E5:.5 D5 C5:1 | D5:2 B4:1 G4 | C5:1 E5 A5:1.5 G5:.5 | F5:1 C5 A4:2 |
       D5:1 F5 B4 D5 | C5:3 -:1 | A4:1 C5 F5:2 | B4:1 D5 G5:2 | E5:1.5 D5:.5 B4:1 G4 | A4:2 E5 | F5:1 E5 C5 A4 | B4:1 D5 G4:2 | C5:2 E5 | C5:4`,
      { gain: 0.48, pan: 0.1, echo: 0.4 },
    ),
    figure(spiccato, '0-1-2-1-', 0.5, { gain: 0.4, pan: -0.3, around: 'E4', power: 0.7 }),
    pad(strings, { gain: 0.25, around: 'G3' }),
    ground(pizzicato, '1-5-', 1, { gain: 0.85, around: 'C2', power: 0.9 }),
    beat('snare', 'o-oox-o-', 0.5, { gain: 0.4, echo: 0.4 }),
    beat('taiko', 'x-------', 0.5, { gain: 0.25 }),
    beat('anvil', '--x---x-', 0.5, { gain: 0.18, pan: -0.5, echo: 0.5 }),
  ],
};

/** Homes. */
const home: Piece = {
  tempo: 92,
  meter: 3,
  harmony: 'A | F#m7 | D | E | A | F#m7 | Bm7 E | A | D | E | C#m7 | F#m7 | D | Bm7 | E7 | A | D | E | A | A',
  room: 0.35,
  parts: [
    tune(
      harp,
      `C#5:1 E5 A5 | A5:1.5 G#5:.5 E5:1 | F#5:1 A5 D5 | E5:2 B4:1 | C#5:1 E5 A5 | C#6:1.5 B5:.5 A5:1 | F#5:1.5 G#5:.5 B5:1 | A5:3 |
       F#5:1 A5 D6 | E6:1.5 D6:.5 B5:1 | B5:1 G#5 E5 | C#5:1 E5 A5 | F#5:1 A5 F#5 | D5:1 F#5 B5 | G#5:1 D5 B4 | C#5:3 |
       F#5:1 A5 D6 | B5:1 G#5 E5 | A5:3 | -:3`,
      { gain: 0.85, pan: 0.1, power: 0.9 },
    ),
    figure(harp, '012', 1, { gain: 0.8, pan: -0.25, around: 'A3' }),
    pad(strings, { gain: 0.25, around: 'E4' }),
    ground(bass, '1--', 1, { gain: 0.8, around: 'A1' }),
  ],
};

/** Boards and games of dice. */
const game: Piece = {
  tempo: 132,
  harmony: 'G | Em | C | D | G | Em | Am7 D7 | G | C | D | Bm | Em | Am7 | D7 | G | G',
  room: 0.3,
  parts: [
    tune(
      marimba,
      `D5:.5 G5 B5:1 A5:.5 G5 D5:1 | E5:.5 G5 B5:1 G5:2 | C5:.5 E5 G5 E5 C6:1 G5 | A5:1 F#5 D5:2 | D5:.5 G5 B5:1 A5:.5 G5 D6:1 |
       B5:1 G5 E5:2 | C6:1 A5 F#5 A5 | G5:2 -:2 | E5:.5 G5 C6:1 G5 E5 | F#5:.5 A5 D6:1 A5 F#5 | D6:1 B5 F#5 B5 | G5:1 E5 B5:2 |
       C6:.5 B5 A5 G5 E5:1 A5 | F#5:.5 G5 A5 C6 D6:1 C6 | B5:1 D6 G5 B5 | G5:2 -:2`,
      { gain: 0.75, pan: 0.1, power: 0.9 },
    ),
    figure(pizzicato, '-1-2', 0.5, { gain: 1, pan: -0.35, around: 'B4' }),
    ground(pizzicato, '1-5-', 1, { gain: 0.9, around: 'G2', power: 0.9 }),
    pad(strings, { gain: 0.2, around: 'G4' }),
    beat('shaker', 'xoxx', 0.5, { gain: 0.7, pan: 0.35 }),
    beat('tom', 'x---o-o-', 0.5, { gain: 0.16, pan: -0.2 }),
  ],
};

/**
 * One level for all pieces here, in the decibels below full scale that `loudness` in the kit
 * returns: the mean over both ears of the loudest 0.4 seconds, with low tones filtered first. -19
 * stands for an effective value of 10 ** (-19 / 20), about 0.112 of full scale. Given this target,
 * `master` would raise a mix measured at -25 by 6 decibels, a factor of about 2, and press peaks
 * beyond 0.7 together below 0.89. A higher number thus means louder music but also flatter peaks.
 * It concerns the whole mix; the balance between parts is left to their `gain`.
 */
const LOUDNESS = -19;
/**
 * Changes come last in the spread, so they win over the score's own fields, and what they leave
 * out stays. They reach the parts because these read tempo, meter and transposition from the piece
 * handed to `perform`, not from the score they stand in. With `{ transpose: 2, tempo: 84 }` the 80
 * beats of `login` take 57.1 seconds instead of 63.2, before the tail, and A4 sounds at 493.9 Hz
 * instead of 440; drums keep their pitch. Don't change `meter` this way on a score with tunes: its
 * bars would no longer be full, and `melody` throws.
 */
const piece = (score: Piece, changes: Partial<Piece> = {}): Recording => ({
  // Nothing is synthesized until this is called; loading the table only creates objects and
  // closures. A misspelt tone or chord, or a bar that isn't full, therefore throws here and not at
  // import, so an edited score needs one run to be checked. `perform` keeps finished tones only
  // for the part in hand, so each call costs the full synthesis again. The spread makes a fresh
  // object each time and leaves `score` as it is, though `parts` holds the same functions in all
  // variants. That works because they keep no notes between runs: each run builds its own list.
  make: () => perform({ ...score, ...changes }),
  loudness: LOUDNESS,
});

/**
 * Made once and used under three names below, which thus hold the same object; three calls of
 * `piece(city)` would give three, each with its own `make`. A name that needs another tempo or
 * pitch must get its own call. The 24 bars of harmony set the length: 96 beats at 84 a minute are
 * 68.6 seconds, with the default tail of 3 about 71.6. The flute has the first 16 bars; the
 * celesta, with `from: 16`, enters at beat 64, after 45.7 seconds. If the harmony grows, harp,
 * strings and bass follow, but the tunes don't.
 */
const inTheCity = piece(city);
/**
 * The variants below start from `battle` again and not from this recording, because a recording
 * has no tempo or transposition left to alter. The 32 bars are 128 beats, at 138 a minute 55.7
 * seconds, plus 3 of tail. Drum patterns repeat by their own length, not by bars: the cymbal's 64
 * signs of half a beat last 32 beats, so it strikes at beats 0, 32, 64 and 96. A pattern whose
 * length doesn't fit the bars would drift against them. The snare, with `from: 8`, starts its
 * pattern at beat 32, about 13.9 seconds in.
 */
const inBattle = piece(battle);

/**
 * The keys are the names other code can ask for, so a rename here has to be made there too.
 * Numeric keys are strings at run time and come first in ascending order: listing the table gives
 * 11, 13, 14 and then the others as written. `satisfies` checks that every value is a recording
 * but keeps the exact keys in the type, so a misspelt name can be caught at compile time, which an
 * annotation as `Record<string, Recording>` would let pass. As an example of a variant, 14 turns
 * the first horn tone of `fire` from key 60 into 62, and its 64 beats shrink from 33.1 to 31
 * seconds.
 */
export default {
  denglu: piece(login),
  jiemian31: piece(login, { transpose: 2, tempo: 84 }),
  13: inTheCity,
  xs_zhuchengjiemian: inTheCity,
  ditu_city: inTheCity,
  ditu_valley: piece(valley),
  ditu_cave: piece(cave),
  ditu_frost: piece(frost),
  ditu_desert: piece(desert),
  ditu_dream: piece(dream),
  ditu_fire: piece(fire),
  ditu_abyss: piece(abyss),
  ditu_boss: inBattle,
  11: piece(battle, { transpose: -2, tempo: 128 }),
  14: piece(fire, { transpose: 2, tempo: 124 }),
  heiwu: piece(abyss, { transpose: -2 }),

  jiemian1: piece(cave, { transpose: 3, tempo: 74 }),
  jiemian2: piece(shop),
  jiemian3: piece(march),
  jiemian4: piece(shop, { transpose: 2, tempo: 126 }),
  jiemian5: piece(wish),
  jiemian6: piece(wish, { transpose: 3, tempo: 108 }),
  jiemian7: piece(march, { transpose: -2, tempo: 96 }),
  jiemian8: piece(dream, { transpose: 2, tempo: 70 }),
  jiemian9: piece(valley, { transpose: -2, tempo: 108 }),
  jiemian10: piece(abyss, { transpose: 2, tempo: 62 }),
  jiemian11: piece(frost, { transpose: 3, tempo: 84 }),
  jiemian12: piece(home, { transpose: 1, tempo: 100 }),
  jiemian14: piece(fire, { transpose: -1 }),
  jiemian15: piece(battle, { transpose: 2, tempo: 144 }),
  jiemian18: piece(game),
  jiemian19: piece(game, { transpose: 3, tempo: 120 }),
  jiemian20: piece(game, { transpose: -2, tempo: 124 }),
  jiemian21: piece(home),
  jiemian22: piece(cave, { transpose: -2 }),
  jiemian32: piece(battle, { transpose: -1, tempo: 132 }),
  xs_huodongjiemian: piece(wish, { transpose: -2 }),
  a1: piece(shop, { transpose: -2 }),
} satisfies Record<string, Recording>;
