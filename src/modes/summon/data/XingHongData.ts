/*
 * Holds the data of one event in a single shared object and feeds it with the replies to four
 * messages. The event's own method names lead on to the rotation or to the base class, so no state
 * is kept here beyond the shared instance and its record. Loading the module registers the
 * replies.
 */
import type { Cell } from '@/config/archive/cells';
import { keepReplies } from '@/core/services/shared';
import { XING_HONG } from '../profiles';
import type { RotationDay } from './Rotation';
import { S_xhmt_12570 } from './records';
import { SummonData } from './SummonData';

/** The event of the crimson abyss. */
export class XingHongData extends SummonData {
  private static made: XingHongData | null = null;

  static get I(): XingHongData {
    // Made at the first access and kept, so callers and reply handlers work on one object.
    return (this.made ??= new XingHongData());
  }

  /**
   * The field and the base class receive the same record.
   */
  constructor(readonly data_12570 = new S_xhmt_12570()) {
    super(XING_HONG, 'xhmt', data_12570);
  }

  xls_hd_xhmt_lunhuan(id: Cell): RotationDay | null {
    return this.rotation.row(id);
  }

  keys_xls_hd_xhmt_lunhuan(): number[] {
    return this.rotation.ids();
  }

  keys_xls_hd_xhmt_nandu(): number[] {
    return this.difficultyIds();
  }

  lunhuan_today(): RotationDay | null {
    return this.rotation.today();
  }

  /** The day whose boss was summoned last. */
  lunhuan_last(): RotationDay | null {
    return this.rotation.row(this.lunhuan_id_last());
  }

  init_today_lunhuan(): void {
    this.rotation.init_today_lunhuan();
  }

  checkEnd_xinghong(): boolean {
    return this.checkEnd();
  }
}

// The handlers look up `I` when they are called, so registering them doesn't itself build the
// instance.
keepReplies({
  12570: (state) => XingHongData.I.keepState(state),
  12571: () => XingHongData.I.keepAnswer(),
  12572: () => XingHongData.I.keepAnswer(),
  12575: (result) => XingHongData.I.keepResult(result),
});
