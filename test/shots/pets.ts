/*
 * Opens the pet window on a chosen pet and tab, then taps, changes the pet or lays a pop-up over
 * it. Plain tap scenes need no undo function. The others return one: for the filter, for the
 * changed pet, or the one the pop-up helper hands out.
 */
import { DEER, FOX, LION, MOUSE, openPet, openSpare, openSpareTab, petOf, STRANGER } from '#test/kit/pets';
import { given, open, pass, type Scene, tap } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

const WEAPON = 1001;

/**
 * The opening has already begun when this is called, as it is passed as a promise, and the taps
 * wait until it has finished.
 */
async function taps(opening: Promise<void>, ...paths: string[]): Promise<void> {
  await opening;
  for (const path of paths) await tap(path);
}

/** Raises a stage as the server's answer would. */
async function risen(tab: number, fields: object): Promise<() => unknown> {
  // The pet has to be on screen before its fields change, or the rise itself wouldn't be seen.
  await openPet(LION, tab);
  // The answer holds the former values, and the undo sends them back through the same call.
  const before = await given('pets.change', LION, fields);
  await pass(2500);
  return () => given('pets.change', LION, before);
}

/**
 * Fills both places in turn: open the picker, choose a card, confirm. The second round takes card
 * #2, not #0. The first two entries alone leave the picker open with a card chosen, which the
 * picker scene uses.
 */
const pickBoth = ['btn_add1', 'PetPicker/n3/#0', 'PetPicker/n4', 'btn_add2', 'PetPicker/n3/#2', 'PetPicker/n4'];
/**
 * Pets in use are left out, so only free ones are offered for decomposition. The list is read when
 * the pop-up is filled, and the pets must be loaded by then.
 */
const idle = () => GameService.pet.petArr!.filter(({ useing }) => !useing);

export default {
  elements: () => taps(open('chongwuxt2', 0), 'buchong1/n11'),
  nobody: async () => {
    // The filter is a global value that the window reads, so it's set before the opening and goes
    // back to 0 afterwards.
    GConst.PET_FILTER_INDEX = 6;
    await open('chongwuxt2', 1);
    return () => (GConst.PET_FILTER_INDEX = 0);
  },
  preview: () => openPet(STRANGER),
  finalEvolution: () => openPet(STRANGER, 1),
  finalAwakening: () => openPet(STRANGER, 2),
  tooYoung: () => openPet(MOUSE, 1),
  level: () => taps(openPet(DEER), 'lanmu1/btn_add', 'PetLevel/btn_add', 'PetLevel/btn_add'),
  bossLevel: () => taps(openPet(FOX), 'lanmu1/btn_add'),
  reset: () => taps(openPet(LION), 'lanmu1/btn_add', 'PetLevel/n51'),
  // Raises the field that belongs to the tab: jinhua is shown on tab 1, juexing on tab 2.
  evolved: () => risen(1, { jinhua: 6 }),
  awakened: () => risen(2, { juexing: 2 }),
  ownSkill: () => taps(openPet(LION), 'com_jn'),
  bookSkill: () => taps(openPet(LION), 'skillion_1'),
  learning: () => taps(openPet(LION, 3), 'lanmu6/n9/#1', 'lanmu6/btn_jx'),
  study: () => taps(openSpareTab('PetStudyTab'), 'books/#0'),
  picker: () => taps(openSpareTab('PetFuseTab'), ...pickBoth.slice(0, 2)),
  fusion: () => taps(openSpareTab('PetFuseTab'), ...pickBoth),
  swap: () => taps(openSpareTab('PetSubstitutionTab'), ...pickBoth),
  personality: async () => {
    await openPet(LION);
    // The pop-up gets its pet in the callback, and the result is returned as it is, so that the
    // helper decides how the pop-up is closed.
    return openSpare(new (use('PetCharacter'))(), (popUp) => popUp.setData(petOf(LION)));
  },
  equipment: async () => {
    await openPet(LION);
    // This pop-up takes the equipment number and the pet's uid, not the pet object as the one
    // above does.
    return openSpare(new (use('PetEquipReplace'))(), (popUp) => popUp.setData(WEAPON, petOf(LION).uid));
  },
  batchDecomposition: async () => {
    await open('chongwuxt2', 0);
    return openSpare(new (use('BatchDecomposition'))(), (popUp) => popUp.setData(idle()));
  },
  fastDecomposition: async () => {
    await open('chongwuxt2', 0);
    return openSpare(new (use('FastDecomposition'))(), (popUp) => popUp.setData(idle()));
  },
} satisfies Record<string, Scene>;

/** The last evolution has no price. */
const isLast = [/nothing is in list$/];
/** The open menu lies over the cards. */
export const intended = {
  elements: [/listCard.*n13\/item/],
  nobody: [/it is empty/],
  preview: isLast,
  finalEvolution: isLast,
  finalAwakening: isLast,
};
