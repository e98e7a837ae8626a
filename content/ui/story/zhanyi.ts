/*
 * Lays out a campaign screen with two chapter entries between two large figures, and a chapter
 * card with three goals, each with a gauge. Both draw on the same two landscapes, painted once at
 * the size of an entry and once at that of the card. The components are registered in the package
 * under the same names by which the screens nest them. The skins are painted when the module
 * loads, each at the size of the loader that it fits.
 */
import { card, medallion, titleBand } from '#content/art/dungeonHud';
import { box, gem, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { INK, RAMPS } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { paintScene, type SceneOptions, scene } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { skillTile } from '#content/art/signIcon';
import { type Art, draw, g, path, rect } from '#content/art/svg';
import { component, definePackage, image, loader, nest } from '@/engine/ui/author';
import { button, divider, floor, label, picture, roundButton, screen, shade } from '../kit';

/** The campaign screen and the card of a chapter. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * The entries stand in the middle of the screen: 300 + 320 + 40 + 320 = 980, which leaves 300 on
 * the right as well.
 */
const [ENTRY_W, ENTRY_H] = [320, 500];

/**
 * The extension makes the whole component act as a button. The trophy starts hidden, so code has
 * to show it for a finished chapter.
 */
const entry = component(
  [ENTRY_W, ENTRY_H],
  {
    picture: loader([0, 0, ENTRY_W, ENTRY_H]),
    band: image([8, 336, 304, 56], picture(titleBand(304, 56))),
    name: label([20, 338, 280, 52], '', 'headline', { ...centred, size: 30 }),
    caption: label([20, 402, 280, 30], '探索度', 'hint', { ...centred, size: 20 }),
    percent: label([20, 430, 280, 50], '', 'gold', { ...centred, size: 38 }),
    done: image([226, 14, 80, 80], picture(medallion('laurels-trophy', 'gold', 'ruby')), {}, { visible: false }),
  },
  { extension: 'button' },
);

/**
 * `gauge` is declared further down. That works because it is read when `goal` is called, not when
 * it is defined; a call placed above the declaration of `gauge` would throw.
 */
const goal = (caption: string, shape: string, tone: Material) =>
  component([430, 60], {
    sign: image([0, 0, 60, 60], picture(medallion(shape, 'gold', tone, 60))),
    caption: label([72, 2, 250, 30], caption, 'body', { autoSize: 'shrink' }),
    n2: label([330, 2, 100, 30], '', 'gold', { align: 'right' }),
    bar: nest([72, 36, 358, 18], 'gauge', gauge),
  });

/**
 * The bar sits 3 inside the track on each side: 3 + 352 + 3 = 358 and 3 + 12 + 3 = 18. Its slice
 * of 6 equals the radius of its ends, so that these keep their round shape at other widths. With a
 * maximum of 1 the value is a share, such as 0.25 for a quarter.
 */
const gauge = component(
  [358, 18],
  {
    track: image(
      [0, 0, 358, 18],
      picture(draw(358, 18, (d) => d.add(rect(1, 1, 356, 16, 8, { fill: '#04060f', stroke: INK.light })))),
    ),
    bar: image(
      [3, 3, 352, 12],
      picture(
        draw(352, 12, (d) => d.add(rect(0, 0, 352, 12, 6, { fill: d.linear('0 #ffe9a0, 1 #d88a1e') })), {
          slice: [6, 0, 6, 0],
        }),
      ),
    ),
  },
  { extension: 'progress', progress: { value: 0, max: 1, title: 'none' } },
);

const bosses = goal('击败首领', 'crowned-skull', 'ruby');
const chests = goal('开启宝箱', 'locked-chest', 'sapphire');
const events = goal('完成事件', 'scroll-unfurled', 'jade');

/**
 * The two figures reach 90 past the left and right edges and overlap the entries by 90 as well:
 * the left one ends at 390, where the entry beside it begins at 300. They are untouchable so that
 * they can't take taps meant for the entries.
 */
const zhanyi = definePackage('zhanyi', {
  entry,
  gauge,
  bosses,
  chests,
  events,
  zhanyi: screen(
    {
      bg_1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      img_01: loader([-90, 130, 480, 672], {}, passive),
      img_02: loader([890, 130, 480, 672], {}, passive),
      n12: nest([300, 130, ENTRY_W, ENTRY_H], 'entry', entry),
      n11: nest([660, 130, ENTRY_W, ENTRY_H], 'entry', entry),
      btn_back: roundButton(1206, 14, 'back', { relate: ['right', 'top'] }),
      heading: label([40, 16, 300, 56], '战役', 'headline', {}, { relate: ['left', 'top'] }),
    },
    { opaque: true },
  ),
  chapterCard: screen({
    mask: shade(),
    floor: floor([170, 80, 940, 560]),
    bg_ty: loader([170, 80, 940, 560]),
    n0: loader([196, 106, 390, 508]),
    caption: label([216, 516, 350, 30], '探索度', 'hint', { ...centred, size: 20 }),
    n21: label([216, 544, 350, 56], '', 'gold', { ...centred, size: 44 }),
    title: label([630, 108, 430, 56], '', 'headline', { autoSize: 'shrink' }),
    desc: label([630, 168, 440, 116], '', 'hint', { size: 21, valign: 'top', autoSize: 'shrink', wrap: true }),
    line: divider([630, 288, 440]),
    progress1: nest([634, 314, 430, 60], 'bosses', bosses),
    progress2: nest([634, 386, 430, 60], 'chests', chests),
    progress3: nest([634, 458, 430, 60], 'events', events),
    enter: button([720, 540, 260, 72], '进入战役'),
    close: roundButton(1072, 56, 'close'),
  }),
});
export default zhanyi;

/** A landscape in a gilded frame that darkens towards its foot. */
function framed(w: number, h: number, options: SceneOptions): Art {
  // Painted as a drawing of its own, so that it can be laid in as one piece and clipped to the
  // frame's outline.
  const landscape = draw(w, h, (d) => paintScene(d, options));
  return draw(w, h, (d) => {
    const edge = box(3, 3, w - 6, h - 6, 3);
    const dusk = d.linear(`0 ${INK.night} 0, .6 ${INK.night} .9, 1 ${INK.night}`);
    // The order matters: landscape and dusk are clipped together, then the frame covers their cut
    // edge, and the gem sits on top. With a height of 500 the dusk begins at 300.
    d.add(
      g({ 'clip-path': d.clip(path(edge)) }, inlay(landscape, 0, 0), rect(0, h * 0.6, w, h * 0.4, 0, { fill: dusk })),
      gilded(d, edge, 6),
      gem(d, w / 2, 10, 9),
    );
  });
}

/**
 * The same options serve both sizes, so an entry and its card show the same place. The numbers run
 * crosswise: the valley is `dt_new_2` but `zhanyi_1`.
 */
const VALLEY: SceneOptions = { mood: 'forest', seed: 15, moon: [0.4, 0.2, 0.06], water: 0.62 };
const VILLAGE: SceneOptions = { mood: 'ember', seed: 8, moon: [0.7, 0.18, 0.05], castle: [0.5, 0.6, 0.5] };
const figures = characterFigures('{}', 480, 672);

export const skins: Record<string, Art> = {
  'mijing/bg_2.png': scene({ mood: 'dusk', seed: 11, moon: [0.5, 0.14, 0.05], vignette: 0.8 }),
  'mijing/img_01.png': figures[3]!,
  'mijing/img_02.png': figures[12]!,
  'mijing/dt_new_1.png': framed(ENTRY_W, ENTRY_H, VILLAGE),
  'mijing/dt_new_2.png': framed(ENTRY_W, ENTRY_H, VALLEY),
  'mijing/zhanyi_1.png': framed(390, 508, VALLEY),
  'mijing/zhanyi_2.png': framed(390, 508, VILLAGE),
  'mijing/bg_ty.png': draw(940, 560, (d) => {
    const edge = box(4, 4, 932, 552, 14);
    d.add(path(edge, { fill: d.radial(`0 ${INK.raised}, 1 ${INK.night}`, 0.7, 0.2, 0.9) }), gilded(d, edge, 4));
  }),
};

// biome-ignore format: one list
const SKILL_SIGNS: readonly (readonly [string, Material])[] = [
  ['flame', 'ruby'], ['snowflake-1', 'sapphire'], ['fangs', 'rose'], ['hourglass', 'amber'], ['feathered-wing', 'jade'],
  ['devil-mask', 'violet'],
];
// Each sign gives a tile of 60 and a card of 260 by 360 under the same number; `flame` becomes
// `jn_1` and `j_1`. The numbers follow the order of the list, so a new sign belongs at its end.
for (const [i, [shape, tone]] of SKILL_SIGNS.entries()) {
  skins[`zhengzhan_jn/jn_${i + 1}.png`] = skillTile(shape, RAMPS[tone], 60);
  skins[`zhengzhan_jn/j_${i + 1}.png`] = card(shape, tone, tone, 260, 360);
}

declare module '@/engine/ui/view' {
  interface UIPackages {
    zhanyi: typeof zhanyi;
  }
}
