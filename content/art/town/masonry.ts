/*
 * Turns positions, sizes and colours into SVG markup for walls, roofs, windows, rocks and trees.
 * Small helpers such as box, arch and disc return bare path data, which solid and covered paint,
 * and larger pieces such as tower or pillar join the markup of smaller ones. The Drawing passed
 * along supplies the gradients and clips that the markup refers to, so a piece belongs in the
 * drawing it was made with. Order within a joined string is paint order: later parts hide earlier
 * ones. Irregular surfaces draw their variation from dice seeded by their own geometry.
 */
import type { Material } from '../icons';
import { paintedShape } from '../itemIcon';
import { blend } from '../moods';
import { RAMPS } from '../palette';
import { circle, type Drawing, dice, ellipse, g, n, path, rect } from '../svg';

/** What the town is built of, in the light of a low sun from the left. */

const SUN = '#ffe2a8';
const SHADE = '#2a1a4e';
export const LINE = '#26142c';
export const LAMP = '#ffcf66';
export const STONE = '#c2ad9e';
export const PLASTER = '#efd9b4';
export const TIMBER = '#6a3c28';
export const BRASS = '#e8b44e';

export const lit = (color: string, part = 0.4): string => blend(color, SUN, part);
export const dim = (color: string, part = 0.5): string => blend(color, SHADE, part);
const edge = { stroke: LINE, 'stroke-width': 1.3, 'stroke-linejoin': 'round' } as const;

/**
 * Relative moves from the upper left corner. The closing z brings the pen back to that corner,
 * which crate relies on to append a diagonal.
 */
export const box = (x: number, y: number, w: number, h: number): string => `M${n(x)} ${n(y)}h${n(w)}v${n(h)}h${n(-w)}z`;
/** A round arch that stands on (x, foot). */
export const arch = (x: number, foot: number, w: number, h: number): string =>
  `M${n(x - w / 2)} ${n(foot)}v${n(w / 2 - h)}a${n(w / 2)} ${n(w / 2)} 0 0 1 ${n(w)} 0V${n(foot)}z`;
/**
 * Two half arcs make an ellipse as path data, so that it can be handed to solid or joined with
 * other discs in one path, which an ellipse element could not.
 */
export const disc = (x: number, y: number, rx: number, ry = rx): string =>
  `M${n(x - rx)} ${n(y)}a${n(rx)} ${n(ry)} 0 1 0 ${n(2 * rx)} 0a${n(rx)} ${n(ry)} 0 1 0 ${n(-2 * rx)} 0z`;
export const line = (d: string, stroke: string, width: number, opacity = 1): string =>
  path(d, { fill: 'none', stroke, 'stroke-width': width, 'stroke-linecap': 'round', opacity });

/** An outlined shape, bright on its sunny side. */
export const solid = (d: Drawing, shape: string, color: string, angle = 12): string =>
  path(shape, { fill: d.linear(`0 ${lit(color, 0.42)}, .38 ${color}, 1 ${dim(color, 0.58)}`, angle), ...edge });

/**
 * The middle stop has 35% of the given opacity, so the light falls off quickly: with 0.6 it is
 * 0.21 at 45% of the radius and 0 at the rim. Since ry comes last and defaults to rx, a flat glow
 * has to spell out colour and opacity too.
 */
export const glow = (d: Drawing, x: number, y: number, rx: number, color = LAMP, opacity = 0.6, ry = rx): string =>
  ellipse(x, y, rx, ry, { fill: d.radial(`0 ${color} ${opacity}, .45 ${color} ${n(opacity * 0.35)}, 1 ${color} 0`) });

/**
 * The rectangle around a shape, given by hand because path data is not measured here. It has to
 * enclose the shape, or the part outside gets no stones, tiles or faces.
 */
type Bounds = readonly [x: number, y: number, w: number, h: number];

