import { star } from '#content/art/controls';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { type Art, circle, type Drawing, draw, g, n, path } from '#content/art/svg';

/**
 * The wheels that reveal a boss. The client turns them by whole slots from a start that differs from wheel to wheel, so
 * what a slot shows lies that much before the pointer at the top.
 */

type Sign = readonly [shape: string, main: Material, ground: Material];

/** By slot. */
const ELEMENT_SIGNS: readonly Sign[] = [
  ['flame', 'ruby', 'ruby'],
  ['moon', 'violet', 'violet'],
  ['sun', 'gold', 'amber'],
  ['stone-pile', 'bronze', 'bronze'],
  ['whirlwind', 'aqua', 'aqua'],
  ['focused-lightning', 'amber', 'amber'],
  ['three-leaves', 'jade', 'jade'],
  ['water-drop', 'sapphire', 'sapphire'],
];
const KIND_SIGNS: readonly Sign[] = [
  ['black-knight-helm', 'steel', 'sapphire'],
  ['fox-head', 'rose', 'ruby'],
  ['lotus-flower', 'amber', 'amber'],
];

/** Degrees, clockwise from the top, at which a slot is drawn. */
const PLACES = [(slot: number) => 22.5 - 45 * slot, (slot: number) => 72 * slot, (slot: number) => -60 - 120 * slot];
/** Of the lights: where they lie before they are turned. */
const LIGHTS = [-22.5, 0, 60];
const SIZES = [640, 430, 240];
const INNER = [430, 240, 0];
const SLOTS = [8, 5, 3];

/** A piece of a ring around the middle, its own middle at the top. */
function sector(outer: number, inner: number, degrees: number): string {
  const half = (degrees * Math.PI) / 360;
  const at = (r: number, way: number) => `${n(Math.sin(way * half) * r)} ${n(-Math.cos(half) * r)}`;
  const back = inner ? `L${at(inner, 1)}A${inner} ${inner} 0 0 0 ${at(inner, -1)}` : 'L0 0';
  return `M${at(outer, -1)}A${outer} ${outer} 0 0 1 ${at(outer, 1)}${back}Z`;
}

function wheel(
  index: number,
  ground: (slot: number) => Material,
  sign: (d: Drawing, slot: number, at: number) => string,
): Art {
  const [size, inner, slots] = [SIZES[index]!, INNER[index]!, SLOTS[index]!];
  const [outer, hole] = [size / 2 - 6, inner ? inner / 2 + 2 : 0];
  return draw(size, size, (d) => {
    const parts = Array.from({ length: slots }, (_, slot) => {
      const [, , middle, deep] = RAMPS[ground(slot)];
      const fill = d.radial(`0 ${INK.night}, .55 ${deep}, 1 ${middle}`);
      return g(
        { transform: `rotate(${PLACES[index]!(slot)})` },
        path(sector(outer, hole, 360 / slots), { fill, stroke: RAMPS.gold[2], 'stroke-width': 3 }),
        sign(d, slot, -(outer + hole) / 2),
      );
    });
    d.add(
      g(
        { transform: `translate(${size / 2} ${size / 2})` },
        ...parts,
        circle(0, 0, outer, { fill: 'none', stroke: RAMPS.gold[1], 'stroke-width': 7 }),
        circle(0, 0, outer, { fill: 'none', stroke: RAMPS.gold[3], 'stroke-width': 2 }),
      ),
    );
  });
}

const light = (index: number): Art => {
  const size = SIZES[index]!;
  const [outer, hole] = [size / 2 - 8, INNER[index]! ? INNER[index]! / 2 + 4 : 0];
  return draw(size, size, (d) =>
    d.add(
      g(
        { transform: `translate(${size / 2} ${size / 2}) rotate(${LIGHTS[index]})` },
        path(sector(outer, hole, 360 / SLOTS[index]!), {
          fill: '#fff2b0',
          opacity: 0.3,
          stroke: '#fff8d8',
          'stroke-width': 5,
        }),
      ),
    ),
  );
};

const painted = (signs: readonly Sign[], size: number) => (d: Drawing, slot: number, at: number) =>
  paintedShape(d, signs[slot]![0], { main: RAMPS[signs[slot]![1]], trim: RAMPS.gold }, -size / 2, at - size / 2, size);

/** As many stars as the boss has, in an arc of up to five. */
function starsOf(_: Drawing, slot: number, at: number): string {
  const [count, size, step] = [slot + 1, 30, 17];
  return Array.from({ length: count }, (_1, i) =>
    g({ transform: `rotate(${(i - slot / 2) * step * 0.72})` }, inlay(star(true), -size / 2, at - size / 2, size / 30)),
  ).join('');
}

const pointer: Art = draw(60, 60, (d) =>
  d.add(
    path('M30 56L8 10Q30 22 52 10Z', {
      fill: d.linear(`0 ${RAMPS.gold[0]}, 1 ${RAMPS.gold[2]}`),
      stroke: '#2a1405',
      'stroke-width': 3,
    }),
  ),
);

export const wheelSkins: Record<string, Art> = {
  'lingjian/wheel_0.png': wheel(0, (slot) => ELEMENT_SIGNS[slot]![2], painted(ELEMENT_SIGNS, 74)),
  'lingjian/wheel_1.png': wheel(1, (slot) => (slot > 2 ? 'amber' : slot > 1 ? 'violet' : 'sapphire'), starsOf),
  'lingjian/wheel_2.png': wheel(2, (slot) => KIND_SIGNS[slot]![2], painted(KIND_SIGNS, 60)),
  ...Object.fromEntries([0, 1, 2].map((index) => [`lingjian/light_${index}.png`, light(index)])),
};
export const pointerPicture = pointer;
