import { GameService } from '@/core/services/GameService';
import type { EventArgument } from '../records/Info_Scene_Dragon';

/** The events of the current floor, as the copy service holds them. */
export type EventList = NonNullable<(typeof GameService.copy)['dungeonsEventInfo']>;
export type EventSlot = EventList['sjInfo'][string];

export { EventKind } from './eventKinds';

/** The `eventType` of a dungeon's events; the campaign's have 0. */
export const DUNGEON_EVENT = 1;
/** The floor, counted from 0, whose portal leaves the dungeon. */
export const LAST_FLOOR = 2;

/** Types of the map-pause request. */
export const Pause = { resume: 0, window: 1, portalWindow: 3 } as const;

/** What a touched event hands to its pop-up. */
export interface EventTouch {
  type: 4;
  /** The figure's cell and id; the id is the event's index + 1. */
  targetx: number;
  targety: number;
  targetid: number;
  eventType: number;
  sj_type: number;
  changgui_type: number;
  changgui_type2: number;
  arg1?: EventArgument;
  arg2?: EventArgument;
  arg3?: EventArgument;
  /** Endless mode: the row of an altar. */
  arg4?: EventArgument;
  /** Trial tower: the event's index and record. */
  key?: number;
  info?: Record<'arg1' | 'arg2' | 'arg3' | 'arg4', EventArgument>;
}

export const eventList = (): EventList | null => GameService.copy.dungeonsEventInfo;

/** The floor, counted from 0; NaN without an event list. */
export const currentFloor = (): number => Number(eventList()?.door);

export const isDoorOpen = (): boolean => Number(eventList()?.door_status) === 1;
