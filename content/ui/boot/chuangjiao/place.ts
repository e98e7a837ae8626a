/*
 * Paints one background picture of 1600 by 900, once, when the module loads. `paintScene` lays
 * down the sky and landscape, and the helpers then add light, railing, floor, columns and vines
 * from back to front. `column`, `vine`, `railing`, `floor` and `beams` return SVG text and add no
 * shapes themselves, so the order of the calls to `add` at the end decides what covers what.
 */
import { GOLD } from '#content/art/palette';
import { paintScene } from '#content/art/scene';
import { type Drawing, dice, draw, ellipse, g, n, path, rect } from '#content/art/svg';

/** The terrace where a new hero steps out into the morning. */

const [W, H] = [1600, 900];
/**
 * Dark at both ends and white near the middle, so that a flat shape filled with it across its
 * width looks round.
 */
const MARBLE = '0 #8f8fb0, .18 #d9d6e6, .42 #ffffff, .7 #d6cfe0, 1 #77749c';

function column(d: Drawing, x: number, w: number): string {
  // For a width of 120 the grooves are 6 wide and start 16.8, 36.6, 56.4, 76.2 and 96 from the
  // left edge.
  const flutes = Array.from({ length: 5 }, (_, i) =>
    rect(x + w * (0.14 + i * 0.165), 96, w * 0.05, 640, 3, { fill: '#6d6a96', opacity: 0.28 }),
  );
  // `wider` is added on both sides, so the base slab with 28 is 176 wide on a column of 120.
  const slab = (y: number, wider: number, h: number) =>
    rect(x - wider, y, w + 2 * wider, h, 4, { fill: d.linear(MARBLE, 0), stroke: '#5d5a86', 'stroke-width': 1.5 });
  const gilt = (y: number) => rect(x - 8, y, w + 16, 7, 3, { fill: d.linear(`0 ${GOLD.light}, 1 ${GOLD.middle}`) });
  return [
    rect(x, 60, w, 700, 0, { fill: d.linear(MARBLE, 0) }),
    ...flutes,
    slab(-10, 26, 54),
    slab(44, 14, 26),
    gilt(72),
    gilt(716),
    slab(724, 14, 24),
    slab(746, 28, 40),
  ].join('');
}

/** Leaves and blossoms that hang from the beams. */
function vine(x: number, length: number, seed: number): string {
  const next = dice(seed);
  const parts: string[] = [];
  for (let y = 0; y < length; y += 9) {
    // A slow sine wave sways the vine by up to 16 to each side, and the draw scatters single
    // leaves around it.
    const [dx, size] = [Math.sin(y / 38 + seed) * 16 + (next() - 0.5) * 26, 7 + next() * 8];
    const [cx, cy, turn] = [x + dx, 40 + y, next() * 360];
    // The second draw happens only when the first is not above 0.8, so a blossom uses one draw
    // fewer than a leaf. Reordering these tests would change the rest of the vine.
    const tone = next() > 0.8 ? '#ffb3cf' : next() > 0.5 ? '#5fae6a' : '#2f7a52';
    parts.push(ellipse(cx, cy, size, size * 0.5, { fill: tone, transform: `rotate(${n(turn)} ${n(cx)} ${n(cy)})` }));
  }
  return parts.join('');
}

/** Balusters under a rail, between the columns. */
function railing(d: Drawing): string {
  const all: string[] = [];
  // Gives 27 balusters, from x = 210 to 1354.
  for (let x = 210; x < W - 210; x += 44) {
    all.push(
      path(
        `M${x} 640C${x - 16} 664 ${x - 14} 684 ${x - 5} 700V724H${x + 5}V700C${x + 14} 684 ${x + 16} 664 ${x} 640z`,
        {
          fill: d.linear(MARBLE, 0),
          stroke: '#6d6a96',
          'stroke-width': 1,
        },
      ),
    );
  }
  const rail = (y: number, h: number) =>
    rect(150, y, W - 300, h, 3, { fill: d.linear('0 #fffdf6, .5 #d9d3e4, 1 #9a94b8'), stroke: '#5d5a86' });
  // The rails come after the balusters to hide their ends: those run from 640 to 724, and the
  // rails cover 618 to 644 and 722 to 742.
  return [...all, rail(618, 26), rail(722, 20)].join('');
}

