/*
 * Shows an item with its count and expiry, and offers the first action with a chosen count while
 * it is valid, or the second once it has expired. Each showMessage installs new actions and resets
 * the picker, and act passes the picked count on when a button is tapped. stopEvent puts an empty
 * set of actions in place, so the opener's callbacks are not kept after the showing.
 */
import type { L_Item } from '@/config/tables/L_Item';
import { OtherUtil } from '@/core/OtherUtil';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { CountPicker, itemRow, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { isExpired, playItemEffect, showTradable } from '../itemState';
import { type ButtonIndex, FIRST, SECOND, TipActions, type TipArguments } from '../TipActions';
import { ViewTip } from '../ViewTip';

const VIEW = view('Tips', 'tip_wupin_time');
const MONTH_AND_DAY = 3;

/** An item with an expiry date. */
export class ItemTimeTip extends ViewTip<ShownBy<typeof VIEW>> {
  private actions = new TipActions();
  private readonly picker = new CountPicker(this.view.m_numShow);

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    this.picker.start(this.eL);
    this.eL.addClick(this.view.m_btn1, (touch: TouchInfo) => this.act(touch, FIRST));
    this.eL.addClick(this.view.m_btn2, (touch: TouchInfo) => this.act(touch, SECOND));
    this.closeOnAnyTap();
  }

  override stopEvent(): void {
    super.stopEvent();
    this.actions = new TipActions();
  }

  override showMessage(...[, item, page, ...buttons]: TipArguments): void {
    const { view } = this;
    const row = itemRow(item.entry);
    const total = Number(item.num ?? 0);
    const expired = isExpired(item);
    this.actions = new TipActions(...buttons);
    this.actions.setTitles(view.m_btn1, view.m_btn2);
    // The picker needs a page of 0 or more and a row whose use is 0, so a missing row hides it.
    // The first button follows the picker until expiry; the second depends on expiry alone.
    view.m_numShow.visible = page >= 0 && row?.use === 0;
    view.m_btn1.visible = view.m_numShow.visible && !expired;
    view.m_btn2.visible = expired;
    view.m_txt_name.text = row?.name ?? '';
    view.m_txt_count.text = row ? String(total) : '';
    view.m_desc.m_des2.text = row?.desc ?? '';
    OtherUtil.SetCommonItem(view.m_icon, row, '', item.quality);
    if (row) playItemEffect(this.eL, view.m_tip_eff, row);
    this.picker.reset(total, (row?.hc ?? 0) > 0);
    view.m_txt_time.text = expiryText(item, row);
    view.m_txt_time.color = expired ? ColorConst.K : ColorConst.G;
    view.m_txt_time.visible = view.m_txt_time.text !== '';
    showTradable(view.m_jiaoyi, item);
  }

  private act(touch: TouchInfo, button: ButtonIndex): void {
    // The actions are taken into a local because stopEvent replaces the field, and the callback
    // has to run those of this showing.
    const { actions, picker } = this;
    this.closeThen(touch, () => actions.run(button, picker.count));
  }
}

function expiryText(item: TipItem, row: L_Item | null): string {
  // The order matters: an expired item still has its date in count, so expiry is tested first. The
  // table's count2 speaks only for items without a date of their own.
  if (isExpired(item)) return gettext('到期时间：已过期');
  if (item.count) return gettext('到期时间:{0}', OtherUtil.getTimeName(item.count, MONTH_AND_DAY));
  return row?.count2 === 1 ? gettext('到期时间:次日凌晨') : '';
}
