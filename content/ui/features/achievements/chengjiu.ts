/*
 * Defines the achievement window, its overview page and the page of a category, together with the
 * pictures they load. Both pages fill their lists with the same 'achievement' row, and the
 * overview adds a progress bar for each category. The pictures are drawn to the sizes of the
 * loaders that show them, so a changed rectangle usually needs its picture changed as well. Medals
 * and banners are numbered by the order of the category table.
 */
import { mark } from '#content/art/controls';
import { feature } from '#content/art/features';
import { dialog } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay, poster } from '#content/art/posters';
import { characterFigures } from '#content/art/series';
import { featureButton } from '#content/art/signIcon';
import { bar, cellList, frameA, label, screen } from '#content/ui/kit';
import { claimEnd } from '#content/ui/kit/claimRow';
import { component, definePackage, list, loader } from '@/engine/ui/author';

/**
 * Size of both pages. On the category page the background starts at 242 and is 842 wide, which
 * ends exactly at 1084.
 */
const PAGE = [1084, 616] as const;
/**
 * Used for the loader of the banner and for the drawing itself, so that stretching does not
 * distort the patron.
 */
const BANNER = [240, 604] as const;
const stretched = { fit: 'scaleFree' } as const;
const shrink = { autoSize: 'shrink' } as const;
/**
 * Shared by both achievement lists. With the gap a row takes 118, so the 258 of the recent list
 * hold two whole rows and the 580 of a category page nearly five.
 */
const rows = { item: 'achievement', lineGap: 2, selection: 'none' } as const;

/** The achievements: a hall of trophies, and a page with a patron for each category. */
const achievements = definePackage('chengjiu', {
  achievement: component([810, 116], {
    frame: loader([0, 0, 810, 116], stretched),
    medal: loader([18, 10, 80, 80]),
    txt_score: label([14, 76, 88, 28], '', 'gold', { size: 20, align: 'center', ...shrink }),
    txt_name: label([114, 16, 300, 36], '', 'title', { size: 24, ...shrink }),
    txt_desc: label([114, 52, 300, 50], '', 'hint', { size: 19, valign: 'top', wrap: true, ...shrink }),
    rewards: cellList([422, 16, 178, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal', align: 'right' }),
    ...claimEnd(610, 26),
  }),
  categoryBar: component([392, 60], {
    picture: loader([0, 6, 48, 48]),
    caption: label([56, 0, 190, 32], '', 'name', shrink),
    bar: bar([56, 32, 320, 24], 'exp'),
  }),
  '1_chengjiu': component(PAGE, {
    bg: loader([4, 6, 1076, 604], stretched),
    caption: label([24, 400, 216, 44], '成就点数', 'title', { align: 'center', ...shrink }),
    Bartotal: label([24, 446, 216, 56], '', 'headline', { size: 40, align: 'center', ...shrink }),
    bar_total: bar([36, 510, 192, 20], 'stamina'),
    barList: list([272, 28, 790, 256], {
      item: 'categoryBar',
      layout: 'flowRow',
      lineGap: 3,
      scroll: 'none',
      selection: 'none',
    }),
    recent: label([272, 286, 400, 40], '最近达成', 'title'),
    list: list([258, 332, 810, 258], rows),
    none: label([258, 420, 810, 44], '还没有达成任何成就', 'body', { align: 'center' }, { visible: false }),
  }),
  '2_tongyong': component(PAGE, {
    bg: loader([242, 0, 842, 616], stretched),
    emblem: loader([4, 6, ...BANNER], stretched),
    list: list([258, 18, 810, 580], rows),
  }),
  chengjiu_sg: screen({ bg: frameA() }),
});
/**
 * In the overview, two category bars of 392 fit side by side in 790. Four lines take 4 × 60 + 3 ×
 * 3 = 249 of 256, so there is room for eight bars without scrolling; the table below has seven
 * categories.
 */
export default achievements;

/** By category: the sign of its medal, its colour, the land and the character of its banner. */
const CATEGORIES = [
  ['crown-coin', RAMPS.amber, 'dawn', 3],
  ['dungeon-gate', RAMPS.violet, 'abyss', 35],
  ['anvil', RAMPS.steel, 'sands', 25],
  ['spell-book', RAMPS.sapphire, 'frost', 7],
  ['paw-heart', RAMPS.jade, 'forest', 18],
  ['star-gate', RAMPS.rose, 'night', 9],
  ['crossed-swords', RAMPS.ruby, 'ember', 32],
] as const;
/**
 * Looked up by the patron numbers above. The lookup asserts that the figure exists, so a new
 * category needs a number that characterFigures really yields.
 */
const figures = characterFigures('{}', 400, 560);

/**
 * Numbers start at 1: the first category gives medal_1 and banner_1, the seventh medal_7 and
 * banner_7. Reordering the table therefore changes which picture a category gets, and also the
 * seed of its banner (40 + i).
 */
export const skins = {
  'common/bt_6.png': feature('achievements'),
  'bg.png': poster([1076, 604], { mood: 'night', seed: 19 }, 'bottom', (d) =>
    [
      '<rect width="1076" height="604" fill="#070b18" opacity=".55"/>',
      emblem(d, 'trophy-cup', RAMPS.gold, 132, 230, 200),
    ].join(''),
  ),
  'bg1.png': dialog(842, 616, 'ink'),
  'lanmu.png': dialog(810, 116, 'plain'),
  'chengjiu.png': mark('laurel-crown', 48, RAMPS.gold, RAMPS.ruby),
  ...Object.fromEntries(
    CATEGORIES.flatMap(([shape, tones, mood, patron], i) => {
      // The sign is gold and silver on each medal; what tells the categories apart is the shape
      // and the tones behind it.
      const look = { main: RAMPS.gold, trim: RAMPS.silver };
      const medal = featureButton((d, x, y, side) => paintedShape(d, shape, look, x, y, side), tones, 96);
      // The figure is 400 wide and the banner 240, so an offset of -80 cuts 80 from either side
      // and keeps it centred. From 40 down, its 560 end at 600, just inside the 604.
      const banner = poster(BANNER, { mood, seed: 40 + i }, 'bottom', () => inlay(figures[patron]!, -80, 40));
      return [
        [`medal_${i + 1}.png`, medal],
        [`banner_${i + 1}.png`, banner],
      ];
    }),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    chengjiu: typeof achievements;
  }
}
