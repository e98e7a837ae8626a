/*
 * Draws the endless mode's pictures: the scene, the road through the ten stops, the crags the
 * stages stand on, and reusable signs, medallions, slabs and banners. STOPS is the common ground,
 * since the road is computed from it and the screen places its stages by it. The crag's ring
 * middles are the other link to the screen, which subtracts them from a stop to find a stage's
 * corner.
 */
import { gem, gilded, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS, type Ramp } from '#content/art/palette';
import { emblem, inlay, type rays, sparks } from '#content/art/posters';
import { paintScene, scene } from '#content/art/scene';
import { outline } from '#content/art/shapes';
import { glowing } from '#content/art/signIcon';
import { type Art, circle, dice, draw, ellipse, g, n, path, rect } from '#content/art/svg';

type Size = readonly [width: number, height: number];

/** The middles of the ten stages on the map. */
// biome-ignore format: a table
export const STOPS = [
  [96, 520], [262, 500], [430, 530], [598, 506], [770, 470], [650, 338], [476, 352], [300, 318], [150, 214], [560, 168],
] as const;

/** By difficulty. */
export const DEMONS: readonly (readonly [shape: string, tones: Ramp])[] = [
  ['imp', RAMPS.jade],
  ['imp-laugh', RAMPS.sapphire],
  ['ogre', RAMPS.amber],
  ['daemon-skull', RAMPS.violet],
  ['devil-mask', RAMPS.rose],
  ['horned-skull', RAMPS.ruby],
];

/**
 * The first two moon numbers, taken as shares of 1280 by 720, come to about (560, 169), next to
 * the last stop at (560, 168).
 */
export const backdrop = scene({ mood: 'ember', seed: 8, moon: [0.4375, 0.235, 0.085], trees: false, vignette: 0.8 });

/** A curve through all stops. */
function roadLine(): string {
  // Clamped, because the ends ask for neighbours that don't exist: index -1 gives the first stop
  // and index 10 the last.
  const at = (i: number) => STOPS[Math.max(0, Math.min(STOPS.length - 1, i))]!;
  // A control point lies a sixth of the way between a stop's neighbours, ahead of it for sign 1
  // and behind it for -1. Both lie on one line through the stop, so the road has no kinks. From
  // (96, 520) to (262, 500) they are about (123.7, 516.7) and (206.3, 498.3).
  const pull = (i: number, sign: number) =>
    ([0, 1] as const).map((axis) => n(at(i)[axis] + (sign * (at(i + 1)[axis] - at(i - 1)[axis])) / 6)).join(' ');
  return `M${at(0).join(' ')}${STOPS.slice(1)
    .map((stop, i) => `C${pull(i, 1)} ${pull(i + 1, -1)} ${stop.join(' ')}`)
    .join('')}`;
}

export const road = draw(880, 720, (d) => {
  const line = { fill: 'none', 'stroke-linecap': 'round', transform: 'translate(0 8)' };
  // One curve drawn three times, from wide to narrow: glow, dark bed, light beads. Round caps add
  // 2.5 at both ends of a dash, so 2 on and 14 off shows as 7 and 9.
  d.add(
    ellipse(440, 380, 440, 330, { fill: d.radial('0 #12060f .6, .7 #12060f .4, 1 #12060f 0') }),
    path(roadLine(), { ...line, stroke: '#ff5a2a', 'stroke-width': 26, opacity: 0.55, filter: d.blur(9) }),
    path(roadLine(), { ...line, stroke: '#1c0a12', 'stroke-width': 18 }),
    path(roadLine(), { ...line, stroke: '#ffc266', 'stroke-width': 5, 'stroke-dasharray': '2 14' }),
  );
});

export const embers = draw(880, 720, (d) => d.add(g({ opacity: 0.6 }, sparks(d, 26, '#ffb070'))));

export const veil = draw(1280, 720, (d) =>
  d.add(rect(0, 0, 1280, 720, 0, { fill: d.linear('0 #0a0410 .9, .14 #0a0410 0, .78 #0a0410 0, 1 #0a0410 .95') })),
);

