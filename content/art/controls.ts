/*
 * Paints the controls of windows, mostly as separate pictures made by a function that returns an
 * Art. Layers go on in the order of the add calls, so moving a call changes what covers what.
 * Pictures meant to be stretched carry slice margins: the first and third apply to the width, the
 * second and fourth to the height, and what lies between them is the part that grows. A Ramp is
 * unpacked as four tones from light to deep. The helpers symbol and paintTab work inside a
 * caller's picture instead.
 */
import { BLEED, box, gem, gilded, ribbonShape } from './frames';
import { paintedShape } from './itemIcon';
import { GOLD, INK, QUALITY, RAMPS, type Ramp } from './palette';
import { outline } from './shapes';
import { type Art, circle, type Drawing, draw, ellipse, g, path, rect, type Stops } from './svg';

/** The small parts of windows: tabs, bars, marks, item frames, round buttons. */

/** A flat symbol of the icon set with a soft shadow. */
export function symbol(name: string, x: number, y: number, size: number, color: string, edge = '#1a0d05'): string {
  // Outlines are expected in a square of 512 units, with (x, y) as its upper left corner. The
  // stroke is scaled along with them: at size 64 its width of 44 becomes 5.5.
  const shape = outline(name);
  const transform = `translate(${x} ${y}) scale(${size / 512})`;
  return (
    path(shape, { transform, stroke: edge, 'stroke-width': 44, 'stroke-linejoin': 'round', opacity: 0.55 }) +
    path(shape, { transform, fill: color })
  );
}

/**
 * Signs are drawn around (0, 0) and reach about 1 unit each way, so one transform both centres and
 * scales them. For a size of 60, roundButton scales by 30 * 0.34 = 10.2, stroke widths included.
 */
const CROSS = 'M-1-1L1 1M1-1L-1 1';
const BACK = 'M.3-1L-.8 0L.3 1M-.7 0H1.1';
const PLUS = 'M0-1V1M-1 0H1';
const MINUS = 'M-1 0H1';
const NEXT = 'M-.45-.95L.55 0L-.45 .95';
const PREVIOUS = 'M.45-.95L-.55 0L.45 .95';
/**
 * The last stroke is only 0.01 long and shows as a dot thanks to the round line caps.
 */
const QUESTION = 'M-.55-.5C-.55-1.25 .6-1.25 .6-.5C.6 0 0 0 0 .45M0 1.02V1.03';
export const SIGNS = {
  close: CROSS,
  back: BACK,
  plus: PLUS,
  minus: MINUS,
  next: NEXT,
  previous: PREVIOUS,
  help: QUESTION,
};

/** A round gilded button with a drawn sign or a symbol of the icon set. */
export function roundButton(sign: keyof typeof SIGNS | { symbol: string }, size: number, tones: Ramp = RAMPS.ink): Art {
  const full = size + 2 * BLEED;
  const [light, bright, middle, deep] = tones;
  return draw(full, full, (d) => {
    const c = full / 2;
    const r = size / 2;
    d.add(circle(c, c + 2.5, r, { fill: '#000', opacity: 0.6, filter: d.blur(3) }));
    d.add(
      circle(c, c, r - 1, {
        fill: d.radial(`0 ${bright}, .55 ${middle}, 1 ${deep}`, 0.5, 0.3, 0.75),
      }),
    );
    d.add(
      ellipse(c, c - r * 0.42, r * 0.66, r * 0.36, {
        fill: d.linear(`0 ${light} .6, 1 ${light} 0`),
      }),
    );
    // The arc ends 0.01 beside its start because SVG drops an arc whose two ends coincide; z
    // closes the tiny gap. The radius is r - 2.5, so the size must be above 5.
    d.add(gilded(d, `M${c} ${c - r + 2.5}a${r - 2.5} ${r - 2.5} 0 1 1 -.01 0z`, size * 0.07));
    // A symbol brings its own dark edge, so this branch ends here. The signs below are stroked
    // twice, wide and dark, then narrow and light, to get theirs.
    if (typeof sign === 'object') {
      d.add(symbol(sign.symbol, c - r * 0.6, c - r * 0.6, r * 1.2, '#fff6d8'));
      return;
    }
    const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
    const transform = `translate(${c} ${c}) scale(${r * 0.34})`;
    d.add(
      path(SIGNS[sign], { ...line, transform, stroke: '#1a0d05', 'stroke-width': 0.95, opacity: 0.7 }),
      path(SIGNS[sign], { ...line, transform, stroke: '#fff3cf', 'stroke-width': 0.5 }),
    );
  });
}

