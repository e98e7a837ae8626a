/*
 * Tells whether a character can grow by a skill, by ming, by a gift to fetch or by a level, and
 * lights the party's red point when a member of the line-up can. Each check takes an id, looks up
 * the live record and leaves the cost of the next step to canPay, which answers false when there
 * is no next row. checkAllRoleSkillUp runs the checks listed in GROWTH over those characters that
 * judgeBattleByRoleId finds in battle.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';
import { canPay, entriesOf, light, player } from './store';

type Id = number | string;

const LEVELS_A_BREAKTHROUGH = 10;
const TOP_LEVEL = 50;
/**
 * Serves as a cost list and as the list that isExpItem searches for `${entry};1`, so each part has
 * to keep the count 1.
 */
const EXP_ITEMS = '100111;1|100112;1|100113;1|100114;1';

/** Whether the item gives a character experience. */
export const isExpItem = (entry: number): boolean => EXP_ITEMS.split('|').includes(`${entry};1`);

const roleOf = (id: Id) => GameService.role.getRoleById(id);

export function checkOneRoleOneSkillUp(id: Id, type: Id): boolean {
  const skill = roleOf(id)?.skill?.[Number(type)];
  // The cost is that of the level after the present one; at the top there is no such row and the
  // answer is false.
  return !!skill && canPay(LocalConfig.mRole.getRoleSkillByType(id, type, Number(skill.level) + 1)?.need);
}

export const checkOneRoleSkillUp = (id: Id): boolean =>
  Object.keys(roleOf(id)?.skill ?? {}).some((type) => checkOneRoleOneSkillUp(id, type));

export function checkOneRoleMingyunSkill(id: Id): boolean {
  const role = roleOf(id);
  const row = LocalConfig.mRole.getRoleById(id);
  return !!role && !!row && canPay(LocalConfig.mRole.getRoleMingByTypeLevel(row.fate, Number(role.ming) + 1)?.need);
}

/**
 * Only the level right above the present ming can light: with ming 3 that is 4, and any other is
 * false even if it could be paid.
 */
export const checkOneRoleOneMingyunSkill = (id: Id, level: Id): boolean =>
  Number(level) === Number(roleOf(id)?.ming) + 1 && checkOneRoleMingyunSkill(id);

export const checkOneRoleHanganGet = (id: Id): boolean =>
  entriesOf(roleOf(id)?.haogandu).some((state) => Number(state) === 1);

export function checkOneRoleLevelUp(id: Id): boolean {
  const role = roleOf(id);
  // An unknown character has no jihuo and fails here too. Nobody may pass the player's level.
  if (role?.jihuo !== 1 || role.level >= player().level) return false;
  const { level, jx_num } = role;
  // A level that is a multiple of ten needs a tenth of it in breakthroughs before it can rise: at
  // level 20 with jx_num 1 the second is due, with 2 it is done. Level 50 can still have one due,
  // so this stands before the cap.
  if (level % LEVELS_A_BREAKTHROUGH === 0 && jx_num < level / LEVELS_A_BREAKTHROUGH) {
    return canPay(LocalConfig.mRole.getTpByTypeNum(id, jx_num + 1)?.need);
  }
  return level < TOP_LEVEL && Purse.CompareItemNumSome(EXP_ITEMS);
}

export const judgeBattleByRoleId = (id: Id): boolean =>
  entriesOf(GameService.battle.battleConfig?.js).some((member) => Number(member) === Number(id));

/**
 * Each of these must work with the id as its only argument.
 */
const GROWTH = [checkOneRoleSkillUp, checkOneRoleMingyunSkill, checkOneRoleHanganGet, checkOneRoleLevelUp];

export function checkAllRoleSkillUp(): void {
  // Before the roles have arrived the party is empty, which puts the point out.
  const party = Object.keys(GameService.role.getAllRole() ?? {}).filter(judgeBattleByRoleId);
  light(
    DefConst.RP_XQD_JN,
    party.some((id) => GROWTH.some((canGrow) => canGrow(id))),
  );
}

/** The card stands for a character that isn't activated yet. */
export const isCardOfNewRole = (card: Id): boolean =>
  Object.entries(GameService.role.getAllRole() ?? {}).some(
    ([id, role]) => role.jihuo === 0 && Number(LocalConfig.mRole.getRoleById(id)?.roleid) === Number(card),
  );
