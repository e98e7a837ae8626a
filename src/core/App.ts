import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { UILoader } from '@/engine/ui';
import { LayerManager } from './launch/LayerManager';
import { PlatFromConst } from './launch/PlatFromConst';
import { type Registry, use } from './registry';
import { TimerManager } from './time/TimerManager';

const FADE = 600;

/** The timer table, and the stage with its layers and sort orders as the login stage has left them. */
export class App extends LayerManager {
  /** Windows inside the HUD, and just above it. */
  static readonly FUI_MAIN_INNER = 4.1;
  static readonly FUI_MAIN_IUP = 4.2;
  static readonly FUI_MAINUI_CHAT = 4.5;
  /** News that the notice board leads to: in front of every window, and the city stays in view behind it. */
  static readonly FUI_NEWS = 8.5;

  static readonly timer = new TimerManager();
  static loadingView: InstanceType<Registry['LoadingView']> | null = null;

  /** Makes the stage that the login stage has built the game's. */
  static LoaderToMainBridge(): void {
    UILoader.type = use('MyGLoader');
    console.log('init myloader');
    App.adLayer.eventMode = 'none';
    App.adLayer.interactiveChildren = false;
    if (PlatFromConst.AUTO_TEST) new (use('AutoTest'))();
  }

  static hideAll(): void {
    App.gameLayer.alpha = 0;
    App.uiLayer.alpha = 0;
  }

  static gradShow(): void {
    console.log('=== > 流程检验 [App] gradShow 600毫秒之后显示gameLayer ', clock.wall());
    App.hideAll();
    for (const layer of [App.gameLayer, App.uiLayer])
      Tween.get(layer, { override: true }).to({ alpha: 1 }, FADE, 'circIn');
  }

  /** Makes the overlay that shows while a module loads. */
  static initLoading(): void {
    App.loadingView = new (use('LoadingView'))();
    App.loadingView.sortingOrder = App.FUI_LAYER_LOADING;
  }
}
