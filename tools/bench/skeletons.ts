import {
  type AnimationState,
  Armature,
  BaseFactory,
  BaseObject,
  type BuildArmaturePackage,
  DragonBones,
  type IArmatureProxy,
  Slot,
  type SlotData,
  TextureAtlasData,
  TextureData,
} from '@cocos/dragonbones-js';
import { Container, Texture, TextureSource } from 'pixi.js';
import heroes from '#content/skeletons/heroes';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { ManualClock, res, setClock } from '@/engine';
import { type SkeletonDisplay, skeletons } from '@/engine/skeleton';
import { DragonLoader } from '@/res/loaders/DragonLoader';
import type { Bench } from '../bench';
import { buildSkeleton } from '../content/skeletons/build';

const ACTORS = 60;
const FRAMES = 60;
const { ske, tex } = await buildSkeleton(heroes[0]!);
const picture = () => new Texture({ source: new TextureSource({ width: 1024, height: 1024 }) });

/** The runtime with slots that draw nothing: what the bones alone cost. */
class BareSlot extends Slot {
  static override toString = () => '[class BareSlot]';
  protected override _initDisplay(): void {}
  protected override _disposeDisplay(): void {}
  protected override _onUpdateDisplay(): void {}
  protected override _addDisplay(): void {}
  protected override _replaceDisplay(): void {}
  protected override _removeDisplay(): void {}
  protected override _updateZOrder(): void {}
  override _updateVisible(): void {}
  protected override _updateBlendMode(): void {}
  protected override _updateColor(): void {}
  protected override _updateFrame(): void {}
  protected override _updateMesh(): void {}
  override _updateGlueMesh(): void {}
  protected override _updateTransform(): void {}
  protected override _identityTransform(): void {}
}
class BarePicture extends TextureData {
  static override toString = () => '[class BarePicture]';
}
class BareAtlas extends TextureAtlasData {
  static override toString = () => '[class BareAtlas]';
  override createTexture = () => BaseObject.borrowObject(BarePicture);
}
const silent = {
  dbInit() {},
  dbClear() {},
  dbUpdate() {},
  hasDBEventListener: () => false,
  dispatchDBEvent() {},
} as unknown as IArmatureProxy;
class BareFactory extends BaseFactory {
  constructor() {
    super();
    this._dragonBones = new DragonBones(silent);
  }
  protected override _buildTextureAtlasData(data: TextureAtlasData | null): TextureAtlasData {
    return data ?? BaseObject.borrowObject(BareAtlas);
  }
  protected override _buildArmature(data: BuildArmaturePackage): Armature {
    const armature = BaseObject.borrowObject(Armature);
    armature.init(data.armature, silent, {}, this._dragonBones);
    return armature;
  }
  protected override _buildSlot(_data: BuildArmaturePackage, slotData: SlotData, armature: unknown): Slot {
    const slot = BaseObject.borrowObject(BareSlot);
    slot.init(slotData, armature as never, {}, {});
    return slot;
  }
}

const clock = setClock(new ManualClock());
skeletons.addSkeleton('bench', ske);
skeletons.addAtlas('bench', tex, picture());
const scene = new Container();
const actors: SkeletonDisplay[] = [];
const bare = new BareFactory();
bare.parseDragonBonesData(ske.slice().buffer, 'bench');
bare.parseTextureAtlasData(tex, null, 'bench');
const started: (AnimationState | null)[] = [];
for (let i = 0; i < ACTORS; i++) {
  const motion = ['idle', 'walk', 'walk2'][i % 3]!;
  const actor = scene.addChild(skeletons.build('bench')!);
  actor.play(motion, 0);
  actors.push(actor);
  const armature = bare.buildArmature('Armature', 'bench')!;
  armature.clock = bare.clock;
  started.push(armature.animation.play(motion, 0));
}

const STYLES = 20;
const WANTED = 200;
const files = [1, 2, 3];
const data = picture();
const atlas = new TextEncoder().encode(JSON.stringify(tex));
let fetched = 0;

/** Real files without a network, and pictures that need no decoding. */
function serve(): void {
  WebParamInfo.getInfo().assetsUrl = 'bench/';
  res.fetch = async (address) => {
    fetched++;
    return address.endsWith('.json') ? atlas : ske;
  };
  res.registerProcessor('image', {
    load: (_item, address, done) => void res.fetch(address).then(() => done(data)),
  });
}
const addressOf = (style: number, file: number) =>
  `bench/assets/kvl_dragonbone/${style}${['', '_ske.dbbin', '_tex.json', '_tex.png'][file]}`;
const styles = Array.from({ length: STYLES }, (_, i) => 90000 + i);
const forget = () => {
  for (const style of styles) for (const file of files) res.destroyRes(addressOf(style, file));
};

async function askActors(): Promise<void> {
  serve();
  fetched = 0;
  await new Promise<void>((done) => {
    let left = WANTED;
    for (let i = 0; i < WANTED; i++) {
      const loader = DragonLoader.create();
      const loaded = () => {
        DragonLoader.recycle(loader);
        if (--left === 0) done();
      };
      loader.loadLonggu(styles[i % STYLES]!, loaded, loader);
    }
  });
  if (fetched !== STYLES * files.length) throw new Error(`${fetched} fetches for ${STYLES} styles`);
  forget();
}

async function fetchFiles(): Promise<void> {
  serve();
  await new Promise<void>((done) => {
    let left = STYLES * files.length;
    const loaded = () => {
      if (--left === 0) done();
    };
    for (const style of styles) {
      for (const file of files)
        res.getResByUrl(addressOf(style, file), loaded, null, ['', 'bin', 'json', 'image'][file]);
    }
  });
  forget();
}

/** One round is too short to measure. */
const rounds = (run: () => Promise<void>) => async (): Promise<void> => {
  for (let i = 0; i < 30; i++) await run();
};

export default [
  {
    title: `${ACTORS} skeletal actors for ${FRAMES} frames with all they draw, beside their bones alone`,
    ours: () => clock.advance(FRAMES * 33),
    bare: () => {
      for (let i = 0; i < FRAMES; i++) bare.dragonBones.advanceTime(0.033);
    },
    limit: 2.5,
  },
  {
    title: `${WANTED} actors of ${STYLES} styles asked for at once, 30 times, beside fetching their ${STYLES * 3} files`,
    ours: rounds(askActors),
    bare: rounds(fetchFiles),
    limit: 8,
  },
] satisfies Bench[];
