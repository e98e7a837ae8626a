/*
 * Builds SVG pictures of ruins and old machinery as `Thing` values for maps. Builders hand `thing`
 * a canvas size, a second pair of measures and a callback that draws around the point `x`, `y`,
 * with a `seed` where chance plays a part. The callback adds SVG strings in painting order, so
 * whatever is added later covers what came before. Blade, rod and candles then pass through `lit`,
 * while `burning` takes a finished picture and lays flames over it.
 */
import { blend } from '#content/art/moods';
import { circle, type Drawing, ellipse, n, path, rect } from '#content/art/svg';
import { STONE } from './nature';
import { line, lit, shadow, shape, type Thing, thing } from './thing';

/** What war, fire and time have left, and the machines that still run. */

const glow = (d: Drawing, x: number, y: number, r: number, color: string, strength = 0.6): string =>
  circle(x, y, r, { fill: d.radial(`0 ${color} ${strength}, .4 ${color} ${strength * 0.4}, 1 ${color} 0`) });

/** Flames around a point; `h` is their height. */
function flames(d: Drawing, x: number, y: number, w: number, h: number, colors: readonly string[]): string {
  // Four curves run from the left foot over the tip to the right foot. `wide` is half the width at
  // the ground, and the tip stands a tenth of `wide` right of the middle, which keeps the tongue
  // from looking symmetrical.
  const tongue = (dx: number, wide: number, tall: number, fill: string) =>
    path(
      `M${n(x + dx - wide)} ${n(y)}Q${n(x + dx - wide * 1.2)} ${n(y - tall * 0.45)} ${n(x + dx - wide * 0.3)} ${n(y - tall * 0.7)}Q${n(x + dx - wide * 0.2)} ${n(y - tall * 0.5)} ${n(x + dx + wide * 0.1)} ${n(y - tall)}Q${n(x + dx + wide * 0.4)} ${n(y - tall * 0.6)} ${n(x + dx + wide * 0.7)} ${n(y - tall * 0.7)}Q${n(x + dx + wide * 1.2)} ${n(y - tall * 0.4)} ${n(x + dx + wide)} ${n(y)}z`,
      { fill },
    );
  // Painted from the outside in: glow, three outer tongues, two middle ones, then the core.
  // Smaller tongues must come later or the outer ones would hide them, and `colors` needs three
  // entries in that order.
  return (
    glow(d, x, y - h * 0.4, w * 2.2, colors[1]!, 0.7) +
    tongue(-w * 0.5, w * 0.5, h * 0.76, colors[0]!) +
    tongue(w * 0.5, w * 0.52, h * 0.84, colors[0]!) +
    tongue(0, w * 0.7, h, colors[0]!) +
    tongue(-w * 0.3, w * 0.36, h * 0.55, colors[1]!) +
    tongue(w * 0.35, w * 0.34, h * 0.6, colors[1]!) +
    tongue(0, w * 0.3, h * 0.4, colors[2]!)
  );
}

/**
 * Outer flame, middle flame, core. The middle colour also serves as the glow and as the light that
 * `burning` gives off.
 */
const FIRE = ['#f0481a', '#ffa02a', '#fff2a0'];

