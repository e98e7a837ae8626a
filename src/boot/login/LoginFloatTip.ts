/*
 * Shows short messages in two boxes on the UI root. tip and tip1 share the first box and the text
 * in `str`, both placed through place(); tip_keep has a second box, created on first use, with its
 * own timer. The end of the animation or of the timer takes a box off the screen but keeps it for
 * the next message. After destroy both boxes are null, and later messages no longer show.
 */
import { LayerManager } from '@/core/launch/LayerManager';
import { LoadConst } from '@/core/launch/LoadConst';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { UIRoot } from '@/engine/ui/UIRoot';
import { view } from '@/engine/ui/view';
import { LOGIN_PACKAGE } from './LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'ty_xinxi');
type Box = ReturnType<typeof VIEW.createInstance>;

/** Texts that follow each other as fast as this share the box. */
const MERGE = 500;
const KEEP = 8000;

/** The floating messages of the time before the game: one that passes, and one that stays for a while. */
export class LoginFloatTip {
  /**
   * Without the login package there is no box, and that silences tip_keep as well.
   */
  private _tip: Box | null = needUIPackage(LOGIN_PACKAGE) ? box() : null;
  private _tip2: Box | null = null;
  private str = '';
  /**
   * Makes the first message too late to merge, whatever the clock reads.
   */
  private lastPop = Number.NEGATIVE_INFINITY;
  private time_keep = 0;

  tip(text: string, animate = true, noMerge = false): void {
    console.log(`= > [LoginFloatTip] tip ${text}`);
    if (!this._tip) return;
    // The time counts from the latest message: A at 1000 and B at 1400 share the box, while C at
    // 1900 comes exactly 500 after B and replaces both.
    const merges = animate && !noMerge && this.str !== '' && clock.now - this.lastPop < MERGE;
    this.str = merges ? `${this.str}\n${text}` : text;
    this.lastPop = clock.now;
    this.place(this._tip, LoadConst.STAGE_REAL_WIDTH, LoadConst.STAGE_REAL_HEIGHT);
    // Only the end of this animation removes the box, so a text shown without it stays.
    if (animate) this._tip.m_t0.play({ onEnd: this.playComplete, owner: this });
  }

  /** In the middle of the design size, until the next message. */
  tip1(text: string): void {
    console.log(`= > [LoginFloatTip] tip ${text}`);
    if (!this._tip) return;
    this.str = text;
    this.place(this._tip, LoadConst.STAGE_WIDTH, LoadConst.STAGE_HEIGHT);
  }

  tip_keep(text: string): void {
    if (!this._tip) return;
    const kept = (this._tip2 ??= box());
    kept.setXY(Math.floor((LoadConst.STAGE_REAL_WIDTH - kept.width) / 2), 150);
    UIRoot.inst.addChild(kept);
    show(kept, text);
    Tween.get(kept, { override: true, loop: true }).to({ alpha: 1 }, 200).to({ alpha: 0.4 }, 800).to({ alpha: 1 }, 800);
    // A new message starts the full time again: one at 0 and another at 5000 keep the box until
    // 13000.
    clock.clear(this.time_keep);
    this.time_keep = clock.once(KEEP, this.playComplete_tick, this);
  }

  playComplete(): void {
    this.str = '';
    this._tip?.removeFromParent();
  }

  playComplete_tick(): void {
    this.time_keep = 0;
    if (!this._tip2) return;
    // The blinking loops without end, so it has to be stopped here.
    Tween.removeTweens(this._tip2);
    this._tip2.removeFromParent();
  }

  destroy(): void {
    clock.clear(this.time_keep);
    this._tip?.m_t0.stop(false, false);
    this._tip?.dispose();
    this._tip2?.dispose();
    this._tip = this._tip2 = null;
  }

  private place(tip: Box, width: number, height: number): void {
    tip.m_t0.stop(false, false);
    tip.alpha = 1;
    show(tip, this.str);
    // Comes after show, because the height depends on the text. A box 40 high on a height of 640
    // lands at 250, which is 50 above the middle.
    tip.setXY(Math.floor((width - tip.width) / 2), Math.floor((height - tip.height) / 2 - 50));
    UIRoot.inst.addChild(tip);
  }
}

function box(): Box {
  const made = VIEW.createInstance();
  made.sortingOrder = LayerManager.FUI_LAYER_SORT_10;
  made.touchable = false;
  return made;
}

/** The box grows with its lines. */
function show(tip: Box, text: string): void {
  tip.m_n1.text = text;
  tip.height = tip.m_n1.height + 8;
}
