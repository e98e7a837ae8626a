/*
 * Keeps one workshop window and chooses the page that runs on its view. `mShow` ends the old
 * events, builds a page if its kind has changed, and binds the events again with the page
 * included; each answer is then passed to that page's `update`. `mHide` keeps the instance and its
 * page for the next showing, while `leave` destroys the window.
 */
import { App } from '@/core/App';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { GongFangBase, Workshop } from './GongFangBase';
import { GongFangLiBaoHas } from './GongFangLiBaoHas';
import { GongFangMoRen } from './GongFangMoRen';
import { WORKSHOP, type WorkshopView } from './potionSlots';

const PAGES = [GongFangMoRen, GongFangLiBaoHas] as const;
const State = { HIDDEN: 0, REQUESTED: 1, SHOWN: 2 } as const;

/** The window of the potion privilege. An opener sets the state 1, and the hub shows it with the next record. */
export class GongFangWin extends GameWindowE<WorkshopView> implements Workshop {
  private static _ins: GongFangWin | null = null;
  protected override packageName = 'a_zhucheng';
  private _state: number = State.HIDDEN;
  private _lastTag = -1;
  private _win: GongFangBase | null = null;

  constructor() {
    super(WORKSHOP);
    this._comp = this.viewComp();
    this._comp.m_n39.setXY(0, 0);
    this.sortingOrder = App.FUI_LAYER_TIPS;
  }

  /**
   * `destroy` alone leaves `_ins` pointing at the old window, so a disposed one is replaced here.
   */
  static get Ins(): GongFangWin {
    if (!GongFangWin._ins || GongFangWin._ins.disposed) GongFangWin._ins = new GongFangWin();
    return GongFangWin._ins;
  }

  static destroyIns(): void {
    GongFangWin._ins?.destroy();
    GongFangWin._ins = null;
  }

  getState(): number {
    return this._state;
  }

  setState(state: number): void {
    this._state = state;
  }

  mShow(): void {
    const tag = GameService.gongFang.getPage();
    // Comes before `_win` is replaced and before `initEvent`, or a repeated show would bind
    // handlers on top of those still active.
    this.stopEvent();
    this._state = State.SHOWN;
    // The page number, 0 or 1, is the index into PAGES. The start value -1 matches neither, so the
    // first show builds a page.
    if (tag !== this._lastTag) this._win = new PAGES[tag](this, this._viewComp);
    this._lastTag = tag;
    this.initEvent();
    this.show();
  }

  mHide(): void {
    this._state = State.HIDDEN;
    this.stopEvent();
    this.hide();
  }

  leave(): void {
    GongFangWin.destroyIns();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_bg_1z, m_bg_2z, m_n38: cauldron, m_n23: closeArea, m_btn_close } = this._viewComp;
    // Set at each start, because the stop empties the addresses again.
    for (const [i, background] of [m_bg_1z, m_bg_2z, cauldron.m_bg_3z].entries()) {
      background.url = this.getUIPng(`bg_${i + 1}z`);
      this.eL.atStop(() => (background.url = ''));
    }
    if (this._win) this.eL.include(this._win);
    for (const target of [closeArea, m_btn_close]) this.eL.addClick(target, this.mHide);
    this.eL.addServicCommand(Cmd[12500], this.get12500, GameService.gongFang);
  }

  override destroy(): void {
    this._state = State.HIDDEN;
    this._lastTag = -1;
    this._win = null;
    this.destroy_byDefault();
  }

  private get12500(): void {
    this._win?.update();
  }
}
