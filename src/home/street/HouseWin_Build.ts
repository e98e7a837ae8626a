/*
 * Runs the window in which furniture from the bag is placed on the street and stored in one of
 * three plans. HouseData holds the plans and the edited layout, StreelMgr handles the buildings on
 * the street, and global events keep street, list and buttons in step. Choosing a plan asks the
 * server for its layout, and saving stays disabled until setNowPlan() has put the reply on the
 * street. An answered save renews the layout that later changes are compared with.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GEvent, raise } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import { PieceList } from './PieceList';
import { StreelMgr } from './StreelMgr';

const VIEW = view('jiayuanxitong2', 'qtank_chuanjian');
const PLAN = view('jiayuanxitong2', 'plan');
export type EditorView = ShownBy<typeof VIEW>;

const PLANS = [1, 2, 3] as const;
const { ID_TOUCH_EMPTY, ID_MAIN_JZ, TYPE_12482_JS, HOUSE_LAYER_B, HOUSE_LAYER_F } = StreelSet;
/** The kinds of furniture by page. */
const PAGES: readonly number[] = [StreelSet.HOUSE_TYPE_0, StreelSet.HOUSE_TYPE_1, StreelSet.HOUSE_TYPE_2];
/** The types of 12502. */
const LOOK = 0;
const USE = 1;

/** The layout editor: furniture from the bag goes onto the street, in one of three plans. */
export class HouseWin_Build extends GameWindowE<EditorView> {
  /**
   * In the order of PAGES, since a button's index is used as its page.
   */
  private readonly kindButtons = [this._viewComp.m_kind0, this._viewComp.m_kind1, this._viewComp.m_kind2];
  private readonly pieces = new PieceList(
    this._viewComp,
    (piece) => this.onBtn_bulid(piece),
    (piece) => this.onEvt_build_detail(piece),
  );
  private readonly plans = new BoundList<number, ShownBy<typeof PLAN>>(this._viewComp.m_plans, PLAN, this, {
    draw: this.drawPlan,
    tap: this.clickList_left,
  });
  /**
   * The index in PAGES of the page on show. With -1 the next setBulidPage() can't take its page
   * for the present one and draws it in full.
   */
  private _curSet = -1;
  /** The layer that the toggle hides. */
  private willHide: number = HOUSE_LAYER_F;
  /** The street still shows another plan than the one that was asked for. */
  private isSwitching = false;

  constructor() {
    super(VIEW);
    this.viewComp();
    const { m_topBar, m_board, m_btn_total, m_btn_detail, m_btn_cancel } = this._viewComp;
    const picture = (name: string) => cacheCDN.UI_Group_jiayuanxitong_2().markUrl(`${name}.png`);
    m_board.url = picture('ba_11');
    m_topBar.m_btn_save.icon = picture('bc_7');
    m_topBar.m_btn_use.icon = picture('bc_14');
    m_btn_total.icon = picture('bc_8');
    m_btn_detail.icon = picture('btn_look');
    m_btn_cancel.icon = picture('btn_away');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    const { m_btn_use, m_btn_save, m_btn_close } = view.m_topBar;
    eL.addClick(m_btn_close, this.onBtn_close);
    eL.addClick(m_btn_save, this.onBtn_save);
    eL.addClick(m_btn_use, this.onBtn_SetUse);
    eL.addClick(view.m_btn_total, () => use('HouseCom').I.show_houseWin_BuildBuff(null));
    eL.addClick(view.m_btn_hide, this.onBtn_frontSel);
    eL.addClick(view.m_btn_detail, this.onBtn_bulid_detail);
    eL.addClick(view.m_btn_cancel, this.onBtn_bulid_cancel);
    for (const [page, tab] of this.kindButtons.entries()) eL.addClick(tab, () => this.setBulidPage(page));
    // The dormitory can be extended from here.
    eL.addServicCommand(Cmd[12480], this.msgLimit, GameService.smallGame);
    eL.addServicCommand(Cmd.req_12482, this.onSaved, GameService.smallGame);
    eL.addServicCommand(Cmd.req_12502, this.setNowPlan, GameService.smallGame);
    eL.addNotifyEvent(GEvent.JIAYUAN_UI_FLUSH_JIANZU, this.flashPageView);
    // Wrapped so that nothing the event carries is taken for a page, as the listener above allows.
    eL.addNotifyEvent(GEvent.JIAYUAN_UI_JzBagReFresh, () => this.flashPageView());
    eL.addNotifyEvent(GEvent.JIAYUAN_UI_BTN_STATE, this.build_toEdit);
    eL.addNotifyEvent(GEvent.STREEL_MOVE_ROAD, this.flashEditPos);
    eL.addNotifyEvent(GEvent.STREEL_EDIT_SEL_EMPTY, this.cancelFocusBuild);
    // The reply may have been lost with the connection, and without it the buttons for saving and
    // using would stay disabled.
    eL.onReconnect(() => this.isSwitching && this.askPlan());
    eL.include(this.pieces);
    // The hidden layer must come back and the edit must end together with the window, because both
    // are kept in HouseData, which outlives it.
    eL.atStop(() => {
      HouseData.I.layerBuildHideSet(0);
      HouseData.I.cleanStartEdit(true);
    });
    if (GameService.bag.getContainer(BasicRule.equip_bag_jiaju)) {
      HouseData.I.toBase_build();
      HouseData.I.markStartEdit();
      this.Check_SetNewPlan();
    } else {
      console.log('编辑需要初始化背包 ???');
    }
    this.showPlans();
    // The layout may have yet to come, or belong to the plan that was shown before.
    if (HouseData.I.get12480()?.layoutPlan === HouseData.I.PreviewPlan) this.switchTo(false);
    else this.askPlan();
    // The window may have shown page 0 before, and setBulidPage() would then return early.
    this._curSet = -1;
    this.setBulidPage(0);
    this.view_buildEdit(false);
  }

