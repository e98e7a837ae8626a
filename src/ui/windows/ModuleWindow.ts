/** What the module loader asks of a window, in the order in which it calls it. */
export interface ModuleWindow {
  sortingOrder: number;
  windowName: string;
  readonly disposed?: boolean;
  /** Only when the opener gave parameters. */
  initModule(params: unknown): void;
  show(): void;
  initEvent(): void;
  hide(): void;
  stopEvent(): void;
  destroy(): void;
  dispose?(): void;
}
