import { barFill, barTrack, mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { label, panel, picture } from '#content/ui/kit';
import { component, image, loader } from '@/engine/ui/author';
import type { TextStyle } from '@/engine/ui/schema';

/** A member of the party (`src/modes/shared/party`). */

const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;
const passive = { touchable: false } as const;

/** `caption` is a place or a name. */
export const fighterCell = (caption: TextStyle = {}) =>
  component([104, 150], {
    bg: panel([0, 0, 104, 150], 'plain'),
    head: loader([7, 7, 90, 90], {}, passive),
    frame: loader([4, 4, 96, 96], { fit: 'scaleFree' }, passive),
    element: loader([2, 0, 30, 30], {}, passive),
    lead: image([72, 0, 30, 30], picture(mark('crossed-swords', 30, RAMPS.gold)), {}, passive),
    level: label([10, 74, 84, 26], '', 'number', { size: 18, align: 'center' }),
    caption: label([2, 100, 100, caption.wrap ? 48 : 32], '', 'name', { size: 18, ...CENTRED, ...caption }),
  });

/** Highest health, and what is left of it on top: two bars of which only the lower one has a ground. */
export function healthBars(w: number, h: number) {
  const bar = (look: 'exp' | 'hp', isGround: boolean) =>
    component(
      [w, h],
      {
        ...(isGround && { track: image([0, 0, w, h], picture(barTrack(24))) }),
        bar: image([2, 2, w - 4, h - 4], picture(barFill(look, 20)), { fill: 'horizontal' }),
      },
      { extension: 'progress', progress: { value: 100, max: 100, title: 'none' } },
    );
  return { ceilingBar: bar('exp', true), healthBar: bar('hp', false) };
}
