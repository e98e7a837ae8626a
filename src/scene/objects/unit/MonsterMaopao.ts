import { App } from '@/core/App';
import { type UIComponent, UIPackage, UIWindow } from '@/engine/ui';

const SHOW_TIME = 5000;

/** The speech bubble of a pet. */
export class MonsterMaopao extends UIWindow {
  private _comp: UIComponent | null = UIPackage.createObject('hpBar', 'maopao') as UIComponent;
  private _tid = -1;

  constructor() {
    super();
    this.contentPane = this._comp;
    this.touchable = false;
  }

  setMsg(text: string): void {
    if (!this._comp) return;
    this._comp.getChild('msg')!.text = text;
    this.visible = true;
    this.startTime();
  }

  startTime(): void {
    App.timer.clearTimer(this._tid);
    this._tid = App.timer.doOnce(SHOW_TIME, this.stopTime, this);
  }

  stopTime(): void {
    App.timer.clearTimer(this._tid);
    this._tid = -1;
    this.visible = false;
  }

  destory(): void {
    this.stopTime();
    this._comp = null;
    this.dispose();
  }
}
