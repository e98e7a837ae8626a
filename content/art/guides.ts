import { at, faded, pulse } from './light';
import { RAMPS } from './palette';
import { inlay } from './posters';
import { outline } from './shapes';
import { type Art, circle, draw, g, path } from './svg';

/** Hands, arrows and portraits of the guides. */

const INK = '#2b1405';

/** Points down, at the middle of its lower edge. */
export const pointingHand = draw(96, 96, (d) =>
  d.add(
    g(
      { transform: 'rotate(38 48 48)' },
      path(outline('pointing'), {
        transform: `translate(10 10) scale(${76 / 512})`,
        fill: d.linear(`0 #ffffff, 1 ${RAMPS.gold[0]}`),
        stroke: INK,
        'stroke-width': 34,
        'paint-order': 'stroke',
      }),
    ),
  ),
);

/** A hand that taps the point (50, 112) once as `t` runs from 0 to 1. */
export const tappingHand = (t: number): Art =>
  draw(100, 160, (d) =>
    d.add(
      at(50, 112, faded(1 - t, circle(0, 0, 10 + 32 * t, { fill: 'none', stroke: '#ffe9a0', 'stroke-width': 6 }))),
      inlay(pointingHand, 2, 16 - 14 * pulse(t)),
    ),
  );

const ARROW = 'M28 10h28v34h20l-34 38l-34 -38h20z';
export const downArrow = draw(84, 92, (d) =>
  d.add(
    path(ARROW, { fill: RAMPS.gold[1], filter: d.blur(4) }),
    path(ARROW, {
      fill: d.linear('0 #fff6d0, .55 #ffd257, 1 #e08a1a'),
      stroke: INK,
      'stroke-width': 3,
      'stroke-linejoin': 'round',
    }),
  ),
);

/** A square picture in a golden ring. */
export const ringed = (portrait: Art, size: number): Art =>
  draw(size, size, (d) => {
    const [middle, radius] = [size / 2, size / 2 - 8];
    const ring = (stroke: string, width: number) =>
      circle(middle, middle, radius, { fill: 'none', stroke, 'stroke-width': width });
    d.add(
      g({ 'clip-path': d.clip(circle(middle, middle, radius)) }, inlay(portrait, 0, 0)),
      ring(INK, 12),
      ring(d.linear('0 #fff3c8, .5 #e0a53a, 1 #8a5414'), 7),
    );
  });
