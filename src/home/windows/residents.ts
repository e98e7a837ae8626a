/*
 * Works out a resident's idle wood bonus from the table's factors, the character's star and its
 * favour level.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { HouseConfig } from '../HouseConfig';
import { residentBonus } from '../idleWood';

/**
 * Gives 0 while the characters are missing, the id is unknown or the level isn't a number.
 */
export const favourOf = (id: number): number => Number(GameService.role.getAllRole()?.[id]?.haogan_level) || 0;

/** What a resident adds to the idle wood, in percent. */
export function bonusOf(id: number) {
  const factors = toParts(HouseConfig.I.get_jiayuanxt_guaji_01_ById(1)?.jiacheng).map(Number);
  return residentBonus(factors, Number(LocalConfig.mRole.getRoleById(id)?.star), favourOf(id));
}
