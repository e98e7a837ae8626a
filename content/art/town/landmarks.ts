/*
 * Paints the larger buildings as vector pictures, each on a canvas of its own with fixed pixel
 * coordinates. The constants are painted once, when the module is loaded; `eventGate` is a
 * function instead, since its colour and sign vary. Each picture is a list of SVG strings that
 * `art` adds to a `Drawing` in the order given, so the list runs from back to front and moving an
 * entry changes what covers what. The coordinates of neighbouring parts depend on each other, so a
 * part that is moved usually takes its windows, signs and lights with it.
 */
import { type Art, circle, type Drawing, draw, g, path } from '../svg';
import {
  arch,
  awning,
  BRASS,
  banner,
  barrel,
  box,
  crag,
  crate,
  crystal,
  dim,
  disc,
  door,
  emblem,
  foliage,
  footShadow,
  framed,
  gable,
  glow,
  LINE,
  ledge,
  line,
  pane,
  pillar,
  roof,
  STONE,
  solid,
  spire,
  steps,
  stonework,
  TIMBER,
  tower,
  tree,
  wall,
} from './masonry';

/** The buildings that the player enters, each with a silhouette and a colour of its own. */

const RED = '#c2483c';
const BLUE = '#3f6fc4';
const TEAL = '#2f9a94';
const VIOLET = '#7d54c8';
const MARBLE = '#eadfd8';
const DARK_STONE = '#7b7296';

/**
 * Lets a picture be written as one list. `paint` runs to its end before the strings are added, and
 * the gradients and filters it asks for meanwhile gather in the same `Drawing`, which writes them
 * ahead of the shapes. A part made with another `Drawing` would refer to ids that are missing or
 * mean something else here.
 */
const art = (w: number, h: number, paint: (d: Drawing) => string[]): Art => draw(w, h, (d) => d.add(...paint(d)));

/**
 * The chimney comes before the house and the lean-to, which hide its lower end; its glow sits at
 * 165, the middle of a stack that starts at 150 and is 30 wide. The dark box on the right is the
 * inside of the lean-to, so light and weapons follow it. The slanted roof comes after the post and
 * runs from 146 to 218, down to 112, covering the tops of the box at 106 and of the post at 108.
 */
export const forge = art(225, 175, (d) => [
  footShadow(d, 106, 152, 110),
  wall(d, 150, 18, 30, 100, '#a8776a'),
  ledge(d, 146, 13, 38, 8),
  glow(d, 165, 12, 14, '#ff8a3c', 0.8),
  wall(d, 22, 84, 128, 68, '#a89890'),
  roof(d, 22, 86, 128, 54, RED),
  gable(d, 78, 88, 74, 58, RED),
  emblem(d, 'crossed-swords', 78, 69, 28, 'steel'),
  door(d, 78, 152, 46, 52, '#ff8324'),
  emblem(d, 'anvil', 78, 138, 36, 'ink'),
  pane(d, 36, 128, 13, 22),
  pane(d, 128, 128, 13, 22),
  path(box(150, 106, 56, 46), { fill: dim(TIMBER, 0.6) }),
  glow(d, 178, 132, 32, '#ff9a3c', 0.8),
  emblem(d, 'broadsword', 168, 130, 32, 'steel'),
  emblem(d, 'rosa-shield', 190, 134, 26, 'ruby'),
  pillar(d, 206, 152, 5, 44, TIMBER),
  solid(d, 'M146 86l52 4l20 22h-72z', dim(RED, 0.15), 70),
  barrel(d, 16, 154),
]);

/**
 * The shop window is built in layers: a lit ground, four flasks, then the counter, which starts at
 * 135 and covers the very bottom of the flasks, and last the awning over the upper edge. Counter
 * and awning share the left edge 32 and the width 90. The flasks stand 19 apart, at 48, 67, 86 and
 * 105, so a fifth at 124 would fall outside the window, which ends at 118.
 */
export const shop = art(195, 170, (d) => [
  footShadow(d, 92, 148, 96),
  wall(d, 132, 14, 15, 40),
  wall(d, 28, 96, 138, 52),
  framed(d, 22, 58, 150, 40),
  roof(d, 22, 60, 150, 40, TEAL),
  gable(d, 74, 62, 70, 54, TEAL),
  emblem(d, 'two-coins', 74, 44, 26),
  ...[66, 97, 128].map((x) => pane(d, x, 90, 14, 21)),
  path(box(36, 106, 82, 30), { fill: d.linear('0 #a85a20, 1 #ffe39a'), stroke: LINE }),
  ...(['ruby', 'sapphire', 'jade', 'violet'] as const).map((tone, i) =>
    emblem(d, 'round-bottom-flask', 48 + i * 19, 128, 16, tone),
  ),
  solid(d, box(32, 135, 90, 13), '#a9703c'),
  awning(d, 32, 96, 90, RED),
  door(d, 144, 148, 20, 36),
  crate(d, 4, 150),
  barrel(d, 178, 150),
  foliage(14, 127, 9, 6, '#e0608c'),
]);

