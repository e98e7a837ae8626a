declare module '@/core/registry' {
  interface Registry {
    MainLoadingView: typeof MainLoadingView;
  }
}

/** The screen between login and game: a step text, and a bar summed over several kinds of loading. */
export declare class MainLoadingView {
  static setLang(text: string): void;
  static setProgress(done: number, total: number, kind?: number): void;
}
