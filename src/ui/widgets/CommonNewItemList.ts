import { ItemListBase } from './ItemListBase';

export declare class CommonNewItemList extends ItemListBase {}

declare module '@/core/registry' {
  interface Registry {
    CommonNewItemList: typeof CommonNewItemList;
  }
}
