/*
 * Covers three moments of gaining something: a dialog to buy stamina with a purse above it, a
 * level-up display that fades away by itself, and a toast for a rare item. Repeated rows come from
 * small functions that turn an index into a position. The skins at the end are drawn for the
 * loaders `dt_1`, `up_bg` and `frame`, and code has to load them there.
 */
import { band, mark } from '#content/art/controls';
import { dialog, gilded, scooped } from '#content/art/frames';
import { RAMPS, type Ramp } from '#content/art/palette';
import { emblem, inlay, rays, sparks } from '#content/art/posters';
import { draw, path } from '#content/art/svg';
import { component, image, loader, nest } from '@/engine/ui/author';
import { button, cell, floor, label, panel, picture, ribbon, richLabel, screen, shade } from '../kit';

const CENTER = { align: 'center', autoSize: 'shrink' } as const;
const ARROW = picture(mark('fast-forward-button', 28, RAMPS.jade));

/**
 * Returns two nodes with the index in their names, such as `well1` and `sign1`, to be spread into
 * the purse. The sign comes second so that it lies over the left end of its panel.
 */
const well = (i: number, shape: string, tones: Ramp) => ({
  [`well${i}`]: panel([200 * i + 16, 8, 174, 44], 'inset'),
  [`sign${i}`]: image([200 * i, 4, 52, 52], picture(mark(shape, 52, tones))),
});
const amount = (i: number) => label([200 * i + 54, 12, 126, 36], '', 'number', CENTER);
/**
 * Three fields of 200 px make up the width. The amounts come after the wells, which would
 * otherwise hide them.
 */
const purse = component([600, 60], {
  ...well(0, 'two-coins', RAMPS.gold),
  ...well(1, 'floating-crystal', RAMPS.aqua),
  ...well(2, 'power-lightning', RAMPS.amber),
  txt_gold: amount(0),
  txt_ingot: amount(1),
  txt_tili: amount(2),
});

/**
 * The four rows start at 300, 346, 392 and 438.
 */
const lineY = (line: number) => 300 + 46 * line;
const before = (line: number) => label([560, lineY(line), 100, 40], '', 'number', { size: 24 });
const after = (line: number) =>
  label([724, lineY(line), 110, 40], '', 'number', { size: 24, color: '#8dff9a', align: 'left' });
/**
 * The order of the names decides the rows, and the screen's `before` and `after` calls repeat it
 * by index: row 1 is both '生命' and `hp1`, `hp2`. Reordering the names alone would put captions
 * beside the wrong numbers. The 28 px arrow is moved down by 6 to sit in the middle of a 40 px
 * row.
 */
const captions = Object.fromEntries(
  ['等级', '生命', '攻击', '防御'].flatMap((name, line) => [
    [`name${line}`, label([450, lineY(line), 110, 40], name, 'gold', { autoSize: 'shrink' })],
    [`arrow${line}`, image([678, lineY(line) + 6, 28, 28], ARROW)],
  ]),
) as Record<never, never>;

/** Buying stamina, a new level, and the toast of a rare item. */
export const gains = {
  tili_purse: purse,
  tili: screen({
    n21: shade(),
    floor: floor([320, 140, 640, 480]),
    dt_1: loader([312, 132, 656, 496], { fit: 'scaleFree' }),
    ribbon: ribbon([440, 102, 400]),
    title: label([500, 112, 280, 48], '购买体力', 'title', CENTER),
    n18: label([440, 372, 400, 46], '', 'paperTitle', { size: 32, ...CENTER }),
    n25: richLabel([350, 424, 580, 84], '', 'paper', { size: 20, align: 'center', wrap: true, lineSpacing: 6 }),
    n7: button([380, 518, 240, 72], '取消', 'blue'),
    // Its title is written small.
    n5: button([660, 518, 160, 48], '', 'gold', { scale: 1.5 }),
    huobi: nest([660, 12, 600, 60], 'ui://common/tili_purse', purse, { relate: ['right'] }),
  }),
  sjtx: screen(
    {
      up_bg: loader([290, 20, 700, 500], {}, { pivot: [0.5, 0.5] }),
      heading: label([440, 226, 400, 64], '等级提升', 'headline', { size: 46, ...CENTER }),
      ...captions,
      ...{ l1: before(0), hp1: before(1), att1: before(2), def1: before(3) },
      ...{ l2: after(0), hp2: after(1), att2: after(2), def2: after(3) },
    },
    {
      transitions: {
        t0: {
          steps: [
            { target: '', at: 0, ms: 200, prop: 'alpha', from: 0, to: 1 },
            { target: 'up_bg', at: 0, ms: 250, prop: 'scale', from: 0.6, to: 1 },
            { target: '', at: 2000, ms: 300, prop: 'alpha', from: 1, to: 0 },
          ],
        },
      },
    },
  ),
  good_item: component([340, 104], {
    frame: loader([0, 0, 340, 104], { fit: 'scaleFree' }),
    n2: cell([12, 10, 84, 84], 'item', { touchable: false }),
    heading: label([108, 16, 220, 30], '获得珍品', 'hint', { color: '#ffecb8', autoSize: 'shrink' }),
    n4: richLabel([108, 48, 220, 38], '', 'name', { size: 24, autoSize: 'shrink' }),
  }),
};

/**
 * Takes the third and fourth tones of the ramp. They colour the left end behind the item's cell,
 * and the fill turns dark at 34 % of 340 px, about 116, so that the text has a dark ground.
 */
const toastFrame = ([, , middle, deep]: Ramp) =>
  draw(340, 104, (d) => {
    const edge = scooped(3, 3, 334, 98, 10);
    d.add(
      path(edge, { fill: d.linear(`0 ${middle}, .2 ${deep}, .34 #0b0d18, 1 #0b0d18 .92`, 0) }),
      sparks(d, 6),
      gilded(d, edge, 3),
    );
  });

/**
 * `dialog(640, 480)` fills a picture of 656 × 496, which is why `dt_1` starts 8 px left of and
 * above its floor. The toasts are numbered from 1 in the order of the ramps, so amber is
 * `good1.png` and rose `good3.png`.
 */
export const gainSkins = {
  'ty_bg.png': draw(656, 496, (d) =>
    d.add(inlay(dialog(640, 480), 0, 0), emblem(d, 'round-potion', RAMPS.jade, 328, 145, 160)),
  ),
  'up_bg.png': draw(700, 500, (d) => {
    // The dark band covers y 190 to 490 of the picture, which is 210 to 510 on the screen, behind
    // the heading and the four rows. The rays are added before the sword so that they shine from
    // behind it.
    d.add(inlay(band(700, 300, '#070b18', 0.92), 0, 190), rays(d, 350, 140, 140, RAMPS.gold));
    d.add(emblem(d, 'winged-sword', RAMPS.gold, 350, 125, 150), sparks(d, 20));
  }),
  ...Object.fromEntries(
    [RAMPS.amber, RAMPS.ruby, RAMPS.rose].map((tones, i) => [`good${i + 1}.png`, toastFrame(tones)]),
  ),
};
