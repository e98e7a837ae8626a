import { App } from '@/core/App';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { isMale, SPEAKERS } from '../views';

const VIEW = view('xinshouyindao', 'xstc');

/** A passing remark of the hero; it takes no taps. */
export class CaptionWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.sortingOrder = App.FUI_LAYER_ALERT;
    this.touchable = false;
    this.viewComp().m_n4.url = this.loadUIPng(SPEAKERS, isMale() ? 'rw_9' : 'rw_8');
  }

  /** Starts the remark; showing the window is left to the caller. */
  protected say(text: string): void {
    const { m_t0: passing, m_n2: caption } = this._viewComp;
    passing.stop(false, false);
    caption.text = text;
    passing.play({ onEnd: () => this.hide() });
  }
}