/** A shape covered with courses of stones or of round tiles, each a little different. */
function covered(d: Drawing, shape: string, [x, y, w, h]: Bounds, color: string, size: number, tiles: boolean): string {
  // The seed is built from place and width, so walls side by side start from different seeds. For
  // x 10, y 20, w 30 it is 70 + 260 + 30 = 360.
  const next = dice(Math.round(x * 7 + y * 13 + w));
  // Stones of size 8 are 16 wide; tiles of size 7 are 9.1 wide.
  const wide = tiles ? size * 1.3 : size * 2;
  const pieces: string[] = [];
  // The last row may overshoot: h 20 with size 8 gives rows at 0, 8 and 16, ending at 24. The clip
  // below cuts the surplus.
  for (let row = 0; row * size < h; row++) {
    // Odd rows start half a piece further left, so that joints do not line up from row to row.
    // Shifting to the right instead would leave a gap at the left edge.
    for (let left = x - (row % 2) * wide * 0.5; left < x + w; left += wide) {
      const top = y + row * size;
      // A tile has straight sides of 0.45 of the size and a curve whose control point lies 1.1
      // lower. A quadratic curve reaches half that depth, so the tip is at 0.45 + 0.55 = 1 size,
      // exactly one row down. The top stays open and gets no stroke.
      const piece = tiles
        ? `M${n(left)} ${n(top)}v${n(size * 0.45)}q${n(wide / 2)} ${n(size * 1.1)} ${n(wide)} 0v${n(-size * 0.45)}`
        : box(left, top, wide, size);
      // Squaring the roll keeps most tints faint: a roll of 0.5 gives 0.065 of the possible 0.26.
      // Two rolls are used per piece, so an extra one would change the pattern of the pieces after
      // it.
      pieces.push(path(piece, { fill: next() < 0.5 ? SUN : SHADE, 'fill-opacity': next() ** 2 * 0.26 }));
    }
  }
  // Set on the group and inherited by the pieces, which have no stroke of their own.
  const joints = { stroke: SHADE, 'stroke-opacity': tiles ? 0.45 : 0.3, 'stroke-width': 0.7 };
  // The plain shape comes first, since the pieces are translucent and need its colour and shading
  // beneath them. The clip trims them to the outline.
  return solid(d, shape, color) + g({ 'clip-path': d.clip(path(shape)), ...joints }, ...pieces);
}

export const stonework = (d: Drawing, shape: string, bounds: Bounds, color = STONE, size = 8): string =>
  covered(d, shape, bounds, color, size, false);

/**
 * The shade is 16 high whatever the wall, so a wall lower than that would show it hanging below
 * its foot.
 */
const eaveShadow = (d: Drawing, x: number, y: number, w: number): string =>
  rect(x, y, w, 16, 0, { fill: d.linear(`0 ${SHADE} .6, 1 ${SHADE} 0`) });

/**
 * Here x and y are the upper left corner, as for box, ledge and framed. The pieces that take a
 * foot, such as pane, tower and pillar, are placed by their middle instead; crate is the exception
 * and uses its left edge.
 */
export const wall = (d: Drawing, x: number, y: number, w: number, h: number, color = STONE): string =>
  stonework(d, box(x, y, w, h), [x, y, w, h], color) + eaveShadow(d, x, y, w);

/**
 * The angle of 80 turns the gradient so that the light falls on the upper edge rather than the
 * left side.
 */
export const ledge = (d: Drawing, x: number, y: number, w: number, h = 6, color = STONE): string =>
  solid(d, box(x, y, w, h), lit(color, 0.25), 80);

/** Plaster between beams. */
export function framed(d: Drawing, x: number, y: number, w: number, h: number, color = PLASTER): string {
  // Bays are about 30 wide: w 100 gives 3 bays of 33.3. At least two are needed, because the
  // braces take the first and the last bay and would cross in a single one.
  const bays = Math.max(2, Math.round(w / 30));
  const bay = w / bays;
  // One post more than there are bays, so that both edges have one.
  const posts = Array.from({ length: bays + 1 }, (_, i) => `M${n(x + i * bay)} ${n(y)}v${n(h)}`).join('');
  // The braces rise from the lower outer corners to the tops of the next posts inward.
  const braces = `M${n(x)} ${n(y + h)}l${n(bay)} ${n(-h)}M${n(x + w)} ${n(y + h)}l${n(-bay)} ${n(-h)}`;
  const beams = line(`${posts}${braces}M${n(x)} ${n(y + h)}h${n(w)}`, TIMBER, 3);
  return solid(d, box(x, y, w, h), color) + beams + eaveShadow(d, x, y, w);
}

