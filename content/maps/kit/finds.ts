/*
 * Draws landmarks and desert plants as SVG, from a signpost to a well. The builders hand `thing` a
 * callback that adds strings to `d`, with later strings covering earlier ones. The upright things
 * are placed relative to the `x, y` of the callback, while the circle of power and the rails
 * measure from the corner of their own box and set `foot` and `flat` afterwards. Limbs such as
 * logs, ribs and trunks are stroked twice along one path, wide in ink and then narrower in colour,
 * so both strokes must keep the same path.
 */
import { blend } from '#content/art/moods';
import { circle, type Drawing, ellipse, g, n, path, rect } from '#content/art/svg';
import { STONE } from './nature';
import { line, lit, shadow, shape, type Thing, thing } from './thing';

/** What travellers come upon: signs, camps, bones, shrines, magic. */

const glow = (d: Drawing, x: number, y: number, r: number, color: string, strength = 0.6): string =>
  circle(x, y, r, { fill: d.radial(`0 ${color} ${strength}, .4 ${color} ${strength * 0.4}, 1 ${color} 0`) });

export function signpost(): Thing {
  return thing([130, 160], [10, 6], (d, x, y) => {
    // `way` mirrors the board around the post: with 1 the tip lies at `x + 46` and the blunt end
    // at `x - 34`, with -1 the other way round.
    const board = (cy: number, way: 1 | -1, fill: string) =>
      path(
        shape([
          [x - 34 * way, cy - 13],
          [x + 30 * way, cy - 13],
          [x + 46 * way, cy],
          [x + 30 * way, cy + 13],
          [x - 34 * way, cy + 13],
        ]),
        { fill, ...line() },
      ) + path(`M${x - 22 * way} ${cy}h${44 * way}`, { ...line(2.4), opacity: 0.5 });
    d.add(
      shadow(d, x, y, 22),
      rect(x - 6, y - 108, 12, 110, 3, { fill: d.linear('0 #b88450, 1 #6a4028', 0), ...line() }),
      board(y - 86, 1, '#d8a468'),
      board(y - 56, -1, '#c08a50'),
    );
  });
}

export function campfire(): Thing {
  const made = thing([200, 170], [30, 13], (d, x, y) => {
    const stones = Array.from({ length: 9 }, (_, i) => {
      const a = (i / 9) * 2 * Math.PI;
      return ellipse(x + Math.cos(a) * 33, y - 4 + Math.sin(a) * 13, 10, 7, {
        fill: STONE.grey[i % 2 ? 2 : 3],
        ...line(2.4),
      });
    });
    // The ring of stones is split so that the fire stands inside it. As y grows downwards, stones
    // 0 to 3 lie at the front and are added after the flames; 4 to 8 go round the back and are
    // added before the logs.
    d.add(
      glow(d, x, y - 26, 90, '#ffb04a', 0.8),
      ...stones.slice(4),
      path(`M${x - 24} ${y - 2}L${x + 20} ${y - 18}M${x + 24} ${y - 2}L${x - 20} ${y - 18}`, line(13)),
      path(`M${x - 24} ${y - 2}L${x + 20} ${y - 18}M${x + 24} ${y - 2}L${x - 20} ${y - 18}`, {
        stroke: '#8a5434',
        'stroke-width': 7,
        'stroke-linecap': 'round',
      }),
      path(
        `M${x - 22} ${y - 12}Q${x - 28} ${y - 46} ${x - 8} ${y - 54}Q${x - 6} ${y - 66} ${x + 4} ${y - 82}Q${x + 8} ${y - 58} ${x + 18} ${y - 50}Q${x + 28} ${y - 30} ${x + 22} ${y - 12}z`,
        { fill: '#ff6a1e' },
      ),
      path(`M${x - 13} ${y - 12}Q${x - 16} ${y - 36} ${x} ${y - 54}Q${x + 16} ${y - 36} ${x + 13} ${y - 12}z`, {
        fill: '#ffd04a',
      }),
      ...stones.slice(0, 4),
    );
  });
  return lit(made, '#ffb04a', 360, 30);
}

