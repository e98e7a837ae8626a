/*
 * Lays out four event pages with their rows and paints the backgrounds and marks that go with
 * them. Components come first, because the package both lists them by key and nests some of them
 * directly; the painters follow, and the skins table calls them while the module loads. Layout and
 * art are joined only by numbers: the dark boards painted into a background must lie under the
 * lists and texts of a page, and stamps are drawn at the size of the loaders they suit. Move one
 * and the other has to follow.
 */
import { band, mark } from '#content/art/controls';
import { panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { figureOf } from '#content/art/perks';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, draw, ellipse, g, rect } from '#content/art/svg';
import { bar, button, cell, cellList, frameC, label, panel, picture, richLabel, row, screen } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';

/** What new players are offered: irises for each day, a knight's trial, red threads, and the first recharge. */

const PAGE = [1036, 616] as const;
const hidden = { visible: false } as const;
/**
 * For whatever lies on top of something that can be pressed: the touch must reach the button
 * below.
 */
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * A function, so that each page gets a node of its own instead of sharing one object.
 */
const ground = () => loader([0, 0, 1036, 616], { fit: 'scaleFree' }, passive);
const press = { extension: 'button', button: { downScale: 0.96 } } as const;

/**
 * The whole card is the button, so the cell and the two overlays on it are passive. Both overlays
 * cover the cell's 110 square exactly and start hidden. The band n13 and its text n15 are separate
 * and also hidden; show or hide them together, or the text stands without its ground.
 */
const day = component(
  [164, 216],
  {
    face: panel([0, 0, 160, 212], 'plain'),
    title: label([8, 6, 144, 36], '', 'gold', centred),
    cell: cell([25, 50, 110, 110], 'itemNew', passive),
    xiao3: loader([25, 50, 110, 110], {}, { ...hidden, ...passive }),
    xiao2: loader([25, 50, 110, 110], {}, { ...hidden, ...passive }),
    n13: image([4, 168, 152, 36], picture(band(152, 36, '#2b4b8a', 0.9)), {}, hidden),
    n15: label([4, 168, 152, 36], '明日可领', 'name', { size: 19, ...centred }, hidden),
  },
  press,
);

const trialDay = row([104, 60], {
  title: label([6, 6, 42, 48], '', 'title', { size: 30, ...centred }),
  n6: image([72, 14, 28, 32], marks.lock, {}, hidden),
});
/**
 * The two buttons and the text between them share one place, and none is hidden here. Whoever
 * fills the row must leave one visible and hide the other two; otherwise they overlap and the
 * upper button takes the touches.
 */
const trialTask = component([858, 112], {
  face: panel([0, 0, 858, 106], 'plain'),
  seal: image([10, 24, 56, 56], picture(mark('shield', 56, RAMPS.sapphire, RAMPS.gold))),
  no: label([10, 30, 56, 44], '', 'title', centred),
  title: label([76, 6, 460, 40], '', 'name', { autoSize: 'shrink' }),
  bar: bar([76, 62, 380, 28], 'exp'),
  progress: label([76, 60, 380, 32], '', 'number', { size: 18, align: 'center' }),
  items: cellList([546, 12, 178, 84], 'itemNew_84', { layout: 'row', columnGap: 6, scroll: 'horizontal' }),
  n8: button([734, 28, 112, 48], '前往', 'blue'),
  n9: label([734, 28, 112, 48], '已领取', 'hint', { size: 20, ...centred }),
  n10: button([734, 28, 112, 48], '领取', 'green'),
});
/** The cell lies in the middle of the light that shows a gift. */
const milestone = component(
  [140, 142],
  { cell: cell([28, 20, 84, 84], 'itemNew', passive), number: label([20, 112, 100, 30], '', 'gold', centred) },
  press,
);
/**
 * As in the trial's row, n2 and n3 share a place and both start visible, so one has to be hidden.
 * The face is 8 shorter than the row, which adds to the gap between rows.
 */
const goal = component([680, 168], {
  face: panel([0, 0, 680, 160], 'plain'),
  title: label([20, 8, 380, 40], '', 'gold', { autoSize: 'shrink' }),
  bar: bar([20, 58, 360, 30], 'exp'),
  progress: label([20, 56, 360, 34], '', 'number', { size: 19, align: 'center' }),
  items: cellList([404, 10, 260, 84], 'itemNew_84', { layout: 'row', columnGap: 8, scroll: 'horizontal' }),
  n2: button([440, 102, 190, 48], '已达成', 'gold'),
  n3: button([440, 102, 190, 48], '未达成', 'dark'),
});

