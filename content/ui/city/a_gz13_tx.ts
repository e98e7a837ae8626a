/*
 * Shows a plate with a heading and a crown before slowly turning rays. The two crowns, one for
 * each rank, fill the same rectangle, so only one should be visible at a time. The rays and crowns
 * share the centre (640, 300), and the rays' pivot is in their middle, so they turn about the
 * crown. The turn covers 120 degrees in 8 seconds, or 15 degrees a second.
 */
import { band } from '#content/art/controls';
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS, type Ramp } from '#content/art/palette';
import { rays, sparks } from '#content/art/posters';
import { draw } from '#content/art/svg';
import { definePackage, image } from '@/engine/ui/author';
import { label, picture, screen, shade } from '../kit';

/**
 * The ranks differ only in shape and main colours; the ruby trim is common to both.
 */
const crest = (shape: string, main: Ramp) =>
  image(
    [490, 150, 300, 300],
    picture(draw(300, 300, (d) => d.add(paintedShape(d, shape, { main, trim: RAMPS.ruby }, 0, 0, 300)))),
  );

/** The salute to a noble, in two ranks. */
const salute = definePackage('a_gz13_tx', {
  gz13_tx: screen(
    {
      mask: shade(),
      rays: image(
        [340, 0, 600, 600],
        picture(draw(600, 600, (d) => d.add(rays(d, 300, 300, 300, RAMPS.gold), sparks(d, 40)))),
        {},
        { pivot: [0.5, 0.5] },
      ),
      n1: crest('queen-crown', RAMPS.gold),
      n39: crest('imperial-crown', RAMPS.violet),
      plate: image([240, 470, 800, 90], picture(band(800, 90))),
      heading: label([340, 482, 600, 66], '贵族驾临', 'headline', { size: 48, align: 'center', autoSize: 'shrink' }),
    },
    { transitions: { t0: { steps: [{ target: 'rays', at: 0, ms: 8000, prop: 'rotation', from: 0, to: 120 }] } } },
  ),
});
export default salute;

declare module '@/engine/ui/view' {
  interface UIPackages {
    a_gz13_tx: typeof salute;
  }
}
