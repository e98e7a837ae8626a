/*
 * Runs the checks of checkPointsOf for gods alone.
 */
import { checkPointsOf } from './onServer';

checkPointsOf('gods');
