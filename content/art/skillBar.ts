/*
 * Draws the controls of a fight and the backdrops of a capture as standalone pictures. Each
 * function opens its own drawing and adds layers from back to front, so moving an argument of
 * `add` changes what covers what. Parts that repeat are drawn once around the origin, then turned
 * and moved into place with `turned`, `scatter` and `at`. `ring` stops its arc .01 short of the
 * start, since SVG draws nothing for an arc whose two ends coincide.
 */
import { box, gilded, panelBody } from './frames';
import { at, halo, needle, scaled, scatter, sigil, turned } from './light';
import { GOLD, INK, RAMPS, type Ramp } from './palette';
import { glowing } from './signIcon';
import { type Art, circle, draw, g, path, rect } from './svg';

/** The controls of a fight: skill buttons, the stick, and the pictures of a capture. */

const ring = (c: number, r: number): string => `M${c} ${c - r}a${r} ${r} 0 1 1 -.01 0z`;

/** A skill's sign on a round, glossy ground. */
export const skillOrb = (shape: string, tones: Ramp, size = 160): Art =>
  draw(size, size, (d) => {
    // The white gloss lies over the sign, so that both seem to be under the same glass; the
    // coloured rim comes last.
    const c = size / 2;
    d.add(
      circle(c, c, c - 1, { fill: d.radial(`0 ${tones[2]}, .7 ${tones[3]}, 1 ${INK.night}`, 0.5, 0.45, 0.62) }),
      glowing(d, shape, tones, size * 0.18, size * 0.17, size * 0.64),
      circle(c, c, c - 1, { fill: d.linear('0 #fff .28, .42 #fff 0') }),
      circle(c, c, c - 3, { fill: 'none', stroke: tones[1], 'stroke-width': size * 0.025, opacity: 0.7 }),
    );
  });

/** The dark, gilded socket of a round button. */
export const socket = (size: number, points = 0): Art =>
  draw(size + 16, size + 16, (d) => {
    // The picture is 16 larger than the button, 8 on each side. For 160 it is 176 wide, with the
    // centre at 88 and a radius of 80.
    const [c, r] = [size / 2 + 8, size / 2];
    // Drawn pointing up from the centre. The tip is 8 beyond the radius and so just touches the
    // edge of the picture.
    const point = path(`M-8 ${4 - r}L0 ${-r - 8}L8 ${4 - r}z`, { fill: GOLD.bright, stroke: '#35200b' });
    // The points come before the dark disc, which hides their bases and lets them seem to grow
    // from behind the rim.
    d.add(
      circle(c, c + 2, r + 1, { fill: '#000', opacity: 0.55, filter: d.blur(3) }),
      at(
        c,
        c,
        scatter(points, 1, (_, i) => turned((360 * i) / points, point)),
      ),
      circle(c, c, r - 1, { fill: d.radial(`0 ${RAMPS.ink[2]} .9, 1 ${INK.night} .95`) }),
      at(c, c, g({ opacity: 0.16 }, sigil(d, RAMPS.frost, r * 0.72, 0))),
      gilded(d, ring(c, r - 2), Math.max(3, size * 0.045)),
    );
  });

/** Covers a button while it cools down. */
export const shadeDisc = (size: number, opacity = 0.68): Art =>
  draw(size, size, (d) => d.add(circle(size / 2, size / 2, size / 2, { fill: '#04050f', opacity })));

/** Lies on a silenced skill. */
export const silenceSeal = (size: number): Art =>
  draw(size, size, (d) =>
    d.add(
      circle(size / 2, size / 2, size / 2, { fill: '#1c0626', opacity: 0.72 }),
      glowing(d, 'crossed-chains', RAMPS.violet, size * 0.15, size * 0.15, size * 0.7),
    ),
  );

/**
 * The corner radius of 11 is half the height of 22, which makes the ends round. The inset of 1
 * keeps the outer half of the border, 0.75, within the picture.
 */
export const costPlate = (): Art =>
  draw(46, 24, (d) =>
    d.add(rect(1, 1, 44, 22, 11, { fill: d.linear('0 #2a5cb8, 1 #101c48'), stroke: '#8fd0ff', 'stroke-width': 1.5 })),
  );

/** One to three studs that tell the slots of the battle skills apart. */
export const studs = (count: number): Art =>
  draw(44, 14, (d) => {
    const stud = path('M0-6L6 0L0 6L-6 0z', { fill: d.linear(`0 #fff6d0, 1 ${GOLD.bright}`), stroke: '#35200b' });
    // The row is centred on 22 with steps of 13: one stud lies at 22, two at 15.5 and 28.5, three
    // at 9, 22 and 35. A fourth would run over the edge.
    d.add(scatter(count, 1, (_, i) => at(22 + 13 * (i - (count - 1) / 2), 7, stud)));
  });

/**
 * The rim is 5.5 at a size of 100; at 40 it would be 2.2, so the minimum of 3 takes over.
 */
export const portraitFrame = (size: number): Art =>
  draw(size, size, (d) => d.add(gilded(d, box(3, 3, size - 6, size - 6, size * 0.1), Math.max(3, size * 0.055))));

