/*
 * Lays out a pass with a page of rewards, a page of tasks and the tabbed screen that holds them.
 * Components without a mode's own text are built once when the module loads and shared; `modePass`
 * makes the golden card, the reward page and the screen anew for each call. Lists name their items
 * as strings such as 'passRung', so the keys it returns must keep those names. Columns are derived
 * from `./sizes`, as in the pictures, so that numbers, prizes and headings stay on their painted
 * fields.
 */
import { passOffers } from '#content/ui/features/pass/zhanling/offers';
import { bar, button, cellList, label, picture, ribbon, richLabel, roundButton, screen } from '#content/ui/kit';
import { medallion, sign } from '#content/ui/kit/pass/art';
import { prize } from '#content/ui/kit/pass/ladder';
import { tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { CARD, HEAD, LEVEL, PLATE, ROW, TASK } from './sizes';

export { type PassTheme, passPictures } from './art';

/** The pass of an event mode (`src/modes/shared/pass`): levels one below the other, and the prize beside them. */

const WHOLE: Rect = [0, 0, 1280, 720];
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const [CARDS_X, CARDS_Y, LIST_X] = [20, 84, 246];
/**
 * Below the level card with a gap of 8: 84 + 214 + 8 = 306, down to 704. The golden card and the
 * task card use the same place on their pages.
 */
const CARD_AT: Rect = [CARDS_X, CARDS_Y + HEAD[1] + 8, ...CARD];

/**
 * The `button` controller shows one of the two plates, which lie in the same place. The title
 * starts at 58, just after the icon, which ends at 56.
 */
const passTab = component(
  [180, 60],
  {
    off: image(bleed([0, 0, 180, 60]), tabPlates.top, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 180, 60]), tabPlates.topOn, {}, { pages: { button: ['selected'] } }),
    icon: loader([12, 8, 44, 44], { fit: 'scale' }, passive),
    title: label([58, 0, 112, 60], '', 'title', { size: 23, ...centred }),
  },
  { extension: 'button', button: { mode: 'radio', sound: 'ui1' }, controllers: { button: ['up', 'selected'] } },
);

/** The player's level with its experience. */
const passLevel = component(HEAD, {
  bg: loader([0, 0, ...HEAD], {}, passive),
  medal: image([66, 8, 80, 80], picture(medallion('laurel-crown', 'sapphire'))),
  level: label([10, 90, 192, 36], '0', 'title', { size: 28, ...centred }),
  exp: bar([16, 130, 180, 26], 'exp', { value: 0 }),
  time: label([10, 162, 192, 42], '', 'body', { size: 20, ...centred, wrap: false }),
  btn_help: roundButton(156, -6, 'help'),
});

/** The golden track with what it is advertised by: a tap offers it. */
const passTrack = (reward: string) =>
  component(
    CARD,
    {
      bg: loader([0, 0, ...CARD], {}, passive),
      name: label([10, 14, 192, 40], '黄金战令', 'title', centred),
      reward: label([10, 226, 192, 56], reward, 'name', { size: 20, ...centred, wrap: true }),
      open: loader([74, 288, 64, 64], {}, passive),
      locked: loader([74, 288, 64, 64], {}, passive),
      hint: label([10, 352, 192, 36], '点击解锁', 'gold', centred),
    },
    { extension: 'button', button: { downScale: 0.98 } },
  );

/**
 * Builds ordinary and grand levels alike. The lists of prizes are 84 high and centred, 4 from the
 * top in a row of 92 and 8 in one of 100. Each keeps 4 free at both ends of its track, so the free
 * one runs from 96 to 284.
 */
function rung(height: number, level: Rect, options: Parameters<typeof label>[3] = {}) {
  const cells = (x: number, width: number) =>
    list([x, (height - 84) / 2, width, 84], {
      item: 'passPrize',
      layout: 'row',
      columnGap: 6,
      align: 'center',
      scroll: 'none',
      selection: 'none',
    });
  // `mask` comes last and so dims the whole row, and it is passive so that taps still reach the
  // prizes beneath it.
  return component([ROW[0], height], {
    bg: loader([0, 0, ROW[0], height], {}, passive),
    level: label(level, '', 'gold', { ...centred, ...options }),
    track0: cells(LEVEL + 4, PLATE - LEVEL - 8),
    track1: cells(PLATE + 4, ROW[0] - PLATE - 8),
    mask: graph([0, 0, ROW[0], height], { shape: 'rect', color: 'rgba(6,8,22,0.4)', radius: 8 }, passive),
  });
}
/**
 * The number ends at 78, near where the straight part of the painted tag stops at 76, and so stays
 * out of its point.
 */
const passRung = rung(ROW[1], [4, 0, LEVEL - 18, ROW[1]], { size: 34 });
const passGrand = rung(100, [6, 0, LEVEL - 20, 100], { size: 18, wrap: false });

/**
 * `x` counts from the list, and the callers pass `LEVEL` and `PLATE`, so the headings stand over
 * their columns: 0 to 92, 92 to 288 and 288 to 600.
 */
const head = (x: number, width: number, text: string) =>
  label([LIST_X + x, CARDS_Y, width, 40], text, 'name', { size: 20, ...centred });
