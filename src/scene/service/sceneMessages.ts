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
  /** TODO */
  1500: { request: { sceneid: int, continue: int }, answer: is<SceneEntry>(), notice: is<[own: Info_ScenePlayer]>() },
  /** TODO */
  1501: { answer: is<Appearance>(), notice: is<[record: Info_SceneBase]>() },
  /** TODO */
  1502: { answer: is<{ id: Num; pick?: Num }>(), notice: is<[pick: number, id: number]>() },
  /** TODO */
  1503: {
    request: { x: int, y: int, type: digits },
    answer: is<{ id: Num; x: Num; y: Num; type: Num }>(),
    notice: is<[id: number, x: number, y: number, type: number, time: number]>(),
  },
  /** TODO */
  1504: { answer: is<{ x: Num; y: Num }>(), notice: is<[x: number, y: number, type: number, reason: string]>() },
  /** TODO */
  1505: {
    request: { portid: int },
    answer: is<{ result: Num; mapid?: Num; x?: Num; y?: Num }>(),
    notice: is<[result: number, mapId: number, x: number, y: number]>(),
  },
  /** TODO */
  1506: { request: { flag: int, pt: orNull(listOf(members({ x: number, y: number }))) } },
  /** TODO */
  1507: { answer: is<{ px: unknown; py: unknown }>() },
  /** TODO */
  unlock: { id: 1508 },
  /** TODO */
  1509: { request: { data: text } },
  /** TODO */
  1510: { answer: is<Record<(typeof DROP_FIELDS)[number], Num>>(), notice: is<number[]>() },
  /** TODO */
  1511: { answer: is<{ id: Num; pick?: Num }>(), notice: is<[id: number, pick: Num]>() },
  /** TODO */
  1512: { request: { itemid: int, tx: int, ty: int }, answer: is<{ result: Num }>(), notice: is<[result: number]>() },
  /** TODO */
  1513: { answer: is<ObjectProperties>() },
  /** TODO */
  1515: { answer: is<ItemEvent>(), notice: is<ItemEventValues>() },
  /** TODO */
  transferTo: { id: 1520, request: (portid = int) => ({ portid }) },
  /** TODO */
  clickNpc: { id: 1521, request: (npcid = int) => ({ npcid }) },
  /** TODO */
  thansferNpc: { id: 1522, request: (taskid = int) => ({ taskid }), answer: is<{ result: Num; npcid: Num }>() },
  /** TODO */
  1532: { request: { npcid: int }, answer: is<{ npcid?: Num; flag?: Num }>() },
  /** TODO */
  1599: { answer: is<unknown>() },
  /** TODO */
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
