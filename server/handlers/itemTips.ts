import { on } from '../api';

// TODO(home): only the level and an empty layout, which is all that the building tip and the warehouse read.
on(12480, ({ player }) => ({ level: player.isMidGame ? 8 : 1, jz: {} }));

/** The enchant family of each enchanted piece. */
on(2883, ({ player }) => ({ list: player.isMidGame ? [0, 0, 1, 3, 0] : [] }));
