/*
 * Builds the draw board of a festival in two arrangements from the same pieces. `track` makes the
 * column of rewards on the right, `board` the chest with ten boxes and ten hidden ones at the same
 * places, and `desk` the buttons below; `lanmu1` and `anniversaryPage` spread these in that order.
 * Lists and nests find their components by the keys of `drawParts` and `anniversaryParts`. The
 * skin functions draw the grounds in the tones they are given.
 */
import { box, gem, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { INK, RAMPS } from '#content/art/palette';
import { rays, sparks } from '#content/art/posters';
import { type Art, circle, draw, path } from '#content/art/svg';
import { component, holder, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';
import { bar, button, check, label, panel, popup, richLabel, roundButton, screen } from '..';
import { drawResult, drawResultParts, priceButton } from '../draw';
import { BOX_PAGE } from './festivalBox';

/**
 * The draw board of a festival box (`src/activities/festival/draw`): ten boxes around a chest, beside them the rewards for
 * a number of draws; the odds and the results. A package spreads `drawParts` and `drawPages`.
 */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * Shared by the component, its nests and the drawn ground, so the three stay equal in size.
 */
const BOX = [150, 152] as const;
/**
 * `caption` and `progress` take the same strip at the foot, from about 112 to 142. The bar starts
 * hidden, and showing both would put it over the text.
 */
const prize = component(
  BOX,
  {
    frame: loader([0, 0, ...BOX], { fit: 'scaleFree' }, passive),
    icon: loader([31, 26, 88, 88], { fit: 'scale' }, passive),
    count: label([46, 86, 80, 28], '', 'number', { align: 'right' }, passive),
    left: label([8, 4, 134, 26], '', 'name', { ...centred, size: 18 }, passive),
    caption: richLabel([6, 112, 138, 30], '', 'name', { ...centred, size: 18 }, passive),
    progress: bar([10, 118, 130, 22], 'exp', { visible: false, ...passive }),
  },
  { extension: 'button', button: { downScale: 0.96 } },
);

/** Four above, one on either side of the chest, four below. */
const COLUMNS = [14, 208, 402, 596];
/**
 * The order gives the numbers: 1 to 4 above, 5 and 6 at the sides, 7 to 10 below. The boxes end at
 * 596 + 150 = 746 and 332 + 152 = 484, clear of the track at 792 and the buttons at 518.
 */
const PLACES = [
  ...COLUMNS.map((x) => [x, 0] as const),
  ...([14, 596] as const).map((x) => [x, 166] as const),
  ...COLUMNS.map((x) => [x, 332] as const),
];
/**
 * Exactly ten keys, with the prefix kept in the type. The cast in `boxes` isn't checked, so
 * `PLACES` has to keep its ten entries.
 */
export type Ten<N extends string> = Record<
  `${N}${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`,
  NodeDef<'component', typeof prize>
>;
const boxes = <N extends string>(name: N, options = {}): Ten<N> =>
  Object.fromEntries(
    PLACES.map(([x, y], i) => [`${name}${i + 1}`, nest([x, y, ...BOX], 'drawPrize', prize, options)]),
  ) as Ten<N>;

/** A reward for a number of draws. */
const drawReward = component([212, 88], {
  item: nest([4, 2, 84, 84], 'ui://common/itemNew_84', undefined, passive),
  need: label([98, 24, 106, 40], '', 'number', { size: 24, align: 'left' }, passive),
});

/**
 * 220 is also the width of the nests in `desk`.
 */
const once = priceButton('blue', 220);
const ten = priceButton('gold', 220);
const [W, H] = BOX_PAGE;
/**
 * Left edge of the reward column, which is 1036 - 792 = 244 wide; `trackGround` has that 244 as a
 * plain number and must follow a change. The value bar is laid out flat, 508 long, and turned by
 * 90 degrees, so its start differs with the direction: from 596 upward, or from 84 downward. Six
 * rewards of 88 need 528 of the list's 530, and the list doesn't scroll.
 */
const TRACK = 792;

/** The bar fills towards the last reward: upward, unless the first one is on top. */
const track = (title: string, isRising = false) => ({
  track: loader([TRACK, 0, W - TRACK, H], { fit: 'scaleFree' }, passive),
  trackTitle: label([TRACK + 12, 8, W - TRACK - 24, 34], title, 'gold', { ...centred, size: 20 }),
  txt_count: label([TRACK + 12, 40, W - TRACK - 24, 30], '', 'name', { ...centred, size: 19 }),
  value_bar: bar(isRising ? [TRACK + 30, 84, 508, 16] : [TRACK + 14, 596, 508, 16], 'stamina', {
    ...{ value: 0, rotation: isRising ? 90 : -90 },
    ...passive,
  }),
  list_reward: list([TRACK + 32, 78, 212, 530], { item: 'drawReward', scroll: 'none', selection: 'none', lineGap: 0 }),
});

/** The buttons of the results cover these. */
const desk = {
  btn_odds: button([4, 527, 120, 60], '概率', 'dark'),
  btn_one: nest([148, 518, 220, 78], 'drawOnce', once),
  btn_ten: nest([448, 518, 220, 78], 'drawTen', ten),
  btn_skip: check([674, 527, 116, 60], '跳过'),
};

/**
 * The `new` boxes must come after the others to lie over them. They are untouchable and start
 * hidden.
 */
const board = (chest: NodeDef<'holder'>) => ({
  chest,
  ...boxes('box'),
  ...boxes('new', { visible: false, ...passive }),
});

const oddsRow = component([560, 52], {
  ground: panel([0, 2, 556, 48], 'paperInset', passive),
  name: label([20, 4, 390, 44], '', 'paper', { size: 21, autoSize: 'shrink' }),
  chance: label([416, 4, 124, 44], '', 'paper', { size: 21, bold: true, align: 'right' }),
});

/**
 * The banner is centred on the screen, 320 + 320 = 640, and has the size that the function
 * `banner` draws.
 */
export const oddsDialog = screen({
  ...popup([680, 580], '概率公示'),
  banner: loader([320, 108, 640, 60], { fit: 'scaleFree' }, passive),
  bannerText: label([360, 112, 560, 52], '每次抽取的获得概率', 'title', { ...centred, size: 22 }),
  rows: list([360, 178, 566, 360], { item: 'oddsRow', selection: 'none' }),
  note: richLabel([350, 546, 580, 76], '', 'paperHint', { size: 18, wrap: true, align: 'center', autoSize: 'shrink' }),
});

/**
 * These keys are the strings used above, such as `drawPrize` in `boxes` and `drawReward` in the
 * list of the track; rename them together.
 */
export const drawParts = {
  drawPrize: prize,
  drawReward,
  drawOnce: once,
  drawTen: ten,
  oddsRow,
  ...drawResultParts,
};

/** The board itself, the results and the odds. */
export const drawPages = {
  lanmu1: component(BOX_PAGE, { ...track('累计奖励'), ...board(holder([200, 26, 360, 400])), ...desk }),
  lanmu2: drawResult,
  lanmu7: oddsDialog,
};

/** What the anniversary's board has besides: three grand prizes, and the way to its shop. */
const bigAward = component([82, 84], {
  item: nest([0, 0, 84, 84], 'ui://common/itemNew_84', undefined, { ...passive, scale: 0.95 }),
  lock: loader([22, 18, 38, 42], { fit: 'scale' }, passive),
});
export const anniversaryParts = { bigAward };
/**
 * Here the first reward is on top and the bar runs downward. The chest shrinks to 0.75 to free the
 * space between the side boxes and between the rows: the title starts at 154, below the upper
 * boxes at 152, and the shop button ends at 320, above the lower ones at 332. Three awards of 82
 * take 246 of 250.
 */
export const anniversaryPage = component(BOX_PAGE, {
  ...track('累计祈愿', true),
  ...board(holder([124, 84, 360, 400], { scale: 0.75 })),
  awardsTitle: label([344, 154, 250, 28], '三轮大奖', 'gold', { ...centred, size: 19 }),
  awards: list([346, 184, 250, 84], { item: 'bigAward', layout: 'row', scroll: 'none', selection: 'none' }),
  shopBar: bar([346, 284, 128, 26], 'exp', { value: 0, ...passive }),
  btn_shop: button([480, 272, 114, 48], '商店', 'green'),
  btn_rules: roundButton(734, 476, 'help'),
  ...desk,
});

/** The ground of a box on the board. */
const ground = (tone: Material, isGrand: boolean): Art =>
  draw(...BOX, (d) => {
    // The lightest tone is skipped. A grand ground gets rays, a thicker rim and a gem instead of
    // the soft glow; `gradedBoxes` asks for that from the fourth quality on, since its index
    // starts at 0.
    const [, bright, middle, deep] = RAMPS[tone];
    const edge = box(4, 4, 142, 144, 14);
    d.add(
      path(edge, { fill: d.linear(`0 ${isGrand ? middle : INK.raised}, .6 ${deep}, 1 ${INK.night}`), opacity: 0.95 }),
      isGrand
        ? rays(d, 75, 70, 66, RAMPS[tone], 16)
        : circle(75, 70, 50, { fill: d.radial(`0 ${bright} .4, 1 ${bright} 0`) }),
      gilded(d, edge, isGrand ? 3.6 : 2, isGrand ? 1 : 0.7),
      isGrand ? gem(d, 75, 5, 6, RAMPS[tone]) : '',
    );
  });

const trackGround = (tone: Material): Art =>
  draw(244, H, (d) => {
    // The height follows `BOX_PAGE`, with 4 left free on each side for the gilded rim.
    const edge = box(4, 4, 236, H - 8, 14);
    d.add(
      path(edge, { fill: d.linear(`0 ${RAMPS[tone][3]} .92, .3 ${INK.deep} .9, 1 ${INK.night} .92`) }),
      gilded(d, edge, 2.6),
      gem(d, 122, 5, 7, RAMPS[tone]),
    );
  });

const banner = (tone: Material): Art =>
  draw(640, 60, (d) => {
    const [, bright, middle, deep] = RAMPS[tone];
    // Both ends are notched 24 deep, to x = 28 and 612. The text in `oddsDialog` starts 40 inside
    // the banner and so keeps clear of the notch.
    const edge = 'M4 4H636L612 30L636 56H4L28 30Z';
    d.add(path(edge, { fill: d.linear(`0 ${bright}, .4 ${middle}, 1 ${deep}`) }), gilded(d, edge, 2.4), sparks(d, 8));
  });

/** The pictures of the board in the colours of a festival. */
export const drawSkins = (tone: Material, grand: Material): Record<string, Art> => ({
  'cb_1.png': ground(grand, true),
  'cb_2.png': ground(tone, false),
  'cj_2.png': trackGround(tone),
  'cj_5.png': banner(tone),
});

/** The boxes of the anniversary by quality, from 1 on. */
export const gradedBoxes = (tones: readonly Material[]): Record<string, Art> =>
  Object.fromEntries(tones.map((tone, i) => [`qq${i + 1}.png`, ground(tone, i > 2)]));
