/*
 * Composes the game's effects from synthesised notes, noise and drum strokes and exports them as
 * one table of recordings by id. Each entry hands `build` a function that lists its layers, so
 * nearly all the synthesis waits until `make()` is called; `blade` alone is computed on loading. A
 * layer is a sound with its start in seconds, gain and pan. The numbers after the function are
 * loudness in decibels, room and echo. `run` and `coins` answer lists of layers and have to be
 * spread among others, whereas a single sound needs its own brackets.
 */
import {
  bell,
  celesta,
  dice,
  draw,
  drums,
  harp,
  horn,
  type Mono,
  marimba,
  type Recording,
  strings,
  whoosh,
} from './kit';
import { build, burst, ELEMENTS, type Layer, note, ring, run } from './kit/layers';

/** Sounds of buttons, finds, steps, blows and magic. */

const coins = (count: number): Layer[] => {
  // The count is also the seed, so the same number of coins falls the same way each time. Every
  // coin draws four numbers in a fixed order: pitch (2600 to 3500), power, delay and pan; another
  // draw in between would change all that follow. The delay stays below 0.02 s while coins lie
  // 0.055 s apart, so they keep their order.
  const chance = dice(count);
  return Array.from({ length: count }, (_, i) => [
    ring(2600 + 900 * chance(), 0.35, 0.5 + 0.4 * chance()),
    i * 0.055 + 0.02 * chance(),
    1,
    chance() - 0.5,
  ]);
};

/**
 * Computed once and shared by all the attacks, which works because `Mix.add` only reads the
 * samples. The ring enters at 0.09 s, just before the whoosh is loudest at half of its 0.2 s.
 */
const blade: Layer[] = [[whoosh(0.2, 900, 3800, 0.7, 0.5)], [ring(2100, 0.3, 0.35), 0.09]];
/**
 * Two knocks of noise come 5 ms before the body of the drum. All three layers grow in proportion
 * to `power`, so it leaves the balance between them as it is.
 */
const blow = (power: number): Layer[] => [
  [drums.tom(power), 0.02, 0.9],
  [burst(420, 0.12, power), 0.015],
  [burst(2100, 0.05, power * 0.6), 0.015],
];

/** As tables number them, from 1. */
const ORDER = ['fire', 'water', 'thunder', 'wind', 'earth', 'grass', 'light', 'dark'] as const;

/** Half a minute of steps: it plays once, however long the way is. */
function steps(ground: () => Mono): Recording {
  // The last of the 75 steps starts at about 74 * 0.4 = 29.6 s. `burst` gives the same samples for
  // the same arguments, so what keeps the steps from sounding mechanical is the chance in time (up
  // to 12 ms late) and gain (0.75 to 1), besides the feet alternating left and right.
  const chance = dice(9);
  return build(
    () =>
      Array.from({ length: 75 }, (_, i) => [
        ground(),
        i * 0.4 + 0.012 * chance(),
        0.75 + 0.25 * chance(),
        i % 2 ? 0.12 : -0.12,
      ]),
    -27,
    0.1,
    0.05,
  );
}

/**
 * Short and quiet, from -25 to -22 dB, and all in the default small room, so that frequent clicks
 * leave little tail behind.
 */
const buttons = {
  ui1: build(() => [[note(marimba, 'A5', 0.7)], [burst(2400, 0.02, 0.3)]], -24),
  ui2: build(() => [[whoosh(0.22, 700, 2400, 0.35)], ...run(celesta, 'G5 C6', 0.07, 0.6)], -22),
  ui4: build(() => [[note(marimba, 'E5', 0.7)], [note(marimba, 'B5', 0.5), 0.05]], -23),
  ui5: build(() => [[note(marimba, 'G5', 0.7)], [burst(1800, 0.02, 0.3)]], -24),
  ui6: build(() => [[note(marimba, 'D5', 0.8)], [burst(2100, 0.018, 0.35)]], -24),
  ui8: build(() => [[whoosh(0.18, 900, 2600, 0.25)], ...run(harp, 'E5 B5', 0.06, 0.6)], -22),
  ui12: build(() => [[drums.tom(0.6)], [note(marimba, 'C5', 0.8), 0.02], [burst(900, 0.05, 0.5)]], -22),
  ui15: build(() => [[note(celesta, 'E6', 0.7)], [ring(3400, 0.12, 0.2)]], -24),
  ui29: build(() => [[whoosh(0.16, 1800, 3400, 0.5, 0.5)], [burst(3000, 0.05, 0.3), 0.1]], -25),
};

/**
 * Louder than the buttons and in larger rooms, 0.35 to 0.6, which also lengthens the tail that
 * `build` leaves. Where a run is mapped to start later, only sound and time are kept, so its notes
 * move to the middle instead of spreading over left and right. In `tanxian_1` the comparison with
 * 0.48 picks the long last note: if its time in the list changes, the comparison must change too.
 */
