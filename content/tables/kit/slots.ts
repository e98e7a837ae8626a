import type { ForgeLevelRow } from '@/config/tables/forgeRows';

/** Equipment slots that can be worked on, from weapon to the divine eye. */
export const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/** Levels of working on every slot, keyed by slot and level: weapon, ring, gloves and eye gain attack, the others defence. */
export function forgeLevels(
  unit: number,
  levels: number,
  material: (level: number) => number,
  strength: number,
): Partial<ForgeLevelRow>[] {
  return SLOTS.flatMap((slot) =>
    Array.from({ length: levels }, (_, i) => {
      const level = i + 1;
      const power = strength * level;
      const attacks = [1, 3, 4, 9].includes(slot);
      return {
        id: unit * slot + level,
        material: material(level),
        mindc: attacks ? Math.round(0.8 * power) : 0,
        maxdc: attacks ? power : 0,
        mindef: attacks ? 0 : Math.round(0.4 * power),
        maxdef: attacks ? 0 : Math.round(0.5 * power),
        maxhp: attacks ? 0 : 12 * power,
        crit: slot === 3 ? 10 * level : 0,
      };
    }),
  );
}
