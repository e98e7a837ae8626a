/*
 * Runs the summon mode of the crimson server on a slow line, accepting the same messages as
 * `slowLine`.
 */
import { onSlowLine } from '../kit/slowLine';
import { playSummoned } from '../kit/slowModes';
import { intended as late } from './slowLine';

export const server = 'crimson';

export default { summon: onSlowLine(() => playSummoned('xingHong', 'xhmt', 'xinghongmingtan_ui')) };

export const intended = late;
