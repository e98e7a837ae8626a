/*
 * Paints the street's buildings as strings of SVG shapes on canvases measured in squares.
 * onSquares turns a footprint into a canvas and hands the painter the ground line `foot` and the
 * middle `x`; places are counted from these two, with minus going up, apart from a few that count
 * from the top of the canvas. Each painter returns its parts in painting order, so a later part
 * covers an earlier one: the ground shadow comes first, then walls, roofs and openings, with
 * emblems and props over them. The dormitory is a function because its picture depends on a stage,
 * while the other houses are constants made as the module loads and gathered in HOUSES.
 */
import { type Art, circle, type Drawing, draw, g, n, path } from '../svg';
import {
  arch,
  awning,
  BRASS,
  banner,
  barrel,
  box,
  crate,
  crystal,
  disc,
  door,
  emblem,
  foliage,
  framed,
  gable,
  glow,
  LAMP,
  LINE,
  ledge,
  line,
  pane,
  pillar,
  roof,
  solid,
  spire,
  steps,
  stonework,
  TIMBER,
  tower,
  wall,
} from '../town/masonry';

/** The houses of the home's street. A square of the street has 50 pixels; each house stands 8 pixels over its lower edge. */

const SQUARE = 50;
/**
 * The strip below the ground line. onSquares makes the canvas this much taller than the squares
 * but passes h * SQUARE as `foot`: a 5 by 4 house gets a canvas of 270 by 208, with foot at 200
 * and the middle at 135. footShadow hands the same number to glow, so changing it alters the
 * shadow as well as every canvas height.
 */
const FOOT = 8;

/** A picture for a footprint of that many squares, with some room at the sides. */
export const onSquares = (w: number, h: number, paint: (d: Drawing, foot: number, middle: number) => string[]): Art =>
  draw(w * SQUARE + 20, h * SQUARE + FOOT, (d) => d.add(...paint(d, h * SQUARE, w * (SQUARE / 2) + 10)));

/** The shadow on the ground. */
export const footShadow = (d: Drawing, x: number, foot: number, rx: number): string =>
  glow(d, x + 6, foot, rx, '#140a28', 0.75, FOOT);

/**
 * Four puffs climb 12 pixels at a time while they widen and fade: radius 9, 13, 17, 21 and opacity
 * 0.5, 0.41, 0.32, 0.23. The extra 5 pixels for odd puffs make the column sway, with offsets of 0,
 * 12, 14 and 26 to the right of x.
 */
export const smoke = (d: Drawing, x: number, y: number, color = '#fff4e6'): string =>
  [0, 1, 2, 3].map((i) => glow(d, x + i * 7 + (i % 2) * 5, y - i * 12, 9 + i * 4, color, 0.5 - i * 0.09)).join('');

/**
 * Here x is the left edge of the stack, not its middle as in shutters, so the smoke starts at x +
 * 8, half of the 16 pixels. The smoke is painted first and rises from behind the cap, which is 22
 * wide and juts out 3 pixels on both sides. Callers paint the chimney before the roof, so that the
 * tiles cover its lower end.
 */
const chimney = (d: Drawing, x: number, top: number, h: number): string =>
  smoke(d, x + 8, top - 12) + wall(d, x, top, 16, h, '#a8776a') + ledge(d, x - 3, top - 4, 22, 6);

/**
 * A window with an open leaf on both sides; x is the middle and foot the lower edge. Each leaf is
 * half as wide as the window and stands 0.05 of its width away from it, so the whole spans 2.1
 * times w: with w = 16 it reaches 16.8 pixels to either side. Leave that much room when placing
 * neighbours.
 */
const shutters = (d: Drawing, x: number, foot: number, w: number, h: number, color: string): string =>
  solid(d, box(x - w / 2 - w * 0.55, foot - h, w * 0.5, h), color) +
  solid(d, box(x + w / 2 + w * 0.05, foot - h, w * 0.5, h), color) +
  pane(d, x, foot, w, h);

/**
 * Blossoms stand 5 pixels apart, so their number follows from the width: 26 gives five and 46
 * gives nine. Odd ones sit 4 pixels higher, and those whose index divides by 3 are cream instead
 * of the given colour. The leaves are painted first, or they would hide the flowers.
 */
const flowerBox = (x: number, y: number, w: number, color: string): string =>
  foliage(x, y - 2, w / 2, 5, '#4f9a52') +
  [...Array(Math.round(w / 5)).keys()]
    .map((i) => circle(x - w / 2 + 3 + i * 5, y - 4 - (i % 2) * 4, 2.3, { fill: i % 3 ? color : '#fff2c0' }))
    .join('');

