import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { TouchInfo } from '@/engine/stage';
import { type UIComponent, type UIObject, type ViewClass, view } from '@/engine/ui';
import { green, itemRow, type TipItem, TipMode } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import type { BagItem } from '../../BagItem';
import { isLocked, isSameRecord, playItemEffect, requestLockToggle, showTradable } from '../itemState';
import { type ButtonIndex, FIRST, SECOND, TipActions, type TipArguments } from '../TipActions';
import { ViewTip } from '../ViewTip';

const FRAME = view('Tips', 'family_frame');
const WORLD_CHANNEL = 2;
const PADDING = 24;
const BLOCK_GAP = 5;
/** The board's ornaments need this much room. */
const LEAST_BOARD = 160;

/** The frame on the left, and the board on which the member's blocks lie. */
export type FamilyView = UIComponent & { m_frame: ShownBy<typeof FRAME>; m_bg: UIObject };

/** What differs between the members in the frame. */
export interface Member {
  /** Lock and chat link show only in the action mode, and the link ends with a separator. */
  sectioned?: boolean;
  itemEffect?: boolean;
}

/** The texts of the header; those left out stay empty. */
export interface Header {
  title: string;
  score: string;
  quality?: string;
  requirement?: string;
  grade?: string;
}

/** The frame of the tips of special equipment: header, lock, chat link and two buttons. Any tap closes it. */
export abstract class FamilyTip<V extends FamilyView> extends ViewTip<V> {
  protected item: TipItem | null = null;
  private page = -1;
  private actions = new TipActions();

  constructor(
    viewClass: ViewClass<V>,
    private readonly member: Member,
  ) {
    super(viewClass);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const frame = this.view.m_frame;
    eL.addClick(frame.m_btn1, (touch: TouchInfo) => this.act(touch, FIRST));
    eL.addClick(frame.m_btn2, (touch: TouchInfo) => this.act(touch, SECOND));
    eL.addClick(frame.m_btn_lock, this.toggleLock);
    eL.addClick(frame.m_btn_show, this.postLink);
    eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
    this.closeOnAnyTap();
  }

  override stopEvent(): void {
    super.stopEvent();
    this.clear();
  }

  override showMessage(...[mode, item, page, ...buttons]: TipArguments): void {
    const frame = this.view.m_frame;
    this.item = item;
    this.page = page;
    this.actions = new TipActions(...buttons);
    this.actions.setTitles(frame.m_btn1, frame.m_btn2);
    frame.m_btn1.visible = frame.m_btn2.visible = page >= 0;
    frame.m_show_group.visible = page >= 0 && (!this.member.sectioned || mode === TipMode.ACTION);
    showTradable(frame.m_jiaoyi, item);
    const row = itemRow(item.entry);
    if (row) {
      this.showBlocks(item, row);
      this.showHeader(item, row);
    }
    this.showLock(item);
  }

  clear(): void {
    this.item = null;
    this.actions = new TipActions();
  }

  updateItem(_page: number, _state: number, _index: unknown, record: BagItem | undefined): void {
    if (!isSameRecord(record, this.item)) return;
    this.item = record;
    this.showLock(record);
  }

  protected abstract header(item: TipItem, row: L_Item): Header;

  protected abstract showBlocks(item: TipItem, row: L_Item): void;

  /** The element that the item cell shows. */
  protected get elementMark(): number | string {
    return 0;
  }

  protected showDescription(text: string): void {
    this.view.m_frame.m_desc.m_des2.text = text;
  }

  /** Lays the visible blocks one below the other and fits the board around them. */
  protected stack(...blocks: UIObject[]): void {
    const board = this.view.m_bg;
    let y = board.y + PADDING;
    for (const block of blocks.filter(({ visible }) => visible)) {
      block.y = y;
      y += block.height + BLOCK_GAP;
    }
    board.height = Math.max(LEAST_BOARD, y - BLOCK_GAP + PADDING - board.y);
  }

  private showHeader(item: TipItem, row: L_Item): void {
    const frame = this.view.m_frame;
    const { title, score, quality = '', requirement = '', grade = '' } = this.header(item, row);
    frame.m_txt_name.text = title;
    frame.m_txt_score.text = score;
    frame.m_txt_part.text = GConst.getEquipPart(row.type);
    frame.m_txt_quality.text = quality;
    frame.m_txt_need.text = requirement;
    frame.m_txt_grade.text = grade && gettext('品阶：{0}', [grade]);
    OtherUtil.SetCommonItem(frame.m_icon, row, '', item.quality, item.l, true, this.elementMark);
    // The name stands above the cell already.
    frame.m_icon.m_n2.text = '';
    this.showDescription(row.desc);
    if (this.member.itemEffect) playItemEffect(this.eL, frame.m_tip_eff, row);
  }

  private showLock(item: TipItem): void {
    const frame = this.view.m_frame;
    const locked = isLocked(item);
    frame.m_btn_lock.selected = frame.m_txt_unlock.visible = locked;
    frame.m_txt_lock.visible = !locked;
    OtherUtil.changeCommonItemLock(frame.m_icon, Number(locked));
  }

  private act(touch: TouchInfo, button: ButtonIndex): void {
    const { actions } = this;
    this.closeThen(touch, () => actions.run(button));
  }

  private toggleLock(touch: TouchInfo): void {
    touch.stopPropagation();
    if (!this.item) return;
    // The button has flipped itself, but only the server's answer counts.
    this.showLock(this.item);
    requestLockToggle(this.item, this.page);
  }

  private postLink(): void {
    const row = this.item && itemRow(this.item.entry);
    if (!row) return;
    const { entry, quality: own, t1 = 0, t2 = 0 } = this.item!;
    const quality = own || row.quality;
    const values = [entry, quality, t1, t2].join('|') + (this.member.sectioned ? '|' : '');
    const link = `[color=${LocalConfig.mQualityHTMLColor[quality]}] <a href='event:showTip|${values}'>[${row.name}]</a>[/color]`;
    GameService.myDetail.sendPublicChat(WORLD_CHANNEL, '', link, false);
  }
}

/** The grade of regular equipment; empty for other types. */
export const gradeText = ({ type, jieshu }: L_Item): string =>
  type >= BasicRule.item_equip_weapon && type <= BasicRule.item_equip_Belt ? green(gettext('{0}阶', jieshu)) : '';

/** Empty for a row without a requirement. */
export function requirementText(row: L_Item): string {
  const value = row.getNeedlevelValue();
  const byKind = ['', gettext('{0}级', value), gettext('{0}转', value), gettext('常规装备累计{0}阶', value)];
  return byKind[row.getNeedlevelType()] ?? '';
}