/**
 * Nothing but a pressable ground. Its picture, marks and text are laid over it by the page and are
 * passive, so a press on them still lands here.
 */
const lastDay = component([410, 440], { face: panel([0, 0, 410, 440], 'ink') }, press);
const box = component(
  [100, 100],
  { chest: image([4, 4, 92, 92], picture(mark('locked-chest', 92, RAMPS.sapphire, RAMPS.gold))) },
  press,
);

/**
 * The keys are the names the lists ask for. The grid of days holds six without scrolling: 3 × 164
 * + 2 × 10 = 512 of 520 across, 2 × 216 + 10 = 442 of 460 down; the last day stands apart. The
 * goals do not scroll either: the third row starts at 344 and its face ends at 504, inside 510,
 * though the row itself ends at 512.
 */
const newServer = definePackage('xinshouhuodong', {
  lastDay,
  box,
  day,
  trialDay,
  trialTask,
  milestone,
  goal,
  huodong_UI: screen({ bg: frameC() }, { opaque: true }),
  huodong1: component(PAGE, {
    bg: ground(),
    heading: label([30, 16, 500, 60], '鸢尾花之礼', 'headline', { size: 40, autoSize: 'shrink' }),
    time: label([640, 8, 370, 44], '', 'gold', { align: 'right', autoSize: 'shrink' }),
    list: list([24, 130, 520, 460], {
      item: 'day',
      layout: 'flowRow',
      lineGap: 10,
      columnGap: 10,
      selection: 'none',
      scroll: 'none',
    }),
    last: nest([590, 130, 410, 440], 'lastDay', lastDay),
    picture: loader([640, 176, 310, 310], {}, passive),
    // As large as the light around it.
    big3: loader([726, 256, 138, 138], {}, { ...hidden, ...passive }),
    big2: loader([690, 220, 210, 210], {}, { ...hidden, ...passive }),
    lastText: label([620, 504, 350, 50], '', 'title', centred, passive),
  }),
  huodong5: component(PAGE, {
    bg: ground(),
    n6: label([24, 14, 420, 40], '', 'gold', { autoSize: 'shrink' }),
    n4: richLabel([560, 14, 340, 40], '', 'name', { size: 20, align: 'right', autoSize: 'shrink' }),
    n15: bar([640, 56, 260, 26], 'stamina'),
    n14: nest([914, 8, 100, 100], 'box', box),
    n9: label([24, 54, 100, 36], '', 'title', { size: 22, autoSize: 'shrink' }),
    n8: label([130, 54, 60, 36], '', 'gold', { autoSize: 'shrink' }),
    n10: bar([24, 94, 580, 24], 'exp'),
    n11: list([6, 113, 620, 142], { item: 'milestone', layout: 'row', columnGap: 2, selection: 'none' }),
    n12: list([24, 272, 108, 334], { item: 'trialDay', lineGap: 4, scroll: 'vertical' }),
    n13: list([150, 272, 866, 334], { item: 'trialTask', lineGap: 4, scroll: 'vertical', selection: 'none' }),
  }),
  huodong3: component(PAGE, {
    bg: ground(),
    heading: label([30, 16, 500, 60], '交织的命运', 'headline', { size: 40, autoSize: 'shrink' }),
    time: label([640, 24, 370, 44], '', 'gold', { align: 'right', autoSize: 'shrink' }),
    list: list([324, 92, 690, 510], { item: 'goal', lineGap: 4, scroll: 'none', selection: 'none' }),
    n3: button([60, 510, 210, 60], '终极大奖', 'gold'),
  }),
  huodong4: component(PAGE, {
    bg: ground(),
    heading: label([470, 40, 540, 80], '首充赠礼', 'headline', { size: 52, ...centred }),
    txt: label([470, 122, 540, 44], '任意充值，即可带她回家', 'name', centred),
    n2: cellList([490, 210, 510, 240], 'itemNew', { align: 'center', lineGap: 14, columnGap: 14 }),
    time: label([470, 462, 540, 40], '', 'gold', centred),
    n1: button([620, 516, 240, 72], '', 'gold'),
    n4: button([90, 540, 200, 60], '查看同伴', 'blue'),
  }),
});
export default newServer;