  /** The server knows no plan in use: the street's layout becomes the first one. */
  private Check_SetNewPlan(): void {
    const layout = HouseData.I.data12480_sendback && StreelMgr.mgr_house.getBuildPose();
    if (!layout) return;
    GameService.smallGame.req_12502(USE, layout, HouseData.I.UsingPlan);
    // Clears the note so that the layout is sent only once.
    HouseData.I.Set12480_sendback(false);
  }

  // Plans

  private showPlans(): void {
    this.plans.show(PLANS);
    this._viewComp.m_plans.selectedIndex = HouseData.I.PreviewPlan - 1;
  }

  private drawPlan(plan: number, row: ShownBy<typeof PLAN>): void {
    row.title = plan === HouseData.I.UsingPlan ? gettext('使用中') : planName(plan);
  }

  private clickList_left(plan: number): void {
    // Restores the selection that the tap has changed, because the player may still decline.
    this.showPlans();
    // The choice is only noted here. PreviewPlan changes in SetPlan_reset(), which runs at once if
    // nothing was changed and otherwise is handed to the question as its callback.
    HouseData.I.SetViewPlanLog(plan);
    if (HouseData.I.isBuildChange()) use('HouseCom').I.ask_noSave_toSetPlan(this.SetPlan_reset, this);
    else this.SetPlan_reset();
  }

  private SetPlan_reset(): void {
    // The selected building belongs to the layout that is about to be replaced.
    raise(GEvent.STREEL_EDIT_SEL_EMPTY);
    HouseData.I.SetViewPlan(HouseData.I.PreviewPlanLog);
    this.showPlans();
    this.askPlan();
  }

  private askPlan(): void {
    this.switchTo(true);
    GameService.smallGame.req_12502(LOOK, {}, HouseData.I.PreviewPlan);
  }

  /** Until the plan has come, the street's layout must not be saved as that plan's. */
  private switchTo(isSwitching: boolean): void {
    this.isSwitching = isSwitching;
    const { m_btn_use, m_btn_save } = this._viewComp.m_topBar;
    m_btn_use.enabled = m_btn_save.enabled = !isSwitching;
  }

  private setNowPlan(reply: AnswerOf<12502> | undefined): void {
    // Without a reply a pending switch stays pending, and so do the disabled buttons.
    if (!reply) return;
    // The street shows that plan already. What was moved since then stays where it is.
    if (!this.isSwitching) {
      HouseData.I.parse_data_12480s(reply);
      this.saveReady();
      return;
    }
    // The order matters: the reply is parsed first, then becomes the layout to compare with, and
    // only then is the street drawn from it. The buttons come back after that, so the old layout
    // can't be saved under the new plan.
    HouseData.I.clear_all_msg();
    HouseData.I.parse_data_12480s(reply);
    HouseData.I.updateStartEdit();
    HouseData.I.toBase_build();
    raise(GEvent.STREEL_EDIT_SEL_EMPTY);
    raise(GEvent.STREEL_VIEW_FLASH);
    this.switchTo(false);
    this.showPlans();
    this.flashPageView();
  }

  private onBtn_save(): void {
    StreelMgr.I.savePose(HouseData.I.PreviewPlan);
  }

  private onSaved(reply: AnswerOf<12482>): void {
    // An answer of this type doesn't confirm the layout, so it must not renew what changes are
    // compared with.
    if (Number(reply.type) !== TYPE_12482_JS) this.saveReady();
  }

