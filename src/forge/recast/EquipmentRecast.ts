/*
 * Runs the tab where the attributes of one piece are rolled anew. A piece comes in by event or
 * from an undecided result, and selectZB redraws the whole tab for it. A recast passes up to two
 * questions before the request goes out; its answer makes showResult read the new attributes from
 * the bag service, and they stay on view until decide sends the player's choice. The chosen piece,
 * its locks and the global GConst.HAS_CASTATT are the shared state, and the flag must go through
 * setPending to stay in step with the buttons.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList, itemRow, TipMode } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import type { Piece } from '../picker/target';
import { EQUIPMENTZB } from '../smithy/EQUIPMENTZB';
import { flash, toast } from '../smithy/feedback';
import { PickingPage } from '../smithy/PickingPage';
import { RecastCostList } from './RecastCostList';
import { calRecastMaterial, MOST_LOCKS, type RolledAttribute, rolledAttributes, whereOf } from './recastRules';

const PAGE = view('zhuangbei', '5chongzhu');
const ROW = view('zhuangbei', 'attributeRow');
const RECAST_EFFECT = 7033;
const KEEP = 1;
const DISCARD = 0;
/** The place that a discard names, wherever the piece lies. */
const DISCARD_WHERE = 1;

type Page = ShownBy<typeof PAGE>;
type Row = ShownBy<typeof ROW>;

const sparkle = (at: UIComponent) => flash(at, RECAST_EFFECT, 0, 0, 'UPDATE_ATTRIBUTE_EFFECT');

/** The recast tab: rolls the attributes of a piece anew, and shows the result until it is kept or discarded. */
export class EquipmentRecast extends PickingPage<Page> {
  /**
   * A snapshot, and after keep even a copy of the bag's record, so compare it by id and not by
   * identity.
   */
  private _selItem: Piece | null = null;
  /** Positions of the locked attributes, from 1. */
  private suoData: number[] = [];
  /**
   * Kept so that a change of gold or of the bag can redraw the owned counts without working out
   * the price again.
   */
  private _costArr: string[] = [];
  private oldList!: BoundList<RolledAttribute, Row>;
  private newList!: BoundList<RolledAttribute, Row>;
  private costList!: RecastCostList;

  constructor() {
    super(PAGE);
  }

