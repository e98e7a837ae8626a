/*
 * Adds the guide's events to the bus's type map and names them for senders and listeners. The map
 * fixes what each event carries, and `as const` keeps the names as literal types that can match
 * its keys.
 */
import { GEvent } from '@/core/events/GEvent';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    UPDATE_MAP_ICON: [];
    UPDATE_XSDUNGEONS_EVENT: [];
    XINSHOU_DUNGEONS_EVENT: [];
    XINSHOU_NEXTSTEP: [];
    XINSHOU_OPEMUI: [steps: number[]];
    XINSHOU_OPENSTEP: [];
  }
}

/** Names of the guide's events on the event bus. */
export const NEvent = {
  XINSHOU_NEXTSTEP: 'XINSHOU_NEXTSTEP',
  XINSHOU_OPENSTEP: 'XINSHOU_OPENSTEP',
  XINSHOU_OPEMUI: 'XINSHOU_OPEMUI',
  XINSHOU_DUNGEONS_EVENT: 'XINSHOU_DUNGEONS_EVENT',
  UPDATE_XSDUNGEONS_EVENT: 'UPDATE_XSDUNGEONS_EVENT',
  TEXTLINK_XSDUNGEONS_EVENT: 'xstask_track_link_event',
  UPDATE_ENEMYPOSITION: GEvent.UPDATE_ENEMYPOSITION,
  UPDATE_MAP_ICON: 'UPDATE_MAP_ICON',
} as const;