/**
 * An empty place without size, used for both `figure` and `portrait`. It is passive, which leaves
 * taps to the `touch` rectangle that follows them.
 */
const layer = nest([0, 0, 0, 0], 'ui://common/empty', undefined, passive);

/**
 * The list shows exactly five levels: 5 × 92 + 4 × 2 = 468. It ends at 596, and the grand level
 * stays fixed below it from 604 to 704, so a different row height needs new numbers here.
 */
const rewardPage = (golden: ReturnType<typeof passTrack>) =>
  component([1280, 720], {
    figure: layer,
    portrait: layer,
    touch: graph([880, 90, 390, 400], { shape: 'rect' }),
    top: nest([CARDS_X, CARDS_Y, ...HEAD], 'passLevel', passLevel),
    golden: nest(CARD_AT, 'passTrack', golden),
    heads: loader([LIST_X, CARDS_Y, ROW[0], 40], {}, passive),
    txt_level: head(0, LEVEL, '等级'),
    txt_free: head(LEVEL, PLATE - LEVEL, '免费'),
    txt_golden: head(PLATE, ROW[0] - PLATE, '黄金'),
    levels: list([LIST_X, CARDS_Y + 44, ROW[0], 468], { item: 'passRung', lineGap: 2, selection: 'none' }),
    preview: nest([LIST_X, 604, ROW[0], 100], 'passGrand', passGrand),
    slogan: loader([870, 424, 390, 110], {}, passive),
    plate: loader([915, 536, 300, 72], {}, passive),
    name: label([965, 546, 200, 48], '', 'title', { size: 24, ...centred }),
    btn_role: button([1146, 366, 124, 60], '详情', 'dark'),
    btn_exp: button([862, 626, 196, 72], '购买经验', 'blue'),
    btn_all: button([1072, 626, 196, 72], '一键领取'),
  });

/**
 * The three buttons share one rectangle, and `tick` with `done` lies in the same spot, so they are
 * alternatives and no two of these states may be visible together. The row is 1016 by 96, and its
 * picture reaches 8 beyond it on every side.
 */
const passTask = component([TASK[0] - 16, TASK[1] - 16], {
  bg: loader([-8, -8, ...TASK], {}, passive),
  text: label([28, 10, 590, 40], '', 'name', { size: 24, autoSize: 'shrink' }),
  progress: richLabel([28, 52, 590, 34], '', 'name', { size: 20, autoSize: 'shrink' }),
  rewards: cellList([630, 6, 184, 84], 'itemNew_84', { layout: 'row', columnGap: 8, align: 'right', scroll: 'none' }),
  btn_go: button([836, 18, 160, 60], '前往', 'blue'),
  btn_unlock: button([836, 18, 160, 60], '解锁', 'gold'),
  btn_claim: button([836, 18, 160, 60], '领取', 'green'),
  tick: image([836, 24, 48, 48], picture(sign('check-mark', 'jade', 48))),
  done: label([886, 24, 116, 48], '已完成', 'gold', centred),
});

/**
 * The list ends at 704, level with the card, and holds six tasks whole: 6 × 96 + 5 × 8 = 616 of
 * 620. The advice starts at 216 within the card, below the painted emblem, which ends at 200.
 */
const tasks = component([1280, 720], {
  top: nest([CARDS_X, CARDS_Y, ...HEAD], 'passLevel', passLevel),
  bg: loader(CARD_AT, {}, passive),
  advice: label([CARDS_X + 16, CARD_AT[1] + 216, 180, 130], '完成任务获得战令经验，提升等级领取奖励', 'name', {
    size: 20,
    align: 'center',
    autoSize: 'shrink',
    wrap: true,
  }),
  reset: label([CARDS_X + 10, CARD_AT[1] + 350, 192, 36], '每日0点重置', 'gold', { size: 20, ...centred }),
  tasks: list([LIST_X, CARDS_Y, TASK[0] - 16, 620], { item: 'passTask', lineGap: 8, selection: 'none' }),
});

const left: NodeOptions = { relate: ['center', 'middle'] };

/** A package with such a pass spreads it, and `passPictures` into its skins. */
export function modePass(title: string, reward = '解锁全部黄金奖励') {
  // Made once, so that the card nested in the reward page and the one registered as `passTrack`
  // are the same component.
  const golden = passTrack(reward);
  // The offers are spread first, so a key below replaces an offer of the same name.
  return {
    ...passOffers,
    passPrize: prize,
    passTab,
    passLevel,
    passTrack: golden,
    passRung,
    passGrand,
    passTask,
    '2_zhalingjiangli': rewardPage(golden),
    '1_zhalingrenwu': tasks,
    zhanling1_sg: screen(
      {
        bg: loader(WHOLE, { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
        pages: nest(WHOLE, 'ui://common/empty'),
        plate: ribbon([12, 10, 316], left),
        title: label([66, 18, 208, 48], title, 'title', centred, left),
        tabs: list([340, 12, 380, 60], { item: 'passTab', layout: 'row', columnGap: 8, scroll: 'none' }, left),
        btn_help: roundButton(1132, 12, 'help', { relate: ['right', 'top'] }),
        btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
      },
      { opaque: true },
    ),
  };
}
