/*
 * Builds the vector pictures of small outdoor objects and gathers them in one record under their
 * names. Each constant hands `onSquares` two numbers and a callback, and the callback answers a
 * list of SVG strings, set out from back to front, because in SVG later shapes cover earlier ones.
 * Positions are reckoned from `x`, the middle line, and from `foot`, the ground; y grows
 * downwards, so `foot - 40` is 40 pixels above the ground. Gradients come from the `Drawing`
 * passed as `d`, which collects their definitions and gives back references to them. Scattered
 * details are worked out from an index and not from chance, so a picture comes out the same in
 * each build.
 */
import { circle, g, path } from '../svg';
import {
  BRASS,
  barrel,
  box,
  crate,
  dim,
  disc,
  emblem,
  foliage,
  glow,
  LAMP,
  LINE,
  ledge,
  line,
  pillar,
  solid,
  stonework,
  TIMBER,
  tree,
} from '../town/masonry';
import { footShadow, onSquares } from './houses';

/** What stands between the houses of the home's street. */

const bench = onSquares(2, 1, (d, foot, x) => [
  footShadow(d, x, foot, 50),
  line(`M${x - 38} ${foot}v-40M${x + 38} ${foot}v-40`, '#3c3050', 6),
  ...[-42, -32].map((dy) => solid(d, box(x - 46, foot + dy, 92, 7), '#c08c4c')),
  solid(d, box(x - 48, foot - 21, 96, 8), '#d8a460'),
]);

/**
 * Two lights are laid down before the post: a flat one at the foot, squeezed by the last argument
 * 8, and a round one 122 above it behind the glass. The glass ends at `foot - 132` and the cap
 * begins at `foot - 131`, so the cap has to follow the glass to hide its upper edge.
 */
const streetLamp = onSquares(1, 3, (d, foot, x) => [
  glow(d, x, foot, 34, LAMP, 0.5, 8),
  glow(d, x, foot - 122, 34, LAMP, 0.9),
  solid(d, `M${x - 8} ${foot}l5 -18V${foot - 104}h6V${foot - 18}l5 18z`, '#3c3050'),
  path(`M${x - 7} ${foot - 104}l-5 -28h24l-5 28z`, {
    fill: d.radial('0 #fff, 1 #ffc450'),
    stroke: LINE,
    'stroke-width': 2,
  }),
  solid(d, `M${x - 17} ${foot - 131}L${x} ${foot - 147}L${x + 17} ${foot - 131}z`, '#3c3050'),
]);

/**
 * The 14 blossoms go from `x - 40` to `x + 40.6` in steps of 6.2. `(i * 7) % 15` gives each its
 * own height: 0, 7, 14, 6, 13 and so on, without a repeat, since 7 and 15 share no factor. More
 * than 15 blossoms would start the pattern again. The stone front comes last to cover the lower
 * edge of the leaves.
 */
const flowerBed = onSquares(2, 1, (d, foot, x) => [
  footShadow(d, x, foot, 52),
  foliage(x, foot - 18, 44, 14, '#4f9a52'),
  ...[...Array(14).keys()].map((i) =>
    circle(x - 40 + i * 6.2, foot - 20 - ((i * 7) % 15), 4, {
      fill: ['#f06a94', '#ffd45a', '#fff', '#a07af0'][i % 4]!,
      stroke: LINE,
      'stroke-width': 0.7,
    }),
  ),
  stonework(d, box(x - 48, foot - 12, 96, 12), [x - 48, foot - 12, 96, 12], '#dccac0', 6),
]);

