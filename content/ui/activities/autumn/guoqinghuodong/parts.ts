/*
 * Lays out five festival pages and the rows that fill them, as plain descriptions with no game
 * data in them. A page gives a list the name of its row, such as 'puzzlePiece', and `autumnParts`
 * registers the row under that same name, so a package that takes a page needs the rows too. Texts
 * that start as '' and loaders without a picture are blanks for the code that shows the page.
 * Positions are worked out by hand on a stage of 1280 by 720, so the size of a row and that of its
 * list have to change together.
 */
import { bar, button, cell, cellList, label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { Rect, TextStyle } from '@/engine/ui/schema';
import { SIGNS } from './signs';

/**
 * Pages that the autumn festival shares with the activity window. Each is as large as the stage, and its content keeps to
 * [240, 86, 1028, 620]; a package spreads `autumnParts` in beside them.
 */

export const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Takes an element out of touch handling. In a jigsaw piece all the children carry it, so a tap
 * there belongs to the piece as a whole and not to its picture or its reward.
 */
export const passive = { touchable: false } as const;
/**
 * One description serves as the background of the five pages. It follows the stage in width and
 * height, and `scaleNoBorder` fills the whole area, cropping the picture where the proportions
 * differ instead of leaving bars.
 */
export const ground = loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'], ...passive });
/**
 * `more` is spread last, so a caller can replace the size or the shrinking. A long title gets
 * smaller to stay within its 390 pixels.
 */
export const heading = (value: string, more: TextStyle = {}) =>
  label([252, 14, 390, 60], value, 'headline', { size: 38, autoSize: 'shrink', ...more });

/** Counts come in green and red, which only a light outline keeps legible on a stamp. */
const counts: TextStyle = { size: 21, stroke: '#fff6e0', strokeWidth: 5, autoSize: 'shrink' };
/**
 * Centred in the 84 pixel square of a line's reward, since 17 + 50 + 17 = 84. It starts hidden,
 * and code has to show it once the line's reward is taken.
 */
const tick = image([17, 17, 50, 50], picture(SIGNS.tick), {}, { ...passive, visible: false });

/** The reward for the task of a piece. */
const puzzleReward = component([64, 64], { n7: cell([0, 0, 64, 64], 'itemNew', passive) });

/** A piece of the jigsaw with the reward for its task. */
const puzzlePiece = component([148, 148], {
  picture: loader([0, 0, 148, 148], { fit: 'scaleFree' }, passive),
  mark: nest([0, 0, 0, 0], 'ui://common/empty', undefined, passive),
  reward: nest([42, 42, 64, 64], 'puzzleReward', puzzleReward, passive),
});

/** The reward of a line, behind its last piece. */
const puzzleLine = component([84, 84], {
  n5: image([0, 0, 84, 84], marks.chosen, {}, { ...passive, visible: false }),
  n6: cell([0, 0, 84, 84], 'itemNew', passive),
  tick,
});
/**
 * The seven line rewards of the jigsaw all come from here, so they share one size. The name given
 * to `nest` is the key that `autumnParts` uses for the component; rename both or neither.
 */
const line = (x: number, y: number) => nest([x, y, 84, 84], 'puzzleLine', puzzleLine);

/**
 * Top left corner of the jigsaw and the side of one piece. Three pieces make 444, so the board
 * runs from 264 to 708 across and from 98 to 542 down. `piece` has to equal the size written out
 * in `puzzlePiece`, or three of them no longer fill a row exactly.
 */
const BOARD = { x: 264, y: 98, piece: 148 };
/**
 * Puts a reward 16 pixels to the right of its row. The 32 centres it on the piece, (148 - 84) / 2:
 * row 1 gives x = 264 + 444 + 16 = 724 and y = 98 + 148 + 32 = 278.
 */
const beside = (row: number) => line(BOARD.x + 3 * BOARD.piece + 16, BOARD.y + row * BOARD.piece + 32);
/**
 * The same sum turned on its side: column 2 gives x = 264 + 296 + 32 = 592 and y = 98 + 444 + 16 =
 * 558.
 */
const below = (column: number) => line(BOARD.x + column * BOARD.piece + 32, BOARD.y + 3 * BOARD.piece + 16);

/**
 * The pieces flow row by row without gaps or scrolling, so the order of the list's items decides
 * where a piece lies, and nine fill the board. The reward for the whole picture sits in the corner
 * where the row rewards and the column rewards meet, at 724, 558, and ends at 808, 642, still
 * inside the frame that reaches 820, 656. The bar below is as wide as the board. On the right, the
 * title, text and progress lie over the note and wait for the chosen piece.
 */
export const jigsaw = (title: string) =>
  screen({
    bg: ground,
    heading: heading(title),
    frame: loader([244, 80, 576, 576], { fit: 'scaleFree' }, passive),
    pieces: list([BOARD.x, BOARD.y, 3 * BOARD.piece, 3 * BOARD.piece], {
      item: 'puzzlePiece',
      layout: 'flowRow',
      scroll: 'none',
      selection: 'none',
    }),
    row1: beside(0),
    row2: beside(1),
    row3: beside(2),
    column1: below(0),
    column2: below(1),
    column3: below(2),
    all: line(BOARD.x + 3 * BOARD.piece + 16, BOARD.y + 3 * BOARD.piece + 16),
    placed: bar([264, 668, 444, 26], 'exp', { value: 0 }),
    portrait: nest([756, 70, 0, 0], 'ui://common/empty', undefined, passive),
    note: loader([834, 470, 426, 232], { fit: 'scaleFree' }, passive),
    title: label([862, 486, 370, 40], '', 'paperTitle', centred),
    text: label([862, 530, 370, 66], '', 'paper', { ...centred, wrap: true }),
    progress: richLabel([862, 600, 370, 40], '', 'paper', { ...centred, bold: true }),
    done: image([1160, 590, 86, 86], picture(SIGNS.complete), {}, { ...passive, visible: false }),
    hint: label([862, 644, 370, 40], '点选拼图，查看它的任务', 'paperHint', centred),
  });

/** A step of the forging. */
const forgeTask = component([540, 100], {
  ground: loader([0, 0, 536, 94], { fit: 'scaleFree' }, passive),
  number: label([24, 7, 220, 34], '', 'paperTitle', { size: 20, autoSize: 'shrink' }),
  text: richLabel([24, 44, 398, 40], '', 'paper', { size: 20, bold: true, autoSize: 'shrink' }),
  seal: loader([442, 5, 58, 58], { fit: 'scale' }, passive),
  done: label([414, 60, 114, 30], '已完成', 'paper', { size: 19, bold: true, color: '#2a8a1c', ...centred }),
});

/** A button whose face is a picture of the feast. */
export const pictureButton = component(
  [240, 84],
  {
    face: loader([0, 0, 240, 84], { fit: 'scaleFree' }, passive),
    title: label([20, 8, 200, 60], '领取', 'title', { size: 30, ...centred }),
  },
  { extension: 'button', button: { downScale: 0.95 } },
);

/** The weapon that all of them are for. */
const forgeReward = component([140, 140], {
  item: cell([0, 0, 140, 140], 'itemNew', passive),
  tick: image([45, 45, 50, 50], picture(SIGNS.tick), {}, { ...passive, visible: false }),
});

/**
 * Everything on the left shares the middle line x = 474: the anvil is 244 + 230, the reward 404 +
 * 70, the plate 294 + 180 and the button 354 + 120. Move one and the others must follow. On the
 * right six steps are in view at once, as 6 * 100 + 5 * 2 = 610 fits the 612 pixels of the list.
 */
export const forge = (title: string) =>
  screen({
    bg: ground,
    heading: heading(title),
    anvil: loader([244, 88, 460, 616], { fit: 'scaleFree' }, passive),
    reward: nest([404, 214, 140, 140], 'forgeReward', forgeReward),
    plate: panel([294, 500, 360, 54], 'plain'),
    name: label([310, 502, 328, 50], '', 'gold', { size: 25, ...centred }),
    btn_claim: nest([354, 586, 240, 84], 'pictureButton', pictureButton),
    tasks: list([716, 92, 548, 612], { item: 'forgeTask', lineGap: 2, selection: 'none' }),
  });
/** A task that stamina fills; the count takes its colour from code. Green and red need a slip of paper. */
export const staminaTask = (isOnPaper = true) =>
  component([1012, 118], {
    ground: loader([0, 0, 1008, 112], { fit: 'scaleFree' }, passive),
    text: label([34, 12, 420, 42], '', 'title', { size: 24, autoSize: 'shrink' }),
    progress: bar([34, 70, 260, 22], 'stamina', { value: 0 }),
    slip: panel([310, 62, 126, 38], 'note', { ...passive, visible: isOnPaper }),
    count: isOnPaper
      ? richLabel([316, 62, 114, 38], '', 'paper', { size: 20, bold: true, ...centred })
      : richLabel([308, 60, 140, 42], '', 'name', { size: 20, autoSize: 'shrink' }),
    rewards: cellList([456, 14, 330, 84], 'itemNew_84', { layout: 'row', scroll: 'none', align: 'center' }),
    btn_claim: button([808, 26, 170, 60], '领取'),
    done: label([808, 26, 170, 60], '已领取', 'title', { color: '#8ff0a4', stroke: '#07432b', ...centred }),
  });

/**
 * The list knows its row just by name, so the package chooses the look of the count through what
 * it registers as 'staminaTask': the variant with a slip of paper or the one without. A row is 118
 * high, which leaves five whole rows in view (590 of 612). In the row, the claim button and the
 * "done" label share one rectangle, so the code that fills it has to pick between them.
 */
export const stamina = (title: string) =>
  screen({
    bg: ground,
    heading: heading(title),
    tasks: list([250, 92, 1014, 612], { item: 'staminaTask', selection: 'none' }),
  });

/** A stamp of the album, with what is held of it. */
const stampCell = component([150, 176], {
  paper: image([0, 0, 150, 172], picture(SIGNS.stamp), {}, passive),
  item: cell([25, 20, 100, 100], 'itemNew', passive),
  count: richLabel([10, 124, 130, 38], '', 'name', { ...counts, align: 'center' }),
});

/**
 * The list of materials does not scroll, so it has room for six stamps: three across (3 * 150 + 2
 * * 16 = 482 of 500) and two down (2 * 176 + 10 = 362 of 370). The reward uses the same cell as
 * the materials and can be filled in the same way. Banner, reward and exchange button are centred
 * on x = 1028.
 */
export const stamps = (title: string) =>
  screen({
    bg: ground,
    heading: heading(title),
    album: loader([244, 92, 1018, 612], { fit: 'scaleFree' }, passive),
    btn_help: roundButton(1192, 112, 'help'),
    caption: label([286, 124, 500, 44], '集齐一套邮票', 'title', centred),
    materials: list([286, 186, 500, 370], {
      item: 'stampCell',
      layout: 'flowRow',
      lineGap: 10,
      columnGap: 16,
      align: 'center',
      valign: 'middle',
      scroll: 'none',
      selection: 'none',
    }),
    arrow: image([796, 330, 70, 60], picture(SIGNS.arrow), {}, passive),
    banner: loader([868, 142, 320, 60], { fit: 'scaleFree' }, passive),
    bannerText: label([888, 146, 280, 50], '兑换奖励', 'title', centred),
    reward: nest([953, 244, 150, 176], 'stampCell', stampCell),
    btn_exchange: button([908, 486, 240, 72], '兑换'),
    hint: label([286, 596, 500, 44], '在地下城里击败怪物，会找到邮票', 'name', { size: 20, ...centred }),
  });

/** A card of the board. */
const card = component([104, 104], {
  backing: image([0, 0, 104, 104], picture(SIGNS.cardFace), {}, passive),
  icon: loader([14, 8, 76, 76], { fit: 'scale' }, passive),
  count: label([8, 72, 88, 28], '', 'number', { size: 19, autoSize: 'shrink' }, passive),
  door: nest([0, 0, 0, 0], 'ui://common/empty', undefined, passive),
  cover: image([0, 0, 104, 104], picture(SIGNS.cardBack), {}, passive),
});

/** A slot for a prize of the player's choice. */
export const prizeSlot = component([84, 84], {
  n5: image([2, 2, 80, 80], picture(SIGNS.freeSlot), {}, passive),
  n6: nest([0, 0, 84, 84], 'ui://common/empty', undefined, { ...passive, visible: false }),
  plate: panel([2, 2, 80, 80], 'inset', { ...passive, alpha: 0.4 }),
  n2: loader([14, 8, 56, 56], { fit: 'scale' }, passive),
  n3: label([6, 54, 72, 28], '', 'number', { size: 18, autoSize: 'shrink' }, passive),
});

/**
 * Buttons stacked at the right edge, 72 pixels apart for a height of 60, which leaves gaps of 12:
 * places 0, 1 and 2 start at y = 92, 164 and 236.
 */
const toolRect = (place: number): Rect => [1100, 92 + 72 * place, 160, 60];
/**
 * Five columns fill the list to the pixel, 5 * 104 + 4 * 9 = 556, and five rows take 560 of its
 * 578, so 25 cards show without scrolling. Without gifts the button is hidden and not left out:
 * the page keeps the same named parts in both cases. Three prize slots fit their list (3 * 84 + 2
 * * 14 = 280 of 356), while four would need 378. `newLayer` is an empty anchor at the middle of
 * the board and comes last, so that what is put there lies over the cards.
 */
export const cards = (title: string, hasGifts: boolean) =>
  screen({
    bg: ground,
    heading: heading(title),
    board: loader([244, 84, 600, 622], { fit: 'scaleFree' }, passive),
    cards: list([266, 106, 556, 578], {
      item: 'card',
      layout: 'flowRow',
      columns: 5,
      lineGap: 10,
      columnGap: 9,
      align: 'center',
      valign: 'middle',
      scroll: 'none',
      selection: 'none',
    }),
    oracle: nest([968, 290, 0, 0], 'ui://common/empty', undefined, passive),
    btn_help: roundButton(864, 92, 'help'),
    btn_tasks: button(toolRect(0), '任务', 'blue'),
    btn_pet: button(toolRect(1), '召唤兽', 'blue'),
    btn_gifts: button(toolRect(2), '礼包', 'blue', hasGifts ? {} : { visible: false }),
    prizes: loader([856, 320, 404, 222], { fit: 'scaleFree' }, passive),
    prizesTitle: label([880, 332, 356, 40], '自选大奖', 'title', centred),
    slots: list([880, 378, 356, 88], {
      item: 'prizeSlot',
      layout: 'row',
      columnGap: 14,
      align: 'center',
      scroll: 'none',
      selection: 'none',
    }),
    btn_choose: button([968, 472, 180, 60], '选择奖励', 'blue'),
    tape: loader([960, 558, 44, 44], { fit: 'scale' }, passive),
    cost: label([1012, 558, 200, 44], '', 'gold', { size: 24, autoSize: 'shrink' }),
    btn_start: button([938, 614, 240, 72], '开始'),
    newLayer: nest([544, 396, 0, 0], 'ui://common/empty', undefined, passive),
  });

/** The rows of the pages above. */
export const autumnParts = {
  puzzlePiece,
  puzzleReward,
  puzzleLine,
  pictureButton,
  forgeReward,
  forgeTask,
  staminaTask: staminaTask(),
  stampCell,
  card,
  prizeSlot,
};
