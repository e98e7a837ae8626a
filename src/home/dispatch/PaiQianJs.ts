/*
 * Holds what the dispatch needs to know of one character: its traits with their icons, its skill,
 * and its own chance for each grade of mission. The constructor copies the configuration and ends
 * with `setLevel`, which works out the chances. `getGailvDic` joins such a chance with the effect
 * of the skill, which depends on the companions and is therefore calculated at each call.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { baseChance, chanceSteps, type SkillEffect, skillEffect, Trait, type Traits } from './chanceRules';

/** A character that can be sent out. */
export class PaiQianJs {
  name = '';
  star = 0;
  att = 0;
  /** Race and camp. */
  zhongZu = 0;
  zhenYing = 0;
  att_icon = '';
  zhongZu_icon = '';
  zhenYing_icon = '';
  level = 0;
  description = '';
  pqskill = '';
  /** Its own chance by grade of the mission. */
  gailvDic: Readonly<Record<number, { base: number }>> = {};

  constructor(
    readonly id: number,
    level: number,
  ) {
    const row = LocalConfig.mRole.getRoleById(id);
    if (!row) {
      use('SystemAlert').showTip(gettext('没找到此id信息：') + id);
      // Without a configuration row the fields keep their defaults and `gailvDic` stays empty, so
      // the own chance is 0 for any grade.
      return;
    }
    const iconOf = (kind: number, value: number) =>
      String(LocalConfig.mPaiQian.getZiLiaoByType(kind, value)?.icon ?? '');
    this.name = row.name;
    this.star = Number(row.star);
    this.att = Number(row.att);
    this.zhongZu = Number(row.zhongzu);
    this.zhenYing = Number(row.zhenying);
    this.att_icon = iconOf(Trait.ATTRIBUTE, this.att);
    this.zhongZu_icon = iconOf(Trait.RACE, this.zhongZu);
    this.zhenYing_icon = iconOf(Trait.CAMP, this.zhenYing);
    this.description = row.pqmiaoshu;
    this.pqskill = row.pqskill;
    // Comes after `star` is set, because the chances depend on it.
    this.setLevel(level);
  }

  get traits(): Traits {
    return { att: this.att, zhongzu: this.zhongZu, zhenying: this.zhenYing, pqskill: this.pqskill };
  }

  setLevel(level: number): void {
    this.level = Number(level);
    this.updateGailv();
  }

  updateGailv(): void {
    const steps = chanceSteps(LocalConfig.mPaiQian.getSheZhiById()?.hdgailv);
    // The first number of a step is the grade. The step `1;500;800;100;0` gives a character of 4
    // stars and level 35 a base of 500 + 3 * 100 = 800 under grade 1.
    this.gailvDic = Object.fromEntries(
      steps.map((step) => [step[0], { base: baseChance(step, this.star, this.level) }]),
    );
  }

  /** What it adds to a mission of that grade, next to the others who go. */
  getGailvDic(grade: number, others: readonly number[] = []): SkillEffect & { base: number } {
    return { base: this.gailvDic[grade]?.base ?? 0, ...this.checkSkill(others, grade) };
  }

  /**
   * `others` must leave out this character, since rules such as 201 and 202 add its own traits
   * themselves. Ids without a configuration row are passed over.
   */
  checkSkill(others: readonly number[], grade: number): SkillEffect {
    const rows = others.map((id) => LocalConfig.mRole.getRoleById(id)).filter((row) => row !== undefined);
    return skillEffect(this.traits, rows, grade);
  }
}
