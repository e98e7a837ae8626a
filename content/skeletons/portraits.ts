import { HEROES } from './heroes';
import { portrait } from './kit/portrait';

/** The large pictures of the same characters, in one part each. */
export default HEROES.map((look) => portrait({ ...look, name: `${Number(look.name) + 10000}_1` }));
