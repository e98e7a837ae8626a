/*
 * Fills and closes the tip that explains a skill. `setData` picks the source by the kind of skill:
 * battle skills come from the skill manager, role skills from the role tables, with cooldown and
 * cost worked out from the role's level. The portal skill has fixed texts and its own entry,
 * `setData2`. These paths meet in `describe` and `showCosts`, which alone write to the view.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { TipBase } from '@/ui/windows/TipBase';
import { atOath, isRoleKind, ROLE_KINDS, type RoleKind, type SkillData, SkillKind } from './skillRules';

const VIEW = view('dixiacheng_fuben', 'skillExplain');

/**
 * Takes milliseconds, as the skill rows hold them: 6000 puts 6 into the text.
 */
const secondsText = (ms: number): string => gettext('{0}秒', [ms / 1000]);

/** What a skill of the HUD does, with its cooldown and its cost. Any tap closes it. */
export class SkillExplain_Tip extends TipBase<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.packageName = 'dixiacheng_fuben';
    this.tip_bg.addChild(this._viewComp);
    this._viewComp.m_n0.url = this.getUIPng('1');
  }

  override initEvent(): void {
    super.initEvent();
    this.tip_bg.makeFullScreen();
    this._viewComp.makeFullScreen();
    this.resetWin();
    // The tip listens on itself and its background fills the screen, so a tap beside the text
    // closes it as well.
    this.eL.addClick(this, this.close);
  }

  setData(skill: SkillData): void {
    if (skill.type === SkillKind.battle) this.showBattleSkill(skill);
    else if (isRoleKind(skill.type)) this.showRoleSkill(skill, skill.type);
  }

  /** The portal skill. */
  setData2(): void {
    this.describe(
      gettext('传送'),
      gettext(
        '激活传送门后，获得传送技能。\n只能在非战斗状态中使用，使用后，将持续4秒传送引导，引导结束后直接传送至下一层。',
      ),
    );
    this.showCosts(gettext('10秒'), '0');
  }

  override destroy(): void {
    // The listeners go before the view that they are attached to.
    this.stopEvent();
    super.destroy();
    this.dispose();
  }

  private showBattleSkill({ id, index = 0 }: SkillData): void {
    const row = SkillManager.getInstance().getSkillById(id);
    if (!row) return;
    const level = Number(GameService.battle.battleConfig?.['1_skill_level']?.[index]);
    // Higher levels have texts of their own: level 3 reads `effect3` and falls back to `effect` if
    // that is empty. Level 1 and a missing level, which becomes NaN, use `effect` directly.
    this.describe(row.name, (level > 1 && Reflect.get(row, `effect${level}`)) || row.effect);
    this.showCosts(secondsText(Number(row.cd)), String(row.energy));
  }

  private showRoleSkill({ skillid = 0, level = 0 }: SkillData, kind: RoleKind): void {
    // The text follows the real level of the skill, while the bar reads its row at level 1.
    const row = LocalConfig.mRole.getRoleSkillByTypeLevel(skillid, level);
    if (!row) return;
    this.describe(row.name, row.txt1);
    const role = GameService.role.getRoleById(use('DEALINFO').battleRoleId(ROLE_KINDS[kind].slot));
    // Name and effect need just the skill's row, but the figures below depend on the role's level
    // and so on its record.
    if (!role) return;
    const cooldown = atOath(row.cd, Number(role.ming));
    const energy = atOath(row.energy, Number(role.ming));
    // Zero is put into words: without a cooldown or a cost, a text takes the place of the figure.
    this.showCosts(cooldown ? secondsText(cooldown) : gettext('无冷却'), energy ? String(energy) : gettext('无消耗'));
  }

  private describe(name: string, effect: string): void {
    const { m_txt_name: title, m_n10: area } = this._viewComp;
    title.text = name;
    area.m_txt_effect.text = effect;
    // The area may still be scrolled down from a longer text that was shown before.
    area.scrollPane?.scrollTop();
  }

  private showCosts(cooldown: string, energy: string): void {
    this._viewComp.m_txt_cd.text = cooldown;
    this._viewComp.m_txt_energy.text = energy;
  }

  private close(): void {
    // The events end before the tip is hidden, so a further tap finds no listener.
    this.stopEvent();
    this.hide();
  }
}
