import { effect } from '#content/art/effect';
import { at, faded, flare, glint, needle, pulse, rising, scatter, turned } from '#content/art/light';
import { RAMPS } from '#content/art/palette';
import { uiEffect } from '#content/art/uiEffects';

const oathLink = (x: number) => ({
  ...effect([90, 8], 16, [90, 8], (d, t) => d.add(glint(6 + 78 * t, 4, 3.5, RAMPS.rose, flare(t, 0.5)))),
  center: [x / 3 + 45, 20] as const,
});

/** The roster and the character window. */
export default {
  /** Shooting stars; they are played turned by 45 degrees. */
  7124: {
    ...effect([160, 260], 20, [160, 260], (d, t) => {
      const tail = d.linear('0 #9fd0ff 0, 1 #ffffff', 0);
      d.add(
        scatter(3, 4, (next, i) => {
          const run = (t + i / 3) % 1;
          const star = turned(90, needle(-46, 0, 0.9, tail)) + glint(0, 0, 3, RAMPS.frost);
          return faded(flare(run, 0.4) * 0.7, at(20 + 120 * next(), 48 + 200 * run, star));
        }),
      );
    }),
  },
  /** Lights and rising motes around a portrait. */
  7018: effect([70, 150], 16, [70, 150], (d, t) => {
    const light = (next: () => number) =>
      glint(4 + 62 * next(), 4 + 142 * next(), 2.4, RAMPS.frost, 0.7 * pulse(t * (15 / 16) + next()));
    d.add(scatter(3, 8, light));
  }),
  7015: effect([200, 200], 20, [200, 200], (d, t) =>
    d.add(faded(0.5, at(100, 195, rising(t * 0.95, RAMPS.gold, 7, 90, 185, 3)))),
  ),
  /** Behind and around the selected skill; the first also behind a sworn oath. */
  7014: uiEffect('glow', [6, 10, 64, 64], 'gold'),
  7052: uiEffect('frame', [30, 40, 96, 96], 'gold'),
  /** A skill has risen: over both descriptions, and on the arrow between them. */
  7057: uiEffect('sweep', [26, 60, 320, 170], 'gold'),
  7056: uiEffect('burst', [-30, -30, 160, 160], 'gold'),
  /** The selected oath, sworn and not yet; a new one. */
  7013: uiEffect('ring', [4, 3, 73, 73], 'gold'),
  7020: uiEffect('ring', [5, 5, 72, 72], 'frost'),
  7016: uiEffect('burst', [123, 127, 160, 160], 'rose'),
  7024: oathLink(80),
  7025: oathLink(60),
  7026: oathLink(60),
  7027: oathLink(40),
  /** The awakening that is due, and the one just gained. */
  7104: uiEffect('frame', [25, 25, 64, 64], 'gold'),
  7109: uiEffect('burst', [9, 2, 160, 160], 'gold'),
  /** Behind the banner of a result. */
  7112: uiEffect('burst', [267, -203, 280, 260], 'gold'),
  /** The selected experience item. */
  7115: uiEffect('frame', [10, 10, 110, 110], 'gold'),
  254046: { ...uiEffect('levelUp', [-70, -170, 140, 190], 'gold'), avatar: true },
};
