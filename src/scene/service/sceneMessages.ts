import { digits, int, listOf, members, type Num, number, orNull, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { Info_SceneBase } from '../records/Info_SceneBase';
import type { Info_ScenePlayer } from '../records/Info_ScenePlayer';

/** A number, which may arrive as decimal text. */
/** A message of which the service reads these fields and passes all on. */
type With<Known> = Known & Record<string, unknown>;

export const DROP_FIELDS = [
  'id',
  'type',
  'x',
  'y',
  'group_id',
  'ower_id',
  'dropper_guid',
  'num',
  'leftTick',
  'quality',
  'from_x',
  'from_y',
] as const;

export type SceneEntry = With<{ roleid: Num; sceneid: Num; x: Num; y: Num }>;
export type Appearance = With<{ id: Num; x: Num; y: Num; bl?: string }>;
export type ObjectProperties = With<{ id: Num }>;

export interface ItemEvent {
  id: Num;
  goodsid: Num;
  num: Num;
  x: Num;
  y: Num;
  /** 0 gone, 1 shown, 2 picked up. */
  isShow: Num;
  /** The cell that it falls from. */
  make_x?: Num;
  make_y?: Num;
  /** Wall-clock milliseconds. */
  disappear?: Num;
  quality?: Num;
  is_drop?: Num | boolean;
  is_num?: Num;
}

export type ItemEventValues = [
  id: number,
  goodsid: number,
  num: number,
  x: number,
  y: number,
  isShow: number,
  make_x: number,
  make_y: number,
  disappear: number,
  quality: number,
  is_drop: Num | boolean | undefined,
  is_num: number,
];

export const sceneMessages = messages({
  /** Enters a map, or returns to the one that was left (`continue` 1); answers with the player's own record. */
  1500: { request: { sceneid: int, continue: int }, answer: is<SceneEntry>(), notice: is<[own: Info_ScenePlayer]>() },
  /** An object comes into view. */
  1501: { answer: is<Appearance>(), notice: is<[record: Info_SceneBase]>() },
  /** An object leaves the view; `pick` says that it was picked up. */
  1502: { answer: is<{ id: Num; pick?: Num }>(), notice: is<[pick: number, id: number]>() },
  /** Reports a cell that the player has reached; comes for every other object that moves. */
  1503: {
    request: { x: int, y: int, type: digits },
    answer: is<{ id: Num; x: Num; y: Num; type: Num }>(),
    notice: is<[id: number, x: number, y: number, type: number, time: number]>(),
  },
  /** Puts the player back on this cell, when the server doesn't accept a move. */
  1504: { answer: is<{ x: Num; y: Num }>(), notice: is<[x: number, y: number, type: number, reason: string]>() },
  /** Flies to another map through a portal; `result` 0 says where the player has arrived. */
  1505: {
    request: { portid: int },
    answer: is<{ result: Num; mapid?: Num; x?: Num; y?: Num }>(),
    notice: is<[result: number, mapId: number, x: number, y: number]>(),
  },
  /** Reports the way that the player is sent on, or its end (`flag` 1). */
  1506: { request: { flag: int, pt: orNull(listOf(members({ x: number, y: number }))) } },
  /** The target of a way; the client only logs it. */
  1507: { answer: is<{ px: unknown; py: unknown }>() },
  /** Ends a lock of the scene; no screen sends it. */
  unlock: { id: 1508 },
  /** Records how long something took, for the operator. */
  1509: { request: { data: text } },
  /** Loot lies on the map. */
  1510: { answer: is<Record<(typeof DROP_FIELDS)[number], Num>>(), notice: is<number[]>() },
  /** Loot is gone from the map. */
  1511: { answer: is<{ id: Num; pick?: Num }>(), notice: is<[id: number, pick: Num]>() },
  /** Picks an item up. */
  1512: { request: { itemid: int, tx: int, ty: int }, answer: is<{ result: Num }>(), notice: is<[result: number]>() },
  /** Properties of an object have changed; only those are there. */
  1513: { answer: is<ObjectProperties>() },
  /** An item appears on the map, is thrown from one cell to another, or disappears. */
  1515: { answer: is<ItemEvent>(), notice: is<ItemEventValues>() },
  /** Goes through a portal at once; no screen sends it. */
  transferTo: { id: 1520, request: (portid = int) => ({ portid }) },
  /** Talks to an NPC. */
  clickNpc: { id: 1521, request: (npcid = int) => ({ npcid }) },
  /** Carries the player to the NPC of a task. */
  thansferNpc: { id: 1522, request: (taskid = int) => ({ taskid }), answer: is<{ result: Num; npcid: Num }>() },
  /** Asks where an NPC is after a transfer; answers with it when it can be talked to. */
  1532: { request: { npcid: int }, answer: is<{ npcid?: Num; flag?: Num }>() },
  /** A message of the map that is accepted and ignored. */
  1599: { answer: is<unknown>() },
  /** Searches for wanted bosses by itself; kept for older versions. */
  reqAutoFindXsBoss: {
    id: 1650,
    request: (state = int, id = int) => ({ state, id }),
    answer: is<Record<string, unknown>>(),
  },
  /** What the minimaps show beyond the view. */
  12327: { answer: is<Record<string, unknown>>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof sceneMessages> {}
}
