import type { ShopRecord } from '@/config/tables/ShopRecord';
import { idList, int, listOf, members, optional, recordOf, text } from '@/core/net/kinds';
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
  /** A record of a container was added, changed or removed. */
  1711: {
    answer: is<Delta>(),
    notice: is<[page: number, state: number, index: number | undefined, record: BagItem | undefined]>(),
  },
  /** Throws items of the bag away. */
  1713: { request: { itemid: int, num: int, page: int } },
  /** Locks an item against selling and decomposing (`l` 1), or unlocks it (0). */
  1714: { request: { itemid: int, page: int, l: int } },
  /** A currency has this amount now. */
  1715: { answer: is<{ entry: number; num: number }>() },
  /** Uses an item, or puts a piece of equipment on; the change arrives as 1711. */
  1728: { request: { itemid: int, num: int, page: int, r: int, p: int, equip_type: optional(int) }, once: [] },
  /** Combines gems into the next grade; the change arrives as 1711. */
  1730: { request: { id: int, itemnum: int }, answer: is<unknown>() },
  /** Takes off the piece that is worn under a slot key; the change arrives as 1711. */
  downEquip: { id: 1731, request: (index = int, num = int) => ({ index, num }), once: [] },
  /** Asks for all records of a container: 0 what is worn, 1 the bag, 9 a run, 10 furniture. */
  reqBag: {
    id: 1732,
    request: (page = int) => ({ page }),
    answer: is<FullPage>(),
    notice: is<[page: number, container: BagContainer]>(),
  },
  /** Decomposes these records; answers with what they gave. */
  req1733: {
    request: (list = idList) => ({ list }),
    answer: is<{ code: number; getitems: Record<string, number> }>(),
    once: true,
  },
  /** Opens a gift that lets the player choose; `bxid` is the chosen item. */
  1743: { request: { itemid: int, bxid: int }, answer: is<{ code: number }>(), kept: 'xzjlInfo', once: true },
  /** Puts a star spirit or a moon soul into its slot. */
  xingyueEquip: { id: 3801, request: (pos = int, itemid = int) => ({ pos, itemid }) },
  /** An item can be bought in the exchange; nothing shows it. */
  1720: { answer: is<{ entry: number }>(), notice: is<[entry: number]>() },
  /** The exchange's items and their counts; nothing shows them. */
  1721: { answer: is<{ list: Record<string, number> }>(), notice: is<[]>() },
  /** The count of an item of the exchange changed; nothing shows it. */
  1722: { answer: is<{ itemid: number; num: number }>(), notice: is<[itemid: number, num: number]>() },
  /** Asked for at the start; the answer is kept and read by nobody. */
  req1727: { answer: is<Members>() },
  /** Exchanges items, also fragments for a character or a pet; type 0 asks how often each was exchanged. */
  reqHeroCombine: {
    id: 1729,
    request: (type = int, id = int, num = int) => ({ type, id, num }),
    answer: is<{ duihuan?: Record<string, number>; duihuan_single?: number; baseid?: number }>(),
    once: true,
    asks: { type: 0 },
  },
  /** The state of an event that buys goods back; nothing shows it. */
  1734: { answer: is<Members & { code: number }>(), notice: is<[code: number]>() },
  /** Exchanges source stones for crystals (`type` 1) or coins (2). */
  exchangeGold: { id: 1748, request: (type = int, num = int) => ({ type, num }), once: [] },
  /** The offers of an older shop; nothing shows them. */
  1750: {
    answer: is<{ type: number; items: Record<string, Members> }>(),
    notice: is<[type: number, message: Members]>(),
  },
  /** An offer of an older shop changed; nothing shows it. */
  1751: { answer: is<{ type: number; info: Members }>() },
  /** Redeems a gift code that the player has typed. */
  reqGetCodeReward: { id: 1752, request: (code = text) => ({ code }) }, // Each tap sends it again.
  /** How often a gift for purchases was taken; nothing shows it. */
  1753: { answer: is<Members>(), kept: 'gmczInfo' },
  /** Buys or exchanges an offer of a shop; the change arrives as 1711, and the counts may follow as 1755. */
  1754: { request: { id: int, type: int, num: int }, once: [] },
  /** Asks how often each offer of a shop was bought; also comes after a purchase. */
  reqShopExchangeNum: {
    id: 1755,
    request: (type = int) => ({ type }),
    answer: is<ShopCounts>(),
    notice: is<[type: number, offers: Offers, message: ShopCounts, sameType: number]>(),
  },
  /** Renews the offers of a shop, or reports that a new offer (`id`) was looked at. */
  reqShopFresh: {
    id: 1756,
    request: (type = int, id = int) => ({ type, id }),
    answer: is<{ itemUid?: Pick<SentItem, 'entry'> }>(),
  },
  /** The offers of a shop for merged servers; nothing shows them. */
  1758: { answer: is<{ items: Record<string, Members> }>() },
  /** The levels of the heirloom parts, and which heirloom is shown. */
  1737: { answer: is<{ list: PartLevels; csid: number }>(), notice: is<[]>() },
  /** Another heirloom is shown. */
  1741: { answer: is<{ csid: number }>(), notice: is<[]>() },
  /** Asks for the levels of strengthened (`type` 0) or forged parts (2) of older versions. */
  reqStrengthInfo: {
    id: 1760,
    request: (type = int) => ({ type }),
    answer: is<PartLevels & { type: number }>(),
    notice: is<[]>(),
  },
  /** A part was strengthened. */
  1761: { answer: is<PartUpgrade>(), notice: is<[part: number, level: number, next: unknown]>() },
  /** The levels of the spirit casting by part. */
  1763: { answer: is<PartLevels>(), notice: is<[]>() },
  /** A part went up in spirit casting. */
  1764: { answer: is<PartUpgrade>(), notice: is<[part: number, level: number]>() },
  /** Several parts went up in spirit casting; a tip names each gain. */
  1765: { answer: is<PartLevels>(), notice: is<[]>() },
  /** A part was forged. */
  1766: { answer: is<PartUpgrade>(), notice: is<[part: number, level: number]>() },
  /** An older forge message that is passed on; nothing shows it. */
  1770: { answer: is<{ type: number }>(), notice: is<[type: number]>() },
  /** An older forge message that is passed on; nothing shows it. */
  1771: { answer: is<Members>() },
  /** All parts were strengthened at once; nothing shows it. */
  1772: { answer: is<Members>(), notice: is<[]>() },
  /** All parts of a kind were strengthened at once; nothing shows it. */
  1773: { answer: is<{ type: number }>(), notice: is<[type: number]>() },
  /** The levels of the peak parts; changes bring only some of them. */
  1781: { answer: is<PartLevels>(), notice: is<[]>() },
  /** Asks for the strengthening levels of the equipment slots. */
  reqStrengthNew: { id: 2893, request: (type = int) => ({ type }), answer: is<{ level: PartLevels }>() },
  /** The gems of older versions by group; nothing shows them. */
  1785: { answer: is<{ list: Members }>(), notice: is<[]>() },
  /** One gem of older versions changed; nothing shows it. */
  1786: { answer: is<Members>(), notice: is<[group: string, key: string, value: unknown]>() },
  /** The artifacts of older versions; nothing shows them. */
  1790: { answer: is<Members>() },
  /** The level of an artifact changed. */
  1791: { answer: is<ArtifactUpdate>() },
  /** The level of an artifact changed by a quick purchase. */
  1792: { answer: is<ArtifactUpdate>() },
  /** The bloodline of an artifact changed. */
  1793: { answer: is<ArtifactUpdate>() },
  /** The seal of an artifact changed. */
  1794: { answer: is<ArtifactUpdate>() },
  /** The inlays of an artifact changed. */
  1795: { answer: is<ArtifactUpdate>() },
  /** Buys what an artifact of older versions needs. */
  quickBuyShenqi: { id: 1796, request: (id = int) => ({ id }) },
  /** The moulding of equipment in older versions; nothing shows it. */
  2619: { answer: is<Members>(), kept: 'suzaoInfo' },
  /** The result of moulding equipment in older versions; nothing shows it. */
  2620: { answer: is<Members>(), kept: 'szcjInfo' },
  /** An older enchanting message that is passed on; nothing shows it. */
  2885: { answer: is<Members>() },
  /** The magic changes of equipment in older versions; nothing shows them. */
  2889: { answer: is<Members>() },
  /** The attributes that a piece had before its reroll in older versions. */
  2890: { answer: is<Members>(), kept: 'oldXilianInfo' },
  /** The attributes that a reroll of older versions offers. */
  2891: { answer: is<Members>() },
  /** The attributes that were kept after a reroll of older versions. */
  2892: { answer: is<Members>() },
  /** What is worn in the slots of star spirits (1 to 5) and moon souls (6 to 10). */
  3800: { answer: is<{ list: Record<string, BagItem | 0> }>(), kept: 'xyEquipInfo' },
  /** An older feature's state, which is kept and read by nobody. */
  11001: { answer: is<Members>(), kept: 'wushenData' },
  /** An older feature's message that is passed on; nothing shows it. */
  11002: { answer: is<Members>() },
  /** An older feature's message that is passed on; nothing shows it. */
  11003: { answer: is<Members>() },
  /** An older feature's message that is passed on; nothing shows it. */
  11004: { answer: is<Members>() },
  /** What an older feature gives for recycled equipment; read by nobody. */
  11102: { answer: is<Members>(), kept: 'sszbRecycleInfo' },
  /** What an older feature exchanges equipment for; read by nobody. */
  11104: { answer: is<Members>(), kept: 'sszbExchangeInfo' },
  /** An older forge message that is accepted and ignored. */
  1769: { answer: is<Members>(), notice: is<[]>() },
  /** An older forge message that is accepted and ignored. */
  1782: { answer: is<Members>(), notice: is<[]>() },
  /** An older forge message that is accepted and ignored. */
  1783: { answer: is<Members>(), notice: is<[]>() },
  /** An older feature's message that is accepted and ignored. */
  11101: { answer: is<Members>(), notice: is<[]>() },
  /** An older feature's message that is accepted and ignored. */
  11103: { answer: is<Members>(), notice: is<[]>() },
  /** An older feature's message that is accepted and ignored. */
  11751: { answer: is<Members>(), notice: is<[]>() },
  /** A message of the collection manual that is accepted and ignored. */
  12298: { answer: is<Members>(), notice: is<[]>() },
  /** Rerolls the element attributes of a piece at the blacksmith. */
  req12280: { request: (uid = int) => ({ uid }), answer: is<{ good: SentItem }>(), once: true },
  /** Rerolls the suit of a piece at the blacksmith. */
  req12281: { request: (uid = int) => ({ uid }), answer: is<{ good: SentItem }>(), once: true },
  /** Copies a piece at the blacksmith. */
  req12282: { request: (uid = int) => ({ uid }), answer: is<Members>(), once: true },
  /** Opens a closed gem hole of a piece. */
  req12290: { request: (uid = int, pos = int, is_equip = int) => ({ uid, pos, is_equip }) }, // Each tap sends it again.
  /** Puts gems into the holes of pieces. */
  req12291: { request: (list = listOf(members({ uid: int, pos: int, is_equip: int, entry: int }))) => ({ list }) },
  /** Takes the gems out of holes. */
  req12292: { request: (list = listOf(members({ uid: int, pos: int, is_equip: int }))) => ({ list }) },
  /** Makes equipment by a recipe; `piliang` echoes `batch`, and is missing when it was refused. */
  req12293: {
    request: (id = int, num = int, batch = int) => ({ id, num, batch }),
    answer: is<{ piliang?: number }>(),
    once: true,
  },
  /** Asks which recipes of the forge are unlocked: above 0 when one is. */
  req12294: { answer: is<Record<string, number>>(), kept: 'hcUnlockData' },
  /** Rerolls the attributes that aren't locked; `page` is 0 for a piece worn in a normal slot, else 1. */
  req12295: {
    request: (uid = int, locks = idList, page = int) => ({ uid, locks, page }),
    answer: is<{ uid?: number; new_att3?: string }>(),
    once: true,
  },
  /** Keeps (`keep` 1) or discards (0) the attributes of the last reroll. */
  req12296: { request: (uid = int, keep = int, page = int) => ({ uid, keep, page }), answer: is<unknown>() },
  /** Asks which goods of a category of the collection manual were activated. */
  req12297: { request: (type = int) => ({ type }), answer: is<Collection>(), kept: 'collectionData' },
  /** Shows the look of a piece from the collection manual (`on` 1), or takes it off (0). */
  req12299: { request: (on = int, id = int) => ({ on, id }), answer: is<unknown>(), once: [] },
  /** Asks for the furnaces: when each slot began, and how many were made. */
  req13300: { answer: is<{ pbrl_list: Record<string, { time: number }>; furnace_made_num: number }>() },
  /** Smelts the inputs in a furnace of that type, `num` times over. */
  req13301: { request: (type = int, num = int, inputs = recordOf(int)) => ({ type, num, inputs }), once: [] },
  /** Takes the rewards of the furnace slots whose time has passed. */
  req13302: { request: (list = recordOf(int)) => ({ list }), answer: is<{ list?: readonly number[] }>(), once: true },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof bagMessages> {}
}
