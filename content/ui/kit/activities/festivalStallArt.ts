/*
 * Paints the pictures for a festival's ladders, packs, tasks, sign-in and piggy bank. A
 * `StallTheme` goes into the functions that return pictures by file name, and they share `framed`
 * for lands behind a gilded rim. What depends on no festival, such as `taskFrame`, `nameplate` and
 * `pigMarks`, is drawn once when the module loads. Many sizes and offsets repeat those of the
 * layouts in `festivalStalls`, so the two change together.
 */
import { box, gem, gilded, ribbonShape } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { emblem, inlay, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, type Drawing, draw, ellipse, g, n, path, rect } from '#content/art/svg';
import { packBadge, packGround, packPicture, stepGround } from './recharge';
import { dayGround, lastDayGround, seal } from './signIn';

/** The pictures of the pages in `festivalStalls`, by the names that code asks for. */

/** What a festival looks like: its two colours, its land, and the shapes of its things. */
export interface StallTheme {
  tone: Material;
  trim: Material;
  /**
   * Its seed is a starting point: the pictures add 1 to 4 to it, so one festival gets a different
   * seed for each.
   */
  land: SceneOptions;
  /** Above the ladders: for all recharges together, and for those day by day. */
  total: string;
  days: string;
  /** The packs, from the small ones to the large ones. */
  packs: readonly (readonly [shape: string, tone: Material])[];
}

/** A land behind a frame, darkened for what stands on it. */
export function framed(width: number, height: number, land: SceneOptions, dark: number, tone: Material): Art {
  // The scene becomes a picture of its own first, so that it can be inlaid as one piece and
  // clipped to the rounded edge.
  const scene = draw(width, height, (d) => paintScene(d, land));
  return draw(width, height, (d) => {
    const edge = box(4, 4, width - 8, height - 8, 16);
    // The veil is a fifth lighter halfway: a `dark` of 0.5 gives .5, .4 and .5.
    const veil = d.linear(`0 ${INK.night} ${dark}, .5 ${INK.night} ${n(dark * 0.8)}, 1 ${INK.night} ${dark}`);
    d.add(
      g({ 'clip-path': d.clip(path(edge)) }, inlay(scene, 0, 0), rect(0, 0, width, height, 0, { fill: veil })),
      gilded(d, edge, 4),
      gem(d, width / 2, 5, 8, RAMPS[tone]),
    );
  });
}

const thing = (shape: string, tone: Material): Art =>
  draw(128, 128, (d) => d.add(rays(d, 64, 64, 62, RAMPS[tone], 14), emblem(d, shape, RAMPS[tone], 64, 64, 92)));

const ribbon = (tone: Material): Art =>
  draw(600, 84, (d) => {
    const [, bright, middle, deep] = RAMPS[tone];
    // The notches reach in to 34 and 566, outside the banner text of the charge page, which runs
    // from 50 to 550 within this picture.
    const band = 'M14 10H586L566 42L586 74H14L34 42Z';
    d.add(
      path(band, { fill: d.linear(`0 ${bright}, .5 ${middle}, 1 ${deep}`), opacity: 0.94 }),
      gilded(d, band, 3),
      gem(d, 300, 10, 7, RAMPS[tone]),
    );
  });

/** The pictures of ladders and packs. */
export const stallPictures = ({ tone, trim, land, total, days, packs }: StallTheme): Record<string, Art> => ({
  'cj_6.png': framed(766, 132, { ...land, seed: (land.seed ?? 1) + 1 }, 0.5, tone),
  'cj_14.png': thing(total, trim),
  'cj_13.png': thing(days, tone),
  'cj_11.png': ribbon(tone),
  'cj_12.png': ribbon(trim),
  'ch_6.png': stepGround(tone),
  'cj_8.png': packGround(tone),
  ...Object.fromEntries(packs.map(([, color], i) => [`cj_9_${i + 1}.png`, packBadge(color)])),
  ...Object.fromEntries(packs.map(([shape, color], i) => [`t${i + 1}.png`, packPicture(shape, color)])),
});

/** Lies under the tasks, and fills whole screens elsewhere. */
export const taskLand = (land: SceneOptions): Art => {
  // The spread copies the land, so the theme's own seed stays as it was. A missing seed counts as
  // 1 and gives 3 here, while a seed of 0 is kept and gives 2.
  const scene = draw(1280, 720, (d) => paintScene(d, { ...land, seed: (land.seed ?? 1) + 2 }));
  // The sparks come after the veil, so it doesn't dim them.
  return draw(1280, 720, (d) =>
    d.add(inlay(scene, 0, 0), rect(0, 0, 1280, 720, 0, { fill: INK.night, opacity: 0.5 }), sparks(d, 40)),
  );
};

/**
 * The task page puts its land at 6 to 1030 across, two pixels inside this outline, which runs from
 * 4 to 1032.
 */
export const taskFrame = draw(1036, 616, (d) => d.add(gilded(d, box(4, 4, 1028, 608, 8), 4), gem(d, 518, 5, 8)));