const fountain = onSquares(3, 2, (d, foot, x) => {
  // One definition serves both basins. The gradient is measured in the box of the shape it fills,
  // so it runs from top to bottom of the pool and of the small bowl alike.
  const water = d.linear('0 #d8fbff, 1 #3c96d0');
  // Two jets leave the top at `foot - 88` and come down by the rim of the upper bowl, at 32 to
  // either side; two more start there and end at `foot - 20`, inside the pool. The string is
  // stroked twice below, wide and half clear, then thin and nearly white, which gives the water a
  // bright core. Moving a bowl means moving these points too.
  const jets = `M${x} ${foot - 88}q-26 -10 -32 36M${x} ${foot - 88}q26 -10 32 36M${x - 34} ${foot - 50}q-14 4 -18 30M${x + 34} ${foot - 50}q14 4 18 30`;
  return [
    footShadow(d, x, foot, 78),
    stonework(d, `M${x - 70} ${foot - 24}v12a70 14 0 0 0 140 0v-12z`, [x - 70, foot - 24, 140, 30], '#dccac0', 9),
    solid(d, disc(x, foot - 24, 70, 13), '#eadfd8'),
    path(disc(x, foot - 24, 61, 9), { fill: water, stroke: LINE }),
    pillar(d, x, foot - 22, 13, 28),
    solid(d, `M${x - 36} ${foot - 56}q6 15 36 15t36 -15z`, '#eadfd8'),
    path(disc(x, foot - 56, 36, 6), { fill: water, stroke: LINE }),
    glow(d, x, foot - 50, 62, '#a8ecff', 0.4),
    line(jets, '#8fdcff', 5, 0.5),
    line(jets, '#fff', 1.6, 0.9),
  ];
});

/**
 * The dark oval has to come after the tree, which would otherwise cover it.
 */
const oak = onSquares(3, 4, (d, foot, x) => [
  footShadow(d, x, foot, 72),
  tree(d, x, foot, 184, '#4f8a44'),
  solid(d, disc(x + 3, foot - 52, 6, 9), '#4a2a1c'),
  foliage(x - 34, foot - 7, 15, 9, '#7ab85a'),
]);

/**
 * The rows are left, top, width and height of the paper sheets, relative to `x` and `foot`. They
 * must stay within the board, which reaches from -42 to 42 and from -72 to -22. The cat is placed
 * on the first sheet, whose middle is -34 + 12 = -22 across and -66 + 15 = -51 up.
 */
const noticeBoard = onSquares(2, 2, (d, foot, x) => [
  footShadow(d, x, foot, 46),
  pillar(d, x - 34, foot, 7, 74, TIMBER),
  pillar(d, x + 34, foot, 7, 74, TIMBER),
  solid(d, box(x - 42, foot - 72, 84, 50), '#c08c4c'),
  solid(d, `M${x - 52} ${foot - 70}L${x} ${foot - 94}L${x + 52} ${foot - 70}z`, '#c2483c'),
  ...[
    [-34, -66, 24, 30],
    [-6, -64, 18, 22],
    [16, -67, 20, 34],
    [-4, -40, 18, 14],
  ].map(([dx, dy, w, h]) => solid(d, box(x + dx!, foot + dy!, w!, h!), '#fff4d8')),
  emblem(d, 'cat', x - 22, foot - 50, 18, 'amber'),
]);

/**
 * The railings fill the two outer bays, from 26 to 72 on either side, and leave the middle open.
 * The posts reach `foot - 102`, above the roof's lower edge, so the roof must follow them to hide
 * their tops. The lamp comes after the roof and hangs just beneath it.
 */
