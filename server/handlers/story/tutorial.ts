import { on } from '#server/api';
import { onDeed } from '#server/deeds';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { oldTutorialOf } from '#server/world/modes/OldTutorial';
import { finishStory, noviceSave, tutorialRun } from '#server/world/modes/tutorial';
import { runOf } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';

/** The save of the novice maps, the tasks of the older tutorial, and the end of either. */

const eitherTutorial = (player: Player) => (oldTutorialOf(player) ? runOf(player) : tutorialRun(player));

on(Cmd.req12510, ({ player }) => noviceSave(player));

on(Cmd.req12511, ({ player }, { id, arg1, arg2 }) => {
  if (!finishStory(player, id, [arg1, arg2])) refuse('请求无效');
});

on(Cmd.req12512, () => {});

// A refused claim is answered with the unchanged record.
on(Cmd.req12398, ({ player }, { id }) => {
  const tutorial = oldTutorialOf(player);
  tutorial?.claimTask(id);
  return tutorial?.sideLine ?? { zhixian: {}, juqing: {}, monster: {} };
});

// Refused while the hero has no name: after a granted answer the client leaves the map with 12317.
on(Cmd[1003], ({ player }) => {
  const run = player.detail.name ? eitherTutorial(player) : null;
  run?.settle();
  return { ret: Number(!!run) };
});

// The hero's sex is chosen while the party stands on the first map already.
onDeed('heroSwapped', (player) => {
  const run = eitherTutorial(player);
  if (!run) return;
  const { x, y } = run.party.leader;
  const leader = run.party.replaceLeader(lineUp(player).js[1]!);
  leader.moveTo({ x, y });
  leader.sendLook();
});
