import { Ink, lock, mix, outline, oval, pointsOf, tone } from './ink';
import type { Actor, Bone, Motion, Pose } from './rig';
import { track, wave } from './rig';

/** How a slime looks. */
export interface Slime {
  name: string;
  color: string;
  light: string;
  top: 'leaf' | 'crown' | 'flame' | 'cap';
  topColor: string;
  angry?: boolean;
  scale?: number;
}

const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  base: { parent: 'root', at: [0, -2] },
  middle: { parent: 'base', at: [0, -26] },
  top: { parent: 'middle', at: [0, -50], tip: [0, -76] },
  hat1: { parent: 'top', at: [-2, -64] },
  hat2: { parent: 'hat1', at: [-4, -80], tip: [-8, -100] },
  aura: { parent: 'root', at: [0, -34] },
};

export function drawSlime(look: Slime): Record<string, string> {
  const jelly = tone(look.color, { light: mix(look.color, '#ffffff', 0.5) });
  const parts: Record<string, string> = {};
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    parts[name] = ink.toString();
  };
  const d = outline('-50 -2 .2, -53 -22, -42 -50, -20 -66, 2 -70, 24 -65, 43 -48, 53 -22, 50 -2 .2, 26 1, 0 2, -26 1');
  part('body', (ink) => {
    ink.shape(d, jelly, {
      shade: 12,
      rim: 2,
      inside:
        ink.haze(8, -10, 50, 26, mix(look.light, '#ffffff', 0.3), 0.75) +
        ink.haze(-16, -24, 16, 13, jelly.deep, 0.35) +
        pointsOf('-28 -16 5, -18 -9 3, 32 -12 4, 24 -34 2.6, -34 -32 2.4')
          .map(
            ([x, y, r]) =>
              `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" opacity=".32"/><circle cx="${x! + r! * 0.3}" cy="${y! - r! * 0.3}" r="${r! * 0.35}" fill="#fff" opacity=".8"/>`,
          )
          .join(''),
    });
    ink.fill(outline('12 -61 .4, 26 -57, 37 -46, 41 -36 .8, 31 -45, 20 -52'), '#ffffff', 0.75);
    ink.fill(oval(43, -28, 2, 3.4, -12), '#ffffff', 0.7);
  });
  const face = (ink: Ink, kind: 'open' | 'shut' | 'hurt'): void => {
    const dark = mix(look.color, '#140a26', 0.82);
    for (const [x, w] of [
      [2, 7.4],
      [29, 6.2],
    ] as const) {
      if (kind === 'open') {
        ink.fill(oval(x, -33, w, 9.6), dark);
        ink.fill(oval(x + 1.4, -29.4, w * 0.66, 4.4), look.light, 0.75);
        ink.fill(oval(x + 2, -37, w * 0.36, 3.1), '#ffffff');
        if (look.angry)
          ink.fill(
            outline([
              [x - w - 2, x === 2 ? -46 : -40, 0.7],
              [x + w + 2, x === 2 ? -40 : -46, 0.7],
              [x + w, x === 2 ? -36 : -42, 0.7],
              [x - w, x === 2 ? -42 : -36, 0.7],
            ]),
            jelly.base,
          );
      } else if (kind === 'shut')
        ink.stroke(
          [
            [x - w, -32],
            [x, -35.6],
            [x + w, -32],
          ],
          dark,
          2.6,
        );
      else {
        const side = x === 2 ? 1 : -1;
        ink.stroke(
          [
            [x - side * w * 0.8, -39, 1],
            [x + side * w * 0.7, -33, 1],
            [x - side * w * 0.8, -27, 1],
          ],
          dark,
          2.6,
        );
      }
    }
    const mouth = outline('10 -22 .4, 16 -20.4, 22.4 -22.4 .4, 20 -14.6, 13 -14.4');
    if (kind === 'shut') ink.stroke('11 -21, 16 -18.6, 21.4 -21.4', dark, 2);
    else
      ink.raw(
        `<path d="${mouth}" fill="${dark}"/><g clip-path="${ink.clip(mouth)}"><ellipse cx="16.4" cy="-13.6" rx="4.4" ry="3" fill="#f08a9a"/></g>`,
      );
    ink.raw(ink.haze(-9, -22, 7, 4.4, '#ff6a8a', 0.5), ink.haze(38, -23, 5.6, 4, '#ff6a8a', 0.5));
  };
  part('face', (ink) => face(ink, 'open'));
  part('faceShut', (ink) => face(ink, 'shut'));
  part('faceHurt', (ink) => face(ink, 'hurt'));
  part('hat', (ink) => {
    const own = tone(look.topColor);
    if (look.top === 'leaf') {
      ink.shape(outline('-3.6 -62 .4, -5 -82, -1 -82, 1.4 -62 .4'), tone('#6a9a4a'), { shade: 1 });
      ink.shape(lock(-3, -80, -36, -100, 19, 4), own, { shade: 3 });
      ink.shape(lock(-2, -80, 26, -106, 19, -4), own, { shade: 3 });
      ink.stroke('-6 -83, -30 -97', own.deep, 1.2).stroke('1 -83, 21 -101', own.deep, 1.2);
    } else if (look.top === 'crown') {
      ink.shape(
        outline('-22 -62 .5, -27 -88 1, -13 -76 .8, -3 -98 1, 8 -77 .8, 21 -90 1, 18 -63 .5, -2 -59'),
        tone(look.topColor, { light: '#fff3c4' }),
        { shade: 4 },
      );
      for (const [x, y, c] of [
        [-2, -70, look.light],
        [-15, -70, '#e04a5a'],
        [11, -71, '#5ab0f0'],
      ] as const)
        ink.shape(oval(x, y, 3.4, 4.2), tone(c), { shade: 1, width: 1.1 });
    } else if (look.top === 'flame') {
      ink.mass([lock(-14, -60, -25, -90, 17, 3), lock(0, -60, -3, -112, 24, 4), lock(14, -60, 22, -92, 16, -3)], own, {
        shade: 3,
      });
      ink.fill(lock(0, -60, -1, -88, 12, 2), mix(look.light, '#ffffff', 0.6), 0.95);
    } else {
      ink.shape(
        outline('-58 -52 .4, -50 -80, -24 -101, 4 -106, 32 -98, 54 -76, 59 -50 .4, 26 -59, 0 -61, -28 -59'),
        own,
        {
          shade: 9,
          inside: pointsOf('-30 -80 10, 2 -90 12, 32 -76 9, -8 -68 6, -50 -62 7')
            .map(
              ([x, y, r]) => `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r! * 0.8}" fill="#fff6e6" opacity=".92"/>`,
            )
            .join(''),
        },
      );
    }
  });
  const glow = new Ink();
  glow.raw(glow.haze(0, -34, 92, 76, look.light, 0.8));
  for (let i = 0; i < 10; i++) {
    const a = (i * 36 * Math.PI) / 180;
    glow.fill(oval(Math.cos(a) * 72, -34 + Math.sin(a) * 58, i % 2 ? 6 : 4), mix(look.light, '#ffffff', 0.55), 0.75);
  }
  parts.aura = glow.toString();
  return parts;
}

