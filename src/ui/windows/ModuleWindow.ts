import type { UIComponent } from '@/engine/ui';

/** What the module loader asks of a window, in the order in which it calls it. */
export interface ModuleWindow {
  sortingOrder: number;
  /** The module key; set just before `initEvent`. */
  windowName: string;
  /** The UI packages that the loader keeps for it, joined by vertical bars. */
  bindui?: string;
  /** It comes back with its parameters after all windows were closed for a change of scene. */
  readonly needSave?: boolean;
  readonly params?: unknown;
  readonly disposed?: boolean;
  readonly contentPane?: UIComponent | null;
  /** What it shows besides its own pictures is there; until then the screen before it stays. */
  readonly isWhole?: boolean;
  /** Only when the opener gave parameters. */
  initModule(params: unknown): void;
  show(): void;
  initEvent(): void;
  /** Asks the loader to close it; one without it is closed by its name. */
  closeWindow?(): void;
  hide(): void;
  stopEvent(): void;
  destroy(): void;
  /** Called once, after `destroy`. */
  dispose?(): void;
}
