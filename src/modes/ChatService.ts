import { raise } from '@/core/events/GEvent';
import { provide } from '@/core/registry';
import { _LjzcFriSer } from './_LjzcFriSer';

declare module '@/core/registry' {
  interface Registry {
    ChatService: typeof ChatService;
  }
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    PARTNERS_ONLINE: [];
  }
}

/** Holds what talks over the chat connection. */
export class ChatService {
  private static partners: _LjzcFriSer | null = null;

  /** The partner service. Windows may ask for it before the chat server has let the player in. */
  static get fris(): _LjzcFriSer {
    return (ChatService.partners ??= new _LjzcFriSer());
  }

  /** Called whenever the chat server has let the player in: what was asked before is lost. */
  static init(): void {
    void ChatService.fris;
    raise('PARTNERS_ONLINE');
  }
}

provide({ ChatService });
