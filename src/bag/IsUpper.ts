import { BasicRule } from '@/config/rules/BasicRule';
import { wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import type { BagItem } from './BagItem';
import { fightOf, isRoleEquip, meetsRequirement, rowOf } from './service/itemRows';
import { Page } from './service/pages';

const BETTER = 1;
const NOT_BETTER = 2;
const REQUIREMENT_NOT_MET = 3;
type Verdict = typeof BETTER | typeof NOT_BETTER | typeof REQUIREMENT_NOT_MET;

const FIRST_STAR_SLOT = 1;
const FIRST_MOON_SLOT = 6;
/** A star-spirit and a moon-soul slot open every so many levels. */
const LEVELS_PER_SLOT = 200;
const LAST_SLOT_LEVEL = 1000;

const wornPage = () => GameService.bag.getContainer(Page.WORN);

/** Whether a piece would improve what is worn. Callers treat undefined like `NOT_BETTER`. */
export class IsUpper {
  static readonly BETTER = BETTER;
  static readonly NOT_BETTER = NOT_BETTER;
  static readonly REQUIREMENT_NOT_MET = REQUIREMENT_NOT_MET;

  /** A locked worn piece is never beaten. A key of 0 stands for the slot of the piece's own type. */
  static isUpperThanWear(record: BagItem, _flag?: boolean, key = 0): Verdict | undefined {
    const row = rowOf(record);
    const worn = wornPage();
    if (!worn || !isRoleEquip(row)) return NOT_BETTER;
    const isCommon = row.isCommonEquip();
    if (!isCommon && GameService.myDetail.myDetail.level < GConst.ZHUZAI_LEVEL) return undefined;
    const rival = worn[isCommon ? commonKey(row.type, key) : row.type];
    return !rival || (rival.l !== 1 && beats(record, rival)) ? BETTER : NOT_BETTER;
  }

  /** For common equipment only; it ignores locks and tells an unmet requirement. */
  static isUpperEquip(record: BagItem, _flag?: boolean, key = 0): Verdict | undefined {
    const row = rowOf(record);
    const worn = wornPage();
    if (!worn || !isRoleEquip(row)) return NOT_BETTER;
    if (!row.isCommonEquip()) return undefined;
    const rival = worn[commonKey(row.type, key)];
    if (rival && !beats(record, rival)) return NOT_BETTER;
    return meetsRequirement(row) ? BETTER : REQUIREMENT_NOT_MET;
  }

  /** By slot code: a slot of a pair is improved while it is free and the other does not hold the same item. */
  static isCombUpperEquip(record: BagItem, type: number, first: string, second: string): Record<string, Verdict> {
    const row = rowOf(record);
    const worn = wornPage();
    const verdict = (slot: string, other: string): Verdict => {
      if (!worn || !isRoleEquip(row)) return NOT_BETTER;
      if (!meetsRequirement(row)) return REQUIREMENT_NOT_MET;
      const isFree = row.type === Number(type) && !worn[wornKey(Number(slot))];
      return isFree && worn[wornKey(Number(other))]?.entry !== Number(record.entry) ? BETTER : NOT_BETTER;
    };
    return { [first]: verdict(first, second), [second]: verdict(second, first) };
  }

  static isEyeUpperEquip(record: BagItem, _flag?: boolean, _key?: number): Record<string, Verdict> | undefined {
    const { item_equip_eye: eye, item_p1009_eye1: first, item_p1010_eye2: second } = BasicRule;
    return rowOf(record).type === eye
      ? IsUpper.isCombUpperEquip(record, eye, String(first), String(second))
      : undefined;
  }

  /** The star-spirit slot (1 to 5) that the piece should go to. */
  static isXingling_Upper(record: BagItem, _flag?: boolean): number | undefined {
    return spiritSlot(record, FIRST_STAR_SLOT);
  }

  /** The moon-soul slot (6 to 10) that the piece should go to. */
  static isYuehun_Upper(record: BagItem, _flag?: boolean): number | undefined {
    return spiritSlot(record, FIRST_MOON_SLOT);
  }
}

const commonKey = (type: number, key: number): number => (key > 0 ? key : wornKey(type));

const beats = (record: BagItem, rival: BagItem): boolean => rowOf(rival).type > 0 && fightOf(rival) < fightOf(record);

/** Spirits are valued by their rows alone. */
function spiritFight(record: BagItem): number {
  const row = rowOf(record);
  return row.getFight(row.quality, row.t2);
}

/** A piece competes with those of its own type; without one it takes a free slot, else that of the weakest piece. */
function spiritSlot(record: BagItem, firstSlot: number): number | undefined {
  const pieces = GameService.bag.xyEquipInfo?.list;
  const { level } = GameService.myDetail.myDetail;
  if (!pieces || level > LAST_SLOT_LEVEL) return undefined;
  const slots = Array.from({ length: Math.floor(level / LEVELS_PER_SLOT) }, (_, i) => firstSlot + i);
  const filled = slots.flatMap((slot) => {
    const piece = pieces[slot];
    return piece ? [{ slot, piece, fight: spiritFight(piece) }] : [];
  });
  const sameType = filled.filter(({ piece }) => rowOf(piece).type === rowOf(record).type);
  const free = slots.find((slot) => !pieces[slot]);
  if (!sameType.length && free !== undefined) return free;
  const rivals = sameType.length ? sameType : filled.toSorted((a, b) => a.fight - b.fight).slice(0, 1);
  return rivals.find(({ piece, fight }) => Number(piece.l) !== 1 && spiritFight(record) > fight)?.slot;
}
