/*
 * Draws the pictures for the choice of a figure as vector art. `plate` and `sexMark` build a new
 * picture on each call, while `nameFrame` and `seal` are drawn once when the module loads. In each
 * of them the order of the arguments to `add` is the order of painting, so shadows and grounds
 * come first and frames and gems last.
 */
import { BLEED, gem, gilded, scooped } from '#content/art/frames';
import { INK, RAMPS, type Ramp } from '#content/art/palette';
import { placed } from '#content/art/portrait';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import portraits from '#content/skeletons/portraits';

/** Pictures of the two that a player can be: their plates, dim and lit, and their signs. */

export const PLATE = [190, 250] as const;

/** A character from the chest up behind a gilded frame; pale until it is chosen. */
export function plate(portrait: string, tones: Ramp, chosen: boolean): Art {
  const [w, h] = PLATE;
  // The `!` checks nothing at run time: `portrait` must be the name of an entry in `portraits`, or
  // `placed` receives undefined.
  const actor = portraits.find(({ name }) => name === portrait)!;
  const [, bright, middle, deep] = tones;
  return draw(w + 2 * BLEED, h + 2 * BLEED, (d) => {
    // Set in by 3 on each side, so the outline measures 184 by 244 inside the plate of 190 by 250
    // and the thick frame has room.
    const shape = scooped(BLEED + 3, BLEED + 3, w - 6, h - 6, 18);
    // Cuts the portrait and its overlays to the outline; the shadow, frame and gem stay outside
    // this group and may cross it.
    const clip = { 'clip-path': d.clip(path(shape)) };
    // The glow of a chosen plate comes before the portrait and so lies behind it, whereas the dark
    // veil of an unchosen one comes after and covers it.
    d.add(
      path(shape, { fill: INK.night, opacity: 0.55, filter: d.blur(4), transform: 'translate(0 4)' }),
      path(shape, { fill: d.linear(chosen ? `0 ${bright}, .5 ${middle}, 1 ${deep}` : `0 ${middle}, 1 ${INK.night}`) }),
      g(
        clip,
        chosen ? ellipse(d.w / 2, 96, 96, 90, { fill: d.radial('0 #fff .75, 1 #fff 0') }) : '',
        placed(d, actor, 10, -925, 510),
        rect(0, h * 0.62, d.w, h * 0.42, 0, { fill: d.linear(`0 ${deep} 0, 1 ${INK.night} .9`) }),
        chosen ? '' : rect(0, 0, d.w, d.h, 0, { fill: INK.deep, opacity: 0.5 }),
      ),
      gilded(d, shape, chosen ? 6 : 3.5, chosen ? 1 : 0.7),
      gem(d, d.w / 2, BLEED + 5, chosen ? 11 : 8, chosen ? RAMPS.ruby : RAMPS.ink),
    );
  });
}

/**
 * The arrow starts about 14 from the centre of its ring at (28, 36), just outside the radius of
 * 12; the strokes, 5 wide, close the gap. Moving the ring means moving this path.
 */
const MAN = 'M38 26L50 14M40 14H50V24';
const WOMAN = 'M30 40V54M23 47H37';

export const sexMark = (man: boolean): Art =>
  draw(64, 64, (d) => {
    const [, bright, middle, deep] = man ? RAMPS.sapphire : RAMPS.rose;
    const line = { fill: 'none', stroke: '#fff', 'stroke-width': 5, 'stroke-linecap': 'round' };
    const [x, y] = man ? [28, 36] : [30, 27];
    // The rim's arc ends at 31.9 instead of 32 because SVG drops an arc whose two ends coincide;
    // `z` closes the rest.
    d.add(
      circle(32, 32, 28, { fill: d.radial(`0 ${bright}, .6 ${middle}, 1 ${deep}`, 0.4, 0.3, 0.8) }),
      gilded(d, 'M32 4A28 28 0 1 1 31.9 4z', 3),
      circle(x, y, 12, line),
      path(man ? MAN : WOMAN, { ...line, 'stroke-linejoin': 'round' }),
    );
  });

/** The plate that the name is written on. */
export const nameFrame = draw(476, 100, (d) => {
  const shape = scooped(8, 8, 460, 84, 16);
  d.add(
    path(shape, { fill: '#04060f', opacity: 0.5, filter: d.blur(4), transform: 'translate(0 4)' }),
    path(shape, { fill: d.linear('0 #26356a .94, 1 #0d1428 .96') }),
    path(scooped(16, 16, 444, 68, 12), { fill: 'none', stroke: '#9fb2dc', 'stroke-width': 1, opacity: 0.5 }),
    gilded(d, shape, 4),
    gem(d, 10, 50, 9, RAMPS.aqua),
    gem(d, 466, 50, 9, RAMPS.aqua),
  );
});

/** Laurels round a star: the seal under a new name. */
export const seal = draw(120, 120, (d) => {
  const leaf = (turn: number) =>
    path('M60 14C68 18 70 28 62 34C56 28 54 20 60 14z', {
      transform: `rotate(${turn} 60 60)`,
      fill: d.linear('0 #fff0b8, 1 #c98f38'),
      stroke: '#5c3006',
      'stroke-width': 1.2,
    });
  // Ten points, 36 degrees apart, alternate between radius 22 and 9, which makes five tips. The
  // first is M60.0 38.0, straight up, and the second L65.3 52.7.
  const star = Array.from({ length: 10 }, (_, i) => {
    const [a, r] = [(i * Math.PI) / 5, i % 2 ? 9 : 22];
    return `${i ? 'L' : 'M'}${(60 + r * Math.sin(a)).toFixed(1)} ${(60 - r * Math.cos(a)).toFixed(1)}`;
  }).join('');
  // The leaves stand 24 degrees apart, six on each side, with gaps of 60 degrees at the top and
  // the bottom.
  d.add(
    circle(60, 60, 58, { fill: d.radial('0 #ffe9a8 .6, 1 #ffc45a 0') }),
    ...[-150, -126, -102, -78, -54, -30, 30, 54, 78, 102, 126, 150].map(leaf),
    path(`${star}z`, { fill: d.linear('0 #fffbe0, .5 #ffd868, 1 #cf8a1e'), stroke: '#5c3006', 'stroke-width': 1.6 }),
  );
});
