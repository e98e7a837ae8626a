/*
 * Assembles the package of the activity window: its frame with the rail of tabs, the pages that it
 * can show, and the rows that their lists repeat. Pages and rows meet by name, because a list or a
 * nest refers to a key of the `definePackage` call at the end. Where one layout has several faces,
 * a controller with named pages decides which elements show, and code switches the controller
 * instead of single elements. The festival pages and the bounties are built in their own modules
 * and spread in here.
 */
import * as kit from '#content/ui/kit';
import { dayCell, dayList, lastDayCell, signInTexts } from '#content/ui/kit/activities/signIn';
import { marks, tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, definePackage, image, list, loader, nest, text } from '@/engine/ui/author';
import type { Rect, TextStyle } from '@/engine/ui/schema';

import { autumnParts, cards, forge, jigsaw, stamina, staminaTask, stamps } from '../autumn/guoqinghuodong/parts';
import { SIGNS } from './huodong_new/art';
import { action, actionAt, bountyPage, bountyParts, tracks } from './huodong_new/bounties';

export { skins } from './huodong_new/art';

/** The activities that the server switches on. Pages are as large as the stage; their content keeps to [240, 16, 1028, 690]. */

const { button, cellList, label, panel, popup, richLabel, roundButton, screen } = kit;
const WHOLE: Rect = [0, 0, 1280, 720];
const FILL = { relate: ['width', 'height'] } as const;
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Ties an element to one page of the `button` controller. With `selected` it makes the two plates
 * of a tab exclude each other.
 */
const up = { pages: { button: ['up'] } };
const selected = { pages: { button: ['selected'] } };

/**
 * `FILL` makes it follow the stage when that is larger than 1280 by 720, so no edge stays bare.
 */
const ground = loader(WHOLE, { fit: 'scaleNoBorder' }, { ...FILL, ...passive });
/**
 * Larger and wider than the heading of the autumn pages, which keep their own; a change here does
 * not reach them.
 */
const heading = (value: string, more: TextStyle = {}) =>
  label([252, 18, 560, 60], value, 'headline', { size: 40, autoSize: 'shrink', ...more });
const timeAt = (rect: Rect, more: TextStyle = {}) => label(rect, '', 'name', { size: 20, autoSize: 'shrink', ...more });

const TAB: Rect = [0, 0, 200, 62];
/**
 * The controller's pages have to be named as in `up` and `selected`, because the plates and the
 * title's second colour hang on those names. The text keeps to one line and shrinks, so a long
 * name does not break the tab.
 */
