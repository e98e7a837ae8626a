/*
 * Defines the package with the window of gained items and the equipment picker, and draws the
 * pictures for the former. The hdwp window nests gainPanel, whose item_list names gainCell as a
 * string, so that key must stay the same in both places. The loaders of the window get no picture
 * here; skins has one for each under common/ with the loader's own name.
 */
import { divider, mark } from '#content/art/controls';
import { GOLD, RAMPS } from '#content/art/palette';
import { draw, ellipse, g, path, rect } from '#content/art/svg';
import { component, definePackage, list, loader, nest } from '@/engine/ui/author';
import { cell, label } from './kit';
import { equipPicker } from './new_common/equipPicker';

const gainCell = component([150, 172], {
  item: cell([20, 0, 110, 110], 'itemNew'),
  name: label([3, 114, 144, 54], '', 'name', { size: 20, align: 'center', valign: 'top', autoSize: 'shrink' }),
});

/** A tap on these counts as one on the blank screen behind. */
const passive = { touchable: false } as const;

/** The band across the screen on which gained items lie. */
const gainPanel = component([1280, 420], {
  mid1: loader([340, -64, 600, 180], { fit: 'scaleFree' }, passive),
  mid: loader([0, 90, 1280, 260], { fit: 'scaleFree' }, passive),
  shang2: loader([240, 84, 800, 16], { fit: 'scaleFree' }, passive),
  huode: loader([580, -62, 120, 90], { fit: 'scale' }, passive),
  title: label([440, 30, 400, 50], '恭喜获得', 'headline', { align: 'center' }),
  item_list: list([110, 122, 1060, 210], {
    item: 'gainCell',
    layout: 'flowRow',
    lineGap: 8,
    columnGap: 0,
    align: 'center',
    valign: 'middle',
    scroll: 'vertical',
  }),
});

/** Pop-ups over several features. */
const newCommon = definePackage('new_common', {
  gainCell,
  gainPanel,
  ...equipPicker,
  /** The items just gained. */
  hdwp: component([1280, 720], {
    bg: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { relate: ['width', 'height'] }),
    shang3: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { relate: ['width', 'height'] }),
    panel: nest([0, 140, 1280, 420], 'gainPanel', gainPanel, { relate: ['center', 'middle'] }),
    hint: label(
      [440, 590, 400, 40],
      '点击空白处关闭',
      'hint',
      { size: 20, align: 'center' },
      { relate: ['center', 'middle'] },
    ),
  }),
});
export default newCommon;

/**
 * Both ends use the same gold at zero opacity, so a strip filled with this fades out without a
 * change of hue; the lightest tone is in the middle.
 */
const fade = `0 ${GOLD.bright} 0, .3 ${GOLD.bright}, .5 ${GOLD.light}, .7 ${GOLD.bright}, 1 ${GOLD.bright} 0`;

export const skins = {
  'common/bg.png': draw(64, 36, (d) =>
    d.add(rect(0, 0, 64, 36, 0, { fill: d.radial('0 #0b1230 .6, 1 #03050c .86', 0.5, 0.5, 0.7) })),
  ),
  'common/shang3.png': draw(8, 8, (d) => d.add(rect(0, 0, 8, 8, 0, { fill: '#000', opacity: 0.004 }))),
  'common/mid.png': draw(1280, 260, (d) => {
    d.add(rect(0, 0, 1280, 260, 0, { fill: d.linear('0 #0f1836 0, .2 #16224a .92, .8 #16224a .92, 1 #0f1836 0', 0) }));
    // Two trim lines, each 3 high: the lower one ends at 258, which leaves 2 below it, as much as
    // lies above the upper one.
    for (const y of [2, 255]) d.add(rect(0, y, 1280, 3, 0, { fill: d.linear(fade, 0) }));
  }),
  'common/mid1.png': draw(600, 180, (d) => {
    // Fourteen thin wedges fan out over a half circle from a common origin.
    const rays = Array.from({ length: 14 }, (_, i) => {
      // The middle of ray i, half a step in from the ends: i = 0 gives about 186 degrees and i =
      // 13 about 354. Sines are negative there and y grows downward, so the rays point up.
      const a = Math.PI + ((i + 0.5) * Math.PI) / 14;
      const at = (angle: number) => `${300 * Math.cos(angle)} ${300 * Math.sin(angle)}`;
      return `M0 0L${at(a - 0.05)}L${at(a + 0.05)}z`;
    });
    // The rays are 300 long but squashed to .55, so they rise at most 165 above the origin at y =
    // 170 and stay inside the 180 high picture.
    d.add(
      ellipse(300, 170, 300, 160, { fill: d.radial('0 #ffd97a .55, 1 #ffb83a 0') }),
      g(
        { opacity: 0.8, transform: 'translate(300 170) scale(1 .55)' },
        path(rays.join(''), { fill: d.glow('0 #fff2c4 .7, 1 #ffc44d 0', 0, 0, 290) }),
      ),
    );
  }),
  'common/shang2.png': divider(800),
  'common/huode.png': mark('laurel-crown', 90, RAMPS.gold),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    new_common: typeof newCommon;
  }
}
