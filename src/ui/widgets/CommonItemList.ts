import { ItemListBase } from './ItemListBase';

export declare class CommonItemList extends ItemListBase {}

declare module '@/core/registry' {
  interface Registry {
    CommonItemList: typeof CommonItemList;
  }
}