/** The ribs and skull of something large. */
export function bones(size = 1, seed = 1): Thing {
  return thing(
    [330 * size, 190 * size],
    [110 * size, 22 * size],
    (d, x, y, next) => {
      const s = size;
      const ivory = d.linear('0 #fffbea, 1 #c8b898');
      // Starts on the ground, bows to the left and hooks over to the right at height `h`. The ink
      // is 17 wide and the bone 10, so 3.5 of outline stays visible on each side, times `s`.
      const rib = (cx: number, h: number) => {
        const curve = `M${n(cx)} ${n(y)}Q${n(cx - 30 * s)} ${n(y - h * 0.8)} ${n(cx + 26 * s)} ${n(y - h)}`;
        return (
          path(curve, { fill: 'none', ...line(17 * s) }) +
          path(curve, { fill: 'none', stroke: '#f0e6cc', 'stroke-width': 10 * s, 'stroke-linecap': 'round' })
        );
      };
      const skull = x - 98 * s;
      // The ribs are highest around 1.5, between the second and the third: before the random part
      // of up to 8 they measure 74, 86, 86, 74 and 62. The spine follows them so that it covers
      // their feet.
      d.add(
        shadow(d, x, y, 112 * s),
        ...[0, 1, 2, 3, 4].map((i) => rib(x - 20 * s + i * 32 * s, (92 - Math.abs(i - 1.5) * 12 + next() * 8) * s)),
        path(`M${n(x - 40 * s)} ${n(y - 2)}Q${n(x + 60 * s)} ${n(y - 22 * s)} ${n(x + 142 * s)} ${n(y + 2)}`, {
          fill: 'none',
          ...line(17 * s),
        }),
        path(`M${n(x - 40 * s)} ${n(y - 2)}Q${n(x + 60 * s)} ${n(y - 22 * s)} ${n(x + 142 * s)} ${n(y + 2)}`, {
          fill: 'none',
          stroke: '#f0e6cc',
          'stroke-width': 10 * s,
          'stroke-linecap': 'round',
        }),
        path(
          `M${n(skull - 44 * s)} ${n(y + 2)}Q${n(skull - 52 * s)} ${n(y - 40 * s)} ${n(skull)} ${n(y - 58 * s)}Q${n(skull + 50 * s)} ${n(y - 50 * s)} ${n(skull + 44 * s)} ${n(y - 6)}Q${n(skull + 20 * s)} ${n(y + 8 * s)} ${n(skull - 44 * s)} ${n(y + 2)}z`,
          { fill: ivory, ...line(3.4) },
        ),
        path(
          `M${n(skull + 10 * s)} ${n(y - 52 * s)}q${n(30 * s)} ${n(-40 * s)} ${n(64 * s)} ${n(-34 * s)}q${n(-26 * s)} ${n(14 * s)} ${n(-34 * s)} ${n(46 * s)}z`,
          { fill: ivory, ...line() },
        ),
        ellipse(skull - 4 * s, y - 28 * s, 13 * s, 11 * s, { fill: '#3a2a40' }),
        path(`M${n(skull - 40 * s)} ${n(y - 4)}l6 -9l7 9l7 -9l7 9l7 -9l7 9`, { fill: 'none', ...line(2.4) }),
      );
    },
    seed,
  );
}

