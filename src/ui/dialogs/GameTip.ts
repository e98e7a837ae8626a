import { App } from '@/core/App';
import { ColorConst } from '@/core/text/ColorConst';
import { type UIComponent, type UILoader, UIRoot, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';

const VIEW = view('common', 'ty_xinxi');
/** Texts with more characters get a ground of twice the width. */
const SHORT = 14;
/** What the ground of a very long text has on either side of it. */
const MARGIN = 60;

/** Writes a message onto a toast and fits its ground and ornaments to it. */
export function fillToast(toast: ReturnType<typeof VIEW.createInstance>, text: string, color: string): void {
  const { m_n1: label, m_n5: ground, m_n6: right, m_n7: left } = toast;
  label.text = ColorConst.addUBBColor(text, color);
  ground.childAt<UILoader>(0)!.url = UrlManager.getMView_Skin('common', 'mwrq_xx_2.png');
  ground.setPivot(0.5, 0);
  ground.scale.x = Math.max(text.length > SHORT ? 2 : 1, (label.textWidth + 2 * MARGIN) / ground.width);
  const reach = label.textWidth / 2 + 10;
  right.x = toast.width / 2 + reach;
  left.x = toast.width / 2 - reach - left.width;
}

/** A toast in the middle of the screen. */
export class GameTip {
  readonly view = VIEW.createInstance();

  constructor(private readonly owner: { recycle(tip: GameTip): void }) {
    this.view.touchable = false;
    this.view.relations = ['center', 'middle'];
    this.view.sortingOrder = App.FUI_LAYER_SORT_10;
  }

  tip(text: string, color: string): void {
    const { view } = this;
    const root: UIComponent = UIRoot.inst;
    view.setXY(Math.trunc((root.width - view.width) / 2), (root.height - view.height) / 2 - 50);
    root.addChild(view);
    fillToast(view, text, color);
    view.m_n8.m_t1.play();
    view.m_t1.play({ onEnd: this.playComplete, owner: this });
  }

  /** Makes room for a newer one below. */
  up(): void {
    this.view.y -= this.view.height + 10;
  }

  stop(): void {
    this.playComplete();
  }

  playComplete(): void {
    const { view } = this;
    view.m_n8.m_t1.stop(false, false);
    view.m_t1.stop(false, false);
    if (!view.parent) return;
    view.removeFromParent();
    this.owner.recycle(this);
  }
}