/**
 * The cog comes before the walls, so that only the part beyond the house shows. The pipe is
 * stroked twice along the same path, 10 wide in the outline colour and 7 wide in copper, which
 * leaves a dark edge of 1.5 on each side; both strings must stay equal. The clock is three layers
 * around the point 46, 82.
 */
export const exchange = art(210, 175, (d) => [
  footShadow(d, 100, 152, 104),
  emblem(d, 'cog', 172, 112, 72, 'bronze'),
  line('M150 66V40h18V26', LINE, 10),
  line('M150 66V40h18V26', '#cf8a52', 7),
  wall(d, 56, 88, 112, 64, '#cdb08c'),
  roof(d, 56, 90, 112, 42, '#d08a34'),
  wall(d, 20, 52, 52, 100, '#cdb08c'),
  spire(d, 46, 54, 72, 44, '#d08a34'),
  solid(d, disc(46, 82, 19), BRASS),
  circle(46, 82, 15, { fill: '#123c4a', stroke: LINE }),
  emblem(d, 'cycle', 46, 82, 25, 'aqua'),
  pane(d, 46, 138, 15, 26),
  gable(d, 116, 92, 54, 36, '#d08a34'),
  emblem(d, 'scales', 116, 81, 19),
  door(d, 116, 152, 30, 44),
  pane(d, 86, 132, 11, 20, '#7ff0e6'),
  pane(d, 150, 132, 11, 20, '#7ff0e6'),
  crate(d, 160, 155),
  crate(d, 181, 155, 15),
  foliage(16, 146, 12, 8),
]);

/**
 * The parts mirror each other about x = 100: pillars at 49 and 151, windows at 63 and 137, towers
 * at 28 and 172. The holder of the orb is the lower half of a circle of radius 16 around 100, 22;
 * it ends at 38, where a short stem carries it on to the dome's peak at 40. The orb's gradient is
 * centred left of and above its middle, so it looks lit from there.
 */
export const drawHall = art(200, 195, (d) => [
  footShadow(d, 96, 176, 98),
  tower(d, 28, 166, 26, 78, VIOLET, MARBLE),
  tower(d, 172, 166, 26, 78, VIOLET, MARBLE),
  solid(d, 'M50 100C46 66 78 54 100 40C122 54 154 66 150 100z', VIOLET),
  line('M100 40Q66 66 72 100M100 40Q134 66 128 100M100 40V100', BRASS, 1.5),
  wall(d, 44, 102, 112, 62, dim(MARBLE, 0.25)),
  door(d, 100, 164, 32, 50, '#d89cff'),
  pane(d, 63, 150, 10, 30, '#d89cff'),
  pane(d, 137, 150, 10, 30, '#d89cff'),
  ...[49, 76, 124, 151].map((x) => pillar(d, x, 164, 8, 56)),
  ledge(d, 40, 97, 120, 9, BRASS),
  steps(d, 100, 163, 150, 3, MARBLE),
  glow(d, 100, 24, 24, '#e2b0ff', 0.9),
  line('M84 22a16 16 0 0 0 32 0M100 38v5', BRASS, 3),
  circle(100, 22, 10, { fill: d.radial('0 #fff, .5 #f0c8ff, 1 #8a4ae0', 0.4, 0.35, 0.7), stroke: LINE }),
]);

/**
 * The stone oval is painted whole and the portal laid over its middle, which leaves a ring 15
 * wide. The angles of the signs leave out the top, where a crystal sits, and the bottom, where the
 * steps lead up.
 */
export const secretRealm = art(160, 160, (d) => [
  footShadow(d, 76, 142, 76),
  foliage(26, 112, 20, 22),
  foliage(134, 114, 18, 20),
  glow(d, 80, 76, 76, '#5cf0d0', 0.7),
  stonework(d, disc(80, 76, 54, 60), [26, 16, 108, 120], '#8fa3a4', 11),
  path(disc(80, 76, 39, 45), {
    fill: d.radial('0 #f2fff8, .35 #6cf5d8, .8 #128a9c, 1 #0a3a5c'),
    stroke: LINE,
    'stroke-width': 1.5,
  }),
  ...[-150, -120, -60, -30, 0, 180, 30, 150].map((degrees) => {
    // Dividing by 57.3 turns degrees into radians closely enough for a drawing. The radii 46.5 and
    // 52.5 lie halfway between the portal's 39 and 45 and the stone's 54 and 60, so the signs stay
    // in the middle of the ring. Negative angles are in the upper half, as y grows downwards: -60
    // gives about 103, 30.5.
    const [x, y] = [80 + 46.5 * Math.cos(degrees / 57.3), 76 + 52.5 * Math.sin(degrees / 57.3)];
    // Glow and sign are joined into one string, so each sign lies over its own light and the list
    // stays one of plain strings.
    return glow(d, x, y, 8, '#7fffe6', 0.9) + line(`M${x - 2} ${y + 3}l2 -6l2 6l-4 -3`, '#eafffa', 1.2);
  }),
  foliage(44, 34, 14, 7),
  foliage(122, 50, 8, 10),
  crystal(d, 80, 18, 14, '#5cf0d0'),
  steps(d, 80, 124, 84, 4, '#9fb0ae'),
  crystal(d, 20, 130, 12, '#5cf0d0'),
  crystal(d, 141, 132, 9, '#5cf0d0'),
]);

