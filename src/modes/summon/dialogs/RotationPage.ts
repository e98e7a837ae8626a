/*
 * Shows the event's rotation as a list with a cell for each day: its picture, its date and whether
 * it is today or over. The days are fetched from the shared event data in `initEvent`. What is
 * today or over is worked out while a cell is drawn, so these marks change only with a redraw.
 */
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { TabSub } from '@/ui/windows/TabSub';
import { isOn, isPast, type RotationDay } from '../data/Rotation';
import { XingHongData } from '../data/XingHongData';
import { XingHongConst } from '../XingHongConst';

const VIEW = view('xinghongmingtan', 'tiaozhan_2');
const DAY = view('xinghongmingtan', 'rotationDay');

/** The boss's element, day by day. */
export class XingHongProp_sub extends TabSub<ShownBy<typeof VIEW>> {
  private readonly days: BoundList<RotationDay, ShownBy<typeof DAY>>;

  constructor() {
    super(VIEW);
    this.align_y = TabSub.ALIGN_Y_CENTER;
    // Inside the constructor this name hides the imported `view` function.
    const view = this.viewComp();
    view.m_n2.setVirtual();
    view.m_n1.text = gettext('活动期间[color=#44a992]每日0点[/color]轮换{0}属性', [XingHongConst.MONSTER_NAME]);
    this.days = new BoundList(view.m_n2, DAY, this, { draw: this.drawDay });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.atStop(() => use('GameSoundManager').I.closeSound());
    const data = XingHongData.I;
    // The `!` relies on the rotation having a row for each id that it lists.
    this.days.show(data.keys_xls_hd_xhmt_lunhuan().map((id) => data.xls_hd_xhmt_lunhuan(id)!));
  }

  private drawDay(day: RotationDay, cell: ShownBy<typeof DAY>): void {
    // Server time keeps the marks independent of the device's clock.
    const now = GameService.getServerTime();
    const [isToday, isOver] = [isOn(day, now), isPast(day, now)];
    cell.m_n0.url = UrlManager.getMView_Skin('xinghongmingtan', `nd${day.shuxing}.png`);
    cell.m_n2.text = day.timeDay;
    cell.m_n4.visible = isToday;
    cell.m_n7.visible = isOver;
    // A day that is over takes precedence over today, and a day still to come gets an empty text.
    cell.m_n6.text = isOver ? gettext('已过期') : isToday ? gettext('今日') : '';
  }
}
