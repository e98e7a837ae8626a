/*
 * Lays out an event window with a page of daily rewards, a quiz, and pages of goods, and draws its
 * pictures. Small builders turn an index into a place, so the day buttons and the answers keep an
 * even grid. The quiz is a full page of its own, nested hidden in the page with the start button
 * and the reward tiers. Lists and nested parts refer to components by their keys in the package,
 * so those keys and the strings have to agree.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { button, cell, cellList, label, panel, richLabel, row } from '#content/ui/kit';
import { component, definePackage, nest } from '@/engine/ui/author';
import { backdrop, centred, grid, ground, main, offer, PAGE, poster, rows, ware } from './kit/parts';

/** The gold list: an examination hall in the woods. */

const day = row([150, 84], { title: label([6, 8, 138, 64], '', 'title', centred) });
/**
 * Four buttons in steps of 152 leave gaps of 4: they start at 452, 604, 756 and 908, and the last
 * ends at 1056. The index has to stay within 0 to 3, because the "!" only silences the type check
 * and a fifth button would get an undefined title.
 */
const dayButton = (i: number) => nest([452 + 152 * i, 120, 148, 80], 'day', day, { title: DAYS[i]! });
/**
 * Declared after dayButton, which works because that function reads it only when called, further
 * down in the package. A call placed above this line would throw.
 */
const DAYS = ['第1天', '第2天', '第3天', '第4天'];
/**
 * The cast on the cell changes the type alone; at run time the name passed on is still
 * 'itemNew_84', which suits the 84 by 84 area.
 */
const tier = row([560, 100], {
  name: label([24, 20, 340, 56], '', 'title', { autoSize: 'shrink' }),
  cell: cell([450, 6, 84, 84], 'itemNew_84' as 'itemNew', { touchable: false }),
});
/**
 * Fills two columns row by row: the remainder picks the column, the halved index the row. Answer 3
 * lands at x 62 + 490 = 552 and y 260 + 100 = 360, and its right edge at 1022 lines up with that
 * of the question sheet.
 */
const answer = (i: number) => button([62 + 490 * (i % 2), 260 + 100 * Math.floor(i / 2), 470, 72], '', 'blue');

/**
 * Has a ground of its own because it is nested over the whole of huodong03 and has to cover the
 * coins, the start button and the list there.
 */
const question = component(PAGE, {
  bg: ground(),
  correct: label([40, 26, 300, 44], '', 'gold', { autoSize: 'shrink' }),
  time: label([744, 26, 300, 44], '', 'gold', { align: 'right', autoSize: 'shrink' }),
  sheet: panel([62, 92, 960, 140], 'paper', { touchable: false }),
  text: label([100, 104, 884, 116], '', 'paperTitle', { size: 30, align: 'center', wrap: true, autoSize: 'shrink' }),
  answer0: answer(0),
  answer1: answer(1),
  answer2: answer(2),
  answer3: answer(3),
  next: label([300, 500, 280, 60], '再答对一题可得', 'hint', { size: 20, align: 'right', autoSize: 'shrink' }),
  cell: cell([600, 478, 100, 100], 'itemNew'),
});

/**
 * In huodong01 the mail notice and the claim button share one spot, y 440 to 500 against 430 to
 * 502. The notice therefore starts hidden, and code that shows it has to hide the button.
 */
