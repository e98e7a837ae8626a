import type { Incoming } from '@/core/net/messages';
import { serviceWith } from '@/core/services/requests';

export interface Title {
  id: number;
  kind: number;
  name: string;
  owned: 0 | 1;
}

declare module '@/core/net/messages' {
  interface Messages {
    9001: { answer: { list: Title[] }; notice: [] };
    9002: { request: { id: number } };
  }
}

/** The player's titles: sends the requests and keeps the server's record. */
export class _TitleService extends serviceWith({ reqTitles: [9001], reqBuy: [9002, 'id'] }) {
  private static made: _TitleService | null = null;

  /** A service of the game itself has a getter in `GameService` instead. */
  static get I(): _TitleService {
    return (this.made ??= new _TitleService());
  }

  titles: Title[] = [];

  constructor() {
    super();
    this.listenSocketCmd(9001);
  }

  override parseData(...[cmd, , data]: Incoming<9001>): void {
    this.titles = data.list;
    this.announce(cmd);
  }
}
