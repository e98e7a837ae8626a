/*
 * Shows a single picture with nothing to claim. Setting up the page also puts out its red point.
 */
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { WELFARE_SKINS } from './welfareRules';

const PAGE = view('fulixitong', '7_xygc');

/** The poster of the public test. */
export class CycleGongce_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  constructor() {
    super(PAGE);
  }

  protected initComp({ m_bg7 }: ShownBy<typeof PAGE>): void {
    m_bg7.url = this.skin(WELFARE_SKINS, 'bg7.png');
    // With no claim on the page to clear the point, it is set to 0 here.
    GameService.myDetail.redP.redPChange(DefConst.RP_GONGCE, 0);
  }
}
