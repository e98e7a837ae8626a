import { on, perPlayer } from '../api';
import { pets } from '../pets';
import { roles } from '../roles';

/** Who fights, by slot: characters, pets and battle skills. */
export const lineUp = perPlayer((player) => {
  const slots = (ids: number[]): Record<number, number> => Object.fromEntries(ids.map((id, i) => [i + 1, id]));
  const owned = Object.values(roles(player)).filter(({ jihuo }) => jihuo === 1);
  const used = Object.values(pets(player)).filter(({ useing }) => useing === 1);
  return {
    js: slots(owned.slice(0, 3).map(({ js_id }) => js_id)),
    pet: slots(used.map(({ uid }) => uid)),
    '1_skill': slots([]),
  };
});

/** Balls for catching monsters. */
const balls = perPlayer(() => ({ num: 12 }));

// Where the player is: the sample game knows the city only.
on(1602, () => ({ in_play: 0, in_battle: 0 }));
on(1940, ({ player }) => lineUp(player));
on(12321, ({ player }, { type }: { type: number }) => ({ type, num: balls(player).num }));
