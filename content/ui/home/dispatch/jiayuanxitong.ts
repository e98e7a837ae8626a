/*
 * Defines the interface package for sending characters on missions: a map, a list of missions that
 * slides in over it, and windows for choosing a party, following a mission, reading up on traits
 * and skills, and seeing the result. Small components such as slots, traits and rows are defined
 * once, and the screens refer to them by the name under which the package holds them. Texts and
 * pictures are largely left for code to fill in by key. Some buttons share one rectangle, such as
 * go, view and claim on a mission, so code has to choose which of them is shown.
 */
import { band, mark } from '#content/art/controls';
import { PAPER, RAMPS } from '#content/art/palette';
import {
  button,
  cellList,
  divider,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  row,
  screen,
  shade,
  tabs,
} from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';
import { skins as own, PLACES } from './jiayuanxitong/atlas';

/** The dispatch: a map of strongholds, and the windows around a mission. */

const hidden = { visible: false } as const;
/**
 * For parts that lie over something that can be tapped, such as the status sign on a stronghold:
 * the touch has to reach what is beneath.
 */
const passive = { touchable: false } as const;
/**
 * LEFT and RIGHT tie a part to its side of the map, so the header stays at the edges when the
 * screen is wider than 1280.
 */
const LEFT = { relate: ['left', 'top'] } as const;
const RIGHT = { relate: ['right', 'top'] } as const;
/**
 * These are text options, unlike hidden, passive, LEFT and RIGHT, which are node options and go in
 * a later argument. Long translations or names shrink instead of running out of their box.
 */
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Turns a plain component into a button that shrinks to 95 percent while it is held; node, trait
 * and slot share it.
 */
const press = { extension: 'button', button: { downScale: 0.95 } } as const;

/**
 * Drawn once at 180 by 34, the size of the plate in node, and shared by all strongholds.
 */
const plate = picture(band(180, 34, '#0b1024', 0.85));

/** A stronghold on the map: its picture, and its name, which takes taps too. */
const node = component(
  [96, 126],
  {
    icon: loader([0, 0, 96, 96]),
    status: loader([62, 56, 36, 36], {}, passive),
    plate: image([-42, 92, 180, 34], plate, {}, passive),
    name: label([-38, 94, 172, 30], '', 'name', { ...centred, size: 18 }, passive),
    time: richLabel([-38, 94, 172, 30], '', 'name', { ...centred, size: 18 }, passive),
    txt: label([-38, 94, 172, 30], '', 'gold', { ...centred, size: 18 }, passive),
  },
  press,
);
/** Code keeps them on the picture, which takes the shape of the screen. */
const nodes = Object.fromEntries(
  PLACES.map(([x, y], i) => [
    `n${22 + i}`,
    nest([x - 48, y - 56, 96, 126], 'Button6', node, { ...hidden, relate: [] }),
  ]),
) as Record<'n22', NodeDef<'component', typeof node>>;

/** A mission in the list. */
const mission = component([572, 128], {
  bg: panel([0, 0, 572, 128], 'plain'),
  badge: loader([10, 2, 40, 40]),
  name: label([56, 2, 340, 40], '', 'gold', { autoSize: 'shrink' }),
  gifts: cellList([10, 40, 400, 84], 'itemNew_84', { layout: 'row', scroll: 'horizontal', columnGap: 6 }),
  time: label([414, 14, 148, 36], '', 'gold', centred),
  btn_go: button([416, 56, 146, 48], '前往', 'gold'),
  btn_view: button([416, 56, 146, 48], '查看', 'blue'),
  btn_get: button([416, 56, 146, 48], '领取', 'green'),
});
/** Ends above the button that claims all. */
const missions = component([620, 542], {
  bg: loader([0, 0, 620, 542]),
  title: label([30, 18, 560, 44], '委托任务', 'title', centred),
  n6: list([24, 70, 576, 448], { item: 'mission', scroll: 'vertical', lineGap: 6 }),
});

/**
 * Moves only the mission list n15, and only its x. The value 650 has to match the place of n15 in
 * the layout, and 1300 puts it just beyond the right edge at 1280. The list starts hidden and no
 * step changes that, so code must make it visible as well.
 */
const slide = (from: number, to: number) =>
  ({ steps: [{ target: 'n15', at: 0, ms: 260, prop: 'x', from, to }] }) as const;

/**
 * The strongholds come in as n22, n23 and so on, in the order of PLACES, so reordering that table
 * changes which name stands where. The other numbered parts stop at n20, which keeps the names
 * apart. The transition t0 brings the list in and t1 takes it out; the close button n20 is not
 * moved by either and starts hidden.
 */
