import '@/core/registry';

/** Tells that the link to the server is being opened again, and takes all taps meanwhile. */
export declare class SocketTip {
  show(): void;
  hide(): void;
}

declare module '@/core/registry' {
  interface Registry {
    SocketTip: typeof SocketTip;
  }
}
