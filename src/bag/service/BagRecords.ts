import type { S_ShopExchange } from '@/config/tables/S_ShopExchange';
import type { S_ShopRecycle } from '@/config/tables/S_ShopRecycle';
import type { ShopRecord } from '@/config/tables/ShopRecord';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { BagContainers } from './BagContainers';
import type { Collection, Members, PartLevels } from './bagMessages';
import type { S_YBRecovery } from './S_YBRecovery';

/** The last messages of the item systems; each is undefined until its first has arrived. */
export class BagRecords extends BagContainers {
  /** Counts by goods id. */
  exBag?: Record<string, number>;
  ybRecoveryInfo?: S_YBRecovery;
  /** The answer to the last choose-one gift. */
  xzjlInfo: AnswerOf<1743> | undefined;
  readonly voService: Record<number, Members> = {};

  /** Goods by shop type. */
  readonly shopArr: Record<number, Record<string, Members>> = {};
  gmczInfo: Members | undefined;
  /** Offers of the mysterious shop, and of the other shop that was listed last. */
  shopSSInfo?: Record<string, S_ShopExchange>;
  crossShopInfo?: Record<string, S_ShopRecycle>;
  /** By id, every offer whose purchases the server has reported, those of the gift shop included. */
  readonly shopBookInfo: Record<number, ShopRecord> = {};
  hefuShopInfo?: Members;

  /** Levels of strengthening, forging, casting, peak upgrades and heirlooms. */
  strengthInfo?: PartLevels;
  duanzaoInfo?: PartLevels;
  castingInfo?: PartLevels;
  peakednessInfo?: PartLevels;
  chuanshiInfo?: PartLevels;
  chuanshiShowID = 0;
  /** Part 1 is the weapon, part 2 the armour. */
  newStrength?: AnswerOf<2893>;

  /** By gem group, then by key. */
  gemDic?: Record<string, Members>;
  /** Holds a member "s" + type for each artifact. */
  shenqiInfo?: Members;
  suzaoInfo: Members | undefined;
  szcjInfo: Members | undefined;
  moGaiInfo?: Members;
  oldXilianInfo: Members | undefined;
  xilianInfo?: Members;
  xilianInfobc?: Members;
  /** Star-spirit slots 1 to 5 and moon-soul slots 6 to 10. */
  xyEquipInfo: AnswerOf<3800> | undefined;
  wushenData: Members | undefined;
  sszbRecycleInfo: Members | undefined;
  sszbExchangeInfo: Members | undefined;

  hcUnlockData: AnswerOf<12294> = {};
  /** Recast attributes that are neither kept nor discarded, by piece. */
  readonly recastResults = new Map<number, string>();
  /** The piece that the last recast request named. */
  recastPiece = 0;
  collectionData: Partial<Collection> = {};

  /** Above 0 when the synthesis recipe is unlocked. */
  getHcUnlockData(recipe: number | string): number {
    return Number(this.hcUnlockData[recipe] ?? 0);
  }

  get12297(): Partial<Collection> {
    return this.collectionData;
  }

  getStrengthCurrentLevel(part: number | string): number {
    return Number(this.strengthInfo?.[part] ?? 0);
  }

  getDuanzaoCurrentLevel(part: number | string): number {
    return Number(this.duanzaoInfo?.[part] ?? 0);
  }

  getDianfengCurrentLevel(part: number | string): number {
    return Number(this.peakednessInfo?.[part] ?? 0);
  }

  getCastingCurrentLevel(part: number | string): number {
    return Number(this.castingInfo?.[part] ?? 0);
  }

  /** Merges one changed offer into the goods of its shop that have the same id. */
  updateShopInfo(type: number, info: Members): void {
    const offer = Object.values(this.shopArr[type] ?? {}).find(({ id }) => Number(id) === Number(info.id));
    if (offer) GConst.parseJsonToObj(offer, info);
  }

  /** Stores values that are named "group_key". */
  parseGemInfo(list: Members): void {
    this.gemDic ??= Object.create(null) as Record<string, Members>;
    for (const [name, value] of Object.entries(list)) {
      const [group = '', key = ''] = name.split('_');
      (this.gemDic[group] ??= {})[key] = value;
    }
  }
}
