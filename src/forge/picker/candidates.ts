/*
 * Gathers the pieces that may be chosen for a target, and words the reason when a chosen one can't
 * go there. A gem target has its own list from the bag, while the other kinds share one test per
 * piece and then the attribute filter. The list is wider than the check: a piece that clashes with
 * the partner slot or needs a higher level is still listed, and objectionTo turns it down. Bag and
 * player records are read anew on each call, so no state is kept here.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { qualityOf, slotOfKey, sortItems } from '@/config/rules/equipment';
import type { L_Item } from '@/config/tables/L_Item';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { isSmithy, Kind, type Piece, type Target, typeOf, wornAt } from './target';

export interface Filters {
  /** Item type and suit id; 0 keeps all. */
  part: number;
  suit: number;
  attributes: readonly number[];
}

const { equip_bag_wear: WORN, equip_bag_cangku: BAG, equip_bag_maoxian: ADVENTURE } = BasicRule;
/** The gem list setting that also lists gems of other colours. */
const ALL_COLOURS = 1;

const rowOf = ({ entry }: Piece): L_Item => LocalConfig.getItemLInfo(entry)!;
const gemTypeOf = ({ piece }: Target): number => ItemCells.bsType((piece && rowOf(piece)?.baoshi) ?? '');

/** Whether the blacksmith's tab of this kind works on an item type. */
export const smithyTakes = (kind: number, type: number): boolean =>
  !(type in (kind === Kind.RECAST ? BasicRule.accessEquip : BasicRule.noStoreTzEquip));

function gemsFor(target: Target): Piece[] {
  const fitting = gemTypeOf(target);
  // With the ALL_COLOURS setting the list also holds gems that don't fit the hole; objectionTo
  // refuses those later by the same type comparison.
  const isListed = (type: number) =>
    BasicRule.isType_GEM(type) && (type === fitting || GConst.AUTO_GEMTYPE_SELECT === ALL_COLOURS);
  // Higher jieshu comes first, then the lower sort number, then the lower entry. The filter makes
  // a new array, so sorting in place leaves the array of the bag service alone.
  return GameService.bag
    .records(BAG)
    .filter((gem) => isListed(typeOf(gem)))
    .sort(
      (a, b) => rowOf(b).jieshu - rowOf(a).jieshu || Number(rowOf(a).sort) - Number(rowOf(b).sort) || a.entry - b.entry,
    );
}

function fits(target: Target, part: number, piece: Piece): boolean {
  const type = typeOf(piece);
  if (!BasicRule.isType_Equip(type)) return false;
  // A dungeon slot takes exactly its own type, so the part filter has no say here.
  if (target.kind === Kind.DUNGEON) return type === target.type;
  if (isSmithy(target)) return smithyTakes(target.kind, type) && (!part || type === part);
  return part ? type === part : !(type in BasicRule.accessEquip) && rowOf(piece).quality >= GConst.QUALITY_ZHIBAO;
}

/** What the picker lists: pieces worn in demon-king slots, then the other worn ones, then those in the bag. */
export function candidatesFor(target: Target, { part, suit, attributes }: Filters): Piece[] {
  if (target.kind === Kind.GEM) return gemsFor(target);
  const from = (page: number) =>
    GameService.bag
      .records(page)
      .filter(
        (piece) => fits(target, part, piece) && (!suit || BasicRule.I.getIndexOfTaoZhuang(piece.att1, 0) === suit),
      );
  const pieces = target.kind === Kind.DUNGEON ? from(ADVENTURE) : [...sortItems(from(WORN)), ...sortItems(from(BAG))];
  const isDemon = (piece: Piece) => piece.page === WORN && BasicRule.INDEX_WEAR_MOWANG(piece.index ?? 0);
  // Reverses the sorted order within the demon-king group only: sorted worn pieces d1, a, d2 and a
  // bag piece b give d2, d1, a, b.
  const ordered = [...pieces.filter(isDemon).reverse(), ...pieces.filter((piece) => !isDemon(piece))];
  return LocalConfig.ScreenAtt(ordered, attributes);
}

/** The piece in the other slot of the target's pair. */
function partnerOf({ kind, key, type, presetEquip }: Target): Piece | undefined {
  if (BasicRule.INDEX_WEAR_PLUS_TYPE(key) === null) return undefined;
  // Paired slots have neighbouring keys, and the first one's code equals the item type. If codes 5
  // and 6 both take type 5, code 5 looks at key + 1 and code 6 at key - 1.
  const other = slotOfKey(key) === type ? key + 1 : key - 1;
  return kind === Kind.PRESET ? GameService.bag.getEquipByUid(Number(presetEquip[slotOfKey(other)])) : wornAt(other);
}

function clashesWithPartner(target: Target, piece: Piece): boolean {
  const partner = partnerOf(target);
  if (!partner) return false;
  if (partner.entry === piece.entry) return true;
  return target.type !== BasicRule.item_equip_eye && rowOf(partner)?.type2 === rowOf(piece).type2;
}

function lacksLevel(row: L_Item): boolean {
  const { level, zslevel } = GameService.myDetail.myDetail;
  // Need type 1 reads level and 2 reads zslevel; another type finds nothing and sets no limit.
  // With type 2, a need of 3 and a zslevel of 2, the piece is refused.
  const reached = [level, zslevel][row.getNeedlevelType() - 1];
  return reached !== undefined && row.getNeedlevelValue() > reached;
}

/** Why a candidate can't go to the target; null when it can. */
export function objectionTo(target: Target, piece: Piece): string | null {
  const type = typeOf(piece);
  if (BasicRule.isType_GEM(type)) {
    if (type === gemTypeOf(target)) return null;
    // Indexed by the gem's own type, counted from item_gem_propAtk, so the order must follow the
    // type codes.
    const colours = [gettext('红色'), gettext('蓝色'), gettext('绿色'), gettext('紫色'), gettext('魔瞳')];
    return gettext('该宝石只能镶嵌在{0}镶嵌孔上', colours[type - BasicRule.item_gem_propAtk]!);
  }
  if (clashesWithPartner(target, piece)) {
    const name = type === BasicRule.item_equip_eye ? gettext('神之瞳') : GConst.getEquipPart(type) || gettext('装备');
    return gettext('已穿戴相同类型的{0}！', name);
  }
  if (BasicRule.INDEX_WEAR_MOWANG(target.key) && qualityOf(piece) < GConst.QUALITY_ZHIBAO) {
    return gettext('魔王槽位只能穿戴至宝及以上品质的装备');
  }
  return lacksLevel(rowOf(piece)) ? gettext('不满足穿戴条件') : null;
}
