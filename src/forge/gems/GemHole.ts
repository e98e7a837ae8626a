/*
 * Draws a gem hole and its panel from a single number, so the page needs no other drawing state
 * per hole. The setting and the panel's texts change together in one call of show. The hammer
 * count is read from the bag during that call and stays as it is until the next one.
 */
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { itemRow } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';

export const INLAY_PAGE = view('zhuangbei', '1xiangqian');
export type InlayPage = ShownBy<typeof INLAY_PAGE>;

export const CLOSED = -1;
export const EMPTY = 0;
const PUNCH_HAMMER = 100202;

/** One hole of the inlay tab: its setting, and the panel that says what can be done with it. */
export class GemHole {
  constructor(
    readonly position: 1 | 2 | 3,
    readonly button: InlayPage['m_hole1'],
    readonly panel: InlayPage['m_panel1'],
  ) {}

  /** `value` is `CLOSED`, `EMPTY` or the item id of the gem. */
  show(value: number): void {
    const { button, panel } = this;
    // Closed and empty holes have no item row, and the fallbacks below then blank the icon, name
    // and description.
    const gem = value > 0 ? itemRow(value) : null;
    const isClosed = value === CLOSED;
    button.m_icon.url = gem?.getIconUrl_110() ?? '';
    button.m_open.visible = value === EMPTY;
    button.m_closed.visible = panel.m_off_group.visible = isClosed;
    panel.m_on_group.visible = !isClosed;
    panel.m_gemName.text = gem?.getUbbName() ?? '';
    panel.m_desc.text = gem?.desc4 ?? '';
    panel.m_hint.text = value === EMPTY ? gettext('请添加宝石') : '';
    // For an open hole the && gives false, which || turns into an empty url.
    panel.m_hammer.url = (isClosed && itemRow(PUNCH_HAMMER)?.getIconUrl_110()) || '';
    panel.m_count.text = isClosed ? hammerCount() : '';
    panel.m_btn.text = isClosed ? gettext('打孔') : value === EMPTY ? gettext('镶嵌') : gettext('卸下');
  }
}

/**
 * Held hammers against the one needed: 3 gives a green 3 followed by /1, and 0 a red 0.
 */
function hammerCount(): string {
  const held = GameService.bag.getItemcountByBaseid(PUNCH_HAMMER);
  return `${gettext('打孔锤')} ${ColorConst.addUBBColor(held, held > 0 ? '#00FF00' : '#ff5c5c')}/1`;
}