/**
 * The outer arch is 112 wide and 128 high, the opening 86 by 114 on the same foot at 246, which
 * leaves a stone frame of 13 at the sides and 14 at the top. The bars are clipped to the same
 * opening so that they cannot run over the frame; its measures are therefore written twice and
 * must change together. The rectangle given to `crag` and `stonework` likewise repeats the extent
 * of the outline beside it.
 */
export const dungeon = art(280, 280, (d) => [
  footShadow(d, 134, 262, 140),
  crag(
    d,
    'M2 262L10 190L30 160L38 104L62 84L80 40L104 46L132 4L160 34L186 28L208 78L236 98L248 156L268 188L278 262z',
    [0, 0, 280, 262],
    '#66588a',
  ),
  tower(d, 52, 256, 40, 128, '#4a3a8c', DARK_STONE),
  tower(d, 228, 256, 40, 128, '#4a3a8c', DARK_STONE),
  stonework(d, 'M70 250V112h12v-12h14v-6L140 66L184 94v6h14v12h12V250z', [70, 66, 140, 184], DARK_STONE, 10),
  line('M92 96L140 66L188 96', LINE, 8),
  line('M92 96L140 66L188 96', '#b8a8cc', 5),
  stonework(d, arch(140, 246, 112, 128), [84, 118, 112, 128], '#a79bb8', 12),
  path(arch(140, 246, 86, 114), {
    fill: d.radial('0 #fff0ff, .22 #e08cff, .6 #6a22c0, 1 #170838', 0.5, 0.58, 0.62),
    stroke: LINE,
    'stroke-width': 2,
  }),
  g(
    { 'clip-path': d.clip(path(arch(140, 246, 86, 114))) },
    line('M110 130v32M125 130v28M140 130v26M155 130v28M170 130v32M96 148h88', LINE, 3),
  ),
  glow(d, 140, 104, 44, '#ff5c8a', 0.5),
  emblem(d, 'horned-skull', 140, 106, 58, 'bone'),
  banner(d, 52, 178, 20, 50, '#a82c4c'),
  banner(d, 228, 178, 20, 50, '#a82c4c'),
  steps(d, 140, 244, 124, 4, '#9a8cb0'),
  glow(d, 140, 244, 80, '#c878ff', 0.6, 26),
  pillar(d, 80, 256, 11, 30, DARK_STONE),
  pillar(d, 200, 256, 11, 30, DARK_STONE),
  crystal(d, 16, 244, 16, '#c878ff'),
  crystal(d, 264, 248, 13, '#c878ff'),
]);

export const ranking = art(150, 250, (d) => [
  footShadow(d, 70, 232, 74),
  glow(d, 75, 46, 46, '#ffe08a', 0.75),
  wall(d, 50, 84, 50, 90, MARBLE),
  banner(d, 75, 92, 28, 58, BLUE),
  ledge(d, 44, 78, 62, 8, BRASS),
  ledge(d, 56, 70, 38, 8, MARBLE),
  emblem(d, 'angel-wings', 75, 38, 84, 'bone'),
  emblem(d, 'trophy-cup', 75, 48, 46),
  wall(d, 22, 172, 106, 48, dim(MARBLE, 0.2)),
  door(d, 75, 220, 24, 36),
  ...[26, 48, 102, 124].map((x) => pillar(d, x, 220, 8, 42)),
  solid(d, 'M12 174L75 146L138 174z', MARBLE),
  line('M12 174L75 146L138 174', BLUE, 4),
  emblem(d, 'laurel-crown', 75, 163, 18),
  steps(d, 75, 219, 116, 3, MARBLE),
]);

/**
 * A wide glow stands in for the foot shadow, as nothing here touches the ground. Each rock is
 * followed by a flat green disc that covers its upper edge, and only then by what stands on it. On
 * the large island the buildings go from back to front: towers with their foot at 104, then the
 * long hall with its gate, then the corner towers at 120. The bushes at 125 come last.
 */