/** A see-through plate behind bars and item buttons. */
export const tray = (width: number, height: number, radius: number): Art =>
  draw(width, height, (d) =>
    d.add(
      rect(1, 1, width - 2, height - 2, radius, {
        fill: d.linear(`0 ${RAMPS.ink[3]} .78, 1 ${INK.night} .9`),
        stroke: d.linear(`0 ${GOLD.bright} .8, 1 ${GOLD.bright} .25`),
        'stroke-width': 1.5,
      }),
    ),
  );

/** The fill of a bar in any colour. */
export const strip = ([light, bright, middle]: Ramp, height: number): Art =>
  draw(16, height, (d) =>
    d.add(rect(0, 0, 16, height, 0, { fill: d.linear(`0 ${light}, .3 ${bright}, 1 ${middle}`) })),
  );

export const stickBase = (): Art =>
  draw(220, 220, (d) => {
    // Points up from the centre and lies between the dashed ring at 72 and the gilded one at 105;
    // quarter turns make the other three.
    const arrow = path('M-12-82L0-96L12-82L0-87z', { fill: '#ffecb8', opacity: 0.85 });
    d.add(
      circle(110, 110, 106, { fill: d.radial(`0 ${INK.night} .1, .7 ${INK.night} .3, 1 ${INK.night} .6`) }),
      circle(110, 110, 72, {
        fill: 'none',
        stroke: '#fff',
        opacity: 0.16,
        'stroke-width': 2,
        'stroke-dasharray': '3 9',
      }),
      gilded(d, ring(110, 105), 3, 0.75),
      at(
        110,
        110,
        scatter(4, 1, (_, i) => turned(90 * i, arrow)),
      ),
    );
  });

/**
 * The shadow lies 3 lower than the knob and reaches down to 95, which leaves 5 for its blur. The
 * gilded ring has the same radius as the disc and covers its edge.
 */
export const stickKnob = (): Art =>
  draw(100, 100, (d) =>
    d.add(
      circle(50, 53, 42, { fill: '#000', opacity: 0.5, filter: d.blur(3) }),
      circle(50, 50, 41, {
        fill: d.radial(`0 ${RAMPS.sapphire[1]}, .6 ${RAMPS.sapphire[3]}, 1 ${INK.night}`, 0.5, 0.35, 0.7),
      }),
      at(50, 50, g({ opacity: 0.6 }, sigil(d, RAMPS.frost, 28, 0))),
      gilded(d, ring(50, 41), 4),
    ),
  );

/** Points up from the rim of the knob. */
export const stickPointer = (): Art =>
  draw(140, 140, (d) => d.add(path('M50 25L70 3L90 25Q70 16 50 25z', { fill: '#ffe9a8', stroke: '#5a3410' })));

/** The board of the ball dialog: a summoning circle between two alcoves. */
export const captureBoard = (): Art =>
  draw(900, 570, (d) => {
    // Separate opacities for fill and stroke, since a single `opacity` would fade both alike.
    const alcove = (x: number) =>
      rect(x, 96, 220, 270, 16, { fill: INK.night, 'fill-opacity': 0.55, stroke: GOLD.bright, 'stroke-opacity': 0.4 });
    // The alcoves start at 44 and 636 and are 220 wide, so both keep 44 to the sides, and their
    // centres are 154 and 746, where the light and the seal go. The violet circle is squeezed to
    // 0.22 of its height to look as if it lay on the floor.
    d.add(
      panelBody(d, 'ink', [8, 8, 884, 554]),
      at(450, 250, halo(d, RAMPS.rose, 210, 160, 0.4)),
      at(450, 240, g({ opacity: 0.3 }, sigil(d, RAMPS.rose, 128, 30))),
      at(450, 356, scaled(1, 0.22, sigil(d, RAMPS.violet, 160, 0))),
      alcove(44),
      alcove(636),
      at(154, 190, halo(d, RAMPS.sapphire, 100, 90, 0.45)),
      at(746, 222, g({ opacity: 0.3 }, sigil(d, RAMPS.gold, 88, 0))),
    );
  });

/** Rays behind a result. */
export const glory = (tones: Ramp): Art =>
  draw(640, 640, (d) => {
    const beam = d.along(`0 ${tones[0]} .75, 1 ${tones[1]} 0`, 0, 0, 320, 0);
    // Twenty steps of 18 degrees close the circle. The even count keeps long and short rays
    // alternating where the last meets the first; 318 stays just inside the half width of 320.
    const rays = scatter(20, 1, (_, i) => turned(i * 18, needle(0, i % 2 ? 240 : 318, 17, beam)));
    d.add(at(320, 320, halo(d, tones, 280, 280, 0.6), rays));
  });

/**
 * Squeezed to 0.27, the circle of 215 is about 58 high from its centre and fits within the halo of
 * 66.
 */
export const groundSeal = (tones: Ramp): Art =>
  draw(480, 140, (d) => d.add(at(240, 70, halo(d, tones, 235, 66, 0.5), scaled(1, 0.27, sigil(d, tones, 215, 0)))));
