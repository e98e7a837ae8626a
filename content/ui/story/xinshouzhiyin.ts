/*
 * Builds a guide screen from three layers: a lesson card, a board that lists such cards above a
 * shelf for the reward, and a screen that nests the board over a background. The posters for the
 * cards are painted when the module loads, one for each entry of `LESSONS`. Component and poster
 * share `CARD` and `BAND`, so that the task label lies on the painted band.
 */
import { emblem, medallion } from '#content/art/dungeonHud';
import { feature } from '#content/art/features';
import { RAMPS } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import { scene } from '#content/art/scene';
import { type Art, type Drawing, rect } from '#content/art/svg';
import { LESSONS } from '#content/tables/kit/lessons';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { button, cellList, label, panel, picture, roundButton, screen } from '../kit';

/** The side-line guide: a card for each lesson of a stage, over the stage's grand reward. */

const IN_A_ROW = { layout: 'row', scroll: 'none', columnGap: 8, align: 'center' } as const;
/**
 * Four cards and three gaps fill the board's list: 4 * 280 + 3 * 16 = 1168.
 */
const CARD = [280, 460] as const;
/** The dark band that carries a card's task. */
const BAND = { y: 208, height: 68 };

const lesson = component(CARD, {
  picture: loader([0, 0, ...CARD]),
  task: label([14, BAND.y + 2, 252, BAND.height - 4], '', 'name', { align: 'center', autoSize: 'shrink', wrap: true }),
  rewards: cellList([20, 286, 240, 84], 'itemNew_84', IN_A_ROW),
  btn: button([40, 378, 200, 60], '开始任务'),
  n7: image([192, 16, 72, 72], picture(medallion('check-mark', 'gold', 'jade', 72))),
});

const board = component([1280, 720], {
  heading: label([56, 16, 360, 56], '进阶指引', 'headline', { autoSize: 'shrink' }),
  stage: label([490, 20, 300, 48], '', 'title', { align: 'center', size: 30 }),
  btn_close: roundButton(1180, 14, 'close'),
  n1: list([56, 92, 1168, CARD[1]], {
    item: 'lesson',
    layout: 'row',
    scroll: 'none',
    columnGap: 16,
    selection: 'none',
  }),
  shelf: panel([200, 574, 880, 124], 'tooltip'),
  chest: image([210, 560, 140, 140], picture(emblem('open-treasure-chest', 'gold', 'amber', 140))),
  caption: label([356, 600, 220, 72], '阶段大奖', 'title', { autoSize: 'shrink', wrap: true }),
  n4: cellList([580, 594, 260, 84], 'itemNew_84', IN_A_ROW),
  n5: label([340, 548, 600, 28], '', 'hint', { align: 'center' }),
  n3: button([856, 602, 200, 68], '领取奖励'),
});

/**
 * Both transitions fade the nested board as a whole, in over 300 ms and out over 600 ms, while the
 * background stays as it is.
 */
const xinshouzhiyin = definePackage('xinshouzhiyin', {
  lesson,
  board,
  main: screen(
    {
      bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      n2: nest([0, 0, 1280, 720], 'board', board),
    },
    {
      opaque: true,
      transitions: {
        t0: { steps: [{ target: 'n2', at: 0, ms: 300, prop: 'alpha', from: 0, to: 1 }] },
        t1: { steps: [{ target: 'n2', at: 0, ms: 600, prop: 'alpha', from: 1, to: 0 }] },
      },
    },
  ),
});
export default xinshouzhiyin;

/**
 * Returns markup instead of adding it, so the caller decides what it covers. The gold lines are 2
 * high and start 1 above each edge, which centres them on 208 and 276.
 */
function band(d: Drawing): string {
  const gold = d.linear('0 #e8c37a .1, .5 #ffe7ab, 1 #e8c37a .1', 0);
  const edges = [BAND.y, BAND.y + BAND.height].map((y) => rect(0, y - 1, CARD[0], 2, 0, { fill: gold }));
  return rect(0, BAND.y, CARD[0], BAND.height, 0, { fill: '#0a1024', opacity: 0.94 }) + edges.join('');
}

const MOODS = ['dawn', 'forest', 'ember', 'frost'] as const;
export const skins: Record<string, Art> = {
  'bg.png': scene({ mood: 'dusk', seed: 23, castle: [0.5, 0.7, 0.3], vignette: 0.9 }),
};
// File numbers start at 1: the first lesson gives `1.png` with seed 40, and the fifth takes the
// first mood again. The sign is centred on the rays, as 65 + 75 = 140 and 41 + 75 = 116. The band
// is joined last and so covers what reaches down to it.
for (const [i, { sign }] of LESSONS.entries()) {
  skins[`${i + 1}.png`] = poster(
    CARD,
    { mood: MOODS[i % MOODS.length], seed: 40 + i },
    'bottom',
    (d) => rays(d, 140, 116, 140, RAMPS.gold) + inlay(feature(sign, 150), 65, 41) + band(d),
  );
}

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinshouzhiyin: typeof xinshouzhiyin;
  }
}
