/*
 * Builds the panels, buttons, ribbons and gilded lines that the other pictures are framed with.
 * Path helpers return outlines as strings, drawing helpers return markup for a given drawing, and
 * a few functions wrap these into finished pictures. Stretchable pictures carry slice borders:
 * what lies inside a border keeps its shape, so ornaments have to fit there. Helpers that need
 * gradients, clips or blurs take them from the drawing they are given, so their markup belongs in
 * that same drawing.
 */
import { GOLD, INK, PAPER, RAMPS } from './palette';
import { type Art, circle, type Drawing, draw, g, n, path, rect, type Stops } from './svg';

/** Panels, plaques, buttons and bars. All are stretched by their borders; `BLEED` is the room that soft shadows take. */
export const BLEED = 8;

const METAL: Stops = `0 ${GOLD.light}, .22 ${GOLD.bright}, .48 ${GOLD.middle}, .62 ${GOLD.deep}, .8 ${GOLD.bright}, 1 ${GOLD.middle}`;

/** A line of worked gold: dark rim, metal, a thin light on top. */
export function gilded(d: Drawing, shape: string, width: number, opacity = 1): string {
  // The gradient is measured by the picture's size, not by the shape's, so a small shape shows
  // only a part of the metal's bands.
  const metal = d.along(METAL, 0, 0, d.w * 0.3, d.h);
  const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
  // Three strokes on one path, widest first: for width 3 they are 5.4, 3 and 0.84 wide. They are
  // centred on the path, so half of the gold falls outside it; callers inset the path where the
  // edge matters.
  return g(
    { opacity: opacity === 1 ? undefined : opacity },
    path(shape, { ...line, stroke: GOLD.dark, 'stroke-width': width + 2.4 }),
    path(shape, { ...line, stroke: metal, 'stroke-width': width }),
    path(shape, {
      ...line,
      stroke: '#fff8de',
      'stroke-width': width * 0.28,
      opacity: 0.75,
      transform: 'translate(-.4 -.5)',
    }),
  );
}

/**
 * Runs clockwise from the end of the top left corner. r must not exceed half of w or h, or the
 * straight runs turn negative and the outline folds over itself.
 */
