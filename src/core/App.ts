import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import type { Stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { UILoader } from '@/engine/ui';
import { LayerManager } from './launch/LayerManager';
import { PlatFromConst } from './launch/PlatFromConst';
import { type Registry, use } from './registry';
import { TimerManager } from './time/TimerManager';

const FADE = 600;

/** The timer table, the stage with its layers, and the sort orders of windows. */
export class App {
  static readonly FUI_LAYER_SORT_1 = 1;
  static readonly FUI_LAYER_SORT_2 = 2;
  static readonly FUI_LAYER_SORT_3 = 3;
  /** City and dungeon HUD. */
  static readonly FUI_MAINUI_LAYER = 4;
  /** Windows inside the HUD, and just above it. */
  static readonly FUI_MAIN_INNER = 4.1;
  static readonly FUI_MAIN_IUP = 4.2;
  static readonly FUI_MAINUI_CHAT = 4.5;
  /** Module windows. */
  static readonly FUI_LAYER_SORT_5 = 5;
  /** Windows opened from module windows. */
  static readonly FUI_LAYER_SORT_6 = 6;
  static readonly FUI_LAYER_TIPS = 7;
  static readonly FUI_LAYER_ALERT = 8;
  static readonly FUI_LAYER_LOADING = 9;
  /** Toasts. */
  static readonly FUI_LAYER_SORT_10 = 10;
  static readonly FUI_LAYER_NEWER = 20;
  static readonly FUI_LAYER_WELCOME = 21;

  static readonly timer = new TimerManager();
  static stage: Stage;
  /** The scene. */
  static gameLayer: Container;
  /** All windows. */
  static uiLayer: Container;
  /** Above everything; takes no touches. */
  static adLayer: Container;
  static loadingView: InstanceType<Registry['LoadingView']> | null = null;

  /** Takes over what the login stage has built. */
  static LoaderToMainBridge(): void {
    UILoader.type = use('MyGLoader');
    console.log('init myloader');
    const { stage, gameLayer, uiLayer, adLayer } = LayerManager;
    Object.assign(App, { stage, gameLayer, uiLayer, adLayer });
    adLayer.eventMode = 'none';
    adLayer.interactiveChildren = false;
    if (PlatFromConst.AUTO_TEST) new (use('AutoTest'))();
  }

  static hideAll(): void {
    App.gameLayer.alpha = 0;
    App.uiLayer.alpha = 0;
  }

  static gradShow(): void {
    console.log('=== > 流程检验 [App] gradShow 600毫秒之后显示gameLayer ', clock.wall());
    App.hideAll();
    for (const layer of [App.gameLayer, App.uiLayer]) Tween.get(layer).to({ alpha: 1 }, FADE, 'circIn');
  }

  /** Makes the overlay that shows while a module loads. */
  static initLoading(): void {
    App.loadingView = new (use('LoadingView'))();
    App.loadingView.sortingOrder = App.FUI_LAYER_LOADING;
  }
}
