/*
 * Lets the page registered as `BgActivity_TabSub_14` serve as a tab here. Each override passes its
 * call to that inner page and skips `super`, so the panel and the events belong to the inner page
 * alone.
 */
import { use } from '@/core/registry';
import { type UIComponent, view } from '@/engine/ui';
import { TabSubCtrl } from '@/ui/windows/TabSubCtrl';

/** The bounties of the collaboration, which the activity window shows too. */
export class ResidentWin_5 extends TabSubCtrl {
  private readonly page = new (use('BgActivity_TabSub_14'))(view('changzhuhuodong', 'huodong5'));

  override getPanel(): UIComponent {
    return this.page.viewComp();
  }

  override setParent(parent: UIComponent | null): void {
    this.page.setParent(parent);
  }

  override initEvent(): void {
    this.page.initEvent();
  }

  override stopEvent(): void {
    this.page.stopEvent();
  }

  override destroy(): void {
    this.page.destroy();
  }
}