  /** The saved layout is the one that changes are compared with. What was moved since then stays where it is. */
  private saveReady(): void {
    if (!HouseData.I.get12482_success()) {
      console.log('HouseWin_Build|无法存储');
      return;
    }
    HouseData.I.updateStartEdit();
    if (HouseData.I.isBuildChange()) return;
    raise(GEvent.STREEL_EDIT_SEL_EMPTY);
    HouseData.I.toBase_build();
    console.log('HouseWin_Build|可以存储 , 转换状态');
  }

  private onBtn_SetUse(): void {
    // Without a layout nothing is sent, and the plan in use stays as it was.
    const layout = StreelMgr.I.freeLayout();
    if (!layout) return;
    projUtils.showTip(gettext('使用了该方案'));
    const plan = HouseData.I.PreviewPlan;
    // Set before showPlans(), which takes the label of the plan in use from it, so the list
    // changes without waiting for the server.
    HouseData.I.SetUsingPlan(plan);
    this.showPlans();
    // The plan is put to use, its layout is saved, and then plan and home record are read again.
    // No switch is pending at this point, so setNowPlan() treats the replies as being about the
    // plan already on show.
    GameService.smallGame.req_12502(USE, layout, plan);
    HouseData.I.send_house_pose(layout, plan);
    GameService.smallGame.req_12502(LOOK, layout, plan);
    GameService.smallGame.req_12480();
  }

  // Furniture

  private setBulidPage(page: number): void {
    // Done before the early return, because a tap on the present tab may have changed its state.
    for (const [i, tab] of this.kindButtons.entries()) tab.selected = i === page;
    if (page === this._curSet) {
      console.log('不需要刷新');
      return;
    }
    this._curSet = page;
    // The page of ornaments offers to hide the back layer, the other two the front layer. Changing
    // the page also turns the toggle off and shows all layers again.
    const isOrnaments = PAGES[page] === StreelSet.HOUSE_TYPE_1;
    this.willHide = isOrnaments ? HOUSE_LAYER_B : HOUSE_LAYER_F;
    this._viewComp.m_btn_hide.title = isOrnaments ? gettext('隐藏后景家具') : gettext('隐藏前景家具');
    this._viewComp.m_btn_hide.selected = false;
    HouseData.I.layerBuildHideSet(0);
    this.flashCurPageView();
  }

  /** Without a page, the furniture is read again and the one on show stays. */
  private flashPageView(page = -1): void {
    if (page >= 0) {
      this.setBulidPage(page);
      return;
    }
    HouseData.I.initBagBulidMsg();
    // Before any page was shown the index is -1, which becomes page 0. Resetting it afterwards
    // forces the redraw, and this also turns the hiding toggle off.
    const shown = Math.max(0, this._curSet);
    this._curSet = -1;
    this.setBulidPage(shown);
  }

  private flashCurPageView(): void {
    this.pieces.show(PAGES[this._curSet]);
    this.msgLimit();
  }

  private msgLimit(): void {
    this._viewComp.m_max.text = gettext(
      '该类家具放置上限：[color=#1f8221]{0}/{1}[/color]个',
      HouseData.I.msgLimit(PAGES[this._curSet]!),
    );
  }

  private onBtn_frontSel(): void {
    // 0 hides no layer.
    HouseData.I.layerBuildHideSet(this._viewComp.m_btn_hide.selected ? this.willHide : 0);
  }

  /** Puts a piece on the street, or finds it there. */
  private onBtn_bulid(piece: number): void {
    // A piece that stands on the street already is not added again, only looked up.
    if (!HouseData.I.getBulidByID(piece)) {
      this.pushBulid(piece);
      this.pieces.show();
    }
    // Asked again because pushBulid() may have declined, for instance at the limit. Then there is
    // nothing to move to or select.
    if (HouseData.I.getBulidByID(piece)) {
      // A movement still under way is stopped first, so that it doesn't compete with the one to
      // the piece.
      raise(GEvent.JIAYUAN_UI_STOP_MOVE);
      raise(GEvent.STREEL_MOVE_TO_BULID, piece);
      raise(GEvent.STREEL_TO_SEL_BUILD, piece);
    }
    this.msgLimit();
  }

  private pushBulid(piece: number): void {
    const entry = HouseData.I.entry_byBulidID(piece);
    // -1 means that HouseData knows no entry for the piece.
    if (entry === -1) {
      console.log('想要生成一个未知的家具 ', piece);
      return;
    }
    // Checked before the building is created, so a refused piece leaves no trace in the layout.
    if (!HouseData.I.isCanPut_byLimit(piece, entry)) return;
    const building = HouseData.I.createHouse_toStreel(piece, entry);
    if (!building) {
      console.log(':表格不存在基础id的项:', entry);
      return;
    }
    building.isTemp = true;
    StreelMgr.I.addBuild_view(piece);
  }

