import { outfitPortrait } from '#content/tables/kit/outfits';
import portraits from './portraits';

const FLOWER_QUEEN = String(outfitPortrait(18));

/** The skin that the first place of a season wins. */
export default portraits
  .filter(({ name }) => String(name) === FLOWER_QUEEN)
  .map((one) => ({ ...one, name: 'tb_LODING1' }));
