import { on } from '#server/api';
import { rankBoard, recordFloor } from '#server/modes/ranks/ranks';

on(12360, ({ player }) => {
  // An account may start with floors behind it.
  recordFloor(player, 'abyss', Number(player.detail.shenyuan_highest));
  return rankBoard(player, 'abyss');
});
on(13210, ({ player }) => rankBoard(player, 'fogIsland'));
on(13410, ({ player }) => rankBoard(player, 'ruinedDomain'));
