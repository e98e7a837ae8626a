/*
 * Shows the community link of the event and copies it on request. The texts are set when the view
 * is built, the button is bound at each start.
 */
import { copyText } from '@/core/host/copyText';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { ShownBy } from '@/ui/windows/createView';
import { looksOf, type ModePartners, type PartnerLooks } from './ModePartners';
import { PartnerPage } from './PartnerPage';

/** Where players find partners outside of the game. */
export class CommunityTab extends PartnerPage<ShownBy<PartnerLooks['community']>> {
  constructor(event: ModePartners) {
    super(event, looksOf(event.pack).community);
  }

  protected override initComp(view: ShownBy<PartnerLooks['community']>): void {
    view.m_picture.url = this.picture('img_yhjs');
    view.m_link.text = this.event.rules()?.sqnet ?? gettext('没有配置');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_btn_copy, () => {
      // The tip is passed as a callback, which leaves it to `copyText` when it appears.
      copyText(this.view.m_link.text, () => projUtils.showTip(gettext('复制链接成功')));
    });
  }
}
