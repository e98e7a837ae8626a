/*
 * Declares two windows about furniture: `qtank_xiaog1` lists bonuses under two tabs, and
 * `qtank_fangzhi` shows the details of a piece or a statue. The row components of the first are
 * sized to share one flowing list. The second lays alternative contents over the same place and
 * parts them by groups, which code has to show or hide.
 */
import { heading } from '#content/art/tips';
import { floor, label, panel, picture, ribbon, richLabel, roundButton, screen, shade, tabs } from '#content/ui/kit';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';

/** What furniture is good for: the bonuses of a whole street, and one piece in detail. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * A pair of `bonusTrait` with the gap of 8 is 396 + 8 + 396 = 800. The list `rows` is 812 wide and
 * flows, so two traits share a row, while a component of this width takes a row to itself.
 */
const WIDE = 800;

const bonusHeading = component([WIDE, 40], {
  band: image([0, 6, WIDE, 28], picture(heading(WIDE, '#c9a468', 0.6))),
  title: label([12, 6, 400, 28], '', 'paperTitle', { size: 22 }),
});

/** One attribute; two of them stand side by side. */
const bonusTrait = component([396, 42], {
  ground: panel([0, 0, 396, 40], 'paperInset'),
  element: loader([8, 5, 30, 30], { fit: 'scale' }),
  text: richLabel([46, 0, 342, 40], '', 'paper', { size: 20, autoSize: 'shrink' }),
});

/**
 * The text grows with its content, but ground and name follow the height of the row, so a longer
 * text needs the row itself made taller. At first the text takes 14 to 48 of the panel's 62, with
 * 14 free above and below.
 */
const bonusLine = component([WIDE, 64], {
  ground: panel([0, 0, WIDE, 62], 'paperInset', { relate: ['height'] }),
  name: label([14, 0, 180, 62], '', 'paperTitle', { size: 20, wrap: true, autoSize: 'shrink' }, { relate: ['height'] }),
  text: richLabel([204, 14, 582, 34], '', 'paper', { size: 20, autoSize: 'height', valign: 'top' }),
});

/**
 * The icon reaches down to 114, so a row fitted to a short text must not become lower than that.
 */
const bonusPiece = component([WIDE, 130], {
  ground: panel([0, 0, WIDE, 128], 'paperInset', { relate: ['height'] }),
  icon: loader([12, 10, 104, 104], { fit: 'scale' }),
  name: label([132, 8, 640, 34], '', 'paperTitle', { size: 22, autoSize: 'shrink' }),
  text: richLabel([132, 44, 652, 30], '', 'paper', { size: 19, autoSize: 'height', valign: 'top', lineSpacing: 4 }),
});

const detailTrait = component([440, 38], {
  element: loader([4, 3, 32, 32], { fit: 'scale' }, passive),
  text: richLabel([46, 0, 390, 38], '', 'body', { size: 20, autoSize: 'shrink' }),
});

/**
 * Three skills with one line of text take 3 * 60 + 2 * 10 = 200 of the 262 in `skills`; longer
 * texts leave room for fewer.
 */
const detailSkill = component([440, 60], {
  name: label([4, 0, 150, 30], '', 'gold', { size: 20, autoSize: 'shrink' }),
  chance: richLabel([156, 0, 280, 30], '', 'hint', { align: 'right', autoSize: 'shrink' }),
  text: richLabel([4, 32, 432, 28], '', 'body', { size: 19, autoSize: 'height', valign: 'top' }),
});

/**
 * Stands at the foot of the board, so the text wraps and shrinks instead of growing: the component
 * ends at 694 and the board at 708.
 */
const detailText = component([440, 104], {
  band: image([0, 0, 440, 28], picture(heading(440, '#3a4d86', 0.9))),
  title: label([8, 0, 420, 28], '', 'gold', { size: 20 }),
  text: label([4, 32, 432, 70], '', 'hint', {
    size: 18,
    color: '#dfe5f5',
    valign: 'top',
    wrap: true,
    autoSize: 'shrink',
  }),
});

