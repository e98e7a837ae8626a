/*
 * Lays out the screens, rows and dialogs of the autumn festival and joins them in one package.
 * `guoqing_ui` is the frame: it holds the tabs, the currencies and an empty page area, while the
 * `lanmu` entries are screens of their own. Lists name their items by a string, so a row such as
 * `claimRow` has to be registered in the package under that key. Nested parts are given twice, as
 * the name that is looked up and as the component that supplies the type. The pictures come from
 * the re-exported `skins`.
 */
import * as kit from '#content/ui/kit';
import { chargeStep, dailyGift, giftPlate, packCard } from '#content/ui/kit/activities/recharge';
import { dayCell, dayList, lastDayCell, signInTexts } from '#content/ui/kit/activities/signIn';
import { frames } from '#content/ui/kit/frames';
import { component, definePackage, image, list, loader, nest, text } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import {
  autumnParts,
  cards,
  centred,
  forge,
  ground,
  heading,
  jigsaw,
  passive,
  pictureButton,
  stamina,
  stamps,
} from './guoqinghuodong/parts';
import { SIGNS } from './guoqinghuodong/signs';

export { skins } from './guoqinghuodong/art';

/** The autumn festival: nine small games and stalls around one table. */

const { button, cell, cellList, check, field, label, panel, popup, roundButton, screen } = kit;
const WHOLE: Rect = [0, 0, 1280, 720];
/**
 * `as const` keeps the literal words; without it the array would widen to plain strings and lose
 * the exact names of the relations.
 */
const FILL = { relate: ['width', 'height'] } as const;

/**
 * The two pictures share one rectangle and each shows on one page of the controller, so a tab
 * changes its look without moving. As a radio button it stays selected until another one of its
 * group is chosen. The title ends at 178 of the 202 pixels of the picture.
 */
