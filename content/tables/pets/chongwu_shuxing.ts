/*
 * Builds one attribute table out of three groups: pets by level, evolution bonuses and awakening
 * bonuses. The ids come from the same kit functions that the pet, evolution and awakening tables
 * use for att, so those references find their rows here.
 */
import { attribute } from '../kit/attributes';
import { classOf, PETS, rarityOf } from '../kit/cast';
import { AWAKENINGS, attributesOf, awakeningAttributes, EVOLUTIONS, evolutionAttributes, LEVELS } from '../kit/pets';
import { table } from '../kit/table';

/** What the master gets from a pet of each class. */
const GIVES = ['attack_per', 'crit_hurt', 'hp_per', 'def_per'] as const;

/**
 * Makes a row for each rarity and stage, with stages counted from 1. Evolution has strength 12, so
 * rarity 2 at stage 3 gets maxdc 72, crit 300 and attack_per 600; attack_speed and crit_hurt
 * depend on the stage alone, here -30 and 600.
 */
const stages = (count: number, idOf: (rarity: number, stage: number) => number, strength: number) =>
  [1, 2, 3].flatMap((rarity) =>
    Array.from({ length: count }, (_, i) => ({
      id: idOf(rarity, i + 1),
      maxdc: strength * rarity * (i + 1),
      attack_speed: -10 * (i + 1),
      crit: 50 * rarity * (i + 1),
      crit_hurt: 200 * (i + 1),
      shuxing_type: attribute('attack_per', 100 * rarity * (i + 1)),
    })),
  );

/** Attributes of every pet on every level, then what evolution and awakening add to them. */
export default table('mStove.parsePetAttr', [
  ...PETS.flatMap((pet) =>
    Array.from({ length: LEVELS }, (_, i) => ({
      id: attributesOf(pet, i + 1),
      maxdc: Math.round((14 + 3.2 * i) * (0.7 + 0.3 * rarityOf(pet))),
      attack_speed: 1600 - 100 * rarityOf(pet),
      crit: 300 + 10 * i,
      crit_hurt: 15_000,
      shuxing_type: attribute(GIVES[classOf(pet) - 1]!, 20 * rarityOf(pet) * (1 + Math.floor(i / 10))),
    })),
  ),
  ...stages(EVOLUTIONS, evolutionAttributes, 12),
  ...stages(AWAKENINGS, awakeningAttributes, 30),
]);
