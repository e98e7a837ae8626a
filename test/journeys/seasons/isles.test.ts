/*
 * Taps at random in three windows on 'isles', two opened with 0.
 */
import { tapAtRandom } from './restless';

tapAtRandom('isles', [['miwuqundao', 0], ['newActive', 0], ['threeday']]);