export const floatingCity = art(400, 210, (d) => [
  glow(d, 200, 105, 190, '#ffe6c0', 0.4, 100),
  crag(
    d,
    'M70 118H332L318 142L290 150L268 176L240 172L204 208L176 178L146 182L122 152L90 144z',
    [70, 112, 262, 96],
    '#9a7c94',
  ),
  crag(d, 'M12 104h40l-6 14l-14 16l-12 -16z', [12, 100, 40, 36], '#9a7c94'),
  crag(d, 'M346 76h42l-6 14l-16 18l-14 -18z', [346, 72, 42, 38], '#9a7c94'),
  solid(d, disc(32, 103, 21, 4), '#6aa85a'),
  tree(d, 32, 103, 38, '#e07aa0'),
  solid(d, disc(367, 75, 22, 4), '#6aa85a'),
  tower(d, 367, 76, 13, 22, BLUE, MARBLE),
  solid(d, disc(201, 118, 133, 11), '#6aa85a', 70),
  tower(d, 168, 104, 18, 52, BLUE, MARBLE),
  tower(d, 236, 104, 18, 58, BLUE, MARBLE),
  tower(d, 201, 104, 25, 62, BLUE, MARBLE),
  wall(d, 126, 92, 150, 26, MARBLE),
  roof(d, 134, 93, 134, 15, BLUE),
  ...[146, 160, 174, 228, 242, 256].map((x) => pane(d, x, 111, 5, 10)),
  gable(d, 201, 96, 36, 26, BLUE),
  door(d, 201, 119, 13, 20),
  tower(d, 122, 120, 19, 38, BLUE, MARBLE),
  tower(d, 280, 120, 19, 38, BLUE, MARBLE),
  tree(d, 94, 120, 40),
  tree(d, 310, 120, 38, '#e07aa0'),
  ...[84, 140, 262, 318].map((x) => foliage(x, 125, 13, 4)),
]);

/**
 * The tree is painted before the house and the fence, so both stand in front of it. The fence is a
 * single path: the upper rail runs right from 148 to 202, the pen drops by 8, and the lower rail
 * runs back; four posts follow, 14 apart.
 */
export const petHouse = art(210, 175, (d) => [
  footShadow(d, 100, 154, 100),
  tree(d, 162, 152, 130, '#e07aa0'),
  framed(d, 30, 96, 116, 58),
  roof(d, 30, 98, 116, 52, '#6fa04a'),
  gable(d, 88, 100, 70, 54, '#6fa04a'),
  emblem(d, 'paw-heart', 88, 82, 26, 'rose'),
  door(d, 88, 154, 28, 40),
  line('M148 142h54m0 8h-54M154 156v-20M168 156v-20M182 156v-20M196 156v-20', '#f0dcb8', 3),
  foliage(22, 148, 16, 9),
]);

/**
 * The small crate has its foot at 138 because the one beneath stands at 162 and is 24 in size;
 * change that size and the upper crate floats or sinks. The gate's middle line starts at 104, the
 * top of an arch 56 high on the foot 160, and its crossbars stop 2 short of either side.
 */
export const warehouse = art(220, 180, (d) => [
  footShadow(d, 104, 160, 108),
  wall(d, 26, 88, 156, 72, STONE),
  roof(d, 26, 90, 156, 52, '#5a6a9c'),
  gable(d, 104, 92, 90, 68, '#5a6a9c'),
  emblem(d, 'locked-chest', 104, 70, 30, 'wood'),
  solid(d, arch(104, 160, 56, 56), '#8a5630'),
  line('M104 104v56M78 130h52M78 148h52', LINE, 1.8),
  pane(d, 48, 130, 14, 22),
  pane(d, 160, 130, 14, 22),
  crate(d, 8, 162, 24),
  crate(d, 176, 162, 24),
  crate(d, 180, 138, 17),
  barrel(d, 46, 163),
]);

/** The gate in the town's centre while a timed event runs. */
export const eventGate = (color: string, sign: string): Art =>
  art(180, 180, (d) => [
    footShadow(d, 86, 150, 84),
    glow(d, 90, 84, 88, color, 0.8),
    solid(d, 'M36 144V74Q36 34 90 12Q144 34 144 74V144z', BRASS),
    path('M48 144V76Q48 44 90 26Q132 44 132 76V144z', {
      fill: d.radial(`0 #fff, .4 ${color}, 1 ${dim(color, 0.75)}`),
      stroke: LINE,
    }),
    emblem(d, sign, 90, 84, 58),
    pillar(d, 32, 144, 14, 72),
    pillar(d, 148, 144, 14, 72),
    crystal(d, 32, 56, 13, color),
    crystal(d, 148, 56, 13, color),
    steps(d, 90, 142, 136, 3, MARBLE),
  ]);
