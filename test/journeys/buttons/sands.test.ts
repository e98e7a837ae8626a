/*
 * Runs the shared button walk for the module behind the hub's door on the sands server.
 */
import { DOOR, tapAllOf } from './behind';

tapAllOf('sands', [{ key: 'dafuweng', way: DOOR }]);
