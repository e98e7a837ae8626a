import type { ShopRecord } from '@/config/tables/ShopRecord';
import { int, listOf, members, optional, recordOf, text } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
import type { BagContainer, BagItem } from '../BagItem';

/** A message that the service passes on unread. */
export type Members = Record<string, unknown>;
/** Levels by part number. */
export type PartLevels = Record<string, number>;

/** A record as it travels; the service adds its page. */
export type SentItem = Partial<Omit<BagItem, 'page'>> & Pick<BagItem, 'id' | 'entry' | 'num'>;

export interface FullPage {
  page: number;
  goods: Readonly<Record<string, SentItem>>;
}

export interface Delta {
  page: number;
  /** See `Change`. */
  state: number;
  id: number;
  index?: number;
  good?: SentItem;
  /** 1: an added super item is not announced. */
  isdown?: number;
  /** Stored in place of `good` when a bag record is replaced. */
  updateSS?: SentItem;
}

export interface GemRemoval {
  uid: number;
  /** Hole 1 to 3. */
  pos: number;
  /** 1 worn, 0 in the bag. */
  is_equip: number;
}

export interface GemInlay extends GemRemoval {
  entry: number;
}

export interface ShopCounts {
  type: number;
  /** `cishu` is how often the offer was bought, `dis` its discount. */
  list: Record<string, { id: number; cishu: number; dis?: number; is_new?: number }>;
  preview?: unknown;
}

export interface PartUpgrade {
  type: number;
  slevel: number;
  forge_zb_gm_next_level?: unknown;
}

export type ArtifactUpdate = Members & { type: number };

export interface Collection {
  /** Category. */
  type: number;
  /** The activated goods ids, as keys or as values. */
  list: Record<string, number> | number[];
}

type Offers = Record<string, ShopRecord>;

