import { on } from '#server/api';
import { Cmd } from '@/core/net/messages';

/** The enchant family of each enchanted piece. */
on(Cmd.reqFumoInfo1, ({ player }) => ({ list: player.isMidGame ? [0, 0, 1, 3, 0] : [] }));
