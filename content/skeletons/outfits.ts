import { OUTFITS, outfitBody, outfitPortrait } from '../tables/kit/outfits';
import { HEROES } from './heroes';
import { person } from './kit/person';
import { portrait } from './kit/portrait';

/** Portraits and small figures of the skins that characters can change into. */
export default OUTFITS.flatMap(({ character, look }) => {
  const dressed = { ...HEROES.find(({ name }) => name === String(70000 + character))!, ...look };
  return [
    portrait({ ...dressed, name: `${outfitPortrait(character)}_1` }),
    person({ ...dressed, name: String(outfitBody(character)) }),
  ];
});
