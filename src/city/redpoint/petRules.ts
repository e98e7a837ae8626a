/*
 * Tells which pets can evolve, awaken, level up or be activated, by comparing their records with
 * the pet tables, the player's level and the items held. The three checks take a single pet;
 * typesOfGrowingPets runs them over the line-up, and typesOfNewPets looks at pets that aren't
 * owned. Nothing is written here: callers get booleans or lists of pet types.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';
import { canPay, entriesOf, player } from './store';

/** What the rules read of a pet's record. */
export interface PetGrowth {
  entry: number;
  /**
   * May be missing, in which case levelOf counts the pet as level 1.
   */
  level?: number;
  jinhua: number;
  juexing: number;
}

const EVOLVES_FROM = 10;
const AWAKENS_FROM = 30;
const TOP_LEVEL = 50;
/**
 * Item and count: three pieces are too few, four are enough.
 */
const FOOD = '100103;4';
const ALL_TYPES = 0;

const rowOf = (pet: PetGrowth) => LocalConfig.mPet.getPetConfigById(pet.entry);
const levelOf = (pet: PetGrowth) => pet.level ?? 1;
/**
 * The second part of a cell divided by "|" names the ladder of steps; a missing row or part gives
 * an empty name.
 */
const ladder = (cell: string | number | undefined) => toParts(cell, '|')[1] ?? '';

export function checkPetJhUp(pet: PetGrowth): boolean {
  // Past the last step there is no row, so the cost is undefined and canPay answers false.
  const step = LocalConfig.mPet.getJinhuaInfoByTypeLevel(ladder(rowOf(pet)?.jinhua), pet.jinhua);
  return levelOf(pet) >= EVOLVES_FROM && canPay(step?.xiaohao);
}

export function checkPetJxUp(pet: PetGrowth): boolean {
  const step = LocalConfig.mPet.getJxInfoByTypeLevel(ladder(rowOf(pet)?.juexing), pet.juexing);
  // A step may have no second cost.
  return levelOf(pet) >= AWAKENS_FROM && canPay(step?.xiaohao) && (!step?.xiaohao_ty || canPay(step.xiaohao_ty));
}

export const checkOnePetevelUp = (pet: PetGrowth): boolean =>
  levelOf(pet) < Math.min(player().level, TOP_LEVEL) && Purse.CompareItemNumSome(FOOD);

/** The types of the missing pets whose activating item is held. */
export const typesOfNewPets = (owned: readonly PetGrowth[]): number[] =>
  LocalConfig.mPet
    .dealPetArr(owned, ALL_TYPES)
    .flatMap((pet) =>
      !('entry' in pet) && Number(GameService.bag.getItemByBaseid(pet.judge)?.num) >= 1 ? [Number(pet.type)] : [],
    );

/** The types of the line-up's pets that can evolve, awaken or level up. */
export function typesOfGrowingPets(pets: Readonly<Record<number, PetGrowth>>): number[] {
  // Empty places of the line-up hold no positive uid and are skipped, as are uids without a record
  // or a config row. Two growing pets of the same type give that type twice.
  return entriesOf(GameService.battle.battleConfig?.pet).flatMap((uid) => {
    const pet = Number(uid) > 0 ? pets[Number(uid)] : undefined;
    const row = pet && rowOf(pet);
    return pet && row && (checkPetJhUp(pet) || checkPetJxUp(pet) || checkOnePetevelUp(pet)) ? [Number(row.type)] : [];
  });
}
