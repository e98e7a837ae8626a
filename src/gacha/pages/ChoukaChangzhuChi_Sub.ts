/*
 * Shows the standard pool's page: five card pictures are set once the panel exists, and a floating
 * animation plays from `initEvent` until the page stops.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { skin } from '../lookups';

const PAGE = view('chouka', 'putongkachi');

/** The standard pool's page. */
export class ChoukaChangzhuChi_Sub extends LazyPage<ShownBy<typeof PAGE>, { stopAnim: number }> {
  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.center(true);
    const { m_card1, m_card2, m_card3, m_card4, m_card5 } = panel;
    for (const [i, card] of [m_card1, m_card2, m_card3, m_card4, m_card5].entries()) card.icon = skin(`chouka${i + 1}`);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_t1: floating } = this.view;
    floating.play();
    this.eL.atStop(() => floating.stop());
  }

  /**
   * Only 1 halts the animation; other values leave it as it is, and it plays again with the next
   * `initEvent`.
   */
  override setData({ stopAnim }: { stopAnim: number }): void {
    if (stopAnim === 1) this.view.m_t1.stop();
  }
}
