/*
 * Keeps a single city screen that the module requests share: initMain builds it, and until then
 * callers get null for it.
 */
import { App } from '@/core/App';
import { type Provided, provide, type Registry, use } from '@/core/registry';

type MainCity = InstanceType<Registry['NewMainCity']>;

/** Holds the screen of the main city. */
export class MainLayer {
  private static made: MainLayer | null = null;
  private mainUI: MainCity | null = null;

  static getInstance(): MainLayer {
    return (MainLayer.made ??= new MainLayer());
  }

  /** Makes the city's screen once, and the scene. */
  initMain(): void {
    if (!this.mainUI) {
      // The class is looked up in the registry only now, so this file needs no import of the
      // screen's module.
      this.mainUI = new (use('NewMainCity'))();
      this.mainUI.sortingOrder = App.FUI_MAINUI_LAYER;
    }
    use('GameSceneManager').getInstance();
  }

  getMainUI(): MainCity | null {
    return this.mainUI;
  }

  isMainUIShowing(): boolean {
    // False before initMain too, so ModuleRequests.request then sends no CITY_VIEW event itself.
    return this.mainUI?.isShowing ?? false;
  }
}

const classes = provide({ MainLayer });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