/** A dark banner for titles; stretched sideways. */
export const ribbon = (): Art => draw(260, 72, (d) => d.add(ribbonShape(d, 0, 4, 260)), { slice: [70, 35, 70, 35] });

/** A thin gilded line that fades out to both sides, with a gem in its middle when it isn't to be stretched. */
export function divider(width: number, withGem = true): Art {
  return draw(width, 16, (d) => {
    const fade = d.linear(
      `0 ${GOLD.middle} 0, .25 ${GOLD.bright} .9, .5 ${GOLD.light}, .75 ${GOLD.bright} .9, 1 ${GOLD.middle} 0`,
      0,
    );
    d.add(
      rect(0, 6.2, width, 3.6, 0, {
        fill: d.linear('0 #000 0, .5 #000 .5, 1 #000 0', 0),
      }),
      rect(0, 7, width, 1.8, 0, { fill: fade }),
    );
    if (withGem) d.add(gem(d, width / 2, 8, 5.2, RAMPS.gold));
  });
}

/** A tab of the column at the left edge of a window, or of a row above a panel; to be stretched unless a size is given. */
type TabPlace = 'side' | 'top';

/**
 * Adds to the caller's Drawing, so that tab can slice the result for stretching while pictureTab
 * puts a picture over it. The side shape ends in a point 16 deep at its right; the top shape has
 * its upper corners cut by 12 and a flat foot.
 */
function paintTab(d: Drawing, place: TabPlace, selected: boolean, w: number, h: number): void {
  const b = BLEED;
  const side = place === 'side';
  const shape = side
    ? `M${b} ${b}H${w - b - 16}L${w - b} ${h / 2}L${w - b - 16} ${h - b}H${b}z`
    : `M${b + 12} ${b}H${w - b - 12}L${w - b} ${b + 12}V${h - b}H${b}V${b + 12}z`;
  const body: Stops = selected ? '0 #ffdf8e, .45 #e59a35, 1 #8f4412' : '0 #3b4c86, .5 #243159, 1 #151e3e';
  const line = {
    fill: 'none',
    stroke: d.linear('0 #93a6dd, 1 #3c4b80'),
    'stroke-width': 2,
    'stroke-linejoin': 'round',
  };
  d.add(
    path(shape, { fill: '#000', opacity: 0.5, filter: d.blur(3), transform: 'translate(0 2)' }),
    path(shape, { fill: d.linear(body) }),
    path(shape, { fill: d.linear(`0 #fff ${selected ? 0.4 : 0.16}, .45 #fff 0`) }),
    selected ? gilded(d, shape, 3) : path(shape, line),
  );
  // The gem sits on the point, which only the side shape has.
  if (side && selected) d.add(gem(d, w - b - 1, h / 2, 6, RAMPS.ruby));
}

export function tab(place: TabPlace, selected: boolean): Art {
  const [w, h] = place === 'side' ? [150, 80] : [130, 70];
  // For the side tab, 39 above and 39 below leave 2 of the 80 rows to stretch, right at the height
  // of the point. The larger margin of 40 is for the slanted end at the right.
  const slice = place === 'side' ? ([30, h / 2 - 1, 40, h / 2 - 1] as const) : ([34, 30, 34, 30] as const);
  return draw(w, h, (d) => paintTab(d, place, selected, w, h), { slice });
}

