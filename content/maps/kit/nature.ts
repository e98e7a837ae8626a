/*
 * Draws trees, stones and other growing things as SVG from a list of tones and a seed. Each
 * exported function gives `thing` a picture size, a second pair that is left undefined for what
 * one walks over, and a callback that paints around the point x, y. Heights are subtracted from y
 * because SVG counts downwards, and what is added later covers what was added before. Variation
 * comes from `next`, so an extra call in the middle of a callback shifts all the random values
 * after it and changes how existing seeds look. The glowing things also go through `lit` before
 * they are returned.
 */
import { circle, ellipse, g, n, path, rect } from '#content/art/svg';
import { bulges, clump, INK, line, lit, shadow, shape, type Thing, thing } from './thing';

/** Trees, stones and what else grows. Colours run from deep to shining. */

export const LEAVES = {
  green: ['#1f6a3c', '#2f8d44', '#55b34c', '#9ddc62'],
  moss: ['#17584a', '#237a5a', '#3fa068', '#86d28a'],
  autumn: ['#a0421e', '#d0662a', '#f0953c', '#ffd070'],
  blossom: ['#b8447c', '#e06ca0', '#f89cc4', '#ffd8ea'],
  violet: ['#3a2068', '#5a349a', '#8058c8', '#c8a0ff'],
  snow: ['#9ab8e0', '#c4dcf4', '#e8f4ff', '#ffffff'],
} as const;

/**
 * The type doesn't fix a length, but `pine` reads four tones, from deep at index 0 to shining at
 * index 3. A shorter list would write "undefined" into the picture as a colour.
 */
export type Leaves = readonly string[];

const BARK = ['#4a2c20', '#7a4c30', '#a8744a'] as const;

/** A broad tree. */
export function tree(leaves: Leaves = LEAVES.green, seed = 1, size = 1): Thing {
  // The picture must hold the crown at its widest: to the right 64 + 68 + 11 of chance = 143, to
  // the left 62 + 66 + 11 = 139, together 282 of the 300 pixels at size 1.
  return thing(
    [300 * size, 372 * size],
    [26 * size, 12 * size],
    (d, x, y, next) => {
      const s = size;
      // Half the trunk's width and its height. The outline multiplies w by 1.9 at the roots, 0.9
      // halfway up and 0.7 at the top.
      const [w, h] = [15 * s, 130 * s];
      const roots = `M${n(x - w * 1.9)} ${n(y + 4)}Q${n(x - w)} ${n(y - 8)} ${n(x - w * 0.9)} ${n(y - h * 0.5)}L${n(x - w * 0.7)} ${n(y - h)}H${n(x + w * 0.7)}L${n(x + w * 0.9)} ${n(y - h * 0.5)}Q${n(x + w)} ${n(y - 8)} ${n(x + w * 1.9)} ${n(y + 4)}Q${n(x)} ${n(y + 13 * s)} ${n(x - w * 1.9)} ${n(y + 4)}z`;
      // Each row holds the offset sideways, the height above the ground and the two radii. The
      // lowest middle clump reaches down to about 138 - 46 = 92, below the trunk's top at 130, so
      // the crown hides where the trunk ends.
      const spots = [
        [0, 205, 92, 68],
        [-62, 158, 66, 48],
        [64, 162, 68, 50],
        [6, 138, 78, 46],
        [-22, 238, 62, 44],
      ] as const;
      d.add(
        shadow(d, x, y, 92 * s),
        path(roots, { fill: d.linear(`0 ${BARK[2]}, .5 ${BARK[1]}, 1 ${BARK[0]}`, 0), ...line() }),
        path(`M${n(x - 4)} ${n(y - 12)}v${n(-h * 0.4)}M${n(x + 6)} ${n(y - 24)}v${n(-h * 0.3)}`, {
          ...line(2),
          opacity: 0.5,
        }),
        ...spots.map(([dx, dy, rx, ry]) =>
          clump(
            d,
            next,
            x + (dx + (next() - 0.5) * 22) * s,
            y - (dy + (next() - 0.5) * 14) * s,
            rx * s,
            ry * s,
            leaves,
          ),
        ),
      );
    },
    seed,
  );
}

