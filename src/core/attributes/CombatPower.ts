import { GameService } from '../services/GameService';

/** Combat power from attributes. */
export class CombatPower {
  /** Power of a set of attributes; the extras are shares of attack, defence and the player's base values. */
  static allZhanli(
    attack: number,
    defence: number,
    hp: number,
    critDamage: number,
    lifeSteal: number,
    pureDamage: number,
    hpRegen: number | string,
    extra1 = 0,
    extra2 = 0,
    extra3: number | string = 0,
    extra4 = 0,
    extra5 = 0,
  ): number {
    const { maxhp_base, maxdc_base } = GameService.myDetail.myDetail;
    const base = 5 * attack + 5 * defence + 0.1 * hp + 2 * critDamage + 5 * lifeSteal + 5 * pureDamage;
    const regen = (Number(hpRegen) / 100) * (0.1 * maxhp_base * 0.2);
    const share = (percent: number | string, of: number) => (Number(percent) / 100) * (5 * maxdc_base * of);
    const shares = share(extra3, 0.04) + share(extra4, 0.01) + share(extra5, 0.02);
    return Math.floor(base + regen + 250 * extra1 + 250 * extra2 + shares);
  }

  /** Power of a suit bonus. */
  static getOtherFight(maxdc: number, maxdef: number, maxhp: number, crit: number): number {
    return CombatPower.allZhanli(Number(maxdc), Number(maxdef), Number(maxhp), Number(crit), 0, 0, 0);
  }
}
