import { digits, int, type Num, optional, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

/** Numbers may arrive as decimal text. */
/** 0 or 1, by id. */
type States = Record<string, Num>;

export interface ChapterRecord {
  /** Bosses beaten. */
  boss: Num;
  /** Chests opened. */
  baoxiang: Num;
  /** Events done. */
  shijian: Num;
}

export interface PlotRecord {
  /** 0: a plot for the plot window; 1: a line over the scene unit `value2`. */
  type: Num;
  value: Num;
  value2?: Num;
}

export interface MapEventRecord {
  /** The event just handled. */
  id: Num;
  /** Campaign event row ids, by map slot. */
  list: Record<string, Num>;
  /** Altar uses. */
  jitan_cishu?: Num;
  done?: Record<string, unknown>;
}

export type NpcMove = Record<'mon_id' | 'x' | 'y', Num>;

export interface SideLineRecord {
  /** Side-line tasks done. */
  zhixian?: States;
  /** Plots played. */
  juqing?: States;
  /** Monsters killed. */
  monster?: States;
}

export interface NoviceSave {
  /** Stories done. */
  list?: States;
  boss?: Num;
  /** The layer. */
  ceng?: Num;
}

export const campaignMessages = messages({
  /** TODO */
  1003: { answer: is<{ ret: Num }>() },
  /** TODO */
  req12390: { request: null, answer: is<Record<number, ChapterRecord>>() },
  /** TODO */
  12391: { request: { id: int }, answer: is<{ id: number }>() },
  /** TODO */
  12392: { answer: is<PlotRecord>() },
  /** TODO */
  12393: { request: { id: digits, arg2: optional(digits) }, answer: is<MapEventRecord>() },
  /** TODO */
  12394: { request: { bl: text, x: int, y: int }, answer: is<NpcMove>() },
  /** TODO */
  req12395: { request: (bl = text) => ({ bl }), answer: is<Partial<NpcMove>>() },
  /** TODO */
  12396: { request: { id: digits, type: int } },
  /** TODO */
  req12397: { request: (bl = text) => ({ bl }) },
  /** TODO */
  req12398: { request: (id = int) => ({ id }), answer: is<SideLineRecord>() },
  /** TODO */
  req12399: { request: (mon_uid = int) => ({ mon_uid }) },
  /** TODO */
  req12510: { answer: is<NoviceSave>() },
  /** TODO */
  req12511: { request: (id = int, arg1 = int, arg2 = int) => ({ id, arg1, arg2 }), answer: is<{ id: Num }>() },
  /** TODO */
  req12512: {},
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof campaignMessages> {}
}