const goldList = definePackage('jinbangtiming', {
  day,
  tier,
  offer,
  question,
  trade: ware,
  jinbangtiming_ui: main(),
  huodong01: component(PAGE, {
    bg: ground(),
    time: label([452, 30, 600, 40], '', 'name', { size: 20, ...centred }),
    days: label([452, 72, 600, 40], '', 'gold', centred),
    day0: dayButton(0),
    day1: dayButton(1),
    day2: dayButton(2),
    day3: dayButton(3),
    items: cellList([472, 250, 560, 130], 'itemNew', {
      layout: 'row',
      align: 'center',
      columnGap: 14,
      scroll: 'horizontal',
    }),
    mail: label([472, 440, 560, 60], '活动结束后通过邮件发放', 'hint', { size: 20, ...centred }, { visible: false }),
    btn_get: button([642, 430, 220, 72], '领取', 'gold'),
  }),
  huodong02: component(PAGE, {
    bg: ground(),
    heading: label([100, 330, 884, 56], '击败首领，赢得铜钱', 'headline', { size: 40, ...centred }),
    txt: label([140, 392, 804, 44], '每枚铜钱都是走进考场的一步。', 'name', centred),
    cell: cell([487, 452, 110, 110], 'itemNew'),
  }),
  huodong03: component(PAGE, {
    bg: ground(),
    coins: richLabel([40, 420, 380, 50], '', 'title', centred),
    btn_start: button([110, 486, 240, 72], '开始答题', 'gold'),
    list: rows([486, 30, 572, 556], 'tier'),
    question: nest([0, 0, 1084, 616], 'question', question, { visible: false }),
  }),
  huodong05: component(PAGE, { bg: ground(), list: rows([392, 26, 672, 572], 'offer') }),
  huodong06: component(PAGE, { bg: ground(), list: rows([392, 30, 672, 556], 'offer') }),
  huodong07: component(PAGE, {
    bg: ground(),
    ink: label([24, 480, 236, 60], '', 'title', { size: 22, ...centred }),
    list: grid([290, 34, 774, 560], 'trade'),
  }),
});
export default goldList;
/**
 * The boards follow the pages' coordinates. In bg4.png the board from x 466 to 1074 holds the tier
 * list of huodong03, which runs from 486 to 1058, and the small one from y 404 to 584 holds the
 * coins and the start button.
 */
export const skins = {
  'icon.png': mark('diploma', 60, RAMPS.gold, RAMPS.bronze),
  'bg1.png': backdrop({ mood: 'forest', seed: 35 }),
  'bg2.png': poster({
    land: { mood: 'forest', seed: 35, water: 0.82 },
    tone: 'gold',
    sign: ['diploma', 284, 400, 150],
    people: [[7, 190, 40, 600]],
    boards: [[432, 10, 642, 596]],
  }),
  'bg3.png': poster({
    land: { mood: 'dawn', seed: 14 },
    tone: 'ruby',
    sign: ['minotaur', 422, 50, 240],
    people: [
      [32, 200, 30, 600],
      [28, 884, 30, 600],
    ],
    boards: [[80, 316, 924, 280]],
  }),
  'bg4.png': poster({
    land: { mood: 'forest', seed: 19 },
    tone: 'sapphire',
    sign: ['quill-ink', 300, 240, 140],
    people: [[7, 190, 30, 600]],
    boards: [
      [466, 10, 608, 596],
      [24, 404, 412, 180],
    ],
  }),
  'bg8.png': poster({
    land: { mood: 'night', seed: 21 },
    tone: 'sapphire',
    sign: ['quill-ink', 440, 10, 60],
    people: [],
    boards: [[14, 10, 1056, 596]],
  }),
  'bg5.png': poster({
    land: { mood: 'forest', seed: 24 },
    tone: 'amber',
    sign: ['bookshelf', 210, 420, 150],
    people: [[5, 180, 40, 600]],
    boards: [[372, 10, 702, 596]],
  }),
  'bg6.png': poster({
    land: { mood: 'dawn', seed: 26 },
    tone: 'gold',
    sign: ['gold-stack', 210, 430, 150],
    people: [[3, 180, 40, 600]],
    boards: [[372, 10, 702, 596]],
  }),
  'bg7.png': poster({
    land: { mood: 'dusk', seed: 28 },
    tone: 'violet',
    sign: ['ink-swirl', 150, 350, 110],
    people: [[35, 132, 60, 520]],
    boards: [
      [268, 10, 806, 596],
      [14, 466, 248, 88],
    ],
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    jinbangtiming: typeof goldList;
  }
}