const tab = component(
  [208, 60],
  {
    off: image([0, 0, 202, 57], kit.picture(SIGNS.tab), {}, { pages: { button: ['up'] } }),
    on: image([0, 0, 202, 57], kit.picture(SIGNS.tabOn), {}, { pages: { button: ['selected'] } }),
    title: text(
      [6, 0, 172, 56],
      '',
      {
        size: 21,
        bold: true,
        color: '#ffe3c4',
        stroke: '#2a0c1c',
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

/** What stands on the table beside the bowl: a picture with its name. */
const tableThing = component(
  [156, 150],
  {
    picture: loader([8, 0, 140, 112], { fit: 'scale' }, passive),
    plate: panel([4, 104, 148, 42], 'plain', passive),
    title: label([12, 105, 132, 40], '', 'gold', { size: 21, ...centred }),
  },
  { extension: 'button', button: { downScale: 0.94 } },
);

/**
 * The figure spans x 180 to 540 and the bowl begins at 430, so they overlap by 110 pixels; the
 * bowl is listed later and lies in front. The three things at the right share one component and
 * differ in their titles. They stand 172 apart, which leaves 22 pixels between boxes of 150.
 */
const dice = screen({
  bg: ground,
  heading: heading('月盈锦鲤'),
  figure: loader([180, 120, 360, 600], { fit: 'scale' }, passive),
  bowl: loader([430, 128, 560, 430], { fit: 'scale' }, passive),
  plate: panel([480, 92, 460, 56], 'plain'),
  points: label([500, 94, 420, 52], '', 'gold', { size: 26, ...centred }),
  times: label([500, 566, 420, 38], '', 'name', { size: 22, ...centred }),
  btn_throw: nest([590, 612, 240, 84], 'pictureButton', pictureButton, { title: '投掷' }),
  btn_rewards: nest([1092, 96, 156, 150], 'tableThing', tableThing, { title: '积分奖励' }),
  btn_share: nest([1092, 268, 156, 150], 'tableThing', tableThing, { title: '好友助力' }),
  btn_rules: nest([1092, 440, 156, 150], 'tableThing', tableThing, { title: '玩法规则' }),
  help: label([950, 650, 316, 40], '', 'name', { size: 19, align: 'right', autoSize: 'shrink' }),
});

/**
 * The last day stands outside the list, which ends at x 978, while its own cell begins at 1006.
 * The options of `lastDayCell` here repeat those of the `lastDay` entry in the package; if one
 * changes alone, the type of this nested part no longer describes the component that is looked up.
 */
const signIn = component([1280, 720], {
  bg: ground,
  board: loader([234, 86, 1036, 620], { fit: 'scaleFree' }, passive),
  heading: heading('十四日签到'),
  ...signInTexts(262, 112, 720),
  days: dayList([258, 164, 720, 526]),
  last: nest([1006, 150, 236, 420], 'lastDay', lastDayCell({ whole: true, glow: [-5, -7] })),
});

/**
 * Everything on the paper is centred on x 1036: the caption (850 + 186), the line (876 + 160), the
 * cells (850 + 186) and the button (916 + 120). Moving the board means moving them all. The reward
 * list centres its cells, so a short row stays on that axis too. `lights` and `glow` are empty
 * parts without size that mark a point for effects.
 */
const supplies = screen({
  bg: ground,
  heading: heading('金秋补给'),
  /** Lights over the table. */
  lights: nest([300, 150, 0, 0], 'ui://common/empty', undefined, passive),
  basket: loader([280, 120, 520, 500], { fit: 'scale' }, passive),
  glow: nest([340, 190, 0, 0], 'ui://common/empty', undefined, passive),
  board: panel([826, 176, 420, 400], 'paper'),
  caption: label([850, 200, 372, 44], '今日份的秋收', 'paperTitle', centred),
  line: kit.divider([876, 250, 320]),
  rewards: cellList([850, 288, 372, 124], 'itemNew', { scroll: 'none', align: 'center', columnGap: 12 }),
  btn_get: nest([916, 458, 240, 84], 'pictureButton', pictureButton),
  hint: label([280, 644, 960, 44], '丰收的人家每天都会留出一份', 'name', { size: 20, ...centred }),
});

/**
 * Three columns with two gaps of 12 leave (1016 - 24) / 3, about 330 pixels, for each pack.
 */
const packs = screen({
  bg: ground,
  heading: heading('玉兔礼包'),
  packs: list([252, 92, 1016, 612], {
    item: 'pack',
    layout: 'flowRow',
    columns: 3,
    lineGap: 8,
    columnGap: 12,
    selection: 'none',
  }),
});

/**
 * The text of the banner is inset by 36 pixels on both sides: 376 + 36 = 412, and 620 - 72 = 548.
 * The spread of `giftPlate` adds its own children to this screen, so their names must not be used
 * again here.
 */
const charges = screen({
  bg: ground,
  heading: heading('金秋连充'),
  lantern: loader([246, 86, 128, 128], { fit: 'scale' }, passive),
  banner: loader([376, 106, 620, 84], { fit: 'scaleFree' }, passive),
  bannerText: label([412, 112, 548, 72], '每天充值一次，点亮一盏灯', 'title', { size: 27, ...centred }),
  ...giftPlate([1016, 86]),
  steps: list([252, 222, 1010, 484], { item: 'step', lineGap: 6, selection: 'none' }),
});

/** A row of the lists of tasks and of rewards for points. */
const claimRow = component([820, 112], {
  ground: loader([0, 0, 816, 106], { fit: 'scaleFree' }, passive),
  text: label([26, 10, 330, 42], '', 'title', { size: 22, autoSize: 'shrink' }),
  progress: label([26, 56, 330, 36], '', 'name', { size: 19, autoSize: 'shrink' }),
  rewards: cellList([364, 10, 264, 84], 'itemNew_84', { layout: 'row', scroll: 'none', align: 'center' }),
  btn_claim: button([640, 23, 152, 60], '领取'),
});

/**
 * Serves both tasks and rewards for points, so the note is left empty. The list is 822 wide for
 * rows of 820, and its 440 pixels show not quite four rows of 112.
 */
const claimList = screen({
  ...popup([900, 580], '奖励'),
  banner: loader([226, 112, 828, 64], { fit: 'scaleFree' }, passive),
  note: label([280, 116, 720, 54], '', 'name', { size: 21, ...centred }),
  rows: list([230, 186, 822, 440], { item: 'claimRow', selection: 'none' }),
});

/**
 * Shows one throw and its score. Six pips of 50 with five gaps of 6 need 330 of the list's 350
 * pixels; scrolling is off, so larger pips or gaps would soon run past the end.
 */
const scoreRow = component([760, 82], {
  ground: loader([0, 0, 756, 78], { fit: 'scaleFree' }, passive),
  name: label([24, 14, 240, 50], '', 'title', { size: 23, autoSize: 'shrink' }),
  score: label([268, 14, 100, 50], '', 'gold', { size: 24, ...centred }),
  dice: list([390, 14, 350, 52], { item: 'pip', layout: 'row', columnGap: 6, scroll: 'none', selection: 'none' }),
});
/**
 * One die of a `scoreRow`. Its size enters the sum for that list's width.
 */
const pip = component([50, 50], { face: loader([0, 0, 50, 50], { fit: 'scale' }, passive) });

/**
 * The rows are a little narrower than their list, 760 against 762. At a height of 82 between five
 * and six of them are visible at once.
 */
const rules = screen({
  ...popup([840, 600], '玩法规则'),
  banner: loader([260, 100, 760, 66], { fit: 'scaleFree' }, passive),
  note: label([290, 104, 700, 58], '六颗骰子一起掷出，点数越整齐，积分越高', 'name', { size: 20, ...centred }),
  rows: list([262, 174, 762, 460], { item: 'scoreRow', selection: 'none' }),
});

/** The same bowl from nearby; it hides the one on the table. */
const thrown = screen({
  mask: kit.shade(),
  bowl: loader([390, 100, 640, 490], { fit: 'scale' }),
  // The dice stand 60 pixels apart.
  dice: nest([500, 324, 0, 0], 'ui://common/empty', undefined, { ...passive, scale: 1.4 }),
  plate: panel([530, 566, 360, 62], 'plain'),
  result: label([550, 568, 320, 58], '', 'gold', { size: 30, ...centred }),
  btn_close: roundButton(1000, 110, 'close'),
});

/**
 * The field accepts digits alone and at most 12 of them, so what is typed is still a string and
 * may be empty. The two buttons span x 430 to 850 and are centred on 640, the middle of the page.
 */
const help = screen({
  ...popup([680, 450], '好友助力'),
  uid: label([340, 176, 600, 44], '', 'paperTitle', centred),
  shares: label([340, 228, 600, 38], '', 'paper', centred),
  gains: label([340, 266, 600, 38], '', 'paper', centred),
  prompt: label([400, 320, 480, 36], '输入好友的UID，为他送上一次投掷', 'paperHint', { size: 19, ...centred }),
  ...field(
    'friend',
    [430, 362, 420, 60],
    { prompt: 'UID', maxLength: 12, restrict: '0-9', keyboard: 'number' },
    'paper',
  ),
  btn_help: button([430, 454, 200, 72], '助力'),
  btn_link: button([650, 454, 200, 72], '寻找好友', 'blue'),
});

/**
 * The address is left empty here and lies on its own inset plate, 16 pixels in from both ends.
 */
const link = screen({
  ...popup([680, 350], '玩家社区'),
  picture: loader([330, 214, 180, 180], { fit: 'scale' }, passive),
  text: label([530, 222, 400, 76], '复制链接至浏览器搜索即可进入', 'paper', { wrap: true, autoSize: 'shrink' }),
  plate: panel([530, 304, 400, 64], 'paperInset'),
  address: label([546, 306, 368, 60], '', 'paper', { size: 20, ...centred }),
  btn_copy: button([540, 422, 200, 72], '复制链接'),
});

/**
 * The cell fills the whole item, so the list's gaps are the real distances between prizes.
 */
const poolPrize = component([110, 110], { item: cell([0, 0, 110, 110], 'itemNew', passive) });
/**
 * The upper list offers the pool and the lower one holds the grand prizes picked for the layer.
 * Five prizes fit across, since 5 × 110 + 4 × 12 = 598 while a sixth would need 720 of the 680
 * pixels. Two lines take 232 of the 262 pixels in height, so ten prizes are visible together.
 */
const chooser = screen({
  ...popup([800, 540], '选择奖励'),
  ground: loader([268, 128, 744, 310], { fit: 'scaleFree' }, passive),
  pool: list([300, 152, 680, 262], {
    item: 'poolPrize',
    layout: 'flowRow',
    lineGap: 12,
    columnGap: 12,
    align: 'center',
    valign: 'middle',
    selection: 'none',
  }),
  caption: label([290, 462, 250, 84], '藏在这一层的大奖：', 'paperTitle', { size: 22, wrap: true, autoSize: 'shrink' }),
  slots: list([560, 462, 400, 88], {
    item: 'prizeSlot',
    layout: 'row',
    columnGap: 18,
    scroll: 'none',
    selection: 'none',
  }),
  btn_ok: button([540, 558, 200, 60], '确定'),
});

/**
 * Gives two dialogs the same pair of buttons under the same names. Only the height differs,
 * because the dialogs are not equally tall. The pair spans 410 to 870 and so is centred on x 640.
 * It returns plain children that have to be spread into a screen.
 */
const question = (y: number) => ({
  btn_cancel: button([410, y, 210, 72], '取消', 'blue'),
  btn_ok: button([660, y, 210, 72], '确定'),
});
/**
 * The check box lies on a plate that begins 8 pixels to its left and is listed first, so that it
 * stays behind the box.
 */
const nextLayer = screen({
  ...popup([680, 420], '消除传送门'),
  picture: loader([336, 176, 170, 170], { fit: 'scale' }, passive),
  text: label([526, 176, 400, 150], '以当前选择的大奖开启新的一层，未翻开的卡牌将被收回。', 'paper', {
    wrap: true,
    autoSize: 'shrink',
  }),
  silentPlate: panel([518, 352, 300, 60], 'plain'),
  silent: check([526, 352, 290, 60], '不再提示'),
  ...question(444),
});

/**
 * Unlike the question about the next layer, this one has no fixed text; the text must be set
 * before the dialog is shown.
 */
const passQuestion = screen({
  ...popup([680, 350], '任务直通'),
  picture: loader([336, 218, 170, 170], { fit: 'scale' }, passive),
  text: label([526, 218, 400, 160], '', 'paper', { wrap: true, autoSize: 'shrink' }),
  ...question(422),
});

/**
 * The shared parts are spread first, so an entry below with the same key would replace one of
 * them. In `guoqing_ui` the order is the order of drawing: the page area comes right after the
 * ground, and the rail, tabs, currencies and back button lie over whatever page is put there. The
 * rail starts at -400 and is 626 wide, so on a page of 1280 its right edge is at 226, just beyond
 * the tabs, which end at 222.
 */
const guoqinghuodong = definePackage('guoqinghuodong', {
  ...autumnParts,
  tab,
  tableThing,
  day: dayCell({ glow: [-10, -25] }),
  lastDay: lastDayCell({ whole: true, glow: [-5, -7] }),
  pack: packCard,
  step: chargeStep,
  dailyGift,
  claimRow,
  scoreRow,
  pip,
  poolPrize,
  lanmu1: jigsaw('秋日拼图'),
  lanmu1_ty: passQuestion,
  lanmu2: forge('神谕锻造'),
  lanmu3: dice,
  lanmu3_gz: rules,
  lanmu3_ty: thrown,
  lanmu3_share: help,
  taptap_ty: link,
  lanmu4: signIn,
  lanmu5: stamina('逐桂挑战'),
  lanmu6: supplies,
  lanmu7: stamps('月宝寻踪'),
  lanmu8: cards('玉兔涂鸦', true),
  lanmu8_ty: claimList,
  lanmu8_ty1: chooser,
  lanmu8_ty2: nextLayer,
  lanmu9: packs,
  lanmu10: charges,
  guoqing_ui: screen(
    {
      bg: ground,
      pages: nest(WHOLE, 'ui://common/empty', undefined, FILL),
      // It reaches as far as the longest screen.
      rail: loader([-400, 0, 626, 720], { fit: 'scaleFree' }, { ...passive, relate: ['center', 'height'] }),
      tabs: list([10, 86, 212, 546], { item: 'tab', lineGap: 0, scroll: 'none' }),
      date: label([14, 636, 200, 52], '', 'hint', { ...centred, wrap: true, color: '#ffd9a8' }),
      currencies: nest([640, 12, 560, 60], 'ui://common/currencyBar', frames.currencyBar, {
        relate: ['right', 'top'],
      }),
      btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
    },
    { opaque: true },
  ),
});
export default guoqinghuodong;

declare module '@/engine/ui/view' {
  // Types alone: the key must equal the name given to `definePackage`, or typed lookups by package
  // name would miss it.
  interface UIPackages {
    guoqinghuodong: typeof guoqinghuodong;
  }
}
