/*
 * Plays board 7006 on the sands server's slow line, with `slowLine`'s accepted messages.
 */
import { onSlowLine } from '../kit/slowLine';
import { playBoard } from '../kit/slowModes';
import { intended as late } from './slowLine';

export const server = 'sands';

export default { board: onSlowLine(() => playBoard(7006)) };

export const intended = late;
