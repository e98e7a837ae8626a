import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { AwakeningRow, RoleSkillRow } from '@/config/tables/roleRows';
import { gettext } from '@/core/text/GetTextUtil';

export interface LevelledSkill {
  js_id: number;
  /** The slot: 1 ultimate, 2 main, 3 and 4 follower. */
  type_role: number;
  level: number;
}

/** What a cell of the skills tab stands for. */
export type ShownSkill = LevelledSkill | AwakeningRow;

/** What changes the cost of a character's skills: its oath level and its awakenings. */
export interface Growth {
  ming: number;
  jx_num: number;
}

export interface Progress extends Growth {
  isOwned: boolean;
}

export const isLevelled = (skill: ShownSkill): skill is LevelledSkill => 'type_role' in skill;

/** Level 0 shows as level 1. */
export const currentRow = ({ js_id, type_role, level }: LevelledSkill): RoleSkillRow | undefined =>
  LocalConfig.mRole.getRoleSkillByType(js_id, type_role, Math.max(level, 1));

export const nextRow = ({ js_id, type_role, level }: LevelledSkill): RoleSkillRow | undefined =>
  LocalConfig.mRole.getRoleSkillByType(js_id, type_role, level + 1);

export function energyText(row: Pick<RoleSkillRow, 'energy'>, { ming }: Pick<Growth, 'ming'>): string {
  const energy = toParts(row.energy)[ming];
  return energy && energy !== '0' ? energy : gettext('无消耗');
}

export function cooldownText(row: RoleSkillRow, growth: Growth): string {
  const ms = BasicRule.countJxcd(row, growth);
  return ms ? `${ms / 1000}s` : gettext('无冷却');
}
