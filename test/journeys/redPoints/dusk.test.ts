/*
 * Runs the checks of checkPointsOf for dusk alone.
 */
import { checkPointsOf } from './onServer';

checkPointsOf('dusk');