/**
 * The bracket runs from x - 20 to x + 4, and two short chains drop from it to y - 12, where they
 * meet the rim of the disc painted after them. The disc reaches x + 14. Callers pass the house's
 * middle + 88, which needs 102 pixels to the right; a house 4 squares wide has 110, one of 3
 * squares only 85.
 */
const hangingSign = (d: Drawing, x: number, y: number, shape: string, ground: string): string =>
  line(`M${x - 20} ${y - 18}h24`, LINE, 3) +
  line(`M${x - 8} ${y - 18}v6M${x + 2} ${y - 18}v6`, LINE, 1.4) +
  solid(d, disc(x - 3, y + 4, 17), ground) +
  emblem(d, shape, x - 3, y + 4, 24);

/**
 * These colours are shared between houses, so a change to one recolours several pictures. RED, for
 * example, is on the dormitory's tiles, the bakery's awning, the mill and a banner of the tailor.
 */
const RED = '#c2483c';
const BLUE = '#3f6fc4';
const TEAL = '#2f9a94';
const VIOLET = '#7d54c8';
const ROSE = '#d8688c';
const GREEN = '#5f9a4a';
const HONEY = '#d99a3c';
const MARBLE = '#eadfd8';

/** The dormitory grows with the home, from 1 to 5. */
export const dormitory = (stage: 1 | 2 | 3 | 4 | 5): Art =>
  onSquares(8, 6, (d, foot, x) => {
    // Growth in size ends at stage 4; stage 5 differs by its tiles, a taller left tower, the star
    // and the brass line. The canvas is 420 wide, and at size 4 the bushes beside the walls
    // already reach from 6 to 414. A size of 5 would push them over both edges.
    const size = Math.min(stage, 4);
    const wide = 200 + size * 30;
    // The wall is centred on x, and the eaves rise 14 pixels with each size. Stage 1 is 230 wide
    // with eaves 98 above the ground; stages 4 and 5 are 320 wide with eaves at 140. Everything
    // below is placed from left, wide and eaves, so the parts move along with the stage.
    const [left, eaves] = [x - wide / 2, foot - 84 - size * 14];
    // One colour for each stage, with stages 2 and 3 sharing red. The type of `stage` keeps the
    // index within 0 to 4, which is what the `!` relies on; a new stage needs an entry here too.
    const tiles = [GREEN, RED, RED, BLUE, VIOLET][stage - 1]!;
    return [
      footShadow(d, x, foot, wide * 0.62),
      foliage(left - 18, foot - 22, 26, 26),
      foliage(left + wide + 18, foot - 20, 26, 24, '#5c8a44'),
      stage > 2 ? tower(d, left + 12, foot, 52, 168 + stage * 6, tiles) : '',
      stage > 3 ? tower(d, left + wide - 12, foot, 46, 150, tiles) : '',
      chimney(d, left + wide * 0.74, eaves - 84, 46),
      wall(d, left + 6, foot - 62, wide - 12, 62, '#b8a496'),
      framed(d, left, eaves, wide, foot - 60 - eaves),
      roof(d, left, eaves + 3, wide, 66 + size * 4, tiles),
      ...(stage > 1 ? [-0.28, 0.28] : [0]).map((at) => {
        // Stage 1 has one gable in the middle, later stages have two. At stage 2 they stand 72.8
        // pixels from the middle, and as each is 72 wide, a gap of about 74 stays between them.
        // The window comes after its gable so that it lies on top.
        const gx = x + at * wide;
        return gable(d, gx, eaves + 4, 72, 60, tiles) + shutters(d, gx, eaves - 2, 15, 24, TEAL);
      }),
      ...[-0.36, -0.14, 0.14, 0.36].map((at) => {
        const wx = x + at * wide;
        // The window may be at most 30 high, but must also stay 10 pixels below the eaves. Only
        // stage 1 is tight: 98 - 78 leaves 20, while stage 2 would already allow 34. The flower
        // box follows the window because it hangs over its lower edge.
        return (
          shutters(d, wx, foot - 68, 15, Math.min(30, foot - 78 - eaves), TEAL) + flowerBox(wx, foot - 64, 26, ROSE)
        );
      }),
      ...[-0.38, -0.24, 0.24, 0.38].map((at) => pane(d, x + at * wide, foot - 14, 17, 30)),
      solid(d, `M${x - 46} ${foot - 58}L${x} ${foot - 84}L${x + 46} ${foot - 58}z`, tiles),
      pillar(d, x - 36, foot, 7, 52, TIMBER),
      pillar(d, x + 36, foot, 7, 52, TIMBER),
      door(d, x, foot, 36, 50, '#ffb04a'),
      emblem(d, 'bed', x, foot - 66, 22),
      stage > 1 ? banner(d, x - 64, foot - 58, 16, 34, BLUE) + banner(d, x + 64, foot - 58, 16, 34, BLUE) : '',
      stage > 4
        ? emblem(d, 'star-formation', x, eaves - 34, 40) + line(`M${left + 40} ${eaves}H${left + wide - 40}`, BRASS, 3)
        : '',
      steps(d, x, foot - 8, 62, 2),
      barrel(d, left + 20, foot),
      crate(d, left + wide - 40, foot, 22),
    ];
  });