const joys = {
  ui19: build(
    () => [...run(harp, 'E5 G#5 B5 E6 G#6 B6', 0.06, 0.7), [note(bell, 'E5', 0.5), 0.38], [drums.cymbal(0.4), 0.36]],
    -18,
    0.6,
  ),
  ui25: build(() => run(celesta, 'E5 B5 E6', 0.07, 0.7), -20, 0.5),
  ui31: build(() => [...run(celesta, 'E5 G#5 B5 E6', 0.065, 0.7), [note(harp, 'B6', 0.6), 0.28]], -19, 0.5),
  ui32: build(
    () => [
      [whoosh(0.5, 500, 3200, 0.6, 0.8)],
      ...run(harp, 'A4 C#5 E5 A5 C#6', 0.06, 0.7).map(([s, at = 0]): Layer => [s, at + 0.35]),
    ],
    -18,
    0.6,
  ),
  ui33: build(
    () => [
      [note(horn, 'A4', 0.6, 0.5)],
      [note(horn, 'E5', 0.6, 0.7), 0.16],
      [drums.cymbal(0.6), 0.16],
      [note(celesta, 'A6', 0.5), 0.3],
    ],
    -17,
    0.6,
  ),
  ui20: build(() => run(marimba, 'G5 B5 D6 G6', 0.075, 0.8), -19, 0.4),
  ui21: build(() => [...run(harp, 'C5 E5 G5', 0.05, 0.7), [note(celesta, 'C6', 0.7), 0.16]], -20, 0.4),
  ui22: build(() => [...run(harp, 'D5 F#5 A5 D6', 0.06, 0.7), [whoosh(0.4, 600, 2600, 0.3, 0.7)]], -19, 0.4),
  ui23: build(() => [...run(harp, 'D5 A5 D6 F#6', 0.06, 0.7), [note(horn, 'D4', 0.4, 0.5), 0.2]], -19, 0.45),
  ui24: build(
    () => [...run(harp, 'D5 F#5 A5 D6 F#6 A6', 0.05, 0.7), [note(bell, 'D5', 0.45), 0.3], [drums.cymbal(0.35), 0.3]],
    -18,
    0.55,
  ),
  ui26: build(() => run(celesta, 'C6 E6 G6', 0.05, 0.6), -21, 0.35),
  ui27: build(
    () => [
      [note(horn, 'G4', 0.6, 0.2)],
      [note(horn, 'C5', 0.7, 0.8), 0.18],
      [note(horn, 'E5', 0.6, 0.8), 0.18],
      [drums.taiko(0.8), 0.18],
      ...run(celesta, 'C6 E6 G6 C7', 0.06, 0.6).map(([s, at = 0]): Layer => [s, at + 0.25]),
    ],
    -17,
    0.5,
  ),
  ui28: build(() => [[ring(3100, 0.3, 0.6)], [note(celesta, 'B6', 0.7), 0.05], [burst(1500, 0.03, 0.5)]], -20, 0.4),
  ui30: build(
    () => [
      [whoosh(0.18, 1200, 3200, 0.5, 0.6)],
      ...run(celesta, 'G5 D6', 0.06, 0.7).map(([s, at = 0]): Layer => [s, at + 0.14]),
    ],
    -20,
    0.4,
  ),
  tanxian_1: build(
    () => [
      ...[
        ['C5', 0],
        ['C5', 0.16],
        ['C5', 0.32],
        ['G5', 0.48],
      ].map(([name, at]): Layer => [note(horn, name as string, 0.7, at === 0.48 ? 1 : 0.12), at as number]),
      [note(horn, 'E5', 0.6, 1), 0.48],
      [note(strings, 'C4', 0.5, 1), 0.48],
      [drums.taiko(0.9), 0.48],
      [drums.cymbal(0.8), 0.48],
    ],
    -16,
    0.5,
  ),
  tanxian_2: build(
    () => [
      [note(strings, 'E4', 0.5, 0.6)],
      [note(strings, 'C4', 0.5, 0.6), 0.5],
      [note(strings, 'A3', 0.5, 1.2), 1],
      [drums.taiko(0.5), 1],
    ],
    -18,
    0.6,
  ),
};

/** The better the find, the richer it rings. */
const finds = Object.fromEntries(
  [1, 2, 3, 4, 5, 6, 7].map((quality) => [
    `baozb_${quality}`,
    build(
      () => [
        ...coins(1 + quality),
        ...run(celesta, ['G5', 'C6', 'E6', 'G6', 'C7'].slice(0, Math.max(1, quality - 2)).join(' '), 0.07, 0.6).map(
          ([sound, at = 0]): Layer => [sound, at + 0.1],
        ),
        ...(quality > 5 ? [[note(bell, 'C5', 0.5), 0.3] as Layer] : []),
      ],
      -19 + 0.3 * quality,
      0.4,
    ),
  ]),
);

/**
 * The three drops of `dz2` are sine waves whose pitch climbs as f * (1 + 12t), the slope of the
 * phase: 500 reaches 980 after 0.08 s. The second sine is their envelope, zero at both ends so
 * that nothing clicks; its 0.08 must equal the length given to `draw`.
 */
