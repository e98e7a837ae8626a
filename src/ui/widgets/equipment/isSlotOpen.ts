import { BasicRule } from '@/config/rules/BasicRule';
import { battleRule } from '@/config/rules/battleRule';

/** Whether the player has an equipment slot (1001 to 1018); demon-king and guard-stone slots unlock later. */
export function isSlotOpen(code: number): boolean {
  const { item_p1011_mowang1: demon, item_p1013_mowang3: laterDemon, item_p1017_rock1: rock } = BasicRule;
  if (BasicRule.DEBUG_BAN_MWZB && code >= laterDemon) return false;
  if (code >= rock) return code - rock < battleRule.I.num_EquieOpenRock();
  if (code >= BasicRule.item_p1015_card1 || code < demon) return true;
  return code >= laterDemon ? code - laterDemon < battleRule.I.num_MoWangEquie2() : battleRule.I.isUnlock_MoWangEquie();
}
