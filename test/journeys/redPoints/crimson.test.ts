/*
 * Runs the checks of checkPointsOf for crimson, in a test file of its own.
 */
import { checkPointsOf } from './onServer';

checkPointsOf('crimson');
