import { Container } from 'pixi.js';
import type { Stage } from '@/engine/stage';

/** Makes the three layers of the stage, and names the sort orders of windows. */
export class LayerManager {
  /** Main loading screen. */
  static readonly FUI_LAYER_SORT_1 = 1;
  /** Login screen. */
  static readonly FUI_LAYER_SORT_2 = 2;
  /** Account windows and loading views of the login screen. */
  static readonly FUI_LAYER_SORT_3 = 3;
  static readonly FUI_MAINUI_LAYER = 4;
  static readonly FUI_LAYER_SORT_5 = 5;
  static readonly FUI_LAYER_SORT_6 = 6;
  static readonly FUI_LAYER_TIPS = 7;
  static readonly FUI_LAYER_ALERT = 8;
  static readonly FUI_LAYER_LOADING = 9;
  /** Message box of the login screen. */
  static readonly FUI_LAYER_SORT_10 = 10;
  static readonly FUI_LAYER_NEWER = 20;
  static readonly FUI_LAYER_WELCOME = 21;

  static stage: Stage;
  /** The scene; takes no touches. */
  static gameLayer: Container;
  /** The root of all windows. */
  static uiLayer: Container;
  /** Above everything. */
  static adLayer: Container;

  static init(stage: Stage): void {
    LayerManager.stage = stage;
    LayerManager.gameLayer = new Container({ label: 'gameLayer', eventMode: 'none', interactiveChildren: false });
    LayerManager.uiLayer = new Container({ label: 'uiLayer', eventMode: 'passive' });
    LayerManager.adLayer = new Container({ label: 'adLayer', eventMode: 'passive' });
    stage.root.addChild(LayerManager.gameLayer, LayerManager.uiLayer, LayerManager.adLayer);
  }
}