function floor(d: Drawing): string {
  // The floor begins at 740, but its joints are aimed at a vanishing point 180 higher, at (800,
  // 560).
  const [cx, top, horizon] = [W / 2, 740, 560];
  const lines: string[] = [];
  for (let i = -16; i <= 16; i++) {
    const at = cx + i * 84;
    // The offset from the centre grows by (900 - 560) / (740 - 560), about 1.89, on the way down:
    // the joint for i = 1 runs from x = 884 to about 958.7.
    lines.push(`M${n(cx + (at - cx) * 1)} ${top}L${n(cx + ((at - cx) * (H - horizon)) / (top - horizon))} ${H}`);
  }
  // The gaps of 20, 32 and 46 widen towards the viewer to match the converging joints.
  for (const y of [752, 772, 804, 850]) lines.push(`M0 ${y}H${W}`);
  const ring = (rx: number, width: number, dash?: string) =>
    ellipse(cx, 826, rx, rx * 0.16, {
      fill: 'none',
      stroke: '#fff2b8',
      'stroke-width': width,
      'stroke-dasharray': dash,
    });
  return [
    rect(0, top, W, H - top, 0, { fill: d.linear('0 #cdb9c8, .3 #b6a6c4, 1 #5b5486') }),
    path(lines.join(''), { stroke: '#4a4478', 'stroke-width': 1.6, opacity: 0.4, fill: 'none' }),
    ellipse(cx, 826, 520, 90, { fill: d.radial('0 #fff6cf .95, .5 #ffd98a .4, 1 #ffc46a 0') }),
    g({ opacity: 0.85 }, ring(400, 5), ring(372, 2), ring(330, 9, '3 26'), ring(280, 3), ring(170, 4, '30 12')),
  ].join('');
}

/** Beams of the sun that fall through the columns. */
function beams(d: Drawing): string {
  // The beams leave from (800, 270), which is 0.5 of the width and 0.3 of the height, the same
  // pair that is passed as `moon` below. Move both together.
  const light = d.along('0 #fff6d0 .5, 1 #fff6d0 0', W / 2, 270, W / 2, H);
  const next = dice(5);
  return Array.from({ length: 9 }, (_, i) => {
    // The angle has to stay below a quarter turn, about 1.57, where the tangent runs off to
    // infinity. The last beam starts from 1.2 plus its small draw.
    const [a, wide] = [(i - 4) * 0.3 + next() * 0.1, 26 + next() * 50];
    const x = W / 2 + Math.tan(a) * 640;
    return path(`M${W / 2} 270L${n(x - wide)} ${H}H${n(x + wide)}z`, { fill: light, opacity: 0.16 + next() * 0.2 });
  }).join('');
}

export const place = draw(W, H, (d) => {
  paintScene(d, {
    mood: 'dawn',
    seed: 34,
    moon: [0.5, 0.3, 0.13],
    castle: [0.22, 0.62, 0.16],
    water: 0.66,
    trees: false,
    vignette: 0,
  });
  // The floor starts at 740 and covers the lowest edge of the railing. The columns follow and hide
  // the ends of the rails, which reach 16 behind each shaft.
  d.add(beams(d), railing(d), floor(d));
  for (const x of [46, W - 166]) d.add(column(d, x, 120));
  d.add(
    rect(0, -4, W, 44, 0, { fill: d.linear('0 #8f8fb0, .6 #efeaf6, 1 #9a94b8'), stroke: '#5d5a86' }),
    vine(210, 210, 3),
    vine(250, 120, 8),
    vine(40, 300, 5),
    vine(W - 214, 230, 11),
    vine(W - 262, 110, 2),
    vine(W - 36, 280, 17),
    rect(0, 0, W, H, 0, { fill: d.radial('0 #2a1a4a 0, .55 #2a1a4a 0, 1 #1a1038 .62', 0.5, 0.42, 0.75) }),
  );
});
