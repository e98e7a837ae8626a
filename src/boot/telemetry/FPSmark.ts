declare module '@/core/registry' {
  interface Registry {
    FPSmark: typeof FPSmark;
  }
}

/** Samples the frame rate over a stretch of play and reports it to the operator. */
export declare class FPSmark {
  static readonly I: FPSmark;
  static create(): FPSmark;
  static autoStart(reportType?: number): void;
  static autoStop(): void;
  /** No count runs. */
  readonly notable: boolean;
  startCount(reportType: number): void;
  stopCount(send?: boolean): void;
}
