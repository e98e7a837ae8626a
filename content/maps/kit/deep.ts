/*
 * Builds SVG pictures of kelp, coral, a shell, a boat and a lotus. Each builder gives `thing` a
 * callback that places its shapes relative to `x, y` and adds them to `d` as strings. What is
 * added later paints over what came before, so the order of the strings is the depth of the
 * picture. Coral and lotus pass their result on through `lit`.
 */
import { circle, ellipse, n, path } from '#content/art/svg';
import { line, lit, shadow, type Thing, thing } from './thing';

/** What grows and lies at the bottom of lakes and on their shores. */

/** Tall weed that stands in water long gone. */
export function kelp(leaves: readonly string[], seed = 1, size = 1): Thing {
  return thing(
    [150 * size, 250 * size + 12],
    [20 * size, 9 * size],
    (d, x, y, next) => {
      const s = size;
      d.add(shadow(d, x, y, 34 * s));
      // Painted from back to front: `i` also sets the place, so 3, 0, 4 and 1 stand at +11, -22,
      // +22 and -11, and 2 in the middle comes last, over the others.
      for (const i of [3, 0, 4, 1, 2]) {
        const [foot, tall, lean] = [x + (i - 2) * 11 * s, (130 + next() * 90) * s, (next() - 0.5) * 46 * s];
        const bend = (part: number) => foot + lean * part + Math.sin(part * 7 + i * 2) * 13 * s;
        const points = Array.from({ length: 9 }, (_, k) => [bend(k / 8), y - (tall * k) / 8] as const);
        // Half the width at each point: 6 and 13 in turn make the wavy rim, and 0 at the last
        // point lets both sides meet in a tip.
        const side = (way: 1 | -1) =>
          points.map(([px, py], k) => `${n(px + way * (k === 8 ? 0 : (k % 2 ? 13 : 6) * s))} ${n(py)}`);
        // One edge runs up and the other, reversed, runs back down; without `reverse()` the
        // outline would cross itself. The fill uses indexes 1 to 3 and the midrib 0, so `leaves`
        // needs four colours.
        d.add(
          path(`M${[...side(-1), ...side(1).reverse()].join('L')}z`, { fill: leaves[1 + (i % 3)], ...line(2.6) }),
          path(`M${points.map(([px, py]) => `${n(px)} ${n(py)}`).join('L')}`, {
            fill: 'none',
            stroke: leaves[0],
            'stroke-width': 2.4,
            opacity: 0.6,
          }),
        );
      }
    },
    seed,
  );
}

/** Branches of coral; they glow faintly. */
export function coral(colors: readonly string[], seed = 1, size = 1): Thing {
  const made = thing(
    [190 * size, 170 * size + 12],
    [40 * size, 15 * size],
    (d, x, y, next) => {
      const s = size;
      const branch = (bx: number, by: number, angle: number, length: number, width: number): string => {
        const [tx, ty] = [bx + Math.cos(angle) * length, by + Math.sin(angle) * length];
        const own = `M${n(bx)} ${n(by)}L${n(tx)} ${n(ty)}`;
        const stroke = (color: string, more: number) =>
          path(own, { stroke: color, 'stroke-width': width + more, 'stroke-linecap': 'round' });
        // Each step keeps 0.66 of the width until it falls below 8: 15 gives 9.9, then 6.5, which
        // ends in a round tip instead of three twigs. Both sides of the test scale with `s`, so
        // the size does not change how often a stem forks.
        const twigs =
          width < 8 * s
            ? circle(tx, ty, width * 0.62, { fill: colors[3] })
            : [-0.6, 0.05, 0.6]
                .map((turn) => branch(tx, ty, angle + turn + (next() - 0.5) * 0.3, length * 0.68, width * 0.66))
                .join('');
        // The dark outline goes under the twigs and the colour over them, which hides their
        // outlines where they join. Stems 15 and 17 wide take `colors[1]`, the thinner parts
        // `colors[2]`.
        return stroke('#2a2140', 6) + twigs + stroke(colors[width > 12 * s ? 1 : 2]!, 0);
      };
      d.add(
        shadow(d, x, y, 48 * s),
        branch(x - 14 * s, y, -2, 46 * s, 15 * s),
        branch(x + 14 * s, y, -1.15, 46 * s, 15 * s),
        branch(x, y, -1.57, 54 * s, 17 * s),
      );
    },
    seed,
  );
  return lit(made, colors[2]!, 170 * size, 40);
}

/** A shell as large as a table. */
export function shell(colors: readonly string[], seed = 1): Thing {
  return thing(
    [120, 96],
    [36, 13],
    (d, x, y) => {
      const ribs = [-0.8, -0.45, -0.1, 0.25, 0.6].map(
        (a) => `M${x} ${y - 4}Q${n(x + a * 36)} ${y - 30} ${n(x + a * 54)} ${y - 44}`,
      );
      d.add(
        shadow(d, x, y, 42),
        path(
          `M${x - 10} ${y}Q${x - 62} ${y - 20} ${x - 40} ${y - 48}Q${x - 20} ${y - 66} ${x} ${y - 56}Q${x + 20} ${y - 68} ${x + 42} ${y - 46}Q${x + 60} ${y - 18} ${x + 10} ${y}z`,
          {
            fill: d.radial(`0 ${colors[2]}, .6 ${colors[1]}, 1 ${colors[0]}`, 0.4, 0.3, 0.8),
            ...line(),
          },
        ),
        path(ribs.join(''), { fill: 'none', ...line(2.2), opacity: 0.55 }),
        ellipse(x, y - 4, 13, 8, { fill: colors[1], ...line(2.6) }),
      );
    },
    seed,
  );
}