const tab = component(
  [204, 64],
  {
    off: image(bleed(TAB), tabPlates.side, {}, up),
    on: image(bleed(TAB), tabPlates.sideOn, {}, selected),
    title: text(
      [12, 0, 164, 60],
      '',
      {
        size: 22,
        bold: true,
        color: '#c8d4f6',
        stroke: '#10162e',
        strokeWidth: 4,
        valign: 'middle',
        keepsLine: true,
        ...centred,
      },
      { states: { button: { selected: { color: '#fffbe6' } } } },
    ),
  },
  { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * The garland comes before the heading, so the words lie over the pennants. `lastDay` is built
 * twice, here and in the package, with the same glow offset of [5, 40]; change both together.
 */
const signIn = component([1280, 720], {
  board: loader([234, 86, 1036, 620], {}, passive),
  garland: loader([520, 62, 420, 96], {}, passive),
  heading: heading('十四日庆典'),
  ...signInTexts(262, 152, 720),
  days: dayList([258, 200, 720, 492]),
  last: nest([1006, 176, 236, 420], 'lastDay', lastDayCell({ glow: [5, 40] })),
  hint: label([996, 612, 256, 72], '每天登录，花车就多走一步', 'hint', { ...centred, wrap: true }),
});

/**
 * The words stay at the left, from 258 to 718, where the announcement pictures are darkened for
 * them.
 */
const poster = screen({
  bg: ground,
  title: label([258, 150, 460, 76], '', 'headline', { size: 52, autoSize: 'shrink' }),
  line: kit.divider([258, 236, 380]),
  text: label([258, 262, 420, 190], '', 'name', { size: 24, valign: 'top', wrap: true, autoSize: 'shrink' }),
  plate: panel([252, 486, 400, 56], 'plain'),
  time: timeAt([270, 486, 364, 56], { align: 'center', size: 22 }),
});

/**
 * The item covers the same square as the empty frame and the plus, and comes after them, so a
 * chosen reward hides both. The sign for changing it sticks out over the top right corner.
 */
const slot = component([88, 88], {
  empty: image([2, 2, 84, 84], marks.chosen, {}, passive),
  plus: text([2, 0, 84, 84], '+', { size: 46, bold: true, color: '#ffe08a', align: 'center', valign: 'middle' }),
  item: nest([2, 2, 84, 84], 'ui://common/itemNew_84', undefined, passive),
  change: image([60, -4, 30, 30], kit.picture(SIGNS.change), {}, passive),
});

/**
 * As large as the awning picture, 196 by 500. Four slots fit without scrolling: 2 * 88 + 8 = 184
 * of 186 across and 2 * 88 + 10 = 186 of 200 down. Five packs fill the list of the page, 5 * 196 +
 * 4 * 9 = 1016 of 1018.
 */
const pack = component([196, 500], {
  ground: loader([0, 0, 196, 500], {}, passive),
  name: label([12, 84, 172, 44], '', 'title', { size: 23, ...centred }),
  slots: list([5, 140, 186, 200], {
    item: 'slot',
    layout: 'flowRow',
    lineGap: 10,
    columnGap: 8,
    align: 'center',
    valign: 'middle',
    scroll: 'none',
    selection: 'none',
  }),
  limit: richLabel([10, 362, 176, 36], '', 'name', { size: 20, ...centred }),
  btn_take: actionAt(10, 414),
});

/**
 * Takes several pages, since the button of a step shows both while locked and while claimable.
 */
const state = (...pages: string[]) => ({ pages: { state: pages } });
/**
 * Button and stamp share one rectangle, but their pages do not overlap, so setting `state` swaps
 * one for the other. The page's list shows five whole rows, 5 * 118 = 590 of 592.
 */
const step = component(
  [1016, 118],
  {
    ground: loader([0, 0, 1016, 112], {}, passive),
    caption: richLabel([34, 16, 270, 80], '', 'title', { size: 26, wrap: true, autoSize: 'shrink' }),
    rewards: cellList([320, 14, 460, 84], 'itemNew_84', { layout: 'row', scroll: 'none' }),
    btn_get: nest([814, 26, 176, 60], 'action', action, state('locked', 'claimable')),
    stamp: label(
      [814, 26, 176, 60],
      '已领取',
      'title',
      { color: '#8ff0a4', stroke: '#07432b', ...centred },
      state('claimed'),
    ),
  },
  { controllers: { state: ['locked', 'claimable', 'claimed'] } },
);

const kind = (page: string) => ({ pages: { kind: [page] } });
/**
 * One screen for two kinds of offer; the background and the time carry no `kind` and show in both.
 * `heading` takes no page setting, so the title of the packs is spread and the setting added to
 * the copy.
 */
const offers = screen(
  {
    bg: ground,
    emblem: loader([246, 2, 100, 100], { fit: 'scale' }, { ...passive, ...kind('steps') }),
    ornament: loader([352, 78, 420, 20], {}, { ...passive, ...kind('steps') }),
    packsTitle: { ...heading('每日特惠'), ...kind('packs') },
    stepsTitle: label([356, 18, 460, 60], '连续充值', 'headline', { size: 40, autoSize: 'shrink' }, kind('steps')),
    time: timeAt([820, 24, 360, 48], { align: 'right' }),
    packs: list([246, 118, 1018, 510], { item: 'pack', layout: 'row', columnGap: 9, selection: 'none' }, kind('packs')),
    packsNote: label(
      [252, 644, 1000, 48],
      '为每个格子挑选喜欢的奖励，组成自己的特惠礼包',
      'name',
      {
        size: 20,
        ...centred,
      },
      kind('packs'),
    ),
    steps: list([246, 112, 1018, 592], { item: 'step', selection: 'none' }, kind('steps')),
  },
  { controllers: { kind: ['packs', 'steps'] } },
);

/**
 * The mark covers exactly the square of the item and comes after it, so it can frame the chosen
 * one.
 */
const choice = component([118, 118], {
  item: nest([4, 4, 110, 110], 'ui://common/itemNew', undefined, passive),
  mark: loader([4, 4, 110, 110], { fit: 'scaleFree' }, passive),
});
/**
 * Five choices fit side by side, 5 * 118 + 4 * 16 = 654 of 680. The picture behind the line, the
 * choices and the button are centred on the stage's x = 640.
 */
const chooser = screen({
  ...popup([760, 470], '请选择奖励'),
  panel: loader([288, 168, 704, 146], { fit: 'scaleFree' }, passive),
  line: richLabel([500, 206, 460, 70], '', 'title', { size: 30, ...centred }),
  choices: list([300, 334, 680, 128], {
    item: 'choice',
    layout: 'row',
    columnGap: 16,
    align: 'center',
    selection: 'none',
  }),
  btn_ok: button([530, 486, 220, 72], '确定'),
});

/**
 * Board, caption, divider, rewards and button share the middle line x = 1036; the chest's
 * rectangle has the size at which its picture is drawn.
 */
const gift = screen({
  bg: ground,
  heading: heading('每日补给'),
  time: timeAt([820, 24, 360, 48], { align: 'right' }),
  chest: loader([250, 140, 560, 440], {}, passive),
  board: panel([826, 172, 420, 400], 'ink'),
  caption: label([850, 196, 372, 44], '今天的份', 'title', centred),
  line: kit.divider([876, 246, 320]),
  rewards: cellList([866, 290, 340, 120], 'itemNew', { scroll: 'none', align: 'center', columnGap: 24 }),
  btn_get: button([916, 460, 240, 72], '点击领取'),
  hint: label([252, 610, 1000, 48], '厨房每天都会为冒险者留一份', 'name', { size: 20, ...centred }),
});

/**
 * Order matters among the keys: `staminaTask` stands after the spread of `autumnParts`, so the
 * variant without paper replaces the one from there. Put before it, it would be lost. The bounty
 * page gets the corner [0, 0], because here it fills the stage, and `tracks` supplies the
 * controller that its tabs switch. In the window, the rail shows 626 - 400 = 226 pixels on a stage
 * of normal width, which holds the tabs up to 222 and ends before the pages' content at 240.
 */
const huodong_new = definePackage('huodong_new', {
  tab,
  day: dayCell({ glow: [0, 35] }),
  lastDay: lastDayCell({ glow: [5, 40] }),
  slot,
  pack,
  step,
  choice,
  ...bountyParts,
  n_lanmu1: signIn,
  n_lanmu2: poster,
  n_lanmu3: offers,
  n_lanmu8: gift,
  huodong5: screen(
    {
      bg: ground,
      ...bountyPage([0, 0], {
        emblem: [240, 12, 80, 80],
        title: [[326, 18, 600, 60]],
        time: [[940, 24, 250, 48], { align: 'right' }],
      }),
    },
    tracks,
  ),
  libao3: chooser,
  // Pages of the autumn festival.
  ...autumnParts,
  staminaTask: staminaTask(false),
  lanmu1: jigsaw('满月拼图'),
  lanmu2: forge('名匠锻造'),
  lanmu5: stamina('逐桂挑战'),
  lanmu7: stamps('邮票交换'),
  lanmu8_1: cards('秋日刮刮乐', false),
  n_huodong_ui: screen(
    {
      bg: ground,
      pages: nest(WHOLE, 'ui://common/empty', undefined, FILL),
      // It reaches as far as the longest screen.
      rail: loader([-400, 0, 626, 720], { fit: 'scaleFree' }, { ...passive, relate: ['center', 'height'] }),
      // It ends above the tag with the player's id.
      tabs: list([10, 14, 212, 674], { item: 'tab' }),
      btn_close: roundButton(1206, 14, 'back', { relate: ['right', 'top'] }),
    },
    { opaque: true },
  ),
});
export default huodong_new;

/**
 * Adds the package to the engine's table of types, so view code gets its parts checked by name.
 * The key has to stay the same as the name given to `definePackage`.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    huodong_new: typeof huodong_new;
  }
}
