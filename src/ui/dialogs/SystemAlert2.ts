import '@/core/registry';

/** The notices at the left edge: what the player has gained. */
export declare class SystemAlert2 {
  static getInstance(): SystemAlert2;
  static showTip(text: string): void;
  showTip(text: string): void;
}

declare module '@/core/registry' {
  interface Registry {
    SystemAlert2: typeof SystemAlert2;
  }
}
