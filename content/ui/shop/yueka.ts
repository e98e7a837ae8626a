/*
 * Builds the window of the two monthly cards. One factory makes both panels, which differ in name,
 * and the window sets them side by side under a top bar. Inside a panel, three groups hold the
 * parts for a card on sale, held or about to end. The paintings and button faces are loaders, for
 * which the skins map supplies the art.
 */
import { mark } from '#content/art/controls';
import type { Mood } from '#content/art/moods';
import { RAMPS, type Ramp } from '#content/art/palette';
import { backdrop, card, presenter } from '#content/art/perks';
import { poster } from '#content/art/posters';
import { rect } from '#content/art/svg';
import { component, definePackage, group, image, list, nest } from '@/engine/ui/author';
import { button, label, panel, picture, roundButton, screen } from '../kit';
import { frames } from '../kit/frames';
import { topBar } from '../kit/pictures';
import { CENTRED, INERT, PRESSED } from './shop/parts';
import { art, rewards, SHRINK, wallpaper } from './shop/perkParts';

/**
 * Shared by the panel, its background loader and the painted art, so all three change together.
 */
const SIZE = [580, 596] as const;
const RIGHT = { relate: ['right'] } as const;
const LEFT = { relate: ['left'] } as const;
/**
 * Each name matches a group() child of the panel. The on-sale and held parts occupy the same area
 * from y 96 down, so showing both groups at once would overlap them.
 */
const [ON_SALE, HELD, ENDING] = [{ group: 'onSale' }, { group: 'held' }, { group: 'ending' }];

const privilege = component([340, 40], {
  dot: image([0, 8, 24, 24], picture(mark('cut-diamond', 24, RAMPS.aqua))),
  txt: label([32, 0, 308, 40], '', 'name', { ...SHRINK, size: 21 }),
});
const painting = component(SIZE, { art: art([0, 0, ...SIZE]) });
/**
 * The face is a loader rather than a fixed plate, which lets code give one button different
 * colours from the nbtn files.
 */
const action = component(
  [260, 72],
  { face: art([0, 0, 260, 72]), title: label([20, 8, 220, 54], '', 'title', CENTRED) },
  PRESSED,
);
const coupon = component([150, 60], {
  bg: panel([20, 11, 124, 38], 'plain'),
  icon: art([0, 6, 48, 48]),
  num: label([50, 12, 86, 36], '', 'number', CENTRED),
});

/**
 * btn_buy and btn_get lie on the same rectangle, so the later one covers the other when both are
 * visible. A reward row of three cells is 92 * 3 - 8 = 268 wide and ends at 302. The privilege
 * list is 124 high and holds three rows of 40 before it has to scroll.
 */
const cardPanel = (name: string) =>
  component(SIZE, {
    bg: nest([0, 0, ...SIZE], 'painting', painting),
    name: label([32, 24, 320, 64], name, 'headline', { ...SHRINK, size: 44 }),
    btn_guide: roundButton(500, 20, 'help'),
    ...{ onSale: group(), held: group(), ending: group() },
    atOnceTitle: label([34, 96, 300, 32], '购买立得', 'gold', SHRINK, ON_SALE),
    atOnce: rewards(34, 130, 3, 'left', ON_SALE),
    leftTitle: label([34, 96, 130, 32], '剩余时间', 'gold', SHRINK, HELD),
    left: label([34, 134, 220, 76], '', 'headline', { ...SHRINK, size: 56, color: '#8dffa0' }, HELD),
    endingSign: image([250, 150, 48, 48], picture(mark('hourglass', 48, RAMPS.ruby, RAMPS.gold)), {}, ENDING),
    endingText: label([170, 96, 170, 32], '即将到期', 'name', { ...SHRINK, color: '#ff8a6a' }, ENDING),
    dailyTitle: label([34, 226, 300, 32], '每日领取', 'gold', SHRINK),
    daily: rewards(34, 260, 3),
    privileges: list([34, 360, 340, 124], { item: 'privilege', scroll: 'vertical' }),
    btn_more: button([34, 502, 190, 60], '特权详情', 'blue'),
    btn_buy: nest([286, 496, 260, 72], 'action', action),
    btn_get: nest([286, 496, 260, 72], 'action', action),
  });
const [nyk, nyk2] = [cardPanel('普通月卡'), cardPanel('曙光祝福')];

/**
 * The panels span 48 to 628 and 652 to 1232, which leaves 24 between them and 48 at either side.
 * The coupon comes after the currency bar because it sits inside that bar's rectangle. Parts of
 * the top bar relate to the left or right edge and keep their distance from it when the window
 * widens.
 */
const monthCards = definePackage('yueka', {
  privilege,
  painting,
  action,
  coupon,
  nyk,
  nyk2,
  mainui: screen({
    bg: wallpaper(),
    nyk: nest([48, 100, ...SIZE], 'nyk', nyk),
    nyk2: nest([652, 100, ...SIZE], 'nyk2', nyk2),
    top: image([0, 0, 1280, 96], topBar, {}, { relate: ['width'], ...INERT }),
    title: label([40, 6, 250, 60], '月卡', 'headline', SHRINK, LEFT),
    btn_explain: roundButton(296, 8, 'help', LEFT),
    huobi: nest([630, 8, 560, 60], 'ui://common/currencyBar', frames.currencyBar, RIGHT),
    coupon: nest([850, 8, 150, 60], 'coupon', coupon, RIGHT),
    btn_close: roundButton(1206, 8, 'back', RIGHT),
  }),
});
export default monthCards;

/**
 * The presenter stands at 440, clear of the privilege list that ends at 374. The shade begins at y
 * 420 and reaches .85 at half of its 176 pixels, y 508, behind the lower buttons.
 */
const cardArt = (mood: Mood, character: number, tones: Ramp) =>
  poster(
    SIZE,
    { mood, seed: character },
    'left',
    (d) =>
      presenter(d, character, tones, 440, 50, 640) +
      rect(0, 420, 580, 176, 0, { fill: d.linear('0 #070b18 0, .5 #070b18 .85') }),
  );
/**
 * The fill runs from tones[1] to tones[3] and leaves out the first tone of the ramp.
 */
const face = (tones: Ramp) =>
  card(260, 72, tones, (d) =>
    rect(0, 0, 260, 72, 0, { fill: d.linear(`0 ${tones[1]}, .5 ${tones[2]}, 1 ${tones[3]}`) }),
  );

/**
 * Five ramps with two suffixes give ten button files. Both suffixes of a number get the same face,
 * and the order of the ramps fixes the numbers: the first, sapphire, is nbtn_1.
 */
export const skins = {
  'yueka/bg.jpg': backdrop({ mood: 'night', seed: 12, moon: [0.5, 0.25, 0.1], water: 0.75 }),
  'yueka/nbg3.png': cardArt('frost', 9, RAMPS.frost),
  'yueka/nbg4.png': cardArt('dawn', 38, RAMPS.gold),
  ...Object.fromEntries(
    [RAMPS.sapphire, RAMPS.amber, RAMPS.ruby, RAMPS.jade, RAMPS.ink].flatMap((tones, i) =>
      ['', '_cht'].map((variant) => [`yueka/nbtn_${i + 1}${variant}.png`, face(tones)]),
    ),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    yueka: typeof monthCards;
  }
}
