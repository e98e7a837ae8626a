/*
 * Draws the vector pictures for cards, tiles, slots, badges and stars of the line-up. Functions
 * take the size, shape or colour ramp from the caller and return a picture for it, while
 * tileGround, smoke and stud are constants made once when the module loads. Most shapes are placed
 * by fractions of the size or by margins from the edge, so they stay centred when it changes.
 */
import { symbol } from '#content/art/controls';
import { box, gem, gilded, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { GOLD, INK, RAMPS, type Ramp } from '#content/art/palette';
import { type Art, circle, draw, ellipse, path, rect } from '#content/art/svg';

/**
 * Width and height in pixels, typed as fixed pairs so that they can be handed to cardFrame as they
 * are.
 */
export const HERO = [226, 400] as const;
export const PET = [152, 216] as const;

/** The gilded rim of a card, with a stone on each side. */
export const cardFrame = ([w, h]: readonly [number, number], stones: Ramp): Art =>
  draw(w, h, (d) =>
    d.add(
      gilded(d, scooped(4, 4, w - 8, h - 8, 12), 5),
      path(scooped(11, 11, w - 22, h - 22, 10), { fill: 'none', stroke: stones[1], opacity: 0.55 }),
      gem(d, 7, h / 2, 7, stones),
      gem(d, w - 7, h / 2, 7, stones),
    ),
  );

/** What lies behind a card's occupant: a lit niche. */
export const niche = (w: number, h: number, tones: Ramp): Art =>
  draw(w, h, (d) =>
    d.add(
      path(scooped(4, 4, w - 8, h - 8, 12), { fill: d.linear(`0 ${tones[3]} .92, 1 ${INK.night} .96`) }),
      ellipse(w / 2, h * 0.5, w * 0.46, h * 0.4, { fill: d.radial(`0 ${tones[1]} .4, 1 ${tones[2]} 0`) }),
      ellipse(w / 2, h * 0.76, w * 0.36, h * 0.04, { fill: '#000', opacity: 0.35 }),
    ),
  );

/** The ghost of what belongs into an empty slot, under a plus. */
export const vacancy = (shape: string, size: number): Art =>
  draw(size, size, (d) => {
    // For a size of 100 the middle is 50 and the arm 15, so the plus runs from 35 to 65 both ways.
    const [middle, arm] = [size / 2, size * 0.15];
    const plus = `M${middle - arm} ${middle}h${2 * arm}M${middle} ${middle - arm}v${2 * arm}`;
    const stroke = (color: string, width: number) =>
      path(plus, { stroke: color, 'stroke-width': width, 'stroke-linecap': 'round' });
    // The same plus is stroked twice, the wide dark one first, so that a dark rim remains around
    // the bright one: at size 100 the widths are 10 and 5.5, which leaves 2.25 on each side.
    d.add(
      symbol(shape, size * 0.06, size * 0.06, size * 0.88, INK.light, INK.deep),
      stroke(GOLD.dark, size * 0.1),
      stroke(GOLD.bright, size * 0.055),
    );
  });

/** The rim of a square head or icon. */
export const tileFrame = (tones: Ramp): Art =>
  draw(120, 120, (d) =>
    d.add(
      path(box(3, 3, 114, 114, 10), { fill: 'none', stroke: tones[3], 'stroke-width': 6 }),
      path(box(3, 3, 114, 114, 10), {
        fill: 'none',
        stroke: d.linear(`0 ${tones[0]}, .4 ${tones[1]}, 1 ${tones[2]}`),
        'stroke-width': 3.5,
      }),
    ),
  );

export const tileGround = draw(60, 60, (d) =>
  d.add(rect(1, 1, 58, 58, 6, { fill: d.linear(`0 ${INK.night}, 1 ${INK.raised}`), stroke: INK.light })),
);

export const emptySlot = (shape: string): Art =>
  draw(110, 110, (d) => d.add(symbol(shape, 18, 18, 74, INK.light, INK.deep)));

/** A sign on a round plate. */
export const medal = (shape: string, tones: Ramp, size = 48): Art =>
  draw(size, size, (d) =>
    d.add(
      circle(size / 2, size / 2, size / 2 - 2, {
        fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`),
        stroke: GOLD.bright,
        'stroke-width': 2,
      }),
      symbol(shape, size * 0.2, size * 0.2, size * 0.6, tones[0]),
    ),
  );

/**
 * The shape takes .84 of the size with a margin of .08 all round, so it is centred at any size.
 */
export const emblem = (shape: string, main: Ramp, size = 120): Art =>
  draw(size, size, (d) =>
    d.add(paintedShape(d, shape, { main, trim: RAMPS.gold }, size * 0.08, size * 0.08, size * 0.84)),
  );

/**
 * Stars are 19 apart in a picture 120 wide, which holds up to six; a seventh would be cut at both
 * ends. A count of 0 leaves the picture empty.
 */
export const starRow = (count: number): Art =>
  draw(120, 22, (d) => {
    for (let i = 0; i < count; i++) {
      // Centres the row on x = 60: three stars stand at 41, 60 and 79, and two at 50.5 and 69.5.
      const x = 60 + (i - (count - 1) / 2) * 19;
      const points = Array.from({ length: 10 }, (_, k) => {
        // Ten corners, 36 degrees apart, alternate between the outer reach of 10 and the inner
        // 4.4. The angle is measured from straight up, so corner 0 is the top tip at y = 2.
        const [reach, angle] = [k % 2 ? 4.4 : 10, (k * Math.PI) / 5];
        return `${(x + reach * Math.sin(angle)).toFixed(1)} ${(12 - reach * Math.cos(angle)).toFixed(1)}`;
      });
      d.add(path(`M${points.join('L')}z`, { fill: d.linear(`0 ${GOLD.light}, 1 #ffb020`), stroke: GOLD.dark }));
    }
  });

/** Digits as strokes in a box of 16 × 26. */
const DIGITS = {
  2: 'M1 7C2-2 16-1 15 8C14 14 5 18 1 25H16',
  3: 'M1 4C8-3 20 5 7 12C22 14 12 31 1 22',
  5: 'M15 1H4L2 12C22 5 18 32 1 23',
} as const;

/** A seal that says by how much rewards and cost are multiplied. */
export const multiplier = (times: keyof typeof DIGITS, tones: Ramp): Art =>
  draw(84, 84, (d) => {
    // Twenty-eight corners alternate between 41 and 33 from the centre and form fourteen teeth.
    // The tips stay 1 inside the 84 wide picture, which leaves room for half of the outline's
    // width of 2.
    const rays = Array.from({ length: 28 }, (_, k) => {
      const [reach, angle] = [k % 2 ? 33 : 41, (k * Math.PI) / 14];
      return `${(42 + reach * Math.sin(angle)).toFixed(1)} ${(42 - reach * Math.cos(angle)).toFixed(1)}`;
    });
    // The first part of the path strokes a times sign from -21 to -8, and the digit then starts
    // with its own absolute move, at 0 to 16. Shifted by 44, the pair covers 23 to 60, about the
    // middle of the seal.
    const sign = (stroke: string, width: number) =>
      path(`M-21 10l13 13m0-13l-13 13${DIGITS[times]}`, {
        transform: 'translate(44 29)',
        fill: 'none',
        stroke,
        'stroke-width': width,
        'stroke-linecap': 'round',
        'stroke-linejoin': 'round',
      });
    // The sign is laid twice, 9 wide in a tone of the ramp and then 5 wide in white, which leaves
    // a rim of 2 around the white strokes.
    d.add(
      path(`M${rays.join('L')}z`, {
        fill: d.linear(`0 ${tones[1]}, 1 ${tones[2]}`),
        stroke: GOLD.bright,
        'stroke-width': 2,
      }),
      sign(tones[3], 9),
      sign('#fff', 5),
    );
  });

export const fade = (stops: string, angle = 90): Art =>
  draw(64, 64, (d) => d.add(rect(0, 0, 64, 64, 0, { fill: d.linear(stops, angle) })));

export const smoke = draw(640, 110, (d) => {
  // The three ellipses overlap and together reach from 110 - 110 = 0 to 520 + 120 = 640, the full
  // width; each fades to nothing at its edge, so no seam shows.
  for (const [x, y, r] of [
    [110, 70, 110],
    [300, 60, 150],
    [520, 70, 120],
  ] as const) {
    d.add(ellipse(x, y, r, 38, { fill: d.radial('0 #c8d4ff .22, 1 #c8d4ff 0') }));
  }
});

export const stud = draw(14, 14, (d) => d.add(gem(d, 7, 7, 5, RAMPS.gold)));
