/*
 * A small popup that explains one book skill by icon, name, grade and text. Its owner calls
 * `setData` and then opens it; a tap on the view closes it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PetPopUp } from '../window/PetPopUp';
import { PACKAGE } from '../window/petViews';

const VIEW = view(PACKAGE, 'bookSkillTip');

/** Explains a skill from a book; a tap anywhere closes it. */
export class PetSkillExplain2_TIp extends PetPopUp<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this._viewComp.m_bg.url = this.picture('n_1');
    this.closeBy(this._viewComp);
  }

  setData(id: number): void {
    const skill = LocalConfig.mPet.getSkillById2(id);
    // An unknown id leaves the previous skill's texts in place.
    if (!skill) return;
    const view = this._viewComp;
    view.m_jn.url = this.picture(skill.skill_icon);
    view.m_txt_name.text = skill.name;
    // Types count from 1, so type 2 takes the second label; a type outside 1 to 3 shows nothing.
    view.m_txt_type.text = [gettext('初级技能'), gettext('高级技能'), gettext('顶级技能')][skill.type - 1] ?? '';
    view.m_txt_sec.text = skill.explain;
  }
}
