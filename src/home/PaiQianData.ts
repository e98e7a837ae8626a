declare module '@/core/registry' {
  interface Registry {
    PaiQianData: typeof PaiQianData;
  }
}

/** State of the dispatch missions. */
export declare class PaiQianData {
  static readonly Ins: PaiQianData;
  /** Seconds until a mission's red point is due. */
  readonly getRedPointTime: number;
  /** One second less; at 0 the missions are asked for again. */
  updateRedPointTime(): void;
}
