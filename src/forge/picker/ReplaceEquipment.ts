/*
 * Lists the pieces that suit a target and passes on the one chosen. setData fixes the target, and
 * candidatesFor combines it with the filters; a new filter value lists again at once, a bag change
 * after a short delay. A click marks a piece and shows its tip, and confirming there calls choose.
 * That sends a bus event for the smithy, gem and preset kinds, and otherwise leaves the exchange
 * to swapInto, after which the picker closes through the done callback or once the awaited piece
 * is in its slot.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { slotOfKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { type BusEvent, type BusEvents, GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { ResManager } from '@/res/pools/ResManager';
import { SystemAlert } from '@/ui/dialogs';
import { BoundList, fillGearCell, GEAR_CELL, type GearCell, TipMode, tipBase_blurMsg } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import { TipBase } from '@/ui/windows';
import { candidatesFor, objectionTo } from './candidates';
import { PICKER, PickerFilters } from './PickerFilters';
import { swapInto } from './swap';
import { Kind, type Piece, readTarget, wornAt } from './target';

const ICON_GROUP = 'replaceEquipment';
/** Places on one page of the list. */
const SOCKETS = 24;

/** A burst of changes costs one listing. */
const RELIST_DELAY = 60;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    SELECTED_BAOSHI: [gem: Piece, hole: number];
    SELECTED_EQUIP: [piece: Piece];
    SELECTED_EQUIP_CHONGZHU: [piece: Piece];
    SELECTED_PRESET_EQUIP: [choice: readonly [piece: { id?: number } | null, slot: number | string, preset: number]];
    UPLOAD_EQUIP: [];
  }
}

/** Chooses a piece of equipment or a gem for a place that another window names. */
export class ReplaceEquipment extends TipBase {
  private readonly view = this.tip_bg.addChild(PICKER.createInstance());
  private readonly narrowing = new PickerFilters(this.view, () => this.listFromTop());
  private readonly cells = new BoundList(this.view.m_list, GEAR_CELL, this, {
    draw: this.renderListItem,
    tap: this.itemClick,
  });
  /**
   * A target exists from the start, so the methods that read it need no test for null before
   * setData.
   */
  private target = readTarget(null, Kind.INLAY, 0, []);
  private selectedUid: number | undefined;
  /** The piece whose arrival in the slot closes the picker. */
  private awaitedUid: number | undefined;
  /**
   * True from the start of the events until the opener is shown again, so that it is brought back
   * once for each opening.
   */
  private hidesOpener = false;

  constructor() {
    super();
    this.hideOrShowBG(false);
    this.view.makeFullScreen();
    this.view.m_list.setVirtual();
  }

  /** For a preset, `preset` holds its id, the worn key of the slot, and its pieces' uids by slot code. */
  setData(item: unknown, kind: number = Kind.INLAY, hole = 0, preset: readonly unknown[] = []): void {
    this.target = readTarget(item, kind, hole, preset);
    // An awaited uid left from an earlier target could otherwise close the picker at the next bag
    // change.
    this.selectedUid = this.awaitedUid = undefined;
    // The filters depend on the target and have to be reset before the listing, which reads them.
    this.narrowing.reset(this.target);
    this.showTarget();
    this.listFromTop();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
    eL.addClick(view.m_mask, this.close);
    eL.addClick(view.m_btn_close, this.close);
    // Unloads or just closes, by the same canUnload that chose the button's label in showTarget.
    eL.addClick(view.m_btn_ok, () => (this.target.canUnload ? this.handOver(GEvent.UPLOAD_EQUIP) : this.close()));
    // Ties the events of the filters to those of the picker, so they start and stop together.
    eL.include(this.narrowing);
    this.hidesOpener = true;
    this.showBlur(true);
  }

  /**
   * Brings back the opener that showBlur covered. The flag lets a second call pass without doing
   * so again.
   */
  override stopEvent(): void {
    super.stopEvent();
    if (this.hidesOpener) tipBase_blurMsg.I.viewMain();
    this.hidesOpener = false;
  }

  override destroy(): void {
    this.narrowing.destroy();
    // Releases the icons that renderListItem registered under this group.
    ResManager.instance.deleteModuleIcon(ICON_GROUP);
    super.destroy();
  }

  private close(): void {
    this.stopEvent();
    this.hide();
  }

  private showTarget(): void {
    const { view } = this;
    const { kind, piece, key, canUnload } = this.target;
    const row = piece && LocalConfig.getItemLInfo(piece.entry);
    view.m_title.text = kind === Kind.GEM ? gettext('宝石选择') : gettext('装备选择');
    view.m_btn_ok.text = canUnload ? gettext('卸下') : gettext('退出');
    view.m_demon_hint.visible = BasicRule.INDEX_WEAR_MOWANG(key);
    // A key without a slot gives 0, and the type of the current piece is used instead. With no
    // piece either, the lookup finds nothing and the name stays empty.
    view.m_slot_name.text = GConst.EQUIP_POS[slotOfKey(key) || Number(row?.type)] ?? '';
    view.m_current_icon.url = row?.getIconUrl_300() ?? '';
    view.m_current_name.text = row?.getUbbName(piece?.quality) ?? '';
    // The recast tab names no piece, though one may lie on its anvil.
    view.m_vacant.visible = !row && kind !== Kind.RECAST;
  }