type Box = readonly [x: number, y: number, w: number, h: number];
/**
 * Paints from back to front: scene, the caller's own motif, sparks, then the boards, which
 * therefore cover whatever reaches under them. Boards are optional, and their coordinates are
 * those of the page. For example, the board 304, 82, 722, 526 encloses the list of goals at 324,
 * 92, 690, 510.
 */
const poster = (
  land: SceneOptions,
  paint: (d: Parameters<Parameters<typeof draw>[2]>[0]) => string,
  ...boards: Box[]
): Art =>
  draw(1036, 616, (d) => {
    const scene = draw(1036, 616, (part) => paintScene(part, land));
    // The white rounded mask does nothing but cut the scene's corners to a radius of 18; the later
    // layers are not cut by it.
    d.add(
      g({ mask: d.mask(rect(0, 0, 1036, 616, 18, { fill: '#fff' })) }, inlay(scene, 0, 0)),
      paint(d),
      sparks(d, 16),
      ...boards.map((board) => panelBody(d, 'ink', board)),
    );
  });
/**
 * Takes the drawing in a second step, since it exists only inside the poster's callback, while
 * shape and place are known when the skins table is written.
 */
const sign = (shape: string, tone: Material, x: number, y: number, size: number) => (d: Parameters<typeof emblem>[0]) =>
  emblem(d, shape, RAMPS[tone], x, y, size);
/** Lets texts stand out against a bright sky. */
const shaded = (height: number) => rect(0, 0, 1036, height, 18, { fill: '#0b1430', opacity: 0.62 });
/**
 * Everything scales with the size. The ring's outer edge meets the edge of the dark disc: at 110
 * the half is 55, the ring has radius 49 and stroke 4, so it ends at 51, as the disc does. The
 * mark takes 0.6 with 0.2 left on each side, which centres it.
 */
const stamp = (shape: string, tone: Material, size: number): Art =>
  draw(size, size, (d) => {
    const half = size / 2;
    d.add(
      ellipse(half, half, half - 4, half - 4, { fill: '#0b1024', opacity: 0.55 }),
      circle(half, half, half - 6, { fill: 'none', stroke: RAMPS[tone][1], 'stroke-width': 4 }),
      inlay(mark(shape, size * 0.6, RAMPS[tone]), size * 0.2, size * 0.2),
    );
  });

/**
 * Stamps repeat the loaders' sizes: 110 for the overlays of a day, 210 and 138 for the two big
 * ones, which share the centre 795, 325 on their page. The lotus stands at x 795 too, above the
 * last day. The shade of 258 stops just short of the board that begins at 262, so the texts over
 * the lists get a dark ground of their own.
 */
export const skins = {
  'bgm1.png': poster({ mood: 'dawn', seed: 41 }, sign('lotus-flower', 'rose', 795, 90, 90)),
  'bbgm1.png': poster({ mood: 'forest', seed: 41 }, sign('lotus-flower', 'rose', 795, 90, 90)),
  'bgm3.png': poster({ mood: 'dusk', seed: 43 }, sign('yarn', 'ruby', 165, 300, 220), [304, 82, 722, 526]),
  'bgm6.png': poster({ mood: 'night', seed: 46 }, () => inlay(figureOf(13), 20, 40, 1.3), [458, 190, 564, 320]),
  'bg_1n.png': poster({ mood: 'frost', seed: 45 }, () => shaded(258), [8, 262, 1020, 350]),
  'xiao2.png': stamp('check-mark', 'jade', 110),
  'xiao3.png': stamp('click', 'gold', 110),
  'big2.png': stamp('check-mark', 'jade', 210),
  'big3.png': stamp('click', 'gold', 138),
  'bbig1.png': draw(310, 310, (d) => d.add(emblem(d, 'broadsword', RAMPS.jade, 155, 155, 230))),
  'day7.png': draw(310, 310, (d) => d.add(emblem(d, 'broadsword', RAMPS.amber, 155, 155, 230))),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinshouhuodong: typeof newServer;
  }
}
