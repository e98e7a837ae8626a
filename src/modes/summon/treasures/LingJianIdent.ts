/*
 * Runs a window with a single slot in which a relic is either appraised or recycled, depending on
 * the tab. Both modes share the buttons, the card and the drawing code; `isRecycling` decides what
 * they mean and which selection `slot` reads and writes. The main button sends the request or
 * opens the list of relics, and a choice comes back as the event `LJZC_BAOQU_FLASH_FOUCE`. The
 * screen is drawn anew from `LingJianData` when the answer 12777 arrives, so no result is kept
 * here.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { TreasureRequest } from '../codes';
import { LingJianData } from '../data/LingJianData';
import { LingJianCom } from '../LingJianCom';
import { LingJianConst } from '../LingJianConst';
import { ReplaceItemDetail } from './ReplaceItemDetail';

const VIEW = view('lingjian', 'jianding_ty');
const TAB = view('lingjian', 'workshopTab');
const NONE = LingJianConst.BAOQI_status_nosel;
const FIGURE = { x: 0, y: 0, scale: 2.2 };

/** The workshop where treasures are appraised and recycled. */
export class LingJianIdent extends GameWindowE<ShownBy<typeof VIEW>> {
  private curSel_recycle: number = NONE;
  private isRecycling = false;
  private readonly figure: ModelHolder;
  private readonly card: ReplaceItemDetail;
  private readonly tabs: BoundList<string, ShownBy<typeof TAB>>;

  constructor() {
    super(VIEW);
    this.packageName = 'lingjian';
    const view = this.viewComp();
    view.m_ground.url = this.getUIPng('jianding_ty');
    view.m_title.text = LingJianConst.TITLE_ITEM;
    this.figure = new ModelHolder(view.m_root_mv);
    this.card = new ReplaceItemDetail(view.m_card, (file) => this.getUIPng(file));
    this.tabs = new BoundList(view.m_tabs, TAB, this, {
      draw: (title, tab) => (tab.title = title),
      tap: (_, _tab, index) => this.turn(index === 1),
    });
    LingJianData.I.init_baoqi_select();
  }

  /**
   * Each mode keeps its own selection, so switching tabs does not lose the other one.
   * `isRecycling` must be set before this is read or written, or the id ends up in the wrong mode.
   */
  private get slot(): number {
    return this.isRecycling ? this.curSel_recycle : LingJianData.I._curSel_ident;
  }

  private set slot(id: number) {
    if (this.isRecycling) this.curSel_recycle = id;
    else LingJianData.I._curSel_ident = id;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    eL.include(this.card);
    eL.addClick(view.m_btn_close, () => LingJianCom.I.destroyJianbao());
    eL.addClick(view.m_btn_one, this.work);
    eL.addClick(view.m_btn_batch, this.pick);
    eL.addClick(view.m_slot, this.tapSlot);
    eL.addServicCommand(Cmd.req_12777, this.get12777, GameService.party);
    eL.addNotifyEvent(GEvent.LJZC_BAOQU_FLASH, this.draw);
    eL.addNotifyEvent(GEvent.LJZC_BAOQU_FLASH_FOUCE, (id) => {
      this.slot = id;
      this.draw();
    });
    // Gives back the figure that is shown just below, so each opening loads it and each stop
    // releases it.
    eL.atStop(() => this.figure.release());
    this.figure.show(LingJianData.I.xls_hd_ljzc_changliang_longgu(), FIGURE);
    this.tabs.show([LingJianConst.TITLE_Ident, LingJianConst.TITLE_recycle]);
    // Tab and mode are both set, so that they agree even if the window was last left on recycling.
    view.m_tabs.selectedIndex = 0;
    this.turn(false);
  }

  private turn(isRecycling: boolean): void {
    this.isRecycling = isRecycling;
    // The card may still show a relic of the other mode.
    this.card.setData(NONE);
    this.draw();
  }

