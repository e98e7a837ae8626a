/*
 * Loads the three files of a skeletal figure, builds its display when the last one is there and
 * puts it into the given component. The files may come in any order; a counter tells when they are
 * complete. A new request replaces the former one, whose late files are ignored because their id
 * no longer fits.
 */
import type { Container, Texture } from 'pixi.js';
import { type Provided, provide } from '@/core/registry';
import { res } from '@/engine/res';
import { type SkeletonDisplay, SkeletonEv, skeletons } from '@/engine/skeleton';
import { ConfigUtil } from '../host/ConfigUtil';

const KINDS = ['bin', 'json', 'image'] as const;

/** Loads one skeletal figure and shows it inside of a component. */
export class RoleModule {
  dragonboneData: Uint8Array | null = null;
  textureData: object | null = null;
  texture: Texture | null = null;
  /**
   * How many of the three files of the current request have come.
   */
  private count = 0;
  private _id = '';
  private _x = 0;
  private _y = 0;
  private _animationName = '';
  private _scale = 1;
  private _loop = 1;
  private _index = 0;
  private _player: SkeletonDisplay | null = null;

  constructor(private readonly _self: Container) {}

  playRloadLongguenwu(id: string, x = 0, y = 0, animation = '', scale = 1, loop = 1, index = 0): void {
    Object.assign(this, {
      _id: id,
      _x: x,
      _y: y,
      _animationName: animation,
      _scale: scale,
      _loop: loop,
      _index: index,
    });
    this.count = 0;
    KINDS.forEach((kind, i) => {
      // A file that failed comes as null and isn't counted, so an incomplete figure is never
      // built.
      const take = (value: unknown) => value !== null && id === this._id && this.arrived(i, value);
      // The numbers of the files start at 1: bin is 1, json 2 and image 3.
      res.awaitResByUrl(ConfigUtil.getDragonbone(id, i + 1)!, take, this, kind);
    });
  }

  /** Takes the figure away; its files stay. */
  cleanPlayer(): void {
    this._player?.dispose();
    this._player = null;
  }

  /** Takes the figure away for good, with its files. */
  handle(id = this._id): void {
    this.cleanPlayer();
    // An empty id turns away files that are still on their way. The parameter has kept the old id
    // for the lines below.
    this._id = '';
    skeletons.removeSkeleton(id);
    skeletons.removeAtlas(id);
    this.letGo();
    const files = KINDS.map((_, i) => ConfigUtil.getDragonbone(id, i + 1)!);
    if (res.hasRes(files[0]!)) console.log('[RoleModule] 清除一个资源： ', id);
    for (const file of files) res.destroyRes(file);
  }

  private arrived(index: number, value: unknown): void {
    if (index === 0) this.dragonboneData = value as Uint8Array;
    if (index === 1) this.textureData = value as object;
    if (index === 2) this.texture = value as Texture;
    if (++this.count === KINDS.length) this.build();
  }

  private build(): void {
    this.count = 0;
    this.cleanPlayer();
    skeletons.addSkeleton(this._id, this.dragonboneData!);
    skeletons.addAtlas(this._id, this.textureData!, this.texture!);
    // cleanPlayer doesn't stop a running load, so the component may be gone by the time the files
    // are complete.
    const player = this._self.destroyed ? null : skeletons.build(this._id);
    if (!player) return;
    this._player = player;
    player.listen(SkeletonEv.LOOP_COMPLETE, this.letGo, this);
    player.position.set(this._x, this._y);
    player.scale.set(this._scale);
    player.play(this._animationName, this._loop);
    // addChildAt throws beyond the end, so an index of 5 in a component with two children becomes
    // 2.
    this._self.addChildAt(player, Math.min(this._index, this._self.children.length));
  }

  /** The skeletons keep what they read of the files. */
  private letGo(): void {
    this.dragonboneData = this.textureData = this.texture = null;
  }
}

const classes = provide({ RoleModule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
