import type { PointData } from 'pixi.js';
import type { Info_SceneBase } from '../records/Info_SceneBase';
import type { Info_ScenePlayer } from '../records/Info_ScenePlayer';

/** A number, which may arrive as decimal text. */
type Num = number | string;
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

declare module '@/core/net/messages' {
  interface Messages {
    1500: { request: { sceneid: number; continue: number }; answer: SceneEntry; notice: [own: Info_ScenePlayer] };
    1501: { answer: Appearance; notice: [record: Info_SceneBase] };
    1502: { answer: { id: Num; pick?: Num }; notice: [pick: number, id: number] };
    1503: {
      request: { x: number; y: number; type: Num };
      answer: { id: Num; x: Num; y: Num; type: Num };
      notice: [id: number, x: number, y: number, type: number, time: number];
    };
    1504: { answer: { x: Num; y: Num }; notice: [x: number, y: number, type: number, reason: string] };
    1505: {
      request: { portid: number };
      answer: { result: Num; mapid?: Num; x?: Num; y?: Num };
      notice: [result: number, mapId: number, x: number, y: number];
    };
    1506: { request: { flag: number; pt: readonly PointData[] | null } };
    1507: { answer: { px: unknown; py: unknown } };
    1508: { request: Record<never, never> };
    1509: { request: { data: string } };
    1510: { answer: Record<(typeof DROP_FIELDS)[number], Num>; notice: number[] };
    1511: { answer: { id: Num; pick?: Num }; notice: [id: number, pick: Num] };
    1512: { request: { itemid: number; tx: number; ty: number }; answer: { result: Num }; notice: [result: number] };
    1513: { answer: ObjectProperties };
    1515: { answer: ItemEvent; notice: ItemEventValues };
    1520: { request: { portid: number } };
    1521: { request: { npcid: number } };
    1522: { request: { taskid: number }; answer: { result: Num; npcid: Num } };
    1532: { request: { npcid: number }; answer: { npcid?: Num; flag?: Num } };
    1599: { answer: unknown };
    1650: { request: { state: number; id: number }; answer: Record<string, unknown> };
    /** What the minimaps show beyond the view. */
    12327: { answer: Record<string, unknown> };
  }
}
