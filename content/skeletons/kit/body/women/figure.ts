import { type Ink, mix, move, outline, oval, type Points, type Tone, tone } from '../../ink';
import { band, type Portrait } from '../kit';

/** The materials of one woman's clothes. */
export function materialsOf(look: Portrait) {
  const skin = look.skin ?? '#f9d4b8';
  const trim = tone(look.trim, { light: '#fff3c4' });
  return {
    skin: tone(skin, { deep: mix(skin, '#b0506a', 0.42), light: '#fff0df' }),
    cloth: tone(look.cloth),
    under: tone(look.under),
    leather: tone(look.leather),
    hair: tone(look.hair),
    gem: tone(look.eyes),
    trim,
    /** An edge of the trim, to be drawn inside of a shape. */
    rim: (points: Points, width = 8) => band(points, trim.line, width + 4) + band(points, trim.base, width),
  };
}
export type Materials = ReturnType<typeof materialsOf>;

/** The near arm holds the weapon; the far hand rests on the heart or on the hip. */
export type Arm = 'weapon' | 'heart' | 'hip';

/** What is drawn over the figure, piece by piece. */
export type Costume = (materials: Materials) => {
  hand: Exclude<Arm, 'weapon'>;
  glove?: Tone;
  hose?: Tone;
  cape(ink: Ink): void;
  leg(ink: Ink, x: number): void;
  torso(ink: Ink): void;
  skirt(ink: Ink): void;
  sleeve(ink: Ink, arm: Arm): void;
};

/** From the chest to the hips, with bare shoulders or closed at the neck. */
export const BODICE =
  '-102 -806 .4, -50 -822, 6 -794 .5, 62 -822, 112 -806 .4, 108 -740, 72 -660, 82 -580, 4 -556, -72 -580, -62 -660, -100 -740';
export const TUNIC =
  '-104 -836 .3, -32 -872 .5, 6 -858, 44 -872 .5, 114 -836 .3, 110 -740, 74 -660, 84 -580, 4 -556, -74 -580, -64 -660, -102 -740';

/** The shadow of a fold that runs from the waist at `x` down to (`to`, `end`). */
export const fold = (ink: Ink, own: Tone, x: number, to: number, end: number, width: number): string =>
  ink.patch(
    outline([
      [x, -590],
      [x + width * 0.4, -470],
      [to + width, end],
      [to - width * 0.5, end],
      [x - width * 0.4, -470],
    ]),
    own.deep,
    0.42,
  );

export function lacing(ink: Ink, x: number, rows: readonly number[], half: number, color: string): void {
  for (const y of rows) {
    ink.stroke(`${x - half} ${y}, ${x + half} ${y + 13}`, color, 1.9);
    ink.stroke(`${x + half} ${y}, ${x - half} ${y + 13}`, color, 1.9);
  }
}

export function pendant(ink: Ink, { gem, rim }: Materials): void {
  ink.shape(outline('6 -836 .6, 26 -800, 6 -756 .7, -14 -800'), gem, {
    shade: 4,
    inside: '<path d="M6-830L20-802L6-794Z" fill="#fff" opacity=".6"/>',
  });
  ink.raw(rim('-42 -868, 6 -842, 54 -868', 5));
}

const FOOT = '37 -180, 22 -76, 62 -32, 74 -6 .4, 40 0, 12 -22 .5, -4 0 .5, -22 0 .5, -22 -76, -40 -180';

/** A laced boot up to the knee. */
export function boots(ink: Ink, { leather, trim, rim }: Materials, x: number): void {
  ink.shape(outline(move(x, `-37 -262 .4, 0 -236, 38 -264 .4, ${FOOT}`)), leather, {
    shade: 6,
    inside: rim(move(x, '-46 -250, 0 -222, 46 -252'), 9),
  });
  lacing(ink, x + 4, [-196, -164, -132, -100], 12, trim.base);
}

/** A boot or greave that reaches over the knee. */
export function highBoot(ink: Ink, own: Tone, cuff: Tone, x: number): void {
  ink.shape(outline(move(x, `-40 -350 .4, 42 -350 .4, 35 -280, ${FOOT}, -34 -280`)), own, { shade: 6 });
  ink.shape(outline(move(x, '-46 -366 .5, 2 -384 .6, 48 -366 .5, 42 -312 .5, 2 -290 .6, -40 -312 .5')), cuff, {
    shade: 4,
  });
}

