/*
 * Lays out the pages of the character, newcomer and pet prayers. Small helpers build strips,
 * headlines and standing cards, and the exported object assembles them into full pages of 1280 by
 * 720. Names of characters come from the tables when the module loads, so those tables must hold
 * the ids and positions asked for here. Transitions find their targets by key, so a renamed part
 * has to be renamed in its steps as well.
 */
import { band } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { CHARACTERS } from '#content/tables/kit/cast';
import { FIVE_STARS, NEWCOMER_FACES, STANDARD_FACES } from '#content/tables/kit/pools';
import { button, label, picture, richLabel, screen } from '#content/ui/kit';
import { area, CENTERED, fadeIn, PARAGRAPH, PRESS, STILL, slot, wallpaper } from '#content/ui/roles/juese/parts';
import { component, image, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect, TransitionStep } from '@/engine/ui/schema';
import { STANDEE, tablet } from './art';

const FULL = [0, 0, 1280, 720] as const;
const FILL = { relate: ['width', 'height'] } as const;
const PROMISE = '每10次祈祷必得四星或以上角色';

/**
 * Draws the band at the size of its own rectangle, so the picture is not stretched: [370, 80, 800,
 * 60] gives band(800, 60).
 */
const strip = (rect: Rect) => image(rect, picture(band(rect[2], rect[3])), {}, STILL);
const headline = (rect: Rect, text: string) => label(rect, text, 'headline', { size: 46, ...CENTERED, wrap: false });
/**
 * The options let a caller anchor the line; zixuankachi ties its copy to the centre, while
 * showcase takes the defaults.
 */
const endLine = (options: NodeOptions = {}) =>
  label([290, 548, 440, 34], '', 'name', { size: 20, autoSize: 'shrink' }, options);

/** A tall card with a character and a name. */
const standee = component(
  STANDEE,
  { icon: slot([0, 0, ...STANDEE]), title: label([10, 322, 156, 40], '', 'title', { size: 24, ...CENTERED }) },
  { extension: 'label' },
);
/**
 * Neighbours stand 22 apart in height: places 0, 2 and 4 at 150, places 1 and 3 at 172. The
 * floating animation relies on the same rule.
 */
const standeeY = (place: number) => 150 + (place % 2) * 22;
const standeeAt = (place: number, title: string) =>
  nest([296 + 194 * place, standeeY(place), ...STANDEE], 'standee', standee, { title });

/**
 * Both showcases share this page and differ only in the tag. The five steps get the same number,
 * 350, so the figure, the pictures and the texts appear together.
 */
const showcase = (tag: string) =>
  screen(
    {
      bg: wallpaper(),
      rolel: area([310, 60, 900, 660]),
      n25: slot([280, 130, 450, 400]),
      heading: slot([280, 96, 450, 150]),
      tag: label([380, 104, 250, 34], tag, 'gold', CENTERED),
      hero: label([330, 150, 350, 70], '', 'headline', { size: 54, ...CENTERED, wrap: false }),
      about: label([314, 268, 382, 120], '', 'body', { size: 20, ...PARAGRAPH, valign: 'middle', align: 'center' }),
      promise: label([304, 392, 402, 44], PROMISE, 'gold', { size: 20, ...CENTERED }),
      n22: button([415, 444, 180, 60], '详情', 'blue'),
      n14: endLine(),
    },
    { transitions: { t0: { steps: ['rolel', 'n25', 'heading', 'hero', 'about'].map((one) => fadeIn(one, 350)) } } },
  );
/**
 * Kept as a constant because it is used twice: exported under its own name and nested, hidden at
 * first, in zixuankachi.
 */
const zujian_23 = showcase('出现概率提升');

/**
 * The id must be in CHARACTERS: the exclamation mark only quiets the type checker, and reading the
 * name of a missing entry throws while the module loads.
 */
const plateName = (rect: Rect, character: number) =>
  label(rect, CHARACTERS.find(({ id }) => id === character)!.name, 'title', CENTERED, { visible: false });

const candidates = screen({
  bg: wallpaper(),
  n7: standeeAt(0, FIVE_STARS[0]!.name),
  n9: standeeAt(1, FIVE_STARS[1]!.name),
  n10: standeeAt(2, FIVE_STARS[2]!.name),
  n11: standeeAt(3, FIVE_STARS[3]!.name),
  n12: standeeAt(4, FIVE_STARS[4]!.name),
  title42: slot([281, 422, 256, 91]),
  title43: slot([892, 256, 256, 91]),
  name42: plateName([281, 434, 256, 38], 35),
  name43: plateName([892, 268, 256, 38], 38),
  strip: strip([370, 80, 800, 60]),
  call: label([440, 82, 660, 56], '指定一位五星角色，提升其出现概率', 'headline', CENTERED),
});

