/*
 * Draws the pictures of the pet screens as vector art: cards and their rims, emblems, grounds for
 * figures, the evolution ring and small ornaments. Most functions take a colour ramp, open a
 * drawing of fixed size with draw, and add layers from back to front. The card pictures share CARD
 * and cardEdge, so the ground, the rims and the selection lie exactly over one another. Gradients
 * and clips are made through the drawing d, which is why it is handed on to the helpers.
 */
import { box, gem, gilded, panelBody, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { at, halo, scatter, sigil, star } from '#content/art/light';
import { GOLD, INK, RAMPS, type Ramp } from '#content/art/palette';
import { rays } from '#content/art/posters';
import { outline } from '#content/art/shapes';
import { glowing } from '#content/art/signIcon';
import { type Art, circle, type Drawing, draw, g, path, rect } from '#content/art/svg';
import { platform } from '#content/ui/kit/growth/feeding';

/** By rarity, pet type and awakening stage, each from 1 on. */
export const RARITIES = [RAMPS.sapphire, RAMPS.violet, RAMPS.amber] as const;
/**
 * Each entry pairs the name of a ramp with a sign. Counting starts at 1 outside, so type 1 is at
 * index 0.
 */
export const TYPES = [
  ['ruby', 'claw-slashes'],
  ['amber', 'upgrade'],
  ['jade', 'health-normal'],
  ['violet', 'star-swirl'],
] as const;
/**
 * Holds the ramp itself, not its name as TYPES does. Its three entries limit the stages that
 * awakenedRim can draw.
 */
export const AWAKENINGS = [
  [RAMPS.violet, 'crystal-shine'],
  [RAMPS.ruby, 'flame'],
  [RAMPS.amber, 'sun'],
] as const;

/**
 * Width and height, spread into draw and rect, so the constant has to stay a pair.
 */
export const CARD = [170, 236] as const;
/**
 * Inset by 4 on each side to leave room for the strokes: a rim of 5 reaches 2.5 beyond the path
 * and would be cut off at the edge of the picture without that margin.
 */
const cardEdge = scooped(4, 4, CARD[0] - 8, CARD[1] - 8, 10);

/** The ground of a pet's card, with a dark foot for its name. */
export const card = (tones: Ramp): Art =>
  draw(...CARD, (d) => {
    // The ground, halo and dark foot are clipped to the outline. The edge is added outside the
    // clipped group, since the clip would cut away the outer half of its stroke.
    d.add(
      g(
        { 'clip-path': d.clip(path(cardEdge)) },
        rect(0, 0, ...CARD, 0, { fill: d.linear(`0 ${tones[3]}, .62 ${tones[2]}, 1 ${tones[3]}`) }),
        at(85, 104, halo(d, tones, 84, 84, 0.6), g({ opacity: 0.35 }, sigil(d, tones, 70, 0))),
        rect(0, 160, CARD[0], 76, 0, { fill: d.linear(`0 ${INK.night} 0, .3 ${INK.night} .85, 1 ${INK.night}`) }),
      ),
      path(cardEdge, { fill: 'none', stroke: tones[1], 'stroke-width': 2.5 }),
    );
  });

/**
 * Shares the outline of card but has a stroke of 5 instead of 2.5 and no ground, so it can be laid
 * over a finished card.
 */
export const cardRim = (tones: Ramp): Art =>
  draw(...CARD, (d) => d.add(path(cardEdge, { fill: 'none', stroke: tones[1], 'stroke-width': 5 })));

/** The rim of an awakened pet's card, with a gem for each stage. */
export const awakenedRim = (stage: number): Art =>
  draw(...CARD, (d) => {
    // Centres the gems on x 85 with a pitch of 22: one stands at 85, two at 74 and 96, three at
    // 63, 85 and 107. The gems share the ramp of the reached stage. Stage 0 gives no gems, because
    // the callback never runs, but a stage above 3 has no entry in AWAKENINGS and throws.
    const gems = Array.from({ length: stage }, (_, i) =>
      gem(d, 85 + 22 * (i - (stage - 1) / 2), 9, 7, AWAKENINGS[stage - 1]![0]),
    );
    d.add(gilded(d, cardEdge, 5), ...gems);
  });

/** A winged shield. */
export const awakeningEmblem = (tones: Ramp, sign: string): Art =>
  draw(220, 160, (d) => {
    // One wing, painted on the right, serves for both sides. The group below mirrors it by mapping
    // x to 220 - x, so the left edge at 122 becomes a right edge at 98.
    const wing = paintedShape(d, 'feathered-wing', { main: RAMPS.gold }, 122, 18, 94);
    // The shield spans x 60 to 160 around the same axis of 110 and is added after the wings, so it
    // covers their inner ends.
    const shield = 'M110 14L160 36V84Q160 124 110 150Q60 124 60 84V36z';
    d.add(
      wing,
      g({ transform: 'translate(220 0) scale(-1 1)' }, wing),
      path(shield, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`) }),
      gilded(d, shield, 5),
      glowing(d, sign, tones, 76, 42, 68),
    );
  });

/** A pet's place, 640 × 560, with its feet at (320, 450). */
export const stage = (tones: Ramp): Art =>
  draw(640, 560, (d) =>
    d.add(
      at(320, 260, halo(d, tones, 280, 260, 0.4), g({ opacity: 0.3 }, sigil(d, tones, 230, 0))),
      platform(d, 320, 450, 190, tones, 380),
    ),
  );

/** A pedestal for a portrait, 320 × 320. */
export const pedestal = (tones: Ramp): Art =>
  draw(320, 320, (d) => d.add(at(160, 150, halo(d, tones, 150, 150, 0.4)), platform(d, 160, 262, 124, tones, 230)));

/** Nine gems in a ring, lit up to the evolution stage. */
export const ladder = (reached: number): Art =>
  draw(320, 320, (d) => {
    // The gem count of nine fits the angles below; reached is compared with the index, so 0 lights
    // none and 9 or more light the whole ring.
    const gems = Array.from({ length: 9 }, (_, i) => {
      // Steps of 0.16π run clockwise, because y grows downwards. Index 0 is at the lower left,
      // index 4 at 1.5π is the top at (160, 22), and index 8 ends at the lower right.
      const angle = Math.PI * (0.86 + 0.16 * i);
      const [x, y] = [160 + 138 * Math.cos(angle), 160 + 138 * Math.sin(angle)];
      // A lit gem is larger and has a halo of radius 21. At the top this reaches y 1, so a larger
      // ring or halo would be cut off by the picture's edge.
      return i < reached ? at(x, y, halo(d, RAMPS.aqua, 21)) + gem(d, x, y, 13) : gem(d, x, y, 10, RAMPS.ink);
    });
    // The arc starts and ends where the first and last gems stand, about (35, 219) and (285, 219),
    // and shares their radius of 138. It is added before the gems so that they cover the line.
    d.add(path('M35 219A138 138 0 1 1 285 219', { fill: 'none', stroke: GOLD.middle, 'stroke-width': 2 }), ...gems);
  });

/** The band behind a heading, 240 × 44. */
export const heading = (tones: Ramp): Art =>
  draw(240, 44, (d) => {
    // Pointed at both ends and 3 units clear of the picture's edge, which leaves room for the
    // gilded rim.
    const band = 'M20 3H220L237 22L220 41H20L3 22z';
    d.add(path(band, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`) }), gilded(d, band, 2));
  });

