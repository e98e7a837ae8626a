import { ItemListBase } from './ItemListBase';

export declare class CommonItemList_restrict extends ItemListBase {}

declare module '@/core/registry' {
  interface Registry {
    CommonItemList_restrict: typeof CommonItemList_restrict;
  }
}
