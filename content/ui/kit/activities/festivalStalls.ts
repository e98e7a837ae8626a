import { component, image, list, loader, nest } from '@/engine/ui/author';
import { cell, label, panel, picture, popup, richLabel, roundButton, screen } from '..';
import { pigMarks, taskFrame } from './festivalStallArt';
import { dailyGift, giftPlate, packCard, plainStep } from './recharge';
import { dayCell, dayList, lastDayCell, signInTexts } from './signIn';

/**
 * The pages of a festival box on which things are claimed and bought (`src/activities/festival/stalls`), as large as
 * `BOX_PAGE`. Their pictures are in `festivalStallArt`.
 */

const centred = { align: 'center', autoSize: 'shrink' } as const;
const passive = { touchable: false } as const;
const banner = { size: 25, ...centred } as const;

/** Every package with such pages names these. */
export const stallParts = { step: plainStep, dailyGift, pack: packCard };

/** A ladder of recharges under a banner that says how it counts. */
export const chargePage = (text: string) =>
  component([1036, 616], {
    bg: loader([0, 0, 766, 132], { fit: 'scaleFree' }, passive),
    thing: loader([12, 2, 128, 128], { fit: 'scale' }, passive),
    banner: loader([142, 24, 600, 84], { fit: 'scaleFree' }, passive),
    bannerText: label([192, 30, 500, 72], text, 'title', banner),
    ...giftPlate([778, 3]),
    steps: list([14, 140, 1014, 476], { item: 'step', lineGap: 6, selection: 'none' }),
  });

export const packPage = component([1036, 616], {
  packs: list([12, 2, 1012, 614], {
    item: 'pack',
    layout: 'flowRow',
    columns: 3,
    lineGap: 8,
    columnGap: 12,
    selection: 'none',
  }),
});

/** Tasks before a land of their own. */
export const taskPage = component([1036, 616], {
  bg: loader([6, 6, 1024, 604], { fit: 'scaleFree' }, passive),
  frame: image([0, 0, 1036, 616], picture(taskFrame), {}, passive),
  plate: panel([14, 12, 1008, 56], 'plain', passive),
  caption: label([40, 14, 520, 52], '完成任务，领取活动奖励', 'gold', { autoSize: 'shrink' }),
  reset: label([580, 14, 416, 52], '', 'body', { align: 'right', autoSize: 'shrink' }),
  tasks: list([18, 78, 1010, 520], { item: 'step', lineGap: 6, selection: 'none' }),
});

/** The light lies around the reward, wherever the page asks for it. */
const GLOW = [5, 54] as const;
export const signInParts = {
  day: dayCell({ glow: GLOW }),
  lastDay: lastDayCell({ whole: true, glow: GLOW }),
};
const signInChildren = {
  board: loader([0, 0, 1036, 616], { fit: 'scaleFree' }, passive),
  garland: loader([300, -28, 436, 96], { fit: 'scaleFree' }, passive),
  ...signInTexts(26, 66, 724),
  days: dayList([24, 114, 722, 488]),
  last: nest([774, 66, 236, 420], 'lastDay', signInParts.lastDay),
  hint: label([766, 504, 252, 92], '每天登录，都有一份春天的礼物', 'hint', { ...centred, wrap: true }),
} as const;
export const signInPage = component([1036, 616], signInChildren);
const { board, ...onBoard } = signInChildren;
/** The total lies on paper, since the client gives it a dark colour there. */
export const newYearSignIn = component([1036, 616], {
  board,
  totalPlate: panel([496, 66, 254, 42], 'note', passive),
  ...onBoard,
  total: richLabel([506, 66, 234, 42], '', 'paper', centred),
  hint: label([766, 504, 252, 92], '每天登录，都有一份新年的礼物', 'hint', { ...centred, wrap: true }),
});

const part = component(
  [118, 164],
  {
    ground: image([0, 0, 118, 164], picture(pigMarks.part), {}, passive),
    due: image([-6, -6, 130, 176], picture(pigMarks.due), {}, passive),
    item: cell([14, 10, 90, 90], 'itemNew', passive),
    veil: image([14, 10, 90, 90], picture(pigMarks.veil), {}, passive),
    tick: image([29, 25, 60, 60], picture(pigMarks.tick), {}, passive),
    title: label([4, 110, 110, 46], '', 'name', { size: 20, ...centred }),
  },
  { extension: 'button', button: { downScale: 0.95 } },
);

/** What the piggy bank pays back, day by day, beside the one who keeps it. */
export const pigParts = { part };
const pigChildren = {
  ground: loader([372, 196, 664, 420], { fit: 'scaleFree' }, passive),
  figure: nest([-200, -38, 0, 0], 'ui://common/empty', undefined, passive),
  card: loader([530, 2, 506, 186], { fit: 'scaleFree' }, passive),
  pig: loader([372, 2, 160, 160], { fit: 'scale' }, passive),
  rate: label([392, 140, 120, 48], '', 'gold', { size: 32, ...centred }),
  invested: richLabel([560, 14, 400, 40], '', 'name', { autoSize: 'shrink' }),
  income: richLabel([560, 54, 440, 40], '', 'name', { autoSize: 'shrink' }),
  claimed: richLabel([560, 94, 440, 40], '', 'name', { autoSize: 'shrink' }),
  saving: richLabel([560, 136, 440, 40], '', 'body', { size: 20, autoSize: 'shrink' }),
  btn_help: roundButton(976, 6, 'help'),
  parts: list([392, 214, 624, 338], {
    item: 'part',
    layout: 'flowRow',
    columns: 5,
    lineGap: 8,
    columnGap: 8,
    selection: 'none',
  }),
  timePlate: panel([392, 560, 624, 46], 'plain', passive),
  time: richLabel([410, 560, 588, 46], '', 'body', { size: 20, ...centred }),
} as const;
export const pigPage = component([1036, 616], pigChildren);
const { ground, figure, card, ...onCard } = pigChildren;
/** The amounts lie on paper, since the client gives them a dark colour. */
export const newYearPig = component([1036, 616], {
  ...{ ground, figure, card },
  sheet: panel([530, 2, 506, 186], 'paper', passive),
  ...onCard,
  invested: richLabel([564, 18, 390, 38], '', 'paper', { autoSize: 'shrink' }),
  income: richLabel([564, 56, 440, 38], '', 'paper', { autoSize: 'shrink' }),
  claimed: richLabel([564, 94, 440, 38], '', 'paper', { autoSize: 'shrink' }),
  saving: richLabel([564, 132, 440, 38], '', 'paper', { size: 20, autoSize: 'shrink' }),
});

/** What a part of the piggy bank will be. */
export const pigTip = screen({
  ...popup([620, 340], '投资回馈'),
  ground: loader([360, 230, 560, 200], { fit: 'scaleFree' }, passive),
  item: cell([390, 275, 110, 110], 'itemNew'),
  amount: richLabel([530, 285, 370, 90], '', 'name', { size: 28, autoSize: 'shrink' }),
  note: label([360, 440, 560, 50], '到期后即可领取', 'paper', centred),
});
