/*
 * Builds the six skill buttons, fills them from the battle configuration and finds the one that a
 * cooldown message means. `fill` first notes each role's level in `oaths` while it fills the
 * battle skills, then fills the role skills, whose cost depends on those levels. A lone support
 * moves to the first support button, a rule that `find` and `updateScSkill2` have to apply in the
 * same way, or cooldowns would run on the wrong button. Counting the time is left to the users of
 * `all`.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { battlePicture } from '../hud/hudView';
import type { BarView } from './barView';
import { type ButtonView, SkillButton } from './SkillButton';
import { atOath, ROLE_KINDS, type RoleKind, SkillKind } from './skillRules';

const SLOTS = [1, 2, 3] as const;
const BATTLE_GLOW = { id: 7129, cycle: 2500 };
const ROLE_GLOW = { firstId: 257000, cycle: 1500, leaderScale: 1.4, supportScale: 0.7 };

export const icon = (name: string): string => cacheCDN.battle().markUrl_otherFolder('zdjn', `${name}.png`);

/**
 * The effect's key contains the id of the view because effects are removed by key, and one shared
 * key would let a button stop another's glow. Without a holder the effect plays inside the button.
 */
const roleButton = (view: ButtonView, scale: number): SkillButton =>
  new SkillButton(view, { key: `fangjuBuff_${view.id}`, cycle: ROLE_GLOW.cycle, scale });

/** The bar always reads a role skill at level 1. */
export function roleSkillRow(kind: RoleKind) {
  // A missing line-up or skill gives NaN, which fails the test below and leads to undefined.
  const type = Number(GameService.battle.battleConfig?.[ROLE_KINDS[kind].entry]?.type);
  return type > 0 ? LocalConfig.mRole.getRoleSkillByTypeLevel(type, 1) : undefined;
}

/** The six skill buttons, filled from the line-up. */
export class SkillButtons {
  readonly battle: readonly SkillButton[];
  readonly leader: SkillButton;
  readonly supports: readonly [SkillButton, SkillButton];
  readonly all: readonly SkillButton[];
  /** By line-up slot; a level stays while the role's record is missing. */
  private readonly oaths = { 1: 0, 2: 0, 3: 0 };

  constructor(private readonly view: BarView) {
    this.battle = SLOTS.map((slot) => {
      const button = view[`m_skill1_${slot}`];
      button.m_jx.url = battlePicture(`jx_${slot}`);
      const look = { key: `skill_${slot}`, cycle: BATTLE_GLOW.cycle, scale: 1, holder: view[`m_ef1_${slot}`] };
      // The slot goes along as the index, which ends up in the skill's data and counts from 1.
      return new SkillButton(button, look, slot);
    });
    this.leader = roleButton(view.m_skill2_1, ROLE_GLOW.leaderScale);
    this.supports = [
      roleButton(view.m_skill3_1, ROLE_GLOW.supportScale),
      roleButton(view.m_skill32_1, ROLE_GLOW.supportScale),
    ];
    this.all = [...this.battle, this.leader, ...this.supports];
  }

  /** The button that a cooldown message means. A lone second support sits on the first support's button. */
  find(kind: number, skillid: number): SkillButton | undefined {
    const lineUp = GameService.battle.battleConfig;
    if (!lineUp) return undefined;
    if (kind === SkillKind.battle) {
      // With skills 11, 12 and 0 in the line-up, 12 gives the second button. The check for a
      // positive id keeps a message with 0 from matching an empty slot, and without a match the
      // index -1 yields undefined.
      return this.battle[SLOTS.findIndex((slot) => skillid > 0 && Number(lineUp['1_skill']?.[slot]) === skillid)];
    }
    if (kind === SkillKind.leader) return this.leader;
    if (kind === SkillKind.firstSupport) return this.supports[0];
    return kind === SkillKind.secondSupport ? this.supports[Number(lineUp.js?.[2]) > 0 ? 1 : 0] : undefined;
  }

  fill(): void {
    const lineUp = GameService.battle.battleConfig;
    if (!lineUp) return;
    for (const slot of SLOTS) {
      const role = GameService.role.getRoleById(lineUp.js?.[slot] ?? 0);
      // The levels have to be noted before the role skills are filled below, since `fillRoleSkill`
      // reads them.
      if (role) this.oaths[slot] = Number(role.ming);
      this.fillBattleSkill(this.battle[slot - 1]!, Number(lineUp['1_skill']?.[slot] ?? 0));
    }
    this.fillRoleSkill(this.leader, SkillKind.leader);
    this.updateScSkill2(Number(lineUp.js?.[2]) > 0, Number(lineUp.js?.[3]) > 0);
  }

  private updateScSkill2(hasSecondSlot: boolean, hasThirdSlot: boolean): void {
    const { m_scnlt: firstEnergy, m_scnlt1: secondEnergy } = this.view;
    const [first, second] = this.supports;
    // Both energy bars are hidden first, so a line-up without supports leaves neither on the
    // screen.
    firstEnergy.visible = secondEnergy.visible = false;
    if (!hasSecondSlot && !hasThirdSlot) return;
    const kind = hasSecondSlot ? SkillKind.firstSupport : SkillKind.secondSupport;
    // An energy bar shows exactly when its button could be filled, so the result of filling serves
    // as its visibility.
    firstEnergy.visible = this.fillRoleSkill(first, kind);
    if (!firstEnergy.visible) {
      const type = GameService.battle.battleConfig?.[ROLE_KINDS[kind].entry]?.type;
      console.log('= > [Skillview] updateScSkill2 随从技能缺少技能信息', type);
    }
    // The second button is used just when the first belongs to the first support and has been
    // filled. In the other cases it is emptied below, also when a lone second support has moved
    // over.
    if (hasSecondSlot && firstEnergy.visible)
      secondEnergy.visible = this.fillRoleSkill(second, SkillKind.secondSupport);
    if (!secondEnergy.visible) second.empty();
  }

  private fillBattleSkill(button: SkillButton, id: number): void {
    // Written as a negation so that NaN counts as empty too; `id <= 0` would let it through.
    if (!(id > 0)) {
      button.empty();
      return;
    }
    const row = SkillManager.getInstance().getSkillById(id);
    // An unknown skill leaves the button as it was.
    if (!row) return;
    const data = { id, type: SkillKind.battle, skillType: 1, energy: Number(row.energy), shifang: Number(row.shifang) };
    button.fill(data, icon(`mk${row.png}`), BATTLE_GLOW.id);
  }

  /** False, with the button left as it was, when the skill has no row. */
  private fillRoleSkill(button: SkillButton, kind: RoleKind): boolean {
    const { slot, entry } = ROLE_KINDS[kind];
    const skill = GameService.battle.battleConfig?.[entry];
    const row = roleSkillRow(kind);
    if (!skill || !row) return false;
    const energy = atOath(row.energy, this.oaths[slot]);
    // The row holds an offset: 3 gives effect 257003, and 0 means no glow.
    const glow = Number(row.texiao) > 0 ? ROLE_GLOW.firstId + Number(row.texiao) : 0;
    const [id, skillid, level] = [Number(skill.id), Number(skill.type), Number(skill.level)];
    button.fill({ id, type: kind, skillType: 2, energy, skillid, level }, icon(`rk${row.png}`), glow);
    return true;
  }
}
