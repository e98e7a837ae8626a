/*
 * Lays out the treasure windows and paints their grounds. One card component serves the workshop,
 * the picker and the tips of the main window, and one slot component serves the workshop and the
 * main window, so a change to either shows in all of these. The parts hold mostly empty loaders
 * and labels, placeholders without content of their own. treasureParts holds whole components and
 * windows by name, treasureChildren holds nodes to be merged into the lobby, and treasureSkins
 * holds the pictures.
 */
import { gilded, scooped } from '#content/art/frames';
import { INK, QUALITY, RAMPS } from '#content/art/palette';
import { emblem, sparks } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { type Art, circle, draw, path, rect } from '#content/art/svg';
import { bar, button, label, panel, picture, popup, richLabel, roundButton, screen } from '#content/ui/kit';
import { tabs as tabPlates } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';
import { pointerPicture } from './wheels';

/** The treasures of the gods' event: the slot in the main window, the workshop, the picker and the card of one. */

const CARD = [360, 420] as const;
/**
 * Spread into decorations that lie over a button, so that a touch goes through to the button.
 */
const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
const WRAPPED = { size: 20, autoSize: 'shrink', wrap: true, valign: 'top' } as const;
const FACE = { fit: 'scaleFree' } as const;
const LEFT = { relate: ['left', 'middle'] } as const;
const RIGHT = { relate: ['right', 'bottom'] } as const;
const WHOLE = [0, 0, 1280, 720] as const;

/**
 * The text columns are tied to the card's width: 360 - 152 leaves 208, so name and quality end at
 * x 340, as does count at 244 + 96. The two descriptions start below y 134, where cardGround draws
 * its dividing rule, and end at 234 and 396, inside the height of 420.
 */
const card = component([...CARD], {
  tcbg: loader([0, 0, ...CARD], FACE),
  icon: loader([24, 24, 96, 96], { fit: 'scale' }, passive),
  name: label([132, 24, CARD[0] - 152, 40], '', 'title', ONE_LINE),
  quality: label([132, 62, CARD[0] - 152, 32], '', 'gold', { size: 20, ...ONE_LINE }),
  power: label([132, 92, 110, 30], '伤害', 'body', { size: 19, ...ONE_LINE }),
  count: label([244, 92, 96, 30], '', 'name', { size: 20, ...ONE_LINE }),
  des1: richLabel([24, 142, CARD[0] - 48, 92], '', 'body', WRAPPED),
  des2: richLabel([24, 246, CARD[0] - 48, 150], '', 'gold', WRAPPED),
});

/**
 * The icon is inset 8 px on each side of its 110 px backing. The name is 142 wide in a slot of 130
 * and starts at -6, so it overhangs both sides equally.
 */
const slot = component(
  [130, 160],
  {
    n4: loader([10, 0, 110, 110], FACE, passive),
    n3: loader([18, 8, 94, 94], { fit: 'scale' }, passive),
    n2: label([-6, 114, 142, 44], '', 'name', { size: 19, align: 'center', autoSize: 'shrink', wrap: true }),
  },
  { extension: 'button' },
);

/**
 * Order matters here: sel has the same rectangle as grid and comes after the icon, so it dims
 * both, while img_xz and the caption come later and stay bright. img_xz reaches 6 px beyond the
 * grid on each side, hence -2, -6 and 122.
 */
const cell = component(
  [118, 150],
  {
    grid: loader([4, 0, 110, 110], FACE, passive),
    icon: loader([12, 8, 94, 94], { fit: 'scale' }, passive),
    sel: graph([4, 0, 110, 110], { shape: 'rect', color: 'rgba(6,8,22,0.45)', radius: 10 }, passive),
    img_xz: loader([-2, -6, 122, 122], FACE, passive),
    cd: label([4, 0, 60, 28], '装备中', 'gold', { size: 18, ...ONE_LINE }),
    n2: label([0, 114, 118, 32], '', 'name', { size: 20, ...CENTRED }),
  },
  { extension: 'button' },
);

/**
 * Centres a square on (640, 350), so wheels of different sizes share one middle: 640 gives a
 * corner at (320, 30), 240 one at (520, 230). The pivot in the middle makes a wheel spin in place;
 * about a corner it would swing out of the ring. Two faces of equal size cover each other exactly,
 * which lets the second act as an overlay that turns separately.
 */