/** Volume stays: what gets flatter gets wider. */
const squeeze = (by: number): { sx: number; sy: number } => ({ sx: 1 / Math.sqrt(by), sy: by });

function motions(): Record<string, Motion> {
  const hop = (t: number, high: number, far = 0): Pose => {
    const up = Math.max(0, Math.sin((t * 1.5 - 0.32) * Math.PI));
    const air = t > 0.2133 && t < 0.88 ? up : 0;
    const shape = track(
      t,
      [0, 0.94],
      [0.16, 0.66],
      [0.32, 1.26, 'out'],
      [0.55, 1.02],
      [0.82, 1.16],
      [0.93, 0.7, 'out'],
      [1, 0.94],
    );
    return {
      base: { y: -air * high, x: far, ...squeeze(shape) },
      middle: { r: wave(t) * 4 },
      top: { r: wave(t, -0.12) * 7 },
    };
  };
  const breathe = (t: number): Pose => ({
    base: squeeze(1 + wave(t) * 0.045),
    middle: { r: wave(t, 0.2) * 1.6 },
    top: { r: wave(t, 0.05) * 3 },
  });
  const blink = (f: number) => (f > 38 && f < 43 ? 1 : 0);
  return {
    idle: { frames: 50, loop: true, fade: 0.14, pose: breathe, shows: { face: (_, f) => blink(f) } },
    walk: { frames: 24, loop: true, fade: 0.1, pose: (t) => hop(t, 22) },
    walk2: { frames: 17, loop: true, fade: 0.1, pose: (t) => hop(t, 40) },
    attack: {
      frames: 26,
      fade: 0.05,
      pose: (_, f) => ({
        base: {
          x: track(f, [0, 0], [7, -14, 'out'], [12, 62, 'in'], [15, 54], [25, 0]),
          y: track(f, [7, 0], [10, -34, 'out'], [13, 0, 'in'], [18, 0], [21, -14], [25, 0]),
          ...squeeze(
            track(f, [0, 0.97], [7, 0.58], [10, 1.3, 'out'], [12, 1.1], [14, 0.56, 'out'], [19, 1.1], [26, 0.97]),
          ),
        },
        middle: track(f, [0, 0], [7, -14], [11, 24, 'in'], [16, 8], [26, 0]),
        top: track(f, [0, 0], [7, -20], [11, 26], [14, -18], [20, 8], [26, 0]),
      }),
      shows: { face: (_, f) => (f > 7 && f < 16 ? 2 : 0) },
    },
    skill: {
      frames: 36,
      fade: 0.08,
      pose: (_, f) => ({
        base: squeeze(track(f, [0, 1], [9, 0.62], [14, 1.34, 'out'], [18, 1.16], [26, 1.2], [32, 0.9], [36, 1])),
        middle: wave(f / 9) * track(f, [10, 0], [16, 5], [30, 0]),
        aura: {
          r: f * 4,
          sx: track(f, [0, 0.3], [14, 1, 'out'], [36, 1.35]),
          sy: track(f, [0, 0.3], [14, 1, 'out'], [36, 1.35]),
        },
      }),
      shows: { face: (_, f) => (f < 13 ? 1 : 0), aura: () => 0 },
      seen: { aura: (_, f) => track(f, [0, 0], [13, 1], [24, 0.8], [34, 0], [36, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      pose: (_, f) => ({
        base: {
          x: track(f, [0, 0], [3, -13, 'out'], [14, 0]),
          ...squeeze(track(f, [0, 1], [2, 0.72, 'out'], [6, 1.14], [10, 0.94], [14, 1])),
        },
        middle: track(f, [0, 0], [3, -22, 'out'], [8, 8], [14, 0]),
        top: track(f, [0, 0], [3, -20, 'out'], [9, 10], [14, 0]),
      }),
      shows: { face: (_, f) => (f < 10 ? 2 : 0) },
    },
    dead: {
      frames: 28,
      fade: 0.05,
      pose: (_, f) => ({
        base: squeeze(track(f, [0, 1], [5, 1.24, 'out'], [13, 0.34, 'in'], [16, 0.46, 'out'], [20, 0.3], [28, 0.26])),
        middle: track(f, [0, 0], [5, -8], [14, 4], [28, 0]),
      }),
      shows: { face: (_, f) => (f < 12 ? 2 : 1) },
    },
    win: { frames: 40, fade: 0.1, pose: (t) => hop((t * 2) % 1, 30), shows: { face: () => 1 } },
  };
}

/** A slime, ready to be built. */
export function slime(look: Slime): Actor {
  const art = drawSlime(look);
  return {
    name: look.name,
    density: 2,
    scale: look.scale ?? 1,
    bones: BONES,
    chains: [
      { bones: ['hat1', 'hat2'], pull: 0.22, swing: 0.82, limit: look.top === 'cap' || look.top === 'crown' ? 9 : 42 },
    ],
    parts: [
      { slot: 'aura', bones: ['aura'], art: { aura: art.aura! }, hidden: true, glow: true },
      { slot: 'body', bones: ['base', 'middle', 'top'], art: { body: art.body! } },
      { slot: 'hat', bones: ['hat1', 'hat2'], art: { hat: art.hat! } },
      { slot: 'face', bones: ['middle'], art: { face: art.face!, faceShut: art.faceShut!, faceHurt: art.faceHurt! } },
    ],
    motions: motions(),
    also: { run: 'walk2', magic: 'skill', skill2: 'skill', skill3: 'skill', hit: 'stuck', stand: 'idle' },
  };
}
