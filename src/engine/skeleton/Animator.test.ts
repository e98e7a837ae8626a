/*
 * Plays one skeleton through two displays and demands that they look the same after each clock
 * step. One display is posed by Animator, the other by the runtime alone, because the install step
 * is mocked away for its build. Both take the same list of actions, and a single clock drives
 * them. Looks are reduced to flat lists of numbers, so pictures, colours, transforms and mesh
 * vertices are compared in one go.
 */
import { type Container, Texture, TextureSource } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import { LightMesh } from '../batch/LightMesh';
import { ManualClock, setClock } from '../clock';
import { Animator } from './Animator';
import { type SkeletonDisplay, skeletons } from './index';

const LINE = { tweenEasing: 0 };
const CURVE = { curve: [0.5, 0, 0.2, 1] };

/**
 * The timelines mix both ways of playing: the moving vertices of cape put its bone arm in the
 * rig's mask, so cape stays with the runtime, while face on hand is dressed by Animator. The
 * animation without timelines checks the way back to the set-up look.
 */
const animations = [
  {
    name: 'idle',
    duration: 20,
    playTimes: 0,
    fadeInTime: 0.2,
    bone: [
      {
        name: 'arm',
        rotateFrame: [
          { duration: 8, ...CURVE },
          { duration: 12, ...LINE, rotate: 170, clockwise: 2 },
        ],
      },
      { name: 'hand', scaleFrame: [{ duration: 5 }, { duration: 15, tweenEasing: -0.5, x: 2, y: 0.5 }] },
    ],
    slot: [{ name: 'face', displayFrame: [{ duration: 12 }, { duration: 3, value: 1 }, { duration: 5, value: -1 }] }],
  },
  {
    name: 'attack',
    duration: 12,
    playTimes: 1,
    fadeInTime: 0.1,
    bone: [
      { name: 'root', translateFrame: [{ duration: 12, x: 7, y: -3 }] },
      {
        name: 'hand',
        frame: [
          { duration: 12, tweenEasing: 1.5 },
          { duration: 0, transform: { x: 30, skX: 60, skY: 40, scX: 1.5 } },
        ],
      },
    ],
    slot: [
      {
        name: 'face',
        colorFrame: [
          { duration: 6, ...LINE, value: { aM: 20, rM: 50 } },
          { duration: 6, value: { gM: 30 } },
        ],
      },
    ],
    ffd: [
      {
        slot: 'cape',
        name: 'cape',
        frame: [
          { duration: 12, ...LINE },
          { duration: 0, vertices: [9, 4] },
        ],
      },
    ],
  },
  { name: 'rest', duration: 6, playTimes: 1, fadeInTime: 0.03 },
];

const cape = {
  type: 'mesh',
  name: 'cape',
  vertices: [0, 0, 9, 0, 0, 9],
  uvs: [0, 0, 1, 0, 0, 1],
  triangles: [0, 1, 2],
};
/**
 * Only slots are compared, so a bone shows through what hangs on it. The bones form a chain: hand
 * rests at x 10 + 20 = 30, and a wrong arm also displaces face.
 */
const data = {
  version: '5.5',
  name: 'hero',
  frameRate: 24,
  armature: [
    {
      name: 'Armature',
      bone: [
        { name: 'root' },
        { name: 'arm', parent: 'root', transform: { x: 10 } },
        { name: 'hand', parent: 'arm', transform: { x: 20 } },
      ],
      slot: [
        { name: 'cape', parent: 'arm' },
        { name: 'face', parent: 'hand' },
      ],
      skin: [
        {
          slot: [
            { name: 'cape', display: [cape] },
            { name: 'face', display: [{ name: 'face' }, { name: 'cape' }] },
          ],
        },
      ],
      animation: animations,
    },
  ],
};
const atlas = { SubTexture: ['cape', 'face'].map((name, i) => ({ name, x: i * 20, y: 0, width: 20, height: 20 })) };

/** All numbers that decide how it is drawn. */
const look = (display: SkeletonDisplay): number[] =>
  (display.children as (Container & { texture: Texture })[]).flatMap((part) => {
    // Two hidden parts count as equal, whatever texture or transform they were left with.
    if (!part.visible) return [-1];
    const points = part instanceof LightMesh ? part.positions : [];
    return [part.texture.uid, part.alpha, part.tint, ...part.localTransform.toArray(), ...points];
  });

/**
 * The steps build on each other: each starts from the pose and fades that the one before left, so
 * their order and frame counts are part of the test.
 */
const STEPS: readonly (readonly [act: (display: SkeletonDisplay) => unknown, frames: number])[] = [
  [(display) => display.play('idle'), 45],
  [(display) => display.play('attack'), 2],
  [(display) => display.play('idle', 2), 1],
  [(display) => display.play('attack', 2), 40],
  [(display) => display.play('rest'), 12],
  [(display) => display.gotoAndStop('idle', 0.55), 3],
  [(display) => display.play('rest'), 4],
  [(display) => Object.assign(display.play('attack')!, { timeScale: -1 }), 25],
  [(display) => display.gotoAndPlay('idle', 0.3, 1), 25],
  [(display) => display.reset(), 2],
  [(display) => display.play('rest'), 3],
];

it('shows in every frame what the runtime shows by itself, through fades, loops and turns', () => {
  const clock = setClock(new ManualClock());
  skeletons.addSkeleton('hero', data);
  skeletons.addAtlas('hero', atlas, new Texture({ source: new TextureSource({ width: 64, height: 64 }) }));
  const ours = skeletons.build('hero')!;
  // Holds for one build only, so ours has to be built before this line and plain right after it.
  vi.spyOn(Animator, 'install').mockImplementationOnce(() => {});
  const plain = skeletons.build('hero')!;
  // Without this check the comparison would pass even if both displays used the same player.
  expect([ours, plain].map(({ source }) => source!.animation instanceof Animator)).toEqual([true, false]);
  for (const [step, [act, frames]] of STEPS.entries()) {
    act(ours);
    act(plain);
    for (let frame = 0; frame < frames; frame++) {
      clock.advance(33);
      // A difference below 0.0005 passes, which leaves room for rounding but not for another
      // texture, whose uid differs by at least 1.
      expect(look(ours), `step ${step}, frame ${frame}`).toEqual(look(plain).map((value) => expect.closeTo(value, 3)));
    }
  }
  ours.dispose();
  plain.dispose();
  skeletons.removeSkeleton('hero');
  skeletons.removeAtlas('hero');
});