const pqjm = screen(
  {
    bg: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { relate: ['width', 'height'] }),
    ...nodes,
    heading: label([28, 14, 172, 56], '派遣委托', 'headline', { autoSize: 'shrink' }, LEFT),
    n1: roundButton(1206, 14, 'back', RIGHT),
    n3: roundButton(210, 14, 'help', LEFT),
    facts: panel([728, 18, 460, 56], 'plain', RIGHT),
    clockSign: image([740, 28, 34, 34], picture(mark('stopwatch', 34, RAMPS.gold)), {}, RIGHT),
    n5: label([778, 24, 74, 44], '', 'name', {}, RIGHT),
    n6: label([858, 24, 80, 44], '', 'name', {}, RIGHT),
    running: label([944, 24, 150, 44], '已接委托', 'hint', { size: 20, align: 'right', autoSize: 'shrink' }, RIGHT),
    n8: label([1098, 24, 32, 44], '', 'gold', { align: 'right' }, RIGHT),
    of: label([1130, 24, 14, 44], '/', 'name', { align: 'center' }, RIGHT),
    n9: label([1144, 24, 32, 44], '', 'name', {}, RIGHT),
    n2: button([24, 636, 220, 60], '角色技能', 'blue', { relate: ['left', 'bottom'] }),
    n10: button([1004, 630, 252, 72], '一键领取', 'gold', { relate: ['right', 'bottom'] }),
    n15: nest([650, 84, 620, 542], 'missions', missions, { ...hidden, relate: ['right', 'middle'] }),
    n19: button([764, 636, 220, 60], '任务列表', 'blue', { relate: ['right', 'bottom'] }),
    n20: roundButton(1206, 84, 'close', { ...hidden, relate: ['right', 'middle'] }),
  },
  { transitions: { t0: slide(1300, 650), t1: slide(650, 1300) } },
);

/**
 * The name reaches 18 beyond both sides and down to y 88, past the 64 by 64 box. Lists of traits
 * are therefore 92 or 96 high and keep wide gaps.
 */
const trait = component(
  [64, 64],
  {
    bg: loader([0, 0, 64, 64]),
    icon: loader([10, 10, 44, 44]),
    name: label([-18, 60, 100, 28], '', 'paperHint', centred),
  },
  press,
);

/** Somebody who can be sent out. */
const candidate = row([176, 208], {
  head: loader([38, 10, 100, 100]),
  frame: loader([32, 4, 112, 112], {}, passive),
  level: label([20, 88, 136, 28], '', 'number', { align: 'center' }),
  att: loader([26, 118, 36, 36]),
  zhongzu: loader([70, 118, 36, 36]),
  zhenying: loader([114, 118, 36, 36]),
  chance: label([16, 158, 144, 38], '', 'gold', centred),
  away: image([44, 40, 88, 34], picture(band(88, 34, '#6b1d28', 0.9)), {}, hidden),
  awayText: label([44, 40, 88, 34], '派遣中', 'name', { ...centred, size: 18 }, hidden),
});

/**
 * Three slots fill the party row of kpqtk2 exactly: 3 × 96 + 2 × 6 = 300. In kpqtk4 they take 308
 * of 320. Both lists have scrolling off, so a fourth would not fit.
 */
const slot = component(
  [96, 96],
  {
    ring: panel([0, 0, 96, 96], 'paperInset'),
    head: loader([6, 6, 84, 84]),
    lock: image([26, 22, 44, 52], marks.lock, {}, hidden),
  },
  press,
);

/**
 * The row is 88 high for cells of 84 and scrolls sideways, so the number of gifts is not bound by
 * the width.
 */
const rewards = (x: number, y: number, w: number) =>
  cellList([x, y, w, 88], 'itemNew_84', { layout: 'row', scroll: 'horizontal', columnGap: 8 });
/**
 * Three traits take 3 × 64 + 2 × 24 = 240, which fits the 250 of kpqtk2; four take 328 and fit the
 * 340 of kpqtk4.
 */
const traits = (x: number, y: number, w: number) =>
  list([x, y, w, 92], { item: 'trait', layout: 'row', columnGap: 24 });
/**
 * Shared by the rich texts about chances in kpqtk2 and kpqtk4. The colour is set here explicitly,
 * on top of the paper style.
 */
const chanceStyle = { size: 19, wrap: true, color: PAPER.ink } as const;
/**
 * The pair is taken apart so that the screen can place the tabs under its own keys, n54 and n53.
 * This relies on Object.values keeping the order in which the tabs were created. The controller
 * name kind and its two pages, all and free, must stay in step with these labels.
 */
const [allTab, freeTab] = Object.values(tabs('top', [668, 42], 'kind', ['全部角色', '未派遣'], 200)) as [Tab, Tab];
type Tab = ReturnType<typeof tabs>['tab0'];

