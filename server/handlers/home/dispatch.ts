/*
 * Answers the home's dispatch requests by handing them to the dispatch functions, and wraps what
 * these return in the fields of each answer.
 */
import { on } from '#server/api';
import { claim, mapSeen, recall, sendOut, strongholds } from '#server/home/dispatch';
import { startOf } from '#server/shop/Purchases';
import { Cmd } from '@/core/net/messages';

/** The temperature that the map shows changes from day to day. */
const temperature = () => 12 + (Math.floor(startOf('day') / 86_400_000) % 15);

// The day number modulo 15 keeps `wendu` between 12 and 26: a remainder of 0 gives 12, and 14
// gives 26.
on(Cmd.req12483, ({ player }) => ({ wendu: temperature(), list: strongholds(player) }));
on(Cmd.req12484, ({ player }, { jd_id, js }) => ({ time: sendOut(player, jd_id, js) }));
on(Cmd.req12485, ({ player }, { jd_id }) => {
  recall(player, jd_id);
  return {};
});
on(Cmd.req12486, ({ player }, { jd_id }) => ({ list: claim(player, jd_id) }));
on(Cmd.req12487, ({ player }, { type }) => ({ click: mapSeen(player, type === 1) }));
