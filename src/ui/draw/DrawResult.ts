/*
 * Fills a result pop-up with the prizes of a draw and offers to repeat it. `SetData` stores the
 * callbacks with their `owner` and the count, fills the list, and prices the button from what the
 * subclass returns in `again`. Clicks later run those stored callbacks. Subclasses also map a
 * prize to its item and answer taps on it. Drawing again goes through `close`, so `onClose` runs
 * before `onAgain`.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ColorConst } from '@/core/text/ColorConst';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { Callback } from '@/engine/events';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIText, ViewClass } from '@/engine/ui';
import { BoundList } from '../widgets/BoundList';
import { PopUpWin } from '../windows/PopUpWin';
import { type PriceButton, showPrice } from './priceButton';

/** The children of `drawResult` in `content/ui/kit/draw`. */
type ResultView = UIComponent & {
  m_bg: UILoader;
  m_top: UILoader;
  m_rays: UILoader;
  m_band: UILoader;
  m_gains: UIList;
  m_btn_stop: UIObject;
  m_btn_again: PriceButton;
  m_btn_skip: UIButton;
};
type GainView = UIComponent & { m_item: UIComponent; m_name: UIText };

export interface DrawResultLook {
  window: ViewClass<ResultView>;
  gain: ViewClass<GainView>;
}

/** What the button for another draw shows. */
export interface Again {
  title: string;
  icon: string;
  cost: number;
  held: number;
}

/**
 * Lists what was drawn, and offers as many draws again. A board opens it with `open()` and `SetData`; its callbacks run on
 * the board.
 */
export abstract class DrawResult<Prize> extends PopUpWin<ResultView> {
  protected count = 0;
  private onSkip: Callback | null = null;
  private onAgain: Callback | null = null;
  private onClose: Callback | null = null;
  private owner: object | null = null;
  private readonly gains: BoundList<Prize, GainView>;

  constructor(look: DrawResultLook) {
    super(look.window);
    const { m_bg, m_top, m_rays, m_band, m_gains } = this._viewComp;
    m_bg.url = this.loadUI('common', 'bg.png');
    m_top.url = this.loadUI('common', 'shang3.png');
    m_rays.url = this.loadUI('common', 'mid1.png');
    m_band.url = this.loadUI('common', 'mid.png');
    this.gains = new BoundList<Prize, GainView>(m_gains, look.gain, this, { draw: this.drawGain, tap: this.showTip });
    this.closeBy(m_bg, this._viewComp.m_btn_stop);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_again, m_btn_skip } = this._viewComp;
    this.eL.addClick(m_btn_again, this.repeat);
    // Looks up `onSkip` and `owner` at the click, so a later `SetData` takes effect without new
    // listeners.
    this.eL.addClick(m_btn_skip, () => this.onSkip?.call(this.owner, m_btn_skip.selected));
  }

  SetData(
    prizes: readonly Prize[] | null,
    onSkip: Callback | null = null,
    onAgain: Callback | null = null,
    onClose: Callback | null = null,
    isSkip = false,
    count = 0,
    owner: object | null = null,
  ): void {
    this._viewComp.noteChange();
    // The keys must match the field names exactly, as the compiler doesn't check them here.
    // Callbacks left out become null, so none of an earlier draw stays behind.
    Object.assign(this, { onSkip, onAgain, onClose, owner, count });
    this._viewComp.m_btn_skip.selected = isSkip;
    // Null keeps the list as it is; an empty array is still passed on.
    if (prizes) this.gains.show(prizes);
    const { title, icon, cost, held } = this.again(count);
    // Holding exactly the cost is enough: 10 held for a cost of 10 is black, 9 is red.
    const color = held >= cost ? '#000000' : ColorConst.UBB_RED;
    // The leading "×" keeps the text from being empty, so `showPrice` shows the price row even for
    // a cost of 0.
    showPrice(this._viewComp.m_btn_again, { title, icon, cost: `×${ColorConst.addUBBColor(String(cost), color)}` });
  }

  /** Puts the board back first. */
  override close(): void {
    this.onClose?.call(this.owner);
    super.close();
  }

  /** The item and the count of a prize. */
  protected abstract itemOf(prize: Prize): { id: number; num: number };
  protected abstract again(count: number): Again;
  /** A tap on a prize. */
  protected abstract showTip(prize: Prize): void;

  /** Closes and draws as often again. */
  protected repeat(): void {
    this.close();
    this.drawAgain();
  }

  protected drawAgain(): void {
    this.onAgain?.call(this.owner, this.count);
  }

  private drawGain(prize: Prize, gain: GainView): void {
    const { id, num } = this.itemOf(prize);
    // An id without a row in the table ends in an empty name.
    const row = LocalConfig.getItemLInfo(id);
    ItemCells.SetNewCommonItem(gain.m_item, row, num);
    gain.m_name.text = row?.name ?? '';
  }
}
