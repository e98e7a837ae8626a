/*
 * Draws the pictures of a stage event from one theme. `stagePictures` paints an open, a closed and
 * a chosen version of each place in `SLOTS`, adds the plates, panels, dialogs and difficulty
 * badges, and returns them all keyed by file path. The place versions share `SLOT` and `MIDDLE`,
 * so they can be swapped or stacked without a shift. `route` and `outfitCard` stand apart, since
 * they need a colour or a character and not the theme; `route` reads `SLOTS` too, so the way
 * follows the places when they move.
 */
import { island } from '#content/art/atlas';
import { ledge } from '#content/art/dream';
import { box, dialog, gem, gilded, panelBody, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { GOLD, INK, RAMPS, type Ramp } from '#content/art/palette';
import { bust } from '#content/art/portrait';
import { emblem, inlay, sparks } from '#content/art/posters';
import { elementSigns, type Skins } from '#content/art/series';
import { type Art, circle, type Drawing, draw, ellipse, g, n, path, rect } from '#content/art/svg';
import outfits from '#content/skeletons/outfits';
import { outfitPortrait } from '#content/tables/kit/outfits';
import { FIRST_CLEAR, SIDE, SLOT, SLOTS } from './sizes';

/** The stage maps: five places in a land of their own, and what stands on each. */
export interface StageTheme {
  /** The whole screen behind the map. */
  ground: Art;
  /** Drifts before it. */
  veil: Art;
  /** The ground of a place, in the middle of `SLOT`. */
  land(d: Drawing, place: number): string;
  /**
   * Indexed by place, so it needs an entry for each of `SLOTS`; a shorter list fails when the
   * landmark is unpacked.
   */
  landmarks: readonly (readonly [shape: string, tone: Material])[];
  tone: Material;
}

const [W, H] = SLOT;
/**
 * The spot where a place's landmark stands, the ring centres and the way passes, a little below
 * half the height.
 */
const MIDDLE = [W / 2, H * 0.56] as const;

/** An island of sand and woods. */
export function seaIsle(place: number): string {
  // Valid for places 0 to 4 only; a sixth place needs a colour here first.
  const ground = ['#c8b483', '#7d9a5c', '#6f8f74', '#8a8f6a', '#7a7488'][place]!;
  const art = island([{ x: 160, y: 138, ground, wooded: place === 1 || place === 2 }], 320, 280);
  return inlay(art, W / 2 - 114, 12, 0.62);
}

/** A rock that floats in the void. */
export const ruinIsle = (d: Drawing, place: number): string =>
  ledge(d, W / 2, H * 0.52, 88 + 4 * (place % 3), 'bone', 0.62);

/**
 * The shape is 96 high and starts 88 above `MIDDLE`, so its foot reaches 8 below that spot and
 * seems to stand on the ground.
 */
const landmark = (d: Drawing, [shape, tone]: StageTheme['landmarks'][number]): string =>
  paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.bone }, W / 2 - 48, MIDDLE[1] - 88, 96);

const openPlace = ({ land, landmarks }: StageTheme, place: number): Art =>
  draw(W, H, (d) => d.add(land(d, place), landmark(d, landmarks[place]!)));

/** Grey, and lost in the mist. */
const closedPlace = (theme: StageTheme, place: number): Art =>
  draw(W, H, (d) => {
    // The first matrix takes out most of the colour; the second darkens what is left and tints it
    // blue. White comes out as .65, .71, .88 and black as .03, .05, .1 in the values the filter
    // works on. Alpha stays as it is, so the outline of the place is kept.
    const dull = d.filter(
      '<feColorMatrix type="saturate" values=".18"/><feColorMatrix values=".62 0 0 0 .03 0 .66 0 0 .05 0 0 .78 0 .1 0 0 0 1 0"/>',
    );
    // The mist lies outside the filtered group, or it would be darkened along with the land.
    d.add(
      g({ filter: dull }, theme.land(d, place), landmark(d, theme.landmarks[place]!)),
      ellipse(W / 2, H * 0.62, W * 0.46, 40, { fill: d.radial('0 #dfe8ff .55, .6 #b9c6ea .3, 1 #b9c6ea 0') }),
    );
  });

/** A ring of light around the place that is chosen. */
const chosenPlace = (tone: Material): Art =>
  draw(W, H, (d) => {
    const [x, y] = MIDDLE;
    const [light, bright, middle] = RAMPS[tone];
    // Both strokes share this ellipse, so the thin light line runs along the middle of the broad
    // one.
    const ring = (more: Record<string, string | number>) =>
      ellipse(x, y + 8, W * 0.45, H * 0.34, { fill: 'none', ...more });
    // The glow is faint in the middle, strongest at .84 of its radius and gone at the rim, which
    // leaves the place itself uncovered.
    d.add(
      ellipse(x, y + 8, W * 0.48, H * 0.38, { fill: d.radial(`.5 ${bright} .1, .84 ${bright} .6, 1 ${middle} 0`) }),
      ring({ stroke: bright, 'stroke-width': 7, opacity: 0.6 }),
      ring({ stroke: light, 'stroke-width': 2.6 }),
    );
  });

