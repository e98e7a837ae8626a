/*
 * Defines the pages for returning players and paints the camps behind them. `lanmu14` shows the
 * shared fire with its rewards; `lanmu15` is a tab strip over an empty panel area; `lanmu16` and
 * `lanmu17` have exactly that area's size. The pictures below are drawn to the sizes of the
 * loaders above, so a change on one side needs the same change on the other.
 */
import { box, gem, gilded } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS, type Ramp } from '#content/art/palette';
import { inlay, rays, sparks } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { bar, button, field, label, panel, picture, roundButton } from '#content/ui/kit';
import { BOX_PAGE } from '#content/ui/kit/activities/festivalBox';
import { component, image, list, loader, nest } from '@/engine/ui/author';

/** Players who have come back: their tasks and their party, and the fire that all of them feed. */

const passive = { touchable: false } as const;
/**
 * For one-line captions: the text shrinks to its box instead of running out of it.
 */
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * The room below the tabs of `lanmu15`: it starts at 62, under a strip that ends at 56, and
 * reaches down to 616.
 */
const INNER = [1036, 554] as const;

/**
 * The outline is inset by 4 on each side, and the gem sits at 518, half the width. In `lanmu16`
 * the frame comes after a background that starts at 6, so it covers that background's edge.
 */
const frame = draw(1036, 553, (d) => d.add(gilded(d, box(4, 4, 1028, 545, 8), 4), gem(d, 518, 5, 8)));

/**
 * Five cells of 172 fill the 860 of the `rewards` list exactly. That list starts at 146, which is
 * 86, half a cell, right of the bar's start at 60. So the cells' centres stand at each fifth of
 * the bar: the first at 232, the fifth at 920, its end. A new width here breaks that match.
 */
const reunion = component([172, 150], {
  item: nest([44, 0, 84, 84], 'ui://common/itemNew_84', undefined, passive),
  need: label([16, 94, 140, 32], '', 'number', { size: 22, align: 'center' }),
});

/**
 * Two columns of 496 and a gap of 4 make up the 996 of the `friends` list. `sign` starts 18 left
 * of the card, but its badge has its shape at 43 to 107, so the shape itself lies at 25 to 89,
 * clear of the name at 112.
 */
const teamMate = component([496, 104], {
  ground: loader([0, 0, 488, 98], { fit: 'scaleFree' }, passive),
  sign: loader([-18, 10, 150, 80], {}, passive),
  name: label([112, 10, 220, 42], '', 'title', { size: 24, autoSize: 'shrink' }),
  kind: label([112, 54, 220, 32], '', 'name', { size: 19, autoSize: 'shrink' }),
  level: label([330, 20, 130, 58], '', 'gold', { size: 26, ...centred }),
});

export const returning = {
  reunion,
  teamMate,
  lanmu14: component(BOX_PAGE, {
    board: loader([0, 0, ...BOX_PAGE], { fit: 'scaleFree' }, passive),
    plate: loader([318, 24, 400, 120], { fit: 'scaleFree' }, passive),
    caption: label([338, 32, 360, 40], '全服回流人数', 'name', { size: 22, ...centred }),
    count: label([338, 70, 360, 64], '', 'headline', { size: 46, ...centred }),
    hint: label([168, 378, 700, 40], '每一位归来的旅人，都会为篝火添一根柴', 'name', { size: 20, ...centred }),
    rewards: list([146, 430, 860, 134], { item: 'reunion', layout: 'row', scroll: 'none', selection: 'none' }),
    progress: bar([60, 566, 860, 26], 'stamina', { value: 0, ...passive }),
  }),
  lanmu15: component(BOX_PAGE, {
    tabs: list([8, 0, 460, 56], { item: 'ui://common/subTab', layout: 'row', columnGap: 8, scroll: 'none' }),
    panels: nest([0, 62, ...INNER], 'ui://common/empty'),
  }),
  lanmu16: component(INNER, {
    bg: loader([6, 6, 1024, 541], { fit: 'scaleFree' }, passive),
    frame: image([0, 0, 1036, 553], picture(frame), {}, passive),
    plate: panel([14, 12, 1008, 76], 'plain', passive),
    code: label([28, 14, 330, 68], '', 'gold', { size: 22, autoSize: 'shrink' }),
    btn_rules: roundButton(364, 18, 'help'),
    ...field('friend', [440, 20, 250, 56], { prompt: '输入回流码', maxLength: 20 }),
    btn_invite: button([704, 18, 150, 60], '邀请'),
    badge: loader([866, 8, 150, 80], { fit: 'scale' }, passive),
    tasks: list([18, 96, 1010, 450], { item: 'step', lineGap: 6, selection: 'none' }),
  }),
  lanmu17: component(INNER, {
    bg: loader([6, 6, 1024, 541], { fit: 'scaleFree' }, passive),
    board: loader([0, 0, 1036, 553], { fit: 'scaleFree' }, passive),
    empty: label([200, 90, 636, 60], '还没有人加入你的队伍', 'hint', { size: 24, ...centred }),
    friends: list([24, 26, 996, 500], {
      item: 'teamMate',
      layout: 'flowRow',
      columns: 2,
      columnGap: 4,
      lineGap: 8,
      selection: 'none',
    }),
  }),
};

