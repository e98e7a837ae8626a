/*
 * Three windows over the card board: one claims task rewards, one picks the grand prizes, and one
 * asks before the next layer. They don't call the page; they write to GqbbData and raise events on
 * which the page acts. GqbbCom opens them, and each close goes back through it, so closing must
 * pass through the overridden close method, which in two of them also stores what the player has
 * set.
 */
import { toInt } from '@/config/archive/cells';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { targetOf } from './AutumnTables';
import type { CountRow } from './autumnRows';
import { prizesOf } from './CardBoardData';
import { AUTUMN, GqbbCom } from './GqbbCom';
import { GqbbData } from './GqbbData';

const CLAIMS = view('guoqinghuodong', 'lanmu8_ty');
const ROW = view('guoqinghuodong', 'claimRow');
const CHOOSER = view('guoqinghuodong', 'lanmu8_ty1');
const PRIZE = view('guoqinghuodong', 'poolPrize');
const SLOT = view('guoqinghuodong', 'prizeSlot');
const QUESTION = view('guoqinghuodong', 'lanmu8_ty2');
type Row = ShownBy<typeof ROW>;
type Prize = ShownBy<typeof PRIZE>;
type Slot = ShownBy<typeof SLOT>;

const TAKEN = 1;

/** What the card board pays for besides its prizes. */
export class Gqbb0_eraserTask extends PopUpWin<ShownBy<typeof CLAIMS>> {
  private readonly rows = new BoundList<CountRow, Row>(this._viewComp.m_rows, ROW, this, {
    draw: this.drawTask,
    taps: { m_btn_claim: this.claim },
  });

  constructor() {
    super(CLAIMS);
    const { _viewComp: view } = this;
    view.m_title.text = gettext('刮卡任务');
    view.m_banner.url = this.loadUI(AUTUMN, 'bg_yutu2.png');
    view.m_note.text = gettext('翻开卡牌，完成任务，获得更多消除卡带');
    this.closeBy(view.m_mask, view.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req_12832, this.redraw, GameService.party);
    // Raised once the task is marked as taken in the kept board, so the row changes before a fresh
    // board arrives.
    this.eL.addNotifyEvent(GEvent.GQBB_ERASER_REWARD, this.redraw);
    this.redraw();
  }

  override close(): void {
    GqbbCom.I.close_eraserTask();
  }

  private redraw(): void {
    const { I: data } = GqbbData;
    // An id without a row adds an empty list and so drops out.
    this.rows.show(data.get_hd_xiaochu_renwu_aryID().flatMap((id) => data.get_hd_xiaochu_renwu_ById(id) ?? []));
  }

  /**
   * Drawing and claiming both judge a task here, so the button and the request follow one rule.
   * Without a board or an entry the count is 0 and nothing is taken. With a target of 5, a count
   * of 7 is due until its status is 1.
   */
  private stateOf(row: CountRow) {
    const task = GqbbData.I.get12832()?.rw_list[row.id];
    const count = toInt(task?.jindu) || 0;
    const isTaken = Number(task?.status) === TAKEN;
    return { count, isTaken, isDue: !isTaken && count >= targetOf(row) };
  }

  private drawTask(row: CountRow, view: Row): void {
    const { count, isTaken, isDue } = this.stateOf(row);
    const target = targetOf(row);
    const progress = isTaken ? '已完成({0}/{1})' : isDue ? '待领取({0}/{1})' : '未完成({0}/{1})';
    view.m_ground.url = this.loadUI(AUTUMN, 'cl5.png');
    view.m_text.text = row.task;
    // The count is capped for display: 7 of 5 reads as 5/5.
    view.m_progress.text = gettext(progress, [Math.min(count, target), target]);
    view.m_btn_claim.title = gettext(isTaken ? '已领取' : isDue ? '领取' : '未完成');
    view.m_btn_claim.enabled = isDue;
    ItemCells.addredPoint(view.m_btn_claim, isDue);
    CommonItemList_restrict.of(view.m_rewards).setArray(giftItems(row.gift));
  }

