/*
 * Puts together an island event from the shared pass and stage pieces and exports the art that
 * goes with it. The ground is the sea picture with light and mist laid over it, while the fog
 * strip is made by a function of its strength and used here at 0.5.
 */
import { sea } from '#content/art/atlas';
import { RAMPS } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { circle, draw, ellipse, rect } from '#content/art/svg';
import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { outfitCard, route, seaIsle, stageMap, stageParts, stagePictures } from '#content/ui/modes/kit/stages';
import { definePackage } from '@/engine/ui/author';

/** The fog island. */

const miwuqundao = definePackage('miwuqundao', {
  ...modePass('群岛战令'),
  ...stageParts,
  miwuqundao_ui: stageMap('迷雾群岛'),
});
export default miwuqundao;

/** Banks of fog on a sheet that spans the screen. */
const fog = (strength: number) =>
  draw(1280, 220, (d) => {
    // Strength is the opacity at the middle of a bank, and half of it is left at .55 of the
    // radius: fog(0.5) gives .5, then .25, then 0 at the rim.
    for (const [i, x] of [60, 330, 620, 900, 1200].entries()) {
      d.add(
        ellipse(x, 170 + 14 * (i % 2), 300, 74, {
          fill: d.radial(`0 #e6efff ${strength}, .55 #c3d2f2 ${strength * 0.5}, 1 #c3d2f2 0`),
        }),
      );
    }
    d.add(rect(0, 100, 1280, 120, 0, { fill: d.linear('0 #0a1a30 0, 1 #0a1a30 .75') }));
  });

/**
 * Shapes are painted in the order given, so the sea has to stay first or it would cover the mist.
 */
const ground = draw(1280, 720, (d) =>
  d.add(
    inlay(sea, 0, 0),
    circle(420, 250, 520, { fill: d.radial('0 #a8d4e6 .34, .6 #7fb0cc .12, 1 #7fb0cc 0') }),
    ellipse(250, 470, 420, 60, { fill: d.radial('0 #dfeaff .35, 1 #dfeaff 0') }),
    ellipse(700, 240, 380, 50, { fill: d.radial('0 #dfeaff .3, 1 #dfeaff 0') }),
    rect(0, 0, 1280, 130, 0, { fill: d.linear('0 #071226 .85, 1 #071226 0') }),
  ),
);

export const skins = {
  ...passPictures('miwuqundao/zhanling', {
    land: { mood: 'forest', seed: 52, moon: [0.84, 0.2, 0.09], water: 0.72 },
    shape: 'lighthouse',
    tone: 'jade',
  }),
  ...stagePictures('miwuqundao', {
    ground,
    veil: fog(0.5),
    // The wrapper drops the first argument, because seaIsle is to receive the place alone.
    land: (_, place) => seaIsle(place),
    landmarks: [
      ['palm-tree', 'jade'],
      ['sailboat', 'paper'],
      ['ship-wreck', 'wood'],
      ['lighthouse', 'frost'],
      ['giant-squid', 'rose'],
    ],
    tone: 'aqua',
  }),
  'miwuqundao/xian.png': route('#d8f4ff'),
  'miwuqundao/outfit.png': outfitCard(13, RAMPS.aqua),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    miwuqundao: typeof miwuqundao;
  }
}