/** Where on the screen the picture of the way begins. */
const ROUTE_TOP = 60;

/** The way from place to place. */
export const route = (color: string): Art =>
  draw(860, 560, (d) => {
    // Slots are measured on the screen, but this picture starts at `ROUTE_TOP`, so that much comes
    // off each y. The layout must put the picture at the same height.
    const points = SLOTS.map(([x, y]) => [x + MIDDLE[0], y + MIDDLE[1] - ROUTE_TOP] as const);
    const legs = points.slice(1).map(([x, y], i) => {
      // `slice(1)` shifts the index by one, so `points[i]` is the place before this one.
      const [fromX, fromY] = points[i]!;
      // The bend swings left and right by turns. A first leg from (100, 100) to (300, 200) has its
      // control point at (200 - 34, 150 + 26) = (166, 176).
      return `Q${n((fromX + x) / 2 + (i % 2 ? 34 : -34))} ${n((fromY + y) / 2 + 26)} ${x} ${y}`;
    });
    const line = `M${points[0]!.join(' ')}${legs.join('')}`;
    // Dashes of length 1 with round caps come out as dots, 17 apart. Both lines below use the same
    // path and dashes, so the dark dots form a rim of (11 - 6.5) / 2 = 2.25 around the coloured
    // ones.
    const dots = { fill: 'none', 'stroke-linecap': 'round', 'stroke-dasharray': '1 16' };
    d.add(
      path(line, { ...dots, stroke: '#071524', 'stroke-width': 11, opacity: 0.7 }),
      path(line, { ...dots, stroke: color, 'stroke-width': 6.5 }),
    );
  });

/**
 * The position decides the file name: the first entry becomes `em1`, the fifth `em5`.
 */
const DIFFICULTIES: readonly (readonly [shape: string, tone: Material])[] = [
  ['sprout', 'jade'],
  ['broadsword', 'sapphire'],
  ['crossed-swords', 'amber'],
  ['death-skull', 'violet'],
  ['daemon-skull', 'ruby'],
];

const difficulty = ([shape, tone]: (typeof DIFFICULTIES)[number]): Art =>
  draw(84, 84, (d) => {
    const [, , middle, deep] = RAMPS[tone];
    const rim = 'M42 6L74 24V60L42 78L10 60V24z';
    d.add(
      path(rim, { fill: '#000', opacity: 0.5, filter: d.blur(3), transform: 'translate(0 3)' }),
      path(rim, { fill: d.linear(`0 ${middle}, 1 ${deep}`) }),
      paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, 18, 18, 48),
      gilded(d, rim, 3),
    );
  });

const claimPlate = (tone: Material | undefined): Art =>
  draw(FIRST_CLEAR[0], FIRST_CLEAR[1], (d) => {
    const [w, h] = FIRST_CLEAR;
    const edge = scooped(3, 3, w - 6, h - 6, 9);
    // Without a tone the ramp goes unused; `steel` merely gives the unpacking something to work
    // on. Asking for `steel` outright is a different plate: filled with the ramp, fully opaque and
    // with the thicker gilding.
    const [, bright, middle, deep] = RAMPS[tone ?? 'steel'];
    const body = tone ? `0 ${bright}, .5 ${middle}, 1 ${deep}` : `0 ${INK.light}, 1 ${INK.base}`;
    d.add(path(edge, { fill: d.linear(body), opacity: tone ? 1 : 0.8 }), gilded(d, edge, tone ? 3 : 1.4));
  });

/**
 * The picture is 8 larger than `SIDE` all round, which gives the gem room to stick out above the
 * panel's edge. The layout moves it by -8 to make up for that.
 */
const sidePanel = (tone: Material): Art =>
  draw(SIDE[0] + 16, SIDE[1] + 16, (d) => {
    d.add(
      panelBody(d, 'ink', [8, 8, ...SIDE]),
      rect(14, 14, SIDE[0] - 12, 66, 8, { fill: d.linear(`0 ${RAMPS[tone][2]} .75, 1 ${RAMPS[tone][3]} .2`) }),
      gem(d, SIDE[0] / 2 + 8, 10, 9, RAMPS[tone]),
    );
  });

const fightPlate = draw(300, 76, (d) => {
  const edge = scooped(4, 4, 292, 66, 13);
  d.add(
    path(edge, { fill: '#000', opacity: 0.6, filter: d.blur(3), transform: 'translate(0 3)' }),
    path(edge, { fill: d.linear('0 #ffd27a, .45 #ef8f2c, .85 #b64a14, 1 #d8752a') }),
    gilded(d, edge, 4),
    gem(d, 6, 37, 8, RAMPS.ruby),
    gem(d, 294, 37, 8, RAMPS.ruby),
  );
});