/** A whole tab of the frame with picture tabs: a thing at its left, room for the caption beside it. */
export const pictureTab = (shape: string, tones: Ramp, selected: boolean): Art =>
  draw(216, 84, (d) => {
    // The picture is 50 high and starts at 17, which centres it on the height of 84. No slice is
    // given, since stretching would distort the picture.
    paintTab(d, 'side', selected, 216, 84);
    d.add(paintedShape(d, shape, { main: tones }, 18, 17, 50));
  });

export type BarLook = 'hp' | 'mp' | 'exp' | 'stamina' | 'boss';
const BARS: Readonly<Record<BarLook, Ramp>> = {
  hp: ['#ffd0b8', '#ff6a4f', '#d42a2a', '#7a0f1c'],
  mp: ['#d5f0ff', '#58b4ff', '#2369d8', '#123379'],
  exp: ['#fff7cc', '#ffd04f', '#e08b1c', '#7c3f0a'],
  stamina: ['#e6ffd2', '#7fe36a', '#2f9e4d', '#114f33'],
  boss: ['#ffe0f2', '#f0569c', '#a81f6a', '#520c3b'],
};

/**
 * A height of 24 gives a picture 36 wide with margins of 14 and 11.5, leaving 8 by 1 to stretch.
 * The round ends have a radius of at most 12 there and so stay inside the margins.
 */
export function barTrack(height: number): Art {
  const r = height / 2;
  return draw(
    height + 12,
    height,
    (d) => {
      d.add(
        rect(0.5, 0.5, height + 11, height - 1, r - 0.5, {
          fill: d.linear('0 #04060e, .4 #10172c, 1 #1d2746'),
          stroke: GOLD.dark,
          'stroke-width': 1,
        }),
      );
      d.add(
        rect(1.2, 1.2, height + 9.6, height - 2.4, r - 1.2, {
          fill: 'none',
          stroke: d.linear(`0 ${GOLD.deep}, .5 ${GOLD.middle}, 1 ${GOLD.bright}`),
          'stroke-width': 1.4,
        }),
      );
    },
    { slice: [r + 2, r - 0.5, r + 2, r - 0.5] },
  );
}

/**
 * Width and margins follow the same formulas as in barTrack, so at equal height the fill and the
 * track stretch alike.
 */
export function barFill(look: BarLook, height: number): Art {
  const [light, bright, middle, deep] = BARS[look];
  const r = height / 2;
  return draw(
    height + 12,
    height,
    (d) => {
      d.add(
        rect(0, 0, height + 12, height, r, {
          fill: d.linear(`0 ${bright}, .45 ${middle}, 1 ${deep}`),
        }),
      );
      d.add(
        rect(r * 0.4, height * 0.12, height + 12 - r * 0.8, height * 0.34, height * 0.17, {
          fill: d.linear(`0 ${light} .95, 1 ${light} .1`),
        }),
      );
      d.add(rect(r * 0.5, height * 0.8, height + 12 - r, height * 0.1, height * 0.05, { fill: light, opacity: 0.28 }));
    },
    { slice: [r + 2, r - 0.5, r + 2, r - 0.5] },
  );
}

/** The knob of a slider. */
export function grip(): Art {
  return draw(52, 52, (d) => {
    d.add(circle(26, 28, 19, { fill: '#000', opacity: 0.55, filter: d.blur(2.5) }));
    d.add(
      circle(26, 26, 18, {
        fill: d.radial('0 #fffbe6, .5 #f0c871, 1 #a66a21', 0.4, 0.32, 0.7),
      }),
    );
    d.add(gilded(d, 'M26 9a17 17 0 1 1 -.01 0z', 2.4), gem(d, 26, 26, 6.5, RAMPS.ruby));
  });
}

