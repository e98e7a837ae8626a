/*
 * Shows one skill's name and explanation in a window on the alert layer: initModule fills in the
 * text, and a click on the window hides it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { SkinWindow } from '@/ui/windows/SkinWindow';
import { explanationOf } from './skillTexts';

const VIEW = view('common', 'tc_shuxing');

/** The name and description of one campaign skill. */
export class ZTJnExplainWindow extends SkinWindow<ShownBy<typeof VIEW>, number> {
  constructor() {
    super(VIEW.createInstance());
    this.contentPane = this._viewComp;
    this.sortingOrder = App.FUI_LAYER_ALERT;
    this.relations = ['right'];
  }

  override initModule(skillId: number): void {
    const skill = LocalConfig.zhengzhan_jn[skillId];
    // An id without a row in the table leaves the text as it is.
    if (!skill) return;
    // The player's beilv_per goes into the description, so the text is worked out anew at each
    // call.
    const description = explanationOf(skill, Number(GameService.myDetail.myDetail.beilv_per));
    this._viewComp.m_text.text = `[color=#f5cc51]【${skill.skill_name}】[/color]\n${description}`;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.hide);
  }
}
