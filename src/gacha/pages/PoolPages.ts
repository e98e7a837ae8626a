/*
 * Maps each pool to its page class and swaps pages inside one container. A page is built the first
 * time its pool is shown, then kept in `_tabList` and reused. `_currtab` remembers which page has
 * to be hidden and silenced before the next one starts.
 */
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import type { LazyPage } from '@/ui/windows/LazyPage';
import { CardPoolType, type Pool, type PoolInfo } from '../pools';
import { ChoukaChangzhuChi_Sub } from './ChoukaChangzhuChi_Sub';
import { ChoukaPet_Sub } from './ChoukaPet_Sub';
import { ChoukaXinShouChi_Sub } from './ChoukaXinShouChi_Sub';
import {
  Chouka_roleSelect_Win,
  ChoukaShenQiChi_Sub,
  ChoukaXiandingChi23_Sub,
  ChoukaXiandingChi23_Sub_SP,
} from './featuredPages';

type Page = LazyPage<UIComponent, PoolInfo & { stopAnim: number }>;

const _tabCompCls: Readonly<Record<Pool, new () => Page>> = {
  [CardPoolType.RoleXS]: ChoukaXinShouChi_Sub,
  [CardPoolType.RoleXD_SP]: ChoukaXiandingChi23_Sub_SP,
  [CardPoolType.Role_SELFSELECT]: Chouka_roleSelect_Win,
  [CardPoolType.RoleSQ]: ChoukaShenQiChi_Sub,
  [CardPoolType.RoleXD]: ChoukaXiandingChi23_Sub,
  [CardPoolType.RoleCZ]: ChoukaChangzhuChi_Sub,
  [CardPoolType.PetCZ]: ChoukaPet_Sub,
};

/** Builds the pages on first show and keeps them hidden; only the one on show listens. */
export class PoolPages {
  private readonly _tabList: Partial<Record<Pool, Page>> = {};
  private _currtab: Page | undefined;

  constructor(private readonly container: UIComponent) {}

  show(pool: Pool, stopAnim: number): void {
    // Runs even when the same pool is shown again, so `initEvent` below does not add a second set
    // of listeners to a page still on show.
    this.stop();
    const page = (this._tabList[pool] ??= new _tabCompCls[pool]());
    const info = GameService.activity.mingyunChoukaInfo;
    page.setParent(this.container);
    page.initEvent();
    // The spread makes a copy, so `stopAnim` does not end up in the shared record. Before the
    // record has come, the page appears without data.
    if (info) page.setData({ ...info, stopAnim });
    const panel = page.getPanel()!;
    panel.visible = true;
    // Below the container's own effect.
    this.container.setChildIndex(panel, 0);
    this._currtab = page;
  }

  stop(): void {
    const panel = this._currtab?.getPanel();
    if (panel) panel.visible = false;
    this._currtab?.stopEvent();
  }

  destroy(): void {
    for (const page of Object.values(this._tabList)) page.destroy();
  }
}
