import { toInt } from '@/config/archive/cells';
import { GameService } from '@/core/services/GameService';

const MAIN_SLOT = 1;
const MALE_HERO = 1;
const FEMALE_HERO = 2;

/** Which characters fight, and which one is the player's hero. */
export class DEALINFO {
  /** The character in a slot of the line-up; 0 for a follower slot without one. */
  static battleRoleId(slot = MAIN_SLOT): number {
    const { battle } = GameService;
    if (!battle.battleConfig) {
      battle.req1940();
      return MALE_HERO;
    }
    const id = battle.battleConfig.js?.[slot];
    if (id !== undefined && id !== null) return toInt(id);
    return slot === MAIN_SLOT ? DEALINFO.lead() : 0;
  }

  static lead(): number {
    return GameService.myDetail.myDetail.sex === 0 ? FEMALE_HERO : MALE_HERO;
  }

  /** The hero of the other sex. */
  static leadContrary(): number {
    return DEALINFO.lead() === MALE_HERO ? FEMALE_HERO : MALE_HERO;
  }
}