/**
 * This group and `statue` cover the same area below the title band, so the two must not be seen
 * together.
 */
const FURNITURE = { group: 'furniture' };
const STATUE = { group: 'statue' };
/**
 * Kept apart from `furniture`, so that the skill panel can be hidden while the traits stay. It
 * lies across the skill list of a statue and has to be hidden for one.
 */
const SKILL = { group: 'skill' };

/**
 * `page` needs an entry for each tab: two labels, pages `0` and `1`. The group `empty` lies over
 * the middle of `rows`, so it belongs on screen when the list has nothing to show.
 */
export const furniture = {
  bonusHeading,
  bonusTrait,
  bonusLine,
  bonusPiece,
  detailTrait,
  detailSkill,
  detailText,
  qtank_xiaog1: screen(
    {
      bg: shade(),
      ground: floor([187, 44, 906, 640]),
      paper: loader([187, 44, 906, 640], { fit: 'scaleFree' }, passive),
      heading: ribbon([440, 8, 400]),
      title: label([500, 18, 280, 48], '加成效果', 'title', centred, passive),
      btn_close: roundButton(1052, 24, 'close'),
      ...tabs('top', [236, 88], 'page', ['总计', '分类'], 170),
      rows: list([236, 158, 812, 488], {
        item: 'bonusLine',
        layout: 'flowRow',
        lineGap: 6,
        columnGap: 8,
        scroll: 'vertical',
        selection: 'none',
      }),
      empty: group(),
      emptyPicture: loader([540, 250, 200, 138], { fit: 'scale' }, { group: 'empty', ...passive }),
      emptyText: label([340, 400, 600, 44], '', 'paper', centred, { group: 'empty', ...passive }),
    },
    { controllers: { page: ['0', '1'] } },
  ),
  qtank_fangzhi: screen({
    bg: shade(),
    ground: floor([400, 16, 480, 692]),
    board: panel([400, 16, 480, 692], 'ink'),
    grade_bg: loader([408, 24, 464, 168], { fit: 'scaleFree' }, passive),
    icon_bg: loader([716, 34, 148, 148], { fit: 'scale' }, passive),
    icon: loader([722, 40, 136, 136], { fit: 'scale' }, passive),
    name: label([424, 34, 286, 44], '', 'title', { autoSize: 'shrink' }, passive),
    kind: loader([424, 86, 46, 46], { fit: 'scale' }, passive),
    grade_plate: panel([480, 92, 140, 36], 'note'),
    grade: richLabel([484, 92, 132, 36], '', 'paperTitle', { size: 20, ...centred }, passive),
    title_bg: loader([420, 202, 440, 28], { fit: 'scaleFree' }, passive),
    title: label([428, 202, 420, 28], '', 'gold', { size: 20 }, passive),
    furniture: group(),
    traits: list([420, 236, 440, 170], { item: 'detailTrait', selection: 'none', lineGap: 2 }, FURNITURE),
    note: richLabel([424, 412, 432, 58], '', 'hint', { wrap: true, autoSize: 'shrink' }, FURNITURE),
    skill: group(),
    skill_bg: panel([420, 478, 440, 104], 'inset', SKILL),
    skill_name: label([436, 484, 340, 34], '', 'gold', { size: 21, autoSize: 'shrink' }, SKILL),
    skill_text: richLabel([436, 518, 350, 58], '', 'body', { size: 19, wrap: true, autoSize: 'shrink' }, SKILL),
    btn_explain: roundButton(792, 500, 'help', SKILL),
    statue: group(),
    portrait: loader([424, 238, 72, 72], { fit: 'scale' }, STATUE),
    skill_icon: loader([510, 242, 64, 64], { fit: 'scale' }, STATUE),
    statue_skill: label([588, 242, 270, 64], '', 'name', { autoSize: 'shrink' }, STATUE),
    skills: list([420, 318, 440, 262], { item: 'detailSkill', selection: 'none', lineGap: 10 }, STATUE),
    desc: nest([420, 590, 440, 104], 'detailText', detailText),
  }),
};
