import type { ShopRecord } from '@/config/tables/ShopRecord';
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
type Silent = { answer: Members; notice: [] };
type Forwarded = { answer: Members };

declare module '@/core/net/messages' {
  interface Messages {
    1711: {
      answer: Delta;
      notice: [page: number, state: number, index: number | undefined, record: BagItem | undefined];
    };
    1713: { request: { itemid: number; num: number; page: number } };
    1714: { request: { itemid: number; page: number; l: number } };
    1715: { answer: { entry: number; num: number } };
    1728: { request: { itemid: number; num: number; page: number; r: number; p: number; equip_type?: number } };
    1730: { request: { id: number; itemnum: number } };
    1731: { request: { index: number; num: number } };
    1732: { request: { page: number }; answer: FullPage; notice: [page: number, container: BagContainer] };
    1733: { request: { list: readonly number[] }; answer: { code: number; getitems: Record<string, number> } };
    1743: { request: { itemid: number; bxid: number }; answer: { code: number } };
    3801: { request: { pos: number; itemid: number } };

    // Shops and exchanges.
    1720: { answer: { entry: number }; notice: [entry: number] };
    1721: { answer: { list: Record<string, number> }; notice: [] };
    1722: { answer: { itemid: number; num: number }; notice: [itemid: number, num: number] };
    1727: Forwarded;
    1729: {
      request: { type: number; id: number; num: number };
      /** How often each exchange was made, or only the exchange `baseid`. */
      answer: { duihuan?: Record<string, number>; duihuan_single?: number; baseid?: number };
    };
    1734: { answer: Members & { code: number }; notice: [code: number] };
    1748: { request: { type: number; num: number } };
    1750: { answer: { type: number; items: Record<string, Members> }; notice: [type: number, message: Members] };
    1751: { answer: { type: number; info: Members } };
    1752: { request: { code: string } };
    1753: Forwarded;
    1754: { request: { id: number; type: number; num: number } };
    1755: {
      request: { type: number };
      answer: ShopCounts;
      notice: [type: number, offers: Offers, message: ShopCounts, sameType: number];
    };
    1756: { request: { type: number; id: number }; answer: { itemUid?: Pick<SentItem, 'entry'> } };
    1758: { answer: { items: Record<string, Members> } };

    // Levels of parts.
    1737: { answer: { list: PartLevels; csid: number }; notice: [] };
    1741: { answer: { csid: number }; notice: [] };
    1760: { request: { type: number }; answer: PartLevels & { type: number }; notice: [] };
    1761: { answer: PartUpgrade; notice: [part: number, level: number, next: unknown] };
    1763: { answer: PartLevels; notice: [] };
    1764: { answer: PartUpgrade; notice: [part: number, level: number] };
    1765: { answer: PartLevels; notice: [] };
    1766: { answer: PartUpgrade; notice: [part: number, level: number] };
    1770: { answer: { type: number }; notice: [type: number] };
    1771: Forwarded;
    1772: Silent;
    1773: { answer: { type: number }; notice: [type: number] };
    1781: { answer: PartLevels; notice: [] };
    2893: { request: { type: number }; answer: { level: PartLevels } };

    // Gems, artifacts and further kinds of equipment.
    1785: { answer: { list: Members }; notice: [] };
    1786: { answer: Members; notice: [group: string, key: string, value: unknown] };
    1790: Forwarded;
    1791: { answer: ArtifactUpdate };
    1792: { answer: ArtifactUpdate };
    1793: { answer: ArtifactUpdate };
    1794: { answer: ArtifactUpdate };
    1795: { answer: ArtifactUpdate };
    1796: { request: { id: number } };
    2619: Forwarded;
    2620: Forwarded;
    2885: Forwarded;
    2889: Forwarded;
    2890: Forwarded;
    2891: Forwarded;
    2892: Forwarded;
    3800: { answer: { list: Record<string, BagItem | 0> } };
    11001: Forwarded;
    11002: Forwarded;
    11003: Forwarded;
    11004: Forwarded;
    11102: Forwarded;
    11104: Forwarded;

    // Listened to, never passed on.
    1769: Silent;
    1782: Silent;
    1783: Silent;
    11101: Silent;
    11103: Silent;
    11751: Silent;
    12298: Silent;

    // The blacksmith and the collection manual.
    12280: { request: { uid: number }; answer: { good: SentItem } };
    12281: { request: { uid: number }; answer: { good: SentItem } };
    12282: { request: { uid: number }; answer: Members };
    12290: { request: GemRemoval };
    12291: { request: { list: readonly GemInlay[] } };
    12292: { request: { list: readonly GemRemoval[] } };
    /** `piliang` echoes `batch`; the answer to a refused request has none. */
    12293: { request: { id: number; num: number; batch: number }; answer: { piliang?: number } };
    /** By recipe id: above 0 when unlocked. */
    12294: { answer: Record<string, number> };
    /** `page` is 0 for a piece that is worn in a normal slot, else 1. */
    12295: {
      request: { uid: number; locks: readonly number[]; page: number };
      answer: { uid?: number; new_att3?: string };
    };
    12296: { request: { uid: number; keep: number; page: number } };
    12297: { request: { type: number }; answer: Collection };
    12299: { request: { on: number; id: number } };
    13300: { answer: { pbrl_list: Record<string, { time: number }>; furnace_made_num: number } };
    13301: { request: { type: number; num: number; inputs: Readonly<Record<string, number>> } };
    13302: { request: { list: Readonly<Record<string, number>> }; answer: { list?: readonly number[] } };
  }
}