/** A circle of light on the ground; one walks over it. */
export function circleOfPower(color: string, size = 1): Thing {
  const [w, h] = [460 * size, 240 * size];
  const made = thing([w, h], undefined, (d) => {
    // The centre and radii come from the box. The glow reaches 1.12 and 1.14 times the radii, at
    // size 1 about 227 of 230 and 115 of 120, so larger factors would soon be cut by the edge.
    const [x, y, rx, ry] = [w / 2, h / 2, w * 0.44, h * 0.42];
    const ring = (part: number, width: number) =>
      ellipse(x, y, rx * part, ry * part, { fill: 'none', stroke: color, 'stroke-width': width });
    // Three corners a third of a turn apart make one triangle. Called with a quarter turn up and a
    // quarter turn down, it yields a six-pointed star that stays just inside the ring at 0.8.
    const star = (turn: number) =>
      shape(
        Array.from({ length: 3 }, (_, i) => {
          const a = turn + (i * 2 * Math.PI) / 3;
          return [x + Math.cos(a) * rx * 0.78, y + Math.sin(a) * ry * 0.78];
        }),
      );
    const marks = Array.from({ length: 18 }, (_, i) => {
      const a = (i * Math.PI) / 9;
      const [mx, my] = [x + Math.cos(a) * rx * 0.89, y + Math.sin(a) * ry * 0.89];
      return `M${n(mx - 6)} ${n(my)}l6 -5l6 5l-6 5zM${n(mx)} ${n(my - 8)}v3`;
    });
    d.add(
      ellipse(x, y, rx * 1.12, ry * 1.14, { fill: d.radial(`0 ${color} .45, .7 ${color} .22, 1 ${color} 0`) }),
      g({ opacity: 0.9 }, ring(1, 5), ring(0.93, 2), ring(0.8, 3.4), ring(0.3, 3)),
      path(star(-Math.PI / 2) + star(Math.PI / 2), { fill: 'none', stroke: color, 'stroke-width': 3.4 }),
      path(marks.join(''), { fill: 'none', stroke: blend(color, '#ffffff', 0.5), 'stroke-width': 2.4 }),
    );
  });
  // `foot` and `flat` have to come after the spread, or values from `lit` could replace them.
  return { ...lit(made, color, 300 * size), foot: [w / 2, h / 2], flat: true };
}

/** Rails for mine carts, from left to right; one walks over them. */
export function rails(length = 340): Thing {
  const made = thing([length, 70], undefined, (d) => {
    // A sleeper is 16 wide and starts every 34, so the gaps measure 18. A length of 340 holds ten,
    // with 8 free on the left and 10 on the right: pieces laid end to end keep the rhythm if their
    // length is a multiple of 34. Below 34 there are no sleepers.
    const sleepers = Array.from({ length: Math.floor(length / 34) }, (_, i) =>
      rect(8 + i * 34, 8, 16, 50, 3, { fill: '#7a4c30', ...line(2.4) }),
    );
    const rail = (y: number) => rect(0, y, length, 7, 2, { fill: d.linear('0 #d8d8e8, 1 #7a7894'), ...line(2.2) });
    d.add(...sleepers, rail(18), rail(42));
  });
  return { ...made, foot: [length / 2, 35], flat: true };
}

/** A cart full of ore. */
export function cart(ore: readonly string[] = ['#3ac8d8', '#c8fffa', '#ffd04a'], seed = 1): Thing {
  return thing(
    [190, 160],
    [58, 18],
    (d, x, y, next) => {
      const heap = Array.from({ length: 11 }, (_, i) => {
        // Pieces 0 to 5 form the lower row and 6 to 10 a second one, 14 higher, that starts again
        // from the left. The first `next()` lifts the piece and the second sets its size, from 11
        // to 16.
        const [cx, cy, r] = [x - 46 + (i % 6) * 18, y - 68 - (i > 5 ? 14 : 0) - next() * 6, 11 + next() * 5];
        return path(
          shape([
            [cx - r, cy + 4],
            [cx - r * 0.4, cy - r],
            [cx + r * 0.6, cy - r * 0.8],
            [cx + r, cy + 3],
            [cx, cy + r * 0.7],
          ]),
          { fill: ore[i % ore.length], ...line(2.4) },
        );
      });
      const wheel = (cx: number) =>
        circle(cx, y - 6, 15, { fill: '#4a4468', ...line() }) + circle(cx, y - 6, 6, { fill: '#b8b4d0', ...line(2) });
      // The heap comes before the body and the rim, which hide its lower part; the wheels come
      // last, over the bottom edge.
      d.add(
        shadow(d, x, y, 62),
        ...heap,
        path(`M${x - 64} ${y - 66}H${x + 64}L${x + 52} ${y - 14}H${x - 52}z`, {
          fill: d.linear('0 #b0784a, 1 #6a4028'),
          ...line(3.6),
        }),
        path(
          `M${x - 62} ${y - 50}H${x + 62}M${x - 58} ${y - 33}H${x + 58}M${x - 30} ${y - 64}L${x - 25} ${y - 15}M${x + 30} ${y - 64}L${x + 25} ${y - 15}`,
          { ...line(3), opacity: 0.6 },
        ),
        rect(x - 70, y - 72, 140, 11, 4, { fill: '#8a86a4', ...line() }),
        wheel(x - 32),
        wheel(x + 32),
      );
    },
    seed,
  );
}