const wheelFace = (size: number, pivot = { pivot: [0.5, 0.5], ...passive } as const) =>
  loader([640 - size / 2, 350 - size / 2, size, size], FACE, pivot);

/** The three wheels of the reveal, one in the other, and the pointer above them. */
const center = screen(
  {
    n7: graph([-200, -200, 1680, 1120], { shape: 'rect', color: 'rgba(4,6,16,0.78)' }),
    n2: wheelFace(640),
    n36: wheelFace(640),
    n3: wheelFace(430),
    n30: wheelFace(430),
    n4: wheelFace(240),
    n24: wheelFace(240),
    pointer: image([610, 2, 60, 60], picture(pointerPicture), {}, passive),
    hint: label([340, 676, 600, 36], '转盘停下后点击屏幕继续', 'body', CENTRED, passive),
  },
  { transitions: { t0: { steps: [{ target: 'n2', at: 0, ms: 300, prop: 'alpha', from: 0, to: 1 }] } } },
);

/**
 * The button controller picks the plate: off belongs to page up, on to page selected. Both page
 * names must stay in the controllers list. Two tabs with the 8 px gap take 388 of the 400 px list.
 */
const workshopTab = component(
  [190, 60],
  {
    off: image(bleed([0, 0, 190, 60]), tabPlates.top, {}, { pages: { button: ['up'] } }),
    on: image(bleed([0, 0, 190, 60]), tabPlates.topOn, {}, { pages: { button: ['selected'] } }),
    title: label([10, 0, 170, 60], '', 'title', { size: 23, ...CENTRED }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * Nothing varies from left to right, so this 16 px strip can be stretched to the width of the
 * screen without distortion.
 */
const boards = draw(16, 360, (d) =>
  d.add(
    rect(0, 0, 16, 360, 0, { fill: d.linear('0 #5a3420, .4 #2a160c, 1 #1c0e08') }),
    rect(0, 0, 16, 8, 0, { fill: RAMPS.gold[2], opacity: 0.7 }),
  ),
);

/**
 * The keys double as names: lists and nests refer to treasureCell, workshopTab, treasureSlot and
 * treasureCard by string, so a rename has to be made in both places. In the picker four cells fit
 * a row, 4 * 118 + 3 * 14 = 514 of 532 px, and a fifth wraps. The boards run from y 600 to 960,
 * well below the 720 px design height, to cover taller screens.
 */
export const treasureParts = {
  treasureCard: card,
  treasureSlot: slot,
  treasureCell: cell,
  center,
  workshopTab,
  jianding_ty: screen(
    {
      ground: loader([...WHOLE], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      // Keep the boards out of the painting, which grows with the screen: the appraiser stands on them.
      boards: image([0, 600, 1280, 360], picture(boards), {}, { ...passive, relate: ['width', 'middle'] }),
      title: label([40, 10, 480, 60], '', 'headline', ONE_LINE, { relate: ['left', 'top'] }),
      btn_close: roundButton(1204, 10, 'back', { relate: ['right', 'top'] }),
      root_mv: nest([250, 610, 0, 0], 'ui://common/empty', undefined, passive),
      tabs: list([490, 92, 400, 64], { item: 'workshopTab', layout: 'row', columnGap: 8, selection: 'single' }),
      board: panel([470, 160, 420, 430], 'plain'),
      socket: loader([615, 190, 130, 130], FACE, passive),
      slot: nest([615, 200, 130, 160], 'treasureSlot', slot),
      line: richLabel([490, 380, 380, 76], '', 'body', { align: 'center', size: 22, autoSize: 'shrink', wrap: true }),
      btn_one: button([484, 490, 188, 72], ''),
      btn_batch: button([686, 490, 188, 72], '', 'blue'),
      card: nest([906, 160, ...CARD], 'treasureCard', card),
    },
    { opaque: true },
  ),
  UI_equip_replace_1: screen({
    ...popup([1020, 590], '', { mask: 'mask', title: 'title', close: 'btn_close' }, 'ink'),
    well: panel([156, 136, 560, 410], 'inset'),
    list: list([172, 152, 532, 380], {
      item: 'treasureCell',
      layout: 'flowRow',
      lineGap: 10,
      columnGap: 14,
      scroll: 'vertical',
      selection: 'none',
    }),
    none: label(
      [192, 152, 492, 380],
      '没有可选的宝器',
      'body',
      { align: 'center', size: 24, autoSize: 'shrink', wrap: true },
      passive,
    ),
    card: nest([742, 136, ...CARD], 'treasureCard', card),
    line: richLabel([156, 566, 560, 70], '', 'body', { size: 20, autoSize: 'shrink', wrap: true }),
    btn_ok: button([822, 574, 220, 72], ''),
  }),
};

/**
 * Top left corner of the guarantee box. Panel, caption and bar are all offset from it and share
 * RIGHT, so moving this point moves the three together; the bar, for one, lands at (1046, 646).
 */
const count = [1030, 598] as const;

/** What only this event's main window has. */
export const treasureChildren = {
  treasures: panel([20, 456, 300, 184], 'plain', LEFT),
  n69: nest([32, 470, 130, 160], 'treasureSlot', slot, LEFT),
  n70: button([172, 478, 136, 60], '详情', 'dark', LEFT),
  n68: button([172, 556, 136, 60], '鉴定坊', 'blue', LEFT),
  certain: panel([count[0], count[1], 232, 92], 'plain', RIGHT),
  n74: label([count[0] + 12, count[1] + 6, 208, 34], '五星首领保底', 'name', { size: 20, ...CENTRED }, RIGHT),
  n72: bar([count[0] + 16, count[1] + 48, 200, 28], 'exp', { value: 0, max: 1, ...RIGHT }),
  bg_tips: graph([-200, -200, 1680, 1120], { shape: 'rect', color: 'rgba(4,6,16,0.6)' }, { visible: false }),
  tips: nest([460, 150, ...CARD], 'treasureCard', card),
  center: nest([...WHOLE], 'center', center, { relate: ['width', 'height'] }),
};

/** The ground of a card by quality. */
const cardGround = (quality: number): Art =>
  draw(...CARD, (d) => {
    const [w, h] = CARD;
    // One outline serves both the fill and the gilded rim, so the two cannot drift apart.
    const edge = scooped(4, 4, w - 8, h - 8, 16);
    // Takes the third and fourth shades of the ramp. The exclamation mark only quiets the type
    // checker: a quality without an entry in QUALITY would make this destructuring throw.
    const [, , middle, deep] = RAMPS[QUALITY[quality]!];
    // The glow is centred on (72, 72), the middle of the card's 96 px icon at (24, 24). The rim is
    // added last so that nothing covers it.
    d.add(
      path(edge, { fill: d.linear(`0 ${deep}, .4 ${INK.base}, 1 ${INK.night}`) }),
      circle(72, 72, 70, { fill: d.radial(`0 ${middle} .8, 1 ${middle} 0`) }),
      rect(24, 134, w - 48, 2, 0, { fill: RAMPS.gold[1], opacity: 0.5 }),
      gilded(d, edge, 4),
    );
  });

const workshop: Art = draw(1280, 720, (d) => {
  paintScene(d, {
    mood: 'dusk',
    seed: 37,
    moon: [0.86, 0.2, 0.08],
    castle: [0.7, 0.66, 0.2],
    trees: false,
    vignette: 0.5,
  });
  // The dark veil is lightest halfway down, at .35. Anvil and sparks are added after it and so
  // keep their full brightness.
  d.add(
    rect(0, 0, 1280, 720, 0, { fill: d.linear(`0 ${INK.night} .65, .5 ${INK.night} .35, 1 ${INK.night} .8`) }),
    emblem(d, 'anvil', RAMPS.bronze, 250, 360, 300),
    sparks(d, 30, '#ffd08a'),
  );
});

/**
 * Qualities run from 1 to 5, giving kv1.png to kv5.png; there is no picture for 0.
 */
export const treasureSkins = {
  'lingjian/jianding_ty.png': workshop,
  ...Object.fromEntries([1, 2, 3, 4, 5].map((quality) => [`lingjian/kv${quality}.png`, cardGround(quality)])),
};
