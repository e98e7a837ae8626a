import '@/core/registry';

/** The banner on which notices scroll by. */
export declare class SystemRollAlert {
  static getInstance(): SystemRollAlert;
  static showTip(text: string): void;
  showTip(text: string): void;
}

declare module '@/core/registry' {
  interface Registry {
    SystemRollAlert: typeof SystemRollAlert;
  }
}
