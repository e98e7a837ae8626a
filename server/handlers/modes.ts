import { on } from '../api';
import { startOf } from '../Purchases';
import { ownedRoles } from '../roles';

const WEEK = 7 * 86_400_000;

// No guide of the first visit is left to show.
on(1000, () => ({ list: {} }));
on(3000, () => ({ zhengZhanLevel: 1 }));
on(3001, () => ({}));
on(12855, () => ({ type: 1 }));

on(12380, ({ player }) => {
  const highest = Number(player.detail.shenyuan_highest);
  return { highest, select: highest + 1, week_gift: 0, week_highest: highest, gift_list: {} };
});

// TODO(modes): what the HUD asks for in the tower; nothing is on offer there yet.
for (const id of [12434, 12439]) on(id, () => {});
// TODO(modes): only what the line-up shows; nobody is wounded.
on(12430, ({ player }, { id }) => {
  const js = Object.fromEntries(ownedRoles(player).map(({ js_id }) => [js_id, { hp: 100, mp: 100 }]));
  return Number(id) === -2 ? { id, js, carry: {} } : { id, level: 0, time: (startOf('week') + WEEK) / 1000 };
});
on(12438, () => ({ ret: 0 }));