/**
 * Each card moves to the height of its neighbour and back, so even places sink from 150 to 172
 * while odd ones rise. Each also takes 230 ms longer than the one before, 2000 to 2920 ms, which
 * lets them drift out of step. The start value is the card's own layout height, so the motion
 * begins without a jump.
 */
const floating = (place: number): TransitionStep => ({
  ...{
    target: `card${place + 1}`,
    at: 0,
    ms: 2000 + 230 * place,
    prop: 'y',
    ease: 'sineInOut',
    repeat: -1,
    yoyo: true,
  },
  from: standeeY(place),
  to: standeeY(place + 1),
});

/**
 * The title ends at x 256 because the plates drawn at this size in the skins carry a magnifying
 * glass from x 258 on.
 */
const petPlate = component(
  [320, 76],
  { icon: slot([0, 0, 320, 76]), title: label([36, 10, 220, 56], '', 'headline', { size: 30, ...CENTERED }) },
  PRESS,
);

const nameOf = (id: number) => CHARACTERS.find((one) => one.id === id)!.name;
const newcomer = (x: number, y: number, name: string) => label([x, y, 170, 40], name, 'title', CENTERED);

/**
 * In xinshouchouka, ren5 comes after ren4 and ren3 because it overlaps both: it spans x 810 to
 * 1150, they span 680 to 960 and 1010 to 1290.
 */
export const pages = {
  standee,
  candidates,
  petPlate,
  zujian_23,
  zujian_23sp: showcase('神契限定'),
  zixuankachi: component([1280, 720], {
    n17: nest(FULL, 'candidates', candidates, FILL),
    n19: nest(FULL, 'zujian_23', zujian_23, { ...FILL, visible: false }),
    time: endLine({ relate: ['center', 'middle'] }),
  }),
  putongkachi: component(
    [1280, 720],
    {
      strip: strip([370, 80, 800, 60]),
      call: label([440, 82, 660, 56], PROMISE, 'headline', CENTERED),
      card1: standeeAt(0, nameOf(STANDARD_FACES[0])),
      card2: standeeAt(1, nameOf(STANDARD_FACES[1])),
      card3: standeeAt(2, nameOf(STANDARD_FACES[2])),
      card4: standeeAt(3, nameOf(STANDARD_FACES[3])),
      card5: standeeAt(4, nameOf(STANDARD_FACES[4])),
    },
    { transitions: { t1: { steps: [0, 1, 2, 3, 4].map(floating) } } },
  ),
  xinshouchouka: component(
    [1280, 720],
    {
      mid: slot([640, 30, 640, 640]),
      ren4: slot([680, 150, 280, 480]),
      ren3: slot([1010, 150, 280, 480]),
      ren5: slot([810, 76, 340, 580]),
      names: strip([660, 500, 640, 48]),
      name4: newcomer(716, 504, nameOf(NEWCOMER_FACES.ren4)),
      name5: newcomer(895, 504, nameOf(NEWCOMER_FACES.ren5)),
      name3: newcomer(1074, 504, nameOf(NEWCOMER_FACES.ren3)),
      you: slot([280, 160, 450, 400]),
      xinshou: slot([280, 126, 450, 150]),
      pool: headline([330, 180, 350, 70], '启程祈祷'),
      discount: label([310, 296, 390, 56], '十连祈祷享受七折优惠', 'title', { size: 28, ...CENTERED }),
      promise: richLabel([310, 356, 390, 60], '第[color=#FFD044]三十次[/color]祈祷必获得五星角色', 'body', CENTERED),
      n9: headline([380, 424, 250, 70], ''),
      left: label([380, 494, 250, 32], '剩余祈祷次数', 'hint', CENTERED),
    },
    { transitions: { t0: { steps: ['mid', 'ren5', 'ren4', 'ren3'].map((one, i) => fadeIn(one, 250 + 150 * i)) } } },
  ),
  zhs_ui: component([1280, 720], {
    bg: loader(FULL, { fit: 'scaleNoBorder' }),
    // The model's place counts the holder's own position twice: its feet are at (970, 540).
    n14: area([260, -35, 840, 720]),
    plate: image([280, 130, 450, 400], picture(tablet(RAMPS.jade, 'paw-print'))),
    pool: headline([330, 170, 350, 70], '召唤兽祈祷'),
    b_1: slot([457, 254, 96, 96]),
    promise: label([310, 356, 390, 66], '指定一只首领召唤兽，提升其出现概率', 'gold', CENTERED),
    n11: nest([345, 430, 320, 76], 'petPlate', petPlate, { visible: false }),
  }),
};
