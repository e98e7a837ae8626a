/*
 * Puts a question with two texts and an item cell. showMessage3 fills the texts and passes the key
 * to showItem, which turns it into an item and an amount, draws the cell and keeps the pair for
 * showTip. A confirmed tick is recorded only in DefConst.ALERT_LIST; no setting is sent for it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { Callback } from '@/engine/events';
import { res } from '@/engine/res';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '../windows/createView';
import { Question, setTitles } from './Question';

const VIEW = view('common', 'Alert_wupin1');
/** Items that are asked about by themselves; other keys are those of boss tickets. */
const ITEMS = [196306, 330057];
const REMEMBERED = [0, 2, 3];
const SCRIPT = 3050;

/** A question about an item. A tap beside its buttons closes it without an answer. */
export class AlertWupin extends Question<ShownBy<typeof VIEW>> {
  /**
   * What the cell shows, replaced with each question; null when no item row was found, and a tap
   * on the cell then opens no tip.
   */
  private item: { entry: number; num: number } | null = null;

  constructor() {
    super(VIEW, false);
  }

  showMessage3(
    kind: number,
    key: number,
    text: string,
    second = '',
    firstTitle = '',
    secondTitle = '',
    onConfirm: Callback | null = null,
    onCancel: Callback | null = null,
    params: readonly unknown[] | null = null,
    target: object | null = null,
  ): void {
    const { m_txt_desc1, m_txt_desc2, m_notice_hide: option, m_n17: box, m_btn1, m_btn2 } = this.view;
    this.take(kind, onConfirm, onCancel, params, target);
    m_txt_desc1.text = text;
    m_txt_desc2.text = second;
    // Just these kinds offer the checkbox.
    option.visible = REMEMBERED.includes(kind);
    box.selected = false;
    setTitles([m_btn1, m_btn2], [firstTitle, secondTitle]);
    this.showItem(Number(key));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_btn1, this.confirm);
    eL.addClick(view.m_btn2, this.cancel);
    // Otherwise the tap would rise to the window, whose own handler closes it before the player
    // can answer.
    eL.addClick(view.m_n17, (touch: TouchInfo) => touch.stopPropagation());
    eL.addClick(view.m_n21, this.showTip);
    eL.addClick(this, this.close);
    view.m_bg.url = UrlManager.getMView_Skin('common', 'tips3.png');
    GameService.myDetail.reqScript(SCRIPT, 0);
  }

  override stopEvent(): void {
    super.stopEvent();
    // Releases the image that initEvent assigned; the next initEvent assigns it again.
    res.destroyRes(this.view.m_bg.url);
  }

  protected override confirm(touch?: TouchInfo): void {
    const kind = this._alertType;
    // The flag is set before the base class handles the answer, and only for a kind that already
    // has a key in the list.
    if (this._callBack1 && this.view.m_n17.selected && kind in DefConst.ALERT_LIST) DefConst.ALERT_LIST[kind] = true;
    super.confirm(touch);
  }

  private showItem(key: number): void {
    const cell = this.view.m_n21;
    cell.visible = key > 0;
    // Key 196306 gives entry 196306 and amount 1. For another key, items of "5001;3" would give
    // entry 5001 and amount 3. Missing items become an empty string, which splits into one 0: no
    // entry and no amount.
    const [entry, num] = ITEMS.includes(key)
      ? [key, 1]
      : String(LocalConfig.mCopy.getBossGmcsInfo(key)?.items ?? '')
          .split(';')
          .map(Number);
    const row = entry ? LocalConfig.getItemLInfo(entry) : null;
    this.item = row && { entry: entry!, num: num! };
    // Also drawn without a row, so that the cell doesn't keep the previous question's item.
    OtherUtil.SetTyItem(cell, row, num ?? '');
  }

  private showTip(): void {
    if (this.item) explain(this.item);
  }
}

const classes = provide({ AlertWupin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
