/*
 * Recycles the arrows of the step mask: popArrow hands one out with its animation playing, the
 * caller sets its angle, parent and position, and pushArrow takes it back.
 */
import { type UIComponent, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

const ARROW = view('xinshouyindao', 'ty_zhiyin');
export type Arrow = ShownBy<typeof ARROW>;

/** The pool of guide arrows. An arrow's tip is its origin, and it points down. */
export class Common_Arrow {
  private static readonly pool: Arrow[] = [];

  static popArrow(): Arrow {
    const arrow = Common_Arrow.pool.pop() ?? ARROW.createInstance();
    arrow.touchable = false;
    arrow.m_t0.play({ times: 0 });
    return arrow;
  }

  static pushArrow(arrow: Arrow): void {
    // Returning an arrow twice is harmless; pooled twice, it would be handed to two holders.
    if (Common_Arrow.pool.includes(arrow)) return;
    arrow.m_t0.stop();
    arrow.removeFromParent();
    Common_Arrow.pool.push(arrow);
  }

  static setParent(arrow: Arrow, parent: UIComponent): void {
    parent.addChild(arrow);
  }

  static show(): Arrow {
    return Common_Arrow.popArrow();
  }
}
