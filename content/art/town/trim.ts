/*
 * Draws the plates, frames, signs and pointers of the interface as pictures of their own. A
 * typical piece keeps its outline as one path string and uses it twice, for the fill and for the
 * gilded edge, so that both stay aligned. Gems, emblems and fine lines are added afterwards to lie
 * on top. Sizes are in picture pixels, and many shapes keep a small margin so that their strokes
 * are not cut.
 */
import { roundButton } from '../controls';
import { gem, gilded } from '../frames';
import type { Material } from '../icons';
import { RAMPS } from '../palette';
import { type Art, circle, draw, path, rect } from '../svg';
import { disc, emblem, glow, line } from './masonry';

/** Plates, frames and signs of the bars that lie over the town. */

const NIGHT = '0 #2c2458 .9, 1 #120c2c .92';

/**
 * Corners sit 0.45 h from the tips, so w has to exceed 0.9 h. For 164 by 36 they are at 16.2 and
 * 147.8.
 */
const pointed = (w: number, h: number): string =>
  `M3 ${h / 2}L${h * 0.45} 3H${w - h * 0.45}L${w - 3} ${h / 2}L${w - h * 0.45} ${h - 3}H${h * 0.45}z`;

/** The ground of a building's name, in the building's colour. */
export const namePlate = (tone: Material, w = 164, h = 36): Art =>
  draw(w, h, (d) => {
    // Takes the third and fourth colour of the ramp: the fourth for the ground, the third for the
    // light that spreads from the top edge. The gems get the whole ramp and cover the pointed ends
    // of the rim.
    const [, , middle, deep] = RAMPS[tone];
    d.add(
      path(pointed(w, h), { fill: d.linear(`0 ${deep} .95, 1 #100a24 .95`) }),
      path(pointed(w, h), { fill: d.radial(`0 ${middle} .75, 1 ${middle} 0`, 0.5, 0, 0.8) }),
      gilded(d, pointed(w, h), 1.8),
      gem(d, 7, h / 2, 5, RAMPS[tone]),
      gem(d, w - 7, h / 2, 5, RAMPS[tone]),
    );
  });

export const plate = (w: number, h: number, radius = 12): Art =>
  draw(w, h, (d) => {
    // The outline keeps 2 clear on all sides for its gilding. Width and height have to be at least
    // 4 + 2 × radius, or the straight sides would run backwards: 28 for the default radius.
    const shape = `M${2 + radius} 2H${w - 2 - radius}q${radius} 0 ${radius} ${radius}V${h - 2 - radius}q0 ${radius} ${-radius} ${radius}H${2 + radius}q${-radius} 0 ${-radius} ${-radius}V${2 + radius}q0 ${-radius} ${radius} ${-radius}z`;
    d.add(path(shape, { fill: d.linear(NIGHT) }), gilded(d, shape, 1.5));
  });

export const wells = (width: number, count: number): Art =>
  draw(width * count, 60, (d) => {
    // A slot of the given width holds a well from 18 to width - 12, so the width has to exceed 30.
    // The corner radius is half the height of 36, which makes the ends round.
    for (let i = 0; i < count; i++) {
      d.add(
        rect(i * width + 18, 12, width - 30, 36, 18, { fill: d.linear(NIGHT), stroke: '#c9a05a', 'stroke-width': 1.3 }),
      );
    }
  });

export const shelf = draw(760, 104, (d) => {
  // The rim stays open and is closed along the bottom for the fill alone, so the gold follows the
  // upper edge and not the sides of the picture.
  const rim = 'M2 104C34 104 26 46 70 46H760';
  d.add(path(`${rim}V104z`, { fill: d.linear(NIGHT) }), gilded(d, rim, 2.2), gem(d, 38, 66, 6));
});

export const rail = draw(88, 400, (d) =>
  d.add(rect(4, 0, 80, 400, 0, { fill: d.linear('0 #120c2c 0, .25 #120c2c .42, .75 #120c2c .42, 1 #120c2c 0', 0) })),
);

