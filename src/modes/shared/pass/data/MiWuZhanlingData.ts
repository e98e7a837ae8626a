/*
 * Holds the fog island's pass in one instance: loading the module routes reply 13120 to it, and
 * each reply sets the dates anew from its start and the table's length in days.
 */
import { keepReplies } from '@/core/services/shared';
import type { StagePassState } from '../passMessages';
import { PassTables } from './PassTables';
import { withPassState } from './withPassState';

/** The pass of the fog island. */
export class MiWuZhanlingData extends withPassState(PassTables) {
  static readonly I = new MiWuZhanlingData();

  set_13120_data(state: StagePassState): void {
    this.keepPass(state, this.get_hd_zhanling_data(1)?.time);
  }

  get_13120_data(): StagePassState | null {
    return this.pass;
  }
}

keepReplies({ 13120: (state) => MiWuZhanlingData.I.set_13120_data(state) });