  protected initComp(page: Page): void {
    page.m_bg.url = this.skin('zhuangbei', 'bg3.png');
    this.oldList = new BoundList(page.m_list_old, ROW, this, {
      draw: this.drawOld,
      taps: { m_btn_suo: this.toggleLock },
    });
    this.newList = new BoundList(page.m_list_new, ROW, this, { draw: this.drawNew });
    this.costList = new RecastCostList(page.m_list_cost);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_item, this.tapPiece);
    eL.addClick(view.m_btn_recast, this.askToRecast);
    eL.addClick(view.m_btn_contine_recast, this.keep);
    eL.addClick(view.m_btn_cancel_recast, this.discard);
    eL.addServicCommand(Cmd[1711], this.onBagChange, GameService.bag);
    eL.addServicCommand(Cmd.reqBag, this.onPage, GameService.bag);
    eL.addServicCommand(Cmd.req12295, this.onResult, GameService.bag);
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.drawCost);
    eL.addNotifyEvent(GEvent.SELECTED_EQUIP_CHONGZHU, this.setRecastZb);
    eL.addNotifyEvent(GEvent.UPLOAD_EQUIP, this.empty);
    eL.onReconnect(this.showCurrent);
    eL.atStop(this.empty);
    // Must come before resume: the other way round it would clear the piece that resume has just
    // put back.
    this.empty();
    this.resume();
  }

  /** Puts a piece back on the anvil whose result was paid for, but never decided about. */
  private resume(): void {
    const { bag } = GameService;
    // Uids that the bag no longer knows drop out through the empty array. Of several undecided
    // pieces the first is shown, and the others keep their results in the bag service.
    const [piece] = [...bag.recastResults.keys()].flatMap((uid) => bag.getEquipByUid(uid) ?? []);
    if (piece) this.setRecastZb(piece);
  }

  private empty(): void {
    this.startOver();
    this.selectZB(null);
    this.oldList.show([]);
  }

  private setRecastZb(piece: Piece): void {
    this.startOver();
    this.view.m_t1.play();
    this.selectZB(piece);
    sparkle(this.view.m_itemGlow);
  }

  /** Ends what was under way for the piece before. */
  private startOver(): void {
    const { m_t1, m_t2, m_t4, m_t5 } = this.view;
    for (const transition of [m_t1, m_t2, m_t4, m_t5]) transition.stop(true);
    // Locks are mere positions, so kept ones would lock unrelated attributes of the next piece.
    // Redraws through showCurrent skip this method, and the locks of the same piece survive them.
    this.suoData = [];
  }

  private selectZB(piece: Piece | null): void {
    const { m_item: cell, m_btn_recast: recast, m_old_icon: heading, m_t5: fading } = this.view;
    const row = piece && itemRow(piece.entry);
    this._selItem = piece;
    // Starts from the state without a result; showResult at the end turns it on again if one waits
    // for this piece.
    this.setPending(false);
    // During the fade the rows stay so that they can fade out, and the end handler in decide
    // removes them.
    if (!fading.playing) this.newList.show([]);
    cell.m_icon.url = row?.getIconUrl_300() ?? '';
    cell.m_txt_name.text = row?.getUbbName(piece?.quality) ?? gettext('请添加装备');
    cell.m_plus.visible = !piece;
    recast.visible = piece !== null;
    heading.visible = piece !== null && EQUIPMENTZB.getEquipAtt3length(piece) > 0;
    // With null the old rows are left standing, because takeOff still fades them; empty and the
    // end of that fade clear them.
    if (piece) this.oldList.show(rolledAttributes(piece));
    this.updateCost();
    if (piece) this.showResult(piece);
  }

  /** False when none waits for the piece. */
  private showResult(piece: Piece): boolean {
    const att3 = GameService.bag.recastResults.get(piece.id);
    // Lays the rolled attributes over a copy, so they are read by the same rules as the old ones
    // and the piece itself stays unchanged.
    const attributes = att3 ? rolledAttributes({ ...piece, att3 }) : [];
    if (attributes.length === 0) return false;
    // The end handler of this fade empties the new list, so a fade left running would wipe the
    // result shown next.
    this.view.m_t5.stop(true);
    this.newList.show(attributes);
    this.setPending(true);
    return true;
  }

  private setPending(pending: boolean): void {
    const {
      m_new_icon: heading,
      m_btn_contine_recast: keep,
      m_btn_cancel_recast: discard,
      m_btn_recast: recast,
    } = this.view;
    // Read when a lock is toggled, when the tip opens and when a recast is asked for.
    GConst.HAS_CASTATT = pending;
    heading.visible = keep.visible = discard.visible = pending;
    recast.text = pending ? gettext('继续重铸') : gettext('重铸');
  }

  private updateCost(): void {
    // No piece gives an empty cost, while null means that the table has no price and brings up the
    // message. One lock adds "100405;1" to the price, two add "100405;3".
    const cost = this._selItem ? calRecastMaterial(this._selItem, this.suoData.length) : [];
    if (!cost) toast(gettext('品质超出表配置'));
    this._costArr = cost ?? [];
    this.drawCost();
  }

  private drawCost(): void {
    this.costList.setArray(this._costArr);
    this.view.m_cost_txt.visible = this._costArr.length > 0;
  }

  private drawOld(attribute: RolledAttribute, row: Row, index: number): void {
    this.drawAttribute(attribute, row, 'chongzhu2.png');
    // Rows count from 0 and locks from 1, so suoData [2] marks the row with index 1.
    row.m_btn_suo.selected = this.suoData.includes(index + 1);
  }

  private drawNew(attribute: RolledAttribute, row: Row): void {
    this.drawAttribute(attribute, row, 'chongzhu1.png');
    row.m_btn_suo.visible = false;
  }

  private drawAttribute({ text, isTop }: RolledAttribute, row: Row, ground: string): void {
    row.m_bg.url = this.skin('zhuangbei', ground);
    row.m_txt_sec.text = text;
    row.m_kong6.url = isTop ? this.skin('common', 'kong6.png') : '';
  }

  private toggleLock(_attribute: RolledAttribute, row: Row, index: number): void {
    const position = index + 1;
    // If taking the position out shortens the list, it was locked and the tap unlocks it;
    // otherwise it is added. From [1], a tap on index 1 gives [1, 2] and one on index 0 gives [].
    // A third lock exceeds MOST_LOCKS and leaves suoData as it was.
    const others = this.suoData.filter((one) => one !== position);
    const locks = others.length < this.suoData.length ? others : [...others, position];
    if (GConst.HAS_CASTATT || awaits(Cmd.req12295)) toast(gettext('请完成重铸后再进行锁定操作'));
    else if (locks.length > MOST_LOCKS) toast(gettext('已达到锁定上限！'));
    else {
      this.suoData = locks;
      this.updateCost();
    }
    // Set on the refused paths too, so that the button matches suoData whatever the tap did to it.
    row.m_btn_suo.selected = this.suoData.includes(position);
  }

  private tapPiece(): void {
    const piece = this._selItem;
    if (!piece) {
      this.pick();
      return;
    }
    const mode = GConst.HAS_CASTATT ? TipMode.VIEW : TipMode.ACTION;
    explain(piece, {
      mode,
      page: piece.page,
      first: gettext('替换'),
      second: gettext('卸下'),
      onFirst: () => this.pick(),
      onSecond: () => this.takeOff(),
    });
  }

  private pick(): void {
    if (!this._comp) return;
    const pieces = EQUIPMENTZB.getBagEquip(GameService.bag.getContainer(BasicRule.equip_bag_cangku));
    this.openPicker(pieces, BasicRule.equip_win_rebuild);
  }

  private takeOff(): void {
    if (!this._comp) return;
    const { m_item: cell, m_t4: fading } = this.view;
    this.startOver();
    this.selectZB(null);
    // The piece is already gone here, so a tap would open the picker while the end of the fade is
    // still due to clear the old rows.
    cell.touchable = false;
    fading.play({
      onEnd: () => {
        this.oldList.show([]);
        cell.touchable = true;
      },
    });
  }

  private askToRecast(): void {
    // One roll at a time: a tap while an answer is outstanding does nothing. Otherwise the
    // question about losing the shown result comes before the one about high grades.
    if (awaits(Cmd.req12295)) return;
    if (!GConst.HAS_CASTATT) this.askAboutHighGrades();
    else
      ask({
        text: gettext('新属性尚未替换，是否放弃本次重铸的新属性？'),
        onYes: () => this.askAboutHighGrades(),
      });
  }

  private askAboutHighGrades(): void {
    // Without a piece this goes straight to recast, which then returns without a request.
    if (!this._selItem || !EQUIPMENTZB.isRecastHighLevelAtt(this._selItem)) this.recast();
    else
      ask({
        kind: DefConst.RECAST_HIGH_GRADE,
        text: gettext('当前包含极品词条，是否继续重铸'),
        onYes: () => this.recast(),
      });
  }

  private recast(): void {
    const piece = this._selItem;
    if (!piece) return;
    const { bag } = GameService;
    bag.recastPiece = piece.id;
    bag.req12295(piece.id, this.suoData, whereOf(piece));
  }

  /**
   * An answer without a uid counts as one for the present piece. Its new_att3 serves only as a
   * sign of success, since showResult takes the attributes from recastResults; with nothing to
   * show, no effect plays.
   */
  private onResult({ uid, new_att3 }: AnswerOf<12295>): void {
    const piece = this._selItem;
    // A late answer may be for the piece that lay here before.
    if (!piece || (uid !== undefined && Number(uid) !== piece.id)) return;
    if (!new_att3 || !this.showResult(piece)) return;
    this.view.m_t2.play();
    sparkle(this.view.m_resultGlow);
  }

  private keep(): void {
    const piece = this._selItem;
    if (!piece) return;
    // Has to be read before decide, which deletes the entry. Without a result the piece keeps the
    // attributes it has.
    const att3 = GameService.bag.recastResults.get(piece.id) ?? piece.att3;
    if (!this.decide(KEEP, whereOf(piece))) return;
    // The bag tells of them later, and the player may lock some at once.
    this._selItem = { ...piece, att3 };
    this.oldList.show(rolledAttributes(this._selItem));
    this.view.m_t1.play();
    sparkle(this.view.m_itemGlow);
  }

  private discard(): void {
    this.decide(DISCARD, DISCARD_WHERE);
  }

  /** Keeps or discards the result, but never during a roll, whose attributes the player hasn't seen yet. */
  private decide(choice: number, where: number): boolean {
    if (!this._selItem || awaits(Cmd.req12295)) return false;
    const { m_btn_recast: recast, m_t5: fading } = this.view;
    GameService.bag.req12296(this._selItem.id, choice, where);
    // Any later redraw goes through showResult, which would bring the decided result back if the
    // entry were still there.
    GameService.bag.recastResults.delete(this._selItem.id);
    this.setPending(false);
    // Off until the fade has ended and its handler has emptied the new list, so that a new roll
    // can't be started in between.
    recast.enabled = false;
    fading.play({
      onEnd: () => {
        this.newList.show([]);
        recast.enabled = true;
      },
    });
    return true;
  }

  private onBagChange(_page: number, _state: number, _index: number | undefined, record: Piece | undefined): void {
    // Changes of other pieces, and those that come without a record, leave the tab as it is.
    if (record && record.id === this._selItem?.id) this.showCurrent();
  }

  /** Redraws the cost, and the piece as well when its attributes in the bag have changed. */
  private onPage(): void {
    const piece = this._selItem;
    // After keep the snapshot already has the new attributes, so a bag that agrees costs no full
    // redraw. A piece with attributes that has left the bag differs as well, and showCurrent then
    // empties the tab.
    if (piece && GameService.bag.getEquipByUid(piece.id)?.att3 !== piece.att3) this.showCurrent();
    else this.drawCost();
  }

  /** Shows the piece as the bag has it now. */
  private showCurrent(): void {
    const piece = this._selItem && GameService.bag.getEquipByUid(this._selItem.id);
    if (piece) this.selectZB(piece);
    else this.empty();
  }
}
