/*
 * Holds the two tables that tie a skill or buff name to a silhouette and a colour, and turns names
 * into picture numbers. The number is the row's index plus one, so `skillIcon`, `buffIcon` and
 * whoever draws from `signs` must read the same order. The name types are derived from the rows,
 * which lets the compiler reject a name that has no row.
 */
import type { Material } from './icons';

/**
 * Icons of skills and buffs. Tables take the number: `skillIcon('fireball')`, `buffIcon('burn')`. The client shows
 * skill/k<number>.png and the buff picture tb<number>.png. New ones go to the end, since their place is their number.
 */

type Sign = readonly [name: string, shape: string, tone: Material];

/**
 * The headings do not restart the count: 'arrow' follows twelve blows and is number 13, 'fireball'
 * is 20. Moving or removing a row renumbers those after it. The compiler checks the third column
 * against `Material`, but the second is a plain string, so a misspelt silhouette shows up when
 * `outline` throws while drawing.
 */
const SKILLS = [
  // blades and blows
  ['slash', 'sword-slice', 'steel'],
  ['heavySlash', 'saber-slash', 'steel'],
  ['whirl', 'spinning-blades', 'frost'],
  ['thrust', 'piercing-sword', 'steel'],
  ['swordRain', 'sword-array', 'amber'],
  ['crossCut', 'crossed-swords', 'ruby'],
  ['charge', 'shield-bash', 'amber'],
  ['quake', 'earth-crack', 'bronze'],
  ['hammerFall', 'hammer-drop', 'amber'],
  ['claw', 'claw-slashes', 'ruby'],
  ['bite', 'carnivore-mouth', 'ruby'],
  ['punch', 'fire-punch', 'amber'],
  // bows and daggers
  ['arrow', 'bow-arrow', 'jade'],
  ['arrowRain', 'arrow-cluster', 'jade'],
  ['snipe', 'bullseye', 'ruby'],
  ['trap', 'wolf-trap', 'bronze'],
  ['shadowStep', 'ninja-heroic-stance', 'violet'],
  ['daggerFan', 'thrown-daggers', 'steel'],
  ['poisonBlade', 'dripping-blade', 'jade'],
  // fire
  ['fireball', 'fireball', 'amber'],
  ['flameWave', 'fire-wave', 'ruby'],
  ['meteor', 'meteor-impact', 'ruby'],
  ['fireRing', 'fire-ring', 'amber'],
  ['dragonBreath', 'dragon-breath', 'ruby'],
  // ice and water
  ['iceBolt', 'ice-bolt', 'frost'],
  ['iceSpear', 'ice-spear', 'frost'],
  ['blizzard', 'snowflake-2', 'frost'],
  ['freeze', 'frozen-block', 'sapphire'],
  ['tidalWave', 'big-wave', 'sapphire'],
  ['waterOrb', 'water-bolt', 'sapphire'],
  // storm
  ['lightning', 'lightning-storm', 'amber'],
  ['chainLightning', 'chain-lightning', 'violet'],
  ['thunderStrike', 'thunder-struck', 'amber'],
  ['tornado', 'tornado', 'aqua'],
  ['windBlade', 'wind-slap', 'aqua'],
  // earth and nature
  ['rockFall', 'falling-rocks', 'bronze'],
  ['stoneSkin', 'stone-block', 'bronze'],
  ['thorns', 'thorny-vine', 'jade'],
  ['poisonCloud', 'poison-cloud', 'jade'],
  ['bloom', 'fire-flower', 'rose'],
  // light and dark
  ['holyLight', 'sunbeams', 'gold'],
  ['judgement', 'winged-sword', 'gold'],
  ['heal', 'healing', 'jade'],
  ['groupHeal', 'heart-wings', 'rose'],
  ['revive', 'angel-wings', 'gold'],
  ['darkOrb', 'unstable-orb', 'violet'],
  ['curse', 'death-skull', 'violet'],
  ['soulDrain', 'extraction-orb', 'violet'],
  ['blackHole', 'vortex', 'violet'],
  ['moonfall', 'moon-orbit', 'sapphire'],
  // support
  ['shield', 'bordered-shield', 'sapphire'],
  ['barrier', 'shield-reflect', 'aqua'],
  ['taunt', 'shouting', 'ruby'],
  ['rage', 'enrage', 'ruby'],
  ['warCry', 'hunting-horn', 'amber'],
  ['haste', 'run', 'aqua'],
  ['focus', 'third-eye', 'violet'],
  ['timeStop', 'hourglass', 'gold'],
  ['summonWolf', 'wolf-howl', 'steel'],
  ['summonSpirit', 'fairy', 'rose'],
  ['summonGolem', 'rock-golem', 'bronze'],
  ['starfall', 'falling-star', 'gold'],
  ['catch', 'fishing-net', 'jade'],
  ['passive', 'upgrade', 'gold'],
  ['lifesteal', 'bleeding-heart', 'ruby'],
  ['luck', 'clover', 'jade'],
] as const satisfies readonly Sign[];

