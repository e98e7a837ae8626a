import { on, perPlayer } from '#server/api';
import { count } from '#server/kit';

// TODO(home): only the level and the building plan in use; all three are empty.
const PLANS = 3;
const SET = 1;

const home = perPlayer(() => ({ jiayuan_jz_id: 1 }));

on(12480, ({ player }) => ({ level: player.isMidGame ? 8 : 1, jz: {}, ...home(player) }));
on(12482, () => undefined);
on(12502, ({ player }, { type, id }) => {
  if (Number(type) === SET) home(player).jiayuan_jz_id = count(id, PLANS);
  return { old_jiayuan_jz_set: { 1: [], 2: [], 3: [] } };
});
