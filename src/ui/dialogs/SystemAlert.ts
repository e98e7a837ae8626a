import '@/core/registry';

/** The toasts in the middle of the screen. */
export declare class SystemAlert {
  static getInstance(): SystemAlert;
  /** Shows a text, or queues it behind the ones on screen. */
  static showTip(text: string, color?: string): void;
  /** Shows a text only while no other is on screen. */
  static showTipByEmpty(text: string): void;
  showTip(text: string, color?: string): void;
  showTipByEmpty(text: string): void;
  /** Toasts on screen. */
  tipNum(): number;
}

declare module '@/core/registry' {
  interface Registry {
    SystemAlert: typeof SystemAlert;
  }
}
