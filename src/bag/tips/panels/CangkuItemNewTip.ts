/*
 * Fills one panel with the header, attribute sections, exclusive effect and buttons of a piece of
 * equipment. The base class stores mode, page and actions in showMessage and then calls fill,
 * which settles the buttons first and lays out the body in the room they leave. The action buttons
 * close the host through finish before they run the opener's action, whereas the lock button sends
 * a request and leaves the panel open. The kept item links the two directions of locking:
 * toggleLock sends it, and updateItem replaces it when the answer concerns the same record.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { type UIObject, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { SystemAlert } from '@/ui/dialogs';
import { AttributeSections, equipName, equipSections, isRecord, itemRow, type TipItem, TipMode } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import type { BagItem } from '../../BagItem';
import { isLocked, isSameRecord, requestLockToggle } from '../itemState';
import { FIRST, SECOND, type TipActions } from '../TipActions';
import { BUTTON_ROW, DetailPanel, FOOT, fillPane } from './DetailPanel';

const VIEW = view('Tips', 'tip_zb_new');
const EXCLUSIVE_QUALITY = 6;
/** The exclusive-effect block: from its top to its text, the text's greatest height, and the room below. */
const EXCLUSIVE = { head: 38, text: 76, foot: 12 };
const DEMON_KING_SYLX = 10;
const DEMON_KING_BACKGROUND = 11;
const WORN_MARKS = ['', 'img_cd.png', 'img_cd1.png'] as const;

