import '@/core/registry';

// TODO(home): a stand-in with only what other features need of it so far.
/** State of the dispatch missions, as the player's record uses it every second. */
export interface PaiQianData {
  /** Seconds until a mission's red point is due. */
  readonly getRedPointTime: number;
  /** One second less; at 0 the missions are asked for again. */
  updateRedPointTime(): void;
  /** Brings the home base's red point up to date. */
  checkOpenPaiQian(): void;
}

declare module '@/core/registry' {
  interface Registry {
    PaiQianData: { readonly Ins: PaiQianData };
  }
}
