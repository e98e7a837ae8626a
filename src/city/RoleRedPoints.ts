/*
 * Answers whether a character has something to claim or can afford its next upgrade, from the
 * player's records, the config tables and the purse. The checks change nothing; only
 * `checkDeleteNewRoleObj` removes an entry, and it switches the red point off when none is left. A
 * character without a record gives false, not an error.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';

const TOP_LEVEL = 50;
const LEVELS_PER_AWAKENING = 10;
const CLAIMABLE = 1;
const ANY_EXP_ITEM = '100111;1|100112;1|100113;1|100114;1';

const recordOf = (id: number) => GameService.role.getRoleById(id);
const isAffordable = (row: { need: string } | undefined): boolean => Boolean(row && Purse.CompareItemNum(row.need));

/** The red-point rules of one character. */
export class RoleRedPoints {
  /** The cards of newly gained characters, by item id. */
  readonly checkNewRoleObj: Record<number, number> = {};

  checkOneRoleSkillUp(id: number): boolean {
    return Object.keys(recordOf(id)?.skill ?? {}).some((type) => this.checkOneRoleOneSkillUp(id, Number(type)));
  }

  checkOneRoleOneSkillUp(id: number, type: number): boolean {
    const skill = recordOf(id)?.skill?.[type];
    // The price is that of the next level: a skill at level 3 looks up the row for 4. A missing
    // row counts as not affordable.
    return skill !== undefined && isAffordable(LocalConfig.mRole.getRoleSkillByType(id, type, skill.level + 1));
  }

  checkOneRoleMingyunSkill(id: number): boolean {
    const record = recordOf(id);
    const row = LocalConfig.mRole.getRoleById(id);
    return Boolean(record && row && isAffordable(LocalConfig.mRole.getRoleMingByTypeLevel(row.fate, record.ming + 1)));
  }

  checkOneRoleOneMingyunSkill(id: number, level: number): boolean {
    // Only the very next step can pass: with `ming` at 2, level 3 may be true, while 2 and 4 are
    // false.
    return recordOf(id)?.ming === level - 1 && this.checkOneRoleMingyunSkill(id);
  }

  checkOneRoleHanganGet(id: number): boolean {
    return Object.values(recordOf(id)?.haogandu ?? {}).includes(CLAIMABLE);
  }

  checkOneRoleLevelUp(id: number): boolean {
    const record = recordOf(id);
    if (record?.jihuo !== 1 || record.level >= GameService.myDetail.myDetail.level) return false;
    const { level, jx_num } = record;
    // At level 20 with `jx_num` 1, 1 < 2 holds, so the cost of step 2 alone decides. With `jx_num`
    // 2 the check goes on to the experience items.
    if (level % LEVELS_PER_AWAKENING === 0 && jx_num < level / LEVELS_PER_AWAKENING) {
      return isAffordable(LocalConfig.mRole.getTpByTypeNum(id, jx_num + 1));
    }
    return level < TOP_LEVEL && Purse.CompareItemNumSome(ANY_EXP_ITEM);
  }

  judgeBattleByRoleId(id: number): boolean {
    return Object.values(GameService.battle.battleConfig?.js ?? {}).some((one) => Number(one) === id);
  }

  checkGetNewRoleObj(card: number): boolean {
    return this.checkNewRoleObj[card] !== undefined;
  }

  checkDeleteNewRoleObj(card: number): void {
    delete this.checkNewRoleObj[card];
    if (Object.keys(this.checkNewRoleObj).length === 0)
      GameService.myDetail.redP.redPChange(DefConst.RP_XQD_NEWROLE, 0);
  }
}
