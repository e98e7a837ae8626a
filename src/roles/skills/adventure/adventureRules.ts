/*
 * Reads texts and costs per level from a battle skill row and decides whether items can activate
 * the skill now. The string of a cost cell is passed on unparsed; only canActivate splits it.
 */
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { toParts } from '@/config/archive/cells';
import { GameService } from '@/core/services/GameService';
import { judgeConsumeEnough } from '../passive/passiveRules';

export const TOP_LEVEL = 10;
export const MILESTONES = [3, 6, 10];

const column = (row: BattleSkillRow, name: string) => String(row[name as keyof BattleSkillRow] ?? '');

/**
 * Level 1 is kept in `effect` itself, level 2 in `effect2`, and so on.
 */
export const effectText = (row: BattleSkillRow, level: number): string =>
  level === 1 ? row.effect : column(row, `effect${level}`);

/** The cost of reaching a level; empty above the top level. */
export const upgradeCost = (row: BattleSkillRow, level: number): string => column(row, `upgrade${level}`);

/** Empty for a skill that items cannot activate. */
export const activationCost = ({ need }: BattleSkillRow): string => (Number(need) === 0 ? '' : String(need ?? ''));

export const isReached = ({ level }: BattleSkillRow): boolean => GameService.myDetail.myDetail.level >= level;

export function canActivate(row: BattleSkillRow): boolean {
  const cost = activationCost(row);
  // judgeConsumeEnough is true on a shortage, hence the negation.
  return cost !== '' && isReached(row) && !judgeConsumeEnough(toParts(cost, '|'));
}