/**
 * Counted apart from the skills, even where a name stands in both tables: 'shield' is buff 4 but
 * skill 51, and 'curse' is buff 12 but skill 47. Names should stay unique within the table, since
 * a search by name stops at the first match.
 */
const BUFFS = [
  ['strength', 'biceps', 'amber'],
  ['frenzy', 'enrage', 'ruby'],
  ['wall', 'checked-shield', 'sapphire'],
  ['shield', 'shield-reflect', 'aqua'],
  ['lifesteal', 'bleeding-heart', 'ruby'],
  ['keenEye', 'bullseye', 'amber'],
  ['regrowth', 'health-increase', 'jade'],
  ['luck', 'clover', 'jade'],
  ['burn', 'flame', 'ruby'],
  ['frozen', 'snowflake-2', 'frost'],
  ['shock', 'lightning-trio', 'amber'],
  ['curse', 'death-skull', 'violet'],
  ['brokenArmour', 'broken-shield', 'bronze'],
  ['fear', 'terror', 'violet'],
  ['timeSand', 'hourglass', 'gold'],
  ['demonGaze', 'evil-eyes', 'rose'],
  ['haste', 'run', 'aqua'],
  ['slow', 'snail', 'bronze'],
  ['poison', 'poison-gas', 'jade'],
  ['silence', 'silenced', 'violet'],
  ['stun', 'knocked-out-stars', 'amber'],
  ['blind', 'sight-disabled', 'ink'],
  ['bless', 'angel-outfit', 'gold'],
  ['reflect', 'divert', 'aqua'],
  ['taunt', 'shouting', 'ruby'],
  ['wealth', 'two-coins', 'gold'],
  ['wisdom', 'brain', 'violet'],
  ['wounds', 'bleeding-wound', 'ruby'],
  ['sleep', 'sleepy', 'sapphire'],
  ['invincible', 'templar-shield', 'gold'],
] as const satisfies readonly Sign[];

/**
 * The union of the first column. It depends on `as const` in the table; `satisfies` checks the
 * rows without widening the names to `string`.
 */
export type SkillIcon = (typeof SKILLS)[number][0];
/**
 * A union of its own, so 'burn' does not compile as a skill. Names found in both tables pass for
 * either, and the caller has to pick the right function.
 */
export type BuffIcon = (typeof BUFFS)[number][0];

/**
 * A name forced past the type check gives 0, because `findIndex` returns -1; real numbers start at
 * 1.
 */
export const skillIcon = (name: SkillIcon): number => SKILLS.findIndex((one) => one[0] === name) + 1;
/**
 * 'burn' stands at index 8 and gives 9.
 */
export const buffIcon = (name: BuffIcon): number => BUFFS.findIndex((one) => one[0] === name) + 1;

/** For the painters of these icons. */
export const signs: { skills: readonly Sign[]; buffs: readonly Sign[] } = { skills: SKILLS, buffs: BUFFS };