/** Travellers' lights on a winter road, and the fire that they walk to. */
const camp = draw(...BOX_PAGE, (d) => {
  const [w, h] = BOX_PAGE;
  // The scene is a drawing of its own, with `one` as its canvas, and is then inlaid as finished
  // art.
  const scene = draw(w, h, (one) => paintScene(one, { mood: 'frost', seed: 160 }));
  const edge = box(5, 5, w - 10, h - 10, 18);
  // The log is centred on (518, 352), the point it turns about, so the two copies cross in the
  // middle at 24 degrees either way.
  const logs = [-24, 24].map((turn) =>
    g({ transform: `rotate(${turn} 518 352)` }, rect(448, 342, 140, 20, 8, { fill: '#5b3620', stroke: '#2b1710' })),
  );
  // Painted from back to front: scene, veil, glow, shadow, logs, fire, sparks. The fire is 200
  // wide from 418, which centres it on the glow at 518 and sets it over the logs.
  d.add(
    g(
      { 'clip-path': d.clip(path(edge)) },
      inlay(scene, 0, 0),
      rect(0, 0, w, h, 0, { fill: d.linear(`0 ${INK.night} .3, .6 ${INK.night} .3, .8 ${INK.night} .86`) }),
      circle(518, 280, 300, {
        fill: d.radial(`0 ${RAMPS.amber[1]} .7, .4 ${RAMPS.amber[2]} .26, 1 ${RAMPS.amber[2]} 0`),
      }),
      ellipse(518, 372, 150, 20, { fill: '#000', opacity: 0.5 }),
      ...logs,
      paintedShape(d, 'campfire', { main: RAMPS.amber, trim: RAMPS.ruby }, 418, 170, 200),
      sparks(d, 50, '#ffd9a0'),
    ),
    gilded(d, edge, 3.6),
  );
});

/**
 * Half clear, so the camp shows through behind the caption and count. Its size is that of `plate`
 * in `lanmu14`.
 */
const smoke = draw(400, 120, (d) => {
  const edge = box(3, 3, 394, 114, 18);
  d.add(path(edge, { fill: INK.night, opacity: 0.66 }), gilded(d, edge, 2, 0.8));
});

/** The camp of a party: tents around the fire, below those who are there. */
const friendsBoard = draw(1036, 553, (d) => {
  const edge = box(5, 5, 1026, 543, 18);
  const scene = draw(1036, 553, (one) => paintScene(one, { mood: 'frost', seed: 163 }));
  // `510 - size` stands a tent of any size on the same ground line: 190 puts its top at 320. The
  // shadow is joined in front of the tent's text, so it is painted beneath.
  const tent = (x: number, size: number, tone: Ramp) =>
    ellipse(x + size / 2, 482, size * 0.46, 12, { fill: '#000', opacity: 0.5 }) +
    paintedShape(d, 'camping-tent', { main: tone, trim: RAMPS.gold }, x, 510 - size, size);
  // The tents span 196 to 386 and 650 to 840, each 132 from the middle at 518, where the fire
  // stands. The glow comes before them, so it lights the ground behind the tents and does not wash
  // over them.
  d.add(
    g(
      { 'clip-path': d.clip(path(edge)) },
      inlay(scene, 0, 0),
      rect(0, 0, 1036, 553, 0, { fill: d.linear(`0 ${INK.night} .7, .5 ${INK.night} .4, 1 ${INK.night} .8`) }),
      ellipse(518, 470, 420, 130, {
        fill: d.radial(`0 ${RAMPS.amber[1]} .6, .5 ${RAMPS.amber[2]} .24, 1 ${RAMPS.amber[2]} 0`),
      }),
      tent(196, 190, RAMPS.sapphire),
      tent(650, 190, RAMPS.ruby),
      ellipse(518, 490, 120, 16, { fill: '#000', opacity: 0.5 }),
      paintedShape(d, 'campfire', { main: RAMPS.amber, trim: RAMPS.ruby }, 438, 330, 160),
      sparks(d, 40, '#ffd9a0'),
    ),
    gilded(d, edge, 3.6),
  );
});

/**
 * As large as `sign` and the `badge` loader, 150 by 80. The shape is 64 wide from 43, so its
 * middle is at 75, in line with the rays and the gem.
 */
const badge = (shape: string, main: Ramp, trim: Ramp): Art =>
  draw(150, 80, (d) =>
    d.add(rays(d, 75, 40, 38, main, 16), paintedShape(d, shape, { main, trim }, 43, 6, 64), gem(d, 75, 74, 5, main)),
  );

export const returnSkins: Record<string, Art> = {
  'bg_baidikuang1.png': camp,
  'bg_toumingkuhang1.png': smoke,
  'bg_baidikuang3.png': friendsBoard,
  'hl1.png': badge('campfire', RAMPS.amber, RAMPS.ruby),
  // A friend who has never been away.
  'hl2.png': badge('crossed-swords', RAMPS.steel, RAMPS.gold),
};
