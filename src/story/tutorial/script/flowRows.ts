/*
 * Handles the script rows that decide what runs next, and the row that saves a story as done. Each
 * handler takes a row and reads its arguments by the row's type, so `arg2` may be a row id, a
 * condition number or values to save. Control moves on by `runRow`, at once or after a delay.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { StoryEvent } from '../../StoryEvent';
import { bySubKind, fields, type Handlers, LOG, nothing, num, runRow, type StoryRow, str } from './storyRows';

const WORN = 0;
const WEAPON_SLOT = 1;

const stateOf = (story: unknown): number => GameService.zhanyi.storyState(str(story));

/** The conditions of a state call, by its `arg2`. */
const CALL_CONDITIONS: Readonly<Record<number, () => boolean>> = {
  1: () => GameService.zhanyi.xinshou_boss === 1,
  1001: () => !!GameService.bag.myGoods[WORN]?.[GameService.bag.getWearKey(WEAPON_SLOT)],
};

function branchOnStory({ id, arg1, arg2, arg3 }: StoryRow): void {
  const state = stateOf(arg1);
  if (state === StoryEvent.STATE_noDone) runRow(arg2);
  else if (state === StoryEvent.STATE_finish) runRow(arg3);
  else console.error(`${LOG} row ${id} branches on story ${arg1}:`, StoryEvent.STATE_STORY_KEY(state));
}

function delay({ id, arg1, arg2 }: StoryRow): void {
  const target = str(arg2);
  // A row that named itself as target would start itself over and over, so it is refused, as are a
  // zero time and an unknown target.
  if (num(arg1) !== 0 && target !== id && LocalConfig.mMapStory.getEventRunByID(target)) {
    clock.once(num(arg1), () => runRow(target));
  } else console.warn(`${LOG} delay row ${id} has no time or no valid target`);
}

/** The first two elements of a list, or characters of a text, go to the server with the story. */
function markDone({ id, arg1, arg2 }: StoryRow): void {
  const state = stateOf(arg1);
  // Indexing works alike on both forms: [3, 4] and the text "34" both send 3 and 4.
  const values = Array.isArray(arg2) ? arg2 : str(arg2);
  if (state === StoryEvent.STATE_noDone) GameService.zhanyi.req12511(num(arg1), num(values[0]), num(values[1]));
  else console.error(`${LOG} row ${id} can't mark story ${arg1} done:`, StoryEvent.STATE_STORY_KEY(state));
}

/** Rows that steer the script: branches, delays, listeners and the save. */
export const flowRows: Handlers = {
  [StoryEvent.EVT_01_unkn]: branchOnStory,
  [StoryEvent.EVT_02_unkn]: delay,
  [StoryEvent.EVT_03_unkn]: ({ arg1 }) => fields(arg1).forEach(runRow),
  [StoryEvent.EVT_05_othr]: bySubKind({
    // Any boss value but 0 runs `arg3`; 0 runs `arg2`.
    [StoryEvent.PARAM_EVT_5_1_boss]: ({ arg2, arg3 }) => runRow(GameService.zhanyi.xinshou_boss !== 0 ? arg3 : arg2),
  }),
  [StoryEvent.EVT_06_event_done]: markDone,
  [StoryEvent.EVT_15_unkn]: nothing,
  [StoryEvent.EVT_17_refl]: bySubKind({
    [StoryEvent.PARAM_EVT_17_near]: nothing,
    // A number without an entry in `CALL_CONDITIONS` counts as not met, so `arg3` doesn't run.
    [StoryEvent.PARAM_EVT_17_call]: ({ arg2, arg3 }) => CALL_CONDITIONS[num(arg2)]?.() && runRow(arg3),
    [StoryEvent.PARAM_EVT_17_lock]: nothing,
    [StoryEvent.PARAM_EVT_17_4_Fight]: ({ arg3 }) => runRow(arg3),
  }),
  18: nothing,
};