  // The building that is selected on the street

  private build_toEdit(selected: boolean): void {
    this.pieces.select(StreelMgr.I.getFocusBuild_id());
    this.view_buildEdit(selected);
    // Runs after the buttons were shown or hidden, because it does nothing while the detail button
    // is invisible.
    this.flashEditPos();
  }

  private view_buildEdit(shown: boolean): void {
    const { m_btn_detail, m_btn_cancel } = this._viewComp;
    m_btn_detail.visible = shown;
    // The main building can be looked at but not taken off the street.
    m_btn_cancel.visible = shown && StreelMgr.I.getFocusBuild_id() !== ID_MAIN_JZ;
  }

  /** The buttons hang at the upper corners of the building. */
  private flashEditPos(): void {
    const { m_topBar, m_plans, m_btn_detail, m_btn_cancel } = this._viewComp;
    // The road can move with nothing selected; the detail button's visibility tells whether there
    // is a building to follow.
    if (!m_btn_detail.visible) return;
    const place = StreelMgr.I.getFocusPos_stage();
    if (!place) {
      this.view_buildEdit(false);
      return;
    }
    const [x, corner, width] = place;
    // A high piece reaches up behind the bar.
    const y = Math.max(corner - m_btn_detail.height / 2, m_topBar.y + m_topBar.height);
    // Only at the height of the plan list must the buttons keep to its right; further down they
    // have no limit on the left.
    const isBesidePlans = y < m_plans.y + m_plans.height;
    const left = isBesidePlans ? m_plans.x + m_plans.width : Number.NEGATIVE_INFINITY;
    // A piece may lie half off the screen.
    const right = this._viewComp.width - m_btn_cancel.width;
    // With a view 700 wide and buttons of 60, right is 640. For a piece at x 660 the detail button
    // stops at 580 and the cancel button at 640, so both stay on the screen side by side.
    m_btn_detail.setXY(Math.min(Math.max(x - m_btn_detail.width / 2, left), right - m_btn_detail.width), y);
    // The left limit lies one detail button further on, which leaves room for that button beside
    // the plan list.
    m_btn_cancel.setXY(Math.min(Math.max(x + width - m_btn_cancel.width / 2, left + m_btn_detail.width), right), y);
  }

  private cancelFocusBuild(): void {
    this.pieces.select(ID_TOUCH_EMPTY);
    this.view_buildEdit(false);
  }

  private onBtn_bulid_detail(): void {
    // The id is read before the event gives up the selection.
    this.onEvt_build_detail(StreelMgr.I.getFocusID());
    raise(GEvent.STREEL_EDIT_SEL_EMPTY);
  }

  private onEvt_build_detail(id: number): void {
    // The main building opens the dormitory. Any other id needs an entry in the bag, and 0 opens
    // nothing.
    if (id === ID_MAIN_JZ) use('HouseCom').I.show_houseWin_Dormitory(null);
    else if (id && HouseData.I.getBulidingInBag(id)) use('HouseCom').I.show_houseWin_BuildDetail(id);
  }

  private onBtn_bulid_cancel(): void {
    const id = StreelMgr.I.getFocusID();
    if (!id || id === ID_TOUCH_EMPTY) return;
    // Taken out of the data first, because the street and then the list with its count are
    // refreshed from there.
    HouseData.I.cancel_build_byID(id);
    StreelMgr.I.updateHouseView();
    this.flashCurPageView();
    this.view_buildEdit(false);
  }

  // Leaving

  private onBtn_close(): void {
    // With unsaved changes the player is asked first, and onEvt_reset() is handed over as the
    // callback that discards them.
    if (HouseData.I.isBuildChange()) use('HouseCom').I.ask_noSave_toClose(this.onEvt_reset, this);
    else this.close_ResetHouse();
  }

  private onEvt_reset(): void {
    // The data goes back to the base layout before the event tells the street to reset its
    // buildings.
    HouseData.I.toBase_build();
    console.log('回退状态');
    raise(GEvent.STREEL_RESET_BUILD);
    this.close_ResetHouse();
  }

  private close_ResetHouse(): void {
    // Home records that arrived during the edit changed only level and residents, so the whole
    // record is asked for again.
    GameService.smallGame.req_12480();
    use('HouseCom').I.close_houseWin_Build();
    StreelMgr.I.toModel_walk();
    raise(GEvent.JIAYUAN_UI_MAIN_VIEW, true);
  }
}

/**
 * Plans count from 1 and the names from 0, so only 1 to 3 are valid. The texts are looked up at
 * each call, not once at loading.
 */
const planName = (plan: number): string => [gettext('方案1'), gettext('方案2'), gettext('方案3')][plan - 1]!;
