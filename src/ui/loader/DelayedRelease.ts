import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { UIPackage } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';
import { packagesOf } from './ModuleTable';

const KEEP = 60_000;

/** What a closed module still holds. */
interface Release {
  winbindui: string;
  /** When the module was last closed, by the engine clock. */
  time: number;
}

/**
 * Keeps the UI packages and the resource group of a closed module for a minute. After that the next close of any module
 * lets them go, but for packages that something still uses: those wait on.
 */
export class DelayedRelease {
  private readonly destoryList = new Map<string, Release>();
  private readonly destoryListPool: Release[] = [];

  /** The module was closed just now. */
  add(key: string, bindui: string): void {
    const release = this.destoryList.get(key) ?? this.destoryListPool.pop() ?? { winbindui: '', time: 0 };
    release.winbindui = bindui;
    release.time = clock.now;
    this.destoryList.set(key, release);
  }

  /** The module opens again. */
  cancel(key: string): void {
    const release = this.destoryList.get(key);
    if (!release) return;
    this.destoryList.delete(key);
    this.destoryListPool.push(release);
  }

  /** `open` are the packages that open windows have bound. */
  sweep(open: readonly string[]): void {
    const due = [...this.destoryList].filter(([, { time }]) => clock.now - time > KEEP);
    if (!due.length) return;
    const fresh = [...this.destoryList.values()].filter(({ time }) => clock.now - time <= KEEP);
    const bound = new Set([...open, ...fresh.flatMap(({ winbindui }) => packagesOf(winbindui))]);
    for (const [key, release] of due) {
      const left = releasable(release.winbindui).filter((name) => !removePackage(name, bound));
      release.winbindui = left.join('|');
      res.destroyRes(key);
      if (!left.length) this.cancel(key);
    }
  }
}

/** The UI packages of a row that may go: what the game has from its first screen on, it keeps. */
export function releasable(bindui: string | undefined): string[] {
  const kept = res.groupItems('preload').map((item) => item.name);
  return packagesOf(bindui).filter((name) => !kept.includes(`ui_${name}`));
}

/** False when it has to wait. */
function removePackage(name: string, bound: ReadonlySet<string>): boolean {
  const pack = UIPackage.get(name);
  if (!pack) return true;
  if (bound.has(name) || pack.liveObjects > 0) return false;
  return ResManager.instance.removePackage(name);
}
