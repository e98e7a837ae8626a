/*
 * Lays out two adverts that differ only in their wording, and paints the pictures for their `n0`
 * loaders. The first has a single picture, the second a choice of three.
 */
import { RAMPS } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import { characterFigures, petFigures } from '#content/art/series';
import { definePackage, loader } from '@/engine/ui/author';
import { button, label, roundButton, screen, shade } from '../kit';

const advert = (heading: string, text: string) =>
  screen({
    mask: shade(),
    n0: loader([200, 130, 880, 460], { fit: 'scaleFree' }),
    heading: label([248, 200, 420, 70], heading, 'headline', { size: 46, autoSize: 'shrink' }),
    story: label([250, 290, 390, 130], text, 'body', { size: 24, wrap: true, valign: 'top', lineSpacing: 8 }),
    n2: button([248, 460, 260, 72], '立即前往'),
    n1: roundButton(1042, 108, 'close'),
  });

/** Adverts for the first charge and for pet skills. */
const adverts = definePackage('scguanggao', {
  tc1: advert('首充有礼', '充值任意金额，五星同伴立即加入队伍。'),
  tc2: advert('召唤兽秘技', '学会新的技能，让同伴独当一面。'),
});
export default adverts;

/**
 * Repeats the size of `n0`, so the posters are shown without distortion.
 */
const SIZE = [880, 460] as const;
const beasts = petFigures('{}', 400, 400);

/**
 * The position in the list gives the number in the name, and the pet's own number also seeds the
 * scenery: 128 becomes 'tc2_1.png', 126 'tc2_2.png' and 130 'tc2_3.png'. Reordering the pets
 * therefore swaps the files.
 */
export const skins = {
  'guanggao/tc1.png': poster(
    SIZE,
    { mood: 'dusk', seed: 6 },
    'left',
    (d) => rays(d, 660, 220, 280, RAMPS.gold) + inlay(characterFigures('{}', 460, 644)[13]!, 430, 0),
  ),
  ...Object.fromEntries(
    [128, 126, 130].map((pet, i) => [
      `guanggao/tc2_${i + 1}.png`,
      poster(
        SIZE,
        { mood: 'frost', seed: pet },
        'left',
        (d) => rays(d, 660, 230, 280, RAMPS.aqua) + inlay(beasts[pet]!, 460, 20),
      ),
    ]),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    scguanggao: typeof adverts;
  }
}