/** A floating crag with a ring for the stage's picture; (x, y) is the ring's middle. */
function crag([w, h]: Size, x: number, y: number, r: number, behind: (d: Parameters<typeof rays>[0]) => string): Art {
  const next = dice(w);
  const top = y + 30;
  const edge = Array.from({ length: 7 }, (_, i) => {
    // Runs from -0.75 to 0.75, and the rock is deepest near 0. For stop, i = 2 gives -0.25, hence
    // x 44 and y 92 + 52 · 0.75 · 0.6 = 115.4.
    const along = (i - 3) / 4;
    return `L${n(x + along * r)} ${n(top + (h - top) * (1 - Math.abs(along)) * (i % 2 ? 0.8 + next() * 0.2 : 0.6))}`;
  });
  // What lies behind is added first, so the rock and the ring cover it. The ring has a fixed
  // radius of 41; r only sets the half width of the rock.
  return draw(w, h, (d) =>
    d.add(
      behind(d),
      path(`M${x - r} ${top}${edge.join('')}L${x + r} ${top}Z`, {
        fill: d.linear('0 #6e423e, .5 #3a1e2a, 1 #1a0c18', 70),
      }),
      ellipse(x, top, r, 13, { fill: d.linear('0 #a0664e, 1 #4a2a30'), stroke: '#ff8a4a', 'stroke-width': 1.5 }),
      circle(x, y, 41, { fill: d.radial('0 #7a1c2c, 1 #1c0812'), stroke: '#35200b', 'stroke-width': 7 }),
      circle(x, y, 41, { fill: 'none', stroke: d.linear('0 #fff3c8, .5 #c98f38, 1 #7a4c17'), 'stroke-width': 4 }),
    ),
  );
}

export const stop = crag([116, 144], 58, 62, 56, () => '');
export const lair = crag([222, 170], 111, 79, 84, (d) => {
  const wing = paintedShape(d, 'bat-wing', { main: RAMPS.ruby, trim: RAMPS.gold }, 122, 4, 98);
  // Mirrored about the middle of the 222 wide picture: x becomes 222 - x, so the wing from 122 to
  // 220 also stands from 2 to 100.
  return wing + g({ transform: 'translate(222 0) scale(-1 1)' }, wing);
});

export const sign = (shape: string, main: Ramp, size = 72): Art =>
  draw(size, size, (d) =>
    d.add(paintedShape(d, shape, { main, trim: RAMPS.gold }, size * 0.12, size * 0.12, size * 0.76)),
  );

export const medallion = (shape: string, tones: Ramp, size = 80): Art =>
  draw(size, size, (d) => {
    const mid = size / 2;
    // The dark stroke of 6 shows 1.5 on both sides of the gold one of 3. Its outer edge is at mid
    // - 1, so the picture's border doesn't cut it.
    d.add(
      circle(mid, mid, mid - 4, {
        fill: d.radial(`0 ${tones[2]}, 1 ${tones[3]}`),
        stroke: '#35200b',
        'stroke-width': 6,
      }),
      circle(mid, mid, mid - 4, {
        fill: 'none',
        stroke: d.linear('0 #fff3c8, .5 #c98f38, 1 #7a4c17'),
        'stroke-width': 3,
      }),
      glowing(d, shape, tones, size * 0.2, size * 0.2, size * 0.6),
    );
  });

/** A dark red slab in a gilded frame. */
export const slab = ([w, h]: Size, watermark: string): Art =>
  draw(w, h, (d) => {
    const edge = scooped(5, 5, w - 10, h - 10, 18);
    const size = Math.min(w, h) * 0.9;
    // Centres the watermark and scales it from a box of 512. A slab of 384 by 616 gives size
    // 345.6, an offset of (19.2, 135.2) and a scale of 0.675.
    const place = `translate(${n((w - size) / 2)} ${n((h - size) / 2)}) scale(${n(size / 512)})`;
    d.add(
      path(edge, { fill: d.linear('0 #4a1424 .96, .3 #220c1c .96, 1 #0e0714 .96') }),
      path(outline(watermark), { fill: '#ff6a4a', opacity: 0.07, transform: place }),
      gilded(d, edge, 4),
      gem(d, w / 2, 8, 7, RAMPS.ruby),
      gem(d, w / 2, h - 8, 7, RAMPS.ruby),
    );
  });

export const dreamBanner = ([w, h]: Size, subject: boolean): Art => {
  const land = draw(w, h, (d) => paintScene(d, { mood: 'ember', seed: 14, trees: false, vignette: 0.4 }));
  return draw(w, h, (d) => {
    const edge = scooped(3, 3, w - 6, h - 6, 12);
    // With a subject the darkness fades out towards the figure's end; without one both ends stay
    // dark for text.
    const dark = rect(0, 0, w, h, 0, {
      fill: d.linear(`0 #12060f .9, .55 #12060f .7, 1 #12060f ${subject ? 0 : 0.9}`, 0),
    });
    const figure = subject ? emblem(d, 'evil-moon', RAMPS.amber, w - 150, h / 2, h * 0.72) : '';
    // The frame is added outside the clipped group, or the clip would cut off the outer half of
    // its stroke.
    d.add(g({ 'clip-path': d.clip(path(edge)) }, inlay(land, 0, 0), dark, figure), gilded(d, edge, 3));
  });
};
