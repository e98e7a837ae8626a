import type { TouchInfo } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';
import type { Scope } from '../windows/Scope';

/** Milliseconds after which a held minus or plus button jumps to its end of the range. */
const LONG_PRESS = 2000;

export type CountPickerView = Readonly<
  Record<'m_txt_num' | 'm_btn_minus' | 'm_btn_plus' | 'm_btn_min' | 'm_btn_max', UIObject>
>;

/** Picks a count from 1 to the size of a stack. Taps on its buttons do not reach the window. */
export class CountPicker {
  count = 1;
  private total = 0;

  constructor(
    private readonly view: CountPickerView,
    private readonly limit = Number.POSITIVE_INFINITY,
  ) {}

  private get most(): number {
    return Math.max(1, Math.min(this.total, this.limit));
  }

  /** Listens until the scope stops. */
  start(eL: Scope): void {
    const { m_btn_minus, m_btn_plus, m_btn_min, m_btn_max } = this.view;
    const toLeast = () => this.pick(1);
    const toMost = () => this.pick(this.most);
    const onTap = (button: UIObject, action: () => void) =>
      eL.addClick(button, (touch: TouchInfo) => {
        touch.stopPropagation();
        action();
      });
    onTap(m_btn_minus, () => this.pick(Math.max(1, this.count - 1)));
    onTap(m_btn_plus, () => this.pick(Math.min(this.most, this.count + 1)));
    onTap(m_btn_min, toLeast);
    onTap(m_btn_max, toMost);
    eL.addHold(m_btn_minus, LONG_PRESS, toLeast);
    eL.addHold(m_btn_plus, LONG_PRESS, toMost);
    toLeast();
  }

  /** Starts at 1, or at the whole stack, which may exceed the limit. */
  reset(total: number, wholeStack = false): void {
    this.total = total;
    this.pick(wholeStack ? Math.max(1, total) : 1);
  }

  private pick(count: number): void {
    this.count = count;
    this.view.m_txt_num.text = String(count);
  }
}
