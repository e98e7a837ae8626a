/*
 * Handles what the party does at the event slots of a dungeon floor. Each handler goes through
 * eventBeside first, which ties the request to the player's active run and to a slot of the right
 * kind within reach of the party's leader. The world modules then carry out the step on that run.
 * Rooms close their slot once answered, an altar only when it is used up, and both move the run's
 * prophecies forward. Loading the module also registers two extensions of runs.
 */
import { on } from '#server/api';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { altarAt, dungeonEvents, propheciesOf } from '#server/world/events/dungeonEvents';
import { answerRoom, takeOption } from '#server/world/events/rooms';
import { treasure } from '#server/world/events/treasure';
import { extendRuns } from '#server/world/Mode';
import { distance } from '#server/world/map/cells';
import type { Run } from '#server/world/Run';
import { activeRun } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';
import type { DungeonEventSlot } from '@/modes/copyRecords';
import { EventKind } from '@/scene/world/eventKinds';

/** Altars, the prophecy stone and the event rooms of dungeon floors. */

/** Cells; the client touches an event from half as far. */
const REACH = 24;
const Step = { touch: 0, reveal: 1, take: 2 } as const;

extendRuns(dungeonEvents);
extendRuns(treasure);

/** The event of that kind beside the party; refuses the request without one. */
export function eventBeside(
  player: Player,
  sjid: unknown,
  kind: number,
): [run: Run, event: DungeonEventSlot, slot: number] {
  const run = activeRun(player);
  // An sjid that is no number becomes NaN and finds no event. The kind check then refuses it
  // before distance is reached, so distance never gets undefined.
  const slot = Number(sjid);
  const event = run.floor.events[slot];
  if (event?.sj_type !== kind || distance(event, run.party.leader) > REACH) refuse('请求无效');
  return [run, event, slot];
}

on(Cmd.req12314, ({ player }, { option, sjid, step }) => {
  const [run, event, slot] = eventBeside(player, sjid, EventKind.blessing);
  const altar = altarAt(event);
  // A reveal returns no record. A touch, like any step other than reveal and take, falls through
  // to the record below.
  if (step === Step.reveal) return void altar.reveal(option);
  if (step === Step.take) {
    altar.take(run, option);
    // Each take counts for the prophecies, while the slot stays open until the altar is used up.
    propheciesOf(run).advance('altar');
    if (altar.isUsedUp) run.floor.finishEvent(slot);
  }
  return { ...altar.record, sjid: slot };
});

on(Cmd.req12315, ({ player }, { sjid }) => {
  const [run] = eventBeside(player, sjid, EventKind.prophecy);
  propheciesOf(run).buy();
});

on(Cmd.req12320, ({ player }, { choice, sjid }) => {
  const [run, event, slot] = eventBeside(player, sjid, EventKind.routine);
  answerRoom(run, event, choice);
  finishRoom(run, slot);
  return { type: Number(event.arg_2) };
});

on(Cmd.req12329, ({ player }, { sjid, option }) => {
  const [run, event, slot] = eventBeside(player, sjid, EventKind.choice);
  takeOption(run, event, option);
  finishRoom(run, slot);
  return { success: 1 };
});

/**
 * Called after the room has been answered, so an answer that is refused by throwing leaves the
 * slot open and the prophecies where they were.
 */
function finishRoom(run: Run, slot: number): void {
  run.floor.finishEvent(slot);
  propheciesOf(run).advance('room');
}