/** A hipped roof with curved eaves over a wall from x to x + w. */
export function roof(d: Drawing, x: number, eaves: number, w: number, h: number, color: string): string {
  // The inset is how far the ridge draws in at either end. The limit of 0.3 w leaves a ridge of at
  // least 0.4 w on a steep roof; w 100 and h 40 give an inset of 20 and a ridge of 60.
  const [inset, top] = [Math.min(w * 0.3, h * 0.5), eaves - h];
  // The eaves reach 11 past the wall on both sides and sag by 3, half of the control point's 6.
  // The bounds given to covered follow from this: w + 22 wide and h + 4 high.
  const shape =
    `M${n(x - 11)} ${n(eaves)}Q${n(x + inset * 0.6)} ${n(eaves - h * 0.35)} ${n(x + inset)} ${n(top)}H${n(x + w - inset)}` +
    `Q${n(x + w - inset * 0.6)} ${n(eaves - h * 0.35)} ${n(x + w + 11)} ${n(eaves)}q${n(-w / 2 - 11)} 6 ${n(-w - 22)} 0z`;
  const ridge = ledge(d, x + inset - 3, top - 3, w - 2 * inset + 6, 5, dim(color, 0.2));
  return covered(d, shape, [x - 11, top, w + 22, h + 4], color, 7, true) + ridge;
}

/** A gable that faces the viewer. */
export function gable(d: Drawing, x: number, eaves: number, w: number, h: number, color: string): string {
  // Here x is the middle, unlike in roof. The slopes stay open so they can serve three times:
  // closed with z for the plaster, then as a dark line of 8.5 and a coloured one of 6, which
  // leaves a dark rim of 1.25 on both sides.
  const slopes = `M${n(x - w / 2 - 4)} ${n(eaves + 2)}Q${n(x - w * 0.2)} ${n(eaves - h * 0.45)} ${n(x)} ${n(eaves - h)}Q${n(x + w * 0.2)} ${n(eaves - h * 0.45)} ${n(x + w / 2 + 4)} ${n(eaves + 2)}`;
  return (
    path(`${slopes}z`, { fill: d.linear(`0 ${lit(PLASTER)}, 1 ${dim(PLASTER, 0.4)}`, 20) }) +
    line(slopes, LINE, 8.5) +
    line(slopes, lit(color, 0.15), 6)
  );
}

export function spire(d: Drawing, x: number, eaves: number, w: number, h: number, color: string): string {
  // The lower edge sags by 0.08 w, and the bounds allow 6 for it. A width of 62 sags about 5;
  // beyond 75 the bounds would have to grow.
  const shape = `M${n(x - w / 2)} ${n(eaves)}Q${n(x - w * 0.14)} ${n(eaves - h * 0.4)} ${n(x)} ${n(eaves - h)}Q${n(x + w * 0.14)} ${n(eaves - h * 0.4)} ${n(x + w / 2)} ${n(eaves)}q${n(-w / 2)} ${n(w * 0.16)} ${n(-w)} 0z`;
  const finial = line(`M${n(x)} ${n(eaves - h)}v-7`, BRASS, 1.6) + circle(x, eaves - h - 1, 2.2, { fill: BRASS });
  return covered(d, shape, [x - w / 2, eaves - h, w, h + 6], color, 6, true) + finial;
}

export function pane(d: Drawing, x: number, foot: number, w: number, h: number, color = LAMP): string {
  const fill = d.linear(`0 ${color}, 1 ${blend(color, '#ffffff', 0.65)}`);
  // Narrow panes go without bars, which would fill them: a width of 8 has none, a width of 12 gets
  // the cross.
  const bars =
    w > 9 ? line(`M${n(x)} ${n(foot)}v${n(-h)}M${n(x - w / 2)} ${n(foot - h * 0.45)}h${n(w)}`, LINE, 1, 0.75) : '';
  return glow(d, x, foot - h / 2, h * 1.15, color, 0.5) + path(arch(x, foot, w, h), { fill, ...edge }) + bars;
}

/**
 * Window and spire scale with w alone, while h only sets where the wall ends. For w 28 the spire
 * is 40.6 wide and 37.8 high, and it starts 2 below the wall's top so that no gap shows. The spire
 * therefore adds to h.
 */
export function tower(d: Drawing, x: number, foot: number, w: number, h: number, tiles: string, color = STONE): string {
  return (
    wall(d, x - w / 2, foot - h, w, h, color) +
    pane(d, x - w * 0.06, foot - h + w * 0.85, w * 0.22, w * 0.42) +
    spire(d, x, foot - h + 2, w * 1.45, w * 1.35, tiles)
  );
}

/**
 * The stone surround shares the door's foot and is 9 wider and 5 higher, so 4.5 of it shows on
 * both sides. The glow goes on last to spill over door and threshold.
 */
export const door = (d: Drawing, x: number, foot: number, w: number, h: number, color = LAMP): string =>
  solid(d, arch(x, foot, w + 9, h + 5), lit(STONE, 0.2)) +
  path(arch(x, foot, w, h), { fill: d.linear(`0 ${dim(color, 0.6)}, .6 ${color}, 1 #fff6dc`), ...edge }) +
  glow(d, x, foot - h * 0.2, w * 1.3, color, 0.5);

