/*
 * Holds the layout of rank cards and rows together with the pictures behind them. `rankCard` and
 * `podiumArt` both measure from the bottom with `PLATE`, so given the same size the three texts
 * fall on the dark plate under the podium. `strip` draws a band of any size in given tones.
 */
import { gem, gilded, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { LETTERS } from '#content/art/letters';
import { GOLD, type Ramp } from '#content/art/palette';
import { rays } from '#content/art/posters';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { label } from '#content/ui/kit';
import { component, loader } from '@/engine/ui/author';

/** Cards and rows of the modes' rank windows. */

type Size = readonly [width: number, height: number];

const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Height of the name plate. The texts take 100 of it from the top, which leaves 18 for the arch's
 * border and the gem at the foot.
 */
const PLATE = 118;

/** The children that `RankItem` fills; the party stands above the name plate. */
export const rankCard = ([w, h]: Size) => ({
  bg: loader([0, 0, w, h], { fit: 'scaleFree' }),
  img_wh: loader([w / 2 - 80, h - PLATE - 220, 160, 190]),
  name: label([16, h - PLATE + 6, w - 32, 38], '', 'title', { ...centred, size: 24 }),
  cengshu: label([16, h - PLATE + 44, w - 32, 30], '', 'gold', centred),
  time: label([12, h - PLATE + 74, w - 24, 26], '', 'hint', centred),
});

/** A row of `RankList`. */
export const rankRow = component([430, 84], {
  lanmu: loader([0, 0, 430, 84], { fit: 'scaleFree' }),
  touxiang: loader([12, 10, 64, 64]),
  name: label([88, 8, 150, 36], '', 'name', { autoSize: 'shrink' }),
  time: label([88, 46, 196, 28], '', 'hint', { autoSize: 'shrink' }),
  cengshu: label([240, 8, 178, 36], '', 'gold', { size: 19, align: 'right', autoSize: 'shrink' }),
  rank: label([290, 46, 128, 28], '', 'body', { size: 20, align: 'right', autoSize: 'shrink' }),
});

/** A hall of fame's niche with two tiers to stand on; `place` is shown on a medal unless it is 0. */
export function podiumArt([w, h]: Size, cloth: Ramp, metal: Ramp, place = 0): Art {
  const [mid, foot] = [w / 2, h - PLATE];
  return draw(w, h, (d) => {
    // The sides rise straight to 120 and curve in to a tip at 30, which leaves room above for the
    // laurels and the medal.
    const arch = `M8 ${h - 6}V120Q8 52 ${mid} 30Q${w - 8} 52 ${w - 8} 120V${h - 6}Z`;
    // A step with an elliptic top, its front reaching down to the plate. The farther step is drawn
    // first and partly covered by the nearer one. That one is 4 wider than the picture on each
    // side, so it depends on the clip to the arch.
    const tier = (y: number, rx: number, ry: number) =>
      rect(mid - rx, y, 2 * rx, foot - y, 0, { fill: d.linear(`0 ${cloth[3]}, .5 ${cloth[2]}, 1 ${cloth[3]}`, 0) }) +
      ellipse(mid, y, rx, ry, { fill: d.linear(`0 ${cloth[3]}, 1 ${cloth[2]}`), stroke: metal[1], 'stroke-width': 2 });
    d.add(
      path(arch, { fill: d.linear(`0 ${cloth[3]} .94, .45 ${cloth[2]} .8, 1 #0b0d1e`) }),
      g(
        { 'clip-path': d.clip(path(arch)) },
        rays(d, mid, foot - 230, w * 0.7, cloth),
        tier(foot - 168, mid - 24, 30),
        tier(foot - 62, mid + 4, 54),
        rect(0, foot, w, PLATE, 0, { fill: d.linear('0 #1c1b38, 1 #090b18') }),
        rect(0, foot - 2, w, 4, 0, { fill: d.linear(`0 ${metal[3]}, .5 ${metal[0]}, 1 ${metal[3]}`, 0) }),
      ),
      path(arch, { fill: 'none', stroke: metal[3], 'stroke-width': 8 }),
      path(arch, { fill: 'none', stroke: d.linear(`0 ${metal[0]}, .4 ${metal[1]}, 1 ${metal[2]}`), 'stroke-width': 4 }),
      gem(d, mid, h - 8, 7, cloth),
    );
    // Place 0, the default, ends here without a medal. Any other place needs an entry in
    // `LETTERS`, or taking it apart on the next line throws.
    if (!place) return;
    // The outline is scaled by .44, so shifting it left by 0.22 of its width centres it: a width
    // of 100 is drawn 44 wide and moved by 22.
    const [width, outline] = LETTERS[place]!;
    d.add(
      paintedShape(d, 'laurels', { main: metal, trim: metal }, mid - 52, 4, 104),
      circle(mid, 52, 27, {
        fill: d.linear(`0 ${metal[0]}, .5 ${metal[1]}, 1 ${metal[2]}`),
        stroke: metal[3],
        'stroke-width': 3,
      }),
      path(outline, { fill: metal[3], transform: `translate(${mid - width * 0.22} 68) scale(.44)` }),
    );
  });
}

/** A band behind a row or a name. */
export const strip = ([w, h]: Size, tones: Ramp, rim = 1.5): Art =>
  draw(w, h, (d) => {
    // The rim follows this edge in one of two ways: above 2 it is gilded, while up to and
    // including 2, as with the default 1.5, it is a plain, slightly transparent gold line.
    const edge = scooped(3, 3, w - 6, h - 6, 9);
    d.add(
      path(edge, { fill: d.linear(`0 ${tones[2]} .92, .35 ${tones[3]} .92, 1 #0b0d1e .92`, 0) }),
      rim > 2
        ? gilded(d, edge, rim)
        : path(edge, { fill: 'none', stroke: GOLD.middle, 'stroke-width': rim, opacity: 0.7 }),
    );
  });
