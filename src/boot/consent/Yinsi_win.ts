import type { Callback } from '@/engine/events';
import type { UIWindow } from '@/engine/ui/UIWindow';

declare module '@/core/registry' {
  interface Registry {
    Yinsi_win: typeof Yinsi_win;
  }
}

/** Shows one of the agreements; disposes itself. */
export declare class Yinsi_win extends UIWindow {
  constructor(channel: string);
  setData(text: string, refused?: Callback | null, owner?: object | null, isMarkup?: boolean): void;
  /** 0 the privacy policy with buttons to agree and refuse, 1 without, 2 the user agreement, 3 help with deletion. */
  setShowBtn(kind: number): void;
}
