/*
 * Shows one line of text for five seconds and keeps it on the screen while its owner moves. A
 * message starts both a timer and a frame callback, and hiding ends both.
 */
import { App } from '@/core/App';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { type UIComponent, UIPackage, UIWindow } from '@/engine/ui';
import { within } from './SpeechBubble';

const ORIGIN = { x: 0, y: 0 };
const SHOW_TIME = 5000;
/** Pixels from the tip of its tail to its sides and to its top. */
const SIZE = { side: 120, top: 72 };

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
    clock.onFrame(this.keepInView, this);
  }

  startTime(): void {
    // A new message gets its full time instead of being cut short by the timer of the former one.
    App.timer.clearTimer(this._tid);
    this._tid = App.timer.doOnce(SHOW_TIME, this.stopTime, this);
  }

  stopTime(): void {
    App.timer.clearTimer(this._tid);
    this._tid = -1;
    this.visible = false;
    clock.offFrame(this.keepInView, this);
  }

  private keepInView(): void {
    const { x, y } = this.toGlobal(ORIGIN);
    // Only the content shifts, not the window: at a global x of 50 it moves 70 to the right, to
    // 120.
    this._comp?.setXY(
      within(x, SIZE.side, stage.stageWidth - SIZE.side) - x,
      within(y, SIZE.top, stage.stageHeight) - y,
    );
  }

  destory(): void {
    this.stopTime();
    this._comp = null;
    this.dispose();
  }
}
