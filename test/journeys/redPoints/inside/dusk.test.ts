/*
 * Runs the shared checks of `checkDoorsInside` for the server 'dusk'.
 */
import { checkDoorsInside } from '../inside';

checkDoorsInside('dusk');
