/*
 * Draws the blacksmith's scenery as vector pictures: a full room, furniture to place in it, and
 * separate plates, halos and frames. The larger pictures are layered from back to front, so the
 * order of the pieces decides what covers what. The room takes a callback for its furniture and
 * calls it between the lighting and the sparks, which lets a caller put the anvil or the altar
 * into the same drawing. Colours come in as ramps of four tones, from light to deep, while brick,
 * stone and gold keep fixed colours.
 */
import { box, gem, gilded, panelBody, scooped } from './frames';
import { paintedShape } from './itemIcon';
import { RAMPS, type Ramp } from './palette';
import { rays } from './posters';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from './svg';

/** The rooms and the furniture of the blacksmith's. */

type Point = readonly [x: number, y: number];

/**
 * Runs from the bottom left up to the springing line, over a half circle of radius w / 2 and down
 * again, so h must be at least w / 2. The kiln's mouth, 108 wide and 112 high from y 138, springs
 * at y 192 and stands on y 250.
 */
const arch = (x: number, y: number, w: number, h: number): string =>
  `M${n(x)} ${n(y + h)}V${n(y + w / 2)}a${n(w / 2)} ${n(w / 2)} 0 0 1 ${n(w)} 0V${n(y + h)}z`;

/**
 * Bricks may stick out of the box on the left, the right and below, so callers clip them or paint
 * over the overhang. The dice start from w + h, not from the position.
 */
function bricks(x: number, y: number, w: number, h: number, size: number, tones: readonly string[]): string {
  const next = dice(w + h);
  const parts: string[] = [];
  for (let line = 0; line * size < h; line++) {
    // A brick is 2 * size wide and odd lines start one size further left, which gives the
    // half-brick bond: with size 40 and x 0, even lines begin at 0 and odd ones at -40.
    for (let left = x - (line % 2) * size; left < x + w; left += 2 * size) {
      // Needs next() to stay below 1; at 1 the index would fall behind the last tone and leave the
      // fill undefined.
      const fill = tones[Math.floor(next() * tones.length)];
      // The inset of 1.5 on each side leaves joints 3 wide, through which the ground shows: at
      // size 40 a brick is drawn 77 × 37.
      parts.push(rect(left + 1.5, y + line * size + 1.5, 2 * size - 3, size - 3, 4, { fill }));
      parts.push(rect(left + 4, y + line * size + 2, 2 * size - 8, 2, 1, { fill: '#fff', 'fill-opacity': 0.06 }));
    }
  }
  return parts.join('');
}

/**
 * Adding two throws and subtracting 1 crowds the sparks around x, thinning out towards the spread
 * on both sides. Vertically they lean upwards: with a spread of 260 they reach about 203 above the
 * point but only 135 below it.
 */
function embers([x, y]: Point, spread: number, color: string): string {
  const next = dice(x + y);
  return Array.from({ length: 46 }, () =>
    circle(x + (next() + next() - 1) * spread, y + (next() - 0.6) * spread * 1.3, 1 + next() * 2.2, {
      fill: color,
      'fill-opacity': 0.25 + next() * 0.7,
    }),
  ).join('');
}

/**
 * Takes the middle of the thing, whereas paintedShape wants its top left corner, hence the half
 * size taken off both coordinates.
 */
export const thing = (d: Drawing, shape: string, main: Ramp, [x, y]: Point, size: number): string =>
  paintedShape(d, shape, { main, trim: RAMPS.gold }, x - size / 2, y - size / 2, size);

/** A vaulted workshop of the size of a page, lit from an alcove around `light`. */
export function workshop(tones: Ramp, light: Point, floorY: number, furnish: (d: Drawing) => string): Art {
  return draw(1084, 616, (d) => {
    const [, bright, middle, deep] = tones;
    const [x, y] = light;
    const edge = scooped(4, 4, d.w - 8, d.h - 8, 16);
    // Centred on the light and standing on the floor. Its half circle has radius 190 and starts at
    // y 26, so floorY must be at least 216.
    const alcove = arch(x - 190, 26, 380, floorY - 26);
    // Floor joints fan out from under the light: neighbours are 110 apart at the wall and 190 at
    // the lower edge, which gives the perspective. For a light at x 542, the joint with i = 10
    // runs from 762 to 922.
    const joints = Array.from({ length: 17 }, (_, i) => `M${x + (i - 8) * 110} ${floorY}L${x + (i - 8) * 190} ${d.h}`);
    // The floor comes after the wall because it hides the bricks and the alcove's thick outline
    // where they reach below floorY. Glow and darkened edges then tint the masonry but not the
    // furniture, and the sparks fly in front of everything.
    const room = [
      rect(0, 0, d.w, d.h, 0, { fill: '#120f1c' }),
      bricks(0, 0, d.w, floorY, 40, ['#2b2538', '#322a3f', '#262133', '#382d3d']),
      path(alcove, { fill: d.linear(`0 #0b0914, .55 ${deep}, 1 ${middle}`), stroke: '#15111e', 'stroke-width': 40 }),
      path(alcove, { fill: 'none', stroke: '#584a5c', 'stroke-width': 32, 'stroke-dasharray': '44 4' }),
      rect(0, floorY, d.w, d.h - floorY, 0, { fill: d.linear('0 #43343a, 1 #16111b') }),
      path(`${joints.join('')}M0 ${floorY}H${d.w}M0 ${floorY + 36}H${d.w}M0 ${floorY + 92}H${d.w}`, {
        stroke: '#0e0a12',
        'stroke-width': 2,
        'stroke-opacity': 0.6,
      }),
      rect(0, 0, d.w, d.h, 0, { fill: d.glow(`0 ${bright} .42, .45 ${middle} .16, 1 ${middle} 0`, x, y, 520) }),
      rect(0, 0, d.w, d.h, 0, { fill: d.radial('.55 #05030a 0, 1 #05030a .7', 0.5, 0.5, 0.75) }),
      furnish(d),
      embers(light, 260, bright),
    ];
    // Joints and bricks run past the picture, so the room is clipped to the scooped edge. The gold
    // stays outside the clipped group; otherwise the outer half of its line would be cut away.
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ...room), gilded(d, edge, 4));
  });
}

