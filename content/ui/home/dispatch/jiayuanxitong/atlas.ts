/*
 * Paints the art of the dispatch while the module loads and hands it out as a record from file
 * name to drawing. Tables hold what varies, such as coasts, materials and shapes, and small
 * functions turn an entry into a picture, with shades taken from `RAMPS`. Numbered names count
 * positions from 1, so the order of a table decides which file shows which shape. `PLACES` uses
 * the 1280 by 720 space of the map, so the two have to move together.
 */
import { island, sea } from '#content/art/atlas';
import { mark } from '#content/art/controls';
import { panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { elementSigns } from '#content/art/series';
import { type Art, circle, type Drawing, draw, ellipse, g, rect } from '#content/art/svg';

/** The painted map of the dispatch, and the pictures of its strongholds and windows. */

type Box = readonly [x: number, y: number, w: number, h: number];

/** Where the places on the map are, in the order in which missions open. */
// biome-ignore format: one coast a line
export const PLACES = [
  [250, 540], [440, 566], [322, 438], [170, 350], [540, 450], [270, 240], [448, 316], [460, 190], [640, 550],
  [600, 320], [660, 196], [760, 430], [840, 290], [850, 548], [970, 420], [1030, 250], [1070, 530], [1150, 400],
  [880, 170], [120, 460], [700, 310], [560, 250], [940, 320], [1000, 600], [200, 180],
] as const;

// biome-ignore format: one region a line
const LANDS = ([
  [235, 560, '#587a4c', true], [420, 520, '#8a8a4e', false], [560, 570, '#3f7f74', true], [330, 400, '#6c9258', true],
  [540, 400, '#b59a5e', false], [260, 260, '#5f6aa0', false], [430, 230, '#4f8a66', true], [620, 230, '#c4dcec', false],
  [800, 220, '#7a5c9a', false], [720, 380, '#7f9a50', true], [790, 540, '#a97748', false], [930, 400, '#4a8a5c', true],
  [1070, 480, '#d0ba7c', false], [990, 250, '#93503a', false],
] as const).map(([x, y, ground, wooded]) => ({ x, y, ground, wooded }));

/**
 * The sea goes in first and the land over it; in the other order the sea could cover the coast.
 */
export const map = draw(1280, 720, (d) => d.add(inlay(sea, 0, 0), inlay(island(LANDS, 1280, 720), 0, 0)));

/** What stands in each kind of stronghold. */
const LANDMARKS = [
  'windmill',
  'watchtower',
  'crystal-ball',
  'lighthouse',
  'bookshelf',
  'fruit-tree',
  'gold-mine',
  'church',
] as const;
/**
 * The prefix goes into the file names of a grade, the edge colours the ring of its strongholds,
 * and the last entry is the shape on its badge.
 */
const GRADES: readonly (readonly [prefix: string, ground: Material, edge: string, name: string])[] = [
  ['pt', 'jade', '#cfe8d8', 'sprout'],
  ['jy', 'sapphire', '#a9d0ff', 'crossed-swords'],
  ['cs', 'amber', '#ffd76a', 'crown'],
];

/**
 * The ring has radius 43 and width 4, so it covers 41 to 45 and hides the rim of the disc at 44.
 * The shape is 64 wide from 23, which centres it on 55 like the disc.
 */
const stronghold = (shape: string, ground: Material, edge: string): Art =>
  draw(110, 110, (d) => {
    // The first shade is skipped. The gradient's centre is raised to 0.35, so that light seems to
    // fall from above.
    const [, bright, middle, deep] = RAMPS[ground];
    d.add(
      ellipse(55, 98, 40, 9, { fill: '#000', opacity: 0.45, filter: d.blur(3) }),
      circle(55, 52, 44, { fill: d.radial(`0 ${bright}, .6 ${middle}, 1 ${deep}`, 0.5, 0.35, 0.7) }),
      circle(55, 52, 43, { fill: 'none', stroke: edge, 'stroke-width': 4 }),
      paintedShape(d, shape, { main: RAMPS.bone, trim: RAMPS.gold }, 23, 20, 64),
    );
  });

const gradeBadges = Object.fromEntries(
  GRADES.map(([prefix, ground, , shape]) => [`bb_${prefix}.png`, mark(shape, 64, RAMPS[ground], RAMPS.gold)]),
);
/**
 * Three grades times eight landmarks give 24 pictures. Prefix `cs` with index 6 gives `cs7.png`, a
 * gold mine on amber; a landmark inserted in the middle would shift the pictures behind the
 * numbers after it.
 */
const strongholds = Object.fromEntries(
  GRADES.flatMap(([prefix, ground, edge]) =>
    LANDMARKS.map((shape, i) => [`${prefix}${i + 1}.png`, stronghold(shape, ground, edge)]),
  ),
);

/** The grounds of traits by kind: attribute, race, camp. */
const traitGround = (tone: Material): Art =>
  draw(64, 64, (d) => {
    const [, , middle, deep] = RAMPS[tone];
    d.add(
      circle(32, 32, 28, { fill: d.radial(`0 ${middle}, 1 ${deep}`, 0.5, 0.35, 0.7) }),
      circle(32, 32, 28, { fill: 'none', stroke: '#e9d59a', 'stroke-width': 3 }),
    );
  });

const RACE_SIGNS = ['person', 'elf-ear', 'bear-head', 'dragon-head'];
const CAMP_SIGNS = ['walking-boot', 'templar-shield', 'holy-symbol', 'night-sky'];
const signs = (kind: number, shapes: readonly string[]) =>
  Object.fromEntries(shapes.map((shape, i) => [`${kind}_${i + 1}.png`, mark(shape, 44, RAMPS.bone)]));

/** A landscape that fades away towards its lower edge. */
function strip(d: Drawing, [x, y, w, h]: Box, land: SceneOptions): string {
  // The scene is painted in a drawing of its own from 0, 0 and then moved to x, y, while the mask
  // is laid in the coordinates of the outer drawing.
  const scene = draw(w, h, (part) => paintScene(part, land));
  // In a mask white shows and black hides. A strip 320 high at y 20 stays solid down to 196 and is
  // gone at 340.
  const fading = rect(x, y, w, h, 0, { fill: d.linear('0 #fff, .55 #fff, 1 #000') });
  return g({ mask: d.mask(fading) }, inlay(scene, x, y));
}

/** A board with a landscape along its top. */
const board = (w: number, h: number, height: number, land: SceneOptions): Art =>
  draw(w, h, (d) => d.add(panelBody(d, 'paper', [8, 8, w - 16, h - 16]), strip(d, [20, 20, w - 40, height], land)));

/**
 * Later parts cover earlier ones: landscape, then a glow that thins to nothing at radius 150, then
 * the emblem on the same centre. Without a win an empty string takes the place of the sparks.
 */
const outcome = (shape: string, tone: Material, land: SceneOptions, isWon: boolean): Art =>
  draw(900, 560, (d) => {
    d.add(
      panelBody(d, 'ink', [8, 8, 884, 544]),
      strip(d, [20, 20, 860, 320], land),
      circle(450, 150, 150, { fill: d.radial(`0 ${RAMPS[tone][1]} .7, 1 ${RAMPS[tone][2]} 0`) }),
      emblem(d, shape, RAMPS[tone], 450, 150, 150),
      isWon ? sparks(d, 30) : '',
    );
  });

export const skins = {
  'bg_dt.png': map,
  'ds_4.png': draw(620, 542, (d) => d.add(panelBody(d, 'ink', [8, 8, 604, 526]))),
  'bcs_1.png': draw(400, 72, (d) => d.add(panelBody(d, 'plain', [8, 8, 384, 56]))),
  'bfc_9.png': board(1216, 672, 84, { mood: 'dawn', seed: 12 }),
  'bsc_6.png': board(816, 632, 84, { mood: 'dusk', seed: 21 }),
  'bcs_4.png': board(640, 500, 90, { mood: 'forest', seed: 5 }),
  'bcs_8.png': board(1040, 640, 90, { mood: 'night', seed: 8 }),
  'bfc_8.png': board(760, 560, 90, { mood: 'forest', seed: 15 }),
  'bjc_1.png': outcome('laurel-crown', 'gold', { mood: 'dawn', seed: 3 }, true),
  'cg_kk1.png': outcome('broken-shield', 'steel', { mood: 'night', seed: 4 }, false),
  'cc_2.png': mark('conversation', 40, RAMPS.jade, RAMPS.gold),
  'cc_3.png': mark('sands-of-time', 40, RAMPS.amber, RAMPS.gold),
  'cc_4.png': mark('locked-chest', 40, RAMPS.gold, RAMPS.ruby),
  'btn_5.png': traitGround('ruby'),
  'bcs_5.1.png': traitGround('jade'),
  'bcs_5.2.png': traitGround('sapphire'),
  ...elementSigns('1_{}.png', 44),
  ...signs(2, RACE_SIGNS),
  ...signs(3, CAMP_SIGNS),
  ...gradeBadges,
  ...strongholds,
};
