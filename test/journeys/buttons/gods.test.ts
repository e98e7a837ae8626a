/*
 * Runs the shared button walk for the module behind the hub's door on the gods server.
 */
import { DOOR, tapAllOf } from './behind';

tapAllOf('gods', [{ key: 'lingjian', way: DOOR }]);
