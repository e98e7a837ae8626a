/*
 * Serves the sign-ins, trial, first charge, contests and goals of a new server, whose rules are in
 * the imported module. Where a request can carry a claim, the claim is made first and the state is
 * the answer, so one command does for both and a 0 only reads. Counted deeds and payments renew
 * what they changed, while entering and a new day settle what is due by mail.
 */
import * as newServer from '#server/activities/newServer';
import { on, onEnter, onNewDay, onPaid } from '#server/api';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import { renew } from '#server/kit';
import type { Player } from '#server/Player';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';

function tellTrial(player: Player): void {
  renew(player, Cmd.req12402, { id: 0 });
  renew(player, Cmd.req12413, { id: 0 });
}

onCounted((player, deed, times) => {
  if (newServer.count(player, deed, times)) tellTrial(player);
});
onDeed('chestOpened', newServer.countTreasure);
onPaid((player, _payId, yuan) => {
  if (newServer.noteCharge(player, yuan)) renew(player, Cmd.req12409, { type: 0 });
});
/**
 * Runs at each entry and again at each change of day, so its steps are called repeatedly for the
 * same player and must not mail the same thing twice.
 */
function settle(player: Player): void {
  newServer.closeContests(player);
  newServer.mailPlaces(player);
  newServer.mailTrial(player);
  newServer.mailCollection(player);
  newServer.mailSignIns(player);
  newServer.mailFirstCharge(player);
}
onEnter(({ player }) => settle(player));
onNewDay((player) => {
  // Settled first, so that the states renewed below already show it.
  settle(player);
  renew(player, Cmd.req12401, { id: 0 });
  tellTrial(player);
});

on(Cmd.req12401, ({ player }, { id }) => {
  if (id) newServer.claimSignIn(player, id);
  return newServer.signIns(player);
});
on(Cmd.req12402, ({ player }, { id }) => {
  if (id) newServer.claimTask(player, id);
  return newServer.trial(player);
});
on(Cmd.req12404, ({ player }) => {
  newServer.claimBox(player);
  return { wlmf: 2 };
});
on(Cmd.req12409, ({ player }, { type }) => {
  if (type === 1) newServer.claimFirstCharge(player);
  return newServer.firstCharge(player);
});
on(Cmd.req12413, ({ player }, { id }) => {
  if (id) newServer.claimMilestone(player, id);
  return newServer.milestones(player);
});
on(Cmd.send2707, ({ player }, { type }) => newServer.contestBoard(player, type));
/** How far the player has come, and the red point of the goals that can be claimed. */
function tellGoals(player: Player): void {
  player.push(Cmd[1466], newServer.ownValues(player));
  player.push(Cmd[1441], { [DefConst.RP_QRBPQMJL]: Number(newServer.hasGoalDue(player)) });
}
onEnter(({ player }) => tellGoals(player));
onNewDay(tellGoals);
// After the first week the end of a run sends nothing.
onDeed('runEnded', (player) => newServer.isFirstWeek(player) && tellGoals(player));
on(Cmd.req2710, ({ player }, { type, id }) => {
  if (id) newServer.claimGoal(player, type, id);
  // Sent on each request, as a claim can put out the red point.
  tellGoals(player);
  return newServer.contestGoals(player, type);
});