/**
 * The chimney's top is given from the upper edge of the canvas, not from foot, so it would not
 * follow a change of the house's height. The lit shop window goes from x - 84 to x + 20, and the
 * loaves stand in it 25 pixels apart, from x - 70 to x + 5. The counter and the awning are painted
 * after them, framing the display from below and above.
 */
const bakery = onSquares(5, 4, (d, foot, x) => [
  footShadow(d, x, foot, 120),
  chimney(d, x + 62, 34, 60),
  wall(d, x - 100, foot - 70, 200, 70, '#e2c49a'),
  roof(d, x - 100, foot - 68, 200, 62, HONEY),
  gable(d, x - 40, foot - 66, 88, 68, HONEY),
  emblem(d, 'bread', x - 40, foot - 88, 34),
  door(d, x + 62, foot, 30, 48),
  path(box(x - 84, foot - 54, 104, 34), { fill: d.linear('0 #a85a20, 1 #ffe39a'), stroke: LINE }),
  ...['croissant', 'cupcake', 'bread', 'cake-slice'].map((loaf, i) => emblem(d, loaf, x - 70 + i * 25, foot - 33, 22)),
  solid(d, box(x - 90, foot - 20, 116, 16), TIMBER),
  awning(d, x - 88, foot - 66, 112, RED),
  barrel(d, x + 98, foot),
]);

/**
 * The forge is built from back to front: a glow on the wall, a dark arch, the fire in a smaller
 * arch, then the anvil in ink against the light. The two arches differ by 12 in width and 8 in
 * height, which leaves a dark rim of 6 pixels at the sides and 8 at the top. The tall stack at the
 * left is placed from the top of the canvas, and the main wall overlaps it by 2 pixels so that no
 * gap shows.
 */
const smithy = onSquares(5, 4, (d, foot, x) => [
  footShadow(d, x, foot, 122),
  glow(d, x - 78, 20, 20, '#ff8a3c', 0.9),
  wall(d, x - 94, 26, 32, foot - 26, '#8d7f8c'),
  ledge(d, x - 99, 20, 42, 9),
  wall(d, x - 64, foot - 74, 160, 74, '#9a8c98'),
  roof(d, x - 64, foot - 72, 160, 56, '#5a5f7c'),
  glow(d, x - 10, foot - 26, 54, '#ff7a24', 0.9),
  solid(d, arch(x - 10, foot, 84, 62), '#3a2430'),
  path(arch(x - 10, foot, 72, 54), { fill: d.radial('0 #fff0b0, .4 #ff8a2c, 1 #5a1c14', 0.5, 0.9, 0.9) }),
  emblem(d, 'anvil', x - 10, foot - 16, 46, 'ink'),
  emblem(d, 'crossed-swords', x + 62, foot - 94, 36, 'steel'),
  emblem(d, 'rosa-shield', x + 62, foot - 46, 32, 'ruby'),
  emblem(d, 'broadsword', x + 88, foot - 42, 34, 'steel'),
  barrel(d, x - 70, foot),
  crate(d, x + 72, foot, 18),
]);

/**
 * The box given to stonework beside the outline runs from x - 80 to x + 80 and encloses the
 * bulging wall, whose control points lie at 78; widen both together. The cap is painted over the
 * wall's flat top, its rim hanging lower than foot - 112. The spots are triples of offset from the
 * middle, offset from the ground and radius, flattened to 0.8 of their height.
 */
