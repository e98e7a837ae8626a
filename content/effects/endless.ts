import { effect } from '#content/art/effect';
import { paintedShape } from '#content/art/itemIcon';
import { pulse } from '#content/art/light';
import { RAMPS } from '#content/art/palette';
import { circle } from '#content/art/svg';
import { uiEffect } from '#content/art/uiEffects';

const locked = effect([60, 60], 8, [90, 90], (d, t) =>
  d.add(
    circle(45, 45, 39, { fill: '#08040e', opacity: 0.45 + 0.2 * pulse(t) }),
    paintedShape(d, 'padlock', { main: RAMPS.steel, trim: RAMPS.gold }, 25, 25, 40),
  ),
);

/** The endless window: its opening; a selected, a cleared and a locked stage; a reset; the chest; the current node. */
export default {
  7193: uiEffect('burst', [70, 0, 180, 180], 'ruby'),
  7194: uiEffect('ring', [38, 42, 48, 48], 'amber'),
  7195: uiEffect('sparkle', [51, 44, 100, 100], 'amber'),
  7196: { ...locked, center: [85, 91] as const },
  7197: uiEffect('sweep', [35, 27, 128, 205], 'ruby'),
  7198: uiEffect('ring', [24, 27, 80, 80], 'gold'),
  7199: uiEffect('frame', [6, 6, 160, 70], 'amber'),
};
