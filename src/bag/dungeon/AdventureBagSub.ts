/*
 * Shows the records of the adventure page as a list and lets the player use or wear them through
 * the item tips. Opening draws what is already known and asks for the page; each notice about that
 * page or the worn one draws the list again. A tap leads to clickItem, which chooses the kind of
 * tips and hands them userItem, and that sends the request once the player confirms. The icons of
 * the shown records are held until the next drawing or the end of the page.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { isPairedType, wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import { BoundList, fillCell, playUISound, TipMode } from '@/ui/widgets';
import { HeldPictures, LazyPage, type ShownBy } from '@/ui/windows';
import type { BagItem } from '../BagItem';
import { IsUpper } from '../IsUpper';
import { meetsRequirement, rowOf, unmetRequirement } from '../service/itemRows';
import { Page } from '../service/pages';
import { canWearPaired, slotForPaired } from './pairedWear';

const PAGE = view('tempbag', 'beibao_tanxian');
const CELL = view('tempbag', 'loot_cell');
type Cell = ShownBy<typeof CELL>;

const CAPACITY = 2000;
/** Places on one page of the list. */
const SOCKETS = 28;
const GEMS_PER_COMBINE = 3;
/** Kinds of requirements. */
const Needs = { LEVEL: 1, REBIRTH: 2, GRADE: 3 } as const;

/** The callback of the tips. */
function userItem([record, picked]: readonly [BagItem, unknown?]): void {
  const { bag } = GameService;
  const row = rowOf(record);
  // A count that is missing, zero or not a number becomes 1. The record that clickItem passes in
  // second place is such a case.
  const count = Number(picked) || 1;
  if (row.hc > 0) {
    if (count >= GEMS_PER_COMBINE) bag.reqGemCombine(record.id, count);
    else SystemAlert.showTip(gettext('合成材料不足'));
  }
  const refusal = unmetRequirement(row);
  // An unmet requirement ends it with a tip before any slot is looked for. Paired types need a
  // slot in the request, others go without one.
  if (refusal) SystemAlert.showTip(refusal);
  else if (isPairedType(row.type)) combWearCheck(row.type, record);
  else bag.reqUse(record.id, count, record.page, 1);
}

function combWearCheck(type: number, { id, entry, page }: BagItem): void {
  const slot = slotForPaired(GameService.bag.getContainer(Page.WORN), type, entry);
  // When neither slot of the pair suits the item, nothing is sent.
  if (slot) GameService.bag.reqUse(id, 1, page, 1, 1, slot);
}

/** What the player carries during a run. */
export class AdventureBagSub extends LazyPage<ShownBy<typeof PAGE>> {
  private cells!: BoundList<BagItem, Cell>;
  private icons = new HeldPictures();

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    // A virtual list reuses its cells while scrolling, so renderListItem has to set every mark
    // both on and off.
    panel.m_list.setVirtual();
    this.cells = new BoundList(panel.m_list, CELL, this, { draw: this.renderListItem, tap: this.clickItem });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqBag, this.onBagChange, GameService.bag);
    // Fills the page from the records at hand, so it isn't blank until the answer comes. The
    // listener is added before the request and draws again on arrival.
    this.initContainer();
    GameService.bag.reqBag(Page.ADVENTURE);
  }

  override destroy(): void {
    super.destroy();
    this.icons.letGo();
  }

  /** The arrows depend on the worn pieces. */
  private onBagChange(page: number): void {
    if (page === Page.ADVENTURE || page === Page.WORN) this.initContainer();
  }

  private initContainer(): void {
    const records = GameService.bag.records(Page.ADVENTURE).sort((a, b) => (a.order ?? 0) - (b.order ?? 0));
    // The new set is held before the old one is let go at the end; an icon that is in both thus
    // stays held all the time.
    const before = this.icons;
    this.icons = new HeldPictures();
    for (const record of records) this.icons.hold(rowOf(record).getIconUrl_110());
    this.view.m_capacity.text = `${records.length}/${CAPACITY}`;
    this.view.m_empty.visible = records.length === 0;
    // The sockets don't scroll with a longer list.
    this.view.m_sockets.visible = records.length > 0 && records.length <= SOCKETS;
    this.cells.show(records);
    before.letGo();
  }

  private renderListItem(record: BagItem, cell: Cell): void {
    const row = rowOf(record);
    // 0 for goods that are not equipment, which then match none of the kinds below.
    const needs = BasicRule.isType_Equip(row.type) ? row.getNeedlevelType() : 0;
    const lacks = meetsRequirement(row) ? 0 : needs;
    fillCell(cell, row, {
      text: needs === Needs.GRADE ? gettext('{0}阶', row.getNeedlevelValue()) : StringUtil.getWanFont_Fixed(record.num),
      quality: record.quality,
      locked: record.l === 1,
      lockOnImage: true,
      gems: ItemCells.getBaoshiArr(record),
      att2: record.att2,
      suit: record.att1,
    });
    // A missing level shows a mark and a missing rebirth greys the cell. A missing grade shows
    // neither, as the text already names the grade instead of the number.
    cell.m_img_s1.visible = lacks === Needs.LEVEL;
    cell.grayed = lacks === Needs.REBIRTH;
    // Reads the grey state set just before, so the order matters: a grey cell has no arrow even
    // when the piece is better.
    cell.m_point3.visible =
      !cell.grayed && IsUpper.isUpperThanWear(record, false, wornKey(row.type)) === IsUpper.BETTER;
  }

  private clickItem(record: BagItem): void {
    playUISound('CLICK_GOODS_EFFECT');
    const loader = moduleLoader();
    const { type } = rowOf(record);
    // With no slot to offer, the tips open for viewing only, without a button that could do
    // nothing.
    if (isPairedType(type) && !canWearPaired(GameService.bag.getContainer(Page.WORN), type, record.entry)) {
      loader.showCompareItemTips(TipMode.VIEW, record, record.page);
      return;
    }
    const [show, verb] = BasicRule.isType_Equip(type)
      ? (['showCompareItemTips', GConst.ITEM_USE] as const)
      : (['showItemTips', gettext('使用')] as const);
    // While the automatic fight runs, the tips have no button, so userItem can't be reached by a
    // tap.
    const [mode, label] = GConst.isAutoFight ? [TipMode.VIEW, ''] : [TipMode.CHOOSE, verb];
    loader[show](mode, record, record.page, label, '', userItem, null, [record, record]);
  }
}
