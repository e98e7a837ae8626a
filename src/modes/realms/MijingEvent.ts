import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';

const Unlock = { UNKNOWN: -2, HIDDEN: -1, LOCKED: 0, OPEN: 1 } as const;

/** TODO(modes): the rules of the secret realms; only what the floating city needs is here. */
export class MijingEvent {
  /** 1 open, 0 locked, -1 hidden, -2 unknown. */
  static unLock(id: number): number {
    const row = LocalConfig.mCopy.getMijingDic().find((one) => Number(one.id) === Number(id));
    if (Number(row?.show) === Unlock.HIDDEN) return Unlock.HIDDEN;
    if (!row || Number(row.show) !== 0) return Unlock.UNKNOWN;
    const [kind = -1, value = 0] = toParts(row.condition).map(toNumber);
    if (kind === 0) return value === 0 ? Unlock.OPEN : value === -1 ? Unlock.LOCKED : Unlock.UNKNOWN;
    const { chapter, level, day_reg } = GameService.myDetail.myDetail;
    const reached = [chapter, level, day_reg][kind - 1];
    if (reached === undefined) return Unlock.UNKNOWN;
    return Number(reached) >= value ? Unlock.OPEN : Unlock.LOCKED;
  }
}
