import { on, onEnter, perPlayer } from '#server/api';
import { refuse } from '#server/kit';
import { noteArrival, resumeRun, returnToCity, runOf } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';
import { PauseType } from '@/modes/pauses';

/** The course of a run in any mode: pauses, portals and ends. */

const CHANNEL_START = 1;

onEnter(resumeRun);

const loadingScreen = perPlayer(({ detail }) => ({ loading: detail.new_xinshou ? 0 : 1 }));

on(Cmd.req1419, ({ player }, { type }) => {
  if (type === 1) loadingScreen(player).loading = 1;
  return loadingScreen(player);
});

on(Cmd.req1423, ({ player }, { type }) => {
  const isKnown = Object.values<number>(PauseType).includes(type);
  const isGranted = isKnown && (runOf(player)?.pause(type) ?? type <= PauseType.pause);
  return { type, success: Number(isGranted) };
});

on(
  Cmd[12309],
  ({ player }) => runOf(player)?.floor.mist.record ?? { time: 0, max_time: 0, time_state: 0, hurt_state: 0 },
);

on(Cmd.req12328, ({ player }, { type }) => {
  noteArrival(player);
  const run = runOf(player);
  if (run?.isActive && type === CHANNEL_START && !run.floor.isPortalOpen) {
    run.floor.isPortalOpen = true;
    run.floor.sendEvents();
  }
  return { type, success: Number(!!run?.isActive) };
});

on(Cmd.transferTo, ({ player }, { portid }) => {
  const run = runOf(player);
  // Ignore a repeated request while the client is already on its way.
  if (run && !run.isPresent) return;
  if (!run?.isActive || run.fight || (run.floor.isLast && !run.mode.portal)) player.push(Cmd[1505], { result: 1 });
  else if (run.mode.portal) run.mode.portal(run, portid);
  else run.goTo(run.floor.index + 1);
});

on(Cmd.req12313, ({ player }) => {
  const run = runOf(player) ?? refuse('请求无效');
  if (!run.settlement && !run.isCleared) refuse('请先击败首领');
  if (run.settlement || !run.mode.holdsEnd) run.end();
});

on(Cmd.req12317, ({ player }) => {
  const run = runOf(player);
  if (run) run.end();
  else returnToCity(player);
});

on(Cmd.reqBackCity, ({ player }) => {
  returnToCity(player);
  return {};
});

// Both revive the leader: on some maps the dead can send nothing else.
for (const cmd of [12318, Cmd.relife] as const) {
  on(cmd, ({ player }) => {
    const run = runOf(player);
    if (run && !run.party.leader.isAlive && !run.revive()) run.end();
  });
}

// The revive dialog has opened. Nothing to do: the world stands still while the leader is dead.
on(Cmd.req12405, () => {});
