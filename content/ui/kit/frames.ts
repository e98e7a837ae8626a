import { component, group, image, list, loader, nest, text } from '@/engine/ui/author';
import type { NodeOptions, TransitionStep } from '@/engine/ui/schema';
import { roundButton } from './parts';
import { marks, panels, tabs, topBar } from './pictures';
import { bleed, controls } from './shared';
import { label, richLabel, styles } from './style';

/** The frames of full-screen windows. A window takes one as its child `bg`; its pages lie in `view_layer` of that. */

/** Place of the pages in the frame with title tabs. */
export const PAGE = [184, 92, 1084, 616] as const;
/** Place of the pages in the frame with picture tabs. */
export const PAGE_C = [232, 92, 1036, 616] as const;

const FILL = { relate: ['width', 'height'] } as const;
/** Tabs and pages stay beside each other on a screen that is higher than 720. */
const AREA = { relate: ['width', 'middle'] } as const;
const ON_OFF = { button: ['up', 'selected'] } as const;
const up: NodeOptions = { pages: { button: ['up'] } };
const selected: NodeOptions = { pages: { button: ['selected'] } };
const tabText = { ...styles.body, size: 23, bold: true, align: 'center', autoSize: 'shrink' } as const;

/** A title tab: a text over a plate, or two pictures (`btn_0` as it is, `btn_1` selected) with a caption. */
const lanmu = component(
  [168, 70],
  {
    bgdt: image(bleed([0, 0, 160, 66]), panels.inset, {}, { alpha: 0.2, visible: false }),
    plate: image(bleed([0, 0, 160, 66]), tabs.side, {}, { ...up, group: 'btnGroup' }),
    plate_on: image(bleed([0, 0, 166, 66]), tabs.sideOn, {}, { ...selected, group: 'btnGroup' }),
    btnGroup: group(),
    txt_title0: text(
      [8, 0, 140, 66],
      '',
      { ...tabText, color: '#c8d4f6', stroke: '#10162e', strokeWidth: 4 },
      { ...up, group: 'btnGroup' },
    ),
    txt_title0_1: text(
      [8, 0, 140, 66],
      '',
      { ...tabText, color: '#fffbe6', stroke: '#6b2c06', strokeWidth: 4 },
      { ...selected, group: 'btnGroup' },
    ),
    btn_0: loader([0, 0, 160, 66], { fit: 'scaleFree' }, up),
    btn_1: loader([0, 0, 166, 66], { fit: 'scaleFree' }, selected),
    title: text([8, 38, 140, 26], '', { ...styles.number, size: 18, align: 'center', autoSize: 'shrink' }),
    rp: image([136, -6, 30, 30], marks.badge, {}, { visible: false, touchable: false }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: ON_OFF },
);

/** One currency of the bar. */
const currency = component([178, 60], {
  bg: image(bleed([20, 11, 140, 38]), panels.plain),
  icon_loader: loader([0, 6, 48, 48], { fit: 'scale' }),
  amount_txt: text([46, 10, 84, 40], '', { ...styles.number, align: 'center', autoSize: 'shrink' }),
  btn_tiaozhuan: nest([124, 0, 60, 60], 'ui://common/btn_more', controls.btn_more),
});

const currencyBar = component([560, 60], {
  xian_L: loader([0, 46, 560, 16], { fit: 'scaleFree' }),
  huobi_list: list([4, 0, 552, 60], { item: 'currency', layout: 'row', columnGap: 8, align: 'right' }),
});

const subTab = component(
  [150, 52],
  {
    plate: image(bleed([0, 0, 150, 52]), tabs.top, {}, up),
    plate_on: image(bleed([0, 0, 150, 52]), tabs.topOn, {}, selected),
    title: text(
      [8, 0, 134, 52],
      '',
      { ...tabText, size: 21, color: '#c8d4f6', stroke: '#10162e', strokeWidth: 4 },
      { states: { button: { selected: { color: '#fffbe6' } } } },
    ),
    rp: image([126, -6, 30, 30], marks.badge, {}, { visible: false, touchable: false }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: ON_OFF },
);
const subTabs = component([1084, 56], {
  n2: list([0, 0, 1084, 56], { item: 'subTab', layout: 'row', columnGap: 6, selection: 'single' }),
});

const tabNames = ['lanmu0', 'lanmu1', 'lanmu2', 'lanmu3', 'lanmu4', 'lanmu5', 'lanmu6', 'lanmu7'] as const;
const tabColumn = Object.fromEntries(
  tabNames.map((name, i) => [
    name,
    nest([6, 96 + i * 76, 168, 70], 'ui://common/lanmu', lanmu, {
      group: 'group_lanmu',
      selects: ['c1', i],
      relate: ['middle'],
    }),
  ]),
) as Record<(typeof tabNames)[number], ReturnType<typeof nest<typeof lanmu>>>;

/** Comes in from the edges. */
const arrive: TransitionStep[] = [
  { target: 'top', at: 0, ms: 220, prop: 'y', from: -96, to: 0, ease: 'quadOut' },
  ...tabNames.map(
    (target, i) => ({ target, at: 40 + i * 24, ms: 200, prop: 'x', from: -180, to: 6, ease: 'quadOut' }) as const,
  ),
  { target: 'view_layer', at: 60, ms: 220, prop: 'alpha', from: 0, to: 1 },
];

const top = {
  top: image([0, 0, 1280, 96], topBar, {}, { relate: ['width'] }),
};

const windowA = component(
  [1280, 720],
  {
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, FILL),
    img_z: loader([0, 76, 190, 644], { fit: 'scaleFree' }, { relate: ['height'], touchable: false }),
    group_lanmu: group(),
    ...tabColumn,
    view_layer: nest(PAGE, 'ui://common/empty', undefined, AREA),
    n48: nest([184, 88, 1084, 56], 'ui://common/subTabs', subTabs, {
      visible: false,
      relate: ['center', 'middle'],
    }),
    ...top,
    viewIcon: loader([20, 6, 60, 60], { fit: 'scale' }),
    // Windows write their names at 24 and 18, which is small for a headline.
    txt_bt: richLabel([88, 3, 156, 38], '', 'headline', { strokeWidth: 3, autoSize: 'shrink' }, { scale: 1.66 }),
    btn_explain: roundButton(352, 8, 'help'),
    com_currency: nest([630, 8, 560, 60], 'ui://common/currencyBar', currencyBar, { relate: ['right'] }),
    btn_back: roundButton(1206, 8, 'back', { relate: ['right'] }),
  },
  { controllers: { c1: ['0', '1', '2', '3', '4', '5', '6', '7'] }, transitions: { t0: { steps: arrive } } },
);

/** An entry of the picture tabs: `n4` selected, `n5` not. */
const pictureTab = component(
  [216, 84],
  {
    n5: loader([0, 0, 216, 84], { fit: 'scaleFree' }, up),
    n4: loader([0, 0, 216, 84], { fit: 'scaleFree' }, selected),
    title: text([70, 8, 126, 66], '', { ...tabText, color: '#fffbe6', stroke: '#10162e', strokeWidth: 4 }),
    rp: image([188, -4, 30, 30], marks.badge, {}, { visible: false, touchable: false }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: ON_OFF },
);

const windowC = component([1280, 720], {
  bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, FILL),
  bg_dk: loader([0, 76, 228, 644], { fit: 'scaleFree' }, { relate: ['height'], touchable: false }),
  view_layer: nest(PAGE_C, 'ui://common/empty', undefined, AREA),
  caidan: list(
    [6, 92, 216, 604],
    { item: 'pictureTab', lineGap: 6, scroll: 'vertical', selection: 'single' },
    { relate: ['middle'] },
  ),
  ...top,
  title: loader([20, 8, 60, 60], { fit: 'scale', align: 'left' }),
  caption: text([88, 8, 300, 60], '福利', { ...styles.headline, autoSize: 'shrink' }),
  btn_back: roundButton(1206, 8, 'back', { relate: ['right'] }),
});

/** The frame of smaller full-screen windows: a background, a title and a button to close. */
const window3 = component([1280, 720], {
  n0: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, FILL),
  ...top,
  title: label([40, 4, 600, 64], '', 'headline'),
  btn_close: roundButton(1206, 8, 'close', { relate: ['right'] }),
});

export const frames = { lanmu, currency, currencyBar, subTab, subTabs, windowA, pictureTab, windowC, window3 };

const whole = [0, 0, 1280, 720] as const;
/** Title tabs at the left, currency bar, sub-tabs; for windows on `GameWin`. */
export const frameA = () => nest(whole, 'ui://common/windowA', windowA, FILL);
/** Picture tabs at the left; for windows on `NewWindowC`. */
export const frameC = () => nest(whole, 'ui://common/windowC', windowC, FILL);
/** A title and a button to close; for windows on `GameWindowC`, as their child `bg3`. */
export const frame3 = () => nest(whole, 'ui://common/window3', window3, FILL);
