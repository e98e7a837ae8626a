/*
 * Applies the messages of shops, forging, gems and artifacts to the state on the bag object, then
 * tells listeners. A handler is looked up by command number; it stores the data, re-runs the red
 * point checks that depend on it, and returns the name and arguments of the notice, or null for
 * none. Storing comes before checking, because the checks receive no data and are called on the
 * bag alone. A command without a handler is passed on under a name built from its number, unless
 * it is listed as ignored.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { ShopRecord } from '@/config/tables/ShopRecord';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf, Command } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { BagChecks } from './BagChecks';
import type { ArtifactUpdate, Members, PartLevels, PartUpgrade, ShopCounts } from './bagMessages';
import { S_YBRecovery } from './S_YBRecovery';

// What the bag service does with the messages of shops, forging, gems and artifacts.

/** The method name and the arguments under which a message is passed on. */
type Notice = readonly [name: string, ...args: unknown[]];
/**
 * Ties each handler's `data` to the answer declared for its command, so a changed message type
 * shows up here when compiling.
 */
type Handlers = { readonly [C in Command]?: (bag: BagChecks, data: AnswerOf<C>) => Notice | null };

const MYSTERIOUS_SHOP = 1;
const STRENGTHEN = 0;
const FORGE = 2;
const FORGE_PARTS = 10;
const CASTING_PARTS = 4;
/** The kind of reroll answer that adds to the kept one. */
const PARTIAL_REROLL = 3;

const merge = <T extends object>(kept: T | undefined, data: T): T => GConst.parseJsonToObj(kept, data);

function storeLevel(levels: PartLevels | undefined, { type, slevel }: PartUpgrade, parts: number): void {
  // An update is dropped while the full levels haven't arrived, or when its part lies outside 1 to
  // `parts`: casting takes 1 to 4, so part 5 changes nothing.
  if (levels && Number(type) >= 1 && Number(type) <= parts) levels[Number(type)] = slevel;
}

function storeArtifact(bag: BagChecks, data: ArtifactUpdate, ...fields: string[]): void {
  // Type 3 is stored under `s3`, created when missing. Just the named fields are overwritten; the
  // artifact's others stay.
  const artifact = ((bag.shenqiInfo ??= {})[`s${data.type}`] ??= {}) as Members;
  for (const field of fields) artifact[field] = data[field];
}

function storeOffers(bag: BagChecks, { type, list }: ShopCounts): Record<string, ShopRecord> {
  const isMysterious = Number(type) === MYSTERIOUS_SHOP;
  // The mysterious shop keeps its offers between messages, while the other shops share one record
  // that starts empty with each message.
  const offers: Record<string, ShopRecord> = isMysterious ? (bag.shopSSInfo ??= {}) : (bag.crossShopInfo = {});
  for (const [key, { id, cishu, dis }] of Object.entries(list ?? {})) {
    const offer = isMysterious ? LocalConfig.getShengShouShop(id) : LocalConfig.getShopExchange(id);
    if (offer && 'dis' in offer && isMysterious) offer.dis = Number(dis ?? 0);
    const isListed = offer && (isMysterious || ('shop_type' in offer && offer.shop_type === Number(type)));
    if (isListed) offers[key] = offer;
    // An id that isn't an offer of this shop is tried as a gift. A gift is counted in
    // `shopBookInfo` but doesn't appear among the returned offers.
    const counted = isListed ? offer : LocalConfig.getGiftShop(id);
    if (!counted) continue;
    counted.buyNum = Number(cishu);
    bag.shopBookInfo[counted.id] = counted;
  }
  return offers;
}

function showCastingGains(before: PartLevels, after: PartLevels): void {
  for (const [part, level] of Object.entries(after)) {
    // A part that `before` lacks gives NaN, which fails the test below, so it shows no tip. From 3
    // to 5 the tip names 2.
    const gain = Number(level) - Number(before[part]);
    if (gain > 0) use('SystemAlert').showTip(GetTextUtil.gettext('铸灵{0}', gain));
  }
}

/** Callbacks may register for these and are never called. */
const IGNORED = [1730, 1769, 1782, 1783, 11751, 11101, 11103, 12296, 12298, 12299] as const;

