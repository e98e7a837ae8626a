/*
 * Runs the shared checks of `checkDoorsInside` for the server 'isles'.
 */
import { checkDoorsInside } from '../inside';

checkDoorsInside('isles');
