/*
 * Lays out the screen where blessings are offered and the bag that holds items and carried
 * blessings. One face, sized by CARD, is spread into both the offered and the carried card, so a
 * change to it shows in both. Smaller parts are nested or listed by the names they get in
 * blessingParts. The two bag pages share one rectangle, and the tabs above them are radio buttons.
 */
import { chosen } from '#content/art/controls';
import {
  button,
  cellList,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import { CARD } from './sizes';

/** Blessings on offer, and the bag with those that are carried. */

const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
const [W, H] = CARD;

/** A line for each bonus of a suit. */
const suitTier = component([W - 44, 26], {
  mark: loader([0, 2, 22, 22], {}, passive),
  text: richLabel([26, 0, W - 70, 26], '', 'body', { size: 18, color: '#ffffff', autoSize: 'height', valign: 'top' }),
});
/**
 * The ground follows the size of the block but the list of lines does not. A block made higher for
 * more tiers needs its list resized too, to 22 less than the block, as 60 and 38 are here.
 */
const suitBlock = component([W - 24, 60], {
  ground: panel([0, 0, W - 24, 60], 'inset', { relate: ['width', 'height'] }),
  lines: list([10, 11, W - 44, 38], { item: 'suitTier', lineGap: 0, scroll: 'none', selection: 'none' }, passive),
});

/**
 * Quality and icon share a middle at y 72 (20 + 52 and 36 + 36). The explanation grows downward
 * from 166 while suit is placed at 210, so a text higher than 44 needs suit moved down.
 */
const face = {
  frame: loader([0, 0, W, H], { fit: 'scaleFree' }, passive),
  quality: loader([(W - 104) / 2, 20, 104, 104], {}, passive),
  icon: loader([(W - 72) / 2, 36, 72, 72], {}, passive),
  prefix: label([12, 12, 76, 32], '', 'gold', { size: 18, ...ONE_LINE }),
  name: label([14, 126, W - 28, 38], '', 'title', { ...CENTRED, size: 24 }),
  explain: richLabel([22, 166, W - 44, 30], '', 'body', {
    size: 20,
    align: 'center',
    autoSize: 'height',
    valign: 'top',
  }),
  suit: nest([12, 210, W - 24, 60], 'suitBlock', suitBlock, passive),
};
/**
 * The chosen frame shows on the selected page and reaches 4 beyond the card on each side. The
 * offers list is H + 8 high with margins of 4 to leave room for it. The loaders of the face are
 * untouchable so that taps on them count for the card, which is the button.
 */
const offered = component(
  [W, H],
  {
    ...face,
    chosen: image([-4, -4, W + 8, H + 8], picture(chosen()), {}, { ...passive, pages: { button: ['selected'] } }),
  },
  {
    extension: 'button',
    button: { mode: 'radio', downScale: 0.98, sound: 'ui6' },
    controllers: { button: ['up', 'selected'] },
  },
);
/**
 * Unlike an offered card this is not a button and has no selected page; btn_drop in its corner is
 * what it adds to the face.
 */
const carried = component([W, H], { ...face, btn_drop: roundButton(W - 62, 4, 'close') });

const bagTab = component(
  [190, 56],
  {
    off: image(bleed([0, 0, 190, 56]), tabPlates.top, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 190, 56]), tabPlates.topOn, {}, { pages: { button: ['selected'] } }),
    title: label([10, 0, 170, 56], '', 'title', { size: 22, ...CENTRED }),
  },
  { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * Both pages are nested at 100, 154 in the bag, 22 in from either side of its 1124 wide board.
 * Neither starts hidden, so whoever opens the bag has to show one and hide the other.
 */
const PAGE = [1080, 520] as const;
const FILL = { relate: ['width', 'height'] } as const;
const items = component(PAGE, {
  well: panel([0, 0, ...PAGE], 'inset', FILL),
  list: cellList(
    [24, 22, PAGE[0] - 48, PAGE[1] - 44],
    'itemNew',
    { lineGap: 16, columnGap: 20, selection: 'none' },
    FILL,
  ),
  empty: label([240, 230, 600, 40], '背包是空的', 'hint', { ...CENTRED, size: 22 }),
});
const blessings = component(PAGE, {
  well: panel([0, 0, ...PAGE], 'inset', FILL),
  list: list(
    [16, 18, PAGE[0] - 32, PAGE[1] - 36],
    {
      item: 'carriedBlessing',
      layout: 'row',
      columnGap: 14,
      align: 'center',
      valign: 'middle',
      scroll: 'horizontal',
      selection: 'none',
    },
    FILL,
  ),
  empty: label([240, 230, 600, 40], '尚未获得黄昏赐福', 'hint', { ...CENTRED, size: 22 }, { relate: ['center'] }),
});

export const blessingParts = {
  suitTier,
  suitBlock,
  offeredBlessing: offered,
  carriedBlessing: carried,
  dafuweng_zf_ty: screen({
    mask: shade(),
    light: loader([140, -40, 1000, 700], { fit: 'scaleFree' }, passive),
    title: label([440, 18, 400, 60], '黄昏赐福', 'headline', { ...CENTRED, size: 38 }),
    carried: richLabel([400, 80, 480, 36], '', 'body', { ...CENTRED, size: 22 }),
    offers: list([196, 126, 888, H + 8], {
      item: 'offeredBlessing',
      layout: 'row',
      columnGap: 30,
      align: 'center',
      margin: [4, 4, 4, 4],
      scroll: 'horizontal',
    }),
    btn_bag: button([98, 634, 210, 68], '背包', 'dark'),
    btn_refresh: button([322, 634, 210, 68], '刷新', 'blue'),
    btn_giveUp: button([546, 634, 210, 68], '放弃', 'blue'),
    rewardPlate: panel([762, 646, 130, 44], 'plain'),
    rewardSign: label([768, 646, 20, 44], '+', 'number', { align: 'center' }),
    rewardIcon: loader([788, 650, 36, 36], {}, passive),
    rewardText: label([822, 646, 66, 44], '', 'number', { align: 'left', autoSize: 'shrink' }),
    btn_take: button([908, 634, 274, 72], '选择赐福'),
    btn_close: roundButton(1196, 22, 'close'),
  }),
  bagTab,
  dafuweng_bag1: items,
  dafuweng_bag2: blessings,
  dafuweng_bag_ty: screen({
    mask: shade(),
    floor: floor([78, 70, 1124, 622]),
    board: panel([78, 70, 1124, 622], 'ink'),
    ribbon: ribbon([440, 32, 400]),
    title: label([500, 42, 280, 48], '探险背包', 'title', CENTRED),
    tabs: list([104, 92, 400, 60], { item: 'bagTab', layout: 'row', columnGap: 6, scroll: 'none' }),
    items: nest([100, 154, ...PAGE], 'dafuweng_bag1', items),
    blessings: nest([100, 154, ...PAGE], 'dafuweng_bag2', blessings),
    btn_close: roundButton(1164, 46, 'close'),
  }),
};
