import { App } from '@/core/App';
import { lookup, type Provided, provide, use } from '@/core/registry';
import type { UIWindow } from '@/engine/ui';

/** The main city's screen, as far as the module loader looks at it. */
export interface MainCity extends UIWindow {
  /** Any of the activities 3001 to 3011 is on. */
  CheckHuoDong_2037(): boolean;
}

/** Holds the screen of the main city. */
export class MainLayer {
  private static made: MainLayer | null = null;
  private mainUI: MainCity | null = null;

  static getInstance(): MainLayer {
    return (MainLayer.made ??= new MainLayer());
  }

  /** Makes the city's screen once, and the scene. */
  initMain(): void {
    const NewMainCity = lookup('NewMainCity') as (new () => MainCity) | undefined;
    if (!this.mainUI && NewMainCity) {
      this.mainUI = new NewMainCity();
      this.mainUI.sortingOrder = App.FUI_MAINUI_LAYER;
    }
    use('GameSceneManager').getInstance();
  }

  getMainUI(): MainCity | null {
    return this.mainUI;
  }

  isMainUIShowing(): boolean {
    return this.mainUI?.isShowing ?? false;
  }
}

const classes = provide({ MainLayer });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
