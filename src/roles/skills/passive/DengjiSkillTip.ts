import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { PopUpWin, type ShownBy } from '@/ui/windows';

const VIEW = view('Tips', 'tip_jineng');

export interface LevelSkill {
  name: string;
  /** The description, and what activates the skill. */
  des1: string;
  des2: string;
  icon: string;
}

/** A small card of one skill; a tap anywhere closes it. */
export class DengjiSkillTip extends PopUpWin<ShownBy<typeof VIEW>> {
  constructor() {
    uiPkgUtils.addPackage('Tips');
    super(VIEW);
    this.closeBy(this._viewComp);
  }

  showMessage({ name, des1, des2, icon }: LevelSkill): void {
    const { m_n30: title, m_n40: description, m_n52: activation, m_iconurl } = this._viewComp;
    title.text = name;
    description.text = des1;
    activation.text = des2;
    m_iconurl.url = this.addUrl(UrlManager.getSkillIcon(icon));
  }
}
