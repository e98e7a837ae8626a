import type { AwakeningRow } from '@/config/tables/roleRows';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

const VIEW = view('juese', 'tips_xq');
const [ACTIVE, INACTIVE] = ['#ffffff', '#9a9a9a'];
/** The height of the icons and a gap: a bubble without room below them goes above. */
const ABOVE_ICONS = 72;

/** Explains an awakening skill in a bubble beside its list; a tap anywhere closes it. */
export class JueseAwakenSkillTip extends PopUpWin<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this._isUseOpenEffect = false;
    this._viewComp.m_bubble.m_img_chat.url = this.loadUIPng('juese', 'img_chat');
    this.closeBy(this._viewComp);
  }

  /** (x, y) is the bottom-right corner of the list on the stage. */
  setData(row: AwakeningRow, x: number, y: number, listWidth: number): void {
    const { m_bubble: bubble, height } = this._viewComp;
    const isActive = (GameService.role.getRoleById(row.type)?.jx_num ?? 0) >= row.num;
    bubble.setXY(x - (listWidth + bubble.width) / 2, y + bubble.height <= height ? y : y - ABOVE_ICONS - bubble.height);
    bubble.m_txt_name.text = row.skill_name;
    bubble.m_txt_content.text = row.skill_txt;
    bubble.m_txt_type.text = gettext('觉醒技能·{0}', [GConst.NUM_TO_FONT[row.num] ?? '']);
    bubble.m_skill_icon.url = this.loadUIPng('zdjn', `rk${row.skill_png}`);
    bubble.m_skill_icon.grayed = !isActive;
    bubble.m_txt_state.text = isActive ? gettext('已激活') : gettext('未激活');
    bubble.m_txt_state.color = isActive ? ACTIVE : INACTIVE;
  }
}
