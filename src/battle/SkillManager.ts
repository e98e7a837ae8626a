import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { L_Skill, type SkillElement } from './skills/L_Skill';
import { readSkillXml } from './skills/readSkillXml';
import { SkillTables } from './skills/SkillTables';

/** An effect, and in how many directions it is drawn. */
export interface EffectEntry {
  r: number;
  n?: number;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    UPDATE_CD_SKILL: [skillid: number];
  }
}

/** The look of a weapon that has none of its own. */
export const PLAIN_WEAPON = 17;
const PLAIN_ATTACK = 0;
const FALLBACK_EFFECT = 251109;
const NO_ARMOUR_EFFECT = -1;

const EFFECT_OFFSETS: Readonly<Record<number, { x: number; y: number }>> = {
  250020: { x: 0, y: -5 },
  205250: { x: 0, y: 5 },
  250034: { x: -0.5, y: 2 },
};

/** The player's skills: their tables, their cooldowns and the effects of the plain attack. */
export class SkillManager extends SkillTables {
  private static made: SkillManager | null = null;

  static getInstance(): SkillManager {
    return (SkillManager.made ??= new SkillManager());
  }

  readonly configs: Record<number, L_Skill> = {};
  /** The cooldown that all skills share, and what is added to each one's own. */
  readonly publicCD = 550;
  readonly gap = 10;
  /** When the server last accepted any skill. */
  curPCD = 0;
  /** A use waits for the server's answer. */
  isUseSkill = false;
  readonly skillSendDic: Record<number, boolean> = {};
  private readonly _skillEffDic: Record<number, EffectEntry> = { 10001: { r: 238110, n: 8 }, 13: { r: 205260, n: 8 } };

  private constructor() {
    super();
    GameService.battle.registCommand(Cmd[1620], this.startCD, this);
    GameService.battle.registCommand(Cmd.req12355, this.takeLevels, this);
    GEvent.event.regist(GEvent.UPDATE_DC, this.updateDc, this);
    GEvent.event.regist(GEvent.UPDATE_FY, this.updateFY, this);
    this.updateDc();
  }

  onSkillConfig(xml: string | null): void {
    this.parseConfigs(readSkillXml(xml));
  }

  parseConfigs(document: SkillElement): void {
    for (const element of Array.from(document.children)) {
      const skill = new L_Skill();
      skill.analyze(element);
      this.configs[skill.id] = skill;
    }
    this.takeLevels();
  }

  getSkill(skillid: number): L_Skill | undefined {
    return this.configs[skillid];
  }

  hasSkill(skillid: number): boolean {
    const skill = this.configs[skillid];
    return !!skill?.isMine && skill.isOpen;
  }

  /** A cast has gone to the server; no other skill is usable until it answers. */
  markSent(skillid: number): void {
    if (skillid !== GConst.SKILLID_CISHA) this.isUseSkill = this.skillSendDic[skillid] = true;
  }

  /** The server's answer to a use; result 0 accepts it. */
  startCD(result: number, skillid: number): void {
    if (skillid === GConst.SKILLID_CISHA) return;
    this.isUseSkill = false;
    if (result === 0 && skillid > 0) {
      this.curPCD = clock.now;
      const skill = this.configs[skillid];
      if (skill) skill.startTime = clock.now;
      GEvent.event.notifyEvent(GEvent.UPDATE_CD_SKILL, skillid);
    }
    this.skillSendDic[skillid] = false;
  }

  /** The basic attack is outside the shared cooldown here. */
  canUse(skillid: number): boolean {
    return !this.isUseSkill && (skillid === GConst.SKILLID_CISHA || this.publicPassed()) && this.isReady(skillid);
  }

  canUseByCD(skillid: number): boolean {
    return !this.isUseSkill && this.publicPassed() && this.isReady(skillid);
  }

  /** Checks the mana too, and ignores a use that is under way. */
  canUseByNoCheckUse(skillid: number, showError = false): boolean {
    if (!this.publicPassed() || !this.isReady(skillid)) return false;
    if (this.configs[skillid]!.getCostMp() <= Number(GameService.myDetail.myDetail.mp)) return true;
    if (showError) projUtils.showTip(gettext('能量不足'));
    return false;
  }

  setAttEffectId(key: number, effectId: number): void {
    this._skillEffDic[key] = { r: effectId };
  }

  getEffSkill(key: number): EffectEntry | undefined {
    return this._skillEffDic[key];
  }

  getEffPXY(effectId: number): { x: number; y: number } | undefined {
    return EFFECT_OFFSETS[effectId];
  }

  /** The plain attack takes the effect of the weapon's look. */
  updateDc(): void {
    const looks = LocalConfig.goods_att2;
    const row = looks[GameService.myDetail.myDetail?.dc_style] ?? looks[PLAIN_WEAPON];
    this.setAttEffectId(PLAIN_ATTACK, row ? toInt(row.eff1) : FALLBACK_EFFECT);
  }

  /** The own character takes the effect of the armour's look. */
  updateFY(): void {
    const row = LocalConfig.goods_att2[GameService.myDetail.myDetail.def_style];
    GameSceneManager.getPlayer()?.setFangJuBuff(row ? toInt(row.eff) : NO_ARMOUR_EFFECT);
  }

  /** The skills that the server lists are the player's; at level 0 one is still locked. */
  private takeLevels(): void {
    for (const [id, level] of Object.entries(GameService.battle._skillList?.list ?? {})) {
      const skill = this.configs[Number(id)];
      if (skill) Object.assign(skill, { level: Number(level), isMine: true, isOpen: Number(level) > 0 });
    }
  }

  private publicPassed(): boolean {
    return clock.now - this.curPCD >= this.publicCD;
  }

  private isReady(skillid: number): boolean {
    const skill = this.configs[skillid];
    return !!skill && (skill.startTime === 0 || clock.now - skill.startTime >= skill.getCd() + this.gap);
  }
}
