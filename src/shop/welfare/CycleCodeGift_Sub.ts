/*
 * Takes a gift code from an input field and passes it to the bag service. A click on the field
 * empties it, and the confirm button reads it through takeCode and makes the request.
 */
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { showPlaceholder, takeCode } from '@/ui/widgets/codeEntry';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { WELFARE_SKINS } from './welfareRules';

const PAGE = view('fulixitong', '6_jhm');

/** Takes a gift code. */
export class CycleCodeGift_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n9: input, m_n7: confirm } = this.view;
    this.eL.addClick(input, () => (input.text = ''));
    this.eL.addClick(confirm, this.redeem);
  }

  protected initComp({ m_bg6, m_n9: input }: ShownBy<typeof PAGE>): void {
    m_bg6.url = this.skin(WELFARE_SKINS, 'bj_x.png');
    showPlaceholder(input);
  }

  private redeem(): void {
    const code = takeCode(this.view.m_n9);
    // When takeCode yields nothing, no request goes out.
    if (code) GameService.bag.reqGetCodeReward(code);
  }
}
