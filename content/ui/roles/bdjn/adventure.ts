/*
 * Lays out the adventure skill page in two forms that share the skill tiles, the stage on the left
 * and the three columns of facts. In one form the sheet on the right holds several groups at the
 * same place, for details, activation, milestones and levelling up, and code has to choose which
 * of them shows. In the older form the sheet is a single nested component. Both records use the
 * keys skillTile and lanmu1, so one package can take only one of them.
 */
import { selectionFrame } from '#content/art/storage';
import { BEHIND, button, divider, label, panel, picture, richLabel, roundButton } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, graph, group, image, list, nest } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';
import { area, CENTERED, emblem, PAGE_SIZE, PARAGRAPH, PRESS, RADIO, rim, SELECTED, STILL, slot } from '../juese/parts';
import { YARD } from './art';
import { costs, currentText, heading, headingGround, nextText, SHEET, scrollingPane, TEXT } from './parts';

/**
 * The value of each of these constants is the key of a group() child in lanmu1; a renamed group
 * needs its constant changed too.
 */
const DETAIL = { group: 'detailGroup' };
const ACTIVATION = { group: 'activation' };
const MILESTONES = { group: 'n107' };
const LEVEL_UP = { group: 'n105' };
/**
 * A group inside a group: the child cost itself belongs to n105, so its members name only cost.
 */
const COST = { group: 'cost' };

/**
 * Icon, rim and chosen frame share the centre (56, 52): 14 + 42 = 2 + 54 and 10 + 42 = -2 + 54.
 * Lock and level number sit side by side in the lower part of the icon.
 */
export const skillTile = component(
  [112, 142],
  {
    n3: slot([14, 10, 84, 84]),
    rim: rim(14, 10, 84),
    chosen: image([2, -2, 108, 108], picture(selectionFrame()), {}, SELECTED),
    n14: label([50, 66, 44, 28], '', 'number', { color: '#ffd873', size: 22 }),
    n6: image([14, 62, 32, 32], marks.lock),
    name: label([0, 100, 112, 42], '', 'name', { ...CENTERED, size: 18, wrap: true }),
  },
  RADIO,
);

/** The preview's figures stand at x 520 and 850, y 620 of the holders. */
const holder = () => area([-216, -94, 0, 0], { ...STILL, scale: 0.8 });
/**
 * Spread into both forms of the page, so a change here shows in both. Five tiles take 5 * 112 + 4
 * * 4 = 576 of the list's 640, which leaves part of a sixth in view.
 */
const stage = {
  tx1: holder(),
  tx2: holder(),
  shelf: panel([4, 458, 656, 158], 'plain'),
  skill_list: list([12, 462, 640, 150], { item: 'skillTile', layout: 'row', columnGap: 4, margin: [6, 0, 0, 0] }),
};

/** Level, cooldown and energy in three columns from x on. */
function facts(x: number, options: NodeOptions = {}) {
  // Columns of 116 with gaps of 2 span the strip exactly: 2 * 118 + 116 = 352.
  const caption = (i: number) =>
    label([x + 118 * i, 134, 116, 42], '', 'paperHint', { ...CENTERED, wrap: true }, options);
  // Shares y and height with the dark strip behind it, so the two must move together.
  const value = (i: number) => label([x + 118 * i, 178, 116, 34], '', 'name', CENTERED, options);
  return {
    facts: graph([x, 178, 352, 34], { shape: 'rect', color: '#22305c', radius: 10 }, options),
    ...{ txt_sec1: caption(0), txt_sec2: caption(1), txt_sec3: caption(2) },
    ...{ txt_level: value(0), txt_cd: value(1), txt_energy: value(2) },
  };
}

/**
 * The frame is 6 larger than the icon on each side and comes second, after the icon.
 */
const medal = component([108, 108], { icon_skill: slot([6, 6, 96, 96]), img_yuan: slot([0, 0, 108, 108]) });
/**
 * This pane and the next both call their text txt_story; they are separate components, so the
 * names don't clash.
 */
const effectPane = scrollingPane('txt_story', [352, 60], 'paper');
const storyPane = scrollingPane('txt_story', [352, 58], 'paperHint');
/**
 * Three of these fill the list in lanmu1: 3 * 104 + 2 * 20 = 352. The track there runs from the
 * middle of the first sign, 52, to that of the third, 52 + 248 = 300, at the height of the signs'
 * centre (423 + 3 = 384 + 42). A new size or gap means a new track.
 */
const milestone = component(
  [104, 120],
  { sign: slot([10, 0, 84, 84]), level: label([0, 86, 104, 32], '', 'paperTitle', { ...CENTERED, size: 22 }) },
  PRESS,
);
/**
 * Serves both as a row of allLevels and alone as n106 on the page. The effect ends at 534, just
 * short of the lock at 542.
 */
const levelNote = component([592, 76], {
  ground: slot([0, 0, 592, 76]),
  level: label([20, 8, 80, 60], '', 'gold'),
  effect: richLabel([104, 8, 430, 60], '', 'body', { size: 20, wrap: true, autoSize: 'shrink' }),
  lock: image([542, 22, 32, 32], marks.lock),
});
/**
 * The ground reaches 8 beyond the component on each side, as 664 + 16 = 680 and 616 + 16 = 632.
 */
