/*
 * Lays out the collection book: categories at the left, a grid of entries in the middle and the
 * page of one entry at the right. The parts of that page belong to a group that starts hidden, so
 * the page stays blank until the group is shown. The entry, its icon and the two scrolling texts
 * are separate components, joined to the screen by key. The pictures below are drawn to the sizes
 * of the loaders here.
 */
import { mark, topBar } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { poster, rays } from '#content/art/posters';
import { scene } from '#content/art/scene';
import { button, divider, label, panel, picture, roundButton, row, screen } from '#content/ui/kit';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';

const stretched = { fit: 'scaleFree' } as const;
/**
 * Shared by the left strip and the margin beyond it, which meet at x 0. Both must follow the
 * screen in the same way, or a gap would open between them.
 */
const side = { relate: ['center', 'height'] } as const;
const shrink = { autoSize: 'shrink' } as const;
/**
 * Marks what belongs to the page of the chosen entry. A part added to that page without it would
 * show even when nothing is chosen. The label n45 also turns touch off, because it covers the
 * button n28 and would otherwise catch its taps.
 */
const detail = { group: 'detail' };
/**
 * One definition serves both texts below. Only the height adapts: lines wrap at 430 and the label
 * grows downwards from 76.
 */
const paragraph = label([0, 0, 430, 76], '', 'paper', { size: 20, valign: 'top', autoSize: 'height' });
/**
 * Needed because the paragraph may outgrow its component: the rest is cut off and reached by
 * scrolling instead of running over the parts below.
 */
const scrolls = { scroll: 'vertical', clip: true } as const;

/**
 * The backing fills the square and the icon leaves 10 free on each side (10 + 100 + 10). An entry
 * adds 6 around it to reach 132, so four columns take 528 of the 530 in the grid. Three rows take
 * 396 of its 500, and part of a fourth shows.
 */
const entryIcon = component([120, 120], { pz: loader([0, 0, 120, 120], stretched), icon: loader([10, 10, 100, 100]) });
const description = component([430, 76], { n49: paragraph }, scrolls);
/**
 * Same layout as the description, but a component of its own because its text goes by the key n50,
 * not n49.
 */
const skill = component([430, 76], { n50: paragraph }, scrolls);

/** The collection: shelves of items beside the page of one. */
export const manualComponents = {
  entryIcon,
  description,
  skill,
  category: row([156, 112], {
    n2: loader([46, 8, 64, 64]),
    n3: label([8, 72, 140, 34], '', 'name', { align: 'center', ...shrink }),
  }),
  entry: component(
    [132, 132],
    {
      n0: nest([6, 6, 120, 120], 'entryIcon', entryIcon),
      n4: panel([12, 12, 108, 28], 'plain'),
      n7: label([14, 12, 104, 28], '幻化中', 'gold', { size: 18, align: 'center', ...shrink }),
      n5: label([14, 94, 104, 28], '', 'number'),
    },
    { extension: 'button' },
  ),
  tujian: screen({
    n25: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    img_z: loader([0, 76, 190, 644], stretched, { touchable: false, ...side }),
    // It goes on to the edge of the longest screen.
    margin: graph([-400, 76, 400, 644], { shape: 'rect', color: 'rgba(7,11,28,0.92)' }, { touchable: false, ...side }),
    top: image([0, 0, 1280, 84], picture(topBar()), {}, { relate: ['width'] }),
    heading: label([36, 6, 400, 56], '图鉴', 'headline', {}, { relate: ['left'] }),
    n1: roundButton(1206, 8, 'close', { relate: ['right'] }),
    n23: list([8, 96, 168, 608], { item: 'category', lineGap: 10, margin: [6, 6, 6, 6] }),
    shelves: panel([196, 96, 568, 608], 'ink'),
    n20: list([216, 114, 530, 500], {
      item: 'entry',
      layout: 'flowRow',
      columns: 4,
      scroll: 'vertical',
      selection: 'none',
    }),
    n22: label([226, 632, 310, 48], '', 'gold', { size: 24, ...shrink }),
    n5: button([556, 626, 186, 60], '收集奖励', 'blue'),
    n31: loader([770, 88, 502, 624], stretched),
    detail: group([0, 0, 0, 0], { visible: false }),
    n37: loader([802, 120, 210, 230], stretched, detail),
    n8: loader([817, 140, 180, 180], {}, detail),
    n16: panel([832, 304, 150, 34], 'plain', detail),
    n53: label([836, 304, 142, 34], '幻化中', 'gold', { size: 20, align: 'center', ...shrink }, detail),
    n7: label([1026, 126, 214, 80], '', 'paperTitle', { size: 28, wrap: true, ...shrink }, detail),
    n18: label([1026, 208, 214, 36], '', 'paper', { bold: true }, detail),
    n26: label([1026, 252, 214, 92], '', 'paperHint', { size: 20, valign: 'top', wrap: true, ...shrink }, detail),
    n49: nest([806, 364, 430, 76], 'description', description, detail),
    rule: { ...divider([806, 444, 430]), ...detail },
    n10: label([806, 466, 430, 36], '', 'paperTitle', { size: 22, ...shrink }, detail),
    n50: nest([806, 508, 430, 76], 'skill', skill, detail),
    n48: loader([810, 616, 56, 56], {}, detail),
    n47: label([872, 620, 130, 48], '', 'paperTitle', shrink, detail),
    n28: button([1012, 610, 222, 68], '', 'gold', detail),
    n45: label([1030, 610, 186, 66], '', 'title', { align: 'center', ...shrink }, { ...detail, touchable: false }),
  }),
};

/**
 * bb_13 has the 502 by 624 of n31, and bb_17 the 210 by 230 of n37. The rays start at (105, 110),
 * which on the screen is (802 + 105, 120 + 110) = (907, 230), exactly the middle of the item icon
 * n8. Moving either loader means moving the rays. The four signs are drawn at 64, the size of the
 * category icon.
 */
export const manualSkins = {
  'bq_2.png': scene({ mood: 'forest', seed: 27, water: 0.82 }),
  'bb_13.png': dialog(502, 624),
  'bb_17.png': poster([210, 230], { mood: 'dawn', seed: 3, trees: false }, 'bottom', (d) =>
    rays(d, 105, 110, 150, RAMPS.gold),
  ),
  'wuqi.png': mark('crossed-swords', 64, RAMPS.steel, RAMPS.gold),
  'fangju.png': mark('breastplate', 64, RAMPS.sapphire, RAMPS.gold),
  'shipin.png': mark('gem-pendant', 64, RAMPS.rose, RAMPS.gold),
  'zuoqi.png': mark('horse-head', 64, RAMPS.leather, RAMPS.gold),
};