  /**
   * For a new target or filter. A listing after a bag change calls list directly and doesn't
   * scroll back to the top.
   */
  private listFromTop(): void {
    this.list();
    this.view.m_list.scrollPane?.scrollTop();
  }

  private list(): void {
    const pieces = candidatesFor(this.target, this.narrowing);
    this.view.m_empty.visible = pieces.length === 0;
    // The sockets don't scroll with a longer list.
    this.view.m_sockets.visible = pieces.length > 0 && pieces.length <= SOCKETS;
    this.cells.show(pieces);
  }

  /**
   * After a transfer has begun, the picker waits for the awaited piece to appear in the target's
   * slot and then closes. Other bag changes merely list again.
   */
  private updateItem(): void {
    if (this.awaitedUid !== undefined && wornAt(this.target.key)?.id === this.awaitedUid) this.close();
    else this.eL.after(RELIST_DELAY, this.list);
  }

  private renderListItem(piece: Piece, cell: GearCell): void {
    const { target } = this;
    const row = LocalConfig.getItemLInfo(piece.entry)!;
    ResManager.instance.SaveMosuleIconDic_110(ICON_GROUP, row.baseid, row.getIconUrl_110());
    fillGearCell(cell, piece, row, {
      count: target.kind === Kind.GEM ? GameService.bag.getItemcountByBaseid(piece.entry) : piece.num,
      inUse: piece.page === BasicRule.equip_bag_wear,
      selected: piece.id === this.selectedUid || piece.id === target.piece?.id,
    });
    // A gray cell can still be clicked; itemClick then tells the objection.
    cell.grayed = objectionTo(target, piece) !== null;
    const rating = use('IsUpper');
    // The red point is for normal worn slots alone, and a piece that can't be chosen isn't rated
    // at all.
    const mayImprove = !cell.grayed && BasicRule.INDEX_WEAR_NORMAL(target.key);
    const isBetter = mayImprove && rating.isUpperThanWear(piece, false, target.key) === rating.BETTER;
    ItemCells.addredPoint(cell, isBetter);
  }

  private itemClick(piece: Piece): void {
    const objection = objectionTo(this.target, piece);
    if (objection) {
      SystemAlert.showTip(objection);
      return;
    }
    // A second click on the same piece clears the mark and opens no tip.
    this.selectedUid = this.selectedUid === piece.id ? undefined : piece.id;
    this.cells.show();
    if (this.selectedUid !== undefined) this.showTip(piece);
  }

  private showTip(piece: Piece): void {
    const { kind, key, piece: current } = this.target;
    const loader = moduleLoader();
    // The tip may still be open when the picker is gone, so its button acts only while the picker
    // is showing.
    const choose = () => this.isShowing && this.choose(piece);
    // For these two kinds the tip compares the piece with the one worn under the key. The piece
    // already in place can just be viewed, not chosen.
    if (kind === Kind.WORN || kind === Kind.DUNGEON) {
      const mode = piece.id === current?.id ? TipMode.VIEW : TipMode.CHOOSE;
      const label = current ? GConst.ITEM_REPLACE : GConst.ITEM_SELECT;
      loader.showCompareItemTips(mode, piece, piece.page, label, '', choose, null, [piece], this, key);
      return;
    }
    explain(piece, { mode: TipMode.CHOOSE, page: piece.page, first: gettext('选择'), onFirst: choose });
  }

  private choose(piece: Piece): void {
    const { kind, key, hole, presetId } = this.target;
    switch (kind) {
      case Kind.INLAY:
        this.handOver(GEvent.SELECTED_EQUIP, piece);
        break;
      case Kind.RECAST:
        this.handOver(GEvent.SELECTED_EQUIP_CHONGZHU, piece);
        break;
      case Kind.GEM:
        this.handOver(GEvent.SELECTED_BAOSHI, piece, hole);
        break;
      case Kind.PRESET:
        // A preset without a positive id has nobody to tell, so the picker simply closes.
        if (presetId > 0) this.handOver(GEvent.SELECTED_PRESET_EQUIP, [piece, slotOfKey(key), presetId]);
        else this.close();
        break;
      default:
        // Takes the kinds not named above, among them WORN and DUNGEON.
        swapInto(this.target, piece, {
          done: () => this.close(),
          // The picker stays open during a transfer; the uid noted here lets updateItem close it
          // on arrival.
          transferring: () => {
            this.awaitedUid = piece.id;
          },
        });
    }
  }

  /**
   * Sends the event and then closes the picker. The type parameter ties the arguments to the
   * event, so SELECTED_BAOSHI can't be sent without its hole.
   */
  private handOver<K extends BusEvent>(event: K, ...args: BusEvents[K]): void {
    GEvent.event.notifyEvent(event, ...args);
    this.close();
  }
}
