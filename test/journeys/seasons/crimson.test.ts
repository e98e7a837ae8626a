/*
 * Taps at random in the window 'xhmt' on the server 'crimson'.
 */
import { tapAtRandom } from './restless';

tapAtRandom('crimson', [['xhmt']]);