  private claim(row: CountRow): void {
    // Judged again at the tap, since the board may have changed after the row was drawn.
    if (this.stateOf(row).isDue) GameService.party.req_12833(row.id);
  }
}

/** The grand prizes that the player wants to find under the cards. */
export class Gqbb0_eraserSel extends PopUpWin<ShownBy<typeof CHOOSER>> {
  /**
   * One entry for each slot, null where it is free. The length comes from eraser_curSel and stays
   * the same while the window is open.
   */
  private choice: (number | null)[] = [];
  /**
   * Read once, when the window is built, so it belongs to the layer played at that moment.
   */
  private readonly prizes = prizesOf(GqbbData.I.get_hd_xiaochu_pool_Data());
  private readonly pool = new BoundList<number, Prize>(this._viewComp.m_pool, PRIZE, this, {
    draw: this.drawPrize,
    tap: this.take,
  });
  private readonly slots = new BoundList<number | null, Slot>(this._viewComp.m_slots, SLOT, this, {
    draw: (item, slot) => GqbbCom.I.setIconButton(slot, item ?? 0, this.countOf(item)),
    tap: this.putBack,
  });

  constructor() {
    super(CHOOSER);
    this._viewComp.m_ground.url = this.loadUI(AUTUMN, 'bg_yutu3.png');
    this.closeBy(this._viewComp.m_mask, this._viewComp.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.close);
    // A working copy: GqbbData learns of the changes in close and not before.
    this.choice = [...GqbbData.I.eraser_curSel()];
    this.redraw();
  }

  /** Closing the window confirms the choice. */
  override close(): void {
    // Stored before the event is raised, because the page's takeChoice reads the choice from
    // GqbbData.
    GqbbData.I.eraser_setSel(this.choice);
    GEvent.event.notifyEvent(GEvent.GQBB_ERASER_SELECT);
    GqbbCom.I.close_eraserSel();
  }

  private countOf(item: number | null): number {
    // A free slot looks under item 0, and whatever the pool lacks counts as 0.
    return this.prizes.get(item ?? 0) ?? 0;
  }

  private redraw(): void {
    this.pool.show([...this.prizes.keys()]);
    this.slots.show(this.choice);
  }

  private drawPrize(item: number, view: Prize): void {
    GqbbCom.I.setItemView(view.m_item as UIComponent, item, String(this.countOf(item)));
    view.m_item.grayed = this.choice.includes(item);
  }

  /**
   * Fills the first free slot: taking 9 turns [7, null, null] into [7, 9, null]. If the item is
   * already chosen or no slot is free, the tap shows the item instead.
   */
  private take(item: number): void {
    const free = this.choice.indexOf(null);
    if (free < 0 || this.choice.includes(item)) GqbbCom.I.show_equip(item, this.countOf(item));
    else this.choice[free] = item;
    this.redraw();
  }

  private putBack(item: number | null, _slot: Slot, index: number): void {
    if (item === null) return;
    // The slot is emptied, not removed, so the others keep their places: putting back the first of
    // [7, 9] leaves [null, 9], and the next prize goes to the front.
    this.choice[index] = null;
    this.redraw();
  }
}

/** Asks before the next layer, unless the player doesn't want to be asked again. */
export class Gqbb0_eraserTips extends PopUpWin<ShownBy<typeof QUESTION>> {
  constructor() {
    super(QUESTION);
    const { _viewComp: view } = this;
    view.m_picture.url = this.loadUI(AUTUMN, 'n2.png');
    this.closeBy(view.m_mask, view.m_btn_close, view.m_btn_cancel);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.confirm);
  }

  override close(): void {
    // The tick is kept whenever the window closes through here, also after a confirmation. It
    // decides whether askOrSend asks next time.
    GqbbData.I._eraserSel = this._viewComp.m_silent.selected;
    GqbbCom.I.close_eraserTips();
  }

  private confirm(): void {
    SystemAlert.showTip(gettext('已重置本层奖励'));
    // Closes first, so the tick is stored and the window gone before the event makes the page send
    // the choice.
    this.close();
    GEvent.event.notifyEvent(GEvent.GQBB_ERASER_RESET);
  }
}
