/*
 * Animates the same actors and sprites twice: through the engine's clock, tweens, skeletons and
 * stage, and through the bare factory and renderer. Indexed draw calls are emptied before either
 * renderer exists, so the time goes into animating and preparing the scene. The clock is set
 * before the tweens are made, and both sides are built from one set of loaded skeleton files.
 */
import { autoDetectRenderer, Container, type Renderer, Sprite, Texture } from 'pixi.js';
import { Clock, res, setClock, stage, Tween } from '@/engine';
import { skeletons } from '@/engine/skeleton';
import { BareFactory } from '../bare/skeletons';

export const title = '20 frames of 60 skeletal actors and 1,000 moving sprites, beside the same with the bare packages';
export const limit = 1.15;

const ACTORS = 60;
const SPRITES = 1000;
const FRAMES = 20;
const FRAME_MS = 33;
const ACTOR = '70001';
const MOTIONS = ['idle', 'walk', 'run', 'attack', 'magic'];

const load = <T>(ending: string): Promise<T> =>
  new Promise((done) => res.getResByUrl(`resource/assets/kvl_dragonbone/${ACTOR}_${ending}`, done, null));
const bones = await load<Uint8Array>('ske.dbbin');
const places = await load<object>('tex.json');
const picture = await load<Texture>('tex.png');

/**
 * The highest tint, 999 * 16,000 = 15,984,000, still lies below 0xffffff, the largest colour.
 */
const spritesIn = (scene: Container): Sprite[] =>
  Array.from({ length: SPRITES }, (_, i) =>
    scene.addChild(new Sprite({ texture: Texture.WHITE, x: i, y: i % 700, width: 20, height: 20, tint: i * 16000 })),
  );

function actorsIn(scene: Container, start: (motion: string) => Container): void {
  for (let i = 0; i < ACTORS; i++) {
    // Five motions in turn, so each is played by 12 of the 60 actors.
    const actor = scene.addChild(start(MOTIONS[i % MOTIONS.length]!));
    // Five rows of twelve: actor 13 stands at 165, 280, and the last one at 1215, 670, inside the
    // 1280 by 720 picture.
    actor.position.set(60 + (i % 12) * 105, 150 + Math.floor(i / 12) * 130);
    actor.scale.set(0.5);
  }
}

// What the graphics card would do is the same for both, and here the processor would have to play it.
WebGL2RenderingContext.prototype.drawElements = () => {};

const clock = setClock(new Clock());
await stage.init({ width: 1280, height: 720 });
for (const sprite of spritesIn(stage.root)) {
  Tween.get(sprite, { loop: true }).to({ x: 640 }, 500).to({ x: 0 }, 500);
}
skeletons.addSkeleton(ACTOR, bones);
skeletons.addAtlas(ACTOR, places, picture);
actorsIn(stage.root, (motion) => {
  const actor = skeletons.build(ACTOR)!;
  actor.play(motion, 0);
  return actor;
});

const resolution = 1 / 8;
const renderer = await autoDetectRenderer({
  preference: 'webgl',
  width: 1280,
  height: 720,
  resolution,
});
const scene = new Container();
const sprites = spritesIn(scene);
const factory = new BareFactory();
// The copy gives the parser a buffer that holds this file alone, apart from the bytes handed to
// the engine above.
factory.parseDragonBonesData(bones.slice().buffer, ACTOR);
factory.parseTextureAtlasData(places, picture, ACTOR);
actorsIn(scene, (motion) => factory.start(ACTOR, motion));

/** Waits for the picture: drawing goes on after the call that asked for it. */
function finish(of: Renderer): void {
  const { gl } = of as unknown as { gl: WebGLRenderingContext };
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

export function ours(): void {
  // There is no render call here, unlike on the bare side: the ticks of the clock are all that a
  // frame gets.
  for (let frame = 0; frame < FRAMES; frame++) clock.tick(clock.now + FRAME_MS);
  finish(stage.renderer!);
}

export function bare(): void {
  for (let frame = 0; frame < FRAMES; frame++) {
    for (const sprite of sprites) sprite.x = (frame * FRAME_MS) / 500;
    // The runtime counts in seconds, the engine's clock in milliseconds: 33 ms become 0.033.
    factory.dragonBones.advanceTime(FRAME_MS / 1000);
    renderer.render(scene);
  }
  finish(renderer);
}
