import { provide } from '@/core/registry';
import { _LjzcFriSer } from './_LjzcFriSer';

declare module '@/core/registry' {
  interface Registry {
    ChatService: typeof ChatService;
  }
}

// TODO(modes): a stand-in with only the requests and records that other features need so far.
/** Holds what talks over the chat connection. */
export class ChatService {
  /** The partner service; there from the first chat login on. */
  static fris: _LjzcFriSer | null = null;

  /** Called whenever the chat server has let the player in. */
  static init(): void {
    ChatService.fris ??= new _LjzcFriSer();
  }
}

provide({ ChatService });