const potionHut = onSquares(5, 5, (d, foot, x) => [
  footShadow(d, x, foot, 112),
  glow(d, x, foot - 130, 110, '#d890ff', 0.35),
  stonework(d, `M${x - 62} ${foot}q-16 -60 6 -112h112q22 52 6 112z`, [x - 80, foot - 112, 160, 112], '#e8dcc8'),
  solid(
    d,
    `M${x - 116} ${foot - 96}C${x - 112} ${foot - 196} ${x - 50} ${foot - 238} ${x} ${foot - 238}S${x + 112} ${foot - 196} ${x + 116} ${foot - 96}Q${x} ${foot - 70} ${x - 116} ${foot - 96}z`,
    '#b8487c',
  ),
  ...[
    [-60, -150, 17],
    [6, -192, 20],
    [58, -140, 15],
    [-10, -128, 12],
    [86, -112, 9],
    [-90, -112, 9],
  ].map(([dx, dy, r]) => solid(d, disc(x + dx!, foot + dy!, r!, r! * 0.8), '#ffeedd')),
  door(d, x, foot, 34, 54, '#b0ff9a'),
  pane(d, x - 42, foot - 38, 18, 24, '#b0ff9a'),
  pane(d, x + 42, foot - 38, 18, 24, '#b0ff9a'),
  hangingSign(d, x + 88, foot - 70, 'round-bottom-flask', VIOLET),
  emblem(d, 'cauldron', x - 88, foot - 17, 40, 'ink'),
  glow(d, x - 88, foot - 34, 20, '#9cff7a', 0.9),
  emblem(d, 'mushroom-house', x + 92, foot - 13, 28, 'rose'),
]);

/**
 * The telescope is drawn level and then turned as one group by -38 degrees, which lifts its right
 * end. Tube and lens share the axis foot - 233.5 and overlap by 4 pixels, so move them together.
 * It follows the dome and its dark slit, from which it seems to look out.
 */
const observatory = onSquares(4, 6, (d, foot, x) => [
  footShadow(d, x, foot, 84),
  wall(d, x - 52, foot - 196, 104, 196, '#8ea0c4'),
  ...[-40, 40].map((dx) => banner(d, x + dx, foot - 176, 16, 50, '#3a3f8c')),
  ledge(d, x - 64, foot - 204, 128, 12, BRASS),
  ledge(d, x - 58, foot - 100, 116, 7, MARBLE),
  solid(d, `M${x - 58} ${foot - 204}a58 62 0 0 1 116 0z`, '#4a63b0'),
  solid(d, `M${x - 6} ${foot - 204}V${foot - 264}q18 4 30 20l8 40z`, '#101a44'),
  g(
    { transform: `rotate(-38 ${x + 18} ${foot - 232})` },
    solid(d, box(x + 2, foot - 242, 64, 17), BRASS),
    solid(d, box(x + 62, foot - 246, 12, 25), '#d8ecff'),
  ),
  emblem(d, 'moon-orbit', x, foot - 146, 46),
  pane(d, x - 28, foot - 112, 14, 28, '#bfe4ff'),
  pane(d, x + 28, foot - 112, 14, 28, '#bfe4ff'),
  door(d, x, foot, 32, 54, '#bfe4ff'),
  steps(d, x, foot - 8, 62, 2, MARBLE),
  foliage(x - 68, foot - 9, 18, 12),
  foliage(x + 70, foot - 8, 16, 11, '#5c8a44'),
]);

/**
 * Two storeys are stacked from below: the upper wall ends at foot - 88, 2 pixels under the ridge
 * of the lower roof at foot - 90, so it must be painted after that roof. The posts at 30 and 60 to
 * either side leave the middle free for the door, which is 38 wide.
 */
const teaHouse = onSquares(5, 4, (d, foot, x) => [
  footShadow(d, x, foot, 122),
  solid(d, box(x - 92, foot - 56, 184, 56), '#f4e6c4'),
  line(
    `M${x - 92} ${foot - 30}h184${[-60, -30, 30, 60].map((dx) => `M${x + dx} ${foot - 56}v56`).join('')}`,
    TIMBER,
    3,
  ),
  solid(d, `M${x - 122} ${foot - 54}q34 -8 48 -36h148q14 28 48 36q-122 16 -244 0z`, '#3f7a6c'),
  solid(d, box(x - 50, foot - 124, 100, 36), '#f4e6c4'),
  line(`M${x - 25} ${foot - 124}v36M${x} ${foot - 124}v36M${x + 25} ${foot - 124}v36`, TIMBER, 3),
  solid(d, `M${x - 82} ${foot - 120}q26 -8 38 -34q44 -14 88 0q12 26 38 34q-82 14 -164 0z`, '#3f7a6c'),
  line(`M${x - 44} ${foot - 156}h88`, BRASS, 5),
  door(d, x, foot, 38, 44, '#ffc87a'),
  emblem(d, 'teapot', x, foot - 106, 28, 'jade'),
  ...[-76, 76].map(
    (dx) => glow(d, x + dx, foot - 30, 22, '#ff6a4a', 0.7) + solid(d, disc(x + dx, foot - 30, 9, 11), '#f0503c'),
  ),
  foliage(x - 104, foot - 12, 17, 15, '#7ab85a'),
  emblem(d, 'coffee-cup', x + 104, foot - 12, 24, 'bone'),
]);

