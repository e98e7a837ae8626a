import { FAR_FUTURE } from '#content/tables/kit/dates';
import { clothOf, contractOf, PETS, type Pet, rarityOf, spiritOf } from '../kit/cast';
import { attributesOf, ladders } from '../kit/pets';
import { table } from '../kit/table';

/** The companion of the autumn festival has the looks and the skills of another pet. */
const FEAST_PET = { id: 214, like: 112, name: '月下云羊', pingbi: 1, open: FAR_FUTURE };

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

const { like, ...feastPet } = FEAST_PET;

export default table('mPet.parsePet', [
  ...PETS.map(rowOf),
  { ...rowOf(PETS.find(({ id }) => id === like)!), ...feastPet },
]);
