import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { showPlaceholder, takeCode } from '@/ui/widgets/codeEntry';
import { LazyPage, type ShownBy } from '@/ui/windows';

const PAGE = view('changzhuhuodong', 'huodong2');

/** Takes a gift code. */
export class ResidentWin_2 extends LazyPage<ShownBy<typeof PAGE>> {
  /** While one of them is set, the main city tells the player that a test build runs. */
  static DEBUG_TEST = false;
  /** This one also puts `PackTests` in the place of the page. */
  static DEBUG_TEST_RES = false;

  static get DEBUG_MODLE(): string {
    return gettext('地图下载测试');
  }

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bgm5.url = this.skin('changzhuhuodong', 'bgm5.png');
    showPlaceholder(panel.m_n9);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n7: confirm, m_n9: field } = this.view;
    this.eL.addClick(field, () => (field.text = ''));
    this.eL.addClick(confirm, this.redeem);
  }

  private redeem(): void {
    const code = takeCode(this.view.m_n9);
    if (code !== null) GameService.bag.reqGetCodeReward(code.trim());
  }
}
