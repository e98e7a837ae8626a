/*
 * Shows the newbie pool as a centred panel with skinned pictures, an entrance animation and a
 * count of remaining draws. Overseas builds get their own title picture. PoolPages starts the
 * listeners first and then passes the record in.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { skin } from '../lookups';
import { NEWBIE_DRAWS, newbieDrawsLeft, type PoolInfo } from '../pools';

const PAGE = view('chouka', 'xinshouchouka');

/** The newbie pool's page. */
export class ChoukaXinShouChi_Sub extends LazyPage<ShownBy<typeof PAGE>, PoolInfo> {
  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.center(true);
    for (const name of ['mid', 'you', 'ren5', 'ren4', 'ren3'] as const) panel[`m_${name}`].url = skin(name);
    panel.m_xinshou.url = skin(WebParamInfo.VER_HaiWai ? 'xinshou_cht' : 'xinshou');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_t0: entrance } = this.view;
    entrance.play();
    this.eL.atStop(() => entrance.stop(true));
  }

  override setData(info: PoolInfo): void {
    // With `xs` at 12 this reads 18/30; an empty `xs` counts as 0 and gives 30/30.
    this.view.m_n9.text = `${newbieDrawsLeft(info)}/${NEWBIE_DRAWS}`;
  }
}
