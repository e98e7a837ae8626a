/*
 * Gives the adventure tabs a skill preview and the drawing of a skill's level, cooldown and
 * energy. The preview is built when the page's component is, stops when the page's events stop and
 * is destroyed with the page. Subclasses that override initComp have to call this one first if
 * they use the preview.
 */
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent, UIText } from '@/engine/ui';
import { LazyPage } from '@/ui/windows';
import { SkillPreview } from '../preview/SkillPreview';
import { isReached } from './adventureRules';

type Facts = Record<`m_txt_${'sec1' | 'sec2' | 'sec3' | 'level' | 'cd' | 'energy'}`, UIText>;
type Stage = UIComponent & Record<'m_tx1' | 'm_tx2', UIComponent>;

const LEVEL_COLORS = { reached: '#00ff00', ahead: '#ff0000' };

/** What the adventure tabs of both skill windows share: the preview and the numbers of a skill. */
export abstract class AdventurePage<V extends Stage> extends LazyPage<V> {
  protected preview!: SkillPreview;

  protected initComp({ m_tx1: figures, m_tx2: effects }: V): void {
    this.preview = new SkillPreview(figures, effects);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.atStop(() => this.preview.stop());
  }

  override destroy(): void {
    // A page destroyed before its component was built has no preview yet.
    if (this._comp) this.preview.destroy();
    super.destroy();
  }

  protected drawFacts(facts: Facts, row: BattleSkillRow): void {
    facts.m_txt_sec1.text = gettext('激活等级');
    facts.m_txt_sec2.text = gettext('冷却时间');
    facts.m_txt_sec3.text = gettext('消耗能量');
    facts.m_txt_level.text = String(row.level);
    // Green once the skill's level is reached, red while it is still ahead.
    facts.m_txt_level.color = isReached(row) ? LEVEL_COLORS.reached : LEVEL_COLORS.ahead;
    // The row holds milliseconds: 8500 is shown as 8.5.
    facts.m_txt_cd.text = String(row.cd / 1000);
    facts.m_txt_energy.text = String(row.energy);
  }

  protected picture(name: string): string {
    return this.skin('bdjn', `${name}.png`);
  }

  protected iconOf({ png }: BattleSkillRow): string {
    return this.skin('zdjn', `mk${png}.png`);
  }
}
