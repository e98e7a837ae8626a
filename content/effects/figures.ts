import { type Effect, effect } from '../art/effect';
import { circle, type Drawing, ellipse, g, path } from '../art/svg';

const FRAMES = 8;
/** `effect` runs from 0 to 1 inclusive; a loop must stop one step short. */
const turn = (t: number) => ((t * (FRAMES - 1)) / FRAMES) * 2 * Math.PI;

/** A hooded spirit with a lantern, facing right, its feet at (60, 124). */
function spirit(d: Drawing, t: number, cloth: string, light: string): void {
  const sway = Math.sin(turn(t));
  const hem = 5 * Math.cos(turn(t));
  const line = { stroke: '#1c1630', 'stroke-width': 2, 'stroke-linejoin': 'round' };
  const robe = `M56 14Q84 16 84 48Q82 66 88 106L76 ${100 + hem}L66 112L54 ${102 - hem}L42 112L${26 + hem} 104Q38 76 34 50Q30 30 ${40 + hem} 8Q48 12 56 14z`;
  d.add(ellipse(60, 122, 26 + 2 * sway, 7, { fill: '#000', opacity: 0.3, filter: d.blur(2) }));
  d.add(
    g(
      { transform: `translate(0 ${3 * sway})` },
      path(robe, { fill: d.linear(`0 ${cloth}, 1 #2a2448`), ...line }),
      ellipse(66, 42, 14, 16, { fill: '#120e22' }),
      ellipse(62, 42, 2.5, 4, { fill: light }),
      ellipse(73, 42, 2.5, 4, { fill: light }),
      circle(98, 82, 20, { fill: d.radial(`0 ${light} ${0.7 + 0.2 * sway}, 1 ${light} 0`) }),
      path('M74 68Q88 70 98 62V72', { fill: 'none', ...line, 'stroke-width': 3 }),
      path('M92 73H104L106 91H90z', { fill: light, ...line }),
    ),
  );
}

/** Figures of the frame-animated classes. */
export default {
  /** A unit: its feet lie in the middle of the frame. */
  20001: {
    ...effect([120, 248], FRAMES, [120, 132], (d, t) => spirit(d, t, '#7a5ac0', '#8af0ff')),
    center: [60, 66],
    avatar: true,
  },
  /** An NPC: its record says where the feet are. */
  4001: effect([120, 132], FRAMES, [120, 132], (d, t) => spirit(d, t, '#c8743a', '#ffe07a')),
} satisfies Record<number, Effect>;
