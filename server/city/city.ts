import { clock } from '@/engine/clock';
import { perPlayer } from '../api';
import { rows } from '../tables';

/** How long the mid-game account has been away, in seconds. */
const AWAY = 9 * 3600 + 25 * 60;

/** The start of the idle period, in seconds. */
export const idleChest = perPlayer(({ isMidGame }) => ({
  since: Math.floor(clock.wall() / 1000) - (isMidGame ? AWAY : 0),
  /** By item: the seconds that the last claim left towards the next one. */
  begun: new Map<number, number>(),
}));

/** By notice id. The mid-game account has seen all bulletins. */
export const noticeStates = perPlayer(({ isMidGame }) =>
  Object.fromEntries(
    rows('mGonggao.parseNotice').map(({ id }) => [Number(id), { log: Number(isMidGame), log2: 0, reward: 0 }]),
  ),
);
