/*
 * Lays out the screen where several teams are prepared at once, and the tip that lists the active
 * curses. A team row reuses the tiles of the preset rows and takes its child names from the same
 * LAYOUT lists, but arranges them in a wider and lower row. The screen repeats teamRow for the
 * teams and curseSign for the curses along its foot, while the tip repeats curseLine with name and
 * explanation.
 */
import { RAMPS } from '#content/art/palette';
import { button, field, floor, label, panel, picture, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { PresetConst_yushe_ty } from '@/pets/lineUp/presets/PresetConst_yushe_ty';
import { medal } from './art';
import { BUTTON, CENTRED, HIDDEN, ONE_LINE, PASSIVE, stretched } from './parts';
import { heroTile, petTile, pieceTile, placed, skillTile, TURNED } from './presets';

/** The teams of the stage events, one for each layer. */

const LAYOUT = new PresetConst_yushe_ty();
/**
 * The screen's list is 560 high, which is exactly three rows of 184 with two gaps of 4. A higher
 * row would cut off the third team.
 */
const ROW = [1220, 184] as const;
const [W, H] = ROW;
/**
 * Left edge of the hero block. Three tiles at a pitch of 122 take 2 × 122 + 112 = 356 units, and
 * the two buttons below them (185 + 171) and the waiting plate have the same width, so a change of
 * pitch affects them too.
 */
const HEROES = 214;
/**
 * Left edge of the pets and skills. Three tiles at a pitch of 70 end at 794, which leaves 28 units
 * before the pieces.
 */
const OTHERS = 592;
/**
 * Left edge of the pieces, six to a line. Index 17 lands at x 1147, y 121 and ends at y 183, so
 * three lines just fit into the row. The lines are 60 apart though a tile is 62 high: its ground
 * is 60 high and starts 1 lower, so the grounds meet without overlapping.
 */
const PIECES = 822;

/** Lies over the characters of a team that the next fight doesn't take. */
const waiting = component([356, 48], {
  plate: panel([0, 0, 356, 48], 'tooltip'),
  text: label([8, 4, 340, 40], '候补队伍', 'title', CENTRED),
});

/**
 * The waiting plate n54 starts at y 38, which centres its 48 units on the hero tiles that run from
 * y 6 to 118. It comes after the tiles so that it lies on top of them.
 */
const teamRow = component(ROW, {
  bg: panel([0, 0, W, H], 'plain'),
  ...field('n38', [6, 2, 198, 60], { restrict: '^\r\n ^' }),
  n39: loader([168, 16, 30, 30], {}, PASSIVE),
  n52: button([6, 62, 198, 60], '', 'dark'),
  n14: roundButton(6, 122, 'previous', TURNED),
  n15: roundButton(70, 122, 'next', TURNED),
  n51: loader([144, 126, 52, 52], {}, PASSIVE),
  ...placed(LAYOUT.character_com, (i) => nest([HEROES + 122 * i, 6, 112, 112], 'heroTile', heroTile)),
  n16: button([HEROES, 122, 171, 60], '预设', 'blue'),
  n17: button([HEROES + 185, 122, 171, 60], '清空', 'red'),
  petTitle: label([OTHERS, 2, 206, 26], '召唤兽', 'hint', CENTRED),
  ...placed(LAYOUT.pet_com, (i) => nest([OTHERS + 70 * i, 28, 62, 62], 'petTile', petTile)),
  skillTitle: label([OTHERS, 92, 206, 26], '冒险技能', 'hint', CENTRED),
  ...placed(LAYOUT.skill_com, (i) => nest([OTHERS + 70 * i, 118, 62, 62], 'skillTile', skillTile)),
  ...placed(LAYOUT.equip_com, (i) =>
    nest([PIECES + 65 * (i % 6), 1 + 60 * Math.floor(i / 6), 60, 62], 'pieceTile', pieceTile),
  ),
  lead: image([HEROES - 4, 2, 34, 34], picture(medal('crown', RAMPS.ruby)), {}, PASSIVE),
  n54: nest([HEROES, 38, 356, 48], 'waiting', waiting, { ...HIDDEN, ...PASSIVE }),
  bg_mask_house: graph([0, 0, W, H], { shape: 'rect', color: 'rgba(4,6,16,0.5)', radius: 8 }, HIDDEN),
  n53: panel([206, 50, 490, 88], 'tooltip', HIDDEN),
  n57: list(
    [218, 64, 466, 60],
    { item: 'planEntry', layout: 'row', scroll: 'none', selection: 'none', columnGap: 8 },
    HIDDEN,
  ),
});

/**
 * The icon is inset by 5 on each side of the buff picture, which stays visible as a rim. The
 * height of 68 equals that of the curses list.
 */
const curseSign = component([68, 68], { buff: loader([0, 0, 68, 68]), icon_1: loader([5, 5, 58, 58]) }, BUTTON);

/**
 * The panel is 4 shorter than the line, which together with the line gap of 4 leaves 8 units
 * between two panels.
 */
const curseLine = component([600, 84], {
  bg: panel([0, 0, 600, 80], 'plain'),
  buff: loader([10, 7, 66, 66]),
  icon_1: loader([14, 11, 58, 58]),
  name: label([92, 4, 492, 34], '', 'gold', ONE_LINE),
  explain: label([92, 38, 492, 36], '', 'body', { ...ONE_LINE, size: 20 }),
});

/**
 * The Rect annotation keeps this a tuple of four numbers. The floor and the board share it, so
 * they can't drift apart.
 */
const TIP: Rect = [320, 90, 640, 540];

/** Texts stand above and below the board, on any landscape. */
const BAND = { shape: 'rect', color: 'rgba(9,14,34,0.62)' } as const;

/**
 * The keys teamRow, curseSign and curseLine are the item names of the lists below, and waiting is
 * the name under which teamRow nests its plate.
 */
export const teamComponents = {
  waiting,
  teamRow,
  curseSign,
  curseLine,
  buff_ty1: screen({
    mask: shade(),
    floor: floor(TIP),
    board: panel(TIP),
    title: label([340, 104, 600, 48], '当前诅咒', 'title', CENTRED),
    list: list([340, 158, 600, 424], { item: 'curseLine', scroll: 'vertical', selection: 'none', lineGap: 4 }),
    hint: label([440, 588, 400, 32], '点击任意位置关闭', 'hint', CENTRED),
  }),
  yushe_ty_mw: screen(
    {
      bg16: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      head: graph([0, 0, 1280, 62], BAND, { ...PASSIVE, relate: ['width', 'top'] }),
      // Reaches the end of a higher screen too.
      foot: graph([0, 626, 1280, 360], BAND, { ...PASSIVE, relate: ['width', 'middle'] }),
      bg_ty1: stretched([8, 58, 1264, 572]),
      btn_close: roundButton(1206, 2, 'back', { relate: ['right', 'top'] }),
      heading: label([30, 4, 230, 52], '多队备战', 'headline', ONE_LINE, { relate: ['left', 'top'] }),
      text: label(
        [280, 6, 910, 50],
        '',
        'body',
        { autoSize: 'shrink', size: 21, align: 'right' },
        { relate: ['right', 'top'] },
      ),
      list: list([30, 64, W, 560], { item: 'teamRow', scroll: 'vertical', selection: 'none', lineGap: 4 }),
      curseTitle: label([30, 634, 76, 78], '诅咒', 'gold', CENTRED),
      curses: list([110, 640, 420, 68], { item: 'curseSign', layout: 'row', scroll: 'horizontal', columnGap: 6 }),
      score: richLabel([540, 636, 384, 76], '', 'name', { autoSize: 'shrink', wrap: true }),
      btn_fight: button([934, 634, 316, 78], ''),
    },
    { opaque: true },
  ),
};
