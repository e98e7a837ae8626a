/*
 * Turns the skills of a character or pet into the lines that the skill tip draws. characterLines
 * makes a line for each skill of the role that has a configuration row, while petLines splits a
 * pet's single skill into four stages. Optional fields left undefined tell the drawing code to
 * hide that part of the row.
 */
import { type Cell, isPositive, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { gettext } from '@/core/text/GetTextUtil';
import { MAIN_SLOT } from '@/ui/roster/slots';
import { describeSkill } from '../../window/petRules';

/** The oath and awakening rows that strengthen a skill, as ids joined by "|". */
export interface Bonuses {
  role_mingyun: Cell;
  role_tp: Cell;
}

/** How far a character is: its oath level and awakenings. */
export interface Growth {
  ming: number;
  jx_num: number;
}

/** One row of the skill tip. */
export interface SkillLine {
  name: string;
  icon: readonly [folder: string, name: string];
  text: string;
  level?: number | undefined;
  cost?: { energy: string; cooldown: string } | undefined;
  kind?: string | undefined;
  /** Pictures of the places where it works. */
  badges?: readonly string[];
  bonuses?: Bonuses | undefined;
  inactive: boolean;
  /** What unlocks it. */
  lock?: string | undefined;
}

const Kind = { ultimate: 1, leaderOnly: 2 } as const;

/**
 * A function, so that the texts are looked up when lines are built and not when the module loads.
 */
const _skillSecArr = () => ['', gettext('主战技能'), gettext('随从技能'), gettext('随从技能')];

/**
 * For example, "3|7" becomes [3, 7].
 */
export const idsOf = (cell: Cell | undefined): number[] => toParts(cell, '|').filter(isPositive).map(Number);

/**
 * The energy cell holds one part for each oath level, counted from 0, so ming 2 reads the third.
 * The cooldown is divided by 1000 for display: 8000 becomes "8s" and 1500 becomes "1.5s".
 */
export function costOf(row: { energy: Cell; cd: Cell; jxcd: Cell }, role: Growth): NonNullable<SkillLine['cost']> {
  const energy = toParts(row.energy)[role.ming];
  const cooldown = BasicRule.countJxcd(row, role);
  return {
    energy: isPositive(energy) ? String(energy) : gettext('无消耗'),
    cooldown: cooldown === 0 ? gettext('无冷却') : `${cooldown / 1000}s`,
  };
}

export function characterLines(
  role: Growth & { js_id: number; skill: Record<number, { level: number }> },
  slot: number,
): SkillLine[] {
  // Whole-number keys come in ascending order whatever the order of insertion, so position follows
  // the skill type. The label goes by position, not by key.
  return Object.entries(role.skill).flatMap(([key, { level }], position): SkillLine | [] => {
    const kind = Number(key);
    const row = LocalConfig.mRole.getRoleSkillByType(role.js_id, kind, level);
    // A skill without a row gives no line but still uses up its position, so the labels of later
    // skills don't shift.
    if (!row) return [];
    // The whole row serves as bonuses, but only if at least one of its two cells holds an id;
    // otherwise the tip shows no bonus button.
    return {
      name: row.name,
      icon: ['zdjn', `rk${row.png}`],
      text: row.txt1,
      level,
      cost: kind === Kind.ultimate ? costOf(row, role) : undefined,
      kind: kind === Kind.ultimate ? undefined : _skillSecArr()[position],
      badges: kind === Kind.leaderOnly ? ['zt1'] : ['zt1', 'zt2'],
      bonuses: idsOf(row.role_mingyun).length + idsOf(row.role_tp).length > 0 ? row : undefined,
      inactive: kind === Kind.leaderOnly && slot !== MAIN_SLOT,
    };
  });
}

/** A pet's one skill in its four stages. */
export function petLines({ entry, jinhua, juexing }: { entry: number; jinhua: number; juexing: number }): SkillLine[] {
  // A pet without a configuration row looks for skill 0; if no skill is found, the list is empty.
  const skill = LocalConfig.mPet.getSkillById(LocalConfig.mPet.getPetConfigById(entry)?.skill ?? 0);
  if (!skill) return [];
  const stages = [
    ['', describeSkill(skill, jinhua) || skill.skill_jysm, ''],
    [gettext(' ·原初'), skill.skill_jx1, gettext(' [color=#E80000]突破等级达到『原初』后解锁[/color]')],
    [gettext(' ·澎湃'), skill.skill_jx2, gettext(' [color=#E80000]突破等级达到『澎湃』后解锁[/color]')],
    [gettext(' ·终焉'), skill.skill_jx3, gettext(' [color=#E80000]突破等级达到『终焉』后解锁[/color]')],
  ] as const;
  // Stages count from 0 and open up to juexing: with 1, the first two are active and the last two
  // show their lock text. Only the first stage has a level, one above jinhua, so jinhua 0 shows as
  // 1.
  return stages.map(([suffix, text, lock], stage) => ({
    name: skill.skill_name + suffix,
    icon: ['chongwuxitong', String(toParts(skill.skill_icon)[stage])],
    text,
    level: stage === 0 ? jinhua + 1 : undefined,
    inactive: stage > juexing,
    lock: stage > juexing ? lock : undefined,
  }));
}
