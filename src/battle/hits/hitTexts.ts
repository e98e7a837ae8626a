/** Bits of a hit's flag. A critical hit has the flag 1 and no other bit. */
export const HitFlag = { CRITICAL: 1, CURSE: 4, EXECUTE: 16, DODGE: 32 } as const;

/** Who dealt a hit: one of the player's two followers, another member of the party, a boss, or anybody else. */
export type Dealer = 'follower' | 'pet' | 'greatPet' | 'boss' | 'other';

/** How a hit is shown: the style of its text, and the row of the shake table, if the screen shakes. */
export interface HitLook {
  style: string;
  shake?: number;
}

export const DODGE_STYLE = '100';
export const EXECUTE_STYLE = '101';

// biome-ignore format: one dealer a line
const LOOKS: Readonly<Record<Dealer, { critical: HitLook; skill: HitLook; plain: HitLook }>> = {
  follower: { critical: { style: 'zhiyuan_crit', shake: 2 }, skill: { style: 'zhiyuan_skill' }, plain: { style: 'zhiyuan_hit' } },
  pet: { critical: { style: 'pet_crit', shake: 3 }, skill: { style: 'pet_skill' }, plain: { style: 'pet_hit' } },
  greatPet: { critical: { style: 'pet_crit', shake: 4 }, skill: { style: 'pet_skill' }, plain: { style: 'pet_hit' } },
  boss: { critical: { style: 'crit', shake: 2 }, skill: { style: 'self_skill' }, plain: { style: 'hit', shake: 9 } },
  other: { critical: { style: 'crit', shake: 2 }, skill: { style: 'self_skill' }, plain: { style: 'hit' } },
};
const CURSE: HitLook = { style: 'curse' };
const EXECUTE: HitLook = { style: EXECUTE_STYLE };

/** Null for a hit that shows no number. */
export function lookOfHit(dealer: Dealer, value: number, flag: number, skillid: number): HitLook | null {
  if (flag === HitFlag.CRITICAL && value) return LOOKS[dealer].critical;
  if (skillid) return LOOKS[dealer].skill;
  if (value) return LOOKS[dealer].plain;
  if (flag & HitFlag.CURSE) return CURSE;
  return flag & HitFlag.EXECUTE ? EXECUTE : null;
}

/** The number in a text, in hundred millions ("y") or ten thousands ("w") where it is that large. */
export function inLargeUnits(text: string): string {
  const value = Number(text.replace(/\D/g, ' '));
  if (value >= 1e8) return `${Math.floor(value / 1e8)}y`;
  return value >= 1e4 ? `${Math.floor(value / 1e4)}w` : String(value);
}
