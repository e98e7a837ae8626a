/*
 * Makes a row for each pet in PETS, then one more for the feast pet, modelled on an existing pet.
 */
import { FAR_FUTURE } from '#content/tables/kit/dates';
import { clothOf, contractOf, FEAST_PET, PETS, type Pet, rarityOf, spiritOf } from '../kit/cast';
import { attributesOf, ladders } from '../kit/pets';
import { table } from '../kit/table';

/**
 * Rarity drives size and bonus: rarity 2 gives scale 1.4 and add_per 80, rarity 3 gives 1 and 100.
 */
const rowOf = (pet: Pet) => ({
  id: pet.id,
  name: pet.name,
  ...ladders(pet),
  typesm: 540 + ladders(pet).type,
  element: pet.element,
  quality: rarityOf(pet),
  cloth: clothOf(pet),
  scale: rarityOf(pet) > 2 ? 1 : 1.4,
  att: attributesOf(pet),
  add_per: 40 + 20 * rarityOf(pet),
  skill: pet.id,
  limit: 50,
  judge: contractOf(pet),
  spirit: spiritOf(pet),
  // The black dragon waits for its festival.
  pingbi: pet.id === 130 ? 1 : 0,
  open: pet.id === 130 ? FAR_FUTURE : 1,
});

/**
 * The feast pet keeps the skill, attributes and contract of the pet it is like, so that id must
 * exist in PETS.
 */
export default table('mPet.parsePet', [
  ...PETS.map(rowOf),
  {
    ...rowOf(PETS.find(({ id }) => id === FEAST_PET.like)!),
    id: FEAST_PET.id,
    name: '月下云羊',
    pingbi: 1,
    open: FAR_FUTURE,
  },
]);
