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
  /** TODO */
  12480: { answer: is<HomeInfo>() },
  /** TODO */
  req_12481: { request: (name = text) => ({ name }), answer: is<unknown>() },
  /** `type` 1 saves the residents, 3 the buildings of plan `id`. Without an answer nothing was saved. */
  req_12482: {
    request: (type = int, list = either(layout, recordOf(int)), id = int) => ({ type, list, id }),
    answer: is<{ type?: number }>(),
  },
  /** Idle wood: `type` 1 collects it. `time` is the server's second at which it began, `rewards` has counts by item. */
  req_12488: {
    request: (type = int) => ({ type }),
    answer: is<{ time: number; rewards: Readonly<Record<string, number>> }>(),
  },
  /** Boxes on the street: `type` 1 claims them. */
  req_12494: { request: (type = int) => ({ type }), answer: is<{ diaoluo: number }>() },
  /** The permission card: 1 when it is owned. */
  req_12495: { request: (type = int) => ({ type }), answer: is<{ quanxian: number }>() },
  /** The dormitory: `type` 1 raises its level. */
  req_12496: { request: (type = int) => ({ type }), answer: is<{ level: number }>() },
  /** `type` 0 reads the layout of plan `id`, 1 puts the plan to use with that layout. */
  req_12502: {
    request: (type = int, list = layout, id = int) => ({ type, list, id }),
    answer: is<Partial<HomeInfo> & { old_jiayuan_jz_set?: Readonly<Record<string, Layout>> }>(),
  },
  /** `free_skill` isn't 0 for who has a free draw a day, `freetoday` is 1 when it is used. */
  req_12641: { answer: is<{ list: readonly PrizeStock[]; free_skill: number; freetoday: number; count: number }>() },
  /** `type` 1 draws once, 2 ten times. */
  req_12642: { request: (type = int) => ({ type }), answer: is<readonly WorkshopPrize[]>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof homeMessages> {}
}