const actions = {
  dz1: build(() => [[whoosh(0.32, 500, 2800, 0.8, 0.35)]], -21),
  dz2: build(
    () => [
      [burst(900, 0.05, 0.5)],
      ...[500, 640, 800].map(
        (f, i): Layer => [
          draw(0.08, (t) => 0.5 * Math.sin(2 * Math.PI * f * (1 + 6 * t) * t) * Math.sin((Math.PI * t) / 0.08)),
          0.06 + 0.09 * i,
        ],
      ),
    ],
    -21,
  ),
  dz3: build(() => [[whoosh(0.6, 2600, 500, 0.5, 0.6)], ...run(celesta, 'E6 B5 G5', 0.08, 0.5)], -21, 0.6),
  dz4: build(() => [[burst(140, 0.7, 0.9)], [burst(600, 0.4, 0.4), 0.1], [drums.taiko(0.7), 0.5]], -21, 0.5),
  dz5: build(() => [[note(horn, 'D4', 0.7, 0.3)], [note(horn, 'A4', 0.7, 0.6), 0.3]], -19, 0.5),
  dz6: build(() => [[ring(1500, 0.4, 0.5)], [ring(1800, 0.4, 0.4), 0.09], [ring(1350, 0.5, 0.4), 0.2]], -21),
  dz7: build(() => run(harp, 'A5 E6', 0.06, 0.6), -21, 0.5),
  dz8: build(() => [[burst(700, 0.1, 0.8)], [drums.tom(0.7), 0.03]], -20),
  dz9: build(() => [[whoosh(0.25, 2600, 900, 0.6, 0.3)], [burst(500, 0.1, 0.5), 0.18]], -21),
  dz10: build(() => [[burst(1300, 0.07, 0.5)], [burst(2200, 0.06, 0.4), 0.07], [note(marimba, 'G5', 0.6), 0.09]], -22),
  dz11: build(() => [...run(marimba, 'B5 E6', 0.07, 0.8), [drums.tom(0.4)]], -20),
  dz12: build(() => coins(3), -21),
  dz13: build(() => [[burst(1600, 0.04, 0.5)], [note(marimba, 'E6', 0.7), 0.03]], -22),
  dz14: build(() => [...run(harp, 'F5 A5 C6 F6', 0.06, 0.7), [note(celesta, 'A6', 0.6), 0.28]], -18, 0.5),
  dz15: build(
    () => [[note(marimba, 'E5', 0.7)], [note(marimba, 'Bb4', 0.8), 0.14], [burst(300, 0.2, 0.4), 0.14]],
    -20,
    0.3,
  ),
  xiaotou1: build(() => run(marimba, 'C5 Eb5 F#5 A5 F#5', 0.08, 0.8), -20),
  xiaotou2: build(() => [[whoosh(0.4, 700, 3000, 0.6, 0.4)], ...run(marimba, 'A5 F#5 Eb5', 0.07, 0.7)], -20),
};

/**
 * Attacks are numbered by position in `ORDER`, from `attack_1` for fire to `attack_8` for dark, so
 * reordering that list gives the ids other sounds; magic goes by name. In an attack the element
 * follows the blade by 0.08 s at 0.35 of its gain, with its pan kept. An element missing from
 * `ELEMENTS` would fail only in `make()`, not on loading.
 */
const blows = {
  hit: build(() => blow(0.9), -23, 0.15),
  ...Object.fromEntries(
    ORDER.flatMap((element, i) => [
      [
        `attack_${i + 1}`,
        build(
          () => [
            ...blade,
            ...ELEMENTS[element]!().map(
              ([sound, at = 0, gain = 1, pan = 0]): Layer => [sound, at + 0.08, gain * 0.35, pan],
            ),
          ],
          -20,
          0.2,
        ),
      ],
      [`magic_${element}`, build(ELEMENTS[element]!, -19, 0.5, 0.35)],
    ]),
  ),
};

/**
 * On equal ids the later spread wins, so ids have to differ between the groups.
 */
export default {
  ...buttons,
  ...joys,
  ...finds,
  ...actions,
  ...blows,
  'new/walk1': steps(() => mixOf([burst(240, 0.11, 0.9), burst(1500, 0.07, 0.22)])),
  'new/walk2': steps(() => mixOf([burst(900, 0.16, 0.5, 0.7), burst(2600, 0.13, 0.4, 0.6)])),
} as Record<string, Recording>;

/**
 * Joins sounds that start together into one, since `steps` places a single sound for each step.
 * The parts themselves stay unchanged.
 */
function mixOf(parts: readonly Mono[]): Mono {
  // As long as the longest part: 0.11 s and 0.07 s give 3520 samples, of which the last 1280 hold
  // the first part alone. An empty list throws here, because the maximum of nothing is -Infinity.
  const sum = new Float32Array(Math.max(...parts.map((part) => part.length)));
  for (const part of parts) for (let i = 0; i < part.length; i++) sum[i]! += part[i]!;
  return sum;
}
