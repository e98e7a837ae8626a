import { either, int, listOf, recordOf, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

/**
 * Buildings by their id in the bag: square and row. The dormitory is never in it. An empty layout may arrive as an empty
 * list.
 */
export type Layout = Readonly<Record<string, readonly [squX: number, squY: number]>>;

/** Characters by slot, from 1. */
export type Residents = Readonly<Record<string, number>>;

export interface HomeInfo {
  /** The level of the dormitory. */
  level: number;
  /** The layout plan in use, 1 to 3. */
  jiayuan_jz_id?: number;
  jz: Layout;
  js?: Residents | readonly number[];
}

/** How many of a prize are left: -1 for any number. */
export interface PrizeStock {
  id: number;
  num: number;
  getnum: number;
}

export interface WorkshopPrize {
  /** Its row in the table of prizes. */
  conid: number;
  /** Its item. */
  id: number;
  num: number;
  /** The new piece in the bag, if it is one of its own. */
  entry?: number;
}

/** Square and row by building. */
const layout = recordOf(listOf(int));

export const homeMessages = messages({
  /** Asks for the home base: its level, the layout in use, and who lives there. */
  12480: { request: {}, answer: is<HomeInfo>() },
  /** Names the home base; no screen of the client sends it. */
  req_12481: { request: (name = text) => ({ name }), answer: is<unknown>() },
  /** Saves the residents (`type` 1) or the buildings of plan `id` (3). Without an answer nothing was saved. */
  req_12482: {
    request: (type = int, list = either(layout, recordOf(int)), id = int) => ({ type, list, id }),
    answer: is<{ type?: number }>(),
    lasting: true,
  },
  /** The wood that gathers: `type` 0 asks, 1 collects it. `time` is the server second at which it began. */
  req_12488: {
    request: (type = int) => ({ type }),
    answer: is<{ time: number; rewards: Readonly<Record<string, number>> }>(),
    once: true,
    asks: { type: 0 },
  },
  /** The boxes on the street of the home base: `type` 0 asks how many lie there, 1 claims them. */
  req_12494: { request: (type = int) => ({ type }), answer: is<{ diaoluo: number }>(), once: true, asks: { type: 0 } },
  /** Asks whether the permission card of the home base is owned (1). */
  req_12495: { request: (type = int) => ({ type }), answer: is<{ quanxian: number }>() },
  /** The dormitory: `type` 0 asks for its level, 1 raises it. */
  req_12496: { request: (type = int) => ({ type }), answer: is<{ level: number }>(), once: true, asks: { type: 0 } },
  /** Reads the layout of plan `id` (`type` 0), or puts the plan to use with that layout (1). */
  req_12502: {
    request: (type = int, list = layout, id = int) => ({ type, list, id }),
    answer: is<Partial<HomeInfo> & { old_jiayuan_jz_set?: Readonly<Record<string, Layout>> }>(),
    lasting: { type: 1 },
    asks: { type: 0 },
  },
  /** Asks for the prizes of the workshop's draws; `freetoday` is 1 when the free draw is used. */
  req_12641: { answer: is<{ list: readonly PrizeStock[]; free_skill: number; freetoday: number; count: number }>() },
  /** Draws a piece of furniture from the workshop: once (`type` 1) or ten times (2). */
  req_12642: {
    request: (type = int) => ({ type }),
    answer: is<readonly WorkshopPrize[]>(),
    once: true,
  },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof homeMessages> {}
}
