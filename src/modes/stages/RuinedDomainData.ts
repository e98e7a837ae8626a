import { keepReplies } from '@/core/services/shared';
import { withPassState } from '../shared/pass/data/withPassState';
import type { StagePassState } from '../shared/pass/passMessages';
import { RuinedDomainConfig } from './RuinedDomainConfig';

/** The state of the ruined domain, and of its pass. */
export class RuinedDomainData extends withPassState(Object) {
  static readonly I = new RuinedDomainData();

  set_13320_data(state: StagePassState): void {
    this.keepPass(state, RuinedDomainConfig.I.getzhanling_xls_time());
  }

  get_13320_data(): StagePassState | null {
    return this.pass;
  }
}

keepReplies({ 13320: (state) => RuinedDomainData.I.set_13320_data(state) });
