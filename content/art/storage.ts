/*
 * Paints the scenes and small marks around item storage: a cellar, a cabinet, an alcove, a camp
 * and the signs laid on cells. The scenes are built from back to front out of `masonry`, `arch`
 * and `thing`, which return markup for the caller to place. Walls may run past the measures they
 * are given, so a scene covers the overhang with its floor or cuts it with a clip. Gilded rims are
 * added last, outside the clip, so that it does not cut them.
 */
import { mark } from './controls';
import { box, gilded } from './frames';
import { paintedShape } from './itemIcon';
import { at, column, halo, rising, scaled, sigil } from './light';
import { RAMPS, type Ramp } from './palette';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, path, rect } from './svg';

/** Pictures of the warehouse, the dungeon bag and the equipment picker. */

/** By item type, from the weapon to the eye. */
// biome-ignore format: a table
export const PART_SIGNS = [
  'broadsword', 'breastplate', 'ring', 'gauntlet', 'necklace', 'boots', 'visored-helm', 'belt', 'eyeball',
] as const;

const thing = (d: Drawing, shape: string, main: Ramp, trim: Ramp, x: number, y: number, size: number): string =>
  paintedShape(d, shape, { main, trim }, x, y, size);

/**
 * Lays stones of 100 by 44 at steps of 104 by 48, which leaves joints of 4. Odd lines start at
 * -52, half a step back, so that the joints do not line up. `tones` needs at least one colour.
 */
function masonry(w: number, h: number, tones: readonly string[]): string {
  const next = dice(7);
  const stones: string[] = [];
  // The last line may stick out: for a height of 620 it starts at 576 and its stones end at 622.
  for (let line = 0; line * 48 < h; line++) {
    for (let x = line % 2 ? -52 : 0; x < w; x += 104) {
      stones.push(rect(x + 2, line * 48 + 2, 100, 44, 5, { fill: tones[Math.floor(next() * tones.length)]! }));
    }
  }
  return stones.join('');
}

/**
 * The top is a half circle of radius `w / 2`, so `h` must be at least that. In the cellar, 280
 * wide from 130, the straight sides begin at 270.
 */
const arch = (x: number, y: number, w: number, h: number): string =>
  `M${x} ${y + h}V${y + w / 2}a${w / 2} ${w / 2} 0 0 1 ${w} 0V${y + h}z`;

/** A stone cellar in lantern light. */
export const vault = (): Art =>
  draw(1280, 720, (d) => {
    d.add(rect(0, 0, 1280, 720, 0, { fill: '#0b0d1a' }), masonry(1280, 620, ['#262a44', '#2c2f4a', '#20243c']));
    for (const x of [230, 590, 950]) {
      d.add(
        path(arch(x, 130, 280, 490), { fill: d.linear('0 #07080f, 1 #1c1626'), stroke: '#3d4163', 'stroke-width': 16 }),
      );
    }
    // Comes after the wall and covers the stones that reach below 620.
    d.add(rect(0, 620, 1280, 100, 0, { fill: d.linear('0 #2c2230, 1 #0d0a12') }));
    // The lights sit on the pillars: the arches leave gaps from 510 to 590 and from 870 to 950,
    // whose middles are 550 and 910. The outer two keep the same distance of 40 from their arch.
    for (const x of [190, 550, 910, 1270]) d.add(circle(x, 220, 300, { fill: d.radial('0 #ffb347 .34, 1 #ff8a1e 0') }));
    d.add(thing(d, 'barrel', RAMPS.wood, RAMPS.steel, 0, 590, 110));
    // Overlaps the barrel from 70 to 110 and stands in front because it is added later.
    d.add(thing(d, 'open-treasure-chest', RAMPS.gold, RAMPS.wood, 70, 606, 112));
  });

/** A cabinet of dark wood with a gilded rim; the rectangle is its inside. */
export const cabinet = (w: number, h: number, [x, y, width, height]: readonly [number, number, number, number]): Art =>
  draw(w, h, (d) => {
    d.add(path(box(2, 2, w - 4, h - 4, 14), { fill: d.linear('0 #4a2f1e, .5 #33200f, 1 #24150b'), opacity: 0.96 }));
    const next = dice(3);
    for (let grain = 10; grain < h - 10; grain += 7) {
      // A line starts at 10 to 90 and is `w - 110` long, so it ends at least 20 before the right
      // edge.
      d.add(rect(10 + next() * 80, grain, w - 110, 1, 0, { fill: '#000', opacity: 0.1 + next() * 0.14 }));
    }
    // Painted over the grain, which therefore shows on the border alone.
    d.add(rect(x, y, width, height, 10, { fill: d.radial('0 #1a2140, 1 #090c1a', 0.5, 0.4, 0.8) }));
    d.add(gilded(d, box(x, y, width, height, 10), 1.5, 0.7), gilded(d, box(3, 3, w - 6, h - 6, 14), 3));
  });

