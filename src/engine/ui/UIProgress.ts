/*
 * Turns a value within a range into a fraction and shows that fraction on a child bar and as a
 * title. The setters of value, minimum and maximum, and a change of size, all end in `show()`,
 * which works everything out afresh from the stored numbers. `constructed` has to measure the bar
 * as authored before the first drawing, because `show()` then overwrites its size and position.
 * Subclasses build on `part`, `full`, `barStart` and `show()`.
 */
import { Tween } from '../Tween';
import type { ComponentDef, NodeDef } from './schema';
import { UIComponent } from './UIComponent';
import { UIImage } from './UIImage';
import { UILoader } from './UILoader';
import type { UIObject } from './UIObject';
import type { UIPackage } from './UIPackage';

/** A progress bar: its child `bar` (or `bar_v`) is sized or filled to the value, its child `title` tells it. */
export class UIProgress extends UIComponent {
  protected bar: UIObject | null = null;
  protected upright = false;
  private low = 0;
  private high = 100;
  private current = 0;
  private titleMode: NonNullable<NonNullable<ComponentDef['progress']>['title']> = 'percent';
  private backward = false;
  /** Where the full bar begins, and how much smaller than the component it is. */
  private start = 0;
  /**
   * Stays fixed when the component is resized: 200 wide with a bar of 180 gives 20, so at a width
   * of 300 the full bar is 280.
   */
  private less = 0;

  get value(): number {
    return this.current;
  }

  set value(value: number) {
    // Anything that isn't a number becomes 0. The value isn't held within the range here; only
    // `part` limits it, so a title that tells the value can exceed the maximum.
    this.current = Number(value) || 0;
    this.show();
  }

  get min(): number {
    return this.low;
  }

  set min(value: number) {
    this.low = Number(value) || 0;
    this.show();
  }

  get max(): number {
    return this.high;
  }

  set max(value: number) {
    this.high = Number(value) || 0;
    this.show();
  }

  /** Runs to the value in that many milliseconds. */
  tweenValue(value: number, ms: number): void {
    if (!this.disposed) Tween.get(this, { override: true }).to({ value }, ms);
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    super.setupNode(node, owner);
    if (node.max !== undefined) this.max = node.max;
    if (node.value !== undefined) this.value = node.value;
  }

  /** 0..1 of the way from the least to the greatest value. */
  protected get part(): number {
    const range = this.high - this.low;
    // With 20 to 120 and a value of 45 this is 0.25. An empty or inverted range gives 0 instead of
    // a division by zero.
    return range > 0 ? Math.max(0, Math.min(1, (this.current - this.low) / range)) : 0;
  }

  /** Length of the full bar. */
  protected get full(): number {
    return (this.upright ? this.height : this.width) - this.less;
  }

  protected get barStart(): number {
    return this.start;
  }

  protected override constructed(def: ComponentDef): void {
    super.constructed(def);
    const across = this.getChild('bar');
    this.bar = across ?? this.getChild('bar_v');
    // When both children exist, `bar` wins and the component lies flat.
    this.upright = !across && this.bar !== null;
    if (this.bar) {
      this.start = this.upright ? this.bar.y : this.bar.x;
      this.less = this.upright ? this.height - this.bar.height : this.width - this.bar.width;
    }
    const { value, max, title, reverse } = def.progress ?? {};
    this.titleMode = title ?? this.titleMode;
    this.backward = reverse ?? false;
    // Written to the fields, not through the setters, so that one `show()` at the end draws the
    // complete state.
    this.high = max ?? this.high;
    this.current = value ?? this.current;
    this.show();
  }

  protected override sizeChanged(formerWidth: number, formerHeight: number): void {
    super.sizeChanged(formerWidth, formerHeight);
    this.show();
  }

  protected titleFor(value: number): string {
    const whole = Math.round(value * 100) / 100;
    // Rounded down, so 199 of 200 still reads 99%.
    if (this.titleMode === 'percent') return `${Math.floor(this.part * 100)}%`;
    return this.titleMode === 'value' ? String(whole) : `${whole}/${this.high}`;
  }

  protected show(): void {
    if (this.disposed) return;
    if (this.titleMode !== 'none') this.text = this.titleFor(this.current);
    const { bar, part, full } = this;
    if (!bar) return;
    // A picture with a fill method keeps its size and place; only the filled share changes, and
    // `reverse` has no effect on it.
    if ((bar instanceof UIImage || bar instanceof UILoader) && bar.fillMethod !== 'none') {
      bar.fillAmount = part;
      return;
    }
    // With `full` 280 and `part` 0.25 the bar is 70 long. If it grows from the far end it is also
    // moved by the remaining 210; upright and reversed cancel each other out, and it stays at
    // `start`.
    const length = full * part;
    // An upright bar grows upward.
    const away = this.upright !== this.backward ? full - length : 0;
    if (this.upright) {
      bar.height = length;
      bar.y = this.start + away;
    } else {
      bar.width = length;
      bar.x = this.start + away;
    }
  }
}
