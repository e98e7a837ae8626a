import type { Actor } from '#content/skeletons/kit/rig';
import { INK, RAMPS, type Ramp } from './palette';
import { type Art, type Drawing, draw, g, rect } from './svg';

/** Pictures of actors, cut from the very pieces that they move with. */

const figures = new WeakMap<Actor, string>();

/** All pieces at rest, in figure pixels: the ground is at 0. Ids are counted anew, so that equal actors stay equal. */
function figure(actor: Actor): string {
  const known = figures.get(actor);
  if (known !== undefined) return known;
  const ids = new Map<string, string>();
  const drawn = actor.parts
    .filter((part) => !part.hidden && !part.bones.includes('weapon'))
    .map((part) => Object.values(part.art)[0] ?? '')
    .join('')
    .replace(/(id="|url\(#)(\w+)/g, (_, lead: string, id: string) => {
      if (!ids.has(id)) ids.set(id, `p${ids.size}`);
      return lead + ids.get(id);
    });
  figures.set(actor, drawn);
  return drawn;
}

/** The actor with its point (x, y) in the middle of the box and `span` figure pixels across. */
export function placed(d: Drawing, actor: Actor, x: number, y: number, span: number, flip = false): string {
  const scale = d.w / span;
  const across = flip ? -scale : scale;
  const matrix = `matrix(${across} 0 0 ${scale} ${d.w / 2 - x * across} ${d.h / 2 - y * scale})`;
  return g({ transform: matrix }, figure(actor));
}

/** Where to look for the face: over the neck of a person, at the muzzle of a beast, at the middle of a slime. */
export function face({ bones }: Actor): { x: number; y: number; span: number } {
  const [x, y] = bones.head?.at ?? [0, -46];
  if (bones.handF) return { x: x - 1, y: y - 18, span: 104 };
  if (bones.rump) return { x: x + 14, y: y - 6, span: 112 };
  if (bones.wingF1) return { x: x + 2, y: y + 4, span: 124 };
  return { x, y, span: bones.head ? 116 : 120 };
}

/** Head and shoulders before a glow, for frames. */
export function head(actor: Actor, size = 120, tones: Ramp = RAMPS.sapphire, height = size): Art {
  const [, , middle, deep] = tones;
  const { x, y, span } = face(actor);
  return draw(size, height, (d) => {
    d.add(rect(0, 0, size, height, 0, { fill: d.radial(`0 ${middle}, .8 ${deep}, 1 ${INK.night}`, 0.5, 0.4, 0.8) }));
    d.add(g({ filter: d.shadow(0, 2, 3, '#050510', 0.6) }, placed(d, actor, x, y, span)));
    d.add(rect(0, height * 0.6, size, height * 0.4, 0, { fill: d.linear(`0 ${deep} 0, 1 ${deep} .75`) }));
  });
}

/** The whole actor, as tall as the picture, without a ground. */
export function standing(actor: Actor, width = 300, height = 420, tall = actor.bones.handF ? 188 : 206): Art {
  return draw(width, height, (d) => {
    const span = (tall * width) / (height * 0.96);
    d.add(placed(d, actor, actor.bones.rump ? 10 : 0, -tall * 0.5 + tall * 0.02, span));
  });
}

/** A portrait actor from the hips up, before the colours of its element. */
export function bust(actor: Actor, width: number, height: number, tones: Ramp): Art {
  const [, , middle, deep] = tones;
  const span = Math.max(620, (700 * width) / height);
  return draw(width, height, (d) => {
    d.add(rect(0, 0, width, height, 0, { fill: d.linear(`0 ${INK.night}, .5 ${deep}, 1 ${middle}`) }));
    d.add(placed(d, actor, 10, -1215 + (span * height) / width / 2, span));
    d.add(rect(0, height * 0.7, width, height * 0.3, 0, { fill: d.linear(`0 ${deep} 0, 1 ${INK.night} .9`) }));
  });
}