const allLevels = component(
  [664, 616],
  {
    n0: slot([-8, -8, 680, 632]),
    title: label([120, 18, 424, 48], '全部等级', 'title', CENTERED),
    n1: list([36, 76, 592, 512], { item: 'levelNote', selection: 'none' }),
  },
  { opaque: true },
);

/**
 * The buttons btn_sz and btn_sj have the same rectangle, and n85 and n86 fill the same row, so
 * showing two of their groups at once would stack them. The level note with its dim ground and the
 * list of all levels come last, after everything they have to cover.
 */
export const adventureComponents = {
  skillTile,
  medal,
  effectPane,
  storyPane,
  milestone,
  levelNote,
  allLevels,
  lanmu1: component(PAGE_SIZE, {
    yard: slot([0, 0, ...YARD]),
    ...stage,
    btn_all: button([18, 16, 170, 56], '全部等级', 'dark'),
    bg_sec: slot([SHEET - 8, -8, 424, 632]),

    detailGroup: group(),
    img_g: slot([TEXT - 34, -10, 172, 172], { ...STILL, ...DETAIL }),
    n55: nest([TEXT - 2, 22, 108, 108], 'medal', medal, DETAIL),
    txt_name: richLabel([TEXT + 120, 34, 230, 84], '', 'paperTitle', { wrap: true, autoSize: 'shrink' }, DETAIL),
    ...facts(TEXT, DETAIL),
    n31: nest([TEXT, 222, 352, 60], 'effectPane', effectPane, DETAIL),
    n34: nest([TEXT, 288, 352, 58], 'storyPane', storyPane, DETAIL),
    line: { ...divider([TEXT, 348, 352]), ...DETAIL },
    btn_sz: button([SHEET + 94, 526, 220, 66], '升级', 'gold', DETAIL),

    activation: group(),
    bb_1: costs(370, ACTIVATION),
    btn_sj: button([SHEET + 94, 526, 220, 66], '激活', 'gold', ACTIVATION),

    n107: group(),
    track: graph([TEXT + 52, 423, 248, 6], { shape: 'rect', color: '#9c7440' }, MILESTONES),
    n87: list(
      [TEXT, 384, 352, 124],
      { item: 'milestone', layout: 'row', columnGap: 20, scroll: 'none', selection: 'none' },
      MILESTONES,
    ),

    n105: group(),
    n104: label([TEXT + 20, 26, 312, 48], '', 'paperTitle', CENTERED, LEVEL_UP),
    img_45: headingGround(84, LEVEL_UP),
    now: heading(84, '当前效果', LEVEL_UP),
    n92: currentText(120, 84, LEVEL_UP),
    img_45_1: headingGround(212, LEVEL_UP),
    next: heading(212, '下级效果', LEVEL_UP),
    n93: nextText(248, 84, LEVEL_UP),
    cost: group(undefined, LEVEL_UP),
    n95: { ...divider([TEXT, 348, 352]), ...COST },
    xhlist: costs(370, COST),
    n85: button([TEXT, 526, 168, 66], '返回', 'blue', LEVEL_UP),
    n86: button([TEXT + 184, 526, 168, 66], '确定', 'gold', LEVEL_UP),

    n116: group(),
    n115: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.5)' }, { group: 'n116' }),
    n106: nest([488, 300, 592, 76], 'levelNote', levelNote, { group: 'n116', ...STILL }),

    n114: group(),
    n84: nest([0, 0, 664, 616], 'allLevels', allLevels, { group: 'n114' }),
    n117: roundButton(590, 12, 'close', { group: 'n114' }),
  }),
};

/**
 * Places are relative to the sheet, and x 28 stands where the other form writes TEXT: img_g is at
 * TEXT - 34 there and at 28 - 34 = -6 here.
 */
const olderDetail = component([408, 616], {
  bg_sec: slot([-8, -8, 424, 632]),
  img_g: slot([-6, -10, 172, 172], STILL),
  icon_skill: slot([32, 28, 96, 96]),
  img_yuan: slot([26, 22, 108, 108]),
  txt_name: label([148, 34, 230, 84], '', 'paperTitle', { size: 28, autoSize: 'shrink' }),
  ...facts(28),
  txt_effect: richLabel([28, 232, 352, 110], '', 'paper', PARAGRAPH),
  line: divider([28, 348, 352]),
  txt_story: label([28, 372, 352, 90], '', 'paperHint', { ...PARAGRAPH, size: 20 }),
  book: emblem(144, 468, 120, 'spell-book', 'paper'),
});

/**
 * Here detailGroup is a nested component and not a group, so its texts are reached through it
 * rather than on the page.
 */
export const olderAdventureComponents = {
  skillTile,
  olderDetail,
  lanmu1: component(PAGE_SIZE, {
    n50: slot([0, 0, ...YARD]),
    ...stage,
    detailGroup: nest([SHEET, 0, 408, 616], 'olderDetail', olderDetail),
  }),
};
