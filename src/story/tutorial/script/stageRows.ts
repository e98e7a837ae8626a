/*
 * Turns rows into calls on the object store, the chat control or a single figure. Calls that take
 * time receive the id of a follow-up row, which they run themselves when they are through, so
 * these handlers return before the action has ended.
 */
import { GameService } from '@/core/services/GameService';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { StoryEvent } from '../../StoryEvent';
import { partyMember } from '../objects/party';
import { StoryItemStore } from '../objects/StoryItemStore';
import { StoryChatControl } from '../talk/StoryChatControl';
import { fields, type Handlers, num, runRow, type StoryRow, str } from './storyRows';

const KEEP_FACING = -1;

function createObject({ arg1, arg2, arg3 }: StoryRow): void {
  // A story that is already done leaves its object out, so a replayed row doesn't place it again.
  if (GameService.zhanyi.storyState(str(arg1)) === StoryEvent.STATE_noDone) {
    StoryItemStore.I.createItem(str(arg2), str(arg3));
  }
}

function moveObject({ arg1, arg2 }: StoryRow): void {
  // Fields missing at the end become 0 through `num`: "7;walk" asks for cell 0;0 in 0 ms.
  const [id = '', action = '', face, x, y, ms] = fields(arg1);
  StoryItemStore.I.moveByID(id, action, num(face), num(x), num(y), num(ms), str(arg2));
}

function playOnUnit({ arg1, arg2, arg3 }: StoryRow): void {
  const slot = num(arg1);
  const unit = slot === 0 ? GameSceneManager.getPlayer() : partyMember(slot);
  if (!unit) {
    // Without a figure no callback would ever come, so the follow-up row runs at once.
    runRow(arg3);
    return;
  }
  // Ends a member's running tweens before the action; the player in slot 0 keeps its own.
  if (slot !== 0) Tween.removeTweens(unit);
  unit.playAction(str(arg2), KEEP_FACING, true, () => runRow(arg3), unit);
}

/** Rows that direct the figures: trigger objects, the player and the party. */
export const stageRows: Handlers = {
  [StoryEvent.EVT_04_unkn]: createObject,
  [StoryEvent.EVT_07_unkn]: ({ arg1, arg2 }) => StoryItemStore.I.makeAct_Queue(str(arg1), str(arg2)),
  [StoryEvent.EVT_08_unkn]: ({ arg1 }) => StoryItemStore.I.removeItem(str(arg1)),
  [StoryEvent.EVT_09_unkn]: moveObject,
  [StoryEvent.EVT_10_unkn]: ({ arg1, arg2, arg3 }) => StoryChatControl.I.makeChat_npc(str(arg1), num(arg2), str(arg3)),
  [StoryEvent.EVT_11_unkn]: ({ arg1, arg2, arg3 }) =>
    StoryChatControl.I.makeChat_Queue(num(arg1), num(arg2), str(arg3)),
  [StoryEvent.EVT_12_unkn]: ({ arg1, arg2, arg3 }) => StoryItemStore.I.playByID(str(arg1), str(arg2), str(arg3)),
  [StoryEvent.EVT_13_unkn]: playOnUnit,
};
