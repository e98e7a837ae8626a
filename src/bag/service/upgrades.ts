import { isPairedType, wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { OtherUtil } from '@/core/OtherUtil';
import type { BagContainer, BagItem } from '../BagItem';
import { IsUpper } from '../IsUpper';
import { fightOf, isArtifact, isRoleEquip, meetsRequirement, rowOf } from './itemRows';

// Which of a list of records would improve what is worn.

export type BestByKey = Record<number, number>;

/** Days after the opening of the server from which moqi equipment counts. */
const MOQI_DAYS = 6;
/** God equipment of the types up to 3008 lies under its type minus 1000, the second set under its type minus 1092. */
const godSlot = (type: number): number => (type > 3100 ? type - 1092 : type - 1000);

function raise(best: BestByKey, key: number, record: BagItem): void {
  best[key] = Math.max(best[key] ?? 0, fightOf(record));
}

/** For each worn-slot key that a piece of common equipment fits: whether it should be worn there. */
function verdicts(record: BagItem): [key: number, isBetter: boolean][] {
  const { type } = rowOf(record);
  if (!isPairedType(type)) return [[wornKey(type), IsUpper.isUpperThanWear(record) === IsUpper.BETTER]];
  const pair = IsUpper.isCombUpperEquip(record, type, String(type), String(type + 1));
  return Object.entries(pair).map(([slot, result]) => [wornKey(Number(slot)), result === IsUpper.BETTER]);
}

export function roleUpgrades(bag: readonly BagItem[]): Record<'common' | 'zhuzai' | 'moqi', BestByKey> {
  const best = { common: {}, zhuzai: {}, moqi: {} };
  const isMoqiOpen = OtherUtil.calcOpenserverTime() >= MOQI_DAYS && GConst.MOQI_OPEN === 1;
  for (const record of bag) {
    const row = rowOf(record);
    if (!isRoleEquip(row) || !meetsRequirement(row)) continue;
    if (row.isCommonEquip()) {
      for (const [key, isBetter] of verdicts(record)) if (isBetter) raise(best.common, key, record);
    } else if (IsUpper.isUpperThanWear(record) === IsUpper.BETTER) {
      if (row.isZhuzaiEquip()) raise(best.zhuzai, row.type, record);
      if (row.isMoqiEquip() && isMoqiOpen) raise(best.moqi, row.type, record);
    }
  }
  return best;
}

export function unwornSS(bag: readonly BagItem[], worn: BagContainer | undefined): BestByKey {
  const unworn = bag.map(rowOf).filter((row) => worn && row.isSSEquip() && !worn[row.type]);
  return Object.fromEntries(unworn.map(({ type }) => [type, 0]));
}

export function artifactUpgrades(bag: readonly BagItem[]): BestByKey {
  const best: BestByKey = {};
  for (const record of bag) {
    const row = rowOf(record);
    if (isArtifact(row) && GConst.isZB_Upper(record) === IsUpper.BETTER && fightOf(record) > 0) {
      raise(best, row.type, record);
    }
  }
  return best;
}

export function godUpgrades(bag: readonly BagItem[]): BestByKey {
  const best: BestByKey = {};
  for (const record of bag) {
    if (GConst.isTS_Upper(record) === IsUpper.BETTER) raise(best, godSlot(rowOf(record).type), record);
  }
  return best;
}

/** By worn-slot key: 1 when the last of the pieces for it should be worn, else 0. */
export function adventureUpgrades(loot: readonly BagItem[], worn: BagContainer | undefined): BestByKey {
  const marks: BestByKey = {};
  for (const record of loot) {
    const row = rowOf(record);
    if (!row.isCommonEquip() || !meetsRequirement(row)) continue;
    const isFree = !isPairedType(row.type) && !worn?.[wornKey(row.type)];
    for (const [key, isBetter] of verdicts(record)) marks[key] = isBetter || isFree ? 1 : 0;
  }
  return marks;
}
