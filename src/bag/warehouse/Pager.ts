/*
 * Turns button taps, a typed page number and swipes into page numbers for the `onTurn` callback.
 * It does not change `current` itself: the list selects a record on the new page and then calls
 * show with the resulting numbers.
 */
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { Scope } from '@/ui/windows';
import type { PageView } from './views';

/** A swipe lasts longer and reaches farther than this. */
const SWIPE = { ms: 120, pixels: 90 };

/** The page controls of the warehouse: buttons, an editable page number, and the swipe on the list. */
export class Pager {
  /** From 1; 0 while the list is empty. */
  current = 0;
  total = 0;
  /**
   * Set only between the beginning and the end of a touch.
   */
  private touched: { x: number; at: number } | null = null;

  constructor(
    private readonly view: PageView,
    private readonly onTurn: (page: number) => void,
  ) {}

  start(eL: Scope): void {
    const { m_pager: pager, m_list: list } = this.view;
    pager.visible = true;
    eL.addClick(pager.m_btn_first, () => this.turnTo(1));
    eL.addClick(pager.m_btn_previous, () => this.step(-1));
    eL.addClick(pager.m_btn_next, () => this.step(1));
    eL.addClick(pager.m_btn_last, () => this.turnTo(this.total));
    eL.addEvent(pager.m_page, Ev.FOCUS_OUT, this.pageChange, this);
    eL.addEvent(list, Ev.TOUCH_BEGIN, this.beginTouch, this);
    eL.addEvent(list, Ev.TOUCH_END, this.endTouch, this);
  }

  /**
   * Without arguments it writes the present numbers again, which removes invalid input from the
   * field.
   */
  show(current = this.current, total = this.total): void {
    const { m_page, m_total } = this.view.m_pager;
    this.current = current;
    this.total = total;
    m_page.text = String(current).padStart(2);
    m_total.text = `/${total}`;
  }

  private turnTo(page: number): void {
    // Of 7 pages, 99 leads to 7 and -3 to 1. With no pages the result is 0, because the upper
    // limit is applied last.
    this.onTurn(Math.min(Math.max(1, page), this.total));
  }

  private step(by: number): void {
    const page = this.current + by;
    // A step beyond either end is ignored instead of limited, so the selection on the first or
    // last page stays.
    if (page >= 1 && page <= this.total) this.onTurn(page);
  }

  private pageChange(): void {
    const typed = this.view.m_pager.m_page.text.trim();
    // Negative numbers pass and end up on page 1; empty or other text brings back the current
    // number.
    if (/^-?\d+$/.test(typed)) this.turnTo(Number(typed));
    else this.show();
  }

  private beginTouch({ stageX }: TouchInfo): void {
    this.touched = { x: stageX, at: clock.now };
  }

  private endTouch({ stageX }: TouchInfo): void {
    const { touched } = this;
    this.touched = null;
    if (!touched || clock.now - touched.at <= SWIPE.ms) return;
    // A finger moving left from x 400 to 280 covers 120 pixels and opens the next page; the same
    // way to the right opens the previous one.
    if (Math.abs(stageX - touched.x) > SWIPE.pixels) this.step(stageX > touched.x ? -1 : 1);
  }
}
