/*
 * Taps at random in 'dafuweng', opened with 0, on 'sands'.
 */
import { tapAtRandom } from './restless';

tapAtRandom('sands', [['dafuweng', 0]]);