/** What covers a closed place: a chain with its lock, and the plate of the condition. */
const chain = draw(W, 60, (d) => {
  // Nine links run from .12 to .88 of the width. The sine lets the chain sag: the end links stay
  // at y 30, the fifth hangs at 40.
  const links = Array.from({ length: 9 }, (_, i) =>
    ellipse(W * 0.12 + i * W * 0.095, 30 + 10 * Math.sin((i / 8) * Math.PI), 13, 7, {
      fill: 'none',
      stroke: i % 2 ? '#8e9bbb' : '#c6d0e6',
      'stroke-width': 4,
    }),
  );
  // The opacity sits on the group and not on each link, so crossing links don't show through one
  // another.
  d.add(g({ opacity: 0.9 }, ...links), paintedShape(d, 'padlock', { main: RAMPS.gold }, W / 2 - 24, 8, 48));
});
const condition = draw(W, 58, (d) =>
  d.add(
    rect(4, 4, W - 8, 50, 9, { fill: INK.night, 'fill-opacity': 0.86 }),
    path(box(4, 4, W - 8, 50, 9), { fill: 'none', stroke: GOLD.deep, 'stroke-width': 1.5 }),
  ),
);

/** A dialog with a window to the land of the event, before which the chapter's figure stands. */
const chapterBoard = ({ ground, tone }: StageTheme): Art => {
  const board = dialog(1000, 596, 'ink');
  const [w, h] = board.size;
  // The window within the dialog. A ground of 1280 by 720 shrinks to 973 by 547 at .76, which
  // still covers these 404 by 476 with the offsets below; a smaller scale may bare an edge.
  const [x, y, width, height] = [44, 64, 404, 476];
  return draw(w, h, (d) => {
    const frame = box(x, y, width, height, 14);
    // The pool of light lies at (246, 459), where the figure's feet are meant to be.
    const [middle, feet] = [x + width / 2, y + height * 0.83];
    d.add(
      inlay(board, 0, 0),
      g(
        { 'clip-path': d.clip(path(frame)) },
        inlay(ground, x - 210, y - 20, 0.76),
        rect(x, y, width, height, 0, { fill: d.linear(`0 ${INK.night} .1, .6 ${INK.night} .2, 1 ${INK.night} .85`) }),
        ellipse(middle, feet, 170, 34, {
          fill: d.radial(`0 ${RAMPS[tone][0]} .8, .6 ${RAMPS[tone][1]} .45, 1 ${RAMPS[tone][2]} 0`),
        }),
      ),
      gilded(d, frame, 4),
    );
  });
};

/** The pictures of a stage event in a folder of skins. */
export function stagePictures(folder: string, theme: StageTheme): Skins {
  const places = SLOTS.map((_, i) => i);
  const pictures: Record<string, Art> = {
    bgj1: theme.ground,
    bgj2: sidePanel(theme.tone),
    bgj3: theme.veil,
    btnm2: fightPlate,
    h1: chain,
    h2: condition,
    mw1: claimPlate('amber'),
    mw2: claimPlate(undefined),
    mw3: claimPlate('steel'),
    bg2: dialog(1160, 620),
    bg3: chapterBoard(theme),
  };
  // Places count from 0, file names from 1, so place 0 gives `dxz1`, `dxh1` and `dxx1`.
  for (const place of places) {
    pictures[`dxz${place + 1}`] = openPlace(theme, place);
    pictures[`dxh${place + 1}`] = closedPlace(theme, place);
    pictures[`dxx${place + 1}`] = chosenPlace(theme.tone);
  }
  for (const [i, one] of DIFFICULTIES.entries()) pictures[`em${i + 1}`] = difficulty(one);
  return {
    ...Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art])),
    ...elementSigns(`${folder}/x_{}.png`),
  };
}

/** The outfit of a character that the event's pass offers. */
export const outfitCard = (character: number, tones: Ramp): Art =>
  draw(150, 190, (d) => {
    // `outfits` must hold an entry with this name. The `!` only quiets the type check, so a
    // character without one passes `undefined` on to `bust`.
    const dressed = outfits.find(({ name }) => name === `${outfitPortrait(character)}_1`)!;
    const portrait = bust(dressed, 140, 176, tones);
    const edge = box(3, 3, 144, 184, 12);
    // Clips the bust and the sparks to the card. The dark fade from y 130 comes last within the
    // clip, so that the caption over it stays readable.
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, 150, 190, 0, { fill: d.linear(`0 ${tones[2]}, 1 ${INK.night}`) }),
        emblem(d, 'star-swirl', tones, 75, 80, 90),
        inlay(portrait, 75 - portrait.size[0] * 0.5, 8),
        sparks(d, 10),
        rect(0, 130, 150, 60, 0, { fill: d.linear('0 #070b18 0, .6 #070b18 .9') }),
      ),
      gilded(d, edge, 4),
      circle(75, 186, 4, { fill: GOLD.bright }),
    );
  });
