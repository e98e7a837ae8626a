import { on } from '../api';
import { fly, place } from '../scene';
import { enterScene, noteArrival, runOf } from '../world/runs';

on(1500, ({ player }, { sceneid }) => {
  const { mapid, x, y } = place(player);
  // The client enters where it was sent; anything else is put right.
  if (Number(sceneid) === mapid) enterScene(player);
  else fly(player, mapid, x, y);
});

on(1503, ({ player }, { x, y }) => {
  noteArrival(player);
  runOf(player)?.walk({ x, y });
});
