import { CHILD, MAN, Mix, type Recording, speak, type Voice, WOMAN } from './kit';

/** Voices of the game's people. They speak no language that anybody knows, so that every player hears the same. */

type Line = readonly [text: string, tune: readonly [number, number], pace?: number];

/** By mood: calm, glad, fighting, tired. */
const MOODS: readonly Line[] = [
  ['ha-lo mi-na re', [2, -2]],
  ['la-li-la ha', [1, 6], 0.15],
  ['ya-ha', [3, 7], 0.2],
  ['hu-ma no', [0, -5], 0.24],
];

/** What hosts of shops say when they open and when somebody touches them. */
const GREETINGS: readonly (readonly [tap: Line, opening: Line])[] = [
  [
    ['o-la', [1, 5]],
    ['ha-lo la-mi-no re', [3, -2]],
  ],
  [
    ['me-ne-ma', [4, 0]],
    ['ma-lo hi-na', [2, 4]],
  ],
  [
    ['no-li', [5, 1], 0.2],
    ['su-la mi-ra-no', [2, -3]],
  ],
];

/** Answers of the newcomer's guide, by number. */
const GUIDE: readonly Line[] = [
  ['ha-lo', [2, 5]],
  ['me-lo na-ri', [3, 0]],
  ['la-no', [0, 4]],
  ['hi-na mo-re-la', [3, -3]],
  ['no-li-ma', [5, 1]],
  ['ta-ra-na', [1, 6]],
  ['mi-no he-la', [2, -1]],
  ['so-la ri', [0, 3]],
  ['ya-na', [4, 7]],
  ['lo-ri-me na', [3, -2]],
  ['ha-ha-ha', [4, 0]],
  ['na-mi lo-re', [2, -3]],
];

const say = (voice: Voice, [text, tune, pace = 0.17]: Line): Recording => ({
  make: () => {
    const words = speak(voice, text, { tune, pace });
    return new Mix(words.length / 32_000 + 0.6).add(words, 0.01, { echo: 0.25 }).finish(0.2);
  },
  loudness: -18,
});

const all = (name: (i: number) => string, voice: Voice, lines: readonly Line[]): [string, Recording][] =>
  lines.map((line, i) => [name(i + 1), say(voice, line)]);

export default Object.fromEntries([
  ...all((i) => `v1_${i}`, MAN, MOODS),
  ...all((i) => `v2_${i}`, WOMAN, MOODS),
  ...all((i) => `v0_${i}`, CHILD, MOODS),
  ...all((i) => `nan_${i}`, MAN, GUIDE),
  ...all((i) => `nv_${i}`, WOMAN, GUIDE),
  ...Array.from({ length: 10 }, (_, i) => {
    const [tap, opening] = GREETINGS[i % GREETINGS.length]!;
    const voice = { ...WOMAN, pitch: WOMAN.pitch + 12 * i };
    return [
      [`hd_${i + 1}a`, say(voice, tap)],
      [`hd_${i + 1}b`, say(voice, opening)],
    ] as [string, Recording][];
  }).flat(),
]) as Record<string, Recording>;
