/*
 * Draws the bars over a unit and its speech bubble, with all art made in code. The larger bars
 * layer a dark trough, plain strips and a fillable `bar`, whose colours depend on the controller
 * `c1`. Their children use negative coordinates to lie around the origin, so the declared
 * component size does not tell where they appear.
 */
import { GOLD, INK, PAPER, RAMPS, type Ramp } from '#content/art/palette';
import { draw, path, rect } from '#content/art/svg';
import { component, definePackage, image, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { label, picture } from '../kit';

/** The bars and the speech bubble over a unit. Bars lie centred on their origin, which is the top of the figure. */

const WIDTH = 58;
const LEFT = -WIDTH / 2;
const HIT_POINTS: Rect = [LEFT, -8, WIDTH, 7];
const MANA: Rect = [LEFT, 0, WIDTH, 3];

/**
 * The strip is 7 high like the hit points, and the same picture also goes into the rectangles 3
 * and 4 high for mana and the thin bars.
 */
const fill = ([light, bright, middle]: Ramp): string =>
  picture(
    draw(WIDTH, 7, (d) => d.add(rect(0, 0, WIDTH, 7, 0, { fill: d.linear(`0 ${light}, .3 ${bright}, 1 ${middle}`) }))),
  );

/** A dark trough for bars of that height, with a rim and wings of that length. */
function trough(height: number, rim: string, wings = 0) {
  // The 32 extra leaves 16 on each side of the bar for the wings. A wing starts 30 from the
  // middle, so one of 13 ends at 43 of 45; much longer ones would be cut off.
  const [w, h] = [WIDTH + 32, height + 12];
  const art = draw(w, h, (d) => {
    const line = { stroke: INK.night, 'stroke-width': 1, 'stroke-linejoin': 'round' };
    for (const side of wings ? [-1, 1] : []) {
      const x = w / 2 + side * (WIDTH / 2 + 1);
      d.add(path(`M${x} 3l${side * wings} -2l${-side * wings * 0.35} ${h / 2}L${x} ${h - 3}z`, { ...line, fill: rim }));
    }
    d.add(
      rect(13, 3, WIDTH + 6, height + 6, 3, { ...line, fill: rim }),
      rect(15, 5, WIDTH + 2, height + 2, 1.5, { fill: INK.night }),
    );
  });
  return image([-w / 2, -14, w, h], picture(art));
}

/**
 * Page 0 of `c1` shows the first colour and page 1 the other. The two bars pass them in opposite
 * order: ruby then jade in ProgressBar, jade then ruby in ProgressBar2.
 */
const hitPoints = (tones: Ramp, other: Ramp) =>
  image(
    HIT_POINTS,
    fill(tones),
    { fill: 'horizontal' },
    { states: { c1: { 0: { icon: fill(tones) }, 1: { icon: fill(other) } } } },
  );
const title = label([LEFT, -32, WIDTH, 22], '', 'number', {}, { visible: false });
const BAR = { extension: 'progress', controllers: { c1: ['0', '1'] }, progress: { title: 'none' } } as const;

/**
 * Unlike the larger bars, this one counts from its own left edge. It is centred only because THIN
 * places it at LEFT.
 */
const thinBar = (tones: Ramp) =>
  component(
    [WIDTH, 4],
    {
      bg: image([-1, -1, WIDTH + 2, 6], picture(draw(60, 6, (d) => d.add(rect(0, 0, 60, 6, 2, { fill: INK.night }))))),
      bar: image([0, 0, WIDTH, 4], fill(tones), { fill: 'horizontal' }),
    },
    { extension: 'progress', progress: { title: 'none' } },
  );
/**
 * All three thin bars of ProgressBar2 share this place. Their background begins at 7, just below
 * the trough's rim, which ends at 6.
 */
const THIN: Rect = [LEFT, 8, WIDTH, 4];

/**
 * The tail's tip is at [120, 82] in the drawing. With the image at [-120, -72] it points to x 0, y
 * 10, and the message ends at -6, above the tail.
 */
const bubble = draw(240, 84, (d) => {
  const shape =
    'M16 2H224a14 14 0 0 1 14 14V56a14 14 0 0 1 -14 14H130L120 82L110 70H16a14 14 0 0 1 -14 -14V16A14 14 0 0 1 16 2z';
  d.add(path(shape, { fill: d.linear(`0 ${PAPER.light}, 1 ${PAPER.base}`), stroke: PAPER.edge, 'stroke-width': 2 }));
});

const hpBar = definePackage('hpBar', {
  anger: thinBar(RAMPS.ruby),
  superMode: thinBar(RAMPS.violet),
  energy: thinBar(RAMPS.amber),
  ProgressBar: component(
    [WIDTH, 7],
    {
      n4: trough(7, '#59607a'),
      n5: trough(7, RAMPS.violet[1], 8),
      n6: trough(7, GOLD.bright, 13),
      n7: image(HIT_POINTS, fill(RAMPS.gold)),
      hdbar: image(HIT_POINTS, fill(RAMPS.frost)),
      bar: hitPoints(RAMPS.ruby, RAMPS.jade),
      title,
    },
    BAR,
  ),
  ProgressBar2: component(
    [WIDTH, 11],
    {
      bg: trough(11, GOLD.middle),
      hdbar: image(HIT_POINTS, fill(RAMPS.frost)),
      bar: hitPoints(RAMPS.jade, RAMPS.ruby),
      mpbar: image(MANA, fill(RAMPS.sapphire)),
      angerbar1: nest(THIN, 'anger'),
      angerbar2: nest(THIN, 'superMode'),
      angerbar3: nest(THIN, 'energy'),
      title,
    },
    BAR,
  ),
  maopao: component([240, 84], {
    bg: image([-120, -72, 240, 84], picture(bubble)),
    msg: label([-108, -66, 216, 60], '', 'paper', { size: 18, align: 'center' }),
  }),
});
export default hpBar;

declare module '@/engine/ui/view' {
  interface UIPackages {
    hpBar: typeof hpBar;
  }
}
