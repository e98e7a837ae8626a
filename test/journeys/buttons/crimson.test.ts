/*
 * Runs the shared button walk for the module behind the hub's door on the crimson server.
 */
import { DOOR, tapAllOf } from './behind';

tapAllOf('crimson', [{ key: 'xhmt', way: DOOR }]);