/**
 * The stone ground floor is painted over the timbered storey, overlaps it by 2 pixels and is 4
 * wider on both sides. Shapes and materials in the shop window are paired by index, so another
 * shape needs another material; the `!` would hide a missing one from the type check.
 */
const bookshop = onSquares(4, 5, (d, foot, x) => [
  footShadow(d, x, foot, 98),
  framed(d, x - 74, foot - 138, 148, 74),
  wall(d, x - 78, foot - 66, 156, 66, '#9c7f8e'),
  roof(d, x - 74, foot - 136, 148, 46, VIOLET),
  gable(d, x, foot - 134, 116, 84, VIOLET),
  emblem(d, 'open-book', x, foot - 162, 38, 'bone'),
  shutters(d, x - 40, foot - 80, 18, 34, VIOLET),
  shutters(d, x + 40, foot - 80, 18, 34, VIOLET),
  path(box(x - 68, foot - 54, 76, 44), { fill: d.linear('0 #7a4418, 1 #ffd98a'), stroke: LINE }),
  ...['book-cover', 'book-pile', 'quill'].map((shape, i) =>
    emblem(d, shape, x - 54 + i * 24, foot - 28, 24, (['ruby', 'sapphire', 'bone'] as const)[i]!),
  ),
  door(d, x + 42, foot, 30, 46),
  hangingSign(d, x + 88, foot - 62, 'owl', BLUE),
]);

/**
 * The order makes the house look like glass: first the pane, then the plants, then the white bars
 * across them. If the bars came before the plants, the plants would seem to stand outside. Every
 * second plant is raised by 22 pixels.
 */
const florist = onSquares(4, 4, (d, foot, x) => [
  footShadow(d, x, foot, 98),
  solid(
    d,
    `M${x - 80} ${foot}V${foot - 84}Q${x - 74} ${foot - 168} ${x} ${foot - 176}Q${x + 74} ${foot - 168} ${x + 80} ${foot - 84}V${foot}z`,
    '#a8e0d4',
  ),
  ...[-54, -26, 26, 54].map((dx, i) =>
    foliage(x + dx, foot - 42 - (i % 2) * 22, 20, 24, ['#4f9a52', ROSE, HONEY, '#3f8a6a'][i]),
  ),
  line(
    `M${x - 80} ${foot - 84}H${x + 80}M${x - 40} ${foot}V${foot - 156}M${x + 40} ${foot}V${foot - 156}M${x} ${foot - 176}V${foot - 60}M${x - 66} ${foot - 130}H${x + 66}`,
    '#f8fff8',
    4,
  ),
  solid(d, box(x - 84, foot - 16, 168, 16), '#d8b08a'),
  door(d, x, foot, 34, 52, '#fff0c0'),
  emblem(d, 'rose', x, foot - 86, 34, 'rose'),
  flowerBox(x - 58, foot - 14, 46, ROSE),
  flowerBox(x + 58, foot - 14, 46, '#8a6ae0'),
  emblem(d, 'sunflower', x - 92, foot - 20, 34),
  emblem(d, 'sunflower', x + 94, foot - 16, 28),
]);

/**
 * The brass disc has a radius of 33 and the face 27, which leaves a rim of 6 pixels. The hands
 * come after the marks: the long one points straight up, and the short one goes 12 right and 7
 * down, about 120 degrees from the top, so the clock shows four.
 */
const clockTower = onSquares(3, 6, (d, foot, x) => [
  footShadow(d, x, foot, 70),
  wall(d, x - 40, foot - 200, 80, 200, '#c8b09c'),
  ledge(d, x - 48, foot - 84, 96, 8),
  ledge(d, x - 50, foot - 204, 100, 10, MARBLE),
  spire(d, x, foot - 202, 106, 84, BLUE),
  solid(d, disc(x, foot - 148, 33), BRASS),
  circle(x, foot - 148, 27, { fill: d.radial('0 #fffdf0, 1 #ffdf9a'), stroke: LINE }),
  ...[...Array(12).keys()].map((hour) => {
    // Twelve divided by a full turn in radians is about 1.9099, so each hour is 30 degrees,
    // counted clockwise from the top. Hour 3 gives sin 1 and cos 0, which puts its mark at x + 22
    // to x + 25, level with the centre.
    const [sin, cos] = [Math.sin(hour / 1.9099), Math.cos(hour / 1.9099)];
    return line(
      `M${n(x + sin * 22)} ${n(foot - 148 - cos * 22)}L${n(x + sin * 25)} ${n(foot - 148 - cos * 25)}`,
      LINE,
      2,
    );
  }),
  line(`M${x} ${foot - 148}V${foot - 166}M${x} ${foot - 148}l12 7`, LINE, 3.4),
  pane(d, x - 18, foot - 54, 10, 22),
  pane(d, x + 18, foot - 54, 10, 22),
  door(d, x, foot, 28, 44),
  foliage(x - 46, foot - 9, 15, 11),
  foliage(x + 46, foot - 8, 14, 10, '#5c8a44'),
]);

