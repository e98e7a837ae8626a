import type { Cell } from '@/config/archive/cells';
import { gettext } from '@/core/text/GetTextUtil';

/** The `type` of casts and of cooldown messages. */
export const SkillKind = { battle: 1, leader: 2, firstSupport: 3, secondSupport: 32 } as const;
export type RoleKind = 2 | 3 | 32;

/** Where the role skill of each kind comes from, and what pays for it. */
export const ROLE_KINDS = {
  2: { slot: 1, entry: '2_skill', pool: 'mp', most: 'maxmp' },
  3: { slot: 2, entry: '3_skill', pool: 'zhiyuan_mp_2', most: 'zhiyuan_maxmp_2' },
  32: { slot: 3, entry: '4_skill', pool: 'zhiyuan_mp_3', most: 'zhiyuan_maxmp_3' },
} as const;

export const isRoleKind = (kind: number | undefined): kind is RoleKind => kind !== undefined && kind in ROLE_KINDS;

/** Battle skills and empty buttons draw on the leader's energy. */
export const sourceOf = (kind: number | undefined) => ROLE_KINDS[isRoleKind(kind) ? kind : SkillKind.leader];

/** What a skill button holds; an empty one has no `type`. */
export interface SkillData {
  id: number;
  type?: number;
  /** Slot of a battle skill. */
  index?: number;
  /** 1 for a battle skill, 2 for a role skill. */
  skillType?: number;
  energy?: number;
  /** 1 casts with the violent action. */
  shifang?: number;
  /** Type and level of a role skill. */
  skillid?: number;
  level?: number;
}

/** The entry of a list "a;b;c" for an oath level; 0 when it is missing. */
export const atOath = (list: Cell | undefined, oath: number): number => Number(String(list).split(';')[oath]) || 0;

/** `zhandou` of a battle skill. */
const Only = { inCombat: 1, outOfCombat: 2 } as const;

export interface CastState {
  isCooling: boolean;
  inCombat: boolean;
  zhandou?: number;
  energy: number;
  maxEnergy: number;
}

/** Why a cast can't succeed, or null. A throttled refusal is shown at most once a second. */
export function castRefusal(skill: SkillData, state: CastState): { text: string; throttled?: true } | null {
  const { inCombat, zhandou, energy, maxEnergy } = state;
  const throttled = true;
  if (state.isCooling) return { text: gettext('技能冷却中'), throttled };
  if (skill.type === SkillKind.battle) {
    if (!inCombat && zhandou === Only.inCombat) return { text: gettext('只能在战斗中使用.'), throttled };
    if (inCombat && zhandou === Only.outOfCombat) return { text: gettext('只能在战斗外使用..'), throttled };
  } else if (!inCombat) {
    return { text: gettext('只能在战斗中使用...'), throttled };
  }
  if (!skill.id || !skill.type) return { text: gettext('槽位未装备技能') };
  if (!skill.energy || energy >= skill.energy) return null;
  return { text: gettext('能量不足 {0} , 当前 {1}/{2}', [skill.energy, energy, maxEnergy]) };
}

/** The time left after a cooldown was lengthened. A full length of 1 stands for "never cooled down". */
export const lengthened = (left: number, by: number, full: number): number =>
  full === 1 ? by : Math.min(full, left + by);

/** Whole seconds, and in the last one tenths from 0.9 down to 0.0. */
export const countdownText = (ms: number): string =>
  ms > 1000 ? String(Math.ceil(ms / 1000)) : ((Math.ceil(ms / 100) - 1) / 10).toFixed(1);
