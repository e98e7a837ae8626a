/*
 * Provides the pet classes to the registry under their own names, so that callers such as
 * ShownPetPage reach them through use() instead of importing them.
 */
import { type Provided, provide } from '@/core/registry';
import { PetEquipReplace } from '../equipment/PetEquipReplace';
import { PetCharacter } from '../growth/PetCharacter';
import { BatchDecomposition } from '../list/BatchDecomposition';
import { FastDecomposition } from '../list/FastDecomposition';
import { PetFuseTab } from '../pairs/PetFuseTab';
import { PetSubstitutionTab } from '../pairs/PetSubstitutionTab';
import { PetStudyTab } from '../skills/PetStudyTab';
import { PetSystem2Window } from './PetSystem2Window';
import { PetSystemWindow } from './PetSystemWindow';

const classes = provide({
  PetSystem2Window,
  PetSystemWindow,
  // No screen opens these yet.
  BatchDecomposition,
  FastDecomposition,
  PetCharacter,
  PetEquipReplace,
  PetFuseTab,
  PetStudyTab,
  PetSubstitutionTab,
});
/**
 * Derives the registry's types from the object above, so a class added there is typed for use()
 * too.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
