import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { wornKey } from '@/config/rules/equipment';
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { numericFields } from '@/core/util/numericFields';
import type { BagContainer, BagItem } from '../BagItem';
import { BagRequests } from './BagRequests';
import { Page } from './pages';

const STAMINA = 210005;
/** Currencies that are fields of the player record and no records of the bag. */
const PURSE: Readonly<Record<number, 'gold' | 'ingot' | 'dxc_tili'>> = {
  [GConst.ITEM_COIN_FN]: 'gold',
  [GConst.ITEM_STONE_YCS]: 'ingot',
  [STAMINA]: 'dxc_tili',
};
const HOLES = ['baoshi_1', 'baoshi_2', 'baoshi_3'] as const;
const NUMBERS = [
  ...(['id', 'entry', 'num', 'quality', 'l', 'index', 't1', 't2', 'mogai', 'isDrop', 'count'] as const),
  ...(['isjiaoyi', 'is_dxc', 'play_only', 'ss_qh', ...HOLES] as const),
];
/** The slot code of slot number n is this plus n. */
const SLOT_BASE = 1000;

/** The containers of the bag service and the queries on them. */
export class BagContainers extends BagRequests {
  readonly myGoods: Record<number, Record<number, BagItem>> = {};
  /** Records of the bag without the currencies; undefined until the bag has arrived. */
  itemCount: number | undefined;
  digItemCount = 0;

  /** Undefined while the page has not arrived, which differs from an empty page. */
  getContainer(page: number): BagContainer | undefined {
    return this.myGoods[page];
  }

  /** How many the player holds, currencies included; 0 until the bag has arrived. */
  getItemcountByBaseid(entry: number | string): number {
    const field = PURSE[Number(entry)];
    if (field && this.myGoods[Page.BAG]) return GameService.myDetail.myDetail[field];
    return this.getItemcountByGoodsBaseid(Page.BAG, entry);
  }

  getItemcountByid(entry: number | string): number {
    return this.getItemcountByBaseid(entry);
  }

  getItemcountByGoodsBaseid(page: number, entry: number | string): number {
    const container = this.myGoods[page];
    const wanted = Number(entry);
    let count = 0;
    for (const key in container) {
      const record = container[Number(key)]!;
      if (record.entry === wanted) count += record.num;
    }
    return count;
  }

  /** The id of a held record of that item, from the adventure bag before the bag; 0 when none is held. */
  getItemcountByUID(entry: number | string): number {
    return (this.findEntry(Page.ADVENTURE, entry) ?? this.findEntry(Page.BAG, entry))?.id ?? 0;
  }

  getItemByBaseid(entry: number | string): BagItem | undefined {
    return this.findEntry(Page.BAG, entry);
  }

  /** A worn record or one of the bag. */
  getEquipByUid(id: number | string): BagItem | undefined {
    return this.myGoods[Page.WORN]?.[this.isKeyInWear(id)] ?? this.myGoods[Page.BAG]?.[Number(id)];
  }

  /** The worn-slot key of slot number 1 to 18. */
  getWearKey(slotNumber: number): number {
    return wornKey(SLOT_BASE + slotNumber);
  }

  /** The worn-slot key of a record, or -1 when it is not worn. */
  isKeyInWear(id: number | string): number {
    const found = Object.entries(this.myGoods[Page.WORN] ?? {}).find(([, record]) => record.id === Number(id));
    return found ? Number(found[0]) : -1;
  }

  getWearingCountByEntry(entry: number | string): number {
    return this.records(Page.WORN).filter((record) => record.entry === Number(entry)).length;
  }

  getSuitWearingCount(suit: number | string): number {
    return this.records(Page.WORN).filter((record) => record.t1 === Number(suit)).length;
  }

  /** The records of a page in ascending order of key; none while it has not arrived. */
  records(page: number): BagItem[] {
    const container = this.myGoods[page] ?? {};
    // With thousands of records, several times faster than `Object.values`.
    return Object.keys(container).map((key) => container[Number(key)]!);
  }

  delmyGoods(page: number, key: number): void {
    delete this.myGoods[page]?.[key];
  }

  /** Normalises a received record: numbers become numbers, and a guard stone shows no empty holes. */
  fixHushi(record: BagItem): BagItem {
    numericFields(record, NUMBERS);
    if (LocalConfig.getItemLInfo_type(record.entry) !== BasicRule.item_equip_rock) return record;
    for (const hole of HOLES) record[hole] ||= -1;
    return record;
  }

  /** The record that stands for a digital currency in the bag; its id is its entry. */
  getShuziHuobi(entry: number, num: number, row: L_Item | null): BagItem {
    const quality = Number(row?.quality ?? 0);
    return { id: entry, entry, num, page: Page.BAG, quality, l: 0, t2: 0, att1: '', att2: '', att3: '' };
  }

  updateShuzi(entry: number, num: number): void {
    GameService.myDetail.myDetail.shuzi_huobi[entry] = num;
    const bag = this.myGoods[Page.BAG];
    if (bag) bag[entry] = this.getShuziHuobi(entry, num, LocalConfig.getItemLInfo(entry));
  }

  bagItemCount(): void {
    const currencies = GameService.myDetail.myDetail.shuzi_huobi;
    this.itemCount = Object.keys(this.myGoods[Page.BAG] ?? {}).filter((key) => !(key in currencies)).length;
  }

  getDigStorageItemCount(): void {
    this.digItemCount = this.records(Page.DIG).length;
  }

  private findEntry(page: number, entry: number | string): BagItem | undefined {
    return this.records(page).find((record) => record.entry === Number(entry));
  }
}
