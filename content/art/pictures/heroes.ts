import { characterFigures, characterHeads } from '../series';

/** Characters by the addresses that the client forms of their ids. */
export default { ...characterHeads('hero_head/{}.png', 110), ...characterFigures('hero/{}.png') };
