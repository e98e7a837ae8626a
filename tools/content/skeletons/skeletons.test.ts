/*
 * Plays one small actor in three forms and expects the same picture numbers from each: as editor
 * data, as bytes made from that data, and as bytes from the full build. The editor data is the
 * reference, so a mistake in the byte layout shows up as a difference in place, alpha, texture or
 * mesh points.
 */
import { Texture, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import type { Actor } from '#content/skeletons/kit/rig';
import type { LightMesh } from '@/engine/batch/LightMesh';
import type { LightSprite } from '@/engine/batch/LightSprite';
import { ManualClock, setClock } from '@/engine/clock';
import { type SkeletonDisplay, skeletons } from '@/engine/skeleton';
import { toBinary } from './binary';
import { buildSkeleton } from './build';
import { type Cutout, cutOut } from './picture';
import { toEditorData } from './skeleton';

/**
 * A bar 10 wide and 60 high that stands on y = 0, with its left edge at `x`.
 */
const bar = (x: number) => `<rect x="${x}" y="-60" width="10" height="60" fill="#c33"/>`;

/** A post, and an arm that bends in its middle, reaches for a point and has a ribbon at its end. */
const actor: Actor = {
  name: 'post',
  density: 2,
  bones: {
    root: { at: [0, 0] },
    arm1: { parent: 'root', at: [25, -60] },
    arm2: { parent: 'arm1', at: [27, -30] },
    hand: { parent: 'arm2', at: [25, 0], tip: [25, 10] },
    ribbon: { parent: 'hand', at: [25, 0], tip: [25, 30] },
  },
  chains: [{ bones: ['ribbon'], pull: 0.2, swing: 0.8 }],
  limbs: { arm: { bones: ['arm1', 'arm2', 'hand'], bend: 1 } },
  parts: [
    { slot: 'post', bones: ['root'], art: { post: bar(-5), thin: bar(0) } },
    { slot: 'arm', bones: ['arm1', 'arm2', 'hand'], art: { arm: bar(20) } },
  ],
  motions: {
    idle: {
      frames: 20,
      loop: true,
      // The full turn is too wide for one pair of keys, so the thinning has to split it.
      pose: (t) => ({ root: { x: 5 * Math.sin(t * Math.PI * 2), r: t * 360 }, arm: { x: 10, y: -20 } }),
      shows: { post: (t) => (t < 0.5 ? 0 : 1) },
      seen: { arm: (t) => 1 - t / 2 },
    },
  },
};

it('writes bytes that play like the editor data, with pictures cut to what is seen', async () => {
  const clock = setClock(new ManualClock());
  const cutouts = new Map<string, Cutout>();
  for (const { art } of actor.parts) {
    for (const [name, svg] of Object.entries(art)) cutouts.set(name, (await cutOut(name, svg, 2))!);
  }
  // The bar of 10 by 60 is 20 by 120 pixels at density 2. Left and top stay in figure units, and
  // the margin added for blurs must be gone.
  expect(cutouts.get('arm')).toMatchObject({ left: 20, top: -60, width: 20, height: 120 });
  const data = toEditorData(actor, cutouts);
  const { tex, ske } = await buildSkeleton(actor);
  // Only numbers are compared, so the texture needs a size but no drawing.
  const texture = new Texture({ source: new TextureSource({ width: 512, height: 512 }) });
  const both = Object.entries({ json: data, bytes: toBinary(data), built: ske }).map(([name, source]) => {
    expect(skeletons.addSkeleton(name, source)).toBe(true);
    skeletons.addAtlas(name, tex, texture);
    const display = skeletons.build(name)!;
    display.play();
    return display;
  });
  const look = (display: SkeletonDisplay) => {
    // Children come in the order of the parts: the post has one bone and is a sprite, the arm has
    // three and is a mesh.
    const [post, arm] = display.children as [LightSprite, LightMesh];
    const { a, b, tx, ty } = post.localTransform;
    // The texture's x tells which of the post's two pictures is shown, and alpha follows the arm's
    // fading.
    const numbers = [a, b, tx, ty, arm.alpha, post.texture.frame.x, ...arm.positions];
    return numbers.map((value) => Math.round(value * 100) / 100);
  };
  for (let i = 0; i < 25; i++) {
    clock.advance(33);
    // Compared after each step, so a form that strays only in the middle of the motion fails too.
    const [first, ...others] = both.map(look);
    for (const other of others) expect(other).toEqual(first);
  }
  for (const display of both) display.dispose();
});