/** The mission and who goes. */
const kpqtk2 = screen(
  {
    veil: shade(),
    ground: floor([32, 24, 1216, 672]),
    bg: loader([32, 24, 1216, 672]),
    n20: label([72, 40, 560, 48], '', 'headline', { autoSize: 'shrink' }),
    n21: label([72, 104, 568, 72], '', 'paper', { size: 20, wrap: true, valign: 'middle', autoSize: 'shrink' }),
    n67: button([64, 192, 112, 48], '元素', 'red'),
    n68: button([190, 192, 88, 48], '种族', 'green'),
    n69: button([292, 192, 104, 48], '阵营', 'blue'),
    n78: traits(396, 176, 250),
    baseTitle: label([72, 268, 270, 32], '基础奖励', 'paperTitle', { size: 20, autoSize: 'shrink' }),
    n47: rewards(72, 300, 276),
    extraTitle: label([364, 268, 270, 32], '额外奖励', 'paperTitle', { size: 20, autoSize: 'shrink' }),
    n63: rewards(364, 300, 276),
    n50: list([72, 424, 300, 96], { item: 'slot', layout: 'row', columnGap: 6, scroll: 'none' }),
    n32: label([382, 398, 258, 48], '', 'paper', { size: 18, wrap: true, autoSize: 'shrink' }),
    n33: label([382, 448, 258, 48], '', 'paper', { size: 18, wrap: true, autoSize: 'shrink' }),
    n34: label([382, 498, 258, 48], '', 'paper', { size: 18, wrap: true, autoSize: 'shrink' }),
    line: divider([72, 556, 568]),
    n35: richLabel([72, 568, 360, 44], '', 'paper', chanceStyle),
    n36: richLabel([72, 612, 360, 56], '', 'paper', chanceStyle),
    n37: button([446, 588, 194, 72], '派遣', 'gold'),
    n54: allTab,
    n53: freeTab,
    n19: list([664, 104, 552, 570], {
      item: 'candidate',
      layout: 'flowRow',
      lineGap: 6,
      columnGap: 6,
      selection: 'none',
    }),
    n73: roundButton(1204, 12, 'close'),
  },
  { controllers: { kind: ['all', 'free'] } },
);

/**
 * Unlike traits, this one scrolls: in a width of 400, four traits take 4 × 64 + 3 × 30 = 346, but
 * five need 440.
 */
const traitList = (x: number, y: number, w: number) =>
  list([x, y, w, 96], { item: 'trait', layout: 'row', columnGap: 30, scroll: 'horizontal' });

/** What a mission asks for. */
const kpqtk3 = screen({
  veil: shade(),
  ground: floor([320, 110, 640, 500]),
  bg: loader([320, 110, 640, 500]),
  heading: label([360, 128, 520, 52], '委托需求', 'headline', { autoSize: 'shrink' }),
  attributeTitle: label([360, 226, 150, 64], '元素', 'paperTitle', { autoSize: 'shrink' }),
  attributes: traitList(520, 226, 400),
  raceTitle: label([360, 346, 150, 64], '种族', 'paperTitle', { autoSize: 'shrink' }),
  races: traitList(520, 346, 400),
  campTitle: label([360, 466, 150, 64], '阵营', 'paperTitle', { autoSize: 'shrink' }),
  camps: traitList(520, 466, 400),
  btn_close: roundButton(916, 98, 'close'),
});

/** A mission that runs or has just ended. */
const kpqtk4 = screen({
  n30: shade(),
  ground: floor([232, 44, 816, 632]),
  bg: loader([232, 44, 816, 632]),
  n1: label([272, 62, 640, 50], '', 'headline', { autoSize: 'shrink' }),
  n22: label([272, 124, 736, 84], '', 'paper', { size: 20, wrap: true, autoSize: 'shrink' }),
  partyTitle: label([272, 214, 330, 34], '派遣角色', 'paperTitle', { size: 21 }),
  n18: list([272, 250, 320, 100], { item: 'slot', layout: 'row', columnGap: 10, scroll: 'none', selection: 'none' }),
  needTitle: label([640, 214, 330, 34], '委托需求', 'paperTitle', { size: 21 }),
  n37: traits(656, 256, 340),
  giftTitle: label([272, 366, 330, 34], '委托奖励', 'paperTitle', { size: 21 }),
  n12: rewards(272, 402, 736),
  line: divider([272, 508, 736]),
  n9: label([272, 526, 460, 44], '', 'paper'),
  n10: richLabel([272, 574, 460, 70], '', 'paper', chanceStyle),
  n11: button([780, 560, 228, 72], '召回', 'red', hidden),
  n38: button([780, 560, 228, 72], '领取', 'gold', hidden),
  n21: roundButton(1004, 32, 'close'),
});

