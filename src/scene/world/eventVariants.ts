/*
 * Holds what differs between ordinary, tower and endless maps in one `Variant` each, chosen by
 * `currentVariant` from the map type. An event passes through its variant in order: `read` fills
 * it from the server's entry and decides whether it is shown, `show` makes the figure and picks
 * its animation, and `touchOf` packs what a touch hands on. The later steps rely on the arguments
 * and subtypes that `read` stored. For tower doors and altars, `lock` remembers between lists that
 * the first state was seen, so that a change is played once.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { EventKind, type EventList, type EventSlot, type EventTouch, isDoorOpen, LAST_FLOOR } from './dungeonEvents';
import type { EventPoint } from './EventPoint';

/** Where the events of a kind of map differ from those of the others. */
export interface Variant {
  /** The message that brings the event list; null where the event `UPDATE_DUNGEONS_EVENT` does. */
  readonly message: 12437 | 12458 | null;
  /** The kinds that answer a touch. */
  readonly touchable: readonly number[];
  /** Blessing statues stay when they leave the view or the list. */
  readonly keepsStatues: boolean;
  /** The portal opens by itself when the player comes near. */
  readonly opensPortal: boolean;
  /** Choice events follow the player, and endings have effects. */
  readonly lively: boolean;
  /** Fills in style and arguments; false for an entry that isn't shown. */
  read(event: EventPoint, slot: EventSlot, list: EventList): boolean;
  /** Makes the figure of an event that has come into view. */
  show(event: EventPoint, all: readonly EventPoint[]): void;
  touchOf(event: EventPoint): EventTouch;
}

declare module '@/core/events/GEvent' {
  // Sent by `greetAltar` when an altar that was seen unused turns up used.
  interface BusEvents {
    ENDLESS_GUJITAN: [];
  }
}

export const WAITING = 'idle';
export const OPENING = 'chufa';
export const OPEN = 'idle3';
const USED_ALTAR = 'die';
const ALTAR_SCALE = 1.3;
const ALTAR_EFFECT = { id: 263001, x: -195, y: -370 };

/**
 * NaN and negative numbers become 0, so -1 gives 0 and 6 stays 6.
 */
const subtype = (value: number): number => Math.max(0, value || 0);
const idle = (event: EventPoint) => () => event.loop(AvatarCons.ACTION_IDLE);

/**
 * A missing argument becomes null, while 0 and empty text are kept.
 */
function readArguments(event: EventPoint, slot: EventSlot): void {
  event.arg1 = slot.arg_1 ?? null;
  event.arg2 = slot.arg_2 ?? null;
  event.arg3 = slot.arg_3 ?? null;
}

/**
 * `arg_2` may be an object, as for choice events; `Number` makes NaN of it and `subtype` then 0. A
 * blessing's second subtype is fixed at 0, whatever the entry says.
 */
function readSubtypes(event: EventPoint, slot: EventSlot): void {
  event.changgui_type = subtype(Number(slot.arg_2));
  event.changgui_type2 = event.sj_type === EventKind.blessing ? 0 : subtype(toInt(slot.arg_3));
}

/**
 * The result decides whether the event is shown: without a positive style number there is nothing
 * to draw.
 */
function takeStyle(event: EventPoint, style: number | string | undefined): boolean {
  event.clothtid = toInt(style);
  return event.clothtid > 0;
}

/**
 * Looks the style up by kind and both subtypes, so these have to be filled in first.
 */
const takeSkin = (event: EventPoint): boolean =>
  takeStyle(event, LocalConfig.getDxcsjData(event.sj_type, event.changgui_type, event.changgui_type2)?.clothid);

function readEvent(event: EventPoint, slot: EventSlot): boolean {
  readSubtypes(event, slot);
  if (event.sj_type !== EventKind.choice) return takeSkin(event);
  readArguments(event, slot);
  // The first part of the row is the style for a distant player; `followPlayer` later switches
  // between it and the near one.
  return takeStyle(event, LocalConfig.getDungeonEvent2Data(slot.arg_1 ?? 0)?.shijian_longgu.split('|')[0]);
}

function showEvent(event: EventPoint): void {
  // The door's state is looked up when the callback runs, not when it is handed over.
  event.show(event.sj_type === EventKind.portal ? () => event.loop(isDoorOpen() ? OPEN : WAITING) : idle(event));
}

/** A figure in one of two states. Seen in the second after the first, it plays the change once. */
function takeState(
  event: EventPoint,
  changed: boolean,
  [before, change, after]: readonly [string, string, string],
): void {
  // Read before it is overwritten. A door listed as locked sets `lock`; listed as unlocked, it
  // finds `lock` set, clears it and plays the change; listed so again, it finds `lock` cleared and
  // just loops the last state.
  const seenBefore = event.lock;
  event.lock = !changed;
  if (changed && seenBefore) event.playOnce(change, () => event.loop(after));
  else event.loop(changed ? after : before);
}

