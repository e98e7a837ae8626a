/*
 * Draws a citadel on its crag and rows of houses as strings of SVG shapes, with gradients and
 * filters requested from the Drawing that is passed in. stronghold derives three light colours
 * from the mood, lets citadel place towers, walls and gate, and lays rock and mist over their
 * foot. Random numbers come from a function handed down the calls, so a draw added or dropped in
 * tower changes what is drawn after it. Coordinates grow downward, so heights are subtracted from
 * the foot.
 */
import { blend, type MoodColors } from './moods';
import { type Drawing, dice, ellipse, g, n, path, rect } from './svg';

/** Relief of fine noise under light from the upper left. */
export function rough(d: Drawing, seed: number, strength: number, grain = 0.02): string {
  // The noise serves as a height map, and with only k1 set the composite multiplies the source by
  // the light. Flat spots get 1.12 times the sine of 60 degrees, about 0.97, so they nearly keep
  // their own colour while slopes turn brighter or darker.
  return d.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="${grain} ${grain * 0.7}" numOctaves="4" seed="${seed}" result="t"/>` +
      `<feDiffuseLighting in="t" surfaceScale="${strength}" diffuseConstant="1.12" lighting-color="#fff" result="l"><feDistantLight azimuth="235" elevation="60"/></feDiffuseLighting>` +
      '<feComposite in="SourceGraphic" in2="l" operator="arithmetic" k1="1"/>',
    'shape',
  );
}

/**
 * Colours of a building: its shaded side, its sunlit side and the glow of windows and gate. They
 * are put into gradient stops, where spaces and commas separate the parts, so a colour must
 * contain neither.
 */
export interface Light {
  stone: string;
  lit: string;
  lamp: string;
}

/** A tower that stands on (x, y), with a pointed or crenellated top. */
function tower(
  d: Drawing,
  next: () => number,
  x: number,
  y: number,
  w: number,
  h: number,
  light: Light,
  pointed: boolean,
): string {
  const side = d.linear(`0 ${light.lit}, .35 ${blend(light.lit, light.stone, 0.55)}, 1 ${light.stone}`, 0);
  const roof = d.linear(
    `0 ${blend(light.lit, '#5a6fc0', 0.45)}, .5 ${blend(light.stone, '#2b3a86', 0.4)}, 1 ${blend(light.stone, '#0a0a20', 0.4)}`,
    0,
  );
  const [left, top, over] = [x - w / 2, y - h, w * 0.14];
  const parts = [
    rect(left, top, w, h, 0, { fill: side }),
    rect(left - over, top - w * 0.12, w + 2 * over, w * 0.16, 0, { fill: side }),
  ];
  if (pointed) {
    const peak = top - w * (1.5 + next() * 0.9);
    parts.push(
      path(
        `M${n(left - over * 1.4)} ${n(top - w * 0.1)}Q${n(x - w * 0.16)} ${n(top - w * 0.7)} ${n(x)} ${n(peak)}Q${n(x + w * 0.16)} ${n(top - w * 0.7)} ${n(left + w + over * 1.4)} ${n(top - w * 0.1)}z`,
        { fill: roof },
      ),
      path(`M${n(x)} ${n(peak - w * 0.4)}V${n(peak + 2)}`, {
        stroke: light.lit,
        'stroke-width': n(Math.max(0.8, w * 0.04)),
      }),
    );
    if (w > 16)
      parts.push(
        path(`M${n(x)} ${n(peak - w * 0.4)}l${n(w * 0.5)} ${n(w * 0.1)}l${n(-w * 0.5)} ${n(w * 0.1)}z`, {
          fill: '#d8534a',
        }),
      );
  } else {
    // Dividing by 3.65 spreads four merlons over the jutting cap: for w = 100 they start about 35
    // apart and the last ends at 125 of 128.
    for (let i = 0; i < 4; i++)
      parts.push(rect(left - over + (i * (w + 2 * over)) / 3.65, top - w * 0.3, w * 0.2, w * 0.2, 0, { fill: side }));
  }
  // For w = 20 and h = 100 there are 5 rows, the last one 76 below the top. A dark row uses one
  // random number, a lit one two.
  const rows = Math.floor(h / (w * 0.9));
  for (let row = 0; row < rows; row++) {
    if (next() < 0.35) continue;
    const [wx, wy, size] = [x + (next() - 0.5) * w * 0.4, top + w * (0.4 + row * 0.85), Math.max(1.2, w * 0.11)];
    parts.push(
      ellipse(wx, wy, size * 3.2, size * 3.6, { fill: d.radial(`0 ${light.lamp} .5, 1 ${light.lamp} 0`) }),
      path(
        `M${n(wx - size / 2)} ${n(wy + size)}V${n(wy - size * 0.5)}Q${n(wx)} ${n(wy - size * 1.4)} ${n(wx + size / 2)} ${n(wy - size * 0.5)}V${n(wy + size)}z`,
        { fill: blend(light.lamp, '#ffffff', 0.35) },
      ),
    );
  }
  return parts.join('');
}

/** A citadel on a rock; (x, y) is the middle of its foot. */
export function citadel(d: Drawing, seed: number, x: number, y: number, size: number, light: Light): string {
  const next = dice(seed);
  const parts: string[] = [];
  // Behind to front: high slim towers, the keep, the walls with their turrets.
  const plan = [
    [-0.3, 0.92, 0.07],
    [0.27, 0.8, 0.075],
    [-0.1, 1.22, 0.095],
    [0.1, 1.05, 0.085],
    [0, 1.42, 0.12],
    [-0.42, 0.58, 0.085],
    [0.41, 0.55, 0.09],
    [-0.2, 0.72, 0.11],
    [0.2, 0.68, 0.11],
  ] as const;
  // Offsets, heights and widths are shares of the size. With size 200 the keep, [0, 1.42, 0.12],
  // is 24 wide and about 176 high before the random factor of 0.8 to 1.16.
  for (const [dx, h, w] of plan) {
    const [aside, tall] = [dx + (next() - 0.5) * 0.07, h * (0.8 + next() * 0.36)];
    parts.push(tower(d, next, x + aside * size, y, w * size, tall * size * 0.62, light, next() < 0.85));
  }
  const wall = d.linear(`0 ${blend(light.lit, light.stone, 0.5)}, 1 ${light.stone}`);
  parts.push(rect(x - size * 0.5, y - size * 0.2, size, size * 0.24, 0, { fill: wall }));
  for (let i = 0; i < 26; i++)
    parts.push(
      rect(x - size * 0.5 + (i * size) / 26, y - size * 0.222, size / 46, size * 0.026, 0, {
        fill: blend(light.lit, light.stone, 0.45),
      }),
    );
  // The turrets come after the wall to stand in front of it, and share its bottom line at y + 0.04
  // of the size. Only the outer two pass the 0.3 test and get pointed roofs.
  for (const dx of [-0.52, -0.26, 0.26, 0.52])
    parts.push(tower(d, next, x + dx * size, y + size * 0.04, size * 0.085, size * 0.32, light, Math.abs(dx) > 0.3));
  const gate = size * 0.07;
  parts.push(
    ellipse(x, y - gate * 0.5, gate * 2.4, gate * 2.2, { fill: d.radial(`0 ${light.lamp} .6, 1 ${light.lamp} 0`) }),
    path(
      `M${n(x - gate)} ${n(y + size * 0.04)}V${n(y - gate)}A${n(gate)} ${n(gate)} 0 0 1 ${n(x + gate)} ${n(y - gate)}V${n(y + size * 0.04)}z`,
      { fill: d.linear(`0 ${blend(light.lamp, '#7a3a10', 0.35)}, 1 ${light.lamp}`) },
    ),
  );
  return parts.join('');
}

/** The citadel with its crag and the light around it. */
export function stronghold(d: Drawing, seed: number, x: number, y: number, size: number, tones: MoodColors): string {
  const light = {
    stone: blend(tones.near, tones.far, 0.42),
    lit: blend(blend(tones.far, '#ffffff', 0.25), tones.light, 0.55),
    lamp: tones.lamp,
  };
  const next = dice(seed + 1);
  let crag = `M${n(x - size * 1.05)} ${n(y + size * 0.7)}`;
  for (let i = 0; i <= 30; i++) {
    const across = i / 15 - 1;
    // The rim stays level within 0.52 of the middle, where the walls stand, then falls ever more
    // steeply. At the ends, 0.48 to the power 1.25, times 0.95, gives a drop of about 0.38 of the
    // size. Without Math.max the fractional power of a negative number would be NaN.
    const fall = Math.max(0, Math.abs(across) - 0.52) ** 1.25 * size * 0.95;
    crag += `L${n(x + across * size)} ${n(y + fall + (next() - 0.3) * size * 0.035)}`;
  }
  crag += `L${n(x + size * 1.05)} ${n(y + size * 0.7)}z`;
  const stone = d.along(
    `0 ${blend(light.stone, light.lit, 0.4)}, .4 ${light.stone}, 1 ${tones.near}`,
    0,
    y,
    0,
    y + size * 0.6,
  );
  // The order matters: the glow lies behind, the rock covers the foot of the walls, and the mist
  // hides the seam between them.
  return (
    ellipse(x, y - size * 0.35, size * 1.1, size * 0.9, {
      fill: d.radial(`0 ${tones.light} .42, 1 ${tones.light} 0`),
    }) +
    g({ filter: rough(d, seed, 1.7, 0.11) }, citadel(d, seed, x, y, size, light)) +
    g({ filter: rough(d, seed + 2, 9, 0.018) }, path(crag, { fill: stone })) +
    ellipse(x, y + size * 0.03, size * 0.75, size * 0.1, { fill: d.radial(`0 ${tones.mist} .5, 1 ${tones.mist} 0`) })
  );
}

/** A row of houses with gables and lit windows along the line `y`. */
export function houses(
  d: Drawing,
  next: () => number,
  y: number,
  size: number,
  light: Light,
  haze: string,
  far: number,
): string {
  // Walls, roofs and beams are mixed with the haze by the share in far. Lamp colours skip this
  // step, so lit windows keep their glow in a distant row.
  const shade = (color: string) => blend(color, haze, far);
  const roofs = ['#7c3b4a', '#4a4f8c', '#8a5a3a', '#3f6a72', '#6a4480'].map((color) =>
    d.linear(`0 ${shade(blend(color, light.lit, 0.35))}, 1 ${shade(blend(color, light.stone, 0.55))}`),
  );
  const walls = ['#d9c6a8', '#c9a98a', '#b9b4c4', '#d2b7a4'].map((color) =>
    d.linear(`0 ${shade(blend(color, light.stone, 0.12))}, 1 ${shade(blend(color, light.stone, 0.86))}`, 0),
  );
  const beam = shade(blend(light.stone, '#2a1410', 0.5));
  const parts: string[] = [];
  // Steps of 0.62 to 1.02 of the size are often smaller than the widths of 0.7 to 1.05, so a house
  // can cover part of the one before it. The size must be positive, or x would never advance.
  for (let x = -size * next(); x < d.w + size; x += size * (0.62 + next() * 0.4)) {
    const [w, h] = [size * (0.7 + next() * 0.35), size * (0.55 + next() * 0.65)];
    const [foot, roof] = [y + (next() - 0.5) * size * 0.2, size * (0.4 + next() * 0.4)];
    const top = foot - h;
    const middle = x + w / 2;
    const wall = walls[Math.floor(next() * walls.length)]!;
    const tiles = roofs[Math.floor(next() * roofs.length)]!;
    // The chimney goes in before the roof, which then covers its foot.
    if (next() < 0.5) parts.push(rect(x + w * 0.68, top - roof * 0.85, w * 0.12, roof * 0.7, 0, { fill: beam }));
    // The wall reaches 1.5 sizes below the foot, so that houses with uneven feet leave no gap
    // under the row.
    parts.push(
      rect(x, top, w, h + size * 1.5, 0, { fill: wall }),
      path(
        `M${n(x - w * 0.1)} ${n(top + size * 0.04)}Q${n(middle - w * 0.14)} ${n(top - roof * 0.55)} ${n(middle)} ${n(top - roof)}Q${n(middle + w * 0.14)} ${n(top - roof * 0.55)} ${n(x + w * 1.1)} ${n(top + size * 0.04)}z`,
        { fill: tiles, stroke: beam, 'stroke-width': size * 0.012 },
      ),
      path(
        `M${n(x)} ${n(top + h * 0.46)}h${n(w)}M${n(x + w * 0.04)} ${n(top)}v${n(h)}M${n(x + w * 0.96)} ${n(top)}v${n(h)}`,
        { stroke: beam, 'stroke-width': size * 0.03, fill: 'none' },
      ),
    );
    for (let row = 0; row < 2; row++) {
      for (let i = 0; i < 3; i++) {
        const [wx, wy, ww] = [x + w * (0.2 + i * 0.25), top + h * (0.14 + row * 0.48), w * 0.13];
        const lit = next() < 0.62;
        if (lit)
          parts.push(
            ellipse(wx + ww / 2, wy + ww * 0.8, ww * 2, ww * 2.2, {
              fill: d.radial(`0 ${light.lamp} .5, 1 ${light.lamp} 0`),
            }),
          );
        parts.push(
          rect(wx, wy, ww, ww * 1.5, ww * 0.3, {
            fill: lit ? blend(light.lamp, '#ffffff', 0.25) : beam,
            stroke: beam,
            'stroke-width': size * 0.012,
          }),
        );
      }
    }
  }
  return parts.join('');
}
