/*
 * Builds the festival's board, day grounds, seals and rabbit emblem when the module loads. They
 * are listed by short path and gain their common folder on export.
 */
import { dayGround, lastDayGround, seal } from '#content/ui/kit/activities/signIn';
import { box, gem, gilded } from '../frames';
import { INK, RAMPS } from '../palette';
import { emblem, inlay } from '../posters';
import { paintScene } from '../scene';
import { type Art, draw, g, path, rect } from '../svg';

/** What the autumn festival shows from the folders of other events. */

const board = draw(1036, 620, (d) => {
  // The landscape is a drawing of its own, so that it can be inlaid as one image and clipped to
  // the rounded edge.
  const sky = draw(1036, 620, (one) => paintScene(one, { mood: 'dusk', seed: 70, moon: [0.84, 0.2, 0.12] }));
  const edge = box(4, 4, 1028, 612, 16);
  const veil = d.linear(`0 ${INK.night} .6, .4 ${INK.night} .5, 1 ${INK.night} .7`);
  d.add(
    g({ 'clip-path': d.clip(path(edge)) }, inlay(sky, 0, 0), rect(0, 0, 1036, 620, 0, { fill: veil })),
    gilded(d, edge, 5),
    gem(d, 518, 5, 9, RAMPS.ruby),
  );
});

const pictures: Readonly<Record<string, Art>> = {
  'xinshouhuodong/bgm7.png': board,
  'xinshouhuodong/ndt1.png': dayGround('ruby'),
  'xinshouhuodong/ndt2.png': seal('amber', 68),
  'xinshouhuodong/img_14lq3.png': lastDayGround('amber', 'moon'),
  'xinshouhuodong/img_14t3.png': draw(216, 250, (d) => d.add(emblem(d, 'rabbit', RAMPS.paper, 108, 125, 180))),
  'xinshouhuodong/big4.png': seal('amber'),
};

/**
 * Adds the common prefix: 'xinshouhuodong/big4.png' becomes
 * 'module_korvanil/xinshouhuodong/big4.png'.
 */
export default Object.fromEntries(Object.entries(pictures).map(([file, art]) => [`module_korvanil/${file}`, art]));