const withArguments = (event: EventPoint): EventTouch => ({
  ...event.touch,
  arg1: event.arg1,
  arg2: event.arg2,
  arg3: event.arg3,
});

export const ORDINARY: Variant = {
  message: null,
  touchable: [EventKind.portal, EventKind.blessing, EventKind.prophecy, EventKind.routine, EventKind.choice],
  keepsStatues: true,
  opensPortal: true,
  lively: true,
  read(event, slot, { door, boss }) {
    // On floor 2 the portal is held back while `boss` is 0 and shown once it is 1.
    const guarded = event.sj_type === EventKind.portal && Number(door) === LAST_FLOOR && !Number(boss);
    return !guarded && readEvent(event, slot);
  },
  show: showEvent,
  touchOf: withArguments,
};

const doorOf = (event: EventPoint) => LocalConfig.mSLD.getPortalData(Number(event.arg1))?.anim;

export const TOWER: Variant = {
  message: 12437,
  touchable: [EventKind.portal, EventKind.blessing, EventKind.prophecy, EventKind.routine],
  keepsStatues: false,
  opensPortal: false,
  lively: false,
  read(event, slot) {
    readArguments(event, slot);
    event.arg4 = slot.arg_4 ?? null;
    if (event.sj_type === EventKind.portal) {
      // Replaces the raw arguments with numbers, since `show` compares `arg2` strictly with 1 and
      // the text '1' would count as locked. `arg3` stays as it came.
      Object.assign(event, {
        arg1: toInt(slot.arg_1),
        arg2: toInt(Number(slot.arg_2)) || 0,
        arg4: toInt(slot.arg_4) || 0,
      });
      return takeStyle(event, doorOf(event)?.id);
    }
    // Unlike in `readSubtypes`, negative numbers are not raised to 0 here.
    event.changgui_type = toInt(Number(slot.arg_2)) || 0;
    event.changgui_type2 = toInt(slot.arg_3) || 0;
    return takeSkin(event);
  },
  show(event, all) {
    const door = event.sj_type === EventKind.portal && doorOf(event);
    if (!door) {
      event.show(idle(event));
      return;
    }
    // Doors further down the screen are in front. The new door takes the child index of the
    // nearest of them that has a figure, and so lands just behind it; with none in front, no index
    // is given. `filter` makes a new array, so sorting leaves `all` in its order.
    const inFront = all.filter(({ sj_type, y, figure }) => sj_type === EventKind.portal && figure && y > event.y);
    const next = inFront.sort((a, b) => a.y - b.y)[0]?.figure;
    event.show(
      () => takeState(event, event.arg2 === 1, [door.idle, door.chufa, door.idle3]),
      next?.parent?.getChildIndex(next),
    );
  },
  touchOf: (event) => ({ ...event.touch, key: event.index, info: event }),
};

export const ENDLESS: Variant = {
  message: 12458,
  touchable: [EventKind.choice, EventKind.altar],
  keepsStatues: false,
  opensPortal: false,
  lively: true,
  read(event, slot) {
    if (event.sj_type !== EventKind.altar) return readEvent(event, slot);
    // `arg_3` names the altar's row. The whole row travels on as `arg4`, and a missing one leaves
    // the altar without a style and so unshown.
    const altar = LocalConfig.mEndless.getWujinGujitanById(toInt(slot.arg_3));
    readSubtypes(event, slot);
    readArguments(event, slot);
    event.arg4 = altar ?? null;
    return takeStyle(event, altar?.longgu);
  },
  show(event) {
    if (event.sj_type === EventKind.altar) event.show(() => greetAltar(event)).scale.set(ALTAR_SCALE);
    else showEvent(event);
  },
  touchOf: (event) => ({ ...withArguments(event), arg4: event.arg4 }),
};

function greetAltar(event: EventPoint): void {
  const used = Number(event.arg1) === 1;
  // Has to run before `takeState`, which clears `lock` for a used altar; after it the effect and
  // the event would be skipped.
  if (used && event.lock) {
    use('EffectManager').playOnceUIEffect3(event.figure, ALTAR_EFFECT.id, ALTAR_EFFECT.x, ALTAR_EFFECT.y);
    GEvent.event.notifyEvent(GEvent.ENDLESS_GUJITAN);
  }
  takeState(event, used, [WAITING, OPENING, USED_ALTAR]);
}

const BY_MAP_TYPE: Readonly<Record<number, Variant>> = {
  [DungeonsRule.TYPE_MAP_TrialTower]: TOWER,
  [DungeonsRule.TYPE_MAP_Endless]: ENDLESS,
};

/**
 * Map types without an entry count as ordinary. The type is read on each call, so a caller that
 * keeps the result has to ask again after a change of map.
 */
export const currentVariant = (): Variant => BY_MAP_TYPE[GameService.scene.mapType] ?? ORDINARY;
