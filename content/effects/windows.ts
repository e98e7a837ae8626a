import { effect } from '#content/art/effect';
import { circle, type Drawing, dice, ellipse, g, path } from '#content/art/svg';

/** Comes quickly and goes slowly. */
const flare = (t: number) => (t < 0.25 ? t / 0.25 : (1 - t) / 0.75);

const star = (x: number, y: number, r: number, opacity: number): string => {
  const s = r * 0.16;
  return path(
    `M${x} ${y - r}L${x + s} ${y - s}L${x + r} ${y}L${x + s} ${y + s}L${x} ${y + r}L${x - s} ${y + s}L${x - r} ${y}L${x - s} ${y - s}z`,
    { fill: '#fff6d8', opacity },
  );
};

/** Sparks that fly apart from the middle of the picture. */
function sparks(d: Drawing, t: number, count: number, reach: readonly [number, number], seed: number): string {
  const next = dice(seed);
  return Array.from({ length: count }, () => {
    const angle = next() * Math.PI * 2;
    const way = (0.25 + 0.75 * next()) * (1 - (1 - t) ** 2);
    const size = 3 + 6 * next();
    const x = d.w / 2 + Math.cos(angle) * reach[0] * way;
    const y = d.h / 2 + Math.sin(angle) * reach[1] * way;
    return star(x, y, size * (1 - t * 0.6), flare(t));
  }).join('');
}

/** Frames of the windows: lights behind them, the tap on a tab, the band of gained items. */
export default {
  /** A gleam that runs apart over the gained items. */
  7038: effect([640, 245], 12, [500, 110], (d, t) => {
    const strength = flare(t);
    const reach = 60 + 185 * Math.sqrt(t);
    d.add(
      ellipse(250, 55, reach, 8 + 44 * strength, {
        fill: d.radial('0 #fff3c4 .85, .35 #ffd36a .4, 1 #ffb83a 0'),
        opacity: strength,
      }),
      ellipse(250, 55, reach, 2.5, { fill: d.radial('0 #fffbe8, .6 #fff0c0 .8, 1 #ffd36a 0'), opacity: strength }),
      sparks(d, t, 22, [235, 48], 7),
    );
  }),
  /** Round a tab that was tapped. */
  7069: effect([420, 272], 10, [240, 130], (d, t) => {
    const strength = flare(t);
    d.add(
      g(
        { opacity: strength * 0.8 },
        ellipse(120, 65, 60 + 55 * t, 26 + 30 * t, { fill: d.radial('0 #fff3c4 .7, .5 #ffcf5a .35, 1 #ffb83a 0') }),
      ),
      sparks(d, t, 12, [112, 58], 3),
    );
  }),
  /** Small lights that come and go on the ground of a window. */
  7122: effect([240, 170], 12, [240, 170], (d, t) => {
    const next = dice(11);
    for (let i = 0; i < 16; i++) {
      const [x, y, size, phase] = [12 + next() * 216, 12 + next() * 146, 2 + 4 * next(), next()];
      const strength = Math.max(0, Math.sin((t * (11 / 12) + phase) * Math.PI * 2)) * 0.55;
      if (strength < 0.02) continue;
      d.add(
        circle(x, y, size * 1.8, { fill: d.radial('0 #bcd4ff .5, 1 #6f9bff 0'), opacity: strength }),
        star(x, y, size, strength),
      );
    }
  }),
};
