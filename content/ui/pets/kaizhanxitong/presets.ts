/*
 * Builds the tiles, the row and the screen for preset teams. The tile helper makes the shared
 * layers of a square place, the tile components add what is special to them, and placed spreads
 * them over a row under the names that LAYOUT lists. The screen's list then repeats that row by
 * its key yushe_ty. The tiles, placed and TURNED are exported because the team rows in teams.ts
 * are put together from the same parts.
 */
import { RAMPS } from '#content/art/palette';
import { button, field, label, panel, picture, ribbon, roundButton, screen, shade } from '#content/ui/kit';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import { PresetConst_yushe_ty } from '@/pets/lineUp/presets/PresetConst_yushe_ty';
import { emblem, medal, tileGround, vacancy } from './art';
import { BUTTON, CENTRED, HIDDEN, ONE_LINE, PASSIVE, stretched } from './parts';

/**
 * The list in yushe is W wide as well, so a row fills it exactly. With 226 for a row and a line
 * gap of 10, two rows and 48 units of a third show in its height of 520.
 */
const [W, H] = [1144, 226];
const TOP = 84;
const LAYOUT = new PresetConst_yushe_ty();
const GROUND = picture(tileGround);

/**
 * Layers run from back to front. For a size of 62 the sign of an empty place is 50 wide and the
 * picture 58, so a loaded picture lies over the whole sign.
 */
const tile = (size: number, shape: string) => ({
  ground: image([0, 0, size, size], GROUND),
  n1: image([6, 6, size - 12, size - 12], picture(vacancy(shape, size - 12))),
  picture: loader([2, 2, size - 4, size - 4]),
  frame: stretched([0, 0, size, size]),
});

export const heroTile = component(
  [112, 112],
  { ...tile(112, 'cowled'), n5: image([26, 26, 60, 60], picture(medal('death-skull', RAMPS.ruby, 60)), {}, HIDDEN) },
  BUTTON,
);
export const petTile = component([62, 62], tile(62, 'paw-print'), BUTTON);
export const skillTile = component([62, 62], tile(62, 'spell-book'), BUTTON);
export const pieceTile = component(
  [60, 62],
  { ground: image([0, 1, 60, 60], GROUND), picture: loader([2, 3, 56, 56]) },
  BUTTON,
);

/**
 * Pairs each name with the node made for its index, ready to be spread into a component. An empty
 * list gives an empty object, and a repeated name keeps only its last node. The cast restores the
 * literal names, which Object.fromEntries widens to string.
 */
export const placed = <N extends string, T>(names: readonly N[], at: (i: number) => T) =>
  Object.fromEntries(names.map((name, i) => [name, at(i)])) as Record<N, T>;

/** An arrow button turned by a quarter. */
export const TURNED = { pivot: [0.5, 0.5], rotation: 90 } as const;

/**
 * The pieces wrap after nine: index 8 ends at x 1134, inside the width of 1144, and index 9 starts
 * the second line at x 578, y 150, level with the skills.
 */
const presetRow = component([W, H], {
  bg: panel([0, 0, W, H], 'plain'),
  n4: label([16, 14, 116, 54], '', 'title', ONE_LINE),
  ...field('n38', [136, 12, 230, 60], { restrict: '^\r\n ^' }),
  n39: loader([326, 26, 32, 32], {}, PASSIVE),
  n52: button([386, 12, 170, 60], '', 'dark'),
  n14: roundButton(684, 12, 'previous', TURNED),
  n15: roundButton(750, 12, 'next', TURNED),
  n17: button([824, 12, 140, 60], '删除', 'red'),
  n16: button([978, 12, 154, 60], '使用'),
  ...placed(LAYOUT.character_com, (i) => nest([14 + 118 * i, TOP + 8, 112, 112], 'heroTile', heroTile)),
  ...placed(LAYOUT.pet_com, (i) => nest([374 + 64 * i, TOP, 62, 62], 'petTile', petTile)),
  ...placed(LAYOUT.skill_com, (i) => nest([374 + 64 * i, TOP + 66, 62, 62], 'skillTile', skillTile)),
  ...placed(LAYOUT.equip_com, (i) =>
    nest([578 + 62 * (i % 9), TOP + 66 * Math.floor(i / 9), 60, 62], 'pieceTile', pieceTile),
  ),
  lead: image([8, TOP, 34, 34], picture(medal('crown', RAMPS.ruby)), {}, PASSIVE),
  bg_mask_house: graph([0, 0, W, H], { shape: 'rect', color: 'rgba(4,6,16,0.5)', radius: 8 }, HIDDEN),
  n53: panel([228, 80, 490, 88], 'tooltip', HIDDEN),
  n57: list(
    [240, 94, 466, 60],
    { item: 'planEntry', layout: 'row', scroll: 'none', selection: 'none', columnGap: 8 },
    HIDDEN,
  ),
});

/**
 * Lists and nests refer to components by these keys, so a renamed key must change in the item and
 * nest strings too.
 */
export const presetComponents = {
  heroTile,
  petTile,
  skillTile,
  pieceTile,
  yushe_ty: presetRow,
  yushe: screen({
    mask: shade(),
    bg_ty1: stretched([32, 38, 1216, 676]),
    ribbon: ribbon([440, 8, 400], PASSIVE),
    title: label([500, 18, 280, 48], '预设阵容', 'title', CENTRED),
    list: list([68, 86, W, 520], { item: 'yushe_ty', scroll: 'vertical', selection: 'none', lineGap: 10 }),
    empty: group([0, 0, 0, 0], HIDDEN),
    banner: image([560, 210, 160, 160], picture(emblem('flying-flag', RAMPS.sapphire, 160)), {}, { group: 'empty' }),
    hint: label([240, 390, 800, 40], '还没有预设，把当前阵容保存下来吧', 'body', CENTRED, { group: 'empty' }),
    count: label([80, 626, 160, 56], '', 'title'),
    n4: button([650, 618, 250, 72], '新建阵容', 'blue'),
    n3: button([916, 618, 296, 72], '复制当前阵容'),
    n1: roundButton(1200, 22, 'close'),
  }),
};
