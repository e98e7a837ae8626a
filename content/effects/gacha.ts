/*
 * Builds the lights of the card draw: glows around card edges, motes over the window and glints
 * along a bar. `aura` and the two constants draw their frames directly, while the rest comes from
 * `uiEffect`. The loops divide the frame number by the frame count, so the last frame stops one
 * step before the first returns.
 */
import { CARD } from '#content/art/cards';
import type { Effect } from '#content/art/effect';
import { at, faded, glint, pulse, rising, scatter, TURN } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { circle, draw, rect } from '#content/art/svg';
import { uiEffect } from '#content/art/uiEffects';

const FRAMES = 14;
/** The middle of a card inside the holder of its glow. */
const MIDDLE = [55, 266] as const;

/** The light around a card's edge, for a play at (x, y) and double size. */
function aura(tones: Ramp, [x, y]: readonly [number, number], strength: number): Effect {
  // Half the card's size, as the play doubles it, less 3 so that the line lies just inside the
  // edge.
  const [w, h] = [CARD[0] / 2 - 3, CARD[1] / 2 - 3];
  const frame = (t: number) =>
    draw(130, 180, (d) => {
      const edge = (stroke: string, width: number, blur: number) =>
        rect(65 - w / 2, 90 - h / 2, w, h, 6, { fill: 'none', stroke, 'stroke-width': width, filter: d.blur(blur) });
      const sparks = [-1, 1].map((side) =>
        at(65 + (side * w) / 2, 160, rising(t, tones, 2 * strength, 9, 140, 5 + side)),
      );
      // Strength widens and blurs the edge. At 1 a card gets the soft edge alone; above that come
      // a sharp inner line and sparks at both sides, twice the strength on each.
      d.add(
        faded(0.6 + 0.4 * pulse(t), edge(tones[2], 3 * strength, 1 + strength), edge(tones[1], strength + 1, 1.5)),
        strength > 1 ? edge(tones[0], 1.2, 0.4) + sparks.join('') : '',
      );
    });
  // The play's offset is taken off and the rest halved, because the play doubles it: from (-110,
  // -75) the center is (165 / 2, 341 / 2) = (82.5, 170.5).
  return {
    size: [w, h],
    center: [(MIDDLE[0] - x) / 2, (MIDDLE[1] - y) / 2],
    frames: Array.from({ length: FRAMES }, (_, i) => frame(i / FRAMES)),
  };
}

/** Motes of light over the whole window, for a play at four times the size. */
const motes: Effect = {
  size: [320, 180],
  frames: Array.from({ length: 24 }, (_, i) =>
    draw(320, 180, (d) =>
      d.add(
        scatter(36, 7, (next) => {
          // Each mote has its own phase, wraps at 1 and is invisible at both ends of its run, so
          // its drop back by 5 pixels isn't seen.
          const [x, y, run] = [320 * next(), 180 * next(), (i / 24 + next()) % 1];
          const fill = d.radial('0 #fff8dc, 1 #ffd868 0');
          return circle(x, y - 5 * run, 0.8 + next(), { fill, opacity: Math.sin((run * TURN) / 2) });
        }),
      ),
    ),
  ),
};

/**
 * The drawing is 10 wider and 8 higher on each side than the strip, which leaves room for glints
 * centered on its border.
 */
const barSparks: Effect = {
  size: [160, 14],
  center: [23.5 + 80, 25 + 7],
  frames: Array.from({ length: FRAMES }, (_, i) =>
    draw(180, 30, (d) =>
      d.add(
        scatter(8, 3, (next) => glint(10 + 160 * next(), 8 + 14 * next(), 4, RAMPS.gold, pulse(i / FRAMES + next()))),
      ),
    ),
  ),
};

export default {
  5001: aura(RAMPS.sapphire, [-110, -75], 1),
  5002: aura(RAMPS.violet, [-91, -132], 3),
  5003: aura(RAMPS.amber, [-91, -132], 4),
  5009: aura(RAMPS.ruby, [-91, -125], 5),
  5007: uiEffect('sparkle', [14, 14, CARD[0] - 28, CARD[1] - 80], 'gold'),
  7085: motes,
  7189: barSparks,
  7190: uiEffect('ring', [13, -22, 88, 88], 'gold'),
  7191: uiEffect('frame', [12, 14, 86, 166], 'gold'),
};
