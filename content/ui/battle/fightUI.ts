import { paintedShape } from '#content/art/itemIcon';
import { at, halo, scatter } from '#content/art/light';
import { glyph, type Ink } from '#content/art/numbers';
import { RAMPS, type Ramp } from '#content/art/palette';
import { type Art, draw, n, path } from '#content/art/svg';
import { GLYPH_SETS, glyphNames } from '@/battle/fx/glyphSets';
import { definePackage } from '@/engine/ui/author';

/** The glyphs of the floating numbers. They are shown at up to 2.4 times their size. */
export default definePackage('fightUI', {});

/** By style: what the player deals is white and gold, what the player takes is red, gains are green and blue. */
const INKS = {
  hit: ['0 #ffffff, .55 #fff6dc, 1 #ffd27a', '#3a1c0c'],
  self_skill: ['0 #fffbe0, .45 #ffd44a, 1 #ff8a1e', '#4a1404'],
  shit: ['0 #ffd0c4, .45 #ff5a48, 1 #d01c2a', '#36040c'],
  srecover: ['0 #f4ffdc, .45 #8cf56a, 1 #2cb84e', '#07321a'],
  srecover_energy: ['0 #eaf8ff, .45 #7ccaff, 1 #3a7cf0', '#0a1c50'],
  pet_crit: ['0 #fff4fc, .45 #ffb0ea, 1 #f060c0', '#44083a'],
  zhiyuan_crit: ['0 #fff8e0, .45 #ffbe5a, 1 #ff6a2a', '#4a1004'],
  sdun: ['0 #ffffff, .45 #c8f4ff, 1 #74c4e0', '#12324a'],
} as const satisfies Record<string, Ink>;

/** Keys that are drawn as another letter than their own. */
const SIGNS: Readonly<Record<string, string>> = { P: '.', q: '千', w: '万', y: '亿', s: '+', t: '+' };

const sign = (shape: string, main: Ramp, height = 22): Art =>
  draw(22, height, (d) => d.add(paintedShape(d, shape, { main }, 1, (height - 20) / 2, 20)));

/** The jagged flash behind a critical hit. */
const flash = (height: number, tones: Ramp): Art =>
  draw(124, height, (d) => {
    const spikes = (share: number) =>
      `M${scatter(26, 5, (next, i) => {
        const [angle, reach] = [(i * Math.PI) / 13, share * (i % 2 ? 0.5 : 0.72 + 0.28 * next())];
        return `${n(Math.cos(angle) * 54 * reach)} ${n(Math.sin(angle) * (height / 2 - 4) * reach)} `;
      })}z`;
    d.add(
      at(
        62,
        height / 2,
        halo(d, tones, 60, height / 2, 0.5),
        path(spikes(1), {
          fill: d.radial(`0 ${tones[3]}, .55 ${tones[2]}, 1 ${tones[1]}`),
          stroke: '#ffe9a8',
          'stroke-width': 0.8,
        }),
      ),
    );
  });

/** An arrow beside a number whose element is strong or weak against its target. */
const arrow = (up: boolean, [light, bright, , deep]: Ramp): Art =>
  draw(15, 22, (d) => {
    const shape = up ? 'M7.5 3L13.5 11H10V19H5V11H1.5z' : 'M7.5 19L13.5 11H10V3H5V11H1.5z';
    d.add(
      path(shape, {
        fill: d.linear(`0 ${light}, 1 ${bright}`),
        stroke: deep,
        'stroke-width': 1.6,
        'stroke-linejoin': 'round',
      }),
    );
  });

export const pictures: Record<string, Art> = {
  ...Object.fromEntries(
    Object.entries(INKS).flatMap(([style, ink]) =>
      Object.entries(glyphNames(GLYPH_SETS[style]!))
        .filter(([key]) => key.length === 1)
        .map(([key, name]) => [name, glyph(SIGNS[key] ?? key, ink)]),
    ),
  ),
  l17: sign('sparkles', RAMPS.amber),
  pet_1: sign('paw-print', RAMPS.silver),
  pet_2: sign('paw-print', RAMPS.amber),
  img_pet: sign('paw-print', RAMPS.rose, 20),
  sc1: sign('crossed-swords', RAMPS.silver),
  sc2: sign('crossed-swords', RAMPS.amber),
  sc3: sign('crossed-swords', RAMPS.ruby),
  's-tb': sign('shield', RAMPS.frost),
  shan: glyph('MISS', ['0 #ffffff, 1 #a8c0e8', '#1a2444']),
  zhan: sign('skull-crack', RAMPS.ruby),
  critflag: flash(70, RAMPS.ruby),
  petcritflag: flash(42, RAMPS.violet),
  img_kz: arrow(true, RAMPS.amber),
  img_bkz: arrow(false, RAMPS.steel),
};