/** A pointed tree; with a second set of tones it carries snow. */
export function pine(leaves: Leaves = LEAVES.moss, snow: Leaves | null = null, seed = 1, size = 1): Thing {
  return thing(
    [210 * size, 392 * size],
    [20 * size, 10 * size],
    (d, x, y, next) => {
      const s = size;
      d.add(
        shadow(d, x, y, 70 * s),
        rect(x - 10 * s, y - 60 * s, 20 * s, 64 * s, 4, { fill: d.linear(`0 ${BARK[2]}, 1 ${BARK[0]}`, 0), ...line() }),
      );
      // Floors are painted from the ground up, so each one overlaps the tip of the floor below.
      // There must be at least two, since `part` divides by `floors - 1`, and fewer than eight, or
      // `teeth` falls to zero.
      const floors = 5;
      for (let i = 0; i < floors; i++) {
        const part = i / (floors - 1);
        // The hem's height, half its width and the height of the floor. At size 1 the lowest floor
        // has its hem 34 above the ground and is 92 to each side; the fifth has its hem at 258, is
        // 32 to each side and ends at 258 + 84 = 342, within the picture's 392.
        const [low, half, high] = [y - (34 + i * 56) * s, (92 - i * 15) * s, (108 - i * 6) * s];
        const teeth = 7 - i;
        // The hem runs from right to left because the outline comes down the right side first.
        // With the last k, tx is exactly x - half, where the left side starts to climb back to the
        // tip.
        const hem = Array.from({ length: teeth }, (_, k) => {
          const tx = x + half - ((k + 1) / teeth) * 2 * half;
          const step = (2 * half) / teeth;
          return `Q${n(tx + step * 0.6)} ${n(low + (18 + next() * 8) * s)} ${n(tx)} ${n(low + next() * 6)}`;
        }).join('');
        const body = `M${n(x)} ${n(low - high)}Q${n(x + half * 0.4)} ${n(low - high * 0.35)} ${n(x + half)} ${n(low)}${hem}Q${n(x - half * 0.4)} ${n(low - high * 0.35)} ${n(x)} ${n(low - high)}z`;
        // The cast only satisfies the type checker; nothing tests the length when the code runs.
        const [deep, middle, light, shine] = leaves as [string, string, string, string];
        // The lit left side reaches 20 pixels below the hem, so it is clipped to the floor's own
        // outline.
        const inside = d.clip(path(body));
        // `part` is 0, .25, .5, .75 and 1, so the two highest floors start from the light tone and
        // the others from the middle one.
        d.add(
          path(body, { fill: d.linear(`0 ${part > 0.7 ? light : middle}, 1 ${deep}`), ...line() }),
          g(
            { 'clip-path': inside },
            path(
              `M${n(x - half)} ${n(low)}Q${n(x - half * 0.2)} ${n(low - high * 0.4)} ${n(x)} ${n(low - high)}L${n(x - half * 0.1)} ${n(low + 20)}z`,
              {
                fill: light,
                opacity: 0.55,
              },
            ),
            path(
              `M${n(x - half * 0.7)} ${n(low - 2)}q${n(half * 0.4)} ${n(-high * 0.2)} ${n(half * 0.6)} ${n(-high * 0.6)}`,
              {
                fill: 'none',
                stroke: shine,
                'stroke-width': 3 * s,
                opacity: 0.6,
              },
            ),
          ),
        );
        if (snow) {
          // The cap starts 3 pixels above the floor's tip to cover its outline. Its lower edge
          // runs from 0.8 of the half width on the right through four drooping curves that add up
          // to -1.58, so it ends at -0.78 on the left and leaves the green hem showing.
          const cap = `M${n(x)} ${n(low - high - 3)}Q${n(x + half * 0.42)} ${n(low - high * 0.36)} ${n(x + half * 0.8)} ${n(low - 16 * s)}q${n(-half * 0.2)} ${n(14 * s)} ${n(-half * 0.36)} ${n(-6 * s)}q${n(-half * 0.14)} ${n(18 * s)} ${n(-half * 0.36)} 0q${n(-half * 0.2)} ${n(16 * s)} ${n(-half * 0.4)} ${n(-2 * s)}q${n(-half * 0.2)} ${n(14 * s)} ${n(-half * 0.46)} ${n(6 * s)}Q${n(x - half * 0.4)} ${n(low - high * 0.4)} ${n(x)} ${n(low - high - 3)}z`;
          d.add(path(cap, { fill: d.linear(`0 ${snow[3]}, .6 ${snow[2]}, 1 ${snow[1]}`, 60), ...line(2.4) }));
        }
      }
    },
    seed,
  );
}

