import { App } from '@/core/App';
import { type Provided, provide } from '@/core/registry';
import { removeUIPackage } from '@/core/uiPackages';
import { res } from '@/engine/res';
import { UseCounts } from '../shared/UseCounts';
import { UrlManager } from '../urls/UrlManager';

type Sets = Map<string, Map<string, string>>;

/** Counts the users of pictures taken by address and frees a picture some time after the last one let go. */
export class ResManager {
  /** Frames between two sweeps. */
  private static readonly SWEEP_FRAMES = 1000;
  private static made: ResManager | null = null;
  private readonly uses = new UseCounts((address) => this.destroyRes(address));
  /** Addresses that a module has taken, by module and key. */
  private readonly moduleDic: Sets = new Map();
  private readonly modulePicDic: Sets = new Map();

  static get instance(): ResManager {
    return (ResManager.made ??= new ResManager());
  }

  private constructor() {
    App.timer.doFrameLoop(ResManager.SWEEP_FRAMES, this.loopRelease, this);
  }

  retain(address: string): void {
    this.uses.take(address);
  }

  release(address: string | null | undefined): void {
    if (address && this.uses.has(address)) this.uses.leave(address);
  }

  /** Frees at once what nobody uses any more; runs by itself every 1000 frames. */
  loopRelease(): void {
    this.uses.sweepAll();
  }

  /** Users of an address. */
  count(address: string): number {
    return this.uses.count(address);
  }

  /** Lets the old address go, holds the new one and returns it. */
  changeIconUrl(address: string, old: string | null | undefined): string {
    this.release(old);
    if (address) this.retain(address);
    return address;
  }

  getIconUrl_small(id: number | string, old = ''): string {
    return this.changeIconUrl(UrlManager.getItemSmallIconUrl(id), old);
  }

  SaveMosuleIconDic(module: string, key: number | string, address: string): void {
    this.save(this.moduleDic, module, String(key), address);
  }

  SaveMosuleIconDic_110(module: string, key: number | string, address: string): void {
    this.save(this.moduleDic, module, `${key}_110`, address);
  }

  deleteModuleIcon(module: string): void {
    this.releaseSet(this.moduleDic, module);
  }

  SaveMosulePicDic(module: string, address: string | null): void {
    if (address !== null) this.save(this.modulePicDic, module, address, address);
  }

  deleteModulePicDic(module: string): void {
    this.releaseSet(this.modulePicDic, module);
  }

  /** Drops a loaded picture from the cache now; it lives on until nothing shows or holds it. */
  destroyRes(address: string): boolean {
    return res.destroyRes(address);
  }

  removePackage(id: string): boolean {
    if (removeUIPackage(id)) {
      console.log('= > [ResManager] removePackage ', id);
      return true;
    }
    console.warn('= > [ResManager] removePackage but no find ', false, id);
    return false;
  }

  private save(sets: Sets, module: string, key: string, address: string): void {
    const set = sets.get(module) ?? new Map<string, string>();
    sets.set(module, set);
    if (set.has(key)) return;
    set.set(key, address);
    this.retain(address);
  }

  private releaseSet(sets: Sets, module: string): void {
    for (const address of sets.get(module)?.values() ?? []) this.release(address);
    sets.delete(module);
  }
}

const classes = provide({ ResManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
