/*
 * Builds a reward track with a free and a paid column, the page around it and the dialog that
 * offers the unlock. Each row holds one free cell and two paid ones, with a tick for each side and
 * a claim button. The page lists rows by the name "row" and sets its column titles over the cells
 * of those rows, so positions in the two components depend on each other.
 */
import { mark } from '#content/art/controls';
import type { Mood } from '#content/art/moods';
import { RAMPS, type Ramp } from '#content/art/palette';
import { plaque, presenter } from '#content/art/perks';
import { emblem, poster } from '#content/art/posters';
import { rect } from '#content/art/svg';
import { component, definePackage, image, list } from '@/engine/ui/author';
import { button, cellList, frameA, label, picture, richLabel, roundButton, screen } from '../kit';
import { CENTRED, INERT } from './shop/parts';
import { art, rewards, SHRINK } from './shop/perkParts';

/**
 * The x values centre the tick on its cells. The single free cell spans 180 to 264 with its middle
 * at 222, and 192 + 30 is 222; the two paid cells span 310 to 486, and 368 + 30 is their middle,
 * 398.
 */
const tick = (x: number) => image([x, 22, 60, 60], picture(mark('check-mark', 60, RAMPS.jade)), {}, INERT);

const row = component([690, 104], {
  frame: art([0, 0, 690, 104]),
  name: label([10, 22, 124, 60], '', 'title', CENTRED),
  free: rewards(180, 10, 1),
  freeTaken: tick(192),
  paid: rewards(310, 10, 2),
  paidTaken: tick(368),
  btn_get: button([510, 22, 164, 60], '领取'),
});

/**
 * The list starts at x 394, so the free cell's middle falls on 394 + 222 = 616, the middle of
 * freeTitle, and the paid pair's on 394 + 398 = 792, the middle of paidTitle. Moving the cells of
 * a row means moving these titles as well.
 */
const tracks = definePackage('xuanshangling', {
  row,
  xuanshang: component([1084, 616], {
    bg: art([0, 0, 384, 616]),
    seal: art([24, 318, 72, 72]),
    caption: label([104, 314, 250, 32], '', 'gold', SHRINK),
    progress: label([104, 344, 250, 52], '', 'headline', SHRINK),
    offer: richLabel([24, 400, 336, 124], '', 'body', { ...SHRINK, wrap: true, size: 21 }),
    btn_unlock: button([16, 532, 226, 60], ''),
    btn_go: button([256, 532, 114, 60], '前往', 'blue'),
    freeTitle: label([546, 2, 140, 36], '免费', 'name', CENTRED),
    paidTitle: label([700, 2, 184, 36], '高阶奖励', 'gold', CENTRED),
    list: list([394, 42, 690, 574], { item: 'row', scroll: 'vertical', lineGap: 4 }),
  }),
  xuanshangling: screen({ bg: frameA() }),
  tc: screen({
    bg: art([240, 140, 800, 440]),
    title: label([288, 180, 420, 70], '', 'headline', { ...SHRINK, size: 46 }),
    promise: label([290, 256, 400, 40], '解锁后一共可以获得', 'gold', SHRINK),
    list: cellList([290, 310, 400, 110], 'itemNew', { layout: 'row', scroll: 'horizontal' }),
    btn_buy: button([288, 456, 260, 72], ''),
    btn_close: roundButton(1000, 120, 'close'),
  }),
});
export default tracks;

/**
 * The shade starts clear at y 250 and reaches .9 after 30% of its 366 pixels, near y 360. The
 * offer text at 400 and the buttons at 532 therefore stand on the dark part. The character number
 * picks the figure and also seeds the scene.
 */
const banner = (mood: Mood, character: number, tones: Ramp) =>
  poster(
    [384, 616],
    { mood, seed: character },
    'bottom',
    (d) =>
      presenter(d, character, tones, 192, 10, 620) +
      rect(0, 250, 384, 366, 0, { fill: d.linear('0 #070b18 0, .3 #070b18 .9') }),
  );

export const skins = {
  'xuanshangling/bg1_x.png': banner('dawn', 7, RAMPS.gold),
  'xuanshangling/bg2_x.png': banner('ember', 32, RAMPS.ruby),
  'xuanshangling/ling_x.png': mark('tied-scroll', 72, RAMPS.paper, RAMPS.ruby),
  'xuanshangling/lanmu_x.png': plaque(690, 104, 130, RAMPS.ruby),
  'xuanshangling/tc_bg.png': poster([800, 440], { mood: 'sands', seed: 5 }, 'left', (d) =>
    emblem(d, 'tied-scroll', RAMPS.gold, 620, 220, 220),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xuanshangling: typeof tracks;
  }
}