  private draw(): void {
    const { _viewComp: view, isRecycling } = this;
    const data = LingJianData.I;
    const treasure = data._12777_ljzc_baoqi_byID(this.slot);
    const icon = treasure && data.xls_hd_ljzc_baoqi_icon(treasure.id, treasure.open);
    view.m_btn_one.title = isRecycling ? gettext('回收') : gettext('鉴定');
    view.m_btn_batch.title = isRecycling ? gettext('批量回收') : gettext('批量鉴定');
    view.m_socket.url = this.loadUIPng('common', 'png_grid1');
    view.m_slot.m_n3.url = icon ? cacheCDN.icon_Group_110_mark(icon) : '';
    // The frame would betray the quality, so it appears only once the relic is appraised: quality
    // 3 then gives `png_grid3`.
    view.m_slot.m_n4.url =
      icon && Number(treasure.open) === 1 ? this.loadUIPng('common', `png_grid${treasure.quality}`) : '';
    view.m_slot.m_n2.text = treasure ? data.xls_hd_ljzc_baoqi_name(treasure.id, treasure.open) : '';
    view.m_line.text = isRecycling ? this.incomeLine() : this.costLine();
  }

  private costLine(): string {
    const data = LingJianData.I;
    const treasure = data._12777_ljzc_baoqi_byID(this.slot);
    const [item, count] = data.cost_ident(treasure?.id ?? '');
    const row = LocalConfig.getItemLInfo(item);
    // The price is shown only for a relic that is still to be appraised. Otherwise the line counts
    // those left: of nine relics with two appraised it names 7.
    if (treasure && Number(treasure.open) !== 1 && row)
      return gettext('鉴定消耗[color=#e03b3b]{0}：{1}[/color]', [row.name, count]);
    const rest = Object.values(data._12777_ljzc_baoqi() ?? {}).filter(({ open }) => Number(open) !== 1);
    return gettext('当前未鉴定宝器:{0}', [rest.length]);
  }

  private incomeLine(): string {
    const { POINT_NAME_2 } = LingJianConst;
    const treasure = LingJianData.I._12777_ljzc_baoqi_byID(this.slot);
    if (!treasure) return gettext('回收宝器可获得{0}', [POINT_NAME_2]);
    const value = LingJianData.I.cost_sell(treasure.id, treasure.quality, treasure.damage);
    return `${gettext('回收可获得：')}${POINT_NAME_2}X${value}`;
  }

  /** Appraises or recycles the treasure in the slot, or lets the player choose one. */
  private work(): void {
    const data = LingJianData.I;
    const id = this.slot;
    // Appraising needs a relic that is not yet appraised, recycling one that is, so the flag has
    // to equal the mode. A relic that was just appraised stays in the slot but no longer fits, and
    // the next press opens the list.
    const isFit = id !== NONE && data.evt_wasIdent(id) === this.isRecycling;
    if (!isFit) this.pick();
    else if (this.isRecycling) {
      // Emptied before the request goes out: a second press then opens the list instead of sending
      // the same id again. When appraising, the slot keeps its relic, so that the answer can show
      // what it turned out to be.
      this.slot = NONE;
      this.card.evt_hide_tips();
      data.evt_sell([id]);
    } else if (this.canPay(id)) data.evt_ident([id]);
    else LingJianCom.I.tips_noEnoughMoney();
  }

  private canPay(id: number): boolean {
    const [item, count] = LingJianData.I.cost_ident(LingJianData.I._12777_ljzc_baoqi_byID(id)?.id ?? '');
    // Having exactly the price is enough.
    return OtherUtil.getShiZiHuoBi(item) >= count;
  }

  private pick(): void {
    this.card.evt_hide_tips();
    // The old choice is dropped before the list opens, so leaving the list without a new one
    // leaves the slot empty.
    this.slot = NONE;
    this.draw();
    const { BAOQI_ident_batch, BAOQI_recycle_batch } = LingJianConst;
    moduleLoader().show_replaceItemTip(this.isRecycling ? BAOQI_recycle_batch : BAOQI_ident_batch);
  }

  /**
   * The first tap shows the relic on the card; a tap while the card already shows it opens the
   * list to choose another.
   */
  private tapSlot(): void {
    if (this.slot === this.card.cur_view_id()) this.pick();
    else this.card.setData(this.slot);
  }

  private get12777({ type }: AnswerOf<12777>): void {
    // The player may have chosen the next one before the answer came.
    const isGone = !LingJianData.I._12777_ljzc_baoqi_byID(this.slot);
    // Answers to other requests, such as wearing, come here too and must not touch the choice. If
    // relic 5 was recycled and 6 chosen meanwhile, 6 still exists and stays in the slot.
    if (Number(type) === TreasureRequest.recycle && isGone) this.slot = NONE;
    this.card.setData(this.slot);
    this.draw();
  }
}
