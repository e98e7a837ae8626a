import type { UIObject, UIText } from '@/engine/ui';

const GAP = 16;

/** Puts a button right behind the letters of a heading, whatever the language. */
export function standBehind(heading: UIText, button: UIObject): void {
  if (heading.text) button.x = heading.x + Math.ceil(heading.textWidth * heading.scale.x) + GAP;
}