/** A lit pedestal in an alcove; what it shows stands at the height `foot`. */
export const alcove = (w: number, h: number, foot: number, tones: Ramp): Art =>
  draw(w, h, (d) => {
    const outline = box(2, 2, w - 4, h - 4, 14);
    // Grows with the width up to 150: 300 gives 114, and from about 395 on the limit holds.
    const radius = Math.min(150, w * 0.38);
    // The floor starts at `foot - 26` and hides the lower ends of the wall and the arch. It is as
    // high as the whole picture, and the clip cuts the rest.
    d.add(
      g(
        { 'clip-path': d.clip(path(outline)) },
        rect(0, 0, w, h, 0, { fill: '#0a0e20' }),
        masonry(w, foot - 20, ['#161d3a', '#1a2242', '#131932']),
        path(arch(w / 2 - radius - 8, 24, 2 * radius + 16, foot - 30), {
          fill: d.linear(`0 #070a18, 1 ${tones[3]}`),
          stroke: '#2d3a6a',
          'stroke-width': 8,
        }),
        rect(0, foot - 26, w, h, 0, { fill: d.linear('0 #182046, .5 #080b18') }),
        at(
          w / 2,
          foot,
          column(d, tones, radius * 0.85, foot - 40, 0.3),
          ellipse(0, 0, radius, radius * 0.28, { fill: d.linear('0 #1a2550, 1 #34468a') }),
          halo(d, tones, radius, radius * 0.28, 0.5),
          scaled(1, 0.26, sigil(d, tones, radius * 0.9, 15)),
          rising(0.3, tones, 14, radius, foot - 60, 5),
        ),
      ),
      gilded(d, outline, 2.5),
    );
  });

/** The traveller's pack under a lantern. */
export const camp = (w: number, h: number): Art =>
  draw(w, h, (d) => {
    const outline = box(2, 2, w - 4, h - 4, 14);
    // The line that the things stand by. The pack is 212 high from `ground - 190` and ends at
    // `ground + 22`, inside its shadow, which spans -8 to +36.
    const ground = h - 190;
    d.add(
      g(
        { 'clip-path': d.clip(path(outline)) },
        rect(0, 0, w, h, 0, { fill: '#0a0e20' }),
        masonry(w, ground - 30, ['#1d2038', '#23253e', '#191b30']),
        rect(0, ground - 40, w, h, 0, { fill: d.linear('0 #2e2230, .5 #0b0912') }),
        circle(w * 0.5, 96, 230, { fill: d.radial('0 #ffb347 .5, 1 #ff8a1e 0') }),
        rect(w / 2 - 1, 0, 3, 50, 0, { fill: '#75879f' }),
        thing(d, 'old-lantern', RAMPS.amber, RAMPS.bronze, w / 2 - 46, 44, 92),
        ellipse(w / 2, ground + 14, 120, 22, { fill: '#000', opacity: 0.5 }),
        thing(d, 'knapsack', RAMPS.leather, RAMPS.gold, w / 2 - 106, ground - 190, 212),
        thing(d, 'health-potion', RAMPS.ruby, RAMPS.gold, 16, ground - 30, 70),
        thing(d, 'two-coins', RAMPS.gold, RAMPS.gold, w - 86, ground - 14, 60),
      ),
      gilded(d, outline, 2.5),
    );
  });

/** What an empty list shows. */
export const emptyChest = (): Art => mark('open-chest', 150, RAMPS.ink);

/** The arrow on a piece that beats the worn one. */
export const betterArrow = (): Art =>
  draw(30, 34, (d) =>
    d.add(
      path('M15 2L28 17H20V31H10V17H2z', {
        fill: d.linear('0 #e2ffc4, 1 #2fb14c'),
        stroke: '#07321a',
        'stroke-width': 2.5,
        'stroke-linejoin': 'round',
      }),
    ),
  );

/** Around the selected cell; pale blue, so that it also stands out on golden frames. */
export const selectionFrame = (): Art =>
  draw(120, 120, (d) => {
    const outline = box(5, 5, 110, 110, 12);
    // A wide blurred line makes the glow and a thin one on the same outline the crisp edge. The
    // fill is faint enough to leave the item visible.
    d.add(
      path(outline, { fill: 'none', stroke: '#4fe3ff', 'stroke-width': 8, filter: d.blur(2) }),
      path(outline, { fill: '#fff', 'fill-opacity': 0.1, stroke: '#f2fdff', 'stroke-width': 4 }),
    );
  });
