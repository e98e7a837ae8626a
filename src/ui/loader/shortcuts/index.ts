import { dialogs } from './dialogs';
import { dungeon } from './dungeon';
import { hub } from './hub';
import { pickers } from './pickers';
import { holding } from './shortcut';
import { story } from './story';

/** The operations of the module loader that show and hide the windows that it holds. */
export const Shortcuts = holding({ ...dialogs, ...dungeon, ...hub, ...pickers, ...story });
