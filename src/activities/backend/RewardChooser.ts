/*
 * A pop-up that lets the player pick one item for a slot and gives it to whoever opened it.
 * setData brings the current choice, the slot and the callback, and fills the list. Taps change
 * only the local choice; the callback runs when the player confirms, so closing the window any
 * other way leaves the slot as it was.
 */
import { type Provided, provide } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { type Callback, Ev } from '@/engine/events';
import type { UIComponent } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { LongPress } from '@/ui/widgets/LongPress';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { BgActivityCom } from './BgActivityCom';
import { choicesIn } from './packChoices';

const VIEW = view('huodong_new', 'libao3');
const CHOICE = view('huodong_new', 'choice');
type Choice = ShownBy<typeof CHOICE>;

const LONG = 500;

/** Chooses what a slot of a daily pack holds. A long press explains the item, too. */
export class BgActivity_TabSub_12_1 extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * The item's id, with 0 for no choice.
   */
  private chosen = 0;
  /**
   * Does nothing until setData puts the real callback in its place.
   */
  private confirm: (item: number) => void = () => {};
  private readonly press = new LongPress('pack_choice', LONG);
  private readonly choices = new BoundList<string, Choice>(this._viewComp.m_choices, CHOICE, this, {
    draw: this.drawChoice,
    tap: this.toggle,
  });

  constructor() {
    super(VIEW);
    this._viewComp.m_panel.url = cacheCDN.common().markUrl('bg_ty.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    for (const closer of [view.m_btn_close, view.m_mask]) eL.addClick(closer, this.close);
    eL.addClick(view.m_btn_ok, this.finish);
    eL.addEvent(view.m_choices, Ev.TOUCH_BEGIN, () => this.press.begin());
    // Moving the finger ends the press, so scrolling through the list isn't taken for a long
    // press.
    eL.addEvent(view.m_choices, Ev.TOUCH_MOVE, () => this.press.end());
    eL.atStop(() => this.press.end());
  }

  override close(): void {
    BgActivityCom.I.close_bgActivity_TabSub_12_1();
  }

  /** `callback` gets `params`, the number of the pack and of the slot, and then the item. */
  setData(
    chosen: number,
    slot: number,
    callback: Callback | null = null,
    params: unknown[] = [],
    owner: object | null = null,
  ) {
    this.chosen = chosen;
    // Item 2001 for slot 1 of pack 7 ends as callback(7, 1, 2001). Only the first two params are
    // passed, which keeps the item in third place.
    this.confirm = (item) => callback?.call(owner, ...params.slice(0, 2), item);
    this.showChosen();
    this.choices.show(choicesIn(slot));
  }

  private showChosen(): void {
    this._viewComp.m_line.text = gettext(
      this.chosen ? '{0}:[color=#FF0000]1[/color]/1' : '{0}:[color=#00FF00]0[/color]/1',
      gettext('已选'),
    );
  }

  private drawChoice(entry: string, cell: Choice): void {
    const [item = 0, num = 0] = entry.split(';').map(Number);
    projUtils.kvl_commonItem(cell.m_item as UIComponent, item, num);
    cell.m_mark.url = cacheCDN.common().markUrl('s5.png');
    cell.m_mark.visible = item === this.chosen;
  }

  private toggle(entry: string): void {
    const [item = 0, num = 0] = entry.split(';').map(Number);
    // The flag is read before end() is called, so that ending the press can't change the answer.
    const { isLong } = this.press;
    this.press.end();
    if (isLong) explain({ entry: item, num });
    // This runs after a long press as well. Tapping the chosen item again clears the choice, and
    // tapping another replaces it, so there is at most one.
    this.chosen = item === this.chosen ? 0 : item;
    this.showChosen();
    // The whole list is redrawn, because the mark has to leave the old cell as well as appear on
    // the new one.
    this.choices.show();
  }

  private finish(): void {
    // Without a choice the window stays open, so the callback never gets 0 from here.
    if (!this.chosen) {
      projUtils.showTip(gettext('当前未选择所需的奖励'));
      return;
    }
    // The choice is handed over before close() destroys the window.
    this.confirm(this.chosen);
    this.close();
  }
}

const classes = provide({ BgActivity_TabSub_12_1 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
