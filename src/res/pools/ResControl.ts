import '@/core/registry';

/** Keeps the device's reports of free memory. */
export declare class ResControl {
  static _startRAM: number;
  static _nowRAM: number;
  static _pRAM: number;
  static receiveRam(event: { data?: unknown } | null): void;
}

declare module '@/core/registry' {
  interface Registry {
    ResControl: typeof ResControl;
  }
}
