/*
 * Builds four windows (the expansion of the dormitory, the permission card, the idle gains and the
 * bonuses of residents) with the components that fill their lists, then draws pictures for them. A
 * window starts with the veil, the floor and a loader for the ground picture, and later children
 * lie above earlier ones. Lists name their row component by its key in `dormitory`, so a renamed
 * key needs a new `item` as well. Row sizes and gaps are matched to the list boxes.
 */
import { panelBody } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { type Art, circle, draw, path, rect } from '#content/art/svg';
import { medallion } from '#content/art/tips';
import {
  bar,
  button,
  cell,
  cellList,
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
import { component, group, image, list, loader } from '@/engine/ui/author';

/** The dormitory with its levels, the permission card, and the idle wood. */

const passive = { touchable: false } as const;
/**
 * A milestone's ring starts unseen, so a new item looks unchosen until code shows the ring.
 */
const hidden = { visible: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * The tip points up at the milestones. In `qkuojian` its middle starts at 241, under the first
 * milestone, whose middle is 242; the next ones follow in steps of 108, which is 84 plus the gap
 * of 24.
 */
const pointerPicture = draw(22, 18, (d) =>
  d.add(path('M11 1L21 16H1z', { fill: '#c8482c', stroke: '#fff0c0', 'stroke-width': 1.6 })),
);
const tick = draw(32, 32, (d) => {
  // Without `fill: none` the open path would be filled between its ends.
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  d.add(path('M6 17L13 24L26 8', { ...line, stroke: '#1f8221', 'stroke-width': 5 }));
});
/**
 * The wide ring goes down first and the thin light one runs along its middle. The wide one spans
 * radius 36.5 to 41.5, so it frames the milestone's icon, 72 wide, and stays inside the 84 of the
 * component.
 */
const chosenRing = draw(84, 84, (d) =>
  d.add(
    circle(42, 42, 39, { fill: 'none', stroke: '#ffb83a', 'stroke-width': 5 }),
    circle(42, 42, 39, { fill: 'none', stroke: '#fff6d0', 'stroke-width': 1.4 }),
  ),
);

/**
 * Two of these with a gap of 8 make exactly the 580 of the list `levels`. The gap then runs from
 * 814 to 822, and the arrow `n14` sits over its middle at 818; another width would part the two.
 */
const dormitoryLevel = component([286, 262], {
  ground: panel([0, 0, 286, 258], 'paperInset'),
  title: label([12, 6, 262, 36], '', 'paperTitle', { size: 24, align: 'center' }),
  text: richLabel([16, 46, 256, 208], '', 'paper', { size: 19, valign: 'top', lineSpacing: 5, autoSize: 'shrink' }),
});

/**
 * Four costs take 4 * 136 + 3 * 6 = 562 of the 572 in `costs`; a fifth would not fit, and that
 * list does not scroll. The cell is untouchable, so the press goes to the button around it.
 */
const dormitoryCost = component(
  [136, 112],
  {
    item: cell([28, 0, 80, 80], 'itemNew', passive),
    text: richLabel([0, 82, 136, 28], '', 'paper', { ...centred, size: 20, bold: true }, passive),
  },
  { extension: 'button', button: { downScale: 0.95 } },
);

/**
 * The list `milestones` has room for four: 4 * 84 + 3 * 24 = 408 of 420, without scrolling.
 */
const milestone = component(
  [84, 84],
  {
    icon: loader([6, 6, 72, 72], { fit: 'scale' }, passive),
    chosen: image([0, 0, 84, 84], picture(chosenRing), {}, { ...hidden, ...passive }),
  },
  { extension: 'button', button: { downScale: 0.95 } },
);

const cardLine = component([420, 44], {
  sign: image([0, 8, 28, 28], marks.star),
  text: label([38, 0, 380, 44], '', 'body', { size: 21, autoSize: 'shrink' }),
});

/**
 * Two columns and the gap of 10 take 714 of the 720 in `residents`. Three rows need 366 of its 460
 * and four need 490, so scrolling starts with the seventh resident.
 */
const residentBonus = component([352, 118], {
  ground: panel([0, 0, 352, 114], 'paperInset'),
  head: loader([8, 9, 96, 96], { fit: 'scale' }),
  name: label([114, 6, 130, 30], '', 'paperTitle', { size: 21, autoSize: 'shrink' }),
  favour: label([246, 6, 98, 30], '', 'paperHint', { align: 'right', autoSize: 'shrink' }),
  efficiency: richLabel([114, 40, 232, 30], '', 'paper', { size: 19, autoSize: 'shrink' }),
  time: richLabel([114, 74, 232, 30], '', 'paper', { size: 19, autoSize: 'shrink' }),
});

/**
 * Shared by the floor and the ground picture of `qb_tank` and `qtank_jiac`, so that one covers the
 * other exactly. It is centred from left to right: 230 on either side of 820 make 1280.
 */
const paper = [230, 74, 820, 580] as const;

/**
 * In `qkuojian` the groups `ahead` and `reached` take the same place beside the skill's title, so
 * only one may be visible at a time. `price` ties the wood and gold amounts together, so that they
 * can be hidden as one. A child joins a group by a string that must equal the group's key.
 * `qb_tank` puts the panels `rates` and `tray` before what stands on them; placed after, they
 * would cover it.
 */
export const dormitory = {
  dormitoryCost,
  dormitoryLevel,
  milestone,
  cardLine,
  residentBonus,
  qkuojian: screen({
    veil: shade(),
    ground: floor([145, 14, 990, 700]),
    bg: loader([145, 14, 990, 700], { fit: 'scaleFree' }, passive),
    heading: ribbon([440, 0, 400]),
    title: label([500, 10, 280, 48], '', 'title', centred, passive),
    btn_close: roundButton(1096, 8, 'close'),
    scenery: loader([180, 80, 330, 250], { fit: 'scaleFree' }, passive),
    house: loader([200, 92, 290, 220], { fit: 'scale', valign: 'bottom' }, passive),
    progress: bar([190, 338, 310, 26], 'exp'),
    levels: list([528, 78, 580, 290], {
      item: 'dormitoryLevel',
      layout: 'row',
      columnGap: 8,
      scroll: 'none',
      selection: 'none',
    }),
    n14: image(
      [800, 88, 36, 26],
      picture(
        draw(36, 26, (d) =>
          d.add(path('M2 8H18V1L34 13L18 25V18H2z', { fill: '#2f9a4a', stroke: '#f0ffe0', 'stroke-width': 1.5 })),
        ),
      ),
      {},
      passive,
    ),
    costGround: loader([176, 374, 600, 128], { fit: 'scaleFree' }, passive),
    costs: list([190, 381, 572, 112], {
      item: 'dormitoryCost',
      layout: 'row',
      columnGap: 6,
      scroll: 'none',
      selection: 'none',
    }),
    price: group(),
    woodIcon: loader([800, 380, 34, 34], { fit: 'scale' }, { group: 'price' }),
    wood: label([838, 380, 106, 34], '', 'paper', { size: 20, autoSize: 'shrink' }, { group: 'price' }),
    goldIcon: loader([954, 380, 34, 34], { fit: 'scale' }, { group: 'price' }),
    gold: label([992, 380, 116, 34], '', 'paper', { size: 20, autoSize: 'shrink' }, { group: 'price' }),
    btn_up: button([810, 422, 280, 72], '扩建'),
    skillGround: loader([176, 508, 928, 178], { fit: 'scaleFree' }, passive),
    milestones: list([200, 530, 420, 90], {
      item: 'milestone',
      layout: 'row',
      columnGap: 24,
      scroll: 'none',
      selection: 'none',
    }),
    pointer: image([230, 622, 22, 18], picture(pointerPicture), {}, passive),
    skillTitle: label([660, 522, 300, 40], '', 'paperTitle', { size: 24, autoSize: 'shrink' }, passive),
    ahead: group(),
    aheadSign: image([968, 526, 30, 32], marks.lock, {}, { group: 'ahead', ...passive }),
    aheadText: label([1000, 522, 92, 40], '', 'paperHint', { autoSize: 'shrink' }, { group: 'ahead', ...passive }),
    reached: group(),
    reachedSign: image([966, 526, 32, 32], picture(tick), {}, { group: 'reached', ...passive }),
    reachedText: label(
      [1000, 522, 92, 40],
      '已解锁',
      'paperHint',
      { color: '#1f8221', autoSize: 'shrink' },
      { group: 'reached', ...passive },
    ),
    skillText: label(
      [660, 566, 430, 106],
      '',
      'paper',
      { size: 21, valign: 'top', wrap: true, autoSize: 'shrink' },
      passive,
    ),
  }),
  qyueka: screen({
    veil: shade(),
    ground: floor([290, 130, 700, 460]),
    bg: loader([290, 130, 700, 460], { fit: 'scaleFree' }, passive),
    title: label([540, 156, 420, 50], '家园权限', 'headline', { size: 32, autoSize: 'shrink' }, passive),
    lines: list([540, 218, 420, 240], { item: 'cardLine', lineGap: 8, selection: 'none' }),
    btn_buy: button([590, 488, 300, 72], ''),
    btn_close: roundButton(956, 112, 'close'),
  }),
  qb_tank: screen({
    veil: shade(),
    ground: floor(paper),
    bg: loader(paper, { fit: 'scaleFree' }, passive),
    heading: ribbon([440, 38, 400]),
    title: label([500, 48, 280, 48], '挂机收益', 'title', centred, passive),
    btn_close: roundButton(1010, 52, 'close'),
    btn_help: roundButton(938, 150, 'help'),
    pile: loader([282, 150, 190, 130], { fit: 'scale' }, passive),
    timeTitle: label([500, 128, 240, 34], '已积累', 'paperHint', { size: 20 }, passive),
    time: label([500, 160, 510, 46], '', 'paperTitle', { size: 30, autoSize: 'shrink' }, passive),
    capTitle: label([500, 216, 240, 34], '时间上限', 'paperHint', { size: 20 }, passive),
    cap: label([500, 248, 300, 40], '', 'paper', { size: 24, autoSize: 'shrink' }, passive),
    rates: panel([282, 306, 716, 64], 'paperInset', passive),
    woodIcon: loader([306, 316, 44, 44], { fit: 'scale' }, passive),
    woodRate: label([358, 316, 250, 44], '', 'paper', { size: 24, bold: true, autoSize: 'shrink' }, passive),
    starIcon: loader([650, 316, 44, 44], { fit: 'scale' }, passive),
    starRate: label([702, 316, 250, 44], '', 'paper', { size: 24, bold: true, autoSize: 'shrink' }, passive),
    tray: panel([282, 384, 716, 146], 'paperInset', passive),
    rewards: cellList([302, 402, 676, 112], 'itemNew', {
      layout: 'row',
      columnGap: 18,
      align: 'center',
      scroll: 'horizontal',
      selection: 'none',
    }),
    btn_get: button([510, 552, 260, 72], '领取'),
  }),
  qtank_jiac: screen({
    veil: shade(),
    ground: floor(paper),
    bg: loader(paper, { fit: 'scaleFree' }, passive),
    heading: ribbon([440, 38, 400]),
    title: label([500, 48, 280, 48], '居民加成', 'title', centred, passive),
    btn_close: roundButton(1010, 52, 'close'),
    note: label(
      [270, 108, 740, 40],
      '居民的好感度越高，挂机收益越多。',
      'paperHint',
      { size: 20, ...centred },
      passive,
    ),
    residents: list([280, 158, 720, 460], {
      item: 'residentBonus',
      layout: 'flowRow',
      columns: 2,
      lineGap: 6,
      columnGap: 10,
      scroll: 'vertical',
      selection: 'none',
    }),
  }),
};

/**
 * The type of `look` is taken from `panelBody`, so an unknown look fails to compile. The panel
 * keeps 8 free on each side: 600 by 122 gives a body of 584 by 106.
 */
const body = (w: number, h: number, look: Parameters<typeof panelBody>[1]): Art =>
  draw(w, h, (d) => d.add(panelBody(d, look, [8, 8, w - 16, h - 16])));

/** A garden under a clear sky, before which the dormitory stands. */
const garden = draw(330, 250, (d) =>
  d.add(
    rect(4, 4, 322, 242, 14, {
      fill: d.linear('0 #5aa6e6, .62 #d6efff, .66 #7cc05a, 1 #3c7a34'),
      stroke: '#8a5a2c',
      'stroke-width': 4,
    }),
    circle(60, 54, 24, { fill: '#fff6c8' }),
    ...[
      [120, 60, 1],
      [210, 40, 0.8],
      [270, 84, 0.7],
    ].map(([x, y, s]) =>
      path(
        `M${x} ${y}q${8 * s!}-${20 * s!} ${26 * s!}-${12 * s!}q${14 * s!}-${16 * s!} ${28 * s!} 2q${18 * s!} 0 ${14 * s!} ${14 * s!}H${x! - 8}q-8-6 8-4z`,
        { fill: '#fff', opacity: 0.85 },
      ),
    ),
    path('M4 170Q90 140 170 168T326 160V246H4z', { fill: '#5aa044' }),
    path('M140 246Q160 200 168 190H186Q200 214 226 246z', { fill: '#e0c08a', opacity: 0.9 }),
  ),
);

/** A card of gold with the house on it, on a dark board. */
const permission = draw(700, 460, (d) =>
  d.add(
    panelBody(d, 'ink', [8, 8, 684, 444]),
    rect(46, 70, 180, 300, 16, {
      fill: d.linear('0 #ffe9a8, .5 #e0a23a, 1 #8a4f14'),
      stroke: '#fff4cf',
      'stroke-width': 3,
    }),
    rect(60, 84, 152, 272, 10, { fill: d.linear('0 #5a1c2c, 1 #2a0c1c'), stroke: '#ffd27a', 'stroke-width': 2 }),
    inlay(medallion('family-house', RAMPS.ruby, 112), 80, 164),
  ),
);

const FOLDER = 'jiayuanxitong_2';
const skill = (shape: string, tones: keyof typeof RAMPS): Art => medallion(shape, RAMPS[tones], 76);
/**
 * `garden` has the 330 by 250 of `scenery`, `permission` the 700 by 460 of the card window's
 * ground, and the wide body the 928 by 178 of `skillGround`. Loaders with `scaleFree` stretch a
 * picture without keeping its proportions, so another shape here would be distorted. The card in
 * `permission` ends at 226, or 516 on screen, which keeps it clear of the texts from 540 on.
 */
export const dormitorySkins: Record<string, Art> = {
  [`${FOLDER}/bb1.png`]: garden,
  [`${FOLDER}/bbq1.png`]: body(600, 122, 'paperInset'),
  [`${FOLDER}/bbq.png`]: body(928, 178, 'paperInset'),
  [`${FOLDER}/dk9.png`]: permission,
  [`${FOLDER}/skill_lamp.png`]: skill('lantern-flame', 'sapphire'),
  [`${FOLDER}/skill_axe.png`]: skill('axe-in-log', 'bronze'),
  [`${FOLDER}/skill_bed.png`]: skill('bunk-beds', 'jade'),
  [`${FOLDER}/skill_star.png`]: skill('star-swirl', 'violet'),
};
