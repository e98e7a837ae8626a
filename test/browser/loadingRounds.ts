/*
 * Plays one scene after another for the memory test: actors, effects and pictures are loaded,
 * drawn once and given back. `open` must run first, as it sets the address of the assets and
 * starts the stage. Time comes from a manual clock, so delayed freeing happens when a round moves
 * the clock and not by real waiting. Each loader resolves when its object is in the scene, and
 * those for actors and effects hand back the function that releases it.
 */
import { Container, type GlTextureSystem, Sprite } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { ManualClock, res, setClock } from '@/engine';
import { type SkeletonDisplay, skeletons } from '@/engine/skeleton';
import { stage } from '@/engine/stage';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { DragonLoader } from '@/res/loaders/DragonLoader';
import { DragonRES } from '@/res/loaders/DragonRES';

/** Scenes come and go: actors, effects and pictures are loaded, shown and left again. */
const clock = setClock(new ManualClock());
const STYLES = '70001 70002 70009 70020 70028 70035 70038 50101 50104 50108 50113 50115 50120 50122 50123 50128'.split(
  ' ',
);
const EFFECTS = [9001, 9002, 9003, 9004];

export async function open(): Promise<void> {
  WebParamInfo.getInfo().assetsUrl = 'resource/';
  // Small, since the graphics card is played by the processor.
  await stage.init({ width: 320, height: 180 });
  document.body.append(stage.canvas!);
}

const loadActor = (style: string, scene: Container) =>
  new Promise<() => void>((done) => {
    const loader = DragonLoader.create();
    let actor: SkeletonDisplay | null = null;
    const leave = () => {
      // The mirror of the call that took the style up: the first argument is what is now used, the
      // second what no longer is.
      DragonRES.changeDResUse('', style);
      DragonRES.destoryArmatureDisplay(actor, style);
      DragonLoader.recycle(loader);
    };
    const built = () => {
      DragonRES.regData(style, loader.dragonboneData, loader.textureData, loader.texture);
      actor = DragonRES.buildArmatureDisplay(style);
      if (!actor) throw new Error(`No actor of the style ${style}`);
      DragonRES.anctionPlay(actor, 'walk', 0);
      actor.position.set(100 + scene.children.length * 90, 500);
      scene.addChild(actor);
      done(leave);
    };
    DragonRES.changeDResUse(style, '');
    // Styles come back in later rounds; one whose data is still there is built at once, without
    // the loader.
    if (DragonRES.hasSkeletonData(style)) built();
    else loader.loadLonggu(style, built, loader);
  });

const loadEffect = (id: number, scene: Container) =>
  new Promise<() => void>((done) => {
    const show = () => {
      const [first] = Object.values(AtlasRES.I.keyRes(id)!.textures);
      scene.addChild(new Sprite({ texture: first, x: scene.children.length * 80 }));
      done(() => AtlasRES.I.changeResUse(0, id));
    };
    AtlasRES.I.changeResUse(id);
    if (AtlasRES.I.keyRes(id)) show();
    else AtlasRES.I.forLoad(id, show, scene);
  });

const loadPicture = (file: string, scene: Container) =>
  new Promise<void>((done) => {
    // Marked in the group `soak`, which the round cleans as a whole; that is why this promise
    // hands back no function to leave.
    const address = cacheCDN.getGroup('soak').markUrl(file);
    cacheCDN.getResByUrl(address, (_, picture) => {
      scene.addChild(new Sprite({ texture: picture!, y: 560, x: scene.children.length * 60 }));
      done();
    });
  });

/**
 * One scene from entering to leaving, with enough time afterwards for all that is freed late. Answers how many pixels of
 * pictures it had in the graphics memory.
 */
export async function round(number: number): Promise<number> {
  const scene = stage.root.addChild(new Container());
  // Steps through the list so that neighbouring rounds differ but a given number gives the same
  // choice. Round 3 takes styles 9, 14 and 3, the last being 19 modulo 16.
  const pick = <T>(from: readonly T[], count: number) =>
    Array.from({ length: count }, (_, i) => from[(number * 3 + i * 5) % from.length]!);
  const leaving = await Promise.all([
    ...pick(STYLES, 3).map((style) => loadActor(style, scene)),
    ...pick(EFFECTS, 2).map((id) => loadEffect(id, scene)),
    ...pick(['a.png', 'b.png', 'c.png'], 2).map((file) => loadPicture(file, scene)),
  ]);
  clock.advance(99);
  // Textures reach the graphics memory when they are drawn, so the count below must come after
  // this and before anything is released.
  stage.render();
  const shown = held().pixels;
  for (const leave of leaving) leave?.();
  cacheCDN.getGroup('soak').cleanRes();
  // Destroys the display objects but not their textures, which belong to the caches.
  scene.destroy({ children: true });
  // Lets timers for late freeing fall due. A round moves the clock by 14,132 ms in all, so 200
  // rounds play about 47 minutes.
  clock.advance(14_000);
  DragonRES.poolCleanFree();
  clock.advance(33);
  // Draws the emptied stage, so that the renderer too goes through a frame without the scene
  // before anything is measured.
  stage.render();
  return shown;
}

/** Pictures in the graphics memory, in pixels, and what else must not grow. */
export function held(): { pixels: number; cached: number; actors: number; timers: number } {
  const { managedTextures } = stage.renderer!.texture as GlTextureSystem;
  // What has left the memory leaves a hole in the list.
  const pixels = managedTextures.reduce(
    (sum, source) => sum + (source ? source.pixelWidth * source.pixelHeight : 0),
    0,
  );
  // Apart from pixels these are plain counts, which the test expects to be the same after any
  // number of rounds.
  return { pixels, cached: res.stats.cached, actors: skeletons.live, timers: clock.pending.timers };
}