export function slipper(ink: Ink, own: Tone, x: number): void {
  ink.shape(outline(move(x, '-23 -84 .4, 22 -84 .4, 62 -32, 74 -6 .4, 40 0, 12 -16 .5, -4 0 .5, -22 0 .5')), own, {
    shade: 4,
  });
}

type Rim = Materials['rim'];
/** The outline of a piece of sleeve on each arm, and the line of its edge. */
type Cut = Readonly<Record<Arm, readonly [shape: string, edge: string]>>;

const sleeve = (cut: Cut) => (ink: Ink, arm: Arm, own: Tone, rim: Rim) => {
  const [shape, edge] = cut[arm];
  ink.shape(outline(shape), own, { shade: 7, inside: rim(edge, 9) });
};
const farShoulder = (shape: string, edge: string) => ({ heart: [shape, edge], hip: [shape, edge] }) as const;

export const SLEEVES = {
  puff: sleeve({
    weapon: ['-62 -800 .4, -72 -850, -118 -862, -154 -832, -158 -780, -104 -768', '-168 -792, -108 -784, -56 -788'],
    ...farShoulder('74 -800 .4, 84 -848, 126 -858, 160 -828, 162 -778, 112 -768', '70 -786, 116 -784, 170 -790'),
  }),
  short: sleeve({
    weapon: ['-70 -846 .4, -118 -842, -172 -776 .6, -116 -742 .6, -76 -786', '-176 -786, -112 -750'],
    ...farShoulder('80 -846 .4, 128 -840, 172 -772 .6, 118 -740 .6, 84 -786', '176 -782, 112 -748'),
  }),
  /** A cape over the shoulder, or its plate. */
  mantle: sleeve({
    weapon: [
      '-50 -862 .5, -116 -858, -166 -812, -184 -762 .7, -124 -752, -70 -776 .6',
      '-190 -774, -124 -764, -64 -788',
    ],
    ...farShoulder('62 -862 .5, 126 -856, 170 -810, 186 -760 .7, 130 -750, 80 -776 .6', '192 -772, 130 -762, 74 -788'),
  }),
  cuff: sleeve({
    weapon: [
      '-222 -746 .3, -246 -670 .5, -212 -632, -168 -632, -132 -660 .5, -146 -734, -184 -758',
      '-258 -668, -212 -646, -168 -646, -122 -662',
    ],
    heart: [
      '216 -734 .3, 222 -660 .5, 190 -624, 150 -640 .5, 124 -692, 134 -734, 176 -748',
      '232 -656, 190 -636, 140 -654',
    ],
    hip: ['176 -744 .4, 222 -716, 204 -640, 160 -596 .6, 112 -654 .6', '176 -598, 112 -670'],
  }),
  bracer: sleeve({
    weapon: ['-216 -712 .6, -160 -716 .6, -156 -644 .6, -206 -642 .6', '-222 -702, -154 -706'],
    heart: ['172 -738 .6, 166 -680 .6, 96 -706 .6, 104 -756 .6', '164 -744, 156 -676'],
    hip: ['160 -712 .6, 200 -676 .6, 146 -612 .6, 114 -644 .6', '150 -708, 198 -664'],
  }),
  /** From the shoulder, with a mouth that hangs low. */
  wide: sleeve({
    weapon: [
      '-72 -846 .4, -120 -840, -190 -760, -246 -660, -276 -470 .8, -214 -520, -206 -640 .7, -156 -644 .7, -128 -540 .8, -112 -680, -76 -780',
      '-284 -484, -220 -540, -214 -654 .7, -150 -658 .7, -120 -556',
    ],
    heart: [
      '80 -846 .4, 130 -838, 190 -762, 226 -680, 222 -540, 176 -450 .8, 118 -580, 98 -700, 104 -756 .7, 122 -752 .7, 86 -790',
      '112 -760, 110 -700, 130 -584, 186 -460',
    ],
    hip: [
      '80 -846 .4, 130 -838, 190 -762, 230 -690, 222 -560, 180 -470 .8, 138 -590, 112 -656 .7, 148 -706 .7, 86 -780',
      '122 -664, 150 -594, 190 -480',
    ],
  }),
};

/** A five-leaved flower, for patterns. */
export const blossom = (ink: Ink, x: number, y: number, size: number, color: string, heart: string): string =>
  [0, 72, 144, 216, 288]
    .map((turn) => {
      const angle = (turn * Math.PI) / 180;
      return ink.patch(
        oval(x + Math.cos(angle) * size, y + Math.sin(angle) * size, size * 0.8, size * 0.55, turn),
        color,
        0.9,
      );
    })
    .join('') + ink.patch(oval(x, y, size * 0.4), heart);