export function checkBox(round: boolean, selected: boolean): Art {
  return draw(48, 48, (d) => {
    const shape = round ? 'M24 7a17 17 0 1 1 -.01 0z' : box(7, 7, 34, 34, 7);
    d.add(
      path(shape, {
        fill: d.linear('0 #060a17, 1 #1c2750'),
      }),
      gilded(d, shape, 2.6),
    );
    // An empty box ends here. The round kind gets a glowing dot and returns, so only the square
    // kind reaches the tick.
    if (!selected) return;
    if (round) {
      d.add(circle(24, 24, 12, { fill: '#ffc94a', opacity: 0.45, filter: d.blur(3) }));
      d.add(
        circle(24, 24, 9, {
          fill: d.radial('0 #fffbe0, .5 #ffcf52, 1 #c9761a', 0.4, 0.35, 0.7),
        }),
      );
      return;
    }
    const tick = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
    // This dark stroke is 3.6 wider than the green one that follows, which leaves a border of 1.8
    // on each side.
    d.add(path('M14 25L22 33L37 13', { ...tick, stroke: '#0b3a1e', 'stroke-width': 9 }));
    d.add(
      path('M14 25L22 33L37 13', {
        ...tick,
        stroke: d.linear('0 #d8ffb8, 1 #44c25e'),
        'stroke-width': 5.4,
      }),
    );
  });
}

/** The socket of an item cell in the colours of a quality; 0 is an empty one, 11 the demon king's. */
export function itemFrame(quality: number): Art {
  // Quality 11 is picked out before the lookup; a number without an entry in QUALITY falls back to
  // steel instead of failing.
  const tones = quality === 11 ? RAMPS.violet : RAMPS[QUALITY[quality] ?? 'steel'];
  const [light, bright, middle, deep] = tones;
  return draw(110, 110, (d) => {
    // Decoration adds up with quality: from 2 on there are rays and a coloured edge, from 3 corner
    // pieces, from 5 gems above and below, from 6 gems at the sides. So 11 gets them all.
    const plain = quality < 2;
    const shape = box(4, 4, 102, 102, 12);
    d.add(
      path(shape, {
        fill: d.radial(plain ? '0 #2a365f, 1 #10172e' : `0 ${bright} 1, .5 ${middle}, 1 ${deep}`, 0.5, 0.45, 0.8),
      }),
    );
    d.add(path(shape, { fill: '#070a16', opacity: plain ? 0.35 : 0.6 }));
    // Made outside the branch because the inner shadow needs it for plain frames too.
    const clip = d.clip(path(shape));
    if (!plain) {
      // Eight wedges start 0.785 radians apart, an eighth of a turn, and are 0.32 wide, so the
      // gaps are wider than the rays. Their length of 90 passes the corners, which are 78 from the
      // middle, and the clip trims the rest.
      const rays = Array.from(
        { length: 8 },
        (_, i) =>
          `M55 55L${55 + 90 * Math.cos(i * 0.785 + 0.1)} ${55 + 90 * Math.sin(i * 0.785 + 0.1)}L${55 + 90 * Math.cos(i * 0.785 + 0.42)} ${55 + 90 * Math.sin(i * 0.785 + 0.42)}z`,
      );
      d.add(
        g(
          { 'clip-path': clip },
          path(rays.join(''), {
            fill: d.glow(`0 ${light} .34, 1 ${bright} 0`, 55, 55, 62),
          }),
        ),
      );
    }
    // The clip sits on the group, outside the blur, so the outer half of the 16 wide stroke is cut
    // off together with its blur and only a shadow falling inward remains.
    d.add(
      g(
        { 'clip-path': clip },
        path(shape, { fill: 'none', stroke: '#000', 'stroke-width': 16, opacity: 0.55, filter: d.blur(5) }),
      ),
    );
    const edge = plain
      ? d.linear('0 #7183b8, .5 #43527f, 1 #2a355c', 60)
      : d.linear(`0 ${light}, .25 ${bright}, .55 ${middle}, .75 ${bright}, 1 ${middle}`, 60);
    const outer = box(3.5, 3.5, 103, 103, 12);
    // A stroke of 7 on a box inset by 3.5 reaches exactly to the picture's edge. The coloured
    // stroke over it is narrower, so a dark line remains on both of its sides.
    d.add(
      path(outer, { fill: 'none', stroke: '#0a0812', 'stroke-width': 7 }),
      path(outer, { fill: 'none', stroke: edge, 'stroke-width': plain ? 3 : 4.4 }),
      path(box(7.4, 7.4, 95.2, 95.2, 9), {
        fill: 'none',
        stroke: plain ? '#000' : light,
        'stroke-width': 1,
        opacity: 0.4,
      }),
    );
    if (quality >= 3) {
      // The piece is drawn for the upper left and mirrored for the others: translate(110 0)
      // scale(-1 1) takes x to 110 - x, so 2 lands on 108.
      const corner = (transform: string) =>
        g(
          { transform },
          path('M2 26V12C2 6 6 2 12 2H26L18 9H14C11 9 9 11 9 14V18z', {
            fill: edge,
            stroke: '#0a0812',
            'stroke-width': 1.4,
          }),
        );
      d.add(
        corner(''),
        corner('translate(110 0) scale(-1 1)'),
        corner('translate(0 110) scale(1 -1)'),
        corner('translate(110 110) scale(-1 -1)'),
      );
    }
    if (quality >= 5) d.add(gem(d, 55, 5.5, 5, tones), gem(d, 55, 104.5, 5, tones));
    if (quality >= 6) d.add(gem(d, 5.5, 55, 5, tones), gem(d, 104.5, 55, 5, tones));
  });
}

