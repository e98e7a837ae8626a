/*
 * Composes larger pictures such as skies, doors, cards and a shaft, and parts to lay over them
 * such as ledges, clouds and trails. The sky and the board start from paintScene, the card and the
 * banner from poster. Random shapes take their numbers from dice in the order of the calls, so an
 * added draw changes the shapes after it. ledge returns a string of shapes for a caller's picture,
 * while the others return an Art.
 */
import { gem, gilded, scooped } from './frames';
import type { Material } from './icons';
import { paintedShape } from './itemIcon';
import { RAMPS } from './palette';
import { emblem, inlay, poster, rays, sparks } from './posters';
import { paintScene } from './scene';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from './svg';

/** Pictures of the trial tower and the abyss. */

/** A rock that floats; (x, y) is the middle of its paved top. */
export function ledge(d: Drawing, x: number, y: number, r: number, tone: Material, depth = 0.75): string {
  const [light, bright, middle, deep] = RAMPS[tone];
  // The radius is also the seed, so ledges of equal radius and depth have the same crags.
  const next = dice(r);
  // Crags hang deepest in the middle, and odd ones are shallow notches. With r = 140 and depth 0.5
  // the middle one ends 87.5 to 101.5 below the top. Only even ones take a random number.
  const crags = Array.from({ length: 9 }, (_, i) => {
    const along = (i - 4) / 4.8;
    return [
      x + along * r,
      y + r * (0.2 + depth * (1 - Math.abs(along)) * (i % 2 ? 0.55 : 0.85 + next() * 0.2)),
    ] as const;
  });
  const facets = crags.map(([cx, cy], i) => (i % 2 ? '' : `M${n(cx)} ${n(cy)}L${n(cx - r * 0.14)} ${y}H${n(cx + 2)}Z`));
  return [
    path(`M${x - r} ${y}${crags.map(([cx, cy]) => `L${n(cx)} ${n(cy)}`).join('')}L${x + r} ${y}Z`, {
      fill: d.linear('0 #625c92, .5 #37325e, 1 #191634'),
      stroke: '#0e0c22',
      'stroke-width': 1.5,
    }),
    path(facets.join(''), { fill: bright, opacity: 0.16 }),
    ellipse(x, y + 5, r, r * 0.3, { fill: deep }),
    ellipse(x, y, r, r * 0.3, { fill: d.linear(`0 ${bright}, 1 ${middle}`), stroke: light, 'stroke-width': 2 }),
    ellipse(x, y, r * 0.7, r * 0.2, { fill: 'none', stroke: light, 'stroke-dasharray': '9 5', opacity: 0.7 }),
  ].join('');
}

export const dreamSky = (): Art =>
  draw(1280, 720, (d) => {
    paintScene(d, { mood: 'night', seed: 12, moon: [0.3, 0.33, 0.085], castle: [0.5, 0.62, 0.17], trees: false });
    const next = dice(7);
    // Steps of 52 take the 26 clouds from 0 to 1300, past the width of 1280, so the bank has no
    // gap at the right.
    const clouds = Array.from({ length: 26 }, (_, i) =>
      ellipse(i * 52, 690 - next() * 110, 110 + next() * 70, 30 + next() * 22, {
        fill: i % 3 ? '#6a62b8' : '#b49ae0',
        opacity: 0.4,
      }),
    );
    // The tint covers the scene but lies under clouds and sparks, which keep their own colours.
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.linear('0 #120c38 .25, .55 #3a2a80 .2, 1 #241a5c .85') }),
      g({ filter: d.blur(16) }, ...clouds),
      sparks(d, 40, '#dfe6ff'),
    );
  });

export const cloudBank = (seed: number): Art =>
  draw(520, 150, (d) => {
    const next = dice(seed);
    // The ellipses have no fill of their own and inherit it from the group. They span 40 to 484 of
    // the 520, which leaves room for the blur at both ends.
    const puffs = Array.from({ length: 9 }, (_, i) => ellipse(110 + i * 38, 85 - next() * 24, 70, 16 + next() * 10));
    d.add(g({ fill: '#cfc4ff', opacity: 0.26, filter: d.blur(10) }, ...puffs));
  });

/** Stepping stones of light from one floor to the next. */
export const starTrail = (tone: Material, opacity: number): Art =>
  draw(120, 20, (d) => {
    const [light, bright] = RAMPS[tone];
    const stones = [14, 37, 60, 83, 106].map((x) => circle(x, 10, 4.5, { fill: light, stroke: bright }));
    d.add(g({ opacity }, rect(4, 6, 112, 8, 4, { fill: bright, opacity: 0.6, filter: d.blur(2) }), ...stones));
  });

/** An arch of stone with the sign of what lies behind it. */
export const doorArt = (shape: string, tone: Material): Art =>
  draw(240, 280, (d) => {
    const tones = RAMPS[tone];
    // One outline serves for the stone and the opening: arch(22) has its sides at 48 and 192. The
    // joints, 22 long, start at 26 and 192 and so fit exactly between the two outlines.
    const arch = (inset: number) =>
      `M${26 + inset} 252V120Q${26 + inset} ${40 + inset} 120 ${12 + inset * 1.2}Q${214 - inset} ${40 + inset} ${214 - inset} 120V252Z`;
    const joints = [110, 146, 182, 218].map((y) => `M26 ${y}h22M192 ${y}h22`).join('');
    // The emblem is clipped to the opening, and the sill comes late to cover the foot of the arch
    // at 252.
    d.add(
      ellipse(120, 258, 116, 18, { fill: d.radial(`0 ${tones[1]} .7, 1 ${tones[1]} 0`) }),
      path(arch(0), { fill: d.linear('0 #8f8ab8, 1 #38345e', 60), stroke: '#15122c', 'stroke-width': 3 }),
      path(joints, { stroke: '#211d40', 'stroke-width': 2 }),
      path(arch(22), { fill: d.radial(`0 ${tones[1]}, .55 ${tones[3]}, 1 #0b0920`, 0.5, 0.55, 0.7) }),
      g({ 'clip-path': d.clip(path(arch(22))) }, emblem(d, shape, tones, 120, 156, 104)),
      gilded(d, arch(22), 4),
      rect(14, 250, 212, 14, 4, { fill: d.linear('0 #a8a2d0, 1 #453f72'), stroke: '#15122c', 'stroke-width': 2 }),
      gem(d, 120, 24, 11, tones),
    );
  });