/**
 * The centre and the radius are half the size, so the rays stay in scale with any square.
 */
export const sunburst = (tones: Ramp, size: number): Art =>
  draw(size, size, (d) => d.add(g({ opacity: 0.6 }, rays(d, size / 2, size / 2, size / 2, tones))));

/**
 * The calls of next are evaluated from left to right, so swapping the arguments of star changes
 * the whole picture. For results from 0 to 1, x runs from 10 to 890 and the size from 2 to 9,
 * which keeps the stars within the margin of 10.
 */
export const stardust = (): Art =>
  draw(900, 560, (d) =>
    d.add(scatter(60, 4, (next) => star(10 + 880 * next(), 10 + 540 * next(), 2 + 7 * next(), GOLD.light, next()))),
  );

/**
 * The outline is scaled from a grid of 512, so size is the side in drawing units: 120 gives a
 * factor of about 0.234. The translation is written before the scale, which keeps x and y
 * unscaled.
 */
const paw = (x: number, y: number, size: number, opacity: number, color: string = GOLD.bright) =>
  path(outline('paw-print'), { transform: `translate(${x} ${y}) scale(${size / 512})`, fill: color, opacity });

/** The body of a dialog with paw prints across a corner; `subject` is painted over it. */
export const board = (w: number, h: number, subject: (d: Drawing) => string = () => ''): Art =>
  draw(w + 16, h + 16, (d) =>
    d.add(
      panelBody(d, 'ink', [8, 8, w, h]),
      at(8 + w / 2, 90, halo(d, RAMPS.jade, w * 0.42, 76, 0.16)),
      ...[0, 1, 2].map((i) => paw(w - 90 - 56 * i, 34 + 38 * (i % 2), 52, 0.07)),
      subject(d),
    ),
  );

/** Stands for a pet that hasn't been chosen. */
export const noPet = (): Art => draw(240, 240, (d) => d.add(paw(60, 80, 120, 0.35, INK.mist)));

/** An empty place for a skill's icon. */
export const socket = (size: number): Art =>
  draw(size, size, (d) =>
    d.add(
      path(box(1, 1, size - 2, size - 2, size / 9), { fill: d.radial(`0 ${INK.raised}, 1 ${INK.night}`) }),
      circle(size / 2, size / 2, size * 0.32, { fill: 'none', stroke: INK.light, 'stroke-width': 2 }),
    ),
  );

/**
 * The fill is nearly transparent so that the card beneath stays visible, and the tick sits in the
 * upper right corner, from x 114 to 158.
 */
export const cardSelection = (): Art =>
  draw(...CARD, (d) =>
    d.add(
      path(cardEdge, { fill: GOLD.bright, opacity: 0.16 }),
      gilded(d, cardEdge, 7),
      paintedShape(d, 'check-mark', { main: RAMPS.jade }, 114, 12, 44),
    ),
  );

/**
 * Leaves its middle open for a portrait. The gem on the upper edge spans y 1 to 19 and so stays
 * inside the picture.
 */
export const headFrame = (tones: Ramp): Art =>
  draw(150, 150, (d) => d.add(gilded(d, box(6, 6, 138, 138, 10), 6), gem(d, 75, 10, 9, tones)));
