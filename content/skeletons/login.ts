import { HEROES } from './heroes';
import { flyer } from './kit/flyer';
import { Ink } from './kit/ink';
import { portrait } from './kit/portrait';
import { type Actor, type Motion, track, wave } from './kit/rig';

/** What lives in front of the first background, from the middle of the screen: three layers, the last one farthest. */

const look = (id: string) => HEROES.find(({ name }) => name === id)!;

/** The same loop from a later frame on, so that two figures don't breathe and blink as one. */
function from(start: number, { shows = {}, ...motion }: Motion): Motion {
  const at = <T>(read: (t: number, frame: number) => T) => {
    return (_: number, frame: number): T => {
      const later = (frame + start) % motion.frames;
      return read(later / motion.frames, later);
    };
  };
  const later = Object.entries(shows).map(([slot, look]) => [slot, at(look)] as const);
  return { ...motion, pose: at(motion.pose), shows: Object.fromEntries(later) };
}

function standing(name: string, id: string, x: number, start: number): Actor {
  const actor = portrait({ ...look(id), name });
  return { ...actor, scale: 0.63, offset: [x, 470], motions: { idle: from(start, actor.motions.idle!) }, also: {} };
}

const FLIGHT = 840;

/** A dragon that passes before the moon, and mist over the water. */
function distance(): Actor {
  const dragon = flyer({
    name: 'LODING3',
    kind: 'dragon',
    skin: '#2c3a68',
    belly: '#5a6a9a',
    wing: '#223058',
    horn: '#8a9ac8',
    eyes: '#ffd08a',
    light: '#8ab8ff',
    scale: 0.5,
  });
  const mist = (name: string) => {
    const ink = new Ink();
    for (const [x, y, rx, ry] of [
      [0, 0, 150, 26],
      [-60, 8, 90, 18],
      [70, -6, 80, 16],
    ] as const)
      ink.raw(ink.haze(x, y, rx, ry, '#c8d8ff', 0.34));
    return { slot: name, bones: [name], art: { [name]: ink.toString() } };
  };
  const { walk } = dragon.motions;
  return {
    ...dragon,
    bones: { ...dragon.bones, mist1: { at: [0, 0] }, mist2: { at: [0, 0] } },
    parts: [...dragon.parts.filter(({ hidden }) => !hidden), mist('mist1'), mist('mist2')],
    motions: {
      idle: {
        frames: FLIGHT,
        loop: true,
        pose: (t, f) => ({
          ...walk!.pose((f % 40) / 40, f % 40),
          root: { x: track(t, [0, -1900], [1, 1900, 'even']), y: -420 + wave(t * 2) * 44, r: -wave(t * 2, 0.25) * 5 },
          mist1: { x: -500 + wave(t) * 260, y: 400, sx: 9, sy: 4 },
          mist2: { x: 520 - wave(t, 0.2) * 300, y: 500, sx: 10, sy: 5 },
        }),
      },
    },
    also: {},
  };
}

export default [
  standing('LODING1', '70002', 436, 0),
  standing('LODING2', '70001', -392, 64),
  distance(),
  // The same heroine for pages that show her alone, enlarged.
  { ...portrait({ ...look('70002'), name: 'tb_LODING1_1' }), scale: 0.3, density: 2 },
];