const mill = onSquares(4, 6, (d, foot, x) => {
  const hub = foot - 176;
  // Each sail is drawn pointing up, with its cloth to the right of the arm, and then turned about
  // the hub to 20, 110, 200 and 290 degrees. The extra 20 also keeps the arms in the picture: they
  // are 114 long with 110 pixels to each side, and at that tilt they reach only about 107.
  const sail = (i: number) =>
    g(
      { transform: `rotate(${i * 90 + 20} ${x} ${hub})` },
      solid(d, box(x + 3, hub - 112, 30, 88), '#fbeed2'),
      line(
        `M${x} ${hub}V${hub - 114}M${x + 3} ${hub - 92}h30M${x + 3} ${hub - 68}h30M${x + 3} ${hub - 46}h30`,
        TIMBER,
        3.4,
      ),
    );
  // The sails follow the cap and the door because they pass in front of the house, and the brass
  // disc follows the sails to cover the point where the arms meet.
  return [
    footShadow(d, x, foot, 88),
    stonework(
      d,
      `M${x - 64} ${foot}L${x - 38} ${foot - 186}H${x + 38}L${x + 64} ${foot}z`,
      [x - 64, foot - 186, 128, 186],
      '#dcc0a4',
    ),
    spire(d, x, foot - 182, 98, 56, RED),
    shutters(d, x, foot - 92, 16, 26, RED),
    door(d, x, foot, 32, 50),
    ...[0, 1, 2, 3].map(sail),
    solid(d, disc(x, hub, 9), BRASS),
    emblem(d, 'wheat', x - 76, foot - 18, 36),
    solid(d, `M${x + 58} ${foot}q-6 -30 12 -34q18 4 14 34z`, '#e4cfa4'),
    solid(d, `M${x + 78} ${foot}q-5 -24 10 -28q15 4 12 28z`, '#d8bd8c'),
  ];
});

/**
 * The long ledge is painted over the foot of the dome and the top of the wall, hiding both joints.
 * Pillars stand 36, 72 and 108 from the middle, and the windows at 54 and 90 are centred in the
 * gaps; a moved pillar needs its windows moved too.
 */
const bathHouse = onSquares(6, 4, (d, foot, x) => [
  footShadow(d, x, foot, 146),
  smoke(d, x - 86, foot - 132, '#ffffff'),
  smoke(d, x + 54, foot - 128, '#ffffff'),
  wall(d, x - 124, foot - 74, 248, 74, MARBLE),
  solid(d, `M${x - 46} ${foot - 90}a46 46 0 0 1 92 0z`, '#5ab0c8'),
  line(`M${x} ${foot - 136}v46M${x - 24} ${foot - 128}q-6 20 -6 38M${x + 24} ${foot - 128}q6 20 6 38`, BRASS, 2),
  ledge(d, x - 132, foot - 92, 264, 20, '#8cc8d0'),
  ...[-108, -72, -36, 36, 72, 108].map((dx) => pillar(d, x + dx, foot, 11, 66, '#fff6ea')),
  pane(d, x - 90, foot - 18, 15, 34, '#a0f0ff'),
  pane(d, x - 54, foot - 18, 15, 34, '#a0f0ff'),
  pane(d, x + 54, foot - 18, 15, 34, '#a0f0ff'),
  pane(d, x + 90, foot - 18, 15, 34, '#a0f0ff'),
  door(d, x, foot, 40, 54, '#a0f0ff'),
  emblem(d, 'bathtub', x, foot - 106, 34, 'aqua'),
  steps(d, x, foot - 8, 70, 2, MARBLE),
]);

/**
 * The stage is layered in depth: dark opening, lit backdrop, curtains, then the awning over the
 * curtains' upper edge. The curtains are mirror images, 28 pixels apart at the top and 116 at the
 * bottom. The brass line repeats the curve of the gable without closing it, so the base gets no
 * brass edge.
 */