export const box = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${n(x + r)} ${n(y)}h${n(w - 2 * r)}a${r} ${r} 0 0 1 ${r} ${r}v${n(h - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${r}h${n(2 * r - w)}a${r} ${r} 0 0 1 ${-r} ${-r}v${n(2 * r - h)}a${r} ${r} 0 0 1 ${r} ${-r}z`;

/** A rectangle with its corners scooped out. */
export const scooped = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${n(x + r)} ${n(y)}h${n(w - 2 * r)}a${r} ${r} 0 0 0 ${r} ${r}v${n(h - 2 * r)}a${r} ${r} 0 0 0 ${-r} ${r}h${n(2 * r - w)}a${r} ${r} 0 0 0 ${-r} ${-r}v${n(2 * r - h)}a${r} ${r} 0 0 0 ${r} ${-r}z`;

type Box = readonly [x: number, y: number, w: number, h: number];

/** Draws the same ornament into all four corners of a box; it is given for the top left one. */
function corners([x, y, w, h]: Box, inset: number, one: string): string {
  // The ornament is drawn with its corner at 0 0, growing inwards; negative scales mirror it for
  // the other three. A negative inset moves it outwards: for a box from 8 to 128 and an inset of
  // -3, the corners lie at 5 and 131.
  const [left, top, right, bottom] = [x + inset, y + inset, x + w - inset, y + h - inset];
  return [
    `translate(${left} ${top})`,
    `translate(${right} ${top}) scale(-1 1)`,
    `translate(${left} ${bottom}) scale(1 -1)`,
    `translate(${right} ${bottom}) scale(-1 -1)`,
  ]
    .map((transform) => g({ transform }, one))
    .join('');
}

/** Scrollwork that fills a corner of 40 × 40. */
const SCROLL =
  'M2 40V16C2 7 7 2 16 2H40M9 36C9 24 12 20 19 21c5 1 5 8 0 8-3 0-4-3-2-5M36 9C24 9 20 12 21 19c1 5 8 5 8 0 0-3-3-4-5-2';

export function gem(d: Drawing, x: number, y: number, r: number, tones = RAMPS.aqua): string {
  // The gold comes first, so the fill covers its inner half and leaves a rim; the lighter left
  // half and the glint make the facets.
  const [light, bright, middle, deep] = tones;
  const shape = `M${n(x)} ${n(y - r)}L${n(x + r)} ${n(y)}L${n(x)} ${n(y + r)}L${n(x - r)} ${n(y)}z`;
  const half = `M${n(x)} ${n(y - r)}L${n(x)} ${n(y + r)}L${n(x - r)} ${n(y)}z`;
  return [
    gilded(d, shape, r * 0.42),
    path(shape, {
      fill: d.linear(`0 ${bright}, .5 ${middle}, 1 ${deep}`),
    }),
    path(half, { fill: light, opacity: 0.35 }),
    circle(x - r * 0.25, y - r * 0.3, r * 0.16, { fill: '#fff', opacity: 0.9 }),
  ].join('');
}

export type PanelLook = 'ink' | 'paper' | 'plain' | 'note' | 'inset' | 'paperInset' | 'tooltip';

/** The body of windows and dialogs, to be stretched. */
export function panel(look: PanelLook): Art {
  // Both sizes leave a strip of 8 in the middle to stretch: 136 has borders of 64, 56 has borders
  // of 24. The larger one is needed for ink and paper, whose scrolls are 40 long; tooltips share
  // it without having scrolls.
  const size = look === 'ink' || look === 'paper' || look === 'tooltip' ? 136 : 56;
  const edge = size / 2 - 4;
  const side = size - 2 * BLEED;
  return draw(size, size, (d) => d.add(panelBody(d, look, [BLEED, BLEED, side, side])), {
    slice: [edge, edge, edge, edge],
  });
}

/** A panel as part of a larger picture. */
export function panelBody(d: Drawing, look: PanelLook, at: Box): string {
  // The box is the panel proper. Shadow and corner scrolls reach beyond it, so a caller must leave
  // about BLEED around it.
  const [x, y, w, h] = at;
  const inner = (by: number, radius: number) => box(x + by, y + by, w - 2 * by, h - 2 * by, radius);
  // Sunken looks return before the shadow is made. Their rim runs from dark to light, the reverse
  // of the raised looks.
  if (look === 'inset' || look === 'paperInset') {
    const dark = look === 'inset';
    const rim = dark ? `0 #000 .7, .3 #000 .25, 1 ${INK.mist} .28` : '0 #7a5424 .7, .3 #7a5424 .25, 1 #fff .8';
    return (
      rect(x, y, w, h, 10, { fill: dark ? INK.night : '#b58f55', 'fill-opacity': dark ? 0.55 : 0.2 }) +
      path(inner(1, 9), { fill: 'none', stroke: d.linear(rim), 'stroke-width': 2 })
    );
  }
  // Shifted down by 2 and blurred, this is the part that needs the bleed.
  const shadow = rect(x, y + 2, w, h, 12, { fill: '#000', opacity: 0.55, filter: d.blur(3) });
  if (look === 'plain' || look === 'note') {
    const note = look === 'note';
    const fill = d.linear(note ? `0 ${PAPER.light}, 1 ${PAPER.shade}` : `0 ${INK.raised}, 1 ${INK.base}`);
    const rim = d.linear(note ? `0 ${GOLD.bright}, 1 ${GOLD.deep}` : '0 #8fa6e0, .4 #4a5f9c, 1 #27345f');
    return (
      shadow +
      rect(x, y, w, h, 10, { fill, 'fill-opacity': note ? 1 : 0.94 }) +
      path(inner(1, 9), { fill: 'none', stroke: rim, 'stroke-width': note ? 2 : 1.6 })
    );
  }
  // Only ink, paper and tooltip get here; the last shares the dark colours of ink.
  const paper = look === 'paper';
  const shape = inner(0, 14);
  const body = d.linear(paper ? `0 ${PAPER.light}, .5 ${PAPER.base}, 1 #ead5a8` : '0 #2a3a6c, .3 #1b2750, 1 #0f1731');
  // A wide blurred stroke that is later clipped to the shape, so only its inner half stays, as
  // shade along the edge. Without the clip it would smear over the outer shadow.
  const depth = { fill: 'none', stroke: paper ? '#a06c2a' : '#000', 'stroke-width': 14, opacity: paper ? 0.45 : 0.6 };
  const line = paper
    ? path(scooped(x + 9, y + 9, w - 18, h - 18, 9), {
        fill: 'none',
        stroke: PAPER.edge,
        'stroke-width': 1.2,
        opacity: 0.7,
      })
    : path(inner(8, 8), { fill: 'none', stroke: GOLD.bright, 'stroke-width': 1, opacity: 0.35 });
  // The gold covers the outer end of the inner shade, and the scrolls and their gems lie on top of
  // the gold. Tooltips go without corners.
  return [
    shadow,
    path(shape, { fill: body, 'fill-opacity': look === 'tooltip' ? 0.97 : 1 }),
    g({ 'clip-path': d.clip(path(shape)) }, path(shape, { ...depth, filter: d.blur(5) })),
    line,
    gilded(d, inner(1.5, 13), 3.2),
    look === 'tooltip' ? '' : corners(at, -3, gilded(d, SCROLL, 2.6)) + corners(at, 4, gem(d, 3, 3, 4.6)),
  ].join('');
}

export type ButtonLook = 'gold' | 'blue' | 'green' | 'red' | 'dark';

/**
 * Tones run from light to deep, in the order in which the button takes them apart. A new look
 * without a row here does not compile.
 */
const BUTTON: Readonly<Record<ButtonLook, readonly [string, string, string, string]>> = {
  gold: ['#ffe08a', '#f2a93a', '#c9701a', '#7d3a0a'],
  blue: ['#8fc2ff', '#3f7fd8', '#2450a4', '#12295e'],
  green: ['#a9f0a0', '#43b566', '#1f7d4b', '#0c4330'],
  red: ['#ffb09a', '#dd4b3f', '#a32230', '#560d1d'],
  dark: ['#7f90c0', '#3d4b7e', '#263159', '#131a36'],
};

/** A plaque with pointed gilded ends; stretched sideways only. */
export function button(look: ButtonLook, height: number): Art {
  const b = BLEED;
  const [w, h] = [120, height + 2 * b];
  const [light, bright, middle, deep] = BUTTON[look];
  const r = Math.round(height * 0.2);
  // Of the width of 120, 44 on either side is kept and 32 stretches. The upper and lower borders
  // leave a strip of only 2, so a button should be shown at its own height: for 60 the picture is
  // 76 high, with borders of 37.
  const side = 44;
  return draw(
    w,
    h,
    (d) => {
      const [x, y, bw, bh] = [b, b, w - 2 * b, height];
      const shape = scooped(x, y, bw, bh, r);
      d.add(path(shape, { fill: '#000', opacity: 0.6, filter: d.blur(3), transform: 'translate(0 3)' }));
      d.add(
        path(shape, {
          fill: d.linear(`0 ${bright}, .5 ${middle}, .85 ${deep}, 1 ${middle}`),
        }),
      );
      // Gloss, lower reflection and blurred inner edge are plain rectangles and a wide stroke; the
      // clip gives them the scooped outline.
      const clip = d.clip(path(shape));
      d.add(
        g(
          { 'clip-path': clip },
          rect(x, y, bw, bh * 0.62, 0, {
            fill: d.linear(`0 ${light} .75, .5 ${light} .22, 1 ${light} 0`),
          }),
          rect(x, y + bh * 0.66, bw, bh * 0.34, 0, {
            fill: d.linear(`0 ${bright} 0, 1 ${light} .4`),
          }),
          path(shape, { fill: 'none', stroke: deep, 'stroke-width': 9, opacity: 0.8, filter: d.blur(2) }),
        ),
      );
      // Moved in by half its width, so that the metal ends at the plaque's edge and only the dark
      // rim passes it.
      d.add(gilded(d, scooped(x + 1.5, y + 1.5, bw - 3, bh - 3, r), 3));
      d.add(
        path(scooped(x + 6, y + 6, bw - 12, bh - 12, r), {
          fill: 'none',
          stroke: light,
          'stroke-width': 1,
          opacity: 0.5,
        }),
      );
      // Ruby sits on gold buttons and gold on the others, so that the gem stands out from the
      // plaque. Its radius is a tenth of the height.
      for (const cx of [x + 2.5, x + bw - 2.5])
        d.add(gem(d, cx, y + bh / 2, height * 0.1, RAMPS[look === 'gold' ? 'ruby' : 'gold']));
    },
    { slice: [side, h / 2 - 1, side, h / 2 - 1] },
  );
}

/** A whole panel as one picture: for the loose backgrounds that code loads into a window. */
export function dialog(width: number, height: number, look: PanelLook = 'paper', ribbonWidth = 0): Art {
  // The picture is larger than the panel asked for: 600 × 400 with a ribbon becomes 616 × 450,
  // with the panel at 8, 42. Whoever places it must allow for this offset. A ribbonWidth of 0
  // means no ribbon and no extra room.
  const top = ribbonWidth ? 34 : 0;
  const [w, h] = [width + 2 * BLEED, height + 2 * BLEED + top];
  return draw(w, h, (d) => {
    const at = [BLEED, BLEED + top, width, height] as const;
    d.add(panelBody(d, look, at));
    // The middle of the panel, not of the picture, which differ in height once there is a ribbon.
    const [cx, cy] = [w / 2, top + BLEED + height / 2];
    const tone = look === 'paper' ? '#a4793a' : '#8ba0dc';
    // A faint compass rose, so that the middle isn't empty.
    const r = Math.min(width, height) * 0.36;
    const rose = Array.from({ length: 16 }, (_, i) => {
      // Odd points lie at 0.3 r and form the notches; every fourth is a long ray at r, the other
      // even ones end at 0.66 r. So i = 0, 1, 2, 3, 4 gives r, 0.3 r, 0.66 r, 0.3 r, r, clockwise
      // from the top.
      const [a, far] = [(i * Math.PI) / 8, i % 2 ? r * 0.3 : i % 4 ? r * 0.66 : r];
      return `${i ? 'L' : 'M'}${n(cx + far * Math.sin(a))} ${n(cy - far * Math.cos(a))}`;
    }).join('');
    const thin = { fill: 'none', stroke: tone, opacity: 0.16 };
    d.add(
      path(`${rose}z`, { fill: tone, opacity: 0.07 }),
      circle(cx, cy, r * 0.74, { ...thin, 'stroke-width': 2 }),
      circle(cx, cy, r * 0.82, { ...thin, 'stroke-width': 5, 'stroke-dasharray': '2 9' }),
    );
    // Drawn last, as it overlaps the panel: its body spans y 10 to 58, while the panel starts at
    // 42.
    if (ribbonWidth) d.add(ribbonShape(d, cx - ribbonWidth / 2, 4, ribbonWidth));
  });
}

/** A banner with gilded, pointed ends; 72 high. */
export function ribbonShape(d: Drawing, x: number, y: number, w: number): string {
  const [top, bottom, middle] = [6, 54, 30];
  // Given for the left end; the mirrored call maps x to w - x.
  const tail = (flip: string) =>
    g(
      { transform: flip },
      path(`M8 ${top + 12}L52 ${top + 8}V${bottom + 4}L8 ${bottom + 6}L22 ${middle + 8}z`, {
        fill: d.linear('0 #5a1b2a, 1 #2b0a14'),
        stroke: GOLD.dark,
        'stroke-width': 1.5,
      }),
      path(`M10 ${top + 15}L50 ${top + 11}M10 ${bottom + 3}L50 ${bottom + 1}`, {
        stroke: GOLD.middle,
        'stroke-width': 1.6,
      }),
    );
  // The pointed ends lie 30 from either side. w must exceed 104, or the top and bottom edges of
  // the inner line run backwards.
  const body = `M46 ${top}H${w - 46}L${w - 30} ${middle}L${w - 46} ${bottom}H46L30 ${middle}z`;
  const line = `M52 ${top + 6}H${w - 52}L${w - 40} ${middle}L${w - 52} ${bottom - 6}H52L40 ${middle}z`;
  // The tails come first, because their inner ends reach under the body, and the gems last, to
  // cover the points where the gilded edges meet.
  return g(
    { transform: `translate(${n(x)} ${n(y)})` },
    tail(''),
    tail(`translate(${w} 0) scale(-1 1)`),
    path(body, { fill: '#000', opacity: 0.45, transform: 'translate(0 4)' }),
    path(body, { fill: d.linear('0 #b0404a, .5 #7f2335, 1 #48101f') }),
    path(line, { fill: 'none', stroke: GOLD.bright, 'stroke-width': 1, opacity: 0.55 }),
    gilded(d, body, 3),
    gem(d, 31, middle, 7, RAMPS.aqua),
    gem(d, w - 31, middle, 7, RAMPS.aqua),
  );
}
