/*
 * Builds the entrance to the floating city, a row of island cards under a title bar, and paints
 * the background and the cards. The list makes its rows from `cell`, which wraps a `card` and adds
 * a help button beside the card's own button. Four cards fit its width of 1216, since 4 × 286 + 3
 * × 22 = 1210.
 */
import { mark, topBar } from '#content/art/controls';
import { paintedShape } from '#content/art/itemIcon';
import type { Mood } from '#content/art/moods';
import { RAMPS, type Ramp } from '#content/art/palette';
import { isle, poster, rays } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { draw } from '#content/art/svg';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { label, picture, roundButton, screen } from '../kit';

/**
 * Shared by the component, the cell and the posters, so a card's picture fills it without
 * distortion.
 */
const CARD = [286, 480] as const;

/**
 * The padlock is centred on the card: 103 + 40 = 143, half of 286. Caption and text start empty
 * and shrink to fit what they are given.
 */
const card = component(
  CARD,
  {
    f1: loader([0, 0, ...CARD], { fit: 'scaleFree' }),
    lock: image([103, 270, 80, 80], picture(mark('padlock', 80, RAMPS.steel, RAMPS.gold))),
    caption: label([20, 346, 246, 46], '', 'headline', { size: 30, align: 'center', autoSize: 'shrink' }),
    n3: label([30, 394, 226, 62], '', 'body', {
      size: 19,
      align: 'center',
      valign: 'top',
      wrap: true,
      autoSize: 'shrink',
    }),
  },
  { extension: 'button' },
);

/** The floating city's entrance: a card for each island. */
const floatingCity = definePackage('fukongcheng_ui', {
  card,
  cell: component(CARD, { n0: nest([0, 0, ...CARD], 'card', card), n1: roundButton(202, 26, 'help') }),
  rukou: screen({
    bg_1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    top: image([0, 0, 1280, 84], picture(topBar()), {}, { relate: ['width'] }),
    title: label([36, 10, 400, 56], '浮空城', 'headline', {}, { relate: ['left'] }),
    n5: list([32, 150, 1216, 484], { item: 'cell', layout: 'row', columnGap: 22, align: 'center', selection: 'none' }),
    n6: roundButton(1196, 8, 'close', { relate: ['right'] }),
  }),
});
export default floatingCity;

/**
 * The parts are joined from back to front: rays, island, then the object on it. All three share
 * the middle x 143; the object is 176 wide and so starts at 143 - 88 = 55.
 */
const island = (mood: Mood, seed: number, shape: string, tones: Ramp) =>
  poster(CARD, { mood, seed, trees: false }, 'bottom', (d) =>
    [
      rays(d, 143, 150, 170, tones),
      isle(d, 143, 226, 112),
      paintedShape(d, shape, { main: tones, trim: RAMPS.gold }, 55, 58, 176),
    ].join(''),
  );
/**
 * Painted once for the two names `dt_11` and `dt_18`.
 */
const home = island('dawn', 9, 'village', RAMPS.amber);

export const skins = {
  'bg_1.png': draw(1280, 720, (d) => {
    paintScene(d, {
      mood: 'dawn',
      seed: 14,
      moon: [0.82, 0.2, 0.05],
      castle: [0.5, 0.42, 0.2],
      trees: false,
      water: 0.7,
    });
    // Added after the scene, so the small islands float in front of its sky.
    d.add(isle(d, 130, 110, 60), isle(d, 330, 128, 30), isle(d, 960, 108, 44));
  }),
  'dt_4.png': island('abyss', 2, 'shop', RAMPS.violet),
  'dt_8.png': island('frost', 5, 'air-balloon', RAMPS.ruby),
  'dt_9.png': island('forest', 7, 'holy-oak', RAMPS.jade),
  'dt_11.png': home,
  'dt_12.png': island('dusk', 12, 'secret-book', RAMPS.sapphire),
  'dt_18.png': home,
};

declare module '@/engine/ui/view' {
  // Merges with the declarations of the other packages and exists for the compiler only. The key
  // must equal the name given to `definePackage`.
  interface UIPackages {
    fukongcheng_ui: typeof floatingCity;
  }
}
