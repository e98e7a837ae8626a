import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { GameTip } from './GameTip';

const ON = '= > [SystemAlert] ';
const WHITE = '#FFFFFF';
const PERIOD = 300;
const ON_SCREEN = 9;
const PENDING = 20;
const DROPPED = 15;

/** The toasts in the middle of the screen: one at once, the others one after the other, the older ones above. */
export class SystemAlert {
  private static made: SystemAlert | null = null;
  /** On screen, the oldest first. */
  private _msgCur: GameTip[] = [];
  private readonly _msgArr: GameTip[] = [];
  private _messageList: string[] = [];
  /** Of the last text that was played at once; those that waited behind it take it too. */
  private _color = WHITE;
  /** Id of the timer that runs while texts wait. */
  private _timer = 0;

  static getInstance(): SystemAlert {
    return (SystemAlert.made ??= new SystemAlert());
  }

  static showTip(text: string, color = WHITE): void {
    SystemAlert.getInstance().showTip(text, color);
  }

  static showTipByEmpty(text: string): void {
    SystemAlert.getInstance().showTipByEmpty(text);
  }

  /** Shows a text, or queues it behind the ones on screen. */
  showTip(text: string, color = WHITE): void {
    if (this.tipNum() === 0) {
      this._color = color;
      this.play(text);
      return;
    }
    this._messageList.push(text);
    const tenths = Math.floor(clock.now / 100);
    console.log(`${ON}pushTips 队列[${this._messageList.length}] 当前[${this.tipNum()}] 消息[${text}] [${tenths}]`);
    this._timer ||= clock.every(PERIOD, this.playNext, this);
    if (this._messageList.length <= PENDING) return;
    this._messageList.splice(0, DROPPED);
    console.log(`${ON}many , throw old `);
    this.play(GetTextUtil.gettext('消息过多 , 扔掉了一部分'));
  }

  /** Shows a text only while no other is on screen. */
  showTipByEmpty(text: string): void {
    if (this.tipNum() === 0) this.showTip(text);
  }

  /** Toasts on screen. */
  tipNum(): number {
    return this._msgCur.length;
  }

  /** Called by a toast that has left the screen. */
  recycle(tip: GameTip): void {
    if (!this._msgArr.includes(tip)) this._msgArr.push(tip);
    this._msgCur = this._msgCur.filter((one) => one !== tip);
  }

  private playNext(): void {
    const text = this._messageList.shift();
    if (text !== undefined) {
      this.play(text);
      return;
    }
    clock.clear(this._timer);
    this._timer = 0;
  }

  private play(text: string): void {
    if (!needUIPackage('common')) {
      console.warn(`${ON}${text}`);
      return;
    }
    if (this.tipNum() >= ON_SCREEN) this._msgCur[0]!.stop();
    const tip = this._msgArr.pop() ?? new GameTip(this);
    for (const older of this._msgCur) older.up();
    this._msgCur.push(tip);
    tip.tip(String(text), this._color);
  }
}

const classes = provide({ SystemAlert });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
