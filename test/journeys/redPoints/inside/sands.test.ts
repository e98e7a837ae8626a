/*
 * Runs the shared checks of `checkDoorsInside` for the server 'sands'.
 */
import { checkDoorsInside } from '../inside';

checkDoorsInside('sands');