/** A tall pointed stone with signs that shine. */
export function obelisk(stone: readonly string[], light: string, seed = 1): Thing {
  const made = thing(
    [190, 330],
    [36, 15],
    (d, x, y, next) => {
      // The cast does not check anything at run time: `stone` must hold four colours in this
      // order.
      const [deep, dark, bright, shine] = stone as [string, string, string, string];
      const top = y - 236;
      // Two faces make the stone look solid, the left one bright and the right one dark. They
      // share the points at the top, at `x + 6` and at `x + 8`; moving one of these in a single
      // face would open a gap or an overlap.
      d.add(
        glow(d, x, y - 130, 90, light, 0.4),
        shadow(d, x, y, 44),
        rect(x - 38, y - 14, 76, 20, 4, { fill: d.linear(`0 ${shine}, 1 ${deep}`, 0), ...line(3.4) }),
        path(
          shape([
            [x - 26, y - 12],
            [x - 17, top + 26],
            [x, top],
            [x + 6, top + 28],
            [x + 8, y - 12],
          ]),
          { fill: d.linear(`0 ${shine}, 1 ${bright}`), ...line(3.4) },
        ),
        path(
          shape([
            [x + 8, y - 12],
            [x + 6, top + 28],
            [x, top],
            [x + 17, top + 26],
            [x + 26, y - 12],
          ]),
          { fill: d.linear(`0 ${dark}, 1 ${deep}`), ...line(3.4) },
        ),
      );
      for (let i = 0; i < 5; i++) {
        const cy = top + 62 + i * 29;
        // Picks one of four signs, so `next()` must stay below 1: 0.5 gives index 2. The same sign
        // may come twice. Each is drawn around its own origin and moved by the group below. The
        // round one ends its arc 0.1 beside the start, because SVG leaves out an arc whose two
        // ends coincide.
        const sign = ['M-7 0h14M0 -7v14', 'M-6 6l6 -12l6 12z', 'M-6 -6h12v12', 'M0 -7a7 7 0 1 0 .1 0z'][
          Math.floor(next() * 4)
        ]!;
        d.add(
          g(
            { transform: `translate(${x - 7} ${cy})` },
            path(sign, { fill: 'none', stroke: light, 'stroke-width': 3.4, 'stroke-linecap': 'round' }),
          ),
        );
      }
    },
    seed,
  );
  return lit(made, light, 240, 110);
}

