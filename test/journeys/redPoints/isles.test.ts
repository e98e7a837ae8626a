/*
 * Runs the four red point tests of `checkPointsOf` for 'isles'.
 */
import { checkPointsOf } from './onServer';

checkPointsOf('isles');