const gazebo = onSquares(4, 4, (d, foot, x) => [
  footShadow(d, x, foot, 98),
  ledge(d, x - 84, foot - 12, 168, 12, '#eadfd8'),
  ...[-72, -26, 26, 72].map((dx) => pillar(d, x + dx, foot - 10, 9, 92, '#fff6ea')),
  line(
    `M${x - 72} ${foot - 36}h46M${x + 26} ${foot - 36}h46M${x - 62} ${foot - 36}v24M${x - 50} ${foot - 36}v24M${x - 38} ${foot - 36}v24M${x + 38} ${foot - 36}v24M${x + 50} ${foot - 36}v24M${x + 62} ${foot - 36}v24`,
    '#fff6ea',
    4,
  ),
  solid(
    d,
    `M${x - 98} ${foot - 98}Q${x - 40} ${foot - 128} ${x} ${foot - 178}Q${x + 40} ${foot - 128} ${x + 98} ${foot - 98}Q${x} ${foot - 82} ${x - 98} ${foot - 98}z`,
    '#2f9a94',
  ),
  line(
    `M${x} ${foot - 176}Q${x - 14} ${foot - 126} ${x - 34} ${foot - 92}M${x} ${foot - 176}Q${x + 14} ${foot - 126} ${x + 34} ${foot - 92}`,
    '#1c5a5c',
    2,
  ),
  solid(d, disc(x, foot - 182, 6), BRASS),
  glow(d, x, foot - 74, 26),
  solid(d, disc(x, foot - 74, 7, 9), LAMP),
  foliage(x - 88, foot - 84, 15, 9, '#d8688c'),
  foliage(x + 86, foot - 84, 17, 9, '#d8688c'),
]);

/**
 * The bucket reaches down to `foot - 34`, but the wall and its rim, which begins at `foot - 42`,
 * are painted later, so it seems to hang into the shaft. The wall also hides the lower ends of the
 * posts, which start at `foot - 28`.
 */
const well = onSquares(2, 3, (d, foot, x) => [
  footShadow(d, x, foot, 52),
  line(`M${x - 34} ${foot - 28}v-70M${x + 34} ${foot - 28}v-70`, TIMBER, 8),
  line(`M${x - 38} ${foot - 78}h76`, '#c08c4c', 7),
  line(`M${x} ${foot - 76}v26`, '#e8d8b0', 2.4),
  solid(d, `M${x - 10} ${foot - 52}h20l-3 18h-14z`, '#a9703c'),
  stonework(d, box(x - 42, foot - 38, 84, 38), [x - 42, foot - 38, 84, 38], '#b8b0b8', 9),
  ledge(d, x - 46, foot - 42, 92, 8),
  solid(d, `M${x - 54} ${foot - 94}L${x} ${foot - 136}L${x + 54} ${foot - 94}z`, '#5a6fa8'),
]);

/**
 * The ropes both lean 4 to the right on their way down, and the seat, from `x - 20` to `x + 28`,
 * has its middle at `x + 4` to match; this shows the swing in motion. Shift ropes and seat
 * together.
 */
const swing = onSquares(2, 3, (d, foot, x) => [
  footShadow(d, x, foot, 54),
  line(
    `M${x - 46} ${foot}L${x - 32} ${foot - 128}L${x - 20} ${foot}M${x + 46} ${foot}L${x + 32} ${foot - 128}L${x + 20} ${foot}`,
    TIMBER,
    7,
  ),
  line(`M${x - 42} ${foot - 128}h84`, '#c08c4c', 9),
  line(`M${x - 16} ${foot - 126}L${x - 12} ${foot - 36}M${x + 16} ${foot - 126}L${x + 20} ${foot - 36}`, '#f0e0b8', 3),
  solid(d, box(x - 20, foot - 38, 48, 8), '#d84c5c'),
  foliage(x - 32, foot - 130, 17, 8, '#d8688c'),
  foliage(x + 32, foot - 130, 17, 8, '#4f9a52'),
]);

/**
 * The 16 petals are strewn by remainders: for `i` = 5 the petal lies at -64 + 185 % 128 = -7
 * across and 4 + 115 % 70 = 49 above the ground. The factors 37 and 23 share no divisor with 128
 * and 70, so no two petals have the same column or height.
 */
const cherryTree = onSquares(3, 4, (d, foot, x) => [
  footShadow(d, x, foot, 70),
  tree(d, x, foot, 184, '#f08cb4'),
  ...[...Array(16).keys()].map((i) =>
    circle(x - 64 + ((i * 37) % 128), foot - 4 - ((i * 23) % 70), 2.6, { fill: '#ffc8dc' }),
  ),
]);

