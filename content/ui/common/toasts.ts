/*
 * Builds two kinds of short message: a centre toast made of a stretched ground, a sweeping gleam,
 * text and two sparks, and a plainer side notice. The centre toast's transition fades it in within
 * 150 ms and out between 1900 and 2300 ms, while the gleam has a separate transition in its own
 * component.
 */
import { band } from '#content/art/controls';
import { gem } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { draw, ellipse } from '#content/art/svg';
import { component, image, loader, nest, rich } from '@/engine/ui/author';
import type { TransitionDef } from '@/engine/ui/schema';
import { picture, styles } from '../kit';

/** Short messages that come and go by themselves. */

const spark = picture(
  draw(46, 46, (d) => {
    d.add(ellipse(23, 23, 20, 20, { fill: d.radial('0 #ffe9a8 .7, 1 #ffb83a 0') }), gem(d, 23, 23, 8, RAMPS.amber));
  }),
);
/**
 * Fades to nothing at its rim, so no hard edge shows while it moves.
 */
const gleam = picture(
  draw(160, 45, (d) => {
    d.add(ellipse(80, 22.5, 80, 22, { fill: d.radial('0 #fff .55, .4 #ffe6a0 .25, 1 #ffd36a 0') }));
  }),
);

/** In, a while to read, out. */
const comeAndGo: TransitionDef = {
  steps: [
    { target: '', at: 0, ms: 150, prop: 'alpha', from: 0, to: 1 },
    { target: 'n5', at: 0, ms: 200, prop: 'alpha', from: 0.3, to: 1 },
    { target: '', at: 1900, ms: 400, prop: 'alpha', from: 1, to: 0 },
  ],
};

/**
 * The loader is tied to the component's width and height, so the ground follows when the toast is
 * resized.
 */
const toastGround = component([495, 45], {
  n0: loader([0, 0, 495, 45], { fit: 'scaleFree' }, { relate: ['width', 'height'] }),
});
/**
 * The gleam starts transparent and travels from x 0 to 335, which is 495 - 160, so it stops at the
 * right edge. It fades in from 100 to 350 ms and out from 550 to 800 ms, ending together with the
 * movement.
 */
const toastGleam = component(
  [495, 45],
  { n0: image([0, 0, 160, 45], gleam, {}, { alpha: 0 }) },
  {
    transitions: {
      t1: {
        steps: [
          { target: 'n0', at: 100, ms: 700, prop: 'x', from: 0, to: 335 },
          { target: 'n0', at: 100, ms: 250, prop: 'alpha', from: 0, to: 1 },
          { target: 'n0', at: 550, ms: 250, prop: 'alpha', from: 1, to: 0 },
        ],
      },
    },
  },
);

/**
 * The toast's text box is far wider than its ground: -322 + 1140 / 2 = 248, about the middle of
 * 495, so long text spills evenly on both sides before it has to shrink.
 */
export const toasts = {
  toastGround,
  toastGleam,
  /** Centre toast. */
  ty_xinxi: component(
    [495, 45],
    {
      n5: nest([0, 0, 495, 45], 'ui://common/toastGround', toastGround),
      n8: nest([0, 0, 495, 45], 'ui://common/toastGleam', toastGleam),
      n1: rich([-322, 0, 1140, 45], '', {
        ...styles.body,
        size: 24,
        bold: true,
        stroke: '#0b0d18',
        strokeWidth: 3,
        align: 'center',
        autoSize: 'shrink',
      }),
      n6: image([440, 0, 46, 46], spark),
      n7: image([10, 0, 46, 46], spark),
    },
    { transitions: { t1: comeAndGo } },
  ),
  /** Side notice, 30 pixels a line, drawn above its place, where the player's id is. */
  ty_xinxi2: component([420, 30], {
    n2: loader([0, -18, 420, 30], { fit: 'scaleFree' }),
    n1: rich([18, -18, 390, 30], '', { ...styles.body, size: 20, stroke: '#0b0d18', strokeWidth: 3 }),
  }),
};

export const toastSkins = {
  'mwrq_xx_2.png': band(495, 45),
  'wp_tk.png': draw(420, 30, (d) => {
    // The centre lies left of the middle and the radius is 300, so the shade is darkest at x 120
    // and runs out exactly at the right edge, 420.
    d.add(ellipse(120, 15, 300, 15, { fill: d.radial('0 #0a1026 .85, .6 #0a1026 .5, 1 #0a1026 0') }));
  }),
};
