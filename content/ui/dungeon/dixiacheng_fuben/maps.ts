/*
 * Draws the map pictures and builds what shows them: the minimap with its plates, the legend and
 * the full map screen. Icons are made once when the module loads, and two loops file them in
 * `mapSkins` under picture names; the legend reads from that record and so has to come after them.
 * Minimap and full map share the four layers from `layers` and reach their size on screen by a
 * scale on the nest. Nest names must match the keys of `mapComponents`, as with `legend`, which is
 * exported as `mapLegend`.
 */
import { box, dialog, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { outline } from '#content/art/shapes';
import { type Art, circle, draw, g, path, rect } from '#content/art/svg';
import { BEHIND, label, panel, picture, ribbon, roundButton, screen } from '#content/ui/kit';
import { barFills, barTrack } from '#content/ui/kit/pictures';
import { component, graph, image, loader, nest } from '@/engine/ui/author';
import type { NodeDef, Rect } from '@/engine/ui/schema';

/** The minimap, the full map and their icons. */

const ICON = 18;

/** A silhouette on a dark disc with a rim of its colour. */
const badge = (shape: string, tone: Material, opacity = 1): Art =>
  draw(64, 64, (d) => {
    // The third tone of the ramp is skipped. The rim runs from 24 to 28 around the centre, which
    // leaves 2 pixels of the dark disc outside it. Outlines count as 512 units wide, so 40 / 512
    // makes them 40 wide and the shift of 12 centres them in 64.
    const [light, bright, , deep] = RAMPS[tone];
    d.add(
      g(
        { opacity },
        circle(32, 32, 30, { fill: '#080a14' }),
        circle(32, 32, 26, { fill: deep, stroke: bright, 'stroke-width': 4 }),
        path(outline(shape), {
          transform: `translate(12 12) scale(${40 / 512})`,
          fill: d.linear(`0 ${light}, 1 ${bright}`),
        }),
      ),
    );
  });

/**
 * The radius changes while the canvas stays at 64, so a smaller dot still comes out smaller when
 * the icons are shown at one size.
 */
const dot = (tone: Material, radius: number): Art =>
  draw(64, 64, (d) => {
    const [light, bright, middle] = RAMPS[tone];
    const fill = d.radial(`0 ${light}, .4 ${bright}, 1 ${middle}`, 0.4, 0.35, 0.7);
    d.add(circle(32, 32, radius, { fill, stroke: '#080a14', 'stroke-width': 4 }));
  });

const ownMarker = draw(64, 64, (d) => {
  d.add(
    circle(32, 32, 32, { fill: d.radial('0 #b8ffd0, .6 #5dffa0 .7, 1 #5dffa0 0') }),
    path('M32 8L52 32L32 56L12 32z', { fill: d.linear('0 #d6ffe4, 1 #12b85c'), stroke: '#fff', 'stroke-width': 5 }),
  );
});

/**
 * `satisfies` checks the values but keeps the exact keys, so `icons.dt_0` is known to exist; a
 * lookup in `mapSkins`, which is keyed by plain string, carries a `!` instead.
 */
const icons = {
  dt_0: ownMarker,
  dt_1: dot('ruby', 12),
  dt_2: badge('horned-skull', 'violet'),
  dt_3: badge('crowned-skull', 'ruby'),
  dt_7: dot('gold', 9),
  dt_8: badge('locked-chest', 'gold'),
  dt_9: badge('magic-portal', 'frost'),
  dt_14: badge('swap-bag', 'amber'),
  dt_19: badge('robber', 'gold'),
  dt_22: dot('jade', 12),
  dt_23: badge('health-potion', 'rose'),
  dt_24: badge('potion-ball', 'sapphire'),
  ditu_buff: badge('sword-altar', 'gold'),
  ditu_yuyan: badge('crystal-ball', 'violet'),
} satisfies Record<string, Art>;

/** Event pictures by the names that the event table gives them; what happens only there has the colour of the legend's events. */
const EVENTS: Readonly<Record<string, readonly [shape: string, tone: Material]>> = {
  menhu: ['magic-portal', 'frost'],
  baoxiang: ['locked-chest', 'gold'],
  jitan: ['sword-altar', 'gold'],
  yuyan: ['crystal-ball', 'violet'],
  zhong: ['ringing-bell', 'jade'],
  mubei: ['tombstone', 'jade'],
  dan: ['dinosaur-egg', 'jade'],
  quanshui: ['fountain', 'jade'],
  heishi: ['shaking-hands', 'jade'],
  qiandai: ['swap-bag', 'jade'],
  shangren: ['uncertainty', 'jade'],
};

/**
 * Size in map pixels, and the magnification. Doubled, the map measures 1140 by 428, so from x 70
 * it ends at 1210, 70 pixels short of the right edge, and from y 142 it ends at 570, above the
 * legend at 584.
 */
const [FULL_W, FULL_H, FULL_SCALE] = [570, 214, 2];
const FULL: Rect = [70, 142, FULL_W * FULL_SCALE, FULL_H * FULL_SCALE];

export const mapSkins: Record<string, Art> = {
  'img_mb.png': draw(128, 72, (d) =>
    d.add(rect(0, 0, 128, 72, 0, { fill: d.radial('0 #0d1428 .7, 1 #03050c .95', 0.5, 0.5, 0.6) })),
  ),
  'img_mb2.png': draw(128, 128, (d) =>
    d.add(circle(64, 64, 64, { fill: d.radial('0 #fff, .74 #fff, .86 #fff .2, 1 #fff 0') })),
  ),
  'img_bk.png': dialog(1196, 560, 'ink'),
};
for (const [name, art] of Object.entries(icons)) mapSkins[`${name}.png`] = art;
for (const [name, [shape, tone]] of Object.entries(EVENTS)) {
  mapSkins[`${name}_1.png`] = badge(shape, tone);
  mapSkins[`${name}_2.png`] = badge(shape, 'steel', 0.55);
}

/**
 * Empty and without a size of its own: the nests in `layers` give it one, and it serves as a bare
 * container for three separate layers.
 */
const mapLayer = component([0, 0], {});
const stretched = { relate: ['width', 'height'] } as const;
/**
 * Sliced at 12 pixels, so the corners keep their shape while the middle 16 stretch. The gilding
 * lies 3 pixels inside the picture, so a frame must start 3 pixels outside what it encloses, as
 * `edge` and the minimap's `frame` do.
 */
const rim = picture(draw(40, 40, (d) => d.add(gilded(d, box(3, 3, 34, 34, 4), 2.5)), { slice: [12, 12, 12, 12] }));

/** The layers of a map. */
const layers = (w: number, h: number) =>
  ({
    daditu: loader([0, 0, w, h], { fit: 'scaleFree' }, stretched),
    icon: nest([0, 0, w, h], 'mapLayer', mapLayer, stretched),
    miwu: nest([0, 0, w, h], 'mapLayer', mapLayer, stretched),
    arm: nest([0, 0, w, h], 'mapLayer', mapLayer, stretched),
  }) as const;

/** The viewport in map pixels, and how much it is magnified. */
const [VIEW_W, VIEW_H, VIEW_SCALE] = [131, 70, 1.6];
const minimapSheet = component([VIEW_W, VIEW_H], layers(VIEW_W, VIEW_H));
/**
 * Clips the sheet to 131 by 70, so a larger or shifted sheet shows just the part inside the
 * window, with the black `void` where it does not reach.
 */
const minimapView = component(
  [VIEW_W, VIEW_H],
  {
    void: graph([0, 0, VIEW_W, VIEW_H], { shape: 'rect', color: '#000000' }),
    paper: nest([0, 0, VIEW_W, VIEW_H], 'minimapSheet', minimapSheet),
  },
  { clip: true },
);
const fullSheet = component([FULL_W, FULL_H], {
  ...layers(FULL_W, FULL_H),
  edge: image([-3, -3, FULL_W + 6, FULL_H + 6], rim, {}, stretched),
});

/**
 * Must stay below the loops: the second one writes `shangren_1.png`, and the `!` would hide its
 * absence from the type checker. That picture stands for events in general, in the jade that seven
 * of the eleven share.
 */
const LEGEND: readonly (readonly [Art, string])[] = [
  [icons.dt_0, '队伍'],
  [icons.dt_1, '怪物'],
  [icons.dt_2, '精英'],
  [icons.dt_3, '首领'],
  [icons.dt_8, '宝箱'],
  [icons.ditu_buff, '祭坛'],
  [icons.ditu_yuyan, '预言'],
  [mapSkins['shangren_1.png']!, '事件'],
  [icons.dt_9, '传送门'],
];
/**
 * Nine entries at steps of 124 just fill the row: the last name begins at 42 + 8 * 124 = 1034 and
 * ends at 1118 of 1120. A tenth would need a smaller step.
 */
const legend = component(
  [1120, 44],
  Object.fromEntries(
    LEGEND.flatMap(([art, name], i): [string, NodeDef][] => [
      [`sign${i}`, image([8 + i * 124, 6, 32, 32], picture(art))],
      [`name${i}`, label([42 + i * 124, 4, 84, 36], name, 'body', { size: 18, autoSize: 'shrink', wrap: false })],
    ]),
  ),
);

const TINY = { size: 18, stroke: '#0b0d18', strokeWidth: 3 } as const;
const FOOT = [222, 42] as const;
/** A plate below the minimap that tells what runs out on this floor. */
const foot = (caption: string, title: 'percent' | 'none') =>
  component(
    [...FOOT],
    {
      bg: panel([0, 0, ...FOOT], 'plain'),
      track: image([8, 25, 206, 12], barTrack),
      bar: image([10, 27, 202, 8], barFills.boss),
      caption: label([10, 1, 148, 24], caption, 'body', { ...TINY, autoSize: 'shrink', wrap: false }),
      title: label([154, 1, 58, 24], '', 'number', { ...TINY, align: 'right' }),
    },
    { extension: 'progress', progress: { value: 100, max: 100, title } },
  );
/** How long the black mist still holds off, and how long a fight may last. */
const mistBar = foot('黑雾来袭倒计时', 'percent');
/**
 * Shares its place in the minimap with `mistBar`; both start hidden, and showing both would lay
 * one over the other. With `none` the text in `title` has to be set directly.
 */
const fightTime = foot('剩余时间', 'none');

/**
 * At a scale of 1.6 the minimap's view of 131 by 70 becomes 209.6 by 112, which fills the frame
 * from x 6 and y 47. `daditu` is the full map screen here, but a loader inside `layers`. Its sheet
 * is nested at the unscaled size, and the scale of 2 brings it to the extent that `FULL`
 * describes.
 */
export const mapComponents = {
  mistBar,
  fightTime,
  mapLayer,
  minimapSheet,
  minimapView,
  fullSheet,
  mapLegend: legend,
  moduleitem: component([ICON, ICON], { iconurl: loader([0, 0, ICON, ICON]) }),
  minimap: component(
    [222, 202],
    {
      bg: panel([0, 0, 222, 166], 'plain'),
      n3: label([6, 4, 210, 38], '', 'gold', {
        size: 20,
        lineSpacing: 0,
        align: 'center',
        wrap: true,
        autoSize: 'shrink',
      }),
      n18: nest([6, 47, VIEW_W, VIEW_H], 'minimapView', minimapView, { scale: VIEW_SCALE, touchable: false }),
      frame: image([3, 44, 216, 118], rim),
      n69: nest([0, 162, ...FOOT], 'mistBar', mistBar, { visible: false }),
      fightTime: nest([0, 162, ...FOOT], 'fightTime', fightTime, { visible: false }),
    },
    { opaque: true },
  ),
  daditu: screen(
    {
      img_mb: loader(BEHIND, { fit: 'scaleFree' }, stretched),
      n12: loader([34, 82, 1212, 576], { fit: 'scaleFree' }),
      sheet: nest([FULL[0], FULL[1], FULL_W, FULL_H], 'fullSheet', fullSheet, { scale: FULL_SCALE, touchable: false }),
      legend: nest([80, 584, 1120, 44], 'mapLegend', legend, { touchable: false }),
      ribbon: ribbon([380, 54, 520]),
      n3: label([440, 62, 400, 48], '', 'title', { align: 'center', autoSize: 'shrink' }),
      n0: graph(BEHIND, { shape: 'rect' }, stretched),
      btn_close: roundButton(1198, 66, 'close'),
    },
    { transitions: { t1: { steps: [{ target: 'legend', at: 0, ms: 400, prop: 'alpha', from: 0, to: 1 }] } } },
  ),
};
