/*
 * Draws the pictures of the gift-pack pages and exports them by file name. A table keyed by pack
 * id describes each pack's scene, light, container and optional presenter, and two functions turn
 * an entry into a card background and an icon. Recharge pictures come from a second table, where
 * the position in the list decides the file name.
 */
import { dialog } from '#content/art/frames';
import { painting } from '#content/art/paintings';
import { RAMPS, type Ramp } from '#content/art/palette';
import { inlay, poster, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { heap, offerCard, type Piece, pennant, shopRoom, soldOutBand } from '#content/art/stores';
import { type Art, draw, rect } from '#content/art/svg';
import { bubbleSkin } from '../shop/parts';

const { amber, aqua, gold, jade, leather, rose, ruby, sapphire, steel, violet, wood } = RAMPS;
const figures = characterFigures('{}', 400, 560);

/**
 * `character` comes last because it is optional. The mood type is looked up in `SceneOptions`,
 * where it may be undefined, hence the `!` where it is used.
 */
type Look = readonly [mood: SceneOptions['mood'], glow: Ramp, shape: string, material: Ramp, character?: number];

/** By pack id: the land behind it, its light, what it comes in, and who presents it. */
const PACKS: Readonly<Record<number, Look>> = {
  1000: ['dawn', gold, 'love-letter', rose, 5],
  1002: ['forest', jade, 'knapsack', leather, 20],
  1003: ['frost', sapphire, 'locked-chest', steel, 25],
  1004: ['abyss', violet, 'star-gate', violet],
  1005: ['forest', jade, 'dinosaur-egg', jade],
  1006: ['ember', amber, 'anvil', steel],
  1007: ['night', sapphire, 'crystal-ball', sapphire],
  1101: ['dawn', gold, 'present', sapphire, 2],
  1102: ['ember', ruby, 'present', ruby, 28],
  1103: ['abyss', violet, 'open-treasure-chest', wood, 35],
  1104: ['night', gold, 'jeweled-chalice', gold, 38],
};

/**
 * A pack with a presenter gets a tall canvas, the others a short one: 1000 names character 5 and
 * is 280 by 600, 1004 names none and is 280 by 340. The pack id seeds the scene, so a changed id
 * also changes the picture.
 */
const cartoon = (id: number, [mood, glow, , , character]: Look): Art =>
  draw(280, character ? 600 : 340, (d) => {
    // Paints straight into `d`, so it has to run before the `add` calls or the scenery would cover
    // the rays.
    paintScene(d, { mood: mood!, seed: id, vignette: 0.3 });
    d.add(rays(d, 140, 190, 220, glow), sparks(d, 14));
    // At scale 1.1 the 400 wide figure becomes 440, so x -80 lets it overhang the 280 canvas by 80
    // on both sides. A character number of 0 would count as none.
    if (character) d.add(inlay(figures[character]!, -80, 30, 1.1));
  });

/**
 * Positions are not pixels: 50 stands for the middle whatever size is passed to `heap`. The
 * container comes first and the crystal and coins lie at its lower corners.
 */
const packPicture = ([, glow, shape, material]: Look): Art =>
  heap(240, glow, [
    [shape, material, 50, 48, 64],
    ['floating-crystal', aqua, 20, 72, 28],
    ['two-coins', gold, 79, 75, 26],
  ]);

const crystal = (x: number, y: number, size: number, shape = 'floating-crystal'): Piece => [shape, aqua, x, y, size];
/**
 * Entry `i` becomes `qianbi${i + 1}.png`, so these seven lists give `qianbi1.png` to
 * `qianbi7.png`, and inserting one in the middle shifts the later files.
 */
const HOARDS: readonly (readonly Piece[])[] = [
  [crystal(50, 52, 50)],
  [crystal(38, 52, 52), crystal(66, 60, 40)],
  [crystal(50, 52, 68, 'crystal-growth')],
  [['shiny-purse', leather, 46, 48, 68], crystal(74, 70, 36)],
  [['jeweled-chalice', gold, 50, 46, 72], crystal(22, 72, 34), crystal(78, 72, 34)],
  [['locked-chest', wood, 50, 48, 72], crystal(20, 72, 36, 'crystal-growth'), crystal(80, 72, 36)],
  [
    ['open-treasure-chest', gold, 50, 46, 80],
    ...[
      crystal(18, 72, 36, 'crystal-growth'),
      crystal(82, 72, 36, 'crystal-growth'),
      crystal(50, 80, 30, 'cut-diamond'),
    ],
  ],
];

/**
 * The dark sheet is added after the painting to lie over it; at 0.35 it lets 65% of the painting
 * through.
 */
const dimmed = (art: Art, opacity: number): Art =>
  draw(1280, 720, (d) => d.add(inlay(art, 0, 0), rect(0, 0, 1280, 720, 0, { fill: '#070b18', opacity })));

/**
 * `Object.entries` yields ids as strings, so they are turned back into numbers to serve as seeds.
 * Each pack adds two files, such as `lb_1000.png` and `icon_1000.png`.
 */
export const packSkins: Record<string, Art> = {
  'bg.png': dimmed(painting('cityByNight'), 0.35),
  'bg3.png': dimmed(painting('morningCoast'), 0.4),
  'bg5.png': dimmed(painting('violetAbyss'), 0.3),
  'bq_1.png': pennant('flame', ruby),
  'bq_2.png': pennant('present', jade),
  'mb_sw.png': soldOutBand(),
  'nv_2.png': characterFigures('{}', 380, 532)[9]!,
  'ty_bg.png': dialog(860, 440, 'ink', 400),
  'ty_bv.png': poster([1040, 580], { mood: 'abyss', seed: 12, moon: [0.9, 0.16, 0.05] }, 'left', (d) =>
    rays(d, 850, 260, 340, rose),
  ),
  'ty_bn.png': figures[9]!,
  ...Object.fromEntries(
    Object.entries(PACKS).flatMap(([id, look]) => [
      [`lb_${id}.png`, cartoon(Number(id), look)],
      [`icon_${id}.png`, packPicture(look)],
    ]),
  ),
  'chonzhiUI/bg.jpg': shopRoom(aqua, 3),
  'chonzhiUI/duihua.png': bubbleSkin,
  'chonzhiUI/kaung.png': offerCard(166, 298, 240, sapphire),
  ...Object.fromEntries(HOARDS.map((pieces, i) => [`chonzhiUI/qianbi${i + 1}.png`, heap(160, aqua, pieces)])),
};
