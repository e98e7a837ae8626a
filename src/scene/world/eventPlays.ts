import { LocalConfig } from '@/config/archive/LocalConfig';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { EventKind } from './dungeonEvents';
import type { EventPoint } from './EventPoint';

/** What the figures of events play when they are touched, approached and finished. */

const TOUCHED = 'stand';
const PROPHECY_ENDS = 'stand2';
const STATUE_USED = 'idle2';
const STATUE_PAUSE = 350;
/** The routine event with an egg. */
const HATCHING = 5;
/** Both are drawn around the figure's feet. */
const HATCH_EFFECT = 7049;
const FAREWELL_EFFECT = 7187;
const EFFECT_TIME = 1000;

export function playBlessing(statue: EventPoint): void {
  statue.playOnce(TOUCHED, () => clock.once(STATUE_PAUSE, statue.loop, statue, STATUE_USED));
}

export function playProphecy(stone: EventPoint): void {
  stone.playOnce(TOUCHED, () => stone.loop(AvatarCons.ACTION_IDLE));
}

/** The figure of a choice event changes with the player's distance, given squared, and speaks. */
export function followPlayer(event: EventPoint, squared: number): void {
  const row = LocalConfig.getDungeonEvent2Data(Number(event.arg1));
  if (!row) return;
  const [farStyle, far = '', radius, nearStyle, near = ''] = row.shijian_longgu.split('|');
  if (Number(radius) > 0) {
    if (squared <= Number(radius) ** 2) event.changeTo(Number(nearStyle), near);
    else event.changeTo(Number(farStyle), far);
  }
  if (row.talk) event.figure?.showEventChat(row.talk);
}

/** Plays the end of an event that the player has finished; the figure then leaves the scene. */
export function playEnding(event: EventPoint, lively: boolean): void {
  GEvent.event.notifyEvent(GEvent.HIDE_PORTAL, event.id, ObjTypeCons.OBJTYPE_EVENT);
  const { figure } = event;
  if (!figure) return;
  const speaker = lively && event.sj_type === EventKind.choice;
  const effects = [lively && event.changgui_type === HATCHING && HATCH_EFFECT, speaker && FAREWELL_EFFECT];
  for (const effect of effects) {
    if (effect) use('EffectManager').playOneEffect(figure, effect, 0, 0, EFFECT_TIME);
  }
  if (speaker && figure.animLen(TOUCHED) < 0) event.fadeOut();
  else event.playOnce(event.sj_type === EventKind.prophecy ? PROPHECY_ENDS : TOUCHED, () => event.fadeOut());
  if (lively) figure.setFinishState(true);
}
