import { GROWN } from '#content/tables/kit/skillValues';

/** What a buff changes, as shares: 0.1 is ten percent more. */
export interface Modifiers {
  attack?: number;
  defence?: number;
  life?: number;
  /** Plain attacks come this much faster. */
  haste?: number;
  crit?: number;
  skillDamage?: number;
  damageTaken?: number;
  healingTaken?: number;
  /** Of the damage dealt, returned as life. */
  leech?: number;
  /** Of the greatest life, each second; below 0 it hurts. */
  regeneration?: number;
  /** Chance to lose an attack. */
  stun?: number;
  /** Skills are ready this much sooner. */
  cooldown?: number;
  /** More finds. */
  luck?: number;
}

/** Rows of the buff table. */
// biome-ignore format: in the table's order
export const Buff = {
  might: 1, frenzy: 2, bulwark: 3, shield: 4, leech: 5, keenEye: 6, regeneration: 7, luck: 8,
  burn: 9, frost: 10, paralysis: 11, curse: 12, brokenArmour: 13, fear: 14, timeSand: 15, gaze: 16,
  anger: 69, duskForm: 70, starlight: 76, starlightSpent: 7076,
} as const;

/** The same with the strength of the skill that brings them. */
export const Grown = {
  might: GROWN + Buff.might,
  frenzy: GROWN + Buff.frenzy,
  bulwark: GROWN + Buff.bulwark,
  keenEye: GROWN + Buff.keenEye,
  regeneration: GROWN + Buff.regeneration,
  brokenArmour: GROWN + Buff.brokenArmour,
  gaze: GROWN + Buff.gaze,
} as const;

export const HARMFUL: readonly number[] = [
  ...[Buff.burn, Buff.frost, Buff.paralysis, Buff.curse, Buff.brokenArmour, Buff.fear, Buff.gaze],
];

/** What each does unless its source says otherwise. */
export const BUFF_EFFECTS: Readonly<Record<number, Modifiers>> = {
  [Buff.might]: { attack: 0.1 },
  [Buff.frenzy]: { haste: 0.2 },
  [Buff.bulwark]: { defence: 0.15 },
  [Buff.leech]: { leech: 0.03 },
  [Buff.keenEye]: { crit: 0.1 },
  [Buff.regeneration]: { regeneration: 0.01 },
  [Buff.luck]: { luck: 0.1 },
  [Buff.burn]: { regeneration: -0.01 },
  [Buff.frost]: { haste: -0.4 },
  [Buff.paralysis]: { stun: 0.3 },
  [Buff.curse]: { healingTaken: -0.5 },
  [Buff.brokenArmour]: { defence: -0.2 },
  [Buff.fear]: { attack: -0.15 },
  [Buff.timeSand]: { cooldown: 0.25 },
  [Buff.gaze]: { damageTaken: 0.1 },
  [Buff.duskForm]: { haste: 0.3, crit: 0.2 },
  [Buff.starlight]: { skillDamage: 0.003 },
};