/** A tree without leaves. */
export function deadTree(color: readonly string[] = BARK, seed = 1): Thing {
  return thing(
    [330, 340],
    [18, 9],
    (d, x, y, next) => {
      // Draws one branch and, through itself, the two that grow from its end. Only the shrinking
      // width ends this: 24, 13.4, 7.5, 4.2, and below 5 nothing more grows, which makes 1 + 2 + 4
      // + 8 = 15 branches. A factor of 1 or more instead of 0.56 would never stop.
      const branch = (bx: number, by: number, angle: number, length: number, width: number): string => {
        const [tx, ty] = [bx + Math.cos(angle) * length, by + Math.sin(angle) * length];
        const own = `M${n(bx)} ${n(by)}Q${n(bx + Math.cos(angle) * length * 0.5 + (next() - 0.5) * 14)} ${n(by + Math.sin(angle) * length * 0.5)} ${n(tx)} ${n(ty)}`;
        // Inside this helper `color` is a single tone and hides the list of the same name outside.
        const stroke = (color: string, more: number) =>
          path(own, { fill: 'none', stroke: color, 'stroke-width': width + more, 'stroke-linecap': 'round' });
        const twigs =
          width < 5
            ? ''
            : [-0.55, 0.5]
                .map((turn) =>
                  branch(tx, ty, angle + turn + (next() - 0.5) * 0.4, length * (0.6 + next() * 0.2), width * 0.56),
                )
                .join('');
        // The order makes the joints: the wider ink goes down first as an outline, then the twigs,
        // then this branch's own colour, which covers the twigs' ink where they start.
        return stroke(INK, 5) + twigs + stroke(color[1]!, 0);
      };
      // An angle of -π/2 points straight up, and 0.08 more leans the trunk a little to the right.
      // The ellipse comes last to hide the trunk's round end on the ground.
      d.add(
        shadow(d, x, y, 46),
        branch(x, y, -Math.PI / 2 + 0.08, 92, 24),
        ellipse(x, y + 2, 22, 8, { fill: color[1], ...line() }),
      );
    },
    seed,
  );
}

export const STONE = {
  grey: ['#4a4664', '#716e8c', '#9d9bb4', '#cfcfe0'],
  brown: ['#5a3c34', '#86604c', '#b48a68', '#e0bc90'],
  blue: ['#3c5c90', '#6a94c8', '#a4cdec', '#e8f8ff'],
  black: ['#1c1430', '#342850', '#544478', '#8a78b4'],
  red: ['#3c1a20', '#6a3030', '#94493c', '#d07a50'],
} as const;

/** A boulder of flat faces; `top` lies on it: moss or snow. */
export function boulder(stone: readonly string[] = STONE.grey, size = 1, seed = 1, top: Leaves | null = null): Thing {
  return thing(
    [190 * size, 160 * size + 12],
    [56 * size, 20 * size],
    (d, x, y, next) => {
      const s = size;
      const j = () => (next() - 0.5) * 16 * s;
      // The corners run round the outline from the left foot over the top to the right foot and
      // back along the front. The two feet get no chance in their position, so the base keeps its
      // width for every seed.
      const [a, b, c, e, f, h] = [
        [x - 62 * s, y + 2],
        [x - 50 * s + j(), y - 52 * s + j()],
        [x - 6 * s + j(), y - 92 * s + j()],
        [x + 42 * s + j(), y - 66 * s + j()],
        [x + 62 * s, y - 2],
        [x + 8 * s + j(), y + 14 * s],
      ] as const;
      // The three faces share this corner. It is worked out once, as a separate throw for each
      // face would tear gaps between them.
      const middle = [x - 2 * s + j(), y - 40 * s + j()] as const;
      const [deep, dark, light, shine] = stone as [string, string, string, string];
      // The faces cover the inner half of the first outline, so the outline is drawn again over
      // them. The deep face is partly transparent and lets the dark fill below show through.
      d.add(
        shadow(d, x, y + 4, 66 * s),
        path(shape([a, b, c, e, f, h]), { fill: dark, ...line(3.4) }),
        path(shape([b, c, e, middle]), { fill: shine }),
        path(shape([a, b, middle, h]), { fill: light }),
        path(shape([e, f, h, middle]), { fill: deep, opacity: 0.75 }),
        path(shape([a, b, c, e, f, h]), { fill: 'none', ...line(3.4) }),
        path(`M${n(middle[0])} ${n(middle[1])}l${n(12 * s)} ${n(18 * s)}l${n(-6 * s)} ${n(12 * s)}`, {
          fill: 'none',
          ...line(2),
          opacity: 0.6,
        }),
      );
      // This comes after the stone has used its random values, so a seed gives the same stone with
      // or without a cover.
      if (top) d.add(clump(d, next, x - 2 * s, y - 76 * s, 46 * s, 17 * s, top));
    },
    seed,
  );
}