/** The detail panel of a piece of equipment. */
export class CangkuItemNewTip extends DetailPanel<ShownBy<typeof VIEW>> {
  /**
   * Null before the first fill and again after clear; toggleLock does nothing then.
   */
  private item: TipItem | null = null;
  /** The height that the host offers. */
  private readonly room = this.view.height;
  private readonly sections = new AttributeSections(this.view.m_zb_attList);

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    this.onButton(view.m_btn_up, (actions) => actions.runWithAll(FIRST));
    this.onButton(view.m_btn_down, (actions) => actions.runWithAll(SECOND));
    this.onButton(view.m_btn_choose, (actions) => {
      // The check runs inside finish, so in battle the host has already closed when the message
      // appears.
      if (GConst.isAutoFight) SystemAlert.showTip(gettext('战斗中无法穿戴与更换装备装备'));
      else actions.run(FIRST);
    });
    eL.addClick(view.m_btn_lock, this.toggleLock);
    eL.addEvent(view.m_zb_attList.scrollPane!, Ev.SCROLL, this.showScrollHint);
    eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
  }

  override clear(): void {
    super.clear();
    this.item = null;
    this.view.m_title.url = '';
  }

  override destroy(): void {
    super.destroy();
    this.sections.destroy();
    this.view.m_icon_zb.url = '';
  }

  protected fill(item: TipItem): void {
    this.item = item;
    this.showLock(item);
    // The buttons come before the body because their row takes height: 18 + 68 = 86 pixels are
    // reserved with buttons, 18 without.
    const hasButtons = this.showButtons(item);
    const mark = WORN_MARKS[BasicRule.wear_Icon(item.index ?? 0)];
    this.view.m_title.visible = mark !== '';
    this.view.m_title.url = mark && cacheCDN.common().markUrl(mark);
    const row = itemRow(item.entry);
    if (!row) return;
    this.showHeader(item, row);
    this.showBody(item, row, FOOT + (hasButtons ? BUTTON_ROW : 0));
  }

  private onButton(button: UIObject, action: (actions: TipActions) => void): void {
    // The tap must not travel on to the enclosing objects, where any other tap closes the tip.
    this.eL.addClick(button, (touch: TouchInfo) => {
      touch.stopPropagation();
      this.finish(action);
    });
  }

  private showButtons(item: TipItem): boolean {
    const { m_btn_up: first, m_btn_down: second, m_btn_choose: choose, m_btn_lock: lock } = this.view;
    const { actions, mode } = this;
    // When all labels carry this text, the panel shows the piece being compared with, so it gets
    // no action buttons but may still show its lock.
    const isComparedPiece = actions.labels.every((label) => label === gettext('当前装备信息'));
    const acts = isRecord(item) && !isComparedPiece;
    actions.setTitles(first, second);
    actions.setTitles(choose);
    first.visible = acts && mode >= TipMode.ACTION && actions.offers(FIRST);
    second.visible = acts && mode >= TipMode.ACTION && actions.offers(SECOND);
    choose.visible = acts && mode === TipMode.CHOOSE;
    lock.visible = item.id !== undefined;
    return this.arrangeButtons(first, second, choose);
  }

  private showHeader(item: TipItem, row: L_Item): void {
    const { view } = this;
    // The table's sylx wins over any quality: a row with 10 gets kw11.png. Otherwise a missing or
    // zero item quality falls back to that of the table.
    const quality = Number(row.sylx) === DEMON_KING_SYLX ? DEMON_KING_BACKGROUND : item.quality || row.quality;
    this.showPicture(view.m_icon_zb, row.getIconUrl_300());
    view.m_tcbg.url = cacheCDN.UI_Group_tips().markUrl(`kw${quality}.png`);
    view.m_zb_name.text = equipName(item, row);
    view.m_zb_pos_txt.text = BasicRule.equip_name(row.type);
    view.m_zb_qul_txt.text = row.getUbbQuanlitColor(item.quality);
    view.m_zb_limit_title.text = row.isCommonEquip() ? gettext('需求：') : gettext('品阶：');
    view.m_zb_limit_txt.text = requirement(row);
    view.m_zb_desc.m_des2.text = row.desc;
    // Without this, the description would open at the scroll position left by the previous item.
    view.m_zb_desc.scrollPane?.scrollTop();
  }

  /** The sections take the room that the exclusive-effect block and the buttons leave. */
  private showBody(item: TipItem, row: L_Item, reserved: number): void {
    const { m_zb_attList: list, m_chuanqi_group, m_chuanqi_bg, m_chuanqi_title, m_chuanqi_desc: pane } = this.view;
    const isExclusive =
      Math.max(item.quality ?? 0, row.quality) >= EXCLUSIVE_QUALITY || row.type in BasicRule.accessEquip;
    m_chuanqi_group.visible = isExclusive;
    m_chuanqi_title.text = (isExclusive && row.desc5) || gettext('【专属效果】');
    const textHeight = fillPane(pane, pane.m_des2, row.desc2, EXCLUSIVE.text);
    // A text 50 pixels high makes a block of 38 + 50 + 12 = 100; a longer one scrolls within 76,
    // so the block never exceeds 126.
    const block = isExclusive ? EXCLUSIVE.head + textHeight + EXCLUSIVE.foot : 0;

    this.sections.show(equipSections(item, row, this.mode));
    // With a room of 616, 86 reserved, a block of 126 and the list at 200, at most 616 - 86 - 126
    // - 200 = 204 pixels remain. Sections of 300 are cut to that and scroll, while sections of 150
    // keep their height and make usedHeight smaller.
    list.height = Math.min(this.sections.height, this.room - reserved - block - list.y);
    const top = list.y + list.height;
    this.view.m_more.y = top - this.view.m_more.height;
    this.showScrollHint();
    m_chuanqi_bg.y = top;
    m_chuanqi_bg.height = block;
    m_chuanqi_title.y = top + 8;
    pane.y = top + EXCLUSIVE.head;
    this.usedHeight = top + block + reserved;
  }

  private showScrollHint(): void {
    const list = this.view.m_zb_attList;
    // One line gap and one pixel are disregarded, so the hint goes out at the end of the list. For
    // sections of 300, a gap of 4 and a list of 204, it disappears from scroll position 91 on.
    this.view.m_more.visible = this.sections.height - list.lineGap - list.scrollPane!.posY > list.height + 1;
  }

  private toggleLock(touch: TouchInfo): void {
    touch.stopPropagation();
    if (!this.item) return;
    // The button has flipped itself, but only the server's answer counts.
    this.showLock(this.item);
    requestLockToggle(this.item, this.page);
  }

  private updateItem(_page: number, _state: number, _index: unknown, record: BagItem | undefined): void {
    if (!isSameRecord(record, this.item)) return;
    this.item = record;
    this.showLock(record);
  }

  private showLock(item: TipItem): void {
    this.view.m_btn_lock.selected = isLocked(item);
  }
}

function requirement(row: L_Item): string {
  if (!row.isCommonEquip()) return gettext('无限制');
  const value = row.getNeedlevelValue();
  // All wordings are built first and the type then picks one. Type 1 takes its number from jieshu,
  // types 2 and 3 from the level value; a type beyond the array yields undefined and ends as no
  // limit.
  const byKind = ['', gettext('{0}级', row.jieshu || 0), gettext('{0}转', value), gettext('{0}阶', value)];
  return byKind[row.getNeedlevelType()] || gettext('无限制');
}
