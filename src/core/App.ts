import type { Container } from 'pixi.js';
import type { Stage } from '@/engine/stage';
import type { TimerManager } from './time/TimerManager';

/** The timer table, the stage with its layers, and the sort orders of windows. */
export declare class App {
  static readonly FUI_LAYER_SORT_1: 1;
  static readonly FUI_LAYER_SORT_2: 2;
  static readonly FUI_LAYER_SORT_3: 3;
  static readonly FUI_MAINUI_LAYER: 4;
  static readonly FUI_MAIN_INNER: 4.1;
  static readonly FUI_MAIN_IUP: 4.2;
  static readonly FUI_MAINUI_CHAT: 4.5;
  static readonly FUI_LAYER_SORT_5: 5;
  static readonly FUI_LAYER_SORT_6: 6;
  static readonly FUI_LAYER_TIPS: 7;
  static readonly FUI_LAYER_ALERT: 8;
  static readonly FUI_LAYER_LOADING: 9;
  static readonly FUI_LAYER_SORT_10: 10;
  static readonly FUI_LAYER_NEWER: 20;
  static readonly FUI_LAYER_WELCOME: 21;
  static readonly timer: TimerManager;
  static stage: Stage;
  static gameLayer: Container;
  static uiLayer: Container;
  static adLayer: Container;
  static loadingView: unknown;
  static LoaderToMainBridge(): void;
  static hideAll(): void;
  static gradShow(): void;
  static initLoading(): void;
}