/** The red point that tells of something new. */
export function badge(): Art {
  return draw(30, 30, (d) => {
    d.add(circle(15, 16.5, 11, { fill: '#000', opacity: 0.5, filter: d.blur(1.6) }));
    d.add(
      circle(15, 15, 11, {
        fill: d.radial('0 #ff9c86, .5 #ee2f2c, 1 #9c0c18', 0.4, 0.3, 0.8),
        stroke: '#ffe7b8',
        'stroke-width': 2,
      }),
    );
    d.add(ellipse(12.5, 10.5, 4.2, 2.6, { fill: '#fff', opacity: 0.65 }));
  });
}

/** One star; stretched, it becomes a row of them. */
export function star(lit: boolean): Art {
  // Corner 0 is the upper tip; even corners are points and odd ones notches. The gleam on a lit
  // star is bounded by corners 8, 9 and 0, its upper left part, so their order and number must
  // stay.
  const corners = Array.from({ length: 10 }, (_, i) => {
    const [a, r] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 5.6 : 12.4];
    return `${(15 + r * Math.cos(a)).toFixed(2)} ${(15.4 + r * Math.sin(a)).toFixed(2)}`;
  });
  const shape = `M${corners.join('L')}z`;
  const paint = (d: Drawing): void => {
    const round = { 'stroke-linejoin': 'round' };
    d.add(path(shape, { fill: '#1b0e04', stroke: '#1b0e04', 'stroke-width': 4.4, ...round }));
    if (!lit) {
      d.add(path(shape, { fill: d.linear('0 #3b4770, 1 #232c4c'), stroke: '#5a6a9c', 'stroke-width': 1, ...round }));
      return;
    }
    const gold = d.linear('0 #fffbd0, .4 #ffcf45, 1 #e07812');
    d.add(
      path(shape, { fill: gold, stroke: '#ffefb0', 'stroke-width': 1, ...round }),
      path(`M15 15.4L${corners[8]}L${corners[9]}L${corners[0]}z`, { fill: '#fff', opacity: 0.5 }),
    );
  };
  // With tile the picture repeats instead of stretching, so its width of 30 is the step from star
  // to star.
  return draw(30, 30, paint, { tile: true });
}