/**
 * The awning strips start 14 apart and lean outwards by `(i - 3) * 1.4`: -4.2 for the first, 0 for
 * the fourth, 5.6 for the last. Their lower edges are thus 15.4 apart but 16 wide, and the small
 * overlap leaves no gap between them. In each heap of apples the middle one is raised by 8.
 */
const fruitStall = onSquares(3, 3, (d, foot, x) => [
  footShadow(d, x, foot, 74),
  pillar(d, x - 58, foot, 6, 104, TIMBER),
  pillar(d, x + 58, foot, 6, 104, TIMBER),
  ...(['ruby', 'amber', 'jade'] as const).flatMap((tone, row) =>
    [0, 1, 2].map((i) => emblem(d, 'shiny-apple', x - 44 + row * 36 + i * 9, foot - 48 - (i % 2) * 8, 18, tone)),
  ),
  solid(d, box(x - 66, foot - 38, 132, 38), '#b87a40'),
  line(`M${x - 22} ${foot - 38}v38M${x + 22} ${foot - 38}v38`, TIMBER, 3),
  ...[...Array(8).keys()].map((i) =>
    solid(d, `M${x - 56 + i * 14} ${foot - 126}h14l${(i - 3) * 1.4} 28q-8 10 -16 0z`, i % 2 ? '#fff1d8' : '#3f8a5c'),
  ),
  emblem(d, 'carrot', x - 44, foot - 18, 26, 'amber'),
  barrel(d, x + 62, foot),
]);

/**
 * The shirt is as wide as the crossbar, 27 to either side, and covers it. The hat follows the head
 * to cover its crown, and the eyes lie 6 below the brim so that they stay visible.
 */
const scarecrow = onSquares(1, 3, (d, foot, x) => [
  footShadow(d, x, foot, 26),
  line(`M${x} ${foot}v-96M${x - 27} ${foot - 82}h54`, TIMBER, 6),
  solid(d, `M${x - 27} ${foot - 92}h54v16l-12 2l4 40h-38l4 -40l-12 -2z`, '#c2483c'),
  line(`M${x - 12} ${foot - 62}l8 8M${x - 4} ${foot - 62}l-8 8`, '#ffd98a', 2.4),
  solid(d, disc(x, foot - 106, 15, 16), '#f0c860'),
  solid(d, `M${x - 26} ${foot - 112}h52l-14 -6l-4 -22h-16l-4 22z`, '#8a5a34'),
  circle(x - 5, foot - 106, 2.2, { fill: LINE }),
  circle(x + 5, foot - 106, 2.2, { fill: LINE }),
  line(`M${x - 6} ${foot - 98}q6 5 12 0`, LINE, 1.8),
]);

/**
 * The parts are stacked from the ground up, each reaching at least to the edge of the one beneath:
 * the post ends at `foot - 7`, inside the base that starts at `foot - 8`. The roof comes last and
 * covers the upper edge of the lamp housing.
 */
const stoneLantern = onSquares(1, 2, (d, foot, x) => [
  footShadow(d, x, foot, 28),
  glow(d, x, foot - 58, 28, '#a8ffd8', 0.9),
  ledge(d, x - 18, foot - 8, 36, 8),
  solid(d, box(x - 7, foot - 42, 14, 35), '#a8a4ac'),
  ledge(d, x - 18, foot - 47, 36, 7),
  solid(d, box(x - 13, foot - 69, 26, 22), '#a8a4ac'),
  path(box(x - 7, foot - 66, 14, 17), { fill: d.radial('0 #fff, 1 #7affc0'), stroke: LINE }),
  solid(d, `M${x - 25} ${foot - 67}q17 -4 25 -20q8 16 25 20z`, '#8c8894'),
]);

/**
 * A glow takes the place of the usual foot shadow. The outer and inner flame both start and end at
 * `foot - 10`, so that they share a flat base above the crossed logs.
 */