export function cactus(seed = 1, size = 1): Thing {
  return thing(
    [150 * size, 210 * size],
    [18 * size, 9 * size],
    (d, x, y, next) => {
      const s = size;
      const green = d.linear('0 #a0d868, .4 #5aa84a, 1 #2a6a44', 0);
      // Goes sideways from the middle of the trunk and then up. The trunk is added after the arms
      // and covers this start, so no seam shows.
      const arm = (way: 1 | -1, at: number, up: number) => `M${n(x)} ${n(y - at * s)}h${n(32 * way * s)}v${n(-up * s)}`;
      const arms = arm(1, 62, 46 + next() * 14) + arm(-1, 86, 34 + next() * 20);
      d.add(
        shadow(d, x, y, 34 * s),
        path(arms, { fill: 'none', ...line(29 * s) }),
        path(arms, {
          fill: 'none',
          stroke: '#5aa84a',
          'stroke-width': 22 * s,
          'stroke-linecap': 'round',
          'stroke-linejoin': 'round',
        }),
        rect(x - 17 * s, y - 146 * s, 34 * s, 150 * s, 17 * s, { fill: green, ...line() }),
        path([-7, 1, 9].map((dx) => `M${n(x + dx * s)} ${n(y - 132 * s)}V${n(y - 8)}`).join(''), {
          stroke: '#2a6a44',
          'stroke-width': 2,
          opacity: 0.7,
        }),
        circle(x - 2 * s, y - 148 * s, 8 * s, { fill: '#ff7ab0', ...line(2.2) }),
      );
    },
    seed,
  );
}

export function palm(seed = 1): Thing {
  return thing(
    [300, 330],
    [18, 9],
    (d, x, y, next) => {
      const [tx, ty] = [x + 30, y - 200];
      const trunk = `M${x} ${y}Q${x - 14} ${y - 110} ${tx} ${ty}`;
      // The height is flattened to 0.72 and the tip hangs 26 lower: at length 100 a frond pointing
      // straight up ends only 46 above the crown, a level one 26 below it. The control points sit
      // around a spot 34 above the higher end, which bends the frond into an arch.
      const leaf = (angle: number, length: number, fill: string) => {
        const [ex, ey] = [tx + Math.cos(angle) * length, ty + Math.sin(angle) * length * 0.72 + 26];
        const [mx, my] = [(tx + ex) / 2, Math.min(ty, ey) - 34];
        return path(
          `M${n(tx)} ${n(ty)}Q${n(mx)} ${n(my - 18)} ${n(ex)} ${n(ey)}Q${n(mx)} ${n(my + 26)} ${n(tx)} ${n(ty)}z`,
          { fill, ...line(2.8) },
        );
      };
      // The angles sweep from just under the left horizon over the top to just under the right
      // one: frond 0 starts at 171 degrees, 4 at 270, which is straight up, and 8 at 369, plus up
      // to 0.1 radians.
      const fronds = Array.from({ length: 9 }, (_, i) =>
        leaf(
          Math.PI * (0.95 + (i / 8) * 1.1) + next() * 0.1,
          92 + next() * 22,
          ['#2f8d54', '#4fae58', '#86d068'][i % 3]!,
        ),
      );
      // The third stroke has the full width of the wood but is dashed, 3 on and 13 off, which
      // leaves dark rings up the trunk. The two nuts come last and cover the point where the
      // fronds meet.
      d.add(
        shadow(d, x, y, 62),
        path(trunk, { fill: 'none', ...line(24) }),
        path(trunk, { fill: 'none', stroke: '#b08050', 'stroke-width': 17, 'stroke-linecap': 'round' }),
        path(trunk, { fill: 'none', stroke: '#6a4428', 'stroke-width': 17, 'stroke-dasharray': '3 13' }),
        ...fronds,
        circle(tx - 8, ty + 10, 9, { fill: '#8a5434', ...line(2.6) }),
        circle(tx + 9, ty + 12, 9, { fill: '#a0663c', ...line(2.6) }),
      );
    },
    seed,
  );
}