/** A small painted thing of the icon set without a backdrop, such as the lock of a cell. */
export function mark(shape: string, size: number, main: Ramp, trim?: Ramp): Art {
  return draw(size, size, (d) => {
    d.add(paintedShape(d, shape, { main, trim }, size * 0.07, size * 0.07, size * 0.86));
  });
}

/** A band that fades out to both sides, behind toasts and headings. */
export function band(width: number, height: number, color: string = INK.night, opacity = 0.85): Art {
  return draw(width, height, (d) => {
    const fade = (tone: string, most: number): string =>
      d.linear(`0 ${tone} 0, .22 ${tone} ${most}, .78 ${tone} ${most}, 1 ${tone} 0`, 0);
    d.add(rect(0, 2, width, height - 4, 0, { fill: fade(color, opacity) }));
    // Each line straddles an edge of the band: at height 40 the band covers 2 to 38, and the lines
    // cover 1 to 3 and 37 to 39.
    for (const y of [1, height - 3]) d.add(rect(0, y, width, 2, 0, { fill: fade(GOLD.bright, 0.9) }));
  });
}

/** A ring of sparks that turns while something loads. */
export function spinner(): Art {
  return draw(96, 96, (d) => {
    d.add(circle(48, 48, 30, { fill: 'none', stroke: '#ffd97a', 'stroke-width': 3, opacity: 0.25 }));
    for (let i = 0; i < 12; i++) {
      // Strength grows clockwise from 1/12 to 1, so the brightest spark, at 330 degrees, is next
      // to the faintest, at 0. That jump is what makes the turning visible.
      const strength = (i + 1) / 12;
      const transform = `rotate(${i * 30} 48 48)`;
      d.add(
        g(
          { transform, opacity: strength },
          ellipse(48, 18, 3 + 2.4 * strength, 7 + 3 * strength, { fill: '#ffb83a', opacity: 0.6, filter: d.blur(2) }),
          path('M48 8L51.5 18L48 28L44.5 18z', {
            fill: d.linear('0 #fffdf0, 1 #f2a93a'),
          }),
        ),
      );
    }
  });
}

/** The strip at the top of full-screen windows. */
export function topBar(): Art {
  return draw(
    400,
    96,
    (d) => {
      d.add(
        rect(0, 0, 400, 96, 0, {
          fill: d.linear('0 #060916 .96, .66 #0e1632 .9, .8 #0e1632 .5, 1 #0e1632 0'),
        }),
      );
      // These lines lie within the lower margin of 47, which begins at y 49, so they keep their
      // thickness when the strip gets taller.
      d.add(
        rect(0, 74, 400, 5, 0, { fill: GOLD.dark }),
        rect(0, 75, 400, 3, 0, {
          fill: d.linear(`0 ${GOLD.light}, .5 ${GOLD.middle}, 1 ${GOLD.deep}`),
        }),
      );
      d.add(rect(0, 69.5, 400, 1, 0, { fill: GOLD.bright, opacity: 0.35 }));
    },
    { slice: [100, 47, 100, 47] },
  );
}

/** The frame of light around the chosen one of several. */
export function chosen(): Art {
  return draw(
    72,
    72,
    (d) => {
      // The inset of 9 leaves 4.5 outside the wide stroke for its blur to fade out.
      const shape = box(9, 9, 54, 54, 12);
      const line = { fill: 'none', 'stroke-linejoin': 'round' };
      d.add(path(shape, { ...line, stroke: '#ffc44d', 'stroke-width': 9, opacity: 0.7, filter: d.blur(3) }));
      d.add(
        path(shape, {
          ...line,
          stroke: d.linear('0 #fffce8, .5 #ffcf5a, 1 #fff0b8'),
          'stroke-width': 3.4,
        }),
      );
    },
    { slice: [28, 28, 28, 28] },
  );
}

/** Points down in combo boxes and lists that go on. */
export function arrow(): Art {
  return draw(28, 20, (d) => d.add(gilded(d, 'M5 5L14 14L23 5', 4)));
}
