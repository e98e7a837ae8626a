/*
 * Opens the warehouse window and feeds its single page with the table row of the chosen tab. Both
 * initModule and changeT take a tab index, and changeT creates the page on first use and then only
 * hands it new rows. The window also keeps the red dot on the equipment title up to date.
 */
import { toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { list } from '@/config/archive/store';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { view } from '@/engine/ui';
import { GameWin, type ShownBy } from '@/ui/windows';
import { CangKuTab } from './CangKuTab';

const VIEW = view('cuangku', 'cuangku_ui');
/**
 * A position in `tabRows`, unlike TabType, which is compared with the `type` of a row.
 */
const EQUIPMENT_TAB = 0;

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The index of a tab. */
    cangku: number | string;
  }
}

/** The warehouse: one tab for each item group, all served by one page. */
export class CangKuWin extends GameWin<ShownBy<typeof VIEW>, number | string> {
  /**
   * Rows whose id converts to 0 or to no number are dropped. Titles and tab indexes both follow
   * this filtered order.
   */
  private readonly tabRows = list(LocalConfig.cangku_clump).filter(({ id }) => toNumber(id));
  private page: CangKuTab | null = null;

  constructor() {
    super(VIEW);
    // The page embeds the detail panels of the item tips.
    uiPkgUtils.addPackage('Tips');
    this.hideGoldCom();
    this.setTitle(this.tabRows.map(({ name }) => name));
    // Stays empty because changeT creates the one page itself.
    this.setPage([]);
    this.setViewIcon(this.loadUIPng('common', 'bt_2'), gettext('仓库'));
    this.setBackgroundImage('cangku', 'vault.jpg');
    const sounds = use('GameSoundManager');
    sounds.I.playByNoBusy(sounds.OPEN_FUNCTION_PANEL_EFFECT);
  }

  override initModule(tab: number | string): void {
    super.initModule(tab);
    // Accepts an index that exists in the array, also as a string: with five tabs "2" gives 2,
    // while 9, -1 or "abc" fall back to 0.
    const index = Number(tab) in this.tabRows ? Number(tab) : EQUIPMENT_TAB;
    this.selectTab(index);
    this.changeT(index);
  }

  override initEvent(): void {
    super.initEvent();
    // If no tab has been opened by now, the equipment tab is.
    if (!this.page) this.initModule(EQUIPMENT_TAB);
    this.eL.addServicCommand(Cmd.reqBag, this.changeRedPoint, GameService.bag);
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.changeRedPoint);
    // The listeners only report later changes, so the present state is read once here.
    this.changeRedPoint();
  }

  override changeT(tab: number | string): void {
    const row = this.tabRows[Number(tab)];
    // An unknown index leaves both the selection and the page as they are.
    if (!row) return;
    this._currSelectRight = Number(tab);
    if (!this.page) {
      this.page = new CangKuTab();
      this.page.setParent(this._bgParent);
      // The listeners must stand before setData, which may send requests whose answers they
      // receive.
      this.page.initEvent();
    }
    this.page.setData(row);
  }

  override destroy(): void {
    // The page was created here and not passed to setPage, so this class also destroys it.
    this.page?.destroy();
    this.page = null;
    super.destroy();
  }

  private changeRedPoint(): void {
    // The dot belongs to the equipment title whichever tab is open. A missing dictionary or a
    // value other than 1 switches it off.
    this.addTitleRedp(EQUIPMENT_TAB, GameService.myDetail.redP.redp_dic?.[DefConst.RP_CK_NEWITEM] === 1);
  }
}
