import { on } from '#server/api';
import { claim, mapSeen, recall, sendOut, strongholds } from '#server/home/dispatch';
import { startOf } from '#server/shop/Purchases';

/** The temperature that the map shows changes from day to day. */
const temperature = () => 12 + (Math.floor(startOf('day') / 86_400_000) % 15);

on(12483, ({ player }) => ({ wendu: temperature(), list: strongholds(player) }));
on(12484, ({ player }, { jd_id, js }) => ({ time: sendOut(player, jd_id, js) }));
on(12485, ({ player }, { jd_id }) => {
  recall(player, jd_id);
  return {};
});
on(12486, ({ player }, { jd_id }) => ({ list: claim(player, jd_id) }));
on(12487, ({ player }, { type }) => ({ click: mapSeen(player, Number(type) === 1) }));
