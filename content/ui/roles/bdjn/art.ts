/*
 * Paints the pictures of the skill window: the sheet, lights, heading bands, cards and the
 * training ground. Each function opens a canvas with draw and adds shapes in order, later ones
 * over earlier ones. CARD also gives passive.ts its layout size, so picture and component change
 * together.
 */
import { box, gem, gilded, panelBody } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { at, halo, sigil } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { scene } from '#content/art/scene';
import { type Art, draw, ellipse, g, path, rect } from '#content/art/svg';

export const CARD = [208, 288] as const;
export const YARD = [664, 450] as const;

/** The page on which a skill is described. */
export const sheet = (): Art => draw(424, 632, (d) => d.add(panelBody(d, 'paper', [8, 8, 408, 616])));

export const glow = (): Art => draw(180, 180, (d) => d.add(at(90, 90, halo(d, RAMPS.amber, 90, 90, 0.7))));

/** The ground of a heading. */
export const headingBand = (): Art =>
  draw(352, 30, (d) =>
    d.add(rect(0, 0, 352, 30, 4, { fill: d.linear('0 #c9a468 .7, 1 #c9a468 0', 0) }), gem(d, 14, 15, 6, RAMPS.ruby)),
  );

/** A card like a church window, with a magic circle for the icon. */
export function pactCard(tones: Ramp, rim: number): Art {
  const [w, h] = CARD;
  // Climbs from (8, 260) to the tip of the arch at (104, 8), falls to (200, 260), cuts the corner
  // to (180, 280), runs left to x 28 and closes.
  const edge = `M8 ${h - 28}V84Q8 26 ${w / 2} 8Q${w - 8} 26 ${w - 8} 84V${h - 28}l-20 20H28z`;
  return draw(w, h, (d) => {
    // The centre (104, 116) is also the middle of the 96-wide icon slot that passiveCard puts at
    // (56, 68). The halo reaches 110 to each side, past the half width of 104, so it relies on the
    // clip below.
    const circle = at(w / 2, 116, halo(d, tones, 110, 110, 0.6), g({ opacity: 0.55 }, sigil(d, tones, 86, 0)));
    d.add(
      path(edge, { fill: d.linear(`0 ${tones[3]}, .7 #0d1428, 1 #070b18`) }),
      g({ 'clip-path': d.clip(path(edge)) }, circle, rect(0, 214, w, 50, 0, { fill: '#04060f', opacity: 0.55 })),
      gilded(d, edge, rim),
      gem(d, w / 2, 12, 8, tones),
    );
  });
}

/** The training ground of the preview. */
export function yard(): Art {
  const [w, h] = YARD;
  const edge = box(4, 4, w - 8, h - 8, 16);
  const land = scene({ mood: 'dusk', seed: 23, size: [w, 380], moon: [0.5, 0.3, 0.05], castle: [0.5, 0.72, 0.24] });
  return draw(w, h, (d) => {
    // The last post, i = 13, spans x 647 to 661 and so stays within the width of 664. The feet at
    // y 338 vanish under the ground, which starts at 334 and is added later.
    const posts = Array.from({ length: 14 }, (_, i) =>
      path(`M${10 + 49 * i} 338v-48l7 -10l7 10v48z`, { fill: '#3a2030' }),
    );
    const ground = [
      ...[298, 318].map((y) => rect(0, y, w, 6, 0, { fill: '#2c1826' })),
      ...posts,
      rect(0, 334, w, h, 0, { fill: d.linear('0 #6b4444, .3 #2e1c2c') }),
      ellipse(w / 2, 398, 300, 44, {
        fill: d.radial('0 #d9a06e .8, 1 #8a5a44 .5'),
        stroke: '#e8c088',
        'stroke-opacity': 0.5,
      }),
    ];
    d.add(g({ 'clip-path': d.clip(path(edge)) }, inlay(land, 0, 0), ...ground), gilded(d, edge, 5));
  });
}

export const riseMark = (): Art =>
  draw(48, 48, (d) => d.add(paintedShape(d, 'upgrade', { main: RAMPS.jade, glow: RAMPS.jade }, 4, 4, 40)));
