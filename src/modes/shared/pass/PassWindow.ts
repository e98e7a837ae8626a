/*
 * Shows the pass of an event mode in tabs whose pages are built when first opened and then kept.
 * One page listens at a time: `showTab` stops the current one before it starts another, and
 * stopping the window stops it too. Closing only stops and hides, so the next opening finds the
 * built pages again; `destroy` releases them.
 */
import type { RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { LazyPage } from '@/ui/windows/LazyPage';
import { looksOf, type ModePass, type PassLooks, registryOf } from './ModePass';
import { RewardPage } from './RewardPage';
import { TaskPage } from './TaskPage';

interface Tab {
  title: string;
  icon: string;
  badge: RedPoint;
  /**
   * The class and not an instance, so a page that is never opened is never built.
   */
  page: new (pass: ModePass) => LazyPage;
}

/** The pass of an event mode, with the pages of its rewards and of its tasks. The registry of the mode holds it. */
export class PassWindow extends GameWindowE<ShownBy<PassLooks['window']>> {
  /**
   * Keyed by the very objects in `entries`, so these must not be copied or rebuilt.
   */
  private readonly pages = new Map<Tab, LazyPage>();
  private readonly entries: readonly Tab[];
  private readonly tabs: BoundList<Tab, ShownBy<PassLooks['tab']>>;
  private current: LazyPage | undefined;

  constructor(private readonly pass: ModePass) {
    const looks = looksOf(pass.pack);
    super(looks.window);
    const view = this.viewComp();
    view.m_bg.url = this.loadUI(pass.folder, 'bg.png');
    view.m_btn_help.visible = pass.rules.window > 0;
    this.tabs = new BoundList(view.m_tabs, looks.tab, this, { draw: this.drawTab, tap: this.showTab });
    this.entries = [
      { title: '战令', icon: 'zl1.png', badge: pass.badges.rewards, page: RewardPage },
      { title: '任务', icon: 'zl2.png', badge: pass.badges.tasks, page: TaskPage },
    ];
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, pass } = this;
    const { m_btn_close, m_btn_help } = this._viewComp;
    eL.addClick(m_btn_close, this.closeWindow);
    eL.addClick(m_btn_help, () => moduleLoader().showExplaint1(pass.rules.window));
    // Without an argument the list draws its present entries again, which renews the red points.
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, () => this.tabs.show());
    // Reads `current` at the moment of stopping, so it reaches whichever page is open then.
    eL.atStop(() => this.current?.stopEvent());
    this.tabs.show(this.entries);
    // Each opening starts with the rewards, whatever tab was left.
    this.showTab(this.entries[0]!);
  }

  /** Hides it: the registry destroys it with the window of the mode. */
  override closeWindow(): void {
    this.stopEvent();
    this.hide();
  }

  override destroy(): void {
    if (this.disposed) return;
    // Stops the current page while it still exists; the pages are destroyed right after.
    this.stopEvent();
    for (const page of this.pages.values()) page.destroy();
    this.pages.clear();
    // The registry holds the offer of the golden track, so it is taken down through the registry.
    registryOf(this.pass).destroyZhanlingBuyWin();
    super.destroy();
  }

  private drawTab({ title, icon, badge }: Tab, button: ShownBy<PassLooks['tab']>): void {
    button.title = gettext(title);
    button.m_icon.url = this.loadUI(this.pass.folder, icon);
    // Only the value 1 shows a red point; a missing dictionary or entry shows none.
    ItemCells.addredPoint(button, GameService.myDetail.redP.redp_dic?.[badge] === 1);
  }

  private showTab(tab: Tab): void {
    // Tapping the open tab also passes through here: its page is stopped and started again, which
    // asks for fresh data.
    this.current?.stopEvent();
    for (const page of this.pages.values()) page.getPanel()!.visible = false;
    let page = this.pages.get(tab);
    if (!page) {
      page = new tab.page(this.pass);
      page.setParent(this._viewComp.m_pages);
      this.pages.set(tab, page);
    }
    this.current = page;
    this.tabs.list.selectedIndex = this.entries.indexOf(tab);
    page.getPanel()!.visible = true;
    page.initEvent();
    page.setData(null);
  }
}