/** A boat that has come to rest. */
export function boat(wood = ['#5a3424', '#8a5a38', '#b8824e'], seed = 1): Thing {
  return thing(
    [330, 262],
    [116, 26],
    (d, x, y) => {
      // The mast is stroked twice, 15 wide in ink and 8 wide in wood, which leaves a rim of 3.5 on
      // either side. It must come before the hull, whose upper edge hides its foot.
      d.add(
        shadow(d, x, y, 124),
        path(`M${x + 14} ${y - 44}L${x + 26} ${y - 176}`, line(15)),
        path(`M${x + 14} ${y - 44}L${x + 26} ${y - 176}`, { stroke: wood[2], 'stroke-width': 8 }),
        path(
          `M${x + 24} ${y - 168}Q${x + 92} ${y - 150} ${x + 84} ${y - 84}Q${x + 60} ${y - 104} ${x + 18} ${y - 92}z`,
          {
            fill: d.linear('0 #f4ecd8, 1 #b0a090', 20),
            ...line(3),
          },
        ),
        path(
          `M${x - 132} ${y - 62}Q${x} ${y - 30} ${x + 136} ${y - 74}Q${x + 112} ${y + 6} ${x + 40} ${y + 12}H${x - 56}Q${x - 112} ${y + 4} ${x - 132} ${y - 62}z`,
          {
            fill: d.linear(`0 ${wood[2]}, .5 ${wood[1]}, 1 ${wood[0]}`),
            ...line(3.6),
          },
        ),
        path(
          `M${x - 122} ${y - 38}Q${x} ${y - 8} ${x + 126} ${y - 48}M${x - 104} ${y - 14}Q${x} ${y + 8} ${x + 106} ${y - 22}`,
          {
            fill: 'none',
            ...line(2.4),
            opacity: 0.6,
          },
        ),
        ellipse(x - 40, y - 18, 17, 11, { fill: '#1a1230', ...line(2.6) }),
      );
    },
    seed,
  );
}

/** A lotus flower between its leaves, as wide as a cart. */
export function lotus(petals: readonly string[], leaves: readonly string[], seed = 1, size = 1): Thing {
  const made = thing(
    [210 * size, 150 * size + 12],
    [64 * size, 20 * size],
    (d, x, y, next) => {
      const s = size;
      const leaf = (dx: number, dy: number, r: number) =>
        ellipse(x + dx * s, y + dy * s, r * s, r * 0.42 * s, { fill: leaves[1], ...line(2.4) }) +
        ellipse(x + dx * s, y + (dy - 2) * s, r * 0.7 * s, r * 0.26 * s, { fill: leaves[2], opacity: 0.7 });
      // The angle counts from straight up, not from the x axis as in `coral`, so 0 is upright and
      // negative values lean left. At size 1 an upright petal of length 66 ends 30 + 59.4 above
      // `y`.
      const petal = (angle: number, length: number, color: string) => {
        const [tx, ty] = [x + Math.sin(angle) * length * s, y - 30 * s - Math.cos(angle) * length * 0.9 * s];
        // A vector across the petal; adding and subtracting it pushes the two control points apart
        // and gives the petal its belly.
        const [sx, sy] = [Math.cos(angle) * 17 * s, Math.sin(angle) * 17 * s];
        const [mx, my] = [(x + tx) / 2, (y - 24 * s + ty) / 2];
        return path(
          `M${n(x)} ${n(y - 18 * s)}Q${n(mx - sx * 1.5)} ${n(my - sy)} ${n(tx)} ${n(ty)}Q${n(mx + sx * 1.5)} ${n(my + sy)} ${n(x)} ${n(y - 18 * s)}z`,
          { fill: color, ...line(2.2) },
        );
      };
      const lean = (next() - 0.5) * 0.2;
      // The outer pairs come first, then the upright petal, then two short ones that overlap its
      // foot. They share one `lean`, so the flower tilts as a whole.
      d.add(
        shadow(d, x, y, 70 * s),
        leaf(-52, 2, 44),
        leaf(54, 6, 40),
        leaf(4, 12, 42),
        ...[-1.35, 1.35, -0.95, 0.95].map((angle) => petal(angle + lean, 56, petals[0]!)),
        ...[-0.55, 0.55].map((angle) => petal(angle + lean, 62, petals[1]!)),
        petal(lean, 66, petals[2]!),
        ...[-0.3, 0.3].map((angle) => petal(angle + lean, 44, petals[1]!)),
        circle(x, y - 34 * s, 7 * s, { fill: '#ffe07a', ...line(1.6) }),
      );
    },
    seed,
  );
  return lit(made, petals[2]!, 150 * size, 36);
}
