import '@/core/registry';

/** Counts the tiles on screen that use each map picture and frees a picture some time after it left the screen. */
export declare class ImgArchives {
  constructor(group: string);
  readonly group: string;
  push(address: string): void;
  pop(address: string): void;
  /** Frees at most one picture; called from the scene's tick. */
  check(): void;
  destory(address: string): void;
  clean(): void;
  readonly lenArchives: number;
}

declare module '@/core/registry' {
  interface Registry {
    ImgArchives: typeof ImgArchives;
  }
}
