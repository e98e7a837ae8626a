/*
 * Holds the table of the dungeon's regions and draws from it the island, the chapter medallions
 * and the wide key pictures, besides the board, stage discs and signs that need no region. A row
 * gives a region's place, its ground, the mood of its scene, its landmark shape and the colour
 * ramp. The drawing functions take a row's index, from 0 to 9; any other index throws when the row
 * is read.
 */
import { island, type Land } from '#content/art/atlas';
import { gem, gilded, panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { blend, type Mood } from '#content/art/moods';
import { RAMPS } from '#content/art/palette';
import { paintScene } from '#content/art/scene';
import { type Art, circle, type Drawing, draw, rect } from '#content/art/svg';

/** The painted map of the dungeon window and the pictures of its chapters. */
export { sea } from '#content/art/atlas';

interface Region extends Land {
  mood: Mood;
  landmark: string;
  tone: Material;
}

// biome-ignore format: one region a line
export const REGIONS: readonly Region[] = ([
  [110, 590, '#48704f', true, 'forest', 'dead-wood', 'bone'],
  [290, 560, '#8a623c', false, 'dusk', 'gold-mine', 'bronze'],
  [480, 605, '#62607e', false, 'night', 'dungeon-gate', 'silver'],
  [690, 545, '#3f8a8c', true, 'dawn', 'lighthouse', 'frost'],
  [545, 400, '#5e68a0', false, 'night', 'evil-tower', 'sapphire'],
  [335, 365, '#c0a064', false, 'sands', 'dinosaur-bones', 'bone'],
  [125, 340, '#2f8062', true, 'forest', 'mushroom-gills', 'rose'],
  [240, 170, '#8f3f2c', false, 'ember', 'volcano', 'amber'],
  [470, 165, '#c4dcec', false, 'frost', 'frozen-orb', 'frost'],
  [700, 200, '#6c4c92', false, 'abyss', 'church', 'gold'],
] as const).map(([x, y, ground, wooded, mood, landmark, tone]) => ({ x, y, ground, wooded, mood, landmark, tone }));

/**
 * Two half circles, because an SVG arc that ends where it starts draws nothing. For (65, 65, 52)
 * the path starts at (13, 65), goes 104 to the right and returns.
 */
export const ring = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Its southern coast only shows on screens that are higher than the map. */
export const land = island(REGIONS, 900, 800);

/**
 * Deterministic by index, so a chapter keeps its scene: index 4 gets seed 19 and 0.35 as the first
 * moon number, which repeats after three chapters.
 */
const landscape = (index: number) => ({
  mood: REGIONS[index]!.mood,
  seed: 7 + index * 3,
  moon: [0.2 + (index % 3) * 0.15, 0.24, 0.08] as const,
});

/**
 * The point (x, y) is the upper left corner of a square of the given size, not its middle.
 */
function landmark(d: Drawing, index: number, x: number, y: number, size: number): string {
  const { landmark: shape, tone } = REGIONS[index]!;
  return paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, x, y, size);
}

/**
 * Chosen turns the black shadow gold, brightens the middle of the disc and widens the frame from 5
 * to 7; the size stays the same, so the two pictures can be swapped in place. Later shapes cover
 * earlier ones: shadow, disc, landmark, frame, gem.
 */
export function medallion(index: number, chosen: boolean): Art {
  return draw(130, 130, (d) => {
    const [, bright, middle, deep] = RAMPS[REGIONS[index]!.tone];
    const { ground } = REGIONS[index]!;
    d.add(
      circle(65, 68, 56, { fill: chosen ? '#ffd76a' : '#000', opacity: 0.8, filter: d.blur(4) }),
      circle(65, 65, 52, {
        fill: d.radial(
          `0 ${chosen ? bright : blend(ground, middle, 0.3)}, .6 ${blend(ground, deep, 0.6)}, 1 #0a0c1c`,
          0.5,
          0.4,
          0.62,
        ),
      }),
      landmark(d, index, 27, 24, 76),
      gilded(d, ring(65, 65, 52), chosen ? 7 : 5),
      gem(d, 65, 12, 8, RAMPS[REGIONS[index]!.tone]),
    );
  });
}

export function keyArt(index: number): Art {
  return draw(408, 200, (d) => {
    // The scene has to be painted before the rest is added, or it would cover the glow and the
    // landmark. The dark gradient comes last and gives the chapter's name a calm ground.
    paintScene(d, landscape(index));
    d.add(
      circle(300, 80, 100, { fill: d.radial(`0 ${RAMPS[REGIONS[index]!.tone][1]} .5, 1 #000 0`) }),
      landmark(d, index, 236, 16, 130),
      rect(0, 90, 408, 110, 0, { fill: d.linear('0 #0d1428 0, .8 #0d1428 .85, 1 #0d1428') }),
    );
  });
}

export const board = draw(456, 712, (d) => d.add(panelBody(d, 'ink', [8, 8, 440, 696])));

export const stageDisc = (tone: Material): Art =>
  draw(68, 68, (d) => {
    const [, bright, middle, deep] = RAMPS[tone];
    d.add(
      circle(34, 34, 29, { fill: d.radial(`0 ${bright}, .55 ${middle}, 1 ${deep}`, 0.5, 0.3, 0.75) }),
      gilded(d, ring(34, 34, 29), 4),
    );
  });

export const sign = (shape: string, tone: Material, size: number): Art =>
  draw(size, size, (d) => d.add(paintedShape(d, shape, { main: RAMPS[tone] }, 2, 2, size - 4)));