/** (x, y) is the middle of its face. */
export function anvil(d: Drawing, [x, y]: Point, scale = 1): string {
  const outline = { stroke: '#0c0a14', 'stroke-width': 4, 'stroke-linejoin': 'round' };
  const body =
    'M-175 4Q-130 8-104 8V0H140V26Q70 34 56 62Q54 92 104 108V128H48Q0 104-48 128H-104V108Q-52 92-54 64Q-62 46-104 42Q-150 34-175 4z';
  // Shapes inside use local coordinates: 0 0 lands on (x, y), and scaling works from that point.
  // At scale 0.5 the foot, 128 below the face, ends 64 below it, with outlines half as thick.
  return g(
    { transform: `translate(${x} ${y}) scale(${scale})` },
    ellipse(0, 128, 170, 18, { fill: '#000', opacity: 0.45 }),
    path(body, { fill: d.linear('0 #b9c6de, .2 #66759a, .6 #343c58, 1 #1d2238', 80), ...outline }),
    rect(-102, 2, 240, 8, 2, { fill: d.linear('0 #ffb257, .5 #fff3c8, 1 #ffb257', 0) }),
    path('M-100 112H-50M50 112H100', { stroke: '#c98f38', 'stroke-width': 4 }),
    gem(d, 0, 62, 13, RAMPS.ruby),
  );
}

/** A round stone with a glowing rim; (x, y) is the middle of its top. */
export function altar(d: Drawing, [x, y]: Point, [light, bright, , deep]: Ramp): string {
  // The side goes first, so that the top ellipse covers its straight upper edge. Its lowest point
  // is y + 50: 24 of wall and 26 of curve.
  return [
    path(`M${x - 150} ${y}v24a150 26 0 0 0 300 0v-24z`, { fill: d.linear('0 #191a2c, .4 #4c5273, 1 #151526', 0) }),
    ellipse(x, y, 150, 26, {
      fill: d.radial(`0 ${light}, .5 ${bright}, 1 ${deep}`),
      stroke: '#e6bd6a',
      'stroke-width': 3,
    }),
    ellipse(x, y, 112, 18, { fill: 'none', stroke: light, 'stroke-width': 2, 'stroke-dasharray': '10 6' }),
  ].join('');
}

/** What an item floats before. */
export const halo = (size: number, tones: Ramp): Art =>
  draw(size, size, (d) => {
    const r = size / 2;
    const ring = (at: number, width: number, dashes?: string) =>
      circle(r, r, at, {
        fill: 'none',
        stroke: tones[1],
        'stroke-width': width,
        'stroke-dasharray': dashes,
        opacity: 0.7,
      });
    d.add(
      circle(r, r, r * 0.8, { fill: '#0a0814', opacity: 0.5 }),
      g({ opacity: 0.55 }, rays(d, r, r, r, tones, 20)),
      ring(r * 0.8, 2),
      ring(r * 0.85, 6, '3 14'),
      ring(r * 0.9, 2),
    );
  });

/** The golden setting of a gem. */
export const setting = draw(104, 104, (d) => {
  // The half step turns the octagon by 22.5 degrees, so flat sides, not corners, face up, down,
  // left and right.
  const corners = Array.from({ length: 8 }, (_, i) => {
    const angle = ((i + 0.5) * Math.PI) / 4;
    return `${n(52 + 49 * Math.cos(angle))} ${n(52 + 49 * Math.sin(angle))}`;
  });
  const shape = `M${corners.join('L')}z`;
  d.add(
    path(shape, { fill: d.radial('0 #05060f, .7 #141a36, 1 #3a4478') }),
    gilded(d, shape, 6),
    circle(52, 52, 36, { fill: 'none', stroke: '#e6bd6a', 'stroke-width': 1.5, opacity: 0.5 }),
  );
});

