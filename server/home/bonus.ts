import { goodsRow, HOME_BAG } from '../bag/goods';
import type { Good, Player } from '../Player';
import { type Bonus, type Detachment, elementOfLead } from '../roles/attributes';
import { SkillSlot } from '../roles/lineUp';
import { rows } from '../tables';
import { home } from './home';
import { standing } from './layouts';

/** The field of the player record that an attribute trait raises. */
const FIELDS: Readonly<Record<number, string>> = {
  1: 'maxdc',
  2: 'maxhp',
  3: 'crit_hurt',
  4: 'skill_per',
  9: 'maxdef',
  10: 'attack_speed_per',
  11: 'violent_per',
  12: 'shanbi',
};
/** Skills, by trait. All but that of errands are in hundredths of a percent. */
export const FurnitureSkill = { DREAMS: 5, FORTUNE: 6, TAILWIND: 7, INSPIRATION: 8 } as const;
const WHOLE = 10_000;
/** From this level of the dormitory on, attributes count two steps more. */
const RAISED_FROM = 15;
const MORE_STEPS = 2;

const traits = ({ jzatt1 }: Good) =>
  (jzatt1 ? String(jzatt1).split('|') : []).map((roll) => roll.split(';').map(Number));

/** What the buildings of the plan in use, or of the team's, add; those of another element than the leader's count half. */
export function furnitureBonus(player: Player, team?: Detachment): Bonus {
  const { level, layouts } = home(player);
  const plan = team?.plan ?? home(player).plan;
  const element = elementOfLead(player, team?.js[1]);
  const steps = rows('HouseConfig.parse_jiayuanxt_ct_01').length;
  const total: Bonus = {};
  for (const id of Object.keys(standing(player, layouts[plan]!))) {
    for (const [of = 0, trait = 0, value = 0] of traits(player.page(HOME_BAG)[id]!)) {
      const field = FIELDS[trait];
      const step = Number(rows('HouseConfig.parse_jiayuanxt_jianzhu_01').find((row) => row.id === trait)?.qujian);
      const raised = level < RAISED_FROM ? value : Math.min(value + MORE_STEPS * step, steps * step);
      if (field) total[field] = (total[field] ?? 0) + Math.floor(of === element ? raised : raised / 2);
    }
  }
  return total;
}

/** What the statue of a character on the street does for its ultimate skill. */
export function statueBonus(player: Player, js_id: number, team?: Detachment) {
  const { plan, layouts } = home(player);
  const statue = Object.keys(standing(player, layouts[team?.plan ?? plan]!))
    .map((id) => player.page(HOME_BAG)[id]!)
    .find(({ entry }) => goodsRow(entry)?.roleskill === `${js_id};${SkillSlot.ultimate}`);
  const [damage = 0, cooldown = 0, energy = 0] = String(statue?.skill_jiaju ?? '')
    .split(';')
    .map(Number);
  return { damage: damage / WHOLE, cooldown, energy, heals: Number(statue?.skill_jiaju_yincang) === 1 };
}

/** A skill of the furniture in the plan in use: its values don't add up, the last piece decides. */
export function furnitureSkill(player: Player, trait: number): number {
  const { plan, layouts } = home(player);
  const rolls = Object.keys(standing(player, layouts[plan]!)).flatMap((id) => traits(player.page(HOME_BAG)[id]!));
  return rolls.findLast(([, skill]) => skill === trait)?.[2] ?? 0;
}

/** How many times as much, or as fast, a skill of the furniture makes it. */
export const furnitureFactor = (player: Player, trait: number): number => 1 + furnitureSkill(player, trait) / WHOLE;
