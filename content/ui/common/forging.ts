/*
 * Lays out the forging dialogs: a comparison of whole-body bonuses, a confirmation, a list to
 * choose a piece from, and a result. `forgePiece` and `bonusTier` are the building blocks that the
 * larger ones nest or list. `qszb` holds a single and a paired view of the bonus on top of each
 * other, of which one should show at a time. The skins at the end are drawn to the sizes of the
 * loaders that show them.
 */
import { plate, showcase, tickedFrame } from '#content/art/forge';
import { RAMPS } from '#content/art/palette';
import { component, list, loader, nest } from '@/engine/ui/author';
import {
  button,
  cell,
  divider,
  floor,
  label,
  panel,
  popup,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '../kit';

const CENTERED = { align: 'center', autoSize: 'shrink' } as const;
const SHRINK = { autoSize: 'shrink' } as const;

/**
 * The frame `img_xz` stands 8 px out around the 110 px cell. Neither takes touches, so a tap
 * counts for the piece as a whole. Five pieces fit across the list of `zhuangbei_ty1`: 5 × 140 + 4
 * × 6 = 724 of 726 px.
 */
const forgePiece = component([140, 168], {
  item: cell([15, 6, 110, 110], 'item', { touchable: false }),
  img_xz: loader([7, -2, 126, 126], { fit: 'scaleFree' }, { touchable: false }),
  worn: loader([100, 48, 36, 36], {}),
  title: richLabel([0, 118, 140, 48], '', 'name', { size: 19, valign: 'top', wrap: true, ...CENTERED }),
});

/**
 * Callers step by 32, the height of a line, so the last one at 206 ends at 238 on the 256 px
 * plate.
 */
const line = (y: number, style: 'body' | 'gold' = 'body') =>
  label([30, y, 340, 32], '', style, { size: 20, ...SHRINK });
/** One tier of a whole-body bonus. */
const bonusTier = component([400, 256], {
  bg: loader([0, 0, 400, 256], { fit: 'scaleFree' }),
  tier: richLabel([18, 12, 364, 60], '', 'name', { size: 20, ...CENTERED }),
  life: line(78),
  attack: line(110),
  defence: line(142),
  special1: line(174, 'gold'),
  special2: line(206, 'gold'),
});

/**
 * `qszb` centres this on the wider pair: (890 - 460) / 2 = 215 and (410 - 370) / 2 = 20.
 */
const bonusSingle = component([460, 370], {
  board: panel([0, 0, 460, 370]),
  heading: label([30, 20, 400, 48], '', 'title', CENTERED),
  line: divider([50, 66, 360]),
  now: nest([30, 88, 400, 256], 'bonusTier', bonusTier),
});

/**
 * Two tiers with equal margins make up the width: 30 + 400 + 30 + 400 + 30 = 890. They start 40 px
 * lower than in the single view to leave a row for the two names.
 */
const bonusPair = component([890, 410], {
  board: panel([0, 0, 890, 410]),
  heading: label([145, 20, 600, 48], '', 'title', CENTERED),
  line: divider([245, 66, 400]),
  nowName: label([30, 88, 400, 36], '当前效果', 'gold', CENTERED),
  nextName: label([460, 88, 400, 36], '下一级', 'gold', CENTERED),
  now: nest([30, 128, 400, 256], 'bonusTier', bonusTier),
  next: nest([460, 128, 400, 256], 'bonusTier', bonusTier),
});

/** Dialogs of forging that open outside of the blacksmith's package. */
export const forging = {
  forgePiece,
  bonusTier,
  bonusSingle,
  bonusPair,
  qszb: component([890, 410], {
    single: nest([215, 20, 460, 370], 'bonusSingle', bonusSingle),
    pair: nest([0, 0, 890, 410], 'bonusPair', bonusPair),
  }),
  '7hechengzhuangtai_1': screen({
    ...popup([700, 460], '合成'),
    card: panel([330, 196, 620, 180], 'plain'),
    item: cell([366, 214, 110, 146], 'itemNamed'),
    desc: richLabel([510, 210, 420, 152], '', 'body', SHRINK),
    question: label([330, 388, 620, 100], '', 'paper', { size: 23, bold: true, ...CENTERED }),
    btn_ok: button([520, 498, 240, 72], '合成'),
  }),
  zhuangbei_ty1: screen({
    mask: shade(),
    floor: floor([90, 70, 1100, 610]),
    zb_ty1: loader([82, 62, 1116, 626], { fit: 'scaleFree' }),
    ribbon: ribbon([290, 32, 700]),
    title: label([360, 42, 560, 48], '', 'title', CENTERED),
    well: panel([118, 118, 750, 534], 'inset'),
    list: list([130, 130, 726, 510], {
      item: 'forgePiece',
      layout: 'flowRow',
      columnGap: 6,
      lineGap: 4,
      scroll: 'vertical',
      selection: 'none',
    }),
    empty: label([160, 340, 666, 80], '', 'hint', { size: 26, ...CENTERED }),
    tool: loader([922, 150, 200, 200], { fit: 'scale' }),
    toolName: richLabel([886, 356, 272, 40], '', 'title', CENTERED),
    tip: label([890, 400, 264, 116], '', 'hint', { size: 19, ...CENTERED }),
    img: loader([962, 524, 40, 40], { fit: 'scale' }),
    num: richLabel([1008, 524, 130, 40], '', 'number', { size: 24, align: 'left' }),
    btn_ok: button([902, 574, 240, 72], ''),
    btn_close: roundButton(1152, 46, 'close'),
  }),
  zhuangbei_ty2: screen({
    mask: shade(),
    floor: floor([340, 140, 600, 440]),
    zb_ty2: loader([332, 132, 616, 456], { fit: 'scaleFree' }),
    ribbon: ribbon([440, 102, 400]),
    heading: label([500, 112, 280, 48], '洗练成功', 'title', CENTERED),
    item: nest([570, 216, 140, 168], 'forgePiece', forgePiece),
    title: label([370, 404, 540, 64], '', 'title', CENTERED),
    btn_ok: button([520, 480, 240, 72], '确定'),
    btn_close: roundButton(902, 116, 'close'),
  }),
};

/**
 * The pair of numbers is a point inside the picture, not on the screen. For `zb_ty1.png` it is the
 * centre of `tool`: 922 + 100 - 82 = 940 and 150 + 100 - 62 = 188. Moving `tool` or the loader
 * means recomputing it; in `zb_ty2.png` the point lies likewise behind the item.
 */
export const forgingSkins = {
  'zb_ty1.png': showcase(1116, 626, RAMPS.amber, [940, 188], 230),
  'zb_ty2.png': showcase(616, 456, RAMPS.violet, [308, 146], 280),
  'img_xz.png': tickedFrame,
  'jiahceng1.png': plate(400, 256, RAMPS.jade),
  'jiahceng2.png': plate(400, 256, RAMPS.ink),
};
