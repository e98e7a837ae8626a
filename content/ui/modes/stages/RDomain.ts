/*
 * Assembles one event package from shared kit pieces, a pass, the stage parts and a titled map
 * window, and exports the matching pictures as skins. The two sheets painted here, a full-screen
 * ground and a low strip of dust, go into stagePictures beside the list of landmarks. Layout
 * leaves through the default export and art through skins.
 */
import { RAMPS } from '#content/art/palette';
import { paintScene } from '#content/art/scene';
import { circle, draw, ellipse, rect } from '#content/art/svg';
import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { outfitCard, ruinIsle, stageMap, stageParts, stagePictures } from '#content/ui/modes/kit/stages';
import { definePackage } from '@/engine/ui/author';

/** The ruined domain. */

const RDomain = definePackage('RDomain', { ...modePass('灵域战令'), ...stageParts, RDomain_ui: stageMap('破败灵域') });
export default RDomain;

const ground = draw(1280, 720, (d) => {
  paintScene(d, {
    mood: 'abyss',
    seed: 63,
    moon: [0.36, 0.3, 0.13],
    castle: [0.36, 0.72, 0.26],
    trees: false,
    vignette: 0.4,
  });
  d.add(
    circle(460, 330, 460, { fill: d.radial('0 #d48cff .3, .5 #8a4fd0 .14, 1 #8a4fd0 0') }),
    rect(0, 0, 1280, 130, 0, { fill: d.linear('0 #0b0618 .9, 1 #0b0618 0') }),
  );
});

/**
 * The ellipses are centred at y 180 or 192 with a vertical radius of 60, so they run past the 220
 * px sheet and are cut at its bottom edge, where the dark fade is strongest.
 */
const dust = draw(1280, 220, (d) => {
  for (const [i, x] of [80, 380, 700, 980, 1220].entries()) {
    d.add(ellipse(x, 180 + 12 * (i % 2), 280, 60, { fill: d.radial('0 #b77ff0 .38, 1 #6a37a8 0') }));
  }
  d.add(rect(0, 100, 1280, 120, 0, { fill: d.linear('0 #0b0618 0, 1 #0b0618 .8') }));
});

export const skins = {
  ...passPictures('RDomain/zhanling', {
    land: { mood: 'abyss', seed: 63, moon: [0.83, 0.22, 0.1], castle: [0.82, 0.64, 0.24] },
    shape: 'ancient-ruins',
    tone: 'violet',
  }),
  ...stagePictures('RDomain', {
    ground,
    veil: dust,
    land: ruinIsle,
    landmarks: [
      ['castle-ruins', 'bone'],
      ['ancient-columns', 'silver'],
      ['pisa-tower', 'paper'],
      ['temple-gate', 'gold'],
      ['evil-tower', 'violet'],
    ],
    tone: 'violet',
  }),
  'RDomain/outfit.png': outfitCard(9, RAMPS.violet),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    RDomain: typeof RDomain;
  }
}
