import { type Art, type Drawing, draw } from './svg';

/** A frame effect; its pictures lie in the middle of `size`, the room that it takes on the screen. */
export interface Effect {
  size: readonly [width: number, height: number];
  frames: readonly Art[];
}

/** Draws the frames one after the other; `t` runs from 0 to 1. */
export function effect(
  size: Effect['size'],
  count: number,
  [w, h]: readonly [number, number],
  paint: (d: Drawing, t: number) => void,
): Effect {
  return { size, frames: Array.from({ length: count }, (_, i) => draw(w, h, (d) => paint(d, i / (count - 1)))) };
}
