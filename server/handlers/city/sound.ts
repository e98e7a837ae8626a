import { on, perPlayer } from '#server/api';

/** Whether the main city has greeted the player. */
const greeting = perPlayer(() => ({ state: 0 }));

on(1403, ({ player }, { type }) => {
  if (Number(type) === 1) greeting(player).state = 1;
  return greeting(player);
});