/** A character with its dispatch skill. */
const roleRow = component([484, 124], {
  bg: panel([0, 0, 476, 116], 'paperInset'),
  head: loader([10, 10, 96, 96]),
  name: label([118, 6, 230, 36], '', 'paperTitle', { size: 21, autoSize: 'shrink' }),
  txt: label([118, 42, 346, 68], '', 'paper', { size: 18, wrap: true, autoSize: 'shrink' }),
  ...(Object.fromEntries(
    ['att', 'zhongzu', 'zhenying'].flatMap((name, i) => [
      [`${name}_bg`, loader([354 + 38 * i, 6, 36, 36])],
      [name, loader([359 + 38 * i, 11, 26, 26])],
    ]),
  ) as Record<`${'att' | 'zhongzu' | 'zhenying'}${'' | '_bg'}`, NodeDef<'loader'>>),
});
/**
 * The list shows two columns, 2 × 484 + 8 = 976 of 984, and four full rows, 4 × 124 + 3 × 2 = 502
 * of 508. The filter button starts hidden.
 */
const kpqtk6 = screen({
  veil: shade(),
  ground: floor([120, 40, 1040, 640]),
  bg: loader([120, 40, 1040, 640]),
  heading: label([160, 58, 620, 52], '角色派遣技能', 'headline', { autoSize: 'shrink' }),
  btn_filter: button([860, 60, 200, 48], '筛选', 'blue', hidden),
  list: list([152, 146, 984, 508], { item: 'roleRow', layout: 'flowRow', columnGap: 8, lineGap: 2, selection: 'none' }),
  btn_close: roundButton(1116, 28, 'close'),
});

/** All traits that there are. */
const kpqtk7 = screen({
  veil: shade(),
  ground: floor([260, 80, 760, 560]),
  bg: loader([260, 80, 760, 560]),
  heading: label([300, 98, 560, 52], '特性一览', 'headline', { autoSize: 'shrink' }),
  attributes: list([300, 180, 680, 116], { item: 'word', layout: 'flowRow', columnGap: 10, lineGap: 8 }),
  races: list([300, 326, 680, 60], { item: 'word', layout: 'flowRow', columnGap: 10, lineGap: 8 }),
  camps: list([300, 416, 680, 60], { item: 'word', layout: 'flowRow', columnGap: 10, lineGap: 8 }),
  btn_sure: button([530, 548, 220, 60], '确定', 'gold'),
  btn_close: roundButton(976, 68, 'close'),
});
/**
 * Four words fit in a line of kpqtk7: 4 × 160 + 3 × 10 = 670 of 680. The list of elements has room
 * for two lines, 2 × 52 + 8 = 112 of 116, while races and camps have room for one.
 */
const word = row([160, 52], { title: label([8, 0, 144, 50], '', 'name', { ...centred, size: 20 }) });

/**
 * Success and failure share this window, so their keys are the same and code can fill either in
 * the same way. They differ in the title and in the colour of the button. A short row of gifts is
 * centred, a long one scrolls.
 */
const result = (title: string, look: 'gold' | 'blue') =>
  screen({
    veil: shade(),
    ground: floor([190, 80, 900, 560]),
    bg: loader([190, 80, 900, 560]),
    heading: ribbon([440, 56, 400]),
    title: label([500, 66, 280, 48], title, 'title', centred),
    badge: loader([392, 330, 56, 56]),
    name: label([456, 332, 380, 52], '', 'headline', { size: 28, autoSize: 'shrink' }),
    list: cellList([250, 404, 780, 118], 'itemNew', {
      layout: 'row',
      align: 'center',
      columnGap: 14,
      scroll: 'horizontal',
    }),
    btn_close: button([530, 552, 220, 60], '确定', look),
  });

/**
 * The keys are the names that nest and list items use, so renaming one means changing those
 * strings too. The stronghold is a case to watch: the constant is node, but its key is Button6.
 */
const jiayuanxitong = definePackage('jiayuanxitong', {
  Button6: node,
  mission,
  missions,
  trait,
  candidate,
  slot,
  roleRow,
  word,
  pqjm,
  kpqtk2,
  kpqtk3,
  kpqtk4,
  kpqtk6,
  kpqtk7,
  pqcg: result('委托完成', 'gold'),
  pqcg_sb: result('委托失败', 'blue'),
});
export default jiayuanxitong;
/**
 * The import is renamed to own so that this module can export the same record under the name
 * skins.
 */
export const skins = own;

/**
 * Adds the package to the engine's interface by declaration merging, so that code which looks
 * packages up through UIPackages gets its exact type. It exists for the type checker alone and
 * does nothing at run time. The key should match the name given to definePackage.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    jiayuanxitong: typeof jiayuanxitong;
  }
}
