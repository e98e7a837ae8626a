/*
 * Taps at random in the window 'lingjian' on the server 'gods'.
 */
import { tapAtRandom } from './restless';

tapAtRandom('gods', [['lingjian']]);
