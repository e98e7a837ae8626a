import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { tryUse, use } from '@/core/registry';
import { res } from '@/engine/res';
import { ResManager } from '@/res/pools/ResManager';
import type { HeldWindow, HeldWindows, WindowOf } from './HeldWindows';

const HUD = 'BattleMainUI';

export type BattleView = WindowOf<typeof HUD> & HeldWindow;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** Shows the scene, or hides it. */
    MAOXIAN_TICK: [shown: boolean];
  }
}

/** Opens and closes the HUD of dungeons, which isn't a module window: it stays when all of those are closed. */
export class BattleHud {
  constructor(private readonly held: HeldWindows) {}

  get view(): BattleView | null {
    return this.held.get(HUD);
  }

  open(): void {
    this.held.show({ window: HUD, order: App.FUI_MAIN_INNER, calls: ['initEvent', 'show'] });
    if (!this.view) return;
    tryUse('versionTip')?.I.flash(this.view);
    use('battleRule').I.resetMapPeaceTime();
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
  }

  /** Frees the HUD and at once what it was made from. */
  close(packages: readonly string[]): void {
    if (!this.view) return;
    this.held.destroy(HUD);
    for (const name of packages) ResManager.instance.removePackage(name);
    res.destroyRes('dixiacheng_fuben');
  }
}
