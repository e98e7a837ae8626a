/*
 * Gives the named figures of the village and the valley their places on the map, written as `x;y`.
 */
import { VILLAGE_LORD, VILLAGERS } from '../kit/campaign';
import { VALLEY_LAIRS, VALLEY_PEOPLE } from '../kit/oldTutorial';
import { table } from '../kit/table';

/**
 * A name found in two sources keeps only the later place. Ids follow the order of these keys, so
 * adding a villager shifts those behind it.
 */
const PLACES = { ...VILLAGERS, [VILLAGE_LORD.bl]: VILLAGE_LORD, ...VALLEY_PEOPLE, ...VALLEY_LAIRS };

export default table(
  'mZhanYi.parse_npc',
  Object.entries(PLACES).map(([bl, { x, y }], i) => ({ id: i + 1, bl, coordinate: `${x};${y}` })),
);
