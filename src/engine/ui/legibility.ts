import type { TextLook } from './textStyle';

/** Code and tables choose colours without knowing the ground. What would be hard to read there is drawn to suit it. */

const DARK_OUTLINE = '#3a1c08';
const DARK_WIDTH = 3;
/** How far deep colours are moved towards white. */
const LIFT = 0.42;
/** Texts laid out darker than this stand on a light ground. */
const PAPER_INK = 0.19;
/** How bright pale colours are on paper. */
const SHADE = 0.18;
/** Texts brighter than this stand on a dark ground, and outlines below this are dark. */
const [DARK_GROUND_INK, DARK] = [0.4, 0.05];
/** On a dark ground, or in a dark outline, colours below the first are drawn as bright as the second. */
const [DIM, CLEAR] = [0.21, 0.34];

/** Red, green and blue from 0 to 1; NaN for a colour that is not written as `#rrggbb`. */
function channels(color: string): [red: number, green: number, blue: number] {
  if (color.length !== 7 || color[0] !== '#') return [Number.NaN, Number.NaN, Number.NaN];
  const value = Number.parseInt(color.slice(1), 16);
  return [(value >> 16) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255];
}

function luminance(color: string): number {
  const [red, green, blue] = channels(color);
  return 0.2126 * red ** 2.2 + 0.7152 * green ** 2.2 + 0.0722 * blue ** 2.2;
}

/** Reds, magentas and purples without green: vivid, but hardly brighter than a dark ground or a dark outline. */
function isDeep(color: string): boolean {
  const [red, green, blue] = channels(color);
  return green < 0.15 && Math.max(red, blue) > 0.7;
}

const recolored = (color: string, change: (part: number) => number): string =>
  `#${channels(color)
    .map((part) =>
      Math.round(255 * change(part))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/** The same hue, lighter. */
const lifted = (color: string): string => recolored(color, (part) => part + (1 - part) * LIFT);

/** The same hue in that brightness. */
function toned(color: string, brightness: number): string {
  const share = (brightness / luminance(color)) ** (1 / 2.2);
  return recolored(color, (part) => Math.min(1, part * share));
}

/** A dark green or blue, for instance; grey stays what it is. */
function isDim(color: string): boolean {
  const parts = channels(color);
  return luminance(color) < DIM && Math.max(...parts) - Math.min(...parts) > 0.3;
}

const isOnPaper = (ownColor: string): boolean => luminance(ownColor) < PAPER_INK;

/**
 * The look to draw with. `ownColor` is the colour of the text that a run of markup stands in, `laidOut` the one that the
 * text had before code chose another.
 */
export function legible(look: TextLook, ownColor = look.color, laidOut = ownColor): TextLook {
  if (isDeep(look.color)) {
    // Deep colours read well on paper.
    if (!look.strokeWidth && isOnPaper(laidOut)) return look;
    if (look.strokeWidth && luminance(look.stroke) > 0.32) return look;
    const outline = look.strokeWidth ? {} : { stroke: DARK_OUTLINE, strokeWidth: DARK_WIDTH };
    return { ...look, color: lifted(look.color), ...outline };
  }
  // An outline would fill the counters of small letters.
  if (!look.strokeWidth && isOnPaper(ownColor) && luminance(look.color) > 0.32) {
    return { ...look, color: toned(look.color, SHADE) };
  }
  const isOnDark = look.strokeWidth ? luminance(look.stroke) < DARK : luminance(ownColor) > DARK_GROUND_INK;
  return isOnDark && isDim(look.color) ? { ...look, color: toned(look.color, CLEAR) } : look;
}
