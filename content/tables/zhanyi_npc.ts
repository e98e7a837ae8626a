/*
 * Numbers the villagers from 1 in the order of VILLAGERS; the lord, appended last, gets the
 * highest id.
 */
import { VILLAGE_LORD, VILLAGERS } from './kit/campaign';
import { table } from './kit/table';

const PLACES = [...Object.entries(VILLAGERS).map(([bl, { x, y }]) => ({ bl, x, y })), VILLAGE_LORD];

export default table(
  'mZhanYi.parse_npc',
  PLACES.map(({ bl, x, y }, i) => ({ id: i + 1, bl, coordinate: `${x};${y}` })),
);
