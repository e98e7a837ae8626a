/*
 * Runs the shared checks of `checkDoorsInside` for the server 'crimson'.
 */
import { checkDoorsInside } from '../inside';

checkDoorsInside('crimson');
