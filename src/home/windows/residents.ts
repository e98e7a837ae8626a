import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { residentBonus } from '../idleWood';

export const favourOf = (id: number): number => Number(GameService.role.getAllRole()?.[id]?.haogan_level) || 0;

/** What a resident adds to the idle wood, in percent. */
export function bonusOf(id: number) {
  const factors = toParts(HouseConfig.I.get_jiayuanxt_guaji_01_ById(1)?.jiacheng).map(Number);
  return residentBonus(factors, Number(LocalConfig.mRole.getRoleById(id)?.star), favourOf(id));
}

/** What all of them add. */
export function bonusOfResidents() {
  const total = { efficiency: 0, time: 0 };
  for (const { efficiency, time } of HouseData.I._12480_js().map(bonusOf)) {
    total.efficiency += efficiency;
    total.time += time;
  }
  return total;
}
