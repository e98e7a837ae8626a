import { ItemListBase } from './ItemListBase';

export declare class CommonItemListCom extends ItemListBase {}

declare module '@/core/registry' {
  interface Registry {
    CommonItemListCom: typeof CommonItemListCom;
  }
}
