/*
 * Builds a window of welfare pages: sign-in, online rewards, recharge goals, rebates, gift codes
 * and an event poster. `main` holds just the frame and the column of doors at the right; the pages
 * are separate components of one common size, to be picked by name. Lists also refer to their
 * cards by name, so a renamed card has to be renamed in its list too. `skins` supplies pictures by
 * file name, many drawn at the exact size of a slot in the layout.
 */
import { band, divider, mark } from '#content/art/controls';
import { feature } from '#content/art/features';
import type { Mood } from '#content/art/moods';
import { RAMPS, type Ramp } from '#content/art/palette';
import { card, plaque, presenter } from '#content/art/perks';
import { emblem, poster } from '#content/art/posters';
import { heap } from '#content/art/stores';
import { component, definePackage, graph, image, list, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { button, cell, field, frameA, label, picture, screen } from '../kit';
import { CENTRED, INERT } from './shop/parts';
import { art, medallion, rewards, SHRINK } from './shop/perkParts';

/** The pages leave the right edge of the page area to the doors. */
const WIDTH = 970;
/**
 * The explicit `Rect` type keeps this a four-number tuple; without it TypeScript would infer
 * `number[]`. The two full-page posters in `skins` are drawn at this same 970 by 616.
 */
const WHOLE: Rect = [0, 0, WIDTH, 616];
/**
 * The `const` type parameter keeps the exact child names and literals in the result type, which a
 * plain parameter typed as the constraint would lose.
 */
const page = <const C extends Parameters<typeof component>[1]>(children: C) => component([1084, 616], children);

/**
 * Returns three children to be spread into a page, so a page that adds its own `banner`, `heading`
 * or `story` after the spread replaces the one from here. `character` picks the figure and also
 * seeds the scenery, so changing it changes both.
 */
const banner = (heading: string, story: string, mood: Mood, character: number, tones: Ramp) => ({
  banner: image(
    [0, 0, WIDTH, 160],
    picture(
      poster([WIDTH, 160], { mood, seed: character }, 'left', (d) => presenter(d, character, tones, 850, -24, 440)),
    ),
  ),
  heading: label([30, 16, 440, 56], heading, 'headline', { ...SHRINK, size: 40 }),
  story: label([32, 72, 660, 30], story, 'body', { ...SHRINK, size: 20 }),
});
/**
 * Ends at 202, just before the value from `figure` starts at 206. Both lie within the 160 height
 * of the banner.
 */
const figureTitle = (text: string) => label([32, 106, 170, 36], text, 'gold', SHRINK);
const figure = () => label([206, 104, 170, 40], '', 'title', { ...SHRINK, color: '#8dffa0' });
/**
 * The gap serves rows and columns alike. With a gap of 7, three cards of 318 take 3 * 318 + 2 * 7
 * = 968 of the 970 width, and five of 188 take 5 * 188 + 4 * 7 = 968 as well. Downward, two cards
 * of 220 take 447 of 448. A wider card or gap would drop one card from each row.
 */
const grid = (item: string, gap: number) =>
  list([0, 168, WIDTH, 448], {
    item,
    layout: 'flowRow',
    scroll: 'vertical',
    lineGap: gap,
    columnGap: gap,
    selection: 'none',
  });

const signed = component([96, 140], {
  veil: graph([3, 3, 90, 134], { shape: 'rect', color: 'rgba(4,6,16,0.6)', radius: 8 }),
  tick: image([18, 54, 60, 60], picture(mark('check-mark', 60, RAMPS.jade))),
});
/**
 * Seven days fit a row of the sign-in list: 7 * 96 + 6 * 3 = 690 of 694. Four rows fill its height
 * exactly: 4 * 140 + 3 * 12 = 596. The `signed` overlay covers the whole card, so its size has to
 * follow the card's.
 */
const signInDay = component([96, 140], {
  bg: image([0, 0, 96, 140], picture(card(96, 140, RAMPS.sapphire))),
  n2: label([6, 8, 84, 30], '', 'gold', { ...CENTRED, size: 19 }),
  n0: cell([8, 46, 80, 80], 'itemNew'),
  n1: nest([0, 0, 96, 140], 'signed', signed, INERT),
});

const onlineCard = component([318, 220], {
  bg: art([0, 0, 318, 220]),
  left: art([10, 22, 56, 16]),
  right: art([252, 22, 56, 16]),
  goal: label([66, 10, 186, 38], '', 'gold', CENTRED),
  chest: art([8, 42, 110, 110]),
  rewardList: rewards(124, 54, 2),
  plate: art([6, 152, 150, 56]),
  n2: label([12, 152, 140, 56], '', 'body', { ...CENTRED, size: 20, wrap: true }),
  n1: button([160, 150, 146, 60], '领取'),
});

/**
 * Four rows are visible at once: 4 * 106 + 3 * 6 = 442 of the list's 448.
 */
const milestone = component([WIDTH, 106], {
  bg: art([0, 0, WIDTH, 106]),
  goal: label([16, 22, 170, 60], '', 'headline', CENTRED),
  rewardList: rewards(240, 11, 4),
  n16: label([620, 33, 160, 40], '', 'name', CENTRED),
  btn_get: button([790, 23, 160, 60], '领取'),
});

/**
 * At 446 high, one row of three fills the 448 list. `prize` is 170 square like the tier pictures
 * in `skins`, and centred with 74 on either side.
 */
const dailyTier = component([318, 446], {
  bg: art([0, 0, 318, 446]),
  n22: label([20, 14, 278, 54], '', 'headline', CENTRED),
  prize: art([74, 64, 170, 170]),
  rewardList: rewards(25, 236, 3, 'center'),
  n16: label([20, 326, 278, 36], '', 'name', CENTRED),
  btn_get: button([59, 368, 200, 60], '领取'),
});

/**
 * The short child names are local to each card: the button is `n6` here and `n1` in `onlineCard`,
 * while `n1` in `signInDay` is the signed overlay. Code that fills one card cannot be pointed at
 * another unchanged.
 */
const rebateDay = component([188, 220], {
  bg: art([0, 0, 188, 220]),
  n2: label([10, 10, 168, 38], '', 'title', CENTRED),
  rewardList: rewards(6, 54, 2, 'center'),
  n6: button([20, 148, 148, 60], '领取'),
});

/**
 * The keys serve twice, as component names in the package and as the names `door` accepts. A new
 * door needs an entry here and a `door` call in `main`.
 */
const doors = {
  doorFirst: medallion('firstCharge', '首充'),
  doorVip: medallion('vip', '贵族'),
  doorTracks: medallion('tasks', '悬赏令'),
  doorWheel: medallion('board', '转盘'),
  doorDownload: medallion('dispatch', '下载'),
};
/**
 * Steps of 120 leave 8 between doors that are 112 high; the fifth, with `i` 4, runs from 580 to
 * 692.
 */
const door = (name: keyof typeof doors, i: number) => nest([1166, 100 + 120 * i, 104, 112], name, doors[name]);

const welfare = definePackage('fulixitong', {
  ...doors,
  signed,
  signInDay,
  onlineCard,
  milestone,
  dailyTier,
  rebateDay,
  '1_mrqd': page({
    banner: image(
      [0, 0, 268, 616],
      picture(
        poster([268, 616], { mood: 'dawn', seed: 5 }, 'bottom', (d) => presenter(d, 40, RAMPS.gold, 134, 30, 560)),
      ),
    ),
    caption: label([20, 420, 228, 36], '已签到天数', 'gold', CENTRED),
    n13: label([20, 454, 228, 70], '', 'headline', { ...CENTRED, size: 56 }),
    n10: button([54, 530, 160, 60], '签到'),
    list: list([278, 10, 694, 596], {
      item: 'signInDay',
      layout: 'flowRow',
      scroll: 'vertical',
      columnGap: 3,
      lineGap: 12,
      selection: 'none',
    }),
  }),
  '2_zxfl': page({
    ...banner('在线奖励', '冒险越久，宝箱越多。', 'forest', 20, RAMPS.jade),
    caption: figureTitle('今日在线'),
    txt_countDown: figure(),
    list: grid('onlineCard', 7),
  }),
  '3_lslc': page({
    ...banner('累计充值', '每一份支持，都有回礼。', 'ember', 28, RAMPS.amber),
    list: list([0, 168, WIDTH, 448], { item: 'milestone', scroll: 'vertical', lineGap: 6 }),
  }),
  '4_mrcz': page({
    ...banner('每日充值', '三档好礼，每天重置。', 'frost', 13, RAMPS.aqua),
    caption: figureTitle('剩余时间'),
    txt_countDown: figure(),
    txt_step: label([384, 106, 150, 36], '', 'gold', CENTRED),
    n4: button([560, 18, 170, 60], '充值', 'red'),
    list: grid('dailyTier', 7),
  }),
  '5_ttfl': page({
    ...banner('天天返利', '每个有充值的日子，都能领一份返利。', 'sands', 18, RAMPS.gold),
    caption: figureTitle('已充值天数'),
    txt_day: figure(),
    list: grid('rebateDay', 7),
  }),
  '6_jhm': page({
    bg6: art(WHOLE),
    heading: label([50, 110, 480, 76], '激活码', 'headline', { ...SHRINK, size: 54 }),
    story: label([52, 196, 440, 90], '信使带来了包裹。\n试试 WELCOME 吧！', 'body', {
      ...SHRINK,
      size: 24,
      wrap: true,
      valign: 'top',
      lineSpacing: 8,
    }),
    ...field('n9', [50, 310, 440, 68], { maxLength: 32 }),
    n7: button([50, 410, 260, 72], '兑换'),
  }),
  '7_xygc': page({
    bg7: art(WHOLE),
    heading: label([60, 450, 850, 84], '公测庆典', 'headline', { ...CENTRED, size: 62 }),
    story: label([60, 536, 850, 44], '星火已燃，冒险启程！礼包码：STARFIRE', 'gold', { ...CENTRED, size: 26 }),
  }),
  main: screen({
    bg: frameA(),
    btn_first: door('doorFirst', 0),
    btn_vip: door('doorVip', 1),
    btn_tracks: door('doorTracks', 2),
    btn_wheel: door('doorWheel', 3),
    btn_download: door('doorDownload', 4),
  }),
});
export default welfare;

/**
 * Position decides both file name and size: the purse becomes `tier1.png` at 60, the locked chest
 * `tier2.png` at 68 and the open chest `tier3.png` at 76. Reordering swaps the pictures of the
 * tiers.
 */
const PRIZES = [
  ['shiny-purse', RAMPS.jade],
  ['locked-chest', RAMPS.sapphire],
  ['open-treasure-chest', RAMPS.gold],
] as const;

/**
 * Presenters and emblems come back as markup text, so several are joined into one string;
 * `join('')` keeps commas out of it. Later figures are painted over earlier ones, which puts the
 * middle figure of `bg7.png`, at 485 of 970, in front of the two at its sides.
 */
export const skins = {
  'fulixitong/icon.png': feature('gift'),
  'fulixitong/t.png': card(318, 220, RAMPS.jade),
  'fulixitong/n5.png': heap(110, RAMPS.gold, [['locked-chest', RAMPS.wood, 50, 50, 72]]),
  'fulixitong/n6.png': divider(56, false),
  'fulixitong/n7.png': band(150, 56),
  'fulixitong/u1.png': plaque(WIDTH, 106, 190, RAMPS.amber),
  'fulixitong/u.png': card(260, 340, RAMPS.sapphire),
  'fulixitong/bj_x.png': poster(
    [WIDTH, 616],
    { mood: 'dawn', seed: 9, castle: [0.6, 0.6, 0.2] },
    'left',
    (d) => presenter(d, 5, RAMPS.gold, 760, 30, 760) + emblem(d, 'love-letter', RAMPS.rose, 600, 470, 110),
  ),
  'fulixitong/bg7.png': poster([WIDTH, 616], { mood: 'night', seed: 4, castle: [0.5, 0.6, 0.3] }, 'bottom', (d) =>
    [
      presenter(d, 28, RAMPS.ruby, 190, 70, 620),
      presenter(d, 13, RAMPS.aqua, 780, 70, 620),
      presenter(d, 2, RAMPS.gold, 485, 20, 720),
    ].join(''),
  ),
  ...Object.fromEntries(
    PRIZES.map(([shape, tones], i) => [
      `fulixitong/tier${i + 1}.png`,
      heap(170, tones, [[shape, tones, 50, 50, 60 + 8 * i]]),
    ]),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    fulixitong: typeof welfare;
  }
}
