import { on, perPlayer } from '../api';
import { onDeed } from '../deeds';
import { refuse } from '../kit';

const STANDARD_POOL = 2;
const MID_GAME_DRAWS = 64;

/** The standard pool's draws that count toward the special claim, and the character that was claimed last. */
export const specialClaim = perPlayer(({ isMidGame }) => ({ id: 0, num: isMidGame ? MID_GAME_DRAWS : 0 }));

onDeed('draw', (player, { pool, count }) => {
  if (pool === STANDARD_POOL) specialClaim(player).num += count;
});

// The main city asks for the progress on every scene entry. TODO(gacha): the claim of a character.
on(2629, ({ player }, { id }) => (Number(id) === 0 ? specialClaim(player) : refuse('请求无效')));
