/*
 * Gathers an event's pages behind tabs in one window. The caller passes titles and page classes in
 * pairs, and the base class shows the page of the chosen tab. Closing goes through the event's
 * `com()`, while `stopEvent` ends the page along with the window.
 */
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import type { ShownBy } from '@/ui/windows/createView';
import { TabPanel, type TabSubClass } from '@/ui/windows/TabPanel';
import { looksOf, type SummonLooks } from '../looks';
import type { SummonProfile } from '../profiles';

/** The difficulties of an event, and what else it tells of its bosses. */
export class SummonProperty extends TabPanel<ShownBy<SummonLooks['property']>> {
  constructor(
    private readonly profile: SummonProfile,
    pages: readonly (readonly [title: string, page: TabSubClass])[],
  ) {
    super(looksOf(profile).property);
    const view = this.viewComp();
    view.m_title.text = gettext('挑战难度');
    this.setRoot_subPage(view.m_n7);
    this.setRoot_title(
      view.m_n2,
      pages.map(([title]) => title),
    );
    // Same pairs and order as the titles, so a tab's index finds its page.
    this.initPageCls(pages.map(([, page]) => page));
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1, m_mask } = this._viewComp;
    for (const closer of [m_n1, m_mask]) this.eL.addClick(closer, () => this.profile.com().hidePropertyWin());
    this.toPage(0);
  }

  override stopEvent(): void {
    // The page stops before its panel does; without a current page nothing happens here.
    this._currT?.stopEvent();
    super.stopEvent();
    use('GameSoundManager').I.closeSound();
  }

  /** The page is chosen by its tab alone. */
  setPage(_page: number): void {}
}