const campfire = onSquares(2, 1, (d, foot, x) => [
  glow(d, x, foot - 16, 58, '#ff8a2c', 0.7),
  ...[-26, -13, 0, 13, 26].map((dx) => solid(d, disc(x + dx, foot - 4, 8, 6), '#9a94a0')),
  line(`M${x - 22} ${foot - 4}L${x + 16} ${foot - 17}M${x + 22} ${foot - 4}L${x - 16} ${foot - 17}`, TIMBER, 7),
  path(`M${x - 18} ${foot - 10}q-5 -16 9 -24q2 8 7 9q-3 -13 6 -23q1 14 10 19q10 10 4 19z`, {
    fill: d.linear('0 #ffe27a, 1 #ff5a1e'),
    stroke: '#b8321c',
  }),
  path(`M${x - 7} ${foot - 10}q-1 -10 7 -17q8 8 6 17z`, { fill: '#fff6c0' }),
]);

/**
 * The crops come before the cart's side, which hides their lower part so that they look loaded.
 * The wheel's centre is 19 above the ground and its radius is 19, so it just touches the ground;
 * the spokes are 26 long to span the inner disc of radius 13.
 */
const handcart = onSquares(3, 2, (d, foot, x) => [
  footShadow(d, x, foot, 72),
  foliage(x - 6, foot - 64, 44, 18, '#e0a03c'),
  ...['pumpkin', 'carrot', 'pumpkin'].map((crop, i) => emblem(d, crop, x - 36 + i * 30, foot - 62, 30, 'amber')),
  solid(d, `M${x - 62} ${foot - 54}h112l-10 32h-92z`, '#b87a40'),
  line(`M${x + 44} ${foot - 44}l34 -12`, TIMBER, 6),
  g({}, solid(d, disc(x - 16, foot - 19, 19), TIMBER), solid(d, disc(x - 16, foot - 19, 13), '#e8c890')),
  line(
    `M${x - 16} ${foot - 32}v26M${x - 29} ${foot - 19}h26M${x - 25} ${foot - 28}l18 18M${x - 7} ${foot - 28}l-18 18`,
    TIMBER,
    3,
  ),
  crate(d, x + 52, foot, 20),
]);

const flowerArch = onSquares(3, 4, (d, foot, x) => [
  footShadow(d, x, foot, 76),
  line(`M${x - 58} ${foot}V${foot - 98}a58 66 0 0 1 116 0V${foot}`, '#fff6ea', 11),
  ...[...Array(19).keys()].map((i) => {
    // Dividing by 18, one less than the number of tufts, puts the first at 0 and the last at half
    // a turn, so both ends of the arch are covered.
    const turn = (i / 18) * Math.PI;
    // Follows the curve of the frame, from left to right: tuft 0 is at `x - 59`, `foot - 98`, tuft
    // 9 at the top, `foot - 164`, and tuft 18 at `x + 59`. A change to the arc's radii 58 and 66
    // has to be repeated here.
    return foliage(
      x - Math.cos(turn) * 59,
      foot - 98 - Math.sin(turn) * 66,
      14,
      12,
      ['#4f9a52', '#d8688c', '#5c8a44', '#fff0c8'][i % 4],
    );
  }),
  ...[-58, 58].flatMap((dx) =>
    [30, 62].map((dy) => foliage(x + dx, foot - dy, 11, 12, dy > 40 ? '#d8688c' : '#4f9a52')),
  ),
  line(`M${x - 40} ${foot - 116}q40 34 80 0`, dim('#c08c4c', 0.3), 1.6),
  ...[-24, 0, 24].map(
    (dx, i) =>
      glow(d, x + dx, foot - 100 + (i % 2) * 4, 13) + solid(d, disc(x + dx, foot - 100 + (i % 2) * 4, 4), LAMP),
  ),
]);

/**
 * The keys are the constants' own names, so renaming a constant also changes the key by which it
 * is looked up.
 */
export const ORNAMENTS = {
  bench,
  streetLamp,
  flowerBed,
  fountain,
  oak,
  noticeBoard,
  gazebo,
  well,
  swing,
  cherryTree,
  fruitStall,
  scarecrow,
  stoneLantern,
  campfire,
  handcart,
  flowerArch,
};
