/*
 * Draws an arrow on the ground for each pair of style and angle in WAYMARKS, as three chevrons
 * that stand still while their brightness changes in turn.
 */
import { g, path } from '#content/art/svg';
import { WAYMARKS } from '#content/tables/kit/waymarks';
import { type Actor, wave } from './kit/rig';

const CHEVRON = 'M-11 -21h13l18 21l-18 21h-13l17 -21z';
const GAP = 21;
/** The arrow lies below its place, so that whoever stands on it is drawn over it. */
const DROP = 26;
const PARTS = ['back', 'middle', 'front'];

/** Three chevrons through which a light runs forward. */
function waymark(style: number, angle: number): Actor {
  // The transforms work from right to left: the chevrons are set 21 apart along the arrow, turned,
  // and only then squashed to 0.8, so that arrows of any angle lie on the same flat ground. An
  // angle of pi / 2 points down the screen.
  const chevron = (i: number) =>
    g(
      {
        transform: `translate(0 ${DROP}) scale(1 0.8) rotate(${(angle * 180) / Math.PI}) translate(${(i - 1) * GAP} 0)`,
      },
      path(CHEVRON, { fill: 'none', stroke: '#fff2a8', 'stroke-width': 9, 'stroke-linejoin': 'round', opacity: 0.35 }),
      path(CHEVRON, { fill: '#ffe25a', stroke: '#8a4a08', 'stroke-width': 2.5, 'stroke-linejoin': 'round' }),
    );
  // Each chevron lags a fifth of the loop behind the one before it, which carries the bright spot
  // from back to front.
  const light = (i: number) => (t: number) => 0.72 + 0.28 * wave(t - i / 5);
  return {
    name: String(style),
    density: 1,
    bones: { root: { at: [0, 0] } },
    parts: PARTS.map((slot, i) => ({ slot, bones: ['root'], art: { [slot]: chevron(i) } })),
    motions: {
      idle: {
        frames: 36,
        loop: true,
        pose: () => ({}),
        seen: Object.fromEntries(PARTS.map((slot, i) => [slot, light(i)])),
      },
    },
  };
}

export default [...WAYMARKS].map(([style, angle]) => waymark(style, angle));