const theatre = onSquares(6, 5, (d, foot, x) => [
  footShadow(d, x, foot, 146),
  wall(d, x - 120, foot - 122, 240, 122, '#c89a8c'),
  tower(d, x - 116, foot, 34, 138, '#a82c4c', '#d8ac98'),
  tower(d, x + 116, foot, 34, 138, '#a82c4c', '#d8ac98'),
  solid(d, `M${x - 108} ${foot - 120}Q${x} ${foot - 236} ${x + 108} ${foot - 120}z`, '#a82c4c'),
  line(`M${x - 108} ${foot - 120}Q${x} ${foot - 236} ${x + 108} ${foot - 120}`, BRASS, 5),
  emblem(d, 'duality-mask', x, foot - 146, 52),
  solid(d, box(x - 80, foot - 104, 160, 104), '#3a1830'),
  path(box(x - 74, foot - 98, 148, 86), { fill: d.radial('0 #fff0b8, .5 #f09a4a, 1 #6a2440', 0.5, 0.8, 0.8) }),
  solid(d, `M${x - 76} ${foot - 100}h62q-4 54 -44 88h-18z`, '#d0304c'),
  solid(d, `M${x + 76} ${foot - 100}h-62q4 54 44 88h18z`, '#d0304c'),
  awning(d, x - 76, foot - 106, 152, HONEY),
  emblem(d, 'lyre', x, foot - 32, 36),
  steps(d, x, foot - 12, 150, 2, TIMBER),
  ...[-92, 92].map((dx) => glow(d, x + dx, foot - 70, 18) + solid(d, disc(x + dx, foot - 70, 7), LAMP)),
]);

/**
 * The cottage is centred on x - 12 rather than on x, which makes room at the right for the fence.
 * Gable, paw and doorway share that axis, and the windows stand 38 to either side of it. The cat
 * comes after the fence and so sits before it.
 */
const petCottage = onSquares(4, 3, (d, foot, x) => [
  footShadow(d, x, foot, 96),
  framed(d, x - 66, foot - 62, 108, 62, '#fbe6c8'),
  roof(d, x - 66, foot - 60, 108, 46, ROSE),
  gable(d, x - 12, foot - 58, 66, 54, ROSE),
  emblem(d, 'paw', x - 12, foot - 72, 26, 'rose'),
  solid(d, arch(x - 12, foot, 34, 40), '#5a3024'),
  pane(d, x - 50, foot - 20, 13, 20),
  pane(d, x + 26, foot - 20, 13, 20),
  line(
    `M${x + 46} ${foot - 24}h50m0 12h-50M${x + 52} ${foot}v-32M${x + 70} ${foot}v-32M${x + 88} ${foot}v-32`,
    '#fff0d0',
    4,
  ),
  emblem(d, 'cat', x + 70, foot - 20, 36, 'amber'),
  foliage(x - 82, foot - 10, 17, 13, '#7ab85a'),
]);

/**
 * The timbered storey juts out 6 pixels over the ground floor on both sides and is painted after
 * it to cover the joint.
 */
const tailor = onSquares(4, 4, (d, foot, x) => [
  footShadow(d, x, foot, 98),
  wall(d, x - 72, foot - 62, 144, 62, '#b89cb4'),
  framed(d, x - 78, foot - 112, 156, 52, '#f8e0e4'),
  roof(d, x - 78, foot - 110, 156, 48, ROSE),
  shutters(d, x - 40, foot - 72, 17, 28, ROSE),
  shutters(d, x + 40, foot - 72, 17, 28, ROSE),
  emblem(d, 'scissors', x, foot - 132, 38, 'silver'),
  path(box(x - 64, foot - 50, 70, 42), { fill: d.linear('0 #8a3a5c, 1 #ffdcc8'), stroke: LINE }),
  emblem(d, 'dress', x - 46, foot - 28, 34, 'rose'),
  emblem(d, 'dress', x - 14, foot - 28, 34, 'sapphire'),
  door(d, x + 40, foot, 28, 46),
  ...[RED, BLUE, HONEY, GREEN].map((color, i) => banner(d, x - 62 + i * 18, foot - 60, 13, 12, color)),
  hangingSign(d, x + 88, foot - 58, 'sewing-needle', ROSE),
]);

/**
 * The tower starts at foot - 60, inside the wall, and has the wall's colour, so the two merge; the
 * roof stops at x + 38 to leave it free. The small crate is placed at foot - 22, the height of the
 * large one, and so stands on top of it.
 */
