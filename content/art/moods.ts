/** The colours of painted landscapes by the light that lies over them. */

export interface MoodColors {
  /**
   * Gradient stops, each an offset and a colour, with commas between them. The other colours are
   * single `#rrggbb` values, and only those suit `channels` and `blend`.
   */
  sky: string;
  /** Colour of moon or sun and of the light it throws. */
  light: string;
  cloud: string;
  /** Far and near ridges; those between lie between. */
  far: string;
  near: string;
  mist: string;
  /** Windows and lamps. */
  lamp: string;
  /**
   * May be 0, as in `dawn` and `sands`.
   */
  stars: number;
}

/**
 * `satisfies` demands every field of each mood, while `as const` keeps the names from which `Mood`
 * is derived.
 */
export const MOODS = {
  night: {
    sky: '0 #0a1130, .35 #1a2a63, .62 #3f4f96, .8 #7f7cb8, 1 #c69ab0',
    light: '#fff2cf',
    cloud: '#a9b6ee',
    far: '#5f6cab',
    near: '#0b1230',
    mist: '#a8b4e6',
    lamp: '#ffce6b',
    stars: 170,
  },
  dusk: {
    sky: '0 #1d1747, .3 #51306f, .55 #a84a72, .75 #f08a5c, 1 #ffd28a',
    light: '#fff0b8',
    cloud: '#ffb59a',
    far: '#a05a82',
    near: '#1d1030',
    mist: '#ffb88c',
    lamp: '#ffd77a',
    stars: 60,
  },
  dawn: {
    sky: '0 #3b6fb5, .35 #79aee0, .6 #c7dcef, .8 #ffe3bd, 1 #fff0d6',
    light: '#fffbe6',
    cloud: '#ffffff',
    far: '#9dbbd9',
    near: '#2b4a5c',
    mist: '#ffffff',
    lamp: '#ffe6a0',
    stars: 0,
  },
  forest: {
    sky: '0 #06222c, .4 #0f4a4e, .7 #3f8a6c, 1 #b7d88a',
    light: '#f3ffc9',
    cloud: '#9fe0c0',
    far: '#4d9379',
    near: '#051a1b',
    mist: '#a9e6bd',
    lamp: '#d8ff8a',
    stars: 30,
  },
  ember: {
    sky: '0 #160710, .35 #471020, .65 #a32c1c, .85 #f0762a, 1 #ffc65c',
    light: '#ffd98a',
    cloud: '#5b1c1c',
    far: '#7c2a26',
    near: '#12060b',
    mist: '#ff8a3c',
    lamp: '#ffb13c',
    stars: 20,
  },
  frost: {
    sky: '0 #0b1f48, .4 #285a9a, .7 #86bfe2, 1 #eefaff',
    light: '#ffffff',
    cloud: '#dff3ff',
    far: '#9cc6e4',
    near: '#17365c',
    mist: '#ffffff',
    lamp: '#bff2ff',
    stars: 70,
  },
  abyss: {
    sky: '0 #05030f, .4 #1a0b3a, .7 #451a78, 1 #9a3fb0',
    light: '#f0b8ff',
    cloud: '#6a37a8',
    far: '#4a2484',
    near: '#05020d',
    mist: '#a35ad8',
    lamp: '#e69bff',
    stars: 130,
  },
  sands: {
    sky: '0 #2f4f8a, .35 #7d8fb0, .6 #e6b98a, .85 #ffd99a, 1 #ffefc4',
    light: '#fffbe0',
    cloud: '#ffe9c9',
    far: '#d9a06e',
    near: '#5a2f22',
    mist: '#ffdca0',
    lamp: '#ffe08a',
    stars: 0,
  },
} as const satisfies Readonly<Record<string, MoodColors>>;

export type Mood = keyof typeof MOODS;

/**
 * Reads three pairs of hex digits after the `#`, so '#ffb59a' gives 255, 181 and 154. A short form
 * such as '#fff' would end in NaN.
 */
export const channels = (color: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
/** A colour between two. */
export function blend(a: string, b: string, part: number): string {
  // Each channel moves by `part` of its distance: 0 gives `a`, 1 gives `b`, and halfway from
  // '#000000' to '#ffffff' 127.5 rounds to 128, hence '#808080'. Padding keeps a small value such
  // as 5 at two digits, '05'. `part` has to stay within 0 and 1, or a channel can leave the range
  // that two digits hold.
  const [from, to] = [channels(a), channels(b)];
  return `#${from
    .map((value, i) =>
      Math.round(value + (to[i]! - value) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}