/**
 * Drawn once when the module loads, so its users share one picture.
 */
export const plusSign = draw(64, 64, (d) =>
  d.add(
    path('M25 6h14v19h19v14H39v19H25V39H6V25h19z', {
      fill: d.linear('0 #fffbdc, .5 #ffd868, 1 #cf8a1e'),
      stroke: '#4a2504',
      'stroke-width': 3,
      'stroke-linejoin': 'round',
    }),
  ),
);

/** A plate with a gilded edge, tinted from its left. */
export const plate = (w: number, h: number, [, , middle, deep]: Ramp): Art =>
  draw(w, h, (d) => {
    // An inset of 3 just holds the gold: 2.5 of metal plus 2.4 of rim is 4.9 wide, and half of
    // that lies outside the shape.
    const shape = box(3, 3, w - 6, h - 6, 12);
    d.add(
      path(shape, { fill: '#0e1226', opacity: 0.92 }),
      path(shape, { fill: d.linear(`0 ${middle} .5, .6 ${deep} .4, 1 ${deep} .15`, 0) }),
      gilded(d, shape, 2.5),
    );
  });

/** A brick kiln with a fire in its mouth; `fire` null is a cold one. */
export function kiln(fire: Ramp | null): Art {
  return draw(240, 280, (d) => {
    const body = 'M22 268V150Q26 84 84 62L90 22H150L156 62Q214 84 218 150V268z';
    const mouth = arch(66, 138, 108, 112);
    // A cold kiln goes through the same drawing with near-black tones; only the outer glow and the
    // flame are left out, and its gem turns to steel.
    const [light, bright, middle, deep] = fire ?? ['#222', '#15131c', '#0e0c14', '#07060b'];
    const band = (x: number, y: number, w: number, h: number) =>
      rect(x, y, w, h, 4, { fill: d.linear('0 #ffe9b0, .5 #b9802f, 1 #5c3006'), stroke: '#1a0f08', 'stroke-width': 2 });
    // Lies behind the body, so it shows only around the kiln's outline.
    if (fire) d.add(circle(120, 160, 120, { fill: d.radial(`0 ${bright} .7, 1 ${middle} 0`) }));
    d.add(
      path(body, { fill: '#1b1420', stroke: '#0c0810', 'stroke-width': 6, 'stroke-linejoin': 'round' }),
      g(
        { 'clip-path': d.clip(path(body)) },
        bricks(0, 20, 240, 260, 18, ['#6d5560', '#7b6064', '#5c4a58', '#846a66']),
        rect(0, 0, 240, 280, 0, { fill: d.linear('0 #000 .55, .35 #000 0, .65 #000 .1, 1 #000 .65', 0) }),
        rect(0, 0, 240, 280, 0, { fill: d.glow(`0 ${bright} .7, 1 ${middle} 0`, 120, 200, 130) }),
      ),
      band(82, 14, 76, 16),
      band(36, 104, 168, 12),
      path(mouth, { fill: d.radial(`0 ${light}, .35 ${bright}, .7 ${middle}, 1 ${deep}`, 0.5, 0.95, 0.95) }),
      fire ? paintedShape(d, 'flame', { main: [light, light, bright, middle] }, 80, 166, 80) : '',
      gilded(d, mouth, 6),
      band(12, 250, 216, 22),
      gem(d, 120, 110, 12, fire ?? RAMPS.steel),
    );
  });
}

/** The board of a dialog with a glow behind what it presents. */
export function showcase(w: number, h: number, tones: Ramp, [x, y]: Point, radius: number): Art {
  return draw(w, h, (d) => {
    // The rays stop 10 inside the panel's edge, which keeps them off its gilded line.
    const inside = d.clip(rect(18, 18, w - 36, h - 36, 12));
    d.add(
      panelBody(d, 'ink', [8, 8, w - 16, h - 16]),
      g({ 'clip-path': inside, opacity: 0.6 }, rays(d, x, y, radius, tones)),
    );
  });
}

/** Marks the chosen cell, whatever the colour of its quality. */
export const tickedFrame = draw(126, 126, (d) => {
  // The tick is stroked twice along the same path: 16 dark under 9 light leaves a dark outline of
  // 3.5, readable on any ground.
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  d.add(
    rect(6, 6, 114, 114, 16, { fill: '#04140c', 'fill-opacity': 0.4, stroke: '#7ff29a', 'stroke-width': 6 }),
    path('M38 64l18 18 32-38', { ...line, stroke: '#07432b', 'stroke-width': 16 }),
    path('M38 64l18 18 32-38', { ...line, stroke: '#9dffb4', 'stroke-width': 9 }),
  );
});
