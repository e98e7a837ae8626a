import { toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';

export const Unlock = { UNKNOWN: -2, HIDDEN: -1, LOCKED: 0, OPEN: 1 } as const;

const LISTED = 0;
const SWITCH = 0;
const SWITCH_VALUES: Readonly<Record<number, number>> = { 0: Unlock.OPEN, [-1]: Unlock.LOCKED };
/** What the other kinds of condition compare their value with. */
const MEASURES: Readonly<Record<number, 'chapter' | 'level' | 'day_reg'>> = { 1: 'chapter', 2: 'level', 3: 'day_reg' };

/** Which entries of the secret-realm table are open. */
export class MijingEvent {
  /** An `Unlock` value; undefined for an unknown kind of condition. */
  static unLock(id: number): number | undefined {
    const row = LocalConfig.mCopy.getMijingDic().find((one) => Number(one.id) === Number(id));
    if (!row) {
      console.log(`= > [MijingEvent] no secret realm has the id ${id}`);
      return Unlock.UNKNOWN;
    }
    if (Number(row.show) !== LISTED) return Number(row.show) === Unlock.HIDDEN ? Unlock.HIDDEN : Unlock.UNKNOWN;
    const [kindText = '', valueText = ''] = toParts(row.condition);
    const [kind, value] = [toInt(kindText), toInt(valueText.split('_')[0])];
    if (kind === SWITCH) return SWITCH_VALUES[value] ?? Unlock.UNKNOWN;
    const measure = MEASURES[kind];
    if (!measure) return undefined;
    return Number(GameService.myDetail.myDetail[measure]) >= value ? Unlock.OPEN : Unlock.LOCKED;
  }
}
