import { on, perPlayer } from '#server/api';
import { Cmd } from '@/core/net/messages';

/** Whether the main city has greeted the player. */
const greeting = perPlayer(() => ({ state: 0 }));

on(Cmd.req1403, ({ player }, { type }) => {
  if (type === 1) greeting(player).state = 1;
  return greeting(player);
});
