/*
 * Keeps the pass state and the latest teams of the ruined domain, and answers whether a character
 * or a pet is in one of those teams. The handlers at the end write the server's replies to the
 * shared instance. A new reply with teams replaces the one before.
 */
import type { AnswerOf } from '@/core/net/messages';
import { keepReplies } from '@/core/services/shared';
import { withPassState } from '../shared/pass/data/withPassState';
import type { StagePassState } from '../shared/pass/passMessages';
import { RuinedDomainConfig } from './RuinedDomainConfig';

/** The state of the ruined domain, and of its pass. */
export class RuinedDomainData extends withPassState(Object) {
  static readonly I = new RuinedDomainData();
  private teams: AnswerOf<13405> = {};

  set_13320_data(state: StagePassState): void {
    this.keepPass(state, RuinedDomainConfig.I.getzhanling_xls_time());
  }

  get_13320_data(): StagePassState | null {
    return this.pass;
  }

  parse_SC_13405(teams: AnswerOf<13405>): void {
    this.teams = teams;
  }

  /** Whether a character stands in any of the stored teams. */
  check13405_hasJs(id: number): boolean {
    // Both sides become numbers, so an id matches whether it comes as 5 or '5'; with no teams yet
    // the answer is false.
    return Object.values(this.teams).some(({ js }) => Object.values(js).some((one) => Number(one) === Number(id)));
  }

  check13405_hasPet(id: number): boolean {
    return Object.values(this.teams).some(({ pet }) => Object.values(pet).some((one) => Number(one) === Number(id)));
  }
}

keepReplies({
  13320: (state) => RuinedDomainData.I.set_13320_data(state),
  13405: (teams) => RuinedDomainData.I.parse_SC_13405(teams),
});