/** The same thing, alight; the flames stand at parts of its width and height. */
export function burning(made: Thing, ...places: readonly (readonly [x: number, y: number, size: number])[]): Thing {
  const [w, h] = made.art.size;
  // The flames get a drawing of the same size as the picture, so their coordinates still fit once
  // the two are merged.
  const drawn = thing([w, h], undefined, (d) => {
    // `x` and `y` are parts of the picture, but `size` scales fixed pixels. On a 270 by 250 ruin,
    // [0.5, 0.4, 1] puts the foot of a flame 96 high at 135, 100.
    for (const [x, y, size] of places) d.add(flames(d, x * w, y * h, 30 * size, 96 * size, FIRE));
  });
  const inside = (svg: string) => svg.replace(/^<svg[^>]*>|<\/svg>$/g, '');
  // Ids and the `url(#` references to them get the same prefix, so a gradient of the flames can't
  // clash with one of the same name in the picture below.
  const own = drawn.art.svg.replace(/(id="|url\(#)/g, '$1f');
  // Inserted just before the closing tag, so the flames are painted over the whole picture.
  const svg = made.art.svg.replace('</svg>', `${inside(own)}</svg>`);
  // `art` has to follow the spread, otherwise the picture without flames would win.
  return { ...lit(made, FIRE[1]!, 420, h * 0.4), art: { ...made.art, svg } };
}

/** A piece of wall with a window that nobody looks out of. */
export function ruin(stone: readonly string[] = STONE.grey, seed = 1, moss = ''): Thing {
  return thing(
    [270, 250],
    [104, 22],
    (d, x, y, next) => {
      // Four tones from darkest to lightest. The cast hides a shorter list from the type checker.
      const [deep, dark, light, shine] = stone as [string, string, string, string];
      const tops = Array.from({ length: 9 }, (_, i) => {
        // The seed also shifts the arch of the broken top. With seed 1, before the random part,
        // the left end is about 94 high, the middle about 139 and the right end 70.
        const tall = 70 + Math.sin(((i + seed) / 9) * Math.PI) * 70 + next() * 36;
        return `L${n(x - 104 + i * 26)} ${n(y - tall)}`;
      });
      const outline = `M${x - 104} ${y + 4}${tops.join('')}L${x + 104} ${y + 4}z`;
      // Joints can run past the wall: in odd rows the last starts at x + 94 and is at least 22
      // long, while the wall ends at x + 104. Clipping to the same outline cuts them off there and
      // along the jagged top.
      const inside = d.clip(path(outline));
      d.add(
        shadow(d, x, y, 112),
        path(outline, {
          fill: d.linear(`0 ${shine}, .4 ${light}, 1 ${dark}`, 70),
          ...line(3.6),
        }),
        path(`M${x - 18} ${y - 28}v-34a18 20 0 0 1 36 0v34z`, { fill: '#1a1430', ...line(3) }),
      );
      let joints = '';
      for (let row = 0; row < 4; row++) {
        for (let i = 0; i < 5; i++) {
          const [bx, by] = [x - 92 + i * 42 + (row % 2) * 18, y - 8 - row * 22];
          // Leaves out joints near the window. Even rows lose the one starting at x - 8, odd rows
          // those at x - 32 and x + 10.
          if (Math.abs(bx + 14 - x) > 34) joints += `M${n(bx)} ${by}h${n(22 + next() * 12)}v-9`;
        }
      }
      d.add(path(joints, { fill: 'none', stroke: deep, 'stroke-width': 2.4, opacity: 0.6, 'clip-path': inside }));
      // Moss draws its random numbers last, so adding it leaves the stones as they were.
      if (moss)
        for (let i = 0; i < 6; i++)
          d.add(ellipse(x - 80 + next() * 160, y - 4 - next() * 10, 17, 8, { fill: moss, ...line(2) }));
    },
    seed,
  );
}

/** A sword left in the ground. */
export function blade(light: string, seed = 1, size = 1): Thing {
  const made = thing(
    [110 * size, 220 * size],
    [18 * size, 9 * size],
    (d, x, y, next) => {
      const s = size;
      const [lean, top] = [(next() - 0.5) * 34 * s, y - 168 * s];
      // A point on the sword's axis, from 0 at the ground to 1 at the pommel. At size 1 with a
      // lean of 10, the guard at 0.72 lies 7.2 to the side and about 121 up.
      const on = (part: number) => [x + lean * part, y + (top - y) * part] as const;
      const [hx, hy] = on(0.72);
      const [ex, ey] = on(1);
      // Guard and grip are strokes, so each is drawn twice: a wide line, then a narrower coloured
      // one that leaves a rim. The mound comes last to cover where the blade enters the ground.
      d.add(
        glow(d, x + lean * 0.4, y - 70 * s, 52 * s, light, 0.45),
        shadow(d, x, y, 26 * s),
        path(`M${n(x - 10 * s)} ${n(y)}L${n(hx - 13 * s)} ${n(hy)}H${n(hx + 13 * s)}L${n(x + 10 * s)} ${n(y)}z`, {
          fill: d.linear(`0 #f4f8ff, .5 ${blend(light, '#ffffff', 0.5)}, .52 #8a90b0, 1 #5a5c80`, 0),
          ...line(),
        }),
        path(`M${n(hx - 34 * s)} ${n(hy + 2)}H${n(hx + 34 * s)}`, line(15 * s)),
        path(`M${n(hx - 34 * s)} ${n(hy + 2)}H${n(hx + 34 * s)}`, { stroke: '#e0b050', 'stroke-width': 8 * s }),
        path(`M${n(hx)} ${n(hy)}L${n(ex)} ${n(ey)}`, line(14 * s)),
        path(`M${n(hx)} ${n(hy)}L${n(ex)} ${n(ey)}`, { stroke: '#7a3a3a', 'stroke-width': 8 * s }),
        circle(ex, ey, 8 * s, { fill: light, ...line(2.6) }),
        path(`M${n(x - 24 * s)} ${n(y + 5)}Q${n(x)} ${n(y - 12 * s)} ${n(x + 24 * s)} ${n(y + 5)}z`, {
          fill: '#4a3c50',
          ...line(2.4),
        }),
      );
    },
    seed,
  );
  return lit(made, light, 190 * size, 60);
}

/**
 * The foot stays put while the top shifts by `lean`; the cross follows by 0.8 of it. The curve
 * peaks at y - 85, halfway to its control point, so the cross starting at y - 78 stays below the
 * edge.
 */
export function tombstone(stone: readonly string[] = STONE.grey, seed = 1): Thing {
  return thing(
    [110, 130],
    [32, 11],
    (d, x, y, next) => {
      const [deep, dark, light, shine] = stone as [string, string, string, string];
      const lean = (next() - 0.5) * 16;
      d.add(
        shadow(d, x, y, 36),
        path(
          `M${x - 30} ${y}L${n(x - 28 + lean)} ${y - 66}Q${n(x + lean)} ${y - 104} ${n(x + 28 + lean)} ${y - 66}L${x + 30} ${y}z`,
          {
            fill: d.linear(`0 ${shine}, .5 ${light}, 1 ${dark}`, 30),
            ...line(3.2),
          },
        ),
        path(`M${n(x + lean * 0.8)} ${y - 78}v34M${n(x - 12 + lean * 0.8)} ${y - 66}h24`, {
          stroke: deep,
          'stroke-width': 5,
        }),
        path(`M${x - 40} ${y + 4}Q${x} ${y - 14} ${x + 40} ${y + 4}z`, { fill: dark, ...line(2.6) }),
      );
    },
    seed,
  );
}

/** Wheels that turn for nobody. */
export function gearwork(metal: readonly string[] = ['#4a2418', '#8a4a28', '#c4783c', '#f0b070'], seed = 1): Thing {
  return thing(
    [270, 230],
    [92, 24],
    (d, x, y, next) => {
      const gear = (cx: number, cy: number, r: number, teeth: number, tone: number) => {
        const turn = next();
        // Four points make a tooth, two on the full radius and two at 0.82 of it. Eleven teeth
        // take 44 points, and `turn` rotates the wheel by up to a quarter of a tooth.
        const rim = Array.from({ length: teeth * 4 }, (_, i) => {
          const a = ((i + turn) / (teeth * 4)) * 2 * Math.PI;
          const far = i % 4 < 2 ? r : r * 0.82;
          return [cx + Math.cos(a) * far, cy + Math.sin(a) * far] as const;
        });
        // The spokes reach 0.5 of the radius, just inside the dark disc of 0.52, so they don't run
        // onto the rim.
        return (
          path(shape(rim), { fill: d.linear(`0 ${metal[3]}, .5 ${metal[tone]}, 1 ${metal[0]}`, 50), ...line(3.2) }) +
          circle(cx, cy, r * 0.52, { fill: '#241a2c', ...line(2.6) }) +
          path(`M${n(cx - r * 0.5)} ${n(cy)}h${n(r)}M${n(cx)} ${n(cy - r * 0.5)}v${n(r)}`, {
            stroke: metal[tone],
            'stroke-width': r * 0.16,
          }) +
          circle(cx, cy, r * 0.17, { fill: metal[3], ...line(2.4) })
        );
      };
      // The beam is drawn last. The two lower wheels reach down to y - 12 and the beam starts at y
      // - 16, so it hides their lowest teeth and the feet of the posts.
      d.add(
        shadow(d, x, y, 98),
        path(`M${x - 92} ${y + 2}L${x - 74} ${y - 96}M${x + 92} ${y + 2}L${x + 74} ${y - 96}`, line(19)),
        path(`M${x - 92} ${y + 2}L${x - 74} ${y - 96}M${x + 92} ${y + 2}L${x + 74} ${y - 96}`, {
          stroke: metal[1],
          'stroke-width': 11,
        }),
        gear(x - 36, y - 74, 62, 11, 1),
        gear(x + 46, y - 112, 40, 8, 2),
        gear(x + 52, y - 44, 32, 7, 1),
        rect(x - 98, y - 16, 196, 22, 4, { fill: d.linear(`0 ${metal[2]}, 1 ${metal[0]}`), ...line(3.4) }),
      );
    },
    seed,
  );
}

/** A mast that calls the lightning. */
export function rod(spark = '#ffe86a'): Thing {
  const made = thing([170, 360], [30, 13], (d, x, y) => {
    const top = y - 262;
    const coils = [0, 1, 2, 3, 4, 5].map((i) =>
      ellipse(x, y - 84 - i * 16, 24 - i * 2, 7, {
        fill: 'none',
        stroke: i % 2 ? '#d88a3c' : '#f4c070',
        'stroke-width': 6,
      }),
    );
    // The mast ends at y - 40, 3 pixels inside the foot, and the ball covers its upper end. The
    // coils follow the mast so that they show in front of it.
    d.add(
      glow(d, x, top, 78, spark, 0.8),
      shadow(d, x, y, 36),
      path(`M${x - 30} ${y + 3}h60l-12 -46h-36z`, { fill: d.linear('0 #8a90b8, 1 #3a3c60', 0), ...line(3.2) }),
      rect(x - 6, top + 16, 12, y - top - 56, 3, { fill: d.linear('0 #c8d0f0, 1 #4a4c78', 0), ...line(2.8) }),
      ...coils,
      circle(x, top, 20, {
        fill: d.radial(`0 #ffffff, .6 ${spark}, 1 ${blend(spark, '#7a3a10', 0.4)}`, 0.4, 0.35, 0.7),
        ...line(),
      }),
      path(
        `M${x + 16} ${top - 12}l22 -16l-6 16l20 -4M${x - 18} ${top + 4}l-24 2l12 10l-20 12M${x + 6} ${top - 20}l4 -24`,
        {
          fill: 'none',
          stroke: '#fffbe0',
          'stroke-width': 4,
          'stroke-linejoin': 'round',
        },
      ),
    );
  });
  return lit(made, spark, 360, 240);
}

/** Candles on a tall stand. */
export function candles(metal = '#d8a850', light = '#ffe09a'): Thing {
  const made = thing([150, 230], [20, 9], (d, x, y) => {
    const top = y - 128;
    // `cy` is the height of the holder: the wax reaches 2 below it and the flame ends 2 above the
    // wax.
    const candle = (cx: number, cy: number) =>
      glow(d, cx, cy - 34, 34, light, 0.7) +
      rect(cx - 6, cy - 24, 12, 26, 2, { fill: '#fff8e8', ...line(2.4) }) +
      path(`M${cx} ${cy - 48}q9 12 0 22q-9 -10 0 -22z`, { fill: '#ffc04a' });
    // The ends meet the candles: the arms at top + 2 and the post at top - 12, exactly where the
    // wax of each one stops.
    const arms = `M${x - 40} ${top + 2}q4 38 40 38q36 0 40 -38M${x} ${top - 12}V${y - 8}`;
    d.add(
      shadow(d, x, y, 26),
      path(arms, { fill: 'none', ...line(12) }),
      path(arms, { fill: 'none', stroke: metal, 'stroke-width': 6 }),
      path(`M${x - 22} ${y + 4}h44l-14 -14h-16z`, { fill: metal, ...line(2.8) }),
      candle(x - 40, top),
      candle(x + 40, top),
      candle(x, top - 14),
    );
  });
  return lit(made, light, 300, 130);
}