/** Lanterns on a string. */
const lanterns = (tones: readonly Material[]): Art =>
  draw(436, 96, (d) => {
    // This is the curve of the string below, as a function of x: 8 at the ends, 6 and 430, and 34
    // in the middle, where the path's control point of 60 gives (8 + 2 × 60 + 8) / 4 = 34. Change
    // one without the other and the lanterns leave the string.
    const y = (x: number) => 8 + 26 * (1 - ((x - 218) / 212) ** 2);
    const lantern = (x: number, tone: Material): string => {
      const [light, bright, middle, deep] = RAMPS[tone];
      // The glow comes first so that it lies behind the body, and each piece is measured from
      // `y(x)`, so a lantern hangs as a whole.
      return (
        circle(x, y(x) + 24, 32, { fill: d.radial(`0 ${bright} .5, 1 ${bright} 0`) }) +
        ellipse(x, y(x) + 24, 17, 15, { fill: d.radial(`0 ${light}, .5 ${bright}, 1 ${middle}`), stroke: deep }) +
        rect(x - 7, y(x) + 7, 14, 5, 1, { fill: RAMPS.gold[1] }) +
        path(`M${n(x)} ${n(y(x) + 40)}v14`, { stroke: bright, 'stroke-width': 3 })
      );
    };
    // Eight lanterns stand from 36 to 400, evenly about the middle at 218. The tones repeat in
    // turn, so the list needs at least one.
    d.add(
      path('M6 8Q218 60 430 8', { fill: 'none', stroke: RAMPS.gold[2], 'stroke-width': 2.4 }),
      ...Array.from({ length: 8 }, (_, i) => lantern(36 + i * 52, tones[i % tones.length]!)),
    );
  });

export const signInPictures = (theme: StallTheme, shape: string): Record<string, Art> => ({
  'n_bg1.png': framed(1036, 616, { ...theme.land, seed: (theme.land.seed ?? 1) + 3 }, 0.55, theme.tone),
  'n_wa.png': lanterns([theme.tone, theme.trim, 'rose']),
  'n_hd2.png': dayGround(theme.tone),
  'n_hd3.png': lastDayGround(theme.trim, shape),
  'n_hp2.png': seal(theme.trim, 68),
  'n_hp1.png': seal(theme.trim),
  // The grand prize of the last day.
  'spring.png': draw(216, 250, (d) =>
    d.add(
      rays(d, 108, 125, 106, RAMPS[theme.trim]),
      paintedShape(d, 'kimono', { main: RAMPS.ruby, trim: RAMPS.paper }, 26, 64, 164),
    ),
  ),
});

export const pigPictures = ({ tone, trim, land }: StallTheme): Record<string, Art> => ({
  'cq_wa.png': draw(160, 160, (d) =>
    d.add(rays(d, 80, 80, 78, RAMPS[trim], 18), emblem(d, 'piggy-bank', RAMPS.rose, 80, 76, 124)),
  ),
  'cq_bg2.png': framed(506, 186, { ...land, seed: (land.seed ?? 1) + 4 }, 0.62, trim),
  'cq_bg1.png': draw(664, 420, (d) => {
    // The outline runs from 4 to 416 down, so the gems at 5 and 415 sit on its upper and lower
    // rims.
    const edge = box(4, 4, 656, 412, 16);
    d.add(
      path(edge, { fill: d.linear(`0 ${RAMPS[tone][3]} .9, .4 ${INK.deep} .92, 1 ${INK.night} .94`) }),
      gilded(d, edge, 3.4),
      gem(d, 332, 5, 8, RAMPS[tone]),
      gem(d, 332, 415, 8, RAMPS[trim]),
    );
  }),
  'cj_tc.png': draw(560, 200, (d) => {
    // The rays reach 130 from (86, 96), past the left, upper and lower edges, so they are clipped
    // to the card. In `pigTip` they spread from behind the item.
    const edge = box(3, 3, 554, 194, 14);
    d.add(
      path(edge, { fill: d.linear(`0 ${RAMPS[tone][3]}, 1 ${INK.night}`, 0) }),
      g({ 'clip-path': d.clip(path(edge)) }, rays(d, 86, 96, 130, RAMPS[trim]), sparks(d, 12)),
      gilded(d, edge, 2.6),
    );
  }),
});

/** The name under a portrait. */
export const nameplate = draw(370, 92, (d) => d.add(ribbonShape(d, 0, 14, 370)));

const frame = (d: Drawing, width: number): string => gilded(d, box(8, 8, 114, 160, 12), width);

/** The cards of the piggy bank's parts, and how they stand. */
export const pigMarks = {
  part: draw(118, 164, (d) => {
    // The gold line at 108 runs between the item, which ends at 100 in the layout, and the title,
    // which begins at 110.
    const edge = box(2, 2, 114, 160, 12);
    d.add(
      path(edge, { fill: d.linear(`0 ${INK.light}, .6 ${INK.base}, 1 ${INK.deep}`) }),
      rect(2, 108, 114, 2, 0, { fill: RAMPS.gold[1], opacity: 0.7 }),
      gilded(d, edge, 2),
    );
  }),
  due: draw(130, 176, (d) => {
    // The outline is that of `part` moved by 6, which the layout takes back by placing this
    // picture at -6, -6. The margin of 8 leaves room for the widest stroke, which reaches 7
    // outwards.
    const glow = (width: number, opacity: number) =>
      path(box(8, 8, 114, 160, 12), {
        fill: 'none',
        stroke: RAMPS.gold[0],
        'stroke-width': width,
        'stroke-opacity': opacity,
      });
    // Wide and faint first, then narrower and stronger, with the gilded rim on top, so the light
    // fades outwards.
    d.add(glow(14, 0.25), glow(8, 0.45), frame(d, 5));
  }),
  veil: draw(90, 90, (d) => d.add(rect(0, 0, 90, 90, 12, { fill: INK.night, opacity: 0.6 }))),
  tick: draw(60, 60, (d) => {
    // The same stroke is drawn twice, dark at 15 and light at 8 over it, which leaves a dark edge
    // of 3.5 on each side.
    const line = { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round' };
    d.add(
      path('M14 32L26 44L48 16', { ...line, stroke: '#07432b', 'stroke-width': 15 }),
      path('M14 32L26 44L48 16', { ...line, stroke: '#8ff0a4', 'stroke-width': 8 }),
    );
  }),
};
