import type { Callback } from '@/engine/events';
import { BaseGameWin } from '../windows/BaseGameWin';

/** One gained item: with an id and a count, or the player's own record. */
export interface GainedItem {
  goodsid?: number | string;
  num?: number | string;
  entry?: number | string;
  id?: number;
  quality?: number | string;
  att1?: string;
  att2?: number | string;
}

/** The items just gained. The module loader's `openGetItemPanel` shows it and `hideGetItemPanel` takes it away. */
export declare class GetItemList extends BaseGameWin {
  /** Type 1: records by item id, as `{ data, num }`; 2 and 3: lists with `goodsid` and `num`. */
  setData(
    type: number,
    list: readonly GainedItem[] | Readonly<Record<string, { data: GainedItem; num: number | string }>>,
    callback?: Callback | null,
    owner?: object | null,
  ): void;
  initEvent(): void;
  stopEvent(): void;
  hideTip(): void;
}

declare module '@/core/registry' {
  interface Registry {
    GetItemList: typeof GetItemList;
  }
}