export const namePanel = draw(280, 72, (d) =>
  d.add(
    rect(0, 2, 280, 68, 0, { fill: d.linear('0 #120c2c .9, .7 #120c2c .7, 1 #120c2c 0', 0) }),
    line('M0 2H280M0 70H280', d.along('0 #f4cf7c, 1 #f4cf7c 0', 0, 0, 280, 0), 1.5),
  ),
);

/** Its inner edge covers the corners of a square head of 68 pixels. */
export const headFrame = draw(96, 96, (d) => {
  // The opening runs from 15 to 81, 66 across. A centred head of 68 spans 14 to 82 and so tucks 1
  // pixel under the rim.
  const outer = 'M20 6H76L90 20V76L76 90H20L6 76V20z';
  const inner = 'M25 15H71L81 25V71L71 81H25L15 71V25z';
  // Both outlines run the same way round, so the default fill rule would paint over the opening;
  // evenodd cuts it out.
  d.add(
    path(outer + inner, { fill: '#3a2410', 'fill-rule': 'evenodd' }),
    gilded(d, outer, 3.5),
    gilded(d, inner, 2),
    gem(d, 48, 9, 6, RAMPS.ruby),
  );
});

/**
 * The disc repeats the circle's centre and radius, because gilding needs path data.
 */
export const levelSeal = draw(40, 40, (d) =>
  d.add(circle(20, 20, 17, { fill: d.linear('0 #b03848, 1 #4c1020') }), gilded(d, disc(20, 20, 17), 2)),
);

export const sign = (shape: string, tone: Material, size = 48): Art =>
  draw(size, size, (d) => d.add(emblem(d, shape, size / 2, size / 2, size * 0.88, tone)));

/**
 * The emblem takes 0.74 of the size against 0.88 in sign, which leaves room for the glow that ends
 * at the picture's edge.
 */
export const shining = (shape: string, tone: Material, size: number): Art =>
  draw(size, size, (d) =>
    d.add(
      glow(d, size / 2, size / 2, size / 2, RAMPS[tone][1], 0.8),
      emblem(d, shape, size / 2, size / 2, size * 0.74, tone),
    ),
  );

export const plus = roundButton('plus', 40, RAMPS.jade);

export const chevron = draw(36, 36, (d) =>
  d.add(
    circle(18, 18, 15, { fill: d.linear(NIGHT) }),
    gilded(d, disc(18, 18, 15), 1.6),
    line('M11 21l7 -7l7 7', '#ffe6a8', 3),
  ),
);

export const bubble = draw(340, 136, (d) => {
  // The tail points to (2, 26) at the upper left, so the speaker belongs on that side. The body
  // itself starts at x 16.
  const shape = 'M30 8H322q14 0 14 14V118q0 14 -14 14H30q-14 0 -14 -14V52L2 26L16 32V22q0 -14 14 -14z';
  d.add(path(shape, { fill: d.linear('0 #fffaec .97, 1 #f0dcb4 .97') }), gilded(d, shape, 2));
});

export const touchRing = draw(72, 72, (d) =>
  d.add(glow(d, 36, 36, 36, '#ffe08a', 0.7), line(disc(36, 36, 28), '#fff3c8', 4)),
);

/** Its fingertip is near the upper left corner. */
export const hand = draw(72, 72, (d) => {
  // The fingertip is near (12, 5), some 24 left of the middle and 31 above it. Whoever places the
  // picture has to allow for that offset to make it point at something.
  const shape =
    'M8 6q5 -4 9 1l15 19q6 -7 11 -1q7 -5 11 2q7 -2 10 7q7 16 -2 24l-10 8q-12 2 -22 -6l-17 -9q-4 -8 5 -8l10 4L7 15q-3 -5 1 -9z';
  d.add(
    path(shape, {
      fill: d.linear('0 #fff, 1 #f4d8a8', 50),
      stroke: '#4a2a14',
      'stroke-width': 2.4,
      'stroke-linejoin': 'round',
    }),
    line('M32 26l5 7M43 25l5 7M54 27l3 5', '#4a2a14', 1.6),
  );
});
