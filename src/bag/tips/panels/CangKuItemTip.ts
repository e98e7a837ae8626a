import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { CountPicker, itemRow, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { isExpired } from '../itemState';
import { FIRST, SECOND } from '../TipActions';
import { BUTTON_ROW, DetailPanel, FOOT, fillPane } from './DetailPanel';

const VIEW = view('Tips', 'tip_wupin_panel');
/** The rename card and the sex-change card. */
const USED_SINGLY = [210011, 210012];
const FRUIT_MODE = 0;
const SPRITE_MODE = 1;
const PANE_GAP = 8;
/** The greatest heights of the three descriptions. */
const PANES = { main: 84, effect: 52, source: 48 };

/** The most that the showcase grows by in a panel of fixed height, and the share of that which the icon takes. */
const MOST_GROWTH = 140;
const ICON_SHARE = 0.7;

export interface ItemControls {
  picker: boolean;
  first: boolean;
  second: boolean;
}

/** Which controls an item that has not expired offers. */
export function itemControls(row: L_Item, mode: number, inBag: boolean, hasSecondLabel: boolean): ItemControls {
  const isUsable = inBag && row.use === 0;
  const isSingle = USED_SINGLY.includes(Number(row.baseid)) || BasicRule.TYPE_ITEM_SYSTEM_USE.includes(row.type);
  const controls = { picker: isUsable && !isSingle, first: isUsable, second: false };
  if (BasicRule.isType_GEM(row.type)) return { ...controls, first: inBag, second: inBag && hasSecondLabel };
  // Some fruits are only eaten in a fight, whose window brings a button of its own.
  if (BasicRule.isType_Fruit(row.type)) return { ...controls, first: mode === FRUIT_MODE && (isUsable || !inBag) };
  if (BasicRule.isType_Sprite(row.type))
    return { ...controls, picker: mode === SPRITE_MODE, first: mode === SPRITE_MODE };
  return controls;
}

/** The detail panel of everything but equipment and buildings. */
export class CangKuItemTip extends DetailPanel<ShownBy<typeof VIEW>> {
  private readonly picker = new CountPicker(this.view.m_numShow, BasicRule.MAX_ITEM_BATCH_USE);
  /** Set by a host that doesn't shrink the panel: the showcase then takes the room that short texts leave. */
  keepsHeight = false;
  private growth = 0;

  override initEvent(): void {
    super.initEvent();
    const { eL, view, picker } = this;
    picker.start(eL);
    eL.addClick(view.m_btn1, () => this.finish((actions) => actions.run(FIRST, picker.count)));
    eL.addClick(view.m_btn2, () => this.actions.run(SECOND, picker.count));
  }

  override clickCloseHandler(): void {
    this.stopEvent();
  }

  override destroy(): void {
    super.destroy();
    this.view.m_icon.url = '';
  }

  protected fill(item: TipItem): void {
    const { view } = this;
    const row = itemRow(item.entry);
    const total = row ? Number(item.num ?? 0) : 0;
    view.m_name.text = row?.name ?? '';
    view.m_quality.text = row?.getUbbQuanlitColor(item.quality) ?? '';
    view.m_count.text = row ? StringUtil.getWanFont_Fixed(total) : '';
    view.m_tcbg.url = row ? cacheCDN.UI_Group_tips().markUrl(`kv${row.quality}.png`) : '';
    this.showPicture(view.m_icon, row?.getIconUrl_300() ?? '');
    this.picker.reset(total, (row?.hc ?? 0) > 0);
    this.growShowcase(0);
    this.usedHeight = this.showDescriptions(row) + this.showControls(item, row) + FOOT;
    if (this.keepsHeight) this.growShowcase(Math.max(0, Math.min(MOST_GROWTH, view.height - this.usedHeight)));
  }

  private growShowcase(growth: number): void {
    const { m_tcbg: ground, m_icon: icon, m_quality, m_count_title, m_count, m_pane1, m_pane2, m_pane3 } = this.view;
    const step = growth - this.growth;
    const iconStep = step * ICON_SHARE;
    this.growth = growth;
    ground.height += step;
    icon.setSize(icon.width + iconStep, icon.height + iconStep);
    icon.setXY(icon.x - iconStep / 2, icon.y + (step - iconStep) / 2);
    for (const below of [m_quality, m_count_title, m_count, m_pane1, m_pane2, m_pane3]) below.y += step;
  }

  /** Returns the lower edge of the last one. */
  private showDescriptions(row: L_Item | null): number {
    const { m_pane1: main, m_pane2: effect, m_pane3: source } = this.view;
    let y = main.y;
    for (const [pane, field, text, most] of [
      [main, main.m_des2, row?.desc, PANES.main],
      [effect, effect.m_des2, row?.desc2, PANES.effect],
      [source, source.m_des3, row?.desc3, PANES.source],
    ] as const) {
      pane.y = y;
      pane.visible = Boolean(text);
      if (fillPane(pane, field, text ?? '', most)) y += pane.height + PANE_GAP;
    }
    return y;
  }

  /** Returns the height that they take. */
  private showControls(item: TipItem, row: L_Item | null): number {
    const { m_btn1, m_btn2, m_numShow } = this.view;
    const { actions } = this;
    const offered = row && itemControls(row, this.mode, this.page >= 0, actions.labels[SECOND] !== '');
    // Some modes offer a button for items in reward lists too, whose openers give it nothing to do.
    const controls = this.page >= 0 || actions.has(FIRST) ? offered : null;
    const expired = isExpired(item);
    actions.setTitles(m_btn1, m_btn2);
    m_numShow.visible = !expired && Boolean(controls?.picker);
    m_btn1.visible = !expired && Boolean(controls?.first);
    m_btn2.visible = expired || Boolean(controls?.second);
    const hasButtons = this.arrangeButtons(m_btn1, m_btn2);
    if (m_numShow.visible) return BUTTON_ROW + m_numShow.height;
    return hasButtons ? BUTTON_ROW : 0;
  }
}
