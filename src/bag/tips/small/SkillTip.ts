import { openTarget } from '@/core/openModule';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '@/ui/windows/createView';
import { ViewTip } from '../ViewTip';

const VIEW = view('Tips', 'tips_jineng');
/** Icons that exist only in a numbered variant. */
const VARIANT_ICONS = [1004, 1005];

export interface TippedSkill {
  id: number;
  name: string;
  icon: number | string;
  /** The description, with the placeholders {1}, {2} and so on. */
  present1: string;
  /** The cool-down. */
  present6: string;
  /** An extra text; "null" for none. */
  text: string;
}

/** A skill with its values filled in, and optionally a way to the pet skill window. */
export class SkillTip extends ViewTip<ShownBy<typeof VIEW>> {
  private skillId = 0;

  constructor() {
    super(VIEW);
    this.view.m_long_bg.url = this.loadUI('tips', 'longhunbg.png');
    this.view.m_tubiao_bg.url = this.loadUI('tips', 'kuang1.png');
    this.view.m_wenzi_bg.url = this.loadUI('tips', 'kuang2.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_btn_go, () => openTarget('petskill', this.skillId));
    this.closeOnAnyTap();
  }

  setData(row: TippedSkill, values: readonly (number | string)[] = [], showButton = false): void {
    const { view } = this;
    const variant = VARIANT_ICONS.includes(Number(row.icon)) ? '_1' : '';
    this.skillId = row.id;
    view.m_txt_name.text = row.name;
    view.m_txt_desc.text = values.reduce<string>(
      (text, value, i) => text.replace(`{${i + 1}}`, () => String(value)),
      row.present1,
    );
    view.m_txt_cd.text = row.present6;
    view.m_img_icon.url = UrlManager.getSkillIcon(`k${row.icon}${variant}`);
    uiPkgUtils.setVisByUrl(view.m_img_icon);
    view.m_txt_desc2.visible = row.text !== 'null';
    view.m_txt_desc2.text = row.text;
    view.m_btn_go.visible = showButton;
  }

  override clickCloseHandler(): void {
    super.clickCloseHandler();
    this.destroy();
  }

  /** Only lets go of the icon: the tip can be shown again. */
  override destroy(): void {
    this.view.m_img_icon.url = '';
    this.view.m_img_icon.visible = false;
  }
}