/** Crystals that grow from the ground. */
export function crystals(light: string, middle: string, deep: string, seed = 1, size = 1): Thing {
  const made = thing(
    [200 * size, 220 * size + 12],
    [44 * size, 16 * size],
    (d, x, y, next) => {
      const s = size;
      d.add(
        ellipse(x, y - 40 * s, 92 * s, 78 * s, { fill: d.radial(`0 ${light} .5, 1 ${light} 0`) }),
        shadow(d, x, y, 48 * s),
      );
      // The outer crystals come first and the almost upright one last. Heights grow with i, from
      // 62 to 78 for the first up to 134 to 150 for the fifth at size 1, so the tallest stands in
      // front.
      const all = [-0.62, 0.58, -0.3, 0.3, 0.02].map((lean, i) => ({
        lean: lean + (next() - 0.5) * 0.12,
        tall: (62 + i * 18 + next() * 16) * s,
      }));
      for (const { lean, tall } of all) {
        const [bx, w] = [x + lean * 46 * s, 13 * s + tall * 0.05];
        // The tip leans further out than the foot, and the shoulders sit 22 below it, drawn back a
        // little. With a lean of -0.6 and a height of 70 at size 1, the foot is at x - 27.6, the
        // tip at x - 57 and the shoulders around x - 47.4.
        const [tx, ty] = [bx + lean * tall * 0.7, y - tall];
        const [sx, sy] = [tx - lean * 16 * s, ty + 22 * s];
        d.add(
          path(
            shape([
              [bx - w, y],
              [sx - w, sy],
              [tx, ty],
              [sx + w, sy + 4],
              [bx + w, y + 4],
            ]),
            {
              fill: d.linear(`0 ${light}, .5 ${middle}, 1 ${deep}`, 60),
              ...line(),
            },
          ),
          path(
            shape([
              [bx - w + 2, y - 2],
              [sx - w + 2, sy],
              [tx, ty + 3],
              [sx - w * 0.1, sy + 6],
              [bx - w * 0.2, y],
            ]),
            { fill: '#fff', opacity: 0.45 },
          ),
        );
      }
    },
    seed,
  );
  return lit(made, middle, 250 * size, 50);
}

/** A mushroom as high as a house; it glows. */
export function mushroom(cap: readonly string[], seed = 1, size = 1): Thing {
  const made = thing(
    [220 * size, 272 * size + 12],
    [20 * size, 10 * size],
    (d, x, y, next) => {
      const s = size;
      // The line that cap, glow and dots are placed by. The stem ends 18 below it and the cap's
      // rim sags to about 38 below it in the middle, so the cap, painted later, hides the stem's
      // end.
      const top = y - 150 * s;
      d.add(
        ellipse(x, top, 108 * s, 86 * s, { fill: d.radial(`0 ${cap[3]} .5, 1 ${cap[3]} 0`) }),
        shadow(d, x, y, 52 * s),
        path(
          `M${n(x - 20 * s)} ${n(y + 4)}Q${n(x - 8 * s)} ${n(y - 70 * s)} ${n(x - 14 * s)} ${n(top + 18 * s)}H${n(x + 16 * s)}Q${n(x + 12 * s)} ${n(y - 70 * s)} ${n(x + 24 * s)} ${n(y + 4)}Q${n(x)} ${n(y + 12 * s)} ${n(x - 20 * s)} ${n(y + 4)}z`,
          {
            fill: d.linear('0 #fff6e0, .6 #e4cdb8, 1 #a888a0', 0),
            ...line(),
          },
        ),
        path(
          `M${n(x - 86 * s)} ${n(top + 24 * s)}Q${n(x - 76 * s)} ${n(top - 62 * s)} ${n(x)} ${n(top - 66 * s)}Q${n(x + 78 * s)} ${n(top - 60 * s)} ${n(x + 86 * s)} ${n(top + 24 * s)}Q${n(x)} ${n(top + 52 * s)} ${n(x - 86 * s)} ${n(top + 24 * s)}z`,
          {
            fill: d.linear(`0 ${cap[2]}, .55 ${cap[1]}, 1 ${cap[0]}`),
            ...line(),
          },
        ),
      );
      for (let i = 0; i < 7; i++) {
        // Nothing clips the dots to the cap; these ranges alone hold their middles within 65 of
        // the centre, against 86 for the rim.
        const [px, py] = [x + (next() - 0.5) * 130 * s, top - 34 * s + next() * 50 * s];
        d.add(ellipse(px, py, (6 + next() * 10) * s, (4 + next() * 6) * s, { fill: cap[3], opacity: 0.9 }));
      }
    },
    seed,
  );
  return lit(made, cap[2]!, 260 * size, 110 * size);
}