const HANDLERS: Handlers = {
  1720: (_, { entry }) => ['get1720', entry],
  1721: (bag, { list }) => {
    bag.exBag = list;
    return ['get1721'];
  },
  1722: ({ exBag }, { itemid, num }) => {
    // A count of 0 removes the entry. Before 1721 has brought the list nothing is stored, yet the
    // notice still goes out.
    if (exBag && num > 0) exBag[itemid] = num;
    else delete exBag?.[itemid];
    return ['get1722', itemid, num];
  },
  1727: (bag, data) => {
    bag.voService[1727] = data;
    return ['get1727', data];
  },
  1734: (bag, data) => {
    // The result isn't assigned, so this relies on the merge writing into the kept object.
    merge((bag.ybRecoveryInfo ??= new S_YBRecovery()), data);
    return ['get1734', data.code];
  },
  1737: (bag, { list, csid }) => {
    bag.chuanshiInfo = merge(bag.chuanshiInfo, list);
    bag.chuanshiShowID = csid;
    bag.isChuanshiUp();
    return ['getcsInfo'];
  },
  1741: (bag, { csid }) => {
    bag.chuanshiShowID = csid;
    return ['getcsDisplay'];
  },

  1750: (bag, data) => {
    bag.shopArr[Number(data.type)] = data.items;
    return ['getShopInfo', data.type, data];
  },
  1751: (bag, { type, info }) => {
    bag.updateShopInfo(Number(type), info ?? {});
    return null;
  },
  1755: (bag, data) => ['get1755', Number(data.type), storeOffers(bag, data), data, Number(data.type)],
  1758: (bag, data) => {
    bag.hefuShopInfo ??= {};
    return ['get1758', data];
  },

  1760: (bag, data) => {
    // Other types store nothing but are still announced.
    if (Number(data.type) === STRENGTHEN) {
      bag.strengthInfo = data;
      bag.isStrengthNextUp();
    } else if (Number(data.type) === FORGE) {
      bag.duanzaoInfo = data;
      bag.isDuanzaoNextUp();
    }
    return ['getStrengthInfo'];
  },
  1761: (bag, data) => {
    storeLevel(bag.strengthInfo, data, FORGE_PARTS);
    bag.isStrengthNextUp();
    return ['strengthUpdate', Number(data.type), data.slevel, data.forge_zb_gm_next_level];
  },
  1763: (bag, data) => {
    bag.castingInfo = data;
    bag.isCastingNextUp();
    return ['getCastingInfo'];
  },
  1764: (bag, data) => {
    storeLevel(bag.castingInfo, data, CASTING_PARTS);
    bag.isCastingNextUp();
    return ['castingUpdate', data.type, data.slevel];
  },
  1765: (bag, data) => {
    // Must come before the assignment below, since the gains are measured against the old levels.
    if (bag.castingInfo) showCastingGains(bag.castingInfo, data);
    bag.castingInfo = data;
    bag.isCastingNextUp();
    return ['strengthAllInfo'];
  },
  1766: (bag, data) => {
    storeLevel(bag.duanzaoInfo, data, FORGE_PARTS);
    bag.isDuanzaoNextUp();
    return ['duanzaoUpdate', data.type, data.slevel];
  },
  1770: (_, { type }) => ['get1770', type],
  1772: () => ['strengthAllInfo'],
  1773: (_, { type }) => ['strengthAllInfo', type],
  1781: (bag, data) => {
    bag.peakednessInfo = merge(bag.peakednessInfo, data);
    bag.isDianfengNextUp();
    return ['get1781'];
  },
  2893: (bag, data) => {
    // Read before the merge fills the field; the check runs just for the first answer.
    const isFirst = !bag.newStrength;
    bag.newStrength = merge(bag.newStrength, data);
    if (isFirst) bag.isStrength();
    return ['get2893', data];
  },

  1785: (bag, { list }) => {
    bag.parseGemInfo(list ?? {});
    return ['get1785'];
  },
  1786: (bag, data) => {
    // Takes the first member alone: `2_5` is announced as group `2` and key `5`. An empty message
    // ends without a notice.
    const [name, value] = Object.entries(data)[0] ?? [];
    if (name === undefined) return null;
    bag.parseGemInfo({ [name]: value });
    const [group, key] = name.split('_');
    return ['get1786', group, key, value];
  },

  1790: (bag, data) => {
    bag.shenqiInfo = merge(bag.shenqiInfo, data);
    return ['get1790', data];
  },
  1791: artifactHandler('get1791', 'sqlv'),
  1792: artifactHandler('get1791', 'sqlv'),
  1793: artifactHandler('get1793', 'sqxt'),
  1794: artifactHandler('get1794', 'sqyz'),
  1795: artifactHandler('get1795', 'i1', 'i2', 'i3', 'i4'),

  2889: (bag, data) => {
    bag.moGaiInfo = merge(bag.moGaiInfo, data);
    return ['get2889', data];
  },
  2891: (bag, data) => {
    // A partial answer is added to the kept attributes; any other type replaces them.
    bag.xilianInfo = Number(data.type) === PARTIAL_REROLL ? merge(bag.xilianInfo, data) : data;
    return ['get2891', data];
  },
  2892: (bag, data) => {
    // The kept result builds on the attributes from before the reroll when those are known. The
    // pending offer is then cleared, as it has been settled.
    bag.xilianInfobc = bag.oldXilianInfo ? merge(bag.oldXilianInfo, data) : data;
    bag.xilianInfo = undefined;
    return ['get2892', data];
  },

  // Results are stored by piece; when the answer names no `uid`, `recastPiece` supplies it.
  12295: (bag, data) => {
    // A refusal has no attributes; the earlier result stays until the player decides about it.
    if (data.new_att3) bag.recastResults.set(Number(data.uid ?? bag.recastPiece), data.new_att3);
    return ['get12295', data];
  },
};

/**
 * Has to stay a function declaration: the table above calls it while the module loads, which works
 * because declarations are hoisted.
 */
function artifactHandler(name: string, ...fields: string[]) {
  return (bag: BagChecks, data: ArtifactUpdate): Notice => {
    storeArtifact(bag, data, ...fields);
    return [name, data];
  };
}

export function handleItemSystem(bag: BagChecks, cmd: number, data: unknown): void {
  const handler = HANDLERS[cmd as Command] as ((bag: BagChecks, data: unknown) => Notice | null) | undefined;
  // Comes before the handler and the ignored list, so it runs for every command that gets here.
  bag.keepAnswer(cmd, data);
  if (handler) {
    const notice = handler(bag, data);
    // The command goes between the name and the other arguments: 1720 with entry 7 becomes
    // `notify('get1720', 1720, 7)`.
    if (notice) bag.notify(notice[0], cmd, ...notice.slice(1));
  } else if (!(IGNORED as readonly number[]).includes(cmd)) {
    bag.notify(`get${cmd}`, cmd, data);
  }
}