/** The seat of whoever rules here. */
export function throne(color: string, light: string): Thing {
  const made = thing([260, 390], [74, 30], (d, x, y) => {
    const stone = d.linear(`0 ${STONE.black[3]}, .5 ${STONE.black[2]}, 1 ${STONE.black[0]}`, 30);
    // The back goes first, then the cushion and the block of the seat, whose top edge overlaps the
    // cushion by 2. The arms follow, each with a ball centred on it at 67 from the middle.
    d.add(
      glow(d, x, y - 200, 120, light, 0.5),
      shadow(d, x, y, 92),
      rect(x - 92, y - 18, 184, 28, 5, { fill: stone, ...line(3.6) }),
      path(
        `M${x - 62} ${y - 16}V${y - 210}L${x - 82} ${y - 262}L${x - 44} ${y - 236}L${x} ${y - 292}L${x + 44} ${y - 236}L${x + 82} ${y - 262}L${x + 62} ${y - 210}V${y - 16}z`,
        { fill: stone, ...line(4) },
      ),
      path(`M${x - 42} ${y - 70}V${y - 196}Q${x} ${y - 240} ${x + 42} ${y - 196}V${y - 70}z`, {
        fill: d.linear(`0 ${blend(color, '#ffffff', 0.25)}, 1 ${blend(color, '#100818', 0.45)}`),
        ...line(3.2),
      }),
      path(`M${x} ${y - 262}l12 16l-12 16l-12 -16z`, { fill: light, ...line(2.8) }),
      rect(x - 54, y - 78, 108, 26, 6, { fill: color, ...line(3.2) }),
      rect(x - 60, y - 54, 120, 38, 3, { fill: stone, ...line(3.2) }),
      rect(x - 80, y - 104, 26, 92, 6, { fill: stone, ...line(3.4) }),
      rect(x + 54, y - 104, 26, 92, 6, { fill: stone, ...line(3.4) }),
      circle(x - 67, y - 108, 13, { fill: light, ...line() }),
      circle(x + 67, y - 108, 13, { fill: light, ...line() }),
    );
  });
  return lit(made, light, 300, 160);
}

export function well(roof: string): Thing {
  return thing([180, 230], [52, 24], (d, x, y) => {
    const wall = d.linear(`0 ${STONE.grey[3]}, .5 ${STONE.grey[2]}, 1 ${STONE.grey[0]}`, 0);
    // The arc at the foot of the wall and the rim share the radii 50 and 20, so the rim closes the
    // open top exactly; change them together. The roof has to follow the posts and the rope, since
    // it starts at `y - 122` and hides their ends at `y - 132` and `y - 126`. The bucket overlaps
    // the rope by 4.
    d.add(
      shadow(d, x, y, 58),
      path(`M${x - 50} ${y - 38}v30a50 20 0 0 0 100 0v-30z`, { fill: wall, ...line(3.4) }),
      path(`M${x - 49} ${y - 16}a50 20 0 0 0 98 0M${x - 20} ${y - 20}v18M${x + 18} ${y - 20}v18M${x - 2} ${y - 2}v14`, {
        fill: 'none',
        ...line(2),
        opacity: 0.5,
      }),
      ellipse(x, y - 38, 50, 20, { fill: STONE.grey[3], ...line(3.4) }),
      ellipse(x, y - 37, 37, 13, { fill: '#2a4a7a', ...line() }),
      rect(x - 47, y - 132, 9, 96, 2, { fill: '#a06c40', ...line(2.8) }),
      rect(x + 38, y - 132, 9, 96, 2, { fill: '#7a4c2c', ...line(2.8) }),
      path(`M${x} ${y - 126}v56`, line(3)),
      rect(x - 10, y - 74, 20, 18, 3, { fill: '#c08a54', ...line(2.6) }),
      path(`M${x - 66} ${y - 122}L${x - 18} ${y - 176}H${x + 18}L${x + 66} ${y - 122}z`, {
        fill: d.linear(`0 ${blend(roof, '#ffffff', 0.3)}, 1 ${roof}`),
        ...line(3.6),
      }),
      path(`M${x - 50} ${y - 140}h100M${x - 34} ${y - 158}h68`, { ...line(2.2), opacity: 0.5 }),
    );
  });
}
