import type { Actor } from '#content/skeletons/kit/rig';
import { RAMPS, type Ramp } from './palette';
import { type Art, type Drawing, draw, g, rect } from './svg';

/** Pictures of actors, cut from the very pieces that they move with. */

/** All pieces at rest, in figure pixels: the ground is at 0. Ids are counted anew, so that equal actors stay equal. */
function figure(actor: Actor): string {
  const ids = new Map<string, string>();
  return actor.parts
    .filter((part) => !part.hidden)
    .map((part) => Object.values(part.art)[0] ?? '')
    .join('')
    .replace(/(id="|url\(#)(\w+)/g, (_, lead: string, id: string) => {
      if (!ids.has(id)) ids.set(id, `p${ids.size}`);
      return lead + ids.get(id);
    });
}

/** The actor with its point (x, y) in the middle of the box and `span` figure pixels across. */
function placed(d: Drawing, actor: Actor, x: number, y: number, span: number, flip = false): string {
  const scale = d.w / span;
  const across = flip ? -scale : scale;
  const matrix = `matrix(${across} 0 0 ${scale} ${d.w / 2 - x * across} ${d.h / 2 - y * scale})`;
  return g({ transform: matrix }, figure(actor));
}

/** Head and shoulders before a glow, for square frames. */
export function head(actor: Actor, size = 120, tones: Ramp = RAMPS.sapphire, at = { x: 2, y: -118, span: 92 }): Art {
  const [, bright, middle, deep] = tones;
  return draw(size, size, (d) => {
    d.add(rect(0, 0, size, size, 0, { fill: d.radial(`0 ${bright}, .55 ${middle}, 1 ${deep}`, 0.5, 0.4, 0.75) }));
    d.add(g({ filter: d.shadow(0, 2, 3, '#050510', 0.6) }, placed(d, actor, at.x, at.y, at.span)));
    d.add(rect(0, size * 0.6, size, size * 0.4, 0, { fill: d.linear(`0 ${deep} 0, 1 ${deep} .75`) }));
  });
}
