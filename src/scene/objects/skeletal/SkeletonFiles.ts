import type { Texture } from 'pixi.js';
import { res } from '@/engine/res';
import type { SkeletonDisplay } from '@/engine/skeleton';
import { DragonLoader } from '@/res/loaders/DragonLoader';
import { DragonRES } from '@/res/loaders/DragonRES';
import { UrlManager } from '@/res/urls/UrlManager';
import { DragonBoneMgr } from '../DragonBoneMgr';

export const NO_STYLE = '0';
export const isNoStyle = (style: string): boolean => style === '' || style === NO_STYLE;

/** One user's hold on a skeleton: its use count, and the loader of its three files. */
export class SkeletonFiles {
  private counted = NO_STYLE;
  private loader: DragonLoader | null = null;

  /** Counts a use of that style in place of the former one, whose load is abandoned. */
  hold(style: string): void {
    if (style === this.counted) return;
    this.dropLoader();
    const former = this.counted;
    this.counted = style;
    DragonRES.changeDResUse(style, former);
  }

  /** The callback gets the style, also when a file failed, and possibly before this returns. */
  load(callback: (style: string) => void, owner: object): void {
    (this.loader ??= DragonLoader.create()).loadLonggu(this.counted, callback, owner);
  }

  /** Hands what was loaded to the skeletal runtime and the cache. */
  register(): void {
    const { loader, counted: style } = this;
    if (!loader?.isLoadDone()) return;
    DragonBoneMgr.getInstance().saveDic(style, loader.dragonboneData, loader.texture, loader.textureData);
    DragonRES.regData(style, loader.dragonboneData, loader.textureData, loader.texture);
    DragonRES.handle(style);
  }

  /** Null when the files are missing or broken: `report` is then told which of them were there. */
  build(report: (present: boolean[]) => void): SkeletonDisplay | null {
    const { loader, counted: style } = this;
    const cached = <T>(file: number) => res.getRes<T>(UrlManager.getDragonbone(style, file));
    const skeleton = loader?.dragonboneData ?? cached<Uint8Array>(1);
    const atlas = loader?.textureData ?? cached<object>(2);
    const picture = loader?.texture ?? cached<Texture>(3);
    const display = DragonRES.buildArmatureDisplay(style, skeleton, atlas, picture);
    if (!display) report([skeleton, atlas, picture].map(Boolean));
    return display;
  }

  dropLoader(): void {
    DragonLoader.recycle(this.loader);
    this.loader = null;
  }
}
