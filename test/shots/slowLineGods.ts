/*
 * Runs the summon mode of the gods server on a slow line, accepting the same messages as
 * `slowLine`.
 */
import { onSlowLine } from '../kit/slowLine';
import { playSummoned } from '../kit/slowModes';
import { intended as late } from './slowLine';

export const server = 'gods';

export default { summon: onSlowLine(() => playSummoned('lingJian', 'lingjian', 'lingjianmingtan_ui')) };

export const intended = late;