export const difficultyCard = (mood: 'night' | 'abyss' | 'ember', shape: string, tone: Material): Art =>
  poster([300, 440], { mood, seed: 9, castle: [0.5, 0.66, 0.5] }, 'bottom', (d) =>
    emblem(d, shape, RAMPS[tone], 150, 140, 150),
  );

/** A framed strip of night sky; its left side stays dark for texts. */
export const nightBanner = (w: number, h: number, shape?: string): Art =>
  poster([w, h], { mood: 'night', seed: 5, trees: false }, 'left', (d) =>
    shape ? emblem(d, shape, RAMPS.frost, w - h * 0.7, h / 2, h * 0.66) : '',
  );

/** The board of a room: night sky on the left, ink for the texts on the right. */
export const roomBoard = (w: number, h: number): Art =>
  draw(w, h, (d) => {
    const edge = scooped(5, 5, w - 10, h - 10, 18);
    // The sky is a picture of its own, 380 wide, set into the board. The fade from 250 to 382 ends
    // in the same ink that starts at 380, so no seam shows. The ledge stands at y 372 whatever h
    // is, so the board must be tall enough for it.
    const sky = draw(380, h, (s) => paintScene(s, { mood: 'night', seed: 3, moon: [0.24, 0.14, 0.07], trees: false }));
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: '#11142e' }),
        inlay(sky, 0, 0),
        rect(250, 0, 132, h, 0, { fill: d.linear('0 #11142e 0, 1 #11142e', 0) }),
        rect(380, 0, w - 380, h, 0, { fill: '#11142e' }),
        ledge(d, 180, 372, 140, 'violet', 0.5),
      ),
      gilded(d, edge, 5),
    );
  });

export const unknownSign = (size: number): Art =>
  draw(size, size, (d) =>
    d.add(
      rect(3, 3, size - 6, size - 6, 10, {
        fill: d.linear('0 #2c3156, 1 #141730'),
        stroke: '#59618f',
        'stroke-width': 3,
      }),
      paintedShape(d, 'padlock', { main: RAMPS.steel }, size * 0.26, size * 0.24, size * 0.48),
    ),
  );

/** A shaft that narrows downward around `middle`, with a last light from above. */
export const shaft = (middle: number): Art =>
  draw(1280, 720, (d) => {
    const next = dice(21);
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.linear('0 #4b3d8f, .35 #231a52, 1 #06040f') }),
      rays(d, middle, -120, 760, RAMPS.violet, 30),
      ellipse(middle, 760, 420, 170, { fill: d.radial('0 #c02a6a .55, 1 #c02a6a 0') }),
    );
    // Later layers are darker and open 75 wider on each side, so they frame the earlier ones
    // without hiding them.
    for (const [layer, fill] of ['#2a2160', '#1a1442', '#0d0a24'].entries()) {
      for (const side of [-1, 1]) {
        const edge = Array.from({ length: 15 }, (_, i) => {
          // The wall comes 8 closer with each point, 112 by the last, which narrows the shaft. Odd
          // points recede by about 10 to 36 and even ones jut out by about 6 to 20.
          const x = middle + side * (290 + layer * 75 - i * 8 + (i % 2 ? 26 : -14) * (0.4 + next()));
          return [x, i * 54 - 20 + next() * 22] as const;
        });
        // Lying 20 outside the picture, the outer part of the outline stays out of sight.
        const outer = side < 0 ? -20 : 1300;
        const rim = edge.map(([x, y]) => `L${n(x)} ${n(y)}`).join('');
        d.add(
          path(`M${outer} -20${rim}L${outer} 760Z`, {
            fill,
            stroke: '#7a62d8',
            'stroke-opacity': 0.35,
            'stroke-width': 2,
          }),
        );
        // The filter draws a number for each of the 15 points before the first crystal picks its
        // colour, so merging the two steps would change the picture.
        for (const [x, y] of edge.filter(() => next() < 0.22)) {
          const [light, bright] = next() < 0.5 ? RAMPS.aqua : RAMPS.violet;
          // The minus before side makes the shards point into the shaft: the middle one reaches
          // 30, the outer two 21. The next stroke, side * 30, leads back into the rock.
          const shards = [-0.5, 0.1, 0.7].map(
            (lean, i) =>
              `M${n(x)} ${n(y - 5 + i * 4)}l${n(-side * (30 - 9 * Math.abs(i - 1)))} ${n(lean * 30 - 14)}l${side * 30} 22Z`,
          );
          d.add(
            circle(x, y, 46, { fill: d.radial(`0 ${bright} .4, 1 ${bright} 0`) }),
            path(shards.join(''), { fill: d.linear(`0 ${light}, 1 ${bright}`), opacity: 0.8 }),
          );
        }
      }
    }
    d.add(sparks(d, 22, '#b9a6ff'));
  });
