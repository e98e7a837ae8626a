declare module '@/core/registry' {
  interface Registry {
    ChatService: typeof ChatService;
  }
}

/** Holds the friends service of the board and boss modes. */
export declare class ChatService {
  /** Called when the chat server has let the player in. */
  static init(): void;
}
