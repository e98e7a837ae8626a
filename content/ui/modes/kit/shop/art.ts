/*
 * Draws the pictures of an event shop from one theme and hands them back keyed by file path.
 * `shopPictures` is the way in: it paints the scene behind the window, the stall under the roof
 * that the theme picks, a card for each quality and the veils for goods. The layout places its
 * texts and icons by the same `STALL`, `GOOD`, `ROOF` and `TAG`, so the bands here must stay where
 * the labels expect them. Within a drawing later parts cover earlier ones, so their order matters.
 */
import { box, gem, gilded, panelBody, ribbonShape, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { GOLD, INK, QUALITY, RAMPS } from '#content/art/palette';
import { rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, type Drawing, draw, g, n, path, rect } from '#content/art/svg';
import { GOOD, ROOF, STALL, TAG } from './sizes';

/** What the shop of a mode looks like. */
export interface ShopTheme {
  land: SceneOptions;
  /**
   * Typed from the keys of `ROOFS`, so a roof added there becomes a valid choice here.
   */
  roof: keyof typeof ROOFS;
  /** Two colours of the roof; the first is also that of the goods' strips. */
  tones: readonly [Material, Material];
  /** On the roof. */
  shape: string;
}

/**
 * Returns its markup instead of adding it, so `stall` decides what the roof covers.
 */
type Roof = (d: Drawing, tones: ShopTheme['tones']) => string;

const [WIDTH, HEIGHT] = STALL;

/** Strips of cloth side by side; `edge` ends each at its foot. */
function strips(d: Drawing, tones: ShopTheme['tones'], count: number, edge: (x: number, w: number) => string): string {
  const w = WIDTH / count;
  return Array.from({ length: count }, (_, i) => {
    const [, bright, middle, deep] = RAMPS[tones[i % 2]!];
    // The pen stands at the strip's right foot, at y 46, when `edge` takes over. `edge` must lead
    // it back to the left foot at `x`, or `Z` closes the strip with a slanted side. Both edges in
    // use dip 18 further, down to `ROOF`.
    const cloth = `M${n(i * w)} 6H${n((i + 1) * w)}V${ROOF - 18}${edge(i * w, w)}Z`;
    return path(cloth, { fill: d.linear(`0 ${deep}, .35 ${middle}, .8 ${bright}, 1 ${middle}`), stroke: deep });
  }).join('');
}

/**
 * `satisfies` checks each entry as a `Roof` yet keeps the literal keys that `ShopTheme` needs.
 */
const ROOFS = {
  /** A fair's awning. */
  awning: (d, tones) => strips(d, tones, 18, (x, w) => `A${n(w / 2)} 18 0 0 1 ${n(x)} ${ROOF - 18}`),
  /** A caravan's tent. */
  tent: (d, tones) => strips(d, tones, 12, (x, w) => `L${n(x + w / 2)} ${ROOF}L${n(x)} ${ROOF - 18}`),
  /** The eaves of a temple. */
  temple: (d, [main, trim]) => {
    const eaves = `M0 ${ROOF}Q46 ${ROOF - 10} 70 12H${WIDTH - 70}Q${WIDTH - 46} ${ROOF - 10} ${WIDTH} ${ROOF}Z`;
    const tiles = Array.from({ length: 26 }, (_, i) => {
      // The lines fan out towards the foot: the first starts at x 84 and ends at 431 - 347 * 1.16
      // = 28.5, the last mirrors it from 778 to 833.5.
      const x = 84 + i * ((WIDTH - 168) / 25);
      return path(`M${n(x)} 14L${n(WIDTH / 2 + (x - WIDTH / 2) * 1.16)} ${ROOF - 4}`, {
        stroke: RAMPS[trim][1],
        'stroke-width': 2,
        opacity: 0.45,
      });
    });
    return (
      path(eaves, { fill: d.linear(`0 ${RAMPS[main][1]}, .5 ${RAMPS[main][2]}, 1 ${RAMPS[main][3]}`) }) +
      tiles.join('') +
      gilded(d, eaves, 3)
    );
  },
  /** An iron gate with spikes. */
  gate: (d, [main, trim]) => {
    const spikes = Array.from({ length: 33 }, (_, i) => {
      const x = 14 + i * ((WIDTH - 28) / 32);
      // Each fourth spike is taller and wider. With 33 of them, indexes 0 and 32 are both tall, so
      // the row ends alike on either side.
      const [top, r] = i % 4 ? [16, 5] : [2, 8];
      return path(`M${n(x)} ${top}L${n(x + r)} ${top + 18}L${n(x + 3)} ${ROOF}H${n(x - 3)}L${n(x - r)} ${top + 18}Z`, {
        fill: d.linear(`0 ${RAMPS[trim][1]}, .4 ${RAMPS[trim][2]}, 1 ${INK.night}`),
      });
    });
    const rail = rect(0, 38, WIDTH, 14, 4, { fill: d.linear(`0 ${RAMPS[main][2]}, 1 ${RAMPS[main][3]}`) });
    return spikes.join('') + rail + gilded(d, box(0, 38, WIDTH, 14, 4), 1.6);
  },
} satisfies Record<string, Roof>;

const stall = ({ roof, tones, shape }: ShopTheme): Art =>
  draw(WIDTH, HEIGHT, (d) => {
    // Starts 30 above the roof's foot, so that the dark body and not the scene shows between the
    // scallops or points.
    const body = box(8, ROOF - 30, WIDTH - 16, HEIGHT - ROOF + 26, 14);
    d.add(
      path(body, { fill: d.linear(`0 ${RAMPS[tones[0]][3]} .93, .25 ${INK.deep} .93, 1 ${INK.night} .95`) }),
      gilded(d, body, 3),
      ROOFS[roof](d, tones),
      circle(WIDTH / 2, 34, 32, {
        fill: d.radial(`0 ${INK.light}, 1 ${INK.deep}`),
        stroke: GOLD.middle,
        'stroke-width': 3,
      }),
      paintedShape(d, shape, { main: RAMPS.gold, trim: RAMPS[tones[1]] }, WIDTH / 2 - 23, 11, 46),
    );
  });

const ground = ({ land, tones }: ShopTheme): Art =>
  draw(1280, 720, (d) => {
    // `land` is spread last, so a theme can override the vignette.
    paintScene(d, { vignette: 0.45, ...land });
    d.add(
      circle(205, 350, 300, { fill: d.radial(`0 ${RAMPS[tones[0]][1]} .5, 1 ${RAMPS[tones[0]][2]} 0`) }),
      g({ opacity: 0.4, transform: 'rotate(-4 205 350)' }, rays(d, 205, 350, 330, RAMPS[tones[0]], 20)),
      rect(0, 0, 1280, 90, 0, { fill: d.linear(`0 ${INK.night} .85, 1 ${INK.night} 0`) }),
      sparks(d, 30, RAMPS[tones[0]][0]),
    );
  });

/** A good before the light of its quality; the price stands on parchment. */
const card = (quality: Material, strip: Material): Art =>
  draw(...GOOD, (d) => {
    const [w, h] = GOOD;
    const tones = RAMPS[quality];
    // Clips the full-width bands below to the scooped corners. The gilding is added outside the
    // clip, or the outer part of its line would be cut away. The rays start at (99, 104), the
    // middle of the icon in the layout.
    const edge = scooped(3, 3, w - 6, h - 6, 11);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${tones[3]}, .6 ${INK.base}, 1 ${INK.night}`) }),
        g({ opacity: 0.55 }, rays(d, w / 2, 104, w * 0.6, tones)),
        rect(0, 0, w, 54, 0, { fill: INK.night, opacity: 0.66 }),
        rect(0, 53, w, 2, 0, { fill: tones[1], opacity: 0.8 }),
        rect(0, 144, w, TAG - 144, 0, { fill: d.linear(`0 ${INK.night} 0, .5 ${INK.night} .75, 1 ${INK.night} .8`) }),
        rect(0, TAG, w, h - TAG, 0, { fill: d.linear('0 #fdf5e2, 1 #dcc391') }),
        rect(0, TAG, w, 5, 0, { fill: RAMPS[strip][2] }),
      ),
      gilded(d, edge, 3.5),
    );
  });

/** Lies over a good that can't be had. */
const veil = (paint: (d: Drawing) => string): Art =>
  draw(...GOOD, (d) =>
    d.add(path(scooped(3, 3, GOOD[0] - 6, GOOD[1] - 6, 11), { fill: INK.night, opacity: 0.62 }), paint(d)),
  );

const locked = veil((d) => paintedShape(d, 'padlock', { main: RAMPS.gold, trim: RAMPS.steel }, 67, 70, 64));

const soldOut = veil((d) => {
  // The notches reach in to x 20 and 178, which leaves the sold-out label, from 24 to 174, wholly
  // on the band.
  const band = 'M6 86H192L178 110L192 134H6L20 110Z';
  return path(band, { fill: d.linear('0 #d8483a, 1 #6d0f16') }) + gilded(d, band, 3);
});

/** The same where no text says it: a crossed-out purse. */
const soldOutMark = veil(
  (d) =>
    paintedShape(d, 'shiny-purse', { main: RAMPS.steel }, 59, 66, 80) +
    path('M58 150L142 62', { stroke: RAMPS.ruby[2], 'stroke-width': 12, 'stroke-linecap': 'round' }) +
    gem(d, 58, 150, 7, RAMPS.ruby) +
    gem(d, 142, 62, 7, RAMPS.ruby),
);

/** The pictures of a mode's shop in a folder of skins; goods have one for each quality, "g1" to "g7". */
export function shopPictures(folder: string, theme: ShopTheme, hasSoldOutText = false): Record<string, Art> {
  // The keys become file names, so "bg" in folder "a" ends up as "a/bg.png". The number after `g`
  // is the index in `QUALITY`; reordering that list gives the cards other names.
  const pictures = {
    bg: ground(theme),
    hj1: stall(theme),
    js_ty: draw(380, 190, (d) => d.add(panelBody(d, 'tooltip', [8, 8, 364, 174]))),
    b55: locked,
    b56: hasSoldOutText ? soldOut : soldOutMark,
    name: draw(370, 92, (d) => d.add(ribbonShape(d, 0, 14, 370))),
    ...Object.fromEntries(QUALITY.map((quality, i) => [`g${i}`, card(quality, theme.tones[0])])),
  };
  return Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art]));
}
