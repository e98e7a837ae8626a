import { App } from '@/core/App';
import { type Provided, provide, use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { UIWindow, view } from '@/engine/ui';
import { LIMIT } from '../windows/cover';

const VIEW = view('common', 'loadingNew');
const PATIENCE = 6000;
const FADE = 150;
const NONE = -1;

/**
 * Covers the screen while a module loads. After 6 s it asks for the module once more, in case its load has failed. When
 * it takes long there is a way back, unless the player can't do without the module.
 */
export class LoadingView extends UIWindow {
  private _tid = NONE;
  private key = '';
  private readonly view = VIEW.createInstance();
  private offering = 0;

  constructor() {
    super();
    this.contentPane = this.view;
    this.view.makeFullScreen();
    this.view.m_btn_back.onClick(() => use('LoadModuleManager').getInstance().giveUpLoading(this.key));
  }

  showLoading(key: string, params?: unknown): void {
    // Fades in after a delay, so that quick loads don't make the screen flicker.
    if (!this.isShowing) {
      this.alpha = 0;
      Tween.get(this, { override: true }).wait(FADE).to({ alpha: 1 }, FADE);
    }
    this.show();
    this.stopWaiting();
    this.waitFor(key);
    this._tid = App.timer.doOnce(PATIENCE, this.autoHideReload, this, [key, params]);
  }

  hideLoading(): void {
    this.stopWaiting();
    this.waitFor('');
    Tween.removeTweens(this);
    this.hide();
  }

  autoHideReload(key: string, params?: unknown): void {
    this._tid = NONE;
    const loader = use('LoadModuleManager').getInstance();
    loader.loadModuleRes(key, params, false);
    // Stays while the module is still loading: there is nothing else to see.
    if (loader.curLoading() !== key) this.hideLoading();
  }

  /** Goes when it covers the load of that module. */
  giveUp(key: string): void {
    if (this.key === key) this.hideLoading();
  }

  /** Whether this view is going to ask for that module again. */
  willRetry(key: string): boolean {
    return this._tid !== NONE && this.key === key;
  }

  private waitFor(key: string): void {
    if (key === this.key) return;
    this.key = key;
    this.view.m_btn_back.visible = false;
    clock.clear(this.offering);
    const offer = () => (this.view.m_btn_back.visible = use('LoadModuleManager').getInstance().canGiveUp(key));
    if (key) this.offering = clock.once(LIMIT, offer);
  }

  private stopWaiting(): void {
    if (this._tid !== NONE) App.timer.clearTimer(this._tid);
    this._tid = NONE;
  }
}

const classes = provide({ LoadingView });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
