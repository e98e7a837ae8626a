/*
 * Lets the player pick an experience item and a count, and previews the levels they would bring.
 * The slider itself stores the count. `show` takes the learner, draws the gauge and the list, and
 * lets `startCount` set the slider's range. Slides, taps on the buttons and holds change the count
 * through `setCount`, which redraws the number, the plus button and the prediction. `order` checks
 * the choice and returns it for the caller to send.
 */
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import type { UIComponent, UIList, UIObject, UIProgress, UISlider } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';
import { fillCell } from '../widgets/fillCell';
import { playUISound } from '../widgets/uiSound';
import { ScreenPart } from '../windows/ScreenPart';
import { itemsToCap, type Learner, predict, TOP_LEVEL } from './feedingRules';
import { FIRST_REPEAT, HoldRepeat } from './HoldRepeat';

const SELECTION_EFFECT = 7115;
/** From this stock on a hold counts in tens instead of jumping to the end. */
const LARGE_STOCK = 100;
const LARGE_STEP = 10;

/** The children that `feedChooser` of the content lays out. */
export interface ChooserView {
  m_goodlist: UIList;
  /** The frame around the selected item. */
  m_jingyan: UIComponent;
  m_n42: UISlider;
  m_btn_add: UIObject;
  m_btn_jian: UIObject;
  /** Dimmed placeholders of plus and minus. */
  m_n49: UIObject;
  m_n48: UIObject;
  m_txt_count: UIObject;
}

/** The children that `expGauge` of the content lays out. */
export interface GaugeView {
  m_n5: UIProgress;
  /** The bar of the prediction, behind `m_n5`. */
  m_n45: UIProgress;
  m_n35: UIObject;
  m_txt_add_exp: UIObject;
  m_txt_add_level: UIObject;
}

export interface FeedOptions {
  /** The experience items, and what one of each is worth. */
  items: readonly { goodsid: number; exp: number }[];
  effectKey: string;
  /** Tips at level 50 and at a lower cap. */
  atTop: string;
  atCap: string;
  /** Levels past the cap that a prediction must reach before the count stops rising: 1 for characters, 0 for pets. */
  overshoot: number;
}

/** The choice of an experience item and a count, with the levels that they will bring. */
export class FeedPicker extends ScreenPart {
  /**
   * Stands in until the first `show`; with level and cap both 0, `canFeed` is false.
   */
  private learner: Learner = { level: 0, exp: 0, cap: 0, curve: [] };
  private selected = 0;
  private isPredicting = true;
  private readonly holds: readonly HoldRepeat[];

  constructor(
    private readonly chooser: ChooserView,
    private readonly gauge: GaugeView,
    private readonly options: FeedOptions,
  ) {
    super();
    chooser.m_goodlist.setRenderer(this.drawItem, this);
    chooser.m_n42.wholeNumbers = true;
    const hold = (button: UIObject, direction: 1 | -1) =>
      new HoldRepeat(button, {
        step: () => this.step(direction),
        repeat: (tick) => this.repeat(direction, tick),
        // At the top level no ticks start, but a tap still reaches `step`, which can show its tip.
        canHold: () => this.learner.level < TOP_LEVEL,
      });
    this.holds = [hold(chooser.m_btn_add, 1), hold(chooser.m_btn_jian, -1)];
  }

  override initEvent(): void {
    super.initEvent();
    const { m_goodlist: list, m_n42: slider, m_jingyan: frame } = this.chooser;
    this.eL.addEvent(list, Ev.CLICK_ITEM, this.tapItem);
    this.eL.addEvent(slider, Ev.CHANGE, this.slide);
    this.eL.loopEffect(frame, SELECTION_EFFECT, -10, -10, this.options.effectKey, 1000, 10_000);
    // The holds are screen parts with listeners of their own, so they have to be started and
    // stopped along with this one.
    for (const hold of this.holds) hold.initEvent();
  }

  override stopEvent(): void {
    for (const hold of this.holds) hold.stopEvent();
    super.stopEvent();
  }

  /** For a new opening; `show` draws it. */
  selectFirst(): void {
    this.selected = 0;
  }

  /** Draws the experience and the stock, and starts the count anew. */
  show(learner: Learner, isPredicting = true): void {
    this.learner = learner;
    this.isPredicting = isPredicting;
    const { level, exp, curve } = learner;
    // A level without a row in the curve takes its own experience as the need, which draws a full
    // bar.
    const need = curve.find((row) => row.level === level)?.exp ?? exp;
    const { m_n5: bar, m_n35: text } = this.gauge;
    bar.max = need;
    bar.value = level < TOP_LEVEL ? exp : need;
    text.text = level < TOP_LEVEL ? `${exp}/${need}` : 'MAX';
    this.chooser.m_goodlist.numItems = this.options.items.length;
    this.startCount();
  }

  /** What to send; null after a tip that tells why nothing can be fed. */
  order(): { entry: number; num: number } | null {
    const { level, cap } = this.learner;
    const { item, count } = this;
    // The first refusal that applies gives the tip, so the order matters: at level 50 with a cap
    // of 50 both level checks apply, and `atTop` wins. NaN needs its own row because `NaN < 1` is
    // false.
    const refusals: readonly [boolean, string][] = [
      [level >= TOP_LEVEL, this.options.atTop],
      [level >= cap, this.options.atCap],
      [!item || item.goodsid < 1, gettext('请先选择物品')],
      [count < 1, gettext('请先选择数量')],
      [Number.isNaN(count), gettext('数量异常')],
    ];
    const refusal = refusals.find(([applies]) => applies);
    if (refusal) SystemAlert.showTip(refusal[1]);
    // The count is trimmed to what the cap can use: 30 chosen where 12 reach the cap sends 12.
    return refusal || !item ? null : { entry: item.goodsid, num: Math.min(count, this.maxConsume) };
  }