/** A bush. */
export function bush(leaves: Leaves = LEAVES.green, seed = 1, size = 1, berries = ''): Thing {
  return thing(
    [140 * size, 116 * size + 12],
    [34 * size, 12 * size],
    (d, x, y, next) => {
      const s = size;
      d.add(
        shadow(d, x, y, 44 * s),
        clump(d, next, x - 16 * s, y - 26 * s, 34 * s, 26 * s, leaves),
        clump(d, next, x + 14 * s, y - 22 * s, 34 * s, 24 * s, leaves),
      );
      // An empty string means no berries. The leaves are already drawn, so berries don't change
      // the bush of a given seed.
      if (!berries) return;
      for (let i = 0; i < 9; i++)
        d.add(
          circle(x + (next() - 0.5) * 76 * s, y - 8 * s - next() * 34 * s, 4.4 * s, { fill: berries, ...line(1.6) }),
        );
    },
    seed,
  );
}

/** Grass that one walks over, with or without flowers. */
export function grass(blades: readonly string[], flower = '', seed = 1): Thing {
  return thing(
    [64, 44],
    undefined,
    (d, x, y, next) => {
      for (let i = 0; i < 9; i++) {
        // i - 4 runs from -4 to 4 and fans the blades out from the middle. The outermost tip lies
        // at most 17.6 + 10.4 + 3 = 31 to the side, so the tuft fits the 64 pixels.
        const bx = x + (i - 4) * 4.4;
        const [tx, ty] = [bx + (i - 4) * 2.6 + (next() - 0.5) * 6, y - 12 - next() * 14];
        d.add(
          path(
            `M${n(bx - 2.4)} ${n(y)}Q${n(bx)} ${n((y + ty) / 2)} ${n(tx)} ${n(ty)}Q${n(bx + 3)} ${n((y + ty) / 2)} ${n(bx + 2.4)} ${n(y)}z`,
            { fill: blades[i % 3], stroke: blades[0], 'stroke-width': 0.8 },
          ),
        );
      }
      if (!flower) return;
      for (const [dx, dy] of [
        [-13, 18],
        [10, 23],
        [0, 12],
      ] as const) {
        // 1.257 is a fifth of a full turn in radians, so another number of petals needs another
        // angle to close the ring.
        const petals = Array.from({ length: 5 }, (_, k) =>
          circle(x + dx + Math.cos(k * 1.257) * 4, y - dy + Math.sin(k * 1.257) * 3.4, 3.4, {
            fill: flower,
            stroke: INK,
            'stroke-width': 0.7,
          }),
        );
        d.add(...petals, circle(x + dx, y - dy, 2.4, { fill: '#ffe27a' }));
      }
    },
    seed,
  );
}

/** Small stones that one walks over. */
export function pebbles(stone: readonly string[] = STONE.grey, seed = 1): Thing {
  return thing(
    [80, 40],
    undefined,
    (d, x, y, next) => {
      for (let i = 0; i < 5; i++) {
        const [px, py, r] = [x + (next() - 0.5) * 56, y - next() * 16, 4 + next() * 7];
        // Each pebble brings its own shadow, stone and highlight in that order, so a later pebble
        // can lie over an earlier one.
        d.add(
          ellipse(px + 2, py + 2, r * 1.1, r * 0.6, { fill: '#1a1240', opacity: 0.25 }),
          path(bulges(next, px, py - r * 0.3, r, r * 0.66, 6), { fill: stone[2], ...line(1.6) }),
          ellipse(px - r * 0.3, py - r * 0.6, r * 0.42, r * 0.22, { fill: stone[3] }),
        );
      }
    },
    seed,
  );
}
