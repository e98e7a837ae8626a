import { type Provided, provide } from '@/core/registry';
import type { Callback } from '@/engine/events';
import { type UIComponent, type UILoader, view } from '@/engine/ui';
import type { ViewSource } from './createView';
import { NewUIWin } from './NewUIWin';

const GROUND = view('common', 'ty_hsui');

/** Base of tips and dialogs: a dimmed ground over the whole stage, `tip_bg`, to which a tip adds its panel. */
export class TipBase<V extends UIComponent = UIComponent, P = unknown> extends NewUIWin<V, P> {
  protected readonly tip_bg: UIComponent;
  protected readonly _loader: UILoader;

  constructor(viewClass?: ViewSource<V> | null) {
    super(viewClass);
    const ground = GROUND.createInstance();
    ground.makeFullScreen();
    this.tip_bg = ground;
    this._loader = ground.m_n2;
    this.contentPane = ground;
  }

  hideOrShowBG(visible: boolean): void {
    this._loader.visible = visible;
  }

  /** Item tips override it to show an item. */
  showMessage(
    _mode: number,
    _item: unknown,
    _page: number,
    _first = '',
    _second = '',
    _firstCallback: Callback | null = null,
    _secondCallback: Callback | null = null,
    _args: unknown = null,
    _receiver: object | null = null,
  ): void {}

  /** The same for the item that is compared against. */
  showMessage1(
    _mode: number,
    _item: unknown,
    _page: number,
    _first = '',
    _second = '',
    _firstCallback: Callback | null = null,
    _secondCallback: Callback | null = null,
    _args: unknown = null,
    _receiver: object | null = null,
  ): void {}

  protected override disposing(): void {
    this.tip_bg?.dispose();
    super.disposing();
  }
}

const classes = provide({ TipBase });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
