import { LETTERS } from './letters';
import { type Art, type Drawing, draw, g, n, path, type Stops } from './svg';

/** The colours of a row of glyphs: the gradient of their faces, and their outline. */
export type Ink = readonly [face: Stops, outline: string];

const DIGIT_HEIGHT = 75;
const SLANT = 0.14;

/** Bold slanted letters of that height with their foot at (x, y), and their width. */
export function lettering(
  d: Drawing,
  text: string,
  [face, outline]: Ink,
  height: number,
  x: number,
  y: number,
): string {
  let left = 0;
  const outlines = [...text].map((letter) => {
    const [width, shape] = LETTERS[letter]!;
    // Chinese signs are larger than digits and reach below the line.
    const wide = width > 85;
    const placed = path(shape, { transform: wide ? `translate(${left} -6) scale(.8)` : `translate(${left} 0)` });
    left += advance(letter);
    return placed;
  });
  const line = { 'stroke-linejoin': 'round' };
  const fill = d.along(face, 0, -DIGIT_HEIGHT, 0, 0);
  return g(
    { transform: `translate(${n(x)} ${n(y)}) scale(${height / DIGIT_HEIGHT}) matrix(1 0 ${-SLANT} 1 0 0)` },
    g({ ...line, fill: outline, stroke: outline, 'stroke-width': 19 }, ...outlines),
    g({ ...line, fill, stroke: fill, 'stroke-width': 4 }, ...outlines),
  );
}

const advance = (letter: string): number => {
  const [width] = LETTERS[letter]!;
  return (width > 85 ? width * 0.8 : width) + 11;
};

/** A picture of letters; `room` is its height, of which the outline takes a part. */
export function glyph(text: string, ink: Ink, room = 22): Art {
  const height = room * 0.76;
  const scale = height / DIGIT_HEIGHT;
  const width = [...text].reduce((sum, letter) => sum + advance(letter), 0) + 11;
  return draw(Math.round(width * scale), room, (d) => d.add(lettering(d, text, ink, height, 6 * scale, room * 0.88)));
}
