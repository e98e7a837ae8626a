import { LocalConfig } from '@/config/archive/LocalConfig';
import { L_Item } from '@/config/tables/L_Item';
import type { RedPoint } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { BagItem } from '../BagItem';

const NO_ROW = new L_Item();
/** The field of the player record that each kind of level requirement is compared with. */
const LEVEL_FIELDS = { 1: 'level', 2: 'zslevel', 3: 'max_jieshu' } as const;

/** The item row of a record; one without a type when the goods table lacks it. */
export const rowOf = ({ entry }: Pick<BagItem, 'entry'>): L_Item => LocalConfig.getItemLInfo(entry) ?? NO_ROW;

export const fightOf = (record: BagItem): number => rowOf(record).getFight(record.quality, record.t2);

/** Unlike the row's own test, false for the placeholder row. */
export const isRoleEquip = (row: L_Item): boolean => row.type > 0 && row.isRoleEquip();

export const isArtifact = (row: L_Item): boolean =>
  row.isShenbing() || row.isLingHun() || row.isYuanSu() || row.isHunQi() || row.isYiWu() || row.isTaiTan();

export function meetsRequirement(row: L_Item): boolean {
  const field = LEVEL_FIELDS[row.getNeedlevelType() as keyof typeof LEVEL_FIELDS];
  return !field || row.getNeedlevelValue() <= GameService.myDetail.myDetail[field];
}

/** What to tell a player who may not use the item yet; null for one who may. */
export function unmetRequirement(row: L_Item): string | null {
  if (meetsRequirement(row)) return null;
  return [gettext('等级不足'), gettext('转生等级不足'), gettext('常规装备阶数不足')][row.getNeedlevelType() - 1]!;
}

export function setRedPoint(key: RedPoint, lit: boolean): void {
  GameService.myDetail.redP.redPChange(key, lit ? 1 : 0);
}
