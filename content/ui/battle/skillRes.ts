import { glyph } from '#content/art/numbers';
import { GOLD, RAMPS, type Ramp } from '#content/art/palette';
import { draw, path, rect } from '#content/art/svg';
import { component, definePackage, image, loader } from '@/engine/ui/author';
import { label, picture } from '../kit';

/** Banners over an actor. They are placed 130 pixels left of and above its feet, and reach up from there past its bar. */

const WIDTH = 260;
/** The ribbon shares the middle of its component, which is centred on the actor. */
const RIBBON = 280;
const LEFT = (WIDTH - RIBBON) / 2;

const ribbon = draw(RIBBON, 38, (d) => {
  const band = (color: string, opacity: number) =>
    d.linear(`0 ${color} 0, .2 ${color} ${opacity}, .8 ${color} ${opacity}, 1 ${color} 0`, 0);
  d.add(rect(0, 2, RIBBON, 34, 0, { fill: band('#3a0c1c', 0.9) }));
  for (const y of [1, 35]) d.add(rect(0, y, RIBBON, 2, 0, { fill: band(GOLD.bright, 1) }));
  for (const x of [14, RIBBON - 14]) d.add(path(`M${x} 12l6 7l-6 7l-6 -7z`, { fill: GOLD.light, stroke: GOLD.deep }));
});

const skillRes = definePackage('skillRes', {
  skillFont: component([WIDTH, 38], {
    bg: image([LEFT, -122, RIBBON, 38], picture(ribbon)),
    txt_font: label([LEFT + 22, -122, RIBBON - 44, 38], '', 'gold', { size: 20, align: 'center' }),
  }),
  skillEff: component([WIDTH, 36], { loader: loader([0, -70, WIDTH, 36], { align: 'center', valign: 'middle' }) }),
});
export default skillRes;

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
