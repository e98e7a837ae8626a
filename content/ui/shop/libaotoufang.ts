/*
 * Assembles the gift-pack window from the components of three sibling modules and adds the shared
 * shell: side tabs, title, currency strip and coupon counter. The shell has an empty `content`
 * slot of 1280 by 720, the size the `lanmu` pages are drawn at. Components and skins are merged by
 * spreading, so a name used in two modules would silently keep just the later one.
 */
import { band, mark, tab as tabPlate } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { divider, label, panel, picture, roundButton, screen } from '../kit';
import { topBar } from '../kit/pictures';
import { bleed } from '../kit/shared';
import { packSkins } from './libaotoufang/art';
import { packComponents } from './libaotoufang/packs';
import { pactComponents, pactSkins } from './libaotoufang/pacts';
import { skinShopComponents, skinShopSkins } from './libaotoufang/skinShop';
import { CENTRED, INERT } from './shop/parts';

/**
 * Passed as options where the helper takes them; `divider` is given just a rectangle here, so for
 * `line` the relation is spread over its result instead.
 */
const LEFT = { relate: ['left'] } as const;
const RIGHT = { relate: ['right'] } as const;
const FILL = { relate: ['width', 'height'] } as const;

/**
 * One argument chooses both the drawing and the controller page it belongs to, so the two cannot
 * drift apart.
 */
const plate = (page: 'up' | 'selected') =>
  image(bleed([0, 8, 186, 70]), picture(tabPlate('side', page === 'selected')), {}, { pages: { button: [page] } });

/**
 * The controller's page names have to match those given to `plate`. The tab list does not scroll
 * and holds six: 6 * 80 + 5 * 2 = 490 of 520, while a seventh would need 572.
 */
const tab = component(
  [190, 80],
  { off: plate('up'), on: plate('selected'), title: label([10, 10, 150, 66], '', 'name', { ...CENTRED, size: 24 }) },
  { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * Width of one currency's share of the strip. Icons, amounts and buttons are offset from multiples
 * of it, so `coin(2, ...)` starts at 2 * 190 + 4 = 384.
 */
const WELL = 190;
const coin = (well: number, shape: string, tones: keyof typeof RAMPS) =>
  image([well * WELL + 4, 8, 44, 44], picture(mark(shape, 44, RAMPS[tones])));
const amount = (well: number) => label([well * WELL + 48, 12, 84, 36], '', 'number', CENTRED);

/**
 * `ingot` has no button after it, so its label is 120 wide instead of the 84 that `amount` allows.
 */
const huobi = component([3 * WELL, 60], {
  bg: loader([0, 0, 3 * WELL, 60], { fit: 'scaleFree' }),
  goldIcon: coin(0, 'two-coins', 'gold'),
  gold: amount(0),
  btn_shop: roundButton(130, 0, 'plus'),
  ingotIcon: coin(1, 'floating-crystal', 'aqua'),
  ingot: label([WELL + 48, 12, 120, 36], '', 'number', CENTRED),
  tiliIcon: coin(2, 'lightning-trio', 'amber'),
  tili: amount(2),
  btn_tili: roundButton(2 * WELL + 130, 0, 'plus'),
});

/**
 * `coupon_icon` covers 466 to 514 in the window and overlaps this panel, which starts at 486. The
 * number therefore begins at 30, or 516 in the window, just past the icon.
 */
const coupon = component([130, 60], {
  bg: panel([0, 11, 124, 38], 'plain'),
  num: label([30, 12, 86, 36], '', 'number', CENTRED),
});

/** The gift-pack window. Its pages are as large as the stage and keep to [200, 92, 1068, 616]. */
const libaotoufang = definePackage('libaotoufang', {
  ...packComponents,
  ...pactComponents,
  ...skinShopComponents,
  tab,
  huobi,
  coupon,
  libaotoufang_ui: screen({
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, FILL),
    content: nest([0, 0, 1280, 720], 'ui://common/empty', undefined, { relate: ['width', 'middle'] }),
    tabs: list([4, 90, 194, 520], { item: 'tab', scroll: 'none', lineGap: 2 }, { relate: ['left', 'middle'] }),
    top: image([0, 0, 1280, 96], topBar, {}, { relate: ['width'], ...INERT }),
    plate: image([0, 8, 300, 56], picture(band(300, 56, '#7a4c17', 0.5)), {}, LEFT),
    emblem: image([22, 10, 52, 52], picture(mark('present', 52, RAMPS.ruby, RAMPS.gold)), {}, LEFT),
    title: label([88, 6, 200, 52], '物资', 'headline', { autoSize: 'shrink' }, LEFT),
    line: { ...divider([70, 56, 180]), ...LEFT },
    light1: nest([48, 40, 10, 10], 'ui://common/empty', undefined, { ...LEFT, ...INERT }),
    light2: nest([100, 620, 10, 10], 'ui://common/empty', undefined, { ...LEFT, ...INERT }),
    coupon: nest([486, 8, 130, 60], 'coupon', coupon, RIGHT),
    coupon_icon: loader([466, 14, 48, 48], {}, RIGHT),
    huobi: nest([622, 8, 3 * WELL, 60], 'huobi', huobi, RIGHT),
    btn_back: roundButton(1206, 8, 'back', RIGHT),
  }),
});
export default libaotoufang;

export const skins = {
  ...packSkins,
  ...pactSkins,
  ...skinShopSkins,
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    libaotoufang: typeof libaotoufang;
  }
}
