/*
 * Queues texts and, frame by frame, turns them into notices stacked up from the bottom. `showTip`
 * starts the frame loop if it isn't running; `playSome` takes a few texts, gives each a pooled or
 * new notice and sets all places anew. Notices come back through `recycle`, and the loop stops
 * itself after a quiet time.
 */
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide } from '@/core/registry';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { UIRoot } from '@/engine/ui';
import { GameTip2 } from './GameTip2';

const A_FRAME = 3;
const ON_SCREEN = 10;
const BOTTOM = 35;
const LINE = 30;
const STOPPED = -1;

/** The notices at the left edge: what the player has gained, the newest at the bottom. */
export class SystemAlert2 {
  /** The loop rests that long after the last notice. */
  static readonly PASS_TIME = 5000;
  private static made: SystemAlert2 | null = null;
  private _msgStrArr: string[] = [];
  /** On screen, the newest first. */
  private _playingItemList: GameTip2[] = [];
  private readonly _msgArr: GameTip2[] = [];
  private _currtime = 0;
  private _tid = STOPPED;

  static getInstance(): SystemAlert2 {
    return (SystemAlert2.made ??= new SystemAlert2());
  }

  static showTip(text: string): void {
    SystemAlert2.getInstance().showTip(text);
  }

  showTip(text: string): void {
    this._msgStrArr.push(text);
    if (this._tid === STOPPED) this._tid = App.timer.doFrameLoop(1, this.playSome, this);
  }

  /** Called by a notice that has left the screen. */
  recycle(tip: GameTip2): void {
    if (!this._msgArr.includes(tip)) this._msgArr.push(tip);
    this._playingItemList = this._playingItemList.filter((one) => one !== tip);
  }

  private playSome(): void {
    // Takes up to three from the end, so the latest texts don't wait behind a backlog: of a, b, c,
    // d this frame plays d, c, b and the next one plays a.
    const texts = this._msgStrArr.splice(-A_FRAME).reverse();
    for (const text of texts) this.play(text);
    if (texts.length) this.place();
    // A text played at 10000 keeps the loop running up to 15000; the first frame after that stops
    // it. The queue is empty then, since each played text renews the time.
    if (!this._currtime || clock.now - this._currtime <= SystemAlert2.PASS_TIME) return;
    App.timer.clearTimer(this._tid);
    this._tid = STOPPED;
    this._currtime = 0;
  }

  private play(text: string): void {
    this._currtime = clock.now;
    if (!needUIPackage('common')) return;
    if (this._playingItemList.length >= ON_SCREEN) this._playingItemList.at(-1)!.playComplete();
    const tip = this._msgArr.shift() ?? new GameTip2(this);
    tip.tip(text);
    // Hidden until `place` has set its position; this also lets the later `setVisible(true)` start
    // a new fade.
    tip.setVisible(false);
    this._playingItemList.unshift(tip);
  }

  private place(): void {
    const left = GConst.iconOffset() ? WebParamInfo.getInfo().screenTop : 0;
    for (const [i, tip] of this._playingItemList.entries()) {
      // On a stage 1000 high the first in the list stands at 965 and the second at 935.
      tip.setXY(left, UIRoot.inst.height - BOTTOM - LINE * i);
      tip.setVisible(true);
    }
  }
}

const classes = provide({ SystemAlert2 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
