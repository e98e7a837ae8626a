/*
 * Answers the daily and the limited sign-in, claiming first when the id asks for it, and calls
 * mailLimited at each entry and, before the renewals, at each new day.
 */
import * as signIns from '#server/activities/signIns';
import { on, onEnter, onNewDay } from '#server/api';
import { renew } from '#server/kit';
import { Cmd } from '@/core/net/messages';

on(Cmd.req12403, ({ player }, { id }) => {
  if (id === 1) signIns.signToday(player);
  return signIns.dailySignIn(player);
});
on(Cmd.req12533, ({ player }, { id }) => {
  if (id) signIns.claimLimited(player, id);
  return signIns.limitedSignIn(player);
});
onEnter(({ player }) => signIns.mailLimited(player));
onNewDay((player) => {
  signIns.mailLimited(player);
  renew(player, Cmd.req12403, { id: 0 });
  renew(player, Cmd.req12533, { id: 0 });
});