const postOffice = onSquares(4, 5, (d, foot, x) => [
  footShadow(d, x, foot, 96),
  wall(d, x - 74, foot - 92, 148, 92, '#d8a07c'),
  tower(d, x + 48, foot - 60, 46, 92, BLUE, '#d8a07c'),
  roof(d, x - 74, foot - 90, 112, 44, BLUE),
  emblem(d, 'feather', x + 48, foot - 122, 24, 'bone'),
  solid(d, box(x - 60, foot - 96, 84, 26), '#fff0d0'),
  emblem(d, 'envelope', x - 18, foot - 83, 30, 'ruby'),
  pane(d, x - 54, foot - 24, 17, 34),
  pane(d, x + 54, foot - 24, 17, 34),
  door(d, x, foot, 34, 52),
  solid(d, `M${x + 76} ${foot}v-36a10 10 0 0 1 20 0v36z`, '#d83c3c'),
  line(`M${x + 80} ${foot - 32}h12`, LINE, 3),
  crate(d, x - 94, foot, 22),
  crate(d, x - 88, foot - 22, 14),
]);

/**
 * The glow is painted early to shine from behind the pillars, and its radius of 82 just fits the
 * 85 pixels on either side of the middle. The large crystal comes before the two small ones, which
 * stand in front of it.
 */
const crystalShrine = onSquares(3, 5, (d, foot, x) => [
  footShadow(d, x, foot, 72),
  glow(d, x, foot - 150, 82, '#8ad8ff', 0.8),
  steps(d, x, foot - 24, 96, 4, MARBLE),
  ...[-44, 44].map((dx) => pillar(d, x + dx, foot - 22, 13, 118, '#f4ece4')),
  ledge(d, x - 62, foot - 156, 124, 14, BRASS),
  solid(d, `M${x - 66} ${foot - 156}L${x} ${foot - 206}L${x + 66} ${foot - 156}z`, TEAL),
  emblem(d, 'star-formation', x, foot - 174, 26),
  crystal(d, x, foot - 84, 38, '#6ad4ff'),
  crystal(d, x - 24, foot - 50, 15, '#c88aff'),
  crystal(d, x + 25, foot - 48, 17, '#7affc8'),
  banner(d, x - 44, foot - 128, 14, 50, VIOLET),
  banner(d, x + 44, foot - 128, 14, 50, VIOLET),
]);

/**
 * The crown is painted before the hut, so the hut sits in front of the leaves, and the platform
 * then covers the hut's lower edge. The ladder leans: each rung lies 14 pixels lower and 2.2
 * further right, close to the slope of its rails, so rungs and rails have to be changed together.
 */
const treeHouse = onSquares(4, 6, (d, foot, x) => [
  footShadow(d, x, foot, 92),
  solid(d, `M${x - 34} ${foot}q18 -70 8 -170h52q-10 100 10 170q-36 -14 -70 0z`, TIMBER),
  foliage(x - 54, foot - 206, 44, 40),
  foliage(x + 54, foot - 212, 44, 40, '#5c8a44'),
  foliage(x, foot - 244, 66, 44, '#4f9a52'),
  framed(d, x - 52, foot - 186, 104, 56),
  roof(d, x - 52, foot - 184, 104, 42, '#c87a3c'),
  shutters(d, x - 24, foot - 144, 15, 26, TEAL),
  door(d, x + 24, foot - 130, 22, 38),
  ledge(d, x - 74, foot - 131, 148, 9, TIMBER),
  line(`M${x - 70} ${foot - 131}v-20h22M${x + 70} ${foot - 131}v-20h-18`, '#c08c4c', 4),
  line(`M${x + 40} ${foot - 122}L${x + 58} ${foot}M${x + 56} ${foot - 122}L${x + 76} ${foot}`, '#c08c4c', 4),
  ...[...Array(8).keys()].map((i) => line(`M${n(x + 42 + i * 2.2)} ${foot - 112 + i * 14}h17`, '#e0ac68', 3.4)),
  foliage(x - 50, foot - 8, 18, 11, '#7ab85a'),
]);

/**
 * The keys are public names: index.ts spreads them into STREET_PIECES and derives the type
 * StreetPiece from them. The dormitory is absent because it needs a stage; index.ts adds it at
 * stage 2.
 */
export const HOUSES = {
  bakery,
  smithy,
  potionHut,
  observatory,
  teaHouse,
  bookshop,
  florist,
  clockTower,
  mill,
  bathHouse,
  theatre,
  petCottage,
  tailor,
  postOffice,
  crystalShrine,
  treeHouse,
};
