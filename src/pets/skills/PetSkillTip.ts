/*
 * Explains one of a pet's own skills together with the three additions that awakening unlocks.
 * `setData` fills the header from the skill and the evolution stage, then builds one row per
 * awakening stage, which `drawStage` paints. The same call plays the popup sound.
 */
import type { PetSkillRow } from '@/config/tables/petRows';
import { App } from '@/core/App';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { PetPopUp } from '../window/PetPopUp';
import { describeSkill, type Stages, skillIconOf } from '../window/petRules';
import { awakeningEmblem, awakeningName, PACKAGE } from '../window/petViews';

const VIEW = view(PACKAGE, 'ty_jn');
const ROW = view(PACKAGE, 'stageRow');

interface Stage {
  text: string;
  icon: string;
  isLocked: boolean;
}

/** Explains a pet's own skill and what each awakening adds to it; a tap anywhere closes it. */
export class PetSkillTip extends PetPopUp<ShownBy<typeof VIEW>> {
  /**
   * Can use `_viewComp` because field initialisers run after `super()` returns.
   */
  private readonly stages = new BoundList(this._viewComp.m_list, ROW, this, { draw: this.drawStage });

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this._viewComp.m_mengban.url = this.picture('mengban');
    this._viewComp.m_img_bj.url = this.picture('img_bj');
    this.closeBy(this._viewComp);
  }

  setData(skill: PetSkillRow, { jinhua, juexing }: Stages): void {
    const view = this._viewComp;
    const kinds = [gettext('专属技能'), gettext('普通攻击'), gettext('通用技能')];
    view.m_txt_level.text = `LV:${jinhua}`;
    // Evolution stage 0 shows no level label.
    view.m_txt_level.visible = jinhua > 0;
    view.m_txt_name.text = skill.skill_name;
    view.m_icon.url = this.picture(skillIconOf(skill));
    // `||` rather than `??`, so an empty description falls back to `skill_jysm` too.
    view.m_n18.m_txt_sec.text = describeSkill(skill, jinhua) || skill.skill_jysm;
    // Skill types count from 1; one without a label is shown as its bare number.
    view.m_txt_type.text = kinds[skill.skill_type - 1] ?? String(skill.skill_type);
    const texts = [skill.skill_jx1, skill.skill_jx2, skill.skill_jx3];
    // Row i belongs to stage i + 1. At `juexing` 1 the first row is open and the other two are
    // locked.
    this.stages.show(texts.map((text, i) => ({ text, icon: skillIconOf(skill, i + 1), isLocked: i >= juexing })));
    playUISound('POPUP_WIN_EFFECT');
  }

  private drawStage({ text, icon, isLocked }: Stage, row: ShownBy<typeof ROW>, index: number): void {
    // Rows count from 0, awakening stages from 1.
    row.m_name.text = awakeningName(index + 1);
    row.m_text.text = text;
    row.m_jn.url = this.picture(icon);
    row.m_ch.url = this.picture(awakeningEmblem(index + 1));
    row.m_n6.visible = isLocked;
  }
}
