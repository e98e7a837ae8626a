/*
 * Defines the handlers of two row kinds, each split into sub-kinds that `bySubKind` picks by
 * `arg1`. A handler reads `arg2` and `arg3` through `num` and `str`, so a blank or malformed cell
 * becomes 0 or an empty string instead of throwing. It then acts through an event, the module
 * loader or a service and returns without waiting. None of them reads the row's `next`, so
 * continuing the chain is up to whoever calls the handler.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { StoryEvent } from '../../StoryEvent';
import { partyMember } from '../objects/party';
import { StroyEventCall } from '../popups/StroyEventCall';
import { bySubKind, type Handlers, LOG, nothing, num, type StoryRow, str } from './storyRows';

const FINGER_TIME = 3000;
/** Offsets of the finger from the potion, the first battle skill and the leader's skill. */
const FINGER_OFFSETS: Readonly<Record<number, readonly [x: number, y: number]>> = {
  1: [-70, -75],
  2: [-60, -60],
  3: [-90, -95],
};
const HIDE_JOYSTICK = 1;

function openGuide({ id, arg2, arg3 }: StoryRow): void {
  const guide = num(arg2);
  // Both checks only report: `setGuide` is called in either case, even with an id that has no
  // guide.
  if (num(arg3) !== 0) console.error(`${LOG} row ${id}: a guide can't be followed by a row`);
  if (!LocalConfig.mInitGuide.getGuideById(guide)) console.error(`${LOG} row ${id}: there is no guide`, guide);
  moduleLoader().setGuide(guide);
}

function pointFinger({ id, arg2 }: StoryRow): void {
  // Arguments 1 to 3 have offsets, so 2 raises the event with 2, 3000, -60, -60. Anything else,
  // including a blank cell read as 0, only warns.
  const offset = FINGER_OFFSETS[num(arg2)];
  if (offset) raise(GEvent.EVENT_XBXS_SHOUZHI, num(arg2), FINGER_TIME, ...offset);
  else console.warn(`${LOG} row ${id} points at the unknown button`, arg2);
}

function pass({ arg2 }: StoryRow): void {
  if (num(arg2) === StoryEvent.PARAM_EVT_16_next_layer) {
    raise(GEvent.COPY_JOYSTICK_CANCEL);
    raise(GEvent.EVENT_STOP_MOVE_NOW);
    raise(GEvent.EVENT_XBXS_NEXT_LAYER);
  } else if (num(arg2) === StoryEvent.PARAM_EVT_16_next_skip) {
    raise(GEvent.COPY_JOYSTICK_CANCEL);
    // The flag stays set when this returns, and the `?.` below lets the request go out even
    // without a battle view.
    GConst.DISABLE_JOYSTICK = true;
    moduleLoader().getBattleView()?.showOrhideJoystrick(HIDE_JOYSTICK);
    GameService.zhanyi.req1003();
  }
}

function showMember({ arg2, arg3 }: StoryRow): void {
  // An empty party slot is skipped silently; a blank `arg3` counts as 0 and hides the member.
  const member = partyMember(num(arg2));
  if (member) member.visible = num(arg3) > 0;
}

/** Rows that address the player: hints, pop-ups, the controls, and the way on. */
export const playerRows: Handlers = {
  [StoryEvent.EVT_14_unkn]: bySubKind({
    [StoryEvent.PARAM_EVT_14_1_tips]: ({ arg2 }) => projUtils.showTip(str(arg2)),
    [StoryEvent.PARAM_EVT_14_2_eyes]: nothing,
    [StoryEvent.PARAM_EVT_14_3_guid]: () => moduleLoader().openGuidControlPanel(),
    // Only 1 sends true; 0, a blank or another number sends false.
    [StoryEvent.PARAM_EVT_14_4_ctrl]: ({ arg2 }) => raise(GEvent.JUQING_TICK_MAP, num(arg2) === 1),
    [StoryEvent.PARAM_EVT_14_5_evet]: ({ arg2, arg3 }) => StroyEventCall.toSel_2event(num(arg2), str(arg3)),
    [StoryEvent.PARAM_EVT_14_6_zhua]: nothing,
    [StoryEvent.PARAM_EVT_14_7_cifu]: ({ arg2, arg3 }) => StroyEventCall.testCifu(str(arg2), str(arg3)),
    [StoryEvent.PARAM_EVT_14_8_quan]: ({ arg2, arg3 }) => StroyEventCall.testWater(str(arg2), str(arg3)),
    [StoryEvent.PARAM_EVT_14_9_guid]: openGuide,
    [StoryEvent.PARAM_EVT_14_11_hand]: pointFinger,
  }),
  [StoryEvent.EVT_16_unkn]: bySubKind({
    // Only the third map is filled: `arg2` is its key and `arg3` the value, so 2 and 2 give { 2: 2
    // }.
    [StoryEvent.PARAM_EVT_16_skill]: ({ arg2, arg3 }) =>
      GameService.zhanyi.updateChuzhan({}, {}, { [num(arg2)]: num(arg3) }),
    [StoryEvent.PARAM_EVT_16_event]: nothing,
    [StoryEvent.PARAM_EVT_16_next]: pass,
    [StoryEvent.PARAM_EVT_16_skip]: nothing,
    [StoryEvent.PARAM_EVT_16_hide]: showMember,
  }),
};
