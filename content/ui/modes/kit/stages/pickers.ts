/*
 * Lays out two dialogs of a stage event: the choice of curses, with one list for the own side and
 * one for the enemy, and the rewards of a chapter, with its figure on the left and stars, gifts
 * and claim button on the right. Each begins with a shade and a floor, then the painted board,
 * then the contents, so that the later parts lie on top. `pickers` hands out the dialogs and the
 * parts they name.
 */
import { RAMPS } from '#content/art/palette';
import {
  cellList,
  check,
  divider,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { medal as seal } from '#content/ui/pets/kaizhanxitong/art';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { FIGHT } from './sizes';

/** The choice of curses, and the rewards of the chapters. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const oneLine = { ...centred, wrap: false } as const;

/**
 * The background is 80 high and leaves 4 free at the foot. `buff` and the smaller `icon_1` share
 * the centre (41, 40), so one can lie over the other.
 */
const curse = component([520, 84], {
  bg: panel([0, 0, 520, 80], 'note'),
  buff: loader([8, 7, 66, 66], {}, passive),
  icon_1: loader([12, 11, 58, 58], {}, passive),
  explain: label([86, 6, 256, 68], '', 'paper', { size: 20, autoSize: 'shrink', wrap: true }),
  score: label([346, 6, 76, 68], '', 'paperTitle', { size: 22, ...oneLine }),
  toggle: check([440, 10, 64, 60]),
});

/**
 * Floor and picture both take this rectangle. Its size equals the dialog painted as `bg2`, so
 * change the two together.
 */
const CURSES: Rect = [60, 64, 1160, 620];
/**
 * The height holds five whole rows: 5 * 84 + 4 * 4 = 436. Further curses are reached by scrolling.
 */
const column = (x: number) =>
  list([x, 154, 528, 436], { item: 'curse', scroll: 'vertical', selection: 'none', lineGap: 4 });

const curses = screen({
  mask: shade(),
  floor: floor(CURSES),
  bg2: loader(CURSES, { fit: 'scaleFree' }, passive),
  ribbon: ribbon([440, 26, 400]),
  title: label([500, 36, 280, 48], '选择诅咒', 'title', centred),
  ownSign: image([96, 110, 44, 44], picture(seal('checked-shield', RAMPS.sapphire, 44))),
  ownTitle: label([148, 110, 440, 44], '我方', 'paperTitle', oneLine),
  enemySign: image([660, 110, 44, 44], picture(seal('daemon-skull', RAMPS.ruby, 44))),
  enemyTitle: label([712, 110, 440, 44], '敌方', 'paperTitle', oneLine),
  own: column(96),
  enemy: column(660),
  line: divider([96, 588, 1092]),
  count: richLabel([100, 606, 500, 56], '', 'paper', { autoSize: 'shrink', wrap: false }),
  score: richLabel([640, 606, 548, 56], '', 'paper', { align: 'right', autoSize: 'shrink', wrap: false }),
  btn_help: roundButton(1114, 84, 'help'),
  btn_close: roundButton(1186, 46, 'close'),
});

/**
 * Measured like the fight button, with a slightly smaller title.
 */
const chapterClaim = component(
  FIGHT,
  {
    icon: loader([0, 0, ...FIGHT], {}, passive),
    title: label([24, 4, FIGHT[0] - 48, FIGHT[1] - 12], '', 'headline', { ...oneLine, size: 28 }),
  },
  { extension: 'button', button: { downScale: 0.96 } },
);

/**
 * As large as the board painted as `bg3`, whose window must stay behind `figure`.
 */
const CHAPTERS: Rect = [140, 66, 1000, 596];
/**
 * The right half is centred on x 844: title, text, well, gifts and the claim button all share that
 * middle, so move them together.
 */
const chapters = screen({
  mask: shade(),
  floor: floor(CHAPTERS),
  bg3: loader(CHAPTERS, { fit: 'scaleFree' }, passive),
  ribbon: ribbon([440, 28, 400]),
  caption: label([500, 38, 280, 48], '章节奖励', 'title', centred),
  figure: nest([176, 110, 400, 500], 'ui://common/empty', undefined, passive),
  title: label([604, 120, 480, 52], '', 'headline', oneLine),
  text: label([614, 178, 460, 130], '', 'body', { autoSize: 'shrink', wrap: true, align: 'center' }),
  star: image([766, 319, 30, 30], marks.star),
  stars: label([804, 312, 160, 44], '', 'gold', { size: 26 }),
  well: panel([614, 370, 460, 136], 'inset'),
  gifts: cellList([634, 383, 420, 110], 'itemNew', {
    layout: 'row',
    align: 'center',
    columnGap: 12,
    scroll: 'none',
    selection: 'none',
  }),
  btn_get: nest([844 - FIGHT[0] / 2, 526, ...FIGHT], 'chapterClaim', chapterClaim),
  btn_left: roundButton(112, 330, 'previous'),
  btn_right: roundButton(1108, 330, 'next'),
  btn_close: roundButton(1104, 48, 'close'),
});

/**
 * The lists and `nest` look parts up by these keys, so `curse` and `chapterClaim` must match the
 * strings used above.
 */
export const pickers = { curse, chapterClaim, buff_ty: curses, nandu_ty: chapters };