  private get item(): FeedOptions['items'][number] | undefined {
    return this.options.items[this.selected];
  }

  private get stock(): number {
    return this.item ? GameService.bag.getItemcountByBaseid(this.item.goodsid) : 0;
  }

  private get count(): number {
    return Math.round(this.chooser.m_n42.value);
  }

  private get gained(): number {
    return this.count * (this.item?.exp ?? 0);
  }

  private get maxConsume(): number {
    // At least 1, even when nothing is missing. With 250 experience missing and items worth 100 it
    // is 3.
    return itemsToCap(this.learner, this.item?.exp ?? 0);
  }

  private get canFeed(): boolean {
    return this.stock > 0 && this.learner.level < this.learner.cap;
  }

  private get isPastCap(): boolean {
    // With a cap of 20, an overshoot of 1 needs a predicted level of 21, while 0 is content with
    // 20.
    return predict(this.learner, this.gained).level - this.options.overshoot >= this.learner.cap;
  }

  private drawItem(index: number, cell: UIComponent): void {
    const { goodsid } = this.options.items[index]!;
    const held = GameService.bag.getItemcountByBaseid(goodsid);
    fillCell(cell, goodsid, { text: String(held) });
    cell.grayed = held === 0;
  }

  private tapItem(cell: UIObject): void {
    // A hold that is still running would go on counting for the newly selected item.
    for (const hold of this.holds) hold.cancel();
    playUISound('CLICK_GOODS_EFFECT');
    this.selected = this.chooser.m_goodlist.indexOfView(cell);
    this.show(this.learner, this.isPredicting);
  }

  private startCount(): void {
    const { m_goodlist: list, m_jingyan: frame, m_n42: slider, m_btn_add, m_btn_jian, m_n48 } = this.chooser;
    const { canFeed } = this;
    // Takes the items to lie in one row, each as wide as the frame: for index 2, width 80 and gap
    // 10, the frame moves 180 to the right.
    frame.setXY(list.x + this.selected * (frame.width + list.columnGap), list.y);
    // Plus is only enabled or disabled here; `setCount` decides whether it is visible.
    slider.draggable = slider.enabled = m_btn_add.enabled = m_btn_jian.visible = canFeed;
    m_n48.visible = !canFeed;
    // The smaller of need and stock, so 12 needed and 5 held give 5. The maximum stays at 1 even
    // without stock, while the count is then 0.
    slider.max = Math.max(1, Math.min(this.maxConsume, this.stock));
    this.setCount(canFeed ? 1 : 0);
  }

  private slide(): void {
    for (const hold of this.holds) hold.cancel();
    this.setCount(this.count);
  }

  private setCount(count: number): void {
    const { m_n42: slider, m_txt_count, m_btn_add: plus, m_n49: plusPlaceholder } = this.chooser;
    const { m_n45: bar, m_txt_add_exp, m_txt_add_level } = this.gauge;
    const { level, cap } = this.learner;
    // Has to come before the prediction: `gained` reads the count back from the slider.
    slider.value = count;
    m_txt_count.text = String(count);
    plus.visible = this.stock > 0 && count < this.maxConsume && level < TOP_LEVEL;
    plusPlaceholder.visible = !plus.visible;

    const gained = this.isPredicting ? this.gained : 0;
    const reached = predict(this.learner, gained);
    // Levels past the cap aren't promised: from level 18 with a cap of 20, a prediction of 21
    // shows +2.
    const levels = gained > 0 ? Math.min(reached.level, cap) - level : 0;
    m_txt_add_exp.text = `+${gained}`;
    m_txt_add_exp.visible = gained > 0;
    m_txt_add_level.text = `+${levels}`;
    m_txt_add_level.visible = levels > 0;
    // A gained level fills the whole bar. Otherwise it shows the share within the level: 40 of 100
    // plus 30 gained gives 0.7 of the maximum.
    bar.value = gained > 0 ? bar.max * (levels > 0 ? 1 : reached.share) : 0;
  }

  private step(direction: 1 | -1): void {
    const next = this.count + direction;
    // Steps below zero or beyond the stock are dropped without a tip.
    if (this.stock === 0 || next < 0 || (direction > 0 && next > this.stock)) return;
    if (direction > 0 && (next > this.maxConsume || this.learner.level >= TOP_LEVEL)) {
      SystemAlert.showTip(this.options.atTop);
    } else if (direction > 0 && this.isPastCap) SystemAlert.showTip(this.options.atCap);
    else this.setCount(next);
  }

  private repeat(direction: 1 | -1, tick: number): boolean {
    const { stock, count } = this;
    // Checked on every repeating tick, before the count rises further, so the hold ends with one
    // tip.
    if (direction > 0 && this.isPastCap) {
      SystemAlert.showTip(this.learner.cap >= TOP_LEVEL ? this.options.atTop : this.options.atCap);
      return false;
    }
    if (stock < LARGE_STOCK) {
      // After the jump below, the next tick ends the hold here once the count has reached the
      // stock, or 0 for minus.
      if (direction > 0 ? count >= stock : count <= 0) return false;
      this.setCount(direction > 0 ? this.chooser.m_n42.max : 0);
    } else if (tick % FIRST_REPEAT === 0) {
      // Ticks come every 100 ms, so this runs once a second. Plus goes from 1 to 11 and then 21;
      // minus from 7 stops at 0.
      this.setCount(Math.max(0, Math.min(stock, count + direction * LARGE_STEP)));
    }
    // Ticks between two steps of ten also return true, or the hold would end before the next one.
    return true;
  }
}
