import { FAR_FUTURE } from '#content/tables/kit/dates';
import { clothOf, contractOf, PETS, rarityOf, spiritOf } from '../kit/cast';
import { attributesOf, ladders } from '../kit/pets';
import { table } from '../kit/table';

export default table(
  'mPet.parsePet',
  PETS.map((pet) => ({
    id: pet.id,
    name: pet.name,
    ...ladders(pet),
    typesm: 230 + ladders(pet).type,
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
  })),
);
