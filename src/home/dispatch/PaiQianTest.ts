/*
 * Offers the dispatch requests and a print of the current state as static methods, all but
 * `showRole` going through `PaiQianData`.
 */
import { GameService } from '@/core/services/GameService';
import { PaiQianData } from './PaiQianData';

/** Operations for the developer console. */
export class PaiQianTest {
  static getMissonInfo(): void {
    PaiQianData.Ins.reqInfo();
  }

  static showRole(): void {
    console.log(GameService.role.jhRoleArr);
  }

  static sendMisson(id: string, ...party: readonly number[]): void {
    // Slots count from 1, and a 0 leaves its slot empty without moving the others: 5, 0, 7 becomes
    // slot 1 with 5 and slot 3 with 7.
    const slots = party.map((role, i) => [i + 1, role]).filter(([, role]) => !!role);
    PaiQianData.Ins.reqRenWu(id, Object.fromEntries(slots));
  }

  static cancelMission(id: string): void {
    PaiQianData.Ins.reqCancel(id);
  }

  static getGift(id: string | number): void {
    PaiQianData.Ins.reqGift(id);
  }

  static showPaiQianPoint(): void {
    const { point, total_num, wendu, jsAll } = PaiQianData.Ins.info;
    console.log(point, total_num, wendu, jsAll);
  }
}
