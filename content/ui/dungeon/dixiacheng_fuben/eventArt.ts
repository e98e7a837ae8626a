/*
 * Draws the pictures for the event windows as SVG: titles, halos, stone floors, card frames and
 * backgrounds. Small helpers return SVG strings for a shared `Drawing`, and the functions around
 * them wrap those into finished art. Some art is exported for direct use in layouts, while the
 * rest goes into `eventSkins` under file names. That table starts with the single pictures and is
 * then filled by loops at module load, so the names depend on the keys and the order of the lists
 * above them.
 */
import { box, dialog, gem, gilded, panelBody, ribbonShape, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { blend } from '#content/art/moods';
import { RAMPS } from '#content/art/palette';
import { paintScene } from '#content/art/scene';
import { glowing } from '#content/art/signIcon';
import { type Art, circle, type Drawing, draw, ellipse, g, path, rect } from '#content/art/svg';

/** Pictures of the event rooms, the altars and the prophecy stone. */

export const [CARD_W, CARD_H] = [226, 380];
/**
 * Position decides the file number: index 0, sapphire, becomes `pz_1`, `pz_5` and `qw_1`.
 * Reordering the list recolours the qualities.
 */
const QUALITIES: readonly Material[] = ['sapphire', 'violet', 'gold', 'ruby'];

/**
 * Paints into the caller's drawing and returns the markup, so the result still has to be added.
 */
const emblem = (d: Drawing, shape: string, tone: Material, x: number, y: number, size: number): string =>
  paintedShape(d, shape, { main: RAMPS[tone] }, x, y, size);

/**
 * The margin of 2 on each side keeps the shape off the picture's edge: size 40 leaves 36 for the
 * emblem.
 */
export const sign = (shape: string, tone: Material, size: number): Art =>
  draw(size, size, (d) => d.add(emblem(d, shape, tone, 2, 2, size - 4)));

/** A ribbon for a title, crowned by the event's emblem. */
const banner = (shape: string, tone: Material): Art =>
  draw(520, 130, (d) => {
    const disc = circle(260, 38, 33, { fill: d.radial(`0 ${RAMPS[tone][2]}, 1 #0a0c1c`) });
    // Order matters: the ribbon lies lowest, then the disc, the emblem and the gilded ring. The
    // ring's box, 66 wide from x 227 and y 5, has the disc's centre at 260, 38.
    d.add(ribbonShape(d, 0, 62, 520), disc, emblem(d, shape, tone, 236, 13, 48), gilded(d, box(227, 5, 66, 66, 33), 4));
  });

/** A title for an event whose name isn't shown: its emblem between two rules. */
const crest = (shape: string, tone: Material): Art =>
  draw(520, 130, (d) => {
    // The two rules mirror each other: each is opaque at the end near the emblem and fades
    // outwards. They cover x 20 to 190 and 330 to 500, leaving the ring from 202 to 318 free.
    const rule = (x: number, stops: string) => rect(x, 63, 170, 4, 2, { fill: d.linear(stops, 0) });
    d.add(
      rule(20, '0 #f4cf7c 0, 1 #f4cf7c'),
      rule(330, '0 #f4cf7c, 1 #f4cf7c 0'),
      circle(260, 65, 58, { fill: d.radial(`0 ${RAMPS[tone][2]}, 1 #0a0c1c`) }),
      emblem(d, shape, tone, 216, 21, 88),
      gilded(d, box(202, 7, 116, 116, 58), 5),
    );
  });

/**
 * Returns a fan of equal triangles around one point. All share a gradient that fades with the
 * distance from that point.
 */
const rays = (d: Drawing, x: number, y: number, reach: number, color: string, count: number): string => {
  const fill = d.glow(`0 ${color} .55, 1 ${color} 0`, x, y, reach);
  // The tip is at the centre and the base lies `reach` above it. For a reach of 240 the base is
  // 38.4 wide; sixteen such rays stand 22.5 degrees apart, which leaves gaps between them.
  const ray = `M${x} ${y}l${-reach * 0.08} ${-reach}h${reach * 0.16}z`;
  return Array.from({ length: count }, (_, i) =>
    path(ray, { fill, transform: `rotate(${(i * 360) / count} ${x} ${y})` }),
  ).join('');
};

export const halo = (color: string, size: number): Art =>
  draw(size, size, (d) => {
    // The same number serves as centre, radius and reach, so the rays end at the rim of the glow
    // in any size.
    const half = size / 2;
    d.add(
      circle(half, half, half, { fill: d.radial(`0 ${color} .5, 1 ${color} 0`) }),
      rays(d, half, half, half, color, 16),
    );
  });

/** A round stone floor with a ring of light, for a figure to stand on. */
export const dais = (tone: Material): Art =>
  draw(520, 130, (d) => {
    // Shared by the two inner rings. The dark ellipse 14 pixels below the floor gives the stone
    // its thickness.
    const line = { fill: 'none', stroke: RAMPS[tone][1] };
    d.add(
      ellipse(260, 70, 256, 58, { fill: d.radial(`0 ${RAMPS[tone][1]} .6, 1 ${RAMPS[tone][1]} 0`) }),
      ellipse(260, 74, 200, 42, { fill: '#14162a' }),
      ellipse(260, 60, 200, 42, { fill: d.radial('0 #6a6c8c, 1 #2c2e4c'), stroke: '#8d8fb0', 'stroke-width': 2 }),
      ellipse(260, 60, 174, 34, { ...line, 'stroke-width': 2.5 }),
      ellipse(260, 60, 154, 28, { ...line, 'stroke-width': 5, 'stroke-dasharray': '3 7 12 7', opacity: 0.7 }),
    );
  });

/**
 * Returns the ground shared by card fronts and backs. `tone` colours the top, and `ground` is the
 * colour that the lower part sinks into.
 */
function cardBody(d: Drawing, tone: Material, ground: string): string {
  const [, bright, middle, deep] = RAMPS[tone];
  const shape = scooped(5, 5, CARD_W - 10, CARD_H - 10, 16);
  // The rays spread 150 around 113, 122 and would pass the card's top and sides, so they are
  // clipped to its outline. The gilding comes last and covers the cut edges.
  return [
    path(shape, { fill: d.linear(`0 ${middle}, .35 ${deep}, .7 ${blend(deep, ground, 0.75)}, 1 ${ground}`) }),
    g({ 'clip-path': d.clip(path(shape)) }, rays(d, CARD_W / 2, 122, 150, bright, 18)),
    path(scooped(14, 14, CARD_W - 28, CARD_H - 28, 14), {
      fill: 'none',
      stroke: bright,
      'stroke-width': 1.5,
      opacity: 0.6,
    }),
    gilded(d, shape, 5),
  ].join('');
}

const cardFrame = (tone: Material, ground: string): Art =>
  draw(CARD_W, CARD_H, (d) => {
    // Sits at y 246, in the gap between the name, which ends at 244, and the explanation, which
    // starts at 252 in `blessingFace`. Moving those labels means moving this line.
    const line = rect(24, 246, CARD_W - 48, 2, 0, { fill: d.linear(`0 #f4cf7c 0, .5 #f4cf7c, 1 #f4cf7c 0`, 0) });
    d.add(cardBody(d, tone, ground), line, gem(d, CARD_W / 2, CARD_H - 11, 10, RAMPS[tone]));
  });

/**
 * A constant, since there is one back for all qualities. The emblem starts at 48 and is 130 wide,
 * so its middle is 113, half the card's width.
 */
export const cardBack = draw(CARD_W, CARD_H, (d) => {
  d.add(cardBody(d, 'ink', '#0a0c1c'), emblem(d, 'sun-priest', 'gold', 48, 120, 130));
});

/**
 * The margins of 18 around a shape of 114 make up the 150 pixels of the card's picture loader.
 */
const motif = (shape: string, tone: Material): Art =>
  draw(150, 150, (d) => d.add(glowing(d, shape, RAMPS[tone], 18, 18, 114)));

/** By the `png` of the blessing tables, from 1. */
// biome-ignore format: one list
const MOTIFS: readonly (readonly [string, Material])[] = [
  ['broadsword', 'steel'], ['breastplate', 'bronze'], ['heart-plus', 'jade'], ['sprint', 'aqua'], ['bullseye', 'amber'],
  ['spiked-shield', 'jade'], ['burning-passion', 'amber'], ['ice-shield', 'frost'], ['bleeding-heart', 'rose'],
  ['hourglass', 'gold'], ['fire-silhouette', 'amber'], ['devil-mask', 'rose'], ['clover', 'jade'],
];

/**
 * The key becomes the middle of the file name, so `bt1` turns into `bt_bt1.png` and 9 into
 * `bt_9.png`.
 */
const BANNERS: Readonly<Record<string, readonly [string, Material]>> = {
  9: ['crystal-ball', 'violet'],
  bt1: ['scroll-unfurled', 'paper'],
  bt2: ['sword-altar', 'gold'],
};

// biome-ignore format: one list
const CRESTS: Readonly<Record<string, readonly [string, Material]>> = {
  3: ['ringing-bell', 'gold'], 4: ['tombstone', 'silver'], 5: ['dinosaur-egg', 'bone'], '6_1': ['fountain', 'jade'],
  '6_2': ['fountain', 'sapphire'], '6_3': ['fountain', 'violet'], 7: ['devil-mask', 'ruby'], 8: ['swap-bag', 'amber'],
  10: ['open-treasure-chest', 'gold'], 11: ['rune-stone', 'ruby'],
};

/** A night landscape that sinks into the panel where the texts stand. */
const storyBoard = draw(1100, 560, (d) => {
  paintScene(d, { mood: 'night', seed: 13, moon: [0.12, 0.2, 0.06] });
  // The stops are fractions of 1100: the dark rises from .15 at x 330 to .82 at x 528. The choice
  // window puts the board at x 90 and its texts at 570, which is 480 here, so texts further left
  // would stand on brighter scenery.
  d.add(
    rect(0, 0, 1100, 560, 0, { fill: d.linear('0 #0d1428 0, .3 #0d1428 .15, .48 #0d1428 .82, 1 #0d1428 .9', 0) }),
    gilded(d, box(3, 3, 1094, 554, 3), 6),
  );
});

export const optionPlate = draw(580, 76, (d) => {
  d.add(panelBody(d, 'plain', [2, 2, 576, 72]), gilded(d, box(2, 2, 576, 72, 10), 2), gem(d, 30, 38, 10, RAMPS.aqua));
});

export const eventSkins: Record<string, Art> = {
  'duihua.png': dialog(880, 130, 'ink'),
  'shijian_ty.png': storyBoard,
  'img_mb1.png': draw(640, 360, (d) => {
    // Drawn at half the size of a 1280 by 720 screen. The rays start 40 above the upper edge, so
    // their source stays out of sight.
    d.add(
      ellipse(320, 180, 320, 180, { fill: d.radial('0 #4a3f9c .75, .6 #241c5c .45, 1 #0d1428 0') }),
      g({ opacity: 0.4, filter: d.blur(5) }, rays(d, 320, -40, 380, '#ffe9b0', 22)),
    );
  }),
  'img_yw.png': dais('violet'),
  'img_g.png': halo('#b58cff', 480),
  'img_g1.png': halo('#ffe9b0', 380),
  'ty_1.png': motif('uncertainty', 'ruby'),
  'pz_xz.png': draw(CARD_W + 24, CARD_H + 24, (d) => {
    // The picture is 12 larger than a card on each side, which gives the blurred outline room. The
    // card begins at 12 here, and `blessingFace` places the loader at -12 to match.
    const shape = scooped(13, 13, CARD_W - 2, CARD_H - 2, 18);
    d.add(
      path(shape, { fill: 'none', stroke: '#ffe27a', 'stroke-width': 10, filter: d.blur(4) }),
      path(shape, { fill: 'none', stroke: '#fffbe6', 'stroke-width': 3 }),
    );
  }),
};
for (const [name, [shape, tone]] of Object.entries(BANNERS)) eventSkins[`bt_${name}.png`] = banner(shape, tone);
// Runs after the banners under the same `bt_` prefix, so a key present in both tables would end up
// as a crest.
for (const [name, [shape, tone]] of Object.entries(CRESTS)) eventSkins[`bt_${name}.png`] = crest(shape, tone);
// The list counts from 0 and the files from 1: the first motif is `sj1.png`, the thirteenth
// `sj13.png`. Insert in the middle and all later numbers shift.
for (const [i, [shape, tone]] of MOTIFS.entries()) eventSkins[`sj${i + 1}.png`] = motif(shape, tone);
// Each tone gets a frame on a dark ground, one on a reddish ground and a name plate. The offset of
// 5 relies on there being four tones: a fifth would write `pz_5.png` a second time and replace
// sapphire's reddish frame.
for (const [i, tone] of QUALITIES.entries()) {
  eventSkins[`pz_${i + 1}.png`] = cardFrame(tone, '#0a0c1c');
  eventSkins[`pz_${i + 5}.png`] = cardFrame(tone, '#2a0812');
  eventSkins[`qw_${i + 1}.png`] = draw(140, 40, (d) => {
    const shape = 'M18 4H122L136 20L122 36H18L4 20z';
    d.add(
      path(shape, { fill: d.linear(`0 #05060f, 1 ${blend(RAMPS[tone][3], '#05060f', 0.6)}`) }),
      gilded(d, shape, 2.5),
    );
  });
}
