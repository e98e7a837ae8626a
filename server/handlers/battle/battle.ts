import { on } from '#server/api';
import { refuse } from '#server/kit';
import { CaptureStep, captureAnswer } from '#server/world/fight/Capture';
import { owesOldTutorial } from '#server/world/modes/OldTutorial';
import { owesTutorial } from '#server/world/modes/tutorial';
import { activeRun, catchUp, noteArrival, runOf } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';

on(Cmd[1602], ({ player }) => {
  const run = runOf(player);
  // A player who has the tutorial ahead counts as in play, or the client would show the city until its run begins.
  const isInPlay = !!run || owesTutorial(player) || owesOldTutorial(player);
  player.push(Cmd[1602], { in_play: Number(isInPlay), in_battle: Number(!!run?.fight) });
  catchUp(player);
});

on(Cmd[1601], ({ player }, { x, y, tid }) => {
  noteArrival(player);
  runOf(player)?.askFight(tid, { x, y });
});

on(Cmd[1632], ({ player }, { type, skillid }) => {
  const run = runOf(player);
  // Cast at the start of a step, so that no death is sent together with a time stop.
  if (run?.isActive && !run.isPaused) run.after(0, () => run.skills.cast(type ?? 0, skillid ?? 0));
});

const Retreat = { complete: 1, cancel: 2 };

// The server counts the retreat down. Only the gift of a swift retreat lets the client end it at once.
on(Cmd[1681], ({ player }, { type }) => {
  const run = runOf(player);
  if (!run?.fight) return;
  if (type === Retreat.cancel) run.fight.breakRetreat();
  else if (type === Retreat.complete && Number(player.detail.chetui) > 0) run.retreat();
  else run.fight.beginRetreat();
});

on(Cmd.useGoodsGetCD, ({ player }, { entry, replace }) => {
  const { potions } = activeRun(player);
  potions.refuseWaste(entry);
  return potions.drink(entry, replace || 0);
});

on(Cmd.req12321, ({ player }, { type, num }) => {
  const capture = runOf(player)?.capture;
  switch (type) {
    case CaptureStep.offer:
      return captureAnswer(player, CaptureStep.offer, !!capture?.offer());
    case CaptureStep.count:
      noteArrival(player);
      return captureAnswer(player, CaptureStep.count);
    case CaptureStep.throw:
      if (capture?.throw(num)) return captureAnswer(player, CaptureStep.throw);
  }
  // Close the capture when the throw can't be made, or the client would wait for its result for ever.
  capture?.close();
  return captureAnswer(player, CaptureStep.close);
});

/** Cells; just beyond the range at which a fight begins. */
const NEAR_BOSS = 40;

// The "go" button of the map's boss list.
on(Cmd.transferBoss, ({ player }, { baseid }) => {
  const run = activeRun(player);
  if (run.fight) refuse('战斗中无法前往');
  const boss = run.floor.monsters.find(({ rank, row }) => rank === 'boss' && Number(row.id) === baseid);
  if (!boss) return refuse('首领尚未出现');
  run.teleport(run.floor.grid.ahead(boss, run.floor.start, NEAR_BOSS));
});
