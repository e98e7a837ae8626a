/*
 * Compares the bonuses of two evolution stages and sends the request to evolve. `draw` works out
 * both rows from its arguments on each call, so no step is kept between draws; only the cost list
 * is, and `initComp` has to make it before the first draw. The button sends 1916 with the pet's
 * uid, and `changed` opens the success pop-up once a record with a higher `jinhua` arrives.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { TOP_EVOLUTION } from '@/config/rules/petSkills';
import type { EvolutionRow, PetRow } from '@/config/tables/petRows';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { CostList } from '@/ui/widgets/CostList';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import * as rules from '../window/petRules';
import { nextStatFields, PACKAGE, statFields, writeStats } from '../window/petViews';
import { PetSuccessTipType } from './PetSuccessTip';
import { StagePage } from './StagePage';

const VIEW = view(PACKAGE, 'lanmu2');
type View = ShownBy<typeof VIEW>;

function bonusOf(step: EvolutionRow | undefined): rules.PetStats | null {
  const row = rules.attributeRow(step?.att);
  return row ? rules.statsOf(row) : null;
}

/** A pet's evolution stage beside the next one. A preview shows the highest stage. */
export class PetEvolutionTab extends StagePage<View> {
  private cost!: CostList;

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    // Without a pet, as in a preview, the tap sends nothing.
    this.eL.addClick(this.view.m_btn_jh, () => this._currInfo && GameService.pet.req1916(this._currInfo.uid));
  }

  protected initComp(panel: View): void {
    this.cost = this.own(new CostList(panel.m_list));
    panel.m_n57.url = panel.m_n61.url = this.picture('mingzu_2');
    panel.m_n48.url = this.picture('mingzu_1');
  }

  protected override changed(pet: PetRecord, former: PetRecord): void {
    if (pet.jinhua > former.jinhua) this.showSuccess(PetSuccessTipType.shengJie, pet);
  }

  protected draw(kind: PetRow, pet: PetRecord | null): void {
    const { view } = this;
    const { m_n83: finalMark, m_n84: lockText, m_n86: lockPlate, m_btn_jh: evolve } = view;
    const stage = Math.min(TOP_EVOLUTION, (pet ?? rules.topStages(kind)).jinhua);
    // Rows are found by the stage they leave, so what the pet has now is in the row of `stage -
    // 1`, and the row of `stage` holds what comes next.
    const current = rules.evolutionFrom(kind, stage - 1);
    // A preview gets no next step and so shows the final mark, whatever its stage.
    const next = pet && stage < TOP_EVOLUTION ? rules.evolutionFrom(kind, stage) : undefined;
    // If both rows are missing this is NaN, but then the button and the lock text that use it are
    // hidden.
    const neededLevel = Number((current ?? next)?.limit);
    view.m_portrait.url = this.picture(`icon_${kind.id}`);
    view.m_ladder.url = this.picture(`ladder_${stage}`);
    view.m_txt_pet.text = kind.name;
    view.m_txt_stage.text = current?.name ?? gettext('无');
    view.m_txt_stage_next.text = next?.name ?? '';
    writeStats(statFields(view), bonusOf(current));
    writeStats(nextStatFields(view), bonusOf(next));
    this.cost.show(next?.xiaohao ?? '');
    view.m_next.visible = next !== undefined;
    finalMark.visible = !next;
    evolve.visible = next !== undefined && (pet?.level ?? 0) >= neededLevel;
    lockText.visible = lockPlate.visible = next !== undefined && !evolve.visible;
    lockText.text = gettext('召唤兽达到{0}级解锁升阶功能', neededLevel);
    this.drawSkill(kind, stage);
  }

  private drawSkill(kind: PetRow, stage: number): void {
    const skill = LocalConfig.mPet.getSkillById(kind.skill);
    if (!skill) return;
    const { view } = this;
    const { m_n87: currentText, m_n88: nextText } = view;
    view.m_jn1.url = view.m_jn2.url = this.picture(rules.skillIconOf(skill));
    view.m_curr_name.text = view.m_next_name.text = skill.skill_name;
    view.m_lv1.text = `Lv.${stage}`;
    view.m_lv1.visible = stage > 0;
    view.m_lv2.text = `Lv.${stage + 1}`;
    // An empty description falls back to `skill_jysm`.
    currentText.text = rules.describeSkill(skill, stage) || skill.skill_jysm;
    // A kind with a top of 3 shows the text of stage 3 while at stage 2, and nothing once at 3.
    nextText.text = rules.topStages(kind).jinhua > stage ? rules.describeSkill(skill, stage + 1) : '';
  }
}
