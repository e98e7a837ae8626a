import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { type Provided, provide } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import { type UIComponent, view } from '@/engine/ui';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '../widgets/fillCell';
import type { ShownBy } from '../windows/createView';
import { PopUpWin } from '../windows/PopUpWin';

const VIEW = view('common', '7hechengzhuangtai');

/** What the dialog lets the player do a number of times. */
export interface Deal {
  title: string;
  item: number;
  /** Items received each time. */
  num: number;
  isExchange: boolean;
  /** How often the player can pay; infinite when it costs nothing. */
  affordable: number;
  /** 0 without a limit. */
  remaining: number;
  remainingText: string;
  question(times: number): string;
  /** What shows in place of the item, whose tip a tap opens only when `item` is above 0. */
  look?: { name: string; desc: string; fill(cell: UIComponent, times: number): void };
  /** False when nothing was sent: the dialog then stays. */
  send(times: number): unknown;
}

/** How often the player can pay that cost. */
export const timesPayable = (held: number, cost: number): number =>
  cost > 0 ? Math.floor(Math.max(0, held) / cost) : Number.POSITIVE_INFINITY;

/** The slider's maximum. */
export function mostTimes({ affordable, remaining }: Pick<Deal, 'affordable' | 'remaining'>): number {
  if (remaining > 0) return affordable > 0 ? Math.min(affordable, remaining) : remaining;
  return Number.isFinite(affordable) ? affordable || 1 : 1;
}

/** Asks how many times a good is bought or exchanged, in any shop. */
export class DealDialog extends PopUpWin<ShownBy<typeof VIEW>> {
  private deal: Deal | null = null;
  private most = 1;
  private times = 1;

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this._viewComp.m_slider.wholeNumbers = true;
    this.closeBy(this._viewComp.m_btn_close, this._viewComp.m_mask);
  }

  setDeal(deal: Deal | null): void {
    this.deal = deal;
    if (!deal) return;
    const { m_title, m_name, m_desc, m_remaining, m_exchangeMark, m_slider, m_max, m_btn_ok } = this._viewComp;
    const item = LocalConfig.getItemLInfo(deal.item);
    const canPay = deal.affordable > 0;
    this.most = mostTimes(deal);
    m_title.text = deal.title;
    m_name.text = deal.look?.name ?? item?.name ?? '';
    m_desc.text = deal.look?.desc ?? item?.desc ?? '';
    m_remaining.text = deal.remaining > 0 ? deal.remainingText : '';
    m_exchangeMark.visible = deal.isExchange;
    m_slider.min = this.most > 1 ? 1 : 0;
    m_slider.max = this.most;
    m_max.text = String(this.most);
    m_btn_ok.text = canPay ? deal.title : gettext('货币不足');
    m_btn_ok.enabled = canPay;
    m_btn_ok.grayed = !canPay;
    this.choose(1);
  }

  /** An open dialog shows the same deal as it stands now, with the player's choice as far as it can stay; null closes it. */
  renew(deal: Deal | null): void {
    if (!this.isShowing) return;
    if (!deal) {
      this.close();
      return;
    }
    const { times } = this;
    this.setDeal(deal);
    this.choose(times);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_slider, m_btn_plus, m_btn_minus, m_btn_ok, m_item } = this._viewComp;
    this.eL.addEvent(m_slider, Ev.CHANGE, () => this.choose(Math.floor(m_slider.value)));
    this.eL.addClick(m_btn_plus, () => this.choose(this.times + 1));
    this.eL.addClick(m_btn_minus, () => this.choose(this.times - 1));
    this.eL.addClick(m_btn_ok, this.confirm);
    this.eL.addClick(m_item, this.showItemTip);
  }

  private choose(wanted: number): void {
    const { deal, most, _viewComp: panel } = this;
    if (!deal) return;
    const times = Math.min(most, Math.max(1, wanted));
    const isLocked = deal.affordable === 0 || most === 1;
    this.times = panel.m_slider.value = times;
    panel.m_question.text = deal.question(times);
    panel.m_count.text = gettext('兑换数量[color=#3047ad]{0}[/color]', times);
    if (deal.look) deal.look.fill(panel.m_item, times);
    else fillCell(panel.m_item, deal.item, { text: times * deal.num });
    panel.m_atMax.visible = isLocked || times === most;
    panel.m_atMin.visible = isLocked;
    panel.m_btn_plus.visible = !panel.m_atMax.visible;
    panel.m_btn_minus.visible = panel.m_range.visible = !isLocked;
    panel.m_slider.enabled = panel.m_slider.draggable = !isLocked;
  }

  private confirm(): void {
    if (this.deal?.send(this.times) !== false) this.close();
  }

  private showItemTip(): void {
    if (this.deal?.item) explain({ entry: this.deal.item, num: this.times * this.deal.num });
  }
}

const classes = provide({ DealDialog });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
