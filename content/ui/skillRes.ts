/*
 * Supplies two banners for an actor, a ribbon with text and a loader for a painted word, together
 * with the four word pictures. Both share one width and draw above their own origin through
 * negative y values.
 */
import { glyph } from '#content/art/numbers';
import { GOLD, RAMPS, type Ramp } from '#content/art/palette';
import { draw, path, rect } from '#content/art/svg';
import { component, definePackage, image, loader } from '@/engine/ui/author';
import { label, picture } from './kit';

/** Banners over an actor. They are placed 130 pixels left of it and above its feet, which is the height of its face. */

const WIDTH = 260;

/**
 * The gradient runs from left to right and is clear at both ends, so the ribbon has no hard sides.
 * The diamonds are 14 high from y 12, which centres them on 19, half the height.
 */
const ribbon = draw(WIDTH, 38, (d) => {
  const band = (color: string, opacity: number) =>
    d.linear(`0 ${color} 0, .2 ${color} ${opacity}, .8 ${color} ${opacity}, 1 ${color} 0`, 0);
  d.add(rect(0, 2, WIDTH, 34, 0, { fill: band('#3a0c1c', 0.9) }));
  for (const y of [1, 35]) d.add(rect(0, y, WIDTH, 2, 0, { fill: band(GOLD.bright, 1) }));
  for (const x of [24, WIDTH - 24]) d.add(path(`M${x} 12l6 7l-6 7l-6 -7z`, { fill: GOLD.light, stroke: GOLD.deep }));
});

/**
 * The ribbon covers y -86 to -48 and the word -40 to -4, so the two can show together with 8
 * pixels between them. The text is inset by 34, just past the diamonds, which reach to x 30.
 */
const skillRes = definePackage('skillRes', {
  skillFont: component([WIDTH, 38], {
    bg: image([0, -86, WIDTH, 38], picture(ribbon)),
    txt_font: label([34, -86, WIDTH - 68, 38], '', 'gold', { align: 'center' }),
  }),
  skillEff: component([WIDTH, 36], { loader: loader([0, -40, WIDTH, 36], { align: 'center', valign: 'middle' }) }),
});
export default skillRes;

/**
 * The first three tones shade the letters from top to bottom; the deepest is passed separately.
 */
const word = (text: string, [light, bright, middle, deep]: Ramp) =>
  glyph(text, [`0 ${light}, .5 ${bright}, 1 ${middle}`, deep], 36);

export const skins = {
  'crit.png': word('CRIT!', RAMPS.amber),
  'break.png': word('BREAK!', RAMPS.ruby),
  'resist.png': word('RESIST', RAMPS.sapphire),
  'immune.png': word('IMMUNE', RAMPS.violet),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    skillRes: typeof skillRes;
  }
}
