declare module '@/core/registry' {
  interface Registry {
    SocketMark: typeof SocketMark;
  }
}

/** Reports outages of the game link to the operator. */
export declare class SocketMark {
  static readonly I: SocketMark;
  static create(): SocketMark;
  send(reLinkNum: string, reLinkDate: string, reLinkRange: string, reLinkSite: string): void;
}
