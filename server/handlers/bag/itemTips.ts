import { on } from '#server/api';

/** The enchant family of each enchanted piece. */
on(2883, ({ player }) => ({ list: player.isMidGame ? [0, 0, 1, 3, 0] : [] }));