export const bagMessages = messages({
  /** TODO */
  1711: {
    answer: is<Delta>(),
    notice: is<[page: number, state: number, index: number | undefined, record: BagItem | undefined]>(),
  },
  /** TODO */
  1713: { request: { itemid: int, num: int, page: int } },
  /** TODO */
  1714: { request: { itemid: int, page: int, l: int } },
  /** TODO */
  1715: { answer: is<{ entry: number; num: number }>() },
  /** TODO */
  1728: { request: { itemid: int, num: int, page: int, r: int, p: int, equip_type: optional(int) } },
  /** TODO */
  1730: { request: { id: int, itemnum: int }, answer: is<unknown>() },
  /** TODO */
  downEquip: { id: 1731, request: (index = int, num = int) => ({ index, num }) },
  /** TODO */
  reqBag: {
    id: 1732,
    request: (page = int) => ({ page }),
    answer: is<FullPage>(),
    notice: is<[page: number, container: BagContainer]>(),
  },
  /** TODO */
  req1733: {
    request: (list = listOf(int)) => ({ list }),
    answer: is<{ code: number; getitems: Record<string, number> }>(),
  },
  /** TODO */
  1743: { request: { itemid: int, bxid: int }, answer: is<{ code: number }>() },
  /** TODO */
  xingyueEquip: { id: 3801, request: (pos = int, itemid = int) => ({ pos, itemid }) },
  /** TODO */
  1720: { answer: is<{ entry: number }>(), notice: is<[entry: number]>() },
  /** TODO */
  1721: { answer: is<{ list: Record<string, number> }>(), notice: is<[]>() },
  /** TODO */
  1722: { answer: is<{ itemid: number; num: number }>(), notice: is<[itemid: number, num: number]>() },
  /** TODO */
  req1727: { answer: is<Members>() },
  /** How often each exchange was made, or only the exchange `baseid`. */
  reqHeroCombine: {
    id: 1729,
    request: (type = int, id = int, num = int) => ({ type, id, num }),
    answer: is<{ duihuan?: Record<string, number>; duihuan_single?: number; baseid?: number }>(),
  },
  /** TODO */
  1734: { answer: is<Members & { code: number }>(), notice: is<[code: number]>() },
  /** TODO */
  exchangeGold: { id: 1748, request: (type = int, num = int) => ({ type, num }) },
  /** TODO */
  1750: {
    answer: is<{ type: number; items: Record<string, Members> }>(),
    notice: is<[type: number, message: Members]>(),
  },
  /** TODO */
  1751: { answer: is<{ type: number; info: Members }>() },
  /** TODO */
  reqGetCodeReward: { id: 1752, request: (code = text) => ({ code }) },
  /** TODO */
  1753: { answer: is<Members>() },
  /** TODO */
  1754: { request: { id: int, type: int, num: int } },
  /** TODO */
  reqShopExchangeNum: {
    id: 1755,
    request: (type = int) => ({ type }),
    answer: is<ShopCounts>(),
    notice: is<[type: number, offers: Offers, message: ShopCounts, sameType: number]>(),
  },
  /** TODO */
  reqShopFresh: {
    id: 1756,
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ itemUid?: Pick<SentItem, 'entry'> }>(),
  },
  /** TODO */
  1758: { answer: is<{ items: Record<string, Members> }>() },
  /** TODO */
  1737: { answer: is<{ list: PartLevels; csid: number }>(), notice: is<[]>() },
  /** TODO */
  1741: { answer: is<{ csid: number }>(), notice: is<[]>() },
  /** TODO */
  reqStrengthInfo: {
    id: 1760,
    request: (type = int) => ({ type }),
    answer: is<PartLevels & { type: number }>(),
    notice: is<[]>(),
  },
  /** TODO */
  1761: { answer: is<PartUpgrade>(), notice: is<[part: number, level: number, next: unknown]>() },
  /** TODO */
  1763: { answer: is<PartLevels>(), notice: is<[]>() },
  /** TODO */
  1764: { answer: is<PartUpgrade>(), notice: is<[part: number, level: number]>() },
  /** TODO */
  1765: { answer: is<PartLevels>(), notice: is<[]>() },
  /** TODO */
  1766: { answer: is<PartUpgrade>(), notice: is<[part: number, level: number]>() },
  /** TODO */
  1770: { answer: is<{ type: number }>(), notice: is<[type: number]>() },
  /** TODO */
  1771: { answer: is<Members>() },
  /** TODO */
  1772: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  1773: { answer: is<{ type: number }>(), notice: is<[type: number]>() },
  /** TODO */
  1781: { answer: is<PartLevels>(), notice: is<[]>() },
  /** TODO */
  reqStrengthNew: { id: 2893, request: (type = int) => ({ type }), answer: is<{ level: PartLevels }>() },
  /** TODO */
  1785: { answer: is<{ list: Members }>(), notice: is<[]>() },
  /** TODO */
  1786: { answer: is<Members>(), notice: is<[group: string, key: string, value: unknown]>() },
  /** TODO */
  1790: { answer: is<Members>() },
  /** TODO */
  1791: { answer: is<ArtifactUpdate>() },
  /** TODO */
  1792: { answer: is<ArtifactUpdate>() },
  /** TODO */
  1793: { answer: is<ArtifactUpdate>() },
  /** TODO */
  1794: { answer: is<ArtifactUpdate>() },
  /** TODO */
  1795: { answer: is<ArtifactUpdate>() },
  /** TODO */
  quickBuyShenqi: { id: 1796, request: (id = int) => ({ id }) },
  /** TODO */
  2619: { answer: is<Members>() },
  /** TODO */
  2620: { answer: is<Members>() },
  /** TODO */
  2885: { answer: is<Members>() },
  /** TODO */
  2889: { answer: is<Members>() },
  /** TODO */
  2890: { answer: is<Members>() },
  /** TODO */
  2891: { answer: is<Members>() },
  /** TODO */
  2892: { answer: is<Members>() },
  /** TODO */
  3800: { answer: is<{ list: Record<string, BagItem | 0> }>() },
  /** TODO */
  11001: { answer: is<Members>() },
  /** TODO */
  11002: { answer: is<Members>() },
  /** TODO */
  11003: { answer: is<Members>() },
  /** TODO */
  11004: { answer: is<Members>() },
  /** TODO */
  11102: { answer: is<Members>() },
  /** TODO */
  11104: { answer: is<Members>() },
  /** TODO */
  1769: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  1782: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  1783: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  11101: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  11103: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  11751: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  12298: { answer: is<Members>(), notice: is<[]>() },
  /** TODO */
  req12280: { request: (uid = int) => ({ uid }), answer: is<{ good: SentItem }>() },
  /** TODO */
  req12281: { request: (uid = int) => ({ uid }), answer: is<{ good: SentItem }>() },
  /** TODO */
  req12282: { request: (uid = int) => ({ uid }), answer: is<Members>() },
  /** TODO */
  req12290: { request: (uid = int, pos = int, is_equip = int) => ({ uid, pos, is_equip }) },
  /** TODO */
  req12291: { request: (list = listOf(members({ uid: int, pos: int, is_equip: int, entry: int }))) => ({ list }) },
  /** TODO */
  req12292: { request: (list = listOf(members({ uid: int, pos: int, is_equip: int }))) => ({ list }) },
  /** `piliang` echoes `batch`; the answer to a refused request has none. */
  req12293: { request: (id = int, num = int, batch = int) => ({ id, num, batch }), answer: is<{ piliang?: number }>() },
  /** By recipe id: above 0 when unlocked. */
  req12294: { answer: is<Record<string, number>>() },
  /** `page` is 0 for a piece that is worn in a normal slot, else 1. */
  req12295: {
    request: (uid = int, locks = listOf(int), page = int) => ({ uid, locks, page }),
    answer: is<{ uid?: number; new_att3?: string }>(),
  },
  /** TODO */
  req12296: { request: (uid = int, keep = int, page = int) => ({ uid, keep, page }), answer: is<unknown>() },
  /** TODO */
  req12297: { request: (type = int) => ({ type }), answer: is<Collection>() },
  /** TODO */
  req12299: { request: (on = int, id = int) => ({ on, id }), answer: is<unknown>() },
  /** TODO */
  req13300: { answer: is<{ pbrl_list: Record<string, { time: number }>; furnace_made_num: number }>() },
  /** TODO */
  req13301: { request: (type = int, num = int, inputs = recordOf(int)) => ({ type, num, inputs }) },
  /** TODO */
  req13302: { request: (list = recordOf(int)) => ({ list }), answer: is<{ list?: readonly number[] }>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof bagMessages> {}
}
