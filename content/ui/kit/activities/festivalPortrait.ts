/*
 * Lays out the page of a featured character and paints the four pictures it needs in a festival's
 * colours. Loaders and pictures are tied by size: 540 × 616 for the stage, 470 × 576 for the
 * board, 410 × 80 for the ribbon and 200 × 180 for the stall. Change a size on one side and the
 * other has to follow, or the picture is stretched or scaled.
 */
import { box, gem, gilded } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { rays, sparks } from '#content/art/posters';
import { type Art, circle, draw, ellipse, path, rect } from '#content/art/svg';
import { component, holder, loader } from '@/engine/ui/author';
import { button, cellList, label } from '..';
import { BOX_PAGE } from './festivalBox';

/** The page of a festival's featured character (`src/activities/festival/PortraitPanel`). */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

export const portraitPage = component(BOX_PAGE, {
  stage: loader([0, 0, 540, 616], { fit: 'scaleFree' }, passive),
  figure: holder([0, 0, 540, 616]),
  board: loader([556, 20, 470, 576], { fit: 'scaleFree' }, passive),
  ribbon: loader([586, 44, 410, 80], { fit: 'scaleFree' }, passive),
  caption: label([630, 50, 322, 66], '', 'title', { size: 30, ...centred }),
  giftsTitle: label([590, 142, 402, 34], '活动期间，地下城会掉落', 'name', { size: 21, ...centred }),
  gifts: cellList([590, 182, 402, 116], 'itemNew', { scroll: 'none', align: 'center', columnGap: 16 }),
  stall: loader([690, 312, 200, 180], { fit: 'scale' }, passive),
  btn_shop: button([676, 506, 230, 72], '兑换商店'),
});

/** Its pictures in the colours of a festival; `thing` lies on the counter of the shop. */
export const portraitSkins = (tone: Material, trim: Material, thing: string): Record<string, Art> => {
  // The lightest step of the ramp, at index 0, is skipped here; the highlights take theirs from
  // `trim`.
  const [, bright, middle, deep] = RAMPS[tone];
  return {
    'm1.png': draw(540, 616, (d) =>
      d.add(
        rays(d, 270, 300, 290, RAMPS[tone], 26),
        circle(270, 300, 220, { fill: d.radial(`0 ${RAMPS[trim][0]} .5, .7 ${middle} .3, 1 ${deep} 0`) }),
        ellipse(270, 566, 230, 36, { fill: d.linear(`0 ${bright}, 1 ${deep}`), opacity: 0.8 }),
        ellipse(270, 560, 190, 26, { fill: d.linear(`0 ${RAMPS[trim][1]}, 1 ${middle}`), opacity: 0.8 }),
        sparks(d, 36),
      ),
    ),
    'm2.png': draw(470, 576, (d) => {
      // One outline serves both the fill and the gilding, so the rim follows the ground. The thin
      // line at 296 falls at 20 + 296 = 316 on the page, just below the gifts, which end at 182 +
      // 116 = 298.
      const edge = box(5, 5, 460, 566, 18);
      d.add(
        path(edge, { fill: d.linear(`0 ${deep} .94, .5 ${INK.deep} .92, 1 ${INK.night} .95`) }),
        rect(30, 296, 410, 2, 0, { fill: bright, opacity: 0.4 }),
        gilded(d, edge, 3.6),
        gem(d, 235, 6, 9, RAMPS[tone]),
      );
    }),
    'm3.png': draw(410, 80, (d) => {
      // The ends are notched 22 deep, at 26 and 384. On the page that is 612 and 970, so the
      // caption, from 630 to 952, keeps 18 clear of each notch.
      const edge = 'M4 10H406L384 40L406 70H4L26 40Z';
      d.add(path(edge, { fill: d.linear(`0 ${bright}, .4 ${middle}, 1 ${deep}`) }), gilded(d, edge, 2.8));
    }),
    'm4.png': draw(200, 180, (d) =>
      d.add(
        rays(d, 100, 88, 86, RAMPS[trim], 16),
        ellipse(100, 164, 70, 10, { fill: '#000', opacity: 0.4 }),
        paintedShape(d, thing, { main: RAMPS[tone], trim: RAMPS[trim] }, 34, 22, 132),
      ),
    ),
  };
};
