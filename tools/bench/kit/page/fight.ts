/*
 * Times 30 frames of the engine's fight beside a PixiJS scene with skeletons and plain sprites.
 * The fight is warmed up first, because the number of bare sprites is counted from what it then
 * has on stage. Both sides wait for their last picture.
 */
import { autoDetectRenderer, Container, Sprite, Texture } from 'pixi.js';
import { BusyFight, FIGHTER } from '#test/kit/busyFight';
import { FRAME_MS, timeFrames, waitForPicture, warmUp } from '#test/kit/fightPage';
import { res, stage } from '@/engine';
import { QuadStrip } from '@/engine/batch/QuadStrip';
import { SkeletonDisplay } from '@/engine/skeleton';
import { BareFactory } from '../bare/skeletons';

export const title = 'A second of a fight of 60 actors, 200 hits, 20 effects and 30 drops, beside as many bare objects';
export const limit = 1.3;
export const unit = 'ms';
/** A round is short, and the first ones run code that is not optimised yet. */
export const rounds = 101;

const ACTORS = 60;
const FRAMES = 30;
/** In each frame. */
const HITS = 7;
const STYLE = String(FIGHTER.clothtid);

const fight = new BusyFight(ACTORS);
await warmUp(fight);

/** What is drawn beside the skeletons; each glyph of a number counts. */
function countPictures(object: Container): number {
  // A hidden object drops out with everything below it; skeletons are left out because the
  // armatures stand for them.
  if (!object.visible || object instanceof SkeletonDisplay) return 0;
  if (object instanceof QuadStrip) return object.textures.length;
  // Only an object with a render pipe draws something itself; a plain container adds just its
  // children.
  return object.children.reduce((sum, child) => sum + countPictures(child), object.renderPipeId ? 1 : 0);
}

const load = <T>(ending: string): Promise<T> =>
  new Promise((done) => res.getResByUrl(`resource/assets/kvl_dragonbone/${STYLE}_${ending}`, done, null));
const factory = new BareFactory();
// The copy has a buffer that begins with the file's first byte, even where the loaded array is a
// view into a larger one.
factory.parseDragonBonesData((await load<Uint8Array>('ske.dbbin')).slice().buffer, STYLE);
factory.parseTextureAtlasData(await load<object>('tex.json'), await load<Texture>('tex.png'), STYLE);

const scene = new Container();
/**
 * One more than the hits reach: they go round the first 60, and the last armature keeps its first
 * motion.
 */
const armatures = Array.from({ length: ACTORS + 1 }, () => factory.startArmature(STYLE, 'attack'));
for (const [i, { display }] of armatures.entries()) scene.addChild(display as Container).position.set(20 * i, 400);
const sprites = Array.from({ length: countPictures(stage.root) }, () => scene.addChild(new Sprite(Texture.WHITE)));
const renderer = await autoDetectRenderer({ preference: 'webgl', width: 1280, height: 720, resolution: 1 / 8 });

export const ours = (): number => timeFrames(fight, FRAMES);

let hits = 0;

export function bare(): number {
  const start = performance.now();
  for (let frame = 0; frame < FRAMES; frame++) {
    for (const sprite of sprites) sprite.x = frame;
    // Each hit starts a motion, and brings a number on stage in the place of another.
    for (let i = 0; i < HITS; i++, hits++) {
      // Every fourth hit starts 'attack', the other three 'stuck'.
      armatures[hits % ACTORS]!.animation.play(hits % 4 ? 'stuck' : 'attack', 0);
      // Taking a sprite out and adding it again moves it to the end of the children, so the
      // scene's structure changes while its size stays.
      scene.addChild(scene.removeChild(sprites[hits % sprites.length]!));
    }
    factory.dragonBones.advanceTime(FRAME_MS / 1000);
    renderer.render(scene);
  }
  waitForPicture(renderer);
  return performance.now() - start;
}