/**
 * Going down, a step is 6 lower and 12 wider than the one before: a flight of w 100 is 124 wide at
 * its third step. A count of 0 gives an empty string.
 */
export function steps(d: Drawing, x: number, top: number, w: number, count: number, color = STONE): string {
  const step = (i: number) => ledge(d, x - w / 2 - i * 6, top + i * 6, w + i * 12, 6, color);
  return Array.from({ length: count }, (_, i) => step(i)).join('');
}

/**
 * The capital rises 3 above foot - h, so the pillar is h + 3 tall; the base ends exactly on the
 * foot.
 */
export const pillar = (d: Drawing, x: number, foot: number, w: number, h: number, color = '#efe2d4'): string =>
  solid(d, box(x - w / 2, foot - h, w, h), color, 0) +
  ledge(d, x - w / 2 - 2, foot - h - 3, w + 4, 5, color) +
  ledge(d, x - w / 2 - 2, foot - 4, w + 4, 4, color);

/**
 * Takes the centre and passes on the upper left corner: size 46 at (85, 28) starts at (62, 5).
 */
export const emblem = (
  d: Drawing,
  shape: string,
  x: number,
  y: number,
  size: number,
  main: Material = 'gold',
): string => paintedShape(d, shape, { main: RAMPS[main], trim: RAMPS.gold }, x - size / 2, y - size / 2, size);

/**
 * The sides are h long and the notch rises 0.45 w between the tails. The diamond starts at a
 * quarter of h and is 12 high, so a very short banner has no room for it.
 */
export const banner = (d: Drawing, x: number, top: number, w: number, h: number, color: string): string =>
  solid(
    d,
    `M${n(x - w / 2)} ${n(top)}h${n(w)}v${n(h)}l${n(-w / 2)} ${n(-w * 0.45)}l${n(-w / 2)} ${n(w * 0.45)}z`,
    color,
  ) +
  line(`M${n(x - w / 2 - 2)} ${n(top)}h${n(w + 4)}`, BRASS, 2.6) +
  path(`M${n(x)} ${n(top + h * 0.25)}l${n(w * 0.22)} 6l${n(-w * 0.22)} 6l${n(-w * 0.22)} -6z`, { fill: BRASS });

export function awning(d: Drawing, x: number, top: number, w: number, color: string): string {
  const count = Math.round(w / 13);
  const stripe = (i: number) => {
    // Stripes are wider below than above, as the cloth spreads 7 past both ends. For w 80 there
    // are 6 stripes, 13.3 wide at the top and 15.7 at the hem.
    const [from, wide] = [x - 7 + (i * (w + 14)) / count, (w + 14) / count];
    const shape = `M${n(x + (i * w) / count)} ${n(top)}L${n(from)} ${n(top + 19)}q${n(wide / 2)} 11 ${n(wide)} 0L${n(x + ((i + 1) * w) / count)} ${n(top)}z`;
    const tone = i % 2 ? '#fff1d8' : color;
    // The thinner stroke has to follow the spread of edge, which would otherwise set it back to
    // 1.3.
    return path(shape, {
      fill: d.linear(`0 ${dim(tone, 0.35)}, .7 ${lit(tone, 0.15)}, 1 ${tone}`),
      ...edge,
      'stroke-width': 0.8,
    });
  };
  return Array.from({ length: count }, (_, i) => stripe(i)).join('');
}

export const barrel = (d: Drawing, x: number, foot: number): string =>
  solid(d, `M${x - 8} ${foot}q-5 -11 0 -22h16q5 11 0 22z`, '#a9703c') +
  line(`M${x - 10} ${foot - 6}h20m0 -10h-20`, LINE, 1.4, 0.8);

/**
 * The diagonal continues from the box's closing point, its upper left corner, and so needs no move
 * of its own.
 */
export const crate = (d: Drawing, x: number, foot: number, size = 20): string =>
  solid(d, box(x, foot - size, size, size), '#c08c4c') +
  line(`${box(x + 2.5, foot - size + 2.5, size - 5, size - 5)}l${size - 5} ${size - 5}`, TIMBER, 1.6);

