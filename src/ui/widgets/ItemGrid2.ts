import type { Callback } from '@/engine/events';
import { UIComponent } from '@/engine/ui';

/** A bag item as a cell shows it. */
export interface ShownItem {
  entry: number | string;
  quality?: number | string;
  l?: number;
  att1?: string;
  att2?: number | string;
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
}

/** One item cell that stands alone, such as a slot of worn equipment. */
export declare class ItemGrid2 extends UIComponent {
  constructor(owner: object | null, callback: Callback | null);
  setData(item: ShownItem | null, key?: number, _ignored?: boolean, normal?: boolean): void;
  setPosition(x: number, y: number): void;
  initEvent(): void;
  stopEvent(): void;
  /** The place of effects on the cell. */
  getNode_markEFF(): UIComponent;
}

declare module '@/core/registry' {
  interface Registry {
    ItemGrid2: typeof ItemGrid2;
  }
}
