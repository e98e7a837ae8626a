import { type Art, type Drawing, draw } from './svg';

/** A frame effect; its pictures lie in the middle of `size`, the room that it takes on the screen. */
export interface Effect {
  size: readonly [width: number, height: number];
  frames: readonly Art[];
  /** Where the middle of the pictures lies, from the top left corner of `size`, if not in its middle. */
  center?: readonly [x: number, y: number];
  /** Lies with the avatar sheets: skill sprites, buff sprites, and effects that are played with folder 1. */
  avatar?: boolean;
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
