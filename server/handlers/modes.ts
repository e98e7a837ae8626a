import { on } from '../api';

// No guide of the first visit is left to show.
on(1000, () => ({ list: {} }));
on(3000, () => ({ zhengZhanLevel: 1 }));
on(3001, () => ({}));
on(12855, () => ({ type: 1 }));

on(12380, ({ player }) => {
  const highest = Number(player.detail.shenyuan_highest);
  return { highest, select: highest + 1, week_gift: 0, week_highest: highest, gift_list: {} };
});

// Positive ids name a stage; the client asks with 0 for the overview and with -2 for the party.
on(12450, (_, { id }: { id: number }) =>
  Number(id) === -2 ? { id, js: {} } : { id, select: 1, highest: 1012, num: 0 },
);

// TODO(modes): what the HUD asks for in the tower and in the endless mode; nothing is on offer there yet.
for (const id of [12434, 12439, 12454, 12459]) on(id, () => {});
