/*
 * Shows one notice and hands it back to its owner for reuse. `tip` puts the text on the stage at
 * full opacity, and `setVisible(true)` starts the wait and fade that end in `playComplete`. An
 * owner must hide a reused notice first, because the shown flag stays true after a run and a
 * repeated true starts no fade.
 */
import { App } from '@/core/App';
import { Tween } from '@/engine/Tween';
import { UIRoot, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';

const VIEW = view('common', 'ty_xinxi2');
const SHOWN = 1000;
const FADE = 1000;

/** A notice at the left edge. */
export class GameTip2 {
  readonly view = VIEW.createInstance();
  private isShown = false;

  constructor(private readonly owner: { recycle(tip: GameTip2): void }) {
    this.view.touchable = false;
    this.view.sortingOrder = App.FUI_LAYER_SORT_10;
  }

  tip(text: string): void {
    const { view } = this;
    // A tween left from an earlier run would go on lowering `alpha`.
    Tween.removeTweens(view);
    view.alpha = 1;
    UIRoot.inst.addChild(view);
    view.m_n1.text = text;
    view.m_n2.url = UrlManager.getMView_Skin('common', 'wp_tk.png');
  }

  /** A hidden notice that is shown begins to fade; one that only moves goes on fading. */
  setVisible(shown: boolean): void {
    if (shown === this.isShown) return;
    this.isShown = shown;
    this.view.visible = shown;
    if (shown) Tween.get(this.view).wait(SHOWN).to({ alpha: 0 }, FADE).call(this.playComplete, this);
  }

  setXY(x: number, y: number): void {
    this.view.setXY(x, y);
  }

  playComplete(): void {
    const { view } = this;
    Tween.removeTweens(view);
    view.removeFromParent();
    view.m_n2.url = '';
    this.owner.recycle(this);
  }
}