export const crystal = (d: Drawing, x: number, y: number, size: number, color: string): string =>
  glow(d, x, y, size * 1.9, color, 0.6) +
  path(
    `M${n(x)} ${n(y - size)}l${n(size * 0.45)} ${n(size * 0.8)}L${n(x)} ${n(y + size)}l${n(-size * 0.45)} ${n(-size * 1.2)}z`,
    {
      fill: d.linear(`0 #fff, .45 ${color}, 1 ${dim(color, 0.45)}`, 15),
      ...edge,
    },
  ) +
  line(`M${n(x)} ${n(y - size)}l${n(size * 0.08)} ${n(size * 0.9)}L${n(x)} ${n(y + size)}`, '#fff', 0.8, 0.6);

/** A crown of leaves: dabs from the shade at the lower right to the light at the upper left. */
export function foliage(x: number, y: number, rx: number, ry: number, color = '#3f7d52'): string {
  // No Drawing is needed, since the leaves use flat colours.
  const next = dice(Math.round(x * 3 + y * 5 + rx));
  const dab = Math.min(9, 2 + rx * 0.12);
  // Tones run from dark to light and are painted in that order. Higher layers reach less far, from
  // 1 down to 0.44, and hold fewer dabs, so the darker ones stay visible around them.
  const layers = [dim(color, 0.68), dim(color, 0.38), color, lit(color, 0.3), lit(color, 0.55)].map((tone, layer) => {
    const reach = 1 - layer * 0.14;
    // The number follows the crown's area over a dab's: rx 20 and ry 10 give dabs of 4.4, 27 in
    // the darkest layer and 4 in the lightest.
    const dabs = Array.from({ length: Math.round(((rx * ry) / (dab * dab)) * (2.6 - layer * 0.56)) }, () => {
      // The square root spreads the dabs evenly over the area; without it they would crowd at the
      // centre.
      const [angle, far] = [next() * 6.283, Math.sqrt(next()) * reach];
      const size = dab * (0.6 + next() * 0.6) * (1 - layer * 0.1);
      return disc(
        x + (Math.cos(angle) * far - layer * 0.07) * rx,
        y + (Math.sin(angle) * far - layer * 0.09) * ry,
        size,
        size * 0.75,
      );
    });
    return path(dabs.join(''), { fill: tone });
  });
  // A dark ellipse behind the dabs closes the gaps that chance leaves between them.
  return ellipse(x, y, rx * 0.9, ry * 0.9, { fill: dim(color, 0.68) }) + layers.join('');
}

/**
 * The size is roughly the full height, as the top crown reaches 0.98 of it. A missing colour
 * passes on as undefined, so foliage falls back to its own green.
 */
export const tree = (d: Drawing, x: number, foot: number, size: number, color?: string): string =>
  solid(
    d,
    `M${n(x - size * 0.09)} ${foot}q${n(size * 0.08)} ${n(-size * 0.2)} ${n(size * 0.04)} ${n(-size * 0.6)}h${n(size * 0.09)}q${n(-size * 0.02)} ${n(size * 0.4)} ${n(size * 0.06)} ${n(size * 0.6)}z`,
    TIMBER,
  ) +
  foliage(x + size * 0.16, foot - size * 0.55, size * 0.27, size * 0.2, color) +
  foliage(x - size * 0.18, foot - size * 0.58, size * 0.25, size * 0.19, color) +
  foliage(x, foot - size * 0.76, size * 0.28, size * 0.22, color);

/** A rock of flat faces inside an outline. */
export function crag(d: Drawing, shape: string, [x, y, w, h]: Bounds, color: string): string {
  // Position is left out of the seed, so moving a rock keeps its seed.
  const next = dice(Math.round(w + h));
  // One face for about 330 square units: 100 by 66 gives 20.
  const faces = Array.from({ length: Math.round((w * h) / 330) }, () => {
    const [wide, tall] = [8 + next() * 16, 14 + next() * 36];
    const face = `M${n(x + next() * w)} ${n(y + next() * h - 15)}l${n(wide)} ${n(tall * 0.25)}l${n(-wide * 0.3)} ${n(tall * 0.75)}l${n(-wide * 0.9)} ${n(-tall * 0.3)}z`;
    return path(face, { fill: next() < 0.42 ? SUN : SHADE, opacity: 0.06 + next() * 0.2 });
  });
  return solid(d, shape, color, 25) + g({ 'clip-path': d.clip(path(shape)) }, ...faces);
}

/**
 * Lies 8 to the right, away from the sun. Add it before the thing that casts it, or it will darken
 * that thing's foot.
 */
export const footShadow = (d: Drawing, x: number, y: number, rx: number): string =>
  glow(d, x + 8, y, rx, '#140a28', 0.95, 16);
