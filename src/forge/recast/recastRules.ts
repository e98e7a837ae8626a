import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { itemRow } from '@/ui/widgets';
import type { Piece } from '../picker/target';
import { EQUIPMENTZB } from '../smithy/EQUIPMENTZB';

export const MOST_LOCKS = 2;
const LOCK_ITEM = 100405;
/** By the number of locked attributes. */
const LOCK_COSTS = [0, 1, 3];
const TOP_LEVEL = 5;

export interface RolledAttribute {
  text: string;
  isTop: boolean;
}

export function rolledAttributes(piece: Pick<Piece, 'entry' | 'att3'>): RolledAttribute[] {
  const isCard = itemRow(piece.entry)?.type === BasicRule.item_equip_card;
  return EQUIPMENTZB.getEquipAtt3(piece).map((id) => {
    const row = LocalConfig.goods_att3[id];
    const text = row?.des.replace('XY', toParts(row.des1)[isCard ? 1 : 0] ?? '') ?? '';
    return { text, isTop: Number(row?.level) === TOP_LEVEL };
  });
}

/** Entries of "id;count"; null when the table has no price for the piece's quality. */
export function calRecastMaterial(
  { entry, quality }: Pick<Piece, 'entry' | 'quality'>,
  locks: number,
): string[] | null {
  const row = itemRow(entry);
  const price = row && LocalConfig.mStove.getZbczByJieshu(row.jieshu)?.[`quality_${quality || Number(row.quality)}`];
  if (!price) return null;
  return [...price.split('|'), ...(locks > 0 ? [`${LOCK_ITEM};${LOCK_COSTS[locks]}`] : [])];
}

/** 0 for a piece in a normal worn slot, else 1. */
export const whereOf = ({ index = 0 }: Piece): number => (BasicRule.INDEX_WEAR_NORMAL(index) ? 0 : 1);
