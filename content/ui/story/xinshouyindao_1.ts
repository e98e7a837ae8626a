/*
 * Lays out a full-screen choice, a row of option cards over a dim landscape with one button
 * beneath, and paints the pictures for it. The screen's list makes its cards from the `option`
 * component, whose loaders and labels start out empty. `CARD` ties the component, its veil, the
 * list's height and the posters together, so they have to change as one.
 */
import { scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { painting } from '#content/art/paintings';
import { RAMPS, type Ramp } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import { characterFigures } from '#content/art/series';
import { draw, path, rect } from '#content/art/svg';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { button, label, panel, picture, ribbon, screen } from '../kit';

/**
 * Two cards and the gap fill the list exactly: 380 + 60 + 380 = 820. A wider card needs a wider
 * list, since the list doesn't scroll.
 */
const CARD = [380, 460] as const;
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const figures = characterFigures('{}');

/**
 * Drawn at half the size of the 1280 by 720 image that shows it; the dark sheet comes second so
 * that it covers the landscape.
 */
const backdrop = draw(640, 360, (d) =>
  d.add(inlay(painting('greenValley', 640, 360), 0, 0), rect(0, 0, 640, 360, 0, { fill: '#070b18', opacity: 0.72 })),
);
const badge = (shape: string, main: Ramp) =>
  draw(64, 64, (d) => d.add(paintedShape(d, shape, { main, trim: RAMPS.gold }, 4, 4, 56)));

/**
 * Inset by 5 on each side (5 + 370 + 5 = 380). The option shows it at alpha 0.45 and untouchable,
 * so that it dims the card without catching taps.
 */
const veil = draw(...CARD, (d) => d.add(path(scooped(5, 5, CARD[0] - 10, CARD[1] - 10, 16), { fill: '#05060c' })));

const place = component([0, 0], {});

/** The question whether to skip the tutorial. */
const skipQuestion = definePackage('xinshouyindao_1', {
  place,
  option: component(
    CARD,
    {
      zy_1: loader([0, 0, ...CARD]),
      zy_2: loader([26, 314, 56, 56], { fit: 'scale' }, passive),
      name: label([86, 316, 208, 52], '', 'headline', { ...centred, size: 32 }),
      explain: label([30, 372, 320, 64], '', 'body', { ...centred, wrap: true }),
      n3: panel([18, 18, 170, 44], 'tooltip'),
      n7: label([26, 18, 154, 44], '推荐', 'gold', centred),
      veil: image([0, 0, ...CARD], picture(veil), {}, { ...passive, alpha: 0.45 }),
      n5: nest([0, 0, 0, 0], 'place', place, passive),
    },
    { opaque: true },
  ),
  xinshouyindao: screen(
    {
      bg: image([0, 0, 1280, 720], picture(backdrop), {}, { relate: ['width', 'height'] }),
      ribbon: ribbon([380, 26, 520]),
      title: label([450, 32, 380, 48], '如何开始你的冒险？', 'title', centred),
      n2: list([230, 130, 820, CARD[1]], {
        item: 'option',
        layout: 'row',
        scroll: 'none',
        columnGap: 60,
        selection: 'none',
      }),
      n3: button([510, 620, 260, 72], '出发'),
    },
    { opaque: true },
  ),
});
export default skipQuestion;

/**
 * The names don't pair with the loaders: `zy_2.png` is a poster of the card's full size, while the
 * loader `zy_2` is 56 square.
 */
export const skins = {
  'zy_1.png': poster(
    CARD,
    { mood: 'forest', seed: 15, moon: [0.5, 0.25, 0.08] },
    'bottom',
    (d) => rays(d, 190, 190, 220, RAMPS.gold) + inlay(figures[5]!, 10, 90, 0.56) + inlay(figures[12]!, 120, 36, 0.74),
  ),
  'zy_2.png': poster(
    CARD,
    { mood: 'dusk', seed: 11, castle: [0.5, 0.6, 0.36], moon: [0.22, 0.2, 0.06] },
    'bottom',
    () => '',
  ),
  'zy_3.png': badge('open-book', RAMPS.jade),
  'zy_4.png': badge('wingfoot', RAMPS.sapphire),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinshouyindao_1: typeof skipQuestion;
  }
}
