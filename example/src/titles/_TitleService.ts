import type { Incoming } from '@/core/net/messages';
import { serviceWith } from '@/core/services/requests';
import { type Title, titleMessages } from './titleMessages';

/** The player's titles: sends the requests and keeps the server's record. */
export class _TitleService extends serviceWith(titleMessages) {
  private static made: _TitleService | null = null;

  /** A service of the game itself has a getter in `GameService` instead. */
  static get I(): _TitleService {
    return (this.made ??= new _TitleService());
  }

  titles: Title[] = [];

  override parseData(...[cmd, , data]: Incoming<9001>): void {
    this.titles = Object.values(data.list ?? {});
    this.announce(cmd);
  }
}
