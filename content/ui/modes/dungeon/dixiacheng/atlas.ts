import { rough } from '#content/art/buildings';
import { gem, gilded, panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { blend, type Mood } from '#content/art/moods';
import { RAMPS } from '#content/art/palette';
import { paintScene } from '#content/art/scene';
import { type Art, circle, type Drawing, dice, draw, ellipse, g, n, path, rect } from '#content/art/svg';

/** The painted map of the dungeon window and the pictures of its chapters. */

interface Region {
  x: number;
  y: number;
  ground: string;
  wooded: boolean;
  mood: Mood;
  landmark: string;
  tone: Material;
}

// biome-ignore format: one region a line
export const REGIONS: readonly Region[] = ([
  [110, 590, '#48704f', true, 'forest', 'dead-wood', 'bone'],
  [290, 560, '#62607e', false, 'night', 'dungeon-gate', 'silver'],
  [480, 605, '#8a623c', false, 'dusk', 'gold-mine', 'bronze'],
  [690, 545, '#3f8a8c', true, 'dawn', 'lighthouse', 'frost'],
  [545, 400, '#c0a064', false, 'sands', 'dinosaur-bones', 'bone'],
  [335, 365, '#5e68a0', false, 'night', 'evil-tower', 'sapphire'],
  [125, 340, '#2f8062', true, 'forest', 'mushroom-gills', 'rose'],
  [240, 170, '#8f3f2c', false, 'ember', 'volcano', 'amber'],
  [470, 165, '#c4dcec', false, 'frost', 'frozen-orb', 'frost'],
  [700, 200, '#6c4c92', false, 'abyss', 'church', 'gold'],
] as const).map(([x, y, ground, wooded, mood, landmark, tone]) => ({ x, y, ground, wooded, mood, landmark, tone }));

export const ring = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

export const sea = draw(1280, 720, (d) => {
  d.add(
    rect(0, 0, 1280, 720, 0, {
      fill: d.radial('0 #24587c, .6 #14304f, 1 #070f22', 0.35, 0.5, 0.8),
      filter: rough(d, 3, 1.4, 0.03),
    }),
  );
});

function peak(x: number, y: number, size: number, ground: string): string {
  const top = `M${n(x)} ${n(y - size)}`;
  return (
    path(`${top}L${n(x + size * 0.85)} ${n(y)}H${n(x - size * 0.85)}z`, { fill: blend(ground, '#fff2d8', 0.3) }) +
    path(`${top}L${n(x + size * 0.85)} ${n(y)}H${n(x - size * 0.1)}l${n(size * 0.2)} ${n(-size * 0.5)}z`, {
      fill: blend(ground, '#0a0c24', 0.5),
    })
  );
}

function tree(x: number, y: number, size: number, ground: string): string {
  const tiers = [0, 1, 2].map((k) => {
    const half = size * (0.18 + k * 0.08);
    return `M${n(x)} ${n(y - size + k * size * 0.26)}l${n(half)} ${n(size * 0.46)}h${n(-2 * half)}z`;
  });
  return path(tiers.join(''), {
    fill: blend(ground, '#04160f', 0.5),
    stroke: blend(ground, '#e8ffc8', 0.2),
    'stroke-width': 0.6,
  });
}

function scenery(): string {
  const next = dice(9);
  const things = REGIONS.flatMap(({ x, y, ground, wooded }) =>
    Array.from({ length: wooded ? 70 : 17 }, () => {
      const [angle, far] = [next() * 6.3, 58 + next() * 42];
      const [px, py] = [x + Math.cos(angle) * far, y + 10 + Math.sin(angle) * far * 0.8];
      return { py, shape: wooded ? tree(px, py, 14 + next() * 12, ground) : peak(px, py, 12 + next() * 20, ground) };
    }),
  );
  return things
    .sort((a, b) => a.py - b.py)
    .map(({ shape }) => shape)
    .join('');
}

function road(): string {
  const legs = REGIONS.slice(1).map(({ x, y }, i) => {
    const from = REGIONS[i]!;
    return `Q${(from.x + x) / 2} ${(from.y + y) / 2 + (i % 2 ? -34 : 34)} ${x} ${y}`;
  });
  const line = `M${REGIONS[0]!.x} ${REGIONS[0]!.y}${legs.join('')}`;
  const stroke = { fill: 'none', 'stroke-linecap': 'round', 'stroke-dasharray': '1 14' };
  return (
    path(line, { ...stroke, stroke: '#1c1206', 'stroke-width': 11 }) +
    path(line, { ...stroke, stroke: '#ffe3a0', 'stroke-width': 7 })
  );
}

export const land = draw(900, 720, (d) => {
  const coast = d.filter(
    '<feTurbulence type="fractalNoise" baseFrequency=".016" numOctaves="5" seed="4"/>' +
      '<feDisplacementMap in="SourceGraphic" scale="80" xChannelSelector="R" yChannelSelector="G"/>',
  );
  const shore = (grow: number, fill: string) =>
    g({ filter: coast }, ...REGIONS.map(({ x, y }) => ellipse(x + 4, y + 4, 122 + grow, 104 + grow, { fill })));
  const tints = REGIONS.map(({ x, y, ground }) => ellipse(x, y, 150, 130, { fill: ground }));
  d.add(
    g({ filter: d.blur(9), opacity: 0.55 }, shore(20, '#5fc4d4')),
    g({ transform: 'translate(0 9)' }, shore(3, '#241c22')),
    shore(3, '#d9c690'),
    g(
      { mask: d.mask(shore(0, '#fff')) },
      g(
        { filter: rough(d, 6, 4, 0.03) },
        rect(0, 0, 900, 720, 0, { fill: '#5c6650' }),
        g({ filter: d.blur(26) }, ...tints),
      ),
    ),
    scenery(),
    road(),
  );
});

const landscape = (index: number) => ({
  mood: REGIONS[index]!.mood,
  seed: 7 + index * 3,
  moon: [0.2 + (index % 3) * 0.15, 0.24, 0.08] as const,
});

function landmark(d: Drawing, index: number, x: number, y: number, size: number): string {
  const { landmark: shape, tone } = REGIONS[index]!;
  return paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, x, y, size);
}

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
