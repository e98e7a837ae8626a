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
  /** The player's plot has ended (`ret` 1): its window closes and the map is left. */
  1003: { request: {}, answer: is<{ ret: Num }>(), lasting: true },
  /** Asks for the progress of the campaign by chapter, at the start of the game. */
  req12390: { request: null, answer: is<Record<number, ChapterRecord>>() },
  /** Begins a chapter; the server then moves the player to its map. */
  12391: { request: { id: int }, answer: is<{ id: number }>() },
  /** The plot that the campaign shows next. */
  12392: { answer: is<PlotRecord>() },
  /** Chooses an option of a map event; comes unasked with each event that the chapter's map has. */
  12393: { request: { id: digits, arg2: optional(digits) }, answer: is<MapEventRecord>() },
  /** Moves an NPC of the plot to a cell; the answer says where it stands now. */
  12394: { request: { bl: text, x: int, y: int }, answer: is<NpcMove>() },
  /** Takes an NPC of the plot off the map. */
  req12395: { request: (bl = text) => ({ bl }), answer: is<Partial<NpcMove>>(), asks: false },
  /** Claims the reward of a line of the plot. */
  12396: { request: { id: digits, type: int } },
  /** Shows an NPC of the plot on the map. */
  req12397: { request: (bl = text) => ({ bl }) },
  /** Asks for the tasks of the side line, or completes one. */
  req12398: { request: (id = int) => ({ id }), answer: is<SideLineRecord>(), lasting: true, asks: { id: 0 } },
  /** Comes near a unit that carries a plot; the plot follows as 12392. */
  req12399: { request: (mon_uid = int) => ({ mon_uid }) },
  /** Asks for the save of the novice maps: the stories that are done, the boss and the layer. */
  req12510: { answer: is<NoviceSave>() },
  /** Marks a story of the novice maps as done. */
  req12511: {
    request: (id = int, arg1 = int, arg2 = int) => ({ id, arg1, arg2 }),
    answer: is<{ id: Num }>(),
    lasting: true,
  },
  /** Belongs to the save of the novice maps; nothing in the client sends it. */
  req12512: {},
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof campaignMessages> {}
}
