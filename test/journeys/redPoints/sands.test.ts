/*
 * Runs the four red point tests of `checkPointsOf` for 'sands'.
 */
import { checkPointsOf } from './onServer';

checkPointsOf('sands');
