/*
 * Runs the shared checks of `checkDoorsInside` for the server 'gods'.
 */
import { checkDoorsInside } from '../inside';

checkDoorsInside('gods');
