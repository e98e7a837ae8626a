/*
 * Paints the three lights of role creation, keyed by effect id. Each painter gets a time `t` and
 * rebuilds its whole frame from it, so nothing carries over between frames. Fixed seeds deal the
 * stars, and `t` alone moves, shrinks and fades them.
 */
import { effect } from '#content/art/effect';
import { circle, dice, ellipse, path } from '#content/art/svg';

/** A star of four rays. */
const star = (x: number, y: number, r: number, opacity: number, fill = '#fff6d8'): string => {
  const s = r * 0.15;
  return path(
    `M${x} ${y - r}L${x + s} ${y - s}L${x + r} ${y}L${x + s} ${y + s}L${x} ${y + r}L${x - s} ${y + s}L${x - r} ${y}L${x - s} ${y - s}z`,
    { fill, opacity },
  );
};

/** Comes quickly and goes slowly. */
const flare = (t: number) => (t < 0.2 ? t / 0.2 : (1 - t) / 0.8);

/** The light around the making of a role. */
export default {
  /** Bursts from the plate that is chosen. */
  7105: effect([271, 235], 12, [268, 232], (d, t) => {
    // The same seed in each frame gives a star the same angle, reach and size throughout; a roll
    // added or moved would deal them all anew.
    const next = dice(9);
    const [cx, cy, out] = [134, 116, 1 - (1 - t) ** 2];
    d.add(
      ellipse(cx, cy, 40 + 84 * out, 50 + 62 * out, {
        fill: d.radial('0 #fff3c4 0, .7 #ffd36a 0, .88 #ffe9a8 .9, 1 #ffb83a 0'),
        opacity: flare(t),
      }),
    );
    for (let i = 0; i < 26; i++) {
      const [a, way, size] = [next() * 6.28, 0.5 + next() * 0.5, 4 + next() * 8];
      const [x, y] = [cx + Math.cos(a) * 122 * way * out, cy + Math.sin(a) * 106 * way * out];
      d.add(star(x, y, size * (1 - t * 0.5), flare(t)));
    }
  }),
  /** Glows behind the chosen plate, with sparks that rise at its sides. */
  7114: effect([149, 164], 16, [148, 162], (d, t) => {
    const next = dice(4);
    // `t` reaches 1 in the last of the 16 frames, so 15/16 stops one step short of the full turn
    // and the loop doesn't show its first frame twice.
    const breath = 0.75 + 0.25 * Math.sin(t * (15 / 16) * Math.PI * 2);
    d.add(ellipse(74, 81, 74, 81, { fill: d.radial('0 #ffe9a8 1, .62 #ffd36a .75, 1 #ffb83a 0'), opacity: breath }));
    for (let i = 0; i < 18; i++) {
      const [x, phase, size] = [i % 2 ? 6 + next() * 20 : 122 + next() * 20, next(), 3 + next() * 4];
      const run = (t * (15 / 16) + phase) % 1;
      // The opacity is 0 at both ends of a run, which hides the jump from y 10 back to 150.
      d.add(star(x, 150 - run * 140, size, Math.sin(run * Math.PI)));
    }
  }),
  /** Fireworks over a name that is about to be taken. */
  7111: effect([360, 260], 16, [250, 180], (d, t) => {
    const next = dice(21);
    for (const [x, y, start, tone] of [
      [125, 58, 0, '#ffe9a8'],
      [52, 74, 0.15, '#a8d8ff'],
      [198, 70, 0.25, '#ffb3d4'],
    ] as const) {
      // Stretches the time left after the start to 0..1: with a start of 0.25, t = 0.625 gives
      // 0.375 / 0.75 = 0.5.
      const own = (t - start) / (1 - start);
      // Rolled before the skip, so that a burst still waiting uses up its rolls too and the others
      // keep their angles whatever the order of the starts.
      const angles = Array.from({ length: 22 }, () => [next() * 6.28, 0.35 + next() * 0.65] as const);
      if (own <= 0) continue;
      const out = 1 - (1 - own) ** 3;
      d.add(circle(x, y, 14 + 36 * out, { fill: d.radial(`0 ${tone} .8, 1 ${tone} 0`), opacity: flare(own) * 0.6 }));
      for (const [a, way] of angles) {
        const [dx, dy] = [Math.cos(a) * 52 * way * out, Math.sin(a) * 48 * way * out + own * own * 30];
        d.add(star(x + dx, y + dy, 4.5 * (1 - own * 0.5), flare(own), tone));
      }
    }
  }),
};
