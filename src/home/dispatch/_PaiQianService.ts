/*
 * Hands each answer about the dispatch to the method of `PaiQianData` that deals with it, chosen
 * by the number of the message.
 */
import type { IncomingOf } from '@/core/net/messages';
import { serviceWith } from '@/core/services/requests';
import { dispatchMessages } from './dispatchMessages';
import { PaiQianData } from './PaiQianData';

/** Carries the messages of the dispatch; `PaiQianData` keeps what they say. */
export class _PaiQianService extends serviceWith(dispatchMessages) {
  static DEBUG_LOG = false;

  /**
   * The last branch takes 12487 by elimination, so a message added to `dispatchMessages` needs a
   * branch of its own before it.
   */
  override parseData(...[cmd, , data]: IncomingOf<typeof dispatchMessages>): void {
    if (_PaiQianService.DEBUG_LOG) console.log('= > [_PaiQianService]', cmd, data);
    const state = PaiQianData.Ins;
    if (cmd === 12483) state.updateJuDian(data);
    else if (cmd === 12484) state.setRenWu(data);
    else if (cmd === 12485) state.cancelRenWu(data);
    else if (cmd === 12486) state.getGift(data);
    else state.setClick(data);
  }
}
