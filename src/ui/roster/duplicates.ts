import { type Cell, toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';

/** Reads a conversion text of an oath item: unused;cap;item[;count]. */
export function conversionTerms(text: Cell | undefined): { cap: number; item: number; count: number } {
  const parts = toParts(text);
  return { cap: toNumber(parts[1]), item: toNumber(parts[2]) || 0, count: parts.length === 4 ? toNumber(parts[3]) : 1 };
}

/** What the card of a character brings who is there already: oaths at first, later another item. Null for all else. */
export function duplicateGain(card: number): { character: string; item: string; count: number } | null {
  const character = LocalConfig.mRole.getRoleInfoById(card);
  const record = character && GameService.role.getRoleById(character.id);
  if (!character || !record?.jihuo) return null;
  const [oaths, oath] = toParts(LocalConfig.getItemLInfo(card)?.zhuanhua1).map(Number);
  const later = conversionTerms(LocalConfig.getItemLInfo(oath ?? 0)?.zhuanhua2);
  const [item, count] = record.zhuanhua2 < later.cap ? [oath, oaths] : [later.item, later.count];
  return { character: character.name, item: LocalConfig.getItemLInfo(item ?? 0)?.name ?? '', count: count ?? 0 };
}
