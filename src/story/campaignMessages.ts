/** Numbers may arrive as decimal text. */
type Numeric = number | string;
/** 0 or 1, by id. */
type States = Record<string, Numeric>;

export interface ChapterRecord {
  /** Bosses beaten. */
  boss: Numeric;
  /** Chests opened. */
  baoxiang: Numeric;
  /** Events done. */
  shijian: Numeric;
}

export interface PlotRecord {
  /** 0: a plot for the plot window; 1: a line over the scene unit `value2`. */
  type: Numeric;
  value: Numeric;
  value2?: Numeric;
}

export interface MapEventRecord {
  /** The event just handled. */
  id: Numeric;
  /** Campaign event row ids, by map slot. */
  list: Record<string, Numeric>;
  /** Altar uses. */
  jitan_cishu?: Numeric;
  done?: Record<string, unknown>;
}

export type NpcMove = Record<'mon_id' | 'x' | 'y', Numeric>;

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
  boss?: Numeric;
  /** The layer. */
  ceng?: Numeric;
}

declare module '@/core/net/messages' {
  interface Messages {
    1003: { answer: { ret: Numeric } };
    12390: { request: null; answer: Record<number, ChapterRecord> };
    12391: { request: { id: number }; answer: { id: number } };
    12392: { answer: PlotRecord };
    12393: { request: { id: Numeric; arg2?: Numeric }; answer: MapEventRecord };
    12394: { request: { bl: string; x: number; y: number }; answer: NpcMove };
    12395: { request: { bl: string }; answer: Partial<NpcMove> };
    12396: { request: { id: Numeric; type: number } };
    12397: { request: { bl: string } };
    12398: { request: { id: number }; answer: SideLineRecord };
    12399: { request: { mon_uid: number } };
    12510: { answer: NoviceSave };
    12511: { request: { id: number; arg1: number; arg2: number }; answer: { id: Numeric } };
    12512: { answer: undefined };
  }
}
