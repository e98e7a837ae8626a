import type { Container } from 'pixi.js';

declare module '@/core/registry' {
  interface Registry {
    versionTip: typeof versionTip;
  }
}

/** The line with version and response time. */
export declare class versionTip {
  static readonly I: versionTip;
  flashPing(ms: number): void;
  /** Moves the line onto that object. */
  flash(root: Container): void;
  /** Shows a text at the end of the line while its debug view is on. */
  setEnd(text: string): void;
}
